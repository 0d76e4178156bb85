using System.Numerics;

namespace Engine;

/// <summary>The one way in which the finger moves a piece of something that turns in space, from stop to stop: a drawer slides, a knob turns, a lid swings.</summary>
/// <remarks>The piece goes as if it stuck to the finger. Let go between two stops, it goes to the nearer one, but a short pull counts, too; a tap takes it to the next, the mouse's wheel both ways.</remarks>
public sealed class Grip
{
    const float Part = .02f; // of a step: so small a part of its way is straight
    const float Slow = .4f; // where the way leads nearly towards us, a small pull must not take it to its end
    const float Down = .35f; // what comes towards us is pulled down
    const double SecondsPerStep = .25;

    readonly Turned thing;
    readonly SceneObject piece;
    readonly BaseButton[] handles;
    readonly Func<float, Stance> way;
    readonly int stops;
    readonly bool isRound;
    float at;
    int rest;

    /// <param name="stops">How many there are. The way closes by itself if the next one would stand as the first.</param>
    /// <param name="way">How the piece stands at a stop, and between two: <c>stop => new(yaw: stop * 90)</c>.</param>
    /// <param name="handles">What the finger holds, if not the piece itself.</param>
    internal Grip(SceneObject piece, int stops, Func<float, Stance> way, BaseButton[] handles)
    {
        (this.piece, this.stops, this.way, this.handles) = (piece, stops, way, handles.Length > 0 ? handles : [(BaseButton)piece]);
        thing = piece.Whole ?? throw new Art.ArtException(piece.Panel.File, 1, $"'{piece.Name}' lies in nothing that says turned=\"…\".");
        isRound = way(0).IsAsAfterATurn(way(stops));
        Stand(0);
    }

    /// <summary>The piece can be moved now. Else a pull there turns the whole, and a tap only says what the player wants.</summary>
    public Func<bool> IsFree { get; set; } = () => true;

    /// <summary>A spring pulls the piece back to where it was, unless the finger brings it nearer to another stop.</summary>
    public bool Springs { get; set; }

    /// <summary>Of several ways of one handle this is the one that a tap means.</summary>
    public bool IsUsual { get; set; }

    /// <summary>How far to the side the finger pulls the piece for one step, wherever it holds: else a disc follows it up and down beside its middle, and not at all across it.</summary>
    public float? Sideways { get; set; }

    /// <summary>How many stops a tap goes on.</summary>
    public int Stride { get; set; } = 1;

    /// <summary>The player has brought the piece to another stop, or wants it there. It goes there by <see cref="Settle"/>.</summary>
    public event Action<int>? Chosen;

    /// <summary>The piece moves over a stop.</summary>
    public event Action? Passed;

    /// <summary>Where the piece is now, counted in stops: what else moves with it?</summary>
    public event Action<float>? Moved;

    internal IReadOnlyList<BaseButton> Handles => handles;
    internal bool IsBy(BaseButton handle) => handles.Contains(handle);

    int Nearest => (int)MathF.Round(at);

    int Next => isRound ? (rest + Stride) % stops : rest == stops - 1 ? 0 : Math.Min(rest + Stride, stops - 1);

    /// <summary>Shows the piece at a stop, at once.</summary>
    public void Stand(int stop)
    {
        piece.StopTweens();
        rest = stop;
        Show(stop);
    }

    /// <summary>The piece goes to a stop before our eyes, the shorter way round.</summary>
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

    /// <summary>Shows that the piece can be moved, and how.</summary>
    internal void Sway()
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

    /// <summary>The finger has come here, and so far since the last time.</summary>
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
        if (stop != rest) Settle(rest); // it may not stay there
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

    /// <summary>How well the piece follows a pull in that direction, from 0 to 1.</summary>
    internal float Fits(Vector2 finger, Vector2 pull)
    {
        var step = StepAt(finger).Step;
        return MathF.Abs(Vector2.Dot(Vector2.Normalize(pull), step)) / Math.Max(step.Length(), 1);
    }

    /// <summary>How far what lies under the finger is seen to go with one step; and the least that a finger must go for one.</summary>
    (Vector2 Step, float Least) StepAt(Vector2 finger)
    {
        if (Sideways is { } far) return (new(far, 0), far);
        var (seen, forth) = thing.Motion(piece, way(at), way(at + Part));
        var held = new Vector3(thing.FromScreen(finger), seen.Z + thing[handles[0]].Reaches);
        var step = (Vector3.Transform(held, forth) - held) / Part;
        var turn = new Vector3(forth.M23 - forth.M32, forth.M31 - forth.M13, forth.M12 - forth.M21) / 2; // as long as its angle
        float most = (Vector3.Transform(seen, forth) - seen).Length() + turn.Length() * thing[handles[0]].Reaches;
        return (new(step.X, step.Y + Down * step.Z), Slow * most / Part);
    }

    /// <summary>A hand that watches the piece while it pulls it to a stop. A tap needs no way.</summary>
    public IEnumerable<Vector2>? HandTo(int stop) => stop == Next && thing.MeantBy(handles[0]) == this ? null : Pull(stop);

    IEnumerable<Vector2> Pull(int stop)
    {
        const int Longest = 90; // what is not free does not follow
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
            if (step.Length() < least / 2) return default; // the very middle of a knob
            var pull = step * left * Math.Max(1, least * least / step.LengthSquared());
            if (pull.Length() > Most) pull *= Most / pull.Length();
            return thing.ToScreen(pull) - thing.ToScreen(default);
        }
    }
}
