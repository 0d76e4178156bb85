/// <summary>Lanterns slide down three cords. Each time the player strikes a drum just as its lantern arrives, a paper hare moves closer to its door.</summary>
sealed class RhythmBallMaster2(RoomPart part)
    : RhythmRace(part, "pvr_yinyueqiu", Notes, Glide, near: Beat / 2, End, worth: 10, bonus: 5, cost: 0, target: 600)
{
    public const int Notes = 69;
    public const double Beat = 60 / 110d, End = 77 * Beat;
    const int Cords = 3;
    const double Glide = 3 * Beat;

    /// <summary>The time of each note in the song. After every sixteen notes there is a rest of one beat.</summary>
    public static double TimeOf(int note) => Beat * (4 + note + note / 16);

    protected override bool EndsWhenEnough => true;     // the hare has reached his door
    protected override double LandsAt(int note) => TimeOf(note);
    protected override string SoundOf(int key) => $"drummer.drum{key}";

    /// <summary>Every three lanterns use each cord once.</summary>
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
