using System.Numerics;
using static Birsk_48;

/// <summary>Three shapes on the ground glass, one after another.
/// One rod sets the size and the other the rotation, until the shape covers its outline.</summary>
/// <remarks>A button pushes its rod while the player holds it, slowly at first. The player can also pull the rods.</remarks>
sealed class Lev48MakeSameGame(RoomPart part) : PuzzleGame(part)
{
    const int Size = 0, Turn = 1;                       // the rods
    const float Smallest = .4f, Largest = 1.2f;         // the sizes at the ends of the rod
    const float NearSize = .02f, NearTurn = 2;          // a difference that nobody sees
    const double WholeRod = 4, LookSeconds = .8, SkipSeconds = 1.5;
    static readonly float[] steps = [.012f, .003f];     // the shortest move of each rod that the player can see on the glass

    SceneObject[] tarArr, turnArr, ends, lights; ClickButton[] res, slaceBtn, turnBtn;

    readonly float[] at = new float[2];                 // the positions of the rods, from 0 to 1
    int curIndex;
    bool isHeld, isLooking;

    protected override bool IsMoving => isHeld || isLooking;
    protected override double SolveSeconds => (SkipSeconds + LookSeconds) * (tarArr.Length - curIndex);

    float SizeNow => Smallest + at[Size] * (Largest - Smallest);
    float TurnNow => at[Turn] * 360;

    /// <summary>How far a rod still has to go, as a part of its length.</summary>
    float Left(int rod) => rod == Size ? (sizes[curIndex] / 100f - SizeNow) / (Largest - Smallest) : turns[curIndex] / 360f - at[Turn];

    bool IsRight(int rod) => rod == Size ? MathF.Abs(sizes[curIndex] / 100f - SizeNow) < NearSize
        : MathF.Abs(MathF.IEEERemainder(turns[curIndex] - TurnNow, 360)) < NearTurn;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
            {
                int rod = IsRight(Size) ? Turn : Size;
                var button = (rod == Size ? slaceBtn : turnBtn)[Left(rod) > 0 ? 1 : 0];
                yield return new(button, Holding(button, rod));
            }
        }
    }

    IEnumerable<Vector2> Holding(ClickButton button, int rod)
    {
        for (float before = Left(rod); isHeld && !IsRight(rod) && before * Left(rod) > 0;) yield return button.Middle;
    }

    protected override void Init()
    {
        HasWinSound = false;        // the great camera flashes instead
        foreach (var (rod, buttons) in new[] { slaceBtn, turnBtn }.Index())
        {
            PushWith(buttons[0], rod, -1);
            PushWith(buttons[1], rod, 1);
            float length = ends[rod].Position.Y - res[rod].Home.Y;
            Touch hand = null!;
            hand = new(res[rod], () => IsOpen || isHeld, take: () => isHeld = true, pull: Follow, drop: LetGo, wheel: Push);

            void Follow() => Put(rod, (hand.Target.Y - res[rod].Home.Y) / length);

            void Push(int up)
            {
                Put(rod, at[rod] + 2 * up * steps[rod]);
                LetGo();
            }
        }
        SetUpStage();
    }

    void PushWith(ClickButton button, int rod, int way) => button.onDown += () =>
    {
        if (!IsOpen) return;
        isHeld = true;
        Put(rod, at[rod] + way * steps[rod]);
        var push = Tween.Start(this, WholeRod, () =>
        {
            float from = at[rod];
            return part => Put(rod, from + way * part);
        }).Ease(part => part * (1 + 7 * part) / 8);
        button.WhenLetGo(() =>
        {
            push.Stop();
            LetGo();
        });
    };

    void SetUpStage()
    {
        for (int rod = 0; rod < at.Length; rod++) at[rod] = QVTool.Random.Range(0f, 1f);
        Shine(false);
        Show();
    }

    void Put(int rod, float to)
    {
        at[rod] = Math.Clamp(to, 0, 1);
        Show();
    }

    void Show()
    {
        for (int i = 0; i < tarArr.Length; i++) tarArr[i].Visible = turnArr[i].Visible = i == curIndex;
        (turnArr[curIndex].Scale, turnArr[curIndex].Rotation) = (new(SizeNow), TurnNow);
        for (int rod = 0; rod < at.Length; rod++) res[rod].Position = Vector2.Lerp(res[rod].Home, ends[rod].Position, at[rod]);
    }

    void LetGo()
    {
        isHeld = false;
        if (IsOn && IsRight(Size) && IsRight(Turn)) Routine.Start(this, Next);
    }

    /// <summary>The shape fits. After a moment to look at it comes the next shape, or the win.</summary>
    async Task Next(Routine routine)
    {
        Cover();
        if (curIndex == tarArr.Length - 1)
        {
            if (IsOn) Finish();
            return;
        }
        isLooking = true;
        PlayNewSound("sarn_youxishengli");
        await routine.Seconds(LookSeconds);
        curIndex++;
        SetUpStage();
        isLooking = false;
    }

    protected override async Task Solve(Routine routine)
    {
        for (int last = -1; last < curIndex; await Next(routine))
        {
            last = curIndex;
            await routine.End(Tween.Start(this, SkipSeconds, () =>
            {
                float[] from = [.. at], left = [Left(Size), Left(Turn)];
                return part =>
                {
                    for (int rod = 0; rod < at.Length; rod++) Put(rod, from[rod] + left[rod] * part);
                };
            }));
        }
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        curIndex = tarArr.Length - 1;
        Cover();
    }

    /// <summary>Puts the shape exactly on its outline, and both rods light up.</summary>
    void Cover()
    {
        for (int rod = 0; rod < at.Length; rod++) at[rod] += Left(rod);
        Shine(true);
        Show();
    }

    void Shine(bool isRight)
    {
        foreach (var light in lights) light.Visible = isRight;
    }
}
