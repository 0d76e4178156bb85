// Level 30: a piper has led all geese into a painted wall. His tune opens it. The geese march past, and the player counts them.
// Six clay geese find their ponds on a map, and all geese fly home.

using static Cedrin_30;
using static Cedrin_30_5;

sealed class Cedrin_30 : RoomPart           // an old music hall: it is still evening behind its painted wall
{
    public const int Map = 0, ClayGeese = 1, WoodenGoose = 2, Broom = 3, Lute = 4, Drum = 5, Flute = 6, PipersHead = 7;

    // The other clay geese are named after their marks.
    public static readonly ItemPiece LeafGoose = new(ClayGeese, 2), RingGoose = new(ClayGeese, 3), StarGoose = new(ClayGeese, 4);
    public static readonly ItemPiece WaveGoose = new(ClayGeese, 5), DotGoose = new(ClayGeese, 6);

    static readonly ToolItem[] Items = Table(
        Row(Map), Row(ClayGeese, pieces: 6), Row(WoodenGoose), Row(Broom), Row(Lute), Row(Drum), Row(Flute), Row(PipersHead),
        Row(ClayGeese, pieces: 6), Row(ClayGeese, pieces: 6), Row(ClayGeese, pieces: 6), Row(ClayGeese, pieces: 6), Row(ClayGeese, pieces: 6));

    public static readonly int[] tune = [3, 0, 4, 2, 1];                        // 0 moon, 1 feather, 2 bell, 3 tulip, 4 fish
    public static readonly int[] eggs = [4, 1, 5, 2];
    public static readonly PerPlayer geese = new([1, 2, 3, 4, 5, 6, 7, 8], count: 5, mayRepeat: true);     // the number of geese behind each girl
    public static readonly int[] firstPonds = [12, 3, 15, 8, 7, 4], homes = [10, 13, 0, 3, 6, 9];
    public static readonly int[] pondsX = [-360, -216, -72, 72, 216, 360, -360, -216, -72, 72, 360, -360, -200, -30, 160, 360];
    public static readonly int[] pondsY = [-180, -200, -176, -188, -204, -176, -6, 14, -12, 8, 0, 176, 196, 178, 200, 176];

    public const int GeeseHome = 15;

    Anim qiangAnim, zhongAnim, nextToAnim;

    protected override void Init()
    {
        Solved(8, Goto[4], Sound("wood.slide.long"), Play(qiangAnim, Show(Goto[5])));
        Step(GeeseHome, Sound("cedrin_30_zhongsheng"), Sound("geese.fly", .6), Meanwhile(Play(zhongAnim)), Play(nextToAnim, EndLevel()));
    }
}

sealed class Cedrin_30_0 : RoomPart         // the wooden piper: his head is missing, and his coat is buttoned up
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject saoba, juanzhou, ni_ou; Anim aniBroom, anim, aniLack;

    protected override void Init()
    {
        Grown(If(() => !Did(1), Sound("wood.drop", .5), Replay(aniBroom)));
        Pick(1, getMc0, saoba, Broom);
        Use(2, openBtn0, PipersHead, Sound("wood.tap", .4), Sound("cloth", 1), Play(anim, Enable(getMc1))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(3, getMc1, juanzhou, Map, Take(ClayGeese, ni_ou), Hide(ni_ou));
    }
}

sealed class Cedrin_30_1 : RoomPart         // a lute on a chair
{
    ClickButton getMc0; SceneObject pipa;

    protected override void Init() => Pick(1, getMc0, pipa, Lute);
}

sealed class Cedrin_30_2 : RoomPart         // a flute and a drum on a bench
{
    ClickButton getMc0; SceneObject yueqi0, yueqi1;

    protected override void Init() => Pick(1, getMc0, yueqi0, Flute, Take(Drum, yueqi1), Hide(yueqi1));
}

sealed class Cedrin_30_3 : RoomPart         // the goose girl: a tune is stitched on her hem, and her arm is empty
{
    ClickButton openBtn0, getMc0; SceneObject ni_ou2; Anim ange_kaiAnim, aniLack;

    protected override void Init()
    {
        Shown(Clue("Cedrin_30_GameInfo2"));
        Use(0, openBtn0, WoodenGoose, Sound("wood.tap", .3), Sound("cloth", .8), Play(ange_kaiAnim, Enable(getMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, getMc0, ni_ou2, LeafGoose);
    }
}

sealed class Cedrin_30_4 : RoomPart         // the music stand: its strings sound when all three instruments are in place
{
    ClickButton openBtn0, openBtn1, openBtn2; ClickButton[] inputBtnArr; SceneObject yueqi1, yueqi2, yueqi5; SceneObject[] shows; Anim[] fuwen; Anim aniTune;

    protected override void Init()
    {
        Effect sounds = If(() => Did(0, 1, 2), Sound("shine"), Enable(inputBtnArr));
        Use(0, openBtn0, Lute, Sound("wood.drop"), Show(yueqi1), sounds);
        Use(1, openBtn1, Drum, Sound("wood.drop"), Show(yueqi5), sounds);
        Use(2, openBtn2, Flute, Sound("wood.drop"), Show(yueqi2), sounds);
        Win(3, Keys(inputBtnArr, shows, tune, clue: "Cedrin_30_GameInfo2", sound: null).AtOnce().Anew().Wrong("ui.no").Fanfare(),
            Disable(inputBtnArr), Sound("pipers.tune", .6), Play(aniTune));
        foreach (var (i, button) in inputBtnArr.Index())
        {
            button.clickSnd = $"gut{i}";
            On(button, Replay(fuwen[i]));
        }
    }
}

sealed class Cedrin_30_5 : RoomPart         // the plain: five girls lead their geese past, and their house opens step by step
{
    public const int StairsLowered = 1;

    Anim aniMarch, aniGate, aniStairs, aniHorn; ClickButton whistle; Effect gone;

    protected override void Init()
    {
        Unsaved(aniMarch);
        MusicRests();                       // until the gate is open and the last goose has passed, the player hears only the geese
        var honks = Loop("geese.march", 0);
        gone = If(() => Did(0), Volume(honks, 0, 2), Set(() => MusicRests(false)));
        Effect march = If(() => !Did(0), Volume(honks, .5), Meanwhile(Play(aniMarch, Clue("Cedrin_30_GameInfo1"), Call(MarchAgain))));
        Grown(march);
        Hidden(Call(() => aniMarch.Pose(0)), gone);
        On(whistle, Replay(aniHorn), Sound("horn"), march);
        Solved(0, Goto[0], If(() => !aniMarch.IsPlaying, gone), Sound("gate.open"), Play(aniGate, Show(Goto[1])));
        Step(StairsLowered, Sound("ladder"), Play(aniStairs, Show(Goto[2])));
    }

    void MarchAgain()
    {
        if (Did(0)) Run([gone]);
        else QVPlayAn.RepeatPlayAn(aniMarch, () => { if (aniMarch.Time == 1) MarchAgain(); });
    }
}

sealed class Cedrin_30_5_0 : RoomPart       // the gate: a wheel for the number of geese behind each girl
{
    ClickButton[] inputPassWordBtn;

    protected override void Init() => Win(1, Wheels(inputPassWordBtn, geese, clue: "Cedrin_30_GameInfo1", sound: "click").WinAfter(2));
}

sealed class Cedrin_30_5_1 : RoomPart       // the second door, with four nests on it; behind it is a rope that lets the stairs down
{
    ClickButton getMc0, getMc1, openBtn0; ClickButton[] inputPassWordBtn; SceneObject daoju0, daoju1, daoju2; Anim kaimen, anniu_Anim;

    protected override void Init()
    {
        Win(0, Wheels(inputPassWordBtn, eggs, clue: "Cedrin_30_GameInfo0", sound: "click").Quiet(),
            Hide(inputPassWordBtn), Sound("openDoorSnd"), Play(kaimen, Enable(getMc0)));
        Pick(1, getMc0, daoju0, RingGoose, Take(StarGoose, daoju2), Hide(daoju2), Enable(getMc1));
        Pick(2, getMc1, daoju1, WoodenGoose, Enable(openBtn0));
        Press(4, openBtn0, Sound("chain"), Play(anniu_Anim, Close(), Do<Cedrin_30_5>(StairsLowered)));
    }
}

sealed class Cedrin_30_5_2 : RoomPart       // upstairs
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject daoju0, daoju1; GetStarsButtonV2 star; Anim kaimen, xiaomen;

    protected override void Init()
    {
        Press(1, openBtn0, Sound("openDoorSnd"), Play(kaimen, Enable(getMc0)));
        Pick(2, getMc0, daoju0, WaveGoose, Take(DotGoose, daoju1), Hide(daoju1));
        Press(3, openBtn1, Sound("cupboard.open"), Play(xiaomen, If(() => !StarIsTaken(), Enable(star))));
    }
}

sealed class Cedrin_30_6 : RoomPart         // a heap of sand, and a frame for the map under it
{
    ClickButton getMc0, openBtn0, openBtn1, openBtn2; SceneObject fo_tou; Anim saoba_Anim, dituAnim, ni_ouAnim;

    protected override void Init()
    {
        Pick(1, getMc0, fo_tou, PipersHead, Enable(openBtn0));
        Use(2, openBtn0, Broom, Sound("cedrin_30_saodi"), Play(saoba_Anim, Enable(openBtn1)));
        Use(3, openBtn1, Map, Sound("paper.put"), Play(dituAnim, Enable(openBtn2)));
        Use(4, openBtn2, ClayGeese, Sound("clay.put", .1, .3, .5, .7, .9, 1.1), Play(ni_ouAnim, Show(Goto[0])));
    }
}

sealed class Cedrin_30_6_0 : RoomPart       // the map: six geese look for their ponds
{
    OnClickObjMoveGame game;

    protected override void Init()
    {
        game = new(this, firstPonds, homes);
        Host(0, game, After(.8, Open<Cedrin_30>(), Do<Cedrin_30>(GeeseHome)));
    }
}

sealed class Cedrin_30_7() : _Template_LookTips("Cedrin_30_GameInfo0");     // a letter from the goose house
