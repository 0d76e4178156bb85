// Level 47: a retired plumber opens his roof door with two balls.
// They run through gutters, a watering can and a tuba into an old boot, which kicks the bolt aside.

using static Dovra_47;

sealed class Dovra_47 : RoomPart            // the roof above the harbour
{
    public const int TapHandle = 0, Wrench = 1, Bottle = 2, Corkscrew = 3, Note = 4, SmallBall = 5, Crank = 9, WoodBall = 10, GlassBall = 11;
    public static readonly ItemPiece CupboardBall = new(SmallBall, 2), SorterBall = new(SmallBall, 3);

    // The unused row is a piece of soap that the player never gets.
    static readonly ToolItem[] Items = Table(
        Row(TapHandle), Row(Wrench), Row(Bottle, window: "tool_1"), Row(Corkscrew), Row(Note, info: "item4Show"),
        Row(SmallBall, pieces: 3), Row(SmallBall, pieces: 3), Row(SmallBall, pieces: 3), Row(8, given: 0), Row(Crank), Row(WoodBall), Row(GlassBall));

    public const int BoltKicked = 11;

    Anim aniDoor; NextButton nextButton;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Step(BoltKicked, Hide(Goto[9]),
            Sound("ball.roll", .5, 1), Sound("tuba.toot", 1.6, 2.2), Sound("wood.tap", 2.6, 3),
            Sound("yek47_TiQiu", 3.9), Sound("lock.open", 4), Sound("yek_KaiMen", 4.3),
            Meanwhile(Play(aniDoor, Show(nextButton))));
    }
}

sealed class Dovra_47_0 : RoomPart          // the lunch box
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, TapHandle);
    }
}

sealed class Dovra_47_1 : RoomPart          // the rain barrel, whose flap opens once the water has run out
{
    ClickButton GetMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("water.pour"), Sound("cupboard.open", 1.8), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Bottle, Take(SmallBall, mc1), Hide(mc1));
    }
}

sealed class Dovra_47_1_0 : RoomPart        // the tap of the barrel, without a handle
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, TapHandle, Sound("lock.click", .7), Sound("wood.turn", 1), Sound("water.pour", 1.4), Play(anim0));
}

sealed class Dovra_47_2 : RoomPart          // the bathtub; the star hangs on the chain of its plug
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wrench, Sound("lock.wheel", .5, .9), Sound("coin", 1.9), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Crank);
        Pick(2, butGetItem, goItem, Corkscrew);
    }
}

sealed class Dovra_47_3 : RoomPart          // the washing lines; a tap on a piece shows its back in large
{
    static readonly int[] lineOrder = [2, 4, 0, 3, 1];      // the socks along the line, numbered by their chimneys

    ClickButton butHide; ClickButton[] buts; SceneObject goShow; Anim[] turns;

    protected override void Init()
    {
        var near = OneAtATime(turns, now => butHide.Visible = goShow.Visible = now >= 0, isNear: true);
        foreach (var (i, piece) in buts.Index()) On(piece, Sound("cloth"), near.Bring(i));
        On(butHide, Sound("cloth"), near.PutBack());
        Shown(Clue("Dovra_47_GameInfo12"), Clue("Dovra_47_GameInfo13"));
    }
}

sealed class Dovra_47_4 : RoomPart          // the tool cupboard
{
    ClickButton[] GetMc; SceneObject[] mc; Anim aniOpen;

    protected override void Init()
    {
        Solved(20, Goto[0], Sound("cupboard.open"), Play(aniOpen, Show(GetMc)));
        Pick(0, GetMc[0], mc[0], Wrench);
        Pick(1, GetMc[1], mc[1], CupboardBall);
    }
}

sealed class Dovra_47_4_0 : RoomPart        // the four keys of the tool cupboard: patches, in the order of the note
{
    static readonly int[] answerPassword = [0, 2, 3, 1];    // on shirt, trousers, pullover and cap: 0 round, 1 triangle, 2 square, 3 heart

    ClickButton backClickButton; ClickButton[] numberClickButton; SceneObject[] passwordPosition, goLiang;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_47_GameInfo01", "Dovra_47_GameInfo12"), Clue("Dovra_47_GameInfo0")));
        var patches = Keys(numberClickButton, passwordPosition, answerPassword, clue: "Dovra_47_GameInfo0")
            .Lights(goLiang).Wrong("yek_MiMaCuoWu").Back(backClickButton).JudgeAfter(.5);
        Win(1, patches, UseUp(Note));
    }
}

sealed class Dovra_47_5 : RoomPart          // the sorting box
{
    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniGameWin;

    protected override void Init()
    {
        Use(0, butUseItem, Crank, Sound("lock.click", .5), Sound("gears", .7), Sound("box.open", 1.6), Play(ani0, Enable(Goto[0])));
        Solved(20, Goto[0], Sound("box.open"), Sound("ball.roll", .5), Play(aniGameWin, Show(butGetItem)));
        Pick(1, butGetItem, goItem, SorterBall);
    }
}

sealed class Dovra_47_5_0 : RoomPart        // the game under the lid of the sorting box
{
    GameGan47 gameGan47;

    protected override void Init()
    {
        gameGan47 = new(this);
        Host(gameGan47);
    }
}

sealed class Dovra_47_6() : _Template_LookTips("Dovra_47_GameInfo11");     // five chimney pots, each covered with a sock

sealed class Dovra_47_7 : RoomPart          // the boot box
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Solved(20, Goto[0], Sound("box.open"), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, GlassBall);
    }
}

sealed class Dovra_47_7_0 : RoomPart        // the five wheels of the boot box, each under the chimney pot of a sock
{
    // The signs on the soles, in the order of the chimneys: 0 bell, 1 apple, 2 moon, 3 anchor, 4 mushroom, 5 key.
    static readonly int[] answerValue = [3, 1, 5, 2, 4];

    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_47_GameInfo13", "Dovra_47_GameInfo11"), Clue("Dovra_47_GameInfo1")));
        Win(Wheels(clickPassword, answerValue, clue: "Dovra_47_GameInfo1", sound: "yek11_Ka"));
    }
}

sealed class Dovra_47_8 : RoomPart          // the flower tray
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Solved(10, Goto[0], Sound("box.open"), Sound("ball.roll", .5), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, WoodBall);
    }
}

sealed class Dovra_47_8_0 : RoomPart        // the flower tray from above: three holes and a tin beetle
{
    // 0 free, 1 plant, 2 hole, 3 ball, 4 beetle
    static readonly int[] bed = [
        1, 1, 0, 1, 4, 0, 1, 1, 1, 1,
        0, 0, 2, 1, 0, 0, 0, 1, 1, 1,
        2, 0, 0, 0, 0, 1, 1, 1, 1, 1,
        0, 3, 0, 3, 0, 0, 3, 0, 1, 1,
        0, 0, 0, 0, 0, 0, 0, 0, 2, 1,
        0, 0, 0, 1, 1, 1, 1, 0, 1, 1,
        1, 1, 0, 1, 1, 1, 1, 1, 1, 1,
        1, 1, 1, 1, 1, 1, 1, 1, 1, 1];

    ClickButton butUseItem; SceneObject[] tranBox; Anim ani0; GameBox47 gameBox47;

    protected override void Init()
    {
        gameBox47 = new(this, bed);
        Use(0, butUseItem, SmallBall, Sound("ball.roll", .3, .6, .9), Play(ani0, Hide(ani0), Show(tranBox), Ready(gameBox47)));
        Host(gameBox47);
    }
}

sealed class Dovra_47_9 : RoomPart          // the two funnels, each of which takes either ball
{
    ClickButton butUseItem, butUseItem1; Anim ani0, ani1, ani10, ani11;

    protected override void Init()
    {
        Let(0, butUseItem, WoodBall, ani0);
        Let(1, butUseItem1, WoodBall, ani1);
        Let(10, butUseItem1, GlassBall, ani10);
        Let(11, butUseItem, GlassBall, ani11);
    }

    void Let(int step, ClickButton funnel, int ball, Anim falls) =>
        Use(step, funnel, ball,
            Disable(funnel), Sound("ball.roll", .5), Play(falls, If(() => (Did(0) || Did(1)) && (Did(10) || Did(11)), Close(), Do<Dovra_47>(BoltKicked))));
}

sealed class Dovra_47_tool_1 : RoomPart     // the bottle with a note inside
{
    ClickButton openBtn0; SceneObject goItem; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, Corkscrew,
            UseUp(Bottle), Clue("Dovra_47_GameInfo01"), Sound("wood.turn", .4), Sound("cork", 1.6), Sound("paper.put", 2.3),
            Play(anim0, Take(Note, goItem), Close()))
            .Else(Refuse(), Sound("glass.tap"));
}
