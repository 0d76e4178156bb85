using System.Numerics;

/// <summary>Each guest has a slipper, and there are three hooks. Two parties of three guests hang up their slippers, one party after the other.</summary>
/// <param name="parties">For each party, the guest of each hook.</param>
sealed class SlipperHooksGame(RoomPart part, int[][] parties) : PlacingGame(part, new SlipperHooksGame.Hooks(parties[0]))
{
    const float Reach = 95;
    const double HomeSeconds = .5;

    ClickButton[] slippers; SceneObject[] hooks; ClickButton rail;

    /// <summary>The current party, from 0.</summary>
    public int Party { get; private set; }

    protected override bool HasMore => Party + 1 < parties.Length;

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (.5, false);
        Carry(slippers, "cloth", rail);
    }

    /// <summary>Starts the next party with empty hooks.</summary>
    public void Next()
    {
        Party = 1;
        Rules = new Hooks(parties[Party]);
        Solution = Rules.SolutionFrom(Now);
        for (int i = 0; i < slippers.Length; i++) slippers[i].MoveTo(slippers[i].Home, HomeSeconds);
        Look(Now);
    }

    protected override Vector2 PositionOf(int place) => hooks[place].Position;

    protected override int PlaceUnder(int piece)
    {
        int nearest = Enumerable.Range(0, hooks.Length).MinBy(hook => Vector2.Distance(hooks[hook].Position, slippers[piece].Position));
        return Vector2.Distance(hooks[nearest].Position, slippers[piece].Position) <= Reach ? nearest : Tray;
    }

    /// <summary>A tap hangs the slipper on the first free hook, or takes it down again.</summary>
    protected override (int Piece, int Place)? Tap(int piece)
    {
        if (Now[piece] != Tray) return (piece, Tray);
        int free = Enumerable.Range(0, hooks.Length).FirstOrDefault(hook => Now.IndexOf(hook) < 0, Tray);
        return free == Tray ? null : (piece, free);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        for (int i = 0; i < slippers.Length; i++)
            if (i != move.Piece && before[i] != after[i]) slippers[i].MoveTo(slippers[i].Home, HomeSeconds); // the other slipper has taken its hook
        base.Show(before, move, after, end);
        bool isFull = Enumerable.Range(0, hooks.Length).All(hook => after.IndexOf(hook) >= 0);
        if (isFull && !Rules.Solved(after)) After(HomeSeconds, Tremble);
    }

    /// <summary>Called when the three slippers don't belong together, or are in the wrong order.</summary>
    void Tremble()
    {
        if (!IsOn) return;
        PlayNewSound("ui.no");
        foreach (var (i, slipper) in slippers.Index())
            if (Now[i] != Tray) slipper.Shake();
    }

    sealed class Hooks(int[] party) : Rules<Numbers, (int Piece, int Place)>
    {
        const int Guests = 5;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Guests)]);

        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state) =>
            from piece in Enumerable.Range(0, state.Count) from place in Enumerable.Range(Tray, party.Length + 1) select (piece, place);

        public override Numbers Apply(Numbers state, (int Piece, int Place) move)
        {
            int before = move.Place == Tray ? -1 : state.IndexOf(move.Place);
            return before < 0 ? state.With((move.Piece, move.Place)) : state.With((before, Tray), (move.Piece, move.Place));
        }

        public override bool Solved(Numbers state) => party.Index().All(hook => state[hook.Item] == hook.Index);

        public override List<(int Piece, int Place)>? SolutionFrom(Numbers from) =>
            [.. party.Index().Where(hook => from[hook.Item] != hook.Index).Select(hook => (hook.Item, hook.Index))];
    }
}
