/// <summary>A wooden flower in eight pieces, each with a half of two petals. The player swaps two at a time until all petals are whole.
/// Then the flower wakes, whichever petal is at the top.</summary>
sealed class MakecirrightGame(RoomPart part) : SwappingGame(part, new Ring())
{
    const float Degrees = 45;
    const double TurnSeconds = .3;

    ClickButton[] itemArr;

    protected override void Init()
    {
        IsToy = true;
        Deal();
        Swap(itemArr, "piece.put");
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var (i, piece) in itemArr.Index()) piece.Rotation = TurnOf(i, state);
    }

    static float TurnOf(int piece, Numbers state) => (state[piece] - piece) * Degrees;

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        base.Show(before, move, after, end);
        foreach (int piece in (int[])[move.One, move.Other])
        {
            float from = itemArr[piece].Rotation, by = MathF.IEEERemainder(TurnOf(piece, after) - from, 360);
            Tween.Start(this, TurnSeconds, () => t => itemArr[piece].Rotation = from + by * t);
        }
    }

    /// <summary>Pieces in a ring, which has no first place.</summary>
    sealed class Ring() : Slots(pieces: 8)
    {
        /// <summary>True if the petal on the seam before this place is whole.</summary>
        static bool IsWhole(Numbers state, int place) => (state.IndexOf((place + state.Count - 1) % state.Count) + 1) % state.Count == state.IndexOf(place);

        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(place => IsWhole(state, place));
    }
}
