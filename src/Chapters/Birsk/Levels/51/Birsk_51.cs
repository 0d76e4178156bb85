// Level 51: the mole who keeps the bamboo books reads with his fingers, so his library has only one candle.
// The player puts a story together, beats the mole at his game and lights his four lamps. Behind their blinds is a way out.

using static Birsk_51;

sealed class Birsk_51 : RoomPart            // the mole's library, deep under the town
{
    public const int Strip = 0, Rules = 1, SealedRoll = 4, HalfStory = 5, Story = 7, OilJug = 8, Candle = 9, Cube = 10;
    public static readonly ItemPiece OtherHalf = new(HalfStory, 2);

    static readonly ToolItem[] Items = Table(
        Row(Strip), Row(Rules, info: "item1Show"), Row(Rules, given: 0), Row(Rules, given: 0), Row(SealedRoll, window: "tool_1"),
        Row(HalfStory, pieces: 2, window: "tool_2"), Row(HalfStory, pieces: 2, window: "tool_2"),
        Row(Story, info: "item7Show"), Row(OilJug), Row(Candle), Row(Cube, window: "tool_3"));

    // The sides of the cube, in the order in which the mole passes their pictures. Old books are read from the right.
    public static readonly int[] story = [5, 0, 2, 4, 3];

    public const int FlutePlayed = 11;

    ClickButton openBtn0, openBtn2, openBtn4; Anim lanzi, kaigai, dianLuzi, menAni, xiaosheng, aniShiver; NextButton next;

    protected override void Init()
    {
        Music("hidelevBGM");
        var fire = Loop("xiaohuosnd", 0);
        (openBtn0.clickSnd, openBtn2.clickSnd) = ("mujiaSnd", "tieguimen");
        // When the basket is down again, it hides the niche.
        On(openBtn0, Do(0), If(() => !Did(0) && !CheckGameInfo("info0"), Call(() => HintAt(0, actions: 0))));
        Step(0, Toggle(lanzi));
        On(openBtn2, Toggle(kaigai));
        On(openBtn4, Keeps(Candle, Refuse(), Sound("mole.coldstove"), Replay(aniShiver)), Do(10));
        Step(10, Sound("match"), Disable(openBtn4), Volume(fire, 1, seconds: 1), If(() => Did(6), UseUp(Candle)), Play(dianLuzi));
        Step(FlutePlayed, Sound("duanDiSnd2"), Replay(xiaosheng));
        Solved(6, Goto[4], Sound("damumen"), If(() => Did(10), UseUp(Candle)), Meanwhile(Play(menAni, Show(next))));
    }
}

sealed class Birsk_51_0() : _Template_PickupItem(Strip);    // a loose strip among the rolled books

sealed class Birsk_51_1 : RoomPart          // the reading desk, where the strips glow when the candle is gone
{
    ClickButton getMc1; SceneObject mc1, resDark, heap;

    protected override void Init()
    {
        Pick(1, getMc1, mc1, Candle, Clue("Dark"), Show(resDark));
        Solved(3, Goto[0], Hide(heap));
    }
}

sealed class Birsk_51_1_0 : RoomPart        // the strips on the desk
{
    ClickButton openBtn0; ClickButton[] items; Anim aniLack; ZhuJianGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Strip, Sound("wood.tap"), Show(items[0]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Clue("info1"), Take(Rules));
    }
}

sealed class Birsk_51_2 : RoomPart          // the mole's game, and the prizes
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject board, bg1, mc0, mc1; Anim aniPoint; LiuBoGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        On(openBtn0, Sound("hm"), Replay(aniPoint), CantDo());
        Step(0, Finish(0, actions: 1), Hide(openBtn0), Ready(game));
        Shown(If(() => !Did(0) && CheckGameInfo("info1"), Do(0)));
        Grown(If(() => Did(0) && !Did(1), Tell("hidelev/lev51txt0")));
        Host(1, game, Finish(0), UseUp(Rules), Sound("sarn_openBoxSnd"), Fade(board, bg1, .5, Enable(getMc0, getMc1)));
        Pick(2, getMc0, mc0, OtherHalf);
        Pick(3, getMc1, mc1, SealedRoll);
    }
}

sealed class Birsk_51_3 : RoomPart          // the niche behind the basket
{
    ClickButton getMc0, openBtn0; SceneObject mc0; Anim an0; GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Cube, Clue("info0"));
        On(openBtn0, Sound("duanDiSnd"), Play(an0, Close(), Do<Birsk_51>(FlutePlayed)));
        Unsaved(an0);
    }
}

sealed class Birsk_51_4 : RoomPart          // four lamps, each in front of its blind
{
    ClickButton openBtn0; SceneObject res0; Anim aniSmoke; DiandengGame game;

    protected override void Init()
    {
        game = new(this);
        On(openBtn0, If(() => InHand(Candle), NotYet()).Else(Refuse()), Sound("candle.out"), Replay(aniSmoke));      // the lamps have no oil
        Solved(0, Goto[0], Show(res0));
        Step(1, Finish(0, actions: 2), Hide(openBtn0), Ready(game));
        Shown(If(() => !Did(1) && CheckGameInfo("info2") && Has(Candle), Do(1)));
        Host(2, game, Finish(0));
    }
}

sealed class Birsk_51_4_0 : RoomPart        // the dry bowl that feeds the lamps
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, OilJug, Clue("info2"), Sound("water.pour", .4), Play(an0)).Else(Sound("glass.tap"), Replay(aniLack));
}

sealed class Birsk_51_tool_1 : RoomPart     // the sealed roll
{
    ClickButton openBtn0; SceneObject half; Anim an0;

    protected override void Init()
    {
        openBtn0.clickSnd = "dakaizhujianSnd";
        Press(0, openBtn0, UseUp(SealedRoll), Play(an0, Take(HalfStory, half), Close()));
    }
}

sealed class Birsk_51_tool_2 : RoomPart     // the strips of the second story
{
    ZhuJianGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Clue("info3"), UseUp(HalfStory), Take(Story), Close());
    }
}

sealed class Birsk_51_tool_3 : RoomPart     // a cube that rolls over the table
{
    Turned box; SceneObject lid, zhujian; ClickButton getMc0; CubeGame game;

    protected override void Init()
    {
        game = new(this) { WaitsFor = "info3", MovesBeforeReady = true, Asks = Asks.Once };
        Step(2, Show(zhujian), Ready(game));        // until the player knows the story, the cube only rolls
        Shown(If(() => !Did(0) && !Did(2) && CheckGameInfo("info3"), Do(2)));
        Host(0, game,
            UseUp(Story), Hide(zhujian), Disable(box),
            Face(box, yaw: -20, pitch: 40, Sound("mubanMoSnd"), Shift(lid, new(x: 118, y: 0, lean: 86), Show(getMc0))));
        Pick(1, getMc0, OilJug, UseUp(Cube), BackAway(box));
    }
}
