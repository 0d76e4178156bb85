// Level 14: the king of a board game shakes his head at everything but his crown, which is behind eleven flaps.
// With his crown on, he laughs until a golden die falls out of his beard, and the die opens the goal.

using static Ambrel_14;

sealed class Ambrel_14 : RoomPart           // the board: the king in his forest, and a goal at the end of the path
{
    public const int Snapshot = 0, GoldenDie = 1, Magnet = 2, Pawns = 3, Crown = 4;
    public static readonly ItemPiece OtherPawn = new(Pawns, 2);

    static readonly ToolItem[] Items = Table(
        Row(Snapshot, info: "item0Show"), Row(GoldenDie), Row(Magnet), Row(Pawns, pieces: 2), Row(Crown), Row(Pawns, pieces: 2));

    public static readonly int[] dots = [2, 4, 5, 4];                                           // dots on the four dice, less one
    public static readonly int[] lids = [1, 0, 1, 1, 0, 0, 0, 1, 0, 1, 1];                      // 1 for each flap that is up, in rows of three, four and four
    public static readonly int[] spotx = [-262, 0, 262, -210, -70, 70, 210, -210, -70, 70, 210];
    public static readonly int[] spoty = [-270, -286, -270, -80, -80, -80, -80, 56, 56, 56, 56];

    ClickButton openBtn0, getMc0; SceneObject die; Anim an0, res0, goto5Res0; NextButton next;

    protected override void Init()
    {
        Solved(3, Goto[5], Sound("openDoorSnd"), Sound("goal.fanfare", .7), Meanwhile(Play(goto5Res0, Show(next))));
        Use(4, openBtn0, Crown, Sound("sarn_laorenxiao", .8, 2), Sound("cardboard.shakes", 1), Sound("dice.falls", 2.2), Play(res0, Show(getMc0)))
            .Else(Refuse(), If(() => !an0.IsPlaying, Sound("king.refuses"), Replay(an0)));
        Pick(5, getMc0, die, GoldenDie);
    }
}

sealed class Ambrel_14_0 : RoomPart         // four giant dice, half hidden by a cardboard hedge. Their upper halves are enough to tell the numbers
{
    Anim aniHedge;

    protected override void Init()
    {
        Shown(Clue("Ambrel_14_GameInfo0"));
        Unveil(0, aniHedge, "cardboard.bends");
    }
}

sealed class Ambrel_14_1 : RoomPart         // the box of dice: a magnet on its lid, a pawn in its drawer
{
    ClickButton getMc0, getMc1; SceneObject magnet, pawn; Anim res0;

    protected override void Init()
    {
        Pick(0, getMc0, magnet, Magnet);
        Solved(1, Goto[0], Sound("sarn_chouti"), Play(res0, Show(getMc1)));
        Pick(2, getMc1, pawn, Pawns);
    }
}

sealed class Ambrel_14_1_0 : RoomPart       // the lock of the drawer: four dice
{
    ClickButton[] wheel;

    protected override void Init() => Win(Wheels(wheel, dots, clue: "Ambrel_14_GameInfo0", sound: "die.turns").Quiet());
}

sealed class Ambrel_14_2 : RoomPart         // the hourglass: an iron foot sticks out of its sand
{
    ClickButton openBtn0, getMc0; SceneObject pawn; Anim an0, aniFoot;

    protected override void Init()
    {
        Use(0, openBtn0, Magnet, Sound("coin", .9), Sound("sand", 1.1), Sound("wood.tap", 2.3), Play(an0, Show(getMc0)))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniFoot));
        Pick(1, getMc0, pawn, OtherPawn);
    }
}

sealed class Ambrel_14_3 : RoomPart         // the chest under the little board
{
    ClickButton getMc0; SceneObject photo; Anim res2;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(res2, Show(getMc0)));
        Pick(2, getMc0, photo, Snapshot, Clue("Ambrel_14_GameInfo1"));
    }
}

sealed class Ambrel_14_3_0 : RoomPart       // the little board: the crowned pawn must slide to the crown, past two others
{
    ClickButton helpBtn, helpImg, openBtn0; ClickButton[] items; Anim aniRings, aniWin; TestPlayCollidingBallGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Pawns, Sound("wood.tap", 0, .2), Show(items[1], items[2]), Ready(game)).Else(Sound("wood.tap"), Replay(aniRings));
        Host(1, game, Play(aniWin));
    }
}

sealed class Ambrel_14_4 : RoomPart         // a crown-shaped frame with eleven flaps
{
    ClickButton getMc0; ClickButton[] btnArr; SceneObject crown; Anim res1;

    protected override void Init()
    {
        Win(0, Wheels(btnArr, lids, clue: "Ambrel_14_GameInfo1", sound: "wood.flap").Shuts("box.close").Quiet(),
            UseUp(Snapshot), Sound("sarn_openBoxSnd"), Play(res1, Show(getMc0)));
        Pick(1, getMc0, crown, Crown);
    }
}

sealed class Ambrel_14_5 : RoomPart         // the goal, with a die missing
{
    ClickButton openBtn0; Anim an0, aniHollow;

    protected override void Init() =>
        Use(0, openBtn0, GoldenDie, Sound("piece.put", .8), Sound("unlock", 1.3), Play(an0)).Else(Refuse(), Sound("cardboard.bends"), Replay(aniHollow));
}
