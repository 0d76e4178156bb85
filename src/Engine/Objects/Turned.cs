using System.Numerics;
using Art;

namespace Engine;

/// <summary>Something that the finger turns in space: a group with <c>turned="yaw pitch"</c>.
/// <c>tilt="least most"</c> limits how far the player can look at it from below and above.</summary>
/// <remarks>Its pieces are buttons like all others. A piece that faces away takes no press.</remarks>
public sealed partial class Turned : BaseButton
{
    const float Pull = .42f; // degrees for each unit of the window
    const float Lifted = 1.05f; // the size of a piece that the finger holds
    const float Lean = 22; // degrees: a piece that is brought into view is seen a little from the side

    // After a pull, the object glides on as far as it would have moved in this many frames.
    const float Push = 8, Fastest = 12; // Fastest: units of the window in a frame
    const double GlideSeconds = .6;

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

    /// <summary>A piece's place and rotation in space. Changes become visible with <see cref="Arrange"/>.</summary>
    public Body this[SceneObject piece] => BodyOf(piece) ?? throw new ArtException(Panel.File, 1, $"'{piece.Name}' has no solid=\"…\" in {Name}.");

    Body? BodyOf(SceneObject? piece)
    {
        for (; piece != null && piece != this; piece = piece.Parent)
            if (model.Bodies.FirstOrDefault(body => body.Node == piece.Node) is { } found) return found;
        return null;
    }

    /// <summary>Called when the drawing is ready, and each time it has been read again.</summary>
    internal void Begin(View view)
    {
        bool isFirst = model == null;
        model = Model.In(view.Nodes).First(other => other.Node == Node);
        pieces = Panel.Objects.Where(thing => thing.Node.IsIn(Node)).ToDictionary(thing => thing.Node);
        if (isFirst)
        {
            if (Numbers("tilt") is [var least, var most]) tilt = new(least, most);
            foreach (var piece in pieces.Values.OfType<BaseButton>()) LetTurn(piece);
        }
        Arrange();
    }

    void LetTurn(BaseButton piece)
    {
        piece.onDown += () =>
        {
            if (!GripsOf(piece).Any(grip => grip.IsFree())) this.StopTweens(); // first, because what follows may turn the object
            LetGo(); // a quick finger may press again before the next picture
            (speed, pulled, isPull) = (default, default, false);
            stroke = piece == this ? strokeAt(FromScreen(Finger.instance.Position)) : null;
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
                if (piece.Says("near") != null) GoTo(piece);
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

    /// <summary>Does the one thing that a tap can mean.
    /// If the piece can be moved in several ways and none is the usual one, it sways in each to show them.</summary>
    void Tap(BaseButton piece)
    {
        if (MeantBy(piece) is { } meant) meant.Tap();
        else foreach (var grip in GripsOf(piece).Where(grip => grip.IsFree())) grip.Sway();
    }

    internal Grip? MeantBy(BaseButton handle) => GripsOf(handle).ToArray() is [var only] ? only : GripsOf(handle).FirstOrDefault(grip => grip.IsUsual);

    internal IEnumerable<Grip> GripsOf(BaseButton handle) => grips.Where(grip => grip.IsHeldBy(handle));

    /// <summary>Lets the finger move a piece: <c>radio.Let(knob, 7, stop => new(yaw: stop * 40))</c>.
    /// If one handle has several grips, the direction of the pull decides between them.</summary>
    public Grip Let(SceneObject piece, int stops, Func<float, Stance> way, params BaseButton[] handles)
    {
        var grip = new Grip(piece, stops, way, handles);
        grips.Add(grip);
        foreach (var handle in grip.Handles) handle.onWheel += notch => { if (GripsOf(handle).Count() == 1) grip.Turn(notch); };
        return grip;
    }

    /// <summary>Lets the finger move a piece between its current stance and another one.</summary>
    public Grip Let(SceneObject piece, Stance to, params BaseButton[] handles)
    {
        var (place, turn) = (this[piece].Place, this[piece].Turn);
        return Let(piece, 2, stop => Stance.Of(Vector3.Lerp(place, to.PlaceFrom(place), stop), Vector3.Lerp(turn, to.TurnFrom(turn), stop)), handles);
    }

    /// <summary>Where a piece appears, and how everything attached to it moves from one stance to another.</summary>
    internal (Vector3 Middle, Matrix4x4 Forth) Motion(SceneObject piece, Stance from, Stance to)
    {
        var body = this[piece];
        Matrix4x4 Seen(Stance stance) => body.FrameAt(stance.PlaceFrom(body.Place), stance.TurnFrom(body.Turn)) * model.View;
        Matrix4x4.Invert(Seen(from), out var back);
        return (Seen(from).Translation, back * Seen(to));
    }

    /// <summary>Brings the piece that the finger holds a little nearer, with everything on it.</summary>
    internal void Hold(SceneObject? piece)
    {
        inHand = piece == null ? null : this[piece];
        Arrange();
    }

    void TurnBy(Vector2 pulled) => Stand(Yaw + pulled.X * Pull, Pitch + pulled.Y * Pull);

    /// <summary>Turns the whole object at once.</summary>
    public void Stand(float yaw, float pitch)
    {
        float own = near == null ? tilt.X : near.Numbers("near")![1]; // a near piece may be looked at more steeply than the whole object
        (model.Yaw, model.Pitch) = (yaw % 360, Math.Clamp(pitch, Math.Min(tilt.X, own), Math.Max(tilt.Y, own)));
        Arrange();
    }

    /// <summary>Turns the whole object over time, the shorter way round.</summary>
    public Tween StandBy(float yaw, float pitch, double seconds) => Tween.Start(this, seconds, () =>
    {
        var (from, up, way) = (Yaw, Pitch, MathF.IEEERemainder(yaw - Yaw, 360));
        return t => Stand(from + way * t, up + (pitch - up) * t);
    });

    /// <summary>Moves and turns a piece over time.</summary>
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

    /// <summary>Shows every piece at its current place.</summary>
    public void Arrange()
    {
        model.Arrange();
        Frame();
        for (int i = 0; i < model.Bodies.Count; i++)
        {
            var body = model.Bodies[i];
            if (!pieces.TryGetValue(body.Node, out var thing)) continue; // a body that was added to the drawing while the game runs
            if (thing.Order != i + 1) thing.Order = i + 1;
            bool isInHand = inHand != null && body.IsOn(inHand);
            var middle = isInHand ? Vector3.Lerp(inHand!.Middle, body.Middle, Lifted) : body.Middle;
            (thing.Position, thing.Scale) = (new(middle.X, middle.Y), new(isInHand ? Lifted : 1));
            foreach (var side in body.Sides) pieces.GetValueOrDefault(side.Node)?.Lie(side.Flat, side.Light);
        }
    }

    /// <summary>True if the player can't press this piece, because the camera is elsewhere or another piece covers its middle.</summary>
    internal bool Hides(BaseButton piece) => IsElsewhere(piece) || IsCovered(piece);

    bool IsCovered(BaseButton piece)
    {
        return BodyOf(piece) is { } body && model.Bodies.Any(other => other != body && IsThere(other) && other.Hides(body.Middle));

        bool IsThere(Body other) => pieces.GetValueOrDefault(other.Node)?.IsThere == true;
    }

    /// <summary>The yaw and pitch that bring a piece into view. Null if it is visible.</summary>
    public Vector2? WayTo(BaseButton piece)
    {
        if (BodyOf(piece) is not { } body || !IsCovered(piece) && piece.Bounds.Width > 1) return null;
        var side = body.Sides.FirstOrDefault(side => side.Node == piece.Node);
        var from = side == null ? body.Frame.Translation : Vector3.TransformNormal(side.Normal, body.Frame);
        float yaw = -MathF.Atan2(from.X, from.Z) * 180 / MathF.PI;
        return new(yaw - MathF.CopySign(Lean, yaw), Math.Clamp(15, tilt.X, tilt.Y));
    }

    /// <summary>How a finger that holds the object must move to bring a piece into view.</summary>
    public IEnumerable<Vector2> PullTo(BaseButton piece)
    {
        if (WayTo(piece) is not { } way) yield break;
        var place = Finger.instance.Position + new Vector2(MathF.IEEERemainder(way.X - Yaw, 360), way.Y - Pitch) / Pull;
        for (int i = 0; i < 4; i++) yield return place; // the finger rests at the end, so the object doesn't glide on
    }
}

/// <summary>Place and rotation of a piece in space: x to the right, y down, z out of its front; yaw, how far it looks up, how it leans.
/// Values that are left out stay as they are.</summary>
public readonly record struct Stance(float? x = null, float? y = null, float? z = null, float? yaw = null, float? up = null, float? lean = null)
{
    internal static Stance Of(Vector3 place, Vector3 turn) => new(place.X, place.Y, place.Z, turn.X, turn.Y, turn.Z);

    /// <summary>True if the other stance looks the same, whole turns aside.</summary>
    internal bool LooksLike(Stance other) => new[] { x - other.x, y - other.y, z - other.z }.All(way => MathF.Abs(way ?? 0) < .1f)
        && new[] { yaw - other.yaw, up - other.up, lean - other.lean }.All(turn => MathF.Abs(MathF.IEEERemainder(turn ?? 0, 360)) < .1f);

    internal Vector3 PlaceFrom(Vector3 now) => new(x ?? now.X, y ?? now.Y, z ?? now.Z);
    internal Vector3 TurnFrom(Vector3 now) => new(yaw ?? now.X, up ?? now.Y, lean ?? now.Z);
}
