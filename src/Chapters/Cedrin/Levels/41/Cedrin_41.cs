// Level 41: everybody is stuck to the golden pig. Soap and hot water make suds, the suds wash them free, and the doorway is clear.

using static Cedrin_41;

sealed class Cedrin_41 : RoomPart           // the castle's laundry: a queue of people who are stuck together fills the doorway
{
    public const int DollQuilt = 0, Tongs = 1, HotWater = 2, Soap = 3, Suds = 4, Handle = 5, TapWheel = 7,
        Stamper = 8, Iron = 9, Hook = 10, Scissors = 11, HookedPole = 12, Pole = 13;
    public static readonly ItemPiece OtherHalf = new(Handle, 2), Cord = new(Pole, 2);

    static readonly ToolItem[] Items = Table(
        Row(DollQuilt, info: "item0Show"), Row(Tongs), Row(HotWater), Row(Soap), Row(Suds), Row(Handle, pieces: 2),
        Row(Handle, pieces: 2), Row(TapWheel), Row(Stamper), Row(Iron),
        Row(Hook), Row(Scissors), Row(HookedPole), Row(Pole, pieces: 2, window: "tool_0"), Row(Pole, pieces: 2, window: "tool_0"));

    public static readonly int[] napkin = [1, 3, 0, 2, 1, 3, 3, 1, 2, 1, 3, 0, 0, 2, 1, 3, 1, 2];     // the marks on it: 0 crown, 1 boot, 2 glove, 3 hat
    public static readonly int[] stitched = [.. Enumerable.Range(0, 4).Select(mark => napkin.Count(stitch => stitch == mark))];
    public static readonly int[] buttonsIn = [0, 1, 1, 1, 1, 0, 0, 0, 1];          // 1: pushed in

    ClickButton getMc0; SceneObject pole, cord; Anim an0; NextButton next;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Pick(8, getMc0, pole, Pole, Take(Cord, cord), Hide(cord));
        Solved(14, Goto[6], Sound("plop.apart", .5), Sound("pig.happy", 1.6), Sound("sarn_openDoorSnd", 2.2), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Cedrin_41_0 : RoomPart         // the wash tub, for soap and then hot water
{
    ClickButton getMc0, openBtn0, openBtn1, openBtn2; SceneObject tongs, bucket; Anim an0, an1, aniLack, aniCold;

    protected override void Init()
    {
        Pick(0, getMc0, tongs, Tongs);
        Use(1, openBtn0, Soap, Finish(1, actions: 1), Sound("clay.put", .7), Play(an0, Show(openBtn1))).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Use(2, openBtn1, HotWater, Finish(1, actions: 2), Sound("water.pour", .3), Sound("bubbles", 1.2), Play(an1, Show(openBtn2)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniCold));
        Pick(3, openBtn2, bucket, Suds, Finish(1));
    }
}

sealed class Cedrin_41_1 : RoomPart         // the linen cupboard: half a handle between the sheets, a drawer, and a quilt with a ribbon around it
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1, getMc2; SceneObject half, stamper, soap, wheel; Anim an0, an1, an2, an3, aniSlips, aniBow;

    protected override void Init()
    {
        Use(0, openBtn0, Tongs, Sound("cloth", .5), Play(an0, Take(Handle, half), Hide(half))).Else(Refuse(), Sound("cloth"), Replay(aniSlips));
        Solved(1, Goto[0], Sound("sarn_chouti"), Play(an2, Enable(getMc0)));
        Pick(2, getMc0, stamper, Stamper);
        Use(3, openBtn1, Scissors, Sound("scissors", .3), Sound("cloth", .9), Play(an1, Show(Goto[1]))).Else(Refuse(), Sound("cloth"), Replay(aniBow));
        Solved(4, Goto[1], Sound("cloth"), Play(an3, Enable(getMc1, getMc2)));
        Pick(5, getMc1, soap, Soap);
        Pick(6, getMc2, wheel, TapWheel);
    }
}

sealed class Cedrin_41_1_0 : RoomPart       // the drawer: four wheels under four laundry marks
{
    ClickButton[] btnArr;

    protected override void Init() => Win(0, Wheels(btnArr, stitched, clue: "Cedrin_41_GameInfo0", sound: "click").Quiet());
}

sealed class Cedrin_41_1_1 : RoomPart       // the quilt: nine buttons, in or out
{
    ClickButton[] btnArr;

    protected override void Init() => Win(0, Wheels(btnArr, buttonsIn, clue: "Cedrin_41_GameInfo1", sound: "cloth.button").Quiet(), UseUp(DollQuilt));
}

sealed class Cedrin_41_2 : RoomPart         // the iron oven: its handle is gone, and somebody lives in its foot
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject iron; GetStarsButtonV2 star; Anim an0, an2, aniBare; Anim[] ajar;

    int knocked;

    protected override void Init()
    {
        Use(0, openBtn0, Handle, Sound("metal.drop", .4), Sound("cupboard.open", 1.1), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniBare));
        Pick(1, getMc0, iron, Iron);

        // When the player returns, the door in the oven's foot is closed again.
        Start(Disable(star));
        Unsaved(openBtn1, an2, star);
        On(openBtn1, Sound("door.knock"), Call(() => knocked++),
            If(() => knocked > ajar.Length, Hide(openBtn1), Sound("sarn_41mensheng", .4), Play(an2, If(() => !StarIsTaken(), Enable(star))))
                .Else(If(() => knocked == 1, Replay(ajar[0])).Else(Replay(ajar[1]))));
    }
}

sealed class Cedrin_41_3 : RoomPart         // the ironing board: a hook, and a crumpled napkin
{
    ClickButton getMc0, openBtn0; SceneObject hook; Anim an0, aniCrumple;

    protected override void Init()
    {
        Pick(0, getMc0, hook, Hook);
        Use(1, openBtn0, Iron, Clue("Cedrin_41_GameInfo0"), Sound("steam.iron", .3), Play(an0)).Else(Sound("cloth"), Replay(aniCrumple));
    }
}

sealed class Cedrin_41_4 : RoomPart         // the line under the ceiling, with a sock that has something in it
{
    ClickButton openBtn0; SceneObject half; Anim an0, aniSock;

    protected override void Init() =>
        Use(0, openBtn0, HookedPole, Sound("cloth", .7), Sound("metal.drop", 1.5), Play(an0, Take(OtherHalf, half), Hide(half)))
            .Else(Sound("cloth"), Replay(aniSock));
}

sealed class Cedrin_41_5 : RoomPart         // the copper washing machine
{
    ClickButton openBtn0, getMc2; SceneObject scissors, quilt, can; Anim an0, an1;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("cupboard.open", .3), Play(an0, Enable(openBtn0)));
        Pick(2, openBtn0, scissors, Scissors, Take(DollQuilt, quilt), Hide(quilt), Clue("Cedrin_41_GameInfo1"));
        Solved(4, Goto[1], Sound("water.pour", .2), Play(an1, Enable(getMc2)));
        Pick(5, getMc2, can, HotWater);
    }
}

sealed class Cedrin_41_5_0 : RoomPart       // the machine's stampers: when all are down, the bolt fits through their eyes
{
    ClickButton openBtn0; SceneObject stamperIn; Anim an0, an1, aniGap; Lev41MotorGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Stamper, Sound("sarn_41tanghuang", .7), Play(an0, Hide(an0), Show(stamperIn), Ready(game))).Else(Sound("iron.knock"), Replay(aniGap));
        Host(1, game, Sound("lock.open", .3), Play(an1));
    }
}

sealed class Cedrin_41_5_1 : RoomPart       // the machine's hot tap
{
    ClickButton openBtn0; Anim an0, aniPin;

    protected override void Init() => Use(0, openBtn0, TapWheel, Sound("screw", .5), Play(an0)).Else(Refuse(), Sound("iron.knock"), Replay(aniPin));
}

sealed class Cedrin_41_6 : RoomPart         // the pig, and the people who couldn't keep their hands off it
{
    ClickButton openBtn0; Anim an0, aniPull;

    protected override void Init() =>
        Use(0, openBtn0, Suds, Sound("water.pour", .3), Sound("bubbles", 1), Play(an0)).Else(Refuse(), Sound("pig.grunt", .5), Sound("cloth"), Replay(aniPull));
}

sealed class Cedrin_41_tool_0 : RoomPart    // the pole and its cord, without a hook
{
    ClickButton openBtn0, openBtn1; SceneObject hooked; Anim an0, an1;

    protected override void Init()
    {
        FirstSeen(0, Sound("cloth"), Play(an0));
        Use(1, openBtn0, Hook, Finish(0, actions: 1), Sound("lock.click", .5), Play(an1, Show(openBtn1))).Else(Refuse(), Sound("wood.tap"));
        Pick(2, openBtn1, hooked, HookedPole, UseUp(Pole), Finish(0), Close());
    }
}
