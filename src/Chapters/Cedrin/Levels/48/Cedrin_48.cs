// Level 48: the parrot gives away every ending, so somebody has locked him up. Three feathers open his shutter, and he gives away how to arrange the bottles.

using static Cedrin_48;

sealed class Cedrin_48 : RoomPart           // a potion cellar: a wall of bottles, with stairs behind it
{
    public const int Label = 0, Needle = 1, RingKey = 2, Grips = 3, StoveKey = 4, Bottles = 5, PullRing = 7, BranchPane = 8, DeskKey = 9, LidGrip = 10;
    public static readonly ItemPiece OtherBottle = new(Bottles, 2);

    static readonly ToolItem[] Items = Table(
        Row(Label, info: "item0Show"), Row(Needle), Row(RingKey), Row(Grips), Row(StoveKey), Row(Bottles, pieces: 2),
        Row(Bottles, pieces: 2), Row(PullRing), Row(BranchPane), Row(DeskKey), Row(LidGrip));

    public static readonly int[] bottleDigits = [6, 9, 2];      // slim, round, square
    public static readonly int[] pointing = [4, 11, 7];         // the marks that the feathers point to, out of twelve from the top: round, square, heart
    // The glowing bottles must form an arched door.
    public static readonly int[] lightDoor =
    [
        0, 1, 1, 1, 0,
        1, 0, 0, 0, 1,
        1, 0, 0, 0, 1,
        1, 0, 0, 0, 1,
        1, 0, 0, 0, 1
    ];

    // The place of each bottle. Eleven glow, and the first two are missing.
    public static readonly int[] bottlesAtFirst = [3, 7, 0, 4, 10, 12, 13, 16, 18, 22, 24, 1, 2, 5, 6, 8, 9, 11, 14, 15, 17, 19, 20, 21, 23];

    Anim game5; NextButton next;

    protected override void Init()
    {
        Loop("bubbles.loop", volume: .35);
        Solved(11, Goto[5], Sound("stone.slide"), Sound("parrot.tells", 1.6), Meanwhile(Play(game5, Show(next))));
    }
}

sealed class Cedrin_48_0 : RoomPart         // a table: things made of glass only show when the lamp is out
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1, Mc2; Anim aniDark, animator1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Needle, Hide(OpenBtn0));
        Pick(1, GetMc1, Mc1, StoveKey, Take(RingKey, Mc2), Hide(Mc2));
        Solved(2, Goto[0], Sound("moveChouTi"), Play(animator1, Enable(GetMc1)));
        Step(3, Toggle(aniDark));
        OpenBtn0.clickSnd = "none";
        On(OpenBtn0, If(() => Did(3), Sound("tnf_diandeng")).Else(Sound("tnf_guandeng")), Do(3));
    }
}

sealed class Cedrin_48_0_0 : RoomPart       // three digits under three bottles
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, bottleDigits, clue: "Cedrin_48_GameInfo0", sound: "click"), UseUp(Label));
}

sealed class Cedrin_48_1 : RoomPart         // a cauldron, with two things in two bubbles
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1; Anim anim0, aniWobble;

    protected override void Init()
    {
        Use(0, OpenBtn0, Needle, Sound("bubble.pops", .5, 1.3), Play(anim0, Enable(GetMc0))).Else(Sound("bubble.wobbles"), Replay(aniWobble));
        Pick(1, GetMc0, mc0, DeskKey, Take(Bottles, mc1), Hide(mc1));
    }
}

sealed class Cedrin_48_2 : RoomPart         // a stove with more than ashes inside
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Use(0, OpenBtn0, StoveKey, Sound("lock.open"), Play(anim0, Enable(GetMc0))).Else(Refuse(), Sound("door.stuck"), Replay(anim1));
        Pick(1, GetMc0, mc0, Grips);
        Press(2, OpenBtn1, Sound("metal.drop"), Play(anim2, Enable(OpenBtn0)));
    }
}

sealed class Cedrin_48_3 : RoomPart         // the witch's reading desk
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1, mc2; Anim anim0, anim1, anim2, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, LidGrip, Sound("metal.drop", .5), Sound("box.open", .9), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Label, AtSight(Clue("Cedrin_48_GameInfo0")), Take(PullRing, mc2), Hide(mc2));
        Solved(2, Goto[1], Sound("glass.clink"), Play(anim2, Enable(GetMc1)));
        Use(3, OpenBtn1, DeskKey, Sound("lock.open"), Play(anim1, Enable(Goto[0])));
        Pick(4, GetMc1, mc1, OtherBottle);
    }
}

sealed class Cedrin_48_3_0 : RoomPart       // a picture with three clouds, and three glasses in front of it
{
    ClickButton OpenBtn0; Anim anim0, aniLack; Anim[] targetAmin; FoldingGlasses game;

    protected override void Init()
    {
        game = new(this, cloud => Run([Do(cloud)])) { Asks = Asks.Never };
        foreach (var (cloud, appears) in targetAmin.Index()) Step(cloud, Set(() => game.Find(cloud)), Sound("appear"), Meanwhile(Play(appears)));
        Use(3, OpenBtn0, PullRing, Sound("metal.drop"), Sound("cloth", .6), Play(anim0, Ready(game))).Else(Sound("cloth"), Replay(aniLack));
        Host(5, game, Clue("Cedrin_48_GameInfo1"));
    }
}

sealed class Cedrin_48_3_1 : RoomPart       // three panes, each with a third of a wreath
{
    ClickButton openBtn0; Anim aniLack; RotationComparisonGames game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, BranchPane, Sound("glass.clink"), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Cedrin_48_4 : RoomPart         // the parrot: first the player opens a shutter, then a cage, then he talks
{
    ClickButton open; SceneObject mc1; Anim anim0, anim1, aniTalk;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("door.open"), Sound("parrot.mumbles", 1), Play(anim0, Enable(Goto[1])));
        Solved(1, Goto[1], Sound("wings"), Sound("parrot.tells", 1), Clue("Cedrin_48_GameInfo3"), Play(anim1, Take(BranchPane, mc1), Hide(mc1), Enable(open)));
        On(open, Sound("parrot.tells"), Replay(aniTalk));
    }
}

sealed class Cedrin_48_4_0 : RoomPart       // three feathers on the shutter
{
    ClickButton OpenBtn0; ClickButton[] clickBtns; Anim aniGrips, aniLack;

    protected override void Init()
    {
        Use(1, OpenBtn0, Grips, Sound("metal.drop", .2, .5, .8), Play(aniGrips)).Else(Sound("parrot.mumbles"), Replay(aniLack));
        Win(Dials(clickBtns, positions: 12, pointing, clue: "Cedrin_48_GameInfo1", sound: "sarn_chilun0"));
    }
}

sealed class Cedrin_48_4_1 : RoomPart       // the cage's door
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, RingKey, Sound("lock.open"), Play(anim0)).Else(Sound("parrot.mumbles"));
}

sealed class Cedrin_48_5 : RoomPart         // the bottles
{
    ClickButton openBtn0, GetMc0; ClickButton[] bullet; SceneObject mc0; Anim aniLack, aniDoor;

    protected override void Init()
    {
        int[] door = [.. lightDoor.Index().Where(place => place.Item == 1).Select(place => place.Index)];
        int[] kinds = [.. bottlesAtFirst.Select((_, bottle) => bottle < door.Length ? 0 : 1)];

        Use(0, openBtn0, Bottles, Sound("tnf_shiyongpingzi", 0, .4), Show(bullet[0], bullet[1])).Else(Sound("glass.tap"), Replay(aniLack));
        Pick(2, GetMc0, mc0, LidGrip);
        Win(1, Swap(bullet, bottlesAtFirst, door, clue: "Cedrin_48_GameInfo3", sound: "tnf_shiyongpingzi", seconds: .2).Kinds(kinds).MayBeGuessed().Quiet(),
            Sound("bottles.sing"), Play(aniDoor));
    }
}
