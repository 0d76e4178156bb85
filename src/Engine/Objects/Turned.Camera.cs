using System.Numerics;

namespace Engine;

// The camera. A tap on a piece with near="yaw pitch zoom" brings it near, seen from that angle.
// A piece with within="it" can be pressed only while that one is near.
public sealed partial class Turned
{
    const double NearSeconds = .8, InSeconds = 1.1, AwaySeconds = .6;
    const float InFrom = -150; // the rotation from which the object comes into view
    const float Far = .55f; // the size from which the object comes into view

    static readonly Vector2 middleOfView = new(640, 360);

    /// <summary>Keeps the camera moving when a press stops the object's rotation.</summary>
    sealed class Eye(Turned thing) : ILife
    {
        public bool Exists => thing.Exists;
        public bool Rests => thing.Rests;
    }

    readonly Eye eye;
    BaseButton? near;
    Vector3 focus; // in the object's own coordinates
    float nearness, zoom = 1;

    public Turned() => eye = new(this);

    /// <summary>The piece that must be near before this one can be pressed.</summary>
    BaseButton? PlaceOf(SceneObject? piece)
    {
        for (; piece != null && piece != this; piece = piece.Parent)
            if (piece.Says("within") is { } place)
                return Panel.Find(place) as BaseButton ?? throw new Art.ArtException(Panel.File, 1, $"within=\"{place}\": there is no button with this name.");
        return null;
    }

    /// <summary>True if the camera must move before this piece can be pressed.</summary>
    public bool IsElsewhere(BaseButton piece) => piece != this && PlaceOf(piece) != near;

    /// <summary>The piece that must be pressed first to reach this one. Null if the player must go back, or can press it already.</summary>
    public BaseButton? CoverOf(BaseButton piece)
    {
        if (!IsElsewhere(piece)) return null;
        var place = PlaceOf(piece);
        while (place != null && PlaceOf(place) != near) place = PlaceOf(place);
        return place;
    }

    /// <summary>True if only the back button leads to this piece.</summary>
    public bool IsBehindUs(BaseButton piece) => IsElsewhere(piece) && CoverOf(piece) == null;

    void GoTo(BaseButton? place)
    {
        if (place == near) return;
        near = place;
        var view = place?.Numbers("near");
        var (from, close, size) = (focus, nearness, zoom);
        var to = place == null ? focus : this[place].Frame.Translation;
        Tween.Start(eye, NearSeconds, () => t =>
        {
            focus = close == 0 ? to : Vector3.Lerp(from, to, t);
            nearness = float.Lerp(close, place == null ? 0 : 1, t);
            zoom = float.Lerp(size, view?[2] ?? 1, t);
            Arrange();
        }).Ease(Ease.InOutCubic);
        StandBy(view?[0] ?? Yaw, view?[1] ?? Math.Clamp(Pitch, tilt.X, tilt.Y), NearSeconds);
    }

    /// <summary>Moves the camera one step back. Returns false if nothing is near.</summary>
    public bool GoBack()
    {
        if (near == null) return false;
        GoTo(PlaceOf(near));
        return true;
    }

    /// <summary>Turns a side towards the player. If a piece is near, the camera leaves it.</summary>
    public Tween Face(float yaw, float pitch)
    {
        GoTo(null);
        this.StopTweens();
        return StandBy(yaw, pitch, 1.2);
    }

    /// <summary>The object turns and grows into place when its view opens.</summary>
    public Tween TurnIn()
    {
        var (yaw, pitch) = (Yaw, Pitch);
        void Come(float t)
        {
            zoom = float.Lerp(Far, 1, t);
            Stand(yaw + InFrom * (1 - t), pitch);
        }
        Come(0);
        return Tween.Start(eye, InSeconds, () => Come).Ease(Ease.Out);
    }

    /// <summary>The object shrinks away before its view closes.</summary>
    public Tween BackAway() => Tween.Start(eye, AwaySeconds, () =>
    {
        float from = zoom;
        return t =>
        {
            zoom = float.Lerp(from, Far, t);
            Arrange();
        };
    }).Ease(Ease.InSine);

    /// <summary>Shows the whole object again, at once.</summary>
    public void Rest()
    {
        if (near == null && zoom == 1) return;
        (near, nearness, zoom) = (null, 0, 1);
        Stand(Yaw, Pitch);
    }

    void Frame()
    {
        if (zoom == 1 && nearness == 0 && Scale == Vector2.One) return;
        Scale = new(zoom);
        var seen = Vector3.Transform(focus, model.View);
        Position = Vector2.Lerp(Home, middleOfView, nearness) - nearness * Vector2.TransformNormal(new(seen.X, seen.Y), ToParent);
    }
}
