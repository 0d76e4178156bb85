// Level 24: the teddies who guard a sleeping child ask for a night pass.
// A wheel of stars lifts the dome off the guard's card, three bedtime books give the door's card, and a paw stamps both.

using static Ambrel_24;

sealed class Ambrel_24 : RoomPart           // a round library at night; a child sleeps behind the door
{
    public const int Button = 0, Badge = 1, Book = 3, Key = 6, NightLight = 7, Cube = 8, LibraryCard = 9, GuardCard = 10, DoorCard = 11, NightPass = 12;
    public static readonly ItemPiece OtherStar = new(Badge, 2), MiddleBook = new(Book, 2), LastBook = new(Book, 3);

    static readonly ToolItem[] Items = Table(
        Row(Button), Row(Badge, pieces: 2), Row(Badge, pieces: 2), Row(Book, pieces: 3), Row(Book, pieces: 3),
        Row(Book, pieces: 3), Row(Key), Row(NightLight), Row(Cube, window: "tool_0"),
        Row(LibraryCard, info: "item9Show"), Row(GuardCard, info: "item10Show"), Row(DoorCard, info: "item11Show"), Row(NightPass));

    Anim aniDoor; NextButton next; ClickButton child;

    protected override void Init() => Solved(4, Goto[6], Sound("openDoorSnd"), Sound("child.sighs", 1.4), Play(aniDoor, Show(next, child)));
}

sealed class Ambrel_24_0 : RoomPart         // the uniform, whose coat hides a belt with pictures
{
    public static readonly int[] belt = [5, 2, 0, 3];       // the belt's pictures, from the one with one moon to the one with four

    ClickButton getMc0; SceneObject huizhang; Anim aniCoat;

    protected override void Init()
    {
        Shown(Clue("Ambrel_24_GameInfo1"));
        Unveil(1, aniCoat, "cloth");
        Pick(0, getMc0, huizhang, Badge);
    }
}

sealed class Ambrel_24_1 : RoomPart         // the quilt, and on its pocket a bear with one eye missing
{
    public static readonly int[] quilt = [2, 0, 1, 1, 2, 2, 0, 1, 0];

    ClickButton getMc0, getMc1, getMc2, openBtn0; SceneObject huizhang, menka, shu; Anim aniFold, anim0, aniLack;

    protected override void Init()
    {
        Shown(Clue("Ambrel_24_GameInfo2"));
        Unveil(4, aniFold, "cloth");
        Pick(0, getMc0, huizhang, OtherStar);
        Use(1, openBtn0, Button, Sound("piece.snap", .3), Sound("cloth", .9), Play(anim0, Enable(getMc1, getMc2))).Else(Sound("cloth"), Replay(aniLack));
        Pick(2, getMc1, menka, LibraryCard);
        Pick(3, getMc2, shu, Book);
    }
}

sealed class Ambrel_24_2 : RoomPart         // the glass dome on its table
{
    ClickButton openBtn0; Anim bolizhao, aniLack;

    protected override void Init()
    {
        On(openBtn0, CantDo(), Sound("glass.clink"), Replay(aniLack));
        Solved(0, Goto[1], Hide(openBtn0), Sound("gears.long"), Play(bolizhao));
    }
}

sealed class Ambrel_24_2_0 : RoomPart       // under the dome: a case and a guard's card
{
    ClickButton getMc0, getMc1, getMc2; SceneObject xueshengka, shu, yaoshi; Anim anim0;

    protected override void Init()
    {
        Pick(0, getMc0, xueshengka, GuardCard, Clue("Ambrel_24_GameInfo3"));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(getMc1, getMc2)));
        Pick(2, getMc1, shu, MiddleBook);
        Pick(3, getMc2, yaoshi, Key);
    }
}

sealed class Ambrel_24_2_0_0 : RoomPart     // the lock of the case: four windows, each with as many moons as one of the belt's pictures
{
    public static readonly int[] moons = [3, 2, 1, 4];

    ClickButton[] clickPassword; SceneObject[][] shows;

    protected override void Init() =>
        Win(Wheels(clickPassword, [.. moons.Select(count => Ambrel_24_0.belt[count - 1])], clue: "Ambrel_24_GameInfo1", sound: "lock.wheel"));
}

sealed class Ambrel_24_2_1 : RoomPart       // the wheel of stars, with two stars missing
{
    StarWheel game; ClickButton openBtn0, helpBtn, helpImg; SceneObject[] stars; Anim aniLack;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Badge, Sound("piece.snap", 0, .2), Show(stars[0], stars[12]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_24_3 : RoomPart         // a shelf of books behind a grille; their backs make one picture
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject menka; Anim anim0, aniBooks, aniLack, aniWrong;

    protected override void Init()
    {
        Use(0, openBtn0, LibraryCard, Sound("elelocks"), Sound("gate.open", .7), Play(anim0, Enable(openBtn1))).Else(Sound("wood.tap"), Replay(aniLack));
        Use(1, openBtn1, Book, Sound("morlo_huanshu", 0, .8, 1.6), Sound("morlo_tuika", 2.7), Play(aniBooks, Enable(getMc0)))
            .Else(Sound("morlo_huanshu"), Replay(aniWrong));
        Pick(2, getMc0, menka, DoorCard, Clue("Ambrel_24_GameInfo4"));
    }
}

sealed class Ambrel_24_4 : RoomPart         // a cabinet, and the stamping machine on it
{
    ClickButton openBtn0, getMc0; SceneObject diqiuyi; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("key.turn", .3), Sound("cupboard.open", .9), Play(anim0, Enable(getMc0))).Else(Sound("door.stuck"), Replay(aniLack));
        Pick(1, getMc0, diqiuyi, NightLight);
        Solved(3, Goto[0]);
    }
}

sealed class Ambrel_24_4_0 : RoomPart       // the stamping machine: a paw stamps each card once the player types its round, first the guard's, then the door's
{
    public static readonly int[] guardRound = [1, 4, 7, 3];
    public static readonly int[] doorRound = [3, 0, 5, 2, 6];

    ClickButton[] guardKeys, doorKeys; SceneObject[] guardSigns, doorSigns; ClickButton guardBack, guardClear, doorBack, doorClear, slot;
    SceneObject first, second, pass; Anim aniNext, aniStamp, aniSlot;

    protected override void Init()
    {
        Win(0, Keys(guardKeys, guardSigns, guardRound, clue: "Ambrel_24_GameInfo3", sound: "elelocks")
            .Back(guardBack).Clear(guardClear, blinks: true).Fanfare(),
            UseUp(GuardCard), Hide(first), Sound("paw.stamps", .9), Play(aniNext, Show(second)));
        Win(1, Keys(doorKeys, doorSigns, doorRound, clue: "Ambrel_24_GameInfo4", sound: "elelocks").Back(doorBack).Clear(doorClear, blinks: true).Fanfare(),
            UseUp(DoorCard), Clue("Ambrel_24_GameInfo5"), Sound("paw.stamps", .9), Play(aniStamp, Take(NightPass, pass)), Done());
        On(slot, Sound("wood.tap"), Replay(aniSlot), If(() => InHand(GuardCard) || InHand(DoorCard), NotYet()).Else(Refuse()));
    }
}

sealed class Ambrel_24_5 : RoomPart         // a lamp stand without its globe
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mofang, shu; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, NightLight, Sound("piece.snap", .5), Sound("lamp.on", .8), Sound("sarn_chouti", 1.3), Play(anim0, Enable(getMc0, getMc1)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, getMc0, mofang, Cube);
        Pick(2, getMc1, shu, LastBook);
    }
}

sealed class Ambrel_24_6 : RoomPart         // the bear on the door, who eats nothing but a stamped pass
{
    ClickButton openBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, NightPass, Sound("elelocks", .5), Sound("shine", 1.2), Play(anim0)).Else(Sound("bear.grumbles"), Replay(aniLack));
}

sealed class Ambrel_24_tool_0 : RoomPart    // the cloth cube: a tap changes a patch
{
    ClickButton getMc0; ClickButton[] clickPassword; SceneObject gameObj, daoju01; Anim anim0;

    protected override void Init()
    {
        Win(1, Wheels(clickPassword, Ambrel_24_1.quilt, start: [0, 0, 0, 1, 1, 1, 2, 2, 2], clue: "Ambrel_24_GameInfo2", sound: "cloth").Dealt(),
            Hide(gameObj), Sound("sarn_openBoxSnd"), Play(anim0, Enable(getMc0)));
        Pick(0, getMc0, daoju01, Button, UseUp(Cube), Close());
    }
}
