// Level 24: a huge old dog sleeps in front of the hut's door. He rolls over once the four animals on his blanket sleep like the ones in the hut.

using static Elmaq_24;

sealed class Elmaq_24 : RoomPart
{
    public const int CodeButton = 0, HintPaper = 1, WoodenBox = 2, Map = 3;

    static readonly ToolItem[] Items = Table(Row(CodeButton), Row(HintPaper, info: "item1Show"), Row(WoodenBox, window: "tool_0"), Row(Map, info: "item3Show"));

    Anim aniOpen0; SceneObject goHide0, tail, door; NextButton nextButton;

    protected override void Init()
    {
        Loop("yek24_HuoBGM", .5);
        Solved(0, Goto[2],
            Hide(goHide0, tail, door), Sound("dog.yawn"), Sound("dog.rolls", 1.1), Sound("door.open", 2.4), Meanwhile(Play(aniOpen0, Show(nextButton))));
    }
}

sealed class Elmaq_24_0 : RoomPart      // the bench by the fire, with a mole and a wooden button under its cushion
{
    ClickButton butGetItem; SceneObject goItem; Anim aniCushion;

    protected override void Init()
    {
        Unveil(0, aniCushion, "cloth");
        Shown(Clue("Elmaq_24_GameInfo1_3"));
        Pick(1, butGetItem, goItem, CodeButton);
    }
}

sealed class Elmaq_24_1 : RoomPart      // a cupboard in a cupboard in a cupboard
{
    ClickButton butOpen0, butOpen01, butGetItem, butGetItem2; SceneObject goItem, goItem2; Anim aniOpen0, aniOpen01, aniOpen2;

    protected override void Init()
    {
        Press(0, butOpen0, Sound("cupboard.open"), Play(aniOpen0, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, HintPaper, AtSight(Clue("Elmaq_24_GameInfo0")), Show(butOpen01));
        Press(2, butOpen01, Sound("cupboard.open"), Play(aniOpen01, Show(Goto[0])));
        Solved(3, Goto[0], Sound("box.open"), Play(aniOpen2, Show(butGetItem2)));
        Pick(12, butGetItem2, goItem2, WoodenBox);
    }
}

sealed class Elmaq_24_1_0 : RoomPart    // the innermost cupboard: four picture buttons
{
    static readonly int[] answerValue = [3, 2, 5, 1];

    ClickButton[] clickPassword; ClickButton butUseItem; Anim ani0;

    protected override void Init()
    {
        Use(10, butUseItem, CodeButton, Sound("piece.put", .5), Sound("wood.turn", .9), Play(ani0));
        Win(Wheels(clickPassword, answerValue, clue: "Elmaq_24_GameInfo0", sound: "yek24_Click"),
            UseUp(HintPaper));
    }
}

sealed class Elmaq_24_2 : RoomPart      // the dog
{
    Anim aniOpen0;

    protected override void Init()
    {
        Loop("snore.loop", .35);
        Solved(0, Goto[0], Sound("dog.sniffs"), Play(aniOpen0));
    }
}

sealed class Elmaq_24_2_0 : RoomPart    // the dog's blanket: each den needs its animal in the right sleeping position
{
    // The animal in each den: the dormouse behind the round door, the mole behind the pointed one, the fox behind the square one,
    // the badger behind the heart.
    static readonly int[] dwellers = [3, 0, 1, 2];
    static readonly int[] sleeps = [1, 2, 0, 2];            // how mole, fox, badger and dormouse sleep: 0 sitting, 1 stretched out, 2 curled up
    static readonly int[] winCodes = [.. dwellers.Select(animal => sleeps[animal])], firstCodes = [1, 2, 0, 2];

    ClickButton[] clickButtons; SceneObject[] discs;

    protected override void Init()
    {
        Shown(If(() => Enumerable.Range(0, 5).All(part => CheckGameInfo($"Elmaq_24_GameInfo1_{part}")), Clue("Elmaq_24_GameInfo1")));
        var dens = Dials(clickButtons, positions: 3, winCodes, firstCodes, clue: "Elmaq_24_GameInfo1", sound: "yek24_Rotate")
            .Turning(discs).Step(-120).Across(3.7f).Quiet();
        Win(dens, UseUp(Map));
    }
}

sealed class Elmaq_24_2_1 : RoomPart    // a dormouse under the dog's paw
{
    Anim aniPaw;

    protected override void Init()
    {
        Unveil(0, aniPaw, "dog.sniffs");
        Shown(Clue("Elmaq_24_GameInfo1_2"));
    }
}

sealed class Elmaq_24_3 : RoomPart      // the window sill, where the star is a frost flower
{
    GetStarsButtonV2 star;

    protected override void Init() { }
}

sealed class Elmaq_24_3_0 : RoomPart    // a fox in a mitten
{
    Anim aniMitten;

    protected override void Init()
    {
        Unveil(0, aniMitten, "cloth");
        Shown(Clue("Elmaq_24_GameInfo1_0"));
    }
}

sealed class Elmaq_24_3_1 : RoomPart    // a badger in a boot
{
    Anim aniBoot;

    protected override void Init()
    {
        Unveil(0, aniBoot, "cloth");
        Shown(Clue("Elmaq_24_GameInfo1_1"));
    }
}

sealed class Elmaq_24_tool_0 : RoomPart // the wooden box, with a burrow to play with and a map behind it
{
    static readonly int[] openSides = [7, 5, 10, 5, 5, 3, 13, 1, 5, 14, 1, 7, 4, 15, 9, 10, 9, 10, 6, 9, 8, 6, 9, 6, 13];
    static readonly int[] firstPlaces = [20, 14, 7, 18];      // nut, berry and two carrots; one of the carrots is in the pantry
    static readonly int[] passIndexs = [20, 20, WeightMoveGame_24.Right, 8, 21, 7, 21, 17, 21, WeightMoveGame_24.Right, 12, 7, 12];
    const int Pantry = 7;

    WeightMoveGame_24 weightMoveGame_24; ClickButton butGetItem; SceneObject goItem, goHides; Anim aniWin;

    protected override void Init()
    {
        weightMoveGame_24 = new(this, openSides, firstPlaces, Pantry, passIndexs);
        Host(0, weightMoveGame_24, Sound("box.open"), Fade(goHides, null, .5), Play(aniWin, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Map, UseUp(WoodenBox), AtSight(Clue("Elmaq_24_GameInfo1_4")), Close());
    }
}
