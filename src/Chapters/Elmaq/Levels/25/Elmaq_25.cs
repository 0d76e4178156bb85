// Level 25: a brass hamster gives tickets for gems. They open a suitcase, a safe, and the shelf in front of the back door.

using static Elmaq_25;

sealed class Elmaq_25 : RoomPart
{
    public const int Ruby = 0, Emerald = 1, Sapphire = 2, Amethyst = 3, Key = 4, HintPaper = 5, Book = 6;

    // The player can take the gems back from the scale.
    static readonly ToolItem[] Items = Table(
        Row(Ruby, given: 2), Row(Emerald, given: 2), Row(Sapphire, given: 2), Row(Amethyst, given: 2), Row(Key), Row(HintPaper, info: "item5Show"), Row(Book));

    public const int ShelfMoved = 0;

    Anim aniOpen0; NextButton nextButton;

    // The hint paper is used up, unless the player still needs it for the star.
    protected override void Init() =>
        Step(ShelfMoved,
            Hide(Goto[5], Goto[6]), If(StarIsTaken, UseUp(HintPaper)), Sound("wood.slide.long", 0, .9), Sound("wind", 1.8),
            Meanwhile(Play(aniOpen0, Show(nextButton))));
}

sealed class Elmaq_25_0 : RoomPart      // the suitcase on its stool; once empty, it shuts on the ticket in its lid
{
    ClickButton butGetItem, butGetItem1, butGetItem2; SceneObject goItem, goItem1, goItem2; Anim aniOpen, aniTicket;

    protected override void Init()
    {
        Start(Show(Goto[0]));
        Pick(1, butGetItem, goItem, Key);
        Pick(11, butGetItem1, goItem1, HintPaper);
        Solved(0, Goto[0], Sound("box.open"), Play(aniOpen, Show(butGetItem2)));
        Pick(12, butGetItem2, goItem2, Emerald, Sound("yek25_DaKai"), Meanwhile(Rewind(aniOpen, Show(Goto[0]), Sound("paper.put"), Play(aniTicket))));
    }
}

sealed class Elmaq_25_0_0 : RoomPart    // the suitcase's lock: five wheels, set as on the torn ticket
{
    static readonly int[] answerValue = [3, 0, 4, 2, 1];

    ClickButton[] clickPassword; Anim[] goClickLights;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_25_GameInfo0_1", "Elmaq_25_GameInfo0_2"), Clue("Elmaq_25_GameInfo0")));
        Win(0, Wheels(clickPassword, answerValue, start: [8, 8, 8, 8, 8], clue: "Elmaq_25_GameInfo0", sound: "yek_Click").Press(goClickLights).Quiet(),
            Clue("Elmaq_25_GameInfo1"));
    }
}

sealed class Elmaq_25_1 : RoomPart      // a gem among sunflower seeds
{
    ClickButton butGetItem; SceneObject goItem;

    protected override void Init() => Pick(1, butGetItem, goItem, Sapphire);
}

sealed class Elmaq_25_2 : RoomPart      // the writing set, with a gem in the pot that no quill belongs to
{
    static readonly int[] colorAlls = [2, 4, 5, 0, 2, 1, 0, 4, 6, 1, 4, 3];     // the lines on the paper, three inks each: any two of them make the third

    ClickButton butPlayGame, butGetItem; SceneObject goItem; Anim aniGem; MovePen_25 movePen_25;

    protected override void Init()
    {
        movePen_25 = new(this, colorAlls);
        Press(10, butPlayGame, Sound("clay.put"), Ready(movePen_25));
        Host(0, movePen_25, Sound("bubbles"), Play(aniGem, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Amethyst);
    }
}

sealed class Elmaq_25_3 : RoomPart      // the hamster on his scale holds four gems in paws and cheeks. Three earn a ticket each, and a weight of ten the star
{
    const int Ten = 10;

    public static readonly int[] weights = [6, 7, 3, 8];
    static readonly string[] gameInfo = ["", "Elmaq_25_GameInfo3_1", "Elmaq_25_GameInfo0_2", "Elmaq_25_GameInfo0_1"];

    ClickButton butClick; ClickButton[] butGets; Anim[] aniGets, aniTickets; SceneObject spriteRenderer1, spriteRenderer2;
    Anim aniChew; GetStarsButtonV2 getStarsButtonV2;

    protected override void Init()
    {
        getStarsButtonV2.CanClick = false;      // behind bars until the scale shows ten
        butClick.clickSnd = "none";
        Effect[] others = [Refuse(), Sound("hm"), Replay(aniChew)];
        for (int gem = 0; gem < weights.Length; gem++)
        {
            int i = gem;
            others =
            [
                Needs(i, others), Sound("yek25_FangZhi", .5),
                If(() => Did(Ten + i), Play(aniGets[i], Do(i, 1))).Else(Play(aniGets[i], Do(i, 1), Do(Ten + i))),
            ];
            Step(i, value => Put(i, value == 1));
            Step(Ten + i, gameInfo[i] == "" ? Sound("shine") : Clue(gameInfo[i]), Replay(aniChew), Sound("paper.put", .1, 1.4), Meanwhile(Play(aniTickets[i])));
            butGets[i].clickSnd = "yek25_FangZhi";
            On(butGets[i], Take(i), Do(i, 0));
        }
        On(butClick, others);
        Weigh();
    }

    void Put(int gem, bool isIn)
    {
        aniGets[gem].Pose(isIn ? 1 : 0);
        butGets[gem].Visible = isIn;
        Weigh();
    }

    void Weigh()
    {
        int weightAll = weights.Where((_, gem) => butGets[gem].Visible).Sum();
        spriteRenderer1.Children.ToArray().Only(weightAll / 10);
        spriteRenderer2.Children.ToArray().Only(weightAll % 10);
        if (weightAll == Ten) getStarsButtonV2.Collect();
    }
}

sealed class Elmaq_25_4 : RoomPart      // the safe, which needs its key and its number, in either order
{
    ClickButton butUseItem, butGetItem; SceneObject goItem, goItem2; Anim ani0, aniLamp, aniOpen, aniJolt;

    protected override void Init()
    {
        Use(1, butUseItem, Key, Sound("key.turn", .8), Play(ani0, If(() => Did(10), Do(0)))).Else(Sound("door.stuck"), Replay(aniJolt));
        Solved(10, Goto[0], Play(aniLamp, If(() => Did(1), Do(0))));
        Step(0, Sound("safe.open"), Play(aniOpen, Show(butGetItem)));
        Pick(2, butGetItem, goItem, Ruby, Take(Book, goItem2), Hide(goItem2));
    }
}

sealed class Elmaq_25_4_0 : RoomPart    // the safe's lock; the ticket in the suitcase shows four gems on a scale
{
    static readonly int[] ticketGems = [3, 1, 3, 2];
    static readonly int[] winCodes = [.. ticketGems.Select(gem => Elmaq_25_3.weights[gem])];

    ClickButton[] clickButtons; SceneObject[] showNumRenders, goClickLights; SceneObject goWinShow;

    protected override void Init() =>
        Win(0, Keys(clickButtons, showNumRenders, winCodes, clue: "Elmaq_25_GameInfo1").Lights(goClickLights), Show(goWinShow), Sound("yek25_Light"));
}

sealed class Elmaq_25_5 : RoomPart      // half a ticket beside a sleeping doll
{
    Anim aniTurn;

    protected override void Init()
    {
        Shown(Clue("Elmaq_25_GameInfo3_2"));
        Unveil(1, aniTurn, "paper.put");
    }
}

sealed class Elmaq_25_6 : RoomPart      // four books that are a door
{
    static readonly int[] bookOrder = [3, 2, 0, 1];         // the book in each place
    const int Missing = 2;

    ClickButton butUseItem; ClickButton[] butMoveS; Anim ani0, ani01, aniGap;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_25_GameInfo3_1", "Elmaq_25_GameInfo3_2"), Clue("Elmaq_25_GameInfo3")));
        var books = Swap(butMoveS, [0, 1, 2, 3], PlacesOf(bookOrder), clue: "Elmaq_25_GameInfo3", sound: "wood.slide").When(() => Did(0)).Quiet();
        Use(0, butUseItem, Book, Sound("book.slide", .6), Play(ani0, Show(butMoveS[Missing]), Hide(ani0), Call(books.Judge)))
            .Else(Sound("wood.tap"), Replay(aniGap));
        Win(1, books,
            Clue("Elmaq_25_GameInfo2"), Hide(butMoveS), Sound("yek25_Light", .2, .5, .8, 1.1), Sound("door.open", 1.9), Play(ani01, Show(Goto[0])));
    }
}

sealed class Elmaq_25_6_0 : RoomPart    // the small window behind the books, with keys on its pane
{
    static readonly int[] bookDigits = [1, 4, 9, 6];        // the digit that lights up above each book
    static readonly int[] paneBooks = [2, 3, 1, 0];         // the book whose digit belongs in each frame
    static readonly int[] paneCodes = [.. paneBooks.Select(book => bookDigits[book])];

    ClickButton[] clickButtons; SceneObject[] showNumRenders, goPans; ClickButton clickButton, butDelete;

    protected override void Init() =>
        Win(Keys(clickButtons, showNumRenders, paneCodes, clue: "Elmaq_25_GameInfo2").Back(butDelete).Pages(goPans, clickButton),
            Open<Elmaq_25>(), Do<Elmaq_25>(ShelfMoved));
}
