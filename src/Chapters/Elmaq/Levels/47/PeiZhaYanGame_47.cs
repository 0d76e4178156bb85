using System.Numerics;

/// <summary>The powder table, where the player fills a firework ball with the right amount of each powder.</summary>
/// <param name="NeedNum">How much of each powder the ball needs.</param>
sealed class PeiZhaYanGame_47(RoomPart part, int[] NeedNum) : PouringGame(part, NeedNum, cups: [3, 5])
{
    ClickButton[] zhaYaoItem_47s;       // the ball, the jars, the cups

    protected override void Init()
    {
        Solution = [1, 4, 4, 5, 1, 4, 4, 5, 0, 3, 4, 4, 0, 3, 4, 4, 0, 3, 4, 4, 0, 5, 4, 1, 4, 0, 2, 4, 4, 5, 2, 4, 4, 5, 0];
        Pour(zhaYaoItem_47s, "sand", "yek47_Cha", "sneeze");
    }

    protected override Vector2 MouthFor(int powder) => new(0, -182);     // the funnel's rim
}
