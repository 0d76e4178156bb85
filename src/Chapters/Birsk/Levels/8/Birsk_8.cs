// Level 8: neither drum nor gong nor bell wakes the old drummer. Only her own snoring does, so the player looks for the tape and the recorder.

using static Birsk_8;

sealed class Birsk_8 : RoomPart             // the drum tower
{
    public const int Pointer = 0, Tile = 1, Tape = 2, Knob = 3, Plate = 4, Snoring = 5, Recorder = 6, Card = 7;

    static readonly ToolItem[] Items = Table(
        Row(Pointer), Row(Tile), Row(Tape), Row(Knob), Row(Plate), Row(Snoring), Row(Recorder, window: "tool_0"), Row(Card, info: "item7Show"));

    public static readonly int[] lampShapes = [3, 0, 2, 4, 1];                  // the lamps above the drum, and the same shapes on the lion's collar
    public static readonly int[] targetAngle = [13, 2];                         // the notches that the drumsticks on the cymbals must point to; 9 is the top
    public static readonly int[] targetIndex = [11, 4];                         // the pictures that the pointer of the festival dial must stop at
    public static readonly int[] caseHands = [2, 5, 1];                         // the positions of the dials on the tape case
    public static readonly int[] tileTakes = [1, 2, 2, 3, 4, 5, 5, 6, 6, 8, 2, 4, 5, 7, 1, 4, 4, 5];    // for each tile, the two others that turn with it
    // A row for each plate, with a 1 for each plate that turns with it.
    public static readonly int[] plateTakes = [
        1, 1, 0, 1,
        1, 1, 1, 0,
        0, 1, 1, 1,
        0, 1, 0, 1];

    ClickButton OpenBtn0; Anim aniWake, aniDream;

    protected override void Init()
    {
        Shown(Clue("Birsk_8_GameInfo1"));
        Use(0, OpenBtn0, Snoring,
            Sound("drummer.tape"), Sound("drummer.wakes", 2.6), Sound("drummer.strikes", 4.2, 4.85, 5.5), Sound("cheer", 5.6), Sound("wood.roll", 6.4),
            Play(aniWake, EndLevel()))
            .Else(Refuse(), Sound("snore"), Replay(aniDream));
    }
}

sealed class Birsk_8_0 : RoomPart           // the repair bench
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(1, GetMc0, mc0, Knob);
}

sealed class Birsk_8_0_0 : RoomPart         // a ball toy under the bench, just for fun
{
    RhythmBallMaster game; Anim aniCheer;

    protected override void Init()
    {
        game = new(this);
        Host(game, Play(aniCheer));
    }
}

sealed class Birsk_8_1 : RoomPart           // the bronze lion, who holds a pointer in his teeth until his collar is right
{
    ClickButton GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Birsk_8_GameInfo3"));
        Solved(0, Goto[0], Sound("lion"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Pointer);
    }
}

sealed class Birsk_8_1_0 : RoomPart         // the lion's collar: five stones
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, lampShapes, clue: "Birsk_8_GameInfo1", sound: "stone.tap").MayBeGuessed());
}

sealed class Birsk_8_2 : RoomPart           // two cymbals, with the practice drums behind them
{
    const float Notch = 15;
    const int Top = 9;                      // how many notches the sticks turn to either side before a nail stops them

    ClickButton[] disks; Anim anim0, anim1;

    protected override void Init()
    {
        var sticks = Dials(disks, positions: 19, targetAngle, start: [4, 12], clue: "Birsk_8_GameInfo3", sound: "sarn_chilun0")
            .Step(Notch).Look((disk, angle) => disks[disk].Rotation = angle - Top * Notch);
        Win(0, sticks, Sound("cymbal"), Sound("cloth", .3), Play(anim0, Enable(Goto[0])));
        Solved(1, Goto[0], Sound("shine"), Play(anim1));
    }
}

sealed class Birsk_8_2_0 : RoomPart         // the practice drums
{
    RhythmBallMaster2 game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Clue("Birsk_8_GameInfo0"));
    }
}

sealed class Birsk_8_3 : RoomPart           // the festival dial
{
    ClickButton OpenBtn0, GetMc0; SceneObject knob, pointer, mc0; Anim anim0, aniKnob, aniLack0, aniLack1; FestivalDial game;

    protected override void Init()
    {
        game = new(this) { WaitsFor = "Birsk_8_GameInfo0", Asks = Asks.Never };
        Use(0, OpenBtn0, Knob, Sound("piece.snap"), Show(knob), If(() => Did(1), Ready(game)));
        Use(1, OpenBtn0, Pointer, Sound("piece.snap"), Show(pointer), If(() => Did(0), Ready(game)))
            .Else(Sound("wood.tap"), If(() => !Did(0), Replay(aniLack0)), If(() => !Did(1), Replay(aniLack1)));
        Host(2, game, Sound("sarn_chilun0", 0, .3, .6, .9), Play(aniKnob, Sound("box.open"), Play(anim0, Enable(GetMc0))));
        Pick(3, GetMc0, mc0, Tile);
    }
}

sealed class Birsk_8_4 : RoomPart           // the cupboard with the tiles, and a plate leaning against it
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc1)));
        Pick(2, GetMc1, mc1, Recorder);
        Pick(3, GetMc0, mc0, Plate, Enable(Goto[0]));
    }
}

sealed class Birsk_8_4_0 : RoomPart         // the lock of the cupboard: nine tiles
{
    ClickButton OpenBtn0; Anim aniLack; SceneObject lastTile; FlopCardGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Tile, Sound("piece.put"), Show(lastTile), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_8_5 : RoomPart           // the chest with the river
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, lastPlate; Anim anim0, aniLack; RiverPlates game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Plate, Sound("plate"), Show(lastPlate), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Card, AtSight(Clue("Birsk_8_GameInfo2")));
    }
}

sealed class Birsk_8_6 : RoomPart           // the tape case
{
    ClickButton[] clickBtns; ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, Dials(clickBtns, positions: 6, caseHands, start: [5, 3, 4], clue: "Birsk_8_GameInfo2", sound: "sarn_chilun0").Quiet(),
            UseUp(Card), Sound("wood.slide"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Tape);
    }
}

sealed class Birsk_8_tool_0 : RoomPart      // the recorder, which takes the tape
{
    ClickButton OpenBtn0; SceneObject result; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, result, Recorder, with: Tape, into: Snoring);
}
