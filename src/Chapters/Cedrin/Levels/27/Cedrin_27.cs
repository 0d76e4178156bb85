// Level 27: the old glow-worm has gone out. Five flower juices light him again, and he gives the player the pedal of his press.
// New juice lights all lamps, and a cork rocket lifts the cover from the key.

using static Cedrin_27;
using static Cedrin_27_2;

sealed class Cedrin_27 : RoomPart           // a juice house in a barrel, with a round lid as the way out
{
    public const int Juice = 0, Pedal = 1, Bottle = 2, Switch = 3, Key = 4, Card = 5, Cloudy = 6, Handle = 7;

    // The cloudy bottle comes out of the game, after a wrong mixture.
    static readonly ToolItem[] Items = Table(
        Row(Juice), Row(Pedal), Row(Bottle), Row(Switch), Row(Key), Row(Card, info: "item5Show"), Row(Cloudy, given: 0), Row(Handle));

    public static readonly int[] juiceOrder = [2, 0, 3, 1, 4];          // from the bottom up: 0 poppy, 1 bluebell, 2 tulip, 3 starflower, 4 thistle
    public static readonly int[] blossomsAtFirst = [3, 0, 4, 2, 1];     // their sockets. Swapping neighbours again and again must not light them all

    public const int BottleFilled = 9;

    ClickButton litLamp; Anim kaimen, aniStar, aniLamp; GetStarsButtonV2 star; NextButton nextTo;

    protected override void Init()
    {
        Solved(7, Goto[6], Sound("pvr_kaimen"), Play(kaimen, Show(nextTo)));
        Step(BottleFilled, Hide(Goto[4]), Show(Goto[5]));
        Star(star, Sound("lamp.coughs"), aniStar);
        Answers(litLamp, aniLamp, "glass.clink");       // it coughs only while it is dark
    }
}

sealed class Cedrin_27_0 : RoomPart         // the glow-worm, who needs a glass of juice and has the pedal
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject jiaotaban; Anim duihuakuang, duihuakuang_no, geitaban, aniSigh;

    protected override void Init()
    {
        Effect[] gives =
        [
            Needs(Juice,
                Needs(Cloudy, Sound("worm.sighs"), Replay(aniSigh)),
                Sound("worm.hiccups", .7, 1.3), Replay(duihuakuang_no), Do<Cedrin_27_2>(Away, 0), Do<Cedrin_27_2>(GlassBack)),
            Do(1),
        ];
        Press(0, openBtn0,
            Sound("worm.sighs"), Clue("Cedrin_27_GameInfo2"), Finish(0), Finish(1, actions: 1),
            Play(duihuakuang, Show(openBtn1), If(() => InHand(Juice) || InHand(Cloudy), gives)));
        On(openBtn1, gives);
        Step(1, Hide(openBtn1), UseUp(Card), Finish(1), Sound("cedrin_27_yes", 1), Sound("shine", 1.3), Play(geitaban, Show(getMc0)));
        Pick(3, getMc0, jiaotaban, Pedal);
    }

    /// <summary>The player gives him whichever glass was mixed last.</summary>
    [HintMethod]
    Gesture? TipUseWine(int _) => new[] { Juice, Cloudy }.Where(Has).Select(glass => new Gesture(openBtn1) { With = glass }).FirstOrDefault();
}

sealed class Cedrin_27_1 : RoomPart         // the shelf: a card, the handle of a tap, and the key under its cover
{
    ClickButton getMc0; SceneObject mc0, mc1;

    protected override void Init() => Pick(0, getMc0, mc0, Card, Take(Handle, mc1), Hide(mc1), Clue("Cedrin_27_GameInfo0"));
}

sealed class Cedrin_27_1_0 : RoomPart       // a cork rocket, tied to the cover
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject key, switchIn; Anim aniSwitch, aniRocket, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Switch, Sound("lock.click"), Show(switchIn, openBtn1)).Else(Sound("glass.tap"), Replay(aniLack));
        Press(1, openBtn1, Sound("switch.big"), Play(aniSwitch, Show(openBtn2)));
        Press(2, openBtn2, Sound("cork.flies"), Play(aniRocket, Show(getMc0)));
        Pick(3, getMc0, key, Key);
    }
}

sealed class Cedrin_27_2 : RoomPart         // five casks with one handle for all their taps
{
    public const int Away = 1;              // 1 when the glass with a wrong mixture was taken out, and 0 when it is back
    public const int GlassBack = 4;         // leads hints here again

    ClickButton openBtn0, shelf; SceneObject shuiLongtou0, glass; Anim aniLack, aniEmpties; FlowerJuices game;

    protected override void Init()
    {
        game = new(this, juiceOrder, () => Run([Take(Cloudy, glass), Finish(1), Do(Away, 1)])) { Asks = Asks.Never };
        Step(Away, away => game.SetAway(away == 1));
        Use(2, openBtn0, Handle, Sound("lock.click"), Show(shuiLongtou0), Finish(0), Ready(game)).Else(Sound("cask.gurgles"), Replay(aniLack));
        Step(GlassBack, Finish(1, actions: 0));
        On(shelf, Needs(Cloudy, Refuse(), Sound("wood.tap")), Sound("glass.clink"), Sound("water.pour", .3), Do(Away, 0), Replay(aniEmpties), Do(GlassBack));
        Host(0, game, If(() => Has(Cloudy), UseUp(Cloudy)), Take(Juice, glass), Hide(glass), Finish(1));
    }
}

sealed class Cedrin_27_3 : RoomPart         // the basket
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Bottle);
}

sealed class Cedrin_27_4 : RoomPart         // the press: it needs a bottle, a pedal, and then five turns
{
    ClickButton openBtn0, openBtn1, jam; SceneObject pedal; Anim aniBottle, aniFull, aniTread, aniLackBottle, aniLackPedal; JuiceCrank game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Shown(Clue("Cedrin_27_GameInfo1"));
        Use(0, openBtn0, Bottle, Sound("glass.clink", .5), Play(aniBottle, If(() => Did(0, 1), Ready(game)))).Else(Sound("glass.tap"), Replay(aniLackBottle));
        Use(1, openBtn1, Pedal, Sound("metal.drop"), Show(pedal), If(() => Did(0, 1), Ready(game))).Else(Sound("wood.tap"), Replay(aniLackPedal));
        // The crank is stuck until both are in place.
        On(jam, Sound("chain"), Replay(aniTread), If(() => !Did(0), Replay(aniLackBottle)), If(() => !Did(1), Replay(aniLackPedal)));
        Host(2, game, Sound("water.pour"), Sound("zap", 1), Play(aniFull, Do<Cedrin_27>(BottleFilled), Open<Cedrin_27_5>()));
    }
}

sealed class Cedrin_27_5 : RoomPart         // the pipes of the press: five glass blossoms in the wrong sockets, each socket under the pattern of a juice
{
    ClickButton getMc0; SceneObject mc0; Anim aniPower, aniSwitch; OnClickObjChange game;

    protected override void Init()
    {
        game = new(this, blossomsAtFirst);
        FirstSeen(2, Sound("power.up"), Meanwhile(Play(aniPower)), Ready(game));
        Host(0, game, Sound("cedrin_27_hao"), Play(aniSwitch, Enable(getMc0)));
        Pick(1, getMc0, mc0, Switch);
    }
}

sealed class Cedrin_27_6 : RoomPart         // the lock of the lid
{
    ClickButton openBtn0; Anim kaimen, aniStuck;

    protected override void Init() => Use(0, openBtn0, Key, Sound("lock.open", .8), Play(kaimen)).Else(Sound("door.stuck"), Replay(aniStuck));
}
