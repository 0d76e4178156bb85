// Level 23: the stars of a planetarium are out.
// Completed constellations wake the control desk, a lit sun drives the planet machine, and the planets in its order open the dome.

using static Dovra_23;

sealed class Dovra_23 : RoomPart            // the planetarium under its black dome
{
    public const int Sun = 0, Battery = 1, Badge = 3, Lever = 4, LitSun = 5;
    public static readonly ItemPiece OtherBattery = new(Battery, 2);

    static readonly ToolItem[] Items = Table(Row(Sun, window: "tool_0"), Row(Battery, pieces: 2), Row(Battery, pieces: 2), Row(Badge), Row(Lever), Row(LitSun));

    public const int LockerOpened = 0;

    Anim aniLocker, aniDome; NextButton nextButton;

    protected override void Init()
    {
        Step(LockerOpened, Sound("beeps", .1, .9), Sound("cupboard.open", 1.7), Meanwhile(Play(aniLocker, Show(Goto[3]))));
        Solved(1, Goto[7], Sound("gate.open"), Sound("shine", 1.6), Meanwhile(Play(aniDome, Show(nextButton))));
    }
}

sealed class Dovra_23_0 : RoomPart          // the control desk: first a keypad, then three big buttons for a sky map and two clues
{
    static readonly int[] skyDigits = [1, 7, 9, 2];         // of fish, crown, kite and cup
    static readonly int[] deskFigures = [3, 0, 2, 1];       // the same four figures over the windows of the keypad
    static readonly int[] screenHelmets = [1, 2, 0];        // the astronauts of the ticket machine in the order of the screen

    // The place of each tile beside the map.
    static readonly int[] tileStart = [13, 6, 20, 1, 17, 10, 23, 4, 15, 8, 0, 19, 11, 22, 3, 14, 7, 18, 2, 21, 9, 16, 5, 12];

    ClickButton GetMc0; SceneObject mc0;
    ClickButton[] numberClickButton; SceneObject[] passwordPosition; ClickButton backClickButton; SceneObject[] goLiang;
    SceneObject goMiMa, goAnNiu, goPingTu, goPlate, goLuanMa; SceneObject[] anNiuLight;
    ClickButton butAnNiu1, butAnNiu2, butAnNiu3, butClosePingTu; Anim aniWake, aniBear, aniStarfall, aniFlicker;
    GameTieTu_11_2_0 gameBase;

    protected override void Init()
    {
        gameBase = new(this) { Asks = Asks.Never };
        Pick(0, GetMc0, mc0, Badge);
        int[] deskDigits = [.. deskFigures.Select(figure => skyDigits[figure])];
        Win(1, Keys(numberClickButton, passwordPosition, deskDigits, clue: "Dovra_23_GameInfo0").Lights(goLiang).Back(backClickButton),
            Sound("power.up"), Play(aniWake, Hide(goMiMa), Show(goAnNiu)));
        Start(Hide(goPingTu, goPlate, goLuanMa), Hide(anNiuLight));
        On(butAnNiu1, [.. Dark, Sound("switch"), Hide(goAnNiu), Show(goPingTu), Finish(2, actions: 1), Ready(gameBase)]);
        On(butClosePingTu, [.. Buttons, Finish(2, actions: 0)]);
        Host(2, gameBase, Finish(2), Disable(butAnNiu1), Sound("shine", .2), Play(aniBear, [.. Buttons, Close(), Do<Dovra_23>(LockerOpened)]));
        On(butAnNiu2,
            [.. Dark, Sound("switch"), Sound("appear", .3), FromStart(aniStarfall), Show(anNiuLight[1], goPlate), Clue("Dovra_23_GameInfo1"), Finish(3)]);
        On(butAnNiu3,
            [.. Dark, Sound("switch"), Sound("static", .3), FromStart(aniFlicker), Show(anNiuLight[2], goLuanMa), Clue("Dovra_23_GameInfo2"), Finish(4)]);
        Hidden([.. Dark, If(() => goPingTu.Visible, Buttons)]);
        Shown(If(() => !Did(2), Finish(2, actions: 0)));
        Unsaved(goPingTu, goAnNiu);
    }

    static Effect FromStart(Anim show) => Set(() => show.Time = 0);      // so that the player sees the first sign first
    Effect[] Buttons => [Hide(goPingTu), Show(goAnNiu)];
    Effect[] Dark => [Hide(anNiuLight), Hide(goPlate, goLuanMa)];
}

sealed class Dovra_23_1 : RoomPart          // the tall cabinet
{
    Anim _aniOpen, aniLit;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(_aniOpen, Show(Goto[1])));
        Solved(1, Goto[1], Sound("appear"), Play(aniLit));
    }
}

sealed class Dovra_23_1_0 : RoomPart        // the hollow in the door of the cabinet
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Badge, Sound("lock.click", .7), Sound("unlock", 1.2), Play(anim0)).Else(Sound("ui.no"), Replay(aniHollow));
}

sealed class Dovra_23_1_1 : RoomPart        // the constellations: fish, crown, kite and cup
{
    static readonly int[] starPicture = [0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3];

    // The place of each star, counted in half steps from the middle of its constellation.
    static readonly int[] starX = [-2, 0, 0, 0, 2, 2, 2, -2, 0, 2, -2, 0, 2, 0, -2, 0, 2, 0, -2, 0, 2, -2, 0, 2];
    static readonly int[] starY = [0, -2, 0, 2, -2, 0, 2, -1, -1, -1, 1, 1, 1, -2, 0, 0, 0, 2, -1, -1, -1, 1, 1, 1];

    static readonly int[] linkFrom = [0, 1, 1, 2, 2, 3, 4, 5, 7, 7, 8, 8, 9, 10, 11, 13, 14, 15, 15, 18, 18, 19, 19, 20, 21, 22];
    static readonly int[] linkTo = [2, 2, 4, 3, 5, 6, 5, 6, 8, 10, 9, 11, 12, 11, 12, 15, 15, 16, 17, 19, 21, 20, 22, 23, 22, 23];
    static readonly int[] linkLines = [1, 1, 0, 1, 2, 0, 1, 1, 0, 1, 0, 1, 1, 2, 2, 1, 1, 1, 2, 0, 1, 1, 2, 1, 2, 2];

    GameNumItem_23 gameNumItem_23;

    protected override void Init()
    {
        gameNumItem_23 = new(this, linkFrom, linkTo, linkLines, starPicture);
        Host(gameNumItem_23, Clue("Dovra_23_GameInfo0"));
    }
}

sealed class Dovra_23_2 : RoomPart          // the ticket machine, with three astronauts behind round windows
{
    static readonly int[] answerValue = [4, 0, 3];          // 0 dog, 1 monkey, 2 cat, 3 frog, 4 rabbit, 5 panda

    ClickButton[] clickPassword; Anim aniOpen; ClickButton butGetItem; SceneObject goItem;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, answerValue, start: [1, 1, 1], clue: "Dovra_23_GameInfo2"),
            Sound("printer.step"), Sound("box.open", .9), Play(aniOpen, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, OtherBattery);
    }
}

sealed class Dovra_23_3 : RoomPart          // the locker of the stargazer
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Lever);
}

sealed class Dovra_23_4 : RoomPart          // the foot of the projector
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniSlot;

    protected override void Init()
    {
        Use(0, OpenBtn0, Lever, Sound("lock.click", .5), Sound("switch.big", 1.1), Sound("iron.slide", 1.6), Play(anim0, Show(Goto[0])))
            .Else(Sound("ui.no"), Replay(aniSlot));
        Solved(2, Goto[0], Sound("box.open", .2), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Battery);
    }
}

sealed class Dovra_23_4_0 : RoomPart        // the row of buttons on the projector
{
    static readonly int[] skyOrder = [2, 4, 1, 0, 3];       // sun, moon, star, comet and cloud

    ClickButton[] butClickS;

    protected override void Init() => Win(Keys(butClickS, [], skyOrder, sound: "key.pad").OnlyLast().Wrong(null).Fanfare());
}

sealed class Dovra_23_5 : RoomPart          // the showcase with a sun of dark glass
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Sound("glass.slide"), Play(anim0, Take(Sun, mc0), Hide(mc0)));
}

sealed class Dovra_23_6 : RoomPart          // the planet machine; one of its moons is the star
{
    ClickButton OpenBtn0; Anim anim0, aniCup, aniBeam; SceneObject anim1; GetStarsButtonV2 star;

    protected override void Init() =>
        Use(0, OpenBtn0, LitSun,
            Hide(aniCup), Clue("Dovra_23_GameInfo3"), Sound("glass.tap", .6), Sound("power.up", 1), Play(anim0, Set(() => aniBeam.Time = 0), Show(anim1)))
            .Else(Sound("ui.no"), Replay(aniCup));
}

sealed class Dovra_23_7 : RoomPart          // six planets on the gate
{
    static readonly int[] planetOrder = [0, 3, 5, 1, 4, 2]; // 0 ring, 1 stripes, 2 craters, 3 spiral, 4 ice caps, 5 zigzag

    ClickButton[] butClick; Anim[] goLight; Anim aniOpen, aniWrong;

    protected override void Init() =>
        Win(Keys(butClick, [], planetOrder, clue: "Dovra_23_GameInfo3", sound: "glass.tap").Opens(goLight).Wrong(aniWrong).JudgeAfter(.4).Quiet("ui.win"),
            Sound("iron.slide", 1.9), Play(aniOpen));
}

sealed class Dovra_23_tool_0 : RoomPart     // the underside of the sun, with two batteries missing
{
    ClickButton openBtn0; Anim anim0; SceneObject goItem;

    protected override void Init() => Combine(openBtn0, anim0, goItem, Sun, with: Battery, into: LitSun);
}
