namespace Latchlight;

/// <summary>Plays sounds by name, and the music.</summary>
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

    /// <summary>The title and the strip of chapters belong to none.</summary>
    static string Chapter => LevelChanger.instance.Current is null or MainMenu or SelectChapterScene ? "" : OneGameInfoControl.instance.curRoom;

    /// <summary>The title has a tune of its own. Those of a chapter take turns from level to level: "BGM@Dovra", "BGM@Dovra2", "BGM@Dovra3"; "End@Dovra" closes it.</summary>
    static string UsualTune
    {
        get
        {
            if (LevelChanger.instance.Current is EndScene) return $"End@{Chapter}";
            int turn = QVData.instance.curLevel % TunesOfChapter;
            return Chapter == "" ? "BGM" : $"BGM@{Chapter}{(turn > 0 ? turn + 1 : "")}";
        }
    }

    public void init()
    {
        updateSnd();
        updateMusic();
    }

    /// <summary>A sound that does not play yet.</summary>
    public Sound NewSound(string soundName, bool loop, Action<Sound>? callback, bool needRegister)
    {
        var source = SoundMixer.instance.Open(soundName, Chapter);
        if (source != null) source.Loop = loop;
        var sound = new Sound(soundName, source, callback) { loop = loop };
        sound.Mute(!isSndOn);
        if (!needRegister) return sound;
        // Nobody says when an effect has ended; by now these have. A song may be longer, or wait for the player.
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

    /// <summary>Ends the sound of this name that was started first.</summary>
    public void StopSound(string soundName)
    {
        if (sounds.Find(sound => sound.sndname == soundName && !sound.finished) is { } sound) End(sound);
    }

    /// <summary>Ends what would be heard on and on, and songs: the next place has music of its own.</summary>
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

    /// <summary>Other music behind all else.</summary>
    public void ChangeBgm(string bgmName, float volume)
    {
        bgm?.FadeOut();
        bgm = Music(bgmName);
        if (!isMusicOn) return;
        bgm.PlayOrPause(true);
        bgm.setVolume(volume);
    }

    /// <summary>The usual music of the chapter, or of the title, unless it plays already.</summary>
    public void ResetBGM()
    {
        if (Tune != UsualTune) ChangeBgm(UsualTune, 1);
    }

    // ---- what the whole game uses

    public void PlayPickUp() => Play("pickUp");
    public void PlayClick() => Play("Click");
    public void PlayUIClick() => Play("uiclick");
    public void PlayLocked() => Play("sarn_menbudong");
    public void PlayHint() => Play("hintsSound");
    public void PlayUseItem()
    {
        StopSound("Click");     // the click of the same press
        Play("useItem");
    }

    public void PlayGameWin() => Play("gameWin");
    public void PlayLevelWon() => Play("levelWon");

    /// <summary>What begins several times in the same moment, as two things taken together do, is heard once: it would only be louder.</summary>
    public void Play(string name)
    {
        if (!sounds.Exists(sound => sound.sndname == name && sound.Started == Clock.instance.Now)) PlayNewSound(name);
    }
}
