// Level 42: a turtle with a house on her back has climbed the wrong roof.
// Once her shell is lit, the player can ring her family, and they send the number of her door.

using static Elmaq_42;
using static Elmaq_42_2;
using static Elmaq_42_2_0;
using static Elmaq_42_2_0_0;
using static Elmaq_42_6;

sealed class Elmaq_42 : RoomPart        // the roof
{
    public const int Postcard = 0, Plug = 1, Disc = 2, Egg = 3, Slip = 4, PocketGame = 5, Strip = 6;

    // Further rows. Two more plugs hang on the washing line, and the strip has the last row.
    public static readonly ItemPiece PhonePlug = new(Plug, 1), LinePlug = new(Plug, 2), OtherLinePlug = new(Plug, 3);

    static readonly ToolItem[] Items = Table(
        Row(Postcard, info: "item0Show"), Row(Plug, pieces: 3), Row(Disc, info: "item2Info"), Row(Egg, window: "tool_1"), Row(Slip, info: "item4Show"),
        Row(PocketGame, window: "tool_0"), Row(Plug, pieces: 3), Row(Plug, pieces: 3), Row(Strip, info: "item6Show"));

    public const int HornRaised = 1;
    const double Rest = 30;             // from one look round to the next

    /// <summary>True while the player is busy with the turtle's lamps or her telephone. She keeps her head in until the player is back.</summary>
    public bool IsOpenWaitRoom { get; set; }

    ClickButton butTurtle; Anim aniWaiXingRen, aniOpen, aniOpen1, aniOpen2; NextButton nextButton;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Shown(Call(() => IsOpenWaitRoom = false));
        Solved(0, Goto[9], Sound("door.open"), Meanwhile(Play(aniOpen, Show(nextButton))));
        Step(HornRaised, Sound("iron.slide", .1), Sound("yek42_GameWin2", 1.6), Play(aniOpen1, Show(Goto[8])));
        Solved(2, Goto[5], Sound("yek42_ChaLight"), Sound("cupboard.open", 1.7), Play(aniOpen2));
        Answers(butTurtle, aniWaiXingRen, "yek42_WaiXingRwen");
        Unsaved(aniWaiXingRen);
        Routine.Start(this, LookRound);
    }

    async Task LookRound(Routine routine)
    {
        while (true)
        {
            PlayNewSound("yek42_WaiXingRwen");
            aniWaiXingRen.Flash();
            await routine.Seconds(Rest);
            while (IsOpenWaitRoom) await routine.Seconds(1);
        }
    }
}

sealed class Elmaq_42_0 : RoomPart      // the gutter, with a postcard in a bird's nest, and the star
{
    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(0, GetMc0, Mc0, Postcard, Clue("Elmaq_42_GameInfo0"));
}

sealed class Elmaq_42_1 : RoomPart      // the tin trunk
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("latch"), Sound("box.open", .4), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Disc, AtSight(Clue("Elmaq_42_GameInfo2_0")));
    }
}

sealed class Elmaq_42_1_0 : RoomPart    // the trunk's keys, for the number on the postcard
{
    static readonly int[] trunkPassword = [6, 1, 9, 4];

    ClickButton[] numberClickButton; SceneObject[] passwordPosition, goLiang;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, trunkPassword, clue: "Elmaq_42_GameInfo0").Lights(goLiang).JudgeAfter(.6), UseUp(Postcard));
}

sealed class Elmaq_42_2 : RoomPart      // the telephone, whose disc is missing
{
    public const int ScreenLit = 10;

    ClickButton butGetItem, butUseItem; SceneObject goItem; SceneObject[] goPanels; Anim ani0, aniHandset;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, PhonePlug);
        Use(0, butUseItem, Disc, Sound("disc.tray", .3), Sound("wood.slide", 1.1), Play(ani0, Show(Goto[0]))).Else(Sound("phone.bell"), Replay(aniHandset));
        Step(ScreenLit, Show(goPanels[0]));
    }
}

sealed class Elmaq_42_2_0 : RoomPart    // the telephone's keys, and later its screen
{
    public const int NumberDialled = 0, CallOver = 10;

    static readonly int[] phonePassword = [3, 7, 0, 8, 5, 2];

    ClickButton[] numberClickButton; ClickButton backClickButton, butSure; SceneObject[] passwordPosition, goLiang;
    SceneObject goPanelMiMa, goPanelShow, goWinLight;

    protected override void Init()
    {
        Shown(Call(() => Other<Elmaq_42>().IsOpenWaitRoom = true));
        var keys = Keys(numberClickButton, passwordPosition, phonePassword, clue: "Elmaq_42_GameInfo1")
            .Lights(goLiang).Back(backClickButton).WinAfter(.6).Quiet("yek42_ClickWin");
        On(butSure, If(() => keys.IsBegun, Try(keys)));
        Win(1, keys, UseUp(Slip), Do<Elmaq_42_2>(ScreenLit), Sound("boot", .4),
            Fade(null, goWinLight, .5, Hide(goPanelMiMa), Show(goPanelShow), Fade(goWinLight, null, .5, Show(Goto[1], Goto[2]))));
        Step(NumberDialled, Hide(Goto[1]), Show(Goto[0]));
        Step(CallOver, Hide(Goto[0]));
    }
}

sealed class Elmaq_42_2_0_0 : RoomPart  // the call's way: a garden with hedgehogs
{
    public const int CallBegun = 1;

    // Counted in half fields, 13 in each row. Between two fields there is a hedge, a hedge with a ramp, a gate or nothing.
    const int turtle = 52, salad = 32;
    static readonly int[] hogs = [86, 116], hedges = [3, 27, 67, 69, 71, 87, 93, 107], ramps = [79], gates = [111, 85, 81], pen = [82, 84, 108, 110];

    TurnBasedGame game;

    protected override void Init()
    {
        game = new(this, new(turtle, salad, hogs, hedges, ramps, gates, open: 0b100, pen))
        {
            Solution = [4, 2, 1, 1, 2, 5, 1, 1, 4, 3, 3, 4, 0, 3, 5, 1, 1, 1, 1, 4, 3, 3, 3, 4, 3, 4, 3, 0, 1, 0, 1, 1],
        };
        Shown(If(() => !Did(0), Ready(game)));
        Step(CallBegun, Ready(game));      // the call leads here by itself, so the game is also ready when the player returns to the level
        Host(0, game, Open<Elmaq_42>(), Do<Elmaq_42_2_0>(CallOver), Do<Elmaq_42>(HornRaised));
    }
}

sealed class Elmaq_42_2_0_1 : RoomPart  // the long number, in three groups whose frames match those on three cards
{
    static readonly int[] answerPassword = [4, 0, 7, 2, 9, 5, 6, 1, 3], answerPassword1 = [8, 5, 2, 7, 3, 0, 9, 4, 6];

    ClickButton[] numberClickButton, butInput; ClickButton backClickButton, butSure;
    SceneObject[] passwordPosition, goLiang; SceneObject tranCursor; Anim aniLost;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_42_GameInfo2_0", "Elmaq_42_GameInfo2_1", "Elmaq_42_GameInfo2_2"), Clue("Elmaq_42_GameInfo2")));
        var number = new NumberRowsLock(this, numberClickButton, goLiang, butInput, passwordPosition, tranCursor, backClickButton, butSure, aniLost,
            [answerPassword, answerPassword1], clue: "Elmaq_42_GameInfo2").Quiet("yek42_ClickWin");
        Win(number, UseUp(Strip), Do<Elmaq_42_2_0>(NumberDialled), Do<Elmaq_42_2_0_0>(CallBegun), Open<Elmaq_42_2_0_0>());
    }
}

sealed class Elmaq_42_2_0_2 : RoomPart  // the address book, with the turtle's family on the second page
{
    const int Family = 1;

    ClickButton[] clickButtons; SceneObject[] goShows; SceneObject goClickLight; Anim aniOnShow;

    protected override void Init()
    {
        Shown(Sound("book.open"), Meanwhile(Play(aniOnShow)));
        Unsaved([aniOnShow, goClickLight, .. goShows]);
        foreach (var (page, tab) in clickButtons.Index())
            On(tab,
                Sound("page"), Only(goShows, page), Call(() => goClickLight.Position = tab.Position),
                If(() => page == Family, Clue("Elmaq_42_GameInfo2_1"), Finish(0)));
    }
}

sealed class Elmaq_42_3() : _Template_PickupItem(Egg);     // the telescope, with a tin egg on its tray

sealed class Elmaq_42_4 : RoomPart      // the washing line, with two glass plugs for pegs
{
    ClickButton[] GetMc; SceneObject[] mc;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], LinePlug);
        Pick(1, GetMc[1], mc[1], OtherLinePlug);
    }
}

sealed class Elmaq_42_5 : RoomPart      // the ring of glass plugs: the red ones belong where the weather vane has triangles
{
    const int Found = 3;       // the plugs that the player finds come first
    static readonly int[] ringMarks = [1, 0, 1, 1, 0, 0, 1, 0, 0, 1];
    static readonly int[] plugKinds = [0, 0, 0, 0, 0, 1, 1, 2, 1, 2];         // red, blue, yellow
    static readonly int[] plugStart = [4, 7, 8, 1, 3, 0, 2, 5, 6, 9];

    ClickButton[] clickButtons; ClickButton butUseItem; Anim ani0, aniWin, aniRing;

    protected override void Init()
    {
        Shown(Call(() => Other<Elmaq_42>().IsOpenWaitRoom = true));
        Use(0, butUseItem, Plug, Sound("glass.clink", .3, .7, 1.1), Play(ani0, Hide(ani0), Show(clickButtons[..Found])))
            .Else(Sound("glass.tap"), Replay(aniRing));
        int[] marked = [.. ringMarks.Index().OrderByDescending(place => place.Item).Select(place => place.Index)];     // the triangles first
        int[] redOrOther = [.. plugKinds.Select(kind => Math.Min(kind, 1))];
        Win(Swap(clickButtons, plugStart, marked, clue: "Elmaq_42_GameInfo3", sound: "yek42_AnNiu", seconds: .3).Kinds(redOrOther),
            Play(aniWin, Do<Elmaq_42_6>(ShellLit)));
    }
}

sealed class Elmaq_42_6 : RoomPart      // a shutter that opens once the shell is lit; somebody has left a game there
{
    public const int ShellLit = 0;

    ClickButton butGetItem; SceneObject goItem;

    protected override void Init()
    {
        Step(ShellLit, Show(butGetItem));
        Pick(1, butGetItem, goItem, PocketGame);
    }
}

sealed class Elmaq_42_7 : RoomPart      // the weather vane, which turns its side to the player
{
    Anim aniTurn;

    protected override void Init()
    {
        Unveil(0, aniTurn, "wood.creak");
        Shown(Clue("Elmaq_42_GameInfo3"));
    }
}

sealed class Elmaq_42_8 : RoomPart      // the light in the horn, which shows her family and the number of her door
{
    Anim aniPlayerStart, aniInfoStart;

    protected override void Init() =>
        FirstSeen(0,
            Clue("Elmaq_42_GameInfo4"), Sound("projector"), Sound("hurray", 1.3), Play(aniPlayerStart, Sound("yek42_ShowNum"), Meanwhile(Play(aniInfoStart))));
}

sealed class Elmaq_42_9 : RoomPart      // the door of her house
{
    static readonly int[] doorPassword = [5, 2, 8, 0, 7];

    ClickButton[] numberClickButton; ClickButton backClickButton, butSure; SceneObject[] passwordPosition, goLiang;

    protected override void Init()
    {
        var keys = Keys(numberClickButton, passwordPosition, doorPassword, clue: "Elmaq_42_GameInfo4").Lights(goLiang).Back(backClickButton);
        On(butSure, If(() => keys.IsBegun, Sound("bell"), Try(keys)));
        Win(keys);
    }
}

sealed class Elmaq_42_tool_0 : RoomPart // the pocket game: three lawns, and a strip of paper as the prize
{
    static readonly int[] lawn0 = [0, 0, 3, 2, 0, 3, 0, 0, 0, 0, 0, 3, 1, 0, 3, 0];
    static readonly int[] lawn1 = [0, 3, 1, 0, 0, 0, 3, 0, 3, 0, 0, 0, 2, 0, 3, 0];
    static readonly int[] lawn2 = [2, 0, 3, 0, 3, 0, 0, 0, 0, 0, 3, 0, 0, 3, 1, 0];

    ClickButton butOpen0; SceneObject strip; Anim aniOpen0, aniGameWin; SaoLeiGame_42 game;

    protected override void Init()
    {
        game = new(this, [lawn0, lawn1, lawn2], turns: [[1], [-1, -1], [1, 1, 1]]);
        Press(1, butOpen0, Hide(butOpen0), Sound("can.open"), Play(aniOpen0, Ready(game), Call(game.Open)));
        Grown(If(() => Did(1) && !Did(2), Call(game.Open)));
        Host(2, game, Clue("Elmaq_42_GameInfo2_2"), UseUp(PocketGame), Sound("printer", .1), Play(aniGameWin, Take(Strip, strip), Close()));
    }
}

sealed class Elmaq_42_tool_1 : RoomPart // the tin egg, with a telephone number on a slip
{
    ClickButton button; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        button.clickSnd = "none";
        Press(0, button, UseUp(Egg), Clue("Elmaq_42_GameInfo1"), Sound("can.open", .3), Sound("paper.put", 1), Play(aniOpen, Take(Slip, goItem), Close()));
    }
}
