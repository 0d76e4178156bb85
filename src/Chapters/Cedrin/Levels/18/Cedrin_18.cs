// Level 18: the whale has swallowed a lighthouse and can't sleep because of its light.
// The player fetches the keeper's nightcap from the ribs and pulls it over the lamp, and the whale yawns.

using static Cedrin_18;

sealed class Cedrin_18 : RoomPart           // the hall of ribs, with the whale's teeth at the end
{
    public const int Key = 0, Hook = 1, Rope = 2, Candle = 3, Scissors = 4, LogPage = 5, Postcard = 6, Crank = 7, Nightcap = 8, Match = 9, Grapple = 10;

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Hook), Row(Rope, window: "tool_0"), Row(Candle), Row(Scissors), Row(LogPage, info: "item5Show"), Row(Postcard, info: "item6Show"),
        Row(Crank), Row(Nightcap), Row(Match), Row(Grapple));

    public static readonly int[] fishCode = [8, 2, 6, 1, 6];               // on the wheels of the barrel
    public static readonly int[] shoal = [3, 0, 4, 2, 1];                  // the fish in the log, from the left
    public static readonly int[] windowCode = [0, 3, 5, 2, 2, 0];          // the number of lamps in each window of the lighthouse, from the top
    public static readonly int[] tileColumns = [3, 1, 1, 3, 6, 6, 2, 2, 3, 5, 5, 0, 4];    // the places of the mirrors; the first one has two sides
    public static readonly int[] tileRows = [2, 1, 0, 0, 2, 3, 3, 2, 3, 3, 0, 0, 0];

    public const int ShutterOpened = 6;

    ClickButton clickUseItem; Anim ani, aniSway, aniYawn; NextButton next;

    protected override void Init()
    {
        Loop("whale.loop", volume: .4);
        Step(ShutterOpened, Hide(Goto[6]), Show(Goto[7]));
        Use(8, clickUseItem, Grapple, Sound("whoosh"), Sound("net.falls", 1.3), Play(ani, Show(Goto[8]))).Else(Sound("rope.creaks"), Replay(aniSway));
        Solved(9, Goto[9], Sound("whale.yawns", .3), Play(aniYawn, Show(next)));
    }
}

sealed class Cedrin_18_0 : RoomPart         // a crate of straw with a candle
{
    ClickButton clickOpenButton, clickGetItemButton; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Press(0, clickOpenButton, Sound("box.open"), Play(aniOpen, Enable(clickGetItemButton)));
        Pick(1, clickGetItemButton, goItem, Candle);
    }
}

sealed class Cedrin_18_1 : RoomPart         // the keeper's chest of drawers: the star, a match, a key
{
    ClickButton[] clickOpen; ClickButton clickGet1, clickGet2; SceneObject goGetObj1, goGetObj2; GetStarsButtonV2 star; Anim[] aniOpen;

    protected override void Init()
    {
        // The drawers open one after the other. Each closes again when it is empty, and then the next one can open.
        // If the player found the star in an earlier game, its drawer stays closed.
        Start(If(StarIsTaken, Disable(clickOpen[0]), Enable(clickOpen[1])));
        Press(5, clickOpen[0], Sound("drawer.open"), Play(aniOpen[0], Enable(star)));
        On(star, Do(6));
        Step(6, [.. Shut(0), Enable(clickOpen[1])]);
        Press(1, clickOpen[1], Sound("drawer.open"), Play(aniOpen[1], Enable(clickGet1)));
        Pick(4, clickGet1, goGetObj1, Match, [.. Shut(1), Enable(clickOpen[2])]);
        Press(2, clickOpen[2], Sound("drawer.open"), Play(aniOpen[2], Enable(clickGet2)));
        Pick(3, clickGet2, goGetObj2, Key, Shut(2));
    }

    Effect[] Shut(int drawer) => [Sound("drawer.close"), Rewind(aniOpen[drawer])];

    /// <summary>The star's drawer must be opened before the second drawer.</summary>
    protected override BaseButton? OpenerOf(BaseButton hidden) =>
        base.OpenerOf(hidden) ?? (hidden == clickOpen[1] && clickOpen[0].IsWithinReach ? clickOpen[0] : null);
}

sealed class Cedrin_18_2 : RoomPart         // the keeper's coat on a rib, with a page of the log in its pocket and a rope beside it
{
    ClickButton clickButton0, clickButton1; SceneObject goItem0, goItem1;

    protected override void Init()
    {
        Pick(0, clickButton0, goItem0, Rope);
        Pick(1, clickButton1, goItem1, LogPage, Clue("Cedrin_18_GameInfo0"));
    }
}

sealed class Cedrin_18_3 : RoomPart         // the barrel, with a postcard inside
{
    ClickButton clickItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(aniOpen, Enable(clickItem)));
        Pick(1, clickItem, goItem, Postcard, Clue("Cedrin_18_GameInfo1"));
    }
}

sealed class Cedrin_18_3_0 : RoomPart       // the five wheels of the barrel, under five fish
{
    ClickButton[] clickGunLun; SceneObject[] strips;

    protected override void Init() =>
        Win(0, DigitWheels(clickGunLun, strips, height: 150, fishCode, clue: "Cedrin_18_GameInfo0", sound: "sarn_chilun0").Quiet(), UseUp(LogPage));
}

sealed class Cedrin_18_4 : RoomPart         // the ice cupboard: scissors in a block of ice, above an empty dish
{
    ClickButton useItemClick0, useItemClick1; SceneObject goItem; Anim aniOpen, aniUseItem0, aniUseItem1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(aniOpen, Show(useItemClick0)));
        Use(1, useItemClick0, Candle, Sound("clay.put"), Play(aniUseItem0, Show(useItemClick1)));
        Use(2, useItemClick1, Match, Sound("match"), Sound("ice.melts", .8), Play(aniUseItem1, Take(Scissors, goItem), Hide(goItem)));
    }
}

sealed class Cedrin_18_4_0 : RoomPart       // the lock of the cupboard: a lighthouse with six dark windows
{
    ClickButton[] clickButtons; ClickButton clearCurNum; SceneObject[] shows, glow;

    protected override void Init() =>
        Win(0, Keys(clickButtons, shows, windowCode, clue: "Cedrin_18_GameInfo1", sound: "elelocks").Lights(glow).Back(clearCurNum), UseUp(Postcard));
}

sealed class Cedrin_18_5 : RoomPart         // a sea chest covered in seaweed, with a crank inside
{
    ClickButton clickUseItem0, clickUseItem1, clickGetItem; SceneObject goItem; Anim aniUseItem0, aniUseItem1;

    protected override void Init()
    {
        Use(0, clickUseItem0, Scissors, Sound("weed.cut"), Play(aniUseItem0, Show(clickUseItem1)));
        Use(1, clickUseItem1, Key, Sound("lock.open"), Sound("box.open", .9), Play(aniUseItem1, Enable(clickGetItem)));
        Pick(2, clickGetItem, goItem, Crank);
    }
}

sealed class Cedrin_18_6 : RoomPart         // the shutter in the foot of the lighthouse
{
    ClickButton clickUseItem; Anim aniUseItem;

    protected override void Init() =>
        Use(0, clickUseItem, Crank, Sound("gears"), Play(aniUseItem, Do<Cedrin_18>(ShutterOpened), Open<Cedrin_18_7>()));
}

sealed class Cedrin_18_7 : RoomPart         // the mirrors behind the shutter, and a hook behind them
{
    ClickButton clickGetItem; SceneObject goItem; Anim goGame; ClickLight game;

    protected override void Init()
    {
        game = new(this, tileColumns, tileRows);
        Host(0, game, Sound("cupboard.open"), Play(goGame, Hide(goGame), Show(clickGetItem)));
        Pick(1, clickGetItem, goItem, Hook);
    }
}

sealed class Cedrin_18_8 : RoomPart         // the fallen washing
{
    ClickButton clickUseItem; SceneObject goItem;

    protected override void Init() => Pick(0, clickUseItem, goItem, Nightcap);
}

sealed class Cedrin_18_9 : RoomPart         // the lamp that keeps the whale awake
{
    ClickButton clickUseItem; Anim aniUseItem;

    protected override void Init() => Use(0, clickUseItem, Nightcap, Sound("cloth"), Play(aniUseItem));
}

sealed class Cedrin_18_tool_0 : RoomPart    // the rope and the hook make a grapple
{
    ClickButton clickUseItem; SceneObject goItem; Anim aniUseItem;

    protected override void Init() => Combine(clickUseItem, aniUseItem, goItem, Rope, with: Hook, into: Grapple);
}
