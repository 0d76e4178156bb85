// Level 10: the tin hen gave her heart to the smallest chick to keep, and both fell asleep. Once awake, the chick opens the safe with the heart.
// The hen wakes and lays four eggs, which are the code for the door's handle.

using static Ambrel_10;

sealed class Ambrel_10 : RoomPart           // a clockwork henhouse
{
    public const int Handle = 0, Heart = 1, Plates = 2, Ball = 4, SleepingChick = 5, Chick = 6;
    public static readonly ItemPiece OtherPlate = new(Plates, 2);

    static readonly ToolItem[] Items = Table(
        Row(Handle), Row(Heart), Row(Plates, pieces: 2), Row(Plates, pieces: 2), Row(Ball), Row(SleepingChick, window: "tool_1"), Row(Chick));

    public static readonly int[] eggs = [1, 0, 3, 2];
    public static readonly int[] wakeUp = [9, 8, 3];
    public static readonly int[] gears = [3, 0, 4, 1];
    public static readonly int[] wires = [1, 2, 0, 3];      // where the plan shows the sign of each wheel

    ClickButton openBtn0; Anim robot0, robot1, aniDoor; NextButton next;

    protected override void Init()
    {
        Solved(10, Goto[6],
            Clue("tips06"), Sound("tinhen.wakes", .2), Sound("tinhen.lays", 1.6), Play(robot0, Sound("tinhen.clucks"), Replay(robot1)), Enable(openBtn0));
        On(openBtn0, If(() => !robot1.IsPlaying, Sound("tinhen.clucks"), Replay(robot1)));
        Solved(11, Goto[7], Hide(openBtn0), Sound("quen_doorSlider"), Sound("tinchick.peeps", 1, 1.7), Play(aniDoor, Show(next)));
    }
}

sealed class Ambrel_10_0 : RoomPart         // the table, with a plan of the safe and a tin plate
{
    ClickButton getMc0; SceneObject mc0; Anim aniPlan;

    protected override void Init()
    {
        Shown(Clue("tips05"));
        Unveil(1, aniPlan, "scroll");
        Pick(0, getMc0, mc0, Plates);
    }
}

sealed class Ambrel_10_1 : RoomPart         // the toy farmyard
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, OtherPlate);
}

sealed class Ambrel_10_1_0 : RoomPart       // the yard from above, with two chicks looking for their nests
{
    ClickButton helpBtn, tipImg; Anim res0; FlyTwoPlane game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, tipImg);
        Host(0, game, Sound("straw"), Clue("tips02"), Play(res0));
    }
}

sealed class Ambrel_10_2 : RoomPart         // a frame for three plates
{
    ClickButton openBtn0, getMc0; ClickButton[] btnArr; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Plates, Sound("piece.put"), Show(btnArr[0], btnArr[1])).Else(Sound("tin.tap"), Replay(aniLack));
        Win(1, Swap(btnArr, start: [0, 1, 2], answer: [1, 2, 0], sound: "iron.slide").Quiet(),
            Sound("latch"), Sound("ball.roll", .5), Play(an0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Ball);
    }
}

sealed class Ambrel_10_3 : RoomPart         // the sun, which lacks its ball and hides a number
{
    ClickButton openBtn0; Anim an0, anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Ball, Sound("elelocks", .6), Play(an0, Show(Goto[0]))).Else(Sound("tin.tap"), Replay(aniLack));
        Solved(1, Goto[0], Clue("tips01"), Sound("cupboard.open"), Play(anim0));
    }
}

sealed class Ambrel_10_3_0 : RoomPart       // the six rays of the sun
{
    ClickButton helpBtn, helpImg; DragRotationBallGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Host(game);
    }
}

sealed class Ambrel_10_4 : RoomPart         // the tool box, with a chick asleep on it
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim open;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, SleepingChick);
        Solved(1, Goto[0], Play(open, Enable(getMc1)));
        Pick(2, getMc1, mc1, Handle);
    }
}

sealed class Ambrel_10_4_0 : RoomPart       // the lock of the tool box: four eggs
{
    ClickButton[] numBtn; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(numBtn, eggs, clue: "tips06", sound: "lock.wheel").Quiet(), Sound("sarn_openBoxSnd", .45));
}

sealed class Ambrel_10_5 : RoomPart         // the safe, which opens only for the smallest chick
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, openInner, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Chick, Sound("tinchick.peeps", .1), Sound("morlo_pinmuqidong", 1.1), Sound("coop.shutter", 1.5), Play(anim0, Show(Goto[0])))
            .Else(Sound("tin.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("safe.open"), Play(openInner, Enable(getMc0)));
        Pick(2, getMc0, mc0, Heart);
    }
}

sealed class Ambrel_10_5_0 : RoomPart       // the wheels of the safe
{
    ClickButton[] numBtn; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(numBtn, gears, clue: "tips05", sound: "gear.tick").Quiet());
}

sealed class Ambrel_10_6 : RoomPart         // the hollow in the hen's side
{
    ClickButton openBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Heart, Sound("piece.snap", .6), Sound("clockwork", .9), Sound("quen_robotOn", 1.5), Play(anim0))
            .Else(Sound("tin.tap"), Replay(aniLack));
}

sealed class Ambrel_10_7 : RoomPart         // a door with a bare peg
{
    ClickButton openBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Handle, Sound("quen_tiemochaSnd", .42), Sound("latch", 1.1), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_10_tool_1 : RoomPart    // the chick from behind, with three wheels under a flap
{
    ClickButton openBtn0, getMc0; ClickButton[] numBtn; SceneObject whole; SceneObject[][] shows; Anim aniFlap, anim0;

    protected override void Init()
    {
        // The flap shuts when the player puts the chick away. The wheels stay as they are.
        Unsaved(openBtn0, aniFlap);
        On(openBtn0, Finish(0, actions: 1), Hide(openBtn0), Sound("can.open"), Play(aniFlap));
        Hidden(If(() => !Did(0), Finish(0, actions: 0), Show(openBtn0), Call(() => aniFlap.Pose(0))));
        Win(0, Wheels(numBtn, wakeUp, clue: "tips01", sound: "gear.tick").Behind(openBtn0),
            Finish(0, actions: 2), Hide(openBtn0), Sound("quen_robotQidong", .3), Sound("tinchick.peeps", 1.3), Play(anim0, Enable(getMc0)));
        Pick(1, getMc0, whole, Chick, Finish(0), UseUp(SleepingChick), Close());
    }
}
