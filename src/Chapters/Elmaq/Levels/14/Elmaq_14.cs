// Level 14: a racing snail needs a course. His car hides the way to two crayons, and the map that they draw gives the player the key to the gate.

using static Elmaq_14;

sealed class Elmaq_14 : RoomPart
{
    public const int Handle = 0, Crayon = 1, Key = 3, HintPaper = 4;
    public static readonly ItemPiece YellowCrayon = new(Crayon, 2);

    static readonly ToolItem[] Items = Table(Row(Handle), Row(Crayon, pieces: 2), Row(Crayon, pieces: 2), Row(Key), Row(HintPaper, info: "item4Show"));

    Anim kaiMenAnim; NextButton next;

    protected override void Init() =>
        Solved(4, Goto[6], Sound("kdb_14_kaimenMain", .3), Sound("car.light", 2), Sound("engine.start", 2.2), Sound("horn", 3.2), Sound("cheer", 5.8),
            Hide(Goto[0], Goto[2], Goto[3]), Meanwhile(Play(kaiMenAnim, Show(next))));      // the car drives off, so its close-ups close, too
}

/// <summary>A view with the pennant of one of the four racers, which unfurls when the player first sees it.
/// The player who has seen all four knows the number of the plate.</summary>
abstract class PennantView(int number) : RoomPart
{
    const int Unfurled = 20, Pennants = 4;

    Anim aniUnfurl;

    protected override void Init()
    {
        FirstSeen(Unfurled, Sound("cloth", .3), Meanwhile(Play(aniUnfurl)));
        Shown(Clue(NameOf(number)), If(() => CheckGameInfo([.. Enumerable.Range(0, Pennants).Select(NameOf)]), Clue(NameOf(Pennants))));
    }

    static string NameOf(int clue) => $"Elmaq_14_GameInfo{clue}";
}

sealed class Elmaq_14_0() : PennantView(0)      // the car's tail with the starting handle
{
    ClickButton getMc0; SceneObject baShou;

    protected override void Init()
    {
        base.Init();
        Pick(0, getMc0, baShou, Handle);
    }
}

sealed class Elmaq_14_0_0 : RoomPart            // the number plate: a digit for each racer, in the order on the paper
{
    static readonly int[] plateCode = [3, 5, 9, 1];

    ClickButton[] clickPassword, clickBack; ClickButton getMc0; SceneObject labiRed; Anim daKaiChePaiAnim;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, plateCode, clue: "Elmaq_14_GameInfo4", sound: "kdb_14_click").Back(clickBack).Quiet(),
            UseUp(HintPaper), Disable([.. clickPassword, .. clickBack]), Sound("kdb_14_chepaikai"), Play(daKaiChePaiAnim, Show(getMc0)));
        Pick(1, getMc0, labiRed, Crayon);
    }
}

sealed class Elmaq_14_1 : RoomPart              // the tool cabinet, which opens with the starting handle
{
    ClickButton openBtn0, getMc0; SceneObject labiYellow; Anim openGuiZiAnim, aniRattle;

    protected override void Init()
    {
        Use(0, openBtn0, Handle, Sound("gears", 1, 1.900, 2.800), Play(openGuiZiAnim, Show(getMc0))).Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(1, getMc0, labiYellow, YellowCrayon);
    }
}

sealed class Elmaq_14_2() : PennantView(1)      // the dashboard
{
    protected override void Init()
    {
        base.Init();
        Shown(Clue("Elmaq_14_GameInfo5"));
    }
}

sealed class Elmaq_14_3 : RoomPart              // the wheel hub: the dashboard's dials, upright and reordered. Red marks on the dashboard show how to read them
{
    static readonly int[] dialCode = [3, 8, 1, 6, 10];
    static readonly int[] dashboard = [3, 0, 4, 2, 1], askew = [3, 7, 9, 4, 2];     // how many marks each of the dashboard's dials is turned

    ClickButton[] clickPassword; ClickButton getMc0; SceneObject tiShiZhi; Anim[] xuanzhong; Anim cheLunAnim;

    protected override void Init()
    {
        Win(0, Dials(clickPassword, positions: 11, dialCode, clue: "Elmaq_14_GameInfo5", sound: "kdb_46_anniu").PointsToTap().Quiet(),
            Disable(clickPassword), Sound("kdb_14_chelunkai", .1, .9), Play(cheLunAnim, Show(getMc0)));
        foreach (var (dial, light) in clickPassword.Zip(xuanzhong)) On(dial, Replay(light));
        Pick(1, getMc0, tiShiZhi, HintPaper);
    }
}

sealed class Elmaq_14_4() : PennantView(2)      // the shelf with the cups
{
    GetStarsButtonV2 star;                      // in the largest cup
}

sealed class Elmaq_14_5() : PennantView(3);     // the map on the wall, with its crayons

sealed class Elmaq_14_5_0 : RoomPart            // two maps without roads: each has only one solution that joins all flags
{
    const string meadows = """
        B b b b b b
        C A a a a b
        c e e E A B
        c e D d d d
        c e E c C d
        c c c c D d
        """;
    const string hills = """
        B C c c c C
        b E e d d D
        b F e D F A
        B f e E f a
        A f f f f a
        a a a a a a
        """;

    ClickButton openBtn0, getMc0; SceneObject keyItem; Anim useAnim, aniGaps, aniSheet, anGeKaiAnim; LineXGame_14[] game;

    protected override void Init()
    {
        game = [new(this, 0, meadows), new(this, 1, hills)];
        Use(0, openBtn0, Crayon, Sound("piece.put", 1.100, 1.700), Play(useAnim, Ready(game[0]))).Else(Refuse(), Sound("wood.tap"), Replay(aniGaps));
        Step(1, Sound("page"), Play(aniSheet, Ready(game[1])));
        Step(2, Finish(1), Sound("train.toy", .2), Sound("kdb_14_angekai", 2.500), Play(anGeKaiAnim, Show(getMc0)));
        Host(game[0], If(() => HasSkipped, Do(2)).Else(Do(1)));       // a player who skips one map doesn't have to draw the other
        Host(game[1], Do(2));
        Pick(3, getMc0, keyItem, Key);
    }
}

sealed class Elmaq_14_6 : RoomPart              // the lock of the gate
{
    ClickButton openBtn0; Anim keyAnim, aniLocked;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .9), Sound("shine", 1.600), Play(keyAnim)).Else(Sound("door.stuck"), Replay(aniLocked));
}
