using System.Numerics;

/// <summary>A cube with a picture on five of its sides. Each roll brings a side to the top.
/// The pictures must come in the right order; a wrong one, or the bare lid, means starting over.</summary>
/// <remarks>A board is the orientation of the cube (<see cref="CubeWays"/>) and the number of pictures that came in order.</remarks>
sealed class CubeRoll(int[] order) : Rules<Numbers, Vector3>
{
    static readonly Vector3 up = -Vector3.UnitY;
    static readonly Vector3[] sides = [Vector3.UnitX, up, Vector3.UnitZ, -Vector3.UnitX, -up, -Vector3.UnitZ];
    static readonly Vector3[] rolls = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    public override Numbers Start { get; } = new(0, 0);
    public override IEnumerable<Vector3> Moves(Numbers cube) => rolls;

    public override Numbers Apply(Numbers cube, Vector3 axis)
    {
        int way = CubeWays.Roll(cube[0], axis);
        return new(way, OnTop(way) == cube[1] ? cube[1] + 1 : 0);
    }

    /// <summary>The place in the order of the picture on top, or -1 for the bare lid.</summary>
    public int OnTop(int way) => Array.IndexOf(order, Array.FindIndex(sides, side => CubeWays.Now(way, side) == up));

    public override bool Solved(Numbers cube) => cube[1] == order.Length;
}

sealed class CubeGame(RoomPart part) : PuzzleGame<Numbers, Vector3>(part, new CubeRoll(Birsk_51.story))
{
    const double RollSeconds = .5, FlySeconds = .5, LookSeconds = .5;
    const float High = 60; // the cube is lifted, because its edges would go through the table

    Turned box; SceneObject cube, lifted, lid, spark; SceneObject[] boards, heightLight;

    SceneObject[] Sides => [.. boards, lid];

    protected override void Init()
    {
        HasWinSound = false;        // the lid makes its own sound when it opens
        spark.Visible = false;
        box.LetRoll(Sides, () => IsOpen, (_, axis) => Act(axis), ground: Vector3.UnitY);
    }

    protected override Gesture GestureOf(Vector3 axis)
    {
        var (from, to) = box.StrokeFor(Sides, axis, Vector3.UnitY);
        return new(box, [to]) { At = from };
    }

    protected override void Sound(Vector3 axis) => PlayNewSound("wood.turn");

    protected override void Draw(Numbers now)
    {
        box.Roll(cube, CubeWays.Of(now[0]));
        Light(now[1]);
    }

    /// <summary>Until the player knows the story, no lamp lights up.</summary>
    void Light(int lamps)
    {
        foreach (var (i, lamp) in heightLight.Index()) lamp.Visible = i < lamps && IsClueKnown;
    }

    protected override void Show(Numbers before, Vector3 axis, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        await Roll(axis, 90, routine);
        PlayNewSound("qiaoqiang");
        if (IsClueKnown && ((CubeRoll)Rules).OnTop(after[0]) is >= 0 and var picture)
        {
            (spark.Visible, spark.Position) = (true, spark.Home);           // the spark flies from the picture to its lamp
            await routine.End(spark.MoveTo(heightLight[picture].Position, FlySeconds));
            spark.Visible = false;
            heightLight[picture].Visible = true;
            if (after[1] == 0) await routine.Seconds(LookSeconds);      // the picture was wrong, so all lamps go out
            PlayNewSound(after[1] > 0 ? "wuxingWin" : "wuxingFail");
        }
        Light(after[1]);
        if (Rules.Solved(after) && IsClueKnown) await Upright(after[0], routine);
        end();
    });

    async Task Roll(Vector3 axis, float degrees, Routine routine)
    {
        box.Shift(lifted, new(y: -High), RollSeconds / 2).Then(() => box.Shift(lifted, new(y: 0), RollSeconds / 2));
        await routine.End(box.Roll([cube], axis, degrees, RollSeconds));
    }

    /// <summary>The lid comes to the top.</summary>
    Task Upright(int way, Routine routine)
    {
        var back = Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(CubeWays.Of(way)));
        return Roll(Vector3.Normalize(new(back.X, back.Y, back.Z)), 2 * MathF.Acos(back.W) * 180 / MathF.PI, routine);
    }

    protected override void DrawSolved() => Draw(new(0, heightLight.Length));
}
