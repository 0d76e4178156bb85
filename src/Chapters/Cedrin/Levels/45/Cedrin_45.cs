// Level 45: there is only one seven-league boot, and it hops in circles. The elves make its twin as soon as they have something to wear.
// Then one step is enough.

using static Cedrin_45;
using static Cedrin_45_1;

sealed class Cedrin_45 : RoomPart           // a shoemaker's shop, with the elves' house in the middle
{
    public const int Boot = 0, Clothes = 1, Tile = 2, Box = 3, Boots = 4;
    public static readonly ItemPiece Trousers = new(Clothes, 2), Jacket = new(Clothes, 3), TinyBoots = new(Clothes, 4);

    static readonly ToolItem[] Items = Table(
        Row(Boot), Row(Clothes, pieces: 4), Row(Tile), Row(Box, window: "tool_0"), Row(Boots),
        Row(Clothes, pieces: 4), Row(Clothes, pieces: 4), Row(Clothes, pieces: 4));

    public static readonly int[] shoesInPictures = [6, 2, 7, 5];    // slipper, dancing shoe, roller skate, high heel
    public static readonly int[] buckles = [3, 0, 2, 1];            // the customer whose frame is above each buckle
    public static readonly int[] footNumber = [5, 2], rulerNumber = [1, 7, 2], houseNumber = [0, 5, 3, 8];

    Anim aniDoor; NextButton Next0;

    protected override void Init() => Solved(5, Goto[6], Sound("shop.bell"), Sound("door.open"), Sound("whoosh", 1.2), Meanwhile(Play(aniDoor, Show(Next0))));
}

sealed class Cedrin_45_0 : RoomPart         // the boot under its glass, and two cards: how to order, and how to pay
{
    ClickButton GetMc0, card0, card1; SceneObject mc0; Anim aniGlass, aniCard0, aniCard1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Boot, Sound("glass.tap"), Meanwhile(Play(aniGlass)));
        On(card0, Replay(aniCard0), Read("Cedrin_45_GameInfo3"));
        On(card1, Replay(aniCard1), Read("Cedrin_45_GameInfo4"));
    }
}

sealed class Cedrin_45_1 : RoomPart         // the elves' house: a plate for the boot, a board for the order, a line for the clothes
{
    public const int OrderWritten = 1;

    ClickButton OpenBtn0, OpenBtn1, GetMc0, line, cover; ClickButton[] Sneeze; SceneObject shoe, mc0, ordered;
    Anim show, aniPlate, aniCloth, aniLine, aniPaper, aniOrder; Anim[] aniSneeze;

    protected override void Init()
    {
        // The player sees that the elves want an order first.
        On(line, Refuse(), Sound("cloth"), Replay(aniLine), After(.5, If(() => Did(0), Replay(aniOrder)).Else(Replay(aniPlate))));
        On(cover, Refuse(), Sound("cloth"), Replay(aniPlate));
        foreach (var (i, elf) in Sneeze.Index()) On(elf, If(() => !Did(2), Sound("elf.sneezes"), Replay(aniSneeze[i])).Else(Sound("laugh.child")));

        Use(0, OpenBtn0, Boot, Show(shoe), Hide(cover), Sound("wood.tap", .4), Sound("cloth", .9), Play(aniCloth, Show(Goto[0])))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniPlate));
        Step(OrderWritten, Hide(Goto[0]), Show(ordered, OpenBtn1), Sound("page"), Play(aniPaper, Sound("cloth"), Replay(aniLine)));
        Use(2, OpenBtn1, Clothes,
            Hide(line), Sound("cloth", .3), Sound("laugh.child", 3), Sound("elves.work", 4.6),
            Sound("wood.tap", 9.4), Sound("shine", 11), Sound("wood.slide", 12), Play(show, [.18f, .34f, .64f, .82f], Show(GetMc0)))
            .Else(Refuse(), Sound("cloth"), Replay(aniLine));
        Pick(4, GetMc0, mc0, Box);
    }
}

sealed class Cedrin_45_1_0 : RoomPart       // the order: which foot, how long, and where to
{
    ClickButton turn, turnBack; ClickButton[] footKeys, rulerKeys, houseKeys;
    SceneObject[] pages, footShows, rulerShows, houseShows, footLights, rulerLights, houseLights; Anim[] aniRight;

    protected override void Init()
    {
        Unsaved([.. pages, turn, turnBack]);            // the order opens at its first page again
        On(turn, Sound("page"));
        On(turnBack, Sound("page"));
        // A correct page is only saved together with the whole order.
        Keys[] order =
        [
            Page(0, footKeys, footShows, footLights, footNumber),
            Page(1, rulerKeys, rulerShows, rulerLights, rulerNumber),
            Page(2, houseKeys, houseShows, houseLights, houseNumber),
        ];
        foreach (var (page, number) in order.Index())
            Win(number.Quiet("ui.right"), Play(aniRight[page], If(() => order.All(part => part.IsSolved), Finish(0), Do(3))));
        Step(3,
            [.. order.Select(ShowSolved), Set(() => { foreach (var right in aniRight) right.Pose(1); }), After(.8, Close(), Do<Cedrin_45_1>(OrderWritten))]);
    }

    Keys Page(int page, ClickButton[] keys, SceneObject[] shows, SceneObject[] lights, int[] number) =>
        Keys(keys, shows, number, clue: "Cedrin_45_GameInfo0").Lights(lights).Pages(pages, turn, turnBack);
}

sealed class Cedrin_45_2 : _Template_EmptyRoom;     // a shelf of wooden feet

sealed class Cedrin_45_2_0 : _Template_EmptyRoom;   // the giant's
sealed class Cedrin_45_2_1 : _Template_EmptyRoom;   // the tomcat's
sealed class Cedrin_45_2_2 : _Template_EmptyRoom;   // the hen's
sealed class Cedrin_45_2_3 : _Template_EmptyRoom;   // the dwarf's

sealed class Cedrin_45_2_4() : _Template_LookTips("Cedrin_45_GameInfo0")    // the foot of the winged boot, with its label
{
    Anim aniTag;

    protected override void Init()
    {
        base.Init();
        Unveil(0, aniTag, "paper.put");
    }
}

sealed class Cedrin_45_2_5 : _Template_EmptyRoom;   // the dancer's
sealed class Cedrin_45_2_6 : _Template_EmptyRoom;   // the snail's
sealed class Cedrin_45_2_7 : _Template_EmptyRoom;   // the ghost has none

sealed class Cedrin_45_2_8 : RoomPart       // a sign, with the star behind it
{
    ClickButton sign; GetStarsButtonV2 star; Anim anim0_Sign;

    protected override void Init() => Press(0, sign, Sound("wood.creak"), Play(anim0_Sign, If(() => !StarIsTaken(), Enable(star))));
}

sealed class Cedrin_45_3() : _Template_LookTips("Cedrin_45_GameInfo1")           // four customers, who each show a shoe
{
    ClickButton[] Wiggle; Anim[] aniWiggle; Anim aniDrape;

    protected override void Init()
    {
        base.Init();
        Unveil(0, aniDrape, "cloth");
        foreach (var (i, frame) in Wiggle.Index()) Answers(frame, aniWiggle[i], "wood.tap");
    }
}

sealed class Cedrin_45_3_0 : RoomPart       // a clog that somebody lives in
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Sound("wood.tap"), Sound("mouse", .5), Play(anim0, Take(Trousers, mc0), Hide(mc0)));
}

sealed class Cedrin_45_4 : RoomPart         // a top hat on a spring
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("spring"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Clothes, Sound("spring", .3), Rewind(anim0));
    }
}

sealed class Cedrin_45_5 : RoomPart         // a bench with two locked things: the bag with four buckles, the box with nine tiles
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1, mc2; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cloth"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Jacket, Take(Tile, mc2), Hide(mc2));
        Solved(3, Goto[1], Sound("box.open"), Play(anim1, Enable(GetMc1)));
        Pick(4, GetMc1, mc1, TinyBoots);
    }
}

sealed class Cedrin_45_5_0 : RoomPart       // the bag's buckles: a shoe under each empty frame
{
    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(0, Wheels(clickPassword, [.. buckles.Select(picture => shoesInPictures[picture])], clue: "Cedrin_45_GameInfo1", sound: "click").OnlyFanfare());
}

sealed class Cedrin_45_5_1 : RoomPart       // the tiles on the box, one of them missing
{
    ClickButton OpenBtn0; SceneObject missingObj; Anim aniLack; Room45SwapIconGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Tile, Sound("piece.put"), Show(missingObj), Ready(game)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Cedrin_45_6 : RoomPart         // a door mat with two hollows
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Boots, Sound("wood.tap", .5, 1.2), Sound("wings", 1.5), Play(anim0)).Else(Refuse(), Sound("cloth"), Replay(aniHollow));
}

sealed class Cedrin_45_tool_0 : RoomPart    // the shoe box: a pair at last
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, UseUp(Box), Sound("box.open"), Sound("shine", .6), Play(anim0, Take(Boots, mc0), Hide(mc0), Close()));
}
