using System.Numerics;
using Engine;

namespace QVTool;

public static class Mouse
{
    /// <summary>Where the pointer is, in the coordinates of an object.</summary>
    public static Vector2 GetMouseLocalPostion(SceneObject referenceTransform) => referenceTransform.FromScreen(Finger.instance.Position);

    public static Vector2 GetDeltaPostion(SceneObject referenceTransform) => GetMouseLocalPostion(referenceTransform);
}
