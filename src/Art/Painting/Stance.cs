using System.Numerics;

namespace Art;

/// <summary>All that the light on a picture may ask about its node. Views share equal pictures, so each answer counts when <see cref="Batch.Key"/> compares them:
/// else one would get the shadow of another, whichever was painted first.</summary>
/// <param name="Shines">A lamp or flame.</param>
/// <param name="Appears">A clip fades it in.</param>
/// <param name="Slides">A clip moves it.</param>
readonly record struct Stance(Matrix3x2 ToView, bool Shines, bool Appears, bool Slides);
