using System.Numerics;

/// <summary>Players' shirts on turntables. A large turntable moves four shirts by a quarter turn, counter-clockwise, and a small one swaps two. Beyond each corner of a large one lies one more shirt. Where both have the same number, both shine. The game is won when all shine.</summary>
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

        int[][] tables = [.. rotateItems.Select(table => Enumerable.Range(0, places.Length).Where(place => Vector2.Distance(places[place], table.Position) < Reach)
            .OrderByDescending(place => MathF.Atan2(places[place].Y - table.Position.Y, places[place].X - table.Position.X)).ToArray())];
        Rules = pairs = new(numbers, tables, [.. tables.Zip(rotateItems).Where(table => table.First.Length == InLarge)
            .SelectMany(table => table.First.Select(corner => (corner, PlaceAt(places[corner] * 2 - table.Second.Position))))]);
        Solution = passIndexs;
        Turn(rotateItems, tranItems, places, "yek11_XuanZhuan", discs: discs);
    }

    /// <summary>A small turntable needs longer, because it makes half a turn.</summary>
    protected override double SecondsOf(int move) => MathF.Abs(DegreesOf(move)) / 300;

    protected override void Look(Numbers state)
    {
        var lit = pairs.Lit(state);
        foreach (var (i, light) in goLights.Index()) light.Active = lit.Contains(state[i]);
        Shining(lit.Count, "yek11_Liang");
    }

    /// <summary>The state is the place of each shirt.</summary>
    sealed class Pairs : Turntables
    {
        readonly int[] numbers;
        readonly (int Inner, int Outer)[] pairs;

        /// <param name="pairs">The pairs of places that lie corner to corner.</param>
        public Pairs(int[] numbers, int[][] tables, (int Inner, int Outer)[] pairs) : base([.. Enumerable.Range(0, numbers.Length)], [], tables, numbers) =>
            (this.numbers, this.pairs) = (numbers, pairs);

        /// <summary>The places whose shirts shine.</summary>
        public HashSet<int> Lit(Numbers state)
        {
            var shown = new int[state.Count];
            for (int shirt = 0; shirt < state.Count; shirt++) shown[state[shirt]] = numbers[shirt];
            return [.. pairs.Where(pair => shown[pair.Inner] == shown[pair.Outer]).SelectMany(pair => (int[])[pair.Inner, pair.Outer])];
        }

        public override float DegreesOf(int move) => -base.DegreesOf(move);

        public override bool Solved(Numbers state) => Lit(state).Count == state.Count;
    }
}
