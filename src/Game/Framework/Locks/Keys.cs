namespace Latchlight;

/// <summary>Keys that fill a display one after the other. The full display is judged: a wrong one is cleared.</summary>
public sealed partial class Keys : Lock
{
    const double FlashSeconds = .2, BlinkSeconds = .4;

    readonly ClickButton[] keys;
    readonly SceneObject[] shows;
    readonly Func<BaseButton?> trying; // what has it judged, if it is not judged when it is full
    readonly string? keySound;
    int entered;
    int begun; // where only the last ones count: keys since one was called wrong
    bool isTried; // and stays so while a right code waits for its clue
    Wait? judging;

    internal Keys(RoomPart part, ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue, string? sound)
        : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.keys, this.shows, keySound) = (keys, shows, sound);
        trying = () => part.Presses.FirstOrDefault(press => press.Row.Flattened().Any(effect => effect is Effects.Try { Code: var code } && code == this)).Button;
        NeedSigns(shows, answer.Max() + 1);
        lights = [.. keys.Select(key => key is ClickButtonLight ? null : key.Find("light"))];
        foreach (var (key, button) in keys.Index())
        {
            if (sound != null) button.clickSnd = "none";
            button.onDown += () => Press(key);
        }
    }

    /// <summary>Something was entered.</summary>
    public bool IsBegun => entered > 0;
    public bool IsFull => entered == Answer.Length;
    public bool IsDown(int key) => Now.Contains(key);
    bool IsBeginning => Answer.AsSpan().StartsWith(Now.AsSpan(0, entered));

    protected override bool HasFanfare => false;

    /// <summary>Keys with notes play their tune.</summary>
    protected override string SoundOf(int place) => keys[Answer[place]].clickSnd is { } own and not ("" or "none") ? own : base.SoundOf(place);

    protected override bool IsEntered => isTried || trying() == null;

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        int[] chosen = isTried && !mayDrop ? [] : Now[..entered]; // one that waits for its clue goes with the next key
        int[] left = mayDrop || countsOnce ? [.. answer.Except(chosen)] : answer[chosen.Length..];
        if ((mayDrop || countsOnce) && !Fits([.. chosen, .. left], answer))
        {
            foreach (int key in mayDrop ? chosen : left.Take(answer.Length - chosen.Length)) yield return keys[key]; // taken back, or filled up and cleared
            left = answer;
        }
        else if (!mayDrop && !isTried && !answer.Take(entered).SequenceEqual(chosen)) // a wrong beginning goes when it is judged
        {
            var others = countsOnce ? Enumerable.Range(0, keys.Length).Except(chosen) : Enumerable.Repeat(chosen[0], answer.Length);
            foreach (int key in others.Take(left.Length)) yield return keys[key];
            if (trying() is { } judge) yield return judge;
            yield return new(keys[answer[0]]) { When = () => !IsBegun };
            left = answer[1..];
        }
        foreach (int key in left) yield return keys[key];
        if (trying() is { } button) yield return button;
    }

    internal override void Begin()
    {
        foreach (var light in lights) light?.Active = false;
        base.Begin();
    }

    protected override void BeginAnew() => TakeBack(entered);

    void Press(int key)
    {
        if (!isAwake()) return;
        if (isTried && !(mayDrop && IsDown(key))) TakeBack(entered); // the player thinks of another code
        if (!IsOver && IsFull || countsOnce && !mayDrop && (IsOver || IsDown(key))) return; // a full one is being judged, an open one stays as it is
        Play(keySound);
        if (lights[key] is { } light && !burns) Flash(light, keys[key]);
        if (IsOver) return;
        if (mayDrop && IsDown(key)) Drop(Array.IndexOf(Now, key));
        else Enter(key);
    }

    /// <summary>A key is lit for a moment, and as long as it is held.</summary>
    static void Flash(SceneObject light, ClickButton key)
    {
        light.StopTweens();
        (light.Active, light.Alpha) = (true, 0);
        light.FadeTo(1, FlashSeconds).Then(() => Clock.instance.When(light, () => Finger.instance.Held != key,
            () => light.FadeTo(0, FlashSeconds).Then(() => light.Active = false)));
    }

    void Enter(int key)
    {
        if (onlyLast) Listen(key);
        Now[entered++] = key;
        while (onlyLast && !IsBeginning) Drop(0);
        Draw();
        if (!IsFull && !(atOnce && key != Answer[entered - 1]) || trying() != null) return;
        if (patience > 0) judging = After(patience, JudgeEntry);
        else JudgeEntry();
    }

    /// <summary>Whoever has heard that a key was wrong begins anew: his first one is not called wrong, too, because of those before it.</summary>
    void Listen(int key)
    {
        begun = Math.Min(begun, entered);
        bool isNext = key == Answer[begun];
        if (!isNext && key != Answer[entered])
        {
            Play(wrongSound);
            Refused?.Invoke();
        }
        begun = isNext ? begun + 1 : 0;
    }

    void Drop(int at)
    {
        isTried = false;
        Now.AsSpan(at + 1).CopyTo(Now.AsSpan(at));
        Now[^1] = -1;
        Draw();
    }

    /// <summary>Until it is judged, also a full entry can be mended.</summary>
    void TakeBack(int count)
    {
        if (IsOver) return;
        judging?.Stop();
        isTried = false;
        for (; count > 0 && entered > 0; count--) Now[--entered] = -1;
        Draw();
    }

    /// <summary>If it knows several codes, it is empty for the next, and after the last. What burns shows the right ones until then.</summary>
    protected override void Retire()
    {
        if (KnowsOthers) Clear();
        else if (burns) foreach (var light in lights) light?.Active = false;
    }

    protected override void ShowRight()
    {
        Answer.CopyTo(Now, 0); // whatever their order was
        Draw();
    }

    internal void JudgeEntry()
    {
        int opened = Opened;
        isTried = true;
        Judge();
        if (WaitsForClue) return;
        isTried = false;
        if (Opened > opened || IsOver) return;
        CallWrong();
    }

    void CallWrong()
    {
        Play(wrongSound);
        Turn(end => ShowWrong(() =>
        {
            end();
            Clear();
            Refused?.Invoke();
        }));
    }

    void Clear()
    {
        Array.Fill(Now, -1);
        Draw();
    }

    void ShowWrong(Action end)
    {
        if (wrong != null)
        {
            QVPlayAn.RepeatPlayAn(wrong, end);
            return;
        }
        // What was entered blinks once, then fades away.
        foreach (var show in shows) show.FadeTo(0, BlinkSeconds).Then(() => show.FadeTo(1, BlinkSeconds).Then(() => show.FadeTo(0, FlashSeconds)));
        After(2 * (shows.Length > 0 ? BlinkSeconds : 0) + FlashSeconds, () =>
        {
            foreach (var show in shows)
            {
                show.StopTweens();
                show.Alpha = 1;
            }
            end();
        });
    }

    protected override void Draw()
    {
        entered = Now.Count(key => key >= 0);
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
        Changed?.Invoke();
    }
}
