using System.Numerics;
using Engine;

/// <summary>One cord is wound round all pegs: it runs once through each groove, is unwound by the peg before, and slips off when it is let go too early.</summary>
/// <param name="from">For each groove its one end.</param>
/// <param name="to">Its other end.</param>
sealed class ConnectingGameNew(RoomPart part, int[] from, int[] to) : PuzzleGame<Strokes.Pen, int>(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })]))
{
    const double SlipSeconds = .9, InviteSeconds = 1.8;

    static readonly int[] round = [0, 1, 4, 2, 0, 3, 2, 5, 7, 3, 6, 10, 7, 9, 4, 8, 11, 9, 10, 11, 12, 8];

    ClickButton[] button;           // the pegs
    SceneObject[] wound;            // for each groove the cord in it
    Line thread;                    // from the last peg to the finger
    Tween? invitation;

    protected override void Init()
    {
        Pace = .25;
        Solution = round;
        Undoes = (peg, last) => peg == last.Before.Point;
        thread.Points = [];
        foreach (var peg in button)
        {
            peg.clickSnd = "none";
            peg.onDrag += finger => thread.Points = IsOpen && Now.Point >= 0 ? [thread.FromScreen(button[Now.Point].Middle), thread.FromScreen(finger.Position)] : [];
        }
        button.PullThrough(Begin, (_, peg) => Follow(peg));
    }

    protected override void Begin()
    {
        base.Begin();
        Invite(FirstRing);
    }

    /// <summary>The cord begins at a ring: only there does an odd number of grooves meet.</summary>
    bool Begin(int peg)
    {
        if (!IsOpen) return false;
        invitation?.Stop();
        if (!IsEnd(peg))
        {
            PlayNewSound("ui.no");
            for (int i = 0; i < button.Length; i++)
                if (IsEnd(i)) button[i].Shake();
            Invite(FirstRing);
            return false;
        }
        Act(peg);
        button[peg].WhenLetGo(() =>
        {
            thread.Points = [];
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
        if (!IsOpen || !IsWayBack(peg) && !Rules.Moves(Now).Contains(peg)) return false;
        Act(peg);
        if (!IsOpen || Rules.Moves(Now).Any()) return true;
        PlayNewSound("ui.no");
        button[peg].Shake();
        return true;
    }

    int FirstRing => Enumerable.Range(0, button.Length).First(IsEnd);

    bool IsEnd(int peg) => (from.Count(end => end == peg) + to.Count(end => end == peg)) % 2 == 1;

    void Slip()
    {
        var gate = Hold();
        thread.Points = [];
        PlayNewSound("cloth");
        Tween.Start(this, SlipSeconds, () => t => Fade(1 - t)).Then(() =>
        {
            gate.Dispose();
            Fade(1);
            if (!IsSolved) ResetAll(true);
        });
    }

    /// <summary>The cord wants to be pulled on from peg to peg, not tapped: its end runs out of a ring round the next peg, and slips back.</summary>
    void Invite(int ring)
    {
        int[] way = ring == round[0] ? round[..3] : [.. round.Reverse().Take(3)];
        invitation = Tween.Start(this, InviteSeconds, () => t =>
        {
            var pegs = way.Select(peg => thread.FromScreen(button[peg].Middle)).ToArray();
            float run = 2 * MathF.Sin(t * MathF.PI);
            thread.Points = t == 1 ? [] : run < 1 ? [pegs[0], Vector2.Lerp(pegs[0], pegs[1], run)] : [pegs[0], pegs[1], Vector2.Lerp(pegs[1], pegs[2], run - 1)];
        });
    }

    void Fade(float alpha)
    {
        foreach (var cord in wound) cord.Alpha = alpha;
    }

    protected override Gesture GestureOf(int peg) => button[peg];

    public override IEnumerable<Gesture> Way => [button.Through([.. Moves])];

    protected override void Sound(int peg) => PlayNewSound("wood.tap");

    protected override void Draw(Strokes.Pen state)
    {
        for (int i = 0; i < wound.Length; i++) wound[i].Active = (state.Done >> i & 1) == 1;
    }
}
