using System.Numerics;

/// <summary>One dial for a whole code. Each time the player lets go of the dial, the digit under the mark is entered.
/// A tapped digit turns to the mark by itself.</summary>
sealed class CodeDial : Lock
{
    const int Digits = 10;
    const float Step = 360f / Digits;
    const double SettleSeconds = .4, BlinkSeconds = .2;

    readonly ClickButton dial;
    readonly ClickButton[] windows;
    readonly Turner hand;

    /// <param name="dial">At rest, 0 is under the mark. One step to the right brings 1 there.</param>
    /// <param name="windows">The windows for the digits, with the groups 0 to 9 in each. A press on a filled window takes back the last digit.</param>
    public CodeDial(RoomPart part, ClickButton dial, ClickButton[] windows, int[] answer, string clue) : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.dial, this.windows) = (dial, windows);
        windows.WhenPressed(TakeBack);
        hand = new(dial, () => !IsSolved, Step, () => "yek20_ChiLun", Enter, tap: Tap, wheel: false);
    }

    int Entered => Now.Count(digit => digit >= 0);
    bool IsFull => Entered == Answer.Length;

    void Tap()
    {
        float touched = -90 - MathTool.GetMouseAngle(dial);
        Enter(QVTool.Math.StandardValue((int)MathF.Round(touched / Step), 0, Digits));
    }

    void Enter(int digit)
    {
        Play("yek-jisuanqi");
        if (IsFull) Clear();
        Now[Entered] = digit;
        Draw();
        Turn(end => dial.TurnTo(digit * Step, SettleSeconds).Then(() =>
        {
            end();
            if (IsFull && !IsSolved && !WaitsForClue) Reject();
        }));
    }

    void TakeBack(int place)
    {
        Play("Click");
        if (IsSolved || Now[place] < 0) return;
        Now[Entered - 1] = -1;
        Draw();
    }

    void Reject()
    {
        Play("yek_MiMaCuoWu2");
        Turn(end =>
        {
            foreach (var window in windows) QVMaster.HideAndShow2DItem(window, BlinkSeconds);
            After(BlinkSeconds * 3, () =>
            {
                Clear();
                end();
            });
        });
    }

    void Clear() => Array.Fill(Now, -1);

    protected override void Draw()
    {
        foreach (var (place, window) in windows.Index())
            window.Children.Only(Now[place]);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        answer.Skip(Entered).Select(digit => new Gesture(dial, hand.HandTo(digit * Step, away: Step)));
}
