// Level 17: witches are moving out, and their hob has pulled up the stairs.
// He changes his mind when his shelf is in its old order, his lamp burns, and he sees a picture of the new house with a window of his own.

using static Cedrin_17;

sealed class Cedrin_17 : RoomPart           // a half empty room on moving day, with a closed hatch in the ceiling
{
    public const int Glove = 0, Books = 1, Crystal = 4, Knife = 5, Card = 6;
    public static readonly ItemPiece SecondBook = new(Books, 2), ThirdBook = new(Books, 3);

    static readonly ToolItem[] Items = Table(
        Row(Glove), Row(Books, pieces: 3), Row(Books, pieces: 3), Row(Books, pieces: 3), Row(Crystal), Row(Knife, uses: 2), Row(Card));

    public static readonly int[] lidHats = [3, 1, 0, 2];            // the hat above each field of the digit lid: 0 tall, 1 flat, 2 bent, 3 round
    public static readonly int[] lidCode = [0, 6, 1, 9];
    public static readonly int[] postOrder = [3, 0, 1, 2];          // the fields of the lid in the order of their hats on the door post, from the top
    public static readonly int[] shelfOrder = [3, 6, 1, 2, 0, 5, 4];        // places of owl, teapot, tall book, candlestick, thick book, bottle, arched book
    public static readonly int[] shelfAtFirst = [4, 5, 6, 0, 3, 1, 2];
    public static readonly int[] notches = [0, 2, 1, 2, 2, 2, 1, 2];        // around the wheel: 0 shallow, 1 medium, 2 deep

    public const int StairsLowered = 14;

    Anim louti; NextButton next0;

    protected override void Init() =>
        Step(StairsLowered,
            If(() => Has(Glove), UseUp(Glove)), Sound("cedrin_17_loutixialai", .6), Sound("hob.hums", 2.3), Meanwhile(Play(louti, Show(next0))));
}

sealed class Cedrin_17_0 : RoomPart         // the desk: a cactus guards the star, the knife is in the upper drawer, the crystal in the lower one
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject daozi; GetStarsButtonV2 star; Anim xianrz, chouti_Shang, chouti_Xia, aniPrick;

    protected override void Init()
    {
        Use(0, openBtn0, Glove, Sound("clay.slide"), Play(xianrz, If(() => !StarIsTaken(), Enable(star)))).Else(Sound("hob.ouch"), Replay(aniPrick));
        Press(1, openBtn1, Sound("moveChouTi"), Play(chouti_Shang, Enable(getMc0)));
        Pick(2, getMc0, daozi, Knife, Sound("choutiStop"), PutBack(chouti_Shang, Enable(openBtn2)));
        Press(3, openBtn2, Sound("moveChouTi"), Play(chouti_Xia, Show(Goto[0])));
    }
}

sealed class Cedrin_17_0_0 : RoomPart       // the digit lid over the crystal
{
    ClickButton[] openBtnArr; ClickButton getMc0; SceneObject[] passwordPosition, glow; SceneObject zuanshi; Anim shuruqi;

    protected override void Init()
    {
        Win(0, Keys(openBtnArr, passwordPosition, lidCode, clue: "Cedrin_17_GameInfo0", sound: "elelocks").Lights(glow),
            Hide(openBtnArr), Sound("tuihuakuang"), Play(shuruqi, Enable(getMc0)));
        Pick(1, getMc0, zuanshi, Crystal);
    }
}

sealed class Cedrin_17_1 : RoomPart         // the hob's house: he runs home from window to window
{
    ClickButton getMc0; SceneObject ka; Anim kaixiaomen; MemoryClickPassWord2 game;

    protected override void Init()
    {
        game = new(this);
        Grown(Call(game.SetWayTips1));
        Host(0, game, Sound("cupboard.open"), Play(kaixiaomen, Enable(getMc0)));
        Pick(1, getMc0, ka, Card);
    }
}

sealed class Cedrin_17_2 : RoomPart         // a taped case with two books
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject shu1, shu2; Anim xiangzikai, aniTape;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("cedrin_17_huakaijiaodai"), Play(xiangzikai, Enable(getMc0))).Else(Sound("tape.holds"), Replay(aniTape));
        Pick(1, getMc0, shu2, Books, Enable(getMc1));
        Pick(2, getMc1, shu1, SecondBook);
    }
}

sealed class Cedrin_17_3 : RoomPart         // another taped case: cushion, hat and rug, and a glove under them
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, getMc0; SceneObject shoutao; Anim xiangzikai, aniTape, zawu1, zawu2, zawu3;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("cedrin_17_huakaijiaodai"), Play(xiangzikai, Enable(openBtn1))).Else(Sound("tape.holds"), Replay(aniTape));
        Press(1, openBtn1, Sound("cloth"), Meanwhile(Play(zawu3)), Enable(openBtn2));
        Press(2, openBtn2, Sound("cloth"), Meanwhile(Play(zawu2)), Enable(openBtn3));
        Press(3, openBtn3, Sound("cloth"), Meanwhile(Play(zawu1)), Enable(getMc0));
        Pick(4, getMc0, shoutao, Glove);
    }
}

sealed class Cedrin_17_4 : RoomPart         // the carpet bag, with a book and a moth
{
    ClickButton openBtn0, getMc0; SceneObject shu; Anim kaibao;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_shanzikai"), Sound("moth.flies", .5), Play(kaibao, Enable(getMc0)));
        Pick(1, getMc0, shu, ThirdBook);
    }
}

sealed class Cedrin_17_5 : RoomPart         // the door post behind a cloak: it shows how tall four little witches were
{
    Anim aniCloak;

    protected override void Init()
    {
        Unveil(0, aniCloak, "cloth");
        Shown(Clue("Cedrin_17_GameInfo0"));
    }
}

sealed class Cedrin_17_6 : RoomPart         // the hob's shelf: the wallpaper shows where everything used to stand
{
    ClickButton openBtn0; ClickButton[] clickChangeObjArr; Anim aniPut, aniLack, shoujinqu;

    protected override void Init()
    {
        Shown(Clue("Cedrin_17_GameInfo1"));
        Use(0, openBtn0, Books, Sound("wood.drop"), Play(aniPut)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(clickChangeObjArr, shelfAtFirst, shelfOrder, clue: "Cedrin_17_GameInfo1", sound: "piece.put", seconds: .6).MayBeGuessed().Quiet(),
            Hide(clickChangeObjArr), Sound("cedrin_17_jinqu"), Play(shoujinqu, Show(Goto[0])));
    }
}

sealed class Cedrin_17_6_0 : RoomPart       // the hob's round door: a lamp, a wheel, and an empty picture frame
{
    ClickButton openBtn0, openBtn1, wheel; SceneObject zuanshi, dengliang, ka; Anim fanzhuan, aniDark, aniFrame; RotateConnectGame game;

    protected override void Init()
    {
        game = new(this, notches);
        Answers(wheel, aniDark, "gear.tick");
        Use(0, openBtn0, Crystal, Sound("lamp.on"), Show(zuanshi, dengliang), Ready(game)).Else(Sound("glass.tap"), Replay(aniDark));
        Host(1, game, Hide(dengliang, wheel), Sound("cedrin_17_fanzhuan"), Play(fanzhuan, Enable(openBtn1)));
        Use(2, openBtn1, Card, Sound("paper.put"), Sound("hob.laughs", .3), Show(ka), After(1.5, Open<Cedrin_17>(), Do<Cedrin_17>(StairsLowered)))
            .Else(Sound("hob.grumbles"), Replay(aniFrame));
    }
}
