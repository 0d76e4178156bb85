// Level 07: inside a humming top that wants to be spun.
// When it spins, half pictures become whole and colours turn into white light, which a prism makes into a key.

using static Ambrel_7;

sealed class Ambrel_7 : RoomPart            // the round tin room and its shaft
{
    public const int Prism = 0, Key = 1;

    static readonly ToolItem[] Items = Table(Row(Prism), Row(Key));

    public static readonly int[] stripes = [3, 4, 2, 1];    // the stripes on the wall, from the top: 0 arches, 1 lines, 2 waves, 3 zigzag, 4 dots
    public static readonly int[] guests = [3, 4, 1, 2];     // what is in the cage, bowl, pot and nest: 0 nothing, 1 bird, 2 fish, 3 flower, 4 egg

    public const int TopSpun = 1, TopSpunAgain = 5, DoorOpened = 11;

    ClickButton asleep, awake, giddy; Anim an1, an3, door, aniHead; NextButton next;

    protected override void Init()
    {
        Shown(Clue("Ambrel_7_GameInfo0"));
        Answers(asleep, aniHead, "lamp.snores");
        Answers(awake, aniHead, "lamp.laughs");
        Answers(giddy, aniHead, "lamp.dizzy");
        Step(TopSpun, Sound("top.spins"), Sound("lamp.wakes", 1.1), Play(an1));
        Step(TopSpunAgain, Sound("top.spins"), Sound("lamp.laughs", .9), Play(an3, Open<Ambrel_7_4>()));
        Step(DoorOpened, Hide(Goto[8]), Sound("iron.door"), Sound("lamp.dizzy", .9), Meanwhile(Play(door, Show(next))));
    }
}

/// <summary>A tin picture on the wall. Half of it only shows while the top spins.</summary>
abstract class TinPicture : RoomPart
{
    Anim an1;

    protected override void Init()
    {
        Grown(If(() => CheckGameInfo("Ambrel_7_GameInfo1") && !Did(0), Do(0)));
        Step(0, Sound("tin.whirls"), Meanwhile(Play(an1)));
    }
}

sealed class Ambrel_7_0 : TinPicture;       // a cage

sealed class Ambrel_7_1 : TinPicture;       // a bowl

sealed class Ambrel_7_2 : TinPicture;       // a pot

sealed class Ambrel_7_3 : TinPicture;       // a nest

sealed class Ambrel_7_4 : RoomPart          // the wheel at the foot of the shaft, with four ports that open one after another
{
    ClickButton openBtn0; SceneObject mc0; Anim an0, an1, an2, an3, an4, an5;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("port.lights"), Sound("port.opens", .7), Play(an0, Show(Goto[1])));
        Solved(1, Goto[1], Clue("Ambrel_7_GameInfo1"), Sound("port.lights"), Sound("port.opens", .7), Play(an1, Show(Goto[2]), Close(), Do<Ambrel_7>(TopSpun)));
        Solved(2, Goto[2], Sound("port.lights"), Sound("port.opens", .7), Play(an2, Show(Goto[3])));
        Solved(3, Goto[3], Clue("Ambrel_7_Open1"), Sound("port.lights"), Sound("tin.whirls", .6), Play(an3, Close(), Do<Ambrel_7>(TopSpunAgain)));
        Pick(4, openBtn0, mc0, Prism, Play(an5));
        Step(5, Sound("top.spins"), Sound("white.light", 1.5), Meanwhile(Play(an4, Show(openBtn0))));
        Grown(If(() => CheckGameInfo("Ambrel_7_Open1") && !Did(5), Do(5)));
    }
}

sealed class Ambrel_7_4_0 : RoomPart        // a little top with stripes that turn
{
    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, stripes, sound: "stripe.turns").Quiet().WinAfter(.3));
}

sealed class Ambrel_7_4_1 : RoomPart        // a star in five panes of glass
{
    MatchQishiColGame game;

    protected override void Init() => Host(game = new(this));
}

sealed class Ambrel_7_4_2 : RoomPart        // the four tin pictures again, all empty
{
    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, guests, sound: "stripe.turns").Quiet().WinAfter(.3));
}

sealed class Ambrel_7_4_3 : RoomPart        // six beads on curved wires
{
    // Two of the eight hollows belong to no bead. Each wire runs through its bend point.
    public static readonly int[] hollowX = [205, 391, 230, -223, -391, -199, 0, 0], hollowY = [-157, -11, 157, 157, 0, -155, -269, 276];
    public static readonly int[] wireFrom = [0, 0, 0, 0, 1, 2, 2, 3, 3, 3, 4, 5], wireTo = [1, 2, 5, 6, 2, 3, 7, 4, 5, 7, 5, 6];
    public static readonly int[] bendX = [322, 213, 5, 102, 370, 5, 127, -347, -206, -132, -328, -98];
    public static readonly int[] bendY = [-114, -27, -167, -226, 95, 181, 252, 104, -7, 252, -102, -225];

    MoveQisiSiteGame game;

    protected override void Init() => Host(game = new(this));
}

sealed class Ambrel_7_7 : RoomPart          // a lantern whose white light falls on the outline of a key
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Prism, Sound("glass.put", .5), Sound("white.light", .8), Play(an0, Show(getMc0))).Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
        Pick(1, getMc0, mc0, Key);
    }
}

sealed class Ambrel_7_8 : RoomPart          // the door in the tin wall
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .6), Sound("top.stops", 1.2), Play(an0, Close(), Do<Ambrel_7>(DoorOpened)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}
