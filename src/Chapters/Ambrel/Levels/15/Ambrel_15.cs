// Level 15: everybody has gone home, but a lost glove still clings to the door. A pocket lamp shows the number for the suitcase, and inside is a feather.
// When the feather tickles it, the glove lets go.

using static Ambrel_15;

sealed class Ambrel_15 : RoomPart            // the cloakroom of the dolls' kindergarten
{
    public const int Button = 0, Coin = 1, Glass = 2, Bulb = 3, Battery = 4, Feather = 5, Puppets = 6;
    public static readonly ItemPiece OtherPuppet = new(Puppets, 2);

    static readonly ToolItem[] Items = Table(
        Row(Button), Row(Coin), Row(Glass), Row(Bulb), Row(Battery), Row(Feather), Row(Puppets, pieces: 2), Row(Puppets, pieces: 2));

    public static readonly int[] buttons = [2, 1, 3, 0];         // the button above each wheel: 0 round, 1 square, 2 heart, 3 star
    public static readonly int[] stitches = [9, 3, 4, 6];        // stitches round the button of each wheel
    public static readonly int[] onCloth = [2, 3, 1, 0];         // the order of these buttons on the wall cloth

    Anim animator; NextButton next;

    protected override void Init()
    {
        Solved(7, Goto[7],
            Sound("cloth", .2, .7, 1.2), Sound("openDoorSnd", 2.2), Sound("jump", 3.3), Sound("land", 4.8), Meanwhile(Play(animator, Show(next))));
        Grown(If(() => Did(7), Sound("openDoorSnd")));      // a player who enters the level again hears that the door is open
    }
}

sealed class Ambrel_15_0 : RoomPart          // the lunch tin, which has a button for a lock
{
    ClickButton GetMc0, OpenBtn0, GetMc1, GetMc2; SceneObject coin, battery, puppet; Anim an0, aniLack;

    protected override void Init()
    {
        Pick(0, GetMc0, coin, Coin);
        Use(1, OpenBtn0, Button, Sound("piece.snap", .5), Sound("can.open", .8), Play(an0, Enable(GetMc1, GetMc2)))
            .Else(Refuse(), Sound("tin.tap"), Replay(aniLack));
        Pick(2, GetMc1, battery, Battery);
        Pick(3, GetMc2, puppet, OtherPuppet);
    }
}

sealed class Ambrel_15_1 : RoomPart          // the purse, which snaps at empty hands
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject bulb, button; Anim an1, aniSnap;

    protected override void Init()
    {
        Use(0, OpenBtn0, Coin, Sound("coin.in", .7), Sound("chew", 1.1), Play(an1, Enable(GetMc0, GetMc1)))
            .Else(Refuse(), If(() => !aniSnap.IsPlaying, Sound("purse.snaps"), Replay(aniSnap)));
        Pick(1, GetMc0, bulb, Bulb);
        Pick(2, GetMc1, button, Button);
    }
}

sealed class Ambrel_15_2 : RoomPart          // the boot, where a finger puppet lives
{
    ClickButton OpenBtn0; SceneObject res0;

    protected override void Init() => Pick(0, OpenBtn0, res0, Puppets);
}

sealed class Ambrel_15_3 : RoomPart          // a bag shown from behind, with a patch on its front
{
    Anim aniTurn;

    protected override void Init()
    {
        Unveil(1, aniTurn, "cloth");
        Shown(Clue("Ambrel_15_GameInfo0"), If(() => CheckGameInfo("Ambrel_15_GameInfo1"), Clue("Ambrel_15_GameInfo2")));
    }
}

sealed class Ambrel_15_4 : RoomPart          // a doll's suitcase
{
    ClickButton GetMc0; SceneObject feather; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(GetMc0)));
        Pick(1, GetMc0, feather, Feather);
    }
}

sealed class Ambrel_15_4_0 : RoomPart        // the four wheels of the suitcase
{
    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() =>
        Win(DigitWheels(btnArr, strips, height: 150, stitches, clue: "Ambrel_15_GameInfo2", sound: "sarn_chilun0").Quiet().WinAfter(.3));
}

sealed class Ambrel_15_5 : RoomPart          // the pocket lamp lacks three things, and the player can add them in any order
{
    ClickButton OpenBtn0; Anim an0, an1, an2, an3, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Glass, Sound("glass.slide", .3), Play(an0, If(() => Did(1, 2), Do(3)))).Else(Refuse(), Sound("switch"), Replay(aniLack));
        Use(1, OpenBtn0, Bulb, Sound("screw", .3), Play(an1, If(() => Did(0, 2), Do(3))));
        Use(2, OpenBtn0, Battery, Sound("piece.snap", .6), Play(an2, If(() => Did(0, 1), Do(3))));
        Step(3,
            Hide(OpenBtn0), Clue("Ambrel_15_GameInfo1"), If(() => CheckGameInfo("Ambrel_15_GameInfo0"), Clue("Ambrel_15_GameInfo2")), Sound("sarn_mofa2"),
            Play(an3));
    }
}

sealed class Ambrel_15_6 : RoomPart          // finger puppets on steps
{
    public static readonly int[] bare = [1, 4];  // the steps of the two puppets that are missing at first

    ClickButton OpenBtn0, GetMc0, helpBtn, helpImg; ClickButton[] itemArr; SceneObject glass; Anim res0, aniLack; MatchFaceGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, OpenBtn0, Puppets, Sound("piece.put", 0, .2), Show(itemArr[3], itemArr[5]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("cloth", .1), Play(res0, Show(GetMc0)));
        Pick(2, GetMc0, glass, Glass);
    }
}

sealed class Ambrel_15_7 : RoomPart          // the glove
{
    ClickButton OpenBtn0, helpBtn, helpImg; Anim an0, aniShut; SeaStarGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, OpenBtn0, Feather, Sound("glove.tickled", .4), Play(an0, Ready(game))).Else(Refuse(), Sound("glove.clings"), Replay(aniShut));
        Host(game);
    }
}
