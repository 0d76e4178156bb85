/// <summary>Seven sunflowers, open or closed. A press changes a flower and all those that its roots lead to. All must be open.</summary>
sealed class SunFlowerConnectRotateGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(start, [1, 1, 1, 1, 1, 1, 1], steps: 2, links))
{
    static readonly int[][] connectIndex = [[0, 1, 3], [1, 3, 6], [2, 0, 1], [3, 4], [4, 5], [5, 3, 4, 6], [6]];
    static readonly int[][] links = [.. connectIndex.Select(turned => Enumerable.Range(0, 7).Select(flower => turned.Contains(flower) ? 1 : 0).ToArray())];
    static readonly int[] start = [0, 1, 0, 1, 1, 0, 1];      // pressing the flowers from one end to the other mustn't solve it

    ClickButton[] sunflowerBtns; Anim[] sunflowerObjs;     // the clip opens the flower
    Anim[] rootsHot;                    // the roots of a pressed flower light up

    protected override void Init()
    {
        Pace = 1.1;
        sunflowerBtns.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int flower) => sunflowerBtns[flower];

    protected override void Sound(int flower)
    {
        PlayNewSound("kdb_21_xiangrikui");
        rootsHot[flower].Flash();
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (flower, isOpen) in state.Index()) sunflowerObjs[flower].Pose(isOpen);
    }

    protected override void Show(Numbers before, int pressed, Numbers after, Action end)
    {
        foreach (int flower in connectIndex[pressed]) sunflowerObjs[flower].Play(speed: after[flower] == 1 ? 1 : -1);
        Clock.instance.When(this, () => !connectIndex[pressed].Any(flower => sunflowerObjs[flower].IsPlaying), end);
    }
}
