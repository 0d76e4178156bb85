using System.Numerics;

/// <summary>The dormouse stores his nuts by lamplight. One lamp goes out at each step.
/// When all are out, he begins again, and his shadow repeats what he has just done.</summary>
/// <param name="way">The steps of a solution, over one try or two: U, R, D, L.</param>
sealed class MoveBoxGame(RoomPart part, int stage, string board, int steps, string way) : PuzzleGame<NutBoard, Side>(part, new NutRules(board, steps))
{
    const double StepSeconds = .28, DarkSeconds = .9, DawnSeconds = .7;
    const float Darkness = .72f;
    static readonly Vector2 peeping = new(-40, -16);    // where the shadow peeps out behind the dormouse when both begin

    ClickButton[] playerBtn;    // up, right, down, left
    ClickButton[] playerObj;    // the dormouse
    SceneObject[] blackPlayerObj, dirObj; SceneObject[][] boxObj, number;       // dirObj: the arrows on the buttons
    SceneObject night;                                  // falls when the last lamp goes out
    GameBoard cells;

    NutRules Board => (NutRules)Rules;

    IEnumerable<SceneObject> Pieces => [playerObj[stage], blackPlayerObj[stage], .. boxObj[stage]];

    protected override void Init()
    {
        Solution = [.. way.Where(char.IsLetter).Select(step => (Side)"URDL".IndexOf(step))];
        HasWinSound = stage < playerObj.Length - 1;     // the last picture opens a compartment, which has its own sound
        cells = new(playerObj[stage], Board.Wood.Columns, Board.Wood.Rows);
        foreach (var (side, arrow) in playerBtn.Index())
        {
            arrow.clickSnd = "none";
            arrow.onDown += () => Act((Side)side);
        }
        playerObj[stage].Lead(cells.CellSize, () => IsOpen, Act);
    }

    protected override Gesture GestureOf(Side side) => playerBtn[(int)side];
    protected override void Sound(Side side) => PlayNewSound("kdb_51_yidong");

    protected override void Draw(NutBoard state)
    {
        foreach (var (i, piece) in Pieces.Index())
        {
            piece.StopTweens();
            piece.Position = cells[state.Cells[i]];
        }
        if (state.Cells[NutBoard.Shadow] == state.Cells[NutBoard.Dormouse]) blackPlayerObj[stage].Position += peeping;
        blackPlayerObj[stage].Visible = state.HasShadow;
        Light(state);
        if (!IsOn) return;      // the buttons belong to all pictures, and only one is played
        var open = Board.Moves(state).ToHashSet();
        foreach (var (side, arrow) in dirObj.Index()) arrow.Visible = open.Contains((Side)side);
    }

    protected override void Show(NutBoard before, Side side, NutBoard after, Action end)
    {
        var walked = Board.Walked(before, side)!;
        Light(walked);
        bool isThrough = false;
        foreach (var (i, piece) in Pieces.Index())
        {
            int to = walked.Cells[i];
            if (to == before.Cells[i]) continue;
            bool isFar = !Board.AreNear(before.Cells[i], to);
            isThrough |= isFar;
            piece.MoveTo(cells[isFar ? Board.OtherTree(to) : to], StepSeconds);
        }
        After(StepSeconds + Clock.Frame, () =>
        {
            if (isThrough) PlayNewSound("kdb_51_chuansongmen");
            Draw(walked);
            if (walked.Equals(after)) end();
            else Night(from: 0, to: Darkness, DarkSeconds).Then(() =>
            {
                PlayNewSound("vanish");
                Draw(after);
                StepOut(blackPlayerObj[stage]);
                Night(from: Darkness, to: 0, DawnSeconds).Then(() => night.Visible = false);
                end();
            });
        });
    }

    Tween Night(float from, float to, double seconds)
    {
        night.Visible = true;
        return Tween.Start(night, seconds, () => t => night.Alpha = from + (to - from) * t);
    }

    /// <summary>Moves the shadow out from behind the dormouse, so that the player sees it before anybody moves.</summary>
    static void StepOut(SceneObject shadow)
    {
        var place = shadow.Position;
        shadow.Position = place - peeping;
        shadow.MoveTo(place, DawnSeconds);
    }

    void Light(NutBoard state)
    {
        foreach (var (i, lamp) in number[stage].Index()) lamp.Visible = i < steps - state.Steps.Count;
    }
}
