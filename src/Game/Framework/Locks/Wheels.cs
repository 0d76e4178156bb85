using Engine;

namespace Latchlight;

/// <summary>A row of wheels, pictures or knobs: each tap moves one of them on by one.</summary>
/// <remarks>The groups in a wheel are its symbols in order. Where they are clips, each turns into the next one.</remarks>
public sealed class Wheels : Lock
{
    readonly ClickButton[] wheels;
    readonly int symbols;
    readonly bool anyOrder, eitherWay;
    readonly Func<int, IEnumerable<BaseButton>> reach;

    internal Wheels(RoomPart part, ClickButton[] wheels, int symbols, int[] answer, int[]? start, string? clue, string? sound, Anim[]? press, ClickButton[]? back, bool anyOrder, bool eitherWay, Func<int, IEnumerable<BaseButton>>? reach, double winAfter)
        : base(part, start ?? new int[wheels.Length], answer, clue, winAfter)
    {
        (this.wheels, this.symbols, this.anyOrder, this.eitherWay) = (wheels, symbols, anyOrder, eitherWay);
        this.reach = reach ?? (_ => []);
        for (int i = 0; i < wheels.Length; i++)
        {
            int wheel = i;
            Take(wheels[i], 1);
            if (back != null) Take(back[i], -1);

            void Take(ClickButton button, int way)
            {
                if (sound != null) button.clickSnd = "none";
                button.onDown += () =>
                {
                    if (IsOver) return;
                    Play(sound);
                    press?[wheel].Flash();
                    Advance(wheel, way);
                };
            }
        }
        NeedSigns(wheels, symbols);
        Draw();
    }

    protected override bool IsRight => anyOrder ? Now.Order().SequenceEqual(Answer.Order()) : base.IsRight || eitherWay && Now.Reverse().SequenceEqual(Answer);

    protected override IEnumerable<Gesture> WayTo(int[] answer) =>
        wheels.SelectMany((wheel, i) => (answer[i] - Now[i] + SymbolsOf(i)) % SymbolsOf(i) is > 0 and var taps
            ? [.. reach(i).Select(button => (Gesture)button), .. Enumerable.Repeat<Gesture>(wheel, taps)] : Array.Empty<Gesture>());

    void Advance(int wheel, int way)
    {
        var shown = Symbol(wheel);
        Now[wheel] = (Now[wheel] + way + SymbolsOf(wheel)) % SymbolsOf(wheel);
        if (shown is Anim turning)
            Turn(end =>
            {
                turning.Play(from: 0);
                Run.Current.Clock.When(Life, () => !turning.IsPlaying, end);
            }, isQuick: true);
        else
        {
            Draw();
            Judge();
        }
    }

    int SymbolsOf(int wheel) => symbols > 0 ? symbols : wheels[wheel].Children.Count;

    SceneObject? Symbol(int wheel) => wheels[wheel].Children.ElementAtOrDefault(Now[wheel]);

    protected override void Draw()
    {
        for (int i = 0; i < wheels.Length; i++)
            foreach (var symbol in wheels[i].Children)
            {
                symbol.Active = symbol == Symbol(i);
                (symbol as Anim)?.Pose(0);
            }
    }
}
