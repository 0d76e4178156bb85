// Level 29: the heroes of all tales can't go home, because behind the last hill the world is still white paper.
// The player finds ink in a mushroom and a brush in two parts, and the end paints itself.

using static Cedrin_29;

sealed class Cedrin_29 : RoomPart           // the last hill: everything on the left is painted, on the right there is only pencil
{
    public const int Inkcap = 0, Brush = 1, Bellows = 3, Key = 4, Ribbon = 5, Water = 8;
    public static readonly ItemPiece BrushTip = new(Brush, 2);

    static readonly ToolItem[] Items = Table(
        Row(Inkcap), Row(Brush, pieces: 2), Row(Brush, pieces: 2), Row(Bellows), Row(Key), Row(Ribbon, info: "item5Show"),
        Row(6, given: 0), Row(7, given: 0), Row(Water));

    public const int LastPagePainted = 7;

    // The unused rows keep the last one at its number.

    public static readonly int[] perched = [3, 1, 4, 2];                    // birds at the post on the long wires of troll, frog, spider and lion
    static readonly PerPlayer firstSign = new([0, 1, 2, 3, 4, 5, 6, 7, 8], count: 1);
    public static readonly PerPlayer signs = new([4, 6, 3, 7, 1], () => [firstSign, 6, 3, 7, 1]);

    public static readonly int[] threads = [2, 4, 0, 3, 1];                 // on the ribbon: the button of the paint box for each shutter of the case

    ClickButton openBtn0; SceneObject capInHand; Anim an0, an1, aniStar;

    protected override void Init()
    {
        Music("sarn_29BGM");
        Loop("wind.loop", volume: .45);
        Press(6, openBtn0, Sound("cap.plop", .5), Play(an1, Take(Inkcap, capInHand)));
        Step(LastPagePainted);      // if the game is closed before the end, the end plays from its beginning
        Shown(If(() => Did(LastPagePainted),
            Sound("sarn_29shuimohua"), Sound("brush.long", .2, 1.2, 2.6, 3.7), Sound("sarn_29mofa", 5.2), Sound("home.song", 8.4),
            Play(an0, Play(aniStar, EndLevel()))));
    }
}

sealed class Cedrin_29_0 : RoomPart         // a kettle over a low fire, with half a drawing on its tripod
{
    ClickButton openBtn0, openBtn2, paper; SceneObject mc0; Anim an0, aniCold;

    protected override void Init()
    {
        Shown(Clue("Cedrin_29_GameInfo0"), If(() => CheckGameInfo("Cedrin_29_GameInfo1"), Clue("Cedrin_29_GameInfo2")));
        On(paper, Read("Cedrin_29_GameInfo0"));
        var boils = Loop("bubbles.loop", 0);
        Use(0, openBtn0, Bellows, Sound("bellows", 0, .7), Sound("sarn_29kaishui", 1.2), Volume(boils, .6, seconds: 2.5), Play(an0, Show(openBtn2)))
            .Else(Refuse(), Sound("kettle.cold"), Replay(aniCold));
        Pick(2, openBtn2, mc0, Water, Volume(boils, 0));
    }
}

sealed class Cedrin_29_1 : RoomPart         // the case on its post
{
    ClickButton openBtn0; Anim an0, aniStuck;

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("lock.open"), Sound("door.open", .6), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
}

sealed class Cedrin_29_1_0 : RoomPart       // seven wires full of birds, with five shutters above them
{
    Anim an0; ClickButton drawing; BirdWires game;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Cedrin_29_GameInfo2"), Show(drawing)));
        On(drawing, Read("Cedrin_29_GameInfo2"));
        Unsaved(drawing);
        game = new(this, perched) { WaitsFor = "Cedrin_29_GameInfo2", Asks = Asks.Never };
        Host(0, game, Sound("sarn_29mofa"), Clue("Cedrin_29_GameInfo3"), Play(an0));
    }
}

sealed class Cedrin_29_2 : RoomPart         // the signpost: nobody knows what its last arm should say
{
    ClickButton openBtn0, openBtn1; SceneObject res0; GetStarsButtonV2 star; Anim an0;

    protected override void Init()
    {
        Pick(0, openBtn0, res0, Bellows,
            Clue("Cedrin_29_GameInfo1"), Read("Cedrin_29_GameInfo1"), If(() => CheckGameInfo("Cedrin_29_GameInfo0"), Clue("Cedrin_29_GameInfo2")));
        Press(1, openBtn1, Sound("wood.creak"), Play(an0, If(() => !StarIsTaken(), Enable(star))));
    }
}

sealed class Cedrin_29_3 : RoomPart         // the storyteller's table
{
    Anim an2;

    protected override void Init() => Solved(9, Goto[3], Sound("clay.put"), Play(an2, Show(Goto[1])));
}

sealed class Cedrin_29_3_0 : RoomPart       // the storyteller's book, with a ribbon inside and a key under it
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject mc0, mc1; Anim an0, an1;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_29shukai"), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, mc1, Ribbon, Sound("sarn_29shuhe", .1), PutBack(an0, Show(openBtn2)));
        Press(2, openBtn2, Sound("sarn_29shuyidong"), Play(an1, Enable(getMc0)));
        Pick(3, getMc0, mc0, Key);
    }
}

sealed class Cedrin_29_3_1 : RoomPart       // the last page
{
    ClickButton openBtn0; Anim an0, aniWait;

    protected override void Init() =>
        Use(0, openBtn0, Brush, Sound("brush.long", .9), Do<Cedrin_29>(LastPagePainted), Play(an0, Open<Cedrin_29>()))
            .Else(Refuse(), Sound("page"), Replay(aniWait));
}

sealed class Cedrin_29_3_2 : RoomPart       // the paint box, with the tip of a brush inside
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, BrushTip);
    }
}

sealed class Cedrin_29_3_2_0 : RoomPart     // five buttons under five shutters
{
    ClickButton[] btnArr;

    protected override void Init() => Win(0, Wheels(btnArr, signs, clue: "Cedrin_29_GameInfo3", sound: "sarn_29anniu").Quiet(), UseUp(Ribbon));
}

sealed class Cedrin_29_3_3 : RoomPart       // the ink dish: the handle of the brush is under its lid, and under that are two hollows
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject mc0; Anim an0, an1, an2, aniInk, aniWait;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("clay.put"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Brush, Show(openBtn1));
        Use(2, openBtn1, Inkcap, Sound("cap.plop"), Play(an1, If(() => Did(2, 3), Do(4))));
        Use(3, openBtn1, Water, Sound("water.pour", .6), Play(an2, If(() => Did(2, 3), Do(4)))).Else(Refuse(), Sound("clay.put"), Replay(aniWait));
        Step(4, Hide(openBtn1), Sound("bubbles"), Play(aniInk), Done());
    }
}
