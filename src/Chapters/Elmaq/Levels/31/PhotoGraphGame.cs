/// <summary>A picture on six panes, two in a row. One knob turns the upper four by one place, one the lower four; the middle pair changes places when both are pressed, one after the other.</summary>
/// <param name="start">The place of each pane, row by row. Its own has its number.</param>
sealed class PhotoGraphGame(RoomPart part, int[] start) : TurningGame(part, new Turntables(start, [.. start.Order()], rotateConnect))
{
    const double TurnSeconds = .7, GlowSeconds = .2;
    const int None = -1, Exchange = 2;

    // What goes round each knob; the middle pair is a table of two, once for each of its buttons.
    static readonly int[][] rotateConnect = [[0, 1, 3, 2], [2, 3, 5, 4], [2, 3], [2, 3]];

    ClickButton[] rotateBtn, photoBtn; SceneObject[] pictureGameObj, pictureTrans, rotateXuanZhong, xuanZhong;
    int firIndex = None;                // the middle pane that waits for the other one

    protected override void Init()
    {
        (Pace, HasWinSound) = (TurnSeconds, false);     // the photo is heard to come out
        Turn([.. rotateBtn, .. photoBtn], pictureGameObj, pictureTrans.Select(place => place.Position), "kdb_31_xuanzhuanpingtu", TurnSeconds);
        Choose(None);
    }

    protected override void Press(int move)
    {
        int button = Turntables.TableOf(move);
        if (button < Exchange || firIndex != None && firIndex != button - Exchange)
        {
            Choose(None);
            Act(button < Exchange ? move : Exchange);
            return;
        }
        PlayNewSound("Click");
        Choose(firIndex == None ? button - Exchange : None);
    }

    void Choose(int button)
    {
        firIndex = button;
        foreach (var mark in xuanZhong) mark.Alpha = 1;     // the last exchange let it fade
        xuanZhong.Only(button);
    }

    /// <summary>An exchange takes a press on both panes.</summary>
    public override IEnumerable<Gesture> Way => base.Way.SelectMany(press => press.Button != photoBtn[0] ? (Gesture[])[press] : firIndex switch
    {
        None => [photoBtn[0], photoBtn[1]],
        _ => [photoBtn[1 - firIndex]],
    });

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move == Exchange) foreach (var mark in xuanZhong) QVMaster.showAndHide2DItem(mark, GlowSeconds);
        else QVMaster.showAndHide2DItem(rotateXuanZhong[Turntables.TableOf(move)], GlowSeconds);
        base.Show(before, move, after, end);
    }

    protected override void Unchoose() => Choose(None);
}
