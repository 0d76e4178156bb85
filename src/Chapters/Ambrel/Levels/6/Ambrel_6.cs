// Level 6: a goods train wants to go home, but the tunnel under a sleeper's knees is shut.
// A wound-up engine opens the toy box, and the crate inside gets the loading started.
// Under the load lies the key to the signal box, which shows the numbers for the tunnel.

using static Ambrel_6;

sealed class Ambrel_6 : RoomPart            // a bed: its quilt is the land
{
    public const int Crate = 0, WindingKey = 1, SignalBoxKey = 2;

    static readonly ToolItem[] Items = Table(Row(Crate), Row(WindingKey), Row(SignalBoxKey));

    public static readonly int[] numEndArr = [4, 7, 2, 1];                  // where the signal arms point, in eighths of a turn
    public static readonly int[] load = [3, 2, 0, 1];                       // the pictures on the wagons, starting behind the engine
    public static readonly int[] numbers = [1, 8, 5, 9, 7, 4, 0, 6];        // the pictures' numbers: cow, tree, boat, clock, apple, duck, umbrella, mushroom

    Anim goto5Res0; NextButton next;

    protected override void Init() =>
        Solved(4, Goto[5], Sound("openDoorSnd"), Sound("train.softly", .6), Sound("sleeper.turns", 5.9), Meanwhile(Play(goto5Res0, Show(next))));
}

sealed class Ambrel_6_0 : RoomPart          // a little engine that has run down, and a toy box in its way
{
    ClickButton openBtn0, getMc0; SceneObject crate; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, WindingKey, Sound("winds.up", .2), Sound("sarn_xiaohuoche", 1.7), Play(an0, Sound("sarn_openBoxSnd"), Play(an1, Enable(getMc0))))
            .Else(Refuse(), Sound("tin.tap"), Replay(aniLack));
        Pick(1, getMc0, crate, Crate);
    }
}

sealed class Ambrel_6_1 : RoomPart          // four signals behind a fold of the quilt
{
    Anim aniFold;

    protected override void Init()
    {
        Shown(Clue("Ambrel_6_GameInfo2"));
        Unveil(0, aniFold, "cloth");
    }
}

sealed class Ambrel_6_2 : RoomPart          // the station's luggage locker
{
    ClickButton getMc0; SceneObject key; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, key, WindingKey);
    }
}

sealed class Ambrel_6_2_0 : RoomPart        // the lock of the locker: four little signals
{
    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, numEndArr, clue: "Ambrel_6_GameInfo2", sound: "arm.turns").Quiet());
}

sealed class Ambrel_6_3 : RoomPart          // the signal box, with a board inside
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, SignalBoxKey,
            Sound("key.turn", .5), Sound("cupboard.open", 1.3),
            Clue("Ambrel_6_GameInfo3"), If(() => CheckGameInfo("Ambrel_6_GameInfo4"), Clue("Ambrel_6_GameInfo5")), Play(an0))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_6_4 : RoomPart          // the waiting train, its load under cloths
{
    Anim aniCloths;

    protected override void Init()
    {
        Shown(Clue("Ambrel_6_GameInfo4"), If(() => CheckGameInfo("Ambrel_6_GameInfo3"), Clue("Ambrel_6_GameInfo5")));
        Unveil(0, aniCloths, "cloth");
    }
}

sealed class Ambrel_6_5 : RoomPart          // the keys of the tunnel gate, under a train without pictures
{
    ClickButton[] buttonArr; SceneObject[] numArr;

    protected override void Init() =>
        Win(Keys(buttonArr, numArr, [.. load.Select(picture => numbers[picture])], clue: "Ambrel_6_GameInfo5", sound: "elelocks"));
}

sealed class Ambrel_6_6 : RoomPart          // a crane without a crate, an empty wagon
{
    ClickButton openBtn0, getMc0, helpBtn, helpImg; SceneObject key; Anim an0, an1, aniLack; BlockFitGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Crate, Sound("chain", .5), Play(an0, Ready(game))).Else(Sound("chain"), Replay(aniLack));
        Host(1, game, Sound("chain"), Sound("wood.tap", 1), Sound("sarn_xiaohuoche", 1.1), Play(an1, Show(getMc0)));
        Pick(2, getMc0, key, SignalBoxKey);
    }
}
