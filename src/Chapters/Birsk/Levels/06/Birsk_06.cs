// Level 06: a shadow player has gone, but his animals still walk.
// Wooden hands in the right order give the tail for a paper dragon, two equal lamps wake the tiger, and there is a door on the back of his wall.

using static Birsk_06;

sealed class Birsk_06 : RoomPart            // a shadow theatre, where a tiger sleeps on a paper wall
{
    public const int Egg = 0, Wheel = 1, WindingKey = 2, RabbitHand = 3, Tail = 4, Horsehair = 5,
        Handle = 6, Screwdriver = 7, DoorKey = 8, PullRing = 9, Brush = 10;

    static readonly ToolItem[] Items = Table(
        Row(Egg), Row(Wheel), Row(WindingKey), Row(RabbitHand), Row(Tail), Row(Horsehair), Row(Handle, window: "tool_0"),
        Row(Screwdriver), Row(DoorKey), Row(PullRing), Row(Brush));

    public static readonly int[] heads = [3, 5, 1], headsAtFirst = [1, 0, 2];                   // the puppet's head in each window, out of six
    // The place of each hand: wolf, bird, swan, rabbit, stag. Each player gets one of two orders at random.
    static readonly PerPlayer row = new([0, 1], count: 1);
    public static readonly PerPlayer handPlaces = new([3, 0, 4, 2, 1], () => row == 0 ? [3, 0, 4, 2, 1] : [1, 4, 0, 3, 2]);
    public static readonly int[] handsAtFirst = [0, 3, 2, 1, 4];
    public static readonly int[] dragonAtFirst = [2, 4, 1, 0, 3];                               // the place of each part of the dragon, from head to tail

    Anim huabanzhuan, nextRoom;

    protected override void Init()
    {
        Solved(7, Goto[6], Sound("tiger.yawns"), Sound("trick1", 2.2), Play(huabanzhuan, Enable(Goto[8])));
        Solved(8, Goto[8], Sound("morlo_mengzhongfangjian2"), Sound("shadows.walk", 1), Play(nextRoom, EndLevel()));
    }
}

sealed class Birsk_06_0 : RoomPart          // two cabinets: one has a lock of puppets, the other an egg-shaped hollow
{
    ClickButton GetMc0, GetMc1, GetMc2, OpenBtn2; SceneObject mc0, mc1, mc2; Anim anim1, anim2, aniLack;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Screwdriver);
        Solved(1, Goto[0], Sound("cupboard.open"), Play(anim1, Enable(GetMc1)));
        Pick(2, GetMc1, mc1, Handle);
        Use(3, OpenBtn2, Egg, Sound("metal.drop"), Sound("cupboard.open", .7), Play(anim2, Enable(GetMc2))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(4, GetMc2, mc2, PullRing);
    }
}

sealed class Birsk_06_0_0 : RoomPart        // three round windows, a puppet's head in each
{
    ClickButton OpenBtn0; ClickButton[] clickPassword; Anim aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wheel, Sound("piece.put"), Show(clickPassword[1])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(Wheels(clickPassword, heads, headsAtFirst, clue: "Birsk_06_GameInfo0", sound: "lock.wheel"));
    }
}

sealed class Birsk_06_1 : RoomPart          // the prompter's box, screwed shut
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw", 0, .4, .8, 1.2), Sound("metal.drop", 2), Play(anim0, Enable(GetMc0, GetMc1)))
            .Else(Sound("glass.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Wheel);
        Pick(2, GetMc1, mc1, Horsehair);
    }
}

sealed class Birsk_06_2 : RoomPart          // a clockwork hen
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0, aniPeck;

    protected override void Init()
    {
        Use(0, OpenBtn0, WindingKey, Sound("key.turn", .2, .7), Sound("hen.lays", 1.3), Play(anim0, Enable(GetMc0))).Else(Sound("hen.pecks"), Replay(aniPeck));
        Pick(1, GetMc0, mc0, Egg);
    }
}

sealed class Birsk_06_3 : RoomPart          // a drawer with a dragon on its front
{
    ClickButton GetMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("moveChouTi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, WindingKey, Take(DoorKey, mc1), Hide(mc1));
    }
}

sealed class Birsk_06_3_0 : RoomPart        // a paper dragon in five parts, with its tail missing
{
    ClickButton OpenBtn2; ClickButton[] pieces; SceneObject tail; Anim aniLack, aniDragon;

    protected override void Init()
    {
        // Until the tail is there, its place stays empty; the other parts can already change places.
        var dragon = Swap(pieces, dragonAtFirst, [0, 1, 2, 3, 4], sound: "paper.put", seconds: .8).Lands().Groups([0, 0, 0, 0, 1]).When(() => Did(2));
        Use(2, OpenBtn2, Tail, Sound("paper.put"), Show(tail), Set(() => dragon.Groups([0, 0, 0, 0, 0])), Call(dragon.Judge))
            .Else(Sound("paper.put"), Replay(aniLack));
        Win(0, dragon, Sound("dragon.purrs"), Play(aniDragon));
    }
}

sealed class Birsk_06_4 : RoomPart          // a low door, black with soot
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, anim1, aniLimp;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("wood.creak"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, RabbitHand, Sound("door.stuck", .5), Rewind(anim0, Show(OpenBtn1)));
        Use(2, OpenBtn1, Brush, Clue("Birsk_06_GameInfo1"), Sound("morlo_shuazi"), Play(anim1))
            .Else(Sound("brush"), If(() => InHand(Horsehair), Replay(aniLimp)));
    }
}

sealed class Birsk_06_5 : RoomPart          // five wooden hands, and the shadow animals they make on the paper
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] clickPassword; SceneObject mc0, mark; Anim anim1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, RabbitHand, Sound("piece.put"), Hide(mark), Show(clickPassword[3]), Enable(clickPassword)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(2, Swap(clickPassword, handsAtFirst, handPlaces, clue: "Birsk_06_GameInfo1", sound: "piece.put", seconds: .8).Lands(),
            Sound("moveChouTi"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Tail);
    }
}

sealed class Birsk_06_6 : RoomPart          // the lamp case: two of six shadows are alike
{
    ClickButton openBtn0; Anim anim0, aniLack; FindSameGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, PullRing, Sound("metal.drop"), Sound("wood.slide", .6), Play(anim0, Ready(game))).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_06_7 : RoomPart          // an old playbill
{
    Anim aniCorner;

    protected override void Init()
    {
        Unveil(0, aniCorner, "page");
        Shown(Clue("Birsk_06_GameInfo0"));
    }
}

sealed class Birsk_06_8 : RoomPart          // the door on the back of the wall
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init()
    {
        On(OpenBtn0, Keeps(DoorKey, Sound("door.stuck"), Replay(aniLack)), Lend(DoorKey), Do(0));        // the player keeps the key until the end
        Step(0, Disable(OpenBtn0), Sound("lock.open"), Sound("door.open", .8), Play(anim0));
    }
}

sealed class Birsk_06_tool_0() : _Template_ToolWin(Handle, Horsehair, Brush);     // a brush handle without hair
