// Level 05: the gingerbread bride is stuck in the guard's belly, and the wedding clock has lost a hand.
// The player mends both, the couple meets on five steps, and the bells throw down the key.

using static Cedrin_05;

sealed class Cedrin_05 : RoomPart           // the hall, with the clock in the middle: a cake as high as the ceiling
{
    public const int Arm = 0, Couple = 1, WindingKey = 2, Key = 4, Ribbon = 5, Invitation = 6, LongHand = 7;
    public static readonly ItemPiece Bride = new(Couple, 2);

    static readonly ToolItem[] Items = Table(
        Row(Arm), Row(Couple, pieces: 2), Row(WindingKey), Row(Couple, pieces: 2), Row(Key), Row(Ribbon), Row(Invitation, info: "item6Show"), Row(LongHand));

    ClickButton openBtn0; Anim xingxing, aniStar, damenAnim; SceneObject[] candles; GetStarsButtonV2 star; NextButton next;
    int lit;

    protected override void Init()
    {
        Music("cedrin_5_shengdan_bgm");
        Solved(8, Goto[6], Sound("door.open", .2), Sound("cedrin_5_zhongshen", 1, 1.8, 2.6), Meanwhile(Play(damenAnim, Show(next))));

        // The light on the fir tree lights one candle at each tap.
        On(openBtn0, Sound("cedrin_5_dengshanshuo"), Replay(xingxing), Call(() => candles[lit++].Visible = true),
            If(() => lit == candles.Length, Hide(openBtn0), If(() => !StarIsTaken(), Sound("appear", .5), Play(aniStar, Enable(star)))));
        Start(Hide(candles), Disable(star));
        Unsaved([.. candles, openBtn0, aniStar, star]);
    }
}

sealed class Cedrin_05_0 : RoomPart         // a pot of sugar canes; a tin arm holds one of them
{
    ClickButton getMc0; SceneObject Shibing_shou;

    protected override void Init() => Pick(0, getMc0, Shibing_shou, Arm);
}

sealed class Cedrin_05_1 : RoomPart         // a plate of sweets, with the groom among them
{
    ClickButton getMc0; SceneObject Tangren_1;

    protected override void Init() => Pick(0, getMc0, Tangren_1, Couple);
}

sealed class Cedrin_05_2 : RoomPart         // the presents: a small one, and the cake box
{
    ClickButton getMc0, getMc1, getMc2; SceneObject card, fenzhen; Anim openAnim, openAnim1;

    protected override void Init()
    {
        Start(Enable(Goto[0]));
        Press(0, getMc0, Disable(Goto[0]), Sound("cedrin_5_liwuhezi"), Play(openAnim, Show(getMc2)));     // the player must empty the open box first
        Solved(2, Goto[0], Sound("cedrin_5_liwuhezi", .5), Play(openAnim1, Show(getMc1)));
        Pick(3, getMc1, fenzhen, LongHand);
        Pick(4, getMc2, card, Invitation, Enable(Goto[0]), Clue("Cedrin_05_GameInfo0"), Clue("Cedrin_05_GameInfo1"));
    }
}

sealed class Cedrin_05_2_0 : RoomPart       // the front of the cake box: five steps between bride and groom
{
    ClickButton OpenBtn0; Anim aniPlace, aniMeet, aniGaps; ConnMoveGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        Use(0, OpenBtn0, Couple, Sound("wood.tap", .35, .65), Play(aniPlace, Ready(game))).Else(Sound("ui.no"), Replay(aniGaps));
        Host(1, game, Sound("wedding.harp", .2), Play(aniMeet));
    }
}

sealed class Cedrin_05_3 : RoomPart         // the cupboard, with a present inside
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject sidai, faTiao; Anim guimen_kaiAnim, sidai_anim, liwu_kaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cedrin_5_mimakai"), Play(guimen_kaiAnim, Show(getMc0)));
        Press(1, getMc0, Sound("cedrin_5_liwusidai"), Play(sidai_anim, Take(Ribbon, sidai), Hide(sidai), Show(openBtn0)));
        Press(2, openBtn0, Sound("cedrin_5_liwuhezi"), Play(liwu_kaiAnim, Show(getMc1)));
        Pick(3, getMc1, faTiao, WindingKey);
    }
}

sealed class Cedrin_05_3_0 : RoomPart       // the keys of the cupboard: four sweets for four paper cups
{
    static readonly int[] answerPassword = [7, 4, 5, 0];    // cake, cupcake, ice cream, lollipop
    static readonly int[] pageCups = [2, 3, 1, 0];          // the invitation shows the cups in another order

    ClickButton[] openBtnArr; SceneObject[] passwordPosition, glow;

    protected override void Init() => Win(Keys(openBtnArr, passwordPosition, answerPassword, clue: "Cedrin_05_GameInfo0", sound: "elelocks").Lights(glow));
}

sealed class Cedrin_05_4 : RoomPart         // the guard: he needs an arm, a ribbon to tie it on, and a key to wind him up
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject jiangbingren; Anim wuqiAnim, siDaiAnim, jiguanAnim, aniShoulder, aniSeam, aniHole;

    protected override void Init()
    {
        Use(0, openBtn0, Arm, Sound("lock.click", .6), Play(wuqiAnim, Show(openBtn1))).Else(Sound("iron.knock"), Replay(aniShoulder));
        Use(1, openBtn1, Ribbon, Sound("cedrin_5_bangsidai", .3), Sound("lock.click", 1.5), Play(siDaiAnim, Show(openBtn2)))
            .Else(Sound("iron.knock"), Replay(aniSeam));
        Use(2, openBtn2, WindingKey, Sound("screw", .4, .9), Sound("unlock", 1.6), Play(jiguanAnim, Show(getMc0))).Else(Sound("iron.knock"), Replay(aniHole));
        Pick(3, getMc0, jiangbingren, Bride);
    }
}

sealed class Cedrin_05_5 : RoomPart         // the clock
{
    ClickButton openBtn0, getMc0; SceneObject zhongbiao_Fen, jiguan7; Anim aniHand, aniPin, anim0;

    protected override void Init()
    {
        Use(0, openBtn0, LongHand, Sound("lock.click", .5), Play(aniHand, Hide(aniHand), Show(zhongbiao_Fen, Goto[0])))
            .Else(Sound("gear.tick"), Replay(aniPin));
        Solved(1, Goto[0], Sound("gears", .2), Sound("cedrin_5_zhongshen", .8, 1.6, 2.4, 3.2), Play(anim0, Show(getMc0)));
        Pick(2, getMc0, jiguan7, Key);
    }
}

sealed class Cedrin_05_5_0 : RoomPart       // the clock's face: the long hand moves the short one along
{
    const int PerHour = 20;                         // positions of the long hand in an hour
    static readonly int[] weddingTime = [210];      // half past ten, in these positions
    static readonly int[] stoppedAt = [163];

    ClickButton minuteHand, game0, game1; SceneObject hourHand;     // game0 is the hour's cog, game1 the minutes'

    protected override void Init()
    {
        var clock = ClockDial(minuteHand, hourHand, positions: 12 * PerHour, weddingTime, start: stoppedAt, clue: "Cedrin_05_GameInfo1", sound: "sarn_chilun0")
            .Cog(game0, PerHour).Cog(game1, 1).Near(2).Tick(18).Quiet();
        Win(1, clock, UseUp(Invitation));
    }
}

sealed class Cedrin_05_6 : RoomPart         // the lock of the door
{
    ClickButton openBtn0; Anim keyAnim, aniLock;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .5), Sound("unlock", 1), Play(keyAnim)).Else(Sound("door.stuck"), Replay(aniLock));
}
