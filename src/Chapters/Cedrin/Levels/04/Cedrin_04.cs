// Level 04: the hill is bored.
// Lucky charms on five pegs open a box with a die, five leaves free a hedgehog who fetches honey, and a giant who has played and eaten gives away his earring.

using static Cedrin_04;

sealed class Cedrin_04 : RoomPart           // the wood: an apple tree, a hill that breathes, a round gate
{
    public const int Horseshoe = 0, Ladybird = 1, Die = 2, Hedgehog = 3, Honey = 4, GateKey = 5;

    static readonly ToolItem[] Items = Table(Row(Horseshoe), Row(Ladybird), Row(Die), Row(Hedgehog), Row(Honey), Row(GateKey));

    // Lucky charms: ladybird, horseshoe, acorn, toadstool and feather. First their pegs on the wayside stone, then the pegs where they hang at the start.
    public static readonly int[] charmOrder = [3, 1, 4, 2, 0];
    public static readonly int[] charmStart = [0, 2, 3, 4, 1];

    // Leaves in the lid of the box, from left to right: 0 oak, 1 maple, 2 birch, 3 fir, 4 ivy.
    public static readonly int[] leafRow = [2, 4, 0, 3, 1];

    // Two ways over the brook: the hedgehog's stones and the frog's lily pads, with the same signs.
    // A clover gives another throw, and an eddy carries the racer back five fields.
    // A racer who stops at the bend goes on by the side way with the next throw: from the first to the last of its fields.
    public const int Clover = 1, Eddy = 2, Bend = 3, Goal = 20;
    public static readonly int[] sideWay = [2, 21, 22, 3];
    static readonly int[] stoneX = [98, 193, 288, 534, 655, 770, 883, 1031, 879, 757, 648, 521, 413, 294, 185, 293, 400, 516, 637, 744, 903, 362, 456];
    static readonly int[] stoneY = [616, 619, 615, 614, 619, 617, 612, 508, 404, 401, 400, 402, 399, 409, 364, 325, 323, 325, 326, 330, 295, 659, 660];
    static readonly int[] padX = [70, 180, 288, 533, 631, 727, 822, 927, 824, 684, 557, 425, 298, 164, 59, 162, 314, 456, 605, 750, 885, 364, 459];
    static readonly int[] padY = [541, 534, 538, 533, 539, 534, 537, 504, 469, 467, 470, 467, 463, 465, 360, 259, 269, 267, 269, 264, 227, 570, 569];
    public static readonly int[] onFields = [0, 0, 3, 0, 0, 0, 1, 0, 0, 0, 0, 0, 2, 0, 1, 0, 2, 0, 0, 0, 0, 0, 0];

    ClickButton OpenBtn0; Anim anim0, aniPeek; NextButton next;

    protected override void Init()
    {
        Music("tnf_04BGM");
        Loop("crickets.loop", volume: .5);
        Press(10, OpenBtn0, Sound("giant.yawn", .2), Sound("moss.slides", 1), Play(anim0, Show(Goto[3])));
        Solved(19, Goto[5], Hide(Goto[3]), Sound("giant.giggle", 1.2), Sound("shine", .4), Meanwhile(Play(aniPeek, Show(next))));
    }
}

sealed class Cedrin_04_0 : RoomPart         // the wayside stone: five pegs and the charms that belong there
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniIvy;

    protected override void Init()
    {
        Unveil(1, aniIvy, "leaves");
        Shown(Clue("Cedrin_04_GameInfo0"));
        Pick(0, GetMc0, Mc0, Horseshoe);
    }
}

sealed class Cedrin_04_1 : RoomPart         // the apple tree: a hatch in its trunk, a caterpillar with a row of apples
{
    const int AllEaten = 15;

    ClickButton[] open; ClickButton getMc0, worm; SceneObject mc0; GetStarsButtonV2 buttonV2; Anim[] aniApple; Anim aniChew, aniStar, animator0;

    protected override void Init()
    {
        for (int i = 0; i < open.Length; i++)
            Press(i, open[i], Sound("tnf_chidongxi", .5, .9), Replay(aniChew), Play(aniApple[i], If(() => Did(0, 1, 2, 3, 4), Do(AllEaten))));
        Answers(worm, aniChew, "tnf_chidongxi");
        Step(AllEaten, If(() => !StarIsTaken(), Sound("appear", .5)), Play(aniStar, If(() => !StarIsTaken(), Show(buttonV2))));
        Solved(16, Goto[0], Sound("tnf_angedakai"), Play(animator0, Enable(getMc0)));
        Pick(17, getMc0, mc0, Hedgehog);
    }
}

sealed class Cedrin_04_1_0 : RoomPart       // five leaves on the hatch
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, leafRow, sound: "click"));
}

sealed class Cedrin_04_2 : RoomPart         // the brook, with honey on the far bank
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("wood.tap", .3), Sound("water.splash", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Honey);
    }
}

sealed class Cedrin_04_2_0 : RoomPart       // a race over the brook, against a frog
{
    ClickButton openBtn0, helpBtn, helpImg; SceneObject hogplace; Anim anim0, aniWants; EggFlyingChess game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Hedgehog, Sound("wood.tap"), Hide(aniWants), Show(hogplace), Ready(game)).Else(Sound("frog"), Replay(aniWants));
        Host(1, game, Sound("wood.knock", .4), Play(anim0));
    }
}

sealed class Cedrin_04_3 : RoomPart         // the giant: he thinks of the things he is missing
{
    const int Tickles = 5;

    ClickButton OpenBtn0, OpenBtn2, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, anim2, anim3, aniHill, aniThinks;
    int tickled;

    protected override void Init()
    {
        Use(0, OpenBtn0, Die, Sound("tnf_shaizi", .3), Sound("giant.giggle", 2.6), Play(anim0, Show(OpenBtn2), If(() => Did(0, 1), Do(2)))).Else(Wants);
        Use(1, OpenBtn0, Honey, Sound("giant.gulp", .8), Play(anim1, If(() => Did(0, 1), Do(2)))).Else(Wants);
        Step(2, Sound("chain", .8), Play(anim2, Enable(GetMc0)));
        On(OpenBtn2, Sound("earth.thud"), Call(() => tickled++), If(() => tickled % Tickles == 0, Sound("giant.giggle", .2)), Replay(anim3));
        Pick(5, GetMc1, mc1, Ladybird);
        Pick(4, GetMc0, mc0, GateKey, Sound("giant.yawn"), Sound("moss.slides", .6), Meanwhile(Play(aniHill)));
    }

    Effect[] Wants => [Sound("giant.hum"), Replay(aniThinks)];
}

sealed class Cedrin_04_4 : RoomPart         // five pegs over a still pool: charms and their reflections swap places together
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, cover; ClickButton[] bullet; SceneObject mc0; Anim animator1; Anim[] aniGap, lightEffect;

    protected override void Init()
    {
        Use(4, OpenBtn0, Horseshoe, Hang(1)).Else(Misses(1));
        Use(5, OpenBtn1, Ladybird, Hang(0)).Else(Misses(0));
        On(cover, [.. Misses(0), .. Misses(1)]);
        var charms = Swap(bullet, charmStart, charmOrder, clue: "Cedrin_04_GameInfo0", sound: "tnf_shizhujiaohuan", seconds: .2)
            .Lift(lightEffect).MayBeGuessed().Quiet();
        Win(1, charms, Sound("sarn_openBoxSnd"), Play(animator1, Show(Goto[0]), Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Die);
    }

    Effect[] Hang(int charm) => [Sound("metal.drop"), Hide(aniGap[charm]), Show(bullet[charm]), If(() => Did(4, 5), Hide(cover))];

    Effect[] Misses(int charm) => [Sound("water.drop"), Replay(aniGap[charm])];
}

sealed class Cedrin_04_4_0 : RoomPart       // the inside of the lid: pressed leaves under linen
{
    Anim aniLinen;

    protected override void Init()
    {
        Unveil(1, aniLinen, "cloth");
        Shown(Clue("Cedrin_04_GameInfo1"));
    }
}

sealed class Cedrin_04_5 : RoomPart         // the round gate
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, GateKey, Sound("key.turn", .5), Sound("gate.open", 1.2), Play(anim0)).Else(Sound("door.stuck"), Replay(aniRattle));
}
