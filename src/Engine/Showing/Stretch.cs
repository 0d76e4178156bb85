using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>Draws a picture without holes larger or smaller, in less than half of Skia's time.
/// It is for pop-ups that grow: nothing larger ever moves.</summary>
static class Stretch
{
    const int One = 1 << 16; // one pixel, for places that are computed in whole numbers
    const ulong Low = 0x00FF00FF00FF00FF;

    /// <param name="origin">Where the picture begins on the target.</param>
    /// <param name="area">The area of the target to draw.</param>
    public static void Draw(Frame picture, Vector2 origin, float zoom, Frame target, SKRectI area)
    {
        area = area.Common(new(Edge(origin.X), Edge(origin.Y), Edge(origin.X + picture.Width * zoom), Edge(origin.Y + picture.Height * zoom)));
        if (area.IsEmpty) return;
        int first = Place(area.Left, origin.X, zoom), step = (int)MathF.Round(One / zoom), last = (picture.Width - 1) * One - 1;
        int from = Math.Clamp(first, 0, last) / One, to = Math.Clamp(first + step * (area.Width - 1), 0, last) / One + 2;
        var mixed = ArrayPool<ushort>.Shared.Rent((to - from) * 4);
        for (int y = area.Top; y < area.Bottom; y++)
        {
            int place = Math.Clamp(Place(y, origin.Y, zoom), 0, (picture.Height - 1) * One - 1), row = place / One;
            Mix(picture.Row(row, from, to - from), picture.Row(row + 1, from, to - from), (ushort)(place % One / 256), mixed);
            var stretched = MemoryMarshal.Cast<byte, uint>(target.Row(y, area.Left, area.Width));
            Scale(MemoryMarshal.Cast<ushort, ulong>(mixed), first - from * One, step, (to - from - 1) * One - 1, stretched);
        }
        ArrayPool<ushort>.Shared.Return(mixed);
    }

    // A pixel belongs to the picture if its middle does.
    static int Edge(float place) => (int)MathF.Ceiling(place - .5f);

    static int Place(int pixel, float origin, float zoom) => (int)MathF.Round(((pixel + .5f - origin) / zoom - .5f) * One);

    /// <summary>Blends two rows into one, with 16 bits for each colour.</summary>
    static void Mix(Span<byte> upper, Span<byte> lower, ushort share, Span<ushort> mixed)
    {
        var (more, rest) = (new Vector<ushort>(share), new Vector<ushort>((ushort)(256 - share)));
        int i = 0;
        for (; i <= upper.Length - Vector<byte>.Count; i += Vector<byte>.Count)
        {
            Vector.Widen(new Vector<byte>(upper[i..]), out var upperLeft, out var upperRight);
            Vector.Widen(new Vector<byte>(lower[i..]), out var lowerLeft, out var lowerRight);
            (upperLeft * rest + lowerLeft * more >> 8).CopyTo(mixed[i..]);
            (upperRight * rest + lowerRight * more >> 8).CopyTo(mixed[(i + Vector<ushort>.Count)..]);
        }
        for (; i < upper.Length; i++) mixed[i] = (ushort)(upper[i] * (256 - share) + lower[i] * share >> 8);
    }

    /// <summary>Blends each pixel from two neighbours, all four colours at once.</summary>
    /// <param name="last">The last place that has a neighbour.</param>
    static void Scale(ReadOnlySpan<ulong> row, int place, int step, int last, Span<uint> target)
    {
        ref ulong start = ref MemoryMarshal.GetReference(row);
        for (int i = 0; i < target.Length; i++, place += step)
        {
            int at = Math.Clamp(place, 0, last), right = at >> 8 & 255;
            ref ulong left = ref Unsafe.Add(ref start, at >> 16);
            ulong colours = left * (ulong)(256 - right) + Unsafe.Add(ref left, 1) * (ulong)right >> 8 & Low;
            colours |= colours >> 8;
            target[i] = (uint)(colours & 0xFFFF | colours >> 16 & 0xFFFF0000);
        }
    }
}
