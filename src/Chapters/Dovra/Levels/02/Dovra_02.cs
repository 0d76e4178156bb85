// Level 02: while the baker sleeps, yeast makes his roll rise.
// The toy van in it opens the bread box, and the knife from there opens the flour sack with the key.

using static Dovra_02;

sealed class Dovra_02 : RoomPart            // the bakery, with a hatch in front of the oven
{
    public const int Roll = 0, Yeast = 1, Knife = 2, Van = 4, Key = 5, RolledPaper = 6, Paper = 7;

    // The unused row is a rolling pin that the player never gets.
    static readonly ToolItem[] Items = Table(
        Row(Roll, window: "tool_1"), Row(Yeast), Row(Knife), Row(3, given: 0), Row(Van), Row(Key),
        Row(RolledPaper, window: "tool_0"), Row(Paper, info: "item7Show"));

    Anim dibankaiAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_05_bgSnd");
        Loop("fire.loop", volume: .45);
        Solved(7, Goto[6], Sound("wood.creak.long"), Sound("wood.thud", 1.7), Meanwhile(Play(dibankaiAnim, Show(next))));
    }

    /// <summary>Gives the clue with the number of raisins for each wheel once the player has seen the paper and all four rolls.</summary>
    public Effect CountRaisins() => If(() => CheckGameInfo("Dovra_02_GameInfo0", "Dovra_02_GameInfo1", "Dovra_02_GameInfo2"), Clue("Dovra_02_GameInfo3"));
}

sealed class Dovra_02_0 : RoomPart          // the kneading table: a rolled-up paper, and the bread box
{
    ClickButton getMc0, getMc1; SceneObject juanzhou, dao; Anim kaigaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, juanzhou, RolledPaper);
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(kaigaiAnim), Show(getMc1));
        Pick(2, getMc1, dao, Knife);
    }
}

sealed class Dovra_02_0_0 : RoomPart        // the game of vans on the front of the bread box
{
    ClickButton openBtn0; Anim hongzhuAnim, aniPlace; SceneObject hongzhuObj; MoveAndRotate game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Van, Sound("kdb_05_jiahongzhu", .9), Play(hongzhuAnim, Hide(hongzhuAnim), Show(hongzhuObj), Ready(game)))
            .Else(Sound("horn"), Replay(aniPlace));
        Host(1, game, Sound("car.door"));
    }
}

sealed class Dovra_02_1 : RoomPart          // the low table: two rolls under a cloth, and a cat that wants milk
{
    ClickButton openBtn0, openBtn1; Anim aniCloth, daochaAnim, hechaAnim, daochaxingxingAnim, aniJug, aniCat; GetStarsButtonV2 star;

    protected override void Init()
    {
        Unveil(3, aniCloth, "cloth");
        Shown(Clue("Dovra_02_GameInfo2"), Other<Dovra_02>().CountRaisins());

        Step(0, Sound("water.pour", .4), Play(daochaAnim));
        Step(2, Sound("kdb_05_hecha", .3, 1.1), Play(hechaAnim));
        Step(1, If(() => !StarIsTaken(), Show(star), Sound("glass.clink", 1.3)), Sound("water.pour", .4), Play(daochaxingxingAnim));
        On(openBtn0, If(() => !Did(0), Do(0)).Else(If(() => Did(2) && !Did(1), Do(1)).Else(Sound("clay.put"), Replay(aniJug))));
        On(openBtn1, If(() => Did(0) && !Did(2), Do(2)).Else(Sound("cat"), Replay(aniCat)));
    }
}

sealed class Dovra_02_2 : RoomPart          // the shelf with the other two rolls
{
    Anim aniCloth;

    protected override void Init()
    {
        Unveil(0, aniCloth, "cloth");
        Shown(Clue("Dovra_02_GameInfo1"), Other<Dovra_02>().CountRaisins());
    }
}

sealed class Dovra_02_3 : RoomPart          // the yeast cupboard behind its blind
{
    ClickButton openBtn0, getMc0; Anim juanlianAnim, menkaiAnim; SceneObject pingzi;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("kdb_05_zhulian"), Play(juanlianAnim), Show(Goto[0]));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(menkaiAnim), Show(getMc0));
        Pick(2, getMc0, pingzi, Yeast);
    }
}

sealed class Dovra_02_3_0 : RoomPart        // the lock of the yeast cupboard: raisins on four rolls
{
    static readonly int[] raisins = [5, 3, 6, 2];           // for the rolls with the cross, the leaf, the spiral and the steps

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, raisins, clue: "Dovra_02_GameInfo3", sound: "lock.wheel").Quiet(), UseUp(Paper));
}

sealed class Dovra_02_4 : RoomPart          // the oven: the roll rises until it pushes the door open
{
    ClickButton openBtn0, getMc0; Anim safenAnim, aniDoor; SceneObject hulu;

    protected override void Init()
    {
        Use(0, openBtn0, Yeast, Sound("iron.door"), Sound("sand", .9, 1.3), Sound("bread.rise", 2.1), Sound("iron.door", 3.6), Play(safenAnim), Show(getMc0))
            .Else(Sound("iron.knock"), Replay(aniDoor));
        Pick(1, getMc0, hulu, Roll);
    }
}

sealed class Dovra_02_5 : RoomPart          // the flour sack
{
    ClickButton openBtn0, getMc0; Anim qieshengziAnim, aniKnot; SceneObject yaoshi;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("wood.saw", .3), Sound("cloth", 1.4), Play(qieshengziAnim), Show(getMc0))
            .Else(Sound("cloth"), Replay(aniKnot));
        Pick(1, getMc0, yaoshi, Key);
    }
}

sealed class Dovra_02_6 : RoomPart          // the lock of the hatch
{
    ClickButton openBtn0; Anim kaisuo, aniLid;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .5), Play(kaisuo)).Else(Sound("door.stuck"), Replay(aniLid));
}

sealed class Dovra_02_tool_0 : RoomPart     // the paper unrolls and shows four rolls, each scored in its own way
{
    ClickButton openBtn0; Anim juanzhouAnim; SceneObject paper;

    protected override void Init() =>
        Press(0, openBtn0,
            UseUp(RolledPaper), Clue("Dovra_02_GameInfo0"), Other<Dovra_02>().CountRaisins(), Sound("sarn_juanzhou2"),
            Play(juanzhouAnim, Take(Paper, paper), Close()));
}

sealed class Dovra_02_tool_1 : RoomPart     // the fresh roll breaks open
{
    ClickButton openBtn0; Anim zhuziAnim; SceneObject zhuzi;

    protected override void Init() => Press(0, openBtn0, UseUp(Roll), Sound("crunch"), Play(zhuziAnim, Take(Van, zhuzi), Close()));
}
