// Level 26: the strongest flea in the world could pull open his matchbox, but not without his champion's belt.
// The player tidies up his gym and finds a ball, which rolls away the pebble in front of the belt.

using System.Numerics;

using static Ambrel_26;

sealed class Ambrel_26 : RoomPart            // a gym in a matchbox
{
    public const int Kit = 0, Buttons = 1, LostKey = 2, Dumbbells = 3, Print = 4, Belt = 5, Ball = 6;
    public static readonly ItemPiece Shoe = new(Kit, 1), Towel = new(Kit, 2), Bottle = new(Kit, 3);
    public static readonly ItemPiece RoundButton = new(Buttons, 1), HeartButton = new(Buttons, 2);

    // The key to the lower locker is never found.
    static readonly ToolItem[] Items = Table(
        Row(Kit, pieces: 3), Row(Kit, pieces: 3), Row(Kit, pieces: 3), Row(Buttons, pieces: 2), Row(Buttons, pieces: 2),
        Row(LostKey, given: 0), Row(Dumbbells), Row(Print, info: "item4Show"), Row(Belt), Row(Ball));

    Anim anim_men; NextButton next0;

    protected override void Init() =>
        Solved(12, Goto[7],
            Sound("flea.strains", .1), Sound("morlo_mutoula", .8), Sound("sarn_guzhangsheng", 2.4), Sound("flea.flexes", 3.2),
            Meanwhile(Play(anim_men, Show(next0))));
}

sealed class Ambrel_26_0 : RoomPart          // a shelf with a box of beads, and a drawing above it
{
    Anim aniFold;

    protected override void Init()
    {
        Unveil(2, aniFold, "page");
        Shown(Clue("Ambrel_26_GameInfo0"));
    }
}

sealed class Ambrel_26_0_0 : _Template_EmptyRoom;     // the drawing

sealed class Ambrel_26_0_1 : RoomPart        // the box, which opens once each bead has sunk into its own place
{
    ClickButton getMc0; SceneObject shoe; ClickButton[] ballClicks; Anim anim0; ClickExchangeGame_Ball game;

    protected override void Init()
    {
        game = new(this);
        Host(1, game, Hide(ballClicks), Sound("morlo_jixiechenjiang2"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, shoe, Shoe);
    }
}

sealed class Ambrel_26_1 : RoomPart          // the high-jump stand
{
    ClickButton GetMc0; SceneObject bottle; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_26_GameInfo1"));
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, bottle, Bottle);
    }
}

sealed class Ambrel_26_1_0 : RoomPart        // five matches, with buttons that slide along them like bars
{
    public static readonly int[] jumps = [3, 5, 1, 4, 2];           // the mark where each button belongs
    public static readonly int[] runners = [2, 0, 4, 1, 3];         // the button under each flea on the chart

    const float Mark = 40;

    ClickButton openBtn0; ClickButton[] clickBtns, matches; Anim aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Buttons, Sound("piece.snap", 0, .2), Show(clickBtns[0], clickBtns[3])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(Sliders(clickBtns, positions: 6, jumps, clue: "Ambrel_26_GameInfo1", sound: "piece.slide").Rise(Mark).Along(matches).MayBeGuessed());
    }
}

sealed class Ambrel_26_2 : RoomPart          // the acrobats' trunk and their posters
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniRoll;

    protected override void Init()
    {
        Unveil(4, aniRoll, "scroll");
        Shown(Clue("Ambrel_26_GameInfo2"), Clue("Ambrel_26_GameInfo3"));
        Pick(0, GetMc0, Mc0, RoundButton);
    }
}

sealed class Ambrel_26_2_0 : RoomPart        // the front of the trunk: how many balls does each acrobat juggle, and which way up is he?
{
    // Acrobats: 0 wears a top hat, 1 a pointed one, 2 a bow.
    public static readonly int[] juggled = [8, 3, 6];
    public static readonly int[] lying = [1, 2, 3];                 // in quarter turns
    public static readonly int[] onPosters = [2, 0, 1];             // the order of the acrobats on the posters, from the left

    ClickButton GetMc0; ClickButton[] password, yuanpanClicks; SceneObject[] strips; SceneObject mc0; Anim anim0, men;

    protected override void Init()
    {
        Win(0, DigitWheels(password, strips, height: 150, juggled, clue: "Ambrel_26_GameInfo2", sound: "sarn_chilun0"),
            Hide(password), Sound("door.short"), Play(anim0, Enable(yuanpanClicks)));
        Win(1, Dials(yuanpanClicks, positions: 4, lying, clue: "Ambrel_26_GameInfo3", sound: "sarn_chilun0").MayBeGuessed(),
            Sound("sarn_openBoxSnd"), Play(men, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Towel);
    }
}

sealed class Ambrel_26_3 : RoomPart          // two lockers; the upper one's door is full of shelves
{
    ClickButton GetMc0; SceneObject getItem1, getItem2; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, getItem1, Dumbbells, Take(Print, getItem2), Hide(getItem2));
    }
}

sealed class Ambrel_26_3_0 : RoomPart        // shoes, bottles, towels and caps
{
    public static readonly int[] cells = [4, 6, 8, 1, 3, 11, 5, 7, 10, 0, 2, 9];       // where each thing starts, row by row; there are three of each kind

    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] clickBtn; SceneObject lack; Anim aniLack; ClickExchangeGame_icon game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Kit, Sound("piece.put", 0, .2, .4), Hide(lack), Show(clickBtn[1], clickBtn[4], clickBtn[7]), Ready(game))
            .Else(Sound("tin.tap"), Replay(aniLack));
        Host(game);
    }
}

sealed class Ambrel_26_3_1 : RoomPart        // the lower locker is painted shut, and somebody is asleep in it
{
    ClickButton OpenBtn0; Anim aniPeep;

    protected override void Init() => On(OpenBtn0, Refuse(), Sound("locker.snores"), Replay(aniPeep));
}

sealed class Ambrel_26_4 : RoomPart          // the rack
{
    // The place of each dumbbell. Its shape gives the column, its discs the row.
    public static readonly int[] belongs = [11, 7, 3, 6, 8, 4, 2, 1, 9, 14, 12, 0, 13, 10, 5];

    ClickButton openBtn0, getMc0; ClickButton[] allDumbbellBtns; SceneObject ball; Anim anim0, aniLack; ClickExchangeGame_dumbbell game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Dumbbells, Sound("iron.knock", 0, .2), Show(allDumbbellBtns[2], allDumbbellBtns[7]), Ready(game))
            .Else(Sound("iron.knock"), Replay(aniLack));
        Host(1, game, UseUp(Print), Sound("iron.slide"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, ball, Ball);
    }
}

sealed class Ambrel_26_5 : RoomPart          // a photo of the tidy rack, turned to the wall
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniTurn;

    protected override void Init()
    {
        Unveil(1, aniTurn, "page");
        Shown(Clue("Ambrel_26_GameInfo4"));
        Pick(0, GetMc0, Mc0, HeartButton);
    }
}

sealed class Ambrel_26_6 : RoomPart          // a pebble with a dent, under a gutter
{
    ClickButton openBtn0, getMc0; SceneObject belt; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Ball,
            Sound("ball.roll", .1), Sound("stone.drop", 1.4), Sound("morlo_shimenkaiqi", 1.9), Sound("iron.knock", 2.6), Play(anim0, Enable(getMc0)))
            .Else(Refuse(), Sound("stone.tap"), Replay(aniLack));
        Pick(2, getMc0, belt, Belt);
    }
}

sealed class Ambrel_26_7 : RoomPart          // the flea, with something missing round his middle
{
    ClickButton OpenBtn0; Anim anim0, aniFlex;

    protected override void Init() =>
        Use(0, OpenBtn0, Belt, Sound("cloth", .1), Sound("piece.snap", .9), Play(anim0)).Else(Sound("flea.flexes"), Replay(aniFlex));
}
