using System.Numerics;

/// <summary>Medals in the hollows of a lid. Each knob lies between three hollows and carries their medals one hollow on, clockwise; an empty one goes round with them.</summary>
sealed class Elmaq_06_RotateChange : PuzzleGame<Numbers, int>
{
    const double animTime = .6, GlowSeconds = .2;
    const float Lifted = 1.1f;

    // The hollows round each knob. Those of the lid: 0-3 above, 8-10 in the middle, 4-7 below.
    static readonly int[][] mapList = [[0, 1, 8], [1, 2, 9], [2, 3, 10], [4, 8, 5], [5, 9, 6], [6, 10, 7]];

    readonly ClickButton[] rotateBtn;
    readonly SceneObject[] gaoLiang, rotateObj, mapTrans;

    public Elmaq_06_RotateChange(RoomPart part, ClickButton[] rotateBtn, SceneObject[] gaoLiang, SceneObject[] rotateObj, SceneObject[] mapTrans,
        int[] initMapIndex, int[] tarMapIndex)
        : base(part, new Turntables(initMapIndex, tarMapIndex, mapList))
    {
        (this.rotateBtn, this.gaoLiang, this.rotateObj, this.mapTrans) = (rotateBtn, gaoLiang, rotateObj, mapTrans);
        (Pace, WinAfter) = (animTime, 1.2);
        for (int i = 0; i < rotateBtn.Length; i++)
        {
            int knob = i;
            rotateBtn[i].clickSnd = "none";
            rotateBtn[i].onDown += () => Act(knob);
        }
        Wire();
    }

    protected override Gesture GestureOf(int knob) => rotateBtn[knob];

    protected override void Sound(int knob) => AudioManager.Main.PlayNewSound("kdb_37_tiekuaiyidong", false, null);

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < rotateObj.Length; i++) rotateObj[i].Position = mapTrans[state[i]].Position;
    }

    protected override void Show(Numbers before, int knob, Numbers after, Action end)
    {
        QVMaster.showAndHide2DItem(gaoLiang[knob], GlowSeconds);
        var turning = rotateBtn[knob];
        int[] moved = [.. Enumerable.Range(0, rotateObj.Length).Where(i => before[i] != after[i])];
        foreach (int i in moved) rotateObj[i].Raise();
        Tween.Start(turning, animTime, () => t =>
        {
            turning.Rotation = 360 * t;
            foreach (int i in moved)
            {
                rotateObj[i].Position = Round(turning.Position, mapTrans[before[i]].Position, mapTrans[after[i]].Position, t);
                rotateObj[i].Scale = new(1 + (Lifted - 1) * MathF.Sin(t * MathF.PI)); // nearer to the eye on its way
            }
        }).Then(() =>
        {
            foreach (int i in moved) rotateObj[i].Raise(false);
            Draw(after);
            end();
        });
    }

    // A little flatter than a circle: else those on top would leave the picture.
    static Vector2 Round(Vector2 middle, Vector2 from, Vector2 to, float t)
    {
        float way = QVTool.Math.StandardValue(MathTool.GetTwoV2Angle(middle, to) - MathTool.GetTwoV2Angle(middle, from), 0, 360);
        return middle + Vector2.Transform(from - middle, Matrix3x2.CreateRotation(way * t * MathF.PI / 180)) * new Vector2(1, 1 - .2f * MathF.Sin(t * MathF.PI));
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var knob in rotateBtn) knob.CanClick = false;
        for (int i = 0; i < rotateObj.Length; i++) rotateObj[i].Hop(Now[i]);
    }
}
