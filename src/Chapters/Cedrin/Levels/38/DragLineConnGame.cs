/// <summary>Twelve stars in the air. The player joins stars of the same kind with threads of light, until the net has no hole.</summary>
sealed class DragLineConnGame(RoomPart part) : RoadGame(part, new Roads(6, threads, rings) { CutsLoops = true, HasOneRoad = true })
{
    static readonly int[][] threads =
    [
        [30, 24, 25, 26, 27, 21, 20], [33, 32, 31, 25, 19, 18], [35, 34, 28, 22, 16, 15],
        [29, 23, 17, 11, 5, 4], [0, 1, 7, 8, 9, 10], [3, 2, 8, 14, 13, 12, 6],
    ];
    static readonly int[] rings = [8, 25];      // two threads pass through each of these

    ClickButton[] cells; Line[] roads; Anim[] stars; SceneObject[] looseEnds, gaps;

    protected override void Init()
    {
        WinAfter = 1.2;     // so that the player sees the whole net
        Join(cells, roads, stars, "glass.tap", "wand.star");
    }

    /// <summary>A faint star marks the end of an unfinished thread. The player can continue from there.
    /// Once all stars are joined, the dots without a thread light up.</summary>
    protected override void Draw(string state)
    {
        base.Draw(state);
        var drawn = Roads.Read(state);
        foreach (var (i, thread) in drawn.Index())
        {
            looseEnds[i].Visible = thread.Length > 1 && !Roads.IsJoined(state, i);
            if (looseEnds[i].Visible) looseEnds[i].Position = cells[thread[^1]].Position;
        }
        bool isJoined = stars.Index().All(star => Roads.IsJoined(state, star.Index));
        foreach (var (dot, gap) in gaps.Index()) gap.Visible = isJoined && !drawn.Any(thread => thread.Contains(dot));
    }
}
