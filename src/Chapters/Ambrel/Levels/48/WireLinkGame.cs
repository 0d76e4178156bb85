using System.Numerics;

/// <summary>Plugs slide up and down between columns of lamps. The end button sends current through them, lamp by lamp.
/// It must reach the cup, or all lamps go out again. Two of the plugs are gates, which pass it on only if it comes through both their wires.</summary>
sealed class WireLinkGame(RoomPart part) : SlidingGame(part, new Fuses())
{
    public const int Battery = 3;
    const int Gate = 4, LastGate = 5;
    const int Rows = 6;
    const int Cup = 3 * Rows; // the lamps are counted column by column from below, the cup comes last
    const int CupRow = 4;
    const int Switch = 6; // the end button, after the plugs
    const double LampSeconds = .22, DarkAfter = .6;

    ClickButton[] plugs; ClickButton endClickBtn; SceneObject[] lamps, inputs;

    protected override void Init()
    {
        endClickBtn.clickSnd = "none";
        endClickBtn.onDown += () => Act((Switch, 0));
        Slide(plugs, Enumerable.Range(0, 4 * Rows).Select(site => new Vector2(190 + site / Rows * 240, 590 - site % Rows * 94)), sizes: [40], "piece.put");
    }

    protected override bool IsRun((int Piece, int Site) move) => move.Piece == Switch;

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
        foreach (var (i, lamp) in lamps.Index()) lamp.Visible = lit.Contains(i);
        foreach (var (i, light) in inputs.Index()) light.Visible = lit.Contains(Fuses.Input(now, i));
    }

    sealed class Fuses() : Sites(
        [.. Enumerable.Range(0, 4).Select(track => Enumerable.Range(track * Rows, Rows).ToArray())],
        start: [3, Rows, Rows + 4, 2 * Rows + 3, 2 * Rows + 1, 3 * Rows + 1])
    {
        // The lamps that each wire joins: their column, and how much higher they are than the plug.
        static readonly (int Plug, (int Column, int Up)[] Ends)[] wires =
        [
            (0, [(0, 0), (0, 1)]),
            (1, [(0, 0), (1, 1)]),
            (2, [(0, 0), (1, 1), (1, -1)]),
            (Battery, [(1, 0), (2, 1)]),
        ];

        static readonly (int Lowest, int Highest)[] reach = [(0, 4), (0, 4), (1, 4), (0, 4), (1, 4), (1, 4)];
        static readonly int[] solution = [0, 1, 3, 4, 3, 4]; // the row of each plug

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
            int behindGate = LampOf(state, Gate, 2, 0);
            for (int i = 0; i < lit.Count; i++)
            {
                foreach (var (plug, ends) in wires)
                {
                    int[] joined = [.. ends.Select(end => LampOf(state, plug, end.Column, end.Up))];
                    if (joined.Contains(lit[i])) lit.AddRange(joined.Except(lit));
                }
                if (HasBoth(0) && !lit.Contains(behindGate)) lit.Add(behindGate);
            }
            if (HasBoth(2) && state[LastGate] % Rows == CupRow) lit.Add(Cup);
            return lit;

            bool HasBoth(int input) => lit.Contains(Input(state, input)) && lit.Contains(Input(state, input + 1));
        }

        /// <summary>The lamp at the upper (0) or the lower (1) wire of the first gate, or at the same wires of the last one (2, 3).</summary>
        public static int Input(Numbers state, int input) => LampOf(state, Gate + input / 2, 1 + input / 2, 1 - input % 2 * 2);

        static int LampOf(Numbers state, int plug, int column, int up) => column * Rows + state[plug] % Rows + up;

        public override bool Solved(Numbers state) => state[Switch] == On;

        /// <summary>Moves each plug to its row as soon as no other one is in its way.</summary>
        public override List<(int Piece, int Site)> SolutionFrom(Numbers from)
        {
            List<(int Piece, int Site)> way = [];
            while (solution.Index().Any(plug => from[plug.Index] % Rows != plug.Item))
            {
                way.Add(Moves(from).First(move => move.Piece != Switch && move.Site % Rows == solution[move.Piece]));
                from = Apply(from, way[^1]);
            }
            return [.. way, (Switch, 0)];
        }
    }
}
