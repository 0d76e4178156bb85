// Level 42: a woman records the town, and her door stays closed while her lamp is red. Cables turn it green.
// Three strips make a tune that gives a telephone number, and the ringing shakes out the door handle.

using static Dovra_42;

sealed class Dovra_42 : RoomPart            // the sound studio
{
    public const int Sheet = 0, Reel = 1, Cable = 2, FirstStrip = 3, Plug = 4, Crank = 5, SecondStrip = 6, Handle = 7;

    static readonly ToolItem[] Items = Table(
        Row(Sheet, info: "item0Show"), Row(Reel), Row(Cable), Row(FirstStrip, info: "item3Show"), Row(Plug),
        Row(Crank), Row(SecondStrip, info: "item6Show"), Row(Handle));

    Anim aniOpen; NextButton next;

    protected override void Init() =>
        Solved(0, Goto[6], Sound("rumble.loop"), Sound("openDoorSnd", 1.2), Sound("tram.bell", 2.8), Meanwhile(Play(aniOpen, Show(next))));
}

sealed class Dovra_42_0 : RoomPart          // the recorder case
{
    ClickButton openBtn0, openBtn1, openBtn2; SceneObject res0, res2; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("box.open"), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, res0, Sheet, AtSight(Clue("Dovra_42_GameInfo0")), Show(openBtn2));
        Pick(2, openBtn2, res2, Reel);
    }
}

sealed class Dovra_42_1 : RoomPart          // the tape machine, which plays a reel and prints what it hears
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0;

    protected override void Init()
    {
        Use(0, openBtn0, Reel, Sound("latch", .7), Sound("cassette", .9), Sound("gull", 1.2), Sound("drawer.open", 2.1), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, res0, Cable, Take(FirstStrip, res0), Clue("Dovra_42_GameInfo10"));
    }
}

sealed class Dovra_42_2 : RoomPart          // the steel cupboard: first the plugs, then the dials, then the lid
{
    ClickButton openBtn0, openBtn1, butLid; SceneObject hongdengAn, lvdeng, res2; Anim an0, an1, res0;

    protected override void Init()
    {
        Use(0, openBtn0, Crank, Sound("key.in", .4), Sound("gears", .7), Play(an0, Show(Goto[0])));
        Solved(1, Goto[0], Hide(hongdengAn), Sound("yek42_GameWin"), Show(lvdeng, Goto[1]));
        Solved(2, Goto[1], Sound("yek42_GameWin2"), Sound("bolt", .3), Play(res0, Show(butLid)));
        Press(3, butLid, Sound("iron.cover"), Play(an1, Show(openBtn1)));
        Pick(4, openBtn1, res2, SecondStrip, AtSight(Clue("Dovra_42_GameInfo11")), Finish(1));
    }
}

sealed class Dovra_42_2_0 : RoomPart        // the plugs of the steel cupboard, one of them missing
{
    static readonly int[] wires = [5, 0, 4, 1, 2, 3];       // the end of each left socket's cable; none has the same picture at both ends at the start
    static readonly int[] plugs = [0, 3, 5, 6, 13, 18];     // the sound on each plug
    static readonly int[] firstSockets = [0, 1, 2, 3, 4, 5, 6, 7, 8, 10, 9, 11];        // the socket of each plug at the start, left column first

    ClickButton openBtn0; ClickButton[] btnArr; SceneObject goItem; Anim an0; Lev42ChaTouGame gameBase;

    protected override void Init()
    {
        gameBase = new(this, firstSockets, wires) { MovesBeforeReady = true };
        Use(0, openBtn0, Plug, Sound("yek48_ChaCha", .6), Play(an0, Show(goItem, btnArr[2]), Hide(an0), Ready(gameBase)));
        Host(gameBase, Sound("yek42_ChaLight"));
    }
}

sealed class Dovra_42_2_1 : RoomPart        // the dials of the steel cupboard, each of which turns a reel
{
    static readonly int[] winRotates = [3, 6, 1, 5];        // notches
    const int Notch = 42;                                   // degrees; eight of them leave room for a stop

    ClickButton[] butRotates; SceneObject[] tranRotateFollow;

    protected override void Init() =>
        Win(Dials(butRotates, positions: 8, winRotates, clue: "Dovra_42_GameInfo0", sound: "sarn_chilun0").Step(Notch).MayBeGuessed().Quiet()
            .Look((dial, angle) => butRotates[dial].Rotation = tranRotateFollow[dial].Rotation = angle), UseUp(Sheet));
}

sealed class Dovra_42_3 : RoomPart          // five jars of sounds; each also shows what it plays
{
    const int BellJar = 2, TramJar = 3;
    static readonly string[] voices = ["gull", "water.pour", "bell", "tram.bell", "cat"];

    ClickButton butClose; ClickButton[] buts; SceneObject clapper; Anim[] goShowItems, opens;
    GetStarsButtonV2 star;                  // the clapper of the bell

    protected override void Init()
    {
        var near = OneAtATime(goShowItems, now =>
        {
            if (now >= 0) foreach (var (jar, clip) in goShowItems.Index()) clip.Order = jar == now ? 1 : 0;     // in front of the others, also on its way back
            if (now < 0) foreach (var jar in opens.Where(jar => jar.Time > 0)) QVPlayAn.PutBack(jar);      // closes on its way back
            butClose.Visible = now >= 0;
            clapper.Visible = now == BellJar;
        }, isNear: true);
        foreach (var (jar, button) in buts.Index())
            On(button,
                If(() => jar == TramJar, Clue("Dovra_42_GameInfo12"), Finish(0)),
                near.Bring(jar, Sound("cork"), Sound(voices[jar], .3), Call(() => opens[jar].Play())));
        clapper.Order = 2;                  // it hangs in front of the glass, so that the player can see and take it
        On(butClose, near.PutBack());
    }
}

sealed class Dovra_42_4 : RoomPart          // the mixing desk: three strips make up a tune, and the tune gives a telephone number
{
    static readonly int[] endArr = [3, 1, 4, 6, 7, 5, 10, 8, 0, 11, 16, 3];
    static readonly string[] voices =
    [
        "cat", "dog.bark", "gull", "bell", "water.drop", "tram.bell", "horn", "owl", "frog", "mouse",
        "thunder", "key.turn", "clap", "heart", "match", "glass.clink", "water.splash", "cow", "dingdong", "piano",
    ];

    ClickButton butDel; ClickButton[] btnArr; SceneObject[] renderArr0, light; Anim aniMask;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_42_GameInfo10", "Dovra_42_GameInfo11", "Dovra_42_GameInfo12"), Clue("Dovra_42_GameInfo1")));
        foreach (var (key, button) in btnArr.Index()) On(button, Sound(voices[key]));
        Win(0, Keys(btnArr, renderArr0, endArr, clue: "Dovra_42_GameInfo1", sound: "kdb_33_anniu").Lights(light).Back(butDel).JudgeAfter(.8).WinAfter(.1),
            [UseUp(FirstStrip), UseUp(SecondStrip), Clue("Dovra_42_GameInfo2"), Sound("yek42_ShowNum"),
            .. endArr.Select((sign, i) => Sound(voices[sign], i * .29)), Play(aniMask)]);
    }
}

sealed class Dovra_42_5 : RoomPart          // the telephone, whose ringing shakes the drawer open
{
    ClickButton openBtn0; SceneObject res0; Anim an0, an1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("phone.ring", .1, 1.1), Play(an0, Sound("drawer.open", .5), Play(an1, Show(openBtn0))));
        Pick(1, openBtn0, res0, Handle);
    }
}

sealed class Dovra_42_5_0 : RoomPart        // the dial of the telephone
{
    static readonly int[] pswStr = [5, 2, 7, 9, 1, 3];

    ClickButton[] btnArr; SceneObject rotMc; SceneObject[] lightArr;

    protected override void Init() => Win(new PhoneDial(this, btnArr, rotMc, lightArr, pswStr, clue: "Dovra_42_GameInfo2").Anew().Quiet());
}

sealed class Dovra_42_6 : RoomPart          // the lock of the round door
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Use(0, openBtn0, Handle, Sound("latch", .8), Sound("unlock", 1.2), Play(an0));
}

sealed class Dovra_42_7 : RoomPart          // nine loudspeakers, to be pressed from the quietest to the loudest
{
    static readonly int[] order = [4, 0, 7, 2, 8, 5, 1, 6, 3];

    ClickButton openBtn0, getMc0, getMc1; ClickButton[] btnArr; SceneObject res0, res1; Anim an0, an1; Anim[] clickAnArr;

    protected override void Init()
    {
        MusicRests();
        foreach (var (place, speaker) in order.Index()) On(btnArr[speaker], Sound($"speaker.{place + 1}"));
        Use(0, openBtn0, Cable, Sound("yek48_ChaCha", .6), Sound("curtain", 1), Play(an0, Show(btnArr), SolveThis()));
        Grown(If(() => Did(0) && !Did(1), SolveThis()));
        Win(1, Keys(btnArr, [], order, sound: null).Opens(clickAnArr).AtOnce().Wrong("ui.no").Fanfare().WinAfter(.7).Pace(1),
            Hide(btnArr), Sound("box.open"), Play(an1, Show(getMc0, getMc1)));
        Pick(2, getMc0, res0, Crank);
        Pick(3, getMc1, res1, Plug);
    }
}
