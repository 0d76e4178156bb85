// Level 47: only the dinosaur knows what opens the cupboard in the dolls' hospital, but a scarf holds his mouth shut.
// The player opens its clasp and plays on his teeth, and they give away their numbers.

using static Ambrel_47;

sealed class Ambrel_47 : RoomPart           // the ward at night, with two buttons missing on its door
{
    public const int Prescription = 0, Bone = 1, Buttons = 2, Scissors = 3;
    public static readonly ItemPiece HalfOnChest = new(Bone, 1), HalfOnTray = new(Bone, 2), BearButton = new(Buttons, 1), BoatButton = new(Buttons, 2);

    static readonly ToolItem[] Items = Table(
        Row(Prescription, info: "item0Show"), Row(Bone, pieces: 2), Row(Bone, pieces: 2), Row(Buttons, pieces: 2), Row(Buttons, pieces: 2), Row(Scissors));

    public static readonly int[] bones = [8, 4, 7, 6];              // numbers on the dinosaur's card: head, neck, belly, tail
    public static readonly int[] plasters = [2, 1, 6, 4, 3];        // on rabbit, monkey, frog, owl and cat
    public static readonly int[] waiting = [1, 3, 0, 2, 4];         // their order on the bench
    public static readonly int[] teeth = [4, 6, 1, 3, 5];           // the number that each tooth gives away
    public static readonly int[] prescription = [2, 4, 3, 0];       // the four teeth on the prescription

    // The doll's bones: where each belongs on the plate of light, and whose place it has at first.
    // The ribs and one hand are missing until the player adds them.
    public static readonly int[] boneX = [0, 0, 0, 0, -106, 106, -178, 178, -46, 46, -54, 54];
    public static readonly int[] boneY = [-222, -112, -26, 52, -102, -102, -134, -134, 138, 138, 246, 246];
    public static readonly int[] bonesAtFirst = [10, 4, 0, 8, 1, 11, 3, 2, 7, 5, 9, 6];

    public const int DoorOpened = 7;

    NextButton next0; Anim an0;

    protected override void Init() => Step(DoorOpened, Hide(Goto[6]), Sound("openDoorSnd"), Meanwhile(Play(an0, Show(next0))));
}

sealed class Ambrel_47_0 : RoomPart         // the instrument tray
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, HalfOnTray);
        Pick(1, GetMc1, mc1, Scissors);
    }
}

sealed class Ambrel_47_1() : _Template_LookTips("Ambrel_47_GameInfo1");       // the patients on the bench

sealed class Ambrel_47_2 : RoomPart         // the medicine chest, with half a bone on it
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, HalfOnChest);
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc1)));
        Pick(2, GetMc1, mc1, BearButton);
    }
}

sealed class Ambrel_47_2_0 : RoomPart       // the wheels of the chest: how many plasters does each patient have?
{
    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() => Win(DigitWheels(btnArr, strips, height: 200, plasters, clue: "Ambrel_47_GameInfo1", sound: "sarn_chilun0"));
}

sealed class Ambrel_47_3 : RoomPart         // the desk: the dinosaur's card, and a drawer that wants a bone
{
    ClickButton OpenBtn0, GetMc0; SceneObject paper; Anim anim0, aniLack;

    protected override void Init()
    {
        Shown(Clue("Ambrel_47_GameInfo2"));
        Use(0, OpenBtn0, Bone, Sound("piece.put", .4), Sound("drawer.open", .8), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, paper, Prescription, AtSight(Clue("Ambrel_47_GameInfo6")));
    }
}

sealed class Ambrel_47_4 : RoomPart         // the dinosaur's head: the scarf falls, and after his song he grins
{
    Anim anim0, anim1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cloth"), Sound("dino.aah", 1), Play(anim0, Show(Goto[1])));
        Solved(1, Goto[1], Sound("laugh.child", .4), Play(anim1));
    }
}

sealed class Ambrel_47_4_0 : RoomPart       // the clasp of his scarf
{
    ClickButton[] wheel;

    protected override void Init() => Win(Wheels(wheel, bones, clue: "Ambrel_47_GameInfo2", sound: "lock.wheel"));
}

sealed class Ambrel_47_4_1 : RoomPart       // his teeth, which are a xylophone
{
    MusicGame_click5 game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Host(game, Clue("Ambrel_47_GameInfo5"), Sound("teeth.told"), After(2.4));
    }
}

sealed class Ambrel_47_5 : RoomPart         // the wall cupboard, wrapped in bandages
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("morlo_jiandaojianbu", .2, .7), Sound("cloth", 1.1), Play(anim0, Show(Goto[0]))).Else(Sound("cloth"), Replay(aniTug));
        Solved(1, Goto[0], Sound("cupboard.open"), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, BoatButton);
    }
}

sealed class Ambrel_47_5_0 : RoomPart       // the lock of the cupboard, which needs the numbers of the teeth on the prescription
{
    ClickButton[] wheel; Anim[] press;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Ambrel_47_GameInfo5") && CheckGameInfo("Ambrel_47_GameInfo6"), Clue("Ambrel_47_GameInfo0")));
        Win(Wheels(wheel, [.. prescription.Select(tooth => teeth[tooth])], clue: "Ambrel_47_GameInfo0", sound: "lock.wheel").Press(press), UseUp(Prescription));
    }
}

sealed class Ambrel_47_6 : RoomPart         // a round plate that hides the lock of the night door
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Press(0, OpenBtn0, Sound("sarn_ningsuo"), Play(anim0, Show(Goto[0])));
}

sealed class Ambrel_47_6_0 : RoomPart       // six buttons on a ring
{
    ClickButton openBtn0, helpBtn, helpImg; SceneObject[] fresh; Anim aniLack; ClickExchange_track game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Buttons, Sound("piece.put", 0, .3), Show(fresh), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Open<Ambrel_47>(), Do<Ambrel_47>(DoorOpened));
        RuleCard(helpBtn, helpImg);
    }
}

sealed class Ambrel_47_7 : RoomPart         // a game for fun: what does the doll in the wheelchair look like inside?
{
    ClickButton openBtn0; ClickButton[] bullet; Anim anim0, anim1; HumanSkeletonClickGame game;

    protected override void Init()
    {
        game = new(this, bonesAtFirst, "card") { IsToy = true, MovesBeforeReady = true };
        Press(0, openBtn0, Sound("paper.put", .3), Play(anim0, Hide(anim0), Show(bullet[1], bullet[7]), Ready(game)));
        Host(1, game, Sound("bones.dance"), Play(anim1));
    }
}
