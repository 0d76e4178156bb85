// Level 14: the monsters in a closed ghost train play hide-and-seek. The giant gets his two rings and takes his paws off his eye.
// His glances tell how to find the others.

using static Dovra_14;

sealed class Dovra_14 : RoomPart            // the hall of the ghost train
{
    public const int Gem = 0, Track = 1, Head = 3, Rings = 4, Wings = 6;
    public static readonly ItemPiece OtherTrack = new(Track, 2), MoonRing = new(Rings, 2);

    static readonly ToolItem[] Items = Table(
        Row(Gem), Row(Track, pieces: 2), Row(Track, pieces: 2), Row(Head), Row(Rings, pieces: 2), Row(Rings, pieces: 2), Row(Wings));

    Anim damenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_14_bgm");
        Solved(6, Goto[6], Sound("kdb_14_kaimen1"), Play(damenAnim, Show(next)));
    }
}

sealed class Dovra_14_0 : RoomPart          // the front car: a ring on its lamp, another under its lid
{
    ClickButton getMc0, getMc1; SceneObject jiezhi_0, jiezhi_1; Anim hezikaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, jiezhi_0, Rings);
        Solved(1, Goto[0], Sound("box.open"), Play(hezikaiAnim, Show(getMc1)));
        Pick(2, getMc1, jiezhi_1, MoonRing);
    }
}

sealed class Dovra_14_0_0 : RoomPart        // the lid: a plan of the track in nine tiles
{
    static readonly int[] firstPlaces = [7, 8, 4, 6, 5, 0, 2, 3, 1];

    ClickButton openBtn0; Anim aniPieces; OnChangeCubePosGame game;

    protected override void Init()
    {
        game = new(this, firstPlaces);
        Use(0, openBtn0, Track, Sound("wood.tap", .6, 1.1), Play(aniPieces, Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_14_1 : RoomPart          // five lanterns: in the close-up they swing one after the other
{
    const int TellsAfter = 3;               // the last one is obvious by then
    const double PauseSeconds = 2;

    Anim[] dengAnim;                        // in the order in which they swing
    Routine? round;

    protected override void Init()
    {
        Loop("kdb_14_yaohuang", volume: .5);
        Step(0, Clue("Dovra_14_GameInfo0"), Finish(0));
        Shown(Call(() => round = Routine.Start(this, TakeTurns)));
        Hidden(Call(() => round?.Stop()), Set(() => { foreach (var lantern in dengAnim) lantern.Pose(0); }));
        Unsaved(dengAnim);
    }

    async Task TakeTurns(Routine routine)
    {
        while (true)
        {
            foreach (var (count, lantern) in dengAnim.Index())
            {
                lantern.Play(from: 0);
                await routine.Until(() => !lantern.IsPlaying);
                if (count == TellsAfter) Run([Do(0)]);
            }
            await routine.Seconds(PauseSeconds);
        }
    }
}

sealed class Dovra_14_2 : RoomPart          // the wooden bat: when she has her wings, she drops what she holds
{
    ClickButton openBtn0, getMc0; SceneObject emotou; Anim chibangAnim, aniBat;

    protected override void Init()
    {
        Use(0, openBtn0, Wings, Sound("wood.tap", .6, .8), Sound("bat.squeak", 1.2), Play(chibangAnim, Show(getMc0))).Else(Sound("bat.squeak"), Replay(aniBat));
        Pick(1, getMc0, emotou, Head);
    }
}

sealed class Dovra_14_2_0 : RoomPart        // five buttons over a flap
{
    static readonly int[] answerValue = [3, 0, 4, 1, 2];    // the order in which the lanterns swing: 0 cat, 1 owl, 2 bat, 3 moon, 4 pumpkin

    ClickButton[] clickPasswordBtn; ClickButton getMc0; SceneObject daoju; Anim[] clickDownSprite; Anim anmenkai;

    protected override void Init()
    {
        Win(0, Keys(clickPasswordBtn, [], answerValue, clue: "Dovra_14_GameInfo0", sound: "kdb_14_anxia").Opens(clickDownSprite).Wrong("kdb_14_taiqi"),
            Sound("drawer.short"), Play(anmenkai, Show(getMc0)));
        Pick(1, getMc0, daoju, Track);
    }
}

sealed class Dovra_14_3 : RoomPart          // the giant, who must count in the game of hide-and-seek
{
    const int LastWart = 3;

    ClickButton getMc0, openBtn0, openBtn1, openBtn2; SceneObject daojuObj, gaze; Anim shuAnim, usejiezhiAnim, shoukaiAnim, aniPaws;
    Anim[] eyeAnim;                         // glances at four warts, then straight ahead, then a blink
    int currentInit;

    protected override void Init()
    {
        Pick(0, getMc0, daojuObj, OtherTrack);
        Press(1, openBtn0, Sound("kdb_14_shuben"), Play(shuAnim, Show(openBtn1)));
        Use(2, openBtn1, Rings, Sound("coin", .6, .9), Play(usejiezhiAnim, Sound("laugh.man", .9), Play(shoukaiAnim, Show(openBtn2), Call(LookOn))))
            .Else(Sound("laugh.man", .7), Replay(aniPaws));
        Step(3, Clue("Dovra_14_GameInfo1"), Finish(3));
        On(openBtn2, Call(LookOn));
        Unsaved([gaze, .. eyeAnim]);
    }

    void LookOn()
    {
        int stop = currentInit;
        currentInit = (stop + 1) % eyeAnim.Length;
        Run([Sound("kdb_14_yanjing"), If(() => stop == LastWart, Do(3)),
            Play(eyeAnim[stop], Set(() => { if (currentInit == 0) foreach (var look in eyeAnim) look.Pose(0); }))]);
    }
}

sealed class Dovra_14_4 : RoomPart          // the chest with the wings
{
    ClickButton getMc0; SceneObject chibang; Anim xiangzikaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(xiangzikaiAnim, Show(getMc0)));
        Pick(1, getMc0, chibang, Wings);
    }
}

sealed class Dovra_14_4_0 : RoomPart        // the lock of the chest: the eye looks at each knob that the player presses
{
    static readonly int[] anwserPassword = [6, 1, 4, 7];    // clockwise from the top

    const double LookSeconds = .6;
    const float Far = 46f / 164;            // of the distance to the knob

    ClickButton[] clickBtns; SceneObject yanjing; Anim[] xuanzhong; Anim aniBlink;

    protected override void Init()
    {
        var knobs = Keys(clickBtns, [], anwserPassword, clue: "Dovra_14_GameInfo1", sound: "kdb_14_xiangziclick")
            .Opens(xuanzhong).Wrong(aniBlink, "kdb_14_yanjing").JudgeAfter(LookSeconds);
        foreach (var knob in clickBtns)
            On(knob, Call(() =>
            {
                yanjing.MoveTo(yanjing.Home + (knob.Home - yanjing.Home) * Far, LookSeconds);
                Clock.instance.When(this, () => !knobs.IsBegun, () => yanjing.MoveTo(yanjing.Home, LookSeconds));
            }));
        Unsaved(yanjing);
        Win(knobs);
    }
}

sealed class Dovra_14_5 : RoomPart          // the cage: its bolt is a neck that needs a head
{
    ClickButton openBtn0, getMc0; SceneObject baoshi; Anim longziAnim; GetStarsButtonV2 star;

    protected override void Init()
    {
        Start(Disable(star));
        Use(0, openBtn0, Head, Sound("wood.turn", .7), Sound("unlock", 1.2), Play(longziAnim, Show(getMc0), Enable(star)));
        Pick(1, getMc0, baoshi, Gem);
    }
}

sealed class Dovra_14_6 : RoomPart          // the eye of the gate
{
    ClickButton openBtn0; Anim baoshiAnim;

    protected override void Init() => Use(0, openBtn0, Gem, Sound("glass.tap", .7), Sound("shine", 1), Play(baoshiAnim));
}
