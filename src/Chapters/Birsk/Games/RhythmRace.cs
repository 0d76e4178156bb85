using System.Numerics;

/// <summary>A rhythm game whose notes take new paths in each run. Points take a runner to his goal.</summary>
/// <param name="worth">Points for each note that the player hits.</param>
/// <param name="bonus">Extra points for ten hits in a row.</param>
/// <param name="cost">Points lost for each missed note.</param>
/// <param name="target">Points needed to win.</param>
abstract class RhythmRace(RoomPart part, string song, int notes, double glide, double near, double end, int worth, int bonus, int cost, int target)
    : RhythmGame(part, song, notes, glide, near, end)
{
    const int Streak = 10;

    SceneObject[] starts, pearls; Anim[] clickBtnsDown; SceneObject runMc, runFrom, runTo; SceneObject[][]? score = null;

    protected int[] Lanes { get; } = new int[notes];

    protected override Anim[] Pressed => clickBtnsDown;
    protected override bool IsEnough => Count().Points >= target;
    protected override int KeyOf(int note) => Lanes[note];

    protected abstract void DrawLanes();

    (int Points, int Row) Count()
    {
        int points = 0, row = 0;
        foreach (var (note, isMet) in IsMet.Index())
        {
            if (!isMet && !IsGone(note)) continue;
            row = isMet ? row + 1 : 0;
            points = Math.Max(0, points + (isMet ? worth : -cost) + (row > 0 && row % Streak == 0 ? bonus : 0));
        }
        return (points, row);
    }

    public override void ResetAll(bool isInstant)
    {
        DrawLanes();
        base.ResetAll(isInstant);
    }

    /// <summary>The game starts over when the player leaves and returns. While a window is open, such as the lamp's offer, the song only pauses.</summary>
    protected override void Leave()
    {
        if (GameManager.instance?.HasWindow == true) base.Leave();
        else ResetAll(true);
    }

    protected override void Place(SceneObject petal, int note, Vector2 key, float way)
    {
        petal.Position = Vector2.Lerp(starts[KeyOf(note)].Position, key, way);
        petal.Scale = new(.3f + .7f * way);
    }

    /// <summary>A pearl shines for each hit in a row. The tenth makes the runner leap, and the next hit starts the string of pearls again.</summary>
    protected override void Look()
    {
        var (points, row) = Count();
        runMc.Position = Vector2.Lerp(runFrom.Position, runTo.Position, IsSolved ? 1 : Math.Clamp(points / (float)target, 0, 1));
        score?.ShowNumber(points);
        int shining = row == 0 ? 0 : (row - 1) % Streak + 1;
        foreach (var (i, pearl) in pearls.Index()) pearl.Visible = i < shining;
    }
}
