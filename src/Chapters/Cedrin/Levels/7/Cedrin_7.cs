// Level 07: an iron knight has slept at the gate for a hundred years, and no kiss could wake him. Lightning does.

using static Cedrin_7;
using static Cedrin_7_5_1;

sealed class Cedrin_7 : RoomPart            // a tower open to the storm
{
    public const int Pliers = 0, Screwdriver = 1, Tape = 2, Plate = 3, Pass = 4, Lightning = 5, Crank = 6;

    static readonly ToolItem[] Items = Table(Row(Pliers), Row(Screwdriver), Row(Tape), Row(Plate, info: "item3Show"), Row(Pass), Row(Lightning), Row(Crank));

    public static readonly int[] weatherRow = [2, 3, 0, 1];         // on the cloth: 0 sun, 1 cloud, 2 drop, 3 snowflake
    public static readonly int[] weatherDigits = [7, 4, 1, 8];      // on the plate, the digit for each weather
    public static readonly int[] boxDigits = [.. weatherRow.Select(weather => weatherDigits[weather])];
    public static readonly int[] shieldRow = [3, 0, 5, 8, 4];       // the animals on the knight's shield, as positions on the dial

    public const int Mended = 7, Powered = 12;
    const int Awake = 13;

    Anim anim0_PlayRobat, anim0_Door, aniSpark; NextButton Next0;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Step(Mended, If(() => Did(Mended, Powered), Do(Awake)));
        Step(Powered, If(() => Did(Mended, Powered), Do(Awake)).Else(Sound("spark"), Play(aniSpark)));
        Step(Awake, Sound("zap"), Sound("thunder", 1.300), Play(anim0_PlayRobat), Do<Cedrin_7_5_1>(GrilleOpened));
        Solved(18, Goto[6], Sound("gate.open"), Play(anim0_Door, Show(Next0)));
    }
}

sealed class Cedrin_7_0 : RoomPart          // the armourer's shelf: tools, a toy cannon, a tool box
{
    const int ShotsToFire = 4;

    ClickButton GetMc0, GetMc1, GetMc3, OpenBtn0; SceneObject mc0, mc1, mc3; GetStarsButtonV2 star; Anim anim0, aniPush, aniBoom, aniStar;
    int shots;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Pliers);
        Pick(1, GetMc1, mc1, Screwdriver);
        On(OpenBtn0, Call(() => shots++), If(() => shots < ShotsToFire, Sound("switch"), Replay(aniPush)).Else(Do(2)));
        Step(2, Hide(OpenBtn0), Sound("thunder"), Play(aniBoom, If(() => !StarIsTaken(), Sound("appear"), Play(aniStar, Enable(star)))));
        Solved(4, Goto[0], Sound("metal.drop"), Play(anim0, Enable(GetMc3)));
        Pick(5, GetMc3, mc3, Crank);
    }
}

sealed class Cedrin_7_0_0 : RoomPart        // four digits below four empty windows
{
    ClickButton[] wheel;

    protected override void Init() => Win(0, Wheels(wheel, boxDigits, clue: "Cedrin_07_GameInfo0", sound: "dial.tick"), UseUp(Plate));
}

sealed class Cedrin_7_1 : RoomPart          // a basket, its lid tied with wire
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pliers, Sound("wire.cut"), Play(anim0, Enable(GetMc0, Goto[0])));
        Pick(1, GetMc0, mc0, Tape);
    }
}

sealed class Cedrin_7_1_0 : RoomPart        // the cloth at the bottom of the basket
{
    protected override void Init() => Shown(Clue("Cedrin_07_GameInfo0_0"), If(() => CheckGameInfo("Cedrin_07_GameInfo1"), Clue("Cedrin_07_GameInfo0")));
}

sealed class Cedrin_7_2 : RoomPart          // the torn copper cord
{
    ClickButton OpenBtn0; Anim anim0, aniTwitch;

    protected override void Init() =>
        Use(0, OpenBtn0, Tape, Sound("tape.rip"), Play(anim0, If(() => Other<Cedrin_7>().Did(Powered), Close()), Do<Cedrin_7>(Mended)))
            .Else(Sound("spark"), Replay(aniTwitch));
}

sealed class Cedrin_7_3 : RoomPart          // the storm catcher
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("metal.drop"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Crank, Sound("dial.loop"), Sound("zap", 1), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Lightning);
    }
}

sealed class Cedrin_7_4 : RoomPart          // the fuse cupboard
{
    ClickButton OpenBtn0; Anim anim0; VisorSwitches game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Lightning, Sound("glass.clink"), Sound("switch.big", .8), Play(anim0, Ready(game)));
        Host(1, game, After(.7, Close(), Do<Cedrin_7>(Powered)));
    }
}

sealed class Cedrin_7_5 : RoomPart          // the herald
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0_IDCard;

    protected override void Init()
    {
        Solved(3, Goto[1], Sound("appear"), Play(anim0_IDCard, Enable(GetMc0)));
        Pick(4, GetMc0, mc0, Pass);
    }
}

sealed class Cedrin_7_5_0 : RoomPart        // the plate under the herald's chin
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Plate, AtSight(Clue("Cedrin_07_GameInfo1"), If(() => CheckGameInfo("Cedrin_07_GameInfo0_0"), Clue("Cedrin_07_GameInfo0"))));
    }
}

sealed class Cedrin_7_5_1 : RoomPart        // the dial on the herald's chest, behind a grille until the knight is awake
{
    public const int GrilleOpened = 1;

    ClickButton OpenBtn_CanNoClick; SceneObject grille; RotateSelectionIconGame game;

    protected override void Init()
    {
        game = new(this, shieldRow);
        On(OpenBtn_CanNoClick, CantDo(), Sound("metal.drop"), Call(() => grille.Shake()));
        Step(GrilleOpened, Hide(grille), Ready(game));
        Host(0, game);
    }
}

sealed class Cedrin_7_6 : RoomPart          // the slot in the frame of the gate
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Pass, Sound("paper.put"), Play(anim0));
}
