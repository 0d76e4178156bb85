// Level 13: a frog in a well believes that the sky is as big as a plate. His pearl opens the stone lantern, and the wheel inside opens the sluice.
// The dry pond fills with water, which brings the key to the gate.

using static Birsk_13;

sealed class Birsk_13 : RoomPart            // a walled garden at night
{
    public const int Slip = 0, GateKey = 1, Bowl = 2, Pearl = 3, Bucket = 4, Wheel = 5;

    static readonly ToolItem[] Items = Table(
        Row(Slip, info: "item0Show"), Row(GateKey), Row(Bowl, window: "tool_0"), Row(Pearl), Row(Bucket), Row(Wheel, given: 2));

    public static readonly int[] hops = [3, 0, 1, 4, 3, 6, 7, 4, 8, 5, 2];      // the frog's way over nine leaves
    /// <summary>The stones of the channels: 0 straight, 1 bent, 2 forked.</summary>
    public static readonly int[] kinds = [0, 1, 1, 2, 0, 1, 1, 2, 1, 0, 1, 2, 0, 1, 0, 2, 2, 1, 1, 2, 0, 1, 1, 0];
    public static readonly int[] turns = [1, 2, 1, 1, 1, 2, 1, 3, 3, 0, 1, 2, 0, 1, 1, 2, 0, 3, 0, 3, 1, 3, 0, 1];

    ClickButton openBtn0; GetStarsButtonV2 getStart; Anim an0, an2; NextButton OpenBtn1;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Unsaved(an2, getStart);
        Start(Hide(getStart));
        On(openBtn0,
            Disable(openBtn0), Sound("owl.turns"),
            Meanwhile(Play(an2, If(() => !StarIsTaken(), Show(getStart)), After(2, Hide(getStart), Rewind(an2, Enable(openBtn0))))));
        Solved(5, Goto[3],
            Sound("gate.opens"), Sound("frog.hops", 1.9, 2.6, 3.3), Sound("frog.croaks", 4.6), Meanwhile(Play(an0, EndLevel())), After(1.5, Show(OpenBtn1)));
    }
}

sealed class Birsk_13_0 : RoomPart          // the gardener's basket
{
    ClickButton OpenBtn0; SceneObject bucket; Anim an0;

    protected override void Init() => Press(0, OpenBtn0, Sound("basket.creaks"), Play(an0, Take(Bucket, bucket), Hide(bucket)));
}

sealed class Birsk_13_1 : RoomPart          // the stone lantern
{
    protected override void Init() => Solved(2, Goto[0]);
}

sealed class Birsk_13_1_0 : RoomPart        // the little door of the lantern: a slip of paper, and a round hollow behind it
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, GetMc0; SceneObject slip, wheel; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_openBoxSnd"), Play(an0, Enable(GetMc0)));
        var isGuessed = If(() => Has(Pearl), UseUp(Slip));      // the player has already led the frog without the slip
        Pick(1, GetMc0, slip, Slip, AtSight(Clue("Birsk_13_GameInfo0")), isGuessed, Enable(OpenBtn1));
        Use(2, OpenBtn1, Pearl, Sound("piece.put"), Sound("stone.turns", .9), Play(an1, Enable(OpenBtn2), Take(Wheel, wheel), Do(3)))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
        Pick(3, OpenBtn2, wheel, Wheel, Done(stays: true));     // the wheel comes by itself, except in older saved games
    }
}

sealed class Birsk_13_2 : RoomPart          // the pond from its edge
{
    ClickButton GetMc0; SceneObject key; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pond.fills"), Play(an0, Enable(GetMc0)));
        Pick(2, GetMc0, key, GateKey);
    }
}

sealed class Birsk_13_2_0 : RoomPart        // the sluice, with its wheel missing
{
    ClickButton OpenBtn0; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wheel, Sound("piece.put"), Sound("sluice.rises", .6), Play(an0, Enable(Goto[0]))).Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("water.gushes"), Play(an1), Done());
    }
}

sealed class Birsk_13_2_0_0 : RoomPart      // the channels behind the sluice
{
    Lev13LineGame game;

    protected override void Init()
    {
        game = new(this, kinds, turns);
        Host(game);
    }
}

sealed class Birsk_13_3 : RoomPart          // the round gate
{
    ClickButton OpenBtn0; Anim an0, aniRattle;

    protected override void Init() => Use(0, OpenBtn0, GateKey, Sound("lock.open", .5), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
}

sealed class Birsk_13_4 : RoomPart          // the well, whose rope has an empty hook
{
    ClickButton OpenBtn0, OpenBtn1, clickBtn; SceneObject getMc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Bucket, Sound("rope.creaks"), Play(an0, Hide(an0, aniLack), Show(clickBtn), SolveThis())).Else(Sound("rope.creaks"), Replay(aniLack));
        Win(1, new FrogBucket(this, clickBtn, getMc0), Enable(OpenBtn1));
        Pick(2, OpenBtn1, getMc0, Bowl);
    }
}

sealed class Birsk_13_tool_0 : RoomPart     // the frog's bowl: nine leaves and a shut lotus
{
    ClickButton OpenBtn0, OpenBtn1; ClickButton[] leaves; SceneObject frog, pearl; SceneObject[] lit, wrong; Line way; Anim an0, an1, aniCover;

    protected override void Init()
    {
        Unsaved(OpenBtn0, aniCover);
        On(OpenBtn0, Finish(0, actions: 1), Hide(OpenBtn0), Sound("frog.croaks"), Play(aniCover));
        Hidden(If(() => !Did(0), Finish(0, actions: 0), Show(OpenBtn0), Call(() => aniCover.Pose(0))));
        Win(0, new Lev13ConetGame(this, leaves, lit, wrong, way, hops).Pen(frog).Wrong("frog.sinks").MayBeGuessed().Behind(OpenBtn0),
            Finish(0, actions: 2), Hide(OpenBtn0), Set(() => aniCover.Time = 1), UseUp(Slip), Sound("lotus.opens"), Play(an0, Enable(OpenBtn1)));
        Press(1, OpenBtn1, Finish(0), Sound("frog.hops", 0, .5), Hide(pearl), Take(Pearl, pearl), UseUp(Bowl), UseUp(Slip), Play(an1, Close()));
    }
}
