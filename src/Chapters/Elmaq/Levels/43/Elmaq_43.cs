// Level 43: the raccoon has fled through the fan. The player silences his alarm, jams the fan with his umbrella, and follows him into the morning.

using static Elmaq_43;
using static Elmaq_43_3;

sealed class Elmaq_43 : RoomPart
{
    public const int Flashlight = 0, Cable = 1, KeyRing = 2, Battery = 3, Crank = 4, Bulb = 5, Umbrella = 6,
        Letter = 7, LetterOpener = 8, OpenLetter = 9, Pliers = 10, LitFlashlight = 11;

    static readonly ToolItem[] Items = Table(
        Row(Flashlight, window: "tool_0"), Row(Cable), Row(KeyRing), Row(Battery), Row(Crank), Row(Bulb), Row(Umbrella),
        Row(Letter, window: "tool_1"), Row(LetterOpener), Row(OpenLetter, info: "item9Show"), Row(Pliers), Row(LitFlashlight));

    public const int AlarmRings = 1, AlarmDark = 5, AlarmSilenced = 19, RaysGone = 20;

    Loop alarm = null!;     // can be heard all over the level, but softer in the close-ups

    ClickButton watch; SceneObject rays, eyes, goRing; Anim aniTail, aniSnap;

    protected override void Init()
    {
        alarm = Loop("treasurebell.loop", 0);
        FirstSeen(21, Sound("whoosh", .5), Meanwhile(Play(aniTail)));
        On(watch, CantDo(), Sound("watchdogs.snap"), Replay(aniSnap));      // the watchdogs let nobody through
        Shown(Rings(.8));

        Step(RaysGone, Hide(rays));
        Step(AlarmRings, Show(goRing, Goto[1]), Volume(alarm, .8));
        Step(AlarmDark, Hide(goRing));
        Step(AlarmSilenced, Hide(watch, eyes), Show(Goto[2..6]), Show(Goto[7..]), Volume(alarm, 0, .4));
        Solved(0, Goto[5], Show(Goto[6]));
    }

    /// <summary>Sets the volume of the alarm, if it rings at all.</summary>
    public Effect Rings(double volume) => If(() => Did(AlarmRings) && !Did(AlarmSilenced), Volume(alarm, volume, .3));
}

sealed class Elmaq_43_0 : RoomPart      // the raccoon's toolbox, whose lid sets off the alarm
{
    ClickButton clickButton, butGetItem, butGetItem1; SceneObject goItem, goItem1; Anim aniOpen;

    protected override void Init()
    {
        Shown(Other<Elmaq_43>().Rings(.3));
        Press(0, clickButton,
            Do<Elmaq_43>(RaysGone), Sound("latch"), Sound("box.open", .3), Play(aniOpen, Enable(butGetItem, butGetItem1), Close(), Do<Elmaq_43>(AlarmRings)));
        Pick(1, butGetItem, goItem, Pliers);
        Pick(11, butGetItem1, goItem1, Cable);
    }
}

sealed class Elmaq_43_1 : RoomPart      // the alarm box, with wires in front of two poles
{
    ClickButton butUseItem; Anim ani0, ani01, aniBell;

    protected override void Init()
    {
        var hum = Loop("yek43_DainLiu", 0);
        Shown(Other<Elmaq_43>().Rings(.3));
        Use(0, butUseItem, Pliers, Sound("scissors", .3, 1, 1.7), Sound("spark", 2.3), Meanwhile(Play(ani0, Do<Elmaq_43>(AlarmDark))));
        Use(1, butUseItem, Cable, Sound("lock.click", .5), Sound("zap", .8), Volume(hum, .3, .8), Meanwhile(Play(ani01, Do<Elmaq_43>(AlarmSilenced))))
            .Else(Sound("bell"), Replay(aniBell));
    }
}

sealed class Elmaq_43_2 : RoomPart      // the guard's locker and his bag
{
    ClickButton butOpen0, butGetItem, clickButton; SceneObject goItem; Anim aniOpen0, aniOpen;

    protected override void Init()
    {
        Press(1, butOpen0, Sound("cupboard.open"), Play(aniOpen0, Show(butGetItem)));
        Pick(11, butGetItem, goItem, KeyRing);
        Step(2, Toggle(aniOpen));
        On(clickButton, Sound("cloth"), Do(2), Clue("Elmaq_43_GameInfo2_0"));
    }
}

sealed class Elmaq_43_3 : RoomPart      // the catalogue's desk, whose lamp has no bulb
{
    public const int DrawerOpened = 1;

    ClickButton butGetItem, butUseItem; SceneObject goItem; Anim aniOpen0, ani0, aniShade;

    protected override void Init()
    {
        Step(DrawerOpened, Hide(Goto[1]), Sound("drawer.open"), Play(aniOpen0, Show(butGetItem)));
        Pick(11, butGetItem, goItem, Bulb);
        Use(0, butUseItem, Bulb, Sound("wood.turn", .5), Sound("lamp.on", 1.2), Play(ani0, Show(Goto[0]))).Else(Sound("glass.tap"), Replay(aniShade));
    }
}

sealed class Elmaq_43_3_0 : RoomPart    // the desk's lit plate: one row for the ticket's number, one for the letter's
{
    static readonly int[] answerPassword = [7, 2, 8, 6, 9], answerPassword1 = [7, 0, 4, 9, 5];

    ClickButton[] numberClickButton, butInput; ClickButton backClickButton; SceneObject[] passwordPosition, goLiang, goWin;
    SceneObject tranCursor, goMiMa, goBiaoGe; Anim aniPlayOne, aniLost;

    protected override void Init()
    {
        FirstSeen(0, Sound("lamp.on", .2, .6), Meanwhile(Play(aniPlayOne)));
        Shown(If(() => CheckGameInfo("Elmaq_43_GameInfo2_0", "Elmaq_43_GameInfo2_1"), Clue("Elmaq_43_GameInfo2")));
        var numbers = new NumberRowsLock(this, numberClickButton, goLiang, butInput, passwordPosition, tranCursor, backClickButton, confirm: null, aniLost,
            [answerPassword, answerPassword1], clue: "Elmaq_43_GameInfo2", right: goWin);
        Win(1, numbers, UseUp(OpenLetter), Clue("Elmaq_43_GameInfo1"), Sound("paper.put", .3), Meanwhile(Fade(goMiMa, goBiaoGe, 1.2)));
    }
}

sealed class Elmaq_43_3_1 : RoomPart    // the drawer's keyhole: only one of the guard's keys has its shape
{
    const int RightKey = 3;
    static readonly int[] keyHeads = [3, 2, 7, 4, 8];       // heart, star, moon, clover, crown

    ClickButton butUseItem; ClickButton[] clickButton; SceneObject goItemShow; Anim[] aniKeys; Anim aniPlate;

    protected override void Init()
    {
        Use(0, butUseItem, KeyRing, Sound("key.take"), Show(goItemShow), Show(clickButton)).Else(Sound("lock.click"), Replay(aniPlate));
        foreach (var (key, button) in clickButton.Index())
        {
            button.clickSnd = "none";
            if (key == RightKey)
                On(button, Hide(clickButton), Sound("key.in", .6), Sound("key.turn", 1), Play(aniKeys[key], Close(), Do<Elmaq_43_3>(DrawerOpened)));
            else On(button, Sound("key.in", .6), Sound("lock.click", .9, 1.1), Play(aniKeys[key], Call(() => aniKeys[key].Pose(0))));
        }
    }
}

sealed class Elmaq_43_4 : RoomPart      // the bronze chest, whose crank wakes the birds on the lid
{
    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniWin, aniBirds;

    protected override void Init()
    {
        Use(0, butUseItem, Crank, Sound("key.in", .3), Sound("clockwork", .7, 1.6), Sound("bird", 2.7), Play(ani0, Show(Goto[0]), Open<Elmaq_43_4_0>()))
            .Else(Sound("iron.knock"), Replay(aniBirds));
        Solved(1, Goto[0], Clue("Elmaq_43_GameInfo0"), Sound("latch"), Sound("iron.door", .2), Play(aniWin, Show(butGetItem)));
        Pick(2, butGetItem, goItem, Flashlight);
    }
}

sealed class Elmaq_43_4_0 : RoomPart    // the chest's lock: each bird must look the same way as the one on the lid that sits on its colour
{
    static readonly int[] endPassWord = [3, 6, 1, 4];
    static readonly int[] lidBirds = [2, 3, 1, 0];      // for the drawings: the order of the birds on the lid

    ClickButton[] clickBtns;

    protected override void Init()
    {
        Grown(SolveThis());
        Win(Dials(clickBtns, positions: 8, endPassWord, sound: "sarn_chilun0").Quiet(), Sound("birds.away"));
    }
}

sealed class Elmaq_43_5 : RoomPart      // the show case behind its dark plate
{
    Anim aniWin;

    protected override void Init() => Solved(1, Goto[0], Sound("glass.slide", .2, .8), Play(aniWin));
}

sealed class Elmaq_43_5_0 : RoomPart    // the plate: a toy mouse on rails that only the flashlight shows
{
    // For each point, five to a row: 1 if a rail leads to the right, 2 if one leads down, 3 for both.
    static readonly int[] mouseRails = [0, 1, 2, 1, 2, 1, 2, 1, 1, 2, 0, 3, 3, 1, 0, 3, 2, 1, 2, 0, 2, 1, 0, 1, 2, 1, 1, 1, 1, 0];
    static readonly int[] cheeseAt = [20, 23, 4, 6];
    const int mouseStart = 27;
    const double GlowSeconds = .3, LookSeconds = 1.5;

    ClickButton butUseItem, torch; SceneObject rails; Anim aniShiver; LineClickMoveGame_43 gameBase;

    protected override void Init()
    {
        gameBase = new(this, new(mouseRails, cheeseAt, mouseStart));
        Use(0, butUseItem, LitFlashlight, Sound("switch"), Show(torch, rails), Call(() => Shine(1).Then(() => Shine(0).Delay(LookSeconds))), Ready(gameBase))
            .Else(Sound("mouse"), Replay(aniShiver));
        Host(gameBase);
        Unsaved(rails);
        rails.Alpha = 0;
        torch.onDown += () =>
        {
            Shine(1);
            torch.WhenLetGo(() => Shine(0));
        };
    }

    public override void PassGame()
    {
        Shine(1);
        base.PassGame();
    }

    /// <summary>The light lasts only while the player holds the flashlight, so that driving the mouse means remembering the rails.</summary>
    Tween Shine(float light)
    {
        rails.StopTweens();
        return rails.FadeTo(light, GlowSeconds);
    }
}

sealed class Elmaq_43_6() : _Template_PickupItem(Umbrella);     // the open show case, with the raccoon's umbrella

sealed class Elmaq_43_7 : RoomPart      // the fan behind its grating, through which the raccoon has fled
{
    ClickButton butOpen0, butUseItem, butNext; SceneObject whirl; Anim aniOpen, ani0, aniDraught;

    protected override void Init()
    {
        var fan = Loop("yek43_FengShan", .6);
        Press(1, butOpen0, Sound("yek43_DaKai_2"), Sound("iron.cover", 1.1), Play(aniOpen, Show(butUseItem)));
        Use(0, butUseItem, Umbrella,
            Hide(whirl), Sound("iron.knock", .7, .9, 1.1), Volume(fan, 0, 1.2), Sound("gate.open", 1.8), Sound("hurray", 3),
            Meanwhile(Play(ani0, Show(butNext))))
            .Else(Sound("whoosh"), Replay(aniDraught));
        On(butNext, EndLevel());
    }
}

sealed class Elmaq_43_8 : RoomPart      // the cabinet: four doors over two safes
{
    ClickButton[] butOpens; ClickButton butGetItem, butGetItem1, butGetItem11, butGetItem111;
    SceneObject goItem, goItem1, goItem11, goItem111; Anim[] aniOpens; Anim aniOpen0, aniOpen01;
    GetStarsButtonV2 star;              // on one of the two empty shelves

    protected override void Init()
    {
        foreach (var (door, button) in butOpens.Index())
        {
            Step(20 + door, Toggle(aniOpens[door]));
            On(button, If(() => !aniOpens[door].IsPlaying, Sound("cupboard.open"), Do(20 + door)));     // a double click doesn't shut the door again
        }
        Pick(1, butGetItem, goItem, Letter);
        Pick(11, butGetItem1, goItem1, LetterOpener);
        Solved(2, Goto[0], Sound("safe.open"), Play(aniOpen0, Show(butGetItem11)));
        Solved(3, Goto[1], Sound("safe.open"), Play(aniOpen01, Show(butGetItem111)));
        Pick(12, butGetItem11, goItem11, Crank);
        Pick(13, butGetItem111, goItem111, Battery);
    }
}

sealed class Elmaq_43_8_0 : RoomPart    // the safe with the crank: its number is on the lit plate
{
    static readonly int[] crankPassword = [2, 9, 6, 3];

    ClickButton[] numberClickButton; SceneObject[] passwordPosition, goLiang;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, crankPassword, clue: "Elmaq_43_GameInfo1", sound: "yek_Click").Lights(goLiang).Wrong("yek_MiMaCuoWu"));
}

sealed class Elmaq_43_8_1 : RoomPart    // the safe with the battery: half of its number is on the plate, half in the chest's lid
{
    static readonly int[] batteryPassword = [8, 1, 5, 4];

    ClickButton[] numberClickButton; SceneObject[] passwordPosition, goLiang;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, batteryPassword, clue: "Elmaq_43_GameInfo0", sound: "yek_Click").Lights(goLiang).Wrong("yek_MiMaCuoWu"));
}

sealed class Elmaq_43_tool_0() : _Template_ToolWin(Flashlight, Battery, LitFlashlight);     // the flashlight, which needs a battery

sealed class Elmaq_43_tool_1 : RoomPart // the raccoon's letter
{
    ClickButton openBtn0; SceneObject goItem; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, LetterOpener,
            UseUp(Letter), Clue("Elmaq_43_GameInfo2_1"), Sound("paper.tear", .5), Sound("paper.put", 1.3), Play(anim0, Take(OpenLetter, goItem), Close()))
            .Else(Refuse(), Sound("paper.put"));
}
