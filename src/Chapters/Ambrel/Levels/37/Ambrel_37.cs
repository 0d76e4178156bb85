// Level 37: four gnomes get their own hats back, a lamp its bulb and an angler his bait.
// Then a tin snail writes the code for the letter box with its trail, and the door key is inside.

using static Ambrel_37;
using static Ambrel_37_4;

sealed class Ambrel_37 : RoomPart            // a corner of the garden, under a rhubarb leaf
{
    public const int Bulb = 0, WindingKey = 2, Hook = 3, Worm = 4, DoorKey = 5, Trowel = 6;
    public static readonly ItemPiece BulbFoot = new(Bulb, 2);

    static readonly ToolItem[] Items = Table(Row(Bulb, pieces: 2), Row(Bulb, pieces: 2), Row(WindingKey), Row(Hook), Row(Worm), Row(DoorKey), Row(Trowel));

    public static readonly int[] coats = [1, 2, 3, 0];          // the cloth of each gnome: 0 dots, 1 stripes, 2 squares, 3 stars
    public static readonly int[] mixedUp = [0, 2, 3, 1];        // the head on which each hat is at first
    public static readonly int[] trail = [9, 2, 3];

    Anim an0, an1; NextButton next;

    protected override void Init()
    {
        Loop("pvr_niaoming", volume: .3);
        Solved(6, Goto[3], Sound("lamp.on"), Sound("sparkle", .3), Sound("flap", 1), Sound("box.open", 2.6), Play(an0));
        Solved(11, Goto[8], Sound("door.open"), Sound("spring", 1.2), Meanwhile(Play(an1, Show(next))));
    }
}

sealed class Ambrel_37_0 : RoomPart          // a molehill, with something that glints
{
    ClickButton openBtn0, getMc0; SceneObject glass; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Trowel, Sound("dig", .2, .8), Play(an0, Enable(getMc0))).Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
        Pick(1, getMc0, glass, Bulb);
    }
}

sealed class Ambrel_37_1 : RoomPart          // four gnomes in a row, who hide something behind them
{
    ClickButton getMc0, getMc1; SceneObject foot, worm; Anim an0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_37_GameInfo1"));
        Solved(0, Goto[0], Sound("mumble", .1), Play(an0, Enable(getMc0, getMc1)));
        Pick(1, getMc0, foot, BulbFoot);
        Pick(2, getMc1, worm, Worm);
    }
}

sealed class Ambrel_37_1_0 : RoomPart        // the gnomes' heads: whose hat is whose?
{
    ClickButton[] hatArr;

    protected override void Init() =>
        Win(Swap(hatArr, mixedUp, PlacesOf(coats), clue: "Ambrel_37_GameInfo1", sound: "hat.put", seconds: .6).Dealt().MayBeGuessed().Quiet());
}

sealed class Ambrel_37_2 : RoomPart          // a flower pot, upside down
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("clay.put", .7), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, res0, Trowel);
    }
}

sealed class Ambrel_37_3 : RoomPart          // the lamp without a bulb
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Bulb, Sound("screw", .3), Clue("Ambrel_37_Open0"), Play(an0, Do<Ambrel_37_4>(MothAwake)))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
}

sealed class Ambrel_37_4 : RoomPart          // a fat moth, asleep on a box until the lamp is on
{
    public const int MothAwake = 0;

    ClickButton getMc0; SceneObject hook;

    protected override void Init()
    {
        Step(MothAwake, Enable(getMc0), Finish(0, actions: 1));
        Pick(1, getMc0, hook, Hook, Finish(0));
    }
}

sealed class Ambrel_37_5 : RoomPart          // an angler with neither hook nor worm
{
    ClickButton openBtn0, getMc0; SceneObject windKey; Anim an0, an1, an2, aniLack;

    protected override void Init()
    {
        Effect casts = If(() => Did(0, 1), Do(2));
        Use(0, openBtn0, Hook, Sound("piece.put"), Sound("hm", .7), Play(an0, casts));
        Use(1, openBtn0, Worm, Sound("chew"), Sound("hm", .7), Play(an1, casts)).Else(Refuse(), Sound("hm"), Replay(aniLack));
        Step(2, Hide(openBtn0), Sound("fishing"), Sound("bubbles", .8), Sound("shine", 2.2), Play(an2, Enable(getMc0)));
        Pick(3, getMc0, windKey, WindingKey);
    }
}

sealed class Ambrel_37_6 : RoomPart          // a tin snail, which writes with its trail
{
    ClickButton openBtn0, openBtn1; Anim aniWind, an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, WindingKey, Sound("clockwork", .4), Finish(0, actions: 1), Play(aniWind, Enable(openBtn1)))
            .Else(Refuse(), Sound("tin.tap"), Replay(aniLack));
        Step(1, Clue("Ambrel_37_GameInfo0"), Finish(0));
        On(openBtn1, Do(1), Sound("snail.writes"), Replay(an0));
    }
}

sealed class Ambrel_37_7 : RoomPart          // the letter box
{
    ClickButton getMc0; SceneObject key; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, key, DoorKey);
    }
}

sealed class Ambrel_37_7_0 : RoomPart        // the three wheels of the letter box
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, trail, clue: "Ambrel_37_GameInfo0", sound: "lock.wheel").Quiet());
}

sealed class Ambrel_37_8 : RoomPart          // the toadstool's door
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, openBtn0, DoorKey, Sound("unlock", .6), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}
