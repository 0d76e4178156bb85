using System.Numerics;

/// <summary>A cut cloth on the sewing machine. The player moves it cell by cell.
/// Once the start of the next seam is under the needle, the machine sews the seam.</summary>
/// <param name="cloth">The cloth's number in the view.</param>
/// <param name="seams">Column and row of the start and end of each seam, counted from the middle of the cloth.</param>
/// <param name="start">The cell under the needle at the start.</param>
/// <param name="motor">The sound of the machine.</param>
sealed class CloseGame(RoomPart part, int cloth, int[] seams, (int X, int Y) start, Loop motor) : PuzzleGame<Numbers, Side>(part, new Seams(seams, start))
{
    const double PushSeconds = .1, SewSeconds = 1.4;
    const int Stitches = 30;            // segments of a sewn thread

    static readonly Vector2 needle = new(500, 440), cell = new(44, 30);

    ClickButton[] dirBtns;          // the arrows
    ClickButton[] closeObj;         // the cloths
    SceneObject[] xuanzhong;        // the light of each arrow
    SceneObject[][] closeCount;     // for each cloth, the marks of its seams
    Line[][] threads;               // for each cloth, the sewn threads
    Anim zhenAnim;                  // the machine running
    Anim yabuAnim;                  // the machine's foot going down

    public SceneObject Cloth => closeObj[cloth];

    protected override void Init()
    {
        (Pace, Asks) = (PushSeconds, Asks.Once);
        xuanzhong.Only(-1);
        dirBtns.WhenPressed(side =>
        {
            if (!IsOn) return;          // another cloth is under the needle
            QVMaster.showAndHide2DItem(xuanzhong[side], PushSeconds);
            Act((Side)side);
        });
        closeObj[cloth].clickSnd = "none";
        closeObj[cloth].Swipe(cell, () => IsOpen, side =>
        {
            bool canGo = Rules.Moves(Now).Contains(side);
            Act(side);
            return canGo;
        });
    }

    static Vector2 PlaceOf(Vector2 underNeedle) => needle - underNeedle * cell;

    protected override Gesture GestureOf(Side side) => dirBtns[(int)side];
    protected override void Sound(Side side) => PlayNewSound("kdb_19_yiwuMove");
    protected override void Refuse(Side side) => Cloth.Shake();

    protected override void Draw(Numbers state)
    {
        Cloth.StopTweens();
        Cloth.Position = PlaceOf(new(state[0], state[1]));
        closeCount[cloth].Only(state[2]);
        for (int seam = 0; seam < threads[cloth].Length; seam++) Stitch(seam, seam < state[2] ? 1 : 0);
    }

    /// <summary>Draws a seam as far as it is sewn, from 0 to 1.</summary>
    void Stitch(int seam, float far)
    {
        var (from, to) = EndsOf(seam);
        threads[cloth][seam].Points = [.. Enumerable.Range(0, (int)(far * Stitches) + 1).Select(i => Vector2.Lerp(from, to, (float)i / Stitches) * cell)];
    }

    (Vector2 From, Vector2 To) EndsOf(int seam) => (new(seams[seam * 4], seams[seam * 4 + 1]), new(seams[seam * 4 + 2], seams[seam * 4 + 3]));

    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        var pushed = new Vector2(before[0] - side.Offset.X, before[1] - side.Offset.Y);
        Cloth.MoveTo(PlaceOf(pushed), PushSeconds).Then(() =>
        {
            if (after[2] > before[2]) Sew(before[2], end); else end();
        });
    }

    void Sew(int seam, Action end)
    {
        var (from, to) = EndsOf(seam);
        Finger.instance.Drop();         // the machine pulls the cloth out of the player's hand
        PlayNewSound("kdb_19_fengrenjiluoxia");
        yabuAnim.Play(from: 0);
        After(yabuAnim.Seconds, () =>
        {
            closeCount[cloth].Only(-1);
            zhenAnim.Play(from: 0);
            motor.IsOn = true;
            Tween.Start(this, SewSeconds, () => t =>
            {
                Cloth.Position = PlaceOf(Vector2.Lerp(from, to, t));
                Stitch(seam, t);
            }).Ease(Ease.Linear).Then(() =>
            {
                motor.IsOn = false;
                zhenAnim.Pose(0);
                yabuAnim.Play(from: 1, speed: -1);
                closeCount[cloth].Only(seam + 1);
                end();
            });
        });
    }

    /// <summary>A state holds the cell under the needle and the number of sewn seams.</summary>
    sealed class Seams(int[] seams, (int X, int Y) start) : Rules<Numbers, Side>
    {
        // How far the needle can get from the middle of the cloth.
        const int Left = 7, Right = 8, Up = 3, Down = 4;

        public override Numbers Start { get; } = new(start.X, start.Y, 0);

        public override IEnumerable<Side> Moves(Numbers state)
        {
            return Enum.GetValues<Side>().Where(StaysUnderNeedle);

            bool StaysUnderNeedle(Side side) => state[0] - side.Offset.X is >= -Right and <= Left && state[1] - side.Offset.Y is >= -Down and <= Up;
        }

        public override Numbers Apply(Numbers state, Side side)
        {
            int x = state[0] - side.Offset.X, y = state[1] - side.Offset.Y;
            if (seams.AsSpan(state[2] * 4) is [var fromX, var fromY, var toX, var toY, ..] && (x, y) == (fromX, fromY)) return new(toX, toY, state[2] + 1);
            return new(x, y, state[2]);
        }

        public override bool Solved(Numbers state) => state[2] * 4 == seams.Length;
    }
}
