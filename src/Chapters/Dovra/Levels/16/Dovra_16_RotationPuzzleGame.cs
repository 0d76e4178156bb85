using System.Numerics;

/// <summary>Draws <see cref="SixSidedPanes"/>. A tap rotates a pane.
/// Arrows push the rows of three sideways, under the frame and out at the other end.</summary>
/// <param name="cells">The cell of each pane at the start.</param>
/// <param name="turns">The rotation of each pane at the start, in sixths.</param>
sealed class Dovra_16_RotationPuzzleGame(RoomPart part, int[] cells, int[] turns) : PuzzleGame<Numbers, int>(part, new SixSidedPanes(cells, turns))
{
    const double TurnSeconds = .4, ShiftSeconds = 1;
    const float Sixth = 360f / SixSidedPanes.Sides;

    ClickButton[] btns;         // the panes
    ClickButton[] btnsArrow;    // two arrows for each row of three
    SceneObject[] initPos;      // the cells
    ClickButton TipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Dovra_16_GameInfo4");
        LetTurn(btns, Act, _ => Sixth);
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
        var (pane, way) = Counters.Read(move);
        (move < SixSidedPanes.Panes ? btns[pane].TurnBy(Sixth * way, TurnSeconds) : Shift(before, after, SixSidedPanes.IsToLeft(move) ? -1 : 1)).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>Moves each pane of the row by one cell. The last one slides under the frame and comes out at the other end.</summary>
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
