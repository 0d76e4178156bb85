using System.Numerics;

/// <summary>Players' shirts on turntables. A large turntable moves four shirts by a quarter turn, counter-clockwise, and a small one swaps two.
/// Beyond each corner of a large one lies one more shirt. After each turn of a large one, both shine if they have the same number, and go out if not.
/// A small one changes no light: shirts that shine take their light along. The game is won when all shine.</summary>
/// <remarks>The drawing defines where the turntables and the shirts lie.</remarks>
/// <param name="numbers">The number on each shirt, in the order of the places at the start.</param>
/// <param name="passIndexs">The turntables to turn for the solution, in order.</param>
sealed class RotateGame_11(RoomPart part, int[] numbers, int[] passIndexs) : TurningGame(part)
{
    const float Reach = 110, Near = 10;
    const int InLarge = 4;

    ClickButton[] rotateItems; SceneObject[] tranItems, goLights, discs;
    Pairs pairs;

    protected override void Init()
    {
        HasWinSound = false;        // the lock makes its own sound when it opens
        Vector2[] places = [.. tranItems.Select(shirt => shirt.Home)];
        int PlaceAt(Vector2 at) => Array.FindIndex(places, place => Vector2.Distance(place, at) < Near);

        int[][] tables = [.. rotateItems.Select(table => Enumerable.Range(0, places.Length)
            .Where(place => Vector2.Distance(places[place], table.Position) < Reach)
            .OrderByDescending(place => MathF.Atan2(places[place].Y - table.Position.Y, places[place].X - table.Position.X)).ToArray())];
        Rules = pairs = new(numbers, tables, [.. tables.Zip(rotateItems, (corners, table) => corners.Length < InLarge ? [] :
            corners.Select(corner => (corner, PlaceAt(places[corner] * 2 - table.Position))).ToArray())]);
        Solution = passIndexs;
        Turn(rotateItems, tranItems, places, "yek11_XuanZhuan", discs: discs);
    }

    /// <summary>A small turntable needs longer, because it makes half a turn.</summary>
    protected override double SecondsOf(int move) => MathF.Abs(DegreesOf(move)) / 300;

    protected override void Show(Numbers before, int move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        if (pairs.HasPair(after, move)) PlayNewSound("yek11_Liang");
        end();
    });

    protected override void Look(Numbers state)
    {
        foreach (var (shirt, light) in goLights.Index()) light.Visible = pairs.Shines(state, shirt);
    }

    /// <summary>The state is the place of each shirt, followed by a 1 for each shirt that shines and a 0 for the others.</summary>
    /// <param name="pairs">For each turntable, the pairs of places that it compares: each of its corners, and the place beyond.
    /// Small ones compare nothing.</param>
    sealed class Pairs(int[] numbers, int[][] tables, (int Inner, int Outer)[][] pairs)
        : Turntables([.. Enumerable.Range(0, numbers.Length), .. new int[numbers.Length]], [], tables)
    {
        int Shirts => numbers.Length;

        public bool Shines(Numbers state, int shirt) => state[Shirts + shirt] == 1;

        /// <summary>True if the turntable of this move has equal numbers at one of its corners.</summary>
        public bool HasPair(Numbers state, int move) => Compare(state, move).Any(pair => pair.IsEqual);

        /// <summary>The shirts that the turntable of this move compares, two by two.</summary>
        IEnumerable<(int Inner, int Outer, bool IsEqual)> Compare(IReadOnlyList<int> state, int move)
        {
            int[] shirtAt = new int[Shirts];
            for (int shirt = 0; shirt < Shirts; shirt++) shirtAt[state[shirt]] = shirt;
            return pairs[TableOf(move)].Select(pair =>
            {
                int inner = shirtAt[pair.Inner], outer = shirtAt[pair.Outer];
                return (inner, outer, numbers[inner] == numbers[outer]);
            });
        }

        public override float DegreesOf(int move) => -base.DegreesOf(move);

        public override Numbers Apply(Numbers state, int move)
        {
            int[] after = [.. state.Take(Shirts).Select(place => After(move, place)), .. state.Skip(Shirts)];
            foreach (var (inner, outer, isEqual) in Compare(after, move)) after[Shirts + inner] = after[Shirts + outer] = isEqual ? 1 : 0;
            return new(after);
        }

        public override Numbers Alike(Numbers state)
        {
            int[] shirts = [.. Enumerable.Range(0, Shirts).OrderBy(shirt => numbers[shirt]).ThenBy(shirt => state[shirt])];
            return new([.. shirts.Select(shirt => state[shirt]), .. shirts.Select(shirt => state[Shirts + shirt])]);
        }

        public override bool Solved(Numbers state) => state.Skip(Shirts).All(light => light == 1);
    }
}
