using System.Numerics;

/// <summary>A wooden cloud goes from bed to bed, where arrows show a way, and each that it waters blooms. If it leaves its own way it floats home, and all wilts again.</summary>
/// <param name="mapFrom">Each path joins one of these beds…</param>
/// <param name="mapTo">… to one of these.</param>
/// <param name="way">The beds that it comes to, one after the other.</param>
sealed class CloudWalk(RoomPart part, int[] mapFrom, int[] mapTo, int[] way) : PuzzleGame<Numbers, int>(part, new CloudWalk.Beds(mapFrom, mapTo, way))
{
    const double StepSeconds = .2, HomeSeconds = .6;

    ClickButton[] OpenBtns, beds; SceneObject moveObj; SceneObject[] blooms;     // arrows: left, up, right, down; they go with the cloud

    protected override void Init()
    {
        Pace = .15;
        OpenBtns.WhenPressed(Act);
        beds.WhenPressed(bed => Act(Array.IndexOf(Beds.Steps, bed - Now[0])));      // who wants it there presses the bed, too
    }

    protected override Gesture GestureOf(int arrow) => OpenBtns[arrow];

    protected override void Sound(int arrow) => PlayNewSound("wisk_35_qizi");

    /// <summary>No path leads there.</summary>
    protected override void Refuse(int arrow)
    {
        PlayNewSound("ui.no");
        moveObj.Shake();
    }

    protected override void Draw(Numbers state)
    {
        moveObj.StopTweens();
        moveObj.Position = beds[state[0]].Home;
        for (int arrow = 0; arrow < OpenBtns.Length; arrow++) OpenBtns[arrow].Active = !IsSolved && Rules.Moves(state).Contains(arrow);
        for (int bed = 0; bed < blooms.Length; bed++) blooms[bed].Active = bed == 0 && (IsOn || IsSolved) || way.Take(state[1]).Contains(bed);
    }

    protected override void Show(Numbers before, int arrow, Numbers after, Action end)
    {
        foreach (var button in OpenBtns) button.Active = false;
        moveObj.MoveTo(beds[before[0] + Beds.Steps[arrow]].Home, StepSeconds).Then(() =>
        {
            if (after[1] > before[1])
            {
                if (!blooms[after[0]].Active) PlayNewSound("water.drop");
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

    /// <summary>Its state is the bed under the cloud, and how many steps of its way it has gone.</summary>
    public sealed class Beds(int[] mapFrom, int[] mapTo, int[] way) : IRules<Numbers, int>
    {
        public static readonly int[] Steps = [-1, -4, 1, 4];

        public Numbers Start { get; } = new(0, 0);

        public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Steps.Length).Where(arrow =>
            mapFrom.Zip(mapTo).Any(path => path == (state[0], state[0] + Steps[arrow]) || path == (state[0] + Steps[arrow], state[0])));

        public Numbers Apply(Numbers state, int arrow) => state[1] < way.Length && way[state[1]] == state[0] + Steps[arrow] ? new(way[state[1]], state[1] + 1) : Start;

        public bool Solved(Numbers state) => state[1] == way.Length;
    }
}
