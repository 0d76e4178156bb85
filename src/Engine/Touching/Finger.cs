using System.Numerics;

namespace Engine;

/// <summary>The one finger, or the mouse. What it does is kept in order until the next frame, so that no quick press is lost.</summary>
public sealed class Finger(Screen screen)
{
    readonly Queue<(Step Step, Vector2 Place)> steps = new();

    enum Step { Move, Press, Release }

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

    /// <summary>Asked at each press before any button: true takes it.</summary>
    public Func<bool>? First { get; set; }

    /// <summary>What the mouse wheel does now, by so many notches; up is more than 0.</summary>
    public Action<float>? Wheel { get; set; }

    /// <summary>Called with each press, wherever it is.</summary>
    public event Action<Vector2>? Pressed;

    public void Press(Vector2 place) => steps.Enqueue((Step.Press, place));
    public void Move(Vector2 place) => steps.Enqueue((Step.Move, place));
    public void Release(Vector2 place) => steps.Enqueue((Step.Release, place));

    /// <summary>Lets go of what it holds: a press that began before something else took over never ends as one.</summary>
    public void Drop() => Held = null;

    internal void Update()
    {
        bool isFresh = steps.Count > 0, wasHeld = false;
        while (steps.TryDequeue(out var next))
        {
            Delta += next.Place - Position;
            Position = next.Place;
            if (next.Step == Step.Press)
            {
                (IsDown, Start, Delta) = (true, next.Place, Vector2.Zero);
                Pressed?.Invoke(next.Place);
                Held = First?.Invoke() == true ? null : screen.ButtonAt(next.Place); // always searched anew
                if (Held is { IsActive: true }) Held.Down();
            }
            if (next.Step == Step.Move) continue;
            // Pressed and released within one frame: the button hears all of it.
            Hold();
            wasHeld = true;
            if (next.Step == Step.Release) LetGo();
        }
        if (IsDown && !wasHeld) Hold();
        if (isFresh) Over = screen.ButtonAt(Position);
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
