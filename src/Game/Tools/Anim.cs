namespace QVTool;

public static class Anim
{
    /// <summary>Rests a clip on one of its pictures.</summary>
    /// <param name="allFrame">So many pictures it is counted in.</param>
    public static void playToFrame(Engine.Anim _anim, int targetFrame, int allFrame) => _anim.Pose((float)targetFrame / allFrame);

    public static void PlayToFrame(Engine.Anim _anim, int targetFrame, int allFrame) => playToFrame(_anim, targetFrame, allFrame);

    /// <summary>A group as a whole over what is drawn beside it. Inside, all stays in its order.</summary>
    public static void ChangeOrderForGroup(Engine.SceneObject obj, int basicsOrder) => obj.Order = basicsOrder;
}
