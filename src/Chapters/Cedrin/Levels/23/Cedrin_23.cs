// Level 23: somebody took a small dragon full of hot air for a balloon, and the gate's key hangs in his basket.
// The player wins a way into the basket, and the dragon flies home.

using static Cedrin_23;

sealed class Cedrin_23 : RoomPart           // the fair, with the dragon bobbing in front of the gate
{
    public const int Ticket = 0, Bell = 1, Jester = 2, Crank = 3, Pictures = 4, Key = 5, Burrs = 6;

    static readonly ToolItem[] Items = Table(Row(Ticket), Row(Bell), Row(Jester), Row(Crank), Row(Pictures), Row(Key), Row(Burrs));

    public static readonly int[] juggled = [1, 0, 2, 5];        // 0 ball, 1 apple, 2 egg, 3 ring, 4 fish, 5 shoe
    public static readonly int[] gloves = [3, 2, 0, 1];         // for each window of the drawer, the number of the jester's hand, from the left
    public static readonly int[] lampRuns = [0, 1, 1, 0, 1];    // the direction of each run of the lamps: 0 left, 1 right

    // The felt animals and their places, from the middle of the board: 0 hare, 1 bear, 2 frog, 3 elephant, 4 hen.
    public static readonly int[] feltKinds = [0, 3, 1, 2, 4, 0, 3, 1, 2, 4];
    public static readonly int[] feltX = [-238, 0, 238, -323, -109, 109, 323, -238, 0, 238];
    public static readonly int[] feltY = [-180, -180, -180, 0, 0, 0, 0, 180, 180, 180];

    // The honeycomb, row by row: 1 a bell, 2 a knot, 3 the jester's start.
    public static readonly int[] comb =
    [
        1, 1, 1, 1, 1,
        1, 1, 1, 1, 2, 1,
        1, 1, 1, 1, 1, 1, 2,
        1, 1, 1, 1, 1, 1, 1, 2,
        1, 1, 1, 1, 3, 1, 1, 1, 2,
        1, 1, 1, 1, 1, 1, 1, 1,
        2, 1, 1, 1, 1, 2, 1,
        1, 2, 1, 1, 1, 1,
        1, 2, 1, 1, 1
    ];

    public const int DragonFreed = 4;
    const int TapsToFall = 3;

    ClickButton OpenBtn1, dragon; NextButton next; Anim aniFly, aniRopes, aniGate, aniWobble, aniFall;
    int taps;

    protected override void Init()
    {
        Loop("crowd.loop", volume: .45);
        Solved(2, Goto[4], Sound("gate.open"), Play(aniGate, Show(next)));
        Step(DragonFreed, Hide(Goto[3], dragon), Sound("dragon.free", .4), Play(aniRopes), Meanwhile(Play(aniFly)));
        Step(5, Hide(OpenBtn1), Sound("wood.drop", 1), Sound("bird", 1.2), Play(aniFall));
        OpenBtn1.clickSnd = "none";
        On(OpenBtn1, Call(() => taps++), If(() => taps < TapsToFall, Sound("wood.creak"), Replay(aniWobble)).Else(Do(5)));
    }
}

sealed class Cedrin_23_0 : RoomPart         // the throwing booth: it opens for a ticket, and its prize is a roll of pictures
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniSlot;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ticket, Sound("shutter", .5), Play(anim0, Show(Goto[0]), Open<Cedrin_23_0_0>())).Else(Sound("wood.knock"), Replay(aniSlot));
        Pick(1, GetMc0, mc0, Pictures);
        Solved(2, Goto[0], Sound("wood.drop", .5), Play(anim1, Show(GetMc0)));
        Pick(3, GetMc1, mc1, Crank);
    }
}

sealed class Cedrin_23_0_0 : RoomPart       // the targets of the booth: ten felt animals, and burrs to throw
{
    ClickButton OpenBtn0; SceneObject burrsIn; Anim aniWants; SmoothShotGame game;

    protected override void Init()
    {
        game = new(this, feltKinds, Loop("tnf_xianyidong", 0));
        Use(0, OpenBtn0, Burrs, Sound("cloth"), Hide(aniWants), Show(burrsIn), Ready(game)).Else(Sound("ui.no"), Replay(aniWants));
        Host(1, game);
    }
}

sealed class Cedrin_23_1 : RoomPart         // the picture cabinet: with crank and pictures it plays a film, then a wooden jester steps out
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1, GetMc2; SceneObject mc0, mc1, mc2; Anim anim0, anim1, anim2, aniSpool, aniAxle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pictures, Sound("gears", .5), Sound("musicbox", .7), Play(anim0, Show(GetMc0))).Else(Sound("wood.tap"), Replay(aniSpool));
        Pick(1, GetMc0, mc0, Jester);
        Use(2, OpenBtn1, Crank, Sound("gears", .3), Play(anim1, Show(OpenBtn0))).Else(Sound("wood.tap"), Replay(aniAxle));
        Pick(4, GetMc1, mc1, Bell);
        Pick(5, GetMc2, mc2, Burrs);
        Solved(6, Goto[0], Sound("drawer.open"), Play(anim2, Show(GetMc2)));
    }
}

sealed class Cedrin_23_1_0 : RoomPart       // the drawer of the cabinet: the things that the four hands juggle
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, juggled, sound: "click"));
}

sealed class Cedrin_23_2 : RoomPart         // the jester in his box, who misses his third bell. His lamps show the way to the star
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; ClickButton[] lamps; SceneObject mc0; Anim anim0, anim1, aniGiggle, aniRun; Anim[] press; GetStarsButtonV2 star;

    protected override void Init()
    {
        Loop("tnf_paomadeng", .4);
        Shown(Clue("Cedrin_23_GameInfo0"));
        Grown(Call(() => aniRun.Time = 0));
        Use(0, OpenBtn0, Bell, Sound("bell", .7), Sound("tnf_xiaochouguaixiao", 1), Play(anim0, Show(mc0, GetMc0)))
            .Else(Sound("tnf_xiaochouguaixiao"), Replay(aniGiggle));
        Pick(1, GetMc0, mc0, Ticket);
        OpenBtn1.clickSnd = "none";
        On(OpenBtn1, Sound("tnf_xiaochouguaixiao"), Replay(aniGiggle));
        foreach (var (i, lamp) in lamps.Index()) On(lamp, Replay(press[i]));
        var row = Keys(lamps, [], lampRuns, sound: "switch").OnlyLast().Wrong(null).WinAfter(.8);
        Win(2, row, Sound("box.open"), Play(anim1, If(() => !StarIsTaken(), Enable(star))));
        Start(If(StarIsTaken, ShowSolved(row), Play(anim1)));       // the star was found in an earlier game, so the medal is open
    }
}

sealed class Cedrin_23_3 : RoomPart         // the basket under the dragon
{
    Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("wood.creak"), Play(anim0, Show(Goto[1])));
}

sealed class Cedrin_23_3_0 : RoomPart       // the board on the basket's door: the wooden jester must ring all bells
{
    ClickButton OpenBtn0; SceneObject hollow; Anim aniHollow; HexagonalChessboardGame game;

    protected override void Init()
    {
        game = new(this, comb);
        Use(0, OpenBtn0, Jester, Sound("piece.put"), Ready(game)).Else(Sound("ui.no"), Replay(aniHollow));
        Host(1, game);
    }
}

sealed class Cedrin_23_3_1 : RoomPart       // inside the basket: the gate's key. Without it, nothing holds the dragon
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Key, UntilLeft(Open<Cedrin_23>(), Do<Cedrin_23>(DragonFreed)));
}

sealed class Cedrin_23_4 : RoomPart         // the lock of the gate
{
    ClickButton OpenBtn0; Anim anim0, aniLock;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("key.turn", .4), Sound("lock.open", 1.1), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLock));
}
