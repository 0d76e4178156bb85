// Level 03: a bad test, folded into a plane, hangs in front of a locked glass door. Two books, chalk and a film of the great race open the door.

using static Dovra_03;

sealed class Dovra_03 : RoomPart            // the classroom with its runway
{
    public const int Remote = 0, Books = 1, Chalk = 3, Plan = 4;
    public static readonly ItemPiece OtherBook = new(Books, 2);

    static readonly ToolItem[] Items = Table(Row(Remote), Row(Books, pieces: 2), Row(Books, pieces: 2), Row(Chalk), Row(Plan, info: "item4Show"));

    Anim kaimenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_03_fengshanbg");
        Loop("fan.loop", volume: .45);
        Solved(4, Goto[6], Sound("openDoorSnd"), Sound("whoosh", 1.1), Meanwhile(Play(kaimenAnim, Show(next))));
    }
}

sealed class Dovra_03_0 : RoomPart          // the pencil box, a book beside it, and somebody's bad test under the book
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject shuben, fenbi; Anim zhitiaokaiAnim, hezikaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, shuben, Books, Show(openBtn0));
        Press(1, openBtn0, Sound("paper.put"), Play(zhitiaokaiAnim));
        Solved(2, Goto[0], Sound("openBoxSnd"), Play(hezikaiAnim, Show(getMc1)));
        Pick(3, getMc1, fenbi, Chalk);
    }
}

sealed class Dovra_03_0_0 : RoomPart        // the lid of the pencil box, locked by three cubes in a groove; the plan from the bookshelf shows where they belong
{
    static readonly int[] cubesEnd = [1, 0, 2];         // the sites of apple, house and tree

    ClickButton openBtn0; Anim zhiAnim; DoDragPassWordMate game;

    protected override void Init()
    {
        game = new(this, cubesEnd);
        Use(0, openBtn0, Plan, Sound("paper.put", .5), Play(zhiAnim, Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_03_1 : RoomPart          // the class picture: four friends hold up things they have folded
{
    GetStarsButtonV2 star; Anim xingxing;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo0"));
        Star(star, Sound("shine"), xingxing);
    }
}

sealed class Dovra_03_2 : RoomPart          // the desk of the four friends
{
    ClickButton getMc0; SceneObject manbanshuben; Anim kaigai;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_03_kezhuodakai"), Play(kaigai, Show(getMc0)));
        Pick(1, getMc0, manbanshuben, OtherBook);
    }
}

sealed class Dovra_03_2_0 : RoomPart        // the lock of the desk, with one wheel for each friend
{
    static readonly int[] thingsUp = [6, 1, 5, 3];      // 0 boat 1 hat 2 star 3 fish 4 box 5 frog 6 crane 7 heart
    static readonly int[] seats = [3, 1, 0, 2];         // the place of each friend in the class picture

    ClickButton[] clickPassword; Anim kaisuo;

    protected override void Init() =>
        Win(Wheels(clickPassword, thingsUp, clue: "Dovra_03_GameInfo0", sound: "wheel.tick").Quiet(), Sound("kdb_03_kaimenshou", .2), Play(kaisuo));
}

sealed class Dovra_03_3 : RoomPart          // the bookshelf: a flight is painted across the spines of seven books
{
    static readonly int[] bookPlaces = [3, 2, 1, 4, 0], bookWidths = [130, 190, 110, 210, 160];

    ClickButton openBtn0, getMc0; ClickButton[] butMoveS; SceneObject tishizhi; Anim aniBooks, anmenkaiAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo1"));
        var flight = Swap(butMoveS, bookPlaces, [0, 1, 2, 3, 4], clue: "Dovra_03_GameInfo1", sound: "wood.slide")
            .Widths(bookWidths).MayBeGuessed().When(() => Did(0)).Quiet();
        Use(0, openBtn0, Books, Sound("wisk_15_book", .5, 1), Play(aniBooks, Call(flight.Judge)));
        Win(1, flight, Sound("shine"), Sound("kdb_03_anmenkai", 1.4), Play(anmenkaiAnim, Show(getMc0)));
        Pick(2, getMc0, tishizhi, Plan);
    }
}

sealed class Dovra_03_4 : RoomPart          // the blackboard: which plane in each row differs from the others?
{
    static readonly int[] oddPlanes = [1, 7, 8, 14];    // places are numbered through all rows, four in each

    ClickButton openBtn0, getMc0; ClickButton[] clickBtns; SceneObject fenbi, yaokong; Anim[] huaquan; Anim yaokongdiaoAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo3"));
        Use(0, openBtn0, Chalk, Sound("chalk"), Show(fenbi), Enable(clickBtns));
        Win(1, new ChalkRings(this, clickBtns, huaquan, fenbi, oddPlanes).Quiet(),
            Disable(clickBtns), Sound("kdb_03_yaokongdiao"), Play(yaokongdiaoAnim, Show(getMc0)));
        Pick(2, getMc0, yaokong, Remote);
    }
}

sealed class Dovra_03_5 : RoomPart          // the television: the film of the great race
{
    ClickButton openBtn0; SceneObject beijingAnim; Anim dianshiAnim;

    protected override void Init() =>
        Use(0, openBtn0, Remote, Clue("Dovra_03_GameInfo2"), Sound("switch", .5), Sound("power.up", .8), Play(dianshiAnim, Show(beijingAnim)));
}

sealed class Dovra_03_6 : RoomPart          // the lock of the glass door
{
    Anim kaisuoAnim;

    protected override void Init() => Solved(0, Goto[0], Sound("latch", .7), Play(kaisuoAnim));
}

sealed class Dovra_03_6_0 : RoomPart        // the keys of the lock, behind a slide
{
    static readonly int[] landingOrder = [3, 6, 0, 4];  // 0 ring 1 plus 2 triangle 3 moon 4 lightning 5 square 6 spiral 7 diamond
    static readonly int[] fields = [1, 3, 2, 0];        // the field of each plane, counted along the roof

    ClickButton[] numberClickButton; SceneObject[] shows, light; Anim aniSlide;

    protected override void Init()
    {
        Unveil(1, aniSlide, "door.slide");
        Win(Keys(numberClickButton, shows, landingOrder, clue: "Dovra_03_GameInfo2", sound: "kdb_03_anniu").Lights(light).AtOnce().Wrong(null));
    }
}
