using System.Numerics;

/// <summary>Eight fruits in nine hollows that grooves join. A fruit beside the empty one slides there; it is won when each lies where its picture is.</summary>
sealed class ClickFruitSortGame(RoomPart part) : SlidingGame(part, new Sites(allConnectIndex, initIndex, winDataIndex))
{
    const int HalfFruit = 50;

    static readonly int[][] allConnectIndex = [[0, 1], [0, 2], [0, 8], [1, 3], [2, 4], [3, 8], [4, 8], [3, 5], [4, 5], [3, 6], [5, 6], [4, 7], [5, 7], [6, 7]];
    static readonly int[] initIndex = [1, 7, 2, 3, 4, 5, 8, 0], winDataIndex = [3, 4, 0, 7, 5, 2, 8, 1];
    static readonly int[] passIndex = [1, 4, 5, 1, 3, 0, 7, 2, 5, 1, 4, 3];    // which fruit slides, move by move

    ClickButton[] btns; SceneObject[] allposVec, frost;

    protected override void Init()
    {
        Solution = [.. WayOf(passIndex)];
        foreach (var fruit in btns) fruit.clickSnd = "none";
        Slide(btns, allposVec.Select(hollow => hollow.Position), [HalfFruit], "kdb_04_yidong");
    }

    static IEnumerable<(int Fruit, int Hollow)> WayOf(int[] fruits)
    {
        int[] now = [.. initIndex];
        foreach (int fruit in fruits)
        {
            int free = Enumerable.Range(0, now.Length + 1).Except(now).Single();
            yield return (fruit, free);
            now[fruit] = free;
        }
    }

    protected override void Land((int Piece, int Site) move)
    {
        base.Land(move);
        if (move.Site == winDataIndex[move.Piece]) AudioManager.Main.PlayNewSound("ice.frost");
    }

    /// <summary>A fruit that lies right is covered with frost.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (fruit, cover) in frost.Index()) cover.Active = state[fruit] == winDataIndex[fruit];
    }
}
