using System.Numerics;
using SkiaSharp;

/// <summary>A train that drives from stop to stop, around the bends of its rails. It stops at each bolt and pulls it off.</summary>
sealed class ToyTrain(SceneObject train, SceneObject[] stops, SceneObject[] bolts)
{
    const string Rolling = "kdb_09_huadong", Pulling = "kdb_09_xiaoshi";
    const float Speed = 440, Bend = 18, Axle = 20, Nose = 68;
    const double PullSeconds = .4;

    public Tween Drive()
    {
        var road = Road();
        float pull = Speed * (float)PullSeconds, length = road.Length + pull * bolts.Length; // plus the distance that it loses while it stops at the bolts
        var barred = bolts.Select(bolt => (Bolt: bolt, Place: Array.IndexOf(road, road.MinBy(point => Vector2.Distance(point, bolt.Home))) - Nose)).ToList();
        var isOff = new HashSet<SceneObject>();
        var sound = AudioManager.instance.PlayNewSound(Rolling, true, null);
        return Tween.Start(train, length / Speed, () => t =>
        {
            float place = t * length;
            bool waits = false;
            foreach (var (bolt, barrier) in barred)
            {
                if (place < barrier) break;
                if (isOff.Add(bolt)) Pull(bolt);
                waits = place < barrier + pull;
                place = Math.Max(barrier, place - pull);
            }
            if (sound.playing == waits) sound.PlayOrPause(!waits);
            StandAt(road, place);
        }).Ease(Ease.Linear).Then(() => AudioManager.instance.StopSound(Rolling));
    }

    static void Pull(SceneObject bolt)
    {
        AudioManager.instance.PlayNewSound(Pulling);
        bolt.MoveBy(new(0, -60), PullSeconds);
        bolt.FadeTo(0, PullSeconds);
    }

    // The train rests on two axles, so that it swings around the bends.
    void StandAt(Vector2[] road, float place)
    {
        Vector2 back = At(place - Axle), front = At(place + Axle), way = front - back;
        (train.Position, train.Rotation) = (At(place), MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);

        Vector2 At(float length) => road[(int)Math.Clamp(length, 0, road.Length - 1)];
    }

    /// <summary>One point for each unit of length.</summary>
    Vector2[] Road()
    {
        using var line = new SKPathBuilder();
        SKPoint[] points = [.. stops.Prepend(train).Select(stop => new SKPoint(stop.Home.X, stop.Home.Y))];
        line.MoveTo(points[0]);
        for (int i = 1; i + 1 < points.Length; i++) line.ArcTo(points[i], points[i + 1], Bend);
        line.LineTo(points[^1]);
        using var path = line.Detach();
        using var measure = new SKPathMeasure(path);
        return [.. Enumerable.Range(0, (int)measure.Length).Select(length => measure.GetPosition(length)).Select(point => new Vector2(point.X, point.Y))];
    }
}
