using System.Numerics;

namespace Latchlight.Tests;

public class RollingTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        public SceneObject[] cubes;

        protected override void Init() { }
    }

    static readonly Vector3[] axes = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    Turned cube = null!;
    SceneObject[] cubes = [];

    [SetUp]
    public void Play()
    {
        var little = Enumerable.Range(0, 8).Select(i => $"<g id='cubes{i}' solid='80 80 80' place='{i % 2 * 80 - 40} {i / 2 % 2 * 80 - 40} {i / 4 * 80 - 40}'/>");
        Open([("01", $"<g id='cube' x='640' y='360' turned='-30 20' hit='-500 -300 1000 600'>{string.Concat(little)}</g>"), ("items", "")]);
        cube = (Turned)Top.Panel.Find("cube")!;
        cubes = ((Test_01)Top).cubes;
    }

    [Test]
    public void A_stroke_rolls_a_layer_about_the_axis_that_the_finger_means()
    {
        var asked = new List<(SceneObject, Vector3)>();
        cube.LetRoll(cubes, () => true, (piece, axis) => asked.Add((piece, axis)));
        foreach (int yaw in new[] { -150, -60, -30, 20, 110 })
            foreach (var axis in axes)
            {
                cube.Stand(yaw, 25);
                asked.Clear();
                var layer = cubes.Where(piece => Vector3.Dot(cube[piece].Place, axis) > 0).ToArray();
                var (from, to) = cube.StrokeFor(layer, axis);
                Make(new(cube, [to]) { At = from });
                Assert.That((asked.Count, layer.Contains(asked.FirstOrDefault().Item1), asked.FirstOrDefault().Item2, cube.Yaw),
                    Is.EqualTo((1, true, axis, (float)yaw)));
            }
    }

    [Test]
    public void A_box_rolls_over_the_ground_the_way_that_the_finger_goes()
    {
        var asked = new List<Vector3>();
        cube.LetRoll(cubes, () => true, (_, axis) => asked.Add(axis), ground: Vector3.UnitY);
        cube.Stand(-20, 25);
        foreach (var way in new Vector2[] { new(60, 0), new(-60, 0), new(0, 60), new(0, -60) }) Make(new(cube, [cube.OnScreen + way]));
        // Over its right side, its left one, towards the player, away.
        Assert.That(asked, Is.EqualTo(new[] { Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitX }));
    }

    [Test]
    public void Layers_turn_one_after_the_other_as_the_rules_say()
    {
        int[] ways = new int[8];
        Vector3[] homes = [.. cubes.Select(little => cube[little].Place)];
        foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ, Vector3.UnitX })
        {
            int[] layer = [.. Enumerable.Range(0, 8).Where(i => Vector3.Dot(CubeWays.Now(ways[i], homes[i]), axis) > 0)];
            cube.Roll(layer.Select(i => cubes[i]), axis, 90, .2);
            Settle();
            foreach (int i in layer) ways[i] = CubeWays.Roll(ways[i], axis);
            Assert.That(layer, Has.Length.EqualTo(4));
            for (int i = 0; i < 8; i++) Assert.That(Vector3.Distance(cube[cubes[i]].Frame.Translation, CubeWays.Now(ways[i], homes[i])), Is.LessThan(.01f));
        }
    }

    [Test]
    public void A_piece_hung_on_another_stays_where_it_is_and_moves_with_it()
    {
        var (rider, carrier) = (cube[cubes[0]], cube[cubes[7]]);
        cube.Put(cubes[7], new(yaw: 30));
        var before = rider.Frame;
        rider.HangOn(carrier);
        Assert.That(Vector3.Distance(rider.Frame.Translation, before.Translation), Is.LessThan(.01f));
        cube.Put(cubes[7], new(x: 100));
        Assert.That(Vector3.Distance(rider.Frame.Translation, before.Translation + new Vector3(60, 0, 0)), Is.LessThan(.01f));
    }
}
