using System.Numerics;
using Engine;

/// <summary>A rhythm game on paths that are drawn anew for each run. Points take a runner to his goal.</summary>
/// <param name="target">So many points win.</param>
abstract class RhythmRace(RoomPart part, string song, int notes, double glide, double near, double end, int target) : RhythmGame(part, song, notes, glide, near, end)
{
    SceneObject[] starts; Anim[] clickBtnsDown; SceneObject runMc, runFrom, runTo;

    protected int[] Lanes { get; } = new int[notes];

    protected override Anim[] Pressed => clickBtnsDown;
    protected override bool IsEnough => Points >= target;
    protected override int KeyOf(int note) => Lanes[note];

    protected abstract int Points { get; }
    protected abstract void DrawLanes();

    public override void ResetAll(bool isInstant)
    {
        DrawLanes();
        base.ResetAll(isInstant);
    }

    protected override void Leave() => ResetAll(true);

    protected override void Place(SceneObject petal, int note, Vector2 key, float way)
    {
        petal.Position = Vector2.Lerp(starts[KeyOf(note)].Position, key, way);
        petal.Scale = new(.3f + .7f * way);
    }

    protected override void Look() => runMc.Position = Vector2.Lerp(runFrom.Position, runTo.Position, IsSolved ? 1 : Math.Clamp(Points / (float)target, 0, 1));
}
