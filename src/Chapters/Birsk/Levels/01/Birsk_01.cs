// Level 01: Grandfather has gone ahead to the feast and locked up as a game. When the player rings him up, he hums a song.
// The same song on the gramophone opens a drawer with the key to his car, and the gate key is in the car.

using static Birsk_01;
using static Birsk_01_1;

sealed class Birsk_01 : RoomPart            // the yard, where a lantern burns above the next place to go
{
    public const int Receiver = 0, Horn = 1, CarKey = 2, Parcel = 3, Scissors = 4, MissingCube = 5, GateKey = 6, MusicBox = 7, Crank = 8;

    static readonly ToolItem[] Items = Table(
        Row(Receiver), Row(Horn), Row(CarKey), Row(Parcel, window: "tool_1"), Row(Scissors), Row(MissingCube),
        Row(GateKey), Row(MusicBox, window: "tool_0"), Row(Crank));

    public static readonly int[] phoneNumber = [0, 2, 5, 7, 3];
    public static readonly int[] cubesAtFirst = [3, 7, 0, 9, 6, 1, 5, 4, 2, 8];     // the place of each cube: five animals, then their shadows

    SceneObject[] lit;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Shown(Set(LightTheWay));
    }

    /// <summary>Shows beginners where to go next. When the gate is open, all lanterns burn.</summary>
    void LightTheWay()
    {
        var next = TipsStepManager.instance.LevelStep.Find(step => !step.HasFinish && step.View!.IsWithin(this))?.View;
        for (int place = 0; place < lit.Length; place++) lit[place].Visible = next is null or Birsk_01_3 || next.IsWithin(Goto[place].To!);
    }
}

sealed class Birsk_01_0 : RoomPart          // the gramophone, with the telephone's receiver where its horn should be
{
    ClickButton OpenBtn0, OpenBtn2, GetMc0, GetMc1, lever; SceneObject mc0, mc1; SceneObject[] record; Anim anim0, anim1, anim2, aniLack;

    protected override void Init()
    {
        var songs = Enumerable.Range(0, 4).Select(song => Loop($"liushengjimusic_{song}", volume: 0)).ToArray();
        // The drawer waits until the song has begun.
        var records = Wheels([OpenBtn2], [3], clue: "Birsk_01_GameInfo2", sound: "liushengji_kaiguan").Press([anim1]).WinAfter(3).Quiet();
        var sing = Set(() =>
        {
            for (int i = 0; i < songs.Length; i++) songs[i].IsOn = i == records.Now[0];
        });

        Pick(20, GetMc1, mc1, Receiver);
        Use(0, OpenBtn0, Horn, Sound("piece.put", .4), Hide(lever), Play(anim0, Enable(OpenBtn2), sing)).Else(Sound("wood.tap"), Replay(aniLack));
        records.Turned(Sound("liushengji_changbi"), sing);
        Win(2, records, sing, Show(lever), Sound("drawer.open"), Play(anim2, Enable(GetMc0)));
        // Without the horn, the lever only moves. Once the drawer is open, the lever changes the records again.
        Start(Show(lever));
        On(lever,
            Refuse(), Sound("liushengji_kaiguan"),
            Replay(anim1), If(() => Did(2), Sound("liushengji_changbi"), Call(() => record.Only(records.Now[0] = (records.Now[0] + 1) % 4)), sing));
        Pick(1, GetMc0, mc0, CarKey);
    }
}

sealed class Birsk_01_1 : RoomPart          // the telephone table, whose flap opens after Grandfather has answered
{
    public const int FlapOpened = 2;

    ClickButton GetMc0; SceneObject Mc0, scissors; Anim anim0;

    protected override void Init()
    {
        Step(FlapOpened, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Parcel, Take(Scissors, scissors), Hide(scissors));
    }
}

sealed class Birsk_01_1_0 : RoomPart        // the telephone
{
    ClickButton openBtn0, receiver; ClickButton[] holes; SceneObject disc; SceneObject[] lamps; Anim anim0, anim1, aniLack, aniBusy;

    protected override void Init()
    {
        var hum = Loop("liushengjimusic_3", volume: 0);
        Use(0, openBtn0, Receiver, Sound("morlo_laoshidianhuaka", .5), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
        Shown(If(() => Did(0) && !Did(1), Sound("morlo_laoshidianhuaka")));    // the player picks up the receiver again
        var phone = new PhoneDial(this, holes, disc, lamps, phoneNumber, "Birsk_01_GameInfo0").HangsUp(aniBusy);
        On(receiver, Call(phone.HangUp));
        // He hums on for as long as the player listens.
        Win(1, phone, Disable(receiver), Clue("Birsk_01_GameInfo2"), Volume(hum, .4), Sound("spring", .3), Play(anim1), UntilLeft(Do<Birsk_01_1>(FlapOpened)));
    }
}

sealed class Birsk_01_2 : RoomPart          // a red slip on the lantern post
{
    Anim aniFold;

    protected override void Init()
    {
        Shown(Clue("Birsk_01_GameInfo0"));
        Unveil(0, aniFold, "paper.put");
    }
}

sealed class Birsk_01_3 : RoomPart          // the gate and its letter box
{
    Anim aniGate; NextButton next0;

    protected override void Init() => Solved(1, Goto[1], Sound("yard.opens"), Meanwhile(Play(aniGate, Show(next0))));
}

sealed class Birsk_01_3_0 : RoomPart        // the letter box
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, MusicBox);
    }
}

sealed class Birsk_01_3_0_0 : RoomPart      // the lid of the letter box: ten cubes with five animals and their shadows
{
    ClickButton OpenBtn0; ClickButton[] cubes; Anim aniLack; ShadowCubes game;

    protected override void Init()
    {
        game = new(this);
        Use(1, OpenBtn0, MissingCube, Sound("piece.put"), Show(cubes[2]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(0, game);
    }
}

sealed class Birsk_01_3_1 : RoomPart        // the lock of the gate
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() => Use(0, OpenBtn0, GateKey, Sound("lock.open", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniRattle));
}

sealed class Birsk_01_4 : RoomPart          // Grandfather's car
{
    ClickButton GetMc0; SceneObject mc0; GetStarsButtonV2 startbtn; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("car.door"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, GateKey);
    }
}

sealed class Birsk_01_4_0 : RoomPart        // the lock of the car door
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() => Use(0, OpenBtn0, CarKey, Sound("lock.open", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniRattle));
}

sealed class Birsk_01_tool_0 : RoomPart     // the music box: the crank in its back opens the gate on its front
{
    Turned box; ClickButton handle, getMc0, getMc1, OpenBtn0, crank; SceneObject drawer, roof; SceneObject[] rod, lift; Anim aniLack; MusicCrank game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Pull(3, handle, drawer, new(z: -166), Sound("drawer.open"), Show(getMc0)).Springs = true;
        Pick(0, getMc0, getMc0, Crank, Sound("drawer.close"), Shift(drawer, new(z: -94)));
        Use(1, OpenBtn0, Crank, Sound("piece.put"), Show(crank, rod[0], rod[1]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(4, game, Sound("morlo_bayinhe2"), Face(box, yaw: -20, pitch: 10, Show(getMc1, lift[0], lift[1]), Shift(roof, new(y: -320))));
        Pick(2, getMc1, getMc1, Horn, UseUp(MusicBox), Shift(roof, new(y: -138), BackAway(box)));
    }
}

sealed class Birsk_01_tool_1 : RoomPart     // the parcel, tied up with string
{
    ClickButton openBtn0; SceneObject cube; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Scissors, Sound("scissors", .3), Sound("paper.put", 1), UseUp(Parcel), Play(anim0, Take(MissingCube, cube), Hide(cube), Close()))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
}
