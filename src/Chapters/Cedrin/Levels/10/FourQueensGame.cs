using System.Numerics;

/// <summary>Four peacocks on sixteen flower beds. Each peacock sees along its row, its column and its diagonals.
/// Where two see each other, all flowers on that line close.</summary>
sealed class FourQueensGame(RoomPart part) : PlacingGame(part, new Beds())
{
    const float Reach = 90;

    ClickButton[] btns; ClickButton board, TipsBtn; SceneObject[] glowingPictures;
    GameBoard beds;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_10_GameInfo2");
        beds = new(btns[0], Beds.Size, Beds.Size);
        Carry(btns, "piece.put", board);
    }

    /// <summary>The beds of all four peacocks as one number, for saving.</summary>
    public int Standing
    {
        get => Now.Aggregate(0, (all, bed) => all * Beds.Count + bed);
        set => Draw(Now = new(
            value / (Beds.Count * Beds.Count * Beds.Count),
            value / (Beds.Count * Beds.Count) % Beds.Count,
            value / Beds.Count % Beds.Count,
            value % Beds.Count));
    }

    protected override Vector2 PositionOf(int bed) => beds[bed];

    protected override int PlaceUnder(int peacock) => beds.Nearest(btns[peacock].Position, Reach) is >= 0 and var bed ? bed : Now[peacock];

    public override IEnumerable<Gesture> SolvingGestures => (Rules.SolutionFrom(Now) ?? []).Select(GestureOf);

    /// <summary>The flowers change only when a peacock is put down. If they did so earlier, the player could test a peacock by lifting it.</summary>
    protected override void Look(Numbers state)
    {
        if (state.Contains(Tray)) return;
        var shut = from one in state from other in state where one < other && Beds.See(one, other) from bed in Beds.LineOf(one, other) select bed;
        foreach (var (bed, flowers) in glowingPictures.Index()) flowers.Visible = !shut.Contains(bed);
    }

    /// <summary>The state holds the bed of each peacock. Beds are numbered row by row.</summary>
    sealed class Beds : Rules<Numbers, (int Peacock, int Bed)>
    {
        public const int Size = 4, Count = Size * Size;

        public override Numbers Start { get; } = new(8, 9, 10, 11);

        public override IEnumerable<(int Peacock, int Bed)> Moves(Numbers state) =>
            from peacock in Enumerable.Range(0, state.Count)
            from bed in Enumerable.Range(0, Count)
            where state.IndexOf(bed) < 0
            select (peacock, bed);

        public override Numbers Apply(Numbers state, (int Peacock, int Bed) move) => state.With(move);

        public override bool Solved(Numbers state) => !state.Any(one => state.Any(other => one != other && See(one, other)));
        public override IEnumerable<Numbers> Goals => [new(2, 4, 13, 11)];

        public static bool See(int one, int other) => Lines(one).Zip(Lines(other)).Any(line => line.First == line.Second);

        /// <summary>All beds on the line that two peacocks share.</summary>
        public static IEnumerable<int> LineOf(int one, int other)
        {
            int line = Lines(one).Zip(Lines(other)).Index().First(line => line.Item.First == line.Item.Second).Index;
            return Enumerable.Range(0, Count).Where(bed => Lines(bed)[line] == Lines(one)[line]);
        }

        // The numbers of the row, the column and both diagonals of a bed.
        static int[] Lines(int bed) => [bed / Size, bed % Size, bed % Size - bed / Size, bed % Size + bed / Size];
    }
}
