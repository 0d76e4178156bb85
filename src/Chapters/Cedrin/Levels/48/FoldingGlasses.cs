using System.Numerics;
using SkiaSharp;

/// <summary>Three glasses on one rivet. Only one of them stands up at a time.
/// When the player holds it over the cloud of the same shape, it shows what is inside.</summary>
/// <param name="keep">Called with each cloud that the player finds.</param>
sealed class FoldingGlasses(RoomPart part, Action<int> keep) : PuzzleGame(part)
{
    const float Arm = 190;      // from the rivet to the middle of a glass
    const float Near = 36;      // how close to a cloud counts
    const double FoldSeconds = .1, ShowSeconds = .7;

    static readonly float[] rotateVal = [120, 100, 80];     // the angles of the folded glasses
    static readonly SKRect picture = new(190, 330, 1090, 600);

    ClickButton glassesBtn, glassesSwitchBtn; SceneObject[] rotateGame, targetPosition;

    readonly bool[] judgeBool = new bool[3];
    int index = -1;
    bool hasFound;      // a glass that has found its cloud stays there until the player takes it again

    protected override bool IsMoving => false;
    protected override double SolveSeconds => 3 * (ShowSeconds + .4);

    protected override void Init()
    {
        HasWinSound = false;        // each cloud has its own sound
        glassesBtn.onDown += () => hasFound = false;
        glassesBtn.Carry(() => IsOpen && !hasFound, picture, () => { }, LookThrough);
        glassesSwitchBtn.clickSnd = "none";
        glassesSwitchBtn.onDown += () =>
        {
            if (IsOpen) Fold((index + 1) % rotateGame.Length);
        };
        for (int i = 0; i < rotateGame.Length; i++) rotateGame[i].Rotation = rotateVal[i];
    }

    void Fold(int next)
    {
        if (next == index) return;
        PlayNewSound("tnf_xuanzhuan");
        if (index >= 0) rotateGame[index].TurnTo(rotateVal[index], FoldSeconds);
        index = next;
        rotateGame[index].TurnTo(0, FoldSeconds);
    }

    void LookThrough()
    {
        if (index < 0 || judgeBool[index] || Vector2.Distance(glassesBtn.Position, Over(index)) > Near) return;
        hasFound = true;
        glassesBtn.MoveTo(Over(index), FoldSeconds);
        keep(index);
        if (judgeBool.All(isFound => isFound)) Finish();
    }

    Vector2 Over(int cloud) => targetPosition[cloud].Position + new Vector2(0, Arm);

    /// <summary>Marks a cloud as found.</summary>
    public void Find(int cloud) => judgeBool[cloud] = true;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            int up = index;
            for (int cloud = 0; cloud < judgeBool.Length; cloud++)
            {
                if (judgeBool[cloud]) continue;
                for (; up != cloud; up = (up + 1) % rotateGame.Length) yield return glassesSwitchBtn;
                yield return new(glassesBtn, Pull(cloud));
            }
        }
    }

    // Calculated only when the player pulls, because the glasses have moved by then.
    IEnumerable<Vector2> Pull(int cloud)
    {
        yield return Finger.instance.Position + glassesBtn.OnScreenAt(Over(cloud)) - glassesBtn.OnScreen;
    }

    protected override async Task Solve(Routine routine)
    {
        for (int cloud = 0; cloud < judgeBool.Length; cloud++)
        {
            if (judgeBool[cloud]) continue;
            Fold(cloud);
            await routine.End(glassesBtn.MoveTo(Over(cloud), ShowSeconds));
            keep(cloud);
        }
    }

    public override void ResetAll(bool isInstant) => glassesBtn.Position = glassesBtn.Home;

    protected override void DrawSolved()
    {
        Array.Fill(judgeBool, true);
        glassesBtn.CanClick = glassesSwitchBtn.CanClick = false;

        // Folds the glasses up, so that they don't cover the clouds.
        glassesBtn.MoveTo(glassesBtn.Home, ShowSeconds);
        for (int i = 0; i < rotateGame.Length; i++) rotateGame[i].TurnTo(rotateVal[i], ShowSeconds);
    }
}
