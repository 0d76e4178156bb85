namespace Latchlight;

/// <summary>Keys that fill a display one after the other. The lock judges the full display, and clears it if it is wrong.</summary>
/// <remarks>This file says what a press does to the entry, and when the entry is judged. Keys.Display.cs shows the entry, and that it is wrong.
/// Keys.Gestures.cs finds the presses that lead to an answer. Each has the options for its own part: <c>Keys(…).Sink(8).AtOnce()</c>.</remarks>
public sealed partial class Keys : Lock
{
    const int None = -1; // in places of the display that are still empty

    readonly ClickButton[] keys;
    readonly Func<BaseButton?> judgeButton; // the button that has the entry judged; null if the lock judges a full display by itself
    int left; // how many signs stood there when the player last left
    int begun; // with OnlyLast: how many right keys the player has entered since the last wrong one
    bool isTried; // stays true while a right code waits for its clue
    Wait? judging; // until the lock judges a full display by itself

    double patience;
    bool atOnce, onlyLast;
    bool countsOnce; // a key that is down doesn't count again
    bool mayDrop; // instead, a second press takes it back

    internal Keys(RoomPart part, ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue, string? sound)
        : base(part, [.. answer.Select(_ => None)], answer, clue)
    {
        (this.keys, this.shows, keySound) = (keys, shows, sound);
        judgeButton = () => part.Presses.Find(press => press.Row.Flattened().OfType<Effects.Try>().Any(judge => judge.Code == this))?.Button;
        NeedSigns(shows, answer.Max() + 1);
        lights = [.. keys.Select(key => key is ClickButtonLight ? null : key.Find("light"))];
        foreach (var (key, button) in keys.Index())
        {
            if (sound != null) button.clickSnd = "none";
            button.onDown += () => Press(key);
        }
    }

    // ---- options for the entry

    /// <summary>Raised when a wrong entry has been cleared, or a single key was wrong.</summary>
    public event Action? Refused;

    /// <summary>How long the player can still correct a full display.</summary>
    public Keys JudgeAfter(double seconds) => this.Set(() => patience = seconds);

    /// <summary>A wrong key is judged as soon as it is pressed, not only when the display is full.
    /// If a button has the entry judged, one key too many is wrong, too.</summary>
    public Keys AtOnce() => this.Set(() => atOnce = true);

    /// <summary>Only the last keys count, whatever the player pressed before them. Use it for locks that don't show the entry.</summary>
    public Keys OnlyLast() => this.Set(() => onlyLast = true);

    /// <summary>A second press on a key takes it back, wherever it is in the entry.</summary>
    public Keys MayDrop() => this.Set(() => (countsOnce, mayDrop) = (true, true));

    /// <summary>The player may press the keys in any order, each only once.
    /// Their lights stay on until the code is judged wrong or the lock has opened.</summary>
    public Keys AnyOrder() => LockOptions.AnyOrder(this).MayDrop().Set(LeaveLightsOn);

    /// <summary>Use it after <c>AnyOrder()</c>. Keys can't be taken back. They stay chosen until the code is judged.</summary>
    public Keys Stay() => this.Set(() => mayDrop = false);

    /// <summary>A button that takes back the last sign. It sounds like the keys.</summary>
    public Keys Back(ClickButton? button) => Bind(button, () => TakeBack(1));

    /// <summary>A button that clears the entry.</summary>
    /// <param name="blinks">The signs blink before they disappear.</param>
    /// <param name="buzzes">They blink, and the entry is called wrong.</param>
    public Keys Clear(ClickButton? button, bool blinks = false, bool buzzes = false) => Bind(button, () =>
    {
        if (!blinks && !buzzes) TakeBack(Entered);
        else if (IsBegun && !IsOver) Refuse(buzzes ? wrongSound : null);
    });

    /// <summary>Sets up a button that enters nothing.</summary>
    Keys Bind(ClickButton? button, Action pressed) => this.Set(() =>
    {
        button?.clickSnd ??= keySound;
        button?.onDown += pressed;
    });

    // ---- the entry

    int Entered => Now.Count(key => key != None);

    /// <summary>True if the player has entered something.</summary>
    public bool IsBegun => Entered > 0;
    public bool IsFull => Entered == Answer.Length;
    public bool IsDown(int key) => Now.Contains(key);

    void Press(int key)
    {
        if (!isAwake()) return;
        bool isBack = mayDrop && IsDown(key);
        if (isTried && !isBack) TakeBack(Entered); // the player tries another code
        if (judging != null)
        {
            HurryFor(key);
            return;
        }
        bool staysDown = countsOnce && !mayDrop && (IsDown(key) || IsOver);
        if (staysDown) return;
        bool isTooMany = IsFull && !IsOver && !isBack;
        if (isTooMany && !atOnce) return; // the full entry waits for the button that has it judged
        AnswerPress(key);
        if (IsOver) return;
        if (isTooMany) Refuse(wrongSound);
        else if (isBack) Drop(Array.IndexOf(Now, key));
        else Enter(key);
    }

    void Enter(int key)
    {
        if (onlyLast) Listen(key);
        left = Math.Min(left, Entered);
        Now[Entered] = key;
        while (onlyLast && !BeginsAnswer(0)) Drop(0);
        if ((atOnce || IsFull) && !countsOnce && !BeginsAnswer(0) && BeginsAnswer(left))
            for (; left > 0; left--) Drop(0); // the player comes back and enters the whole code
        Draw();
        bool isWrong = atOnce && Now[Entered - 1] != Answer[Entered - 1];
        if (isWrong || IsFull && judgeButton() == null) JudgeSoon();
    }

    /// <summary>True if the signs from this place on are the beginning of an answer.</summary>
    bool BeginsAnswer(int from) => Answers.Any(answer => answer.AsSpan().StartsWith(Now.AsSpan(from, Entered - from)));

    /// <summary>Plays the wrong sound for a wrong key. Players who hear it start over, so a key that begins the answer again counts as right.</summary>
    void Listen(int key)
    {
        begun = Math.Min(begun, Entered);
        bool isNext = key == Answer[begun];
        if (!isNext && key != Answer[Entered])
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
        Now[^1] = None;
        Draw();
    }

    /// <summary>Takes back the last signs. The player can correct a complete entry until the lock judges it.</summary>
    void TakeBack(int count)
    {
        if (IsOver) return;
        StopJudging();
        Now.AsSpan(Math.Max(0, Entered - count)).Fill(None);
        Draw();
    }

    void Clear()
    {
        Array.Fill(Now, None);
        Draw();
    }

    protected override void BeginAnew() => TakeBack(Entered);

    // ---- its judgement

    protected override bool IsEntered => isTried || judgeButton() == null;

    void JudgeSoon()
    {
        if (patience == 0) JudgeEntry();
        else if (IsOpening) Turn(end => After(patience, end), isQuick: true); // the right entry counts even if the player leaves at once
        else judging = After(patience, JudgeEntry);
    }

    /// <summary>The player doesn't wait for the judgement. It comes at once, and the key begins the next entry as soon as the wrong one is cleared.</summary>
    void HurryFor(int key)
    {
        judging!.Stop();
        JudgeEntry();
        if (!IsOver) Finger.instance.PressAgain(keys[key].Middle);
    }

    internal void JudgeEntry()
    {
        int opened = Opened;
        (judging, isTried) = (null, true);
        Judge();
        if (WaitsForClue) return;
        isTried = false;
        if (Opened == opened && !IsOver) Refuse(wrongSound);
    }

    void StopJudging()
    {
        judging?.Stop();
        (judging, isTried) = (null, false);
    }

    /// <summary>Shows that the entry is wrong, and clears it.</summary>
    void Refuse(string? sound)
    {
        StopJudging();
        Turn(end => ShowWrong(sound, () =>
        {
            end();
            Clear();
            Refused?.Invoke();
        }));
    }

    /// <summary>If the player leaves before a full display is judged, a wrong entry is cleared without a sound.
    /// Otherwise the next view would have to wait for something that happens in this one.</summary>
    internal override void Hidden()
    {
        if (judging != null)
        {
            StopJudging();
            if (WaitsForClue) JudgeEntry();
            else
            {
                Clear();
                Refused?.Invoke();
            }
        }
        base.Hidden();
        left = Entered;
    }
}
