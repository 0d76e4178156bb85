// Level 17: the last ferry can't find the pier in the fog. Flags, a sea chart and lamps bring her nearer, and a lit lantern guides her to the pier.

using System.Numerics;
using static Dovra_17;

sealed class Dovra_17 : RoomPart            // the watchman's hut on the pier
{
    public const int Key = 0, Matches = 1, Chart = 2, Crank = 3, Lantern = 4, LitLantern = 6;

    /// <summary>The clue that the player has after setting the flags and seeing the chart that translates them into animals.</summary>
    public const string Both = "Dovra_17_Both";

    // The unused row is a rope that nothing needs. Saved games know the lit lantern as number 6.
    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Matches), Row(Chart, info: "GameInfo1"), Row(Crank), Row(Lantern, window: "tool_0"), Row(5, given: 0), Row(LitLantern));

    Anim anim0; NextButton nextButton;

    protected override void Init()
    {
        Loop("sea.loop", volume: .4);
        Solved(6, Goto[6], Sound("openDoorSnd"), Meanwhile(Play(anim0, Show(nextButton))));
    }
}

sealed class Dovra_17_0 : RoomPart          // the oilskin
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Key);
}

sealed class Dovra_17_1 : RoomPart          // the sea chest
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("unlock", .3), Sound("box.open", .6), Play(anim0, Enable(GetMc0, butGetItem)));
        Pick(1, GetMc0, mc0, Crank);
        Pick(2, butGetItem, goItem, Matches);
    }
}

sealed class Dovra_17_2 : RoomPart          // the winch, and a spyglass to look into the fog
{
    ClickButton butUseItem; SceneObject goItemShow, goGameHide, goGamePanel; Anim ani0, aniUnfurl;

    protected override void Init()
    {
        Use(0, butUseItem, Crank, Sound("lock.click", .4), Sound("gears", .7), Play(ani0, Show(goItemShow), Enable(Goto[0])));
        Solved(1, Goto[0], Hide(goGameHide), Show(goGamePanel), Sound("cloth"), Play(aniUnfurl));       // this also opens the shutters of the chart table
    }
}

sealed class Dovra_17_2_0 : RoomPart        // the view through the spyglass: a line of flags runs in a circle, and the ferry waits for her own four
{
    public static readonly int[] winCode = [4, 1, 3, 0];
    static readonly int[] curCode = [0, 3, 2, 1];

    const float Speed = 50, LeftEnd = -130, Length = 1540;

    ClickButton[] butS; SceneObject knot; Anim aniAnswer;
    bool isOnGame;      // true while the flags move

    protected override void Init()
    {
        Win(Wheels(butS, winCode, start: curCode, sound: "cloth"),
            Clue("Dovra_17_GameInfo0"), If(() => CheckGameInfo("Dovra_17_GameInfo1"), Clue(Both)), Sound("ship.horn"), Play(aniAnswer));
        Unsaved([knot, .. butS]);
        Shown(Call(() => Routine.Start(this, Circle)));
        Hidden(Call(() => isOnGame = false));
    }

    async Task Circle(Routine routine)
    {
        if (isOnGame) return;
        isOnGame = true;
        var clock = Clock.instance;
        for (double last = clock.Now; isOnGame; last = clock.Now)
        {
            await routine.Until(() => clock.Now > last);
            float far = Speed * (float)Math.Min(clock.Now - last, Clock.Frame);
            foreach (var thing in butS.Append(knot))
                thing.Position -= new Vector2(thing.Position.X - far > LeftEnd ? far : far - Length, 0);
        }
    }
}

sealed class Dovra_17_3 : RoomPart          // the signal chart behind its blind
{
    ClickButton GetMc0; SceneObject mc0; Anim aniBlind;

    protected override void Init()
    {
        Shown(Clue("Dovra_17_GameInfo1"), If(() => CheckGameInfo("Dovra_17_GameInfo0"), Clue(Both)));
        Unveil(1, aniBlind, "curtain");
        Pick(0, GetMc0, mc0, Chart);
    }
}

sealed class Dovra_17_4 : _Template_EmptyRoom;     // the chart table

sealed class Dovra_17_4_0 : RoomPart        // the lid of the chart table, the sea chart below it, and the lamps below that
{
    // Squares of the chart: x and y from the lower left.
    static readonly int[] setWin = [8, 1, 1, 6, 0, 6];          // where the way to each pier starts
    static readonly int[] mapWin = [0, 2, 1, 0, 6, 5];          // the piers
    static readonly int[] mapSlot = [0, 5, 2, 5, 3, 3, 5, 5];   // the whirlpools

    ClickButton[] clickPassword; SceneObject goCodePanel, goGamePanel; Anim aniLid, aniPanel; MoveGame17_17 gameBase;

    protected override void Init()
    {
        gameBase = new(this, new(setWin, mapWin, mapSlot)) { Asks = Asks.Never };
        // The walkthrough names only one half of the lid's clue, so this row says which step it finishes.
        Win(0, Wheels(clickPassword, Dovra_17_2_0.winCode, clue: Both, sound: "lock.wheel"),
            Finish(0), Sound("box.open", .3), Sound("ship.horn", 1), Play(aniLid, Hide(goCodePanel), Ready(gameBase)));
        Host(1, gameBase,
            Clue("Dovra_17_GameInfo1"), Clue("Dovra_17_GameInfo2"), Hide(goGamePanel),
            Sound("wood.slide"), Sound("lamp.on", 1, 1.25, 1.5, 1.75, 2), Sound("ship.horn", 2.4), Play(aniPanel));
    }
}

sealed class Dovra_17_5 : RoomPart          // the wall cupboard: a lantern, and a rain hat that covers the star
{
    ClickButton butOpen0, butGetItem; SceneObject goItem, goItem0; Anim aniGame, aniOpen0; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(0, butOpen0, Show(goItem0), Sound("cloth"), Play(aniOpen0));
        Pick(1, butGetItem, goItem, Lantern);
        Solved(2, Goto[0], Sound("cupboard.open"), Play(aniGame, Enable(butGetItem), If(() => !StarIsTaken(), Enable(butOpen0))));
    }
}

sealed class Dovra_17_5_0 : RoomPart        // the lock of the wall cupboard: five lamps tell which animals it wants
{
    static readonly int[] answerValue = [2, 0, 4, 1, 3];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_17_GameInfo2", sound: "lock.wheel"), UseUp(Chart));
}

sealed class Dovra_17_6 : RoomPart          // the glass door: a light on its hook shows the ferry the pier
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, LitLantern, Sound("lock.click", .6), Sound("ship.horn", 1.2), Sound("gate.open", 3), Play(anim0));
}

sealed class Dovra_17_tool_0 : RoomPart     // the lantern, which has gone out
{
    ClickButton openBtn0; SceneObject lit; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, lit, Lantern, with: Matches, into: LitLantern).Else(Refuse(), Sound("glass.tap"));
}
