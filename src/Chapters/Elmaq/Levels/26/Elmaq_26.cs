// Level 26: gas hatches three tin eggs, power wakes a tin stork, a balloon gives back her wing, and she flies after the others.

using static Elmaq_26;

sealed class Elmaq_26 : RoomPart
{
    public const int Notebook = 0, Ball = 1, Card = 2, Plate = 3, Wing = 4;

    static readonly ToolItem[] Items = Table(Row(Notebook), Row(Ball), Row(Card), Row(Plate), Row(Wing));

    const string OpenAtFirst = "0 1 2 3 4 5 6";

    Anim aniOpen0, aniOpen1, aniOpen11, aniOpen2, aniOpen3, aniOpen4, aniOpen5, aniOpen6; NextButton nextButton;
    SceneObject goHide0, goAniOpenHides1, goShow5, goShow6, goHide7, goHide8, goHide9, goHide10, goShow11, goHide11, goShow12, goHide12,
        goShow13, goShow14, goShow15, goShow16, goShow17, goHide17, goShow18, goHide18, goHide19;
    SceneObject[] tranMoves;

    protected override void Init()
    {
        Loop("yek26_SaoMiao");
        var floats = Loop("yek26_FuDong");
        floats.IsOn = false;

        Step(0, Play(aniOpen0)).Update(Told.ThenPlays);
        Step(1, Hide(aniOpen0), Hide(Goto[0], Goto[5]), Show(goAniOpenHides1),
            Play(aniOpen1, Set(() => Float(true)), Hide(goAniOpenHides1), Show(aniOpen11), Tell("26", 16, 1))).Update(Told.ThenPlays);
        Step(2, Play(aniOpen2)).Update(Told.ThenPlays);
        Step(3, Play(aniOpen3)).Update(Told.ThenPlays);
        Step(4, Play(aniOpen4)).Update(Told.ThenPlays);
        Step(5, Set(() => Float(false)), Hide(aniOpen11), Show(goShow5), Play(aniOpen5, Hide(goShow5)), Show(nextButton)).Update(Told.ThenPlays);
        Step(6, Hide(goHide0, aniOpen0, aniOpen6), Show(goAniOpenHides1, goShow6)).Update();
        Step(7, Hide(goHide7)).Update();
        Step(8, Hide(goHide8)).Update();
        Step(9, Hide(goHide9)).Update();
        Step(10, Hide(goHide10)).Update();
        Step(11, Show(goShow11), Hide(goHide11)).Update();
        Step(12, Show(goShow12), Hide(goHide12)).Update();
        Step(13, Show(goShow13)).Update(Told.ThenPlays);
        Step(14, Show(goShow14)).Update(Told.ThenPlays);
        Step(15, Show(goShow15)).Update(Told.ThenPlays);
        Step(16, Show(goShow16)).Update(Told.ThenPlays);
        Step(17, Show(goShow17), Hide(goHide17)).Update();
        Step(18, Show(goShow18), Hide(goHide18)).Update();
        Step(19, Hide(goHide19)).Update();
        Step(20, tile => tranMoves[tile].Position = Pipes.PlaceOf(tile)).Update(Told.Look);

        void Float(bool isOn)
        {
            floats.IsOn = isOn;
            if (isOn) floats.Show(); else floats.Hide();
        }
    }

    /// <summary>The pipe wall is seen from here, small.</summary>
    static PipeGame Pipes => ((Elmaq_26_5)RoomManager.Instance().GetRoomPartById("26_5")!).Pipes;
}

sealed class Elmaq_26_0 : RoomPart      // the nest: what the warm eggs hold
{
    SceneObject[] mc, goHides, goShows; ClickButton[] GetMc;

    protected override void Init()
    {
        for (int egg = 0; egg < 3; egg++) Step(10 + egg, Show(goShows[egg], GetMc[egg]), Hide(goHides[egg])).Update();
        Pick(0, GetMc[0], mc[0], row: Card, hint: 0, Tell("26", 7));
        Pick(1, GetMc[1], mc[1], row: Ball, hint: 1, Tell("26", 8));
        Pick(2, GetMc[2], mc[2], row: Notebook, hint: 2, Tell("26", 9), Clue("Elmaq_26_GameInfo0"));
    }

    // Message 0 names the egg that gas has reached.
    protected override void Update(int index, int egg) => UpdateByRoomId(id, 10 + egg, 0);
}

sealed class Elmaq_26_1 : RoomPart      // the main switch: a number, then the lever
{
    static readonly int[] switchCode = [2, 7, 0, 4];

    ClickButton[] clickButtons; ClickButton butSure; SceneObject[] goClickLights, showNumRenders; Anim aniReset, aniWin, aniSure;

    protected override void Init()
    {
        var code = Keys(clickButtons, showNumRenders, switchCode, clue: "Elmaq_26_GameInfo0", sound: "yek-jisuanqi", lights: goClickLights,
            wrong: aniReset, wrongSound: "yek_MiMaCuoWu2", sure: butSure, lever: aniSure, leverSound: "yek26_LaDown", backSound: "yek26_LaUp");
        Step(20, Solved(code), Set(() => { aniSure.Pose(1); aniWin.Pose(1); }), Hide(clickButtons), Hide(butSure));
        Win(code, Sound("yek26_MiOpen"), Play(aniWin,
            Tell("26", 0), Tell("26", 11), Tell("26_3", 0), Do(20), Hint(0), UseUp(Notebook), After(.5, Tell("26", 0, 1), Close())));
    }
}

sealed class Elmaq_26_2 : RoomPart      // the flight desk: card, button, code, then the picture of the stork
{
    static readonly int[] deskCode = [3, 6, 1, 7];

    ClickButton butUseItem, butOpen0, butClickDown, butClickUp; ClickButton[] clickButtons;
    SceneObject goItemShow, goItemHide, goLight0, goMiMaAnNiu, goMiMaPanel, goSelect, goShowDown, goHideDown, goPanel2;
    SceneObject[] goClickLights, showNumRenders; Anim ani0, aniOpen0, aniOpen1, goCuoWuLight;

    protected override void Init()
    {
        var code = Keys(clickButtons, showNumRenders, deskCode, clue: "Elmaq_26_GameInfo1", sound: "yek-jisuanqi", lights: goClickLights,
            wrong: goCuoWuLight, wrongSound: "yek_MiMaCuoWu2", winAfter: 0);
        Step(0, Play(ani0, Show(goItemShow), Hide(goItemHide), Tell("26", 13, 1)), Disable(butUseItem), Show(butOpen0));
        Step(1, Play(aniOpen0, Tell("26", 14, 1)), Show(goMiMaAnNiu), Hide(butOpen0));
        Step(20, Solved(code), Fade(goMiMaAnNiu, null, .5), Fade(goMiMaPanel, null, .5, Play(aniOpen1, Tell("26", 15, 1), Show(goSelect, butClickUp, butClickDown))));
        Step(10, Enable(butClickUp), Disable(butClickDown), Show(goShowDown), Hide(goHideDown), Set(() => goSelect.Position = butClickUp.Position)).Update();
        Step(11, Hide(butClickUp), Show(goPanel2));

        On(butUseItem, Needs(Card), Tell("26", 13), Do(0), Hint(0));
        On(butOpen0, Sound("yek_ClickScene"), Fade(null, goLight0, .2, Fade(goLight0, null, .2, Tell("26", 14), Do(1), Hint(1))));
        Win(code, Tell("26", 15), Do(20), Hint(2));
        On(butClickDown, Sound("yek_ClickScene"), Close(), Call(() => RoomManager.Instance().ShowPop("3", false)));
        On(butClickUp, Sound("yek_ClickScene"), Tell("26", 16), Tell("26", 18), Tell("26", 1, 1), Tell("26_3", 1), Hint(4), Close(), Do(11));
        Shown(If(() => Done(4), Hint(5), Clue("Elmaq_26_GameInfo2")), If(() => IsWingAway, Tip(3, 1)));
    }

    bool IsWingAway => !Done(3) && !Inventory.instance.checkCanUseToolById(Wing);

    // Without the wing the hint for its button waits until she can get it.
    public override void OnHide()
    {
        base.OnHide();
        if (IsWingAway) SetTipsIndex(3, 0, true);
    }

    // Message 0: her wing is on.
    protected override void Update(int index, int value)
    {
        FinishOneStep(3);
        UpdateByRoomId(id, 10, 0);
    }
}

sealed class Elmaq_26_3 : RoomPart      // beside the stork: her step, the screen, the joint of her wing
{
    ClickButton butGetItem, butUseItem; GetStarsButtonV2 getStarsButtonV2; Anim ani0;
    SceneObject goItem, goHide, goItem00; SceneObject[] goShow0, goShowStart;
    bool isShow;

    protected override void Init()
    {
        Step(0, Show(goShow0), Hide(goHide), Set(() => isShow = true)).Update();
        Step(2, Play(ani0), Disable(butUseItem));
        Step(5, Hide(goShow0[1..]), Hide(goItem00), Enable(getStarsButtonV2)).Update();
        On(butUseItem, Needs(Wing), Tell("26", 6), Tell("26", 17), Tell("26_2", 0), Do(2), Hint(2));
        Pick(1, butGetItem, goItem, row: Plate, hint: 0, Tell("26", 10));
        On(getStarsButtonV2, Hide(goShowStart));
        Start(If(() => !getStarsButtonV2.CanShow, Hide(goShowStart)));
        Shown(If(() => isShow, Hint(1), Clue("Elmaq_26_GameInfo1")), If(() => !isShow, Tip(1, 1)));
    }

    public override void OnHide()
    {
        base.OnHide();
        if (isShow && !Done(1)) SetTipsIndex(1, 0, true);
    }

    // Message 1: she has risen, and what stood behind her is seen.
    protected override void Update(int index, int value) => UpdateByRoomId(id, 5, 0);
}

sealed class Elmaq_26_4 : RoomPart      // the lock of the gate
{
    static readonly int[] gateCode = [2, 4, 8, 5, 2];

    ClickButton[] clickButtons; SceneObject[] goClickLights, showNumRenders; Anim aniReset;

    protected override void Init()
    {
        var code = Keys(clickButtons, showNumRenders, gateCode, clue: "Elmaq_26_GameInfo0", sound: "yek-jisuanqi", lights: goClickLights,
            wrong: aniReset, wrongSound: "yek_MiMaCuoWu2", winAfter: 0);
        Win(code, Tell("26", 5), Hint(0), After(.5, Tell("26", 5, 1), Close()));
    }
}

sealed class Elmaq_26_5 : RoomPart      // the pipe wall: gas to each of three taps
{
    // Where the pipe of each tile leaves it: left, up, right, down.
    static readonly int[] pipeLines = [1, 0, 1, 0, 1, 0, 1, 0, 0, 1, 1, 0, 0, 0, 1, 1, 1, 1, 0, 0, 1, 0, 0, 1, 1, 0, 1, 0];

    // The field of each tile, counted from the lower left: at first, and when gas flows to the upper, the middle, the lower tap.
    static readonly int[] pipeStart = [2, 6, 1, 0, 4, 5, 8];
    static readonly int[] pipeGoals = [2, 5, 4, 0, 3, 7, 6, 4, 5, 3, 1, 0, 7, 6, 2, 5, 0, 4, 1, 7, 6];

    public PipeGame Pipes { get; private set; }

    ClickButton butUseItem; ClickButton[] butMoves; SceneObject goItemShow, goItemShow1, goLight; Anim ani0;

    protected override void Init()
    {
        var pipes = Pipes = new PipeGame(this, butMoves, pipeLines, pipeStart, pipeGoals, goLight);
        Step(19, Play(ani0, Show(goItemShow, goItemShow1), Hide(ani0), Toast()), Disable(butUseItem), Ready(pipes));
        On(butUseItem, Needs(Plate), Do(19), Hint(0));
        Step(10, Solved(pipes));
        Shown(If(() => Done(0) && !IsWin, Toast()));
        for (int i = 0; i < 3; i++)
        {
            int tap = i;
            Step(tap, Set(() => pipes.Reached(tap)), Hint(tap + 1), Tell("26", tap + 2), Tell("26_0", 0, tap), Sound("yek26_GameWin"),
                After(.5, Tell("26", tap + 2, 1), Close()), If(() => IsWin, Do(10))).Update();
        }
        pipes.Finds = tap => UpdateByRoomId(id, tap, 0);
        Host(pipes);
    }

    bool IsWin => Done(1) && Done(2) && Done(3);
}

sealed class Elmaq_26_6 : RoomPart      // the balloon on its basket: stars over clouds over waves
{
    static readonly int[] ballStart = [1, 1, 1, 0, 2, 2, 2, 1, 0, 0];
    static readonly int[] ballHomes = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2];
    static readonly int[] ballTurns = [8, 5, 4, 1, 0];     // the fields to turn about

    ClickButton butUseItem, butGetItem, butReset; ClickButton[] butClicks;
    SceneObject goItemShow, goItem, tranClickLight; SceneObject[] tranRotateItems, goItemLights; Anim ani0, goAni;

    protected override void Init()
    {
        var balls = new HexGame(this, butClicks, tranRotateItems, tranClickLight, goItemLights, butReset, ballStart, ballHomes, ballTurns);
        Step(0, Play(ani0, Show(goItemShow), Hide(ani0)), Disable(butUseItem), Ready(balls));
        Step(1, Solved(balls), Play(goAni, Hide(goAni)), Hide(butUseItem), Show(butGetItem));
        On(butUseItem, Needs(Ball), Do(0), Hint(0));
        Host(balls, Sound("yek26_DaKaiGame"), Tell("26", 12), Do(1), Hint(1));
        Pick(2, butGetItem, goItem, row: Wing, hint: 2, Tell("26", 19));
    }
}
