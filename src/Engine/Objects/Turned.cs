using System.Numerics;
using Art;

namespace Engine;

/// <summary>Something that the finger turns in space: a group with <c>turned="yaw pitch"</c>. <c>tilt="least most"</c> is how far one can look up and down at it.</summary>
/// <remarks>Its pieces are buttons as all others. One that has turned away takes no press.</remarks>
public sealed partial class Turned : BaseButton
{
    const float Pull = .42f; // degrees for each unit of the window
    const double GlideSeconds = .6;
    const float Lifted = 1.05f;
    const float Lean = 22, Push = 8, Fastest = 12; // how far a side that we are shown is turned off; how many frames the thing glides on

    Model model = null!;
    Dictionary<Node, SceneObject> pieces = [];
    readonly List<Grip> grips = [];
    Vector2 tilt = new(-20, 55), speed, pulled;
    bool isPull;
    Grip? held;
    int presses;
    Body? inHand;

    public float Yaw => model.Yaw;
    public float Pitch => model.Pitch;

    /// <summary>How a piece stands. It is seen after <see cref="Arrange"/>.</summary>
    public Body this[SceneObject piece] => BodyOf(piece) ?? throw new ArtException(Panel.File, 1, $"'{piece.Name}' has no solid=\"…\" in {Name}.");

    Body? BodyOf(SceneObject? piece)
    {
        for (; piece != null && piece != this; piece = piece.Parent)
            if (model.Bodies.FirstOrDefault(body => body.Node == piece.Node) is { } found) return found;
        return null;
    }

    /// <summary>The drawing is there, or was read anew.</summary>
    internal void Begin(View view)
    {
        bool isFirst = model == null;
        model = Model.In(view.Nodes).First(other => other.Node == Node);
        pieces = Panel.Objects.Where(thing => thing.Node.IsIn(Node)).ToDictionary(thing => thing.Node);
        if (isFirst)
        {
            if (Says("tilt") is { } limits && limits.Split(' ') is [var least, var most]) tilt = new(float.Parse(least), float.Parse(most));
            foreach (var piece in pieces.Values.OfType<BaseButton>()) LetTurn(piece);
        }
        Arrange();
    }

    void LetTurn(BaseButton piece)
    {
        piece.onDown += () =>
        {
            LetGo(); // a quick finger presses again before the next picture
            (speed, pulled, isPull) = (default, default, false);
            stroke = piece == this ? strokeAt(FromScreen(Finger.instance.Position)) : null;
            if (!GripsOf(piece).Any(grip => grip.IsFree())) this.StopTweens();
            int press = ++presses;
            piece.WhenLetGo(() =>
            {
                if (press == presses) LetGo();
            });
        };
        piece.onDrag += finger =>
        {
            pulled += finger.Delta;
            isPull |= pulled.Length() >= Touch.Slip;
            Grip[] free = [.. GripsOf(piece).Where(grip => grip.IsFree())];
            if (stroke != null) stroke();
            else if (held != null) held.Follow(finger.Position, finger.Delta);
            else if (free.Length == 0)
            {
                speed = finger.Delta == default ? speed / 4 : Vector2.Clamp(Vector2.Lerp(speed, finger.Delta, .5f), new(-Fastest), new(Fastest));
                TurnBy(finger.Delta);
            }
            else if (isPull)
            {
                held = free.MaxBy(grip => grip.Fits(finger.Position, pulled))!;
                held.Grab();
                held.Follow(finger.Position, pulled); // a flick may be over before the next picture
            }
        };
        piece.onUp += () =>
        {
            if (!isPull)
            {
                Tap(piece);
                if (NearOf(piece) != null) GoTo(piece);
            }
            if (speed.Length() < 1) return;
            var (from, way) = (new Vector2(Yaw, Pitch), speed * Pull * Push);
            Tween.Start(this, GlideSeconds, () => t => Stand(from.X + way.X * t, from.Y + way.Y * t)).Ease(Ease.OutQuart);
        };
    }

    void LetGo()
    {
        var grip = held;
        held = null;
        grip?.LetGo();
    }

    /// <summary>A tap can only mean one thing. What can be moved in two ways, none of them the usual one, shows both.</summary>
    void Tap(BaseButton piece)
    {
        if (MeantBy(piece) is { } meant) meant.Tap();
        else foreach (var grip in GripsOf(piece).Where(grip => grip.IsFree())) grip.Sway();
    }

    internal Grip? MeantBy(BaseButton handle) => GripsOf(handle).ToArray() is [var only] ? only : GripsOf(handle).FirstOrDefault(grip => grip.IsUsual);

    internal IEnumerable<Grip> GripsOf(BaseButton handle) => grips.Where(grip => grip.IsBy(handle));

    /// <summary>From now on the finger moves a piece by itself: <c>radio.Let(knob, 7, stop => new(yaw: stop * 40))</c>. Several ways of one handle differ in where the finger pulls it.</summary>
    public Grip Let(SceneObject piece, int stops, Func<float, Stance> way, params BaseButton[] handles)
    {
        var grip = new Grip(piece, stops, way, handles);
        grips.Add(grip);
        foreach (var handle in grip.Handles) handle.onWheel += notch => { if (GripsOf(handle).Count() == 1) grip.Turn(notch); };
        return grip;
    }

    /// <summary>From now on the finger moves a piece between two stops: as it stands now, and another one.</summary>
    public Grip Let(SceneObject piece, Stance to, params BaseButton[] handles)
    {
        var (place, turn) = (this[piece].Place, this[piece].Turn);
        return Let(piece, 2, stop => Stance.Of(Vector3.Lerp(place, to.PlaceFrom(place), stop), Vector3.Lerp(turn, to.TurnFrom(turn), stop)), handles);
    }

    /// <summary>Where a piece is seen, and how all that sticks to it moves on its way from one stance to another.</summary>
    internal (Vector3 Middle, Matrix4x4 Forth) Motion(SceneObject piece, Stance from, Stance to)
    {
        var body = this[piece];
        Matrix4x4 Seen(Stance stance) => body.FrameAt(stance.PlaceFrom(body.Place), stance.TurnFrom(body.Turn)) * model.View;
        Matrix4x4.Invert(Seen(from), out var back);
        return (Seen(from).Translation, back * Seen(to));
    }

    /// <summary>The finger has a piece: it comes a little nearer, with all that is on it.</summary>
    internal void Hold(SceneObject? piece)
    {
        inHand = piece == null ? null : this[piece];
        Arrange();
    }

    void TurnBy(Vector2 pulled) => Stand(Yaw + pulled.X * Pull, Pitch + pulled.Y * Pull);

    /// <summary>Turns the whole, at once.</summary>
    public void Stand(float yaw, float pitch)
    {
        float own = near == null ? tilt.X : NearOf(near)![1]; // one may look at it from above, however the whole tilts
        (model.Yaw, model.Pitch) = (yaw % 360, Math.Clamp(pitch, Math.Min(tilt.X, own), Math.Max(tilt.Y, own)));
        Arrange();
    }

    /// <summary>Turns the whole before our eyes, the shorter way round.</summary>
    public Tween StandBy(float yaw, float pitch, double seconds) => Tween.Start(this, seconds, () =>
    {
        var (from, up, way) = (Yaw, Pitch, MathF.IEEERemainder(yaw - Yaw, 360));
        return t => Stand(from + way * t, up + (pitch - up) * t);
    });

    /// <summary>Moves and turns a piece before our eyes.</summary>
    public Tween Shift(SceneObject piece, Stance to, double seconds) => Tween.Start(piece, seconds, () =>
    {
        var body = this[piece];
        var (place, turn) = (body.Place, body.Turn);
        return t =>
        {
            (body.Place, body.Turn) = (Vector3.Lerp(place, to.PlaceFrom(place), t), Vector3.Lerp(turn, to.TurnFrom(turn), t));
            Arrange();
        };
    });

    /// <summary>Moves and turns a piece at once.</summary>
    public void Put(SceneObject piece, Stance to)
    {
        var body = this[piece];
        (body.Place, body.Turn) = (to.PlaceFrom(body.Place), to.TurnFrom(body.Turn));
        Arrange();
    }

    /// <summary>Shows everything where it is seen now.</summary>
    public void Arrange()
    {
        model.Arrange();
        Frame();
        for (int i = 0; i < model.Bodies.Count; i++)
        {
            var body = model.Bodies[i];
            if (!pieces.TryGetValue(body.Node, out var thing)) continue; // a body that was drawn while the game runs
            if (thing.Order != i + 1) thing.Order = i + 1;
            bool isInHand = inHand != null && body.IsOn(inHand);
            var middle = isInHand ? Vector3.Lerp(inHand!.Middle, body.Middle, Lifted) : body.Middle;
            (thing.Position, thing.Scale) = (new(middle.X, middle.Y), new(isInHand ? Lifted : 1));
            foreach (var side in body.Sides) pieces.GetValueOrDefault(side.Node)?.Lie(side.Flat, side.Light);
        }
    }

    /// <summary>Another piece lies before the middle of this one.</summary>
    internal bool Hides(BaseButton piece) => IsElsewhere(piece) || IsCovered(piece);

    bool IsCovered(BaseButton piece) => BodyOf(piece) is { } body && model.Bodies.Any(other => other != body && pieces.GetValueOrDefault(other.Node)?.IsThere == true && other.Hides(body.Middle));

    /// <summary>How to turn it so that a piece is seen, or null if it is.</summary>
    public Vector2? WayTo(BaseButton piece)
    {
        if (BodyOf(piece) is not { } body || !IsCovered(piece) && piece.Bounds.Width > 1) return null;
        var side = body.Sides.FirstOrDefault(side => side.Node == piece.Node);
        var from = side == null ? body.Frame.Translation : Vector3.TransformNormal(side.Normal, body.Frame);
        float yaw = -MathF.Atan2(from.X, from.Z) * 180 / MathF.PI;
        return new(yaw - MathF.CopySign(Lean, yaw), Math.Clamp(15, tilt.X, tilt.Y));
    }

    /// <summary>Where a finger that holds it goes until a piece is seen.</summary>
    public IEnumerable<Vector2> PullTo(BaseButton piece)
    {
        if (WayTo(piece) is not { } way) yield break;
        var place = Finger.instance.Position + new Vector2(MathF.IEEERemainder(way.X - Yaw, 360), way.Y - Pitch) / Pull;
        for (int i = 0; i < 4; i++) yield return place; // held still at the end, it does not glide on
    }
}

/// <summary>Where a piece of something that turns in space is to stand: x to the right, y down, z out of its front; yaw, how far it looks up, how it leans. What is not said stays.</summary>
public readonly record struct Stance(float? x = null, float? y = null, float? z = null, float? yaw = null, float? up = null, float? lean = null)
{
    internal static Stance Of(Vector3 place, Vector3 turn) => new(place.X, place.Y, place.Z, turn.X, turn.Y, turn.Z);

    /// <summary>After a whole turn, or several, it stands as here.</summary>
    internal bool IsAsAfterATurn(Stance other) => new[] { x - other.x, y - other.y, z - other.z }.All(way => MathF.Abs(way ?? 0) < .1f)
        && new[] { yaw - other.yaw, up - other.up, lean - other.lean }.All(turn => MathF.Abs(MathF.IEEERemainder(turn ?? 0, 360)) < .1f);

    internal Vector3 PlaceFrom(Vector3 now) => new(x ?? now.X, y ?? now.Y, z ?? now.Z);
    internal Vector3 TurnFrom(Vector3 now) => new(yaw ?? now.X, up ?? now.Y, lean ?? now.Z);
}
