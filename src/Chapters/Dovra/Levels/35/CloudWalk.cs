using System.Numerics;

/// <summary>A wooden cloud moves from bed to bed, and arrows show where it can go. The beds that it waters bloom.
/// If it leaves its route, it floats home and everything wilts.</summary>
/// <param name="mapFrom">The bed at one end of each path.</param>
/// <param name="mapTo">The bed at the other end.</param>
/// <param name="way">The beds of the cloud's route, in order.</param>
sealed class CloudWalk(RoomPart part, int[] mapFrom, int[] mapTo, int[] way) : PuzzleGame<Numbers, int>(part, new CloudWalk.Beds(mapFrom, mapTo, way))
{
    const double StepSeconds = .2, HomeSeconds = .6;

    ClickButton[] OpenBtns, beds; SceneObject moveObj; SceneObject[] blooms;     // the arrows move with the cloud: left, up, right, down

    protected override void Init()
    {
        Pace = .15;
        OpenBtns.WhenPressed(Act);
        beds.WhenPressed(bed => Act(Array.IndexOf(Beds.Steps, bed - Now[0])));      // the player can also press the next bed itself
    }

    protected override Gesture GestureOf(int arrow) => OpenBtns[arrow];

    protected override void Sound(int arrow) => PlayNewSound("wisk_35_qizi");

    /// <summary>No path leads that way.</summary>
    protected override void Refuse(int arrow)
    {
        PlayNewSound("ui.no");
        moveObj.Shake();
    }

    protected override void Draw(Numbers state)
    {
        moveObj.StopTweens();
        moveObj.Position = beds[state[0]].Home;
        for (int arrow = 0; arrow < OpenBtns.Length; arrow++) OpenBtns[arrow].Visible = !IsSolved && Rules.Moves(state).Contains(arrow);
        for (int bed = 0; bed < blooms.Length; bed++) blooms[bed].Visible = bed == 0 && HasStarted || way.Take(state[1]).Contains(bed);
    }

    protected override void Show(Numbers before, int arrow, Numbers after, Action end)
    {
        foreach (var button in OpenBtns) button.Visible = false;
        moveObj.MoveTo(beds[before[0] + Beds.Steps[arrow]].Home, StepSeconds).Then(() =>
        {
            if (after[1] > before[1])
            {
                if (!blooms[after[0]].Visible) PlayNewSound("water.drop");
                Arrive();
                return;
            }
            PlayNewSound("wisk_allErr");
            moveObj.MoveTo(beds[0].Home, HomeSeconds).Then(Arrive);
        });

        void Arrive()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>A state holds the bed under the cloud and its number of steps along the route.</summary>
    public sealed class Beds(int[] mapFrom, int[] mapTo, int[] way) : Rules<Numbers, int>
    {
        public static readonly int[] Steps = [-1, -4, 1, 4];

        public override Numbers Start { get; } = new(0, 0);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Steps.Length).Where(arrow =>
            mapFrom.Zip(mapTo).Any(path => path == (state[0], state[0] + Steps[arrow]) || path == (state[0] + Steps[arrow], state[0])));

        public override Numbers Apply(Numbers state, int arrow)
        {
            int bed = state[0] + Steps[arrow], steps = state[1];
            return steps < way.Length && way[steps] == bed ? new(bed, steps + 1) : Start;
        }

        public override bool Solved(Numbers state) => state[1] == way.Length;
    }
}
