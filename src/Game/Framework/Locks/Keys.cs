namespace Latchlight;

/// <summary>Keys that fill a display one after the other. The lock judges the full display, and clears it if it is wrong.</summary>
public sealed partial class Keys : Lock
{
    const double FlashSeconds = .2, BlinkSeconds = .4, LookSeconds = .5;

    readonly ClickButton[] keys;
    readonly SceneObject[] shows;
    readonly Func<BaseButton?> judgeButton; // the button that has the entry judged; null if the lock judges a full display by itself
    readonly string? keySound;
    int entered;
    int begun; // with OnlyLast: how many right keys the player has entered since the last wrong one
    bool isTried; // stays true while a right code waits for its clue
    Wait? judging; // until the lock judges a full display by itself
    double enteredAt; // when the player pressed the last key

    internal Keys(RoomPart part, ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue, string? sound)
        : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.keys, this.shows, keySound) = (keys, shows, sound);
        judgeButton = () => part.Presses.FirstOrDefault(press => press.Row.Flattened().Any(effect => effect is Effects.Try { Code: var code } && code == this))?.Button;
        NeedSigns(shows, answer.Max() + 1);
        lights = [.. keys.Select(key => key is ClickButtonLight ? null : key.Find("light"))];
        foreach (var (key, button) in keys.Index())
        {
            if (sound != null) button.clickSnd = "none";
            button.onDown += () => Press(key);
        }
    }

    /// <summary>True if the player has entered something.</summary>
    public bool IsBegun => entered > 0;
    public bool IsFull => entered == Answer.Length;
    public bool IsDown(int key) => Now.Contains(key);
    bool IsBeginning => Answer.AsSpan().StartsWith(Now.AsSpan(0, entered));

    protected override bool HasFanfare => hasFanfare;

    /// <summary>Keys that sound like notes play the tune of the answer.</summary>
    protected override string SoundOf(int place) => keys[Answer[place]].clickSnd is { } own and not ("" or "none") ? own : keySound ?? base.SoundOf(place);

    protected override bool IsEntered => isTried || judgeButton() == null;

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        int[] chosen = isTried && !mayDrop ? [] : Now[..entered]; // the next key clears a code that waits for its clue
        int[] left = countsOnce ? [.. answer.Except(chosen)] : answer[chosen.Length..];
        if (countsOnce && !Fits([.. chosen, .. left], answer))
        {
            foreach (int key in mayDrop ? chosen : left.Take(answer.Length - chosen.Length)) yield return keys[key]; // takes the wrong keys back, or fills the display so that it is cleared
            left = answer;
        }
        else if (!mayDrop && !isTried && !answer.Take(entered).SequenceEqual(chosen)) // a wrong beginning is cleared only when the entry is judged
        {
            var others = countsOnce ? Enumerable.Range(0, keys.Length).Except(chosen) : Enumerable.Repeat(chosen[0], answer.Length);
            foreach (int key in others.Take(left.Length)) yield return keys[key];
            if (judgeButton() is { } judge) yield return judge;
            yield return new(keys[answer[0]]) { When = () => !IsBegun };
            left = answer[1..];
        }
        foreach (int key in left) yield return keys[key];
        if (judgeButton() is { } button) yield return button;
    }

    internal override void Begin()
    {
        foreach (var light in lights) light?.Active = false;
        base.Begin();
    }

    protected override void BeginAnew() => TakeBack(entered);

    /// <summary>If the player leaves before a full display is judged, a wrong entry is cleared without a sound. Otherwise the next view would have to wait for something that happens in this one.</summary>
    internal override void Hidden()
    {
        if (judging != null && IsFull && !IsOver)
        {
            judging.Stop();
            if (WaitsForClue) JudgeEntry();
            else
            {
                judging = null;
                Clear();
                Refused?.Invoke();
            }
        }
        base.Hidden();
    }

    void Press(int key)
    {
        if (!isAwake()) return;
        bool isBack = mayDrop && IsDown(key);
        if (isTried && !isBack) TakeBack(entered); // the player tries another code
        bool staysDown = countsOnce && !mayDrop && (IsDown(key) || IsOver);
        if (staysDown) return;
        if (IsBeingJudged)
        {
            if (judging != null) HurryFor(key);
            return;
        }
        Play(keySound);
        if (lights[key] is { } light && !burns) Flash(light, keys[key]);
        if (IsOver) return;
        if (IsFull) Deny(wrongSound); // one key too many
        else if (isBack) Drop(Array.IndexOf(Now, key));
        else Enter(key);
    }

    /// <summary>The player doesn't wait for the judgement. It comes at once, and the key begins the next entry as soon as the wrong one is cleared.</summary>
    void HurryFor(int key)
    {
        judging!.Stop();
        JudgeEntry();
        if (!IsOver) Finger.instance.Tap(keys[key].Middle);
    }

    /// <summary>True if the entry is full and further keys don't belong to it. They are wrong instead if each key is judged at once and a button ends the entry.</summary>
    bool IsBeingJudged => IsFull && !IsOver && !(atOnce && judgeButton() != null);

    /// <summary>Lights a key for a moment, and for as long as the player holds it.</summary>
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
        enteredAt = Clock.instance.Now;
        while (onlyLast && !IsBeginning) Drop(0);
        Draw();
        bool isWrong = atOnce && key != Answer[entered - 1];
        if (!isWrong && (!IsFull || judgeButton() != null)) return;
        if (patience > 0 && IsOpening) Turn(end => After(patience, end), isQuick: true);     // the right entry counts even if the player leaves at once
        else if (patience > 0) judging = After(patience, JudgeEntry);
        else JudgeEntry();
    }

    /// <summary>Plays the wrong sound for a wrong key. Players who hear it start over, so a key that begins the answer again counts as right.</summary>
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

    /// <summary>Takes back the last signs. The player can correct a complete entry until the lock judges it.</summary>
    void TakeBack(int count)
    {
        if (IsOver) return;
        judging?.Stop();
        isTried = false;
        for (; count > 0 && entered > 0; count--) Now[--entered] = -1;
        Draw();
    }

    /// <summary>Clears the display if the lock has several answers. Otherwise turns off the lights that showed the right keys.</summary>
    protected override void Retire()
    {
        if (KnowsOthers) Clear();
        else if (burns) foreach (var light in lights) light?.Active = false;
    }

    protected override void ShowRight()
    {
        if (Now.Reverse().SequenceEqual(Answer)) return; // the entry counts either way, and shouldn't turn round before the player's eyes
        Answer.CopyTo(Now, 0); // the player may have entered it in another order
        Draw();
    }

    internal void JudgeEntry()
    {
        int opened = Opened;
        (judging, isTried) = (null, true);
        Judge();
        if (WaitsForClue) return;
        isTried = false;
        if (Opened > opened || IsOver) return;
        CallWrong(wrongSound);
    }

    void CallWrong(string? sound) => Turn(end => WhenSeen(() =>
    {
        Play(sound);
        ShowWrong(() =>
        {
            end();
            Clear();
            Refused?.Invoke();
        });
    }));

    /// <summary>Without a display, the player sees the entry only on the keys. The last one finishes its movement and stays for a moment, before all of them return.</summary>
    void WhenSeen(Action then)
    {
        if (shows.Length > 0 || wrong != null) then();
        else Clock.instance.When(Life, () => Clock.instance.Now >= enteredAt + LookSeconds && !clips.Any(clip => clip.IsPlaying), then);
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
        if (shows.Length == 0)
        {
            end();
            return;
        }
        BlinkAway(shows, BlinkSeconds, end);
    }

    protected override void Draw()
    {
        entered = Now.Count(key => key >= 0);
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
        Changed?.Invoke();
    }
}
