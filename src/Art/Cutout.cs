using SkiaSharp;

namespace Art;

/// <summary>The area through which something is visible (its <c>clip-path</c>), such as the window of a lock's wheels.</summary>
public sealed class Cutout
{
    internal Cutout(SKPath path) => (Path, Bounds) = (path, path.Bounds);

    internal SKPath Path { get; }

    // Skia computes bounds at the first call, which several threads must not do at once.
    internal SKRect Bounds { get; }
}
