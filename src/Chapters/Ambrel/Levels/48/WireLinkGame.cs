using System.Numerics;

/// <summary>Plugs slide up and down between columns of lamps. The end button sends current through them, lamp by lamp. It must reach the cup, which needs both wires of the last plug. Otherwise all lamps go out.</summary>
sealed class WireLinkGame(RoomPart part) : SlidingGame(part, new Fuses())
{
    public const int Battery = 3;
    const int Last = 4;
    const int Rows = 5;
    const int Cup = 3 * Rows; // the lamps are counted column by column from below, the cup comes last
    const int CupRow = 3;
    const int Switch = 5; // the end button, after the plugs
    const double LampSeconds = .22, DarkAfter = .6;

    ClickButton[] plugs; ClickButton endClickBtn; SceneObject[] lamps, inputs;

    protected override void Init()
    {
        endClickBtn.clickSnd = "none";
        endClickBtn.onDown += () => Act((Switch, 0));
        Slide(plugs, Enumerable.Range(0, 4 * Rows).Select(site => new Vector2(190 + site / Rows * 240, 590 - site % Rows * 94)), sizes: [40], "piece.put");
    }

    protected override Gesture GestureOf((int Piece, int Site) move) => move.Piece == Switch ? endClickBtn : base.GestureOf(move);

    protected override void Sound((int Piece, int Site) move)
    {
        if (move.Piece == Switch) PlayNewSound("switch.big");
    }

    protected override void Look(Numbers now) => Light(now, Rules.Solved(now) ? Fuses.Current(now) : []);

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        if (move.Piece != Switch)
        {
            base.Show(before, move, after, end);
            return;
        }
        endClickBtn.Hop(0);
        Routine.Start(this, async routine =>
        {
            var current = Fuses.Current(before);
            for (int i = 1; i <= current.Count; i++)
            {
                Light(before, current[..i]);
                PlayNewSound("morlo_kaideng");
                await routine.Seconds(LampSeconds);
            }
            if (!Rules.Solved(after))
            {
                await routine.Seconds(DarkAfter);
                PlayNewSound("ui.wrong");
            }
            Look(after);
            end();
        });
    }

    void Light(Numbers now, List<int> lit)
    {
        foreach (var (i, lamp) in lamps.Index()) lamp.Active = lit.Contains(i);
        foreach (var (i, light) in inputs.Index()) light.Active = lit.Contains(Fuses.Input(now, i));
    }

    sealed class Fuses() : Sites([.. Enumerable.Range(0, 4).Select(track => Enumerable.Range(track * Rows, Rows).ToArray())], start: [3, Rows, Rows + 1, 2 * Rows + 1, 3 * Rows + 2])
    {
        // The lamps that each wire joins: their column, and how much higher they are than the plug.
        static readonly (int Plug, (int Column, int Up)[] Ends)[] wires =
        [
            (0, [(0, 0), (0, 1)]),
            (1, [(0, 0), (1, 1)]),
            (2, [(0, 0), (1, 1), (1, -1)]),
            (Battery, [(1, 1), (2, 1)]),
            (Battery, [(1, -1), (2, -1)]),
        ];

        static readonly (int Lowest, int Highest)[] reach = [(0, 3), (0, 3), (1, 3), (1, 3), (1, 3)];

        const int Off = -1, On = -2; // not real sites

        public override Numbers Start => new([.. base.Start, Off]);

        public override IEnumerable<(int Piece, int Site)> Moves(Numbers state) =>
            base.Moves(state).Where(move => move.Site % Rows >= reach[move.Piece].Lowest && move.Site % Rows <= reach[move.Piece].Highest).Append((Switch, 0));

        public override Numbers Apply(Numbers state, (int Piece, int Site) move) =>
            move.Piece != Switch ? base.Apply(state, move) : Current(state).Contains(Cup) ? state.With((Switch, On)) : state;

        /// <summary>The lamps that get current.</summary>
        public static List<int> Current(Numbers state)
        {
            List<int> lit = [0];
            for (int i = 0; i < lit.Count; i++)
                foreach (var (plug, ends) in wires)
                {
                    int[] joined = [.. ends.Select(end => LampOf(state, plug, end.Column, end.Up))];
                    if (joined.Contains(lit[i])) lit.AddRange(joined.Except(lit));
                }
            if (state[Last] % Rows == CupRow && lit.Contains(Input(state, 0)) && lit.Contains(Input(state, 1))) lit.Add(Cup);
            return lit;
        }

        /// <summary>The lamp at the upper (0) or the lower (1) wire of the last plug.</summary>
        public static int Input(Numbers state, int wire) => LampOf(state, Last, 2, 1 - 2 * wire);

        static int LampOf(Numbers state, int plug, int column, int up) => column * Rows + state[plug] % Rows + up;

        public override bool Solved(Numbers state) => state[Switch] == On;
    }
}
