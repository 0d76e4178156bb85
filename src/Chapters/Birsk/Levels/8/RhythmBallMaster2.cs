/// <summary>Lanterns slide down three cords. Whoever strikes a drum as its lantern arrives moves a paper hare on to its door.</summary>
sealed class RhythmBallMaster2(RoomPart part)
    : RhythmRace(part, "pvr_yinyueqiu", Notes, Glide, near: Beat / 2, End, worth: 10, bonus: 5, cost: 0, target: 600)
{
    public const int Notes = 69;
    public const double Beat = 60 / 110d, End = 77 * Beat;
    const int Cords = 3;
    const double Glide = 3 * Beat;

    /// <summary>When each note of the song is to be struck: there is a beat to breathe after every sixteen.</summary>
    public static double TimeOf(int note) => Beat * (4 + note + note / 16);

    protected override bool EndsWhenEnough => true;     // the hare is at his door
    protected override double LandsAt(int note) => TimeOf(note);
    protected override string SoundOf(int key) => $"drummer.drum{key}";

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
