using System.Numerics;

/// <summary>Five weights on cords round one drum. Pulling one also moves others, some the same way and some the opposite way.
/// All must hang on the line.</summary>
sealed class Room42_LinkageGame(RoomPart part) : NotchGame(part, new Cords())
{
    const int Lowest = 4, Line = 2;
    const float RowHeight = 95, Middle = 45;

    ClickButton[] btns; SceneObject[] ups, downs; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Birsk_42_GameInfo2");
        Pull(btns, _ => new(0, RowHeight), "rope");
    }

    protected override void Sound((int Piece, int To) move) { } // the weights make a sound at each row they pass instead

    /// <summary>A tap on the upper half pulls the weight up, one on the lower half down.
    /// If taps took the only way left, one on each weight from the left would win.</summary>
    protected override int? WayOfTap(ClickButton weight) => weight.FromScreen(Finger.instance.Position).Y < Middle ? -1 : 1;

    protected override void DrawAt(IReadOnlyList<float> at)
    {
        for (int i = 0; i < btns.Length; i++) btns[i].Position = btns[i].Home + new Vector2(0, (at[i] - Rules.Start[i]) * RowHeight);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, up) in ups.Index()) up.Visible = IsOn && Rules.Can(state, (i, state[i] - 1));
        foreach (var (i, down) in downs.Index()) down.Visible = IsOn && Rules.Can(state, (i, state[i] + 1));
    }

    sealed class Cords : Rules<Numbers, (int Piece, int To)>
    {
        public override Numbers Start { get; } = new(Birsk_42.cordsAtFirst);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers state) =>
            from weight in Enumerable.Range(0, state.Count)
            from row in Enumerable.Range(0, Lowest + 1)
            where row != state[weight] && Apply(state, (weight, row)).All(row => row is >= 0 and <= Lowest)
            select (weight, row);

        public override Numbers Apply(Numbers state, (int Piece, int To) move)
        {
            int pulled = move.To - state[move.Piece];
            return new([.. state.Select((row, i) => row + Birsk_42.links[move.Piece * state.Count + i] * pulled)]);
        }

        public override bool Solved(Numbers state) => state.All(row => row == Line);
    }
}
