// Level 12: a magpie lets guests out only for something shiny.
// A lever wins a coin, the coin buys a counter, the counters win a ticket, and the magpie's dominoes fall.

using static Elmaq_12;
using static Elmaq_12_1;
using static Elmaq_12_1_0;

sealed class Elmaq_12 : RoomPart
{
    public const int Ticket = 0, Card = 1, SignStrip = 2, Counter = 3, Lever = 5, Coin = 6;
    public static readonly ItemPiece DrawerCounter = new(Counter, 2);

    static readonly ToolItem[] Items = Table(
        Row(Ticket), Row(Card), Row(SignStrip, info: "item2Show"), Row(Counter, pieces: 2), Row(Counter, pieces: 2), Row(Lever), Row(Coin));

    public const int GateOpened = 0;

    Anim anim0, aniBird; NextButton next;

    protected override void Init() =>
        Step(GateOpened,
            Hide(Goto[7]), Sound("wisk_12_kaimen"), Sound("magpie"), Sound("dominoes.fall", .4), Replay(aniBird), Meanwhile(Play(anim0, Show(next))));
}

sealed class Elmaq_12_0 : RoomPart      // the magpie's nest in a top hat
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;
    GetStarsButtonV2 star;              // among all the shiny things

    protected override void Init()
    {
        Shown(Clue("Elmaq_12_Mask0"));
        Pick(0, GetMc0, Mc0, Lever);
        Pick(1, GetMc1, Mc1, Card);
    }
}

sealed class Elmaq_12_1 : RoomPart      // the machine with three reels, whose lever is missing
{
    public const int CoinWon = 2;

    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1, aniReels;

    protected override void Init()
    {
        Use(0, OpenBtn0, Lever, Sound("lock.click"), Sound("gears", .5), Play(anim0, Enable(Goto[0]), Open<Elmaq_12_1_0>(), Do<Elmaq_12_1_0>(ReelsSpun)))
            .Else(Sound("iron.knock"), Replay(aniReels));
        Step(CoinWon, Sound("coin", .3), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Coin);
    }
}

sealed class Elmaq_12_1_0 : RoomPart    // the machine's reels, which always stop at the same signs
{
    public static readonly int[] reelStops = [1, 2, 0];    // spoon, button, ring

    public const int ReelsSpun = 0;

    Anim[] anims;

    protected override void Init()
    {
        Shown(Clue("Elmaq_12_Mask1"));
        Step(ReelsSpun,
            Sound("reels.run"), Sound("wisk_12_laohuji", 4.9), Meanwhile(Play(anims[0]), Play(anims[1])),
            Play(anims[2], After(.7, Close(), Do<Elmaq_12_1>(CoinWon))));
    }
}

sealed class Elmaq_12_2 : RoomPart      // a little window that takes coins. In the end, its shutter shows the hats of the guests in the order of their dominoes
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject Mc0; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("cupboard.open"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Coin, Sound("coin.in", .2), Sound("wood.slide", .8), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Counter, Clue("Elmaq_12_Mask2"), Sound("shutter"), Play(anim2));
    }
}

sealed class Elmaq_12_3 : RoomPart      // a picture of four guests: a tap on a guest shows or hides his domino
{
    static readonly int[] guestHats = [3, 1, 0, 2];
    static readonly int[] stoneTop = [1, 2, 4, 6, 5, 3], stoneFoot = [3, 2, 0, 5, 1, 4];    // the halves of six dominoes; the first four belong to the guests

    ClickButton[] guests; Anim[] aniGuests; Anim anim0, aniPeek;

    protected override void Init()
    {
        Unveil(0, anim0, "curtain");
        Shown(Clue("Elmaq_12_Mask3"));
        Grown(Replay(aniPeek));
        foreach (var (i, guest) in guests.Index())
        {
            Step(1 + i, Toggle(aniGuests[i]));
            On(guest, Sound("wood.tap"), Do(1 + i));
        }
    }
}

sealed class Elmaq_12_4 : RoomPart      // the narrow table, whose drawer is locked by four small windows
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, DrawerCounter);
    }
}

sealed class Elmaq_12_4_0 : RoomPart    // the windows: for each hat, the domino of the guest who wears it
{
    static readonly int[] tarDominoIndex = [3, 2, 0, 1], firstDominoIndex = [5, 5, 5, 5];

    ClickButton[] baseButtons;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_12_Mask2", "Elmaq_12_Mask3"), Clue("Elmaq_12_GameInfo0")));
        Win(Wheels(baseButtons, tarDominoIndex, firstDominoIndex, clue: "Elmaq_12_GameInfo0", sound: "wisk_12_mima").Quiet());
    }
}

sealed class Elmaq_12_5 : RoomPart      // the round table: nine counters, and every line must make fifteen
{
    static readonly int[] lostNumbers = [2, 9];
    static readonly int[] numberStart = [0, 1, 2, 4, 3, 5, 6, 7, 8];    // the place of each number, row by row

    ClickButton OpenBtn0, GetMc0; SceneObject[] chips; SceneObject Mc0; Anim anim0, anim1; NumberChipGame chipGame;

    protected override void Init()
    {
        chipGame = new(this, numberStart, "Elmaq_12_Mask4");
        SceneObject[] laid = [.. lostNumbers.Select(number => chips[number - 1])];
        Use(0, OpenBtn0, Counter, Sound("wisk_12_chouma", .2, .5), Play(anim0, Show(laid), Hide(anim0), Ready(chipGame)));
        Host(1, chipGame, Clue("Elmaq_12_Mask4", () => chipGame.Rows), Sound("box.open", .2), Sound("printer", .8), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Ticket);
    }
}

sealed class Elmaq_12_6 : RoomPart      // three gates of dominoes. A marble rolls over them when they match the reels
{
    // The place of each ring, spoon and button, gate by gate. Two stones stand in a gate, and the third lies on them.
    static readonly int[] gateStart = [1, 3, 5, 4, 6, 8, 0, 2, 7];

    ClickButton GetMc0; SceneObject Mc0; Anim anim0; StoneGateGame gates;

    protected override void Init()
    {
        gates = new(this, gateStart, Elmaq_12_1_0.reelStops) { Asks = Asks.Never };
        Host(0, gates, Sound("ball.roll"), Sound("ding", 2), Sound("drawer.open", 2.3), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, SignStrip, AtSight(Clue("Elmaq_12_GameInfo2")));
    }
}

sealed class Elmaq_12_7 : RoomPart      // the desk of the gate: card, ticket and six signs each light a lamp
{
    static readonly int[] tarImgIndex = [4, 1, 5, 0, 3, 2];
    static readonly int[] strewn = [3, 0, 4, 2, 1];         // the paper shows each pair of neighbours as a domino, in this order

    ClickButton OpenBtn0, OpenBtn1; ClickButton[] baseButtons; SceneObject[] allShowImgs, showLights1, showLights2, keyLights; Anim anim0, anim1, aniBird;

    protected override void Init()
    {
        Use(0, OpenBtn0, Card, Sound("card"), Sound("magpie", .4), Replay(aniBird), Play(anim0, Light(0))).Else(Sound("magpie"), Replay(aniBird));
        Use(1, OpenBtn1, Ticket, Sound("punch"), Sound("magpie", .4), Replay(aniBird), Play(anim1, Light(1))).Else(Sound("magpie"), Replay(aniBird));
        var signs = Keys(baseButtons, allShowImgs, tarImgIndex, clue: "Elmaq_12_GameInfo2", sound: "wisk_12_shurumima")
            .Lights(keyLights).Wrong("wisk_Error").EitherWay();
        Win(2, signs, [UseUp(SignStrip), .. Light(2)]);
    }

    Effect[] Light(int lamp) =>
        [Hide(showLights1[lamp]), Show(showLights2[lamp]), Sound("wisk_Di"), If(() => Did(0, 1, 2), After(.6, Close(), Do<Elmaq_12>(GateOpened)))];
}
