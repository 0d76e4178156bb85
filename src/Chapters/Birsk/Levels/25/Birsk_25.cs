// Level 25: a mouse has gnawed through the cable of Grandmother's three lifts.
// The player patches it and strings a ring of lamps, and the middle lift brings down the key.

using static Birsk_25;
using static Birsk_25_3;

sealed class Birsk_25 : RoomPart            // the ground floor of the pagoda
{
    public const int Screwdriver = 0, Tape = 1, Key = 2;

    static readonly ToolItem[] Items = Table(Row(Screwdriver), Row(Tape), Row(Key));

    public static readonly int[] signs = [7, 3, 2, 8];                 // the keys of the screen
    public static readonly int[] floorsDown = [1, -1, -1, 1];          // the box shows the key above (1) or below (-1) each sign, and an arrow to the right one

    // the lamps of the small and the large ring, and the possible wires between them
    public static readonly int[] lampX = [-367, -104, -392, -105, 160, -392, -132, 392], lampY = [213, 74, 69, -77, 68, -75, -202, 80];
    public static readonly int[] wireFrom = [0, 0, 0, 1, 1, 2, 4, 6, 5, 4, 3], wireTo = [4, 2, 3, 2, 3, 5, 7, 7, 6, 5, 5];
    public static readonly int[] manyLampX = [135, 383, 186, 264, 28, 113, -39, -44, -80, -199, -309, -185];
    public static readonly int[] manyLampY = [-4, -100, 215, 35, 110, -156, -210, -68, 180, 104, -167, -63];
    public static readonly int[] manyWireFrom = [0, 1, 1, 0, 0, 0, 3, 3, 5, 5, 4, 6, 6, 7, 7, 8, 9, 10, 2, 4, 8, 6];
    public static readonly int[] manyWireTo = [1, 3, 5, 2, 4, 6, 4, 6, 6, 8, 7, 7, 9, 8, 10, 9, 10, 11, 3, 5, 11, 11];

    public const int FirstLiftCame = 3, SecondLiftCame = 4, ThirdLiftCame = 5;

    NextButton next; Anim anim1_Elevator, anim2_Elevator, anim3_Elevator, anim4_Elevator_Welcome;

    protected override void Init()
    {
        Step(FirstLiftCame, Sound("lift"), Play(anim1_Elevator, Show(Goto[4])));
        Step(SecondLiftCame, Sound("lift"), Play(anim2_Elevator, Show(Goto[5])));
        Step(ThirdLiftCame, Sound("lift"), Play(anim3_Elevator, Show(Goto[6])));
        Solved(6, Goto[7], Show(next));
        Step(7, Sound("shine"), Meanwhile(Play(anim4_Elevator_Welcome)));
        Grown(If(() => Did(7), Meanwhile(Play(anim4_Elevator_Welcome))));    // the hall lights up again for whoever returns to the level
        Shown(If(() => Other<Birsk_25_3>().Did(CablePatched) && !Did(7), Do(7)));      // the hall lights up when the player returns from the patched cable
    }
}

sealed class Birsk_25_0() : _Template_PickupItem(Screwdriver);     // the first of a thousand steps

sealed class Birsk_25_1 : RoomPart          // the electric box: four signs on its side
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0_OpenBox;

    protected override void Init()
    {
        Shown(Clue("Birsk_25_GameInfo1"));
        Solved(0, Goto[0], Sound("box.open"), Play(anim0_OpenBox, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Tape);
    }
}

sealed class Birsk_25_1_0 : RoomPart        // the cover of the box, with two screws
{
    ClickButton OpenBtn0; Anim anim0_Left, anim1_Right, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Screwdriver, Sound("screw"), Play(anim0_Left, Sound("screw"), Play(anim1_Right))).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_25_2 : _Template_EmptyRoom;      // the grandchildren's screen, with a dragon asleep on it

sealed class Birsk_25_2_0 : RoomPart        // the keys of the screen
{
    ClickButton[] numberClickButton; ClickButton backClickButton, trueClickButton; SceneObject[] shows; Anim anim1_HideLoginPanel;

    protected override void Init()
    {
        var keys = Keys(numberClickButton, shows, signs, clue: "Birsk_25_GameInfo1", sound: "pvr_anjiansheng")
            .Back(backClickButton).Clear(trueClickButton, buzzes: true).Quiet("pvr_shuruzhengque");
        Win(1, keys, Clue("Birsk_25_GameInfo2"), Play(anim1_HideLoginPanel, Hide([.. numberClickButton, backClickButton, trueClickButton])));
    }
}

sealed class Birsk_25_3 : RoomPart          // the lift board: a gnawed cable, three switches
{
    public const int CablePatched = 0;

    ClickButton OpenBtn0, OpenBtn1; Anim anim1, aniSpark; Anim[] calls;

    protected override void Init()
    {
        Use(CablePatched, OpenBtn0, Tape, Sound("tape.rip", 0, 1.3), Play(anim1, Show(OpenBtn1, Goto[0], Goto[1]))).Else(Sound("spark"), Replay(aniSpark));
        Press(1, OpenBtn1, Sound("switch", 1), Play(calls[0], Close(), Do<Birsk_25>(FirstLiftCame)));
        Step(2);
        On(Goto[0], Do(2));
        Solved(4, Goto[0], Sound("switch", 1), Play(calls[1], Close(), Do<Birsk_25>(SecondLiftCame)));
        Solved(5, Goto[1], Sound("switch", 1), Play(calls[2], Close(), Do<Birsk_25>(ThirdLiftCame)));
    }
}

sealed class Birsk_25_3_0 : RoomPart        // a ring of eight lamps, which calls the second lift
{
    ConnectElectricalGame game; ClickButton helpBtn, helpImg;

    protected override void Init()
    {
        game = new(this, wireFrom, wireTo, lampX, lampY);
        RuleCard(helpBtn, helpImg);
        Host(0, game);
    }
}

sealed class Birsk_25_3_1 : RoomPart        // a ring of twelve lamps, which calls the third lift, with the star
{
    ConnectElectricalHardGame game; ClickButton helpBtn, helpImg;

    protected override void Init()
    {
        game = new(this, manyWireFrom, manyWireTo, manyLampX, manyLampY);
        RuleCard(helpBtn, helpImg);
        Host(0, game);
    }
}

sealed class Birsk_25_4 : _Template_EmptyRoom;      // the first lift, with Grandmother's chair

sealed class Birsk_25_5() : _Template_PickupItem(Key);     // the second lift, with the key in a basket

sealed class Birsk_25_6 : _Template_EmptyRoom { GetStarsButtonV2 GetStars; }      // the third lift

sealed class Birsk_25_7 : RoomPart          // the red door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("lock.open"), Sound("door.open", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}
