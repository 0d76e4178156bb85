using System.Numerics;
using Lock = Latchlight.Lock;

/// <summary>One dial for a whole code: each time the finger lets go of it, the digit under the mark is entered. A touch alone enters none.</summary>
sealed class CodeDial : Lock
{
    const int Digits = 10;
    const float Step = 360f / Digits, Touched = 5;      // so far a finger may slip
    const double SettleSeconds = .4, BlinkSeconds = .2;

    readonly ClickButton dial;
    readonly SceneObject[] windows;
    float turned, sinceTick;
    int entered;
    bool isHeld;

    /// <param name="dial">At rest 0 stands under the mark; turned to the right by one step, 1.</param>
    /// <param name="windows">Where the digits show. The groups in each are 0 to 9.</param>
    public CodeDial(RoomPart part, ClickButton dial, SceneObject[] windows, int[] answer, string clue) : base(part, [.. answer.Select(_ => -1)], answer, clue, winAfter: .5)
    {
        (this.dial, this.windows) = (dial, windows);
        dial.clickSnd = "none";
        dial.onDown += Grab;
        dial.onDrag += Turn;
        Draw();
    }

    bool IsFull => entered == Answer.Length;

    void Grab()
    {
        if (IsSolved || IsFull) return;
        Run.Current.Clock.StopTweens(dial);
        (isHeld, turned) = (true, 0);
        dial.WhenLetGo(LetGo);
    }

    void Turn(Finger finger)
    {
        if (!isHeld) return;
        float by = Dials.TurnBy(dial, finger);
        dial.Rotation += by;
        turned += MathF.Abs(by);
        sinceTick += MathF.Abs(by);
        if (sinceTick <= Step) return;
        sinceTick %= Step;
        Play("yek20_ChiLun");
    }

    void LetGo()
    {
        if (!isHeld) return;
        isHeld = false;
        float from = QVTool.Math.StandardValue(dial.Rotation, -Step / 2, 360 - Step / 2);
        int digit = (int)MathF.Round(from / Step) % Digits;
        if (turned < Touched)
        {
            dial.Shake();
            return;
        }
        Play("yek-jisuanqi");
        Now[entered++] = digit;
        Draw();
        Turn(end => Tween.Start(dial, SettleSeconds, () => t => dial.Rotation = from + (digit * Step - from) * t).Then(() =>
        {
            end();
            if (IsFull && !IsSolved) Reject();
        }));
    }

    void Reject()
    {
        Play("yek_MiMaCuoWu2");
        Turn(end =>
        {
            foreach (var window in windows) QVMaster.HideAndShow2DItem(window, BlinkSeconds);
            Run.Current.Clock.After(Life, BlinkSeconds * 3, () =>
            {
                entered = 0;
                Array.Fill(Now, -1);
                end();
            });
        });
    }

    protected override void Draw()
    {
        foreach (var (place, window) in windows.Index())
            window.Children.Only(Now[place]);
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer) => answer.Skip(entered).Select(digit => new Gesture(dial, HandTo(digit * Step)));

    /// <summary>A hand that turns the dial until it stands right. Where it does already, it turns it away first.</summary>
    IEnumerable<Vector2> HandTo(float angle)
    {
        const int Longest = 40; // a dial that is full does not follow
        for (int i = 0; i < 2 || i < Longest && MathF.Abs(Left()) > .1f; i++) yield return Dials.Turned(dial, i < 2 ? Step : Left());

        float Left() => MathF.IEEERemainder(angle - dial.Rotation, 360);
    }
}
