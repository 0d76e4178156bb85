/// <summary>A pointer on a dial of nineteen pictures. It must stop at two of them, one after the other.</summary>
sealed class FestivalDial(RoomPart part) : PuzzleGame(part)
{
    const int passWordSize = 19;
    const float Step = 360f / passWordSize;
    const double animTime = .4;

    readonly EarlyRow early = new(Birsk_8.targetIndex);

    ClickButton pointer; SceneObject[] lighting;
    Turner hand;
    int pointed;    // the picture that the dial points at
    int reached;    // the number of right stops so far
    bool isSettling;

    protected override bool IsMoving => isSettling || hand.IsHeld;
    protected override double SolveSeconds => 2 * animTime * Birsk_8.targetIndex.Length;

    public override IEnumerable<Gesture> SolvingGestures => Birsk_8.targetIndex.Skip(reached).Select(mark => new Gesture(pointer, hand.HandTo(mark * Step)));

    protected override void Init()
    {
        HasWinSound = false;        // the box makes its own sound when it opens
        hand = new(pointer, () => IsOpen, Step, () => "sarn_chilun0", Settle);
        Light();
    }

    void Settle(int mark)
    {
        isSettling = true;
        pointer.TurnTo(mark * Step, animTime).Then(() =>
        {
            (isSettling, pointed) = (false, mark);
            if (!IsClueKnown) early.Enter(mark);
            Judge();
        });
    }

    protected override void Judge()
    {
        if (!IsOn || isSettling || !IsClueKnown || pointed != Birsk_8.targetIndex[reached]) return;
        reached++;
        PlayNewSound("pvr_dengyisheng");
        Light();
        if (reached == Birsk_8.targetIndex.Length) Finish();
    }

    void Light()
    {
        foreach (var (i, light) in lighting.Index()) light.Visible = i < reached;
    }

    public override void ResetAll(bool isInstant) { }

    protected override async Task Solve(Routine routine)
    {
        for (; reached < Birsk_8.targetIndex.Length; reached++)
        {
            Light();
            Settle(Birsk_8.targetIndex[reached]);
            await routine.Seconds(2 * animTime);
        }
    }

    protected override void DrawSolved()
    {
        reached = Birsk_8.targetIndex.Length;
        pointer.Rotation = Birsk_8.targetIndex[^1] * Step;
        Light();
    }
}
