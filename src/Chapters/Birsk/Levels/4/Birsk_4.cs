// Level 4: a marble was left in a robe that is in the wash. The player makes its owner laugh, sorts her father's pattern books and cuts the pocket open.
// The marble then clears the paper wall in front of the garden.

using static Birsk_4;
using static Birsk_4_3;

sealed class Birsk_4 : RoomPart             // a dye house: a washing drum, a shelf of patterns, a wall of paper bricks
{
    public const int Scissors = 0, Books = 1, Marble = 2, Robe = 3;
    static readonly ItemPiece OtherBook = new(Books, 2);

    static readonly ToolItem[] Items = Table(Row(Scissors), Row(Books, pieces: 2), Row(Marble), Row(Robe, window: "tool_0"), Row(Books, pieces: 2));

    public static readonly int[] cloths = [0, 0, 0, 1, 1, 1, 2, 2];             // the cloth of each pattern book: 0 stripes, 1 dots, 2 waves
    public static readonly int[] booksInOrder = [2, 4, 6, 0, 3, 7, 1, 5];       // the place of each book; books of the same cloth are interchangeable
    // The paper bricks with a light inside. They form a wave, so high that the marble must first break through other bricks.
    public static readonly int[] glows = [
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 1, 0, 0, 0, 0, 1, 0, 0,
        0, 1, 0, 1, 0, 0, 1, 0, 1, 0,
        0, 0, 0, 0, 1, 1, 0, 0, 0, 0];

    ClickButton getMc0, getMc1, getMc2, openBtn0, openBtn1; SceneObject mc0, mc1, mc2, tumbling; Anim an0, an1, an2;

    protected override void Init()
    {
        var washing = Loop("washing.loop", volume: .45);
        Pick(0, getMc0, mc0, Books);
        Pick(1, getMc1, mc1, OtherBook);
        Unsaved(an0, openBtn0, openBtn1, getMc2);       // the drum is shut when the player returns to the level
        Step(3, Volume(washing, 0), Hide(tumbling), Show(mc2));
        On(openBtn0, If(() => !Did(3), Do(3)), Sound("sarn_xiyijikaimen"), Toggle(an0));
        Pick(2, getMc2, mc2, Robe, Enable(openBtn1));
        On(openBtn1, Sound("sarn_xiyijiguanmen"), Toggle(an0));
        Solved(10, Goto[3], Sound("sarn_chongdian"), Sound("paper.leaves", .4), Play(an1, Sound("sarn_chuanyue"), Play(an2, EndLevel())));
    }
}

sealed class Birsk_4_0 : RoomPart           // the dyer's daughter, very serious
{
    const int Laughs = 0, HasDuster = 3, HasFoot = 4;

    ClickButton openBtn0, openBtn1, openBtn2, openBtn3; GetStarsButtonV2 getMc0; Anim an0, aniDuster, aniFoot, aniDrink, aniCat;

    protected override void Init()
    {
        // The player puts back the chosen tool by pressing it again, or by turning to something else.
        var tickle = If(() => Did(HasDuster, HasFoot) && !Did(Laughs), After(.9, Do(Laughs)));
        var putBack = If(() => !Did(Laughs), If(() => Did(HasDuster), Do(HasDuster)), If(() => Did(HasFoot), Do(HasFoot)));

        Step(HasDuster, Sound("swish"), Toggle(aniDuster), Chosen(HasDuster, 0));
        Step(HasFoot, Sound("cloth"), Toggle(aniFoot), Chosen(HasFoot, 1));
        Step(Laughs, Disable(openBtn1), Clue("Birsk_4_GameInfo0"), Sound("sarn_nvhaixiao", .2, 1.3), Play(an0, Show(Goto[0])));
        On(openBtn0, Do(HasDuster), tickle);
        On(openBtn1, Do(HasFoot), tickle);
        On(openBtn2, putBack, Do(1));
        On(openBtn3, Refuse(), Sound("cat.sweet"), putBack, Replay(aniCat));
        Step(1, Disable(openBtn2), Sound("sarn_heyiliao", .6), Play(aniDrink, Enable(getMc0)));
    }

    Effect Chosen(int step, int hint) => If(() => Did(step) || Did(Laughs), Finish(hint)).Else(Finish(hint, actions: 0));
}

sealed class Birsk_4_0_0 : _Template_EmptyRoom;     // the daughter's fan

sealed class Birsk_4_1 : RoomPart           // a shelf of pattern books, with two missing
{
    ClickButton openBtn0, openBtn1; ClickButton[] bookArr; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Books, Sound("sarn_shuben"), Show(bookArr[3], bookArr[4])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        var books = Swap(bookArr, [0, 1, 2, 3, 4, 5, 6, 7], booksInOrder, clue: "Birsk_4_GameInfo0", sound: "sarn_shuben", seconds: .8)
            .Kinds(cloths).MayBeGuessed().Quiet();
        Win(1, books, Sound("sarn_chouti"), Play(an0, Enable(openBtn1)));
        Pick(2, openBtn1, res0, Scissors);
    }
}

sealed class Birsk_4_2 : RoomPart           // a funnel that leads into the paper wall
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Marble, Clue("Birsk_4_OpenGame"), Do<Birsk_4_3>(MarbleArrived), Sound("marble.funnel"), Play(an0, Close(), Sound("sarn_youxiji")))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniLack));
}

sealed class Birsk_4_3 : RoomPart           // a boat, a marble, forty paper bricks
{
    public const int MarbleArrived = 0;

    ClickButton openBtn0; SceneObject ballObj; MarblesGame game; Anim aniFlap;

    protected override void Init()
    {
        game = new(this, glows);
        Step(MarbleArrived, Finish(0, actions: 1), Show(openBtn0, ballObj));
        Press(1, openBtn0, Finish(0, actions: 2), Sound("iron.door"), Play(aniFlap), Ready(game));
        Host(game);
    }
}

sealed class Birsk_4_tool_0 : RoomPart      // the wet robe, with its pocket sewn up
{
    ClickButton openBtn0, openBtn1; SceneObject marble; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", 0, .5), Sound("ball.roll", 1), Play(an0, Enable(openBtn1)))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
        Pick(1, openBtn1, marble, Marble, UseUp(Robe), Close());
    }
}
