// Level 30: the door is a horn. The player records a choir of frogs on a disc, their organ plays it, and the horn unfolds like a flower.

using static Elmaq_30;
using static Elmaq_30_4;
using static Elmaq_30_4_0;
using static Elmaq_30_6;

sealed class Elmaq_30 : RoomPart
{
    public const int ClockHand = 0, Disc = 1, Key = 2, Cable = 3, Record = 4;

    static readonly ToolItem[] Items = Table(Row(ClockHand), Row(Disc), Row(Key), Row(Cable), Row(Record));

    public const int OrganPlayed = 3;

    // For the drawings: the head of each note on the horn, and the note that each peg of the guitar stands for.
    static readonly int[] noteHeads = [3, 0, 4, 1, 2], pegNotes = [2, 4, 0, 3, 1], pegY = [66, 170, 274, 118, 222];

    Anim anim0; NextButton next;

    protected override void Init()
    {
        Step(OrganPlayed, Call(() => MusicRests()), Sound("frogs.concert"), Play(anim0, Open<Elmaq_30_6>(), Do<Elmaq_30_6>(HornOpened)));
        Solved(4, Goto[6], Show(next));
    }
}

sealed class Elmaq_30_0() : _Template_PickupItem(Key);     // the pond, with a key on one of its leaves

sealed class Elmaq_30_1 : RoomPart      // the guitar, with a sign beside each peg
{
    GetStarsButtonV2 star;              // in its sound hole

    protected override void Init() => Shown(Clue("Elmaq_30_Mask3"));
}

sealed class Elmaq_30_2 : RoomPart      // the accordion's case
{
    ClickButton GetMc0; SceneObject Mc0, Mc0_1; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("box.open"), Sound("accordion.breath", .9), Play(anim0, Enable(GetMc0)));
        Step(0, Hide(GetMc0, Mc0, Mc0_1));
        On(GetMc0, Take(ClockHand, Mc0), Take(Cable, Mc0_1), Do(0));
    }
}

sealed class Elmaq_30_2_0 : RoomPart    // the case's lock: a frog that sleeps with his mouth open
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("key.turn", .4), Sound("frog", 1.2), Play(anim0));
}

sealed class Elmaq_30_3 : RoomPart      // the socket at the horn's foot
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Cable, Sound("lock.click", .8), Sound("power.up", .9), Play(anim0));
}

sealed class Elmaq_30_4 : RoomPart      // the writing machine, on its drawer for discs
{
    public const int DrawerOpen = 8;

    public bool IsOpen => Did(DrawerOpen);

    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Step(DrawerOpen,
            Toggle(anim1), If(() => IsOpen, Sound("wisk_30_guangpankai"), Finish(0, actions: 1)).Else(Sound("wisk_30_gunagpanguan"), Finish(0, actions: 0)));
        Use(0, OpenBtn0, Disc,
            Finish(0), Do<Elmaq_30_4_0>(DiscInserted), Hide(anim1), Show(anim0), Sound("piece.put", .3), Sound("wisk_30_gunagpanguan", .9), Play(anim0));
        Solved(5, Goto[0], Hide(anim0), Show(anim2), Sound("wisk_30_guangpankai"), Play(anim2, Enable(GetMc0)));
        Pick(6, GetMc0, Mc0, Record);
    }
}

sealed class Elmaq_30_4_0 : RoomPart    // the machine's screen, where the player types five notes
{
    public const int DiscInserted = 3;

    // Numbers of the keys: 24 letters without I and O, then the digits from 2.
    static readonly int[] tarImgIndex = [14, 18, 0, 9, 29];

    ClickButton OpenBtn0, cleanBtn, switchBtn; ClickButton[] zimuBtns, shuziBtns; SceneObject[] allShowImgs, showLights1, showLights2;
    SceneObject mima, icon, zimu, shuzi, obj_05; Anim anim0;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_30_Mask3", "Elmaq_30_Mask4"), Clue("Elmaq_30_GameInfo1")));
        var notes = Keys([.. zimuBtns, .. shuziBtns], allShowImgs, tarImgIndex, clue: "Elmaq_30_GameInfo1", sound: "wisk_30_mima")
            .Lights([.. showLights1, .. showLights2]).Wrong("wisk_Error").Back(cleanBtn).Pages([zimu, shuzi], switchBtn);
        Win(0, notes, Sound("wisk_Di"), Sound("wisk_30_kaiji", .5), Hide(mima), Show(icon), Enable(OpenBtn0), Close());
        Unsaved(zimu, shuzi);
        // If the player shuts the drawer again, hints ask to open it.
        On(OpenBtn0, Close(), Do<Elmaq_30_4>(DrawerOpen), If(() => Other<Elmaq_30_4>().IsOpen, Finish(1)).Else(Finish(1, actions: 0)));
        Step(DiscInserted, Finish(1), Disable(OpenBtn0), Show(obj_05), Enable(Goto[0]));
        Solved(1, Goto[0], Sound("frogs.concert", .3), Play(anim0), Done());
    }
}

sealed class Elmaq_30_4_0_0 : RoomPart  // the pond on the screen
{
    // The places of all leaves in the solved pond, the group of each leaf, and the first leaf of each group.
    static readonly int[] leafPlaces = [0, 1, 2, 10, 11, 3, 4, 12, 13, 29, 30, 31, 39, 17, 18, 19, 20, 28, 34, 35, 36, 42, 44, 45, 46, 32];
    static readonly int[] leafGroup = [0, 0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 6], leafFirst = [0, 3, 29, 17, 34, 44, 32];

    JigsawGame jigsawGame;

    protected override void Init()
    {
        jigsawGame = new(this, leafPlaces, leafGroup);
        Host(jigsawGame);
        MusicRests();                       // so that the player hears only the frogs
    }
}

sealed class Elmaq_30_5 : RoomPart      // the frogs' organ
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject anim1, anim2; Anim anim0, aniAsleep;

    protected override void Init()
    {
        On(OpenBtn1, CantDo(), Replay(aniAsleep));          // without power, the frogs sleep
        Use(0, OpenBtn0, Record, Sound("piece.put", .4), Sound("cupboard.open", 1), Play(anim0, Enable(Goto[0], Goto[1])));
        Solved(1, Goto[0], Show(anim2), If(() => Did(2), OpenHorn()));
        Solved(2, Goto[1], Show(anim1), If(() => Did(1), OpenHorn()));

        static Effect OpenHorn() => After(.5, Close(), Do<Elmaq_30>(OrganPlayed));
    }
}

sealed class Elmaq_30_5_0 : RoomPart    // frogs in tubes
{
    static readonly int[] tubeStart = [2, 1, 3, 2], tubeGoal = [3, 5, 2, 4];

    SamplerGame samplerGame;

    protected override void Init()
    {
        samplerGame = new(this, tubeStart, tubeGoal);
        Host(samplerGame, Sound("wisk_Di"));
    }
}

sealed class Elmaq_30_5_1 : RoomPart    // sixteen leaves
{
    static readonly int[] leafGoal = [2, 2, 3, 4, 1, 4, 3, 3, 0, 3, 4, 1, 1, 2, 4, 4];

    TrimSoundGame soundGame;

    protected override void Init()
    {
        soundGame = new(this, leafGoal, solution: [0, 0, 2, 3, 4, 5, 6, 6, 9, 9, 10, 11, 12, 13, 15, 15]);
        Host(soundGame, Sound("wisk_Di"));
    }
}

sealed class Elmaq_30_6 : RoomPart      // the horn, with five notes on the plate that bars it
{
    public const int HornOpened = 0;

    Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Shown(Clue("Elmaq_30_Mask4"));
        Step(HornOpened, Sound("horn.opens", .5), Play(anim0, Play(anim1, Play(anim2))));
    }
}

sealed class Elmaq_30_7 : RoomPart      // the folding screen, with three record sleeves that show their backs
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim[] turn;

    protected override void Init()
    {
        foreach (var (i, sleeve) in new[] { OpenBtn0, OpenBtn1, OpenBtn2 }.Index())
        {
            Step(10 + i, Sound("card"), Play(turn[i]));
            var look = Read($"Elmaq_30_Mask{i}");
            On(sleeve, If(() => Did(10 + i), look).Else(Do(10 + i), After(.8, look)));
        }
        Solved(2, Goto[0]);
    }
}

sealed class Elmaq_30_7_0 : RoomPart    // the frog clock
{
    const int PerHour = 120;            // positions of the long hand in an hour, so fine that it stays where the player lets go of it
    static readonly int[] frogTime = [2 * PerHour + 40], firstTime = [4 * PerHour];        // twenty past two, and four o'clock, in these positions

    ClickButton OpenBtn0, GetMc0, minuteHand; SceneObject hourHand, Mc0; Anim anim0;

    protected override void Init()
    {
        var hands = ClockDial(minuteHand, hourHand, positions: 12 * PerHour, frogTime, firstTime, sound: "wisk_chilun").Near(1).Quiet();
        Use(0, OpenBtn0, ClockHand, Sound("lock.click"), Show(minuteHand));
        Win(1, hands, Sound("frog", .2), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Disc, Done(stays: true));
    }
}
