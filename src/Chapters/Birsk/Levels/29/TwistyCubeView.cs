using System.Numerics;

/// <summary>A cube of eight little stones. A stroke over a side turns a layer by a quarter.
/// The cube is solved when all stones point the same way, whichever way that is.</summary>
sealed class TwistyCubeView(RoomPart part) : PuzzleGame<Numbers, (Vector3 Axis, int Half)>(part)
{
    const double TurnSeconds = .65;

    Turned cube; SceneObject[] cubes;

    protected override void Init()
    {
        HasWinSound = false;        // the seal makes its own sound when it shines
        var layers = new Layers([.. cubes.Select(stone => cube[stone].Place)]);
        Rules = layers;
        Solution = [(-Vector3.UnitX, -1), (-Vector3.UnitY, 1)];
        cube.LetRoll(cubes, () => IsOpen, (stone, axis) => Act((axis, layers.HalfOf(Now, Array.IndexOf(cubes, stone), axis))));
    }

    protected override void Sound((Vector3 Axis, int Half) layer) => PlayNewSound("stone.turn");

    protected override void Draw(Numbers now)
    {
        foreach (var (i, stone) in cubes.Index()) cube.Roll(stone, CubeWays.Of(now[i]));
    }

    protected override void Show(Numbers before, (Vector3 Axis, int Half) layer, Numbers after, Action end) =>
        cube.Roll(StonesIn(layer, before), layer.Axis, 90, TurnSeconds).Then(end);

    protected override Gesture GestureOf((Vector3 Axis, int Half) layer)
    {
        var (from, to) = cube.StrokeFor(StonesIn(layer, Now), layer.Axis);
        return new(cube, [to]) { At = from };
    }

    IEnumerable<SceneObject> StonesIn((Vector3 Axis, int Half) layer, Numbers now) => cubes.Where((_, i) => ((Layers)Rules).IsIn(layer, i, now));

    /// <summary>The orientation of each stone, one of the <see cref="CubeWays"/>. A move turns the stones on one half of an axis.</summary>
    sealed class Layers(Vector3[] homes) : Rules<Numbers, (Vector3 Axis, int Half)>
    {
        static readonly Vector3[] axes = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

        public override Numbers Start => field ??= Apply(Apply(new(new int[homes.Length]), (Vector3.UnitY, -1)), (Vector3.UnitX, 1));

        public int HalfOf(Numbers now, int stone, Vector3 axis) => MathF.Sign(Vector3.Dot(CubeWays.Now(now[stone], homes[stone]), axis));

        /// <summary>True if a stone lies in this layer.</summary>
        public bool IsIn((Vector3 Axis, int Half) layer, int stone, Numbers now) => HalfOf(now, stone, layer.Axis) == layer.Half;

        public override IEnumerable<(Vector3 Axis, int Half)> Moves(Numbers now) => from axis in axes from half in (int[])[1, -1] select (axis, half);

        public override Numbers Apply(Numbers now, (Vector3 Axis, int Half) layer) =>
            new([.. now.Select((way, i) => IsIn(layer, i, now) ? CubeWays.Roll(way, layer.Axis) : way)]);

        public override bool Solved(Numbers now) => now.All(way => way == now[0]);
    }
}
