using System.Numerics;

/// <summary>Birds on wires that a post divides: two on the short end of each wire, four on the long end.
/// A press lets the next bird hop to the post and wake up. When all are there, further presses send them back one by one.</summary>
/// <param name="awake">The number of birds that belong at the post on the long ends of every other wire. One more belongs there on each short end.
/// The wires in between don't count.</param>
sealed class BirdWires(RoomPart part, int[] awake) : PuzzleGame<Numbers, int>(part, new BirdWires.Ends(awake))
{
    const int PerWire = 6, OnShort = 2, OnLong = 4;
    const float ShortHop = 90, LongHop = -430, Height = 34;
    const double HopSeconds = .3;

    ClickButton[] ends; SceneObject[] birds; SceneObject[] awakes;

    protected override void Init()
    {
        Solution = [.. awake.SelectMany((count, i) => Enumerable.Repeat(i * 4 + 1, count).Prepend(i * 4))];
        (Pace, HasWinSound) = (.1, false);      // the player hears the shutters open
        ends.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int end) => ends[end];

    protected override void Sound(int end) => PlayNewSound("sarn_29suanzhu");

    protected override void Draw(Numbers state) => Draw(state, state, 1);

    protected override void Show(Numbers before, int end, Numbers after, Action done) =>
        Tween.Start(this, HopSeconds, () => t => Draw(before, after, t)).Then(done);

    void Draw(Numbers before, Numbers after, float t)
    {
        for (int i = 0; i < birds.Length; i++)
        {
            int place = i % PerWire, end = i / PerWire * 2 + (place < OnShort ? 0 : 1), rank = place < OnShort ? place : place - OnShort;
            float from = IsAtPost(before) ? 1 : 0, to = IsAtPost(after) ? 1 : 0, hop = place < OnShort ? ShortHop : LongHop;
            birds[i].Position = birds[i].Home + new Vector2(hop * (from + (to - from) * t), from == to ? 0 : -Height * MathF.Sin(t * MathF.PI));
            awakes[i].Visible = to == 1;
            birds[i].Scale = new(t < 1 && to < from ? -1 : 1, 1); // they look at the post, except on the way back

            bool IsAtPost(Numbers state) => rank < Ends.AtPost(state, end);
        }
    }

    /// <summary>The state counts the presses on each end. It returns to 0 when all birds of that end are back.</summary>
    sealed class Ends(int[] awake) : Rules<Numbers, int>
    {
        public static int AtPost(Numbers state, int end) => BirdsOn(end) - Math.Abs(state[end] - BirdsOn(end));

        static int BirdsOn(int end) => end % 2 == 0 ? OnShort : OnLong;

        public override Numbers Start { get; } = new([.. new int[(awake.Length * 2 - 1) * 2]]);
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count);
        public override Numbers Apply(Numbers state, int end) => state.With((end, (state[end] + 1) % (2 * BirdsOn(end))));

        public override bool Solved(Numbers state) =>
            awake.Index().All(wire => AtPost(state, wire.Index * 4) == 1 && AtPost(state, wire.Index * 4 + 1) == wire.Item);
    }
}
