// Level 34: eels charge the brass diver's battery, a snack machine hands over his arm, and a coral of wires wakes it.
// Then he fishes up the chest with the key card.

using static Elmaq_34;
using static Elmaq_34_5;

sealed class Elmaq_34 : RoomPart
{
    public const int Screwdriver = 0, FlatBattery = 1, FullBattery = 2, Arm = 3, Card = 4, SparePart = 5, Talkbox = 7, Blueprint = 8;
    public static readonly ItemPiece FromTalkbox = new(SparePart, 1), FromRail = new(SparePart, 2);

    static readonly ToolItem[] Items = Table(
        Row(Screwdriver), Row(FlatBattery), Row(FullBattery), Row(Arm), Row(Card),
        Row(SparePart, pieces: 2), Row(SparePart, pieces: 2), Row(Talkbox, window: "tool_0"), Row(Blueprint, info: "item8Show"));

    public const int DiverPowered = 11, ChestRaised = 14, DoorUnlocked = 15;

    Anim anim3; NextButton next;        // the chest comes out of the water
    ClickButton chest;

    protected override void Init()
    {
        Loop("underwater.loop", volume: .4);
        Step(DiverPowered, Enable(Goto[4]));
        Step(ChestRaised, Sound("chain", .2), Sound("water.splash", .6), Sound("wood.thud", 2.2), Play(anim3, Do<Elmaq_34_5>(ChestLanded)));
        Step(DoorUnlocked, Hide(Goto[2]), Show(next));
        On(chest, Open<Elmaq_34_5>());
    }
}

sealed class Elmaq_34_0 : RoomPart      // the bin with a periscope
{
    ClickButton OpenBtn0, GetMc0, peri; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("iron.slide"), Play(anim0, Show(GetMc0, peri)));
        Pick(1, GetMc0, Mc0, Talkbox);
    }
}

sealed class Elmaq_34_1 : RoomPart      // a rolled-up blueprint on its rail, with a spare part beside it
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;
    GetStarsButtonV2 star;              // among the starfish

    protected override void Init()
    {
        // One pull unrolls the blueprint and takes it along, so the player has the clue at once.
        Press(0, GetMc0, Clue("Elmaq_34_GameInfo1"), Sound("scroll"), Play(anim0, Take(Blueprint, Mc0), Hide(Mc0)));
        Pick(1, GetMc1, Mc1, FromRail);
    }
}

sealed class Elmaq_34_2 : RoomPart      // the bulkhead, with a screwdriver in its wheel
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Elmaq_34_GameInfo0"));
        Pick(0, GetMc0, Mc0, Screwdriver);
        Solved(1, Goto[1], Sound("iron.slide"), Sound("yek_KaiMen", 1), Play(anim0, Close()));
    }
}

sealed class Elmaq_34_2_0 : RoomPart    // the frieze over the bulkhead: each animal comes to the glass when the player taps it
{
    public static readonly int[] swimmers = [4, 3, 5, 1];

    ClickButton[] glass; Anim[] come;

    protected override void Init()
    {
        foreach (var (i, pane) in glass.Index()) Press(i, pane, Sound("glass.clink"), Sound("bubbles", .3), Meanwhile(Play(come[i])));
    }
}

sealed class Elmaq_34_2_1 : RoomPart    // the card reader
{
    ClickButton OpenBtn0; Anim anim0, aniNo;

    protected override void Init() =>
        Use(0, OpenBtn0, Card, Sound("card", .5), Sound("wisk_39_di", 1.3), Play(anim0, Do<Elmaq_34>(DoorUnlocked))).Else(Sound("wisk_Error"), Replay(aniNo));
}

sealed class Elmaq_34_3 : RoomPart      // the charging station: eels in a tank
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim2, anim3, aniCradle;

    protected override void Init()
    {
        Use(0, OpenBtn0, FlatBattery, Sound("latch", .6), Play(anim0, Sound("wisk_34_light"), Play(anim2)), Enable(Goto[0]))
            .Else(Sound("latch"), Replay(aniCradle));
        Solved(3, Goto[0], Enable(Goto[1]), Open<Elmaq_34_3_1>());
        Solved(7, Goto[1], Sound("wisk_34_chodian"), Play(anim3, Show(GetMc0)));
        Pick(1, GetMc0, Mc0, FullBattery);
    }
}

sealed class Elmaq_34_3_0 : RoomPart    // the station's five windows, which need the signs of the diver's belt plate
{
    static readonly int[] beltSigns = [2, 0, 1, 3, 0];      // two fish, three shells
    static readonly int[] signAt = [3, 1, 4, 0, 2];         // where the blueprint lists each sign; a line leads from there to its window

    ClickButton OpenBtn0; ClickButton[] baseButtons; Anim anim0;

    protected override void Init()
    {
        Win(0, Wheels(baseButtons, beltSigns, clue: "Elmaq_34_GameInfo1", sound: "wisk_34_xinghao").Quiet(),
            UseUp(Blueprint), Sound("wisk_34_light"), Play(anim0, Show(OpenBtn0)));
        Press(1, OpenBtn0, Done());
    }
}

sealed class Elmaq_34_3_1 : RoomPart    // three tanks of eels
{
    // For each board: the position of its first cell, the voltage at the switch, the voltage that the battery needs, and the battery's cell.
    static readonly int[] boardX = [288, 288, 188], boardY = [250, 200, 200], startVolts = [2, 3, 4], tarVoltage = [4, 4, 7], ends = [7, 14, 23];
    static readonly int[] outlines0 = [9], outlines1 = [8], outlines2 = [8, 9, 5, 17], stones1 = [15], stones2 = [12, 20], sleepers = [-1, 12, 16];

    // One eel per line: the shape of its tail (0 round, 1 pointed, 2 square), the direction in which the light comes in
    // and the one in which it goes out (0 up, 1 right, 2 down, 3 left), the shape of its nose, and its number.
    // In the second and the third tank, the last eel sleeps on the board.
    static readonly int[] eels0 = [
        0, 2, 2, 0, 2,
        0, 2, 1, 1, 1,
        1, 1, 0, 2, 1,
        2, 0, 1, 1, 1,
        1, 1, 1, 1, -3,
        1, 1, 1, 1, 1,
        0, 2, 2, 0, 1];
    static readonly int[] eels1 = [
        0, 2, 1, 0, 3,
        0, 1, 1, 0, 1,
        0, 1, 2, 0, -3,
        0, 2, 3, 1, 2,
        1, 3, 3, 1, 1,
        1, 3, 2, 2, 1,
        0, 1, 1, 1, -2,
        0, 2, 3, 0, 1,
        0, 1, 1, 0, 2,
        2, 2, 1, 0, -2];
    static readonly int[] eels2 = [
        0, 2, 1, 0, 1,
        0, 1, 1, 0, 2,
        0, 1, 1, 2, -1,
        2, 1, 0, 2, 1,
        2, 0, 1, 0, -2,
        0, 1, 1, 1, 2,
        1, 1, 2, 2, -3,
        2, 2, 2, 1, 2,
        1, 2, 3, 2, 3,
        0, 2, 1, 1, -1,
        0, 2, 1, 1, 1,
        0, 2, 1, 0, -3,
        2, 3, 2, 0, -1];

    SceneObject[] stage, shoal, won; Anim animOpen; VoltageGame[] voltageGameS;

    protected override void Init()
    {
        voltageGameS = [
            new(this, 0, TankOf(0, columns: 4, rows: 3, eels0, outlines0, [], way: [4, 8, 9, 5, 6])),
            new(this, 1, TankOf(1, columns: 4, rows: 4, eels1, outlines1, stones1, way: [4, 5, 6, 10, 9, 8, 13])),
            new(this, 2, TankOf(2, columns: 6, rows: 4, eels2, outlines2, stones2, way: [6, 7, 8, 9, 3, 4, 5, 11, 17, 22]))];

        FirstSeen(0, Sound("bubbles"), Meanwhile(Play(animOpen)), Ready(voltageGameS[0]));
        Host(1, voltageGameS[0],
            Sound("wisk_34_tongdian"), Hide(stage[0], shoal[0]), Show(stage[1], shoal[1], won[0]),
            Ready(voltageGameS[1]), SkipToo(voltageGameS[1]));
        Host(2, voltageGameS[1],
            Sound("wisk_34_tongdian"), Hide(stage[1], shoal[1]), Show(stage[2], shoal[2], won[1]),
            Ready(voltageGameS[2]), SkipToo(voltageGameS[2]));
        Host(voltageGameS[2], Finish(0), Sound("wisk_34_tongdian"), Done());
    }

    static VoltageGame.Tank TankOf(int i, int columns, int rows, int[] eels, int[] outlines, int[] stones, int[] way) =>
        new(columns, rows, startVolts[i], tarVoltage[i], ends[i], eels, outlines, stones, sleepers[i], way);
}

sealed class Elmaq_34_4 : RoomPart      // the machine that sells snacks and spare parts
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("clockwork"), Sound("iron.knock", 1.1), Play(anim0, Show(GetMc0)));
        Pick(0, GetMc0, Mc0, Arm);
    }
}

sealed class Elmaq_34_4_0 : RoomPart    // the machine's picture keys, for the diver's order
{
    static readonly int[] snackOrder = [6, 0, 8, 2, 0, 5];

    ClickButton[] baseButtons; SceneObject[] allShowImgs, keyLights, cursors;

    protected override void Init()
    {
        var keys = Keys(baseButtons, allShowImgs, snackOrder, clue: "Elmaq_34_GameInfo2", sound: "wisk_34_shomaiji1").Lights(keyLights).Wrong("wisk_Error");
        keys.Changed += () => cursors.Only(Array.IndexOf(keys.Now, -1));        // the next window to fill
        Win(keys, Sound("wisk_39_di"));
    }
}

sealed class Elmaq_34_5 : RoomPart      // the diver
{
    public const int ChestLanded = 8;

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, OpenBtn4, GetMc0, GetMc1; SceneObject Mc0, Mc1, xiangzi;
    Anim anim0, anim1, anim2, anim3, anim4, anim5, aniLoose, aniSlot, aniSocket;

    protected override void Init()
    {
        // The lamp on the diver's helmet gives a last spark.
        Grown(If(() => !Did(0), Sound("wisk_34_dainliang"), Replay(anim5)));
        Answers(OpenBtn3, anim5, "wisk_34_dainliang");

        Press(0, OpenBtn0, Disable(OpenBtn3), Sound("iron.slide"), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, Mc0, FlatBattery, Show(OpenBtn1));
        Use(2, OpenBtn1, FullBattery,
            Clue("Elmaq_34_GameInfo2"), Sound("latch", .7), Sound("power.up", 1.4), Sound("slot", 2.1), Play(anim1, Do<Elmaq_34>(DiverPowered)), Show(OpenBtn2))
            .Else(Sound("latch"), Replay(aniSlot));
        Use(3, OpenBtn2, Arm, Sound("bolt", .6), Sound("spring", 1.5), Play(anim2, Show(Goto[0]))).Else(Sound("spark"), Replay(aniSocket));
        Solved(7, Goto[0], Sound("chain", .8), Sound("water.splash", 1.4), Play(anim3, Close(), Do<Elmaq_34>(ChestRaised)));
        Step(ChestLanded, Show(xiangzi, Goto[1]));
        Solved(9, Goto[1], Sound("latch"), Play(aniLoose, Opens()));
        Start(Hide(GetMc1, OpenBtn4));
        On(OpenBtn4, Opens());
        Pick(5, GetMc1, Mc1, Card, Hide(OpenBtn4), Sound("box.close", .6), Rewind(anim4));
    }

    /// <summary>The lid of the chest shuts whenever the player leaves, and for good once the card is out.</summary>
    Effect[] Opens() => [Finish(4), Hide(OpenBtn4), Sound("wisk_34_hezi"), Play(anim4, Show(GetMc1)),
        UntilLeft(Hide(GetMc1), Set(() => anim4.Time = 0), If(() => !Did(5), Show(OpenBtn4)))];
}

sealed class Elmaq_34_5_0 : RoomPart    // the coral of wires behind the diver's breastplate
{
    // The positions of the coral's buds, and for each bud up to three buds that follow it.
    static readonly int[] coralX = [190, 290, 480, 680, 285, 305, 390, 580, 790, 395, 405, 500, 1000, 895, 515, 640, 780, 920, 730, 850, 970, 1110];
    static readonly int[] coralY = [310, 205, 110, 140, 420, 310, 165, 215, 100, 480, 300, 290, 170, 120, 420, 390, 330, 320, 480, 500, 450, 300];
    static readonly int[] coralNext = [
        5, 1, 4,   6, 0, 0,   7, 0, 0,   8, 0, 0,   9, 0, 0,   10, 0, 0,   2, 7, 0,   3, 0, 0,   13, 0, 0,   14, 0, 0,   11, 0, 0,
        7, 0, 0,   21, 0, 0,  12, 0, 0,  15, 0, 0,  16, 18, 0, 17, 0, 0,   21, 0, 0,  19, 0, 0,  20, 0, 0,   21, 0, 0,   0, 0, 0];
    const int ShortSparks = 4;

    ClickButton OpenBtn0; SceneObject jidianqi_01, jidianqi_02, dark; Anim anim0, aniHollows; CircuitBoardGame boardGame;

    protected override void Init()
    {
        boardGame = new(this, coralNext, ShortSparks) { MovesBeforeReady = true };
        Use(0, OpenBtn0, SparePart, Sound("wisk_34_light"), Hide(dark), Show(jidianqi_01, jidianqi_02), Ready(boardGame))
            .Else(Sound("latch"), Replay(aniHollows));
        Host(1, boardGame, Sound("shine"), Play(anim0));
    }
}

sealed class Elmaq_34_5_1 : RoomPart    // the lock of the chest: the animals from the frieze
{
    ClickButton[] baseButtons;

    protected override void Init() =>
        Win(Wheels(baseButtons, Elmaq_34_2_0.swimmers, start: [0, 1, 2, 3], clue: "Elmaq_34_GameInfo0", sound: "wisk_34_xiangzi1").Quiet());
}

sealed class Elmaq_34_tool_0 : RoomPart // the walkie-talkie, with a spare part under its back cover
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw", .2, .7, 1.2, 1.6), Play(anim0, Show(GetMc0))).Else(Sound("iron.knock"), Replay(aniRattle));
        Pick(1, GetMc0, Mc0, FromTalkbox, UseUp(Talkbox), Close());
    }
}
