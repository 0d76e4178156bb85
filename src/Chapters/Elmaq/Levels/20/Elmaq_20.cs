// Level 20: fish, a tune and two pools give the player four figures. In the drain chest, they drain the water that covers the door.

using static Elmaq_20;

sealed class Elmaq_20 : RoomPart
{
    public const int Crab = 0, Shell = 1, Seahorse = 2, Whale = 3;

    static readonly ToolItem[] Items = Table(Row(Crab), Row(Shell), Row(Seahorse), Row(Whale));

    public const int WaterDrained = 10;

    Anim aniDoor; NextButton next;
    ClickButton tank;

    protected override void Init()
    {
        Loop("yek20_Bgm", .6);
        Step(WaterDrained, Sound("flush"), Sound("glass.slide", 1.6), Sound("yek_KaiMen", 2.2), Hide(tank), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Elmaq_20_0 : RoomPart      // the left side tank: its arm wipes the glass, and two kinds of fish swim behind it
{
    ClickButton wiper; Anim aniWipe;

    protected override void Init()
    {
        Shown(Clue("Elmaq_20_GameInfo0_1"));
        Press(0, wiper, Sound("wipe", .2, 1), Play(aniWipe));
    }
}

sealed class Elmaq_20_1 : RoomPart      // the right side tank, with two other kinds
{
    ClickButton wiper; Anim aniWipe;

    protected override void Init()
    {
        Shown(Clue("Elmaq_20_GameInfo0_2"));
        Press(0, wiper, Sound("wipe", .2, 1), Play(aniWipe));
    }
}

sealed class Elmaq_20_2 : RoomPart      // the fish board, which asks for the fish in the side tanks; the whale lies behind it
{
    static readonly int[] clickIndex = [0, 2, 4, 1];    // the kinds in the left tank, then those in the right one

    ClickButton[] clickButtons; SceneObject[] shows, goWinLights; ClickButton butGetItem; SceneObject goItem; Anim goLostLights, aniWin;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_20_GameInfo0_1", "Elmaq_20_GameInfo0_2"), Clue("Elmaq_20_GameInfo0")));
        var fish = Keys(clickButtons, shows, clickIndex, clue: "Elmaq_20_GameInfo0", sound: "yek20_Click")
            .Lights(goWinLights).AnyOrder().Stay().Wrong(goLostLights, "yek20_Lost");
        Win(0, fish, Hide(clickButtons), Sound("latch"), Play(aniWin, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Whale);
    }
}

sealed class Elmaq_20_3() : _Template_PickupItem(Crab);                                           // the rock basin

sealed class Elmaq_20_3_0() : _Template_LookTips("Elmaq_20_GameInfo1")    // the basin's dark cave, where a lantern fish lights up the tiles
{
    const float Left = 190, Right = 1110, Stroke = 230;     // how far the fish swims at a tap; from the right end it swims back to the left one

    ClickButton torch, water;

    protected override void Init()
    {
        base.Init();
        Unsaved(torch);
        torch.LetPull(() => new(Left, 494, Right, 584), tap: () => SwimTo(torch.Position.X < Right ? torch.Position.X + Stroke : Left));
        On(water, Sound("water.drop"), Call(() => SwimTo(water.FingerPlace.X)));
    }

    void SwimTo(float x) => torch.MoveTo(new(Math.Clamp(x, Left, Right), torch.Position.Y), .8);
}

sealed class Elmaq_20_4() : _Template_PickupItem(Seahorse);                                       // the tall glass

sealed class Elmaq_20_5 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the turtle, asleep in her tub with the star under her chin

sealed class Elmaq_20_6 : RoomPart      // the drain chest: four hollows for the figures, a dial under them, and the plug
{
    static readonly int[] useId = [Whale, Seahorse, Shell, Crab];

    ClickButton[] butUseItem; Anim[] goItemShow; Anim gpMiMaPanel, goJieSuo;

    protected override void Init()
    {
        foreach (var (own, figure) in useId.Index())
            Use(own, butUseItem, figure, Sound("yek20_FangZhi", .4), Hide(butUseItem[own]), Play(goItemShow[own], If(() => Did(0, 1, 2, 3), Do(10))));

        Step(10, Sound("latch"), Sound("stone.slide", .3), Play(gpMiMaPanel, Show(Goto[0])));
        Solved(11, Goto[0], Sound("yek20_WinShow"), Sound("cork", .3), Sound("flush", .5), Play(goJieSuo, Close(), Do<Elmaq_20>(WaterDrained)));
    }
}

sealed class Elmaq_20_6_0 : RoomPart    // the chest's dial: the four digits from the cave
{
    static readonly int[] endPassWord = [2, 8, 4, 7];   // no digit comes twice in a row, because the dial must turn for each

    ClickButton dial; ClickButton[] _sprShowAnswer;

    protected override void Init() => Win(new CodeDial(this, dial, _sprShowAnswer, endPassWord, clue: "Elmaq_20_GameInfo1").Quiet());
}

sealed class Elmaq_20_7 : RoomPart      // the shell organ: a snail conducts, and the player repeats the tune
{
    static readonly int[][] aniWinIndexs = [[0, 2, 1, 3, 2], [0, 2, 1, 3, 2, 4], [0, 2, 1, 3, 2, 4, 0]];

    ClickButton butGetItem; ClickButton[] clickButtons; SceneObject goItem; Anim aniWin, aniBaton; ShellGame game;

    protected override void Init()
    {
        game = new(this, aniWinIndexs);
        LoopRests("yek20_Bgm");             // so that the player hears only the shells
        Grown(If(() => !Did(0), Sound("wood.tap", 0, .3), Replay(aniBaton)));      // shows that the snail begins
        Hidden(Call(game.Leave));
        Host(0, game, Hide(clickButtons), Sound("yek19_GameWin"), Sound("yek20_DaKai"), Play(aniWin, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Shell);
    }
}
