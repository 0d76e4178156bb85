// Level 05: the money pig got into the wash and sleeps in a soap bubble. The player stops the foam, lets the water run and bursts the bubble.
// Then the pig opens his mouth, and his coin opens the door of the drum.

using static Ambrel_5;

sealed class Ambrel_5 : RoomPart            // the drum of a toy washing machine
{
    public const int Coin = 0, Cork = 1, Handle = 2;

    static readonly ToolItem[] Items = Table(Row(Coin), Row(Cork), Row(Handle));

    public static readonly int[] sewn = [0, 1, 0, 0, 2, 1];     // the buttons on the washing label, clockwise from its arrow: 0 two holes, 1 four, 2 a star
    public static readonly int[] pressure = [4, 6, 6, 3];       // what the pump's gauges show once it has stopped

    public const int DrumDrained = 1;

    Anim an0;

    protected override void Init() => Step(DrumDrained, Sound("drum.drains"), Play(an0, Enable(Goto[6])));
}

/// <summary>Half of the washing label, under foam that slides off. The notebook joins the halves once the player has seen both.</summary>
abstract class LabelHalf(int which) : RoomPart
{
    Anim aniFoam;

    protected override void Init()
    {
        Shown(Clue($"Ambrel_5_GameInfo{which}"), If(() => CheckGameInfo($"Ambrel_5_GameInfo{1 - which}"), Clue("Ambrel_5_GameInfo2")));
        Unveil(0, aniFoam, "foam.squeak");
    }
}

sealed class Ambrel_5_0() : LabelHalf(0);

sealed class Ambrel_5_1() : LabelHalf(1);

sealed class Ambrel_5_2 : RoomPart          // the soap box
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Finish(0, actions: 1), Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Cork, Finish(0));
    }
}

sealed class Ambrel_5_2_0 : RoomPart        // shirt buttons on the soap box's lid. A frog sits on them until the player has seen the whole washing label
{
    ClickButton openBtn0; Anim an0, aniCroak; LetterToRightSiteGame game;

    protected override void Init()
    {
        game = new(this);
        On(openBtn0, CantDo(), Sound("frog"), Replay(aniCroak));
        Grown(If(() => CheckGameInfo("Ambrel_5_GameInfo2") && !Did(0), Do(0)));
        Step(0, Hide(openBtn0), Sound("frog"), Sound("jump", .5), Play(an0, Ready(game)));
        Host(game);
    }
}

sealed class Ambrel_5_3 : RoomPart          // the light board
{
    ClickButton openBtn0; Anim an0, an1;

    protected override void Init()
    {
        Solved(0, Goto[0], Finish(0, actions: 1), Sound("sarn_diannaokaiji"), Play(an0, Enable(openBtn0)));
        Press(1, openBtn0, Finish(0), Clue("Ambrel_5_Open1"), Sound("switch"), Sound("handle.falls", .3), Play(an1, Open<Ambrel_5_4>()));
    }
}

sealed class Ambrel_5_3_0 : RoomPart        // number keys, under four windows that look like the pump's gauges
{
    ClickButton[] buttonArr; SceneObject[] numArr;

    protected override void Init() => Win(Keys(buttonArr, numArr, pressure, clue: "Ambrel_5_GameInfo3", sound: "elelocks"));
}

sealed class Ambrel_5_4 : RoomPart          // the fluff trap
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Grown(If(() => CheckGameInfo("Ambrel_5_Open1") && !Did(0), Do(0)));
        Step(0, Finish(0, actions: 1), Sound("sarn_kaiguan"), Sound("cloth", .6), Meanwhile(Play(an0, Enable(getMc0))));
        Pick(1, getMc0, mc0, Handle, Finish(0));
    }
}

sealed class Ambrel_5_5 : RoomPart          // the foam pump
{
    ClickButton OpenBtn0; Anim an0, an1, aniPuff;

    protected override void Init() =>
        Use(0, OpenBtn0, Cork,
            Clue("Ambrel_5_GameInfo3"), Sound("cork", .5),
            Play(an0, Sound("steam"), Sound("ding", 1.2), Play(an1, After(1.5, Close(), Do<Ambrel_5>(DrumDrained)))))
            .Else(Refuse(), Sound("bubbles"), Replay(aniPuff));
}

sealed class Ambrel_5_6 : RoomPart          // the pig in his bubble
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Grown(If(() => CheckGameInfo("Ambrel_5_Open0") && !Did(0), Do(0)));
        Step(0, Finish(0, actions: 1), Sound("bubble.bursts", .6), Sound("pig.squeals", 1), Meanwhile(Play(an0, Enable(getMc0))));
        Pick(1, getMc0, mc0, Coin, Finish(0));
    }
}

sealed class Ambrel_5_7 : RoomPart          // the glass door
{
    ClickButton openBtn0; NextButton next; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Coin, Sound("coin.in", .4), Sound("ding", 1), Sound("sarn_openDoorSnd", 1.3), Play(an0, Show(next)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_5_8 : RoomPart          // the pipe box
{
    Anim an0;

    protected override void Init() => Solved(1, Goto[0], Enable(Goto[1]), Sound("water.fill"), Sound("drawer.open", .9), Play(an0));
}

sealed class Ambrel_5_8_0 : RoomPart        // the pipes, behind a shutter; the tap has no handle
{
    ClickButton openBtn0; Anim an0, an1, aniLack; LineConetGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Handle, Sound("key.turn", .4), Sound("iron.slide", 1), Play(an0, Ready(game))).Else(Sound("iron.knock"), Replay(aniLack));
        Host(1, game, Sound("water.pour"), Play(an1));
    }
}

sealed class Ambrel_5_8_1 : RoomPart        // the drawer of the pipe box: a spring, held by a pin
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Clue("Ambrel_5_Open0"), Sound("switch"), Sound("spring", .2), Play(an0, Open<Ambrel_5_6>()));
}
