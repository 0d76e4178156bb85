using System.Numerics;

namespace Engine;

/// <summary>The one finger, or the mouse. Its steps are kept in order until they can be carried out, so that no quick press is lost.</summary>
/// <remarks>If a press comes too early, <see cref="EarlyPresses"/> decides what happens to it.</remarks>
public sealed class Finger(Screen screen, Clock clock)
{
    readonly Queue<(Step Step, Vector2 Place, Aim Aim, bool IsSecond, double Since)> steps = new();
    Vector2 pointer; // where the finger really is, ahead of the steps that wait
    float turned; // by the wheel since its last whole notch
    float farthest; // from Start, since the press

    enum Step { Move, Press, Release, Up, Down }

    public static Finger instance => GameRun.instance.Finger;

    internal EarlyPresses Early { get; } = new(screen, clock);

    /// <summary>In the window, which is always 1280 wide and 720 high.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 Start { get; private set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>True if it is on its way back to where it went down.</summary>
    public bool ComesBack => farthest - Vector2.Distance(Start, Position) >= Touch.Slip;

    /// <summary>When the player made the last press. It may have been carried out later.</summary>
    public double PressedAt { get; private set; }

    /// <summary>The button that it went down on.</summary>
    public BaseButton? Held { get; private set; }

    /// <summary>The button under the pointer, pressed or not. It may change while the pointer rests, because a view opens or closes.</summary>
    public BaseButton? Over => screen.AimAt(pointer).Button;

    /// <summary>Called when a press would have to wait. Movements that are only for show may end at once.</summary>
    public Action? Hurry { get; set; }

    /// <summary>Called with the notches of the mouse wheel when nothing under the pointer uses them. Up is positive.</summary>
    public Action<float>? Wheel { get; set; }

    /// <summary>Called with each letter typed on the keyboard, in lower case.</summary>
    public Action<char>? Typed { get; set; }

    /// <summary>The arrow key that is held: -1 for left, 1 for right, otherwise 0.</summary>
    public int Arrow { get; set; }

    /// <summary>Called with each press, wherever it is.</summary>
    public event Action<Vector2>? Pressed;

    /// <summary>True if a press waits for its target.</summary>
    public bool IsWaiting => steps.Count > 0;

    public void Press(Vector2 place)
    {
        var (aim, isSecond) = Early.Meant(place);
        Add(Step.Press, place, aim, isSecond);
    }

    public void Move(Vector2 place) => Add(Step.Move, place);
    public void Release(Vector2 place) => Add(Step.Release, place);

    /// <summary>Presses for the player. This always means what lies there now, however soon after the player's own press.</summary>
    public void Tap(Vector2 place)
    {
        foreach (var step in (Step[])[Step.Press, Step.Release]) steps.Enqueue((step, place, screen.AimAt(place), false, clock.Now));
    }

    /// <summary>Repeats the press that is just being carried out. Presses that already wait come after it.</summary>
    public void PressAgain(Vector2 place)
    {
        var later = steps.ToArray();
        steps.Clear();
        Tap(place);
        foreach (var step in later) steps.Enqueue(step);
    }

    /// <summary>Turns the mouse wheel. A button under the pointer gets whole notches.</summary>
    public void Turn(float notches)
    {
        var aim = screen.AimAt(pointer) with { IsNotch = true };
        if (aim.Button is not { HearsWheel: true })
        {
            Wheel?.Invoke(notches);
            return;
        }
        for (turned += notches; Math.Abs(turned) >= 1; turned -= Math.Sign(turned))
        {
            int waiting = steps.Count(step => step.Step is Step.Up or Step.Down);
            if (!IsDown && waiting < EarlyPresses.MostNotches) steps.Enqueue((turned > 0 ? Step.Up : Step.Down, pointer, aim, false, clock.Now));
        }
    }

    /// <summary>The right mouse button turns back by one notch what the wheel turns.</summary>
    public void TurnBack()
    {
        if (screen.AimAt(pointer).Button is { HearsWheel: true }) Turn(-1);
    }

    /// <inheritdoc cref="EarlyPresses.IsSecond"/>
    public bool IsSecond(Vector2 place) => Early.IsSecond(place);

    /// <summary>Lets go of the button it holds, when something else takes over. The button gets no <see cref="BaseButton.onUp"/> for this press.</summary>
    public void Drop() => Held = null;

    /// <inheritdoc cref="EarlyPresses.TakeItems"/>
    public void TakeEarly() => Early.TakeItems();

    void Add(Step step, Vector2 place, Aim aim = default, bool isSecond = false)
    {
        pointer = place;
        steps.Enqueue((step, place, aim, isSecond, clock.Now));
    }

    internal void Update()
    {
        bool wasHeld = false;
        while (steps.TryPeek(out var next))
        {
            var aim = Early.MeantNow(next.Aim, next.Place, next.IsSecond);
            var fate = FateOf(next.Step, aim, next.Since, next.IsSecond);
            if (fate == Fate.Waits) break;
            bool isThere = fate == Fate.Arrives;
            steps.Dequeue();
            if (next.Step is Step.Up or Step.Down)
            {
                if (isThere && aim.Button is { IsActive: true } turned) turned.Turn(next.Step == Step.Up ? 1 : -1);
                continue;
            }
            Delta += next.Place - Position;
            Position = next.Place;
            farthest = MathF.Max(farthest, Vector2.Distance(Start, Position));
            if (next.Step == Step.Press)
            {
                (IsDown, Start, Delta, PressedAt, farthest) = (true, next.Place, Vector2.Zero, next.Since, 0);
                if (isThere) Early.HasArrived();
                Pressed?.Invoke(next.Place);
                Held = isThere ? aim.Button : null;
                if (Held is { IsActive: true }) Held.Down();
                else if (isThere && Held == null) aim.Pane?.Pressed?.Invoke(next.Place);
            }
            bool hasWaited = clock.Now - next.Since > 2 * Clock.Frame; // then a pull still goes its whole way, not straight to its end
            if (next.Step == Step.Move && !hasWaited) continue;
            // Pressed and released within one frame: the button still gets every call.
            Hold();
            wasHeld = true;
            if (next.Step == Step.Release) LetGo();
        }
        if (IsDown && !wasHeld) Hold();
    }

    Fate FateOf(Step step, Aim aim, double pressed, bool isSecond)
    {
        if (!NeedsTarget(step)) return Fate.Arrives;
        if (aim.Pane is { IsOpen: false }) Hurry?.Invoke();
        var presses = steps.Where(later => NeedsTarget(later.Step)).ToList();
        var fate = Early.FateOf(aim, pressed, isSecond,
            goesOn: presses.Exists(later => later.Aim.Button != aim.Button),
            insists: presses.Exists(later => later.Aim.Button == aim.Button && !later.Aim.WasEarly));
        bool isLeaving = presses.Exists(later => later.Aim is { IsOpen: true, Pane.LeadsBack: true } && clock.Now - later.Since > EarlyPresses.LongestStay);
        return fate == Fate.Waits && isLeaving ? Fate.Lost : fate;
    }

    static bool NeedsTarget(Step step) => step is not (Step.Move or Step.Release);

    void LetGo()
    {
        var held = Held;
        (IsDown, Held) = (false, null);
        if (held is { IsActive: true, Exists: true }) held.Up();
    }

    void Hold()
    {
        if (Held is { IsActive: true, Exists: true }) Held.Drag(this);
        Delta = Vector2.Zero;
    }
}
