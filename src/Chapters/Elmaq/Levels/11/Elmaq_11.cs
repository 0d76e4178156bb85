// Level 11: a tin frog keeps the goal and the key; two levers and the trainer's shot put the ball past him.

using static Elmaq_11;

sealed class Elmaq_11 : RoomPart
{
    public const int Key = 0, Lever = 1, Coin = 2;

    static readonly ToolItem[] Items = Table(Row(Key), Row(Lever, pieces: 2), Row(Coin, pieces: 3));

    const string OpenAtFirst = "0 1 2 3 4 5 6";

    static readonly int[] lineUp = [3, 5, 1, 4, 2];
    static readonly int[] leverTargets = [3, 1];
    static readonly int[] leftButtons = [4, 0, 2];
    static readonly int[] rightButtons = [1, 4, 0];
    static readonly int[] ballNumbers = [7, 3, 9, 5, 2];
    static readonly int[] magnetRow = [3, 0, 4, 1, 0, 2];
    static readonly int[] shirtX = [2, 4, 2, 4, 1, 5, 1, 5, -1, 1, -1, 1, 5, 7, 5, 7, -2, -2, 2, 4];
    static readonly int[] shirtY = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1];
    static readonly int[] shirts = [0, 1, 2, 3, 4, 0, 1, 2, 3, 4, 0, 1, 2, 3, 4, 0, 1, 2, 3, 4];
}
