// Level 25: the porter of the hotel for lost toys sleeps on the key. An alarm clock wakes him, and the player gives him his glasses and his cap.
// When he changes hats, the key is on his head.

using static Ambrel_25;

sealed class Ambrel_25 : RoomPart           // the hall at night
{
    public const int WindingKey = 0, Cap = 1, CaseKey = 2, AlarmClock = 3, DoorKey = 4, Scissors = 5, Glasses = 6, Ends = 7, Note = 9;
    public static readonly ItemPiece Tip = new(Ends, 1), Handle = new(Ends, 2);

    static readonly ToolItem[] Items = Table(
        Row(WindingKey), Row(Cap), Row(CaseKey), Row(AlarmClock), Row(DoorKey, info: "item4Info"), Row(Scissors), Row(Glasses, info: "item6Info"),
        Row(Ends, pieces: 2), Row(Ends, pieces: 2), Row(Note, info: "item9Show"));

    public static readonly int[] shutters = [1, 0, 0, 1, 0, 1, 1, 1, 0, 0, 1, 0];      // the model's windows, row by row; 1 is open
    /// <summary>The model's storeys, in the order of the cupboard from the top. Their colours show which is which.</summary>
    public static readonly int[] storeys = [1, 2, 0];
    public static readonly int[] ringing = [0, 2, 1];                                  // the order in which the bells must ring: 0 ball, 1 ring, 2 bow
    /// <summary>The strips of the umbrella's panels, four for each, from the middle outwards: 1 dots, 2 stripes, 3 zigzag.</summary>
    public static readonly int[] strips = [1, 2, 3, 1, 3, 2, 1, 2, 1, 2, 2, 3, 2, 3, 1, 1, 3, 1, 3, 2, 2, 1, 2, 3, 1, 3, 3, 2, 2, 3, 1, 3];

    Anim aniDoor; NextButton next;

    protected override void Init() => Solved(2, Goto[5], Sound("openDoorSnd"), Sound("case.giggles", 1.6), Meanwhile(Play(aniDoor, Show(next))));
}

sealed class Ambrel_25_0 : RoomPart         // a model of the hotel, which turns its front to the player
{
    ClickButton GetMc0; SceneObject key; Anim aniTurn;

    protected override void Init()
    {
        Unveil(1, aniTurn, "model.turns");
        Shown(Clue("Ambrel_25_GameInfo0"));
        Pick(0, GetMc0, key, WindingKey);
    }
}

sealed class Ambrel_25_1 : RoomPart         // two odd socks dance on a music box
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject glasses; Anim an1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, WindingKey, Sound("gear.tick", .4, .6, .8), Sound("sarn_bayinhe", 1.2), Play(an1, Enable(OpenBtn1)))
            .Else(Refuse(), Sound("tin.tap"), Replay(aniLack));
        Pick(1, OpenBtn1, glasses, Glasses);
    }
}

sealed class Ambrel_25_2 : RoomPart         // an umbrella, half shut
{
    ClickButton GetMc0; SceneObject scissors; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("umbrella.opens"), Play(an0, Enable(GetMc0)));
        Pick(2, GetMc0, scissors, Scissors);
    }
}

sealed class Ambrel_25_2_0 : RoomPart       // the umbrella from above, with its panels mixed up
{
    ClickButton openBtn0, helpBtn, helpImg; Anim an0, aniLack; MakeColMatchGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Ends, Sound("screw", .3), Sound("umbrella.opens", 1.1), Play(an0, Ready(game))).Else(Sound("wood.tap"), Replay(aniLack));
        Host(game);
    }
}

sealed class Ambrel_25_3 : RoomPart         // upstairs: a cupboard for keys and a chest with bells
{
    ClickButton getMc0, getMc1; SceneObject clock, key, handle; Anim an0, an1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, clock, AlarmClock);
        Solved(2, Goto[1], Sound("drawer.open"), Play(an1, Enable(getMc1)));
        Pick(3, getMc1, key, CaseKey, Take(Handle, handle), Hide(handle));
    }
}

sealed class Ambrel_25_3_0 : RoomPart       // the cupboard's lock: twelve flaps, one for each window of the hotel
{
    ClickButton[] btnArr;

    protected override void Init() =>
        Win(Wheels(btnArr, [.. storeys.SelectMany(storey => shutters[(storey * 4)..(storey * 4 + 4)])], sound: "shutter.flaps").Quiet());
}

sealed class Ambrel_25_3_1 : RoomPart       // the chest's lock: three bells
{
    ClickButton[] btnArr; Anim[] rings;

    protected override void Init()
    {
        (btnArr[0].clickSnd, btnArr[1].clickSnd, btnArr[2].clickSnd) = ("bell.ball", "bell.ring", "bell.bow");
        Win(0, Keys(btnArr, [], ringing, clue: "Ambrel_25_GameInfo1", sound: null).Opens(rings).Wrong("cloth").JudgeAfter(.7).WinAfter(.1), UseUp(Note));
    }
}

sealed class Ambrel_25_4 : RoomPart         // luggage that nobody has collected
{
    ClickButton openBtn0, openBtn1; SceneObject cap; Anim an0, aniLack;

    protected override void Init()
    {
        Use(1, openBtn0, Scissors, Sound("scissors", .2, .6), Sound("cloth", 1), Play(an0, Enable(openBtn1))).Else(Refuse(), Sound("cloth"), Replay(aniLack));
        Pick(2, openBtn1, cap, Cap);
        Solved(3, Goto[0]);
    }
}

sealed class Ambrel_25_4_0 : RoomPart       // a small case
{
    ClickButton OpenBtn0, GetMc0; SceneObject tip; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, CaseKey, Sound("key.turn", .4), Sound("sarn_openBoxSnd", 1), Play(anim0, Enable(GetMc0))).Else(Sound("tin.tap"), Replay(aniLack));
        Pick(1, GetMc0, tip, Tip, Done(stays: true));
    }
}

sealed class Ambrel_25_5 : RoomPart         // the front door
{
    ClickButton OpenBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, DoorKey, Sound("key.turn", .5), Play(an0)).Else(Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_25_6 : RoomPart         // the porter
{
    ClickButton OpenBtn0, openBtn2, openBtn3; SceneObject note, key; Anim an0, an1, an2, an3, aniHm;

    protected override void Init()
    {
        Solved(0, Goto[0], Play(an0, Enable(OpenBtn0)));
        Use(1, OpenBtn0, Glasses,
            Clue("Ambrel_25_GameInfo1"), Sound("porter.glad", .8), Sound("pen", 1.6), Play(an1, Take(Note, note), Hide(note), Enable(openBtn2)))
            .Else(Refuse(), Sound("hm"), Replay(aniHm));
        Use(3, openBtn2, Cap, Sound("cloth", .2), Sound("tinkle", 1.2), Play(an2, Enable(openBtn3))).Else(Refuse(), Sound("hm"), Replay(aniHm));
        Pick(4, openBtn3, key, DoorKey, Sound("porter.glad", .7), Play(an3));
    }
}

sealed class Ambrel_25_6_0 : RoomPart       // the porter's ear: he snores at everything but the alarm clock
{
    ClickButton OpenBtn0; Anim anim0, aniSnore;

    protected override void Init() =>
        Use(0, OpenBtn0, AlarmClock, Sound("alarm.clock", .5), Sound("sarn_xinglai", 2), Play(anim0)).Else(Refuse(), Sound("sarn_shuizhao"), Replay(aniSnore));
}
