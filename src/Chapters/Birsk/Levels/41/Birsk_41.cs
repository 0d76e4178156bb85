// Level 41: a child has put motors into the dancing lion.
// The player finds batteries for his head and his tail, beats the drum to get his ball, and rings the bell from inside it.
// When the lanterns match the neighbours' windows, the lion leaps through the gate.

using static Birsk_41;

sealed class Birsk_41 : RoomPart            // a lane at night, with the lion in two halves in front of the gate
{
    public const int CupboardKey = 0, Knob = 1, Bell = 2, LargeBatteries = 3, Screwdriver = 4,
        SmallBatteries = 5, Drumstick = 6, Toolbox = 7, SmallKey = 8, Ball = 9;

    static readonly ToolItem[] Items = Table(
        Row(CupboardKey), Row(Knob), Row(Bell), Row(LargeBatteries), Row(Screwdriver), Row(SmallBatteries), Row(Drumstick),
        Row(Toolbox, window: "tool_1"), Row(SmallKey), Row(Ball, window: "tool_0"));

    public static readonly int[] windows = [1, 0, 1, 0, 0, 0, 0, 0, 0];         // the neighbours' windows, from the roof down; 1 means nobody is at home
    public static readonly int[] lanternsAtFirst = [0, 1, 1, 1, 0, 1, 0, 1, 0];
    public static readonly int[] quarters = [3, 1, 3, 3, 2, 1];                 // how many times each quarter of the painted balls must be turned

    public const int BellRung = 6;

    ClickButton child; NextButton next; Anim animator0, animator1;
    GetStarsButtonV2 star;                  // under the lion: he loses it when he leaps away with it behind his ear

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Step(BellRung, Sound("paper.put", .2, .5, .8), Sound("cheer", 1), Play(animator0));
        Solved(7, Goto[7],
            Disable(Goto[6]), Hide(Goto[3], Goto[4], child), After(3.8, Enable(star)), Sound("lion", .3), Sound("drum", 1.2, 1.6, 2, 2.2, 2.4, 2.8, 3.2),
            Sound("gate.open", 2.6), Sound("whoosh", 4), Sound("hurray", 4.8), Meanwhile(Play(animator1, Show(next))));
    }
}

sealed class Birsk_41_0() : _Template_PickupItems([CupboardKey, Knob]);     // the workbench

sealed class Birsk_41_1 : RoomPart          // the costume trunk: two balls are painted on it, and one quarter has lost its knob
{
    ClickButton openBtn0, getMc0, helpBtn, helpImg; SceneObject knob, games; Anim anim0, aniLack; ClickLinkageRotationGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Knob, Sound("piece.snap"), Show(knob), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("box.open", .4), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, games, Toolbox);
    }
}

sealed class Birsk_41_2 : RoomPart          // the battery cupboard
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, GetMc1, GetMc2; SceneObject mc0, mc1; Anim anim0, anim1, anim2, aniStuck, aniScrews;

    protected override void Init()
    {
        Use(0, OpenBtn0, CupboardKey, Sound("lock.open", .2), Sound("cupboard.open", .8), Play(anim0, Enable(OpenBtn1, OpenBtn2)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Press(2, OpenBtn1, Sound("latch"), Play(anim1, Enable(GetMc1)));
        Pick(1, GetMc1, mc0, LargeBatteries);
        Use(3, OpenBtn2, Screwdriver, Sound("screw", .1, .6, 1.1, 1.6), Sound("iron.cover", 2.2), Play(anim2, Enable(GetMc2)))
            .Else(Sound("iron.knock"), Replay(aniScrews));
        Pick(4, GetMc2, mc1, SmallBatteries);
    }
}

sealed class Birsk_41_3 : RoomPart          // the lion's head
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0, aniSnore;

    protected override void Init()
    {
        Use(0, OpenBtn0, LargeBatteries, Sound("piece.snap", .3, .6), Sound("motor", .9), Sound("lion", 1.5), Play(anim0, Enable(GetMc0, star)))
            .Else(Sound("lion.snores"), Replay(aniSnore));
        Pick(1, GetMc0, mc0, SmallKey);
    }
}

sealed class Birsk_41_4 : RoomPart          // the lion's tail; the child takes the toolbox back here
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, toolbox; Anim anim0, aniLimp;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallBatteries,
            Sound("piece.snap", .3, .5), Sound("motor", .8), Sound("swish", 1.2, 1.5, 1.8), Sound("wood.drop", 2.3), Play(anim0, Enable(GetMc0)))
            .Else(Sound("cloth"), Replay(aniLimp));
        Pick(1, GetMc0, mc0, Drumstick, UseUp(Toolbox), Show(toolbox));
    }
}

sealed class Birsk_41_5 : RoomPart          // the great drum
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniTap;

    protected override void Init()
    {
        Use(0, OpenBtn0, Drumstick, Sound("drum", .4, .9), Sound("spring", 1.4), Play(anim0, Enable(GetMc0))).Else(Sound("drum.tapped"), Replay(aniTap));
        Pick(1, GetMc0, mc0, Ball);
    }
}

sealed class Birsk_41_6 : RoomPart          // the gatepost: its bell wakes the neighbours, whose windows are reflected in the water
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Bell,
            Clue("Birsk_41_GameInfo1"), Sound("bell", .5, 1, 1.5), Sound("lamp.on", 2, 2.2, 2.5, 2.6, 2.9, 3.1, 3.4),
            Play(anim0, After(3, Close(), Do<Birsk_41>(BellRung))))
            .Else(Sound("iron.knock"), Replay(aniLack));
}

sealed class Birsk_41_7 : RoomPart          // nine lanterns above the gate, folded until the bell has rung
{
    ClickButton[] cups;

    protected override void Init() => Win(0, Wheels(cups, windows, lanternsAtFirst, clue: "Birsk_41_GameInfo1", sound: "tnf_shibanfanzhuan").Quiet());
}

sealed class Birsk_41_Tool_0 : RoomPart     // the lion's ball, whose golden lines are broken
{
    Turned ball; ClickButton helpBtn, helpImg; SceneObject bell; SceneObject[] rings; Anim aniShine; LionBall game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Hidden(Call(game.StartOver));
        RuleCard(helpBtn, helpImg);
        Host(0, game,
            Sound("shine"), Meanwhile(Play(aniShine)), UseUp(Ball),
            Face(ball, yaw: 0, pitch: 7,
                Show(bell), Sound("box.open"), Shift(rings[0], new(y: -112)),
                Shift(rings[1], new(y: 112), After(.6, Take(Bell, bell), Hide(bell), BackAway(ball)))));
    }
}

sealed class Birsk_41_tool_1 : RoomPart     // the child's toolbox
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallKey, Sound("lock.open", .2), Sound("box.open", .8), Play(anim0, Enable(GetMc0)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Screwdriver, Close());
    }
}
