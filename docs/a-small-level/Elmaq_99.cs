// Level 99: three animals on their steps open a chest, its key opens the door.

using static Elmaq_99;

sealed class Elmaq_99 : RoomPart
{
    public const int Key = 0;

    static readonly ToolItem[] Items = Table(Row(Key));

    Anim aniOpen; NextButton next;

    protected override void Init() => Solved(0, Goto[2], Play(aniOpen), Show(next));
}

sealed class Elmaq_99_0() : _Template_LookTips("Elmaq_99_GameInfo0");   // the picture

sealed class Elmaq_99_1 : RoomPart      // the chest
{
    static readonly int[] animals = [2, 1, 0];          // the answer, from the left window to the right one
    static readonly int[] heights = [0, 2, 1];          // how high each window is; in the picture, each animal stands as high as its window

    ClickButton[] wheels; ClickButton GetMc0; SceneObject Mc0; Anim aniLid; GetStarsButtonV2 star;

    protected override void Init()
    {
        Win(0, Wheels(wheels, animals, clue: "Elmaq_99_GameInfo0"), Play(aniLid), Show(GetMc0));
        Pick(1, GetMc0, Mc0, Key);
    }
}

sealed class Elmaq_99_2() : _Template_Next(Key);        // the door
