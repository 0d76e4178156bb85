// Level 16: a ring thrown over a giraffe's neck wins the last cube.
// The giraffe's long body reveals the number of the safe, and the key in it opens the way out between her legs.

using static Elmaq_16;

sealed class Elmaq_16 : RoomPart
{
    public const int Key = 0, Ring = 1, Cube = 2;

    static readonly ToolItem[] Items = Table(Row(Key), Row(Ring), Row(Cube));

    Anim kaiMenAnim; NextButton next;

    protected override void Init() => Solved(7, Goto[5], Sound("kdb_16_kaimen"), Meanwhile(Play(kaiMenAnim, Show(next))));
}

sealed class Elmaq_16_0 : RoomPart      // the plate, which shows where each animal sits on a dial; its veil draws aside when the player first comes near
{
    Anim aniVeil;
    GetStarsButtonV2 star;              // behind the tassel

    protected override void Init()
    {
        Shown(Clue("Elmaq_16_GameInfo1"), If(() => CheckGameInfo("Elmaq_16_GameInfo0"), Clue("Elmaq_16_GameInfo2")));
        Unveil(0, aniVeil, "curtain");
    }
}

sealed class Elmaq_16_1 : RoomPart      // the chest: a ring on the neck uncovers its dials
{
    ClickButton openBtn0, getMc0; SceneObject gameItem; Anim useAnim, kaiGaiAnim, aniNeck;

    protected override void Init()
    {
        Use(0, openBtn0, Ring, Sound("wood.tap", .7), Sound("curtain", 1.5), Play(useAnim, Show(Goto[0]))).Else(Sound("wood.creak"), Replay(aniNeck));
        Solved(1, Goto[0], Sound("kdb_22_xiangzikai", .8), Play(kaiGaiAnim, Show(getMc0)));
        Pick(2, getMc0, gameItem, Cube);
    }
}

sealed class Elmaq_16_1_0 : RoomPart    // the chest's dials: each hand must point to where an animal from the book sits on the plate
{
    static readonly int[] startPassWord = [5, 12, 2, 9];
    static readonly int[] endPassWord = [10, 13, 6, 3];     // snail, crab, fish, rabbit

    ClickButton[] clickBtns;

    protected override void Init()
    {
        var dials = Dials(clickBtns, positions: 16, endPassWord, startPassWord, clue: "Elmaq_16_GameInfo2", sound: "kdb_06_zhuanlun")
            .Tick(50).PointsToTap().Quiet();
        Win(dials);
    }
}

sealed class Elmaq_16_2 : RoomPart      // the first picture, which hides a ring and a wall of cubes; a number is behind the cubes
{
    ClickButton openBtn0, getMc0; SceneObject yuanHuan; Anim huaDongAnim, daKaiAnim;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("kdb_16_huakuang"), Play(huaDongAnim, Show(getMc0)));
        Pick(1, getMc0, yuanHuan, Ring, Show(Goto[0]));
        Solved(3, Goto[0], Sound("wood.slide"), Play(daKaiAnim));
    }
}

sealed class Elmaq_16_2_0 : RoomPart    // the wall: four animals that are much too long
{
    // The cube in each place at first, row by row: 0 to 3 belong to the giraffe, and so on. Cube 2 is missing.
    static readonly int[] mapData = [12, 0, 8, 13, 4, 14, 15, 1, 9, 5, 2, 6, 3, 10, 7, 11];

    DragMoveCube_16 game;
    ClickButton openBtn0; SceneObject hollow; Anim useAnim, aniHollow;

    protected override void Init()
    {
        game = new(this, mapData) { MovesBeforeReady = true };
        Use(0, openBtn0, Cube, Sound("wood.tap", .35), Play(useAnim, Hide(hollow), Ready(game))).Else(Sound("wood.tap"), Replay(aniHollow));
        Host(game, Clue("Elmaq_16_GameInfo3"));
    }
}

sealed class Elmaq_16_3 : RoomPart      // the picture book, which shuts whenever the player leaves
{
    ClickButton openBtn0; Anim openBookAnim;

    protected override void Init()
    {
        Unsaved(openBtn0, openBookAnim);
        Step(0, Clue("Elmaq_16_GameInfo0"), If(() => CheckGameInfo("Elmaq_16_GameInfo1"), Clue("Elmaq_16_GameInfo2")));
        On(openBtn0, Do(0), Hide(openBtn0), Sound("book.open"), Play(openBookAnim));
        Hidden(Call(() =>
        {
            openBookAnim.Pose(0);
            openBtn0.Visible = true;
        }));
    }
}

sealed class Elmaq_16_4 : RoomPart      // the second picture, which hides a safe
{
    ClickButton openBtn0, getMc0; SceneObject yaoShi; Anim yiKaiAnim, guiKaiAnim;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("kdb_16_huakuang"), Play(yiKaiAnim, Show(Goto[0])));
        Solved(1, Goto[0], Sound("kdb_16_baoxianguikai"), Play(guiKaiAnim, Show(getMc0)));
        Pick(2, getMc0, yaoShi, Key);
    }
}

sealed class Elmaq_16_4_0 : RoomPart    // the safe's wheels: the digits from behind the cubes, matched by their animals
{
    static readonly int[] answerValue = [5, 8, 3, 6];
    static readonly int[] niche = [2, 3, 1, 0];             // the wheel for each digit behind the cubes

    ClickButton[] clickPassword; Anim[] aniClicks; Anim aniTurn;

    protected override void Init()
    {
        var code = Wheels(clickPassword, answerValue, clue: "Elmaq_16_GameInfo3", sound: "kdb_38_anxia").Press(aniClicks).Quiet();
        Win(code, Replay(aniTurn));
    }
}

sealed class Elmaq_16_5 : RoomPart      // the gate between the giraffe's legs
{
    ClickButton openBtn0; Anim openDoorAnim, aniGate;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .8), Play(openDoorAnim)).Else(Sound("door.stuck"), Replay(aniGate));
}
