// Level 41: a shy octopus swaps a bell and a knife for its lost doll.
// Three frogs wake the bath, whose light is the code for a disc of shell, and the giant clam gives up the key.

using static Elmaq_41;
using static Elmaq_41_3;

sealed class Elmaq_41 : RoomPart
{
    public const int Doll = 0, Bell = 1, Knife = 2, WaterBottle = 3, Matches = 4, Key = 5, Staff = 6, Pointer = 7, LongSword = 8, Disc = 10;
    public static readonly ItemPiece PointerTip = new(Pointer, 2);

    static readonly ToolItem[] Items = Table(
        Row(Doll), Row(Bell), Row(Knife), Row(WaterBottle), Row(Matches), Row(Key), Row(Staff),
        Row(Pointer, pieces: 2), Row(LongSword), Row(Pointer, pieces: 2),
        Row(Disc, window: "tool_0"));

    public const int BathDrained = 8;

    Anim anim1, anim2, anim3; NextButton next;

    protected override void Init()
    {
        var glow = Loop("wisk_41_huagguang", volume: 0);
        Solved(7, Goto[7], Volume(glow, 1, 1), Sound("spell", .3), Clue("Elmaq_41_GameInfo4"), Meanwhile(Play(anim1)));         // the bath glows
        Step(BathDrained, Volume(glow, 0, 1), Sound("shine"), Sound("water.fill", 1.2), Play(anim2, Open<Elmaq_41_3>(), Do<Elmaq_41_3>(ClamOpened)));
        Solved(10, Goto[8], Sound("door.open", .2), Meanwhile(Play(anim3, Show(next))));
    }
}

sealed class Elmaq_41_0 : RoomPart      // the toilet, with an octopus in it
{
    // For the drawings: the cupboard's wheel under the animal of each tile.
    static readonly int[] tileWheels = [1, 3, 2, 0];

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject wants, gives, hugs, dream, goBell, goKnife; Anim anim0, aniArm, aniSigh, aniShut;
    GetStarsButtonV2 star;              // on the bottom, once the octopus makes room

    protected override void Init()
    {
        Unveil(5, aniArm, "squelch");
        Shown(Clue("Elmaq_41_GameInfo5"), Clue("Elmaq_41_GameInfo0", () => $"{(int)Elmaq_41_1_0.thirdDigit}"));
        Start(Show(OpenBtn0, wants, dream), Hide(OpenBtn1));
        Unsaved(anim0, OpenBtn0, OpenBtn1);

        // The octopus is shy. It shuts the lid whenever the player leaves, except while it holds out its gifts.
        // Once it has its doll and the star is taken, it keeps the lid shut.
        On(OpenBtn0, If(() => Did(3) && !star.CanShow, Sound("octopus.giggles"), Replay(aniShut)).Else(
            Finish(1), Hide(OpenBtn0), Sound("wisk_41_matongguan"), Play(anim0, If(() => !Did(2), Show(OpenBtn1))),
            UntilLeft(If(() => Did(2) == Did(3), Set(() => anim0.Time = 0), Hide(OpenBtn1), Show(OpenBtn0)))));
        Use(2, OpenBtn1, Doll,
            Hide(OpenBtn0, dream, wants), Show(hugs), Sound("octopus.giggles"),
            After(1.2, Sound("wisk_41_matongguan"), Rewind(anim0, Hide(hugs), Show(gives), Sound("bubbles"),
                After(.7, Sound("wisk_41_matongguan"), Play(anim0, Show(GetMc0))))))
            .Else(Sound("octopus.sighs"), Replay(aniSigh));
        Pick(3, GetMc0, gives, Bell, Take(Knife, goKnife), Show(hugs), Sound("wisk_41_matongguan", .4), Rewind(anim0, Show(OpenBtn0)));
    }
}

sealed class Elmaq_41_1 : RoomPart      // the towel cupboard
{
    ClickButton GetMc0; SceneObject Mc0, Mc1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, WaterBottle, Take(Matches, Mc1), Hide(Mc1));
        Solved(1, Goto[0], Sound("latch"), Sound("cupboard.open", .3), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Elmaq_41_1_0 : RoomPart    // the cupboard's wheels: the digits of the animals above them
{
    static readonly int[] wheelAnimals = [3, 0, 1, 2];
    public static readonly PerPlayer thirdDigit = new([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], count: 1);
    static readonly PerPlayer endDir = new([6, 2, 0, 9], () => [6, 2, thirdDigit, 9]);

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() => Win(DigitWheels(clickBtn, cubeObj, height: 150, endDir, clue: "Elmaq_41_GameInfo0", sound: "sarn_chilun0").Quiet());
}

sealed class Elmaq_41_2 : RoomPart      // a bronze octopus with eight candles, and a doll in its head
{
    // For the drawings: the ends of the octopus's arms.
    static readonly int[] candleX = [-525, -375, -225, -75, 75, 225, 375, 525], candleY = [-250, -330, -390, -420, -420, -390, -330, -250];

    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Doll);
        Solved(1, Goto[0], Show(Mc0), Sound("box.open", .2), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Elmaq_41_2_0 : RoomPart    // the candles: first the one with one pearl, then the one with two …
{
    static readonly int[] pearls = [4, 7, 1, 5, 8, 2, 6, 3];

    ClickButton OpenBtn0; SceneObject huochaihe; CandleGame candleGame;

    protected override void Init()
    {
        candleGame = new(this, [.. Enumerable.Range(1, pearls.Length).Select(count => Array.IndexOf(pearls, count))]);
        Use(0, OpenBtn0, Matches, Show(huochaihe), Sound("match"), Ready(candleGame));
        Host(candleGame);
    }
}

sealed class Elmaq_41_3 : RoomPart      // the giant clam, tied up with a rope, on which a disc hangs
{
    public const int ClamOpened = 2;

    ClickButton OpenBtn0, GetMc0, snores; SceneObject Mc0, yuanpan; Anim anim0, anim1, aniHum;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("rope", .4), Play(anim0, Take(Disc, yuanpan), Hide(yuanpan))).Else(Sound("clam.hums"), Replay(aniHum));
        Answers(snores, aniHum, "clam.hums");
        Step(ClamOpened, Sound("clam.yawns", .2), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Key);
    }
}

sealed class Elmaq_41_4 : RoomPart      // the washbasin: a pelican sleeps against the cupboard, and a fish swims on the mirror
{
    ClickButton OpenBtn0, GetMc0, GetMc1, mirror; SceneObject Mc0, Mc1; Anim anim0, anim1, aniSnore, aniSteam;

    protected override void Init()
    {
        Shown(Clue("Elmaq_41_GameInfo3"));
        Use(0, OpenBtn0, Bell, Sound("bell", .5), Sound("pelican", 1.6), Meanwhile(Play(anim0, Enable(Goto[0])))).Else(Sound("snore"), Replay(aniSnore));
        Pick(1, GetMc0, Mc0, LongSword);
        Pick(2, GetMc1, Mc1, PointerTip, Sound("wisk_41_xishochi"));
        Solved(3, Goto[0], Sound("cupboard.open"), Play(anim1, Enable(GetMc0)));
        Press(4, mirror, Sound("glass.wiped"), Play(aniSteam));
    }
}

sealed class Elmaq_41_4_0 : RoomPart    // the cupboard's four signs
{
    static readonly int[] boxSigns = [4, 1, 5, 2];

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, boxSigns, clue: "Elmaq_41_GameInfo1", sound: "wisk_41_zimu").Quiet());
}

sealed class Elmaq_41_5 : RoomPart      // the shower, with two clues behind its curtain
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("curtain"), Clue("Elmaq_41_GameInfo1"), Clue("Elmaq_41_GameInfo2"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Pointer);
    }
}

sealed class Elmaq_41_6 : RoomPart      // the boiler: the tip of its long pointer is missing
{
    ClickButton OpenBtn0; SceneObject goHand; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pointer, Show(goHand), Sound("lock.click"), Enable(Goto[0]));
        Solved(1, Goto[0], Sound("steam"), Sound("cupboard.open", .2), Play(anim0, Enable(Goto[1])));
    }
}

sealed class Elmaq_41_6_0 : RoomPart    // the boiler's dial: three rings that make up one pointer and one fish
{
    static readonly int[] tarAngle = [0, 0, 0], defaultAngle = [5, 12, 8];

    ClickButton[] baseButtons;

    protected override void Init() => Win(Dials(baseButtons, positions: 18, tarAngle, defaultAngle, sound: "wisk_41_zhizhen").Quiet());
}

sealed class Elmaq_41_6_1() : _Template_PickupItem(Staff);     // the boiler's warm belly, with a staff in it

sealed class Elmaq_41_7 : RoomPart      // the bath: each frog needs its thing, and then its right sign
{
    static readonly int[] frogSigns = [2, 3, 1];
    // For the drawings: the positions of the frogs.
    static readonly int[] frogX = [250, 640, 1030], frogY = [446, 414, 446];

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; ClickButton[] baseButtons, stuck; SceneObject shui, fazhang, changjian; Anim anim0, anim1, anim2; Anim[] aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, WaterBottle, Sound("water.pour", .4), Gets(shui, anim0));
        Use(1, OpenBtn1, Staff, Sound("stone.press", .9), Gets(fazhang, anim1));
        Use(2, OpenBtn2, LongSword, Sound("sword", .7), Gets(changjian, anim2));
        foreach (var (i, sign) in stuck.Index()) Answers(sign, aniStuck[i], "stone.press");
        Win(3, Wheels(baseButtons, frogSigns, clue: "Elmaq_41_GameInfo2", sound: "bubble").MayBeGuessed().Quiet());
    }

    /// <summary>The player can go on to the next frog at once. When the last one has its thing, the signs can turn.</summary>
    Effect Gets(SceneObject thing, Anim comes) =>
        If(() => Did(0, 1, 2), Play(comes, Show(thing), Hide(stuck), Sound("rune"))).Else(Meanwhile(Play(comes, Show(thing))));
}

sealed class Elmaq_41_8 : RoomPart      // an octopus holds the door shut with all its arms
{
    ClickButton OpenBtn0; Anim anim0, aniTickle;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("key.turn", .7), Sound("squelch", 1.3), Play(anim0)).Else(Sound("iron.knock"), Replay(aniTickle));
}

sealed class Elmaq_41_Tool_0 : RoomPart // the disc: five rings of shell, each with room for one of the shoals in the light
{
    static readonly int[] discAnimals = [2, 0, 4, 1, 3];
    // For the drawings: the position of each ring's shoal in the light.
    static readonly int[] shoalX = [-92, 80, 112, -2, -108], shoalY = [-76, -98, 50, 42, 70];

    ClickButton[] baseButtons, changeBtn; SceneObject[] allLight, showImg;

    protected override void Init()
    {
        Start(Disable(changeBtn[1..]));
        Unsaved([.. changeBtn, .. allLight, .. showImg]);
        foreach (var (ring, button) in baseButtons.Index())
        {
            button.clickSnd = "wisk_41_yuanpan1";
            On(button, Only(allLight, ring), Only(showImg, ring), Disable(changeBtn), Enable(changeBtn[ring]));
        }
        var rings = Wheels(changeBtn, discAnimals, start: [0, 1, 2, 3, 4], clue: "Elmaq_41_GameInfo4", sound: "wisk_41_yuanpan")
            .Reach(ring => [baseButtons[ring]]).Quiet();
        Win(rings, UseUp(Disc), Open<Elmaq_41>(), Do<Elmaq_41>(BathDrained));
    }
}
