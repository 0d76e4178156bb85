using System.Numerics;

/// <summary>Twelve bells with mist in them. Five hold an animal, and the others only a puff or a wisp.
/// The animals must come out in the order of the tune.</summary>
sealed class ZhongGame(RoomPart part, int[] endIdArr) : PuzzleGame(part)
{
    const double StrikeSeconds = .45, RiseSeconds = .5, FlySeconds = .6, BlowSeconds = .5;
    const float Rise = 30;
    const int Notes = 5;

    ClickButton[] btnArr; Anim[] zhongArr; Anim chuizi; SceneObject[] flyArr, tarArr;

    readonly int[] zhongType = [0, 1, 2, 3, 4, 5, 5, 5, 6, 6, 6, 6];        // the contents of each bell, shuffled for each visit
    int curIndex;
    bool isFlying;

    protected override bool IsMoving => isFlying;
    protected override double SolveSeconds => endIdArr.Length * StrikeSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            for (int i = curIndex; i < endIdArr.Length; i++) yield return new Gesture(btnArr[BellOf(i)]) { When = () => IsOpen };
        }
    }

    protected override void Init()
    {
        HasWinSound = false;        // the wind makes its own sound as it blows the fog off the great bell
        QVTool.Random.sort(zhongType);
        btnArr.WhenPressed(bell =>
        {
            if (IsOpen) Routine.Start(this, routine => Strike(routine, bell));
        });
        foreach (var mist in flyArr) mist.Visible = false;
        Draw();
    }

    int BellOf(int place) => Array.IndexOf(zhongType, endIdArr[place]);

    async Task Strike(Routine routine, int bell)
    {
        isFlying = true;
        Ring(bell);
        await routine.Seconds(StrikeSeconds);
        var mist = flyArr[zhongType[bell]];
        (mist.Visible, mist.Alpha, mist.Position, mist.Scale) = (true, 1, btnArr[bell].Position, new(.3f));
        mist.ScaleTo(new(1), RiseSeconds);
        await routine.End(mist.MoveTo(btnArr[bell].Position - new Vector2(0, Rise), RiseSeconds));
        await routine.End(mist.MoveTo(tarArr[curIndex].Position, FlySeconds));
        if (zhongType[bell] == endIdArr[curIndex])
        {
            mist.Visible = false;
            curIndex++;
            PlayNewSound("echo.sits");
        }
        else await BlowAway(routine, mist);
        Draw();
        isFlying = false;
        if (curIndex == endIdArr.Length) Finish();
    }

    void Ring(int bell)
    {
        chuizi.Position = btnArr[bell].Position;
        chuizi.Flash();
        zhongArr[bell].Flash();
        PlayNewSound($"sarn_bianzhong{QVTool.Random.Range(0, Notes)}");      // the notes are random, so they don't give the bells away
    }

    async Task BlowAway(Routine routine, SceneObject mist)
    {
        PlayNewSound("echo.wind");
        foreach (var sitting in tarArr.Take(curIndex)) sitting.FadeTo(0, BlowSeconds);
        await routine.End(mist.FadeTo(0, BlowSeconds));
        mist.Visible = false;
        curIndex = 0;
    }

    void Draw()
    {
        foreach (var (i, place) in tarArr.Index()) (place.Visible, place.Alpha) = (i < curIndex, 1);
    }

    public override void ResetAll(bool isInstant)
    {
        curIndex = 0;
        Draw();
    }

    protected override async Task Solve(Routine routine)
    {
        for (; curIndex < endIdArr.Length; await routine.Seconds(StrikeSeconds))
        {
            Ring(BellOf(curIndex++));
            Draw();
        }
    }

    protected override void DrawSolved()
    {
        curIndex = endIdArr.Length;
        chuizi.Position = chuizi.Home;
        Draw();
    }
}
