using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Keys that fill a display one after the other. The full display is judged: a wrong one is cleared.</summary>
public sealed class Keys : Lock
{
    const double FlashSeconds = .2;
    const double SinkSeconds = .2;
    const int HelpAfter = 3;

    readonly ClickButton[] keys;
    readonly SceneObject[] shows;
    readonly Anim? wrong;
    readonly SceneObject? help;
    readonly string? wrongSound;
    readonly double judgeAfter;
    readonly SceneObject?[] chosen = []; // the lights of keys that count in any order: they burn until the code is judged
    readonly Func<BaseButton?> trying; // what has it judged, if it is not judged when it is full
    readonly SceneObject[] pages;
    readonly ClickButton? turn, reach;
    readonly Line? thread;
    readonly Vector2? sink;
    readonly bool atOnce, isChosen, mayDrop;
    readonly int? with;
    readonly Anim[] opens;
    int entered, mistakes, page;
    bool isTried;
    Wait? judging;

    internal Keys(RoomPart part, ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue, string? sound, SceneObject[]? lights, Anim? wrong, string? wrongSound, SceneObject? help, ClickButton? back, ClickButton? clear,
        SceneObject[]? pages, ClickButton? turn, double judgeAfter, double winAfter, bool anyOrder, Line? thread, Vector2? sink, bool atOnce, bool isChosen, Anim[]? opens, int? with, ClickButton? reach, ClickButton? turnBack, bool mayDrop)
        : base(part, [.. answer.Select(_ => -1)], answer, clue, winAfter)
    {
        (this.keys, this.shows, this.wrong, this.wrongSound, this.help, this.judgeAfter) = (keys, shows, wrong, wrongSound, help, judgeAfter);
        (this.pages, this.turn, this.thread, this.sink, this.atOnce, this.isChosen, this.opens, this.with, this.reach) = (pages ?? [], turn, thread, sink, atOnce, isChosen, opens ?? [], with, reach);
        this.mayDrop = mayDrop;
        trying = () => part.Presses.FirstOrDefault(press => press.Row.Flattened().Any(effect => effect is Effects.Try { Code: var code } && code == this)).Button;
        NeedSigns(shows, answer.Max() + 1);
        if (help != null) help.Active = false;
        if (anyOrder) chosen = new SceneObject?[keys.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            int key = i;
            if (sound != null) keys[i].clickSnd = "none";
            var light = lights?[i] ?? (keys[i] is ClickButtonLight ? null : keys[i].Find("light"));
            if (light != null) light.Active = false;
            if (anyOrder) chosen[key] = light;
            keys[i].onDown += () =>
            {
                if (with is { } thing && Inventory.instance.selectItemId != thing) return;
                if (!IsOver && entered == Answer.Length || CountsOnce && !mayDrop && Now.Contains(key)) return; // it is being judged, or that key is down
                Play(sound);
                if (light != null && !anyOrder)
                {
                    light.Alpha = 0;
                    QVMaster.showAndHide2DItem(light, FlashSeconds);
                }
                if (IsOver) return;
                if ((anyOrder || mayDrop) && Array.IndexOf(Now, key) is >= 0 and var at) Drop(at);
                else Enter(key);
            };
        }
        back?.onDown += () => TakeBack(1);
        clear?.onDown += () => TakeBack(entered);
        turn?.onDown += () => TurnTo(page + 1);
        turnBack?.onDown += () => TurnTo(page - 1);
        DrawPage();
        Draw();
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        if (reach is { IsShown: true }) yield return reach;
        int open = page;
        int[] chosen = Now[..entered];
        bool isAstray = mayDrop && !answer.Take(entered).SequenceEqual(chosen);
        if (isAstray) foreach (int key in chosen) yield return keys[key];
        foreach (int key in IsAnyOrder ? answer.Except(Now) : answer.Skip(isAstray ? 0 : chosen.Length))
        {
            for (; PageOf(key) is var wanted and >= 0 && open != wanted; open = (open + 1) % pages.Length) yield return turn!;
            yield return new(keys[key]) { With = with };
        }
        if (trying() is { } button) yield return new(button);
    }

    int PageOf(int key)
    {
        SceneObject? around = keys[key];
        while (around != null && !pages.Contains(around)) around = around.Parent;
        return Array.IndexOf(pages, around);
    }

    void TurnTo(int next)
    {
        page = (next + pages.Length) % pages.Length;
        DrawPage();
    }

    void DrawPage() => pages.Only(page);

    protected override bool HasFanfare => false;
    public override bool IsForgetful => true;

    /// <summary>Something was entered.</summary>
    public bool IsBegun => entered > 0;

    bool IsAnyOrder => chosen.Length > 0;
    bool CountsOnce => sink != null || opens.Length > 0;

    protected override bool IsEntered => isTried || trying() == null;
    protected override bool IsRight => IsAnyOrder ? IsEntered && Now.Order().SequenceEqual(Answer.Order()) : base.IsRight;

    /// <summary>It begins empty: who comes back with the right code types all of it.</summary>
    internal override void Shown() => TakeBack(entered);

    void Enter(int key)
    {
        Now[entered++] = key;
        Draw();
        bool isWrong = atOnce && key != Answer[entered - 1];
        if (entered < Answer.Length && !isWrong || trying() != null) return;
        if (judgeAfter > 0) judging = Run.Current.Clock.After(Life, judgeAfter, JudgeEntry);
        else JudgeEntry();
    }

    /// <summary>A second press of a key that was chosen takes it back.</summary>
    void Drop(int at)
    {
        Now.AsSpan(at + 1).CopyTo(Now.AsSpan(at));
        Now[^1] = -1;
        entered--;
        Draw();
    }

    /// <summary>Until it is judged, also a full entry can be mended.</summary>
    void TakeBack(int count)
    {
        if (IsOver) return;
        judging?.Stop();
        for (; count > 0 && entered > 0; count--) Now[--entered] = -1;
        Draw();
    }

    internal void JudgeEntry()
    {
        if (isChosen)
        {
            if (entered < Answer.Length) return;
            Now.CopyTo(Answer, 0);
        }
        var (opened, wasSolved) = (Opened, IsSolved);
        isTried = true;
        Judge();
        isTried = false;
        if (Opened > opened || IsOver)
        {
            if (IsSolved && !wasSolved) Answer.CopyTo(Now, 0); // whatever their order was
            Draw();
            if (!IsOver) Run.Current.Clock.After(Life, FlashSeconds * 4, () => TakeBack(entered)); // it knows another code
            return;
        }
        Play(wrongSound);
        if (wrong == null)
            Turn(end =>
            {
                foreach (var show in shows) QVMaster.HideAndShow2DItem(show, FlashSeconds);
                Run.Current.Clock.After(Life, FlashSeconds * 2, end + Clear);
            });
        else
            Turn(end =>
            {
                wrong.Play(from: 0);
                Run.Current.Clock.When(Life, () => !wrong.IsPlaying, end + Clear);
            });
    }

    void Clear()
    {
        wrong?.Pose(0);
        entered = 0;
        Array.Fill(Now, -1);
        Draw();
        if (help != null && ++mistakes >= HelpAfter) help.Active = true;
    }

    protected override void Draw()
    {
        entered = Now.Count(key => key >= 0);
        thread?.Join(Now.Take(entered).Select(key => keys[key]));
        if (sink is { } deep) foreach (var (key, button) in keys.Index()) button.MoveTo(Now.Contains(key) ? button.Home + deep : button.Home, SinkSeconds);
        foreach (var (key, clip) in opens.Index())
        {
            bool isOpen = Now.Contains(key);
            if (isOpen ? clip is { Time: < 1, Speed: 0 } : clip.Time > 0) clip.Play(speed: isOpen ? 1 : -1);
        }
        for (int key = 0; key < chosen.Length; key++) chosen[key]?.Active = !IsSolved && Now.Contains(key);
        foreach (var (place, show) in shows.Index()) show.Children.Only(Now[place]);
    }
}
