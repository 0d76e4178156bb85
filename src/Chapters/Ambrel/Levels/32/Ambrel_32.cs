// Level 32: at the toy zoo, the player sits in the cage today. Each animal gives something in return for what it likes.
// The zoo's map shows who lives in the fruit box, and the monkey has the key.

using static Ambrel_32;

sealed class Ambrel_32 : RoomPart           // a cage, with the animals looking in
{
    public const int ToyMouse = 0, Ball = 1, Postcard = 2, Apple = 3, Sponge = 4, Banana = 5, Key = 6;

    static readonly ToolItem[] Items = Table(Row(ToyMouse), Row(Ball), Row(Postcard), Row(Apple), Row(Sponge), Row(Banana), Row(Key));

    Anim an0; NextButton next;

    protected override void Init() =>
        Solved(10, Goto[6], Sound("sarn_tieganmen"), Sound("sarn_guzhangsheng", 1.6), Sound("shutter", 2.2, 2.7), Meanwhile(Play(an0, Show(next))));
}

sealed class Ambrel_32_0 : RoomPart         // a spool for a table, with an apple and a biscuit tin
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Apple);
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc1)));
        Pick(2, getMc1, mc1, ToyMouse);
    }
}

sealed class Ambrel_32_0_0 : RoomPart       // the lid of the tin: eight tiles in the wrong order
{
    public static readonly int[] lid = [5, 2, 7, 0, 3, 6, 1, 4];        // the animals, row by row
    public static readonly int[] mixed = [3, 6, 0, 5, 7, 2, 4, 1];      // where each tile starts

    ClickButton[] btnArr;

    protected override void Init() =>
        Win(Swap(btnArr, mixed, answer: [0, 1, 2, 3, 4, 5, 6, 7], clue: "Ambrel_32_GameInfo0", sound: "tin.tap", seconds: .8).Lands().Quiet().WinAfter(.3),
            UseUp(Postcard));
}

sealed class Ambrel_32_1 : RoomPart         // the hippo, who sits against his hatch
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("wood.flap"), Play(an0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Sponge);
    }
}

sealed class Ambrel_32_1_0 : RoomPart       // the hippo's mouth: he likes apples, but no mice
{
    ClickButton openBtn0; SceneObject ball; Anim an0, an1, aniNo;

    protected override void Init()
    {
        Use(0, openBtn0, Apple, Sound("hippo.spits", .2), Sound("hippo.aah", 1), Sound("chew", 1.8), Play(an0, Take(Ball, ball), Hide(ball)));
        Use(1, openBtn0, ToyMouse, Sound("mouse"), Sound("hippo.frights", .9), Play(an1), Done()).Else(Refuse(), Sound("hippo.aah"), Replay(aniNo));
    }
}

sealed class Ambrel_32_2 : RoomPart         // the seal, who gives a postcard for a ball
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniNo;

    protected override void Init()
    {
        Use(0, openBtn0, Ball, Sound("ball.kick", .8), Sound("seal.claps", 1.3), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("water.splash"), Replay(aniNo));
        Pick(1, getMc0, mc0, Postcard, AtSight(Clue("Ambrel_32_GameInfo0")));
    }
}

sealed class Ambrel_32_3 : RoomPart         // the map of the zoo, covered in mud
{
    ClickButton openBtn0; Anim an0, aniNo;

    protected override void Init() =>
        Use(0, openBtn0, Sponge, Sound("wipe", .2, 1.4), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("earth.thud"), Replay(aniNo));
}

sealed class Ambrel_32_3_0 : RoomPart       // the eight tiles of the map, round a pond. Four animals stay once it is whole
{
    public static readonly int[] fields = [6, 5, 3, 2, 0, 1, 7, 8];     // the field of the map on each tile, counted from the upper left
    public static readonly int[] shuffled = [2, 1, 8, 0, 5, 6, 3, 7];   // where each tile starts

    ClickButton helpBtn, helpImg; Anim an0; EightRectGame game;

    protected override void Init()
    {
        game = new(this, shuffled, fields)
        {
            Solution =
            [
                (4, 4), (2, 5), (5, 7), (6, 6), (2, 4), (0, 5), (3, 1), (4, 0), (0, 4),
                (1, 5), (4, 1), (2, 0), (0, 3), (5, 4), (6, 7), (2, 3), (4, 0), (5, 1),
            ]
        };
        RuleCard(helpBtn, helpImg);
        Host(0, game, Sound("morlo_mofaxiaoshi"), Clue("Ambrel_32_GameInfo1"), Play(an0));
    }
}

sealed class Ambrel_32_4 : RoomPart         // the fruit box
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Banana);
    }
}

sealed class Ambrel_32_4_0 : RoomPart       // the four windows of the fruit box
{
    public static readonly int[] panes = [3, 0, 4, 1];      // snake, lion, turtle, elephant

    ClickButton[] btnArr; SceneObject[][] shows; Anim an0;

    protected override void Init() => Win(0, Wheels(btnArr, panes, clue: "Ambrel_32_GameInfo1", sound: "wood.tap").Quiet("lock.open"), Play(an0));
}

sealed class Ambrel_32_5 : RoomPart         // the monkey, who opens his fist for a banana
{
    ClickButton openBtn0, openBtn1; SceneObject mc0; Anim an0, aniNo;

    protected override void Init()
    {
        Use(0, openBtn0, Banana, Sound("monkey", .9), Play(an0, Enable(openBtn1))).Else(Refuse(), Sound("monkey"), Replay(aniNo));
        Pick(1, openBtn1, mc0, Key);
    }
}

sealed class Ambrel_32_6 : RoomPart         // the gate's lock: a monkey with a keyhole for a mouth
{
    ClickButton openBtn0; Anim an0, aniNo;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .9), Sound("lock.open", 1.4), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniNo));
}
