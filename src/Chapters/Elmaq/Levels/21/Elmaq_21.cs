// Level 21: an iron hedgehog bolts the lodge's door with his spines. Three large keys, hidden by the porter, make him pull them in.

using static Elmaq_21;

sealed class Elmaq_21 : RoomPart
{
    public const int PorterCard = 0, AppleKey = 1, PearKey = 2, MushroomKey = 3, CapKey = 5, Bulb = 6, BigHedgehog = 7, ClockHands = 8;
    public static readonly ItemPiece LongHand = new(ClockHands, 2);

    // The unused row is a leaf that the player never gets.
    static readonly ToolItem[] Items = Table(
        Row(PorterCard, info: "item0Show"), Row(AppleKey), Row(PearKey), Row(MushroomKey), Row(4, given: 0), Row(CapKey), Row(Bulb), Row(BigHedgehog),
        Row(ClockHands, pieces: 2), Row(ClockHands, pieces: 2));

    public const int DoorUnbolted = 12;

    public Loop Windmill { get; private set; } = null!;     // behind the curtain; the player hears it everywhere but at the pendulum and the leaves

    SceneObject sleeper; Anim aniDoor; NextButton next;

    protected override void Init()
    {
        Windmill = Loop("windmill.loop");
        Shown(Volume(Windmill, 1, .5));
        Step(DoorUnbolted, Hide(Goto[6], sleeper), Sound("bounce", .6), Sound("door.big", .9), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Elmaq_21_0 : RoomPart      // the porter's desk, with a key under his cap
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("cloth"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, CapKey);
    }
}

sealed class Elmaq_21_1 : RoomPart      // the porter's cabinet: a drawer, a dark niche, a door with a lock, and three flaps for letters
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, OpenBtn4, GetMc0, GetMc1, GetMc2, GetMc3; SceneObject Mc0, Mc1, Mc2, Mc3; Anim[] anims;
    GetStarsButtonV2 star;              // behind the first flap

    protected override void Init()
    {
        Use(0, OpenBtn0, CapKey, Sound("lock.open"), Sound("drawer.open", .6), Play(anims[0], Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, Mc0, Bulb);
        Pick(2, GetMc1, Mc1, AppleKey);
        Use(3, OpenBtn1, Bulb, Sound("wood.turn", .3), Sound("lamp.on", 1), Play(anims[1], Enable(GetMc2, Goto[0])));
        Pick(4, GetMc2, Mc2, ClockHands);
        Pick(5, GetMc3, Mc3, BigHedgehog);
        Solved(6, Goto[1], Sound("cupboard.open"), Play(anims[2], Show(GetMc3)));
        foreach (var (i, flap) in new[] { OpenBtn2, OpenBtn3, OpenBtn4 }.Index())
        {
            Step(7 + i, Toggle(anims[3 + i]));
            On(flap, Sound("box.open"), Do(7 + i));
        }
    }
}

sealed class Elmaq_21_1_0() : _Template_LookTips("Elmaq_21_GameInfo0");     // the niche, with the tags of four rooms; its lamp hangs on a long cord

sealed class Elmaq_21_1_1 : RoomPart    // the cabinet's lock: a wooden mansion. Its wheels must show the whole of what blinds half hide in the real windows
{
    static readonly int[] tarImgIndex = [3, 0, 6, 2, 7], firstImgIndex = [1, 7, 5, 8, 0];

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, firstImgIndex, clue: "Elmaq_21_GameInfo2", sound: "wisk_21_zimu").Quiet());
}

sealed class Elmaq_21_2 : RoomPart      // a photo behind a little curtain, which shows supper time
{
    Anim anim0;

    protected override void Init()
    {
        Unveil(0, anim0, "curtain");
        Shown(Clue("Elmaq_21_GameInfo1"));
    }
}

sealed class Elmaq_21_3 : RoomPart      // the window, with a view of five lit windows in the mansion
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, LongHand);
        Press(1, OpenBtn0, Sound("curtain"), Play(anim0, Clue("Elmaq_21_GameInfo2")));
    }
}

sealed class Elmaq_21_4 : RoomPart      // clock and telephone
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Loop("wisk_21_zhongbai", onlyHere: true);       // silent in the close-ups of face and dial, so that the player hears what they turn
        Shown(Volume(Other<Elmaq_21>().Windmill, 0, .5));
        Pick(0, GetMc0, Mc0, PearKey);
        Solved(2, Goto[1], Sound("phone.ring"), Sound("box.open", 1.2), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Elmaq_21_4_0 : RoomPart    // the clock's face: its hedgehog comes out for supper
{
    const int PerHour = 120;            // positions of the long hand in an hour, so fine that it stays where the player lets go of it
    static readonly int[] supperTime = [870], firstTime = [660];     // a quarter past seven, and half past five, in these positions

    ClickButton OpenBtn0, GetMc0, minuteHand; SceneObject hourHand, Mc0; Anim anim0;

    protected override void Init()
    {
        var hands = ClockDial(minuteHand, hourHand, positions: 12 * PerHour, supperTime, firstTime, clue: "Elmaq_21_GameInfo1", sound: "wisk_21_zhizhen")
            .Near(1).Quiet();
        Use(0, OpenBtn0, ClockHands, Sound("lock.click"), Show(hourHand, minuteHand));
        Win(1, hands, Sound("clock.strike"), Sound("spring", .8), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, MushroomKey);
    }
}

sealed class Elmaq_21_4_1 : RoomPart    // the telephone's dial, for the number on the porter's card
{
    static readonly int[] tarPwdIndex = [4, 1, 7, 3, 6, 2];

    ClickButton[] baseButtons; SceneObject[] lamps; SceneObject yuanpan;

    protected override void Init() =>
        Win(new PhoneDial(this, baseButtons, yuanpan, lamps, tarPwdIndex, clue: "Elmaq_21_GameInfo3").AtOnce().Quiet(), UseUp(PorterCard));
}

sealed class Elmaq_21_5 : RoomPart      // the safe, with a box of leaves inside
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("safe.open"), Play(anim0, Enable(Goto[1])));
        Solved(2, Goto[1], Sound("wood.slide"), Play(anim1, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, PorterCard, Clue("Elmaq_21_GameInfo3"));
    }
}

sealed class Elmaq_21_5_0 : RoomPart    // the safe's lock: four digit wheels, in holes with the shapes of the room tags
{
    static readonly int[] tagDigits = [7, 3, 8, 5];         // the digits on the round tag, the square, the triangle, and the square on its corner
    static readonly int[] tagsOnHooks = [3, 0, 2, 1];       // the order of the tags in the niche
    static readonly int[] safeHoles = [3, 1, 0, 2];         // the shapes of the holes, from left to right
    static readonly int[] endDir = [.. safeHoles.Select(shape => tagDigits[shape])];

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() => Win(DigitWheels(clickBtn, cubeObj, height: 150, endDir, clue: "Elmaq_21_GameInfo0", sound: "wisk_21_chilun").Quiet());
}

sealed class Elmaq_21_5_1 : RoomPart    // the box of leaves from above; nothing moves until the big hedgehog lies in his nest
{
    ClickButton OpenBtn0; SceneObject daoju; Anim aniOut; HuarongRoadGame roadGame;

    protected override void Init()
    {
        roadGame = new(this);
        Shown(Volume(Other<Elmaq_21>().Windmill, 0, .5));
        Use(0, OpenBtn0, BigHedgehog, Sound("leaves"), Show(daoju), Ready(roadGame));
        Host(roadGame, Sound("leaves"), Play(aniOut));
    }
}

sealed class Elmaq_21_6 : RoomPart      // the iron hedgehog: each key makes him pull in a third of his spines
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, hog; Anim anim0, anim1, anim2, aniWake, aniHog;

    protected override void Init()
    {
        Use(0, OpenBtn0, MushroomKey, Turn(anim0)).Else(Sound("iron.knock"), Replay(aniHog));
        Use(1, OpenBtn1, PearKey, Turn(anim1)).Else(Sound("iron.knock"), Replay(aniHog));
        Use(2, OpenBtn2, AppleKey, Turn(anim2)).Else(Sound("iron.knock"), Replay(aniHog));
    }

    Effect[] Turn(Anim pullsIn) =>
    [
        Sound("key.turn", .5), Sound("iron.slide", 1.1),
        If(() => Did(0, 1, 2), Play(pullsIn, Hide(hog), Sound("yawn", .6), Play(aniWake, Close(), Do<Elmaq_21>(DoorUnbolted))))
            .Else(Meanwhile(Play(pullsIn))),
    ];
}
