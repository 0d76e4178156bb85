// Level 35: two shy ghosts want to see a film. Lamps, a call and the right seats win them their tickets, and the golden owls let them in.

using static Elmaq_35;
using static Elmaq_35_4;
using static Elmaq_35_6;
using static Elmaq_35_8;

sealed class Elmaq_35 : RoomPart
{
    public const int Coin = 0, WeightCard = 1, PhoneNumber = 2, Token = 3, PhoneCard = 4, Voucher = 5, Drawing = 6, Ticket = 7, OtherTicket = 8;
    public static readonly ItemPiece PillarCoin = new(Coin, 2);

    static readonly ToolItem[] Items = Table(
        Row(Coin, pieces: 2), Row(Coin, pieces: 2), Row(WeightCard, window: "tool_0"), Row(PhoneNumber, info: "item2Show"),
        Row(Token), Row(PhoneCard), Row(Voucher), Row(Drawing, info: "item6Show"), Row(Ticket, info: "item7Info"), Row(OtherTicket, info: "item8Info"));

    public const int CounterOpened = 3;

    ClickButton butClickLing0, butClickLing1, butMask; SceneObject goScarf, goScarfUp;
    Anim aniSong, aniCall, aniLingMove0, aniLingMove1, ani3; NextButton nextButton;

    protected override void Init()
    {
        Loop("projector.loop", volume: .45);
        butClickLing0.clickSnd = butClickLing1.clickSnd = "none";
        Grown(If(NoGhostPressed,
            Sound("ghosts.sing", 0, 1.7, 3.4),
            Meanwhile(Play(aniSong, Set(() => aniSong.Pose(0)), If(NoGhostPressed, Replay(aniCall))))));
        On(butMask, Sound("ghosts.giggle"), Replay(aniCall));       // the ghosts must be pressed first

        var lights = If(() => Did(0, 1), Show(Goto[..9]), Show(goScarfUp), Fade(butMask, null, .8));
        Press(0, butClickLing0, Hide(goScarf), Sound("yek35_ClickGui"), Play(aniLingMove0, lights));
        Press(1, butClickLing1, Hide(goScarf), Sound("yek35_ClickGui"), Play(aniLingMove1, lights));
        Step(CounterOpened, Sound("phone.ring", 0, 1.1), Sound("wood.slide", 1.9), Play(ani3));
        Solved(10, Goto[8], Show(nextButton));

        bool NoGhostPressed() => !Did(0) && !Did(1);
    }
}

sealed class Elmaq_35_0 : RoomPart      // the palm, with a lucky coin on its earth
{
    ClickButton GetMc0; SceneObject goItem;

    protected override void Init() => Pick(0, GetMc0, goItem, Coin);
}

sealed class Elmaq_35_1 : RoomPart      // the notice post, with a coin, a star, and the seat plan in two halves
{
    // For the drawings: the positions of the notes on the post.
    static readonly int[] noteX = [-64, 78, -70, 72], noteY = [-84, -118, 128, 92];

    ClickButton butGetItem, butClosePiao; ClickButton[] butPiaos; SceneObject goItem; Anim aniStars; Anim[] aniPiaos;
    GetStarsButtonV2 star;              // pinned down behind a flyer

    protected override void Init()
    {
        Shown(Clue("Elmaq_35_GameInfo2"));
        Pick(1, butGetItem, goItem, PillarCoin);
        Star(star, Sound("cork"), aniStars);
        var near = OneAtATime(aniPiaos, now =>
        {
            if (now >= 0) foreach (var (note, clip) in aniPiaos.Index()) clip.Order = note == now ? 1 : 0;       // above all others, also on its way back
            butClosePiao.Visible = now >= 0;
        }, isNear: true);
        foreach (var (note, button) in butPiaos.Index()) On(button, Sound("yek35_Zhi"), near.Bring(note));
        On(butClosePiao, Sound("yek35_Zhi"), near.PutBack());
        butClosePiao.clickSnd = "none";
        foreach (var button in butPiaos) button.clickSnd = "none";
    }
}

sealed class Elmaq_35_2 : RoomPart      // the weighing machine, where the ghosts find out their weight
{
    ClickButton OpenBtn0, GetMc0; SceneObject goItem; Anim anim0, aniNeedle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Coin,
            Show(goItem), Sound("coin.in", .5, .8), Sound("ghosts.giggle", 1.5), Sound("ding", 2.7), Sound("printer", 2.9), Play(anim0, Show(GetMc0)))
            .Else(Sound("scale.down"), Replay(aniNeedle));
        Pick(1, GetMc0, goItem, WeightCard);
    }
}

sealed class Elmaq_35_3 : RoomPart      // the coat lockers
{
    ClickButton butGetItem; SceneObject goItem, goItem2; Anim aniOpen0;

    protected override void Init()
    {
        // If the pictures were right before the player had the clue, the lockers open now.
        Grown(If(() => !Did(0) && CheckGameInfo("Elmaq_35_GameInfo0") && Other<Elmaq_35_3_0>().IsRight, Open<Elmaq_35_3_0>()));
        Solved(0, Goto[0], Sound("latch"), Sound("cupboard.open", .3), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, PhoneCard, Take(Token, goItem2), Hide(goItem2));
    }
}

sealed class Elmaq_35_3_0 : RoomPart    // the wheels of the lockers: the thing on each hook
{
    static readonly int[] answerValue = [2, 4, 1];

    ClickButton[] clickPassword; Anim[] aniClicks;

    public bool IsRight => Locks[0].Now.SequenceEqual(answerValue);

    protected override void Init() =>
        Win(0, Wheels(clickPassword, answerValue, clue: "Elmaq_35_GameInfo0", sound: "yek_Click_2").Press(aniClicks).Quiet(),
            UseUp(Drawing));
}

sealed class Elmaq_35_4 : RoomPart      // the telephone
{
    public const int CallOver = 1;

    ClickButton butUseItem; Anim ani0, aniSlot;

    protected override void Init()
    {
        Shown(If(() => Did(0) && !Did(CallOver), Open<Elmaq_35_4_0>()));       // the player always dials in the close-up, so that no digit gets lost on the way
        Use(0, butUseItem, PhoneCard, Sound("card", .7), Sound("beep", 1.1), Play(ani0, Show(Goto[0]), Open<Elmaq_35_4_0>()))
            .Else(Sound("phone.busy"), Replay(aniSlot));
        Step(CallOver, Hide(Goto[0]), Set(() => ani0.Pose(0)));                // the call is over, so the display goes dark
    }
}

sealed class Elmaq_35_4_0 : RoomPart    // the telephone's keys: the number on the weight card wakes the ticket counter
{
    static readonly int[] winCodes = [7, 2, 4, 0, 9];

    ClickButton[] clickButtons; ClickButton butBack, butClear; SceneObject[] showNumRenders, keyLights; Anim aniWin;

    protected override void Init()
    {
        var number = Keys(clickButtons, showNumRenders, winCodes, clue: "Elmaq_35_GameInfo1", sound: "yek35_ClickDianHua")
            .Lights(keyLights).Wrong("yek35_CuoWu").Back(butBack).Clear(butClear);
        Win(0, number,
            UseUp(PhoneNumber), Sound("yek35_MiMaTong"),
            Play(aniWin, Open<Elmaq_35>(), Do<Elmaq_35_4>(CallOver), Do<Elmaq_35_6>(ShutterUp), Do<Elmaq_35>(CounterOpened)));
    }
}

sealed class Elmaq_35_5 : RoomPart      // the game machine, which pays with a voucher
{
    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniOpen0, aniSlot;

    protected override void Init()
    {
        Use(2, butUseItem, Token, Sound("coin.in", .7), Sound("arcade.start", 1.1), Play(ani0, Show(Goto[0]))).Else(Sound("iron.knock"), Replay(aniSlot));
        Solved(0, Goto[0], Sound("disc.tray", .2), Sound("printer", .7), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Voucher);
    }
}

sealed class Elmaq_35_5_0 : RoomPart    // the machine's ring of lamps: press the one that showed a heart
{
    static readonly int[] doLightNums = [4, 6, 10];     // how many lamps flash in each round
    static readonly int[] clickNums = [3, 5, 4];        // after this many presses on lamps that flashed, the player wins the round anyway

    HeartLampGame game;

    protected override void Init()
    {
        game = new(this, doLightNums, clickNums);
        Grown(After(1.6, Call(() => game.ResetAll(false))));      // the player sees the first round from its beginning
        Host(0, game);
    }
}

sealed class Elmaq_35_6 : RoomPart      // the ticket counter, with its bat
{
    public const int ShutterUp = 10;

    ClickButton butGetItem, butGetItem2, butUseItem, shutter; SceneObject goItem, goItem2, goPlan; Anim aniGet, aniOpen0, aniOpen1, aniBat;

    protected override void Init()
    {
        On(butGetItem, Clue("Elmaq_35_GameInfo0"), Do(1));
        Step(1, Hide(butGetItem), Sound("yek35_Zhi"), Play(aniGet, Take(Drawing, goItem), Hide(goItem)));
        Step(ShutterUp, Hide(shutter), Show(butUseItem));
        Use(0, butUseItem, Voucher, Show(goPlan), Sound("paper.put", .6), Sound("punch", 1.3), Sound("yek35_Zhi", 1.9), Play(aniOpen0, Show(Goto[0])))
            .Else(Sound("bat.chirps"), Replay(aniBat));
        Solved(11, Goto[0], Show(goItem2), Sound("printer", .3, .9), Play(aniOpen1, Show(butGetItem2)));
        Pick(12, butGetItem2, goItem2, Ticket, Take(OtherTicket, goItem2), Clue("Elmaq_35_GameInfo3"));
    }

    /// <summary>The bat gives the plan back and shakes his head: nobody can see the film from these seats.</summary>
    public void ShakeHead() => Run([Sound("bat.chirps"), Replay(aniBat)]);
}

sealed class Elmaq_35_6_0 : RoomPart    // the seat plan: mark the two seats that have a heart on the torn plan
{
    const int SeatsInRow = 6;
    static readonly int[] heartSeats = [14, 15];

    ClickButton[] buttons; SceneObject[] goCha; SceneObject goHearts; Anim aniBi, aniWrong;

    protected override void Init()
    {
        Shown(Sound("yek35_Zhi"));
        foreach (var seat in buttons) On(seat, Call(() => aniBi.Position = seat.Position), Replay(aniBi));
        var plan = Keys(buttons, [], heartSeats, clue: "Elmaq_35_GameInfo2", sound: "pen").Lights(goCha).AnyOrder().Wrong(aniWrong, "yek35_Zhi").MayBeGuessed();
        plan.Refused += () => Run([Close(), Call(Other<Elmaq_35_6>().ShakeHead)]);
        Win(0, plan, Show(goHearts), Hide(buttons));
    }
}

sealed class Elmaq_35_7 : RoomPart      // the wall clock, which must show when the film begins. Each ticket shows one hand
{
    static readonly int[] endPassWord = [19, 8];        // the long hand, the short one

    ClickButton[] clickBtns; Anim aniStrike;

    protected override void Init() =>
        Win(0, Dials(clickBtns, positions: 24, endPassWord, clue: "Elmaq_35_GameInfo3", sound: "sarn_chilun0").Quiet(),
            Sound("yek35_Zhong"), Play(aniStrike, Close(), Do<Elmaq_35_8>(OwlsAwake)));
}

sealed class Elmaq_35_8 : RoomPart      // the gate: two owls wake when the film begins, and each takes a ticket
{
    public const int OwlsAwake = 1;

    ClickButton butUseItem, rope; SceneObject goShow0; Anim ani0, ani02, aniAwake;

    protected override void Init()
    {
        Step(OwlsAwake, Hide(rope), Show(goShow0, butUseItem), Sound("yek35_Zhong", 3.8));      // the clock strikes again
        // Both tickets go, whichever the player uses.
        On(butUseItem, Needs(Ticket, Needs(OtherTicket, Sound("owl"), Replay(aniAwake)), UseUp(Ticket), Do(0)), UseUp(OtherTicket), Do(0));
        Step(0, Hide(butUseItem), Sound("punch", .9, 1.2), Play(ani0, Sound("curtain"), Play(ani02)), Done());
    }
}

sealed class Elmaq_35_tool_0 : RoomPart // the weight card, with a phone number on its back; once turned, it stays in view until the player puts it away
{
    ClickButton butOpen0, butPut; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Press(0, butOpen0, Clue("Elmaq_35_GameInfo1"), UseUp(WeightCard), Sound("card"), Play(aniOpen0, Show(butPut)), UntilLeft(Take(PhoneNumber, goItem)));
        On(butPut, Close());
    }
}
