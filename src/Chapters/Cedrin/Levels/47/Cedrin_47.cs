// Level 47: two of the eight winds are still out. One hangs in a net, the other is in a bottle.
// When all eight are in their nests, they breathe out, and the great wheel rolls aside.

using static Cedrin_47;

sealed class Cedrin_47 : RoomPart           // the cave of the winds, with their mother dozing in front of the wheel
{
    public const int Letter = 0, OpenLetter = 1, Wind = 2, Pouch = 3, Key = 4, Crank = 5, Jar = 6, Corkscrew = 7,
        Hook = 9, Pliers = 10, Scissors = 11, Mushroom = 12, Grain = 13, LitJar = 14;
    public static readonly ItemPiece OtherWind = new(Wind, 2);

    static readonly ToolItem[] Items = Table(
        Row(Letter, window: "tool_1"), Row(OpenLetter, info: "item1Show"), Row(Wind, pieces: 2), Row(Pouch, window: "tool_0"),
        Row(Key), Row(Crank), Row(Jar, window: "tool_2"), Row(Corkscrew),
        Row(Wind, pieces: 2), Row(Hook), Row(Pliers), Row(Scissors), Row(Mushroom), Row(Grain), Row(LitJar));

    public static readonly int[] leversUp = [1, 1, 0, 0, 0];                                  // the player won't find this by pulling one lever after the other

    // The pictures on the wall: 0 feather, 1 leaf, 2 ship, 3 pinwheel, 4 bell, 5 umbrella.
    public static readonly int[] frieze = [3, 5, 0, 2, 4, 1, 3, 0, 5, 4, 2, 0, 1, 3];
    public const int kiteAt = 1;                                                            // the place of the kite, in notches from the left end of the rail

    // The pictures in the frame's four windows when its arrow is at the kite.
    public static readonly int[] inWindows = [.. new[] { 0, 2, 3, 5 }.Select(window => frieze[kiteAt + window])];

    public const int LeversSet = 4, DrawerOpened = 12;

    Anim aniRoll, aniSheet, aniCandle; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        // The player needs the letter until both the levers are set and the drawer is open.
        Step(LeversSet, If(() => Did(DrawerOpened), UseUp(OpenLetter)));
        Step(DrawerOpened, If(() => Did(LeversSet), UseUp(OpenLetter)));
        Solved(13, Goto[5],
            Sound("winds.out"), Meanwhile(Replay(aniSheet), Replay(aniCandle)), Sound("stone.slide", 1.5), Sound("gears.big", 1.7),
            Meanwhile(Play(aniRoll, Show(next))));
    }
}

sealed class Cedrin_47_0 : RoomPart         // a green bottle with a fishing hook around its neck, and with the star's wind inside
{
    ClickButton getMc0, openBtn0, openBtn1; SceneObject hook, res0; Anim an0, aniSquash;

    protected override void Init()
    {
        Pick(0, getMc0, hook, Hook);
        Use(1, openBtn0, Corkscrew, Sound("wood.creak", .5), Sound("cork", 1.3), Sound("wind.giggles", 1.7), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniSquash));
        Pick(2, openBtn1, res0, Wind);
    }
}

sealed class Cedrin_47_1 : RoomPart         // a net with the other wind under the ceiling, a pouch on a high nail, and a crank behind a board
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject pouch, crank, caught; Anim an0, an1, anArr, aniPouch, aniPlank; NetLevers game;

    protected override void Init()
    {
        game = new(this, leversUp) { Asks = Asks.Never };
        Use(0, openBtn0, Hook, Sound("metal.drop", .4), Play(an0, Take(Pouch, pouch), Hide(pouch))).Else(Refuse(), Sound("cloth"), Replay(aniPouch));
        Use(1, openBtn1, Pliers, Sound("wood.creak", .2, .7, 1.2, 1.7), Sound("wood.drop", 2.5), Play(anArr, Enable(getMc0)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniPlank));
        Pick(2, getMc0, crank, Crank);
        Host(3, game, Do<Cedrin_47>(LeversSet), Sound("sarn_47wangdiaoluo"), Sound("wind.giggles", .9), Play(an1, Enable(getMc1)));
        Pick(4, getMc1, caught, OtherWind);
    }
}

sealed class Cedrin_47_2 : RoomPart         // the swallow's house, where she sits on a key
{
    ClickButton openBtn0, openBtn1; GetStarsButtonV2 openBtn2; SceneObject res0; Anim an0, an1, aniAxle, aniHungry;

    protected override void Init()
    {
        Use(0, openBtn0, Crank,
            Sound("metal.drop", .1), Sound("gears", .5, 1.1), Sound("bird", 1.9), Play(an0, Show(openBtn1), If(() => !StarIsTaken(), Enable(openBtn2))))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniAxle));
        Use(1, openBtn1, Grain, Sound("wings", .5), Sound("bird", 1.4), Play(an1, Take(Key, res0), Hide(res0))).Else(Sound("bird"), Replay(aniHungry));
    }
}

sealed class Cedrin_47_3 : RoomPart         // the linen chest: a letter, and a mushroom that glows
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject letter, mushroom; Anim an0, aniLid;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("lock.open"), Sound("box.open", .7), Play(an0, Enable(getMc0, getMc1))).Else(Refuse(), Sound("wood.tap"), Replay(aniLid));
        Pick(1, getMc0, letter, Letter);
        Pick(2, getMc1, mushroom, Mushroom);
    }
}

sealed class Cedrin_47_4 : RoomPart         // the wardrobe, and a drawer in it
{
    ClickButton openBtn0, getMc0, getMc1, getMc2, getMc3; SceneObject scissors, jar, pliers, corkscrew; Anim an0, an1;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("cupboard.open"), Play(an0, Enable(getMc0, getMc1, getMc2), Show(Goto[0])));
        Pick(1, getMc0, scissors, Scissors);
        Pick(2, getMc1, jar, Jar);
        Pick(3, getMc2, pliers, Pliers);
        Solved(4, Goto[0], Sound("drawer.open"), Play(an1, Enable(getMc3)));
        Pick(5, getMc3, corkscrew, Corkscrew);
    }
}

sealed class Cedrin_47_4_0 : RoomPart       // the four bright windows on the drawer
{
    ClickButton[] btnArr;

    protected override void Init() =>
        Win(Wheels(btnArr, inWindows, clue: "Cedrin_47_GameInfo4", sound: "click").Quiet(), Do<Cedrin_47>(DrawerOpened));
}

sealed class Cedrin_47_5 : RoomPart         // the wheel, with two empty nests
{
    static readonly int[] asTheyLie = [4, 7, 1, 2, 3, 0, 5, 6];

    ClickButton openBtn0; Anim aniLack; Lev47TurnRoatMathGame game;

    protected override void Init()
    {
        game = new(this, asTheyLie) { MovesBeforeReady = true };
        Use(0, openBtn0, Wind, Sound("wind.giggles"), Ready(game)).Else(Sound("cloth"), Replay(aniLack));
        Host(game);
    }
}

sealed class Cedrin_47_6 : RoomPart         // a frieze, and a frame that throws four bright windows onto it
{
    const float Notch = 7.5f, Between = 80;
    const int Notches = 9, Middle = 4;

    ClickButton openBtn0, turnBtn; SceneObject res1, res2, res3; Anim an0, aniHollow;    // res1: the frame, res2: its windows, res3: the jar in it

    protected override void Init()
    {
        var frame = Dials([turnBtn], Notches, [kiteAt], start: [Middle], sound: "sarn_chilun0").Step(Notch).Tick(Notch).Look(Turn).When(() => Did(0)).Quiet();
        Use(0, openBtn0, LitJar, Sound("glass.clink"), Sound("shine", .3), Show(res2, res3), Call(frame.Judge))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniHollow));
        Win(1, frame,
            Clue("Cedrin_47_GameInfo3"), If(() => CheckGameInfo("Cedrin_47_GameInfo0"), Clue("Cedrin_47_GameInfo4")), Sound("lock.open"), Meanwhile(Play(an0)));
    }

    void Turn(int dial, float angle)
    {
        turnBtn.Rotation = angle - Middle * Notch;
        res1.Position = res1.Home with { X = res1.Home.X + turnBtn.Rotation / Notch * Between };
        res2.Position = res2.Home with { X = res1.Position.X };
    }
}

sealed class Cedrin_47_tool_0 : RoomPart    // the pouch, which is sewn shut
{
    ClickButton openBtn0; SceneObject grain; Anim an0, aniPouch;

    protected override void Init() =>
        Use(0, openBtn0, Scissors, UseUp(Pouch), Sound("scissors", .3, .7), Sound("sand", 1.3), Play(an0, Take(Grain, grain), Close()))
            .Else(Refuse(), Sound("cloth"), Replay(aniPouch));
}

sealed class Cedrin_47_tool_1 : RoomPart    // the mother's letter about the places where her children hide
{
    ClickButton openBtn0; SceneObject sheet; Anim an0;

    protected override void Init() =>
        Press(0, openBtn0,
            UseUp(Letter), Clue("Cedrin_47_GameInfo0"), Clue("Cedrin_47_GameInfo1"), Clue("Cedrin_47_GameInfo2"),
            If(() => CheckGameInfo("Cedrin_47_GameInfo3"), Clue("Cedrin_47_GameInfo4")),
            Sound("paper.put", .2, .9), Play(an0, Take(OpenLetter, sheet), Close()));
}

sealed class Cedrin_47_tool_2 : RoomPart    // an empty jar
{
    ClickButton openBtn0; SceneObject res0; Anim an0, aniJar;

    protected override void Init() =>
        Use(0, openBtn0, Mushroom, UseUp(Jar), Sound("glass.clink", .9), Sound("shine", 1.1), Play(an0, Take(LitJar, res0), Close()))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniJar));
}
