// Level 50: two old sisters have caught all the fireflies.
// When the player wins a game against each of them, a ring glows with ten fireflies and opens the garden gate.

using static Birsk_50;
using static Birsk_50_0;
using static Birsk_50_0_0;

sealed class Birsk_50 : RoomPart            // a games pavilion, with a dark garden behind it
{
    public const int HalfRing = 0, FullRing = 1, EmptyRing = 2, RoundCard = 3, Cards = 4, Beetle = 5;
    public static readonly ItemPiece OtherBeetle = new(Beetle, 2);

    // Either sister can give the rings that glow.
    static readonly ToolItem[] Items = Table(
        Row(HalfRing, given: 2), Row(FullRing, given: 2), Row(EmptyRing), Row(RoundCard, info: "item3Show"),
        Row(Cards), Row(Beetle, pieces: 2), Row(Beetle, pieces: 2));

    public static readonly int[] scores = [4, 1, 9, 7];           // the scores of kite, drum, fan and tea
    // Where each firefly on the kite flies to, in tenths of a turn: top left, bottom left, top right, bottom right.
    public static readonly int[] flights = [6, 3, 8, 1];

    // The fields of the board, from the beetles' corner to the crickets'.
    public static readonly int[] fieldX = [235, 315, 235, 315, 450, 590, 590, 355, 560, 700, 740, 120, 490, 660, 850, 110, 330, 850, 960, 1040, 960, 1040];
    public static readonly int[] fieldY = [185, 185, 265, 265, 215, 255, 480, 385, 75, 385, 490, 100, 375, 610, 395, 370, 560, 220, 460, 460, 540, 540];

    NextButton next; GetStarsButtonV2 star, star2; Anim aniGarden;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(8, Goto[6], Sound("wood.creak"), Sound("sisters.fireflies", .8), Meanwhile(Play(aniGarden, Show(next))));
        On(next, Finish(0));
    }
}

sealed class Birsk_50_0 : RoomPart          // the granddaughter's desk, with a printer that makes things instead of pages
{
    public const int RingPrinted = 0;

    ClickButton GetMc0, GetMc1, paper; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Step(RingPrinted, Sound("printer"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, EmptyRing, Clue("Birsk_50_GameInfo1_2"), Clue("Birsk_50_baifen0"), Show(paper));
        On(paper, Read("Birsk_50_GameInfo1_2"));
        Pick(2, GetMc1, mc1, RoundCard);
    }
}

sealed class Birsk_50_0_0 : RoomPart        // the granddaughter's screen, which opens at the last page it showed
{
    public const int Page = 0;              // the step that remembers the open page
    public const int Menu = 0, Ring = 1, Scores = 2;

    SceneObject[] pages;
    int page;

    protected override void Init()
    {
        Step(Page, value => pages.Only(page = value));
        Shown(If(() => page == Ring, Open<Birsk_50_0_0_0>()), If(() => page == Scores, Open<Birsk_50_0_0_1>()));
    }
}

sealed class Birsk_50_0_0_0 : RoomPart      // the ring, ready to be printed
{
    ClickButton OpenBtn, OpenBtn3, backBtn; Anim anim0;

    protected override void Init()
    {
        Shown(Do<Birsk_50_0_0>(Page, Ring));
        Press(0, OpenBtn, Sound("beeps"), Play(anim0, Open<Birsk_50_0>(), Do<Birsk_50_0>(RingPrinted)));
        On(OpenBtn3, Open<Birsk_50_0_0_1>());
        On(backBtn, Do<Birsk_50_0_0>(Page, Menu), Open<Birsk_50_0_0>());
    }
}

sealed class Birsk_50_0_0_1 : RoomPart      // the scores of the evening
{
    ClickButton OpenBtn3, backBtn;

    protected override void Init()
    {
        Shown(Clue("Birsk_50_GameInfo0"), Do<Birsk_50_0_0>(Page, Scores));
        On(OpenBtn3, Open<Birsk_50_0_0_0>());
        On(backBtn, Do<Birsk_50_0_0>(Page, Menu), Open<Birsk_50_0_0>());
    }
}

sealed class Birsk_50_1 : RoomPart          // the games cupboard
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("door.short"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Beetle);
    }
}

sealed class Birsk_50_1_0 : RoomPart        // the door of the cupboard, with ten keys and four pictures
{
    ClickButton[] numberClickButton; ClickButton backClickButton; SceneObject[] shows;

    protected override void Init() => Win(Keys(numberClickButton, shows, scores, clue: "Birsk_50_GameInfo0").Back(backClickButton));
}

sealed class Birsk_50_2 : RoomPart          // the drawer chest, with a pack of cards on it
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.short"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, OtherBeetle);
        Pick(2, GetMc1, mc1, Cards);
    }
}

sealed class Birsk_50_2_0 : RoomPart        // the front of the drawer: a kite with four fireflies
{
    ClickButton[] clickBtn;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Birsk_50_GameInfo1_1", "Birsk_50_GameInfo1_2"), Clue("Birsk_50_GameInfo1")));
        Win(Dials(clickBtn, positions: 10, flights, clue: "Birsk_50_GameInfo1", sound: "dial.tick").PointsToTap());
    }
}

/// <summary>A table where one of the sisters plays. The player brings the missing pieces of the game, and the ring.
/// After a win, the ring comes back with five more fireflies.</summary>
abstract class Birsk_50_Table<TOther> : RoomPart where TOther : RoomPart
{
    protected const int PiecesAreThere = 10, RingIsEmpty = 11, RingIsHalfFull = 12, RingIsElsewhere = 20;

    protected ClickButton openBtn0, openBtn1, GetMc0, GetMc1;
    protected SceneObject kapai, xinghuan, half;
    protected Anim xinghuan0_50, xinghuan50_100, aniLack, aniNod;

    protected void Play(GameBase game, int belongings)
    {
        Use(PiecesAreThere, openBtn1, belongings,
            Sound("piece.put"), Hide(openBtn1), Show(kapai), If(() => Did(RingIsEmpty) || Did(RingIsHalfFull), Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Use(RingIsEmpty, openBtn0, EmptyRing, Finish(1, actions: 1), Do<TOther>(RingIsElsewhere), Forget("Birsk_50_baifen0"),
            Sound("glass.tap"), Hide(openBtn0), Show(xinghuan), If(() => Did(PiecesAreThere), Ready(game))).Else(Sound("glass.tap"), Replay(aniNod));
        Use(RingIsHalfFull, openBtn0, HalfRing, Finish(2, actions: 1), Forget("Birsk_50_baifen50"),
            Sound("glass.tap"), Hide(openBtn0), Show(xinghuan, half), If(() => Did(PiecesAreThere), Ready(game)));
        Host(1, game, Sound("sisters.fireflies"),
            If(() => Did(RingIsEmpty), Finish(1, actions: 2), Play(xinghuan0_50, Show(GetMc0)))
                .Else(Finish(2, actions: 2), Play(xinghuan50_100, Show(GetMc1))));
        Step(2, Finish(1), Finish(2), Hide(xinghuan, GetMc0, GetMc1));
        On(GetMc0, Clue("Birsk_50_baifen50"), Take(HalfRing), Do(2));
        On(GetMc1, Take(FullRing), Do(2));
        Step(RingIsElsewhere, Finish(1));
    }
}

sealed class Birsk_50_3 : Birsk_50_Table<Birsk_50_5>        // beetles against crickets
{
    FlyingCheckersGame game; ClickButton helpBtn, helpImg; ClickButton[] gameCheckers;

    protected override void Init()
    {
        Play(game = new(this), Beetle);
        RuleCard(helpBtn, helpImg);
        foreach (var beetle in gameCheckers)        // a press on a beetle shows what is still missing
            On(beetle,
                If(() => !Did(PiecesAreThere), Sound("wood.tap"), Replay(aniLack))
                    .Else(If(() => !Did(RingIsEmpty) && !Did(RingIsHalfFull), Sound("glass.tap"), Replay(aniNod))));
    }
}

sealed class Birsk_50_4 : RoomPart          // half a kite, with its face to the wall
{
    Anim aniTurn;

    protected override void Init()
    {
        Shown(Clue("Birsk_50_GameInfo1_1"));
        Unveil(0, aniTurn, "paper.put");
    }
}

sealed class Birsk_50_5 : Birsk_50_Table<Birsk_50_3>        // the card game of flame, boat and wave
{
    CardDuelGame game;

    protected override void Init() => Play(game = new(this), Cards);
}

sealed class Birsk_50_6 : RoomPart          // the hollow in the garden gate
{
    ClickButton OpenBtn0; Anim anim1, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, FullRing, UseUp(RoundCard), Sound("glass.tap", .5), Sound("sisters.fireflies", 1), Play(anim1))
            .Else(Sound("wood.tap"), Replay(aniLack));
}
