/// <summary>Eight bends of a ring change places. Half a flower is painted on each end: where two belong together, it is whole.</summary>
sealed class RotateClickGame(RoomPart part) : SwappingGame(part, new Ring())
{
    public const int Found = 0, OtherFound = 4;         // these two are missing at first

    const double SwapSeconds = .2;

    ClickButton[] bullet;

    protected override void Init()
    {
        // There are the gaps at which the fly stops. No flower is whole yet.
        Deal(places => places[Found] == 3 && places[OtherFound] == 7 && !Enumerable.Range(0, places.Count).Any(bend => Ring.Meet(places, bend)));
        Swap(bullet, "piece.put", seconds: SwapSeconds);
    }

    protected override void Look(Numbers now)
    {
        foreach (var (bend, place) in now.Index()) bullet[bend].Rotation = TurnAt(bend, place);
    }

    /// <summary>The bends turn on their way, so that each lies along the ring.</summary>
    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        foreach (int bend in (int[])[move.One, move.Other]) bullet[bend].TurnTo(TurnAt(bend, after[bend]), SwapSeconds);
        base.Show(before, move, after, end);
    }

    /// <summary>How far a bend is turned from where it is drawn, in degrees; the short way round.</summary>
    float TurnAt(int bend, int place) => MathF.IEEERemainder((place - bend) * 360f / bullet.Length, 360);

    /// <summary>The ring is closed however it is turned.</summary>
    sealed class Ring() : Slots(pieces: 8)
    {
        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(bend => Meet(state, bend));

        /// <summary>A bend and the next one stand side by side, and their flower is whole.</summary>
        public static bool Meet(Numbers state, int bend) => state[(bend + 1) % state.Count] == (state[bend] + 1) % state.Count;
    }
}
