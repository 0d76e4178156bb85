using System.Numerics;

namespace Engine;

/// <summary>How objects move by themselves.</summary>
public static class Motion
{
    /// <summary>Leaves a thing where it is. Nothing that was to follow happens.</summary>
    public static void StopTweens(this ILife target) => Clock.instance.StopTweens(target);

    public static Tween MoveTo(this SceneObject target, Vector2 to, double seconds) => Tween.Start(target, seconds, () =>
    {
        var from = target.Position;
        return t => target.Position = Vector2.Lerp(from, to, t);
    });

    /// <summary>In a bow, as who jumps.</summary>
    public static Tween LeapTo(this SceneObject target, Vector2 to, double seconds, float height) => Tween.Start(target, seconds, () =>
    {
        var from = target.Position;
        return t => target.Position = Vector2.Lerp(from, to, t) - new Vector2(0, height * 4 * t * (1 - t));
    });

    /// <summary>Adds up with other moves.</summary>
    public static Tween MoveBy(this SceneObject target, Vector2 by, double seconds) => Tween.Start(target, seconds, () =>
    {
        float done = 0;
        return t => (target.Position, done) = (target.Position + by * (t - done), t);
    });

    /// <summary>The way that its drawing gives it, counted from where it was drawn: <c>way="0 0 190 0 190 72"</c>.</summary>
    public static Vector2[] WayAsDrawn(this SceneObject thing) =>
        [.. thing.Says("way")!.Split(' ').Select(float.Parse).Chunk(2).Select(place => thing.Home + new Vector2(place[0], place[1]))];

    /// <summary>From point to point at an even speed.</summary>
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

    /// <summary>The shorter way round.</summary>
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

    /// <summary>Where a place comes that turns round a hub: a piece that rides on a disc, a pan on its beam.</summary>
    public static Vector2 Turned(this Vector2 place, float degrees, Vector2 hub = default) => Vector2.Transform(place, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), hub));

    /// <summary>Shows one of them and hides the others; -1 hides all.</summary>
    public static void Only(this IReadOnlyList<SceneObject> things, int number)
    {
        for (int i = 0; i < things.Count; i++) things[i].Active = i == number;
    }

    /// <summary>Shows a number: <c>score0_7</c> is the seven of its first place, which counts most.</summary>
    public static void ShowNumber(this IReadOnlyList<IReadOnlyList<SceneObject>> places, int number)
    {
        for (int i = places.Count - 1; i >= 0; i--, number /= 10) places[i].Only(number % 10);
    }

    /// <summary>Grows a little and back again: pieces that are glad, one after the other.</summary>
    /// <param name="size">The thing's own size, if it lies there smaller.</param>
    public static Tween Hop(this SceneObject target, int order, float size = 1) =>
        Tween.Start(target, .35, () => t => target.Scale = new(size + size * .25f * MathF.Sin(t * MathF.PI))).Delay(order * .08);

    /// <summary>Trembles: that cannot be done. It keeps its place, whatever else becomes of it meanwhile.</summary>
    public static void Shake(this SceneObject target)
    {
        if (target.Tremor == default) Tween.Start(new Trembling(target), .2, () => t => target.Tremor = new(5 * MathF.Sin(t * MathF.Tau * 2) * (1 - t), 0));
    }

    /// <summary>Whoever stops the thing does not stop this: it would be seen beside its place for good.</summary>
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
