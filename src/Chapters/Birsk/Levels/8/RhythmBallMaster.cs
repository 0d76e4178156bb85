using System.Numerics;

/// <summary>A toy that the player needn't win. Balls roll down three spreading lanes towards the player, ever larger and faster.
/// Striking sixty of them in time makes 600 points.</summary>
sealed class RhythmBallMaster(RoomPart part)
    : RhythmGame(part, "pvr_yinyueqiu", createNoteType.Length, Glide, near: Glide - SecondsTo(target - noteOffsetTop), RhythmBallMaster2.End)
{
    const string createNoteType = "220202221021020221122102100101012211201012202201020121101012201220220";   // the lane of each ball

    const double speed = 3;         // the speed of a ball at first
    const double Haste = 1 / 9d;    // how much speed a ball gains for each length of its way
    const double noteOffsetTop = .8, noteOffsetBottom = 1.2;        // how far before and behind its drum a ball can be struck
    const double Glide = 4 * RhythmBallMaster2.Beat;
    const int addPoint = 10, targetPoint = 600;

    static readonly double target = WayIn(Glide);

    SceneObject[] createPos; SceneObject[][] numbers; Anim[] clickBtnsDown; ClickButton stopButton; SceneObject startButtonObj, stopButtonObj;

    int Points => addPoint * IsMet.Count(met => met);

    protected override Anim[] Pressed => clickBtnsDown;
    protected override bool IsEnough => Points >= targetPoint;
    protected override bool BeginsStopped => true;
    protected override double Late => SecondsTo(target + noteOffsetBottom) - Glide;
    protected override string Letters => "fgh";
    protected override int KeyOf(int note) => createNoteType[note] - '0';
    // Each lane has its own colour.
    protected override int PetalOf(int note, int count) => KeyOf(note) + clickBtnsDown.Length * (note % (count / clickBtnsDown.Length));
    protected override double LandsAt(int note) => RhythmBallMaster2.TimeOf(note);
    protected override string SoundOf(int key) => $"drummer.drum{key}";

    static double WayIn(double seconds) => speed / Haste * (Math.Exp(Haste * seconds) - 1);
    static double SecondsTo(double way) => Math.Log(1 + way * Haste / speed) / Haste;

    protected override void Init()
    {
        IsToy = true;
        Stop(stopButton, stopButtonObj, startButtonObj);
        base.Init();
    }

    protected override void Place(SceneObject petal, int note, Vector2 key, float way)
    {
        float near = (float)(WayIn(way * Glide) / target);
        (petal.Position, petal.Scale) = (Vector2.Lerp(createPos[KeyOf(note)].Position, key, near), new(near));
    }

    protected override void Look() => numbers.ShowNumber(Points);
}
