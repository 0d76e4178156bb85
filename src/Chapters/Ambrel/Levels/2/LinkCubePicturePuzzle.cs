using System.Numerics;

/// <summary>Eight tin stars on a pegboard, joined by rubber bands. The player moves the stars until the bands form the figure on the card.
/// After three figures, the stars form a fourth by themselves.</summary>
sealed class LinkCubePicturePuzzle : PlacingGame
{
    const float Reach = 70;
    const double LandSeconds = .3, LookSeconds = 1.5, GlideSeconds = .8;

    ClickButton[] stars; Line[] bands; SceneObject[] goals, pictures;
    GameBoard pegboard;

    bool isCrossed; // two more bands, from the second figure on

    public LinkCubePicturePuzzle(RoomPart part) : base(part, new Figures()) => (Pace, WinAfter) = (.25, 1.6);

    protected override void Init()
    {
        pegboard = new(stars[0], columns: 5, rows: 6);
        Carry(stars, "piece.put");
    }

    protected override void Begin()
    {
        base.Begin();
        KeepMoving(_ => DrawBands(), isBusy: () => stars.Index().Any(star => star.Item.Position != PositionOf(Now[star.Index])));
    }

    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.Select(GestureOf);

    protected override bool MayTake(int star) => !IsMoving;

    protected override Vector2 PositionOf(int peg) => pegboard.At(Figures.Pegs[peg].X, Figures.Pegs[peg].Y);

    protected override int PlaceUnder(int star)
    {
        int peg = Enumerable.Range(0, Figures.Pegs.Length).Where(peg => peg == Now[star] || Figures.IsFree(Now, peg)).MinBy(FromStar);
        return FromStar(peg) < Reach ? peg : Now[star];

        float FromStar(int peg) => Vector2.Distance(PositionOf(peg), stars[star].Position);
    }

    protected override void Look(Numbers state)
    {
        int figure = Figures.Of(state);
        goals.Only(figure);
        pictures.Only(figure == Figures.Last ? figure : -1);
        isCrossed = figure > 0;
        DrawBands();
    }

    void DrawBands()
    {
        var at = stars.Select(star => star.Position).ToArray();
        bands[0].Points = [.. at, at[0]];
        bands[1].Points = isCrossed ? [at[1], at[6]] : [];
        bands[2].Points = isCrossed ? [at[2], at[5]] : [];
    }

    /// <summary>A finished figure shows its picture. Then the stars move to where the next one begins.</summary>
    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        if (Figures.Of(after) == Figures.Of(before))
        {
            base.Show(before, move, after, end);
            return;
        }
        var clock = Clock.instance;
        stars[move.Piece].Land(PositionOf(move.Place), LandSeconds, "piece.put");
        clock.After(this, LandSeconds, () =>
        {
            pictures.Only(Figures.Of(before));
            PlayNewSound("morlo_dingling");
        });
        clock.After(this, LandSeconds + LookSeconds, () =>
        {
            Look(after);
            pictures.Only(-1);
            foreach (var (star, button) in stars.Index()) button.MoveTo(PositionOf(after[star]), GlideSeconds);
        });
        clock.After(this, LandSeconds + LookSeconds + GlideSeconds, () =>
        {
            Draw(after);
            end();
        });
    }

    protected override Numbers Again() => ((Figures)Rules).Begun(Figures.Of(Now));

    /// <summary>The peg of each star, followed by the number of the current figure.</summary>
    sealed class Figures : Rules<Numbers, (int Star, int Peg)>
    {
        const int Stars = 8;

        //        0
        //     1  2  3
        //  4  5  6  7  8
        //  9 10 11 12 13
        //    14 15 16
        //       17
        public static readonly Vector2[] Pegs =
            [new(2, 0), .. Row(1, 1, 3), .. Row(2, 0, 4), .. Row(3, 0, 4), .. Row(4, 1, 3), new(2, 5)];
        static readonly int[] edge = [0, 1, 3, 4, 8, 9, 13, 14, 16, 17];

        // The stars' pegs for crown, fish, toadstool and cat, in the order of the bands.
        static readonly int[][] figures =
            [[4, 10, 2, 12, 8, 16, 15, 14], [1, 6, 3, 8, 13, 16, 11, 14], [1, 4, 10, 14, 16, 12, 8, 3], [1, 5, 7, 3, 13, 16, 14, 9]];
        public static readonly int Last = figures.Length - 1;

        readonly Numbers[] starts = [.. Enumerable.Range(0, Last).Select(figure => new Numbers([.. Strewn(figure), figure])), new([.. figures[Last], Last])];

        static IEnumerable<Vector2> Row(int row, int from, int to) => Enumerable.Range(from, to - from + 1).Select(column => new Vector2(column, row));

        /// <summary>Random pegs on the edge. No star lies in the middle of a band, because it would look tied to it.</summary>
        static int[] Strewn(int figure)
        {
            int[] pegs;
            do pegs = [.. edge.OrderBy(_ => QVTool.Random.Range(0, 1000)).Take(Stars)];
            while (Bands(figure).Any(band => pegs.Any(peg => Pegs[pegs[band.One]] + Pegs[pegs[band.Other]] == 2 * Pegs[peg])));
            return pegs;
        }

        public override Numbers Start => starts[0];

        /// <summary>A figure to begin again, with the stars strewn anew.</summary>
        public Numbers Begun(int figure) => new([.. Strewn(figure), figure]);

        public static int Of(Numbers state) => state[Stars];

        public static bool IsFree(Numbers state, int peg) => !state.Take(Stars).Contains(peg);

        /// <summary>A star may also be put back on its own peg.</summary>
        public override IEnumerable<(int Star, int Peg)> Moves(Numbers state) =>
            from star in Enumerable.Range(0, Stars)
            from peg in Enumerable.Range(0, Pegs.Length)
            where peg == state[star] || IsFree(state, peg)
            select (star, peg);

        public override Numbers Apply(Numbers state, (int Star, int Peg) move)
        {
            var next = state.With(move);
            return IsMade(next) ? starts[Of(next) + 1] : next;
        }

        public override bool Solved(Numbers state) => Of(state) == Last;

        /// <summary>Any star may lie on any of the figure's pegs, as long as the bands match the card.</summary>
        static bool IsMade(Numbers state)
        {
            int figure = Of(state);
            int[] there = [.. figures[figure].Select(peg => state.Take(Stars).ToList().IndexOf(peg))];
            return !there.Contains(-1) && Bands(figure).All(band => AreTied(there[band.One], there[band.Other]));

            bool AreTied(int one, int other) => Bands(figure).Any(band => band == (one, other) || band == (other, one));
        }

        /// <summary>A ring of bands. From the second figure on, two more cross it.</summary>
        static IEnumerable<(int One, int Other)> Bands(int figure) =>
            Enumerable.Range(0, Stars).Select(star => (star, (star + 1) % Stars)).Concat(figure == 0 ? [] : [(1, 6), (2, 5)]);

        public override List<(int Star, int Peg)> SolutionFrom(Numbers from)
        {
            List<(int, int)> way = [];
            for (var state = from; !Solved(state); state = Apply(state, way[^1])) way.Add(Next(state));
            return way;
        }

        /// <summary>Moves a star whose peg is free. If all of them block each other, one star makes room.</summary>
        static (int Star, int Peg) Next(Numbers state)
        {
            int[] goal = figures[Of(state)];
            int[] away = [.. Enumerable.Range(0, Stars).Where(star => state[star] != goal[star])];
            foreach (int star in away)
                if (IsFree(state, goal[star])) return (star, goal[star]);
            return (away[0], Enumerable.Range(0, Pegs.Length).First(peg => IsFree(state, peg)));
        }
    }
}
