// Level 09: the king's beard has grown over the door, and nobody may cut it. The way to the golden comb is written under the soot of his wash basin.

using static Cedrin_9;

sealed class Cedrin_9 : RoomPart            // the royal barber's shop: the king sleeps, but his beard keeps growing
{
    public const int Scissors = 0, Piece = 1, Hammer = 2, Pliers = 3, Card = 4, Handle = 5, PaperClip = 6, Comb = 7;
    public static readonly ItemPiece Collar = new(Piece, 1), OtherCollar = new(Piece, 2);

    static readonly ToolItem[] Items = Table(
        Row(Scissors), Row(Piece, pieces: 2), Row(Piece, pieces: 2), Row(Hammer), Row(Pliers),
        Row(Card, info: "GameInfo1"), Row(Handle), Row(PaperClip), Row(Comb));

    Anim anim0_Mirror, anim1_Door, aniKing; NextButton Next0; ClickButton OpenBtn0_ShowStarEffect, awake; GetStarsButtonV2 getStars;

    protected override void Init()
    {
        Solved(11, Goto[7], Sound("door.big", .5), Sound("king.wakes", 2.4), Sound("birds.away", 2.6), Meanwhile(Play(anim1_Door, Show(Next0))));
        Press(13, OpenBtn0_ShowStarEffect, If(() => !StarIsTaken(), Sound("pvr_mofa")), Play(anim0_Mirror), Enable(getStars));
        Answers(awake, aniKing, "laugh.old");
    }
}

sealed class Cedrin_9_0 : RoomPart          // the box under the king's chair, bound with wire
{
    ClickButton GetMc0_Scissors, OpenBtn1_UsePliers, GetMc1_TipCard; SceneObject mc0_Scissors, mc1_TipCard; Anim anim0, aniWire;

    protected override void Init()
    {
        Pick(0, GetMc0_Scissors, mc0_Scissors, Scissors);
        Use(1, OpenBtn1_UsePliers, Pliers, Sound("wire.cut", .5, .9), Sound("box.open", 1.5), Play(anim0, Show(GetMc1_TipCard)))
            .Else(Sound("chain.link"), Replay(aniWire));
        Pick(2, GetMc1_TipCard, mc1_TipCard, Card, Clue("Cedrin_9_GameInfo1"));
    }
}

sealed class Cedrin_9_1 : RoomPart          // a rolled towel with a ribbon, and something inside
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniBow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("scissors", .5), Sound("cloth", 1.2), Play(anim0, Show(GetMc0))).Else(Sound("cloth"), Replay(aniBow));
        Pick(1, GetMc0, mc0, Collar);
    }
}

sealed class Cedrin_9_2 : RoomPart          // the dressing table
{
    ClickButton GetMc0_PaperClip, GetMc1_Puzzle; SceneObject mc0, mc1_Puzzle; Anim aniDrawer;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(aniDrawer, Show(GetMc0_PaperClip)));
        Pick(1, GetMc0_PaperClip, mc0, PaperClip);
        Pick(2, GetMc1_Puzzle, mc1_Puzzle, OtherCollar);
    }
}

sealed class Cedrin_9_2_0 : RoomPart        // the drawer of the dressing table: four blossoms, each with one long petal
{
    static readonly int[] longPetals = [3, 8, 1, 6];        // counted clockwise from the top petal

    ClickButton[] clickBtn;

    protected override void Init() => Win(0, Dials(clickBtn, positions: 10, longPetals, clue: "Cedrin_9_GameInfo0", sound: "sarn_chilun0").WinAfter(.3));
}

sealed class Cedrin_9_3 : RoomPart          // the cabinet: a pane of sugar, a door with curlers, six flacons and a flap below them
{
    static readonly int[] flaconsAtFirst = [0, 2, 5, 3, 1, 4], flacons = [4, 0, 3, 1, 5, 2];    // the place of each flacon, in two rows of three

    ClickButton OpenBtn0_UseHammer, GetMc0_Faucet; ClickButton[] ballBtns; SceneObject mc0_Faucet;
    Anim anim0_UseHammer, anim1_OpenCabinet, anim2_DarkGrid, aniPane; Anim[] lifts;

    protected override void Init()
    {
        Use(0, OpenBtn0_UseHammer, Hammer, Sound("glass.break", .6), Sound("sand", .9), Play(anim0_UseHammer, Show(Goto[0])))
            .Else(Sound("glass.tap"), Replay(aniPane));
        Solved(1, Goto[0], Finish(1, actions: 1), Sound("pvr_shugui"), Play(anim1_OpenCabinet));      // the card is useless until the cabinet is open
        Win(2, Swap(ballBtns, flaconsAtFirst, flacons, clue: "Cedrin_9_GameInfo1", sound: "glass.clink").Lift(lifts),
            Finish(1), UseUp(Card), Sound("pvr_dakaixiangzi"), Play(anim2_DarkGrid, Show(GetMc0_Faucet)));
        Pick(3, GetMc0_Faucet, mc0_Faucet, Handle);
    }
}

sealed class Cedrin_9_3_0 : RoomPart        // the curlers on the door of the cabinet
{
    static readonly int[] curlers = [5, 0, 9, 12, 1, 2, 3, 4, 6, 7, 8, 13];     // the place of each curler at the start
    static readonly int[] rings = [0, 5, 10, 13];                               // the places where the first four curlers belong

    Room9TowerOfHanoi game;

    protected override void Init()
    {
        game = new(this, new(curlers, rings));
        Host(0, game);
    }
}

sealed class Cedrin_9_4 : RoomPart          // the portrait of the king as a boy, without his collar
{
    static readonly int[] tilesAtFirst = [8, 10, 5, 4, 2, 0, 3, 9, 1, 7, 11, 6];        // the place of each tile, in three rows of four
    static readonly int[] collar = [9, 10];

    ClickButton openBtn0, getMc0; SceneObject mc0_Hammer, mc1_Pliers; Anim anim0, aniPieces, aniGaps; Room9PuzzleGame game;

    protected override void Init()
    {
        game = new(this, tilesAtFirst);
        SceneObject[] missing = [.. collar.Select(tile => game.btns[tile])];
        Use(0, openBtn0, Piece, Sound("piece.put", .5, .8), Play(aniPieces, Hide(aniPieces), Show(missing), Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniGaps));
        Host(1, game, Sound("pvr_youhuadong"), Play(anim0, Show(getMc0)));
        Pick(2, getMc0, mc0_Hammer, Hammer, Take(Pliers, mc1_Pliers), Hide(mc1_Pliers));
    }
}

sealed class Cedrin_9_5 : RoomPart          // the wash basin: handle, soap, water, cloth, and four blossoms under the soot
{
    ClickButton OpenBtn0_UseFaucetHandle, OpenBtn1_UseDetergent, OpenBtn2_OpenFaucet, OpenBtn3_Rag;
    Anim anim0_UseFaucetHandle, anim1_UseDetergent, anim2_OpenFaucet, anim3_Rag, aniPin;

    protected override void Init()
    {
        var water = Loop("pvr_liushuisheng", 0);
        Use(0, OpenBtn0_UseFaucetHandle, Handle, Sound("screw", .6), Play(anim0_UseFaucetHandle, Show(OpenBtn1_UseDetergent)))
            .Else(Sound("iron.knock"), Replay(aniPin));
        Press(1, OpenBtn1_UseDetergent,
            Hide(OpenBtn1_UseDetergent), Sound("pvr_daoruxijieji", .5), Sound("bubbles", 1.1), Play(anim1_UseDetergent, Show(OpenBtn2_OpenFaucet)));
        Press(2, OpenBtn2_OpenFaucet,
            Hide(OpenBtn2_OpenFaucet), Sound("pvr_shuilongtoukaiqi"), Volume(water, 1, seconds: .6), Play(anim2_OpenFaucet, Show(OpenBtn3_Rag)));
        Press(3, OpenBtn3_Rag,
            Hide(OpenBtn3_Rag), Clue("Cedrin_9_GameInfo0"), Sound("pvr_shuilongtoukaiqi"), Volume(water, 0, seconds: .6), Sound("pvr_shiyongmabu", .6, 1.3, 2),
            Play(anim3_Rag));
    }
}

sealed class Cedrin_9_6 : RoomPart          // the jewel box: a hook opens its lock
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLock;

    protected override void Init()
    {
        Use(0, OpenBtn0, PaperClip, Sound("key.turn", .6), Sound("box.open", 1.2), Sound("shine", 1.6), Play(anim0, Show(GetMc0)))
            .Else(Sound("lock.click"), Replay(aniLock));
        Pick(1, GetMc0, mc0, Comb);
    }
}

sealed class Cedrin_9_7 : RoomPart          // the beard over the door, where scissors are forbidden
{
    ClickButton OpenBtn0; Anim anim0, aniTickled;

    protected override void Init() =>
        Use(0, OpenBtn0, Comb, Sound("brush", .4, 1.1, 1.8), Sound("beard.harp", .6), Play(anim0)).Else(Sound("laugh.old"), Replay(aniTickled));
}
