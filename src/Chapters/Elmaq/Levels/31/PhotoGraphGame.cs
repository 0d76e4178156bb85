/// <summary>A picture on six panes, two in a row. One knob turns the upper four panes by one place, the other turns the lower four.
/// The player swaps the middle pair by pressing one pane, then the other.</summary>
/// <param name="start">The place of each pane at first, row by row. Pane n belongs in place n.</param>
sealed class PhotoGraphGame(RoomPart part, int[] start) : TurningGame(part, new Turntables(start, [.. start.Order()], rotateConnect))
{
    const double TurnSeconds = .7, GlowSeconds = .2;
    const int None = -1, Exchange = 2;

    // The places that each knob turns. The middle pair is a table of two places, once for each of its buttons.
    static readonly int[][] rotateConnect = [[0, 1, 3, 2], [2, 3, 5, 4], [2, 3], [2, 3]];

    ClickButton[] rotateBtn, photoBtn; SceneObject[] pictureGameObj, pictureTrans, rotateXuanZhong, xuanZhong;
    Choice chosen;                      // a middle pane, until the player presses the other one

    protected override void Init()
    {
        (Pace, HasWinSound) = (TurnSeconds, false);     // the photo makes its own sound when it comes out
        Turn([.. rotateBtn, .. photoBtn], pictureGameObj, pictureTrans.Select(place => place.Position), "kdb_31_xuanzhuanpingtu", TurnSeconds);
        chosen = new(Part.Panel, Mark);
        chosen.Clear();
    }

    protected override void Press(int move)
    {
        int button = Turntables.TableOf(move);
        if (button < Exchange || chosen.Piece != None && chosen.Piece != button - Exchange)
        {
            chosen.Clear();
            Act(button < Exchange ? move : Exchange);
            return;
        }
        PlayNewSound("Click");
        chosen.Set(chosen.Piece == None ? button - Exchange : None);
    }

    void Mark(int pane)
    {
        foreach (var mark in xuanZhong) mark.Alpha = 1;     // the last swap has faded the marks out
        xuanZhong.Only(pane);
    }

    public override bool IsForgetful => true;

    /// <summary>A swap takes a press on both panes.</summary>
    public override IEnumerable<Gesture> SolvingGestures => base.SolvingGestures.SelectMany(press => press.Button == photoBtn[0] ? SwapGestures : [press]);

    Gesture[] SwapGestures => chosen.Piece == None ? [photoBtn[0], photoBtn[1]] : [photoBtn[1 - chosen.Piece]];

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move == Exchange) foreach (var mark in xuanZhong) QVMaster.showAndHide2DItem(mark, GlowSeconds);
        else QVMaster.showAndHide2DItem(rotateXuanZhong[Turntables.TableOf(move)], GlowSeconds);
        base.Show(before, move, after, end);
    }

    protected override void Unchoose() => chosen.Clear();
}
