namespace Latchlight;

/// <summary>Plays the music, and sounds by their name.</summary>
public sealed class AudioManager : DDOLSingleton<AudioManager>
{
    const double LongestEffect = 60;
    const int TunesOfChapter = 3;

    readonly List<Sound> sounds = [];
    Sound? bgm;

    public bool isMusicOn { get; private set; }
    public bool isSndOn { get; private set; }

    /// <summary>The music that was asked for last.</summary>
    public string Tune { get; private set; } = "";

    /// <summary>The current chapter. Empty at the title and while the player chooses a chapter.</summary>
    static string Chapter => LevelChanger.instance.Current is null or MainMenu or SelectChapterScene ? "" : OneGameInfoControl.instance.curRoom;

    /// <summary>The title has a tune of its own. Each chapter has three that take turns from level to level: "BGM@Dovra", "BGM@Dovra2", "BGM@Dovra3".
    /// "End@Dovra" closes the chapter.</summary>
    static string UsualTune
    {
        get
        {
            if (LevelChanger.instance.Current is EndScene) return $"End@{Chapter}";
            int turn = QVData.instance.curLevel % TunesOfChapter;
            return Chapter == "" ? "BGM" : $"BGM@{Chapter}{(turn > 0 ? turn + 1 : "")}";
        }
    }

    public AudioManager() => QVData.instance.Switched += init;

    /// <summary>Turns sounds and music on or off, as the player wants it.</summary>
    public void init()
    {
        updateSnd();
        updateMusic();
    }

    /// <summary>Prepares a sound without playing it.</summary>
    public Sound NewSound(string soundName, bool loop, Action<Sound>? callback, bool needRegister)
    {
        var source = SoundMixer.instance.Open(soundName, Chapter);
        if (source != null) source.Loop = loop;
        var sound = new Sound(soundName, source, callback) { loop = loop };
        sound.Mute(!isSndOn);
        if (!needRegister) return sound;
        // Effects don't report their end, but by now they are over. A song may be longer, or wait for the player.
        sounds.RemoveAll(old => !old.IsAwaited && !old.loop && Clock.instance.Now - old.Started > LongestEffect && (!old.IsTune || old.finished));
        sounds.Add(sound);
        if (callback != null) Clock.instance.When(this, () => sound.finished, () => End(sound));
        return sound;
    }

    public Sound PlayNewSound(string soundName, bool loop = false, Action<Sound>? callback = null)
    {
        var sound = NewSound(soundName, loop, callback, true);
        sound.PlayOrPause(true);
        return sound;
    }

    /// <summary>Ends the first sound of this name that is still unfinished.</summary>
    public void StopSound(string soundName)
    {
        if (sounds.Find(sound => sound.sndname == soundName && !sound.finished) is { } sound) End(sound);
    }

    /// <summary>Ends all loops and songs, because the next place has music of its own.</summary>
    public void StopLoops()
    {
        foreach (var sound in sounds.FindAll(sound => sound.loop || sound.IsTune))
        {
            if (sound.IsTune) sound.FadeOut();
            End(sound);
        }
    }

    void End(Sound sound)
    {
        sounds.Remove(sound);
        sound.Finish();
    }

    // ---- the switches

    public void updateSnd()
    {
        isSndOn = QVData.instance.isSoundOn;
        foreach (var sound in sounds) sound.Mute(!isSndOn);
    }

    public void updateMusic()
    {
        isMusicOn = QVData.instance.isBgMusicOn;
        bgm ??= Music(UsualTune);
        if (bgm.playing != isMusicOn) bgm.PlayOrPause(isMusicOn);
    }

    // ---- music

    Sound Music(string name)
    {
        Tune = name;
        var music = NewSound(name, true, null, false);
        music.StayBehind();
        music.Mute(false);
        return music;
    }

    /// <summary>Replaces the background music.</summary>
    public void ChangeBgm(string bgmName)
    {
        bgm?.FadeOut();
        bgm = Music(bgmName);
        if (isMusicOn) bgm.PlayOrPause(true);
    }

    /// <summary>Returns to the usual music of the chapter or the title, unless it is already playing.</summary>
    public void ResetBGM()
    {
        if (Tune != UsualTune) ChangeBgm(UsualTune);
    }

    // ---- sounds that the whole game uses

    public void PlayPickUp() => Play("pickUp");
    public void PlayClick() => Play("Click");
    public void PlayUIClick() => Play("uiclick");
    public void PlayLocked() => Play("sarn_menbudong");
    public void PlayHint() => Play("hintsSound");
    public void PlayUseItem()
    {
        StopSound("Click");     // the same press has already clicked
        Play("useItem");
    }

    public void PlayGameWin() => Play("gameWin");
    public void PlayLevelWon() => Play("levelWon");

    /// <summary>Plays a sound. If two items are taken together, theirs plays only once. Otherwise it would just be louder.</summary>
    public void Play(string name)
    {
        if (!sounds.Exists(sound => sound.sndname == name && sound.Started == Clock.instance.Now)) PlayNewSound(name);
    }
}
