using System.Numerics;

namespace Engine;

/// <summary>The one finger, or the mouse. What it does is kept in order until it can be done, so that no quick press is lost.</summary>
/// <remarks>A press that comes while its thing takes none waits, with all that follows it. It is done on what the player saw there, or not at all.</remarks>
public sealed class Finger(Screen screen, Clock clock)
{
    const double Twice = .3; // so soon nobody has yet seen what the press before has changed
    const float Slip = 20;
    const int Notches = 4; // of the wheel, that wait at most: nobody wants to see all of a long turn afterwards

    readonly Queue<(Step Step, Vector2 Place, Aim Aim, bool IsSecond)> steps = new();
    Vector2 pointer, lastPlace; // before what still waits
    double lastTime = double.NegativeInfinity;
    Aim last;
    float turned; // by the wheel, since its last whole notch

    enum Step { Move, Press, Release, Up, Down }

    public static Finger instance => GameRun.instance.Finger;

    /// <summary>In the window, which is always 1280 wide and 720 high.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 Start { get; private set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>The button it went down on.</summary>
    public BaseButton? Held { get; private set; }

    /// <summary>The button under the pointer, pressed or not.</summary>
    public BaseButton? Over { get; private set; }

    /// <summary>Called when a press would have to wait: what is only seen to move may come to its end at once.</summary>
    public Action? Hurry { get; set; }

    /// <summary>What the mouse's wheel does where nothing lies under the pointer that it turns, by so many notches; up is more than 0.</summary>
    public Action<float>? Wheel { get; set; }

    /// <summary>What the letters of the keyboard do now, as small letters.</summary>
    public Action<char>? Typed { get; set; }

    /// <summary>The arrow key that is held: -1 the left one, 1 the right one, else 0.</summary>
    public int Arrow { get; set; }

    /// <summary>Called with each press, wherever it is.</summary>
    public event Action<Vector2>? Pressed;

    /// <summary>How often mini-games were begun anew. A piece that still follows an earlier pull stops when this has changed.</summary>
    public int Beginnings { get; set; }

    /// <summary>A press waits until its thing takes it.</summary>
    public bool IsWaiting => steps.Count > 0;

    public void Press(Vector2 place)
    {
        bool isSecond = IsSecond(place);
        if (!isSecond) (last, lastPlace, lastTime) = (screen.AimAt(place), place, clock.Now); // else who taps on and on would never press anything new
        Add(Step.Press, place, isSecond);
    }

    public void Move(Vector2 place) => Add(Step.Move, place);
    public void Release(Vector2 place) => Add(Step.Release, place);

    /// <summary>The game presses for the player, who means what lies there now, however soon after his own press.</summary>
    public void Tap(Vector2 place)
    {
        foreach (var step in (Step[])[Step.Press, Step.Release]) steps.Enqueue((step, place, screen.AimAt(place), false));
    }

    /// <summary>The mouse's wheel was turned: by whole notches for what lies under the pointer.</summary>
    public void Turn(float notches)
    {
        var aim = screen.AimAt(pointer);
        if (aim.Button is not { HearsWheel: true })
        {
            Wheel?.Invoke(notches);
            return;
        }
        for (turned += notches; Math.Abs(turned) >= 1; turned -= Math.Sign(turned))
            if (!IsDown && steps.Count(step => step.Step is Step.Up or Step.Down) < Notches) steps.Enqueue((turned > 0 ? Step.Up : Step.Down, pointer, aim, false));
    }

    /// <summary>The right button: what the wheel turns goes back by one notch.</summary>
    public void TurnBack()
    {
        if (screen.AimAt(pointer).Button is { HearsWheel: true }) Turn(-1);
    }

    /// <summary>A press here now would be the second half of a double click. The player means what he pressed first, though the picture has changed since.</summary>
    public bool IsSecond(Vector2 place) => clock.Now - lastTime < Twice && Vector2.Distance(place, lastPlace) < Slip
        && screen.AimAt(place) is var now && (now.Pane != last.Pane || now.Pane is { IsOpen: false });

    /// <summary>Lets go of what it holds: a press that began before something else took over never ends as one.</summary>
    public void Drop() => Held = null;

    void Add(Step step, Vector2 place, bool isSecond = false)
    {
        pointer = place;
        steps.Enqueue((step, place, last, isSecond));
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
                (IsDown, Start, Delta) = (true, next.Place, Vector2.Zero);
                Pressed?.Invoke(next.Place);
                Held = isThere ? next.Aim.Button : null;
                if (Held is { IsActive: true }) Held.Down();
                else if (isThere && Held == null) next.Aim.Pane?.Pressed?.Invoke(next.Place);
            }
            if (next.Step == Step.Move) continue;
            // Pressed and released within one frame: the button hears all of it.
            Hold();
            wasHeld = true;
            if (next.Step == Step.Release) LetGo();
        }
        if (IsDown && !wasHeld) Hold();
        if (isFresh) Over = screen.ButtonAt(pointer);
    }

    /// <param name="isThere">What it is meant for can still be pressed.</param>
    bool MustWait(Aim aim, bool isSecond, out bool isThere)
    {
        if (aim.Pane is { IsOpen: false }) Hurry?.Invoke();
        isThere = aim.IsThere(screen);
        if (!isThere || aim.Pane!.IsOpen) return false;
        isThere = !isSecond; // the first one does it already
        return isThere;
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
