// Level 16: a mine deep under the toy chest. The player digs out its oldest marble, which rolls down the twisted gutter, and the stone door rolls aside.

using static Ambrel_16;

sealed class Ambrel_16 : RoomPart           // the pit
{
    public const int Crowbar = 0, Rope = 1, Handle = 2, Head = 3, Marble = 4, Hook = 5, Crystal = 6, WindingKey = 7, Funnel = 8, Hammer = 9, ClimbingRope = 10;

    static readonly ToolItem[] Items = Table(
        Row(Crowbar), Row(Rope, window: "tool_0"), Row(Handle, window: "tool_1"), Row(Head), Row(Marble), Row(Hook),
        Row(Crystal, info: "item6Info"), Row(WindingKey), Row(Funnel), Row(Hammer), Row(ClimbingRope, info: "item10Info"));

    public const int RopeHung = 8;

    protected override void Init() => Step(RopeHung, Hide(Goto[4]), Show(Goto[5]));
}

sealed class Ambrel_16_0 : RoomPart         // a beam on two pencils
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Crowbar);
}

sealed class Ambrel_16_1 : RoomPart         // the lamp chest: a nailed lid on top, six lamps round a six-sided hollow in front
{
    public static readonly int[] endArr = [1, 1, 0, 0, 1, 0];      // the windows in the stone door; 1 is lit

    ClickButton OpenBtn0, OpenBtn1, GetMc0; ClickButton[] btnArr; SceneObject haft, rope, mc0; Anim anim0, anim1, anim2, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crowbar, Sound("nail", .5, .8), Sound("box.open", 1), Play(anim0, Take(Handle, haft), Hide(haft), Show(OpenBtn1)));
        Use(1, OpenBtn0, Crystal, Sound("glass.clink", .6), Sound("lamp.on", 1), Play(anim1, Show(btnArr)))
            .Else(Refuse(), Sound("wood.knock"), Replay(aniLack));
        Win(2, Wheels(btnArr, endArr, clue: "Ambrel_16_GameInfo0", sound: "switch").MayBeGuessed().Quiet(),
            Hide(btnArr), Sound("sarn_mofa0"), Sound("stone.slide", .3), Play(anim2, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, Marble);
        Pick(4, OpenBtn1, rope, Rope);
    }
}

sealed class Ambrel_16_2 : RoomPart         // rubble
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Head);
}

sealed class Ambrel_16_3 : RoomPart         // the stone door
{
    NextButton next; Anim an0, aniLids;

    protected override void Init()
    {
        Unveil(4, aniLids, "minelids.open");
        Shown(Clue("Ambrel_16_GameInfo0"));
        Solved(1, Goto[0]);
        Solved(2, Goto[1], Sound("marble.runs"), Sound("sarn_shimen", 2.2), Play(an0, Show(next)));
    }
}

sealed class Ambrel_16_3_0 : RoomPart       // a lump of rock with a hook in it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hammer, Finish(0, actions: 1), Sound("stone.tap", .3, .7), Sound("stone.break", 1.1), Play(anim0, Enable(GetMc0)))
            .Else(Sound("stone.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Hook, Finish(0), Done(stays: true));
    }
}

sealed class Ambrel_16_3_1 : RoomPart       // the start of the gutter
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Marble, Sound("marble.drops", .5), Play(anim0)).Else(Sound("minetin.tap"), Replay(aniLack));
}

sealed class Ambrel_16_4 : RoomPart         // a shaft without a ladder
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, ClimbingRope, Sound("whoosh", .1), Sound("iron.knock", .7), Play(anim0, Show(OpenBtn1)))
            .Else(Refuse(), Sound("stone.grain"), Replay(aniLack));
        On(OpenBtn1, Sound("rope"), Do<Ambrel_16>(RopeHung), Open<Ambrel_16_5>());
    }
}

sealed class Ambrel_16_5 : RoomPart         // the ledge at the top of the shaft
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Funnel);
}

sealed class Ambrel_16_6 : RoomPart         // a clockwork badger, run down in front of the crystal
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, WindingKey, Sound("clockwork", .3, 1), Sound("dig", 1.8, 2.1, 2.4, 2.7), Play(anim0, Enable(GetMc0)))
            .Else(Sound("minetin.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Crystal);
    }
}

sealed class Ambrel_16_7 : RoomPart         // the sorting board, with one funnel missing
{
    public static readonly int[] endTypeArr = [1, 0, 2, 2, 0, 1];  // what each cart wants: 0 plain, 1 striped, 2 dotted

    ClickButton helpBtn, helpImg, openBtn0, getMc0; ClickButton[] clickArr; SceneObject mc0; Anim an0, aniLack; BallInCarGame game;

    protected override void Init()
    {
        game = new(this, endTypeArr) { MovesBeforeReady = true };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Funnel, Sound("piece.put"), Show(clickArr[2]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("lock.open"), Play(an0, Show(getMc0)));
        Pick(2, getMc0, mc0, WindingKey);
    }
}

sealed class Ambrel_16_tool_0 : RoomPart    // a rope without its hook
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Hook, UseUp(Rope), Sound("rope", .4), Play(anim0, Take(ClimbingRope, whole), Close())).Else(Refuse(), Sound("rope"), Replay(aniLack));
}

sealed class Ambrel_16_tool_1 : RoomPart    // a handle without its hammer head
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Head, UseUp(Handle), Sound("wood.knock", .6), Play(anim0, Take(Hammer, whole), Close()))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}
