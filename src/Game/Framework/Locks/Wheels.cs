using System.Numerics;

namespace Latchlight;

/// <summary>A row of wheels, pictures or knobs. A tap turns one of them forward by one sign, and the right mouse button turns it back.
/// A pull or the mouse wheel turns it both ways.</summary>
/// <remarks>The groups in a wheel are its signs, in order. If they are clips, each one turns into the next sign.</remarks>
public sealed class Wheels : Lock
{
    readonly ClickButton[] wheels;
    readonly string? sound;
    string? shuts;
    bool onlyFanfare;
    float notch = 50;
    Anim[]? press;
    Effect[] turned = [];
    Func<int, IEnumerable<BaseButton>> reach = _ => [];

    internal Wheels(RoomPart part, ClickButton[] wheels, int[] answer, int[]? start, string? clue, string? sound)
        : base(part, start ?? new int[wheels.Length], answer, clue)
    {
        (this.wheels, this.sound) = (wheels, sound);
        foreach (var (wheel, sign) in answer.Index()) NeedSigns([wheels[wheel]], sign + 1);
        foreach (var (i, wheel) in wheels.Index())
        {
            if (sound != null) wheel.clickSnd = "none";
            wheel.LetStep(() => !IsOver, PulledFrom, way =>
            {
                GameManager.instance!.Hurry(); // a quick pull doesn't wait for each sign
                Press(i, way);
            });
        }
    }

    // ---- its options

    /// <summary>A clip for each wheel, which plays when the player taps it.</summary>
    public Wheels Press(Anim[] clips) => this.Set(() => press = clips);

    /// <summary>The sound of a wheel that returns to its first sign, such as a drawer that shuts.</summary>
    public Wheels Shuts(string sound) => this.Set(() => shuts = sound);

    /// <summary>The turn that opens the lock makes no sound of its own. The player only hears the fanfare.</summary>
    public Wheels OnlyFanfare() => this.Set(() => onlyFanfare = true);

    /// <summary>What follows each turn at once, whether the player taps, pulls or uses the mouse wheel.</summary>
    public Wheels Turned(params Effect[] row) => this.Set(() => turned = row);

    /// <summary>How far in the window the player pulls for one sign, if the signs are wide.</summary>
    public Wheels Notch(float distance) => this.Set(() => notch = distance);

    /// <summary>Buttons that turn the wheels back by one sign.</summary>
    public Wheels Back(ClickButton[] buttons) => this.Set(() =>
    {
        foreach (var (wheel, button) in buttons.Index())
        {
            if (sound != null) button.clickSnd = "none";
            button.onDown += () => Press(wheel, -1);
        }
    });

    /// <summary>The buttons to press before a wheel can be turned, if only one wheel is visible at a time.</summary>
    public Wheels Reach(Func<int, IEnumerable<BaseButton>> reach) => this.Set(() => this.reach = reach);

    // ----

    /// <summary>Pulling up or to the left turns a wheel forward, and pulling down or to the right turns it back.</summary>
    float PulledFrom(Vector2 before) => (before.X - Finger.instance.Position.X + before.Y - Finger.instance.Position.Y) / notch;

    void Press(int wheel, int way)
    {
        if (IsOver) return;
        press?[wheel].Flash();
        Advance(wheel, way);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        wheels.SelectMany((wheel, i) => (answer[i] - Now[i] + SymbolsOf(i)) % SymbolsOf(i) is > 0 and var taps
            ? [.. reach(i).Select(button => (Gesture)button), .. Enumerable.Repeat<Gesture>(wheel, taps)] : Array.Empty<Gesture>());

    void Advance(int wheel, int way)
    {
        var turning = Symbol(wheel);
        if (way < 0 && Now[wheel] < 0) Now[wheel] = 0; // nothing is shown yet, and the sign before that is the last one
        Now[wheel] = (Now[wheel] + way + SymbolsOf(wheel)) % SymbolsOf(wheel);
        if (!(onlyFanfare && IsOpening)) Play(shuts != null && Now[wheel] == 0 ? shuts : sound);
        Run(turned);
        if (way < 0) turning = Symbol(wheel); // each clip turns into the next sign, so the way back plays the previous clip backwards
        if (turning is Anim clip)
            Turn(end =>
            {
                foreach (var symbol in wheels[wheel].Children) symbol.Visible = symbol == clip;
                clip.Play(from: way > 0 ? 0 : 1, speed: way);
                Clock.instance.When(Life, () => !clip.IsPlaying, end);
            }, isQuick: true, keepsFinger: true);
        else
        {
            Draw();
            Judge();
        }
    }

    int SymbolsOf(int wheel) => wheels[wheel].Children.Count;

    SceneObject? Symbol(int wheel) => wheels[wheel].Children.ElementAtOrDefault(Now[wheel]);

    protected override void Draw()
    {
        for (int i = 0; i < wheels.Length; i++)
            foreach (var symbol in wheels[i].Children)
            {
                symbol.Visible = symbol == Symbol(i);
                (symbol as Anim)?.Pose(0);
            }
    }
}
