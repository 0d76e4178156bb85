using System.Numerics;

namespace Art;

/// <summary>Everything about a node that affects the light on its picture.</summary>
/// <remarks>Views share equal pictures, so <see cref="Batch.Key"/> compares all of it. Otherwise a node could get the shadow of another one.</remarks>
/// <param name="Shines">True for a lamp or a flame.</param>
/// <param name="Appears">True if a clip fades it in.</param>
/// <param name="Slides">True if a clip moves it.</param>
readonly record struct LitNode(Matrix3x2 ToView, bool Shines, bool Appears, bool Slides);
