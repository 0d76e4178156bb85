// Level 52: the wolf jumps the queue.
// The squirrel's cones teach him manners, two carrots open the hare doctor's door, and thanks to a well packed bag the fawn can jump again.

using static Cedrin_52;

sealed class Cedrin_52 : RoomPart           // a wood in autumn: a giant's hat with a round door, and a queue in front of it
{
    public const int Cones = 0, Carrot = 1, Grape = 2, Bag = 3;
    public static readonly ItemPiece OtherCarrot = new(Carrot, 2);

    // The player throws the cones, finds them again on the stump, and throws them once more.
    static readonly ToolItem[] Items = Table(Row(Cones, given: 2), Row(Carrot, pieces: 2), Row(Carrot, pieces: 2), Row(Grape), Row(Bag));

    // Quarter turns of the six carrots, clockwise from the top: 0 tip up, 1 right, 2 down, 3 left.
    public static readonly int[] carrotTurns = [0, 3, 3, 2, 1, 0];

    ClickButton getMc0_PineCones, getMc1_PineCones, getMc2_Radish, getMc3_Grape;
    ClickButton openBtn0_UsePineCones, openBtn1_UseGrape, openBtn2_HelpFawn, squirrelbody, monkeybody, doorway;
    SceneObject mc0_PineCones, mc1_PineConesOnTheTable, mc2_Radish, mc3_Grape;
    Anim anim0_DeerAppears, anim1_WolfAppears, anim2_throwPineCones, anim3_StunTheWolf, anim4_HealingTheFawn, anim5_MonkeyPullRope, anim6_OpenDoor;
    Anim aniNose, aniTail, aniMonkey, aniSniff, aniGuard;

    protected override void Init()
    {
        Music("pvr_dongwuyuan");
        FirstSeen(0, Sound("fawn.sniffs", .4, 1.6), Play(anim0_DeerAppears, Sound("wolf.grumbles", .5), Play(anim1_WolfAppears)));

        Pick(1, getMc0_PineCones, mc0_PineCones, Cones, Enable(getMc1_PineCones));
        On(openBtn0_UsePineCones, Needs(Cones, Refuse(), Sound("pvr_songshujiaosheng"), Replay(aniTail), Replay(aniNose)), If(() => Did(2), Do(4)).Else(Do(2)));
        Step(2, Finish(1), Sound("whoosh", .2), Sound("wood.tap", 1, 2.1), Play(anim2_throwPineCones, Show(mc1_PineConesOnTheTable, getMc1_PineCones)));
        Pick(3, getMc1_PineCones, mc1_PineConesOnTheTable, Cones);
        Step(4,
            Finish(3), Hide(openBtn0_UsePineCones), Sound("whoosh", .2), Sound("cones.hit", 1), Sound("wolf.stars", 1.4),
            Play(anim3_StunTheWolf, Enable(getMc2_Radish, Goto[2])));
        Pick(5, getMc2_Radish, mc2_Radish, Carrot);

        Pick(6, getMc3_Grape, mc3_Grape, Grape);
        Use(7, openBtn1_UseGrape, Grape, Sound("chew"), Sound("pvr_lasheng", .9), Play(anim5_MonkeyPullRope, Enable(Goto[0])))
            .Else(Refuse(), Sound("pvr_houzijiaosheng"), Replay(aniMonkey));
        Solved(11, Goto[0]);

        Solved(9, Goto[2], Sound("door.open"), Play(anim6_OpenDoor, Enable(Goto[3])));
        Use(10, openBtn2_HelpFawn, Bag,
            Sound("pvr_dakaishubao", .2), Sound("shine", 1.4), Sound("jump", 2.8, 3.8), Sound("hat.lifts", 4.6), Sound("applause", 4.8),
            Play(anim4_HealingTheFawn, EndLevel()))
            .Else(Sound("fawn.sniffs"), Replay(aniSniff));

        Answers(squirrelbody, aniTail, "pvr_songshujiaosheng");
        Answers(monkeybody, aniMonkey, "pvr_houzijiaosheng");
        Answers(doorway, aniGuard, "wolf.grumbles");      // the wolf plants himself in front of the door
    }
}

sealed class Cedrin_52_0 : RoomPart         // the monkey's supper box: a carrot behind bread, cheese and cabbage
{
    ClickButton getMc0_Radish; SceneObject[] clickButAllS; SceneObject mc_Radish, monkeyAngryFace; Anim anim0; HuaManager game;

    protected override void Init()
    {
        game = new(this);
        Host(1, game,
            Hide(clickButAllS[^1]), Show(mc_Radish), Sound("wood.slide"), Sound("pvr_houzijiaosheng", .9),
            Play(anim0, Show(monkeyAngryFace), Enable(getMc0_Radish)));
        Pick(2, getMc0_Radish, mc_Radish, OtherCarrot, Done(stays: true));
    }
}

sealed class Cedrin_52_1 : RoomPart         // the name plate: the wind blows the leaves off it
{
    Anim aniLeaves;

    protected override void Init()
    {
        Unveil(1, aniLeaves, "leaves");
        Shown(Learnt);
    }

    public override void PassGame() => Run(Learnt);

    Effect[] Learnt => [Clue("Cedrin_52_GameInfo0"), Finish(0)];
}

sealed class Cedrin_52_2 : RoomPart         // the round door: six carrots, two of them missing
{
    ClickButton openBtn0_UseRadish; ClickButton[] cups; Anim anim0_useRadish, anim1_useRadish, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0_UseRadish, Carrot,
            Sound("piece.put", .6, .9), Play(anim0_useRadish), Play(anim1_useRadish, Hide(anim0_useRadish, anim1_useRadish), Show(cups[1], cups[4])))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Win(Dials(cups, positions: 4, carrotTurns, clue: "Cedrin_52_GameInfo0", sound: "click").WinAfter(.3));
    }
}

sealed class Cedrin_52_3 : RoomPart         // the doctor's practice: six things for his bag
{
    const int Bottle = 11, Packed = 13;

    ClickButton openBtn0_OpenBag, openBtn1_Blanket, openBtn6_Radish, openBtn2_Drawer, openBtn3_Box, openBtn4_Stove, openBtn5_Pan, chart, early, hare;
    ClickButton getMc1_Paper, getMc2_BandAid, getMc3_Needle, getMc4_Tweezers, getMc5_Disinfectant, getMc6_Pill;
    SceneObject scenes1_Paper, scenes2_BandAid, scenes3_Needle, scenes4_Tweezers, scenes5_Disinfectant, scenes6_Pill, mc0_Bag;
    Anim anim0_Bag, anim1_Blanket, anim1_Radish, anim2_OpenDrawer, anim3_OpenBox, anim4_Stove, anim5_Pan, aniChart, aniHare, aniHop, aniPacked, aniPatient;
    Anim[] tool; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(0, openBtn0_OpenBag, Hide(early), Sound("pvr_dakaishubao"), Sound("wood.slide", 1.4), Play(anim0_Bag));
        Answers(early, aniHop, "cloth");
        Press(1, openBtn1_Blanket, Sound("cloth"), Meanwhile(Play(anim1_Blanket)), Enable(openBtn6_Radish));
        Press(2, openBtn6_Radish, Sound("ball.roll"), Meanwhile(Play(anim1_Radish)), Enable(getMc1_Paper));
        Press(4, openBtn2_Drawer, Sound("drawer.open"), Play(anim2_OpenDrawer, Enable(getMc2_BandAid)));
        Press(6, openBtn3_Box, Sound("pvr_dakaixiangzi"), Play(anim3_OpenBox, Enable(getMc3_Needle)));
        Press(8, openBtn4_Stove, Sound("pvr_dakailuzi"), Play(anim4_Stove, Enable(getMc4_Tweezers)));
        Unsaved(openBtn5_Pan, getMc5_Disinfectant, anim5_Pan);
        Start(Disable(getMc5_Disinfectant));    // the pan hangs in front of the bottle
        On(openBtn5_Pan, Disable(openBtn5_Pan), If(() => !Did(Bottle), Enable(getMc5_Disinfectant)), Sound("pvr_yidongpingdiguo"),
            Play(anim5_Pan, Meanwhile(After(.9, Disable(getMc5_Disinfectant), Rewind(anim5_Pan, Enable(openBtn5_Pan))))));

        Pack(3, 0, getMc1_Paper, scenes1_Paper);
        Pack(5, 1, getMc2_BandAid, scenes2_BandAid);
        Pack(7, 2, getMc3_Needle, scenes3_Needle);
        Pack(9, 3, getMc4_Tweezers, scenes4_Tweezers);
        Pack(Bottle, 4, getMc5_Disinfectant, scenes5_Disinfectant, Finish(10));
        Pack(12, 5, getMc6_Pill, scenes6_Pill);
        Step(Packed, Sound("pvr_dakaishubao", .8), Play(aniPacked, Take(Bag, mc0_Bag), Hide(mc0_Bag)));

        On(chart, Sound("page"), Toggle(aniChart));
        On(hare, Sound("hm"), Replay(aniHare), If(() => InHand(Bag), Replay(aniPatient), After(2.4, Close())));     // his patient waits outside
    }

    /// <summary>A thing flies into its hollow in the tray. The last one completes the bag.</summary>
    void Pack(int k, int place, ClickButton button, SceneObject picture, params Effect[] then) =>
        Press(k, button, [Hide(button, picture), Sound("pvr_huoquwupin"), .. then, Play(tool[place], If(() => Did(3, 5, 7, 9, Bottle, 12), Do(Packed)))]);

    /// <summary>The pan swings aside, and the bottle goes into the tray by itself.</summary>
    [HintMethod]
    void AutoGetDisinfectant(int _) => Run([Sound("pvr_yidongpingdiguo"), Play(anim5_Pan, Do(Bottle), Meanwhile(After(1.4, Rewind(anim5_Pan))))]);
}

sealed class Cedrin_52_4 : RoomPart         // a toy for the people in the queue: who gets past it?
{
    RoomKlotskiGames game; Anim aniNext;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Sound("bell"), Sound("laugh.child", .4), Play(aniNext));
    }
}
