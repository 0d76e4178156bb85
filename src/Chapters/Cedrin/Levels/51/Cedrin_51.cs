// Level 51: a fisherman no taller than a thumb sails ashore when the sun comes out. The player carries him to his work.
// He rakes, he fishes, and he lands the fish that has swallowed the key of his cellar.

using System.Numerics;
using static Cedrin_51;
using static Cedrin_51_0;
using static Cedrin_51_0_1;

sealed class Cedrin_51 : RoomPart           // a beach, seen from the height of a crab, with a red bucket in the middle
{
    public const int Handle = 0, Claw = 1, Rake = 2, HookedRod = 3, Key = 4, Rod = 5, Fish = 6;

    static readonly ToolItem[] Items = Table(
        Row(Handle), Row(Claw), Row(Rake), Row(HookedRod), Row(Key), Row(Rod, window: "tool_0"), Row(Fish, window: "tool_1"));

    public static readonly int[] lookOut = [3, 2, 5, 7];            // the directions in which gull, crab, boat and snail look, in eighths of a turn
    public static readonly int[] crabGoals = [5, 1, 5, 6];          // the place of the parasol on each track
    public static readonly int[] cloudX = [866, 812, 752, 232], cloudY = [116, 100, 92, 112];

    // Ten nails, ten roads between them, and for each radish the roads that match its roots.
    public static readonly int[] nailX = [-80, -130, 130, 80, 170, 330, -330, -170, 0, 0];
    public static readonly int[] nailY = [-190, -80, -80, -190, 60, 130, 130, 60, 130, 250];
    public static readonly int[] roadFrom = [0, 1, 1, 2, 2, 4, 4, 6, 7, 8];
    public static readonly int[] roadTo = [1, 2, 7, 3, 4, 5, 8, 7, 8, 9];
    public static readonly int[] roots = [
        1, 0, 1, 0, 0, 0, 1, 1, 1, 1,
        0, 1, 1, 1, 1, 1, 0, 1, 0, 0,
        1, 1, 0, 0, 1, 0, 1, 1, 1, 0,
        1, 0, 1, 1, 1, 1, 0, 0, 1, 1];

    // The fisherman's places, which are also the numbers of his looks. He has two more looks for working with a tool.
    public const int Field = 2;
    const int Door = 1, Stone = 3, Raking = 5, Fishing = 6;
    const int None = -1, Bite = 4, Rain = 5;    // thoughts

    /// <summary>Steps that other views do here.</summary>
    public const int HandleFound = 3, DoorOpens = 4, RakeFound = 14, RodHooked = 15, KeyFound = 16, AtDoor = 10,
        AtHome = 11, AtWater = 12, FishLanded = 13, HomeWithKey = 20, ManStands = 18;

    ClickButton OpenBtn0, oldMan; ClickButton[] calls; SceneObject[] spots, rings, looks, thoughts; Anim aniSun, aniBoat, aniRake, aniRain, aniDoor, aniKnock;
    LittleFisherman man; int moved;

    protected override void Init()
    {
        man = new(oldMan, spots, rings, looks, thoughts, place => Run([Save(ManStands, place)]), Look, Tap);
        Start(Enable(OpenBtn0), Set(() => man.Stand(0)));
        Loop("pvr_haitanbeijing", .5);

        // Two taps move the cloud along, and the third one moves it from the sun to the field. When the field is raked, a fourth tap makes it rain.
        On(OpenBtn0, Sound("pvr_yidongwuyun"), If(() => moved < 2, Drift()).Else(If(() => moved == 2, Drift(Do(1))).Else(Do(6))));
        Step(0, Cloud);
        Step(1, Finish(0), Disable(OpenBtn0), Sound("shine", .3), Sound("water.splash", 2.4), Play(aniSun), Play(aniBoat, Show(oldMan), Set(Look)));
        Step(6,
            Finish(4), Hide(OpenBtn0), Sound("thunder"), Sound("rain51", .5),
            Play(aniRain, Set(Look), Do<Cedrin_51_0>(RadishesGrew), Do<Cedrin_51_0_1>(RadishesRipe)));

        On(oldMan,
            If(() => man.Place == Field && !Did(5) && InHand(Rake), Needs(Rake), Do(5)),
            If(() => man.Place == Stone && !Did(9) && InHand(HookedRod), Needs(HookedRod), Do(9)));
        Step(5,
            Finish(3), Finish(4, actions: 1), Clue("Cedrin_51_GameInfo2"), Set(man.Rest), Hide(oldMan), Sound("rake51"), Sound("pvr_ganwannonghuo", 2.4),
            Play(aniRake, Show(oldMan), Set(Look), Enable(OpenBtn0)));
        Step(9, Finish(5), Finish(6, actions: 1), Clue("Cedrin_51_GameInfo3"), Set(man.Rest), Sound("pvr_ganwannonghuo"), Set(Look));
        Step(ManStands, man.Stand);

        // A press on the fisherman's door, on his fishing stone or on the ground in front of the field calls him there.
        On(calls[0],
            Sound("door.knock"), Replay(aniKnock), If(() => Did(1), Call(() => man.Go(Door))), If(() => Did(1) && InHand(Handle), Open<Cedrin_51_4>()));
        On(calls[1], If(() => Did(1), Call(() => man.Go(Stone))).Else(Sound("stone.press")));
        On(calls[2], Sound("sand51"), If(() => Did(1), Call(() => man.Go(Field))));

        Step(HandleFound, Finish(1, actions: 1));
        Step(AtDoor, Finish(1));
        Step(DoorOpens, Finish(2, actions: 1), Clue("Cedrin_51_GameInfo4"), Sound("pvr_kaimen"), Play(aniDoor, Show(Goto[5]), Set(Look)));
        Step(AtHome, Finish(2));
        Step(RakeFound, Finish(3, actions: 1));
        Step(RodHooked, Finish(5, actions: 1));
        Step(AtWater, Finish(6));
        Step(FishLanded, Set(Look));
        Step(KeyFound, Finish(7, actions: 1));
        Step(HomeWithKey, Finish(7));
    }

    Effect Drift(params Effect[] then) => Move(() => OpenBtn0.MoveTo(CloudAt(moved + 1), .8), () => { }, [Do(0, () => moved + 1), .. then]);

    static Vector2 CloudAt(int place) => new(cloudX[place], cloudY[place]);

    void Cloud(int place) => OpenBtn0.Position = CloudAt(moved = place);

    void Look()
    {
        looks.Only(man.Place switch { Field when Did(5) => Raking, Stone when MayFish => Fishing, var place => place });
        thoughts.Only(man.Place switch
        {
            Door when Did(DoorOpens) => None,
            Field when Did(5) => Did(6) ? None : Rain,
            Stone when Did(9) => Did(FishLanded) ? None : Bite,
            var place => place,
        });
        Goto[4].Visible = man.Place == Door && !Did(DoorOpens);
        Goto[3].Visible = MayFish;
    }

    bool MayFish => man.Place == Stone && Did(9) && !Did(FishLanded);

    /// <summary>A short tap sends the fisherman inside, or to work. If he lacks something, he thinks of it.</summary>
    void Tap()
    {
        if (man.Place == Door) Run([Did(DoorOpens) ? Open<Cedrin_51_5>() : Open<Cedrin_51_4>()]);
        else if (MayFish) Run([Open<Cedrin_51_3>()]);
        else man.Think();
    }

    protected override BaseButton? OpenerOf(BaseButton hidden) => hidden == Goto[4] ? calls[0] : hidden == Goto[3] ? calls[1] : base.OpenerOf(hidden);

    [HintMethod] Action? Room51GoToRoomPart4(int _) => Lead(Door);
    [HintMethod] Action? Room51GoToRoomPart5(int _) => Lead(Door);
    [HintMethod] Action? Room51GoToMainRoomUseHoe(int rake) => Has(rake) ? Lead(Field, rake) : null;
    [HintMethod] Action? Room51GoToRoomPart3(int _) => Has(HookedRod) ? Lead(Stone, HookedRod) : null;
    [HintMethod] Action? Room51GoToRoomPart3_0(int _) => Lead(Stone);

    Action Lead(int place, int item = -1) => () =>
    {
        man.Go(place);
        PointAt(oldMan, item);
    };
}

sealed class Cedrin_51_0 : RoomPart         // the field: a toy knight keeps away all birds except the gull on his helmet
{
    public const int RadishesGrew = 1, ShieldFell = 2;

    ClickButton GetMc0, soil; SceneObject mc0; Anim anim0, aniSoil;

    protected override void Init()
    {
        // The fisherman comes to use the rake himself.
        On(soil, Sound("sand51"), Replay(aniSoil), If(() => InHand(Rake), Close(), Do<Cedrin_51>(ManStands, Field)).Else(Refuse()));
        Shown(Clue("Cedrin_51_GameInfo5"), If(() => CheckGameInfo("Cedrin_51_GameInfo6", "Cedrin_51_GameInfo11"), Clue("Cedrin_51_GameInfo0")));
        Step(RadishesGrew, Show(Goto[1]));
        Step(ShieldFell, Hide(Goto[0]), Sound("metal.drop", .7), Play(anim0, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, Claw);
    }
}

sealed class Cedrin_51_0_0 : RoomPart       // the knight's shield: four boards with nails, each with a leaf
{
    protected override void Init()
    {
        for (int board = 0; board < 4; board++) Step(board, Hide(Goto[board]), If(() => Did(0, 1, 2, 3), After(.8, Close(), Do<Cedrin_51_0>(ShieldFell))));
    }
}

/// <summary>One of the boards. The player lays a thread from nail to nail, like the roots of the radish with the same leaf.</summary>
abstract class RootBoard(int board) : RoomPart
{
    ClickButton[] nails, threads; SceneObject[] laid; Line loose; Anim closes;

    protected override void Init() =>
        Win(0, new NailBoard(this, nails, threads, laid, loose, roadFrom, roadTo, roots[(board * 10)..(board * 10 + 10)], "Cedrin_51_GameInfo1").Quiet(),
            Sound("pvr_liangxianzhengque"), Play(closes, Close(), Do<Cedrin_51_0_0>(board)));
}

sealed class Cedrin_51_0_0_0() : RootBoard(0);
sealed class Cedrin_51_0_0_1() : RootBoard(1);
sealed class Cedrin_51_0_0_2() : RootBoard(2);
sealed class Cedrin_51_0_0_3() : RootBoard(3);

sealed class Cedrin_51_0_1 : RoomPart       // four radishes, which take three pulls each
{
    public const int RadishesRipe = 1;
    const int Pulls = 3;

    ClickButton[] OpenBtn; SceneObject[] loosened; Anim[] pulls;
    readonly int[] pulled = new int[4];

    protected override void Init()
    {
        Step(RadishesRipe, Show(OpenBtn));
        Step(2, Clue("Cedrin_51_GameInfo1"), Sound("shine"));
        foreach (var (radish, leaves) in OpenBtn.Index())
        {
            Step(10 + radish, times => Stand(radish, times));
            On(leaves, Sound("pvr_baluobo"), Move(() => Pull(radish), () => { }, Do(10 + radish, () => pulled[radish] + 1)),
                If(() => pulled[radish] == Pulls - 1, Finish(radish)), If(() => pulled.Sum() == Pulls * pulled.Length - 1, After(1, Do(2))));
        }
    }

    Tween Pull(int radish) => Tween.Start(pulls[radish], .7, () => t => pulls[radish].Time = (pulled[radish] + t) / Pulls);

    void Stand(int radish, int times)
    {
        pulled[radish] = times;
        pulls[radish].Time = (float)times / Pulls;
        loosened[radish].Visible = times < Pulls;           // the field shows it
        if (times == Pulls) OpenBtn[radish].CanClick = false;
    }
}

sealed class Cedrin_51_1 : RoomPart         // a flat stone: a wave washes the sand off it
{
    Anim aniWave;

    protected override void Init()
    {
        Shown(Clue("Cedrin_51_GameInfo11"), If(() => CheckGameInfo("Cedrin_51_GameInfo5", "Cedrin_51_GameInfo6"), Clue("Cedrin_51_GameInfo0")));
        Unveil(1, aniWave, "wave51");
    }
}

sealed class Cedrin_51_2 : RoomPart         // four crabs on their way to their parasols
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0, anim1; Cedrin_51_MoveCrabGame game;

    protected override void Init()
    {
        game = new(this, crabGoals);
        Shown(Clue("Cedrin_51_GameInfo6"), If(() => CheckGameInfo("Cedrin_51_GameInfo5", "Cedrin_51_GameInfo11"), Clue("Cedrin_51_GameInfo0")));
        Host(1, game, Sound("pvr_pangxieyidong"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Handle, Do<Cedrin_51>(HandleFound), Sound("pvr_pangxiejinhai", .5), Meanwhile(Play(anim1)));
    }
}

sealed class Cedrin_51_3 : RoomPart         // the water under the fishing stone
{
    SceneObject prize; Cedrin_51_FishermanGame game;

    protected override void Init()
    {
        game = new(this, Loop("pvr_zhuadaoyu", 0));
        Loop("pvr_buyubeijing", .5);
        Shown(Do<Cedrin_51>(AtWater));
        Host(0, game, Take(Fish, prize), Hide(prize), After(.6, Close(), Do<Cedrin_51>(FishLanded)));
    }
}

sealed class Cedrin_51_4 : RoomPart         // the bucket's door, without its handle
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init()
    {
        Shown(Do<Cedrin_51>(AtDoor));
        Use(0, OpenBtn0, Handle, Sound("lock.click", .4), Sound("door.open", 1.2), Play(anim0, Close(), Do<Cedrin_51>(DoorOpens)))
            .Else(Sound("door.stuck"), Replay(aniLack));
    }
}

sealed class Cedrin_51_5 : RoomPart         // inside the bucket: a matchbox as a bed, a rake, a rod, and a hatch
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject mc0, mc1; Anim anim_basement, aniLocked;

    protected override void Init()
    {
        Shown(Do<Cedrin_51>(AtHome), If(() => CheckGameInfo("Cedrin_51_GameInfo12"), Do<Cedrin_51>(HomeWithKey)));
        Pick(0, GetMc0, mc0, Rake, Do<Cedrin_51>(RakeFound));
        Pick(1, GetMc1, mc1, Rod);
        Use(2, OpenBtn0, Key, Sound("lock.open", .4), Sound("wood.creak", 1), Play(anim_basement, Show(Goto[0]))).Else(Sound("door.stuck"), Replay(aniLocked));
    }
}

sealed class Cedrin_51_5_0 : RoomPart       // the cellar, with a staircase in the fisherman's treasure box
{
    Anim anim0; NextButton Next0;

    protected override void Init() => Solved(0, Goto[0], Sound("box.open"), Sound("shine", .8), Meanwhile(Play(anim0, Show(Next0))));
}

sealed class Cedrin_51_5_0_0 : RoomPart     // the lock of the treasure box: who looks where?
{
    ClickButton[] clickBtn;

    protected override void Init() => Win(Dials(clickBtn, positions: 8, lookOut, clue: "Cedrin_51_GameInfo0", sound: "sarn_chilun0").PointsToTap());
}

sealed class Cedrin_51_6 : _Template_EmptyRoom;     // a pinwheel

sealed class Cedrin_51_7 : RoomPart         // a ship in a bottle, with something behind its cork
{
    ClickButton cork; GetStarsButtonV2 star; Anim aniCork;

    protected override void Init() => Press(0, cork, Sound("cork"), Play(aniCork, If(() => !StarIsTaken(), Enable(star))));
}

sealed class Cedrin_51_tool_0 : RoomPart    // the rod, without a hook
{
    ClickButton openBtn0; SceneObject result; Anim anim0, aniRod;

    protected override void Init() =>
        Use(0, openBtn0, Claw, UseUp(Rod), Do<Cedrin_51>(RodHooked), Sound("metal.drop", .3), Play(anim0, Take(HookedRod, result), Close()))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniRod));
}

sealed class Cedrin_51_tool_1 : RoomPart    // the fat fish: after three pats, it coughs up the key
{
    ClickButton GetMc0; SceneObject key; SceneObject[] bulge; Anim aniPat, aniSpit;
    int pats;

    protected override void Init()
    {
        Start(Only(bulge, 0));
        Step(5, times => bulge.Only(pats = times));
        On(GetMc0, Sound("pat51"), If(() => pats < 2, Replay(aniPat), Do(5, () => pats + 1)).Else(Do(0)));
        Step(0,
            Finish(0), Disable(GetMc0), Set(() => bulge.Only(-1)), UseUp(Fish), Clue("Cedrin_51_GameInfo12"), Do<Cedrin_51>(KeyFound), Sound("cough51", .2),
            Play(aniSpit, Take(Key, key), Hide(key), Close()));
    }
}
