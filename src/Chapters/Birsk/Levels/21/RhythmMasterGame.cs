using System.Numerics;

/// <summary>Petals glide down to six keys while a song plays.
/// When the player presses a key just as a petal touches it, its note sounds and the buds above open.</summary>
sealed class RhythmMasterGame(RoomPart part) : RhythmGame(part, "pvr_gangqinqu", createNoteType.Length, Glide, near: .7 / 3, EndMusicTime)
{
    // The arrival of each petal in tenths of a second, with the number of its key as an extra last digit.
    static readonly int[] createNoteType =
    [
        61, 120, 202, 335, 404, 473, 522, 601, 642, 682, 763, 842, 923, 964, 1004, 1083, 1163, 1243, 1403, 1482, 1521,
        1561, 1641, 1721, 1800, 1880, 1961, 2040, 2080, 2121, 2200, 2281, 2362, 2443, 2524, 2605, 2685, 2725, 2764, 2843, 2922, 3002,
        3042, 3082, 3161, 3202, 3323, 3402, 3483, 3524, 3564, 3643, 3723, 3803, 3884, 3963, 4002, 4042, 4121, 4161, 4281, 4360, 4400,
        4440, 4521, 4600, 4640, 4681, 4760, 4841, 4922, 5003, 5084, 5245, 5324, 5403, 5442, 5482, 5562, 5642, 5721, 5762, 5802, 5883,
        5962, 6003, 6043, 6124, 6203, 6283, 6324, 6365, 6405, 6444, 6523, 6602, 6642, 6681, 6762, 6841, 6920, 6960, 7000, 7081, 7160,
        7241, 7281, 7320, 7401, 7482, 7563, 7604, 7644, 7725, 7805, 7884, 7923, 7963, 8002, 8042, 8123, 8144, 8203, 8324
    ];

    const double Glide = 2;             // seconds from the twig to the key
    const double EndMusicTime = 86;     // the second at which the song ends
    const int Target = 100;

    ClickButton stopAndRestarButton; SceneObject stopObj, restarObj, top, line;
    SceneObject[] blossoms; Anim[] downPianoKeys;

    int Met => IsMet.Count(met => met);

    protected override Anim[] Pressed => downPianoKeys;
    protected override bool IsEnough => Met >= Target;
    protected override int KeyOf(int note) => createNoteType[note] % 10;
    protected override double LandsAt(int note) => createNoteType[note] / 10 / 10d + Glide;
    protected override string SoundOf(int key) => $"plum.key{key}";
    protected override string Letters => "fghjkl";

    protected override void Init()
    {
        Stop(stopAndRestarButton, stopObj, restarObj);
        base.Init();
    }

    protected override void Place(SceneObject petal, int note, Vector2 key, float way)
    {
        petal.Position = new(key.X, float.Lerp(top.Position.Y, line.Position.Y, MathF.Min(1, way)));
        petal.Rotation = 40 * MathF.Sin(way * 7 + note);
    }

    protected override void Look()
    {
        foreach (var (i, blossom) in blossoms.Index()) blossom.Visible = IsSolved || Met * blossoms.Length >= Target * (i + 1);
    }
}
