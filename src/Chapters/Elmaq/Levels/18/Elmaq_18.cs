// Level 18: a lever wakes the carousel. Its animals, a hint and a game of dice lead to the head of the wooden rabbit, who opens the park gate.

using static Elmaq_18;
using static Elmaq_18_0;

sealed class Elmaq_18 : RoomPart
{
    public const int HintPaper = 0, RabbitHead = 2, Box = 3, Die = 4, DiceBoard = 5, TinShape = 6, Lever = 8;
    public static readonly ItemPiece OtherHalf = new(TinShape, 2);

    // The unused row is the unfolded paper.
    static readonly ToolItem[] Items = Table(
        Row(HintPaper, info: "item0Show"), Row(1, info: "item1Show", given: 0), Row(RabbitHead),
        Row(Box, window: "tool_0"), Row(Die), Row(DiceBoard, window: "tool_1"),
        Row(TinShape, pieces: 2), Row(TinShape, pieces: 2), Row(Lever));

    public const int CarouselRuns = 1;

    SceneObject bulbs; Anim anim0, anim1, aniCanvas, aniGate; NextButton next;      // the animals ride behind the mirrors, and in front of them

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Step(CarouselRuns, Set(() => Music("wisk_18_xuanzhuanmuma")), Show(bulbs, anim0, anim1), Sound("curtain"), Meanwhile(Play(aniCanvas)));
        Solved(10, Goto[3], Sound("wisk_18_kaimen"), Meanwhile(Play(aniGate, Show(next))));
    }
}

sealed class Elmaq_18_0 : RoomPart      // the schoolbag: which animal rides between these two?
{
    public const int PairsShown = 5;

    static readonly int[] bagPwd = [4, 1, 6, 3];            // the animal in each gap, by its place on the carousel

    ClickButton GetMc0, GetMc1, GetMc2; ClickButton[] baseButtons; SceneObject Mc0, Mc1, Mc2, patch;
    SceneObject[] pairs, riders, btnShowLigths; Anim anim0, anim1;

    protected override void Init()
    {
        var gaps = new GapLock(this, baseButtons, pairs, riders, btnShowLigths, bagPwd, clue: "Elmaq_18_GameInfo0").Quiet("wisk_Di").WinAfter(.5);
        Pick(0, GetMc0, Mc0, Lever);
        Win(1, gaps, Hide(patch), Hide(baseButtons), Sound("cloth"), Play(anim0, Enable(Goto[0])));
        Solved(4, Goto[0], Sound("latch"), Play(anim1, Enable(GetMc1, GetMc2)));
        Pick(2, GetMc1, Mc1, Box);
        Pick(3, GetMc2, Mc2, TinShape);
        Step(PairsShown, Set(gaps.Wake));
    }
}

sealed class Elmaq_18_0_0 : RoomPart    // the bag's inner pocket: four of nine studs, joined as on the paper
{
    static readonly int[] pocketPwd = [3, 7, 4, 2];

    ClickButton[] baseButtons; SceneObject[] pressed; Line thread;

    protected override void Init()
    {
        var keys = Keys(baseButtons, pressed, pocketPwd, clue: "Elmaq_18_GameInfo1", sound: "wisk_18_mima").Wrong("wisk_Error").Quiet("wisk_Di");
        keys.Changed += () => thread.Join(keys.Now.Where(key => key >= 0).Select(key => baseButtons[key]));
        Win(keys, UseUp(HintPaper));
    }
}

sealed class Elmaq_18_1 : RoomPart      // the motor at the carousel's foot
{
    ClickButton OpenBtn0; Anim anim0, aniJolt;

    protected override void Init() =>
        Use(0, OpenBtn0, Lever,
            Clue("Elmaq_18_GameInfo0"), Do<Elmaq_18_0>(PairsShown), Sound("iron.knock", .5), Sound("power.up", 1.1),
            Play(anim0, Close(), Do<Elmaq_18>(CarouselRuns)))
            .Else(Sound("iron.knock"), Replay(aniJolt));
}

sealed class Elmaq_18_2 : RoomPart      // the booth, whose lantern throws the shape in its mouth on the prize stall
{
    ClickButton GetMc0, OpenBtn0; SceneObject Mc0; Anim anim0;
    GetStarsButtonV2 star;              // among the ticket rolls

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, HintPaper, Clue("Elmaq_18_GameInfo1"));
        Use(1, OpenBtn0, TinShape, Clue("Elmaq_18_GameInfo2"), Sound("latch", .6), Sound("wood.turn", 1.2), Play(anim0));
    }
}

sealed class Elmaq_18_3 : RoomPart      // the gatekeeper, who has lost his head
{
    ClickButton OpenBtn0; Anim anim0, aniWobble;

    protected override void Init() =>
        Use(0, OpenBtn0, RabbitHead, Sound("wood.tap", .6), Sound("spring", 1.2), Sound("rabbit", 1.7), Play(anim0))
            .Else(Sound("wood.creak"), Replay(aniWobble));
}

sealed class Elmaq_18_4 : RoomPart      // the prize stall, with a flap and a hatch with ears
{
    static readonly int[] hatchPwd = [3, 1, 8];

    ClickButton OpenBtn0, GetMc0, GetMc1; ClickButton[] baseButtons; SceneObject Mc0, Mc1; SceneObject[] showLights2; Anim anim0, anim1, cuo;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Die);
        var hatch = Keys(baseButtons, [], hatchPwd, clue: "Elmaq_18_GameInfo2", sound: "wisk_18_mima")
            .Lights(showLights2).AnyOrder().Stay().Wrong(cuo, "wisk_Error").Quiet("wisk_Di").WinAfter(.5);
        Win(2, hatch, Hide(baseButtons), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, Mc1, RabbitHead);
    }
}

sealed class Elmaq_18_tool_0 : RoomPart // the box, whose hole needs a die
{
    ClickButton OpenBtn0; SceneObject board; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, board, Box, with: Die, into: DiceBoard);
}

sealed class Elmaq_18_tool_1 : RoomPart // the same box, with a game of dice and a drawer
{
    // All but the solution are also used by the drawings.
    static readonly int[] diceValues = [1, 2, 3, 4, 5, 6];              // the pips of each die
    static readonly int[] diceStart = [2, 0, 4, 1, 7, 8, 3, 5, 6];      // the field of each die at first, then the free fields
    static readonly int[] diceGoal = [8, 5, 0, 7, 6, 2, 3, 4, 1];       // the same in the solution
    static readonly int[] winValueSeting = [8, 4, 9, 9, 2, 10];         // the sums of the columns, then of the rows

    ClickButton GetMc0; SceneObject Mc0, game; Anim anim0; DiceSumGame diceSumGame;

    protected override void Init()
    {
        diceSumGame = new(this, diceValues, diceStart, diceGoal, winValueSeting);
        Host(0, diceSumGame, Fade(game, null, .4, Sound("wood.slide"), Play(anim0, Show(GetMc0))));
        Pick(1, GetMc0, Mc0, OtherHalf, UseUp(DiceBoard), Close());
    }
}
