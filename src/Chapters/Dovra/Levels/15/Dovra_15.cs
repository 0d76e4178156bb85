// Level 15: two pumpkins in a shop window want to go outside. They give the key of the glass door for her bow and his glasses.

using static Dovra_15;

sealed class Dovra_15 : RoomPart            // the autumn window
{
    public const int Key = 0, Cone = 1, Books = 2, Bow = 4, Eyes = 5, Glasses = 6;
    public static readonly ItemPiece GreenBook = new(Books, 2);

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Cone), Row(Books, pieces: 2), Row(Books, pieces: 2), Row(Bow), Row(Eyes), Row(Glasses));

    Anim anim0; NextButton next;

    protected override void Init() => Solved(12, Goto[6], Sound("openDoorSnd"), Meanwhile(Play(anim0, Show(next))));
}

sealed class Dovra_15_0 : RoomPart          // Mrs and Mr Pumpkin; the star is behind the little one
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1, fajia, yanjing; Anim[] anims; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, OpenBtn0, Bow, Show(fajia), Sound("cloth", .3), Sound("laugh.woman", .9), Sound("paper.put", 1.8), Play(anims[2], Show(GetMc0)))
            .Else(Refuse(), Sound("wisk_15_nangua4"), Replay(anims[0]));
        Pick(1, GetMc0, mc0, GreenBook);
        Use(2, OpenBtn1, Glasses, Show(yanjing), Sound("glass.tap", .6), Sound("laugh.man", .9), Sound("shine", 1.8), Play(anims[3], Show(GetMc1)))
            .Else(Refuse(), Sound("wisk_15_nangua5"), Replay(anims[1]));
        Pick(3, GetMc1, mc1, Key);
        Star(star, Sound("ball.roll"), anims[4]);
    }
}

sealed class Dovra_15_1 : RoomPart          // five mushrooms: which animal lives under which hat?
{
    const double PeepSeconds = 3;           // for each animal, when a hint shows them all

    static readonly int[] mossHats = [3, 0, 4, 1, 2];       // in another order than on the hatbox: 0 spots, 1 stripes, 2 rings, 3 stars, 4 plain

    ClickButton[] openBtns; Anim[] anims0;

    protected override void Init()
    {
        Loop("wisk_15_muogu1", volume: .5);
        for (int i = 0; i < openBtns.Length; i++)
        {
            Step(i);
            On(openBtns[i],
                Sound("wisk_15_muogu"), Replay(anims0[i]), Do(i), If(() => !Finished(0) && Did(0, 1, 2, 3, 4), Clue("Dovra_15_GameInfo0"), Finish(0)));
        }
    }

    /// <summary>For hints: all animals come up, one after the other.</summary>
    [HintMethod]
    void DoHit(int which)
    {
        var peeps = anims0.Select((peep, i) => After(.5 + i * PeepSeconds, Sound("wisk_15_muogu"), Replay(peep)));
        Run([Clue("Dovra_15_GameInfo0"), Finish(0), .. peeps]);
    }
}

sealed class Dovra_15_2 : RoomPart          // the hatbox
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Cone);
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Show(GetMc0)));
    }
}

sealed class Dovra_15_2_0 : RoomPart        // the wheels of the hatbox, each under one of the hats
{
    static readonly int[] answerValue = [3, 5, 2, 4, 1];    // the animals under the hats: 0 mouse, 1 snail, 2 beetle, 3 hedgehog, 4 worm, 5 frog

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_15_GameInfo0", sound: "wisk_15_shuga").Quiet());
}

sealed class Dovra_15_3 : RoomPart          // the fir: the squirrel needs a sixth cone to put up her chain of lights
{
    static readonly int[] tarPassWord = [2, 4, 5, 3, 1, 0]; // the cones in the order of the chain, from the squirrel's paw to the bow

    ClickButton OpenBtn0, GetMc0, pet; ClickButton[] openBtns; SceneObject shu, hdj; Anim anim0, anim1, aniNo; Anim[] anims;

    protected override void Init()
    {
        var cones = Keys(openBtns, [], tarPassWord, sound: "wisk_15_songguodakai")
            .Opens(anims).AtOnce().Wrong(aniNo, "wisk_15_songuoguanbi").WinAfter(.5).Pace(2);
        foreach (var (cone, opens) in openBtns.Zip(anims)) On(cone, If(() => opens.IsPlaying && !aniNo.IsPlaying, Sound("wisk_15_songshujiao")));
        Use(0, OpenBtn0, Cone, Sound("wood.tap", .5), Sound("wisk_15_songshujiao", 1), Sound("lamp.on", 1.6, 2, 2.4), Play(anim1, SolveThis()));
        Win(1, cones, Hide(openBtns), Sound("gameWin"), Sound("wisk_15_songshujiao"), Sound("whoosh", .3), Play(anim0, Show(GetMc0)));
        Grown(If(() => Did(0) && !Did(1), SolveThis()));
        Pick(2, GetMc0, shu, Books, Take(Bow, hdj), Hide(hdj));
        Answers(pet, aniNo, "wisk_15_songshujiao");
    }
}

sealed class Dovra_15_4 : RoomPart          // the dolls' bookcase, with two books missing
{
    ClickButton OpenBtn0, GetMc0, poster; SceneObject mc0, hong, lv; Anim anim0, aniBooks;

    protected override void Init()
    {
        Use(0, OpenBtn0, Books, Sound("wisk_15_book", .5, 1.1), Play(aniBooks, Show(hong, lv), Hide(aniBooks), Enable(Goto[0])));
        Pick(1, GetMc0, mc0, Eyes);
        On(poster, Read("Dovra_15_GameInfo1"));
        Solved(2, Goto[0], Sound("leaves"), Sound("cupboard.open", 1.4), Play(anim0, Show(GetMc0)));
    }
}

sealed class Dovra_15_4_0 : RoomPart        // the spines of the books, which make up a picture
{
    static readonly int[] curIndex = [3, 6, 1, 5, 0, 4, 7, 2];      // the place of each book at the start

    ClickButton[] openButtons;

    protected override void Init() => Win(Swap(openButtons, curIndex, [0, 1, 2, 3, 4, 5, 6, 7], sound: "wisk_15_book", seconds: .8).Quiet());
}

sealed class Dovra_15_5 : RoomPart          // the scarecrow, with something in his mouth
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Eyes, Sound("cloth", .3, .7), Sound("hm", 1.2), Sound("glass.tap", 2, 2.3), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Glasses);
    }
}

sealed class Dovra_15_6 : RoomPart          // the lock of the glass door
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .6), Play(anim0));
}
