// Level 22: it is evening in a pop-up book, because its sun hasn't been cut out yet.
// A trumpet wakes the tailor, and the player cuts out the sun with his scissors. In its light, the windows of four houses show how to turn the page.

using static Ambrel_22;

sealed class Ambrel_22 : RoomPart           // the open book, where flat things can stand up
{
    public const int Sun = 0, Frogs = 1, Trumpet = 3, Scissors = 4, Sheet = 5, Tab = 6;
    public static readonly ItemPiece RoundFrog = new(Frogs, 2);

    static readonly ToolItem[] Items = Table(
        Row(Sun), Row(Frogs, pieces: 2), Row(Frogs, pieces: 2), Row(Trumpet), Row(Scissors), Row(Sheet, window: "tool_0"), Row(Tab));

    public static readonly int[] clouds = [3, 4, 1];            // the clouds on the seals: 0 sheep, 1 hare, 2 elephant, 3 swan, 4 whale
    public static readonly int[] ribbons = [2, 0, 1];           // each cloud in the sky hangs on a ribbon in the colour of its seal
    public static readonly int[] people = [0, 1, 4, 3, 6];      // which of seven people look out of the gatehouse; the strip shows them from inside, reversed
    public static readonly int[] windows = [3, 2, 6, 7];        // lit windows under the roof of each wheel
    public static readonly int[] roofs = [0, 2, 1, 3];          // the roof above each wheel: 0 pointed, 1 round, 2 stepped, 3 flat
    public static readonly int[] hill = [2, 3, 0, 1];           // the order of these roofs on the hill

    public const int PageTurned = 9;

    Anim goto6Res0; NextButton next;

    protected override void Init() =>
        Step(PageTurned, Hide(Goto[6]), Sound("openDoorSnd"), Sound("page", .6, 1), Sound("sun.rises", 1.1), Meanwhile(Play(goto6Res0, Show(next))));
}

sealed class Ambrel_22_0 : RoomPart         // a mill that still lies flat
{
    ClickButton openBtn0, sails; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("paper.pops"), Play(an0, Show(Goto[0], sails)));
        Solved(2, Goto[0]);
    }
}

sealed class Ambrel_22_0_0 : RoomPart       // the chest in the mill, with a pond on its lid
{
    ClickButton getMc0; SceneObject tab; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(2, getMc0, tab, Tab, Done(stays: true));
    }
}

sealed class Ambrel_22_0_0_0 : RoomPart     // the pond, with two frogs missing
{
    ClickButton openBtn0, helpBtn, helpImg; SceneObject there0, there1; Anim aniRings; MoveToEatGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Frogs, Sound("paperfrog.hops", 0, .3), Hide(aniRings), Show(there0, there1), Ready(game)).Else(Sound("paper.put"), Replay(aniRings));
        Host(1, game);
    }
}

sealed class Ambrel_22_1 : RoomPart         // the tailor's cottage, also flat, with the tailor asleep in it
{
    ClickButton lift, openBtn0, getMc0; SceneObject scissors; Anim aniUp, aniSnore, an1;

    protected override void Init()
    {
        Press(0, lift, Sound("paper.pops"), Play(aniUp, Show(openBtn0)));
        Use(1, openBtn0, Trumpet, Sound("sarn_xiaolaba", .2), Sound("hm", 1.3), Sound("scissors", 2), Play(an1, Show(getMc0)))
            .Else(Refuse(), Sound("tailor.snores"), Replay(aniSnore));
        Pick(2, getMc0, scissors, Scissors);
    }
}

sealed class Ambrel_22_2 : RoomPart         // a strip without its tab, with a frog on it
{
    ClickButton getMc0, openBtn0; SceneObject frog; Anim an0, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, frog, Frogs);
        Use(1, openBtn0, Tab, Sound("paper.put", .3), Sound("paper.spins", .8), Clue("Ambrel_22_GameInfo0"), Play(an0))
            .Else(Refuse(), Sound("corner.flaps"), Replay(aniLack));
    }
}

sealed class Ambrel_22_3 : RoomPart         // the hill, with three clouds and a hole in the sky above it
{
    ClickButton openBtn0; Anim aniClouds, an0, an1;

    protected override void Init()
    {
        Shown(Clue("Ambrel_22_GameInfo2"));
        Unveil(2, aniClouds, "clouds.turn");
        Press(0, openBtn0, Sound("paper.village"), Play(an0, Show(Goto[0])));
        Solved(1, Goto[0], Clue("Ambrel_22_GameInfo1"), Sound("sun.rises"), Play(an1));
    }
}

sealed class Ambrel_22_3_0 : RoomPart       // the hole, in the shape of a sun
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Sun, Sound("paper.put", 1), Sound("shine", 1.5), Play(an0)).Else(Refuse(), Sound("corner.flaps"), Replay(aniLack));
}

sealed class Ambrel_22_4 : RoomPart         // the gatehouse
{
    ClickButton getMc0; SceneObject horn; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, horn, Trumpet);
    }
}

sealed class Ambrel_22_4_0 : RoomPart       // the lock of the gatehouse: the player chooses who looks out of its five windows
{
    ClickButton[] wheel;

    protected override void Init() => Win(Wheels(wheel, people, clue: "Ambrel_22_GameInfo0", sound: "paper.put").Quiet());
}

sealed class Ambrel_22_5 : RoomPart         // an envelope on the page
{
    ClickButton getMc0, getMc1; SceneObject frog, sheet; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("paper.tear"), Sound("sarn_openBoxSnd", .3), Play(an0, Show(getMc0, getMc1)));
        Pick(1, getMc0, frog, RoundFrog);
        Pick(2, getMc1, sheet, Sheet);
    }
}

sealed class Ambrel_22_5_0 : RoomPart       // the three seals of the envelope
{
    ClickButton[] wheel; Anim an0;

    protected override void Init() =>
        Win(0, Wheels(wheel, clouds, clue: "Ambrel_22_GameInfo2", sound: "seal.turns").Quiet(), Sound("seal.turns", .1, .3, .5), Play(an0));
}

sealed class Ambrel_22_6 : _Template_EmptyRoom;     // the strap that holds the next page

sealed class Ambrel_22_6_0 : RoomPart       // the buckle of the strap: four wheels under four roofs
{
    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() =>
        Win(0, DigitWheels(btnArr, strips, height: 150, windows, clue: "Ambrel_22_GameInfo1", sound: "sarn_chilun0").Quiet().WinAfter(.3),
            Open<Ambrel_22>(), Do<Ambrel_22>(PageTurned));
}

sealed class Ambrel_22_tool_0 : RoomPart    // the sheet: a sun with a dotted line round it
{
    ClickButton openBtn0, getMc0; SceneObject sun; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", .2, .9, 1.6), Play(an0, Show(getMc0))).Else(Refuse(), Sound("paper.put"), Replay(aniLack));
        Pick(1, getMc0, sun, Sun, UseUp(Sheet), After(.4, Close()));
    }
}
