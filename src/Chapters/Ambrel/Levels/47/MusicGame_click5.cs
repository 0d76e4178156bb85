using System.Numerics;

/// <summary>Rings close round five teeth while a musical box plays. A tap just as the ring touches lights a star, and an earlier tap loses the ring.
/// Twenty stars win.</summary>
sealed class MusicGame_click5(RoomPart part) : RhythmGame(part, "morlo_bayinhe2", clickTimes.Length, glide: 1, near: .2, end: 18)
{
    // When each ring touches its tooth, in eighths of the tune: with the notes of the melody, which begins in the second bar.
    static readonly int[] clickTimes = [8, 10, 12, 14, 16, 18, 20, 24, 26, 28, 30, 31, 32, 34, 36, 40, 42, 44, 46, 48, 50, 52, 55, 56, 58, 60, 62, 64, 66, 70];

    const double Eighth = .25;
    const double RestSeconds = 1.5;             // between two rings on the same tooth
    const float Wide = 2.3f;

    readonly int[] teeth = new int[clickTimes.Length];      // the tooth of each ring

    SceneObject[] stars, told; Anim[] presses;

    protected override Anim[] Pressed => presses;
    protected override bool IsEnough => IsMet.Count(met => met) >= stars.Length;
    protected override bool EndsWhenEnough => true;
    protected override bool SpoilsEarly => true;
    protected override int KeyOf(int note) => teeth[note];
    protected override int PetalOf(int note, int count) => KeyOf(note);
    protected override double LandsAt(int note) => clickTimes[note] * Eighth;
    protected override string SoundOf(int key) => $"tooth.{key}";

    /// <summary>Chooses the teeth anew for each song. The first tooth gets a ring whenever it has rested, the others at random.</summary>
    public override void ResetAll(bool isInstant)
    {
        for (int note = 0; note < teeth.Length; note++)
        {
            int[] rested = [.. Enumerable.Range(0, presses.Length).Where(tooth => HasRested(tooth, note))];
            teeth[note] = rested[0] == 0 ? 0 : rested[QVTool.Random.Range(0, rested.Length)];
        }
        base.ResetAll(isInstant);

        bool HasRested(int tooth, int note) =>
            !Enumerable.Range(0, note).Any(before => teeth[before] == tooth && LandsAt(note) - LandsAt(before) <= RestSeconds);
    }

    protected override void Place(SceneObject petal, int note, Vector2 key, float way) =>
        (petal.Position, petal.Scale) = (key, new(float.Lerp(Wide, 1, MathF.Min(1, way))));

    protected override void Look()
    {
        int met = IsMet.Count(met => met);
        foreach (var (i, star) in stars.Index()) star.Visible = IsSolved || i < met;
        foreach (var number in told) number.Visible = IsSolved;
    }
}
