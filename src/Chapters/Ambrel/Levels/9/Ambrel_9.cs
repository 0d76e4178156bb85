// Level 9: the gate to the toy town lacks two wheels. One is in an egg, the other under the hat of the toy piano.
// Once the piano has both button eyes and hears its own tune, it laughs until the hat flies open.

using static Ambrel_9;

sealed class Ambrel_9 : RoomPart            // a toy room, with a bright morning behind its round gate
{
    public const int Portrait = 0, RoundEye = 1, Crank = 3, StarEye = 4, Wheel = 6;
    public static readonly ItemPiece OtherWheel = new(Wheel, 2);

    static readonly ToolItem[] Items = Table(
        Row(Portrait, info: "item0Show"), Row(RoundEye), Row(2, given: 0), Row(Crank), Row(StarEye),
        Row(5, given: 0), Row(Wheel, pieces: 2), Row(Wheel, pieces: 2));

    NextButton next; SceneObject panda, parade; Anim aniGate;

    public Ambrel_9() => Guide = new(this);
    public Guide Guide { get; }

    protected override void Init()
    {
        Loop("birds.loop", volume: .5);
        Solved(12, Goto[6], Sound("openDoorSnd"), Show(parade), Meanwhile(Play(aniGate, Show(next))));
        panda.Visible = !Guide.Speaks;
        Unsaved(panda);
        Shown(Lead(Guide.InRoom));
    }

    /// <summary>The tin panda stops explaining and climbs onto the frame of the gate.</summary>
    public void SitDown() => panda.Visible = true;
}

sealed class Ambrel_9_0 : RoomPart          // the doll's pram: a photo lies face down under its hood
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init()
    {
        var guide = Lead(() => Other<Ambrel_9>().Guide.AtPram(isEmpty: Finished(0)));
        Pick(0, getMc0, mc0, Portrait, Clue("Ambrel_9_GameInfo1"), guide);
        Shown(guide);
    }
}

sealed class Ambrel_9_1 : RoomPart          // the tin ladybird: a tap on her nose opens her wings
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        var guide = Lead(Other<Ambrel_9>().Guide.AtLadybird);
        Press(0, openBtn0, Sound("sarn_chilunkai"), Play(an0, guide), Show(getMc0));
        Pick(1, getMc0, mc0, Crank, If(() => Other<Ambrel_9>().Guide.Speaks, Close()));
        Shown(guide);
    }
}

sealed class Ambrel_9_2 : RoomPart          // the musician's trunk: the crank rolls up its blind, three picture blocks open it
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim an0, an1, aniLack;

    protected override void Init()
    {
        var guide = Lead(Other<Ambrel_9>().Guide.AtTrunk);
        Use(1, openBtn0, Crank, Sound("sarn_yaochilun", .4), Play(an0, guide), Show(Goto[0])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Solved(2, Goto[0], Sound("sarn_openBoxSnd"), Play(an1), Show(getMc0, getMc1));
        Pick(0, getMc0, mc0, RoundEye);
        Pick(3, getMc1, mc1, StarEye);
        Shown(guide);
    }
}

sealed class Ambrel_9_2_0 : RoomPart        // hat, head and instrument of the musician whose shadow is on the photo
{
    public static readonly int[] musician = [3, 6, 4];      // top hat, rabbit, trumpet

    ClickButton[] btn;

    protected override void Init()
    {
        Win(0, Wheels(btn, musician, start: [1, 3, 3], clue: "Ambrel_9_GameInfo1", sound: "wood.tap").Quiet(),
            UseUp(Portrait), Lead(Other<Ambrel_9>().Guide.TrunkOpened));
        Shown(Lead(Other<Ambrel_9>().Guide.AtBlocks));
    }
}

sealed class Ambrel_9_3 : RoomPart          // the piano: it sleeps until it has both eyes, and keeps a wheel under its hat
{
    ClickButton openBtn0, openBtn1; SceneObject res0, res2, res3; Anim an0, aniWakes, aniLack;

    protected override void Init()
    {
        var wakes = If(() => Did(0, 1), Do(2));
        Use(0, openBtn0, RoundEye, Sound("piece.put"), Show(res0), wakes).Else(Refuse(), Sound("piano.snores"), Replay(aniLack));
        Use(1, openBtn0, StarEye, Sound("piece.put"), Show(res2), wakes);
        Step(2, Sound("piano.wakes", .3), Play(aniWakes), Hide(openBtn0), Show(Goto[0]));
        Solved(3, Goto[0], Sound("piano.laughs"), Sound("sarn_openBoxSnd", 1.2), Play(an0), Show(openBtn1));
        Pick(4, openBtn1, res3, Wheel);
    }
}

sealed class Ambrel_9_3_0 : RoomPart        // the piano's teeth are its keys
{
    public static readonly int[] tune = [2, 4, 3, 5, 1, 0];

    ClickButton[] btnArr; ClickButton tipBtn, helpImg; Anim[] animArr;

    protected override void Init()
    {
        MusicRests();
        var guide = Other<Ambrel_9>().Guide;
        foreach (var (i, tooth) in btnArr.Index()) tooth.clickSnd = $"gangqin{i}";
        var teeth = Keys(btnArr, shows: [], tune, sound: null).Opens(animArr).AtOnce().Pace(.4);
        Win(teeth, Lead(guide.TunePlayed));
        RuleCard(tipBtn, helpImg);
        Shown(Lead(() => guide.AtTeeth(this, teeth)));
        Grown(SolveThis());
    }
}

sealed class Ambrel_9_4 : RoomPart          // the striped egg
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_openBoxSnd"), Sound("spring"), Play(an0), Show(getMc0));
        Pick(2, getMc0, mc0, OtherWheel);
    }
}

sealed class Ambrel_9_5() : _Template_LookTips("Ambrel_9_GameInfo0");     // the music stand

sealed class Ambrel_9_6 : RoomPart          // the clockwork of the gate
{
    // Six signs for each wheel, clockwise from the top.
    public static readonly int[] wheelSigns =
    [
        3, 5, 2, 0, 1, 4,
        3, 4, 0, 5, 1, 2,
        5, 3, 4, 1, 0, 2,
        3, 0, 4, 5, 2, 1,
        3, 4, 1, 2, 5, 0,
        4, 1, 5, 3, 0, 2,
        0, 1, 2, 3, 4, 5,
    ];

    ClickButton helpBtn, helpImg, openBtn0; ClickButton[] itemArr; Anim aniPut, aniLack; TurnNearLightGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Wheel, Sound("gear.tick", .4, .8), Play(aniPut, Hide(aniPut), Show(itemArr[0], itemArr[6]), Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}
