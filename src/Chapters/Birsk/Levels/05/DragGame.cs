using System.Numerics;

/// <summary>Five buds slide on five rods, with three stops each. A bud that reaches its notch opens into a flame.</summary>
/// <remarks>A bud pulls along the buds that are chained to it, unless they are larger. It can't move if one of them has no room.</remarks>
sealed class DragGame(RoomPart part, int[] start, int[] notches) : PuzzleGame<Numbers, (int Bud, Side Side)>(part, new ChainedBuds(start, notches))
{
    const float FromStopToStop = 150;
    const double SlideSeconds = .3;

    ClickButton[] buds; SceneObject[] shut, flames; Line[] chains;

    protected override void Init()
    {
        foreach (var (i, bud) in buds.Index())
        {
            bud.clickSnd = "none";
            bud.Swipe(FromStopToStop, () => IsOpen, side =>
            {
                if (side is Side.Up or Side.Down) return false;
                bool goes = Rules.Moves(Now).Contains((i, side));
                Act((i, side));
                return goes;
            }, tap: bud.Shake);
        }
    }

    protected override Gesture GestureOf((int Bud, Side Side) move) => buds[move.Bud].Pull(move.Side, FromStopToStop);

    protected override void Sound((int Bud, Side Side) move) => PlayNewSound("chain.slides");

    protected override void Refuse((int Bud, Side Side) move)
    {
        PlayNewSound("ui.no");
        buds[ChainedBuds.Pulled(move.Bud).First(bud => !ChainedBuds.HasRoom(Now[bud] + move.Side.Offset.X))].Shake();
    }

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < buds.Length; i++) Put(i, state[i]);
        JoinChains();
        Burn(state);
    }

    protected override void Show(Numbers before, (int Bud, Side Side) move, Numbers after, Action end) =>
        Tween.Start(this, SlideSeconds, () => t =>
        {
            foreach (int bud in ChainedBuds.Pulled(move.Bud)) Put(bud, before[bud] + (after[bud] - before[bud]) * t);
            JoinChains();
        }).Then(() =>
        {
            Burn(after);
            end();
        });

    void Put(int bud, float stop) => buds[bud].Position = buds[bud].Position with { X = (stop - 1) * FromStopToStop };

    void JoinChains()
    {
        foreach (var (chain, (one, other)) in chains.Zip(ChainedBuds.Chains)) chain.Points = [buds[one].Position, buds[other].Position];
    }

    /// <summary>The flames burn only after the pan has been lit.</summary>
    void Burn(Numbers state)
    {
        for (int i = 0; i < buds.Length; i++) shut[i].Visible = !(flames[i].Visible = HasStarted && state[i] == notches[i]);
    }
}

sealed class ChainedBuds(int[] start, int[] notches) : Rules<Numbers, (int Bud, Side Side)>
{
    const int Stops = 3;

    public static readonly (int One, int Other)[] Chains = [(0, 1), (1, 2), (3, 4)];
    static readonly int[][] pulled = [[0, 1], [0, 1, 2], [1, 2], [3, 4], [4]];

    public override Numbers Start { get; } = new([.. start]);

    /// <summary>The buds that move when the player pulls this one, including itself.</summary>
    public static int[] Pulled(int bud) => pulled[bud];

    public static bool HasRoom(int stop) => stop is >= 0 and < Stops;

    public override IEnumerable<(int Bud, Side Side)> Moves(Numbers state) =>
        from bud in Enumerable.Range(0, state.Count)
        from side in new[] { Side.Left, Side.Right }
        where Pulled(bud).All(one => HasRoom(state[one] + side.Offset.X))
        select (bud, side);

    public override Numbers Apply(Numbers state, (int Bud, Side Side) move) =>
        state.With([.. Pulled(move.Bud).Select(one => (one, state[one] + move.Side.Offset.X))]);
    public override bool Solved(Numbers state) => state.AreAt(notches);
}
