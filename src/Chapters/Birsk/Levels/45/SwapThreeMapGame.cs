using static Birsk_45;

/// <summary>Ten round tins with a picture on their lids. Each button moves the three tins round it on by one, in the direction of its arrow.</summary>
sealed class SwapThreeMapGame(RoomPart part) : TurningGame(part, new Turntables(startAt, goal: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    tables: [[0, 4, 3], [1, 5, 4], [2, 6, 5], [3, 4, 7], [4, 5, 8], [5, 6, 9]]))
{
    ClickButton[] btns; SceneObject[] tins;

    protected override void Init()
    {
        Solution = [1, 3, 5, 2];
        Turn(btns, tins, startAt.Index().OrderBy(tin => tin.Item).Select(tin => tins[tin.Index].Home), "wood.tap", seconds: .8);
    }
}
