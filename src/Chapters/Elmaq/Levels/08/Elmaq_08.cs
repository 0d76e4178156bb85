// Level 08: a match wakes the stove dragon, whose warmth reveals two codes. The glass behind them opens the wood box.

using System.Numerics;
using static Elmaq_08;
using static Elmaq_08_4;

sealed class Elmaq_08 : RoomPart
{
    public const int Key = 0, Matches = 1, Knob = 2, Book = 3, Glass = 6, Antenna = 7;
    public static readonly ItemPiece ShelfPane = new(Glass, 1), HousePane = new(Glass, 2);

    // The pane in the weather house lies behind a shutter that two views show, and the player can take it in both. The unused row is the whole glass.
    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Matches), Row(Knob), Row(Book), Row(Glass, pieces: 2), Row(Glass, pieces: 2, given: 2), Row(Glass, given: 0), Row(Antenna));

    public const int NewspaperAside = 11;

    Anim aniOpen0; NextButton nextButton; SceneObject goShow0, goHide0, goShow11, goHide11;

    protected override void Init()
    {
        Music("yek08_BGM");
        var fire = Loop("fire.loop", volume: 0);
        Shown(If(() => CheckGameInfo("Elmaq_08_GameInfo0"), Volume(fire, .35)));       // once the dragon is awake
        Solved(0, Goto[6], Show(goShow0), Hide(goHide0), Sound("door.open"), Meanwhile(Play(aniOpen0, Show(nextButton))));
        Step(NewspaperAside, Show(goShow11), Hide(goHide11));
    }
}

sealed class Elmaq_08_0 : RoomPart      // the wood box, with matches on its lid
{
    ClickButton butGetItem, butGetItem1; SceneObject goItem, goItem1; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open", .5), Play(aniOpen0), Show(butGetItem1));
        Pick(1, butGetItem, goItem, Matches);
        Pick(11, butGetItem1, goItem1, Key);
    }
}

sealed class Elmaq_08_0_0 : RoomPart    // the lid of the box: panes may overlap where their dots are equal
{
    // For each pane, its five cells in the finished picture: 5 x 5 cells, row by row. The player finds the last two panes elsewhere.
    static readonly int[] paneCells = [3, 4, 7, 8, 9, 15, 16, 20, 21, 22, 14, 19, 22, 23, 24, 12, 13, 14, 17, 18, 5, 10, 11, 12, 16, 0, 1, 2, 6, 7];
    static readonly int[] paneDots = [0, 0, 2, 0, 0, 0, 1, 0, 0, 3, 2, 0, 3, 0, 0, 1, 0, 2, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 2];

    ClickButton butUseItem; ClickButton[] dragItem_08s; DragMoveGame_08 dragMoveGame_08;

    protected override void Init()
    {
        dragMoveGame_08 = new(this, paneCells, paneDots) { MovesBeforeReady = true };
        Use(0, butUseItem, Glass, Sound("glass.clink"), Show(dragItem_08s[4..]), Ready(dragMoveGame_08));
        Host(dragMoveGame_08);
    }
}

sealed class Elmaq_08_1 : RoomPart      // the dragon, whose fire lights up six signs
{
    ClickButton butUseItem; Anim ani0, ani1, ani2, aniDragon; SceneObject[] rends;

    protected override void Init()
    {
        var fire = Loop("yek08_1_BGM");
        fire.IsOn = false;
        Use(0, butUseItem, Matches, Clue("Elmaq_08_GameInfo0"), Sound("match", .75), Sound("fire.light", 2.4), Play(ani0, Show(ani2),
            Play(ani1, [Set(() => fire.IsOn = true), Call(fire.Show), .. rends.Select(sign => Fade(null, sign, .5))]))).Else(Sound("snore"), Replay(aniDragon));
    }
}

sealed class Elmaq_08_2 : RoomPart      // the bookcase: six books, and a thermometer that rises with the fire
{
    static readonly int[] kuanDus = [112, 92, 100, 94, 118, 92];        // the width of each book
    static readonly int[] curPosIndex = [1, 4, 0, 3, 5, 2];             // the place of each book
    static readonly int[] winPosIndex = [3, 0, 5, 2, 4, 1];

    ClickButton butUseItem, butGetItem; SceneObject goItemShow, goItem; Anim aniWin, aniWnDu, aniStuck; ClickButton[] butMoveS; Anim[] goClickLights;

    protected override void Init()
    {
        Step(2, Meanwhile(Play(aniWnDu)));
        Use(0, butUseItem, Book, Show(goItemShow)).Else(Sound("glass.clink"), Replay(aniStuck));
        var books = Swap(butMoveS, curPosIndex, winPosIndex, clue: "Elmaq_08_GameInfo0", sound: "book.slide", seconds: .3)
            .Lift(goClickLights).Widths(kuanDus).Quiet();
        Win(1, books, Disable(butMoveS), Sound("drawer.short"), Play(aniWin), Show(butGetItem));
        Pick(11, butGetItem, goItem, ShelfPane);
        Shown(If(() => CheckGameInfo("Elmaq_08_GameInfo0") && !CheckGameInfo("Elmaq_08_GameInfo1"), Clue("Elmaq_08_GameInfo1"), Do(2)));
    }
}

sealed class Elmaq_08_3 : RoomPart      // the sweeper, with a knob under its shell
{
    ClickButton butOpen0, butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Press(0, butOpen0, Sound("clockwork"), Play(aniOpen0), Show(butGetItem));
        Pick(1, butGetItem, goItem, Knob);
    }
}

sealed class Elmaq_08_4 : RoomPart      // the weather house, with an aerial, a pane and the star
{
    public const int PaneUncovered = 0, StarUncovered = 2, PaneTaken = 11;

    ClickButton butGetItem, butGetItem1; GetStarsButtonV2 star; SceneObject goItem, goItem1; SceneObject[] goZhens; Anim ani0, aniOpen0, aniOpen1;

    protected override void Init()
    {
        Step(PaneUncovered, Point(1), Sound("wood.drop", .6), Sound("door.slide", .8), Play(aniOpen0), Show(butGetItem1));
        Step(StarUncovered, Point(2), Sound("wood.drop", .6), Sound("door.slide", .8), Play(aniOpen1), Enable(star));
        Press(1, butGetItem, Play(ani0, Take(Antenna, goItem), Hide(goItem)));
        Pick(PaneTaken, butGetItem1, goItem1, HousePane);
        Start(If(StarIsTaken, Play(aniOpen1)));     // the star's shutter stays open
    }

    /// <summary>Turns the needle to rain, sun or star.</summary>
    Effect Point(int sign) => Only(goZhens, sign);
}

sealed class Elmaq_08_4_0 : RoomPart    // the lock of the weather house: two slides, with a second setting that frees the star
{
    static readonly int[] slideStart = [3, 19];             // marks from 0 to 20
    static readonly int[] endPassWord = [15, 5];
    static readonly int[] endPassWord2 = [8, 12];
    const int markStep = 30;        // the distance between two marks
    const int turnOfMark = 36;      // how far a knob turns from one mark to the next

    ClickButton butUseItem, butGetItem12; SceneObject goItemShow, goItem1; ClickButton[] clickBtns, moveObjs; SceneObject[] rotateObjs;

    protected override void Init()
    {
        var weather = Dials(clickBtns, positions: 21, endPassWord, slideStart, clue: "Elmaq_08_GameInfo1", sound: "sarn_chilun0")
            .Step(turnOfMark).Tick(60).Look(Slide).Drive(moveObjs, (float)markStep / turnOfMark).Quiet();
        var secret = weather.Also(endPassWord2).Quiet();
        Use(0, butUseItem, Knob, Show(goItemShow));
        Win(1, weather, Close(), Do<Elmaq_08_4>(PaneUncovered));
        Win(2, secret, Close(), Do<Elmaq_08_4>(StarUncovered));
        On(butGetItem12, Take(HousePane, goItem1), Disable(butGetItem12), Do<Elmaq_08_4>(PaneTaken));
        Start(If(StarIsTaken, ShowSolved(secret)));
    }

    /// <summary>Moves a slide along with its knob.</summary>
    void Slide(int knob, float angle)
    {
        rotateObjs[knob].Rotation = angle;
        moveObjs[knob].Position = moveObjs[knob].Home + new Vector2((angle / turnOfMark - slideStart[knob]) * markStep, 0);
    }
}

sealed class Elmaq_08_5 : RoomPart      // the butler, who gives his book for an aerial
{
    ClickButton butUseItem; SceneObject goItem; Anim ani0, aniButler;

    protected override void Init()
    {
        Use(0, butUseItem, Antenna, Sound("lock.click", 1.05), Sound("power.up", 1.25), Play(ani0, Take(Book, goItem), Hide(goItem)))
            .Else(Sound("robot.sad"), Replay(aniButler));
        Shown(Do<Elmaq_08>(NewspaperAside));    // the butler puts his newspaper aside for the player
    }
}

sealed class Elmaq_08_6 : RoomPart      // the door to the pond
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open", .75), Play(anim0));
}
