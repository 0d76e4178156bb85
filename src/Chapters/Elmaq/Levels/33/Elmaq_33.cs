// Level 33: a drawn curtain, and a candle behind paper animals. Their shadows are the signs of a lock, and the light reveals a hidden door.

using static Elmaq_33;
using static Elmaq_33_4;

sealed class Elmaq_33 : RoomPart
{
    public const int Hoops = 0, Crank = 1, FoldedOwl = 2, PaperOwl = 3, Matches = 4, Candle = 5, Tile = 6, DoorKey = 7;
    public static readonly ItemPiece StripedHoop = new(Hoops, 1), DottedHoop = new(Hoops, 2);

    static readonly ToolItem[] Items = Table(
        Row(Hoops, pieces: 2), Row(Hoops, pieces: 2), Row(Crank), Row(FoldedOwl, window: "tool_0"), Row(PaperOwl, info: "item3Show"),
        Row(Matches), Row(Candle), Row(Tile), Row(DoorKey));

    public const int CurtainDrawn = 0, CandleLit = 1;

    Anim aniDark, aniEdge, aniOpen2; NextButton nextButton;

    protected override void Init()
    {
        Loop("clock.loop", volume: .45);
        Step(CurtainDrawn, Toggle(aniDark));
        Step(CandleLit, Show(Goto[7]));
        Step(20, Sound("shine"), Meanwhile(Play(aniEdge)));
        Shown(If(() => Did(CandleLit) && !Did(20), Do(20)));        // the light draws the door while the player watches
        Solved(2, Goto[7], Sound("openDoorSnd"), Meanwhile(Play(aniOpen2, Show(nextButton))));
    }
}

sealed class Elmaq_33_0() : _Template_PickupItem(StripedHoop);    // the coat stand

sealed class Elmaq_33_1 : RoomPart      // the tea tin, with the star under the cup beside it
{
    ClickButton butOpen0; SceneObject goItem; Anim aniOpen0, aniStars; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(1, butOpen0, Sound("box.open"), Play(aniOpen0, Take(Crank, goItem), Hide(goItem)));
        Step(0, Play(aniStars));
        Star(star, Save(0), aniStars);
    }
}

sealed class Elmaq_33_2 : RoomPart      // the mirror table, with a hoop, and a folded owl behind the tiles
{
    ClickButton butGetItem, butGetItem1; SceneObject goItem, goItem1; Anim aniGameWin;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, DottedHoop);
        Solved(2, Goto[0], Sound("wood.creak"), Play(aniGameWin, Show(butGetItem1)));
        Pick(11, butGetItem1, goItem1, FoldedOwl);
    }
}

sealed class Elmaq_33_2_0 : RoomPart    // the tiles, which show the picture the wrong way round; the mirror shows it right
{
    // The place of each tile at first, row by row.
    static readonly int[] tilePlaces = [11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0];

    ClickButton butUseItem, clickButtons5; Anim ani0, aniWin, aniHollow; TileGame_33 game;

    protected override void Init()
    {
        game = new(this, tilePlaces) { MovesBeforeReady = true };
        Use(0, butUseItem, Tile, Play(ani0, Hide(ani0), Show(clickButtons5), Ready(game))).Else(Sound("ui.no"), Replay(aniHollow));
        Host(1, game, Play(aniWin));
    }
}

sealed class Elmaq_33_3 : RoomPart      // the owl clock, which opens by itself; a crank turns behind its shutters
{
    ClickButton butUseItem; Anim aniOpen0, ani0, aniEyes;

    protected override void Init()
    {
        FirstSeen(1, Sound("wood.creak"), Sound("owl", .5), Meanwhile(Play(aniOpen0, Show(butUseItem))));
        Use(0, butUseItem, Crank, Sound("clockwork", .5), Play(ani0, Show(Goto[0]))).Else(Sound("owl"), Replay(aniEyes));
    }
}

sealed class Elmaq_33_3_0 : RoomPart    // the lock on the breast of a brass owl, with the signs of the paper owl
{
    static readonly int[] owlSigns = [3, 0, 5, 2];      // the upper two, then the lower two

    ClickButton[] clickPassword; ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, owlSigns, clue: "Elmaq_33_GameInfo0", sound: "yek47_AnNiu2").Quiet(),
            UseUp(PaperOwl), Hide(clickPassword), Sound("box.open"), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Matches, Do<Elmaq_33_4>(MatchesFound));
    }
}

sealed class Elmaq_33_4 : RoomPart      // the curtain
{
    public const int CurtainStays = 0, MatchesFound = 1;

    ClickButton clickButton; Anim aniClos;

    protected override void Init()
    {
        clickButton.clickSnd = "none";
        Step(20, Toggle(aniClos));
        Step(CurtainStays, Hide(clickButton));     // the shadows need the curtain
        Step(MatchesFound, Point);
        On(clickButton, Sound("yek33_ChuangLian"), Do(20), Do<Elmaq_33>(CurtainDrawn), Point);
        if (IsUntouched) HintAt(0, 1);     // at first the curtain is already as the hints want it
    }

    /// <summary>Hints ask for an open curtain until the player has the matches, then for a closed one.</summary>
    Effect Point => If(() => Did(20) == Did(MatchesFound), Finish(0)).Else(Finish(0, actions: 0));
}

sealed class Elmaq_33_5 : RoomPart      // five posts for lantern hoops; the middle of the table opens when all lanterns burn
{
    ClickButton butGetItem; SceneObject goItem, goItem1; Anim aniGameWin;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("wood.slide"), Play(aniGameWin, Show(butGetItem)));
        Pick(2, butGetItem, goItem, Candle, Take(Tile, goItem1), Hide(goItem1));
    }
}

sealed class Elmaq_33_5_0 : RoomPart    // the posts in close-up
{
    // The place of each hoop, three for each pattern. A post has four places, counted from its foot.
    static readonly int[] hoopPlaces = [5, 17, 18, 10, 8, 1, 16, 2, 13, 6, 4, 9, 14, 0, 12];
    static readonly (int From, int To)[] way =
        [(0, 1), (0, 2), (0, 3), (4, 0), (4, 0), (4, 0), (3, 4), (3, 4), (1, 3), (1, 4), (0, 3), (1, 0), (1, 4),
         (2, 1), (2, 1), (2, 0), (2, 1), (3, 2), (3, 2), (3, 2), (3, 2), (4, 3), (4, 3), (2, 4), (0, 3)];

    ClickButton butUseItem; SceneObject[] goItemShow; SceneObject ghosts; Anim ani0, aniGhosts; LineMoveGame_33 ineMoveGame_33;

    protected override void Init()
    {
        ineMoveGame_33 = new(this, hoopPlaces, way);
        Use(0, butUseItem, Hoops, Hide(ghosts), Sound("piece.put", .5, .9), Play(ani0, Hide(ani0), Show(goItemShow), Ready(ineMoveGame_33)))
            .Else(Sound("ui.no"), Replay(aniGhosts));
        Host(1, ineMoveGame_33);
    }
}

sealed class Elmaq_33_6 : RoomPart      // the shadow lamp: the wind blows out each match until the player draws the curtain
{
    ClickButton butUseItem, butUseItem1, butGetItem, windy; SceneObject goItem; Anim ani0, ani01, aniPlay0, aniOpen1, aniWindy, aniBlown;

    protected override void Init()
    {
        Use(1, butUseItem, Candle, Sound("piece.put", .6), Play(ani0, Show(butUseItem1, windy)));
        On(windy, If(() => InHand(Matches), Sound("match"), Replay(aniBlown)), CantDo(), Sound("wind", .3), Replay(aniWindy));
        Use(11, butUseItem1, Matches,
            Clue("Elmaq_33_GameInfo1"), Do<Elmaq_33>(CandleLit), Do<Elmaq_33_4>(CurtainStays), Sound("match", .4),
            Play(ani01, Sound("musicbox"), Meanwhile(Play(aniPlay0))));
        Solved(2, Goto[0], Sound("drawer.open"), Play(aniOpen1, Show(butGetItem)));
        Pick(3, butGetItem, goItem, DoorKey);
    }
}

sealed class Elmaq_33_6_0 : RoomPart    // the lock in the lamp's foot: four shadows
{
    static readonly int[] shadowBeasts = [5, 0, 3, 1];      // the order of the shadows on the curtain
    static readonly int[] shadowAt = [0, 3, 1, 2];          // the shadow for each wheel, which the mark above the wheel shows

    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(Wheels(clickPassword, [.. shadowAt.Select(place => shadowBeasts[place])], clue: "Elmaq_33_GameInfo1", sound: "yek47_AnNiu2").Quiet());
}

sealed class Elmaq_33_7 : RoomPart      // the hidden door
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, DoorKey, Sound("key.turn", .6), Play(anim0));
}

sealed class Elmaq_33_tool_0 : RoomPart // the folded owl, which spreads its wings
{
    ClickButton button; SceneObject owl; Anim aniOpen;

    protected override void Init() =>
        Press(0, button, Clue("Elmaq_33_GameInfo0"), UseUp(FoldedOwl), Sound("page", .1, .8, 1.4), Play(aniOpen, Take(PaperOwl, owl), Close()));
}
