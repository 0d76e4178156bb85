/// <summary>Ten plates of a tortoise. A tap turns a plate by a third. A lamp shines on each seam where the lines of both plates match.</summary>
sealed class TriangleRotationGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(new int[joined.Length], joined, steps: 3, onlyDifferences: true))
{
    const double TurnSeconds = .6;

    static readonly int[] joined = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1];      // also solved if all plates are one or two turns further
    static readonly (int One, int Other)[] seams = [(0, 1), (1, 2), (2, 3), (3, 4), (1, 6), (3, 8), (5, 6), (6, 7), (7, 8), (8, 9)];

    ClickButton[] triangle;
    SceneObject[] radial;       // a lamp on each seam

    readonly int[] thirds = new int[joined.Length];     // how many thirds each plate has turned, or will have once it stops
    readonly HashSet<int> turning = [];

    protected override void Init()
    {
        WinAfter += TurnSeconds;
        LetTurn(triangle, Act, _ => 120);
    }

    protected override Gesture GestureOf(int plate) => triangle[plate];

    protected override void Sound(int plate) => PlayNewSound("morlo_kadayisheng");

    protected override void Draw(Numbers state)
    {
        turning.Clear();
        foreach (var (i, plate) in triangle.Index())
        {
            plate.StopTweens();
            plate.Rotation = (thirds[i] = state[i]) * 120;
        }
        Light(state);
    }

    void Light(Numbers state)
    {
        foreach (var (i, (one, other)) in seams.Index())
        {
            bool areStill = !turning.Contains(one) && !turning.Contains(other);
            bool match = (state[one] - joined[one] - state[other] + joined[other]) % 3 == 0;
            radial[i].Visible = HasStarted && areStill && match;
        }
    }

    // The player can turn other plates while this one still turns.
    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (i, way) = Counters.Read(move);
        var plate = triangle[i];
        float from = plate.Rotation, to = (thirds[i] += way) * 120;
        turning.Add(i);
        Light(after);
        plate.StopTweens();
        Tween.Start(plate, TurnSeconds, () => t => plate.Rotation = from + (to - from) * t).Ease(Ease.OutBack).Then(() =>
        {
            turning.Remove(i);
            Light(Now);
        });
        end();
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) base.DrawSolved(); // otherwise all plates are right, or will be once they stop
    }
}
