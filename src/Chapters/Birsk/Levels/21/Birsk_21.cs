// Level 21: a plum tree blossoms only when it hears the family's song. The phone knows the beginning, and the piano the rest.

using static Birsk_21;

sealed class Birsk_21 : RoomPart            // a bay with a paper door, and the tree behind it
{
    public const int Key = 0, Crank = 1, Phone = 2, SingingPhone = 3, Strip = 4;

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Crank), Row(Phone, window: "tool_0"), Row(SingingPhone, info: "item3Show"), Row(Strip, window: "tool_2"));

    public static readonly int[] song = [3, 1, 4, 0, 2];        // the birds in the order in which they sing and fly
    public static readonly int[] plays = [2, 1, 0, 3];          // the instrument of each aunt
    public static readonly int[] holes = [3, 4, 2, 8];          // the number of holes in each aunt's line on the strip
    public static readonly int[] lines = [3, 0, 2, 1];          // the aunt of each line on the strip

    public const int DoorOpened = 3;

    Anim aniDoor; NextButton next;

    protected override void Init() => Step(DoorOpened, Hide(Goto[6]), Sound("door.big"), Meanwhile(Play(aniDoor, Show(next))));
}

sealed class Birsk_21_0() : _Template_PickupItem(Crank) { GetStarsButtonV2 star; }      // the side table: a crank, and a tea bowl with something in it

sealed class Birsk_21_1 : RoomPart          // the piano stool: a key sticks to its screw, within reach only while the seat is up
{
    const double UpSeconds = 4;

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Effect[] sinks = [Disable(GetMc0), Sound("stool.climbs"), Rewind(anim0, Show(OpenBtn1))];
        Effect[] climbs = [Sound("stool.climbs"), Play(anim0, Enable(GetMc0), Meanwhile(After(UpSeconds, sinks)))];
        Use(0, OpenBtn0, Crank, climbs).Else(Sound("door.stuck"), Replay(aniStuck));
        On(OpenBtn1, [Hide(OpenBtn1), .. climbs]);
        Pick(1, GetMc0, mc0, Key);
    }
}

sealed class Birsk_21_2 : RoomPart          // an embroidered flight of birds
{
    Anim aniSilk;

    protected override void Init()
    {
        Shown(Clue("Birsk_21_GameInfo0"));
        Unveil(0, aniSilk, "cloth");
    }
}

sealed class Birsk_21_3 : RoomPart          // the small chest
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("pvr_baoxiangkaisuo"), Sound("box.open", .8), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Phone);
    }
}

sealed class Birsk_21_4() : _Template_LookTips("Birsk_21_GameInfo1");     // a photo of four aunts making music

sealed class Birsk_21_5 : RoomPart          // the piano
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0_OpenPiano, anim0, aniStuck, aniHollow;
    RhythmMasterGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, SingingPhone, Clue("Birsk_21_GameInfo2"), Sound("plum.song"), Play(anim0_OpenPiano, Ready(game)))
            .Else(Sound("door.stuck"), Replay(aniStuck), Replay(aniHollow));
        Host(1, game, Sound("paper.put"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Strip, AtSight(Clue("Birsk_21_GetMc0_Phone")));
    }
}

sealed class Birsk_21_6 : _Template_EmptyRoom;      // the garden door

sealed class Birsk_21_6_0 : RoomPart        // the lock of the garden door: a wheel for each aunt
{
    ClickButton[] clickBtn;

    protected override void Init() =>
        Win(0, Dials(clickBtn, 10, holes, clue: "Birsk_21_GameInfo1", sound: "pvr_zhuandongsuoxin").Across(-2).And("Birsk_21_GetMc0_Phone").WinAfter(.3),
            UseUp(Strip), Open<Birsk_21>(), Do<Birsk_21>(DoorOpened));
}

sealed class Birsk_21_tool_0 : RoomPart     // the phone: five birds, each with its own note
{
    ClickButton OpenBtn0; ClickButton[] birds; SceneObject[] shows; SceneObject screen, sung; Anim aniSong;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("pvr_shoujipingmu"), Hide(OpenBtn0), Show(screen));
        foreach (var (i, bird) in birds.Index()) bird.clickSnd = $"plum.bird{i}";
        Win(1, Keys(birds, shows, song, clue: "Birsk_21_GameInfo0", sound: null).Sink(-26).MayDrop().Behind(OpenBtn0).MayBeGuessed(),
            UseUp(Phone), Sound("plum.song"), Play(aniSong, Take(SingingPhone, sung), Close()));
    }
}

sealed class Birsk_21_tool_2 : _Template_EmptyRoom;     // the punched strip
