// Level 38: a chameleon has lost his patterns and holds the bolts of the door with his tail. Bottles, wallpaper samples and a key bring back his paints.
// Then he lets go and vanishes.

using System.Numerics;
using static Dovra_38;

sealed class Dovra_38 : RoomPart            // the paint shop, with the chameleon on a branch above the counter and the door
{
    public const int Sponge = 0, Screwdriver = 1, BottlePhoto = 2, Key = 3, Receipt = 4, Disc = 5, PriceList = 8, Card = 9;
    public static readonly ItemPiece OtherHalf = new(Disc, 2);

    // Tins: 0 round, 1 square, 2 tall, 3 flat. Paints: 0 stripes, 1 dots, 2 waves, 3 checks, 4 crosses, 5 rings.
    public static readonly int[] tinPattern = [2, 3, 0, 1], prices = [3, 1, 6, 9], receiptTins = [3, 0, 2, 1], tillTins = [1, 0, 3, 2];

    static readonly ToolItem[] Items = Table(
        Row(Sponge), Row(Screwdriver), Row(BottlePhoto), Row(Key), Row(Receipt, info: "item4Show"),
        Row(Disc, pieces: 2), Row(Disc, pieces: 2), Row(7, given: 0),
        Row(PriceList, info: "item8Show"), Row(Card));

    const float EyeRoom = 9;
    static readonly Vector2 eye = new(-138, -107);

    public const int ChameleonVanished = 7;

    ClickButton chameleon; SceneObject pupil; Anim anim7; NextButton next;

    protected override void Init()
    {
        On(chameleon, Sound("hm"), Call(LookAtFinger));
        Step(ChameleonVanished, Hide(Goto[1]), Sound("rope", .1), Sound("vanish", .5), Sound("openDoorSnd", 1.2), Play(anim7, Show(next)));
    }

    /// <summary>The chameleon's eye looks at the finger.</summary>
    void LookAtFinger()
    {
        var to = pupil.Position - eye + pupil.FromScreen(Finger.instance.Position);
        pupil.MoveTo(eye + to / Math.Max(1, to.Length() / EyeRoom), .15);
    }
}

sealed class Dovra_38_0 : RoomPart          // a pail with a sponge
{
    ClickButton getMc0_Mhq; SceneObject mc0_Mhq;

    protected override void Init() => Pick(0, getMc0_Mhq, mc0_Mhq, Sponge);
}

sealed class Dovra_38_1 : RoomPart          // the shop door, with a case over its bolts
{
    ClickButton openBtn0_Yaos; Anim anim0;

    protected override void Init() => Use(0, openBtn0_Yaos, Key, Sound("unlock", .9), Sound("iron.cover", 1.6), Play(anim0, Show(Goto[0])));
}

sealed class Dovra_38_1_0 : RoomPart        // the bolts and the brushes between them
{
    static readonly int[] bristles = [0, 1, 0, 1, 0, 1, 0, 0, 1, 0, 1, 1];      // 1 if the bristles point up

    KaiMenGame kaiMenGame;

    protected override void Init()
    {
        kaiMenGame = new(this, new BristleBolts(bristles));
        Host(0, kaiMenGame, Open<Dovra_38>(), Do<Dovra_38>(ChameleonVanished));
    }
}

sealed class Dovra_38_2 : RoomPart          // a glass case covered in paint
{
    ClickButton openBtn0_Mhq, getMc0_Kpq; SceneObject mc0_Kpq; Anim anim0_Bol;

    protected override void Init()
    {
        Use(0, openBtn0_Mhq, Sponge, Sound("wipe", .3, .9, 1.5), Sound("glass.slide", 2.2), Play(anim0_Bol, Show(getMc0_Kpq)));
        Pick(1, getMc0_Kpq, mc0_Kpq, Screwdriver);
    }
}

sealed class Dovra_38_3 : RoomPart          // the large tin: a price list on a string, and a spring under the lid
{
    ClickButton getMc0, openBtn0_Kpq, openBtn1_JiuP; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, PriceList, Clue("Dovra_38_GameInfo5"));
        Use(1, openBtn0_Kpq, Screwdriver, Sound("screw", .6), Play(anim0, Show(openBtn1_JiuP)));
        Press(2, openBtn1_JiuP, Sound("spring", .1), Sound("metal.drop", 1.2), Play(anim1, Take(Disc, mc1), Hide(mc1)));
    }
}

sealed class Dovra_38_4 : RoomPart          // four open tins; an item is stuck in one of them and comes off at the seventh tap
{
    const int HoldingTaps = 6;
    const float Tilt = 7, Rise = 20, Leap = 70;

    ClickButton getMc0; SceneObject mc0; Anim aniSheet, aniPull;
    Vector2 stuck; int clickNum;

    protected override void Init()
    {
        Shown(Clue("Dovra_38_GameInfo3"));
        Unveil(10, aniSheet, "cloth");
        Unsaved(mc0);
        On(getMc0, If(() => clickNum < HoldingTaps, Sound("bubble"), Replay(aniPull), Call(Loosen)).Else(Do(0)));
        Step(0, Sound("cork"), Take(OtherHalf, mc0), Hide(mc0, getMc0));
        stuck = mc0.Position;
    }

    /// <summary>The item jumps up, paint splashes, and the rest pulls it back, but not as deep as before.</summary>
    void Loosen()
    {
        clickNum++;
        mc0.TurnTo(Tilt * clickNum, .15);
        Tween.Start(mc0, .35, () => t => mc0.Position = stuck - new Vector2(0, Rise * (clickNum - 1 + t) + Leap * MathF.Sin(t * MathF.PI)));
    }
}

sealed class Dovra_38_5 : RoomPart          // the windowsill, with the star as the catch of the window
{
    ClickButton getMc0; SceneObject mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(0, getMc0, mc0, BottlePhoto);
}

sealed class Dovra_38_6 : RoomPart          // the chest of wallpaper samples
{
    ClickButton getMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Key);
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim0, Show(getMc0)));
    }
}

sealed class Dovra_38_6_0 : RoomPart        // the wheels of the chest: the paints on the receipt, in its order
{
    ClickButton[] openBtns;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_38_GameInfo3", "Dovra_38_GameInfo4"), Clue("Dovra_38_GameInfo1")));
        Win(Wheels(openBtns, [.. receiptTins.Select(tin => tinPattern[tin])], start: [4, 4, 4, 4], clue: "Dovra_38_GameInfo1", sound: "wisk_zimu").Quiet(),
            UseUp(Receipt));
    }
}

sealed class Dovra_38_7 : RoomPart          // the round cupboard, which opens with both halves of a disc
{
    ClickButton openBtn0; Anim anim0;

    protected override void Init()
    {
        Use(0, openBtn0, Disc, Sound("piece.put", .8), Sound("wood.turn", 1), Sound("cupboard.open", 1.9), Play(anim0, Show(Goto[0]), Open<Dovra_38_7_0>()));
        Solved(2, Goto[0]);
    }
}

sealed class Dovra_38_7_0 : RoomPart        // the bottles in the cupboard, behind glass until their photo hangs there
{
    // The last four bottles have a curled tail.
    static readonly int[] places = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 14, 15, 17, 18, 20, 21, 23, 24, 13, 16, 19, 22];

    ClickButton openBtn0, openBtn1, getMc0_yhk; SceneObject hintsImg, yhkObj, hideObj; Anim anim0, aniGlass;
    JiuPingGame jiuPingGame;

    protected override void Init()
    {
        jiuPingGame = new(this, new BottleRings(places));
        Use(0, openBtn0, BottlePhoto, Show(hintsImg, openBtn1), Sound("paper.put", .5), Sound("glass.slide", .9), Play(aniGlass, Ready(jiuPingGame)));
        On(openBtn1, Read("Dovra_38_GameInfo2"));
        Host(1, jiuPingGame, Show(yhkObj), Sound("wood.slide", .3), Sound("wisk_diaoluo", 1), Play(anim0, Hide(hideObj), Show(getMc0_yhk)));
        Pick(2, getMc0_yhk, yhkObj, Card, Done());
    }
}

sealed class Dovra_38_8 : RoomPart          // the till
{
    ClickButton openBtn0_Yhk, getMc0_fp; SceneObject fpObj; Anim anim0, anim1, aniWants;

    protected override void Init()
    {
        Use(0, openBtn0_Yhk, Card, Sound("card", .6), Sound("power.up", 1), Play(anim0, Show(Goto[0]))).Else(Sound("card"), Replay(aniWants));
        Pick(1, getMc0_fp, fpObj, Receipt, AtSight(Clue("Dovra_38_GameInfo4")));
        Solved(2, Goto[0], Show(fpObj), Sound("till"), Sound("printer", .3), Play(anim1, Show(getMc0_fp)));
    }
}

sealed class Dovra_38_8_0 : RoomPart        // the windows of the till: the price of each tin
{
    ClickButton[] openBtns; Anim[] lamps;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_38_GameInfo5"), Clue("Dovra_38_GameInfo0")));
        Win(Wheels(openBtns, [.. tillTins.Select(tin => prices[tin])], clue: "Dovra_38_GameInfo0", sound: "wisk_pwd").Press(lamps).Quiet(),
            UseUp(PriceList));
    }
}
