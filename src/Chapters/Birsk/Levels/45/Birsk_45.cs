// Level 45: Grandfather's popcorn goes bang in a minute. The player cuts the cord of the hammer, wakes his granddaughter's machine and mends its picture.
// The machine has the key to the door.

using static Birsk_45;
using static Birsk_45_4;

sealed class Birsk_45 : RoomPart            // a popcorn kitchen on the night of the feast
{
    public const int GreenKnob = 0, Crank = 1, Pliers = 2, DoorKey = 3, Card = 4;

    static readonly ToolItem[] Items = Table(Row(GreenKnob), Row(Crank), Row(Pliers), Row(DoorKey), Row(Card, info: "item4Show"));

    public static readonly int[] hops = [8, 7, 4, 5, 3];                       // the keys of the tin box that the grain hops on
    public static readonly int[] grainsWanted = [2, 8, 6, 14];                 // the grains in each tube; the card shows half as many, before they popped
    public static readonly int[] startAt = [0, 4, 9, 7, 3, 1, 2, 5, 8, 6];     // the place of each tin of the picture

    public const int CordCut = 8, FireStoked = 9, PopcornBurst = 10;
    const double Minute = 60;

    ClickButton GetMc0; SceneObject mc0; Anim anim0_PlaySlider, anim1_OpenMonitor, anim2_Reset;

    protected override void Init()
    {
        (string, double)[] bang = [("pvr_baozha", .1), ("popcorn.pop", .3), ("popcorn.pop", 1.4)];
        var clock = new Flood(this, anim2_Reset, "clock", (digits, gone) => ShowTime(digits, Minute * (1 - gone)), bang,
            keep: "Birsk_45_BoomFullTime", Minute) { Tick = "popcorn.tick" };
        Start(Hide(anim2_Reset));
        Shown(Call(clock.Begin));
        Solved(3, Goto[2], Sound("pvr_xiahuamen"), Play(anim0_PlaySlider, Enable(GetMc0)));
        Pick(4, GetMc0, mc0, GreenKnob);
        Solved(6, Goto[3], Sound("pvr_welcome"), Play(anim1_OpenMonitor, Enable(Goto[4])));
        Step(CordCut, Set(clock.Stop));
        Step(FireStoked, Call(() => clock.Hurry(2)));
        Step(PopcornBurst, Call(() => clock.Hurry(Minute)));
    }

    /// <summary>Tens, seconds, tenths, hundredths. From afar, only the first two are visible.</summary>
    static void ShowTime(SceneObject digits, double left)
    {
        int hundredths = (int)(left * 100);
        foreach (var (place, unit) in digits.Children.Zip([1000, 100, 10, 1])) place.Children.Only(hundredths / unit % 10);
    }
}

sealed class Birsk_45_0 : RoomPart          // the iron shutter, with steam behind it
{
    ClickButton OpenBtn0_OpenWindow; Anim anim0_OpenWindow;

    protected override void Init() => Press(0, OpenBtn0_OpenWindow, Sound("pvr_kaitiegui"), Play(anim0_OpenWindow, Enable(Goto[0])));
}

sealed class Birsk_45_0_0 : RoomPart        // the pot: the blue cord works the hammer, the red one holds the lid down
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn3_Forward, OpenBtn4_ResetGame; Anim anim0_CutRed, anim1_CutBlue, anim3_ResetGame, aniFlame;

    protected override void Init()
    {
        On(OpenBtn0, Keeps(Pliers, Sound("popcorn.lid")), Sound("scissors", .5), Play(anim0_CutRed), After(2.2, Do<Birsk_45>(PopcornBurst)));
        Use(1, OpenBtn1, Pliers, Hide(OpenBtn0, OpenBtn3_Forward, OpenBtn4_ResetGame), Do<Birsk_45>(CordCut), Sound("scissors", .5), Play(anim1_CutBlue))
            .Else(Sound("popcorn.lid"));
        On(OpenBtn3_Forward, Sound("match"), Do<Birsk_45>(FireStoked), Replay(aniFlame));
        On(OpenBtn4_ResetGame, Sound("popcorn.one"), Do<Birsk_45>(PopcornBurst), Play(anim3_ResetGame));
    }
}

sealed class Birsk_45_1 : RoomPart          // the tin box, whose lamp sends a grain hopping over the keys
{
    ClickButton OpenBtn0; ClickButton[] keys; Anim anim1_PlayTip, anim2_OpenBox, aniClose;

    protected override void Init()
    {
        On(OpenBtn0,
            Clue("Birsk_45_GameInfo3"),
            If(() => !anim1_PlayTip.IsPlaying, Sound("pvr_deng"), Sound("popcorn.one", .5, 1.35, 2.2, 3.05, 3.9), Replay(anim1_PlayTip)));
        var tin = Keys(keys, [], hops, clue: "Birsk_45_GameInfo3", sound: "pvr_anjiansheng")
            .Sink(9).Wrong("pvr_shurucuowu").JudgeAfter(.2).Quiet("pvr_shuruzhengque");
        Win(1, tin, Hide(OpenBtn0), Sound("box.open", .3), Play(anim2_OpenBox, Enable(Goto[0])));
        Solved(2, Goto[0], Sound("box.open"), Play(aniClose));
    }
}

sealed class Birsk_45_1_0 : RoomPart        // the things in the tin box
{
    ClickButton GetMc0; SceneObject things; GetStarsButtonV2 star;

    protected override void Init() =>
        Press(0, GetMc0, Take(Crank), Take(Card), Take(Pliers), AtSight(Clue("Birsk_45_GameInfo1")), Call(star.Collect), Hide(things));
}

sealed class Birsk_45_2 : RoomPart          // the foot of the machine, which lacks its crank
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Crank, Sound("gears"), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Birsk_45_3 : RoomPart          // four knobs that fill four tubes with grains; each tube has one from the start
{
    const int Positions = 16;

    ClickButton OpenBtn0; ClickButton[] knobs; SceneObject[][] grains; Anim anim0_Complate, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, GreenKnob, Sound("piece.put"), Show(knobs[2])).Else(Sound("wood.tap"), Replay(aniLack));
        int[] answer = [.. grainsWanted.Select(grains => grains - 1)];
        Win(1, Dials(knobs, Positions, answer, clue: "Birsk_45_GameInfo1", sound: "popcorn.tick").Look(Fill).MayBeGuessed(),
            UseUp(Card), Play(anim0_Complate));
    }

    void Fill(int tube, float angle)
    {
        knobs[tube].Rotation = angle;
        int top = QVTool.Math.StandardValue((int)MathF.Round(angle * Positions / 360), 0, Positions);
        foreach (var (i, grain) in grains[tube].Index()) grain.Visible = i <= top;
    }
}

sealed class Birsk_45_4 : RoomPart          // the machine's eye, where a corn cob lives
{
    public const int PictureMended = 2;

    protected override void Init() => Step(PictureMended, Hide(Goto[0]), Enable(Goto[1]));
}

sealed class Birsk_45_4_0 : RoomPart        // the machine's picture: Grandfather's first cart
{
    SwapThreeMapGame game; Anim aniWhole;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Do<Birsk_45_4>(PictureMended), Sound("shine"), Play(aniWhole, Open<Birsk_45_4_1>()));
    }
}

sealed class Birsk_45_4_1 : RoomPart        // the little door next to the picture
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        FirstSeen(0, Sound("cupboard.open"), Meanwhile(Play(anim0, Enable(GetMc0))));
        Pick(1, GetMc0, mc0, DoorKey);
    }
}

sealed class Birsk_45_5 : RoomPart          // the double door
{
    Anim anim0_OpenDoor; NextButton Next0;

    protected override void Init() => Solved(1, Goto[0], Sound("pvr_zidongmen"), Play(anim0_OpenDoor, Show(Next0)));
}

sealed class Birsk_45_5_0 : RoomPart        // the lock of the double door, a brass grain
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, DoorKey, Sound("lock.open", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}
