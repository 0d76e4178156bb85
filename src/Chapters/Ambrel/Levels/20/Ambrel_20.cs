// Level 20: inside a cheese, four tin mice want one medal. The player catches the shy one, mends him, and lays out cheese until all four arrive together.
// The medal opens the iron door.

using static Ambrel_20;

sealed class Ambrel_20 : RoomPart           // inside the cheese
{
    public const int Cork = 0, Wheel = 1, ShyMouse = 3, Corkscrew = 4, Screwdriver = 5, Medal = 6, RacingMouse = 7;
    public static readonly ItemPiece OtherWheel = new(Wheel, 2);

    static readonly ToolItem[] Items = Table(
        Row(Cork), Row(Wheel, pieces: 2), Row(Wheel, pieces: 2), Row(ShyMouse, window: "tool_0"), Row(Corkscrew),
        Row(Screwdriver), Row(Medal, info: "item6Info"), Row(RacingMouse));

    const float MostLean = 38, LeanPerPixel = .12f;

    ClickButton room; SceneObject flame; Anim aniDoor; NextButton next;

    protected override void Init()
    {
        On(room, Sound("flame.leans"), Call(LeanToFinger));
        Solved(3, Goto[5], Sound("sarn_tiemen"), Play(aniDoor, Show(next)));

        void LeanToFinger()
        {
            float lean = Math.Clamp((flame.FingerPlace.X - flame.Position.X) * LeanPerPixel, -MostLean, MostLean);
            flame.TurnTo(lean, .25).Then(() => flame.TurnTo(0, .7));
        }
    }
}

sealed class Ambrel_20_0 : RoomPart         // the shy mouse, who looks out when the player knocks. If caught, he shows what is on his paper
{
    const double LookSeconds = 2;

    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniGives;

    protected override void Init()
    {
        Unsaved(an0);
        Start(Disable(getMc0));
        On(openBtn0, Disable(openBtn0), Sound("wood.knock", 0, .25), Play(an0, If(() => !Did(1), Sound("mouse"), Enable(getMc0)),
            Meanwhile(After(LookSeconds, Disable(getMc0), Rewind(an0, Enable(openBtn0))))));
        Pick(1, getMc0, mc0, ShyMouse,
            Clue("Ambrel_20_GameInfo0"), If(() => CheckGameInfo("Ambrel_20_GameInfo1", "Ambrel_20_GameInfo2"), Clue("Ambrel_20_GameInfo3")),
            Meanwhile(Play(aniGives)));
    }
}

sealed class Ambrel_20_1 : RoomPart         // a bottle that turns its label to the player
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniTurn, aniLack;

    protected override void Init()
    {
        Unveil(2, aniTurn, "jar.turns");
        Shown(Clue("Ambrel_20_GameInfo1"), If(() => CheckGameInfo("Ambrel_20_GameInfo0", "Ambrel_20_GameInfo2"), Clue("Ambrel_20_GameInfo3")));
        Use(0, openBtn0, Corkscrew, Sound("screw", .1), Sound("cork", 1), Play(an0, Show(openBtn1))).Else(Refuse(), Sound("glass.clink"), Replay(aniLack));
        Pick(1, openBtn1, res0, Cork);
    }
}

sealed class Ambrel_20_2 : RoomPart         // the cheese chest
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0, getMc1)));
        Pick(1, getMc0, mc0, Screwdriver);
        Pick(2, getMc1, mc1, Corkscrew);
    }
}

sealed class Ambrel_20_2_0 : RoomPart       // the four wheels of the chest
{
    public static readonly int[] holes = [4, 3, 8, 5];      // in the wedge, the ball, the cube and the round cheese

    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() =>
        Win(0, DigitWheels(btnArr, strips, height: 130, holes, clue: "Ambrel_20_GameInfo3", sound: "sarn_chilun0").Quiet().WinAfter(.3));
}

sealed class Ambrel_20_3 : RoomPart         // a mousetrap that holds a wheel
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniCloth, aniLack;

    protected override void Init()
    {
        Unveil(2, aniCloth, "cloth");
        Shown(Clue("Ambrel_20_GameInfo2"), If(() => CheckGameInfo("Ambrel_20_GameInfo0", "Ambrel_20_GameInfo1"), Clue("Ambrel_20_GameInfo3")));
        Use(0, openBtn0, Cork, Sound("trap.snaps"), Play(an0, Enable(getMc0))).Else(Refuse(), Sound("spring"), Replay(aniLack));
        Pick(1, getMc0, mc0, Wheel);
    }
}

sealed class Ambrel_20_4 : RoomPart         // a broken trolley, with one wheel still screwed on
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Screwdriver, Sound("screw", .2), Sound("wood.knock", 1.5), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(1, getMc0, mc0, OtherWheel);
    }
}

sealed class Ambrel_20_5 : RoomPart         // the iron door, with a hollow for the medal
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Medal, Sound("coin", .5), Sound("lock.open", 1.1), Play(an0)).Else(Refuse(), Sound("iron.knock"), Replay(aniLack));
}

sealed class Ambrel_20_6 : RoomPart         // the race track
{
    ClickButton openBtn0, getMc0, helpBtn, helpImg, startBtn; SceneObject mc0; Anim an0, aniSneeze; MotorGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, RacingMouse, Sound("piece.put"), Show(game.Late), Ready(game)).Else(Sound("mice.sneeze"), Replay(aniSneeze));
        RuleCard(helpBtn, helpImg);
        On(startBtn, Hide(helpImg));       // the rule card covers the track
        Host(1, game, Sound("chain"), Play(an0, Show(getMc0)));
        Pick(2, getMc0, mc0, Medal);
    }
}

sealed class Ambrel_20_tool_0 : RoomPart    // the shy mouse on his back, with two bare axles
{
    ClickButton openBtn0, getMc0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Wheel, Finish(0, actions: 1), Sound("piece.put", .4, .7), Sound("mouse", 1.5), Play(anim0, Enable(getMc0)))
            .Else(Refuse(), Sound("mouse"), Replay(aniLack));
        Pick(1, getMc0, whole, RacingMouse, Finish(0), UseUp(ShyMouse), Close());
    }
}
