using System.Numerics;

namespace Engine;

/// <summary>Lets the finger move a piece of something that turns in space, from stop to stop: a drawer slides, a knob turns, a lid swings.</summary>
/// <remarks>The piece follows the finger. When the finger lets go, the piece moves to the nearest stop, but at least one stop on, however short the pull was.
/// A tap moves it to the next stop, the mouse wheel moves it both ways.</remarks>
public sealed class Grip
{
    const float Part = .02f; // of a step: so short a piece of the path is straight
    const float Slow = .4f; // keeps a small pull from moving the piece far where its path leads towards the player
    const float Down = .35f; // how much a downward pull brings a piece towards the player
    const double SecondsPerStep = .25;

    readonly Turned thing;
    readonly SceneObject piece;
    readonly BaseButton[] handles;
    readonly Func<float, Stance> way;
    readonly int stops;
    readonly bool isRound;
    float at;
    int rest;

    /// <param name="stops">How many stops there are. The path is a closed loop if the stop after the last one looks like the first.</param>
    /// <param name="way">The piece's stance at a stop, or between two: <c>stop => new(yaw: stop * 90)</c>.</param>
    /// <param name="handles">What the finger holds, if not the piece itself.</param>
    internal Grip(SceneObject piece, int stops, Func<float, Stance> way, BaseButton[] handles)
    {
        (this.piece, this.stops, this.way, this.handles) = (piece, stops, way, handles.Length > 0 ? handles : [(BaseButton)piece]);
        thing = piece.Whole ?? throw new Art.ArtException(piece.Panel.File, 1, $"'{piece.Name}' isn't in a group with turned=\"…\".");
        isRound = way(0).LooksLike(way(stops));
        Stand(0);
    }

    /// <summary>True if the piece can be moved now. If not, a pull turns the whole object, while a tap still raises <see cref="Chosen"/>.</summary>
    public Func<bool> IsFree { get; set; } = () => true;

    /// <summary>A spring pulls the piece back, unless the finger has brought it nearer to another stop.</summary>
    public bool Springs { get; set; }

    /// <summary>If one handle has several grips, a tap uses this one.</summary>
    public bool IsUsual { get; set; }

    /// <summary>How far the finger moves sideways for one step, wherever it holds the piece.
    /// Without it, the direction depends on the place: at the side of a disc, the finger must move up or down.</summary>
    public float? Sideways { get; set; }

    /// <summary>How many stops a tap moves the piece.</summary>
    public int Stride { get; set; } = 1;

    /// <summary>Raised when the player pulls the piece to another stop, or taps it.
    /// The piece only stays there if the handler calls <see cref="Settle"/>.</summary>
    public event Action<int>? Chosen;

    /// <summary>Raised whenever another stop becomes the nearest.</summary>
    public event Action? Passed;

    /// <summary>Raised with the piece's place, counted in stops, so that other things can move along.</summary>
    public event Action<float>? Moved;

    internal IReadOnlyList<BaseButton> Handles => handles;
    internal bool IsHeldBy(BaseButton handle) => handles.Contains(handle);

    int Nearest => (int)MathF.Round(at);

    int Next => isRound ? (rest + Stride) % stops : rest == stops - 1 ? 0 : Math.Min(rest + Stride, stops - 1);

    /// <summary>Shows the piece at a stop at once.</summary>
    public void Stand(int stop)
    {
        piece.StopTweens();
        rest = stop;
        Show(stop);
    }

    /// <summary>Moves the piece to a stop, the shorter way round.</summary>
    public Tween Settle(int stop)
    {
        float far = isRound ? MathF.IEEERemainder(stop - at, stops) : stop - at;
        rest = stop;
        piece.StopTweens();
        return Tween.Start(piece, SecondsPerStep * Math.Sqrt(Math.Max(.5, Math.Abs(far))), () =>
        {
            float from = at;
            return t => Go(from + far * t);
        }).Then(() => Show(stop));
    }

    /// <summary>Sways the piece, to show that it can be moved, and how.</summary>
    public void Sway()
    {
        const float Far = .1f;
        Tween.Start(piece, .6, () => t => Show(rest + Far * (1 - t) * MathF.Sin(t * MathF.Tau * 1.5f)));
    }

    internal void Tap() => Chosen?.Invoke(Next);

    internal void Turn(int by)
    {
        int stop = isRound ? (rest + by + stops) % stops : Math.Clamp(rest + by, 0, stops - 1);
        if (stop != rest && IsFree()) Chosen?.Invoke(stop);
    }

    internal void Grab()
    {
        piece.StopTweens();
        thing.Hold(piece);
    }

    /// <summary>Moves the piece along with the finger.</summary>
    internal void Follow(Vector2 finger, Vector2 delta)
    {
        var (step, least) = StepAt(finger - delta / 2);
        var pull = thing.FromScreen(finger) - thing.FromScreen(finger - delta);
        Go(at + Vector2.Dot(pull, step) / Math.Max(step.LengthSquared(), least * least));
    }

    internal void LetGo()
    {
        thing.Hold(null);
        int stop = Springs ? Nearest : rest + Touch.Notches(at - rest, Vector2.Distance(Finger.instance.Start, Finger.instance.Position));
        stop = isRound ? (stop % stops + stops) % stops : Math.Clamp(stop, 0, stops - 1);
        if (stop != rest) Chosen?.Invoke(stop);
        else Settle(rest);
        if (stop != rest) Settle(rest); // the handler refused the new stop
    }

    void Go(float to)
    {
        int before = Nearest;
        Show(isRound ? to : Math.Clamp(to, 0, stops - 1));
        if (Nearest != before) Passed?.Invoke();
    }

    void Show(float to)
    {
        at = to;
        thing.Put(piece, way(to));
        Moved?.Invoke(to);
    }

    /// <summary>How well the piece follows a pull in this direction, from 0 to 1.</summary>
    internal float Fits(Vector2 finger, Vector2 pull)
    {
        var step = StepAt(finger).Step;
        return MathF.Abs(Vector2.Dot(Vector2.Normalize(pull), step)) / Math.Max(step.Length(), 1);
    }

    /// <summary>How far the point under the finger appears to move with one step, and the least that the finger must move for one.</summary>
    (Vector2 Step, float Least) StepAt(Vector2 finger)
    {
        if (Sideways is { } far) return (new(far, 0), far);
        var (seen, forth) = thing.Motion(piece, way(at), way(at + Part));
        var held = new Vector3(thing.FromScreen(finger), seen.Z + thing[handles[0]].Reaches);
        var step = (Vector3.Transform(held, forth) - held) / Part;
        var turn = new Vector3(forth.M23 - forth.M32, forth.M31 - forth.M13, forth.M12 - forth.M21) / 2; // its length is the angle
        float most = (Vector3.Transform(seen, forth) - seen).Length() + turn.Length() * thing[handles[0]].Reaches;
        return (new(step.X, step.Y + Down * step.Z), Slow * most / Part);
    }

    /// <summary>Where the finger must be in each picture to pull the piece to a stop. Computed on the way, from where the piece is by then.
    /// Null if a tap is enough.</summary>
    public IEnumerable<Vector2>? HandTo(int stop) => stop == Next && thing.MeantBy(handles[0]) == this ? null : Pull(stop);

    IEnumerable<Vector2> Pull(int stop)
    {
        const int Longest = 90; // pictures; a piece that isn't free never arrives
        const float Arm = 60, Most = 40, Near = .05f;
        for (int i = 0; i < Longest; i++)
        {
            float left = isRound ? MathF.IEEERemainder(stop - at, stops) : stop - at;
            if (MathF.Abs(left) < Near) yield break;
            var finger = Finger.instance.Position;
            var first = Way(finger, left);
            yield return first == default ? finger + new Vector2(Arm, 0) : finger + Way(finger + first / 2, left);
        }

        Vector2 Way(Vector2 finger, float left)
        {
            var (step, least) = StepAt(finger);
            if (step.Length() < least / 2) return default; // the finger is in the very middle of a knob
            var pull = step * left * Math.Max(1, least * least / step.LengthSquared());
            if (pull.Length() > Most) pull *= Most / pull.Length();
            return thing.ToScreen(pull) - thing.ToScreen(default);
        }
    }
}
