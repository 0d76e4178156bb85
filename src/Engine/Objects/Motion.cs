using System.Numerics;

namespace Engine;

/// <summary>Tweens that move, turn, scale and fade objects.</summary>
public static class Motion
{
    /// <summary>Leaves an object where it is. Actions that were to follow its tweens are dropped.</summary>
    public static void StopTweens(this ILife target) => Clock.instance.StopTweens(target);

    public static Tween MoveTo(this SceneObject target, Vector2 to, double seconds) => Tween.Start(target, seconds, () =>
    {
        var from = target.Position;
        return t => target.Position = Vector2.Lerp(from, to, t);
    });

    /// <summary>Moves in an arc, like a jump.</summary>
    public static Tween LeapTo(this SceneObject target, Vector2 to, double seconds, float height) => Tween.Start(target, seconds, () =>
    {
        var from = target.Position;
        return t => target.Position = Vector2.Lerp(from, to, t) - new Vector2(0, height * 4 * t * (1 - t));
    });

    /// <summary>Can run together with other moves: the distances add up.</summary>
    public static Tween MoveBy(this SceneObject target, Vector2 by, double seconds) => Tween.Start(target, seconds, () =>
    {
        float done = 0;
        return t => (target.Position, done) = (target.Position + by * (t - done), t);
    });

    /// <summary>The path that the drawing gives this object: <c>way="0 0 190 0 190 72"</c>, counted from where the object was drawn.</summary>
    public static Vector2[] WayAsDrawn(this SceneObject thing) =>
        [.. thing.Numbers("way")!.Chunk(2).Select(place => thing.Home + new Vector2(place[0], place[1]))];

    /// <summary>Moves from point to point at an even speed.</summary>
    public static Tween MoveAlong(this SceneObject target, IReadOnlyList<Vector2> way, double seconds) => Tween.Start(target, seconds, () =>
    {
        Vector2[] points = [target.Position, .. way];
        float length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
        return t =>
        {
            float left = t * length;
            for (int i = 0; i + 1 < points.Length; i++)
            {
                float step = Vector2.Distance(points[i], points[i + 1]);
                if (left <= step || i + 2 == points.Length)
                {
                    target.Position = step == 0 ? points[i + 1] : Vector2.Lerp(points[i], points[i + 1], Math.Min(left / step, 1));
                    return;
                }
                left -= step;
            }
        };
    }).Ease(Ease.Linear);

    /// <summary>Turns the shorter way round.</summary>
    public static Tween TurnTo(this SceneObject target, float degrees, double seconds) => Tween.Start(target, seconds, () =>
    {
        float from = target.Rotation, way = MathF.IEEERemainder(degrees - from, 360);
        return t => target.Rotation = t < 1 ? from + way * t : degrees;
    });

    public static Tween TurnBy(this SceneObject target, float degrees, double seconds) => Tween.Start(target, seconds, () =>
    {
        float from = target.Rotation;
        return t => target.Rotation = from + degrees * t;
    });

    public static Tween ScaleTo(this SceneObject target, Vector2 to, double seconds) => Tween.Start(target, seconds, () =>
    {
        var from = target.Scale;
        return t => target.Scale = Vector2.Lerp(from, to, t);
    });

    /// <summary>Rotates a place about a hub: a piece that rides on a disc, a pan on its beam.</summary>
    public static Vector2 Turned(this Vector2 place, float degrees, Vector2 hub = default) =>
        Vector2.Transform(place, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), hub));

    /// <summary>Shows one of the objects and hides the others. -1 hides all.</summary>
    public static void Only(this IReadOnlyList<SceneObject> things, int number)
    {
        for (int i = 0; i < things.Count; i++) things[i].Visible = i == number;
    }

    /// <summary>Shows a number digit by digit: <c>score0_7</c> is a seven as the first digit.</summary>
    public static void ShowNumber(this IReadOnlyList<IReadOnlyList<SceneObject>> places, int number)
    {
        for (int i = places.Count - 1; i >= 0; i--, number /= 10) places[i].Only(number % 10);
    }

    /// <summary>Grows a little and back again, to celebrate. Pieces with a higher order start later.</summary>
    /// <param name="size">The object's usual scale, if that isn't 1.</param>
    public static Tween Hop(this SceneObject target, int order, float size = 1) =>
        Tween.Start(target, .35, () => t => target.Scale = new(size + size * .25f * MathF.Sin(t * MathF.PI))).Delay(order * .08);

    /// <summary>Trembles, to say that this can't be done. Other movements of the object go on undisturbed.</summary>
    public static void Shake(this SceneObject target)
    {
        if (target.Tremor == default) Tween.Start(new Trembling(target), .3, () => t => target.Tremor = new(11 * MathF.Sin(t * MathF.Tau * 3) * (1 - t), 0));
    }

    /// <summary>Runs against something that is in the way, and comes back. Other movements of the object go on undisturbed.</summary>
    public static void Bump(this SceneObject target, Vector2 way)
    {
        if (target.Tremor == default) Tween.Start(new Trembling(target), .35, () => t => target.Tremor = way * (4 * t * (1 - t)));
    }

    /// <summary>Owns the trembling in place of the object.
    /// Otherwise <see cref="StopTweens"/> could end it halfway, and the object would stay beside its place.</summary>
    sealed class Trembling(SceneObject thing) : ILife
    {
        public bool Exists => thing.Exists;
        public bool Rests => thing.Rests;
    }

    public static Tween FadeTo(this SceneObject target, float alpha, double seconds) => Tween.Start(target, seconds, () =>
    {
        float from = target.Alpha;
        return t => target.Alpha = from + (alpha - from) * t;
    });
}
