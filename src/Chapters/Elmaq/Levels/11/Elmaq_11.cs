// Level 11: a tin frog guards the goal and the key. Two levers and the trainer's plan put the ball past him.

using static Elmaq_11;

sealed class Elmaq_11 : RoomPart
{
    public const int Key = 0, Lever = 1, Coin = 2;
    public static readonly ItemPiece SquareLever = new(Lever, 2), SecondCoin = new(Coin, 2), ThirdCoin = new(Coin, 3);

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Lever, pieces: 2), Row(Coin, pieces: 3), Row(Lever, pieces: 2), Row(Coin, pieces: 3), Row(Coin, pieces: 3));

    Anim aniOpen0; NextButton nextButton;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(0, Goto[6], Sound("yek11_DaKai"), Meanwhile(Play(aniOpen0, Show(nextButton))));
    }
}

sealed class Elmaq_11_0 : RoomPart      // the goal, with the kicking machine in front of it
{
    static readonly int[] leverTargets = [3, 1];
    static readonly int[] leftButtons = [4, 0, 2];      // the button to press first, second, third
    static readonly int[] rightButtons = [1, 4, 0];

    ClickButton butGetItem, butGetItem2, butGetItem3, butUseItem, butYaoGanL, butYaoGanR, boot; ClickButton[] butAnNiuLs, butAnNiuRs;
    SceneObject goItem, goItem2, goItem3, goItemShow; SceneObject[] goYaoGans, goAnNiuHideLs, goAnNiuHideRs; Anim ani0, aniEmpty, aniGoal, aniBoot;

    protected override void Init()
    {
        var kick = new KickLock(this, [butYaoGanL, butYaoGanR], goYaoGans, [butAnNiuLs, butAnNiuRs], [goAnNiuHideLs, goAnNiuHideRs],
            leverTargets, [leftButtons, rightButtons], clue: "Elmaq_11_GameInfo2");
        Pick(1, butGetItem, goItem, Coin);
        Pick(2, butGetItem2, goItem2, SecondCoin);
        Use(0, butUseItem, Lever, Show(goItemShow), Sound("bolt", .5), Play(ani0)).Else(Sound("lock.click"), Replay(aniEmpty));
        Win(10, kick, Sound("ball.kick"), Sound("frog", .3), Sound("cheer", .7), Hide(boot), Meanwhile(Play(aniGoal, Show(butGetItem3))));
        Pick(13, butGetItem3, goItem3, Key);
        On(boot, Sound("ball.kick"), Sound("frog", .5), Replay(aniBoot));      // without the plan, the frog catches the ball
    }
}

sealed class Elmaq_11_1 : RoomPart      // the fan organ, which plays until the player pays it, then shows the team
{
    ClickButton butUseItem; SceneObject aniBGN, stillHorns; Anim ani0;

    protected override void Init()
    {
        var music = Loop("yek11_1_BGM");
        Use(0, butUseItem, Coin, Clue("Elmaq_11_GameInfo0"), Sound("coin.in", .1, .4, .7), Sound("clockwork", 1), Play(ani0,
            Set(() => music.IsOn = false), Hide(aniBGN), Show(stillHorns)));
    }
}

sealed class Elmaq_11_2 : RoomPart      // five footballs in a net, which turn their numbers to the front
{
    public static readonly int[] ballNumbers = [7, 3, 9, 5, 2];

    ClickButton[] OpenBtn; Anim[] turn;

    protected override void Init()
    {
        for (int i = 0; i < turn.Length; i++)
        {
            Step(i, Sound("ball.roll"), Meanwhile(Play(turn[i])), If(() => Did(0, 1, 2, 3, 4), Clue("Elmaq_11_GameInfo1_1")));
            On(OpenBtn[i], Do(i));
        }
    }
}

sealed class Elmaq_11_3 : RoomPart      // the team's locker
{
    ClickButton butGetItem, butGetItem2; SceneObject goItem, goItem2; Anim aniOpen0;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, ThirdCoin);
        Solved(0, Goto[0], Sound("yek20_DaKai"), Play(aniOpen0, Show(butGetItem2)));
        Pick(12, butGetItem2, goItem2, Lever);
    }
}

sealed class Elmaq_11_3_0 : RoomPart    // the locker's lock, a window for each player: the number on his shirt tells which
{
    static readonly int[] lineUp = [3, 5, 1, 4, 2];
    static readonly int[] standing = [2, 4, 0, 3, 1];       // the windows of the players, in the order in which they stand in the organ

    ClickButton[] clickPassword; Anim[] aniClicks;

    protected override void Init() => Win(Wheels(clickPassword, lineUp, clue: "Elmaq_11_GameInfo0", sound: "yek11_AnNiu2").Press(aniClicks).Quiet());
}

sealed class Elmaq_11_4 : RoomPart      // the drinks stall and its till
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[1], Sound("drawer.open"), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, SquareLever);
    }
}

sealed class Elmaq_11_4_0() : _Template_LookTips("Elmaq_11_GameInfo1_2")      // the ice box: magnets on a string, with the patterns of the balls
{
    Anim aniTowel;

    protected override void Init()
    {
        base.Init();
        Unveil(1, aniTowel, "cloth");
    }
}

sealed class Elmaq_11_4_1 : RoomPart    // the till: the numbers of the balls in the order of the magnets, from either end
{
    static readonly int[] magnetRow = [3, 0, 4, 1, 0, 2];       // the ball that each magnet looks like
    static readonly int[] answerValue = [.. magnetRow.Select(ball => Elmaq_11_2.ballNumbers[ball])];

    ClickButton[] clickPassword, clickBack; Anim[] aniClicks;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_11_GameInfo1_1", "Elmaq_11_GameInfo1_2"), Clue("Elmaq_11_GameInfo1")));
        Win(Wheels(clickPassword, answerValue, clue: "Elmaq_11_GameInfo1", sound: "yek11_AnNiu2").Press(aniClicks).Back(clickBack).EitherWay().Quiet());
    }
}

sealed class Elmaq_11_5() : _Template_LookTips("Elmaq_11_GameInfo2")    // the trainer's drawing, with the star on his cap
{
    GetStarsButtonV2 star; Anim aniFlap;

    protected override void Init()
    {
        base.Init();
        Unveil(1, aniFlap, "cloth");
    }
}

sealed class Elmaq_11_6 : RoomPart      // the players' door
{
    ClickButton butUseItem; Anim ani0, aniOpen0, aniRattle;

    protected override void Init()
    {
        Use(0, butUseItem, Key, Sound("key.turn", .4), Sound("iron.slide", 1), Play(ani0), Show(Goto[0])).Else(Sound("door.stuck"), Replay(aniRattle));
        Solved(1, Goto[0], Sound("lock.open"), Sound("door.open", .4), Play(aniOpen0), Done());
    }
}

sealed class Elmaq_11_6_0 : RoomPart    // the door's number board
{
    // The number on each shirt, and its position at first. One step is half the reach of a large turntable.
    // The last row is the solution: the turntables to turn.
    static readonly int[] shirts = [0, 2, 1, 2, 0, 0, 1, 3, 2, 0, 3, 3, 2, 1, 4, 1, 4, 4, 3, 4];
    static readonly int[] shirtX = [2, 4, 4, 2, -1, 1, 1, -1, 5, 7, 7, 5, 1, 5, -2, -2, 8, 8, 2, 4];
    static readonly int[] shirtY = [-1, -1, 1, 1, 2, 2, 4, 4, 2, 2, 4, 4, -2, -2, 1, 5, 1, 5, 5, 5];
    static readonly int[] passIndexs = [1, 6, 0, 7, 1, 5, 11, 1, 0, 6, 5, 0, 10, 2];

    RotateGame_11 rotateGame_11;

    protected override void Init()
    {
        rotateGame_11 = new(this, shirts, passIndexs);
        Host(rotateGame_11);
    }
}
