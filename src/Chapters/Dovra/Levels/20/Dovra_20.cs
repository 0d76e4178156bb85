// Level 20: the player swaps a fish, a ball and a plug with the zoo animals until the piano has power.
// The hippo comes up to listen, and on her tongue is a missing part of the fountain's remote control.

using static Dovra_20;

sealed class Dovra_20 : RoomPart            // the pond in the zoo; seven jets of water block the gate
{
    public const int Fish = 0, Ball = 1, Plug = 2, Slider = 3, Brush = 5, Remote = 6;
    public static readonly ItemPiece OtherSlider = new(Slider, 2);

    static readonly ToolItem[] Items = Table(
        Row(Fish), Row(Ball), Row(Plug), Row(Slider, pieces: 2), Row(Slider, pieces: 2), Row(Brush, uses: 2), Row(Remote, window: "tool_0"));

    public const int SongPlayed = 6, FountainOff = 7;

    Anim an0, an1; NextButton next;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Shown(If(() => Did(SongPlayed) && !Did(5), Do(5)));
        Step(5, Sound("bubbles"), Sound("water.splash", 1.4), Meanwhile(Play(an0, Show(Goto[3]))));
        Step(SongPlayed);
        Step(FountainOff, Sound("water.pour", .3), Sound("gate.open", 1.6), Meanwhile(Play(an1, Show(next))));
    }

    /// <summary>The clue to one animal's food. All four together give the clue to the cupboard's lock.</summary>
    public static Effect[] Learn(int animal) => [Clue($"Dovra_20_GameInfo{animal}"),
        If(() => Enumerable.Range(0, 4).All(other => other == animal || CheckGameInfo($"Dovra_20_GameInfo{other}")), Clue("Dovra_20_GameInfo4"))];
}

sealed class Dovra_20_0 : RoomPart          // the otter's house: the otter pushes up the lid, with his food hanging inside
{
    ClickButton openBtn0, getMc0; SceneObject fish; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, [.. Learn(0), Sound("box.open", .2), Sound("otter", .9), Play(an0, Enable(getMc0))]);
        Pick(1, getMc0, fish, Fish);
    }
}

sealed class Dovra_20_1 : RoomPart          // the pelican, who swaps his ball for a fish
{
    ClickButton openBtn0; SceneObject getobj; Anim an0, aniPelican;

    protected override void Init()
    {
        Shown(If(() => !Did(0), Do(0)));
        Step(0, Learn(1));
        Use(1, openBtn0, Fish, Sound("pelican", .2), Sound("ball.bounce", 1.6), Sound("drink", 2.3), Play(an0, Take(Ball, getobj), Hide(getobj)))
            .Else(Refuse(), Sound("pelican"), Replay(aniPelican));
    }
}

sealed class Dovra_20_2 : RoomPart          // the seal, who sits on the plug in front of her board
{
    ClickButton openBtn0; SceneObject getobj; Anim an0, aniSeal;

    protected override void Init() =>
        Use(0, openBtn0, Ball, [.. Learn(2), Sound("ball.bounce", .5, 1, 1.5), Sound("seal", 1.8), Play(an0, Take(Plug, getobj), Hide(getobj))])
            .Else(Sound("seal"), Replay(aniSeal));
}

sealed class Dovra_20_3 : RoomPart          // the hippo's mouth: a slider on her tongue, a star between her teeth
{
    ClickButton getMc0, openBtn0; SceneObject slider; GetStarsButtonV2 starBtn; Anim an0, aniNose;

    protected override void Init()
    {
        Shown(If(() => !Did(0), Do(0)));
        Step(0, Learn(3));
        Pick(1, getMc0, slider, OtherSlider);
        Use(2, openBtn0, Brush, Sound("brush", .2, .7, 1.2), Sound("shine", 1.8), Play(an0, Enable(starBtn))).Else(Refuse(), Sound("hippo"), Replay(aniNose));
    }
}

sealed class Dovra_20_4 : RoomPart          // the keeper's cupboard: which animal eats what?
{
    static readonly int[] endArr = [3, 1, 5, 7];        // otter: crab; pelican: fish; seal: ice cream; hippo: melon

    ClickButton[] btns; ClickButton getMc0; SceneObject res0, res1, brush; Anim anDoor;

    protected override void Init()
    {
        Win(0, Wheels(btns, endArr, clue: "Dovra_20_GameInfo4").Quiet(),
            Sound("cupboard.open"), Show(res1), Play(anDoor, Hide(res0), Hide(btns), Enable(getMc0)));
        Pick(1, getMc0, brush, Brush);
    }
}

sealed class Dovra_20_5 : RoomPart          // a mossy stone on the shore
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject remote; Anim an0, an1, aniMoss;

    protected override void Init()
    {
        Use(0, openBtn0, Brush, Sound("brush", .2, .7, 1.2), Play(an0, Enable(openBtn1))).Else(Refuse(), Sound("leaves"), Replay(aniMoss));
        Press(1, openBtn1, Sound("sarn_20shitoudong"), Sound("stone.slide", .2), Play(an1, Enable(getMc0)));
        Pick(2, getMc0, remote, Remote);
    }
}

sealed class Dovra_20_6 : RoomPart          // the keeper's piano
{
    static readonly int[] chords = [0, 2, 4, 3, 5, 7, 1, 4, 6, 0, 2, 5, 1, 3, 5, 2, 4, 6];      // three keys for each lamp

    ClickButton openBtn0, getMc0; SceneObject res0, res1, slider; Anim an0, aniSong, anLid; Lev20MusicGame game;

    protected override void Init()
    {
        MusicRests();
        game = new(this, chords);
        Use(0, openBtn0, Plug, Sound("lock.click", .7), Sound("power.up", .9), Play(an0, Ready(game)));
        Host(1, game, Do<Dovra_20>(SongPlayed), Sound("pond.song"), Play(aniSong, Sound("box.open"), Show(res1), Play(anLid, Hide(res0), Enable(getMc0))));
        Pick(2, getMc0, slider, Slider);
    }
}

sealed class Dovra_20_tool_0 : RoomPart     // the fountain's remote control
{
    ClickButton openBtn0; SceneObject[] gaps; Anim an0; Lev20MatchGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Slider, Sound("lock.click", .5, .9), Hide(gaps), Ready(game));
        Host(game, UseUp(Remote), Sound("sarn_20gaokeji"), Play(an0, Close(), Do<Dovra_20>(FountainOff)));
    }
}
