using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>The content of a view, batch by batch. It is painted on request.</summary>
/// <param name="isOutdoors">True if anything in the view is marked <c>scenery="far"</c>, as the sky of an outdoor view is.</param>
sealed class Batches(List<Batch> all, SKSize size, bool isOutdoors, SharedPictures shared)
{
    /// <param name="scale">Pixels for each unit of the view.</param>
    /// <param name="only">What to paint. Without it, everything.</param>
    public IReadOnlyList<Layer> Paint(float scale, Node? only)
    {
        var batches = only == null ? all : all.FindAll(batch => batch.Node.IsIn(only));
        var painted = new Picture?[batches.Count];
        ArtException.Unwrap(() =>
        {
            if (isOutdoors) PaintOutdoors(batches, painted, scale);
            else Painters.For(painted.Length, i => painted[i] = shared.Get(batches[i], scale));
        });
        return [.. batches.Zip(painted).Where(pair => pair.Second != null).Select(pair => LayerOf(pair.First, pair.Second!))];

        static Layer LayerOf(Batch batch, Picture picture) => new(batch.Node, picture, batch.Blend)
        {
            Bent = batch.IsBent ? batch : null,
            Waiting = picture.IsPainted ? null : batch,
        };
    }

    /// <summary>What the player sees at a place.</summary>
    /// <param name="now">The current state of the nodes.</param>
    public Seen SeenAt(Vector2 place, NodeState[] now)
    {
        for (int i = all.Count - 1; i >= 0; i--)
            if (At(place, all[i], now) is { } found) return found with { Node = all[i].Node };
        return new("", false);
    }

    /// <summary>True if a node has a picture, or anything in it has.</summary>
    public bool Draws(Node node) => all.Exists(batch => batch.Node.IsIn(node));

    /// <summary>True if the player sees a node, or something in it, at a place.</summary>
    public bool Shows(Node node, Vector2 place, NodeState[] now)
    {
        int own = all.FindLastIndex(batch => batch.Node.IsIn(node) && At(place, batch, now) != null);
        return own >= 0 && all.FindIndex(own + 1, batch => At(place, batch, now) != null) < 0;
    }

    static Seen? At(Vector2 place, Batch batch, NodeState[] now)
    {
        var state = now[batch.Node.Index];
        if (!state.Shows(place) || !Matrix3x2.Invert(state.Motion, out var back)) return null;
        var at = Vector2.Transform(place, back);
        return batch.SeenAt(new(at.X, at.Y));
    }

    /// <summary>Records the drawing of a single object in its current state, without light.</summary>
    public SKPicture Record(Extract only, NodeState[] now) => Recording.Of(null, canvas =>
    {
        foreach (var batch in all)
        {
            var state = now[batch.Node.Index];
            if (state.Opacity < .5f || batch.Blend != BlendMode.Normal || batch.IsBent) continue;
            using var own = batch.Record(only);
            if (own == null) continue;
            canvas.Save();
            for (var cutout = state.Cutout; cutout != null; cutout = cutout.Outer)
            {
                Move(cutout.Motion);
                canvas.ClipPath(cutout.Shape.Path, SKClipOperation.Intersect, true);
            }
            Move(state.Motion);
            canvas.DrawPicture(own);
            canvas.Restore();
        }

        void Move(Matrix3x2 m) => canvas.SetMatrix(new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
    });

    /// <summary>Where the eyes are now.</summary>
    public IEnumerable<Vector2> Eyes(NodeState[] now) =>
        from batch in all
        from eye in batch.Eyes
        select Vector2.Transform(new(eye.X, eye.Y), now[batch.Node.Index].Motion);

    // Outdoors, a shadow depends on what lies behind. So everything is painted first, and lit afterwards.
    void PaintOutdoors(List<Batch> batches, Picture?[] painted, float scale)
    {
        var unlit = new Pieces?[batches.Count];
        Painters.For(batches.Count, i =>
        {
            if (batches[i].IsLit) unlit[i] = batches[i].Paint(scale, isOutdoors: true);
            else painted[i] = shared.Get(batches[i], scale);
        });
        var backdrop = new Backdrop(size);
        for (int i = 0; i < unlit.Length; i++) unlit[i]?.Join(ref backdrop, batches[i].Node.IsSeenAtStart);
        Painters.For(batches.Count, i => painted[i] = unlit[i] is { } pieces ? pieces.Light() : painted[i]);
    }
}
