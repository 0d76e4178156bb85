// Level 52: the painter forgot the bird on Grandmother's plate. Everything else on it comes alive at a touch.
// The well, the workbench and the catapult give the parts of a wooden bird, which carries the player over the rim.

using static Birsk_52;
using static Birsk_52_1;

sealed class Birsk_52 : RoomPart            // the plate
{
    public const int Peg = 0, Plan = 1, Arm = 2, Rope = 3, Crank = 4, Trunk = 5, Saw = 6, LeftWing = 7, RightWing = 8, Bird = 9, Body = 10;
    public static readonly ItemPiece OtherPeg = new(Peg, 2);

    static readonly ToolItem[] Items = Table(Row(Peg), Row(Plan, info: "item1Show"), Row(Arm), Row(Rope), Row(Crank), Row(Trunk), Row(Saw),
        Row(LeftWing), Row(RightWing), Row(Bird), Row(Body, window: "tool_0"), Row(Peg));

    public const int CatapultStrung = 18, BirdBuilt = 19;

    ClickButton[] OpenBtn; ClickButton GetMc0, GetMc1; SceneObject plan, log; Anim[] aniWake; Anim aniEnd, aniLack;

    protected override void Init()
    {
        Music("hidelevBGM");
        Wake(0, Enable(Goto[1], Goto[2]));
        Wake(1, Enable(Goto[0]));
        Wake(2, Enable(Goto[3], GetMc1));
        Wake(3, Enable(Goto[5], GetMc0));
        Pick(4, GetMc0, plan, Plan);
        Pick(5, GetMc1, log, Trunk);
        Step(CatapultStrung, Hide(Goto[3]), Enable(Goto[4]));
        Step(BirdBuilt, Show(OpenBtn[4]));
        On(OpenBtn[4], Keeps(Bird, Sound("glass.tap"), Replay(aniLack)), Lend(Bird), Do(15));
        Step(15, Sound("tnf_huanhuawancheng"), Sound("tnf_chibangfeizou", 3), Play(aniEnd, EndLevel()));
    }

    void Wake(int k, Effect opens) => Press(k, OpenBtn[k], Sound("tnf_tuchenghuanhua1"), Meanwhile(After(.5, opens), Play(aniWake[k])));
}

sealed class Birsk_52_0() : _Template_PickupItem(Crank) { GetStarsButtonV2 star; }      // the boat at the bridge

sealed class Birsk_52_1 : RoomPart          // the well: the bucket brings up the thing that glints down there, and then the player can take the rope
{
    public const int GlintSeen = 8;

    ClickButton axle, OpenBtn2, OpenBtn3, GetMc0, GetMc1; ClickButton[] turns; SceneObject crank, body, rope; Anim aniDown, aniUp, aniRope, aniSpin, aniGlint;

    protected override void Init()
    {
        On(axle, Sound("tnf_shuitong0"), Toggle(aniSpin), If(() => !Did(GlintSeen), Play(aniGlint, Open<Birsk_52_1_0>())));
        Step(GlintSeen, Enable(OpenBtn2));
        // The bucket swings to and fro until the crank is there.
        Use(4, OpenBtn2, Crank, Disable(Goto[0], axle), Sound("piece.snap"), Show(crank, turns[0])).Else(Sound("tnf_shuitong0"), Toggle(aniSpin));
        Press(1, turns[0], Finish(1), Sound("tnf_shuitong1"), Play(aniDown, Show(turns[1])));
        On(turns[1], If(() => Did(3), Sound("tnf_shuitong1")).Else(Sound("tnf_shuitong2")), Do(3), If(() => !Did(3), Call(() => HintAt(2, actions: 0))));
        Step(3, Finish(2), Toggle(aniUp));
        Pick(9, GetMc0, body, Body, Enable(OpenBtn3));
        Press(15, OpenBtn3, Finish(2), Disable(turns[1]), Sound("plate.rope"), Play(aniRope, Enable(GetMc1)));
        Pick(10, GetMc1, rope, Rope);
    }
}

sealed class Birsk_52_1_0 : RoomPart        // a look down the well, which shows what the crank is for
{
    protected override void Init()
    {
        Loop("tnf_shuijing", volume: .5);
        FirstSeen(0, Do<Birsk_52_1>(GlintSeen));
    }
}

sealed class Birsk_52_2 : RoomPart          // the workbench: a log becomes the arm of the catapult
{
    const int Plane = 0, Chisel = 1, Hammer = 2;

    ClickButton OpenBtn0, OpenBtn1, wood, saw, plane, vice, hole, GetMc0; ClickButton[] tools; SceneObject arm; SceneObject[] racked;
    Anim[] aniTool; Anim aniLog, aniCut, aniSawn, aniShave, aniPlaned, aniChisel, aniVice, aniPeg, aniKnock, aniRack, aniLack;

    protected override void Init()
    {
        var chosen = OneAtATime(aniTool, ShowNext);
        Use(0, OpenBtn0, Trunk, Sound("tnf_fangmutou"), Play(aniLog, Show(OpenBtn1))).Else(Sound("wood.tap"), Replay(aniLack));
        Use(1, OpenBtn1, Saw, Show(saw)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(2, new ToAndFro(this, saw, aniCut, way: new(84, -100), sink: 96, "tnf_jumutouyou", back: "tnf_jumutouzuo"),
            Finish(2), Hide(saw), Sound("wood.drop", .3), Play(aniSawn, Enable([wood, .. tools]), Sound("tnf_tishishengyin0", 0, 1.7), Replay(aniRack)));
        for (int i = 0; i < tools.Length; i++) On(tools[i], chosen.Bring(i));
        On(wood,
            If(() => chosen.Now == Plane && !Did(4), chosen.PutBack(Do(3))).Else(
            If(() => chosen.Now == Chisel && Did(4), chosen.PutBack(Do(5))).Else(
            If(() => chosen.Now == Hammer, Sound("wood.knock"), Replay(aniKnock), chosen.PutBack()).Else(
            CantDo(), If(() => chosen.Now < 0, Sound("wood.tap"), Replay(aniRack))))));     // the player must plane a board before cutting its slot
        Step(3, Finish(3), Hide(racked[Plane]), Disable(wood), Disable(tools), Show(plane));
        Win(4, new ToAndFro(this, plane, aniShave, way: new(180, 0), sink: 14, "tnf_paomutou", cutsOneWay: true),
            Finish(4), Hide(plane), Play(aniPlaned, Enable(wood, tools[Chisel], tools[Hammer])));
        Step(5, Finish(5), Disable(wood), Disable(tools), Sound("tnf_zhaomutou"), Play(aniChisel, Enable(vice)));
        Press(6, vice, Sound("screw"), Play(aniVice, Show(hole)));
        Use(7, hole, Peg, Sound("tnf_anzhuangmuding", .5, 1), Play(aniPeg, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(8, GetMc0, arm, Arm, UseUp(Plan));
    }

    /// <summary>The hint lamp moves on to the wood while the right tool is chosen, and back when it isn't.</summary>
    void ShowNext(int tool)
    {
        if (Did(2) && !Did(3)) HintAt(3, tool == Plane ? 1 : 0);
        if (Did(4) && !Did(5)) HintAt(5, tool == Chisel ? 1 : 0);
    }
}

sealed class Birsk_52_3 : RoomPart          // three stones in front of a catapult that lacks arm and rope
{
    ClickButton[] stones; ClickButton OpenBtn1, OpenBtn2, GetMc0; SceneObject Mc0; Anim[] aniStone; Anim aniArm, aniRope, aniLack;

    protected override void Init()
    {
        Unsaved([aniStone[0], aniStone[1], .. stones]);     // the stones are back when the player enters the level again, until the last one has been moved
        Start(Disable(stones[1], stones[2]));
        On(stones[0], Disable(stones[0]), Sound("tnf_shitouyidong0"), Play(aniStone[0], Enable(stones[1])));
        On(stones[1], Disable(stones[1]), Sound("tnf_shitouyidong1"), Play(aniStone[1], Enable(stones[2])));
        Press(0, stones[2],
            Finish(0), Disable(stones), Sound("tnf_shitouyidong2"), Set(() => { foreach (var aside in aniStone[..2]) aside.Pose(1); }),
            Play(aniStone[2], Enable(GetMc0)));
        Pick(4, GetMc0, Mc0, OtherPeg);
        Use(1, OpenBtn1, Arm, Sound("tnf_fangmutou"), Play(aniArm, Enable(Goto[0]))).Else(Sound("wood.tap"), Replay(aniLack));
        Solved(3, Goto[0], Show(OpenBtn2));
        Use(2, OpenBtn2, Rope, Sound("plate.rope"), Play(aniRope, Do<Birsk_52>(CatapultStrung), Open<Birsk_52_4>())).Else(Sound("wood.tap"), Replay(aniLack));
    }
}

sealed class Birsk_52_3_0 : RoomPart        // the joint of arm and axle, with a hole for a peg
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Peg, Sound("tnf_anzhuangmuding", .4, .8), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Birsk_52_4 : RoomPart          // the orchard: two wings hang in its trees
{
    ClickButton[] GetMc; SceneObject[] games; CatapultGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Grown(If(() => !Did(3), Tell("hidelev/lev52txt0")));
        Host(3, game, Enable(GetMc));
        Unsaved(game.sights);     // they follow the arrow, which always swings
        Pick(0, GetMc[0], games[0], LeftWing);
        Pick(1, GetMc[1], games[1], RightWing);
    }
}

sealed class Birsk_52_5() : _Template_PickupItems([Saw, Peg]);      // the carpenter's hut

sealed class Birsk_52_tool_0 : RoomPart     // the bird's body, and the parts that go on it
{
    Turned bird; ClickButton OpenBtn0, OpenBtn1; ClickButton[] pieces; SceneObject[] feathers, plumes; BirdJoints game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Never };
        // The bolt can't move until this wing is there.
        Use(1, OpenBtn0, LeftWing, Sound("tnf_daojuruchang"), Show(pieces[0], feathers[0], plumes[0]), Enable(pieces[3]), If(() => Did(2), Ready(game)));
        Use(2, OpenBtn1, RightWing, Sound("tnf_daojuruchang"), Show(pieces[1], feathers[1], plumes[1]), If(() => Did(1), Ready(game)));
        Host(3, game,
            Sound("tnf_wancheng"),
            Face(bird, yaw: 180, pitch: 8, Face(bird, yaw: 0, pitch: 8, Do<Birsk_52>(BirdBuilt), UseUp(Body), Take(Bird, bird), BackAway(bird))));
    }
}
