using System.Numerics;

namespace Latchlight;

// What the player sees and hears of a lock of keys: the keys that are down, the signs in the display, and that an entry is wrong.
public partial class Keys
{
    const double FlashSeconds = .2, BlinkSeconds = .4, LookSeconds = .5;

    readonly SceneObject[] shows;
    readonly string? keySound;
    SceneObject?[] lights;
    bool leavesLightsOn, hasFanfare;
    Anim[] clips = []; // one for each key, see Opens
    Anim? wrong;
    string? wrongSound = "yek_MiMaCuoWu2";
    double changedAt; // when the display last changed

    // ---- its options. A level can add its own with Changed, as some of these do

    /// <summary>Raised when other keys are down than before, and when the lock is drawn for the first time.</summary>
    public event Action? Changed;

    /// <summary>The objects that flash with the keys, if they aren't the keys' own groups "light".</summary>
    public Keys Lights(SceneObject[] lights) => this.Set(() => this.lights = lights);

    /// <summary>The sound of a wrong entry.</summary>
    public Keys Wrong(string? sound) => this.Set(() => wrongSound = sound);

    /// <summary>The clip for a wrong entry. Without it, the signs blink.
    /// If its drawing says when it has done its work (<c>done</c>), the player can go on from then.</summary>
    public Keys Wrong(Anim clip, string? sound = null) => Wrong(sound ?? wrongSound).Set(() => wrong = clip);

    /// <summary>Plays the fanfare as soon as the code is right, like other locks. A keypad usually leaves that to the sound of what it opens.</summary>
    public Keys Fanfare() => this.Set(() => hasFanfare = true);

    /// <summary>A pressed key sinks by this much. It stays down until the code is judged, and counts only once.</summary>
    public Keys Sink(float depth) => this.Set(() =>
    {
        const double Seconds = .2;
        countsOnce = true;
        Changed += () =>
        {
            foreach (var (key, button) in keys.Index()) button.MoveTo(button.Home + new Vector2(0, IsDown(key) ? depth : 0), Seconds);
        };
    });

    /// <summary>A clip for each key. A pressed key stays open until the code is judged.</summary>
    /// <param name="once">Each key counts only once. Use false for a drum, which counts every beat.</param>
    public Keys Opens(Anim[] clips, bool once = true) => this.Set(() =>
    {
        (this.clips, countsOnce) = (clips, once);
        Changed += () =>
        {
            foreach (var (key, clip) in clips.Index())
                if (IsDown(key) ? clip is { Speed: < 0 } or { Time: < 1, Speed: 0 } : clip.Time > 0) clip.Play(speed: IsDown(key) ? 1 : -1);
        };
    });

    /// <summary>The light of a key stays on while the key is in the entry, instead of only flashing.</summary>
    void LeaveLightsOn()
    {
        leavesLightsOn = true;
        Changed += () =>
        {
            foreach (var (key, light) in lights.Index()) light?.Visible = IsDown(key);
        };
    }

    // ----

    internal override void Begin()
    {
        TurnLightsOff();
        base.Begin();
    }

    protected override void Draw()
    {
        changedAt = Clock.instance.Now;
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
        Changed?.Invoke();
    }

    /// <summary>Lets the player hear and see that a key was pressed.</summary>
    void AnswerPress(int key)
    {
        Play(keySound);
        if (lights[key] is { } light && !leavesLightsOn) Flash(light, keys[key]);
    }

    /// <summary>Lights a key for a moment, and for as long as the player holds it.</summary>
    static void Flash(SceneObject light, ClickButton key)
    {
        light.StopTweens();
        (light.Visible, light.Alpha) = (true, 0);
        light.FadeTo(1, FlashSeconds).Then(() => Clock.instance.When(light, () => Finger.instance.Held != key,
            () => light.FadeTo(0, FlashSeconds).Then(() => light.Visible = false)));
    }

    void TurnLightsOff()
    {
        foreach (var light in lights) light?.Visible = false;
    }

    /// <summary>Shows that the entry is wrong.</summary>
    void ShowWrong(string? sound, Action end) => WhenSeen(() =>
    {
        Play(sound);
        if (wrong != null)
        {
            wrong.Flash();
            Clock.instance.When(wrong, () => !wrong.IsPlaying || wrong.Time >= wrong.Done, end);
        }
        else if (shows.Length > 0) BlinkAway(shows, BlinkSeconds, end);
        else end();
    });

    /// <summary>Without a display, the player sees the entry only on the keys. The last one stays down for a moment before all of them return.</summary>
    void WhenSeen(Action then)
    {
        if (shows.Length > 0 || wrong != null) then();
        else Clock.instance.When(Life, () => Clock.instance.Now >= changedAt + LookSeconds && !clips.Any(clip => clip.IsPlaying), then);
    }

    protected override bool HasFanfare => hasFanfare;

    /// <summary>Keys that sound like notes play the tune of the answer.</summary>
    protected override string SoundOf(int place) => keys[Answer[place]].clickSnd is { } own and not ("" or "none") ? own : keySound ?? base.SoundOf(place);

    protected override void ShowRight(int[] answer)
    {
        if (Now.Reverse().SequenceEqual(answer)) return; // the entry counts either way, and shouldn't turn round before the player's eyes
        answer.CopyTo(Now, 0); // the player may have entered it in another order
        Draw();
    }

    /// <summary>Clears the display if the lock has several answers. Otherwise turns off the lights that showed the right keys.</summary>
    protected override void Retire()
    {
        if (KnowsOthers) Clear();
        else if (leavesLightsOn) TurnLightsOff();
    }
}
