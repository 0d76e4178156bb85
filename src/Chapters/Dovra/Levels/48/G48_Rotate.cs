/// <summary>Three reels on a film table. A press turns one by an eighth, and its belt turns the next, a crossed belt the other way round, and the long one twice as far. All pictures must stand upright.</summary>
sealed class G48_Rotate(RoomPart part, int[] reelStart) : PuzzleGame<Numbers, int>(part, new Counters(reelStart, goal: [0, 0, 0], steps: 8, links))
{
    const float Eighth = 45;
    const double TurnSeconds = .5;

    static readonly int[][] links = [[1, -1, 0], [0, 1, 1], [-2, 0, 1]];

    ClickButton[] reels; Anim[] belts;      // each belt leads from its reel to the next; it flashes when it pulls
    SceneObject[] winLight;

    protected override void Init()
    {
        HasWinSound = false;        // the film is heard
        reels.WhenTurned(Act);
    }

    protected override Gesture GestureOf(int reel) => reels[reel];

    protected override void Sound(int move)
    {
        PlayNewSound("yek48_ClickRotate");
        belts[Counters.Read(move).Part].Flash();
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, reel) in reels.Index())
        {
            reel.StopTweens();
            reel.Rotation = state[i] * Eighth;
            winLight[i].Active = Rules.Solved(state);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (pressed, way) = Counters.Read(move);
        int other = (pressed + 1) % reels.Length;
        reels[other].TurnBy(links[pressed][other] * way * Eighth, TurnSeconds);
        reels[pressed].TurnBy(way * Eighth, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
