// Level 09: a clockwork tea doll pours tea beside the cup. The player tunes her voice, calms her heart, and shows her with five glasses how much to pour.
// Then she pours properly and lets the guest go.

using static Birsk_09;

sealed class Birsk_09 : RoomPart            // a tea kitchen, with the doll in front of its door
{
    public const int WindingKey = 0, PullRing = 1, Spoon = 2, PegBoard = 3, Strip = 4;

    static readonly ToolItem[] Items = Table(Row(WindingKey), Row(PullRing), Row(Spoon), Row(PegBoard, window: "tool_0"), Row(Strip, info: "item0Show"));

    ClickButton open, pot; GetStarsButtonV2 star; Anim aniLid, aniDoll, aniEnd;

    protected override void Init()
    {
        Loop("rain.loop", volume: .45);
        On(open,
            Disable(open), Enable(star), Sound("kettle.lid"),
            Meanwhile(Play(aniLid, After(2.2, Disable(star), Rewind(aniLid, If(() => !StarIsTaken(), Enable(open)))))));
        Start(Disable(star), If(StarIsTaken, Disable(open)));
        On(star, Disable(open));            // there is nothing else in the kettle
        Answers(pot, aniDoll, "doll.nods");
        Solved(5, Goto[4], Enable(Goto[5]));
        Solved(7, Goto[6], Hide(Goto[5]), Sound("doll.pours", .4), Sound("doll.glides", 3.4), Sound("door.open", 4.5), Play(aniEnd, EndLevel()));
    }
}

sealed class Birsk_09_0 : RoomPart          // a low table
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, WindingKey);
        Pick(1, GetMc1, Mc1, PullRing);
    }
}

sealed class Birsk_09_1 : RoomPart          // a rolled-up picture without its pull ring
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, PullRing, Clue("Birsk_09_GameInfo1"), Sound("metal.drop"), Sound("scroll", .5), Play(anim0)).Else(Sound("paper.put"), Replay(aniLack));
}

sealed class Birsk_09_2 : RoomPart          // the tea shelf: three labels, and a lid that is stuck
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniTurn, aniStuck;

    protected override void Init()
    {
        Shown(Clue("Birsk_09_GameInfo2"));
        Unveil(2, aniTurn, "tins.turn");
        Use(0, OpenBtn0, Spoon, Sound("tin.opens"), Play(anim0, Enable(GetMc0))).Else(Sound("tin.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, PegBoard);
    }
}

sealed class Birsk_09_3 : RoomPart          // the iron cupboard: three teapots on pins, under a shutter
{
    public static readonly int[] password = [3, 1, 2];      // quarter turns to the right for each teapot

    ClickButton GetMc0, shutter; ClickButton[] cups; SceneObject mc0; Anim aniShutter, animator;

    protected override void Init()
    {
        Shown(Disable(shutter), If(() => CheckGameInfo("Birsk_09_GameInfo2"), Enable(shutter)));     // hints lead to the tins first, then here
        Solved(0, Goto[0], Finish(0), Hide(shutter), Sound("teashutter.rolls"), Play(aniShutter));
        Win(1, Dials(cups, positions: 4, password, clue: "Birsk_09_GameInfo1", sound: "tnf_chilundange"),
            Sound("tnf_tiemendakai"), Play(animator, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Spoon);
    }
}

sealed class Birsk_09_3_0 : RoomPart        // the lock of the cupboard: three wheels with tea labels
{
    public static readonly int[] m_answerValue = [6, 1, 5];
    public static readonly int[] tins = [2, 0, 1];      // the order of the tins on the shelf; each belongs to the wheel of its colour

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, m_answerValue, clue: "Birsk_09_GameInfo2", sound: "click"));
}

sealed class Birsk_09_4 : RoomPart          // the doll's chest: a string and a painted wave
{
    ClickButton openBtn0; Anim aniKey, aniLack, anim0; AudioGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, WindingKey, Sound("doll.winds"), Play(aniKey, Ready(game))).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game, Sound("doll.sings"), Play(anim0));
    }
}

sealed class Birsk_09_5 : RoomPart          // the doll's heart, full of steam
{
    Anim anim0; NetWorkGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Clue("Birsk_09_GameInfo3"), Sound("steamflap.quiet"), Play(anim0));
    }
}

sealed class Birsk_09_6 : RoomPart          // five glasses on the doll's tray
{
    public static readonly int[] passGlasses = [2, 1, 5, 3, 5];

    ClickButton[] butt; SceneObject[][] game;

    protected override void Init() => Win(0, new TeaGlasses(this, butt, game, passGlasses, clue: "Birsk_09_GameInfo0").Quiet(), UseUp(Strip));
}

sealed class Birsk_09_tool_0 : RoomPart     // a heart with nine pegs, and a thread
{
    public static readonly int[] passGame = [2, 4, 1, 0, 3, 6, 7, 5, 8];

    ClickButton[] button; SceneObject[] effect, passBool; SceneObject strip, knot; Line thread; Anim animator;

    protected override void Init() =>
        Win(new PatternLock(this, button, effect, passBool, thread, passGame, clue: "Birsk_09_GameInfo3").Knot(knot),
            UseUp(PegBoard), Clue("Birsk_09_GameInfo0"), Sound("box.open"), Play(animator, Take(Strip, strip), Close()));
}
