/// <summary>Medals in the hollows of a lid. Each knob lies between three hollows and moves their medals on by one hollow, clockwise.
/// An empty hollow moves on with them.</summary>
sealed class Elmaq_06_RotateChange(RoomPart part, int[] start, int[] goal) : TurningGame(part, new Turntables(start, goal, knobs))
{
    const double TurnSeconds = .6, GlowSeconds = .2;

    // The hollows around each knob: 0-3 are above, 8-10 in the middle, 4-7 below.
    static readonly int[][] knobs = [[0, 1, 8], [1, 2, 9], [2, 3, 10], [4, 8, 5], [5, 9, 6], [6, 10, 7]];

    ClickButton[] rotateBtn; SceneObject[] gaoLiang, rotateObj, mapTrans;

    protected override void Init()
    {
        (Pace, WinAfter, HasWinSound) = (TurnSeconds, 1.2, false);     // the chest makes its own sound when it opens
        Turn(rotateBtn, rotateObj, mapTrans.Select(hollow => hollow.Position), "kdb_37_tiekuaiyidong", TurnSeconds);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int knob = Turntables.TableOf(move);
        QVMaster.showAndHide2DItem(gaoLiang[knob], GlowSeconds);
        rotateBtn[knob].TurnBy(move < 0 ? -360 : 360, TurnSeconds);
        base.Show(before, move, after, end);
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var knob in rotateBtn) knob.CanClick = false;
    }
}
