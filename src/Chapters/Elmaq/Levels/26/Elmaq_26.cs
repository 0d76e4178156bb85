// Level 26: gas hatches three tin eggs, and power wakes a tin stork. A balloon gives her wing back, and she flies after the other storks.

using static Elmaq_26;
using static Elmaq_26_2;
using static Elmaq_26_3;

sealed class Elmaq_26 : RoomPart
{
    public const int Notebook = 0, Ball = 1, Card = 2, Plate = 3, Wing = 4;

    static readonly ToolItem[] Items = Table(Row(Notebook, info: "item0Show"), Row(Ball), Row(Card), Row(Plate), Row(Wing));

    public const int PowerOn = 0, StorkFlies = 1, EggHatched = 2, GateOpened = 5, WingMended = 6;

    Anim aniOpen0, aniOpen1, aniOpen11, aniOpen2, aniOpen3, aniOpen4, aniOpen5, aniOpen6; NextButton nextButton;
    SceneObject goHide0, goAniOpenHides1, goShow5, goShow11;

    protected override void Init()
    {
        Loop("yek26_SaoMiao", .45);
        var floats = Loop("yek26_FuDong", 0);

        Step(PowerOn, Sound("power.up"), Play(aniOpen0));
        Step(StorkFlies, Hide(aniOpen0, Goto[0], Goto[5]), Show(goAniOpenHides1), Sound("wings", .4, 1.3, 2.2), Play(aniOpen1,
            Set(() => floats.Volume = .45), Hide(goAniOpenHides1), Show(aniOpen11), Clue("Elmaq_26_GameInfo2")));
        Step(EggHatched, Sound("can.open", .5), Play(aniOpen2));
        Step(EggHatched + 1, Sound("can.open", .5), Play(aniOpen3));
        Step(EggHatched + 2, Sound("can.open", .5), Play(aniOpen4));
        Step(GateOpened, Set(() => floats.IsOn = false), Hide(aniOpen11), Show(goShow5), Sound("gate.open", .2), Sound("wings", 1.9, 2.9),
            Meanwhile(Play(aniOpen5, Show(nextButton))));
        Step(WingMended, Hide(goHide0, aniOpen0, aniOpen6), Show(goAniOpenHides1));
        Shown(If(() => goShow11.Visible, Clue("Elmaq_26_GameInfo1")));  // the player can read the desk's code here
        Shown(If(() => floats.IsOn, Clue("Elmaq_26_GameInfo2")));       // the gate's number is on the stork's belly
    }
}

sealed class Elmaq_26_0 : RoomPart      // the nest, with the things from the warm eggs
{
    SceneObject[] mc; ClickButton[] GetMc;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Card);
        Pick(1, GetMc[1], mc[1], Ball);
        Pick(2, GetMc[2], mc[2], Notebook, Clue("Elmaq_26_GameInfo0"));
    }
}

sealed class Elmaq_26_1 : RoomPart      // the main switch: a number, then the lever
{
    static readonly int[] switchCode = [2, 7, 0, 4];

    ClickButton[] clickButtons; ClickButton butSure; SceneObject[] goClickLights, showNumRenders; Anim aniReset, aniWin, aniSure;

    protected override void Init()
    {
        var code = Keys(clickButtons, showNumRenders, switchCode, clue: "Elmaq_26_GameInfo0").Lights(goClickLights).Wrong(aniReset);
        On(butSure, If(() => code.IsBegun, Sound("yek26_LaDown"), Play(aniSure, Try(code, Sound("yek26_LaUp"), Rewind(aniSure)))));
        Win(20, code,
            Sound("yek26_MiOpen"), Set(() => aniSure.Pose(1)), Hide(clickButtons), Hide(butSure), UseUp(Notebook),
            Play(aniWin, Close(), Do<Elmaq_26>(PowerOn)));
    }
}

sealed class Elmaq_26_2 : RoomPart      // the flight desk: card, button, code, then the picture of the stork
{
    public const int FlameLit = 10;

    static readonly int[] deskCode = [3, 6, 1, 7];

    ClickButton butUseItem, butOpen0, butClickDown, butClickUp, butFlameWaits; ClickButton[] clickButtons;
    SceneObject goItemShow, goItemHide, goLight0, goMiMaAnNiu, goMiMaPanel, goSelect, goShowDown, goHideDown, flameCold, goPanel2;
    SceneObject[] goClickLights, showNumRenders; Anim ani0, aniOpen0, aniOpen1, goCuoWuLight, aniNoWing;

    protected override void Init()
    {
        Step(FlameLit,
            Finish(3), Enable(butClickUp), Disable(butClickDown), Show(goShowDown), Hide(goHideDown, flameCold),
            Set(() => goSelect.Position = butClickUp.Position));
        Use(0, butUseItem, Card, Sound("card", .5), Play(ani0, Show(goItemShow), Hide(goItemHide)), Show(butOpen0));
        Press(1, butOpen0, Hide(butOpen0), Fade(null, goLight0, .2, Fade(goLight0, null, .2)), Sound("iron.slide"), Play(aniOpen0), Show(goMiMaAnNiu));
        Win(20, Keys(clickButtons, showNumRenders, deskCode, clue: "Elmaq_26_GameInfo1").Lights(goClickLights).Wrong(goCuoWuLight),
            Fade(goMiMaAnNiu, null, .5), Fade(goMiMaPanel, null, .5, Play(aniOpen1, Show(goSelect, butClickUp, butClickDown, butFlameWaits))));
        On(butClickDown, Sound("lamp.flicker"), Play(aniNoWing, Open<Elmaq_26_3>(), Replay(Other<Elmaq_26_3>().aniHere)));     // there the wing is missing
        Answers(butFlameWaits, aniNoWing, "yek_MiMaCuoWu2");      // the flame stays off until the stork has her wing
        Press(11, butClickUp, Hide(butClickUp, butFlameWaits), Show(goPanel2), Close(), Do<Elmaq_26>(StorkFlies), Do<Elmaq_26_3>(StorkGone));
        Shown(If(() => Finished(4), Finish(5), Clue("Elmaq_26_GameInfo2")));

        // While the player has no wing yet, no hint leads to the button that shows where it belongs.
        Shown(If(() => !Did(FlameLit) && !Has(Wing), Finish(3, actions: 1)));
        Hidden(If(() => !Did(FlameLit), Finish(3, actions: 0)));
    }
}

sealed class Elmaq_26_3 : RoomPart      // beside the stork: her step, the screen, the joint of her wing
{
    public const int StorkGone = 5;

    ClickButton butGetItem, butUseItem; GetStarsButtonV2 getStarsButtonV2; Anim ani0; public Anim aniHere;
    SceneObject goItem, goHide;

    protected override void Init()
    {
        Step(StorkGone, If(() => !StarIsTaken(), Show(getStarsButtonV2)));
        Use(2, butUseItem, Wing, Do<Elmaq_26>(WingMended), Do<Elmaq_26_2>(FlameLit), Sound("bolt", 1.2), Play(ani0));
        Pick(1, butGetItem, goItem, Plate);
        // While the screen is dark, no hint leads to it.
        Shown(If(() => goHide.Visible, Finish(1, actions: 1)), If(() => !goHide.Visible, Finish(1), Clue("Elmaq_26_GameInfo1")));
        Hidden(If(() => goHide.Visible, Finish(1, actions: 0)));
    }
}

sealed class Elmaq_26_4 : RoomPart      // the lock of the gate
{
    static readonly int[] gateCode = [2, 4, 8, 5, 2];

    ClickButton[] clickButtons; SceneObject[] goClickLights, showNumRenders; Anim aniReset, aniGate;

    protected override void Init() =>
        Win(0, Keys(clickButtons, showNumRenders, gateCode, clue: "Elmaq_26_GameInfo2").Lights(goClickLights).Wrong(aniReset),
            Play(aniGate, Close(), Do<Elmaq_26>(GateOpened)));
}

sealed class Elmaq_26_5 : RoomPart      // the pipe wall, which brings gas to three taps
{
    // The openings of each tile's pipe: left, up, right, down. Every pipe is open to the left, so that gas in the field next to a tap flows into the tap.
    static readonly int[] pipeLines = [1, 0, 1, 0, 1, 0, 1, 0, 1, 1, 1, 0, 1, 0, 1, 1, 1, 1, 0, 0, 1, 0, 0, 1, 1, 0, 1, 0];
    // The field of each tile at first, counted from the lower left.
    static readonly int[] pipeStart = [2, 6, 1, 0, 4, 5, 8];
    // The same when gas flows to all three taps.
    static readonly int[] pipeSolved = [5, 6, 4, 3, 0, 7, 8];

    ClickButton butUseItem; ClickButton[] butMoves; SceneObject goItemShow, goItemShow1; SceneObject[] goLight; Anim ani0; HuaRongDao_26 gameBase;

    protected override void Init()
    {
        gameBase = new(this, pipeLines, pipeStart, pipeSolved, wants: tap => !Finished(tap + 1));
        Step(10, ShowSolved(gameBase));
        Use(19, butUseItem, Plate, Sound("lock.click", .6), Sound("glass.slide", 1), Play(ani0, Show(goItemShow, goItemShow1), Hide(ani0)), Ready(gameBase));
        Shown(Burns(0), Burns(1), Burns(2));
        Host(gameBase, Hatches(0), Hatches(1), Hatches(2), If(() => gameBase.IsSolved, Do(10)));
        Unsaved([.. butMoves, .. goLight]);

        Effect Burns(int egg) => If(() => Finished(egg + 1), Show(goLight[egg]));     // also when the player returns to the level

        Effect Hatches(int egg) => If(() => gameBase.HasGas(egg) && !Finished(egg + 1),
            Finish(egg + 1), Sound("yek26_GameWin"), After(.5, Close(), Do<Elmaq_26>(EggHatched + egg)));
    }
}

sealed class Elmaq_26_6 : RoomPart      // the balloon on its basket: stars above clouds above waves
{
    static readonly int[] ballKinds = [1, 1, 1, 0, 2, 2, 2, 1, 0, 0];       // 0 star, 1 cloud, 2 wave, in the order of the balls at the start
    static readonly int[] ballHomes = [4, 5, 6, 2, 8, 7, 9, 3, 0, 1];
    static readonly int[] ballTurns = [8, 5, 4, 1, 0];

    ClickButton butUseItem, butGetItem; SceneObject goItemShow, goItem; Anim ani0, goAni, aniEmpty; RotateGame_10 gameBase;

    protected override void Init()
    {
        gameBase = new(this, ballHomes, ballTurns, ballKinds) { MovesBeforeReady = true, Asks = Asks.Never };
        Use(0, butUseItem, Ball, Sound("piece.put", .6), Play(ani0, Show(goItemShow), Hide(ani0)), Ready(gameBase)).Else(Sound("iron.knock"), Replay(aniEmpty));
        Host(1, gameBase, Sound("yek26_DaKaiGame"), Play(goAni, Hide(goAni)), Hide(butUseItem), Show(butGetItem));
        Pick(2, butGetItem, goItem, Wing);
    }
}
