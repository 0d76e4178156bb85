/// <summary>Lanterns slide down three cords. Whoever strikes a drum as its lantern arrives moves a paper hare on to its door.</summary>
sealed class RhythmBallMaster2(RoomPart part) : RhythmRace(part, "pvr_yinyueqiu", Notes, Glide, near: Beat / 2, end: Beat * 77, target: 600)
{
    const int Notes = 69, Cords = 3, addPoint = 10, StreakPoints = 5, Streak = 10;
    const double Beat = 60 / 110d, Glide = 3 * Beat;

    protected override double LandsAt(int note) => Beat * (4 + note + note / 16);   // a beat to breathe after every sixteen
    protected override string SoundOf(int key) => $"drummer.drum{key}";

    /// <summary>Ten for each lantern, and five more for ten in a row.</summary>
    protected override int Points
    {
        get
        {
            int points = 0, row = 0;
            foreach (bool isMet in IsMet)
            {
                row = isMet ? row + 1 : 0;
                if (isMet) points += addPoint + (row % Streak == 0 ? StreakPoints : 0);
            }
            return points;
        }
    }

    /// <summary>Every three lanterns take every cord once.</summary>
    protected override void DrawLanes()
    {
        int[] bag = [.. Enumerable.Range(0, Cords)];
        for (int i = 0; i < Notes; i += Cords)
        {
            QVTool.Random.sort(bag);
            bag.CopyTo(Lanes, i);
        }
    }
}
