// Level 53: the bell ends the lesson in fire-breathing. Chalk calls a sleepy little dragon, who lies on the key to the rain barrel.
// The barrel puts out the flames in front of the gate.

using static Elmaq_53;
using static Elmaq_53_0;
using static Elmaq_53_2;
using static Elmaq_53_7;

sealed class Elmaq_53 : RoomPart        // the schoolhouse corridor, with small flames in front of the gate
{
    public const int Crowbar = 0, Notebook = 1, ClassBell = 2, Chalk = 3, Hammer = 4, BarrelKey = 5, GateKey = 6;

    static readonly ToolItem[] Items = Table(
        Row(Crowbar), Row(Notebook, info: "item1Show"), Row(ClassBell), Row(Chalk), Row(Hammer), Row(BarrelKey), Row(GateKey));

    public const int LessonOver = 4, FireOut = 11;

    Anim anim0, anim2, anim4, anim5, anim6; NextButton next;

    protected override void Init()
    {
        var fire = Loop("wisk_53_huo", volume: 0);
        Step(0, Sound("wisk_53_kaichang"), Volume(fire, .5, 2), Meanwhile(Play(anim0)));
        Shown(If(() => !Did(0), Do(0)));
        Step(LessonOver, Sound("wisk_53_xiake"), Play(anim2));
        Solved(6, Goto[8], Sound("wisk_53_fazhen"), Play(anim4, Enable(Goto[4])));
        Step(FireOut, Volume(fire, 0, 2), Sound("wisk_53_miehuo"), Sound("water.pour", .3), Play(anim5, Enable(Goto[7])));
        Solved(12, Goto[7], Sound("gate.open"), Meanwhile(Play(anim6, Show(next))));
    }
}

sealed class Elmaq_53_0 : RoomPart      // coats and school bags
{
    public const int NotebookHung = 2;

    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;
    GetStarsButtonV2 star;              // the badge on the smallest bag

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Crowbar);
        Pick(1, GetMc1, Mc1, Notebook, Clue("Elmaq_53_GameInfo0"));
        Step(NotebookHung, Show(Mc1), Enable(GetMc1));
    }
}

sealed class Elmaq_53_1 : RoomPart      // the caretaker's cabinet, which he has nailed up
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crowbar, Sound("wood.creak"), Sound("wood.tap", .7, 1.1, 1.4), Sound("cupboard.open", 1.6), Play(anim0, Enable(GetMc0, Goto[0])));
        Pick(1, GetMc0, Mc0, ClassBell);
        Solved(3, Goto[0], Sound("box.open"), Play(anim1, Enable(GetMc1)));
        Pick(2, GetMc1, Mc1, Chalk);
    }
}

sealed class Elmaq_53_1_0 : RoomPart    // the caretaker's box: the signs above five pegs, in the order of the pencil line that joins them in a pupil's notebook
{
    static readonly int[] pegSigns = [0, 2, 3, 5, 4];       // 0 wings, 1 flame, 2 foot, 3 horn, 4 egg, 5 moon, 6 bone
    static readonly int[] pegOrder = [1, 3, 0, 4, 2];

    ClickButton[] baseButtons;

    protected override void Init() =>
        Win(Wheels(baseButtons, [.. pegOrder.Select(peg => pegSigns[peg])], clue: "Elmaq_53_GameInfo0", sound: "wisk_53_mima").Quiet(), UseUp(Notebook));
}

sealed class Elmaq_53_2 : RoomPart      // the classroom door and the timetable
{
    public const int ClassroomOpened = 1;

    // The clock before the first lesson and after each one, in marks after twelve o'clock, as on the stand.
    static readonly int[] lessonBells = [90, 104, 117, 134, 4];

    ClickButton OpenBtn0, OpenBtn1; SceneObject kaimen, guanmen1; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Elmaq_53_GameInfo1"), Finish(0));
        On(OpenBtn0, Read("Elmaq_53_Mask0"));
        On(OpenBtn1, Sound("hm"), Replay(anim0));
        Step(ClassroomOpened, Hide(guanmen1, OpenBtn1), Show(kaimen));
    }
}

sealed class Elmaq_53_3 : RoomPart      // the stand where the class bell belongs
{
    ClickButton OpenBtn0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, ClassBell, Sound("iron.knock", .6), Play(anim0, Enable(Goto[0])));
        Solved(1, Goto[0],
            Sound("bell", 0, .7, 1.4), Play(anim1, Do<Elmaq_53_2>(ClassroomOpened), Do<Elmaq_53_0>(NotebookHung), Close(), Do<Elmaq_53>(LessonOver)));
    }
}

sealed class Elmaq_53_3_0 : RoomPart    // the stand's clock, which must show the end of the lesson
{
    const int PerHour = 120;            // positions of the long hand in an hour, so fine that it stays where the player lets go of it
    static readonly int[] lessonEnd = [11 * PerHour + 20], firstBell = [10 * PerHour + 30];    // ten past eleven, and a quarter past ten, in these positions

    ClickButton minuteHand; SceneObject hourHand;

    protected override void Init() =>
        Win(ClockDial(minuteHand, hourHand, positions: 12 * PerHour, lessonEnd, firstBell, clue: "Elmaq_53_GameInfo1", sound: "wisk_chilun").Near(1).Quiet());
}

sealed class Elmaq_53_4 : RoomPart      // a small dragon, who sleeps on metal things
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Hammer);
        Pick(1, GetMc1, Mc1, BarrelKey);
    }
}

sealed class Elmaq_53_5 : RoomPart      // the lever of the rain barrel
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, BarrelKey, Sound("key.turn", .4), Sound("switch.big", 1), Play(anim0, Close(), Do<Elmaq_53>(FireOut)));
        Shown(If(() => Other<Elmaq_53>().Did(FireOut), Do<Elmaq_53_7>(PlaquesRead)));   // the player can read the gate's plaques here
    }
}

sealed class Elmaq_53_6 : RoomPart      // cracks in the wall, with a niche behind them
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hammer, Sound("stone.press", .2, .6), Sound("stone.slide", .9), Play(anim0, Enable(Goto[0])));
        Solved(2, Goto[0], Sound("safe.open"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, GateKey);
    }
}

sealed class Elmaq_53_6_0 : RoomPart    // the niche's lock: the signs of the gate, in the order of their school bells
{
    static readonly int[] gateSigns = [2, 7, 0, 5, 3];
    static readonly int[] windowOfPlate = [3, 0, 4, 2, 1];  // the window for each plate, in the order in which the plates hang on the gate

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, gateSigns, clue: "Elmaq_53_GameInfo2", sound: "wisk_53_mima1").EitherWay().Quiet());
}

sealed class Elmaq_53_7 : RoomPart      // the gate to the snowy yard
{
    public const int PlaquesRead = 0;

    ClickButton OpenBtn0; Anim anim0, plates;

    protected override void Init()
    {
        Step(PlaquesRead, Clue("Elmaq_53_GameInfo2"), Finish(0));
        Shown(Do(PlaquesRead));
        Use(1, OpenBtn0, GateKey, Sound("key.turn", .4), Sound("latch", 1), Play(anim0), Done()).Else(Refuse(), Sound("chain"), Replay(plates));
    }
}

sealed class Elmaq_53_8 : RoomPart      // a drawing on discs, in a chalk ring with a gap
{
    // For each disc, its shape (round, square, six-sided) and its place at first.
    static readonly int[] discShapes = [0, 1, 2, 1, 0, 2, 1, 0, 0, 2, 1, 0, 1, 2, 1, 0], discStart = [11, 12, 9, 10, 15, 13, 6, 8, 7, 2, 3, 0, 1, 5, 14, 4];

    ClickButton OpenBtn0; Anim anim0; PuzzleGame_53 puzzleGame;

    protected override void Init()
    {
        puzzleGame = new(this, discShapes, discStart);
        Use(0, OpenBtn0, Chalk, Sound("chalk"), Play(anim0, Ready(puzzleGame)));
        Host(puzzleGame);
    }
}
