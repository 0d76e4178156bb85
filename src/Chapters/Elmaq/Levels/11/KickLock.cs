/// <summary>A machine for penalty kicks. Each side has a lever and a row of buttons, and some of these must be pressed in the right order.
/// Pressed buttons stay down, right or wrong. One press too many releases the whole row.</summary>
sealed class KickLock : Lock
{
    const int Leans = 5;
    const float Step = 35;
    const double LeanSeconds = .3, SpringAfter = .5;
    const int None = -1;

    readonly ClickButton[] levers;
    readonly SceneObject[] sticks;
    readonly ClickButton[][] buttons;
    readonly SceneObject[][] caps;
    readonly int inRow;

    /// <param name="sticks">The part of each lever that leans.</param>
    /// <param name="caps">Each button as it looks when it is up. The pressed one is drawn below it.</param>
    /// <param name="leans">The right position of each lever. 0 is the position in the drawing.</param>
    /// <param name="orders">For each row, the buttons to press, in order.</param>
    public KickLock(RoomPart part, ClickButton[] levers, SceneObject[] sticks, ClickButton[][] buttons, SceneObject[][] caps,
        int[] leans, int[][] orders, string clue)
        : base(part, [.. leans.Select(_ => 0), .. orders.SelectMany(order => order.Select(_ => None))], [.. leans, .. orders.SelectMany(order => order)], clue)
    {
        (this.levers, this.sticks, this.buttons, this.caps, inRow) = (levers, sticks, buttons, caps, orders[0].Length);
        foreach (var (side, lever) in levers.Index())
        {
            lever.clickSnd = "none";
            lever.onDown += () => Lean(side);
            buttons[side].WhenPressed(i => Press(side, i));
        }
    }

    protected override bool HasFanfare => false; // the kick has its own sound

    /// <summary>Where the answer holds the presses of a row.</summary>
    Range PressesOf(int side) => (levers.Length + side * inRow)..(levers.Length + (side + 1) * inRow);

    void Lean(int side)
    {
        if (IsSolved) return;
        Play("yek11_YaoGan");
        Now[side] = (Now[side] + 1) % Leans;
        Turn(end => sticks[side].TurnBy(Now[side] == 0 ? -Step * (Leans - 1) : Step, LeanSeconds).Then(end), isQuick: true);
    }

    void Press(int side, int button)
    {
        var row = Now.AsSpan()[PressesOf(side)];
        if (IsSolved) return;
        if (row.Contains(button)) // a single button doesn't come up again; the ones that are still up shake to invite a press
        {
            Play("wood.tap");
            foreach (var cap in caps[side]) cap.Shake();
            return;
        }
        Play("yek11_AnNiu");
        int next = row.IndexOf(None);
        if (next >= 0)
        {
            row[next] = button;
            Draw();
            if (next == inRow - 1) Judge();
            return;
        }
        row.Fill(None);
        caps[side][button].Visible = false; // all buttons look pressed until the row springs up
        Turn(end => After(SpringAfter, () =>
        {
            Play("yek11_AnNiu2");
            end();
        }), isQuick: true);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        for (int side = 0; side < levers.Length; side++)
        {
            while (Now[side] != answer[side]) yield return levers[side];
            while (!Now[PressesOf(side)].SequenceEqual(answer[PressesOf(side)]))
            {
                int[] row = Now[PressesOf(side)], right = answer[PressesOf(side)];
                int next = Array.IndexOf(row, None);
                bool isGood = next >= 0 && row.Take(next).SequenceEqual(right.Take(next));
                // One press too many releases a wrong row.
                int press = isGood ? right[next] : Enumerable.Range(0, buttons[side].Length).First(i => !row.Contains(i));
                yield return buttons[side][press];
            }
        }
    }

    protected override void Draw()
    {
        for (int side = 0; side < levers.Length; side++)
        {
            sticks[side].StopTweens();
            sticks[side].Rotation = Now[side] * Step;
            foreach (var (i, cap) in caps[side].Index()) cap.Visible = !Now.AsSpan()[PressesOf(side)].Contains(i);
        }
    }
}
