// Level 46: the fattest cat lies on the computer's cable and won't pose for a photo.
// A wound-up tin mouse makes her move, and a small mouse on the screen brings the number of the door.

using static Dovra_46;
using static Dovra_46_1;

sealed class Dovra_46 : RoomPart            // the cat photographer's flat
{
    public const int Knob = 0, TinMouse = 1, WindingKey = 2, WoundMouse = 3, Butterfly = 4, Cable = 5,
        Disk = 6, DiskWithCable = 7, PhotoPiece = 8, SlideWheel = 10;
    public static readonly ItemPiece OtherPiece = new(PhotoPiece, 2);

    static readonly ToolItem[] Items = Table(
        Row(Knob), Row(TinMouse, window: "tool_0"), Row(WindingKey), Row(WoundMouse), Row(Butterfly),
        Row(Cable), Row(Disk, window: "tool_1"), Row(DiskWithCable),
        Row(PhotoPiece, pieces: 2), Row(PhotoPiece, pieces: 2), Row(SlideWheel));

    public const int DoorOpened = 20;

    Anim aniDoor; NextButton next;

    protected override void Init() => Step(DoorOpened, Hide(Goto[7]), Sound("openDoorSnd"), Play(aniDoor, Show(next)));
}

sealed class Dovra_46_0 : RoomPart          // the sofa; its cushion falls back when the player leaves
{
    ClickButton GetMc0, GetMc1, OpenBtn1; SceneObject mc0, mc1; Anim lifts;

    protected override void Init()
    {
        Unsaved(lifts);
        Pick(0, GetMc0, mc0, WindingKey);
        On(OpenBtn1, Sound("pvr_32_yidongZhentou"), Toggle(lifts));
        Pick(2, GetMc1, mc1, Knob, Sound("pvr_32_yidongZhentou"), Rewind(lifts));
        Hidden(Call(() => lifts.Pose(0)));
    }
}

sealed class Dovra_46_1 : RoomPart          // the desk; the computer wakes once its keyboard is clear
{
    public const int DiskConnected = 1;

    ClickButton GetMc0, OpenBtn0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, SlideWheel, Enable(Goto[0]));
        Use(DiskConnected, OpenBtn0, DiskWithCable,
            Clue("Dovra_46_GameInfo4"), Sound("piece.put", .8), Sound("lock.click", 1.1), Play(anim0, Open<Dovra_46_1_0>()));
    }
}

sealed class Dovra_46_1_0 : RoomPart        // the screen: a mouse from the disk wants to get home
{
    static readonly PerPlayer randomNumValue = new([4, 7, 2, 9, 5], count: 1);
    public static readonly PerPlayer doorCode = new([3, 8, 1, 6, 4], () => [3, 8, 1, 6, randomNumValue]);

    ClickButton openBtn0, openBtn1, diskPlace; SceneObject board, password; Anim aniStir, anim0, anim1; Dovra_46_MoveFaceIconGame game;

    protected override void Init()
    {
        game = new(this);
        var music = Loop("pvr_46_xiaoyouxiBG", volume: 0);
        Grown(If(() => !Did(0), Meanwhile(Replay(aniStir))));          // the sleeping camera opens its eyes for a moment, to show that the player can wake it
        Press(0, openBtn0, Sound("mouse.click"), Sound("appear", .1), Play(anim0, If(HasDisk, Do(1))));
        // A player who drags the disk to the window means its place on the desk.
        On(diskPlace, Needs(DiskWithCable), Close(), Do<Dovra_46_1>(DiskConnected));
        Shown(If(() => HasDisk() && Did(0) && !Did(1), Do(1)));
        Step(1, Sound("mouse", .5), Meanwhile(Play(anim1, Show(openBtn1))));
        Press(2, openBtn1, Hide(openBtn1), Show(board), Volume(music, .6), Ready(game));
        Host(3, game, Volume(music, 0), Hide(board), Show(password), Clue("Dovra_46_GameInfo1"));
    }

    bool HasDisk() => CheckGameInfo("Dovra_46_GameInfo4");
}

sealed class Dovra_46_2 : RoomPart          // the slide projector: the third slide has the star, the last one shows a drawer
{
    const int StarTaps = 3;

    ClickButton OpenBtn0, OpenBtn1, knobPlace; SceneObject wheel, pointer; SceneObject[] slides; Anim anim0, anim2, aniStar; GetStarsButtonV2 star;
    int turns, taps;

    int Slide => (turns % slides.Length + slides.Length) % slides.Length;

    protected override void Init()
    {
        Unsaved([wheel, pointer, .. slides]);
        Effect shines = If(() => Did(0, 1), Sound("lamp.on"), Show(OpenBtn1, slides[0]));
        Use(0, knobPlace, Knob, Sound("lock.click", .6), Play(anim0, Hide(anim0), Show(pointer), shines));
        Use(1, OpenBtn0, SlideWheel, Sound("lock.click", .6), Play(anim2, Hide(anim2), Show(wheel), shines));
        On(OpenBtn1, TurnBy(1));
        OpenBtn1.onWheel += way => Run(TurnBy(way));
        star.delayCall = collect => Run(++taps < StarTaps ? [Sound("shine"), Replay(aniStar)] : [Sound("appear"), Play(aniStar, Call(collect))]);
    }

    Effect[] TurnBy(int way) =>
    [
        Sound("pvr_xuanzhuananniuqiehuan"), Sound("pvr_shoujipingmuqiehuan", .2), Call(() => turns += way),
        Move(Turn, () => { },
            Call(() => slides.Only(Slide)),
            If(() => Slide == slides.Length - 1,
                Clue("Dovra_46_GameInfo2"), If(() => CheckGameInfo("Dovra_46_GameInfo3"), Clue("Dovra_46_GameInfo0")), Finish(2))),
    ];

    Tween Turn()
    {
        wheel.TurnTo(-90 * turns, .5);
        return pointer.TurnTo(90 * turns, .5);
    }
}

sealed class Dovra_46_3 : RoomPart          // the cat, on top of the cable
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniCat;

    protected override void Init()
    {
        Use(0, OpenBtn0, WoundMouse, Sound("train.toy"), Sound("cat.sweet", .9), Sound("whoosh", 1.2), Sound("wood.creak", 1.6), Play(anim0, Show(GetMc0)))
            .Else(If(() => !aniCat.IsPlaying, Sound("pvr_mao"), Replay(aniCat)));
        Pick(1, GetMc0, mc0, Cable);
        Pick(2, GetMc1, mc1, OtherPiece);
    }
}

sealed class Dovra_46_4 : RoomPart          // four portraits in pieces, with the tin mouse behind them
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1, board; ClickButton[] pieces; Anim anim0, aniGap, slides; Dovra_46_MovePictureGame game;

    protected override void Init()
    {
        game = new(this);
        Pick(0, GetMc0, mc0, Butterfly);
        Use(1, OpenBtn0, PhotoPiece, Sound("paper.put", .3, .6), Play(anim0, Hide(anim0), Show(pieces[1], pieces[3]), Ready(game)))
            .Else(Sound("paper.put"), Replay(aniGap));       // the two empty places gleam
        Host(2, game, Clue("Dovra_46_GameInfo3"), If(() => CheckGameInfo("Dovra_46_GameInfo2"), Clue("Dovra_46_GameInfo0")),
            Hide([board, .. pieces]), Show(slides), Sound("pvr_huakuangyidong", .3), Play(slides, Show(GetMc1)));
        Pick(3, GetMc1, mc1, TinMouse);
    }
}

sealed class Dovra_46_5 : RoomPart          // the cat house
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Butterfly, Sound("lock.click", .8), Sound("cupboard.open", 1.2), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, PhotoPiece);
    }
}

sealed class Dovra_46_6 : RoomPart          // the drawer
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Disk);
    }
}

sealed class Dovra_46_6_0 : RoomPart        // the wheels of the drawer: whose toy is it?
{
    static readonly int[] cats = [1, 2, 0, 3];      // the cats on the wheels: 0 fat, 1 long, 2 one ear, 3 fluffy; their toys: 0 ball, 1 fish, 2 feather, 3 bell

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, cats, clue: "Dovra_46_GameInfo0", sound: "wheel.tick"));
}

sealed class Dovra_46_7 : _Template_EmptyRoom;     // the front door

sealed class Dovra_46_7_0 : RoomPart        // the lock of the front door: five pieces of cheese
{
    static readonly int[] holes = [2, 4, 1, 5, 3];      // the number of holes in each piece; the screen has the same pieces, from one hole to five

    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(0, Wheels(clickPassword, Dovra_46_1_0.doorCode, clue: "Dovra_46_GameInfo1", sound: "wheel.tick"), Open<Dovra_46>(), Do<Dovra_46>(DoorOpened));
}

sealed class Dovra_46_tool_0 : RoomPart     // the tin mouse, which must be wound up
{
    ClickButton openBtn0; SceneObject wound; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, wound, TinMouse, with: WindingKey, into: WoundMouse).Else(Refuse(), Sound("gear.tick"));
}

sealed class Dovra_46_tool_1 : RoomPart     // the disk, which needs a cable
{
    ClickButton openBtn0; SceneObject joined; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, joined, Disk, with: Cable, into: DiskWithCable).Else(Refuse(), Sound("lock.click"));
}
