// Level 49: a great bell blocks the way out. Five signs, brought together again, start the hoist that lifts it.

using static Elmaq_49;
using static Elmaq_49_2;

sealed class Elmaq_49 : RoomPart
{
    public const int Spearhead = 0, LionDisc = 1, WoodPlaque = 2, MetalPlaque = 3, Block = 4, OtherBlock = 5, Carving = 6, WoodButton = 7;

    // The numbers of the five signs in all drawings.
    public const int Flame = 0, Drop = 1, Leaf = 2, Mountain = 3, Metal = 4;

    static readonly ToolItem[] Items = Table(
        Row(Spearhead), Row(LionDisc), Row(WoodPlaque), Row(MetalPlaque), Row(Block), Row(OtherBlock), Row(Carving), Row(WoodButton));

    public const int ShutterRaised = 12;

    public Loop Fire { get; private set; } = null!;     // can be heard all over the level, but not at its games

    ClickButton bell; Anim anim0, anim1, anim2; NextButton next;

    protected override void Init()
    {
        Fire = Loop("wisk_49_huo", .45);
        Shown(Volume(Fire, .45, .5));
        Solved(8, Goto[5], Sound("iron.door"), Play(anim1, Enable(Goto[6])));
        Step(ShutterRaised, Sound("chain"), Sound("iron.slide", .4), Play(anim0));
        Solved(14, Goto[2], Hide(bell), Sound("chain"), Sound("bell.great", .9, 2.2), Sound("door.big", 3), Meanwhile(Play(anim2, Show(next))));
    }
}

sealed class Elmaq_49_0 : RoomPart      // the scrap heap, with a spearhead, and something under a broken bell
{
    ClickButton GetMc0, shard; SceneObject Mc0; Anim aniTips;
    GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Spearhead);
        Press(1, shard, Sound("clang"), Play(aniTips, Enable(star)));
        Start(If(StarIsTaken, Disable(shard), Play(aniTips)));      // a star found earlier leaves the broken bell tipped over
    }
}

sealed class Elmaq_49_1 : RoomPart      // the floor in front of the furnace
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject Mc0; Anim anim0, anim1, aniSlab;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("wisk_49_ztou1"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Spearhead, Sound("stone.slide", .5), Play(anim1, Enable(GetMc0))).Else(Refuse(), Sound("stone.tap"), Replay(aniSlab));
        Pick(2, GetMc0, Mc0, LionDisc);
    }
}

sealed class Elmaq_49_2 : RoomPart      // the hoist: a shutter with a plaque on it, and behind it a ring of five lamps, one of which is missing
{
    public const int ShutterGone = 3;

    static readonly int[] ring = [2, 0, 3, 4, 1];        // leaf, flame, mountain, bell, drop: each feeds the next
    static readonly int[] wanted0 = [1, 0, 1, 1, 0], wanted1 = [0, 1, 0, 0, 1], wanted2 = [0, 0, 0, 1, 0], wanted3 = [1, 1, 1, 0, 1];

    ClickButton GetMc0, OpenBtn0, qiang; SceneObject Mc0; Anim anim0, anim1, aniRattle; FiveElementGame fiveElement;

    protected override void Init()
    {
        fiveElement = new(this, [LitIn(wanted0), LitIn(wanted1), LitIn(wanted2), LitIn(wanted3)]);
        Shown(If(() => Did(ShutterGone), Volume(Other<Elmaq_49>().Fire, 0, .5)));
        Pick(0, GetMc0, Mc0, WoodPlaque);
        Answers(qiang, aniRattle, "iron.knock");
        Step(ShutterGone, Hide(qiang), Enable(OpenBtn0));
        Use(1, OpenBtn0, WoodButton, Play(anim0, Sound("wisk_49_yuanpakai"), Play(anim1, Ready(fiveElement))));
        Host(fiveElement);

        static int[] LitIn(int[] face) => [.. face.Index().Where(lamp => lamp.Item == 1).Select(lamp => lamp.Index)];
    }
}

sealed class Elmaq_49_3() : _Template_PickupItem(MetalPlaque);     // the anvil

sealed class Elmaq_49_4 : RoomPart      // five hooks, two of them on an arm that turns and stops at random
{
    // The signs at the third and the fifth place.
    public static readonly PerPlayer randomValue = new([4, 2]);

    const int Swapped = 3;              // the wood plaque hangs on the third hook, and the metal plaque on the fifth

    ClickButton OpenBtn0;       // the whole arm
    ClickButton OpenBtn1;       // the arm's right end, until one plaque hangs
    SceneObject[] ends;                 // of the arm, with the hooks of the metal plaque and of the wood plaque
    Anim anim0, anim1, aniTurn, aniHalf, aniSoot;

    bool IsAtFifth => OpenBtn1.Covers(Panel.FromScreen(Finger.instance.Position));

    protected override void Init()
    {
        Unveil(2, aniSoot, "puff");
        Step(Swapped, Set(() => (ends[0].Position, ends[1].Position) = (ends[1].Home, ends[0].Home)));
        var half = If(() => Did(Swapped) == (randomValue[0] == Metal), Play(aniHalf));      // whole turns leave each plaque where it hangs
        Effect[] both = [If(() => Did(0, 1), Disable(OpenBtn0), Sound("gears"), half, Play(aniTurn, Clue("Elmaq_49_GameInfo0")))];

        // The first plaque hangs where the player puts it, and the second one on the hook that is left.
        Use(0, [OpenBtn0, OpenBtn1], MetalPlaque, If(() => !Did(1) && IsAtFifth, Do(Swapped)), Disable(OpenBtn1), Sound("clang", .3), Play(anim0, both));
        Use(1, [OpenBtn0, OpenBtn1], WoodPlaque, If(() => !Did(0) && !IsAtFifth, Do(Swapped)), Disable(OpenBtn1), Sound("wood.tap", .3), Play(anim1, both));
    }
}

sealed class Elmaq_49_5 : RoomPart      // the oven door: each of the five signs belongs in the window at the end of its chalk line
{
    static readonly PerPlayer tarImgIndex = new([1, 4, 0, 2, 3], () => [Drop, Elmaq_49_4.randomValue[0], Flame, Elmaq_49_4.randomValue[1], Mountain]);
    static readonly int[] firstImgIndex = [Leaf, Mountain, Metal, Drop, Flame];

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, firstImgIndex, clue: "Elmaq_49_GameInfo0", sound: "wisk_49_mima").Quiet());
}

sealed class Elmaq_49_6 : RoomPart      // the mould box in the oven
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("iron.cover"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Block);
    }
}

sealed class Elmaq_49_6_0 : RoomPart    // the lid of the mould box: tiles that slide, and the lion disc that rolls over them
{
    static readonly int[] roadWays = [10, 5, 1, 2, 3, 10, 5, 5];
    static readonly int[] roadSigns = [1, -1, -1, -1, -1, -1, 2, 0], roadGates = [0, -1, 2, -1, -1, -1, 1, -1];

    ClickButton OpenBtn0; SceneObject disc; Anim anim0; HuarongRoadGame_49 huarongRoad;

    protected override void Init()
    {
        huarongRoad = new(this, roadWays, roadSigns, roadGates) { MovesBeforeReady = true };
        Shown(Volume(Other<Elmaq_49>().Fire, 0, .5));
        Hidden(Volume(Other<Elmaq_49>().Fire, .45, .5));
        Use(0, OpenBtn0, LionDisc, Show(disc), Sound("coin.in", .3), Play(anim0, Ready(huarongRoad)));
        Host(huarongRoad);
    }
}

sealed class Elmaq_49_7 : RoomPart      // a lion on the beam, with something between his teeth
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("lion"), Sound("wood.drop", 1.1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, OtherBlock);
    }
}

sealed class Elmaq_49_8 : RoomPart      // the pattern chest
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(3, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Carving);
    }
}

sealed class Elmaq_49_8_0 : RoomPart    // the flap of the chest: ten shapes for 32 pegs, with two shapes missing
{
    static readonly int[] pegs =
    [
        0, 1, 0, 0, 0, 0, 0, 1,
        1, 0, 0, 1, 1, 0, 1, 0,
        0, 1, 0, 1, 1, 0, 0, 1,
        1, 0, 0, 0, 0, 0, 1, 0
    ];
    static readonly int[][] patternCells =
    [
        [0, 8, 9], [1, 2, 3, 4], [5, 6, 14], [7, 15, 23, 31], [10, 11],
        [12, 18, 19, 20], [16, 17, 24, 25], [13, 21], [22, 29, 30], [26, 27, 28]
    ];

    // For each shape, the position of its first hole at the start.
    static readonly int[] trayX = [85, 85, 960, 1195, 85, 600, 760, 250, 1110, 85], trayY = [85, 480, 500, 85, 260, 500, 500, 85, 85, 370];

    ClickButton OpenBtn0, OpenBtn1; SceneObject obj_05, obj_06; BuildingBlockGame blockGame;

    protected override void Init()
    {
        blockGame = new(this, pegs, patternCells);
        Shown(Volume(Other<Elmaq_49>().Fire, 0, .5));
        Hidden(Volume(Other<Elmaq_49>().Fire, .45, .5));
        var all = If(() => Did(0, 1), Ready(blockGame));
        Use(0, OpenBtn0, Block, Sound("wisk_49_jimu"), Show(obj_06), all);
        Use(1, OpenBtn1, OtherBlock, Sound("wisk_49_jimu"), Show(obj_05), all);
        Host(blockGame);
    }
}

sealed class Elmaq_49_9 : RoomPart      // the chain box, with a bird missing from its branch
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Carving, Sound("wood.tap", .3), Sound("bird.song", .8), Sound("cupboard.open", 2), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, WoodButton, Do<Elmaq_49_2>(ShutterGone), After(.7, Close(), Do<Elmaq_49>(ShutterRaised)));
    }
}
