// Level 15: an angler feels sorry for two carp. Back in the pond, they bring up the pull ring of a shutter.
// Behind the shutter hangs the key to the water gate, and behind the gate the sun rises.

using static Birsk_15;

sealed class Birsk_15 : RoomPart            // a water garden at daybreak
{
    public const int Board = 0, Ring = 1, Key = 2, Carp = 3;
    public static readonly ItemPiece OtherCarp = new(Carp, 2);

    static readonly ToolItem[] Items = Table(Row(Board), Row(Ring), Row(Key), Row(Carp, pieces: 2), Row(Carp, pieces: 2));

    public static readonly int[] plants = [3, 0, 2, 1];                         // the plants along the snail's way: lotus, reed, lily, iris

    /// <summary>The places of 44 sticks, on a grid with 13 half sticks in a row.</summary>
    public static readonly int[] places =
    [
        19, 33, 41, 35, 43, 45, 49, 55, 59, 61, 29, 71, 75, 79, 83, 85, 47, 89, 93, 67, 97, 31,
        57, 81, 69, 73, 87, 107, 95, 109, 113, 119, 121, 125, 133, 135, 149, 111, 99, 101, 137, 123, 127, 139,
    ];

    /// <summary>For each of these places, 1 if the window has a stick there.</summary>
    public static readonly int[] lattice =
    [
        0, 0, 1, 0, 0, 1, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1,
        1, 1, 1, 1, 1, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1,
    ];

    Anim anim0_OpenDoor; NextButton Next0;

    protected override void Init()
    {
        Music("pvr_molihua");
        Loop("pvr_niaoming", volume: .3);
        Solved(6, Goto[6], Sound("pvr_dakaishugui"), Sound("carps.leap", 2.6, 3.4), Meanwhile(Play(anim0_OpenDoor, Show(Next0))));
    }
}

sealed class Birsk_15_0 : RoomPart          // steps by the water: four pots, a snail, a loose board
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniMist;

    protected override void Init()
    {
        Shown(Clue("Birsk_15_GameInfo0"));
        Pick(0, GetMc0, Mc0, Board);
        Unveil(1, aniMist, "mist.lifts");
    }
}

sealed class Birsk_15_1 : RoomPart          // the lattice window of the tea house
{
    Anim aniBlind;

    protected override void Init()
    {
        Shown(Clue("Birsk_15_GameInfo1"));
        Unveil(0, aniBlind, "blind.rises");
    }
}

sealed class Birsk_15_2 : RoomPart          // the fish box: four boards, one missing
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] inputButton; SceneObject useBoard, Mc0; Anim[] sinks; Anim anim1_PassInput, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Board, Sound("pvr_fangshangmuban2"), Show(useBoard)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Keys(inputButton, [], plants, clue: "Birsk_15_GameInfo0", sound: "pvr_anxiamuban4")
            .Opens(sinks).Wrong("pvr_fangshangmuban3").JudgeAfter(.8).WinAfter(.1).MayBeGuessed(),
            Sound("pvr_mubandakai"), Play(anim1_PassInput, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Carp);
    }
}

sealed class Birsk_15_3 : RoomPart          // the flat stone: sticks in the pattern of the lattice, except for one
{
    const int Astray = 16, Gap = 8;

    ClickButton GetMc0; ClickButton[] slots; SceneObject[] sticks, held, free; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, new OneStick(this, slots, sticks, held, free, lattice, Astray, Gap).Quiet(), Sound("pvr_shibanxiachen"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, OtherCarp);
    }
}

sealed class Birsk_15_4 : RoomPart          // the pond beside the boat
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; GetStarsButtonV2 star; SceneObject mc0; Anim anim0, anim1_FishRunAway, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Carp, Sound("pvr_yurushui"), Sound("lotus.blooms", 1.8), Play(anim0, Enable(GetMc0)), Show(OpenBtn1))
            .Else(Sound("bubbles"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Ring);
        Press(2, OpenBtn1, Sound("carps.flee"), Play(anim1_FishRunAway, Enable(star)));
    }
}

sealed class Birsk_15_5 : RoomPart          // the shutter, without its pull ring
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ring, Sound("piece.put"), Sound("door.open", .7), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Key);
    }
}

sealed class Birsk_15_6 : RoomPart          // the lock of the water gate
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("pvr_baoxiangkaisuo", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}
