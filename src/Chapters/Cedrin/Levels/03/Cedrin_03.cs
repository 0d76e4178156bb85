// Level 03: the mermaid sang all night, so the tired fish have locked away her voice.
// A pearl in a conch gives it back, and her first lullaby carries the player up in a bubble.

using System.Numerics;
using static Cedrin_03;

sealed class Cedrin_03 : RoomPart           // a sunken garden with the mermaid's clam in the middle
{
    public const int ChestKey = 0, Hook = 1, ShellBell = 2, Pillow = 3, Pearl = 4, Conch = 5, Discs = 6;
    public static readonly ItemPiece RaysDisc = new(Discs, 2);

    static readonly ToolItem[] Items = Table(
        Row(ChestKey), Row(Hook), Row(ShellBell), Row(Pillow), Row(Pearl), Row(Conch, window: "tool_0"), Row(Discs, pieces: 2), Row(Discs, pieces: 2));

    public static readonly int[] lullaby = [3, 0, 4, 2, 1];     // shells: 0 nautilus, 1 turret, 2 fan, 3 heart, 4 sand dollar
    public static readonly int[] onString = [1, 3, 0, 2, 4];    // how far down each shell hangs. To learn the song, the player must watch the shrimp

    public const int VoiceReturned = 5;
    const int StarSnore = 3;                // the puffer fish's third bubble brings the star

    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, aniStar, animator2, animator3; GetStarsButtonV2 star;
    int count;

    protected override void Init()
    {
        Music("tnf_meirenyuBGM");
        Loop("underwater.loop", volume: .4);
        Press(0, OpenBtn0, Sound("leaves"), Play(anim0, Enable(Goto[2])));
        On(OpenBtn1, Sound("puffer.snore"), Call(() => count++), If(() => count == StarSnore, Do(1)).Else(Replay(anim1)));
        Step(1, Hide(OpenBtn1), Sound("appear", 2.4), Meanwhile(Play(aniStar, Enable(star))));
        Start(If(StarIsTaken, Hide(OpenBtn1)));
        Step(VoiceReturned,
            Sound("clam.open", .4), Sound("mermaid.song", 2.2),
            Play(animator2, Sound("bubbles", .2, 1.2, 2.4), Sound("whoosh.magic", 2.6), Play(animator3, EndLevel())));
    }
}

sealed class Cedrin_03_0 : RoomPart         // a sunken chest
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniLocked;

    protected override void Init()
    {
        Use(0, OpenBtn0, ChestKey, Sound("key.turn", .5), Sound("box.open", 1.1), Play(anim0, Enable(GetMc0, GetMc1)))
            .Else(Sound("wood.tap"), Replay(aniLocked));
        Pick(1, GetMc0, mc0, Conch);
        Pick(2, GetMc1, mc1, Discs);
    }
}

sealed class Cedrin_03_1 : RoomPart         // a cupboard of coral: five shells ring it open
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Pillow, Sound("cloth"));
    }
}

sealed class Cedrin_03_1_0 : RoomPart       // the bells of the cupboard, and a shrimp who strikes the one that the player presses
{
    static readonly Vector2 besideBell = new(-94, -52);
    const double HopSeconds = .15;

    ClickButton OpenBtn0; ClickButton[] allButtonArr; SceneObject shrimp; SceneObject[] shows; Anim[] allButtonGame; Anim anim0, aniGap, aniStrike;

    protected override void Init()
    {
        Use(1, OpenBtn0, ShellBell, Sound("shellbell0", .8), Play(anim0, Hide(anim0), Show(allButtonArr[0]))).Else(Sound("glass.tap"), Replay(aniGap));
        var bells = Keys(allButtonArr, shows, lullaby, clue: "Cedrin_03_GameInfo0", sound: null)
            .Opens(allButtonGame).AtOnce().Wrong("tnf_cuowubeike").MayBeGuessed();
        Win(0, bells, Sound("lullaby"), After(1.8));
        foreach (var (i, bell) in allButtonArr.Index())
        {
            bell.clickSnd = $"shellbell{i}";
            On(bell, Call(() => shrimp.MoveTo(bell.Home + besideBell, HopSeconds)), Replay(aniStrike));
        }
        Unsaved(shrimp);
    }
}

sealed class Cedrin_03_1_1 : RoomPart       // a flap on the side of the cupboard: its ring is out of reach for fingers, and a starfish hugs the key inside
{
    ClickButton OpenBtn0, starfish, GetMc0; SceneObject mc0; Anim anim0, aniRing, aniLetsGo;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hook, Sound("metal.drop", .6), Sound("box.open", 1.3), Play(anim0, Enable(starfish))).Else(Sound("iron.knock"), Replay(aniRing));
        Press(2, starfish, Sound("starfish.lets.go"), Play(aniLetsGo, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, ChestKey);
    }
}

sealed class Cedrin_03_2 : RoomPart         // the niche behind the seaweed: a shrimp plays the song on a string of shells
{
    const double FirstStrike = .6, Beat = 1.5;              // of the shrimp who hops along the string

    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim aniSong;

    Wait? strike;

    protected override void Init()
    {
        Shown(Clue("Cedrin_03_GameInfo0"));
        Grown(Call(() => aniSong.Time = 0), Call(() => Hear(0, FirstStrike)));
        Hidden(Call(() => strike?.Stop()));
        Pick(0, GetMc0, Mc0, ShellBell);
        Pick(1, GetMc1, Mc1, Hook);
    }

    /// <summary>Rings the shells that the shrimp strikes, round after round, until the player leaves.</summary>
    void Hear(int note, double seconds) => strike = Clock.instance.After(this, seconds, () =>
    {
        PlayNewSound($"shellbell{lullaby[note]}");
        if (note < lullaby.Length - 1) Hear(note + 1, Beat);
        else Hear(0, aniSong.Seconds - Beat * note);
    });
}

sealed class Cedrin_03_3 : RoomPart         // a stone tablet between two columns, with the pearl behind it
{
    ClickButton GetMc0; SceneObject Mc0; Anim animator;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("stone.door"), Play(animator, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Pearl);
    }
}

sealed class Cedrin_03_3_0 : RoomPart       // the discs of the tablet: a sea serpent in three pieces
{
    static readonly int[] startPlaces = [5, 14, 3];         // of sixteen positions

    ClickButton OpenBtn0; ClickButton[] rotateObjs; Anim aniPut, aniGaps; DragToRotateTheDisc game;

    protected override void Init()
    {
        game = new(this, startPlaces);
        Use(0, OpenBtn0, Discs, Sound("stone.press", .5, 1), Play(aniPut, Hide(aniPut), Show(rotateObjs[0], rotateObjs[1]), Ready(game)))
            .Else(Sound("stone.press"), Replay(aniGaps));
        Host(1, game);
    }
}

sealed class Cedrin_03_4 : RoomPart         // a small ray who can't sleep, with a stone disc under his fin
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniFlop;

    protected override void Init() =>
        Use(0, OpenBtn0, Pillow, Sound("cloth", .6), Sound("ray.yawn", 1.3), Play(anim0, Take(RaysDisc, mc0), Hide(mc0)))
            .Else(Sound("tnf_songhudie"), Replay(aniFlop));
}

sealed class Cedrin_03_tool_0 : RoomPart    // the conch, with a hollow for a pearl
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Pearl, UseUp(Conch), Sound("glass.tap", .9), Sound("lullaby", 1.1), Play(anim0, Open<Cedrin_03>(), Do<Cedrin_03>(VoiceReturned)))
            .Else(Sound("glass.tap"), Replay(aniHollow));
}
