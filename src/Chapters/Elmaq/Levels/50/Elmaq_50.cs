// Level 50: a clock in the shape of a fox blows at five candles, and a doll changes her seat and hat in the dark.
// The player has to watch both to open the clock.

using System.Numerics;
using static Elmaq_50;
using static Elmaq_50_3;

sealed class Elmaq_50 : RoomPart
{
    public const int MaskHalf = 0, Lighter = 2, LeftPlan = 3, RightPlan = 4, ClockNote = 5, PebbleBox = 6;
    public static readonly ItemPiece OtherHalf = new(MaskHalf, 2);

    static readonly ToolItem[] Items = Table(
        Row(MaskHalf, pieces: 2), Row(MaskHalf, pieces: 2), Row(Lighter), Row(LeftPlan, info: "item3Show"),
        Row(RightPlan, info: "item4Show"), Row(ClockNote, info: "item5Show"), Row(PebbleBox));

    public const int ClockTicks = 3, MirrorBroken = 11;
    const double DashSeconds = .9;
    static readonly Vector2 eyesOfDoll = new(0, -74);       // from her seat

    ClickButton openBtn0; ClickButton[] wawa; SceneObject eyes; Anim heimuAnim, kaimenAnim, puffs; Anim[] laughs; NextButton next;

    int initIndex = 2;                  // the doll's seat: armchair, cupboard, bench, piano stool

    protected override void Init()
    {
        var ticking = Loop("kdb_50_zhongbiaozou", volume: 0);
        Step(ClockTicks, Volume(ticking, 1, 2));
        Solved(10, Goto[5], Sound("kdb_50_kaimen"), Play(kaimenAnim, Show(next)));

        // Each time the light goes out, the doll moves to her next seat. Only her eyes show on the way.
        On(openBtn0,
            Sound("switch"), Sound("kdb_50_zhuanchang1", .4), Call(() => eyes.Position = wawa[initIndex].Position + eyesOfDoll),
            Play(heimuAnim, Set(() => wawa.Only(-1)), Show(eyes),
                Move(() => eyes.MoveTo(wawa[Next].Position + eyesOfDoll, DashSeconds), Sit, Hide(eyes), Sound("switch"), Rewind(heimuAnim))));
        Step(MirrorBroken, Hide(openBtn0));
        Unsaved([eyes, heimuAnim, puffs, .. wawa]);
        foreach (var (seat, doll) in wawa.Index())
        {
            doll.clickSnd = "none";
            On(doll, If(() => !laughs[seat].IsPlaying, Sound("kdb_50_wawaxiao"), Replay(laughs[seat])));
        }
        wawa.Only(initIndex);
    }

    int Next => (initIndex + 1) % wawa.Length;

    void Sit() => wawa.Only(initIndex = Next);

    /// <summary>Makes the clock blow.</summary>
    public void Puff() => puffs.Flash();
}

sealed class Elmaq_50_0 : RoomPart      // the window sill
{
    ClickButton getMc0; SceneObject dahuoji;

    protected override void Init() => Pick(0, getMc0, dahuoji, Lighter);
}

sealed class Elmaq_50_1 : RoomPart      // the ring of candles, with a box under the lid in the middle
{
    static readonly int[][] connectList = [[3, 4], [2, 4], [1, 3], [0, 2], [0, 1]];

    // The candles that the clock leaves burning when its hand is at the top, on the right, at the bottom and on the left; and how many there are.
    static readonly int[] candlesLit = [0, 1, 1, 1, 1, 1, 0, 1, 0, 0, 0, 1, 0, 1, 1, 0, 0, 0, 0, 0];
    public static readonly int[] candlesAt = [4, 2, 3, 0];

    ClickButton openBtn0, getMc0; SceneObject qihe, dahuoji, dahuojiGuan; SceneObject[] laZhuLiang;
    Anim dahuojiAnim, gaizikaiAnim; Anim[] yan; CandleLightGame game;

    protected override void Init()
    {
        game = new(this, connectList) { Asks = Asks.Never };

        // Until all candles burn, the player takes the lighter along when leaving the table.
        On(openBtn0, Keeps(Lighter), Finish(0), Lend(true), Hide(openBtn0), Sound("kdb_50_lazhuran", .8), Play(dahuojiAnim, Ready(game)),
            UntilLeft(If(() => !Did(1), Finish(0, actions: 0), Lend(false), Show(openBtn0), Set(() => dahuojiAnim.Time = 0), Call(game.Unready))));
        OldStep(0, Hide(openBtn0), Set(() => dahuojiAnim.Time = 1), Ready(game));       // the lighter stayed here for good
        Host(1, game,
            Finish(0), UseUp(Lighter), Hide(openBtn0, dahuoji), Show(dahuojiGuan), Sound("kdb_50_guanbidahuoji"), Sound("kdb_50_yuanqiukai", .4),
            Play(gaizikaiAnim, Show(getMc0)));
        Unsaved([openBtn0, dahuojiAnim, .. laZhuLiang, .. yan]);        // the clock blows the candles out again
        Pick(2, getMc0, qihe, PebbleBox, Do<Elmaq_50_3>(FoxAwake), Do<Elmaq_50>(ClockTicks));
    }

    static Effect Lend(bool isLent) => Call(() => Inventory.instance.GetItemById(Lighter)?.ShowLent(isLent));

    /// <param name="quarter">The position of the clock's hand: 0 top, 1 right, 2 bottom, 3 left.</param>
    public void Blow(int quarter) => game.OnChangeCandle(new(candlesLit[(quarter * connectList.Length)..][..connectList.Length]));
}

sealed class Elmaq_50_2 : RoomPart      // the small table, with half of the mask, a place for the box, and a secret compartment
{
    ClickButton getMc0, getMc1; SceneObject daoju_1, tishizhi; Anim angeAnim;

    protected override void Init()
    {
        Pick(0, getMc0, daoju_1, MaskHalf);
        Solved(2, Goto[0], Sound("kdb_50_angekai"), Play(angeAnim, Show(getMc1)));
        Pick(3, getMc1, tishizhi, ClockNote, AtSight(Clue("Elmaq_50_GameInfo0")));
    }
}

sealed class Elmaq_50_2_0 : RoomPart    // black and white pebbles
{
    ClickButton openBtn0; Anim qihegai, qiziheAnim; BlackAndWriteChessGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, PebbleBox, Sound("wood.knock", .6), Play(qihegai, Sound("kdb_50_qizixiangkai"), Play(qiziheAnim, Ready(game))));
        Host(1, game);
    }
}

sealed class Elmaq_50_3 : RoomPart      // the clock's head, which sleeps until the player takes the box, and then blows at each quarter
{
    public const int FoxAwake = 0;
    const double BeatSeconds = 10 / 9.0, BlowSeconds = .4;
    const float Beat = 10;              // degrees; one round takes forty seconds

    SceneObject shizhen, asleep, awake; Anim aniStar, puffs; GetStarsButtonV2 star;        // behind the moon

    float angle;
    bool isStart;

    protected override void Init()
    {
        angle = shizhen.Rotation = -30;
        Star(star, Sound("wood.slide"), aniStar, After(.7, Rewind(aniStar)));
        Unsaved([puffs]);
        Step(FoxAwake, Hide(asleep), Show(awake), Sound("kdb_50_zhongbiaochilun"), After(2, Set(Go)));
    }

    void Go()
    {
        if (!isStart) Routine.Start(this, Tick);
        isStart = true;
    }

    async Task Tick(Routine routine)
    {
        while (true)
        {
            await routine.Seconds(BeatSeconds - BlowSeconds);
            angle = (angle + Beat) % 360;
            shizhen.Rotation = angle;
            bool isQuarter = angle % 90 == 0;
            if (isQuarter)
            {
                puffs.Flash();
                Other<Elmaq_50>().Puff();
            }
            await routine.Seconds(BlowSeconds);
            if (isQuarter) Other<Elmaq_50_1>().Blow((int)angle / 90);
        }
    }
}

sealed class Elmaq_50_4 : RoomPart      // the cupboard, with a mirror in its door
{
    ClickButton getMc0; SceneObject tishizhi_2, daoju_2; Anim kaimenAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_50_guimenkai"), Play(kaimenAnim, Show(getMc0, Goto[1])));
        Pick(1, getMc0, tishizhi_2, LeftPlan,
            Take(OtherHalf, daoju_2), Hide(daoju_2),
            AtSight(Clue("Elmaq_50_GameInfo3"), If(() => CheckGameInfo("Elmaq_50_GameInfo4"), Clue("Elmaq_50_GameInfo2"))));
    }
}

sealed class Elmaq_50_4_0 : RoomPart    // the cupboard's lock: how many candles burn at each of these hours
{
    static readonly int[] quarters = [2, 0, 1];             // bottom, top, right
    static readonly int[] answerValue = [.. quarters.Select(quarter => Elmaq_50_1.candlesAt[quarter])];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Elmaq_50_GameInfo0", sound: "kdb_46_anniu").Quiet(), UseUp(ClockNote));
}

sealed class Elmaq_50_4_1 : RoomPart    // the mirror, which shows the doll's four seats and asks for her hat in each
{
    static readonly int[] dollHats = [2, 1, 3, 0], firstHats = [0, 2, 1, 3];

    ClickButton getMc0; ClickButton[] clickPassword; SceneObject dolls, tishizhi_1; Anim maozixiaoshi, bolisuiAnim;

    protected override void Init()
    {
        Shown(If(() => !Did(0), Meanwhile(Fade(null, dolls, 1))));     // the dolls come out of the dark each time
        Win(0, Wheels(clickPassword, dollHats, firstHats, sound: "cloth").Quiet(),
            Hide(dolls), Show(maozixiaoshi), Sound("kdb_50_wawaxiao"), Do<Elmaq_50>(MirrorBroken),
            Play(maozixiaoshi, Sound("kdb_50_jingzisui"), Play(bolisuiAnim, Show(getMc0))));
        Pick(1, getMc0, tishizhi_1, RightPlan, AtSight(Clue("Elmaq_50_GameInfo4"), If(() => CheckGameInfo("Elmaq_50_GameInfo3"), Clue("Elmaq_50_GameInfo2"))));
    }
}

sealed class Elmaq_50_5 : RoomPart      // the plate on the clock's case
{
    static readonly int[] buttonDots = [2, 4, 3, 1];        // the dots of the buttons on the plans, row by row
    static readonly int[] answerPassword = [.. buttonDots.Index().OrderBy(button => button.Item).Select(button => button.Index)];

    ClickButton openBtn0; ClickButton[] clickBtns; Anim shiyongdaojuAnim;

    protected override void Init()
    {
        Use(0, openBtn0, MaskHalf, Sound("wood.knock", .9), Sound("spring", 1.2), Play(shiyongdaojuAnim, Show(clickBtns)));
        Win(Keys(clickBtns, [], answerPassword, clue: "Elmaq_50_GameInfo2", sound: "kdb_38_anxia").Sink(8),
            UseUp(LeftPlan), UseUp(RightPlan));
    }
}
