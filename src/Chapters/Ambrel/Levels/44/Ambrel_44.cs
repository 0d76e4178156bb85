// Level 44: the music box plays, but its dancer sleeps in a closed rose. Once its petals are in order, she wakes and turns, and the mirror shows her poses.
// They lead to the second wing of the butterfly that holds the box shut.

using static Ambrel_44;

sealed class Ambrel_44 : RoomPart           // inside a music box, with the rose on its turning plate in front of the mirror
{
    public const int Heart = 0, Ribbon = 2, Petal = 3, Scissors = 4, Wing = 5, Pearl = 7, Card = 8, Key = 9;
    public static readonly ItemPiece OtherHalf = new(Heart, 2), OtherWing = new(Wing, 2);

    static readonly ToolItem[] Items = Table(
        Row(Heart, pieces: 2), Row(Heart, pieces: 2), Row(Ribbon), Row(Petal), Row(Scissors), Row(Wing, pieces: 2),
        Row(Wing, pieces: 2), Row(Pearl), Row(Card, info: "item8show"), Row(Key));

    ClickButton openBtn0; Anim an0, an1, aniDoor, aniLack; NextButton next;

    protected override void Init()
    {
        Use(9, openBtn0, Key, Sound("key.turn", .3), Sound("clockwork", .7), Sound("sarn_lamen", 1.3), Play(an0, Enable(Goto[2])))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Solved(6, Goto[10], Sound("sarn_mofa4"), Sound("musicbox.tune", 1.2), Play(an1));
        Solved(8, Goto[9], Sound("openDoorSnd"), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Ambrel_44_0 : RoomPart         // four little dancers behind a curtain, on tiptoe or in a curtsy
{
    public static readonly int[] steps = [1, 0, 1, 1];

    Anim aniCurtain, aniBob;

    protected override void Init()
    {
        Shown(Clue("Ambrel_44_GameInfo0"), Meanwhile(Replay(aniBob)));
        Unveil(0, aniCurtain, "curtain");
    }
}

sealed class Ambrel_44_1 : RoomPart         // the jewel case on the dressing table
{
    ClickButton getMc0, getMc1, getMc2; SceneObject mc0, mc1, mc2; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Key);
        Pick(1, getMc1, mc1, Ribbon);
        Solved(2, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc2)));
        Pick(3, getMc2, mc2, Heart);
    }
}

sealed class Ambrel_44_1_0 : RoomPart       // the switches of the case: dancers in the same four dresses
{
    ClickButton[] btnArr; SceneObject[][] imgArr;

    protected override void Init() => Win(0, Wheels(btnArr, Ambrel_44_0.steps, clue: "Ambrel_44_GameInfo0", sound: "lock.wheel").Quiet());
}

sealed class Ambrel_44_2 : RoomPart         // the foot of the rose: its window shows the path of a ribbon, and behind it are gold pins
{
    Anim an0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_44_GameInfo1"));
        Solved(1, Goto[0], Sound("drawer.short"), Play(an0, Show(Goto[1])));
        Solved(3, Goto[1]);
    }
}

sealed class Ambrel_44_2_0 : RoomPart       // the path of the ribbon in five pieces, with one of them missing
{
    public static readonly int[] ways = [20, -36, 2, 38, -18, 20];      // how low the ribbon is at the edges of the pieces
    public static readonly int[] mixed = [2, 4, 1, 0, 3];               // where each piece starts

    ClickButton openBtn0; ClickButton[] btnArr; SceneObject hollow; Anim aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Ribbon, Sound("piece.put"), Hide(hollow), Show(btnArr[4])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Win(Swap(btnArr, start: mixed, answer: [0, 1, 2, 3, 4], sound: "piece.put", seconds: .6).Lands().Quiet());
    }
}

sealed class Ambrel_44_2_1 : RoomPart       // gold pins: once all wires meet, the middle one opens
{
    // For each piece, the sides that its wires lead to, clockwise from the top.
    public static readonly int[] wires =
    [
        0, 0, 1, 1, 1, 0,
        0, 0, 1, 0, 1, 0,
        1, 0, 0, 1, 0, 1,
        1, 0, 0, 0, 1, 1,
        1, 1, 0, 0, 0, 0,
        0, 1, 0, 0, 0, 1,
        0, 1, 0, 0, 1, 0
    ];
    // Where the pieces lie at first: seven times x, then seven times y.
    public static readonly int[] trays = [1090, 190, 1090, 190, 1090, 190, 1090, 270, 460, 590, 120, 110, 290, 430];

    SteeringWheelConnectionGame game; ClickButton openBtn0, tips, promptPanel; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        game = new(this);
        RuleCard(tips, promptPanel);
        Host(0, game, Sound("sarn_openBoxSnd"), Play(an0, Enable(openBtn0)));
        Pick(1, openBtn0, mc0, OtherHalf, Done(stays: true));
    }
}

sealed class Ambrel_44_3 : RoomPart         // a shell that pinches a petal until it gets its pearl back
{
    ClickButton openBtn0; SceneObject getPoint; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Pearl, Sound("bead", .3), Sound("shell.yawns", .9), Play(an0, Take(Petal, getPoint), Hide(getPoint)))
            .Else(Refuse(), Sound("clay.bit"), Replay(aniLack));
}

sealed class Ambrel_44_4 : RoomPart         // the pin roller and its drawer
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Scissors);
    }
}

sealed class Ambrel_44_4_0 : RoomPart       // the roller's plate: a pin sticks out wherever the card has a hole
{
    public static readonly int[] pins = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1, 1, 0, 1, 0, 1, 0, 1, 1, 1, 0, 0, 1, 0, 1, 0];

    ClickButton[] btnArr; SceneObject[][] imgArr;

    protected override void Init() =>
        Win(0, Wheels(btnArr, pins, clue: "Ambrel_44_GameInfo3", sound: "pin.slide")
            .Judged(fits => (now, answer) => fits(now, answer) || fits(OnItsFace(now), answer)).Quiet(),
            UseUp(Card));

    // The card also fits face down. Its rows are columns then.
    static int[] OnItsFace(int[] now) => [.. now.Select((_, i) => now[i % 5 * 5 + i / 5])];
}

sealed class Ambrel_44_5 : RoomPart         // the casket, which needs a glass heart
{
    ClickButton openBtn0, openBtn1; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Heart, Sound("glass.clink", .3), Sound("sarn_openBoxSnd", 1), Play(an0, Enable(openBtn1)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(1, openBtn1, mc0, Wing);
    }
}

sealed class Ambrel_44_6 : RoomPart         // the mirror: once the dancer is awake, it shows three of her poses, the first one on the right
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Pearl);
        Grown(If(() => CheckGameInfo("Ambrel_44_open0") && !Did(1), Do(1)));
        Step(1, Clue("Ambrel_44_GameInfo2"), Finish(1), Sound("shine"), Meanwhile(Play(an0)));
    }
}

sealed class Ambrel_44_7 : RoomPart         // a picture frame with a flap
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("wood.slide"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Card, AtSight(Clue("Ambrel_44_GameInfo3")));
    }
}

sealed class Ambrel_44_7_0 : RoomPart       // the three arches of the frame
{
    public static readonly int[] poses = [4, 1, 2];

    ClickButton[] btnArr; SceneObject[][] imgArr;

    protected override void Init() => Win(Wheels(btnArr, poses, start: [2, 0, 3], clue: "Ambrel_44_GameInfo2", sound: "cloth").Quiet());
}

sealed class Ambrel_44_8 : RoomPart         // a parcel, with a wing caught in its bow
{
    ClickButton openBtn0; SceneObject getPoint; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Scissors, Sound("scissors", .2), Sound("cloth", .8), Play(an0, Take(OtherWing, getPoint), Hide(getPoint)))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
}

sealed class Ambrel_44_9 : RoomPart         // the clasp at the way out: a butterfly without wings
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Wing, Sound("piece.snap", .3, .6), Sound("wings", 1.2), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_44_10 : RoomPart        // the closed rose
{
    public static readonly int[] petals = [5, 4, 3, 2, 0, 1];       // where each petal starts; 5 is the middle

    TurnFiveToFlowerGame game; ClickButton openBtn0, helpBtn, helpImg; SceneObject[] itemArr; SceneObject hollow; Anim aniLack;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Petal, Sound("piece.put"), Hide(hollow), Show(itemArr[0]), Ready(game)).Else(Sound("cloth"), Replay(aniLack));
        Host(game, Clue("Ambrel_44_open0"));
    }
}
