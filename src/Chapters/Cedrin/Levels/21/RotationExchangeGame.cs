using System.Numerics;

/// <summary>A wheel with eight stones, and two more stones beside it. The wheel turns both ways.
/// A press swaps the two stones beside the wheel with the two nearest ones on it.
/// When the year is in order, the wheel turns back to its first position.</summary>
sealed class RotationExchangeGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new YearWheel())
{
    const int Left = 0, Right = 1, Swap = 2;
    const float Step = 360f / YearWheel.OnWheel, FirstAngle = Step / 2; // the first stone lies a little below the middle of the right side
    const float OnWheel = 206, Beside = 352; // distances from the middle of the wheel
    const double TurnSeconds = .5, SwapSeconds = .2, HomeSeconds = 1.2;

    ClickButton leftRotate, rightRotate, exchange;
    SceneObject disk; SceneObject[] bullet, correctLightEffect;

    protected override void Init()
    {
        ClickButton[] buttons = [leftRotate, rightRotate, exchange];
        buttons.WhenPressed(Act);
        Pace = .15;
        Solution = [Swap, Right, Right, Right, Swap, Right, Right, Right, Swap, Left, Left, Left, Left,
            Swap, Right, Right, Right, Swap, Right, Right, Right, Swap];
    }

    protected override Gesture GestureOf(int move) => move == Left ? leftRotate : move == Right ? rightRotate : exchange;

    protected override Numbers SolvedState => Home(base.SolvedState);

    static Numbers Home(Numbers state) => state.With((state.Count - 1, 0));

    protected override void Sound(int move) => PlayNewSound(move == Swap ? "tnf_jiaohuandianji" : "tnf_xuanzhuandianji");

    protected override void Draw(Numbers state) => Draw(state, state, 0);

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        foreach (var light in correctLightEffect) light.Visible = false;
        Tween.Start(disk, move == Swap ? SwapSeconds : TurnSeconds, () => t => Draw(before, after, t)).Then(() =>
        {
            Draw(after);
            if (Rules.Solved(after) && after[^1] != 0) Tween.Start(disk, HomeSeconds, () => t => Draw(after, Home(after), t)).Then(end);
            else end();
        });
    }

    // t is how far the move has come, from 0 to 1.
    void Draw(Numbers from, Numbers to, float t)
    {
        float turned = Turned(from) + MathF.IEEERemainder(Turned(to) - Turned(from), 360) * t;
        disk.Rotation = turned;
        foreach (var (i, stone) in bullet.Index())
        {
            float start = Angle(from[i], Turned(from)), end = Angle(to[i], Turned(to));
            float angle = float.Lerp(start, start + MathF.IEEERemainder(end - start, 360), t);
            float far = float.Lerp(Far(from[i]), Far(to[i]), t);
            stone.Position = disk.Position + new Vector2(far, 0).Turned(angle);
            stone.Rotation = angle + 90; // the branch on the stones runs around the wheel
        }
        if (t == 0) foreach (var (i, light) in correctLightEffect.Index()) light.Visible = HasStarted && to[i] == YearWheel.Goal[i];
    }

    static float Turned(Numbers state) => state[^1] * Step;

    static float Angle(int place, float turned)
    {
        if (place < YearWheel.OnWheel) return FirstAngle + place * Step + turned;
        return place == YearWheel.OnWheel ? -FirstAngle : FirstAngle;
    }

    static float Far(int place) => place < YearWheel.OnWheel ? OnWheel : Beside;
}

/// <summary>The place of each stone, followed by the rotation of the wheel. Places 0 to 7 turn with the wheel, 8 and 9 are beside it.</summary>
sealed class YearWheel : Rules<Numbers, int>
{
    public const int OnWheel = 8;

    /// <summary>The places of the first eight stones. The other two can be in either order.</summary>
    public static readonly int[] Goal = [2, 5, 6, 0, 1, 7, 3, 4];

    public override Numbers Start { get; } = new(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 0);

    public override IEnumerable<int> Moves(Numbers state) => [0, 1, 2];

    public override Numbers Apply(Numbers state, int move)
    {
        int turned = state[^1];
        if (move < 2) return state.With((state.Count - 1, (turned + (move == 0 ? OnWheel - 1 : 1)) % OnWheel));
        int upper = (2 * OnWheel - 1 - turned) % OnWheel, lower = (OnWheel - turned) % OnWheel;
        return state.With((state.IndexOf(upper), 8), (state.IndexOf(lower), 9), (state.IndexOf(8), upper), (state.IndexOf(9), lower));
    }

    public override bool Solved(Numbers state) => Goal.Index().All(stone => state[stone.Index] == stone.Item);
}
