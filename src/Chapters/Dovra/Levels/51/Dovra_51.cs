// Level 51: a wooden bird pecks the moon out of its egg, and it lights half of a studio for bedtime stories. The sun lights the other half.
// The stage turns to its last picture, where the door is real.

using System.Numerics;
using static Dovra_51;
using static Dovra_51_6_0;
using static Dovra_51_6_1;

sealed class Dovra_51 : RoomPart            // the studio
{
    public const int Sun = 0, Moon = 1, ThinBrush = 2, FlatBrush = 3, RoundBrush = 4, Lens = 5, ZipPull = 6, Key = 7, Switch = 9;
    public static readonly ItemPiece OtherHalf = new(Key, 2);

    // The player takes the lens along when leaving the picture.
    static readonly ToolItem[] Items = Table(
        Row(Sun), Row(Moon), Row(ThinBrush), Row(FlatBrush), Row(RoundBrush), Row(Lens, given: 2), Row(ZipPull),
        Row(Key, pieces: 2), Row(Key, pieces: 2), Row(Switch));

    public const int MoonShines = 0, SunShines = 1;

    ClickButton cloud; Anim aniRight, aniLeft; NextButton next;

    protected override void Init()
    {
        Loop("rain.loop", volume: .25);
        Step(MoonShines, Sound("kdb_51_dengliang"), Play(aniRight, Show(Goto[3], Goto[4]), Enable(cloud)));
        Step(SunShines, Sound("kdb_51_dengliang"), Play(aniLeft, Show(Goto[5], Goto[6])));
        Solved(19, Goto[6], Sound("thunder"), Show(next));
    }
}

sealed class Dovra_51_0 : RoomPart          // the sky lamp
{
    ClickButton openBtn0, openBtn1; Anim moonAnim, sunAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Moon, Sound("glass.tap", .7), Sound("shine", 1), Play(moonAnim, Close(), Do<Dovra_51>(MoonShines)));
        Use(1, openBtn1, Sun, Sound("glass.tap", .7), Sound("shine", 1), Play(sunAnim, Close(), Do<Dovra_51>(SunShines)));
    }
}

sealed class Dovra_51_0_0 : _Template_EmptyRoom;     // the plate of the sky lamp, which shows the half of the studio that moon and sun light

sealed class Dovra_51_1 : RoomPart          // the paint trolley
{
    ClickButton getMc0, getMc1; SceneObject huabi, sunObj; Anim angeAnim;

    protected override void Init()
    {
        Pick(0, getMc0, huabi, ThinBrush);
        Solved(1, Goto[0], Sound("kdb_51_ange"), Play(angeAnim, Show(getMc1)));
        Pick(2, getMc1, sunObj, Sun);
    }
}

sealed class Dovra_51_1_0 : RoomPart        // the tray of the trolley: four windows, each with the arrow of a frame on the desk
{
    static readonly int[] answerValue = [4, 8, 2, 9];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_51_GameInfo0", sound: "kdb_51_dianjimima").Quiet());
}

sealed class Dovra_51_2 : RoomPart          // the wooden bird
{
    ClickButton openBtn0, getMc0, bird; SceneObject moonObj; Anim niaozhuodanAnim, aniRuffle;

    protected override void Init()
    {
        Press(0, openBtn0,
            Sound("kdb_51_chilun"), Sound("wood.tap", 1, 1.35, 1.7), Sound("ice.crack", 2), Sound("shine", 2.3),
            Play(niaozhuodanAnim, Show(getMc0), Enable(bird)));
        Pick(1, getMc0, moonObj, Moon);
        Answers(bird, aniRuffle, "wings");
    }
}

sealed class Dovra_51_3 : _Template_EmptyRoom;     // the drawing desk

sealed class Dovra_51_3_0 : RoomPart        // the desk's glass with tangled lines; the lens shows only those that run in its direction
{
    const int Sides = 6;

    static readonly int[] arrows = [2, 5, 1, 4];    // the direction in which the lens must show each frame
    static readonly int[] deskPlaces = [1, 3, 2, 0];        // the frames are in another order than the trolley's windows

    ClickButton openBtn0, jingpian, tipsBtn; SceneObject ring; SceneObject[] lines;
    Loop slides; Touch hand; int side; bool turns;

    protected override void Init()
    {
        slides = Loop("kdb_51_bolihuadong", volume: 0);
        Start(Hide(jingpian, tipsBtn), Only(lines, 0));
        On(openBtn0,
            Needs(Lens), Clue("Dovra_51_GameInfo0"), Finish(0), Sound("glass.tap"), Hide(openBtn0), Show(jingpian, tipsBtn),
            UntilLeft(Take(Lens, jingpian), Hide(jingpian, tipsBtn), Show(openBtn0)));
        On(tipsBtn, Read("Dovra_51_GameInfo1"));
        jingpian.clickSnd = "none";
        hand = new(jingpian, () => !turns, pull: Slide, drop: () => slides.IsOn = false, tap: () => Turn(1), wheel: Turn);
    }

    // Plays the sound while the lens moves across the glass.
    void Slide()
    {
        const double Soon = .3;
        double now = hand.IsTap || hand.Before == Finger.instance.Position ? 0 : 1;
        slides.Volume += (now - slides.Volume) * Soon;
    }

    void Turn(int by)
    {
        turns = true;
        side = (side + by + Sides) % Sides;
        PlayNewSound("kdb_51_jingpianxuanzhuan");
        ring.TurnBy(by * 360f / Sides, .3).Then(() =>
        {
            turns = false;
            lines.Only(side);
        });
    }
}

sealed class Dovra_51_3_1 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the drawer of the desk: pictures of earlier evenings, and the star

sealed class Dovra_51_4 : RoomPart          // the clock shelf
{
    ClickButton getMc0, hatch; SceneObject yuanpan; Anim openAngeAnim;

    protected override void Init()
    {
        Solved(4, Goto[0], Hide(hatch), Sound("choutiStop"), Play(openAngeAnim, Show(getMc0)));
        Pick(5, getMc0, yuanpan, Switch);
    }
}

sealed class Dovra_51_4_0 : RoomPart        // the shelf's eighteen clocks; the plan shows their order, but only their hands
{
    static readonly int[] winIndex = [3, 0, 5, 1, 4, 2, 6, 1, 2, 3, 5, 4, 2, 4, 6, 5, 1, 3];     // the kind of clock for each place
    static readonly int[] standAt = [15, 9, 7, 13, 12, 4, 10, 5, 17, 11, 16, 3, 6, 0, 8, 14, 1, 2];     // the place of each clock at the start; none is right

    ClickButton[] clocks;

    protected override void Init() =>
        Win(0, Swap(clocks, standAt, [.. Enumerable.Range(0, standAt.Length)], clue: "Dovra_51_GameInfo2", sound: "kdb_51_fangzhi", seconds: .6)
            .Kinds(winIndex).Lands().Quiet("kdb_51_zhongbiao"));
}

sealed class Dovra_51_4_1 : RoomPart        // the paint box with its false bottom
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject huabi, jingpian; Anim hezikaiAnim, angeAnim;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_openBoxSnd"), Play(hezikaiAnim, Show(getMc0, openBtn1)));
        Pick(1, getMc0, huabi, FlatBrush);
        Press(2, openBtn1, Sound("moveChouTi"), Play(angeAnim, Show(getMc1)));
        Pick(3, getMc1, jingpian, Lens);
    }
}

sealed class Dovra_51_5 : RoomPart          // the colour mixer, where each brush brings out a dial
{
    static readonly int[] winIndex51 = [8, 3, 10];      // twelfths of a turn

    ClickButton openBtn0; ClickButton[] colorObj; Anim[] pens; Anim bianhuaAnim;

    protected override void Init()
    {
        foreach (var (k, brush) in new[] { RoundBrush, FlatBrush, ThinBrush }.Index())
            Use(k, openBtn0, brush,
                Sound("wood.tap", .5), Sound("kdb_51_chilun", .7), Meanwhile(Play(pens[2 - k], Show(colorObj[2 - k]))), If(() => Did(0, 1, 2), Hide(openBtn0)));
        Win(3, Dials(colorObj, positions: 12, winIndex51, sound: "gear.tick").When(() => Did(0, 1, 2)).Quiet("kdb_51_zhongbiao"),
            Clue("Dovra_51_GameInfo2"), Sound("paper.put"), Play(bianhuaAnim));
    }
}

sealed class Dovra_51_5_0 : _Template_EmptyRoom;     // the colour wheel, with three brushes on it

sealed class Dovra_51_6 : RoomPart          // the revolving stage: bedroom, tent, forest, street
{
    const int Bedroom = 0, Tent = 1, Forest = 2, Street = 3;
    const float Width = 660;

    ClickButton getMc0, getMc1, openBtn0, kaiguanObj; SceneObject lvsehuabi, lalian; SceneObject[] scenes; Anim kaiguanAnim, kaimenAnim;
    int nowScene;

    protected override void Init()
    {
        Start(Only(scenes, Bedroom));
        Pick(0, getMc0, lvsehuabi, RoundBrush);
        Use(1, openBtn0, Switch, Sound("latch", .8), Play(kaiguanAnim, Show(kaiguanObj))).Else(Refuse(), Sound("wood.tap"));
        Step(2, Stand);
        On(kaiguanObj, TurnTo(() => Next(1)));
        kaiguanObj.onWheel += way => Run(TurnTo(() => Next(way)));
        Pick(3, getMc1, lalian, ZipPull);
        Solved(8, Goto[2], Disable(kaiguanObj), Sound("openDoorSnd"), Play(kaimenAnim), Done());
    }

    int Next(int way) => (nowScene + way + scenes.Length) % scenes.Length;

    void Stand(int scene)
    {
        scenes.Only(nowScene = scene);
        foreach (var picture in scenes) picture.Position = Vector2.Zero;
        kaiguanObj.Rotation = scene * 90;
    }

    Effect[] TurnTo(Func<int> scene, params Effect[] then) =>
    [
        .. scenes.Select((picture, i) => If(() => scene() == i, Show(picture))), Sound("kdb_51_zhuandong"), Sound("kdb_51_bianhua", .3),
        Move(() => Turn(scene()), () => { }, [Do(2, scene), .. then]),
        If(() => scene() == Street, Clue("Dovra_51_GameInfo3"), Finish(5)), Call(() => LookFor(scene())),
    ];

    /// <summary>One picture leaves to the left, and the next one comes in from the right. If the stage turns back, it is the other way round.</summary>
    Tween Turn(int scene)
    {
        var (old, coming) = (scenes[nowScene], scenes[scene]);
        bool isBack = scene == Next(-1);
        kaiguanObj.TurnBy(isBack ? -90 : (scene - nowScene + scenes.Length) % scenes.Length * 90, .5);
        float from = isBack ? -Width : Width;
        coming.Position = new(from, 0);
        return Tween.Start(coming, 1.4, () => t =>
        {
            float along = t * t * (3 - 2 * t);
            old.Position = new(-from * along, 0);
            coming.Position = new(from - from * along, 0);
        });
    }

    bool HasOneHalf => Other<Dovra_51_6_1>().Did(BagHalfTaken);
    bool HasOther => Other<Dovra_51_6_0>().Did(WardrobeHalfTaken);

    /// <summary>Hints bring a picture back to the stage as long as there is something to do in it.</summary>
    void LookFor(int scene)
    {
        HintAt(2, Did(3) || scene == Tent ? 1 : 0);
        HintAt(4, HasOneHalf || scene == Forest ? 1 : 0);
        HintAt(6, HasOther || scene == Bedroom ? 1 : 0);
        HintAt(7, HasOther && scene == Street ? 1 : 0);
    }

    /// <summary>For hints: turns the stage to the right picture, then points. Null until the player has everything from the picture before.</summary>
    Action? Lead(bool isTime, int scene, BaseButton? at = null)
    {
        Effect[] point = at == null ? [] : [Call(() => PointAt(at))];
        return isTime ? () => Run(nowScene == scene ? point : TurnTo(() => scene, point)) : null;
    }

    [HintMethod] Action? OnTipsStep(int _) => Lead(Did(1), Tent, getMc1);
    [HintMethod] Action? OnStepsGoto1(int _) => Lead(Did(3), Forest, Goto[1]);
    [HintMethod] Action? OnSeePassWord(int _) => Lead(HasOneHalf, Street);
    [HintMethod] Action? OnStepsGoto0(int _) => Lead(HasOneHalf, Bedroom, Goto[0]);
    [HintMethod] Action? OnStepsGoto2(int _) => Lead(HasOther, Street, Goto[2]);
}

sealed class Dovra_51_6_0 : RoomPart        // the wardrobe, whose windows have the same roofs as the houses in the street
{
    static readonly int[] houseNumbers = [6, 1, 8, 3];      // the numbers in the order of the wardrobe's roofs
    static readonly int[] streetPlaces = [1, 3, 0, 2];      // the places of those houses in the street

    public const int WardrobeHalfTaken = 1;

    ClickButton getMc0; ClickButton[] clickPassword; SceneObject yaoshi; Anim openAngeAnim;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, houseNumbers, clue: "Dovra_51_GameInfo3", sound: "kdb_50_xuanniu").Quiet(),
            Sound("kdb_03_anmenkai"), Play(openAngeAnim, Show(getMc0)));
        Pick(WardrobeHalfTaken, getMc0, yaoshi, Key);
    }
}

sealed class Dovra_51_6_1 : RoomPart        // the sleeping bag
{
    public const int BagHalfTaken = 1;

    ClickButton openBtn0, getMc0; SceneObject yaoshi; Anim lakaiAnim;

    protected override void Init()
    {
        Use(0, openBtn0, ZipPull, Sound("bag.zip", .5), Play(lakaiAnim, Show(getMc0)));
        Pick(BagHalfTaken, getMc0, yaoshi, OtherHalf);
    }
}

sealed class Dovra_51_6_2 : RoomPart        // the lock of the real door
{
    ClickButton openBtn0; Anim kaisuoAnim;

    protected override void Init() => Use(0, openBtn0, Key, Sound("kdb_51_shiyongyaoshi", .5), Sound("unlock", 1.1), Play(kaisuoAnim));
}
