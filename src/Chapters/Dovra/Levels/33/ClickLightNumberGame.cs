using System.Numerics;

/// <summary>Five small lamps for five sockets. Each of three spotlights is wired to some of the sockets.
/// It lights up when the lamps there add up to its number.</summary>
/// <param name="sums">The numbers of the spotlights.</param>
sealed class ClickLightNumberGame(RoomPart part, int[] sums) : PlacingGame(part, new Circuit(sums))
{
    const float Reach = 90;
    const double LandSeconds = .3;

    ClickButton[] dengBtns;         // the lamps
    ClickButton board;
    SceneObject[] zuo;              // the sockets
    SceneObject[] faguang;          // the glow of each lamp
    SceneObject[] dadengliang;      // the lit spotlights

    int waiting = Tray;                                 // the lamp in the tray that was tapped

    Circuit Board => (Circuit)Rules;

    protected override void Init()
    {
        Pace = .7;
        Carry(dengBtns, "kdb_33_chazuo", board);
    }

    protected override Vector2 PositionOf(int socket) => zuo[socket].Home;

    protected override int PlaceUnder(int lamp)
    {
        int nearest = Enumerable.Range(0, zuo.Length).MinBy(socket => Vector2.Distance(PositionOf(socket), dengBtns[lamp].Position));
        return Vector2.Distance(PositionOf(nearest), dengBtns[lamp].Position) < Reach ? nearest : Tray;
    }

    /// <summary>A tap on a lamp in a socket removes it, or swaps it for the tapped lamp from the tray.</summary>
    protected override (int Piece, int Place)? Tap(int lamp)
    {
        int other = waiting;
        waiting = Now[lamp] == Tray ? lamp : Tray;
        return Now[lamp] == Tray ? null : other == Tray ? (lamp, Tray) : (other, Now[lamp]);
    }

    protected override void Refuse((int Piece, int Place) move)
    {
        waiting = Tray;
        base.Refuse(move);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        waiting = Tray;
        if (move.Place == Tray) PlayNewSound("kdb_33_bachazuo");
        foreach (var (lamp, button) in dengBtns.Index())
        {
            bool makesRoom = lamp != move.Piece && before[lamp] != after[lamp];
            if (makesRoom) button.Land(button.Home, LandSeconds, "kdb_33_dengpao");
        }
        base.Show(before, move, after.With((move.Piece, Tray)), () => { });
        After(LandSeconds, () =>
        {
            if (Enumerable.Range(0, sums.Length).Any(light => Board.Burns(after, light) && !Board.Burns(before, light))) PlayNewSound("kdb_33_dengliang");
            int held = Array.FindIndex(dengBtns, lamp => lamp.IsInHand);        // the player may be moving the next lamp already
            Look(held < 0 ? after : after.With((held, Tray)));
            end();
        });
    }

    protected override void Look(Numbers state)
    {
        foreach (var (lamp, glow) in faguang.Index()) glow.Visible = state[lamp] != Tray;
        foreach (var (light, lit) in dadengliang.Index()) lit.Visible = Board.Burns(state, light);
    }

    /// <summary>A state holds the socket of each lamp. Lamps count from one to five.</summary>
    sealed class Circuit(int[] sums) : Rules<Numbers, (int Lamp, int Socket)>
    {
        const int Lamps = 5;

        static readonly int[][] wires = [[0, 1, 2], [0, 1, 3, 4], [1, 3, 4]];       // the sockets of each spotlight

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Lamps)]);

        public bool Burns(Numbers state, int light)
        {
            var wired = Enumerable.Range(0, Lamps).Where(lamp => wires[light].Contains(state[lamp]));
            return wired.Sum(lamp => lamp + 1) == sums[light];
        }

        public override IEnumerable<(int Lamp, int Socket)> Moves(Numbers state) =>
            from lamp in Enumerable.Range(0, Lamps)
            from socket in Enumerable.Range(Tray, Lamps + 1)
            where socket != state[lamp]
            select (lamp, socket);

        /// <summary>The lamp that was in the socket goes back to the tray.</summary>
        public override Numbers Apply(Numbers state, (int Lamp, int Socket) move)
        {
            int other = move.Socket == Tray ? Tray : state.IndexOf(move.Socket);
            return other == Tray ? state.With(move) : state.With((other, Tray), move);
        }

        public override bool Solved(Numbers state) => Enumerable.Range(0, sums.Length).All(light => Burns(state, light));
        public override IEnumerable<Numbers> Goals => [new(3, 1, 0, 2, 4)];
    }
}
