// Level 30: a brewer wants to see the town from above the fog.
// A mended ram, a completed picture and five herbs lead to a lemonade that lifts a barrel through the hatch.

using static Dovra_30;

sealed class Dovra_30 : RoomPart            // the lemonade cellar
{
    public const int MendedHorn = 1, Recipe = 2, Key = 3, Tile = 4, Bottle = 5, Herbs = 10, Gem = 11, Brew = 13;
    public static readonly ItemPiece Horn = new(MendedHorn, 1), Tape = new(MendedHorn, 2);

    static readonly ToolItem[] Items = Table(
        Row(MendedHorn, pieces: 2), Row(MendedHorn, pieces: 2), Row(Recipe, info: "GameInfo6"), Row(Key),
        Row(Tile), Row(Bottle), Row(Herbs), Row(Gem), Row(Brew));

    Anim feitianAnim, xingxingshan; NextButton next;       // the level ends with the flight, so the player never presses the exit

    protected override void Init()
    {
        Start(Hide(next));
        Solved(10, Goto[6], Sound("cork"), Sound("bubbles", .2, 1.2), Sound("whoosh", 1.6),
            Play(feitianAnim, Sound("wind"), Sound("ice.chime", 1.6, 3), Play(xingxingshan, EndLevel())));
    }
}

sealed class Dovra_30_0 : RoomPart          // the pilot's box, with tape and the star under the cap
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject jiaodai, yaoshuiping, yaocao; Anim mofamaoAnim, heziAnim, strawAnim; GetStarsButtonV2 star;

    protected override void Init()
    {
        Unveil(5, strawAnim, "leaves");
        Shown(Clue("Dovra_30_GameInfo0"));
        Press(4, openBtn0, Sound("cloth"), Sound("cloth", .9), Play(mofamaoAnim, Show(getMc0), Enable(star)));
        Pick(0, getMc0, jiaodai, Tape);
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(heziAnim, Show(getMc1)));
        Pick(2, getMc1, yaoshuiping, Bottle, Take(Herbs, yaocao), Hide(yaocao));
    }
}

sealed class Dovra_30_0_0 : RoomPart        // the lid of the box
{
    // The nests of cork, bubble, lemon and leaf. Choosing one connection after the other mustn't be enough.
    static readonly int[] firstNests = [1, 2, 3, 4], winNests = [2, 4, 1, 0];

    ClickButton openBtn0; SceneObject baoshi; Anim useBaoshiAnim; OnMagicObjMoveWay game;

    protected override void Init()
    {
        game = new(this, firstNests, winNests);
        Use(0, openBtn0, Gem, Sound("glass.tap", .7), Sound("shine", .9), Play(useBaoshiAnim, Hide(useBaoshiAnim), Show(baoshi), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_30_1 : RoomPart          // the ram on his keg, who hides because he has lost a horn
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject angeyaoshi; Anim bengdaiAnim, yangtouAnim, aniShy;

    protected override void Init()
    {
        Use(0, openBtn0, MendedHorn, Sound("clay.put", .6), Sound("tape.rip", 1), Play(bengdaiAnim, Show(openBtn1))).Else(Sound("hm"), Replay(aniShy));
        Press(1, openBtn1, Clue("Dovra_30_GameInfo1"), Sound("moveStonLight"), Play(yangtouAnim, Show(getMc0)));
        Pick(2, getMc0, angeyaoshi, Key);
    }
}

sealed class Dovra_30_2 : RoomPart          // the small iron door
{
    ClickButton openBtn0, getMc0; SceneObject suipian; Anim angekaiAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_30_GameInfo3"));
        Use(0, openBtn0, Key, Sound("key.turn", .5), Sound("gate.open", 1), Play(angekaiAnim, Show(getMc0)));
        Pick(1, getMc0, suipian, Tile);
    }
}

sealed class Dovra_30_3 : RoomPart          // a shelf behind a picture, which slides away once it is complete
{
    ClickButton getMc0; SceneObject juanzhou; Anim shuguiAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_30_GameInfo4"));
        Solved(0, Goto[0], Sound("kdb_24_shuguikai"), Play(shuguiAnim, Show(getMc0)));
        Pick(1, getMc0, juanzhou, Recipe, Clue("Dovra_30_GameInfo6"));
    }
}

sealed class Dovra_30_3_0 : RoomPart        // the picture, in pieces
{
    static readonly int[] turns = [1, 3, 2, 0, 1, 2, 3, 1];         // the quarter turns of each tile at the start
    static readonly int[] ledge = [5, 2, 7, 0, 3, 6, 1, 4];         // the place of each tile in the row below the picture

    ClickButton openBtn0; Anim useSuipianAnim; OnPictureGame game;

    protected override void Init()
    {
        game = new(this, turns);
        Use(0, openBtn0, Tile, Sound("clay.put", .8), Play(useSuipianAnim, Hide(useSuipianAnim), Show(game.LastTile), Ready(game)));
        Host(1, game, Clue("Dovra_30_GameInfo2"));
    }
}

sealed class Dovra_30_4 : RoomPart          // the chest
{
    ClickButton getMc0; SceneObject baoshi; Anim baoxiangAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("openBoxSnd"), Play(baoxiangAnim, Show(getMc0)));
        Pick(1, getMc0, baoshi, Gem);
    }
}

sealed class Dovra_30_4_0 : RoomPart        // the wheels of the chest, each under an object that has its sign
{
    const int CluesNeeded = 3;              // players can try out the last wheel

    static readonly int[] answerValue = [2, 4, 1, 3];               // cap, ram, picture and iron door
    static readonly string[] strArr = ["Dovra_30_GameInfo0", "Dovra_30_GameInfo1", "Dovra_30_GameInfo2", "Dovra_30_GameInfo3"];

    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => strArr.Count(clue => CheckGameInfo(clue)) >= CluesNeeded, Clue("Dovra_30_GameInfo5")));
        Win(Wheels(clickPassword, answerValue, clue: "Dovra_30_GameInfo5", sound: "kdb_03_anniu").Quiet());
    }
}

sealed class Dovra_30_5 : RoomPart          // the copper pot
{
    const double DropSeconds = .6, ColourSeconds = .5;

    static readonly int[] winpassword = [3, 0, 4, 1, 2];            // 0 clover, 1 lance, 2 maple, 3 fern, 4 fan

    ClickButton getMc0, openBtn0, openBtn1; ClickButton[] clickBtns; SceneObject yangjiao, caoyao, yaoshuiping;
    Anim useCaoyaoAnim, yanwu, brew, yaoshuipingAni; Anim[] caoyaoAnim;
    Keys herbs;

    protected override void Init()
    {
        Loop("kdb_30_maopao", volume: .4);
        Pick(0, getMc0, yangjiao, Horn);
        Use(1, openBtn0, Herbs, Sound("leaves"), Play(useCaoyaoAnim, Hide(useCaoyaoAnim), Show(caoyao)));
        herbs = Keys(clickBtns, [], winpassword, clue: "Dovra_30_GameInfo6", sound: "Click")
            .Opens(caoyaoAnim).AtOnce().Wrong(sound: null).Wrong(yanwu).WinAfter(1.4);     // the last herb drops and colours the brew first
        foreach (var (i, herb) in clickBtns.Index()) On(herb, Call(() => Clock.instance.After(this, DropSeconds, () => Colour(i))));
        Win(2, herbs, UseUp(Recipe), Sound("shine"), Hide(caoyao), Set(() => brew.Pose(1)), Show(openBtn1));
        Use(3, openBtn1, Bottle, Sound("water.pour", .7), Sound("cork", 2), Play(yaoshuipingAni, Take(Brew, yaoshuiping), Hide(yaoshuiping)));
    }

    /// <summary>Each right herb gives the brew its next colour. A wrong one hisses and turns it back into clear water.</summary>
    void Colour(int fallen)
    {
        if (Did(2)) return;
        int place = Array.IndexOf(herbs.Now, fallen);
        if (place >= 0 && winpassword[place] != fallen) PlayNewSound("kdb_30_yaocaishibai");
        int right = herbs.Now.Zip(winpassword).TakeWhile(herb => herb.First == herb.Second).Count();
        bool isSpoilt = herbs.Now.Skip(right).Any(herb => herb >= 0);
        var (from, to) = (brew.Time, isSpoilt ? 0 : (float)right / winpassword.Length);
        Tween.Start(brew, ColourSeconds, () => t => brew.Pose(float.Lerp(from, to, t)));
    }
}

sealed class Dovra_30_6 : RoomPart          // the barrel with its dry funnel
{
    ClickButton openBtn0; Anim useyaoshuiAnim;

    protected override void Init() => Use(0, openBtn0, Brew, Sound("water.pour", .5), Sound("bubbles", 1.4, 2.2), Play(useyaoshuiAnim));
}
