// Level 11: two passengers aren't sewn yet. A tin bus and a ticket tin hold the keys to the cloth cupboard, and the machine sews a zebra and a sheep.
// When everybody sits in the right seat, the bus has room for one more.

using static Ambrel_11;
using static Ambrel_11_5;

sealed class Ambrel_11 : RoomPart           // the last bus, in a town of cloth
{
    public const int ButtonKey = 0, TinBus = 1, Stripes = 2, Curls = 3, Animals = 4, ThimbleKey = 6;
    public static readonly ItemPiece Sheep = new(Animals, 2);

    static readonly ToolItem[] Items = Table(
        Row(ButtonKey), Row(TinBus, window: "tool_0"), Row(Stripes), Row(Curls), Row(Animals, pieces: 2), Row(Animals, pieces: 2), Row(ThimbleKey));

    public static readonly int[] plate = [3, 8, 0, 5, 9, 1];
    public static readonly int[] stop = [6, 2, 7];          // the number of holes in each button on the bus stop

    Anim goto7Res0; NextButton next;

    protected override void Init() => Solved(3, Goto[7], Sound("openDoorSnd"), Sound("bus.starts", .8), Meanwhile(Play(goto7Res0, Show(next))));
}

sealed class Ambrel_11_0 : RoomPart         // the sewing basket
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_openBoxSnd"), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, res0, TinBus);
    }
}

sealed class Ambrel_11_1() : _Template_LookTips("Ambrel_11_GameInfo0");     // the number of the bus

sealed class Ambrel_11_2 : RoomPart         // the bus stop, whose sign turns to the player
{
    Anim aniTurn;

    protected override void Init()
    {
        Shown(Clue("Ambrel_11_GameInfo1"));
        Unveil(0, aniTurn, "stop.turns");
    }
}

sealed class Ambrel_11_3 : RoomPart         // the cloth cupboard, with a lock like a thimble and one like a button
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3; SceneObject res0, res1; Anim an0, an1, aniLack0, aniLack1;

    protected override void Init()
    {
        Use(0, openBtn0, ThimbleKey, Sound("lock.open", .3), Sound("cupboard.open", .9), Meanwhile(Play(an0, Enable(openBtn1))))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack0));
        Pick(1, openBtn1, res0, Stripes);
        Use(2, openBtn2, ButtonKey, Sound("lock.open", .3), Sound("cupboard.open", .9), Meanwhile(Play(an1, Enable(openBtn3))))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack1));
        Pick(3, openBtn3, res1, Curls);
    }
}

sealed class Ambrel_11_4 : RoomPart         // the sewing machine turns cloth into animals, which drop into the basket below
{
    ClickButton openBtn0, openBtn1, needle; Anim an0, an1, aniLack0, aniLack1;

    protected override void Init()
    {
        Use(0, openBtn0, Stripes, Sound("cloth"), Sound("machine.sews", .7), Play(an0, Open<Ambrel_11_5>(), Do<Ambrel_11_5>(ZebraSewn)))
            .Else(Refuse(), Sound("roller.spins"), Replay(aniLack0));
        Use(1, openBtn1, Curls, Sound("cloth"), Sound("machine.sews", .7), Play(an1, Open<Ambrel_11_5>(), Do<Ambrel_11_5>(SheepSewn)))
            .Else(Refuse(), Sound("roller.spins"), Replay(aniLack1));
        // If the player holds a cloth under the needle, it goes onto its own roller.
        On(needle,
            Needs(Stripes, Needs(Curls, Refuse(), Sound("roller.spins"), If(() => !Did(0), Replay(aniLack0)), If(() => !Did(1), Replay(aniLack1))), Do(1)),
            Do(0));
    }
}

sealed class Ambrel_11_5 : RoomPart         // the basket, where the sewn animals wait
{
    public const int ZebraSewn = 0, SheepSewn = 1;

    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim aniDrop0, aniDrop1;

    protected override void Init()
    {
        Step(ZebraSewn, Show(mc0), Sound("plush.drops", .4), Play(aniDrop0, Show(getMc0)));
        Step(SheepSewn, Show(mc1), Sound("plush.drops", .4), Play(aniDrop1, Show(getMc1)));
        Pick(2, getMc0, mc0, Animals);
        Pick(3, getMc1, mc1, Sheep);
    }
}

sealed class Ambrel_11_6 : RoomPart         // the ticket tin
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, mc0, ButtonKey);
    }
}

sealed class Ambrel_11_6_0 : RoomPart       // the tin's lock: the bus stop is painted on it, with wheels for its numbers
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, stop, clue: "Ambrel_11_GameInfo1", sound: "sarn_chilun0").Quiet());
}

sealed class Ambrel_11_7 : RoomPart         // the seats of the bus
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] itemArr; SceneObject[] lack; Anim aniLack; MoveAnimalToSeatGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Animals, Sound("plush.drops", 0, .3), Hide(lack), Show(itemArr[2], itemArr[3]), Ready(game))
            .Else(Sound("lion.yawns"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_11_tool_0 : RoomPart    // the tin bus: number keys under its bonnet
{
    const int Delete = 10;

    ClickButton openBtn0, openBtn1; ClickButton[] buttonArr; SceneObject[] numArr; SceneObject btnCont, key; Anim an0, an1, aniWrong;

    protected override void Init()
    {
        // The bonnet shuts after a wrong number, and when the player puts the bus away.
        Unsaved(openBtn0, btnCont, an0);
        Effect[] shut = [Finish(0, actions: 0), Hide(btnCont), Show(openBtn0), Call(() => an0.Pose(0))];
        On(openBtn0, Finish(0, actions: 1), Hide(openBtn0), Sound("bonnet.lifts"), Play(an0, Show(btnCont)));
        Hidden(If(() => !Did(0), shut));
        var keys = Keys(buttonArr[..Delete], numArr, plate, clue: "Ambrel_11_GameInfo0", sound: "elelocks")
            .Wrong(aniWrong, "bonnet.shuts").Back(buttonArr[Delete]).JudgeAfter(.4).WinAfter(.2).Anew().Behind(openBtn0);
        keys.Refused += () => Run(shut);
        Win(0, keys, Finish(0, actions: 2), Hide(openBtn0, btnCont), Set(() => an0.Time = 1), Show(key), Sound("sarn_openBoxSnd"), Play(an1, Show(openBtn1)));
        Pick(2, openBtn1, key, ThimbleKey, Finish(0), UseUp(TinBus), After(.4, Close()));
    }
}
