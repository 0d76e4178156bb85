using System.Numerics;

/// <summary>Rings close round five teeth while a musical box plays. A tap just as the ring touches lights a star, and an earlier tap loses the ring. Twenty stars win.</summary>
sealed class MusicGame_click5(RoomPart part) : RhythmGame(part, "morlo_bayinhe2", clickTimes.Length, glide: 1, near: .2, end: First + Beat * clickTimes.Length)
{
    // The tooth of each beat. It goes up and down with the tune, and no tooth comes twice in a row.
    static readonly int[] clickTimes = [3, 1, 2, 0, 3, 4, 2, 1, 4, 2, 3, 1, 0, 1, 2, 3, 4, 3, 2, 1, 2, 0, 1, 2, 3, 4, 3, 2, 3, 1];

    const double First = 1.5, Beat = .75;       // leaves two beats to listen to
    const float Wide = 2.3f;

    SceneObject[] stars, told; Anim[] presses;

    protected override Anim[] Pressed => presses;
    protected override bool IsEnough => IsMet.Count(met => met) >= stars.Length;
    protected override bool EndsWhenEnough => true;
    protected override bool SpoilsEarly => true;
    protected override int KeyOf(int note) => clickTimes[note];
    protected override double LandsAt(int note) => First + Beat * note;
    protected override string SoundOf(int key) => $"tooth.{key}";

    protected override void Place(SceneObject petal, int note, Vector2 key, float way) => (petal.Position, petal.Scale) = (key, new(float.Lerp(Wide, 1, MathF.Min(1, way))));

    protected override void Look()
    {
        int met = IsMet.Count(met => met);
        foreach (var (i, star) in stars.Index()) star.Active = IsSolved || i < met;
        foreach (var number in told) number.Active = IsSolved;
    }
}
