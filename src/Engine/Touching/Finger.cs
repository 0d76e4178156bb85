using System.Numerics;

namespace Engine;

/// <summary>The one finger, or the mouse. Its steps are kept in order until they can be carried out, so that no quick press is lost.</summary>
/// <remarks>While its target takes no presses, a press waits, with everything that follows it. It then reaches what the player saw there, or nothing. If the player can act and only the pressed thing is still coming, the press holds up no others: see <see cref="StepsAside"/>.</remarks>
public sealed class Finger(Screen screen, Clock clock)
{
    const double Twice = .3; // seconds in which nobody can have seen what the first press changed
    const double Short = 1.8; // seconds that the second press waits for what the first one moves, because a quick player wants both. If that takes longer, it was a double click
    const float Slip = 20;
    const int Notches = 4; // how many notches of the wheel may wait: nobody wants to watch a long turn catch up

    readonly Queue<(Step Step, Vector2 Place, Aim Aim, bool IsSecond, double Since)> steps = new();
    readonly HashSet<BaseButton> early = []; // items that the player pressed before they could be taken
    Vector2 pointer, lastPlace; // pointer is where the finger really is, ahead of the steps that wait
    double lastTime = double.NegativeInfinity;
    double doneTime = double.NegativeInfinity; // when a press last reached its target
    Aim last;
    float turned; // by the wheel since its last whole notch

    enum Step { Move, Press, Release, Up, Down }

    public static Finger instance => GameRun.instance.Finger;

    /// <summary>In the window, which is always 1280 wide and 720 high.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 Start { get; private set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>When the player made the last press. It may have been carried out later.</summary>
    public double PressedAt { get; private set; }

    /// <summary>The button that it went down on.</summary>
    public BaseButton? Held { get; private set; }

    /// <summary>The button under the pointer, pressed or not.</summary>
    public BaseButton? Over { get; private set; }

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

    /// <summary>How often mini-games were started again. A piece that still follows an earlier pull stops when this has changed.</summary>
    public int Beginnings { get; set; }

    /// <summary>True if a press waits for its target.</summary>
    public bool IsWaiting => steps.Count > 0;

    public void Press(Vector2 place)
    {
        bool isSecond = IsSecond(place);
        if (!isSecond) (last, lastPlace, lastTime) = (screen.AimAt(place), place, clock.Now); // not after a second press, or every tap of an impatient player would be a second one
        Add(Step.Press, place, isSecond);
    }

    public void Move(Vector2 place) => Add(Step.Move, place);
    public void Release(Vector2 place) => Add(Step.Release, place);

    /// <summary>Presses for the player. This always means what lies there now, however soon after the player's own press.</summary>
    public void Tap(Vector2 place)
    {
        foreach (var step in (Step[])[Step.Press, Step.Release]) steps.Enqueue((step, place, screen.AimAt(place), false, clock.Now));
    }

    /// <summary>Turns the mouse wheel. A button under the pointer gets whole notches.</summary>
    public void Turn(float notches)
    {
        var aim = screen.AimAt(pointer);
        if (aim.Button is not { HearsWheel: true })
        {
            Wheel?.Invoke(notches);
            return;
        }
        for (turned += notches; Math.Abs(turned) >= 1; turned -= Math.Sign(turned))
            if (!IsDown && steps.Count(step => step.Step is Step.Up or Step.Down) < Notches) steps.Enqueue((turned > 0 ? Step.Up : Step.Down, pointer, aim, false, clock.Now));
    }

    /// <summary>The right mouse button turns back by one notch what the wheel turns.</summary>
    public void TurnBack()
    {
        if (screen.AimAt(pointer).Button is { HearsWheel: true }) Turn(-1);
    }

    /// <summary>True if a press here would be the second half of a double click. It belongs to what the player pressed first, though the picture has changed since, an item has gone and uncovered something else, or something is only just coming there.</summary>
    public bool IsSecond(Vector2 place) => clock.Now - lastTime < Twice && Vector2.Distance(place, lastPlace) < Slip
        && screen.AimAt(place) is var now && (now.Pane != last.Pane || now is { Pane: not null, IsOpen: false } || last.Button is { IsThere: false } || now.Button is { IsComing: true });

    /// <summary>Lets go of the button it holds, when something else takes over. The button gets no <see cref="BaseButton.onUp"/> for this press.</summary>
    public void Drop() => Held = null;

    /// <summary>Takes the items that have come since the player pressed them.</summary>
    public void TakeEarly()
    {
        foreach (var item in early.Where(item => !item.Exists || !item.IsComing).ToList())
        {
            if (!early.Remove(item) || item is not { Exists: true, IsThere: true, CanClick: true, IsActive: true }) continue;
            item.Down();
            item.Up();
        }
    }

    void Add(Step step, Vector2 place, bool isSecond = false)
    {
        pointer = place;
        steps.Enqueue((step, place, last, isSecond, clock.Now));
    }

    internal void Update()
    {
        bool isFresh = steps.Count > 0, wasHeld = false;
        while (steps.TryPeek(out var next))
        {
            bool isThere = true;
            if (next.Step is not (Step.Move or Step.Release) && MustWait(next.Aim, next.IsSecond, out isThere)) break;
            steps.Dequeue();
            if (next.Step is Step.Up or Step.Down)
            {
                if (isThere && next.Aim.Button is { IsActive: true } turned) turned.Turn(next.Step == Step.Up ? 1 : -1);
                continue;
            }
            Delta += next.Place - Position;
            Position = next.Place;
            if (next.Step == Step.Press)
            {
                (IsDown, Start, Delta, PressedAt) = (true, next.Place, Vector2.Zero, next.Since);
                if (isThere) doneTime = clock.Now;
                Pressed?.Invoke(next.Place);
                Held = isThere ? next.Aim.Button : null;
                if (Held is { IsActive: true }) Held.Down();
                else if (isThere && Held == null) next.Aim.Pane?.Pressed?.Invoke(next.Place);
            }
            if (next.Step == Step.Move) continue;
            // Pressed and released within one frame: the button still gets every call.
            Hold();
            wasHeld = true;
            if (next.Step == Step.Release) LetGo();
        }
        if (IsDown && !wasHeld) Hold();
        if (isFresh) Over = screen.ButtonAt(pointer);
    }

    /// <param name="isThere">True if the target can still be pressed.</param>
    bool MustWait(Aim aim, bool isSecond, out bool isThere)
    {
        if (aim.Pane is { IsOpen: false }) Hurry?.Invoke();
        isThere = aim.IsThere(screen);
        if (!isThere || aim.IsOpen) return false;
        if (aim.Pane!.IsOpen && StepsAside(aim.Button!)) return isThere = false;
        return isThere = !isSecond || clock.Now - doneTime < Short;
    }

    /// <summary>True if a press on something that is still coming no longer holds up others. An item is then taken when it has come. Any other press only waits until the player does something else.</summary>
    bool StepsAside(BaseButton coming)
    {
        if (coming.IsItem) early.Add(coming);
        return coming.IsItem || steps.Any(later => later.Step is not (Step.Move or Step.Release) && later.Aim.Button != coming);
    }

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
