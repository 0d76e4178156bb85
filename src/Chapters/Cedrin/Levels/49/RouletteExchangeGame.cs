using System.Numerics;

/// <summary>Courtiers in halves. Hats swap places with hats, and trousers with trousers, until the two courtiers on the drums are complete in the row.
/// Then the handle brings the next row. Only the coat stand keeps its halves.</summary>
sealed class RouletteExchangeGame(RoomPart part) : PuzzleGame<Numbers, (int One, int Other)>(part, new RouletteExchangeGame.Wardrobe())
{
    const double SwapSeconds = .4, TurnSeconds = .45;
    const float DrumRadius = 58;

    // bullet and halves: the row, then the stand. bullet2: the next row. faces: both drums, now and after the next pull.
    ClickButton[] bullet; SceneObject[][] halves, bullet2, faces; SceneObject[] lampAnim, CorrectBlackCloth; ClickButton pullButt; Anim pullAnimator;

    Exchange hand = null!;
    Vector2[] places = [];

    protected override void Init()
    {
        Solution = Wardrobe.Solution;
        Pace = .2;
        places = [.. bullet.Select(half => half.Home)];
        hand = new(bullet, half => places[half], () => IsOpen, Swap, fits: AreAlike) { Choice = { Misfit = Misfit.EndsChoice } };
        pullButt.clickSnd = "none";
        pullButt.onDown += () => Act(Wardrobe.Pull);

        void Swap(int one, int other) => Act((Math.Min(one, other), Math.Max(one, other)));
        static bool AreAlike(int one, int other) => one % 2 == other % 2;
    }

    protected override Gesture GestureOf((int One, int Other) move)
    {
        if (move == Wardrobe.Pull) return pullButt;
        var (from, to) = (bullet[move.One], bullet[move.Other]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    protected override void Sound((int One, int Other) move) => PlayNewSound(move == Wardrobe.Pull ? "tnf_fandong" : "cloth");

    protected override void Draw(Numbers state)
    {
        places = [.. bullet.Select(half => half.Home)];
        hand.Draw();
        for (int half = 0; half < halves.Length; half++) halves[half].Only(Wardrobe.At(state, half));
        for (int half = 0; half < bullet2.Length; half++) bullet2[half].Only(Wardrobe.InNextRow(state, half));
        var (now, next) = (Wardrobe.Wanted(state, 0), Wardrobe.Wanted(state, 1));
        foreach (var (drum, courtier) in new[] { now[0], now[1], next[0], next[1] }.Index()) faces[drum].Only(courtier);
        for (int lamp = 0; lamp < lampAnim.Length; lamp++) lampAnim[lamp].Visible = IsComplete && lamp < Wardrobe.Lamps(state);
        for (int pair = 0; pair < CorrectBlackCloth.Length; pair++) CorrectBlackCloth[pair].Visible = IsComplete && !IsSolved && Wardrobe.IsWanted(state, pair);
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (move != Wardrobe.Pull)
        {
            (places[move.One], places[move.Other]) = (places[move.Other], places[move.One]);
            hand.Move(move.One, move.Other, SwapSeconds, End);
            return;
        }
        pullAnimator.Flash();
        Tween.Start(this, TurnSeconds, () => Turn).Ease(Ease.In).Then(() =>
        {
            Draw(after);
            Tween.Start(this, TurnSeconds, () => t => Turn(t - 1)).Ease(Ease.Out).Then(End);
        });

        void End()
        {
            Draw(after);
            if (IsComplete && Wardrobe.Lamps(after) > Wardrobe.Lamps(before)) PlayNewSound("lamp.on");
            end();
        }
    }

    /// <summary>The row turns like a revolving stage, and the pictures go around their drums.</summary>
    /// <param name="quarters">0 looks at the player, 1 and -1 are edge-on, at the right and at the left.</param>
    void Turn(float quarters)
    {
        var (side, width) = MathF.SinCos(quarters * MathF.PI / 2);
        foreach (var thing in bullet.Take(Wardrobe.Row).Concat<SceneObject>(faces[0]).Concat(faces[1])) thing.Scale = new(Math.Max(width, .02f), 1);
        foreach (var face in faces[0].Concat(faces[1])) face.Position = face.Home + new Vector2(DrumRadius * side, 0);
    }

    /// <summary>Three rows that come one after the other, and a coat stand that stays.
    /// The state holds the halves of all rows, the halves on the stand, the number of pulls, the number of lit lamps,
    /// and whether this row has lit one.</summary>
    internal sealed class Wardrobe : Rules<Numbers, (int One, int Other)>
    {
        public const int Row = 6;
        const int Rows = 3, OnStand = 2, Stand = Row * Rows, Pulls = Stand + OnStand, Lit = Pulls + 1, HasLit = Lit + 1, AllLamps = 3;

        public static readonly (int, int) Pull = (Row + OnStand, Row + OnStand);

        // The two courtiers on the drums. Each pull brings the next two.
        static readonly int[][] wanted = [[9, 9], [3, 4], [7, 6], [1, 0], [8, 3]];

        public static readonly (int, int)[] Solution = [(4, 6), (3, 5), (5, 7), Pull, (3, 7), (1, 7), (0, 4), (0, 6), Pull, (3, 7), (4, 6)];

        public override Numbers Start { get; } = new(
            0, 1, 2, 3, 4, 5,
            8, 7, 3, 4, 6, 8,
            1, 0, 7, 2, 5, 6,
            9, 9,
            0, 0, 0);

        static int PlaceOf(Numbers state, int half) => half < Row ? state[Pulls] % Rows * Row + half : Stand + half - Row;

        public static int At(Numbers state, int half) => state[PlaceOf(state, half)];
        public static int InNextRow(Numbers state, int half) => state[(state[Pulls] + 1) % Rows * Row + half];
        public static int[] Wanted(Numbers state, int later) => wanted[(state[Pulls] + later) % wanted.Length];
        public static int Lamps(Numbers state) => state[Lit];

        /// <summary>True if both halves of a pair belong to the same courtier, and he is on a drum.</summary>
        public static bool IsWanted(Numbers state, int pair) => Array.Exists(Wanted(state, 0), courtier => IsWhole(state, pair, courtier));

        static bool IsWhole(Numbers state, int pair, int courtier) => At(state, 2 * pair) == courtier && At(state, 2 * pair + 1) == courtier;

        public override IEnumerable<(int One, int Other)> Moves(Numbers state)
        {
            var swaps = from one in Enumerable.Range(0, Row + OnStand)
                from other in Enumerable.Range(one + 1, Row + OnStand - one - 1)
                where one % 2 == other % 2
                select (one, other);
            return swaps.Append(Pull);
        }

        public override Numbers Apply(Numbers state, (int One, int Other) move)
        {
            var after = move == Pull ? state.With((Pulls, (state[Pulls] + 1) % (wanted.Length * Rows)), (HasLit, 0))
                : state.With((PlaceOf(state, move.One), At(state, move.Other)), (PlaceOf(state, move.Other), At(state, move.One)));
            if (after[Pulls] == 0) after = after.With((Lit, 0), (HasLit, 0));       // back to the beginning
            bool isComplete = Array.TrueForAll(Wanted(after, 0), courtier => Enumerable.Range(0, Row / 2).Any(pair => IsWhole(after, pair, courtier)));
            return isComplete && after[HasLit] == 0 ? after.With((Lit, after[Lit] + 1), (HasLit, 1)) : after;
        }

        public override bool Solved(Numbers state) => state[Lit] == AllLamps;
    }
}
