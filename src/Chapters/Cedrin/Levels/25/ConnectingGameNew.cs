using System.Numerics;

/// <summary>The player winds one cord around all pegs in a single drag. The cord runs once through each groove. It slips off if the player lets go too early or reaches a peg without a free groove.</summary>
/// <param name="from">One end of each groove.</param>
/// <param name="to">The other end of each groove.</param>
sealed class ConnectingGameNew(RoomPart part, int[] from, int[] to) : PuzzleGame<Strokes.Pen, int>(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })]))
{
    const double SlipSeconds = 1.6, InviteSeconds = 1.6;

    ClickButton[] button;           // the pegs
    SceneObject[] wound;            // the cord in each groove
    Line thread;                    // the cord from the last peg to the finger
    Tween? invitation;
    bool isSlipping;

    protected override bool IsMoving => isSlipping || base.IsMoving;

    protected override void Init()
    {
        Pace = .25;
        Solution = [0, 1, 4, 2, 0, 3, 2, 5, 7, 3, 6, 10, 7, 9, 4, 8, 11, 9, 10, 11, 12, 8];
        thread.Points = [];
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

    bool StartAt(int peg)
    {
        if (!IsOpen) return false;
        invitation?.Stop();
        thread.Points = [];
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
        if (!IsOpen || Now.Point < 0 || !Rules.Moves(Now).Contains(peg)) return false;
        Act(peg);
        if (IsOpen && !Rules.Moves(Now).Any()) Slip();
        return true;
    }

    /// <summary>The cord stays visible for a moment, so that the player sees which grooves it has missed.</summary>
    void Slip()
    {
        isSlipping = true;
        thread.Points = [];
        PlayNewSound("cloth");
        Tween.Start(this, SlipSeconds, () => t => Fade(Math.Min(1, 2 - 2 * t))).Then(() =>
        {
            isSlipping = false;
            Fade(1);
            if (IsOn) ResetAll(true);
        });
    }

    void Fade(float alpha)
    {
        foreach (var cord in wound) cord.Alpha = alpha;
    }

    /// <summary>Shows that the cord must be dragged, not tapped: its end runs from one peg to the next and slips back.</summary>
    void Invite(int peg)
    {
        int next = Rules.Moves(new(peg, 0)).First();
        invitation = Tween.Start(this, InviteSeconds, () => t => Stretch(button[peg].Middle, Vector2.Lerp(button[peg].Middle, button[next].Middle, MathF.Sin(t * MathF.PI))));
        invitation.Then(() => thread.Points = []);
    }

    void Stretch(Vector2 from, Vector2 to) => thread.Points = [thread.FromScreen(from), thread.FromScreen(to)];

    protected override Gesture GestureOf(int peg) => button[peg];

    public override IEnumerable<Gesture> Way => [button.Through([.. Moves])];

    protected override void Sound(int peg) => PlayNewSound("wood.tap");

    protected override void Draw(Strokes.Pen cord)
    {
        for (int i = 0; i < wound.Length; i++) wound[i].Active = (cord.Done >> i & 1) == 1;
        if (cord.Point < 0 || Rules.Solved(cord)) thread.Points = [];
    }
}
