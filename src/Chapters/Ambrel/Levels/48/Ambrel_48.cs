// Level 48: the robot waiter calls his saucer when he laughs, and the sweet that it brings opens the way through the kitchen.

using static Ambrel_48;
using static Ambrel_48_0;
using static Ambrel_48_1;

sealed class Ambrel_48 : RoomPart           // a café for flying saucers
{
    public const int Remote = 0, SquareBattery = 1, Mint = 2, RoundBattery = 3;

    static readonly ToolItem[] Items = Table(Row(Remote), Row(SquareBattery), Row(Mint), Row(RoundBattery));

    public static readonly int[] menu = [1, 3, 3, 0, 2];            // the cheapest first; each is a cup, pot, spoon or cake
    public static readonly int[] coins = [2, 4, 0, 3, 1];           // what each costs, less one, in their order on the sign
    public static readonly int[] smile = [0, 4, 5, 6, 7];           // the lamps that are on when he laughs: an eye and his mouth

    public const int SaucerCame = 1, KitchenOpened = 2;

    Anim anim0, anim1;

    protected override void Init()
    {
        Step(SaucerCame, Sound("morlo_ufoguangshu", 1.2), Play(anim0, Open<Ambrel_48_1>()));
        Step(KitchenOpened, Sound("shutter", .3, .6, .9, 1.2), Play(anim1, Show(Goto[5])));
    }
}

sealed class Ambrel_48_0 : RoomPart         // the neon sign, dark until the player finds its switch
{
    public const int SignLit = 0;

    Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_48_GameInfo0"), If(() => Did(SignLit), Clue("Ambrel_48_GameInfo1")));
        Step(SignLit, Sound("spark", .2), Play(anim0), Clue("Ambrel_48_GameInfo1"));
    }
}

sealed class Ambrel_48_1 : RoomPart         // the waiter, whose saucer brings the sweet
{
    public const int MintBrought = 0;

    ClickButton GetMc0; SceneObject mint;

    protected override void Init()
    {
        Step(MintBrought, Hide(Goto[0]), Show(mint), Enable(GetMc0));
        Pick(2, GetMc0, mint, Mint);
    }
}

sealed class Ambrel_48_1_0 : RoomPart       // the waiter's face: five of its lamps make him laugh
{
    ClickButton[] gameBtn; SceneObject[] lights; Anim laugh, ku;

    protected override void Init() =>
        Win(0, Keys(gameBtn, [], smile, clue: "Ambrel_48_GameInfo1", sound: "switch")
            .Lights(lights).AnyOrder().MayDrop().Wrong(ku, "sarn_jiqirenku").JudgeAfter(.4).Fanfare(),
            Sound("sarn_jiqirenxiao", .2, 1), Play(laugh, Do<Ambrel_48_1>(MintBrought), Open<Ambrel_48>(), Do<Ambrel_48>(SaucerCame)));
}

sealed class Ambrel_48_2 : RoomPart         // a table, whose foot hides the way into the cellar
{
    Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("wood.slide"), Play(anim0, Show(Goto[1])));
}

sealed class Ambrel_48_2_0 : RoomPart       // the lock of the table: five wheels
{
    ClickButton[] wheel; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(wheel, menu, start: [2, 2, 2, 2, 2], clue: "Ambrel_48_GameInfo0", sound: "lock.wheel"));
}

sealed class Ambrel_48_2_1 : RoomPart       // the cellar: the switch of the sign, and the fuses of the kitchen
{
    ClickButton openBtn0, openBtn1, openBtn2; ClickButton[] plugs; SceneObject hollow; Anim anim1, anim2, aniHollow; WireLinkGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, SquareBattery, Sound("piece.put"), Hide(hollow), Show(plugs[WireLinkGame.Battery]), Ready(game))
            .Else(Sound("wood.tap"), Replay(aniHollow));
        Host(1, game, Do(2));                        // its end button lies over openBtn2
        Press(2, openBtn2, Sound("power.up"), Play(anim1, Open<Ambrel_48>(), Do<Ambrel_48>(KitchenOpened)));
        Press(3, openBtn1, Sound("switch.big"), Sound("morlo_kaideng", .3), Play(anim2, Open<Ambrel_48_0>(), Do<Ambrel_48_0>(SignLit)));
    }
}

sealed class Ambrel_48_3 : RoomPart         // the cake cupboard
{
    ClickButton GetMc0, GetMc1; SceneObject battery, remote; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("morlo_jiqikaimen"), Play(anim0, Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, battery, SquareBattery);
        Pick(2, GetMc1, remote, Remote);
    }
}

sealed class Ambrel_48_3_0 : RoomPart       // the box of sweets in the cupboard's door
{
    // Where the sweets are, counted from the upper left: the mint, eight hot ones, then the plain ones.
    public static readonly int[] sweets = [20, 10, 0, 16, 1, 12, 8, 14, 24, 2, 3, 4, 5, 6, 7, 9, 11, 13, 15, 17, 18, 19, 21, 22, 23];

    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] cubes; SceneObject hollow; Anim aniHollow; ExchangeMazeGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Mint, Sound("piece.put"), Hide(hollow), Show(cubes[ExchangeMazeGame.Hero]), Ready(game)).Else(Sound("wood.tap"), Replay(aniHollow));
        RuleCard(helpBtn, helpImg);
        Host(1, game);
    }
}

sealed class Ambrel_48_4 : RoomPart         // the coffee machine, which obeys its remote control
{
    ClickButton OpenBtn0, GetMc0; SceneObject battery; Anim anim0, aniAerial;

    protected override void Init()
    {
        Use(0, OpenBtn0, Remote, Sound("beep", .2), Sound("can.open", .8), Play(anim0, Enable(GetMc0))).Else(Sound("iron.knock"), Replay(aniAerial));
        Pick(1, GetMc0, battery, RoundBattery);
    }
}

sealed class Ambrel_48_5 : RoomPart         // the kitchen door, where the coffee comes from
{
    ClickButton OpenBtn0; NextButton Next0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, RoundBattery,
            Sound("piece.put", .5), Sound("morlo_jiqikaimen", .9), Sound("sarn_jiqirenxiao", 2.4), Meanwhile(Play(anim0, Show(Next0))))
            .Else(Sound("door.stuck"), Replay(aniHollow));
}
