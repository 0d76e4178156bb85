// Level 37: a mail coach has waited fifty years for one torn letter.
// When the player puts it together, it opens the last box, and so the door to the old lady it was meant for.

using static Birsk_37;
using static Birsk_37_1;

sealed class Birsk_37 : RoomPart            // the coach; outside, the old lady waits with two cups of tea
{
    public const int Button = 0, DoorKey = 1, Scissors = 2, CaseKey = 3, BoxKey = 4, Scraps = 5, LetterOpener = 6, Stamp = 7, NumberRoll = 8;

    static readonly ToolItem[] Items = Table(
        Row(Button), Row(DoorKey), Row(Scissors), Row(CaseKey), Row(BoxKey), Row(Scraps), Row(LetterOpener), Row(Stamp), Row(NumberRoll));

    public const int Marks = 12;                                    // marks on the clock's face, five minutes apart
    public static readonly int[] departure = [55];                  // twenty-five to five, in marks after twelve
    public static readonly int[] lanterns = [1, 3, 2, 5, 4];        // the signs on the lanterns: 0 sun, 1 moon, 2 fish, 3 cup, 4 bird, 5 leaf
    public static readonly int[] postmark = [6, 9, 7, 4];

    Anim aniDoor; NextButton next;

    protected override void Init() =>
        Solved(5, Goto[5],
            Sound("sarn_openDoorSnd"), Sound("lettersnail.yes", 1.9), Sound("lettersnail.creeps", 2.7), Sound("shine", 6),
            Meanwhile(Play(aniDoor, Show(next))));
}

sealed class Birsk_37_0 : RoomPart          // a photo of the coach leaving, with the time on the station clock
{
    GetStarsButtonV2 getMc0;

    protected override void Init() => Shown(Clue("Birsk_37_GameInfo0"));
}

sealed class Birsk_37_1 : RoomPart          // the clock's case
{
    public const int ClockSet = 1;

    ClickButton getMc0;

    protected override void Init()
    {
        Pick(0, getMc0, LetterOpener);
        Step(ClockSet, Hide(Goto[0]), Show(Goto[1]));
        Solved(2, Goto[1]);
    }
}

sealed class Birsk_37_1_0 : RoomPart        // the clock's face
{
    static readonly int[] stoppedAt = [76];

    ClickButton minuteHand; SceneObject hourHand;

    protected override void Init()
    {
        var hands = ClockDial(minuteHand, hourHand, Marks * Marks, departure, stoppedAt, clue: "Birsk_37_GameInfo0", sound: "sarn_chilun0").Quiet();
        Win(0, hands, Sound("clock.strike"), Do<Birsk_37_1>(ClockSet), After(.8, Open<Birsk_37_1_1>()));
    }
}

sealed class Birsk_37_1_1 : RoomPart        // the hatch below the face, where gears bring up a number roll
{
    ClickButton openBtn0; SceneObject res0; Anim an0;

    protected override void Init()
    {
        FirstSeen(0, Sound("sarn_jiguanchilun"), Meanwhile(Play(an0, Enable(openBtn0))));
        Pick(1, openBtn0, res0, NumberRoll, Done(stays: true));
    }
}

sealed class Birsk_37_1_2 : RoomPart        // the postmark machine, without its stamp
{
    ClickButton OpenBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Stamp, Clue("Birsk_37_GameInfo1"), Sound("piece.put", .4), Sound("wood.thud", 1.1), Sound("paper.put", 2), Play(an0))
            .Else(Sound("metal.drop"), Replay(aniLack));
}

sealed class Birsk_37_2() : _Template_PickupItem(Scissors);     // the conductor's cap

sealed class Birsk_37_3 : RoomPart          // the luggage rack: a sealed parcel, a tied one, a small case
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject res0, res1; Anim an0, an1, aniSeal, aniString;

    protected override void Init()
    {
        Use(0, openBtn0, LetterOpener, Sound("paper.tear", .4), Sound("box.open", 1), Meanwhile(Play(an0, Enable(getMc0))))
            .Else(Refuse(), Sound("paper.put"), Replay(aniSeal));
        Pick(1, getMc0, res0, BoxKey);
        Use(2, openBtn1, Scissors, Sound("snip", .4), Sound("box.open", 1), Meanwhile(Play(an1, Enable(openBtn2))))
            .Else(Refuse(), Sound("paper.put"), Replay(aniString));
        Pick(3, openBtn2, res1, Button);
        Solved(5, Goto[0]);
    }
}

sealed class Birsk_37_3_0 : RoomPart        // the small case
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject res0; Anim an0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, CaseKey, Sound("lock.open", .5), Sound("box.open", 1), Play(an0, Enable(OpenBtn1))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, OpenBtn1, res0, DoorKey, Done(stays: true));
    }
}

sealed class Birsk_37_4 : RoomPart          // the post boxes
{
    ClickButton getMc0, getMc1; SceneObject res1, res7; Anim aniKeyBox, aniLanternBox;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(aniKeyBox, Enable(getMc0)));
        Pick(1, getMc0, res1, Scraps);
        Solved(2, Goto[1], Sound("sarn_openBoxSnd"), Play(aniLanternBox, Enable(getMc1)));
        Pick(3, getMc1, res7, Stamp);
        Solved(6, Goto[2]);
    }
}

sealed class Birsk_37_4_0 : RoomPart        // the box with a keyhole
{
    ClickButton OpenBtn0; Anim an0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, BoxKey, Sound("lock.open", .6), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_37_4_1 : RoomPart        // the box with five lanterns for buttons
{
    ClickButton openBtn0; ClickButton[] btnArr; Anim aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Button, Sound("piece.put"), Show(btnArr[1])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Win(1, Wheels(btnArr, lanterns, clue: "Birsk_37_GameInfo2", sound: "wood.tap").Quiet());
    }
}

sealed class Birsk_37_4_2 : RoomPart        // the box with number rolls
{
    ClickButton openBtn0; SceneObject res0; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(openBtn0)));
        Pick(2, openBtn0, res0, CaseKey, Done(stays: true));
    }
}

sealed class Birsk_37_4_2_0 : RoomPart      // the number rolls, with the first one missing
{
    ClickButton openBtn0; ClickButton[] lbtnArr, rbtnArr; Anim aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, NumberRoll, Sound("piece.put"), Show(rbtnArr[0])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Win(1, Wheels(rbtnArr, postmark, clue: "Birsk_37_GameInfo1", sound: "lock.wheel").Back(lbtnArr).Quiet());
    }
}

sealed class Birsk_37_5 : RoomPart          // the door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, DoorKey, Sound("lock.open", .6), Play(anim0)).Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_37_6 : RoomPart          // the letter on the sorting table
{
    ClickButton openBtn0; ClickButton[] itemArr; Anim an0, aniLack; Lev37PuzzleGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Scraps, Sound("paper.put", 0, .2), Show(itemArr[8], itemArr[9]), Ready(game)).Else(Sound("paper.put"), Replay(aniLack));
        Host(1, game, Clue("Birsk_37_GameInfo2"), Sound("sarn_chilunchang"), Sound("shine", 1.2, 1.7, 2.2, 2.7, 3.2), Play(an0));
    }
}
