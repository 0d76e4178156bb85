using System.Numerics;
using Engine;

/// <summary>Petals glide down to six keys while a song plays. Whoever presses a key as a petal touches it plays its note, and the buds above open.</summary>
sealed class RhythmMasterGame(RoomPart part) : PuzzleGame(part)
{
    // When each petal comes, in tenths of a second, and as its last digit the key that it glides to.
    static readonly int[] createNoteType =
    [
        61, 120, 202, 335, 404, 473, 522, 601, 642, 682, 763, 842, 923, 964, 1004, 1083, 1163, 1243, 1403, 1482, 1521,
        1561, 1641, 1721, 1800, 1880, 1961, 2040, 2080, 2121, 2200, 2281, 2362, 2443, 2524, 2605, 2685, 2725, 2764, 2843, 2922, 3002,
        3042, 3082, 3161, 3202, 3323, 3402, 3483, 3524, 3564, 3643, 3723, 3803, 3884, 3963, 4002, 4042, 4121, 4161, 4281, 4360, 4400,
        4440, 4521, 4600, 4640, 4681, 4760, 4841, 4922, 5003, 5084, 5245, 5324, 5403, 5442, 5482, 5562, 5642, 5721, 5762, 5802, 5883,
        5962, 6003, 6043, 6124, 6203, 6283, 6324, 6365, 6405, 6444, 6523, 6602, 6642, 6681, 6762, 6841, 6920, 6960, 7000, 7081, 7160,
        7241, 7281, 7320, 7401, 7482, 7563, 7604, 7644, 7725, 7805, 7884, 7923, 7963, 8002, 8042, 8123, 8144, 8203, 8324
    ];

    const double Glide = 2, Near = .7 / 3;          // from the twig to the key; so long before and after it can be met
    const double EndMusicTime = 86, ToBegin = .8, ToGoOn = 1;
    const int Target = 100;
    const string Letters = "fghjkl";

    ClickButton[] clickBtns; ClickButton stopAndRestarButton; SceneObject stopObj, restarObj, top, line;
    SceneObject[] petals, blossoms; Anim[] downPianoKeys, hits, misses;

    readonly bool[] isMet = new bool[createNoteType.Length];
    Sound? music;
    double time, wait;
    bool isStopped, isHeard;

    protected override bool IsMoving => false;
    protected override double SolveSeconds => 2;

    int Met => isMet.Count(met => met);
    bool IsPlaying => IsOn && !Rests && !isStopped && wait <= 0;

    static int KeyOf(int note) => createNoteType[note] % 10;
    static double LandsAt(int note) => createNoteType[note] / 10 / 10d + Glide;

    public override IEnumerable<Gesture> Way
    {
        get
        {
            if (isStopped) yield return stopAndRestarButton;
            for (int i = 0; i < createNoteType.Length; i++)
            {
                int note = i;
                if (time < LandsAt(note) && !isMet[note]) yield return new Gesture(clickBtns[KeyOf(note)]) { When = () => IsPlaying && time >= LandsAt(note) - Near / 2 };
            }
        }
    }

    protected override void Init()
    {
        foreach (var (key, button) in clickBtns.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Strike(key);
        }
        stopAndRestarButton.onDown += () => isStopped = IsOn && !isStopped;
        stopAndRestarButton.Active = false;
        Draw();
    }

    protected override void Begin()
    {
        stopAndRestarButton.Active = true;
        ResetAll(true);
        KeepMoving(Advance);
        Routine.Start(Part, Listen);
        Run.Current.Finger.Typed = letter =>
        {
            if (IsPlaying && Letters.IndexOf(letter) is >= 0 and var key) Strike(key);
        };
    }

    /// <summary>The song is heard only while the petals glide, and the music of the room only while the player is elsewhere.</summary>
    async Task Listen(Routine routine)
    {
        while (!IsSolved)
        {
            await routine.Until(() => IsSolved || IsPlaying != isHeard);
            isHeard = IsPlaying;
            if (isHeard)
            {
                AudioManager.Main.stopBgm();
                music ??= AudioManager.Main.PlayNewSound("pvr_gangqinqu");
            }
            music?.PlayOrPause(isHeard);
            if (!Rests) continue;
            wait = ToGoOn;
            AudioManager.Main.resumeBgm();
        }
        music?.Finish();
        AudioManager.Main.resumeBgm();
    }

    void Advance(float seconds)
    {
        if (isStopped || IsSolved) return;
        if (wait > 0) wait -= seconds;
        else time += seconds;
        Draw();
        if (time <= EndMusicTime) return;
        if (Met >= Target) Finish();
        else ResetAll(false);
    }

    public override void ResetAll(bool isInstant)
    {
        music?.Finish();
        music = null;
        (time, wait, isStopped, isHeard) = (0, ToBegin, false, false);
        Array.Clear(isMet);
        Draw();
    }

    void Strike(int key)
    {
        downPianoKeys[key].Flash();
        int note = Enumerable.Range(0, createNoteType.Length).FirstOrDefault(i => KeyOf(i) == key && !isMet[i] && Math.Abs(LandsAt(i) - time) < Near, -1);
        if (!IsPlaying || note < 0)
        {
            misses[key].Flash();
            AudioManager.Main.PlayNewSound("wood.tap");
            return;
        }
        isMet[note] = true;
        hits[key].Flash();
        AudioManager.Main.PlayNewSound($"plum.key{key}");
        Draw();
        if (note == createNoteType.Length - 1 && Met >= Target) Finish();
    }

    void Draw()
    {
        foreach (var petal in petals) petal.Active = false;
        for (int i = 0; i < createNoteType.Length && !IsSolved; i++)
        {
            float way = (float)(1 - (LandsAt(i) - time) / Glide);
            if (way < 0 || time > LandsAt(i) + Near || isMet[i]) continue;
            var petal = petals[i % petals.Length];
            petal.Active = true;
            petal.Position = new(clickBtns[KeyOf(i)].Position.X, float.Lerp(top.Position.Y, line.Position.Y, MathF.Min(1, way)));
            petal.Rotation = 40 * MathF.Sin(way * 7 + i);
        }
        foreach (var (i, blossom) in blossoms.Index()) blossom.Active = IsSolved || Met * blossoms.Length >= Target * (i + 1);
        (stopObj.Active, restarObj.Active) = (!isStopped, isStopped);
    }

    protected override async Task Solve(Routine routine)
    {
        isStopped = true;
        for (int i = 0; i < isMet.Length; i++)
        {
            isMet[i] = true;
            Draw();
            await routine.Seconds(.01);
        }
    }

    protected override void DrawSolved()
    {
        stopAndRestarButton.Active = false;
        Draw();
    }
}
