using System.Numerics;

/// <summary>Eight pegs around a wheel that keeps turning. The pegs stop at three depths, and the notches of the wheel have the same depths.
/// When all pegs fit at some position of the wheel, it stops there.</summary>
/// <param name="notches">The depths of the notches around the wheel.</param>
sealed class RotateConnectGame(RoomPart part, int[] notches) : PuzzleGame<RotateConnectGame.Ring, int>(part, new RotateConnectGame.Pegs(notches))
{
    const int Deepest = 2;
    const float Depth = 28, Notch = 45;
    const double DoMoveTime = .2, OutSeconds = .3, OutPause = .2, WheelRest = 1.5, WheelStep = .5;

    static readonly int[] connect = [5, -1, 6, 5, -1, 2, 1, -1];        // the peg that each peg pulls along, or -1

    ClickButton[] itemBtnArr; SceneObject[] itemObjArr, ins, outs, pulledIns, pulledOuts, pulls; SceneObject zhongjianRotate;

    Routine? turning;
    bool letsGo;    // false if the light was already on when the player came back to the level

    protected override void Init()
    {
        itemBtnArr.WhenPressed(Act);
        pulls.Only(-1);
        WinAfter = 1;
    }

    protected override Gesture GestureOf(int peg) => itemBtnArr[peg];
    protected override void Sound(int peg) => PlayNewSound("cedrin_17_shensuo");

    /// <summary>A restart puts the pegs back, but keeps the directions in which they move next.</summary>
    protected override Ring Again() => Now with { Stops = Start.Stops };

    /// <summary>In the drawing, each peg is at its deepest stop, where it holds the wheel.</summary>
    Vector2 PlaceOf(int peg, int stop) => itemObjArr[peg].Home + new Vector2(0, -(Deepest - stop) * Depth).Turned(peg * Notch);

    public override void Ready(int type)
    {
        letsGo = type == 1;
        base.Ready(type);
    }

    // When the light comes on, the pegs let go of the wheel, one after the other.
    protected override void Begin()
    {
        base.Begin();
        if (letsGo) foreach (var peg in itemObjArr) peg.Position = peg.Home;
        turning = Routine.Start(this, async routine =>
        {
            foreach (var (i, peg) in letsGo ? itemObjArr.Index() : [])
            {
                PlayNewSound("cedrin_17_shensuo");
                peg.MoveTo(PlaceOf(i, Now.Stops[i]), OutSeconds);
                await routine.Seconds(OutPause);
            }
            while (!IsSolved)
            {
                await routine.Seconds(WheelRest);
                await routine.End(zhongjianRotate.TurnBy(Notch, WheelStep));
            }
        });
    }

    protected override void Draw(Ring state)
    {
        if (IsSolved) turning?.Stop();
        foreach (var (i, peg) in itemObjArr.Index())
        {
            peg.StopTweens();      // it may still be moving
            peg.Position = PlaceOf(i, HasStarted ? state.Stops[i] : Deepest);
        }
        if (Pegs.TurnOf(notches, state.Stops) is >= 0 and var turn) zhongjianRotate.Rotation = turn * Notch;
        ShowWays(state);
    }

    /// <summary>Shows the direction in which each peg will move next.</summary>
    void ShowWays(Ring state)
    {
        if (IsSolved)
        {
            foreach (var arrow in (SceneObject[])[.. ins, .. outs, .. pulledIns, .. pulledOuts]) arrow.Visible = false;
            return;
        }
        for (int peg = 0; peg < ins.Length; peg++)
        {
            (ins[peg].Visible, outs[peg].Visible) = (Pegs.Next(state.Stops[peg], state.Way) > 0, Pegs.Next(state.Stops[peg], state.Way) < 0);
            bool isIn = Pegs.Next(state.Stops[peg], state.PulledWay) > 0, isPulled = connect.Contains(peg);
            (pulledIns[peg].Visible, pulledOuts[peg].Visible) = (isPulled && isIn, isPulled && !isIn);
        }
    }

    protected override void Show(Ring before, int peg, Ring after, Action end)
    {
        ShowWays(after);
        if (connect[peg] is >= 0 and var pulled)
        {
            QVMaster.showAndHide2DItem(pulls[peg], DoMoveTime);
            itemObjArr[pulled].MoveTo(PlaceOf(pulled, after.Stops[pulled]), DoMoveTime);
        }
        itemObjArr[peg].MoveTo(PlaceOf(peg, after.Stops[peg]), DoMoveTime).Then(() =>
        {
            int turn = Pegs.TurnOf(notches, after.Stops);
            if (turn < 0)
            {
                end();
                return;
            }
            turning?.Stop();
            zhongjianRotate.StopTweens();
            float way = QVTool.Math.StandardValue(turn * Notch - zhongjianRotate.Rotation, 0, 360);
            zhongjianRotate.TurnBy(way, .3 + way / 200).Then(end);
        });
    }

    /// <summary>The depth of each peg. A peg at the middle depth moves in the same direction as the last pressed peg.
    /// If another peg pulls it, it moves like the last pulled one.</summary>
    public readonly record struct Ring(Numbers Stops, int Way, int PulledWay);

    sealed class Pegs(int[] notches) : Rules<Ring, int>
    {
        public override Ring Start { get; } = new(new(new int[notches.Length]), 1, 1);
        public override IEnumerable<int> Moves(Ring state) => Enumerable.Range(0, notches.Length);
        public override bool Solved(Ring state) => TurnOf(notches, state.Stops) >= 0;

        /// <summary>The nearest solution: the pegs fit after half a turn of the wheel.</summary>
        public override IEnumerable<Ring> Goals => [Start with { Stops = new([.. notches[4..], .. notches[..4]]) }];

        public static int Next(int stop, int way) => stop == 0 ? 1 : stop == Deepest ? -1 : way;

        public override Ring Apply(Ring state, int peg)
        {
            int way = Next(state.Stops[peg], state.Way);
            var stops = state.Stops.With((peg, state.Stops[peg] + way));
            if (connect[peg] is not (>= 0 and var pulled)) return new(stops, way, state.PulledWay);
            int pulledWay = Next(stops[pulled], state.PulledWay);
            return new(stops.With((pulled, stops[pulled] + pulledWay)), way, pulledWay);
        }

        /// <summary>How far the wheel must turn so that all pegs fit, in notches. -1 if they never do.</summary>
        public static int TurnOf(int[] notches, Numbers stops)
        {
            int count = notches.Length;
            for (int turn = 0; turn < count; turn++)
                if (Enumerable.Range(0, count).All(peg => stops[peg] == notches[(peg - turn + count) % count])) return turn;
            return -1;
        }
    }
}
