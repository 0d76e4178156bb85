// Level 08: seven miners have fallen asleep on the train. Their wooden grandmother sits in the trunk.
// She gives the player a knife when her stones glow, and pulls the brake when its four signs are set.

using static Cedrin_08;

sealed class Cedrin_08 : RoomPart           // the carriage: a trunk in the aisle, seven pairs of boots on the bunk
{
    public const int Knife = 0, Key = 1, Sausage = 2, Handkerchief = 3, HotWater = 4, Picture = 5, Ticket = 6, WetHandkerchief = 7;

    // The player never gets the picture.
    static readonly ToolItem[] Items = Table(
        Row(Knife), Row(Key), Row(Sausage), Row(Handkerchief, window: "tool_0"), Row(HotWater),
        Row(Picture, info: "item5Show", given: 0), Row(Ticket, info: "item6Show"), Row(WetHandkerchief));

    // The brothers' caps: 0 stripes, 1 dots, 2 checks, 3 zigzag, 4 star, 5 heart, 6 moon.
    public static readonly int[] capDigits = [7, 2, 8, 1, 6, 5, 9];     // the number beside each cap on the blanket
    public static readonly int[] ticketCaps = [1, 0, 6, 4];

    public const int TrainStopped = 7;

    Anim kaimen, aniWake; NextButton next; Loop rumble;

    protected override void Init()
    {
        rumble = Loop("morlo_kuangqiekuangqie", .5);
        Solved(5, Goto[4], Sound("door.slide", .2), Sound("laugh.child", 2.2), Meanwhile(Play(aniWake), Play(kaimen, Show(next))));      // the brothers wake up
        Step(TrainStopped, Volume(rumble, 0, seconds: 1.5));
        Solved(8, Goto[3]);
    }
}

sealed class Cedrin_08_0 : RoomPart         // a cat in her basket, lying on a handkerchief
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniPurr; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, OpenBtn0, Sausage, Sound("cat.sweet", .3, 2.4), Play(anim0, Enable(GetMc0))).Else(Sound("purr"), Replay(aniPurr));
        Pick(1, GetMc0, mc0, Handkerchief);
    }
}

sealed class Cedrin_08_0_0 : RoomPart       // the blanket behind the cat: seven caps with a digit on each
{
    Anim aniFolds;

    protected override void Init()
    {
        Unveil(0, aniFolds, "cloth");
        Shown(Clue("Cedrin_08_gameInfo0_0"), If(() => CheckGameInfo("Cedrin_08_gameInfo0_1"), Clue("Cedrin_08_gameInfo0")));
    }
}

sealed class Cedrin_08_1 : RoomPart         // the trunk
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Ticket, Clue("Cedrin_08_gameInfo0_1"), If(() => CheckGameInfo("Cedrin_08_gameInfo0_0"), Clue("Cedrin_08_gameInfo0")));
        Solved(1, Goto[0], Show(Goto[1]), After(.3, Open<Cedrin_08_1_1>()));
    }
}

sealed class Cedrin_08_1_0 : RoomPart       // the four wheels of the trunk, with a hook for a cap over each
{
    static readonly int[] answerPassword = [.. ticketCaps.Select(cap => capDigits[cap])];

    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(0, Wheels(clickPassword, answerPassword, clue: "Cedrin_08_gameInfo0", sound: "click"),
            UseUp(Ticket));
}

sealed class Cedrin_08_1_1 : RoomPart       // inside the trunk: grandmother, her stones, the brake and a plate black with soot
{
    ClickButton OpenBtn0; SceneObject mc1, mc2; Anim startAnim, anim0, anim1, anim2, aniSoot;

    protected override void Init()
    {
        FirstSeen(1, Sound("box.open"), Sound("wood.creak", 1), Meanwhile(Play(startAnim, Show(Goto[0], Goto[1], OpenBtn0))));
        Use(0, OpenBtn0, WetHandkerchief, Clue("Cedrin_08_gameInfo1"), Sound("morlo_cadongxi", .3, 1.1), Play(anim0)).Else(Sound("sand"), Replay(aniSoot));
        Solved(2, Goto[0], Sound("wood.creak"), Sound("morlo_bo", .8), Play(anim1, Take(Knife, mc1), Hide(mc1)));
        Solved(3, Goto[1],
            Do<Cedrin_08>(TrainStopped), Sound("wood.creak"), Sound("morlo_huocheting", .7), Sound("steam", 2), Play(anim2, Take(Key, mc2), Hide(mc2)));
    }
}

sealed class Cedrin_08_1_1_0 : RoomPart     // grandmother's tray: light sleeps in 24 stones
{
    Anim anim0; LightFindSameGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Play(anim0));
    }
}

sealed class Cedrin_08_1_1_1 : RoomPart     // the brake: four signs
{
    static readonly int[] brakeSigns = [5, 0, 2, 6];        // 0 cheese, 1 boot, 2 bat, 3 spoon, 4 carrot, 5 flame, 6 drop, 7 bell
    static readonly int[] brakeGems = [1, 3, 0, 2];     // the gem over each wheel
    static readonly int[] underSoot = [3, 0, 2, 1];     // the order in which the plate shows the wheels

    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, brakeSigns, start: [4, 4, 4, 4], clue: "Cedrin_08_gameInfo1", sound: "click"));
}

sealed class Cedrin_08_2 : RoomPart         // the rucksack, tied with a knotted cord
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniKnot;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("ropecut", .5), Sound("cloth", 1.1), Play(anim0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniKnot));
        Pick(1, GetMc0, mc0, Sausage);
    }
}

sealed class Cedrin_08_3 : RoomPart         // the tea table: seven cups block the kettle
{
    ClickButton OnOpen0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Cedrin_08_gameInfo2"));
        On(OnOpen0, Read("item5Show"));
        Solved(0, Goto[0], Sound("crockery"), Sound("steam", 1.1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, HotWater, Done(stays: true));
    }
}

sealed class Cedrin_08_3_0 : RoomPart       // the cups from above. Their handles match the brothers' caps, upright or lying. Half a turn looks the same
{
    static readonly int[] cupTurns = [1, 1, 0, 0, 0, 1, 0];     // 1: the handles lie across the tray

    ClickButton[] cups;

    // The player may read the direction of the caps the other way round and turn every cup by a quarter. That opens the lock, too.
    protected override void Init() =>
        Win(0, Dials(cups, positions: 4, cupTurns, clue: "Cedrin_08_gameInfo2", sound: "cupturn")
            .Judged(fits => (now, answer) => new[] { 0, 1 }.Any(other => fits([.. now.Select(turn => (turn + other) % 2)], answer))));
}

sealed class Cedrin_08_4 : RoomPart         // the carriage door
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("key.turn", .5), Sound("unlock", 1), Play(anim0)).Else(Sound("door.stuck"), Replay(aniRattle));
}

sealed class Cedrin_08_tool_0 : RoomPart    // a handkerchief and hot water make a wet handkerchief that wipes anything
{
    ClickButton openBtn0; SceneObject tranItem; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, tranItem, Handkerchief, with: HotWater, into: WetHandkerchief).Else(Refuse(), Sound("cloth"));
}
