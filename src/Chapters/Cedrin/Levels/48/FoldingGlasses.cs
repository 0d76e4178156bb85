using System.Numerics;
using SkiaSharp;

/// <summary>Three glasses on one rivet, of which one stands up at a time. Held over the cloud of its own shape it shows what is in there.</summary>
/// <param name="keep">Called with a cloud that was just found.</param>
sealed class FoldingGlasses(RoomPart part, Action<int> keep) : PuzzleGame(part)
{
    const float Arm = 190, Near = 36;       // from the rivet to the middle of a glass; so near is over a cloud
    const double FoldSeconds = .1, ShowSeconds = .7;

    static readonly float[] rotateVal = [120, 100, 80];     // how the others hang
    static readonly SKRect picture = new(190, 330, 1090, 600);

    ClickButton glassesBtn, glassesSwitchBtn; SceneObject[] rotateGame, targetPosition;

    readonly bool[] judgeBool = new bool[3];
    int index = -1;
    bool hasFound;      // a glass that has found its cloud stays there until it is taken again

    protected override bool IsMoving => false;
    protected override double SolveSeconds => 3 * (ShowSeconds + .4);

    protected override void Init()
    {
        HasWinSound = false;        // each cloud is heard to show itself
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

    /// <summary>A cloud has been looked through.</summary>
    public void Find(int cloud) => judgeBool[cloud] = true;

    public override IEnumerable<Gesture> Way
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

    // Asked only when it is pulled: by then it lies elsewhere.
    IEnumerable<Vector2> Pull(int cloud)
    {
        yield return Finger.instance.Position + glassesBtn.Seen(Over(cloud)) - glassesBtn.OnScreen;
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

        // Folded up, they do not lie before what they have shown.
        glassesBtn.MoveTo(glassesBtn.Home, ShowSeconds);
        for (int i = 0; i < rotateGame.Length; i++) rotateGame[i].TurnTo(rotateVal[i], ShowSeconds);
    }
}
