using System.Numerics;

namespace Art;

/// <summary>Everything about a node that can affect the light on its picture. Views share equal pictures, so <see cref="Batch.Key"/> compares all of it.
/// Otherwise one node would get the shadow of another, depending on which was painted first.</summary>
/// <param name="Shines">True for a lamp or a flame.</param>
/// <param name="Appears">True if a clip fades it in.</param>
/// <param name="Slides">True if a clip moves it.</param>
readonly record struct Stance(Matrix3x2 ToView, bool Shines, bool Appears, bool Slides);
