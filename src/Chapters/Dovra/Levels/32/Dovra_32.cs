// Level 32: the record dealer sleeps, and the jukebox keeps his key until it has played.
// A crow, a guitar and a clock lead to its missing arm, and seven records form the Great Bear.

using static Dovra_32;

sealed class Dovra_32 : RoomPart            // the record shop at night
{
    public const int Sweet = 0, Scissors = 2, Seeds = 3, Arm = 4, LongHand = 5, Key = 6, Note = 7, Album = 8;
    public static readonly ItemPiece OtherSweet = new(Sweet, 2);

    static readonly ToolItem[] Items = Table(
        Row(Sweet, pieces: 2), Row(Sweet, pieces: 2), Row(Scissors), Row(Seeds), Row(Arm), Row(LongHand), Row(Key), Row(Note), Row(Album, window: "tool_0"));

    Anim anim0_xuer, anim1_xuer, aniSong, aniDoor; NextButton next;

    protected override void Init()
    {
        Solved(7, Goto[6], Sound("cupboard.open"), Sound("power.up", .7), Play(anim0_xuer, Enable(Goto[7])));
        Solved(8, Goto[7], Sound("musicbox.tune"), Sound("iron.slide", .2), Play(anim1_xuer, Enable(Goto[8])));
        Solved(9, Goto[8], Sound("goodnight.song"), Meanwhile(Play(aniSong)));
        Solved(10, Goto[5], Sound("openDoorSnd"), Play(aniDoor, Show(next)));
    }
}

sealed class Dovra_32_0 : RoomPart          // the counter with the round badge
{
    ClickButton getMc0_TangGuo, getMc1_JianDao; SceneObject mc0_TangGuo, mc1_JianDao;

    protected override void Init()
    {
        Shown(Clue("Dovra_32_GameInfo2"));
        Pick(0, getMc0_TangGuo, mc0_TangGuo, Sweet);
        Pick(1, getMc1_JianDao, mc1_JianDao, Scissors);
    }
}

sealed class Dovra_32_1 : RoomPart          // a present, and a guitar that opens like a cupboard
{
    ClickButton openBtn0_JianDao, openBtn1_LiHe, getMc0_DouZi, getMc1_ZhiZhen; SceneObject mc0_DouZi, mc1_ZhiZhen;
    Anim anim0_JiTa, anim1_JianDao, anim2_LiHe, aniBow; GetStarsButtonV2 getStars;

    protected override void Init()
    {
        Use(0, openBtn0_JianDao, Scissors, Sound("scissors", .4, .8), Play(anim1_JianDao, Show(openBtn1_LiHe))).Else(Sound("cloth"), Replay(aniBow));
        Press(1, openBtn1_LiHe, Sound("box.open"), Play(anim2_LiHe, Enable(getMc0_DouZi)));
        Pick(2, getMc0_DouZi, mc0_DouZi, Seeds);
        Solved(4, Goto[0], Sound("wisk_xzdakai"), Play(anim0_JiTa, Enable(getMc1_ZhiZhen)));
        Pick(3, getMc1_ZhiZhen, mc1_ZhiZhen, LongHand);
    }
}

sealed class Dovra_32_1_0 : RoomPart        // the hollow in the neck of the guitar
{
    ClickButton openBtn0_YinFu; Anim anim0_YinFu;

    protected override void Init() => Use(0, openBtn0_YinFu, Note, Sound("clang", .6), Sound("guitar.chord", .8), Play(anim0_YinFu));
}

sealed class Dovra_32_2 : RoomPart          // the clock on the railing, which has lost its long hand
{
    ClickButton openBtn0_ShiZhong, getMc0_DaoJu; SceneObject obj1, barePin, mc0_DaoJu; Anim anim0_ShiZhong, aniTick;

    protected override void Init()
    {
        Use(0, openBtn0_ShiZhong, LongHand, Sound("lock.click"), Hide(barePin), Show(obj1), Enable(Goto[0])).Else(Sound("clockwork"), Replay(aniTick));
        Solved(2, Goto[0], Sound("clock.strike"), Sound("cupboard.open", .5), Play(anim0_ShiZhong, Enable(getMc0_DaoJu)));
        Pick(1, getMc0_DaoJu, mc0_DaoJu, Arm);
    }
}

sealed class Dovra_32_2_0 : RoomPart        // the face of the clock: the player turns the long hand, and the short one follows
{
    const int PerHour = 120;                // positions of the long hand in an hour, so fine that it stays where the player lets go of it
    static readonly int[] bedTime = [940], firstTime = [750];        // ten to eight, and a quarter past six, in these positions

    ClickButton minuteHand; SceneObject hourHand;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_32_GameInfo5"), Clue("Dovra_32_GameInfo1")));
        var hands = ClockDial(minuteHand, hourHand, positions: 12 * PerHour, bedTime, firstTime, clue: "Dovra_32_GameInfo1", sound: "wisk_zhizhen")
            .Near(3).Quiet();
        Win(hands, UseUp(Album));
    }
}

sealed class Dovra_32_3 : RoomPart          // the crow, who stands on a sweet; two badges hang below
{
    ClickButton openBtn0_DouZi, getMc0_TangGuo; SceneObject mc0_TangGuo; Anim anim0, aniTilt;

    protected override void Init()
    {
        Shown(Clue("Dovra_32_GameInfo3"));
        Use(0, openBtn0_DouZi, Seeds, Sound("sand", .3), Sound("wings", .8), Sound("wood.tap", 1.7, 2, 2.3), Play(anim0, Enable(getMc0_TangGuo)))
            .Else(Sound("crow"), Replay(aniTilt));
        Pick(1, getMc0_TangGuo, mc0_TangGuo, OtherSweet);
    }
}

sealed class Dovra_32_4 : RoomPart          // a tin with a face and a badge for a nose
{
    ClickButton getMc0_YinFu, getMc1_ShuBe; SceneObject mc0_YinFu, mc1_ShuBe; Anim anim0_XiangZi;

    protected override void Init()
    {
        Shown(Clue("Dovra_32_GameInfo4"));
        Solved(2, Goto[0], Sound("laugh.child"), Sound("box.open", .4), Play(anim0_XiangZi, Enable(getMc0_YinFu, getMc1_ShuBe)));
        Pick(0, getMc0_YinFu, mc0_YinFu, Note);
        Pick(1, getMc1_ShuBe, mc1_ShuBe, Album);
    }
}

sealed class Dovra_32_4_0 : RoomPart        // the eyes of the tin, which are missing
{
    ClickButton openBtn0_TangGuo; Anim anim0_TangGuo;

    protected override void Init() => Use(0, openBtn0_TangGuo, Sweet, Sound("piece.put", .5, .9), Play(anim0_TangGuo));
}

sealed class Dovra_32_5 : RoomPart          // the lock of the shop door
{
    ClickButton openBtn0_YaoShi; Anim anim0_YaoShi, aniHandle;

    protected override void Init() => Use(0, openBtn0_YaoShi, Key, Sound("unlock", .7), Play(anim0_YaoShi)).Else(Sound("door.stuck"), Replay(aniHandle));
}

sealed class Dovra_32_6 : RoomPart          // four tiles on the front of the jukebox, each in a frame of its own
{
    static readonly int[] nightSingers = [2, 3, 1, 5];      // round: owl; square: cricket; heart: frog; star: whale

    ClickButton[] baseButtons;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_32_GameInfo2", "Dovra_32_GameInfo3", "Dovra_32_GameInfo4"), Clue("Dovra_32_GameInfo0")));
        Win(Wheels(baseButtons, nightSingers, clue: "Dovra_32_GameInfo0", sound: "wisk_zimu").Quiet());
    }
}

sealed class Dovra_32_7 : RoomPart          // the records of the jukebox, behind a velvet curtain until the arm lifts it
{
    // The pegs, in steps from the middle. The pegs with a golden ring run from the Great Bear's tail to its back.
    static readonly int[] pegColumns = [5, 4, 2, 1, 2, 4, 5, 4, 2, 1, 1, -1, -2, -1, -4, -5, -4, -2, -1, -5, -4, -2, -1, 1];
    static readonly int[] pegRows = [-1, 0, 0, -1, -2, -2, 1, 2, 2, 1, 3, 3, 2, 1, 2, 1, 0, 0, -1, -1, -2, -2, -3, -3];
    static readonly int[] goldenPegs = [20, 21, 18, 3, 9, 7, 1], starPegs = [8, 10, 11, 12, 14, 16, 22];

    ClickButton openBtn0_Daoju; SceneObject doaju; Anim anim0, aniCloth; TurntableGame turntableGame;

    protected override void Init()
    {
        turntableGame = new(this, starPegs, goldenPegs);
        Use(0, openBtn0_Daoju, Arm, Sound("lock.click", .7), Sound("curtain", 1.4), Play(anim0, Hide(anim0), Show(doaju), Ready(turntableGame)))
            .Else(Sound("cloth"), Replay(aniCloth));
        Host(1, turntableGame);
    }
}

sealed class Dovra_32_8 : RoomPart          // the heart of the jukebox, which opens by itself
{
    ClickButton getMc0_Yaos; SceneObject mc0_Yaos; Anim aniHeart;

    protected override void Init()
    {
        FirstSeen(1, Sound("box.open", .3), Sound("shine", .8), Meanwhile(Play(aniHeart, Show(getMc0_Yaos))));
        Pick(0, getMc0_Yaos, mc0_Yaos, Key, Done());
    }
}

sealed class Dovra_32_tool_0 : RoomPart     // the album: a bear's day on five pages
{
    ClickButton[] openBtns; Anim[] leaves; SceneObject book;

    protected override void Init()
    {
        Unsaved(book);
        LeafThrough(openBtns[1], openBtns[0], leaves, "wisk_book", Finish(0), Clue("Dovra_32_GameInfo5"));
    }
}
