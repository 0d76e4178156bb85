using Engine;

/// <summary>The echo sings notes down five paths. Whoever strikes a stone as its note arrives makes a goat climb to the top.</summary>
sealed class MusicGame(RoomPart part) : RhythmRace(part, "sarn_gamemusic", yinfuList.Length, glide: 2, near: .5, end: Step * (LeadIn + Steps + 3), target: 150)
{
    const double Step = 1 / 3d;         // half a beat of the tune
    const int LeadIn = 8, Steps = 256, Paths = 5, Bonus = 10, Streak = 10;
    const string Phrase = "xxx.x.x." + "xxx.x.x." + ".xx.x.x." + "x.x.x..." + "xxx.x.x." + "xxx.x.x." + ".xx.x.x." + "x.x.xx..";

    static readonly int[] yinfuList = [.. Enumerable.Range(0, Steps).Where(step => Phrase[step % Phrase.Length] == 'x')];

    SceneObject[] pearls;

    protected override double LandsAt(int note) => Step * (LeadIn + yinfuList[note]);
    protected override string SoundOf(int key) => $"echo.note{key}";

    protected override int Points => Count().Points;

    /// <summary>One point for each note, ten more for ten in a row; one that went by takes one away.</summary>
    (int Points, int Row) Count()
    {
        int points = 0, row = 0;
        foreach (var (note, isMet) in IsMet.Index())
        {
            if (!isMet && !IsGone(note)) continue;
            row = isMet ? row + 1 : 0;
            points = Math.Max(0, points + (isMet ? 1 : -1) + (row > 0 && row % Streak == 0 ? Bonus : 0));
        }
        return (points, row);
    }

    /// <summary>A pearl shines for each note in a row. The tenth makes the goat leap, and the next note begins the string anew.</summary>
    protected override void Look()
    {
        base.Look();
        int row = Count().Row, shining = row == 0 ? 0 : (row - 1) % Streak + 1;
        foreach (var (i, pearl) in pearls.Index()) pearl.Active = i < shining;
    }

    /// <summary>No two in a row take the same path, and the sooner one follows, the closer it comes to the last.</summary>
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
