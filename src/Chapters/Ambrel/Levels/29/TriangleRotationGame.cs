/// <summary>Ten plates of a tortoise: a tap turns one by a third. A lamp shines on each seam where the lines of both plates are the same.</summary>
sealed class TriangleRotationGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(new int[joined.Length], joined, steps: 3, onlyDifferences: true))
{
    const double TurnSeconds = .4;

    static readonly int[] joined = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1];      // or all of them one or two turns further
    static readonly (int One, int Other)[] seams = [(0, 1), (1, 2), (2, 3), (3, 4), (1, 6), (3, 8), (5, 6), (6, 7), (7, 8), (8, 9)];

    ClickButton[] triangle;
    SceneObject[] radial;       // a lamp on each seam

    protected override void Init() => triangle.WhenTurned(Act);

    protected override Gesture GestureOf(int plate) => triangle[plate];

    protected override void Sound(int plate) => PlayNewSound("morlo_kadayisheng");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, plate) in triangle.Index())
        {
            plate.StopTweens();
            plate.Rotation = state[i] * 120;
        }
        Light(state);
    }

    void Light(Numbers state, int turning = -1)
    {
        foreach (var (i, (one, other)) in seams.Index())
            radial[i].Active = IsOn | IsSolved && one != turning && other != turning && (state[one] - joined[one] - state[other] + joined[other]) % 3 == 0;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (plate, way) = Counters.Read(move);
        Light(after, turning: plate);
        triangle[plate].TurnBy(120 * way, TurnSeconds).Ease(Ease.OutBack).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
