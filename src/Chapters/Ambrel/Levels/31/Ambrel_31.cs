// Level 31: moles have a funfair under the lawn. The player finds both halves of a ball and rolls it down the alley, where it hits four pins.
// Their order is the code for the lamps of the round gate.

using static Ambrel_31;
using static Ambrel_31_5;

sealed class Ambrel_31 : RoomPart           // the alley under the lawn
{
    public const int Head = 0, Handle = 1, Hammer = 2, Coin = 3, Ball = 5, Lever = 7, Paints = 8, Card = 9;
    public static readonly ItemPiece OtherCoin = new(Coin, 2), OtherBall = new(Ball, 2);

    static readonly ToolItem[] Items = Table(
        Row(Head), Row(Handle, window: "tool_1"), Row(Hammer), Row(Coin, pieces: 2), Row(Coin, pieces: 2), Row(Ball, pieces: 2), Row(Ball, pieces: 2),
        Row(Lever), Row(Paints, window: "tool_2"), Row(Card, info: "item9Info"));

    public static readonly int[] guests = [4, 1, 3];            // what the three guests in the locker's windows wear
    public static readonly int[] paws = [1, 3, 2, 0, 3, 1];     // quarter turns that point each paw to where a worm peeps in
    public static readonly int[] track = [7, 6, 1, 0];          // the pins that the ball hits, in order
    public static readonly int[] brushes = [4, 2, 0, 5, 3, 1];  // the brushes as they lie at first, from the left

    public const int GateOpened = 9;

    Anim an0; NextButton next;

    protected override void Init() => Step(GateOpened, Hide(Goto[7]), Sound("stone.slide", .3), Sound("laugh.child", 2.2), Play(an0, Show(next)));
}

sealed class Ambrel_31_0 : RoomPart         // a bag of sweets on a bench
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Coin);
}

sealed class Ambrel_31_1 : RoomPart         // a poster, held up by the handle of a hammer
{
    ClickButton getMc0; SceneObject mc0; Anim aniPoster;

    protected override void Init() => Pick(0, getMc0, mc0, Handle, Clue("Ambrel_31_GameInfo2"), Sound("page", .4), Play(aniPoster));
}

sealed class Ambrel_31_2 : RoomPart         // the locker
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim doorOpen;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Head);
        Pick(1, getMc1, mc1, Ball);
        Solved(3, Goto[0], Sound("tnf_OpenBox"), Play(doorOpen, Enable(getMc0, getMc1)));
    }
}

sealed class Ambrel_31_2_0 : RoomPart       // the three windows of the locker
{
    ClickButton[] allButtonArr;

    protected override void Init() => Win(0, Wheels(allButtonArr, guests, sound: "switch").Quiet());
}

sealed class Ambrel_31_tool_1 : RoomPart    // a handle without its hammer head
{
    ClickButton GetMc0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, GetMc0, Head, UseUp(Handle), Sound("wood.knock", .6), Play(anim0, Take(Hammer, whole), Close())).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Ambrel_31_3 : RoomPart         // the larder
{
    ClickButton OpenBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim ani0, ani1, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Lever);
        Pick(1, getMc1, mc1, OtherCoin);
        Use(2, OpenBtn0, Hammer, Sound("wood.knock", .15, .5), Sound("nut.cracks", .8), Play(ani0, Enable(getMc0))).Else(Sound("wood.knock"), Replay(aniLack));
        Solved(3, Goto[0], Sound("tnf_MoveTheStoneNew"), Play(ani1, Enable(getMc1)));
    }
}

sealed class Ambrel_31_3_0 : RoomPart       // six paws on a round stone
{
    ClickButton[] stonePaws;

    protected override void Init() =>
        Win(0, Dials(stonePaws, positions: 4, paws, clue: "Ambrel_31_GameInfo3", sound: "tnf_BowlingBottleMove").Quiet().WinAfter(.3), UseUp(Card));
}

sealed class Ambrel_31_4 : RoomPart         // the sweets machine, whose drums always stop at the paint box
{
    ClickButton getMc0; SceneObject mc0, pullRod; Anim ani0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Paints);
        Solved(1, Goto[0], Show(pullRod), Sound("tnf_laohuji3"), Sound("drawer.open", 2), Play(ani0, Enable(getMc0)));
    }
}

sealed class Ambrel_31_4_0 : RoomPart       // the hole for the machine's lever
{
    ClickButton getMc0; Anim ani0, aniLack;

    protected override void Init() =>
        Use(0, getMc0, Lever, Sound("piece.snap", .6), Sound("iron.slide", 1), Play(ani0)).Else(Sound("iron.knock"), Replay(aniLack));
}

sealed class Ambrel_31_tool_2 : RoomPart    // six brushes, with one worm painted across all their handles
{
    SceneObject card; MobileGames game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Clue("Ambrel_31_GameInfo3"), UseUp(Paints), Show(card), After(2, Take(Card, card), Close()));
    }
}

sealed class Ambrel_31_5 : RoomPart         // the helmet game
{
    public const int CoinPaid = 0, MolesHit = 1;

    protected override void Init()
    {
        Step(CoinPaid, Hide(Goto[0]), Show(Goto[1]));
        Step(MolesHit, Hide(Goto[1]), Show(Goto[2]));
    }
}

sealed class Ambrel_31_5_0 : RoomPart       // the slot, which takes a whole coin
{
    ClickButton OpenBtn0; Anim animator0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Coin, Sound("tnf_toubi", .9), Do<Ambrel_31_5>(CoinPaid), Play(animator0, Open<Ambrel_31_5_1>()))
            .Else(Sound("iron.knock"), Replay(aniLack));
}

sealed class Ambrel_31_5_1 : RoomPart       // moles with pots on their heads
{
    WhackAMole game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Do<Ambrel_31_5>(MolesHit), After(1, Open<Ambrel_31_5_2>()));
        Hidden(Call(game.Stop));
    }
}

sealed class Ambrel_31_5_2 : RoomPart       // the prize
{
    ClickButton GetMc0; SceneObject mc0; Anim ani0;

    protected override void Init()
    {
        Effect[] rolls = [Disable(GetMc0), Sound("ball.roll"), Meanwhile(Play(ani0, Enable(GetMc0)))];
        Grown(If(() => Did(1) && !Did(0), rolls));       // the ball rolls out again at each visit until the player takes it
        FirstSeen(1, rolls);
        Pick(0, GetMc0, mc0, OtherBall);
    }
}

sealed class Ambrel_31_6 : RoomPart         // the start of the alley, with a dent as round as the ball
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Ball, Clue("Ambrel_31_GameInfo1"), Sound("piece.snap", .4), Sound("tnf_bowling", .9), Sound("pin.slide", 2.4, 3.2, 3.9), Play(anim0))
            .Else(Sound("dig"), Replay(aniLack));
}

sealed class Ambrel_31_7 : _Template_EmptyRoom;     // the round gate

sealed class Ambrel_31_7_0 : RoomPart       // the gate's nine lamps, arranged like the pins
{
    ClickButton[] allButtonArr; Anim[] lit; Anim aniWrong, aniLeaves;

    protected override void Init() =>
        Win(0, Keys(allButtonArr, [], track, clue: "Ambrel_31_GameInfo1", sound: "tnf_Key")
            .Opens(lit).MayDrop().Wrong(aniWrong, "tnf_shibai").JudgeAfter(.4).Quiet("tnf_guoguan"),
            Play(aniLeaves, Open<Ambrel_31>(), Do<Ambrel_31>(GateOpened)));
}
