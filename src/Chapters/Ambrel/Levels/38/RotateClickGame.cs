/// <summary>Eight bends of a ring change places. Half a flower is painted on each end: where two belong together, it is whole.</summary>
sealed class RotateClickGame(RoomPart part) : SwappingGame(part, new Ring(starts[QVTool.Random.Range(0, starts.Length)]))
{
    public const int Found = 0, OtherFound = 4;         // these two are missing at first

    // Their gaps are always in the same places: there the fly stops.
    static readonly int[][] starts = [[3, 0, 4, 2, 7, 6, 1, 5], [3, 0, 6, 1, 7, 2, 5, 4], [3, 0, 6, 2, 7, 5, 1, 4]];

    const double SwapSeconds = .4;

    ClickButton[] bullet;

    protected override void Init() => Swap(bullet, "piece.put", places: [.. bullet.Select(bend => bend.Home)]);

    protected override void Look(Numbers now)
    {
        foreach (var (bend, place) in now.Index()) bullet[bend].Rotation = TurnAt(bend, place);
    }

    /// <summary>They turn on their way, so that each lies along the ring.</summary>
    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        foreach (int bend in (int[])[move.One, move.Other]) bullet[bend].TurnTo(TurnAt(bend, after[bend]), SwapSeconds);
        base.Show(before, move, after, end);
    }

    /// <summary>How far a bend is turned from where it is drawn, in degrees; the short way round.</summary>
    float TurnAt(int bend, int place) => MathF.IEEERemainder((place - bend) * 360f / bullet.Length, 360);

    /// <summary>The ring is closed however it is turned, and there is more than one way to close it.</summary>
    sealed class Ring(int[] start) : Slots(start, goal: [0, 1, 2, 3, 4, 5, 6, 7])
    {
        public override bool Solved(Numbers state) =>
            Enumerable.Range(0, state.Count).All(bend => FlowerAt(bend + 1) == FlowerAt(state.IndexOf((state[bend] + 1) % state.Count)));

        static int FlowerAt(int end) => Ambrel_38_5.flowers[end % Ambrel_38_5.flowers.Length];
    }
}
