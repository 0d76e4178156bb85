// Level 37: a grandmother has fallen asleep over her video game. The player repairs her controller and wins the game.
// That leads to the last quarter of the medal that opens the house door.

using static Dovra_37;

sealed class Dovra_37 : RoomPart            // the grandmother's living room, with a screen in the fireplace
{
    public const int Controller = 0, Bag = 1, Battery = 2, LiveController = 3, Scissors = 4, Food = 5, Magnifier = 6, Key = 7, Medal = 8;

    static readonly ToolItem[] Items = Table(
        Row(Controller, window: "tool_1"), Row(Bag, window: "tool_0"), Row(Battery), Row(LiveController), Row(Scissors), Row(Food), Row(Magnifier), Row(Key),
        Row(Medal, pieces: 4), Row(Medal, pieces: 4), Row(Medal, pieces: 4), Row(Medal, pieces: 4));

    ClickButton granny, wool; Anim aniOpen0, aniSnore, aniWool;

    protected override void Init()
    {
        Music("Yek37_BGM");
        On(granny, Sound("snore"), Sound("ball.roll", .6), Replay(aniSnore), Replay(aniWool));
        Answers(wool, aniWool, "ball.roll");
        Solved(0, Goto[4], Sound("openDoorSnd"), Sound("laugh.woman", 2), Sound("arcade.start", 4.4), Play(aniOpen0, EndLevel()));
    }
}

sealed class Dovra_37_0 : RoomPart          // the sewing box and the items beside it
{
    ClickButton butOpen0; ClickButton[] GetMc; SceneObject[] mc; Anim aniOpen0;

    protected override void Init()
    {
        Press(11, butOpen0, Sound("box.open"), Play(aniOpen0, Enable(GetMc[0])));
        Pick(0, GetMc[0], mc[0], Medal);
        Pick(1, GetMc[1], mc[1], Controller);
        Pick(2, GetMc[2], mc[2], Bag);
    }
}

sealed class Dovra_37_1 : RoomPart          // the low chest in front of the screen
{
    ClickButton butOpen0; ClickButton[] GetMc; SceneObject[] mc; Anim aniOpen0;

    protected override void Init()
    {
        Press(10, butOpen0, Sound("box.open"), Play(aniOpen0, Enable(GetMc)));
        Pick(0, GetMc[0], mc[0], Scissors);
        Pick(1, GetMc[1], mc[1], new(Medal, 2));
    }
}

sealed class Dovra_37_1_0 : RoomPart        // the screen: first the game, then two pictures
{
    static readonly int[] pearls = [1, 8, 15, 16, 17, 18, 25, 26, 33];     // fields in rows of seven, from the lower left

    ClickButton butUseItem, butOpen01, picture; SceneObject goGamePanel, goPanel1, goPanel2; Anim ani0, aniOpen01;
    G53_ClickGame gameBase;

    protected override void Init()
    {
        gameBase = new(this, pearls);
        Use(0, butUseItem, LiveController, Sound("paper.put", .6), Sound("power.up", .9), Play(ani0, Hide(goGamePanel), Ready(gameBase)));
        Host(10, gameBase, Clue("Dovra_37_GameInfo0"), Fade(null, goPanel1, .5, Enable(butOpen01, picture)));
        On(butOpen01, Next());
        // With the magnifier in hand, the player wants a closer look and not the next picture.
        On(picture, If(() => InHand(Magnifier), Refuse()).Else(Next()));
        Unsaved(goPanel1, goPanel2);          // when the level is entered again, the screen shows the first picture
    }

    Effect[] Next() =>
    [
        Sound("switch"), Replay(aniOpen01),
        If(() => goPanel1.Visible, Hide(goPanel1), Show(goPanel2), Clue("Dovra_37_GameInfo12"), Finish(2))
            .Else(Hide(goPanel2), Show(goPanel1), Clue("Dovra_37_GameInfo0")),
    ];
}

sealed class Dovra_37_2 : RoomPart          // the glass cupboard with the grandmother's cups
{
    ClickButton[] GetMc; SceneObject[] mc; Anim aniOpen0;

    protected override void Init()
    {
        Solved(11, Goto[0], Sound("cupboard.open"), Play(aniOpen0, Enable(GetMc)));
        Pick(0, GetMc[0], mc[0], Battery);
        Pick(1, GetMc[1], mc[1], new(Medal, 3));
    }
}

sealed class Dovra_37_2_0 : RoomPart        // the lock of the glass cupboard
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .7), Play(anim0));
}

sealed class Dovra_37_3 : RoomPart          // the footstool with a drawer under its skirt; a guinea pig sleeps beside it
{
    ClickButton butOpen0, butGetItem; SceneObject goItem; Anim aniOpen0, aniOpen1, aniXing; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(11, butOpen0, Sound("cloth"), Play(aniOpen0, Enable(Goto[0])));
        Solved(12, Goto[0], Sound("drawer.open"), Play(aniOpen1, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, new(Medal, 4));
        Star(star, Sound("mouse"), aniXing);
    }
}

sealed class Dovra_37_3_0 : RoomPart        // the lock of the drawer: number wheels under one, two, three and four dots
{
    /// <summary>The digits embroidered beside the cat, the sun, the tree and the house.</summary>
    static readonly int[] winCodeIndex = [3, 9, 1, 7];

    ClickButton[] clickButtons; SceneObject[] rotateItems;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_37_GameInfo11"), Clue("Dovra_37_GameInfo1")));
        Win(DigitWheels(clickButtons, rotateItems, height: 170, winCodeIndex, clue: "Dovra_37_GameInfo1", sound: "sarn_chilun0").Quiet());
    }
}

sealed class Dovra_37_4 : RoomPart          // the house door, which needs the champion's medal
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Medal, Sound("coin", .7), Sound("unlock", 1.3), Play(anim0));
}

sealed class Dovra_37_5 : RoomPart          // the aquarium with a crab that has found a key
{
    ClickButton butUseItem, butGetItem2; SceneObject goItem, goItem2; Anim ani0, aniOpen;

    protected override void Init()
    {
        Use(0, butUseItem, Food,
            Clue("Dovra_37_GameInfo01"), Sound("leaves", .4), Sound("bubbles", 1), Sound("water.drop", 3), Play(ani0, Take(Key, goItem), Hide(goItem)));
        Solved(1, Goto[0], Sound("cupboard.open"), Play(aniOpen, Enable(butGetItem2)));
        Pick(12, butGetItem2, goItem2, Magnifier);
    }
}

sealed class Dovra_37_5_0 : RoomPart        // the lock of the aquarium's stand: who won?
{
    static readonly int[] answerPassword = [5, 2, 4, 1];        // 0 herring, 1 puffer, 2 angelfish, 3 swordfish, 4 eel, 5 veiltail

    ClickButton[] numberClickButton; SceneObject[] passwordPosition, goLiang; Anim aniCuoWu;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, answerPassword, clue: "Dovra_37_GameInfo0").Lights(goLiang).Wrong(aniCuoWu, "yek40_MiMaCuoWu"));
}

sealed class Dovra_37_6 : RoomPart          // the back of the armchair
{
    ClickButton butUseItem; Anim aniOpen1, ani0;

    protected override void Init()
    {
        Solved(12, Goto[0], Sound("cloth"), Play(aniOpen1, Enable(butUseItem)));
        Use(0, butUseItem, Magnifier, Sound("glass.tap", .8), Play(ani0, Enable(Goto[1])));
    }
}

sealed class Dovra_37_6_0 : RoomPart        // the button that holds the cloth on the armchair
{
    ClickButton butOpen0; Anim aniOpen0;

    protected override void Init() => Press(1, butOpen0, Sound("cork"), Play(aniOpen0));
}

sealed class Dovra_37_6_1 : RoomPart        // the embroidery under the magnifier
{
    ClickButton clickButton; SceneObject[] tranTipPos, lights;
    LensSpots places;

    protected override void Init()
    {
        places = new(this, clickButton, tranTipPos, lights, reach: 60);
        Win(0, places, Clue("Dovra_37_GameInfo11"), Finish(0));
        Unsaved(clickButton);
    }

    [HintMethod]
    void DoHit(int _) => places.Lead();
}

sealed class Dovra_37_tool_0 : RoomPart     // the bag of fish food
{
    ClickButton openBtn0; SceneObject goItem; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, goItem, Bag, with: Scissors, into: Food).Else(Refuse(), Sound("cloth"));
}

sealed class Dovra_37_tool_1 : RoomPart     // the back of the controller
{
    ClickButton openBtn0; SceneObject goItem; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, goItem, Controller, with: Battery, into: LiveController).Else(Refuse(), Sound("lock.click"));
}
