/// <summary>The echo sings notes down five paths. Each time the player strikes a stone just as its note arrives, a goat climbs closer to the top.</summary>
sealed class MusicGame(RoomPart part)
    : RhythmRace(part, "sarn_gamemusic", yinfuList.Length, glide: 2, near: .25, end: Step * (LeadIn + Steps + 3), worth: 1, bonus: 10, cost: 1, target: 150)
{
    const double Step = 1 / 3d;         // half a beat of the tune
    const int LeadIn = 8, Steps = 256, Paths = 5;
    const string Phrase = "xxx.x.x." + "xxx.x.x." + ".xx.x.x." + "x.x.x..." + "xxx.x.x." + "xxx.x.x." + ".xx.x.x." + "x.x.xx..";

    static readonly int[] yinfuList = [.. Enumerable.Range(0, Steps).Where(step => Phrase[step % Phrase.Length] == 'x')];

    SceneObject sulks, laughs;          // the echo's face

    protected override void Init()
    {
        HasWinSound = false;        // the echo laughs instead
        base.Init();
    }

    protected override double LandsAt(int note) => Step * (LeadIn + yinfuList[note]);
    protected override string SoundOf(int key) => $"echo.note{key}";

    /// <summary>The echo laughs while the goat is at the top. The player only has to keep it there until the song ends.</summary>
    protected override void Look()
    {
        base.Look();
        (sulks.Visible, laughs.Visible) = (!IsEnough, IsEnough);
    }

    /// <summary>No two notes in a row take the same path. The sooner a note follows the last one, the closer their paths are.</summary>
    protected override void DrawLanes()
    {
        for (int i = 1; i < Lanes.Length; i++)
        {
            int last = Lanes[i - 1], farthest = yinfuList[i] - yinfuList[i - 1];
            int[] free = [.. Enumerable.Range(0, Paths).Where(path => path != last && Math.Abs(path - last) <= farthest)];
            Lanes[i] = free[QVTool.Random.Range(0, free.Length)];
        }
    }
}
