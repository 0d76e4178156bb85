using System.Numerics;
using Engine;

/// <summary>Lanterns slide down three cords. Whoever strikes a drum as its lantern arrives moves a paper hare on to its door.</summary>
sealed class RhythmBallMaster2(RoomPart part) : RhythmGame(part, "pvr_yinyueqiu", Notes, Glide, near: Beat / 2, end: Beat * 77)
{
    const int Notes = 69, Lanes = 3, addPoint = 10, StreakPoints = 5, Streak = 10, targetPoint = 600;
    const double Beat = 60 / 110d, Glide = 3 * Beat;

    SceneObject[] starts; Anim[] clickBtnsDown; SceneObject runMc, runFrom, runTo;

    readonly int[] lanes = new int[Notes];          // drawn anew for each run: every three lanterns take every cord once

    protected override Anim[] Pressed => clickBtnsDown;
    protected override bool IsEnough => Points >= targetPoint;
    protected override int KeyOf(int note) => lanes[note];
    protected override double LandsAt(int note) => Beat * (4 + note + note / 16);   // a beat to breathe after every sixteen
    protected override string SoundOf(int key) => $"drummer.drum{key}";

    /// <summary>Ten for each lantern, and five more for ten in a row.</summary>
    int Points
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

    public override void ResetAll(bool isInstant)
    {
        int[] bag = [.. Enumerable.Range(0, Lanes)];
        for (int i = 0; i < Notes; i += Lanes)
        {
            QVTool.Random.sort(bag);
            bag.CopyTo(lanes, i);
        }
        base.ResetAll(isInstant);
    }

    protected override void Leave() => ResetAll(true);

    protected override void Place(SceneObject petal, int note, Vector2 key, float way)
    {
        petal.Position = Vector2.Lerp(starts[KeyOf(note)].Position, key, way);
        petal.Scale = new(.3f + .7f * way);
    }

    protected override void Look() => runMc.Position = Vector2.Lerp(runFrom.Position, runTo.Position, IsSolved ? 1 : MathF.Min(1, Points / (float)targetPoint));
}
