using System.Numerics;

/// <summary>Ten toothed wheels, each with one gap. A wheel turns only while all its neighbours have their gaps towards it.</summary>
/// <remarks>Four of the wheels are bolts, each with a cricket lying on its back. When the cricket is upright, the bolt falls out.</remarks>
sealed class Unlockturntable(RoomPart part) : PuzzleGame<Numbers, int>(part, new GapWheels())
{
    const double TurnSeconds = .2, FallSeconds = .8, KnockSeconds = .5, BlushSeconds = 1.2;
    const float Depth = 420, Knock = 16, Push = 9;

    // The angle of each wheel after none to three taps. Its gap then points straight at a neighbour.
    static readonly int[][] angles =
    [
        [0, 90, 180, 270], [0, 93, 173, 253], [0, 85, 182, 287], [0, 99, 166, 237], [0, 103, 197, 262],
        [0, 112, 196, 285], [0, 86, 166, 260], [0, 77, 162, 264], [0, 72, 141, 256], [0, 85, 175, 265],
    ];

    ClickButton[] wheels;

    protected override void Init() => LetTurn(wheels, Act);

    protected override Gesture GestureOf(int wheel) => wheels[wheel];

    protected override bool HasLeft(int move) => Now[Counters.Read(move).Part] == GapWheels.Gone;

    protected override void Sound(int wheel) => PlayNewSound("gear.tooth");

    /// <summary>The wheel starts to turn, knocks against the neighbours that hold it with their teeth, and springs back. They turn red for a moment.</summary>
    protected override void Refuse(int move)
    {
        var (wheel, way) = Counters.Read(move);
        PlayNewSound("iron.knock");
        var (held, at) = (wheels[wheel], angles[wheel][Now[wheel]]);
        held.StopTweens();
        Tween.Start(held, KnockSeconds, () => t => held.Rotation = at + way * Knock * MathF.Sin(t * 3 * MathF.PI) * (1 - t));
        foreach (var holder in GapWheels.Holding(Now, wheel).Select(i => wheels[i]))
        {
            holder.Bump(Push * Vector2.Normalize(holder.Home - held.Home));
            Tween.Start(this, BlushSeconds, () => t => holder.Colour = new(1, .5f + .5f * t, .4f + .6f * t));
        }
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, wheel) in wheels.Index())
        {
            wheel.Visible = state[i] != GapWheels.Gone;
            wheel.Position = wheel.Home;
            wheel.Rotation = wheel.Visible ? angles[i][state[i]] : 0;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (i, way) = Counters.Read(move);
        var (wheel, from, to) = (wheels[i], angles[i][before[i]], angles[i][(before[i] + way + GapWheels.Turns) % GapWheels.Turns]);
        float by = QVTool.Math.StandardValue(to - from, 0, way * 360);
        wheel.StopTweens();
        Tween.Start(this, TurnSeconds, () => t => wheel.Rotation = from + by * t).Then(() =>
        {
            if (after[i] == GapWheels.Gone) Fall(wheel, End);
            else End();
        });

        void End()
        {
            Draw(after);
            end();
        }
    }

    void Fall(ClickButton bolt, Action end)
    {
        PlayNewSound("bolt.chirps");
        Tween.Start(this, FallSeconds, () => t => bolt.Position = bolt.Home with { Y = bolt.Home.Y + Depth * t * t * t }).Then(end);
    }

    /// <summary>Bolts that have fallen out stay out.</summary>
    protected override Numbers Again() => Start.With([.. Now.Index().Where(wheel => wheel.Item == GapWheels.Gone)]);
}

/// <summary>How often each wheel has been turned, from 0 to 3.</summary>
sealed class GapWheels : Rules<Numbers, int>
{
    public const int Turns = 4, Gone = 4;
    const int Upright = 2, None = -1;

    static readonly int[] bolts = [0, 4, 5, 9];

    // The neighbour that the gap of each wheel points at, after zero, one, two and three turns.
    static readonly int[][] looksAt =
    [
        [1, None, None, None], [None, 0, None, 2], [1, 7, 3, None], [2, 6, None, 4], [3, None, None, None],
        [6, None, None, None], [3, None, None, 5], [2, None, 8, None], [7, None, 9, None], [8, None, None, None],
    ];

    public override Numbers Start { get; } = new(new int[looksAt.Length]);

    /// <summary>The neighbours that hold a wheel with their teeth.</summary>
    public static IEnumerable<int> Holding(Numbers state, int wheel) =>
        Enumerable.Range(0, looksAt.Length).Where(other => looksAt[other].Contains(wheel) && state[other] != Gone && looksAt[other][state[other]] != wheel);

    public override IEnumerable<int> Moves(Numbers state) =>
        Enumerable.Range(0, state.Count).Where(wheel => state[wheel] != Gone && !Holding(state, wheel).Any());

    public override bool Can(Numbers state, int move) => base.Can(state, Counters.Read(move).Part);

    public override Numbers Apply(Numbers state, int move)
    {
        var (wheel, way) = Counters.Read(move);
        int turned = (state[wheel] + way + Turns) % Turns;
        return state.With((wheel, turned == Upright && bolts.Contains(wheel) ? Gone : turned));
    }

    public override bool Solved(Numbers state) => bolts.All(bolt => state[bolt] == Gone);
}
