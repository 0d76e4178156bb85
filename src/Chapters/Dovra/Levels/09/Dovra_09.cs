// Level 09: a clown's props are scattered in boxes. He swaps scissors for his trumpet, and they open the presents of his friends.
// With his hat and nose back, he opens the curtain.

using static Dovra_09;

sealed class Dovra_09 : RoomPart            // backstage, five minutes before the curtain rises
{
    public const int Trumpet = 0, Eye = 1, Bricks = 2, AnimalBlocks = 3, Hat = 4, Scissors = 6, Nose = 8;
    public static readonly ItemPiece OtherBrick = new(Bricks, 2), OtherAnimal = new(AnimalBlocks, 2);

    static readonly ToolItem[] Items = Table(
        Row(Trumpet), Row(Eye), Row(Bricks, pieces: 2, info: "item10Info"), Row(AnimalBlocks, pieces: 2, info: "item9Info"), Row(Hat),
        Row(Bricks, pieces: 2, info: "item10Info"), Row(Scissors, uses: 4), Row(AnimalBlocks, pieces: 2, info: "item9Info"), Row(Nose));

    public const int CurtainOpened = 8;

    Anim lakaiLianziAnim; NextButton next;

    protected override void Init() =>
        Step(CurtainOpened, Sound("curtain"), Sound("cheer", 1), Sound("applause", 2.2), Meanwhile(Play(lakaiLianziAnim, Show(next))));
}

sealed class Dovra_09_0 : RoomPart          // the clown's trumpet on the notes of his march, and a card of four animals behind them
{
    ClickButton getMc0; SceneObject laba; Anim aniSheet;

    protected override void Init() =>
        Pick(1, getMc0, laba, Trumpet,
            Clue("Dovra_09_GameInfo1"), If(() => CheckGameInfo("Dovra_09_GameInfo2"), Clue("Dovra_09_GameInfo0")), Sound("page", .2), Play(aniSheet));
}

sealed class Dovra_09_1 : RoomPart          // four presents: a friend jumps out of each, and two of them hold something
{
    const int BrickBox = 1, EyeBox = 3;

    Anim[] liwuhekaiAnim; ClickButton[] liwuhekaiBtn; ClickButton getMc0, getMc1; SceneObject lingjian, yanjing;

    protected override void Init()
    {
        for (int box = 0; box < liwuhekaiBtn.Length; box++)
            Use(box, liwuhekaiBtn[box], Scissors, Sound("scissors", .1, .4), Sound("box.open", .8), Sound("jack.up", 1.1),
                Play(liwuhekaiAnim[box], box == BrickBox ? [Show(getMc0)] : box == EyeBox ? [Show(getMc1)] : []));
        Pick(5, getMc0, lingjian, Bricks);
        Pick(6, getMc1, yanjing, Eye);
    }
}

sealed class Dovra_09_2 : RoomPart          // the rocking horse with one eye
{
    ClickButton openBtn0, getMc0; SceneObject guiziLingjian; Anim mayanAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Eye, Sound("glass.tap", .9), Sound("horse.snort", 1.3), Sound("wood.creak", 2), Play(mayanAnim, Show(getMc0)));
        Pick(1, getMc0, guiziLingjian, AnimalBlocks);
    }
}

sealed class Dovra_09_3 : RoomPart          // the costume cabinet: four jugglers and a stable on its doors
{
    ClickButton getMc0; SceneObject maozi; Anim openGuimenAnim, aniRobe;

    protected override void Init()
    {
        Shown(Clue("Dovra_09_GameInfo2"), If(() => CheckGameInfo("Dovra_09_GameInfo1"), Clue("Dovra_09_GameInfo0")));
        Unveil(2, aniRobe, "cloth");
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(openGuimenAnim, Show(getMc0)));
        Pick(1, getMc0, maozi, Hat);
    }
}

sealed class Dovra_09_3_0 : RoomPart        // the stable: every animal stands in another one's stall
{
    ClickButton openBtn0; SceneObject guizilingjian, guizilingjian1; Anim anim0; OnDragMovingBlockGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, AnimalBlocks, Sound("wood.tap", 1, 1.5), Play(anim0, Hide(anim0), Show(guizilingjian, guizilingjian1), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_09_4 : RoomPart          // the elephant's podium with its drawer
{
    ClickButton getMc0; SceneObject jimuLingjian; Anim angekaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("choutiStop"), Play(angekaiAnim, Show(getMc0)));
        Pick(1, getMc0, jimuLingjian, OtherBrick);
    }
}

sealed class Dovra_09_4_0 : RoomPart        // the four wheels of the podium, each under an empty podium
{
    static readonly int[] jugglers = [7, 4, 6, 5];          // the animals that belong there: elephant, monkey, lion, panda
    static readonly int[] m_answerValue = [3, 6, 1, 4];     // the number of balls that each of them juggles, minus one

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, m_answerValue, clue: "Dovra_09_GameInfo0", sound: "Click").Quiet());
}

sealed class Dovra_09_5 : RoomPart          // the clown, with the star behind his ear
{
    const int Squeezes = 3;                 // presses on his nose until the star drops out

    ClickButton openBtn0, openBtn1, openBtn2; SceneObject dao; GetStarsButtonV2 star;
    Anim labahuandaoAnim, daiMaoziAnim, zhuangBiziAnim, xiaochouxiao, niebiziAnim, aniTie, aniWish, aniStar;
    int count;

    protected override void Init()
    {
        Effect[] sighs = [Sound("clown.sigh"), Replay(aniTie)];
        Effect laughs = If(() => Did(1, 2), Do(3));
        Use(0, openBtn0, Trumpet, Sound("clown.march", .9), Play(labahuandaoAnim, Take(Scissors, dao), Hide(dao))).Else([.. sighs, Replay(aniWish)]);
        Use(1, openBtn1, Hat, Sound("whoosh"), Sound("cloth", 1), Play(daiMaoziAnim, laughs)).Else(sighs);
        Use(2, openBtn1, Nose, Sound("whoosh"), Sound("kdb_09_bizi", .7), Play(zhuangBiziAnim, laughs)).Else(sighs);
        Step(3, Hide(openBtn1), Show(openBtn2), Sound("kdb_09_yaohuangnaodai", 1.3), Play(xiaochouxiao, Close(), Do<Dovra_09>(CurtainOpened)));

        Start(Disable(star));
        On(openBtn2,
            Sound("kdb_09_bizi"), Replay(niebiziAnim), Call(() => count++),
            If(() => count == Squeezes && !StarIsTaken(), Sound("appear", .5), Play(aniStar, Enable(star))));
    }
}

sealed class Dovra_09_6 : RoomPart          // the trunk of props: what is under its tray?
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject centerPoint, block, block1, lingjian, xiaochoubizi;
    Anim useBuildingBlockAnim; OnDragBuildingBlockGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Bricks, Sound("piece.put", .9, 1.5), Play(useBuildingBlockAnim, Hide(useBuildingBlockAnim), Show(block, block1), Ready(game)));
        Host(1, game, Sound("wood.slide", .5), Move(() => centerPoint.MoveTo(new(900, 0), 1.5), () => { }, Hide(centerPoint), Show(getMc0, getMc1)));
        Pick(2, getMc0, lingjian, OtherAnimal);
        Pick(3, getMc1, xiaochoubizi, Nose);
    }
}
