// Level 26: Night has come too early, because nobody has brewed the evening.
// A pocket sun makes her leave, the five colours go back into their tubes, and the door opens on the most beautiful dusk.

using static Cedrin_26;
using static Cedrin_26_5;

sealed class Cedrin_26 : RoomPart           // a kitchen under a slanting window, with Night in the middle
{
    public const int Badge = 0, Snuffer = 1, SmallKey = 2, Sun = 3, Book = 4, DoorKey = 5, Tubes = 6, CleanSnuffer = 8;
    public static readonly ItemPiece OtherTube = new(Tubes, 2);

    static readonly ToolItem[] Items = Table(
        Row(Badge), Row(Snuffer), Row(SmallKey), Row(Sun), Row(Book, window: "tool_0"), Row(DoorKey),
        Row(Tubes, pieces: 2), Row(Tubes, pieces: 2), Row(CleanSnuffer));

    public static readonly int[] shuttersOpen = [0, 1, 1, 0, 1, 0, 0, 1];
    public static readonly int[] burnersLit = [1, 1, 0, 1, 0, 0, 1, 0];     // clockwise, from the top

    // The colour of each tube: 0 green rings, 1 plain red, 2 purple stripes, 3 blue waves, 4 yellow dots. The last two tubes can hold any colour.
    public static readonly int[] tubeColours = [4, 2, 0, 3, 1, -1, -1];

    public const int TubesIn = 7, ColoursSorted = 8;

    Anim aniDoor, aniDusk; NextButton next0;

    protected override void Init()
    {
        Shown(Clue("Cedrin_26_GameInfo0"));
        Solved(6, Goto[4], Sound("pvr_kaimen"), Play(aniDoor, Show(next0), Sound("dusk.rises"), Meanwhile(Play(aniDusk))));
        Step(TubesIn, Show(Goto[6]));
        Step(ColoursSorted, Hide(Goto[6]));
    }
}

sealed class Cedrin_26_0 : RoomPart         // a plaster head who can't sleep because a candle burns on him
{
    ClickButton GetMc0, OpenBtn0, GetMc1; SceneObject shiguan1, key; GetStarsButtonV2 star; Anim kulou_kai, aniGrumbles;

    protected override void Init()
    {
        Pick(0, GetMc0, shiguan1, Tubes);
        Use(1, OpenBtn0, CleanSnuffer, Sound("candle.out"), Sound("head.yawns", 1.2), Play(kulou_kai, Enable(GetMc1)))
            .Else(Sound("head.grumbles"), Replay(aniGrumbles));
        Pick(2, GetMc1, key, SmallKey);
    }
}

sealed class Cedrin_26_1 : RoomPart         // the stove: eight burners that join into one flame, and a snuffer full of wax
{
    ClickButton GetMc0, OpenBtn0, GetMc1; ClickButton[] clickBtn; SceneObject fazhang, clean; Anim huo_chu, putOut_huo;

    protected override void Init()
    {
        Pick(0, GetMc0, fazhang, Snuffer);
        Win(1, Wheels(clickBtn, burnersLit, clue: "Cedrin_26_GameInfo1", sound: "match").Quiet(), Sound("Cedrin_26_mofa"), Play(huo_chu, Enable(OpenBtn0)));
        Use(2, OpenBtn0, Snuffer, Sound("wax.melts"), Play(putOut_huo, Enable(GetMc1)));
        Pick(3, GetMc1, clean, CleanSnuffer);
    }
}

sealed class Cedrin_26_2 : RoomPart         // two thick books with a tube behind them
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject shiguan2; Anim shueben1, shueben2;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("wood.slide"), Play(shueben1, Enable(OpenBtn1)));
        Press(1, OpenBtn1, Sound("wood.slide"), Play(shueben2, Enable(GetMc0)));
        Pick(2, GetMc0, shiguan2, OtherTube);
    }
}

sealed class Cedrin_26_3 : RoomPart         // a dark lantern, with Night behind it
{
    ClickButton OpenBtn0; Anim mofang, aniShy;

    protected override void Init() =>
        Use(0, OpenBtn0, Sun, Clue("Cedrin_26_GameInfo1"), Sound("shine"), Sound("night.goes", 1.1), Play(mofang, Show(Goto[0])))
            .Else(Sound("night.giggles"), Replay(aniShy));
}

sealed class Cedrin_26_3_0 : RoomPart       // the chest that Night sat on
{
    ClickButton OpenBtn0, GetMc0; SceneObject game_06; Anim dakai;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallKey, Sound("box.open", .5), Play(dakai, Enable(GetMc0)));
        Pick(2, GetMc0, game_06, Badge);
    }
}

sealed class Cedrin_26_4 : RoomPart         // the lock of the door
{
    ClickButton OpenBtn0; Anim yaoshi_kai;

    protected override void Init() => Use(0, OpenBtn0, DoorKey, Sound("sarn_kaisuo"), Play(yaoshi_kai));
}

sealed class Cedrin_26_5 : RoomPart         // the colour cupboard: a book behind eight shutters, tubes behind a plate, a drawer
{
    public const int DrawerOpened = 5;

    ClickButton[] inputBtn; ClickButton OpenBtn1, OpenBtn2, OpenBtn3, GetMc0; SceneObject shuben, key_22;
    Anim shubenyikai, shiguan, huizhang, jiazi_kai, yaoshi_kai;

    protected override void Init()
    {
        Win(1, Wheels(inputBtn, shuttersOpen, clue: "Cedrin_26_GameInfo0", sound: "wood.tap"),
            Sound("shutters.roll"), Play(shubenyikai, Take(Book, shuben), Hide(shuben)));
        Use(2, OpenBtn1, Badge, Sound("metal.drop"), Play(huizhang, Enable(OpenBtn2)));
        Press(3, OpenBtn2, Sound("cedrin_26_guizi"), Play(jiazi_kai, Enable(OpenBtn3)));
        Use(4, OpenBtn3, Tubes, Sound("glass.tap"), Sound("glass.tap", .25), Do<Cedrin_26>(TubesIn), Play(shiguan, Open<Cedrin_26_6>()));
        Step(DrawerOpened, Sound("tuihuakuang"), Play(yaoshi_kai, Enable(GetMc0)));
        Pick(6, GetMc0, key_22, DoorKey);
    }
}

sealed class Cedrin_26_6 : RoomPart         // the seven tubes of the cupboard
{
    WaterSortPassGame1 game; Anim aniWon;

    protected override void Init()
    {
        game = new(this, tubeColours) { Asks = Asks.Once };
        Host(0, game, Do<Cedrin_26>(ColoursSorted), Play(aniWon, Open<Cedrin_26_5>(), Do<Cedrin_26_5>(DrawerOpened)));
    }
}

sealed class Cedrin_26_tool_0 : RoomPart    // the book, with a little sun pressed like a flower
{
    ClickButton OpenBtn0, GetMc0; SceneObject game_8; Anim openBook;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("cedrin_26_mofashu"), Play(openBook, Enable(GetMc0)));
        Pick(1, GetMc0, game_8, Sun, UseUp(Book), Close());
    }
}
