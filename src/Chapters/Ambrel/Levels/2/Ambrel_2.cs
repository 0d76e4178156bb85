// Level 02: a rocket built of boxes wants to reach the moon. A battery lights the star lamp, which shows the code for the pegboard.
// The pegboard's pictures help to release the red torch, and the torch wakes the moon cat, who guards the boarding card.

using static Ambrel_2;

sealed class Ambrel_2 : RoomPart            // the cabin of the rocket
{
    public const int Battery = 0, Torch = 1, Card = 2;

    static readonly ToolItem[] Items = Table(Row(Battery), Row(Torch), Row(Card));

    public static readonly int[] code = [6, 6, 5, 3];                   // the number in each frame: circle, square, heart, cloud
    public static readonly int[] onWall = [1, 3, 2, 0];                 // the order in which the lamp projects the frames
    public static readonly int[] pictures = [0, 1, 3, 2];               // their order on the note: crown, fish, cat, toadstool
    public static readonly int[] planets = [2, 7, 3, 0];                // the planet of each picture

    Anim men; NextButton next0;

    protected override void Init() => Solved(6, Goto[6], Sound("morlo_jiqikaimen"), Sound("moon.wakes", 1.6), Meanwhile(Play(men, Show(next0))));
}

sealed class Ambrel_2_0 : RoomPart          // the locker
{
    ClickButton OpenBtn0, dianchi; SceneObject picture; Anim guimen;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_openBoxSnd"), Play(guimen, Enable(dianchi, Goto[0])));
        Pick(1, dianchi, picture, Battery);
    }
}

sealed class Ambrel_2_0_0 : RoomPart        // a folded note on the locker's back wall
{
    Anim aniUnfold;

    protected override void Init()
    {
        Unveil(0, aniUnfold, "paper.put");
        Shown(Clue("Ambrel_2_GameInfo1"));
    }
}

sealed class Ambrel_2_1 : RoomPart          // the fuel tin
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Battery, Clue("Ambrel_2_GameInfo0"), Sound("piece.snap", .6), Sound("power.up", .9), Play(anim0, Open<Ambrel_2_2>()))
            .Else(Sound("tin.tap"), Replay(aniHollow));
}

sealed class Ambrel_2_2 : RoomPart          // the star lamp: it lifts its colander and projects numbers onto the wall
{
    Anim anim0;

    protected override void Init()
    {
        Grown(If(() => CheckGameInfo("Ambrel_2_GameInfo0") && !Did(0), Do(0)));
        Step(0, Clue("Ambrel_2_GameInfo5"), Finish(0), Sound("morlo_kadayisheng"), Sound("lamp.on", 1), Play(anim0));
    }
}

sealed class Ambrel_2_3 : RoomPart          // the red torch on its stand bars the way
{
    ClickButton jiguangqiang; Anim anim0;

    protected override void Init()
    {
        Start(Disable(jiguangqiang));
        Solved(0, Goto[0], Finish(0), Sound("morlo_jiguangguangbi"), Play(anim0, Take(Torch, jiguangqiang), Hide(jiguangqiang)));
    }
}

sealed class Ambrel_2_3_0 : RoomPart        // the lock that holds the torch: four planets
{
    ClickButton[] clickPassword; SceneObject[][] shows;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Ambrel_2_GameInfo1") && CheckGameInfo("Ambrel_2_GameInfo2"), Clue("Ambrel_2_GameInfo3")));
        Win(Wheels(clickPassword, planets, clue: "Ambrel_2_GameInfo3", sound: "elelocks"));
    }
}

sealed class Ambrel_2_4 : RoomPart          // a pegboard under its cloth
{
    Anim cloth, aniEnd; LinkCubePicturePuzzle game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Solved(0, Goto[0], Finish(0, actions: 1), Sound("cloth", .2), Play(cloth), Ready(game));
        Host(1, game, Finish(0), Clue("Ambrel_2_GameInfo2"), Play(aniEnd));
    }
}

sealed class Ambrel_2_4_0 : RoomPart        // the pegboard's number keys
{
    ClickButton[] numberClickButton; ClickButton backClickButton; SceneObject[] nowInputSprite;

    protected override void Init() =>
        Win(Keys(numberClickButton, nowInputSprite, code, clue: "Ambrel_2_GameInfo5", sound: "elelocks").Back(backClickButton).JudgeAfter(.5).WinAfter(.2),
            Sound("morlo_pinmuqidong"));
}

sealed class Ambrel_2_5 : RoomPart          // the moon cat: light opens one eye after the other
{
    ClickButton OpenBtn0, fangka; SceneObject card; Anim anim0, aniDream;

    protected override void Init()
    {
        Use(0, OpenBtn0, Torch, Sound("laser", .25, .6), Sound("cat.sweet", 1.6), Play(anim0, Enable(fangka))).Else(Sound("box.purrs"), Replay(aniDream));
        Pick(1, fangka, card, Card);
    }
}

sealed class Ambrel_2_6 : RoomPart          // the slot for the boarding card
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Card, Sound("elelocks"), Play(anim0)).Else(Sound("wood.tap"), Replay(aniHollow));
}
