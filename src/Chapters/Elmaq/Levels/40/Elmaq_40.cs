// Level 40: four chessmen open a board, and the medicine inside cures the station master's hiccups. He thanks the player with the key to the train.

using static Elmaq_40;

sealed class Elmaq_40 : RoomPart
{
    public const int Chessman = 0, Wagon = 4, Ticket = 6, Book = 7, SecondHand = 9, Key = 10, Medicine = 11;
    public static readonly ItemPiece CaseMan = new(Chessman, 2), DrawerMan = new(Chessman, 3), CabinetMan = new(Chessman, 4),
        DrawerWagon = new(Wagon, 2), CabinetBook = new(Book, 2);

    static readonly ToolItem[] Items = Table(
        Row(Chessman, pieces: 4), Row(Chessman, pieces: 4), Row(Chessman, pieces: 4), Row(Chessman, pieces: 4), Row(Wagon, pieces: 2), Row(Wagon, pieces: 2),
        Row(Ticket, info: "item6Show"), Row(Book, pieces: 2), Row(Book, pieces: 2), Row(SecondHand), Row(Key), Row(Medicine));

    Anim anim0; NextButton next;

    protected override void Init() => Solved(14, Goto[8], Sound("curtain"), Play(anim0, Show(next)));
}

sealed class Elmaq_40_0 : RoomPart      // the shelf corner, with a vase that has four sides, and six books that are a door
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject Mc0, Mc1; SceneObject[] huaping; Anim anim0, anim1;
    int number;                         // the side of the vase that faces the player

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Chessman);
        Step(1, side => huaping.Only(number = side));
        On(OpenBtn0, Sound("clay.slide"), Replay(anim0), If(() => number == huaping.Length - 2, Clue("Elmaq_40_GameInfo1"), Finish(1)),
            After(.3, Do(1, () => (number + 1) % huaping.Length)));
        Solved(4, Goto[0], Sound("wood.creak"), Play(anim1, Enable(GetMc1)));
        Pick(2, GetMc1, Mc1, Wagon);
    }
}

sealed class Elmaq_40_0_0 : RoomPart    // the books, with a train across their spines
{
    static readonly int[] bookPlaces = [3, 0, 4, 1, 5, 2];      // the place of each book at first

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject book1, book2; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Book, Sound("wisk_40_huanshu", .9), Play(anim0, Show(book1, book2), Hide(anim0)));
        Win(1, Swap(baseButtons, bookPlaces, [0, 1, 2, 3, 4, 5], sound: "wisk_40_huanshu").Quiet());
    }
}

sealed class Elmaq_40_1 : RoomPart      // the travelling case
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;
    GetStarsButtonV2 star;              // in the pocket of its lid

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, CaseMan);
        Pick(1, GetMc1, Mc1, Ticket, Clue("Elmaq_40_GameInfo4"));
        Solved(3, Goto[0], Sound("latch"), Sound("box.open", .4), Play(anim0, Enable(GetMc0, GetMc1, star)));
    }
}

sealed class Elmaq_40_1_0 : RoomPart    // the case's lock: four hens, which can be told apart by their diamonds, as on the vase
{
    static readonly int[] caseHens = [1, 0, 3, 2];      // up, right, down, left
    static readonly int[] vaseHens = [3, 2, 0, 1];      // for the drawings: the vase shows the hens in a different order, with their diamonds

    ClickButton[] xuanniu;

    protected override void Init() =>
        Win(0, Dials(xuanniu, positions: 4, caseHens, start: [0, 2, 0, 0], clue: "Elmaq_40_GameInfo1", sound: "wisk_40_mima").Quiet());
}

sealed class Elmaq_40_2 : RoomPart      // the newspaper table, with a book and a paper ball
{
    ClickButton GetMc0, OpenBtn0, OpenBtn1; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Book);
        On(OpenBtn0, Clue("Elmaq_40_GameInfo6"), Finish(1), Hide(OpenBtn0), Sound("paper.put"), Play(anim0, Show(OpenBtn1)),
            UntilLeft(Set(() => anim0.Time = 0), Hide(OpenBtn1), Show(OpenBtn0)));
        On(OpenBtn1, Sound("paper.put"), Hide(OpenBtn1), PutBack(anim0, Show(OpenBtn0)));
        Unsaved(anim0, OpenBtn0, OpenBtn1);
    }
}

sealed class Elmaq_40_2_0() : _Template_LookTips("Elmaq_40_GameInfo5");      // the tear-off calendar

sealed class Elmaq_40_3 : RoomPart      // the station clock, which must show the hour of today's animal
{
    static readonly int[] clockTime = [7, 4];           // the short hand, the long one
    const int today = 2;                                // the animal with a ring around it

    public bool IsSet => Did(0);

    ClickButton GetMc0; ClickButton[] baseButtons; SceneObject Mc0; Anim anim0;
    readonly float[] angles = new float[2];

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_40_GameInfo4", "Elmaq_40_GameInfo5"), Clue("Elmaq_40_GameInfo2")));
        Win(0, Dials(baseButtons, positions: 12, clockTime, start: [10, 9], clue: "Elmaq_40_GameInfo2", sound: "wisk_40_zhizhen").Look(Point).Quiet(),
            If(() => Other<Elmaq_40_5>().IsOpen, UseUp(Ticket)), Sound("spring", .3), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, SecondHand);
    }

    /// <summary>As in any clock, the short hand moves on a little with the long one.</summary>
    void Point(int hand, float angle)
    {
        angles[hand] = angle;
        baseButtons[0].Rotation = angles[0] + QVTool.Math.StandardValue(angles[1], 0, 360) / 12;
        baseButtons[1].Rotation = angles[1];
    }
}

sealed class Elmaq_40_4 : RoomPart      // the wall cabinet, whose key is a clock hand
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0, anim1, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, SecondHand, Sound("lock.click", .7), Sound("cupboard.open", 1.5), Play(anim0, Enable(GetMc0)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, Mc0, CabinetBook);
        Solved(4, Goto[0], Sound("wood.slide"), Play(anim1, Enable(GetMc1)));
        Pick(2, GetMc1, Mc1, CabinetMan);
    }
}

sealed class Elmaq_40_4_0 : RoomPart    // four turntables: each wagon belongs in front of its shed
{
    // Also used by the drawings: the load of each wagon and its amount, the wagons' places at first, and the wagon on each shed's picture.
    static readonly int[] loads = [0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3], amounts = [1, 2, 3, 1, 2, 3, 1, 2, 3, 1, 3, 2];
    static readonly int[] wagonPlaces = [1, 5, 4, 10, 3, 6, 2, 11, 7, 8, 0, 9], sheds = [1, 3, 4, 6, 7, 9, 11, 0, 2, 5, 8, 10];

    ClickButton OpenBtn0; SceneObject daoju1, daoju2; Anim anim0; TurntableGame turntableGame;

    protected override void Init()
    {
        turntableGame = new(this, wagonPlaces, sheds) { Solution = [2, 3, 2, 2, 1, 3, 2, 2, 1, 1, 2, 2, 2, 0, 0, 0, 3, 0, 0, 0], MovesBeforeReady = true };
        Use(0, OpenBtn0, Wagon, Sound("wood.tap", .5), Sound("wood.tap", .9), Show(daoju1, daoju2), Play(anim0, Ready(turntableGame)));
        Host(1, turntableGame);
    }
}

sealed class Elmaq_40_5 : RoomPart      // the drawer of the ticket counter
{
    public bool IsOpen => Did(1);

    ClickButton GetMc0; SceneObject Mc0, Mc0_1; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Step(0, Hide(GetMc0, Mc0, Mc0_1));
        On(GetMc0, Take(DrawerMan, Mc0), Take(DrawerWagon, Mc0_1), Do(0));
    }
}

sealed class Elmaq_40_5_0 : RoomPart    // the drawer's lock: the four stations of one line
{
    static readonly int[] tarImgIndex = [1, 4, 7, 2];

    ClickButton[] baseButtons;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_40_GameInfo4", "Elmaq_40_GameInfo6", "Elmaq_40_GameInfo7"), Clue("Elmaq_40_GameInfo3")));
        Win(0, Wheels(baseButtons, tarImgIndex, start: [3, 0, 5, 6], clue: "Elmaq_40_GameInfo3", sound: "wisk_password").Quiet(),
            If(() => Other<Elmaq_40_3>().IsSet, UseUp(Ticket)));
    }
}

sealed class Elmaq_40_6 : RoomPart      // the map of the line, which rolls down
{
    Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Elmaq_40_GameInfo7"));
        Unveil(1, anim0, "curtain");
    }
}

sealed class Elmaq_40_7 : RoomPart      // the station master
{
    ClickButton OpenBtn0, GetMc0;
    SceneObject Mc0;
    Anim anim0;     // he drinks
    Anim anim1;     // his belly rumbles
    Anim anim2;     // he is well
    Anim anim3;     // he hops with each hiccup

    protected override void Init()
    {
        var hiccups = Loop("hiccups", .5);
        Use(0, OpenBtn0, Medicine, Set(() => hiccups.IsOn = false), Hide(anim3), Show(anim0), Sound("water.pour", .5),
            Play(anim0, Hide(anim0), Show(anim1), Sound("bubbles"), Play(anim1, Hide(anim1), Show(anim2), Sound("cock.glad"), Play(anim2, Enable(GetMc0)))))
            .Else(Sound("hm"));
        Pick(1, GetMc0, Mc0, Key);
    }
}

sealed class Elmaq_40_8 : RoomPart      // the lock of the platform door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("key.turn", .5), Sound("lock.open", 1.2), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Elmaq_40_9 : RoomPart      // the chess table
{
    // Also used by the drawings: rooks, knights, bishops and queens, and the field of each man at first.
    static readonly int[] men = [0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3], fields = [3, 5, 7, 1, 8, 0, 4, 12, 2, 13, 14, 15, 6, 9, 10, 11];

    ClickButton OpenBtn0, GetMc0; SceneObject Mc0, qizi1, qizi2; Anim anim0, anim1; BoardGame boardGame;

    protected override void Init()
    {
        boardGame = new(this, fields, men);
        Use(0, OpenBtn0, Chessman,
            Sound("piece.put", .4), Sound("piece.put", .7), Sound("piece.put", 1), Play(anim0, Show(qizi2), Hide(anim0), Ready(boardGame)));
        Host(1, boardGame, Show(anim1), Fade(qizi1, null, .5, Sound("box.open"), Play(anim1, Show(GetMc0))));      // the men fade out, but the board stays
        Pick(2, GetMc0, Mc0, Medicine);
    }
}
