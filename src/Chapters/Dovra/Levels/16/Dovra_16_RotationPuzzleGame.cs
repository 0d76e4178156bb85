using System.Numerics;

/// <summary>The picture of <see cref="SixSidedPanes"/>: a tap turns a pane, arrows push the rows of three under the frame and out of it again.</summary>
/// <param name="cells">The cell of each pane at first.</param>
/// <param name="turns">How many sixths it is turned.</param>
sealed class Dovra_16_RotationPuzzleGame(RoomPart part, int[] cells, int[] turns) : PuzzleGame<Numbers, int>(part, new SixSidedPanes(cells, turns))
{
    const double TurnSeconds = .4, ShiftSeconds = 1;
    const float Sixth = 360f / SixSidedPanes.Sides;

    ClickButton[] btns, btnsArrow; SceneObject[] initPos; ClickButton TipsBtn;      // panes; two arrows for each row of three; the cells

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Dovra_16_GameInfo4");
        foreach (var (i, pane) in btns.Index())
        {
            pane.clickSnd = "none";
            pane.onDown += () => Act(i);
        }
        foreach (var (i, arrow) in btnsArrow.Index()) arrow.onDown += () => Act(SixSidedPanes.Panes + i);
    }

    protected override Gesture GestureOf(int move) => move < SixSidedPanes.Panes ? btns[move] : btnsArrow[move - SixSidedPanes.Panes];

    protected override void Sound(int move) => PlayNewSound(move < SixSidedPanes.Panes ? "pvr_xuanzhuansheng" : "glass.slide");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, pane) in btns.Index())
        {
            pane.StopTweens();
            (pane.Position, pane.Rotation) = (initPos[state[i]].Position, SixSidedPanes.TurnOf(state, i) * Sixth);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        (move < SixSidedPanes.Panes ? btns[move].TurnBy(Sixth, TurnSeconds) : Shift(before, after, SixSidedPanes.IsToLeft(move) ? -1 : 1)).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>Each pane of the row goes on by a cell. The one at the end hurries under the frame, and comes in at the other end.</summary>
    Tween Shift(Numbers before, Numbers after, int way)
    {
        var step = way * (initPos[1].Position - initPos[0].Position);
        var moved = btns.Index().Where(pane => before[pane.Index] != after[pane.Index]).ToArray();
        return Tween.Start(moved[0].Item, ShiftSeconds, () => t =>
        {
            foreach (var (i, pane) in moved)
            {
                Vector2 from = initPos[before[i]].Position, to = initPos[after[i]].Position;
                bool leaves = Vector2.Distance(from + step, to) > 1;
                pane.Position = !leaves ? from + step * t : t < .5f ? from + step * 2 * t : to - step * 2 * (1 - t);
            }
        });
    }
}
