// Level 3: a toy camera has never taken a picture. Three fish show how to turn the projector's rings.
// The first photo then shows the number for the lens, and the moon falls in.

using static Ambrel_3;

sealed class Ambrel_3 : RoomPart            // inside the camera
{
    public const int Tap = 0, Slide = 1;

    static readonly ToolItem[] Items = Table(Row(Tap), Row(Slide));

    Anim animator; NextButton next0;

    protected override void Init() => Solved(5, Goto[5], Sound("sarn_lamen", .1), Sound("moon.falls", 1), Meanwhile(Play(animator, Show(next0))));
}

sealed class Ambrel_3_0 : RoomPart          // the tool tray
{
    ClickButton GetMc0; SceneObject shuilongtou;

    protected override void Init() => Pick(0, GetMc0, shuilongtou, Tap);
}

sealed class Ambrel_3_1 : RoomPart          // something pale lies under the dark water
{
    ClickButton OpenBtn0; SceneObject handle; Anim anim0, anim1, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Tap, Clue("Ambrel_3_GameInfo1"), Show(handle), Sound("morlo_shengxiu", .2), Play(anim1, Sound("morlo_shuichipaishui"), Play(anim0)))
            .Else(Sound("tin.tap"), Replay(aniLack));
}

sealed class Ambrel_3_2 : _Template_EmptyRoom;     // a picture on the line, cut into squares

sealed class Ambrel_3_2_0 : RoomPart        // a pond with three fish
{
    public static readonly int[] standsOn = [6, 3, 8, 1, 10, 7, 4, 0, 11, 2, 9, 5];         // where each square starts

    SceneObject wancheng; PicturePuzzleEasy game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Clue("Ambrel_3_GameInfo2"), Show(wancheng));
    }
}

/// <summary>A picture cut into squares. The player swaps two at a time.</summary>
sealed class PicturePuzzleEasy(RoomPart part) : SwappingGame(part, new Slots(Ambrel_3_2_0.standsOn, goal: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]))
{
    ClickButton[] AllCube;

    protected override void Init() => Swap(AllCube, "paper.put", seconds: .7);
}

sealed class Ambrel_3_3 : RoomPart          // a box of photos, one of them clear as glass
{
    ClickButton GetMc0; SceneObject zhaopian;

    protected override void Init() => Pick(0, GetMc0, zhaopian, Slide);
}

sealed class Ambrel_3_4 : RoomPart          // the projector: the frame for its slide hangs in front of its rings
{
    ClickButton OpenBtn0; Anim aniSlide, anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Slide, Sound("glass.slide", .2), Sound("lock.click", 1.3), Play(aniSlide)).Else(Sound("tin.tap"), Replay(aniLack));
        Solved(1, Goto[0], Clue("Ambrel_3_GameInfo6"), Sound("morlo_dianciganrao"), Play(anim0));
    }
}

sealed class Ambrel_3_4_0 : RoomPart        // the projector's three rings
{
    public static readonly int[] answerPassword = [7, 4, 2];    // where the long, the round and the flat fish point, in eighths of a turn from straight up

    ClickButton[] passwordDisk;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Ambrel_3_GameInfo1") && CheckGameInfo("Ambrel_3_GameInfo2"), Clue("Ambrel_3_GameInfo3")));
        Win(Dials(passwordDisk, positions: 8, answerPassword, clue: "Ambrel_3_GameInfo3", sound: "lock.wheel").Quiet());
    }
}

sealed class Ambrel_3_5 : RoomPart          // number keys under four ducks, which wear their hats but no numbers
{
    public static readonly int[] raceNumbers = [2, 7, 5, 4];            // the ducks' numbers, in their order above the keys: top hat, cone, crown, cap
    public static readonly int[] hatsInRace = [1, 3, 0, 2];             // the order in which they swim, the leader first

    ClickButton[] numberClickButton; SceneObject[] passwordPosition; ClickButton backClickButton, trueClickButton;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, raceNumbers, clue: "Ambrel_3_GameInfo6", sound: "elelocks")
            .Back(backClickButton).Clear(trueClickButton, blinks: true).JudgeAfter(.5));
}
