// Level 43: rain has spoiled the feast, so a granddaughter has built one in her computer.
// But the cat is lying on the cable, and she gets up only for another cat, a blue one made of light.

using static Birsk_43;
using static Birsk_43_2;
using static Birsk_43_5;

sealed class Birsk_43 : RoomPart            // a study under wet roofs
{
    public const int Card = 0, Opener = 1, Tin = 2, Lantern = 3, Cable = 4, Glasses = 5, LightBall = 6, OpenTin = 7;

    static readonly ToolItem[] Items = Table(
        Row(Card, info: "item0Show"), Row(Opener), Row(Tin, window: "tool_1"), Row(Lantern, window: "tool_0"),
        Row(Cable), Row(Glasses), Row(LightBall), Row(OpenTin));

    public static readonly int[] invited = [19, 45];            // the two numbers on the card
    static readonly PerPlayer first = new([4, 3, 5, 6, 7, 8], count: 1), others = new([7, 2, 6, 1, 8, 3, 4, 5], count: 6);
    public static readonly PerPlayer code = new([4, 7, 2, 6, 1, 8], () => [first, .. others.Except([(int)first]).Take(5)]);

    public const int DeskDone = 3, FeastOpened = 9;

    public static Effect KnowCode => Clue("Birsk_43_GameInfo4", () => string.Concat(code));

    Anim anim_end;

    protected override void Init()
    {
        Loop("rain.loop", volume: .3);
        Step(DeskDone, Hide(Goto[4]));
        Step(FeastOpened, Sound("light.rains"), Sound("feast.opens", 3.4), Sound("cat.sweet", 8), Play(anim_end, EndLevel()));
    }
}

sealed class Birsk_43_0() : _Template_PickupItem(Opener);      // the window sill

sealed class Birsk_43_1() : _Template_PickupItem(Tin);         // a shelf

sealed class Birsk_43_2 : RoomPart          // the cat, on a card and a cable
{
    public const int BlueCatCame = 2;

    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim1, anim3, aniEye;

    protected override void Init()
    {
        Use(0, OpenBtn0, OpenTin, Sound("tin.put", .3), Sound("cat", .9), Sound("cat.eats", 2), Meanwhile(Play(anim1, Enable(GetMc0))))
            .Else(If(() => !aniEye.IsPlaying, CantDo(), Sound("cat.minds"), Replay(aniEye)));
        Pick(1, GetMc0, mc0, Card, Clue("Birsk_43_GameInfo6"));
        Step(BlueCatCame, Sound("cat.of.light"), Sound("cat", 1.6), Meanwhile(Play(anim3, Enable(GetMc1))));
        Pick(3, GetMc1, mc1, Cable);
    }
}

sealed class Birsk_43_3 : RoomPart          // a flying lantern, which comes down when it sees the card
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim2, aniShy;

    protected override void Init()
    {
        var hum = Loop("pvr_dianhu", volume: .4);
        On(OpenBtn0, Keeps(Card, Sound("lantern.shies"), Replay(aniShy)), Do(0));
        Step(0,
            Hide(OpenBtn0), Clue("Birsk_43_GameInfo5"), If(() => CheckGameInfo("Birsk_43_GameInfo0"), UseUp(Card)),
            Volume(hum, 0, seconds: 2), Sound("lantern.lands", 1.4), Play(anim2, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Lantern);
    }
}

sealed class Birsk_43_4 : RoomPart          // the desk that controls the blind
{
    ClickButton helpBtn, helpImg; BinaryGame game;

    protected override void Init()
    {
        game = new(this, invited) { WaitsFor = "Birsk_43_GameInfo6" };
        RuleCard(helpBtn, helpImg);
        Host(0, game, If(() => CheckGameInfo("Birsk_43_GameInfo5"), UseUp(Card)), Do<Birsk_43>(DeskDone), Open<Birsk_43_5>(), Do<Birsk_43_5>(BlindRaised));
    }
}

sealed class Birsk_43_5 : RoomPart          // the window behind the blind, with four neighbours at home
{
    public const int BlindRaised = 0;

    ClickButton blind; GetStarsButtonV2 star; Anim anim0, aniStar;

    protected override void Init()
    {
        var neighbours = Loop("pvr_chuangwaicaozasheng", volume: 0);
        Star(star, Sound("shine"), aniStar);        // the star goes out in the sky and flares up in front of the pane
        Step(BlindRaised, Finish(0), Hide(blind), Clue("Birsk_43_GameInfo0"), If(() => CheckGameInfo("Birsk_43_GameInfo3"), KnowCode),
            Sound("blind.rises"), Volume(neighbours, .5, seconds: 2), Play(anim0, Enable(star)));
    }
}

sealed class Birsk_43_6 : RoomPart          // six digits that run round and round on a strip of light, until the player holds them still
{
    const float StandStill = 1e-6f;

    ClickButton[] lines; Anim[] runs;

    protected override void Init()
    {
        Loop("pvr_zimugundong", volume: .3);
        Shown(Clue("Birsk_43_GameInfo3"), If(() => CheckGameInfo("Birsk_43_GameInfo0"), KnowCode));
        foreach (var (line, run) in lines.Zip(runs))
            line.onDown += () =>
            {
                run.Play(speed: StandStill);
                line.WhenLetGo(() => run.Pose(run.Time)); // from there it runs on by itself
            };
    }
}

/// <summary>Two sockets, which two views of the computer show. The second one opens when the cable is in.</summary>
abstract class Birsk_43_Sockets : RoomPart
{
    protected const int CableIn = 3, GlassesIn = 4;

    protected readonly ClickButton OpenBtn0 = null!, OpenBtn1 = null!; readonly SceneObject cable = null!, glasses = null!; readonly Anim[] aniLack = null!;

    /// <param name="whenBoth">What else happens when the player plugs in the glasses.</param>
    protected void Plugs<TOther>(params Effect[] whenBoth) where TOther : RoomPart
    {
        Plug(CableIn, OpenBtn0, Cable, cable, Show(OpenBtn1));
        Plug(GlassesIn, OpenBtn1, Glasses, glasses, Clue("Birsk_43_GameInfo1"));

        void Plug(int k, ClickButton socket, int thing, SceneObject picture, Effect next)
        {
            Step(k, Hide(socket), Sound("piece.snap"), Show(picture), next);
            On(socket, [Needs(thing, Sound("ui.no"), Replay(aniLack[k - CableIn])), Do(k), Do<TOther>(k), .. k == GlassesIn ? whenBoth : []]);
        }
    }
}

sealed class Birsk_43_7 : Birsk_43_Sockets  // the computer in Grandmother's lacquer cabinet
{
    ClickButton[] numberClickButton; SceneObject[] shows, masks; ClickButton switchPassShow, OpenBtn2;
    SceneObject inputPasswordPanel, selectedPanel, picture, eyeOpen; Anim anim0, aniFlap, aniWrong;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("power.up"), Play(anim0, Show(inputPasswordPanel)));
        var keys = Keys(numberClickButton, shows, code, clue: "Birsk_43_GameInfo4").Wrong(aniWrong).Quiet("ui.right");
        keys.Changed += Mask;
        switchPassShow.onDown += () =>
        {
            eyeOpen.Visible = !eyeOpen.Visible;
            Mask();
        };
        Win(1, keys, Hide(inputPasswordPanel), Show(selectedPanel), Play(aniFlap, Enable(Goto[1], OpenBtn0, OpenBtn2)));
        Press(2, OpenBtn2, Hide(picture), Open<Birsk_43_2>(), Do<Birsk_43_2>(BlueCatCame));
        Plugs<Birsk_43_7_1>();

        void Mask()
        {
            foreach (var (place, mask) in masks.Index()) mask.Visible = !eyeOpen.Visible && keys.Now[place] >= 0;
        }
    }
}

sealed class Birsk_43_7_0 : RoomPart        // a round socket in the foot of the computer
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, LightBall, Clue("Birsk_43_GameInfo2"), Sound("ball.rolls.in", .3), Play(anim0)).Else(Sound("glass.tap"), Replay(aniLack));
}

sealed class Birsk_43_7_1 : Birsk_43_Sockets // the feast on the screen of the computer
{
    Anim anim0;

    protected override void Init()
    {
        Plugs<Birsk_43_7>(Do(5));
        Shown(If(() => Did(GlassesIn) && !Did(5), Do(5)));
        Step(5, Finish(0), Sound("pvr_jiazaijindutiao"), Play(anim0, Open<Birsk_43>(), Do<Birsk_43>(FeastOpened)));
    }
}

sealed class Birsk_43_8() : _Template_PickupItem(Glasses);     // a plaster head

sealed class Birsk_43_tool_0 : RoomPart     // the lantern after its landing: a ball of light between four petals
{
    Turned lantern; ClickButton GetMc0, helpBtn, helpImg; SceneObject lid; LanternPetals game;

    protected override void Init()
    {
        game = new(this, whirr: Loop("fansExit", 0), hum: Loop("huangdongSnd", 0)) { Asks = Asks.Never };
        RuleCard(helpBtn, helpImg);
        Host(0, game, Sound("lantern.sighs"), Face(lantern, yaw: -28, pitch: 16, Shift(lid, new(y: -460), Shift(GetMc0, new(y: -130), Enable(GetMc0)))));
        Pick(1, GetMc0, LightBall, UseUp(Lantern), BackAway(lantern));
    }
}

sealed class Birsk_43_tool_1 : RoomPart     // the tin of fish
{
    ClickButton openBtn0; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, Opener, UseUp(Tin), Sound("can.open", .5, 1, 1.5), Play(anim0, Take(OpenTin, openBtn0), Close())).Else(Refuse(), Sound("tin.put"));
}
