// Level 2: a painter's great lantern lacks two of its pictures. One is in the paint chest, next to the hour that opens the clock cabinet with the other.
// When the parade is complete, its hare lets the player in.

using static Birsk_2;
using static Birsk_2_4;

sealed class Birsk_2 : RoomPart             // the workshop
{
    public const int Picture = 0, Crank = 2, Key = 3;
    public static readonly ItemPiece OtherPicture = new(Picture, 2);

    static readonly ToolItem[] Items = Table(Row(Picture, pieces: 2), Row(Picture, pieces: 2), Row(Crank), Row(Key));

    public static readonly int[] lanternsCarried = [4, 6, 2, 3];        // the number of lanterns that mouse, frog, tortoise and snail carry
    public static readonly int[] bearers = [3, 0, 2, 1];                // the bearers of the chest, from left to right
    public static readonly int[] mixedUp = [2, 5, 3, 4, 0, 1];          // the parade at first, so that the level's card doesn't give the answer away
    public static readonly int[] paradeHour = [46], starHour = [30], stoppedAt = [36];    // in twelfths of an hour

    protected override void Init() { }
}

sealed class Birsk_2_0 : RoomPart           // a jar of brushes, and a crank among them
{
    ClickButton openBtn0; SceneObject res0;

    protected override void Init() => Pick(0, openBtn0, res0, Crank);
}

sealed class Birsk_2_1 : RoomPart           // the peep-box: four pictures, each time in a new order
{
    ClickButton openBtn0; SceneObject[] resArr; Anim an0;

    protected override void Init()
    {
        int[] indexArr = QVTool.Random.sort([0, 1, 2, 3]);
        int turns = 0;

        Solved(0, Goto[0], Show(openBtn0));
        Step(1, Clue("Birsk_2_See0"), If(() => CheckGameInfo("Birsk_2_See1"), Clue("Birsk_2_GameInfo0")));

        openBtn0.clickSnd = "none";
        // The next turn waits until this turn's picture has appeared.
        On(openBtn0, Call(() => turns++), Sound("sarn_yaochilun"),
            Play(an0), After(.5, Call(() => resArr.Only(indexArr[(turns - 1) % indexArr.Length]))),
            If(() => turns == indexArr.Length && !Did(1), Do(1)));
        Unsaved([an0, .. resArr]);
    }
}

sealed class Birsk_2_1_0 : RoomPart         // the hole for the peep-box's crank
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Crank, Sound("metal.drop", .4), Sound("gear.tick", .9), Play(an0)).Else(Refuse(), Sound("iron.knock"), Replay(aniLack));
}

sealed class Birsk_2_2 : RoomPart           // a scroll that shows who carries the chest, weighed down by a key
{
    ClickButton getMc0; SceneObject mc0; Anim aniUnroll;

    protected override void Init()
    {
        Unveil(0, aniUnroll, "scroll");
        Shown(Clue("Birsk_2_See1"), If(() => CheckGameInfo("Birsk_2_See0"), Clue("Birsk_2_GameInfo0")));
        Pick(1, getMc0, mc0, Key);
    }
}

sealed class Birsk_2_3 : RoomPart           // the paint chest, with two times of day inside its lid
{
    ClickButton getMc0; SceneObject mc0; Anim aniOpen;

    protected override void Init()
    {
        Solved(0, Goto[0], Clue("Birsk_2_GameInfo1"), Sound("sarn_openBoxSnd"), Play(aniOpen, Enable(getMc0)));
        Pick(1, getMc0, mc0, OtherPicture);
    }
}

sealed class Birsk_2_3_0 : RoomPart         // the chest's lock: the number of lanterns each bearer has
{
    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init()
    {
        int[] endArr = [.. bearers.Select(bearer => lanternsCarried[bearer])];
        Win(0, DigitWheels(btnArr, strips, height: 150, endArr, clue: "Birsk_2_GameInfo0", sound: "sarn_chilun0").Quiet());
    }
}

sealed class Birsk_2_4 : RoomPart           // the clock cabinet: one time opens its drawer, another the flap in its roof
{
    public const int DrawerOpened = 1, RoofOpened = 3;

    ClickButton openBtn0, getMc0; SceneObject mc0; GetStarsButtonV2 star; Anim an0, an1, aniStar, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("lock.open"), Sound("cupboard.open", .8), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
        Step(DrawerOpened, Hide(Goto[0]), Sound("sarn_openBoxSnd"), Play(an1, Show(getMc0)));       // the clock can't be set while the drawer is open
        // The clock still has the other time to tell.
        Pick(2, getMc0, mc0, Picture, Sound("sarn_boxguan"), Rewind(an1), If(() => !StarIsTaken(), Show(Goto[0])));
        Step(RoofOpened, Sound("sarn_openBoxSnd"), Play(aniStar, Enable(star), Call(star.Collect), If(StarIsTaken, Do(4))));
        On(star, Do(4));                    // only if the player left the level while the flap was opening
        Step(4, Sound("sarn_boxguan"), Rewind(aniStar), If(() => Did(2), Hide(Goto[0])));
    }
}

sealed class Birsk_2_4_0 : RoomPart         // the clock's hands: the long one moves the short one
{
    const int PerHour = 12;

    ClickButton openBtn0; SceneObject longHand, shortHand;

    protected override void Init()
    {
        var hands = ClockDial(openBtn0, shortHand, positions: 12 * PerHour, paradeHour, stoppedAt,
            clue: "Birsk_2_GameInfo1", sound: "sarn_chilun0", minuteHand: longHand).Quiet();
        Win(0, hands, Finish(0), Close(), Do<Birsk_2_4>(DrawerOpened));
        Win(1, hands.Also(starHour, clue: "Birsk_2_GameInfo1").When(() => !StarIsTaken()).Quiet(), Close(), Do<Birsk_2_4>(RoofOpened));
    }
}

sealed class Birsk_2_5 : RoomPart           // the story lantern
{
    ClickButton openBtn0; Anim aniGate, aniInto;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd", .9), Sound("shine", 1.2), Meanwhile(Play(aniGate, Show(openBtn0))));
        openBtn0.clickSnd = "none";
        On(openBtn0, Sound("sarn_chuanyue"), Play(aniInto, EndLevel()));
    }
}

sealed class Birsk_2_5_0 : RoomPart         // the lantern's parade
{
    ClickButton openBtn0; ClickButton[] itemArr; Anim aniLack; FindLikeGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Picture, Sound("paper.put", 0, .3), Show(itemArr[4], itemArr[5]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}
