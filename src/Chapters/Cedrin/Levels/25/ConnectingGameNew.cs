using System.Numerics;

/// <summary>The player winds one cord around all pegs in a single drag. The cord runs once through each groove.
/// It slips off if the player lets go too early or reaches a peg without a free groove. Then the empty grooves shine.</summary>
/// <param name="from">One end of each groove.</param>
/// <param name="to">The other end of each groove.</param>
sealed class ConnectingGameNew(RoomPart part, int[] from, int[] to)
    : PuzzleGame<Strokes.Pen, int>(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })]))
{
    const double SlipSeconds = 1.6, InviteSeconds = 2.8;
    const int Example = 5;          // no solution starts at this peg, so the first invitation gives nothing away

    ClickButton[] button;           // the pegs
    SceneObject[] effect;           // a light around each peg that the cord has reached
    SceneObject[] wound;        // the cord in each groove
    SceneObject[] missed;       // the light in a groove that has no cord
    SceneObject hand;               // shows how to drag the cord
    Line thread;                    // the cord from the last peg to the finger
    Tween? invitation;
    bool isSlipping, hasDrawn;

    protected override bool IsMoving => isSlipping || base.IsMoving;

    protected override void Init()
    {
        Pace = .25;
        Solution = [0, 1, 4, 2, 0, 3, 2, 5, 7, 3, 6, 10, 7, 9, 4, 8, 11, 9, 10, 11, 12, 8];
        EndInvitation();
        foreach (var peg in button)
        {
            peg.clickSnd = "none";
            peg.onDrag += finger =>
            {
                if (IsOpen && Now.Point >= 0) Stretch(button[Now.Point].Middle, finger.Position);
            };
        }
        button.PullThrough(StartAt, (_, peg) => Follow(peg));
    }

    /// <summary>Shows how to drag the cord, until the player has done it once. Nobody needs to wait for the end.</summary>
    public void ShowHow()
    {
        if (IsOpen && !hasDrawn) Invite(Example);
    }

    bool StartAt(int peg)
    {
        if (!IsOpen) return false;
        EndInvitation();
        Act(peg);
        button[peg].WhenLetGo(() =>
        {
            if (!IsOpen || Now.Point < 0) return;
            if (Now.Done > 0) Slip();
            else
            {
                ResetAll(true);
                Invite(peg);
            }
        });
        return true;
    }

    bool Follow(int peg)
    {
        if (!IsOpen || Now.Point < 0) return false;
        if (!Rules.Moves(Now).Contains(peg))
        {
            ShowUsed(groove => Ends(groove, Now.Point) && Ends(groove, peg));
            return false;
        }
        hasDrawn = true;
        Act(peg);
        if (IsOpen && !Rules.Moves(Now).Any())
        {
            ShowUsed(groove => Ends(groove, peg));
            Slip();
        }
        return true;
    }

    bool Ends(int groove, int peg) => from[groove] == peg || to[groove] == peg;

    /// <summary>The cord trembles in the grooves that can't take it again.</summary>
    void ShowUsed(Func<int, bool> blocks)
    {
        int[] used = [.. Enumerable.Range(0, wound.Length).Where(blocks)];
        if (used.Length > 0) PlayNewSound("ui.no");
        foreach (int groove in used) wound[groove].Shake();
    }

    /// <summary>The cord stays visible for a moment, and the grooves it has missed shine.</summary>
    void Slip()
    {
        isSlipping = true;
        thread.Points = [];
        PlayNewSound("cloth");
        for (int i = 0; i < missed.Length; i++) missed[i].Visible = !wound[i].Visible;
        Tween.Start(this, SlipSeconds, () => t => Fade(Math.Min(1, 2 - 2 * t))).Then(() =>
        {
            isSlipping = false;
            Fade(1);
            foreach (var light in missed) light.Visible = false;
            if (IsOn) ResetAll(true);
        });
    }

    void Fade(float alpha)
    {
        foreach (var cord in wound) cord.Alpha = alpha;
    }

    /// <summary>Shows that the cord must be dragged, not tapped: a hand pulls it from this peg to two others and lets it slip back.</summary>
    void Invite(int peg)
    {
        var cord = new Strokes.Pen(peg, 0);
        List<Vector2> way = [button[peg].Middle];
        for (int i = 0; i < 2; i++)
        {
            cord = Rules.Apply(cord, Rules.Moves(cord).First());
            way.Add(button[cord.Point].Middle);
        }
        EndInvitation();
        hand.Visible = effect[peg].Visible = true;
        invitation = Tween.Start(this, InviteSeconds, () => t =>
        {
            float along = Math.Min(t * 2.5f, 2);        // at the end, the hand rests for a moment
            int passed = Math.Min((int)along, 1);
            var finger = Vector2.Lerp(way[passed], way[passed + 1], along - passed);
            hand.Position = hand.Panel.FromScreen(finger);
            thread.Points = [.. way.Take(passed + 1).Append(finger).Select(thread.FromScreen)];
        });
        invitation.Then(EndInvitation);
    }

    void EndInvitation()
    {
        invitation?.Stop();
        hand.Visible = false;
        foreach (var light in effect) light.Visible = false;
        thread.Points = [];
    }

    protected override void Unchoose() => EndInvitation();

    void Stretch(Vector2 from, Vector2 to) => thread.Points = [thread.FromScreen(from), thread.FromScreen(to)];

    protected override Gesture GestureOf(int peg) => button[peg];

    public override IEnumerable<Gesture> SolvingGestures => [button.Through([.. Moves])];

    protected override void Sound(int peg) => PlayNewSound("wood.tap");

    protected override void Draw(Strokes.Pen cord)
    {
        for (int i = 0; i < wound.Length; i++) wound[i].Visible = (cord.Done >> i & 1) == 1;
        for (int i = 0; i < effect.Length; i++) effect[i].Visible = !Rules.Solved(cord) && IsReached(i);
        if (cord.Point < 0 || Rules.Solved(cord)) thread.Points = [];

        bool IsReached(int peg) => peg == cord.Point || wound.Index().Any(groove => groove.Item.Visible && Ends(groove.Index, peg));
    }
}
