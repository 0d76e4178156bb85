using System.Numerics;

/// <summary>The player counts eight sheep at a fence.
/// After the eighth they jump, and each lies down in the next hollow along the path, starting at the far end. If one doesn't fit, all come back.</summary>
/// <param name="hollows">The hollows, starting at the far end. Sheep 0 fits the first.</param>
sealed class Dovra_39_PuzzleGame(RoomPart part, Vector2[] hollows) : PuzzleGame<Numbers, int>(part, new Dovra_39_PuzzleGame.Counting(hollows.Length))
{
    const double JumpSeconds = .24, NextAfter = .45, LookSeconds = .9, HomeSeconds = .6;

    static readonly Vector2 gap = new(950, 500);    // where the path meets the fence

    ClickButton[] baseBtns;
    SceneObject[] stands, lies;     // each sheep awake and asleep
    SceneObject[] numbers;          // the tags that count the sheep

    protected override void Init()
    {
        baseBtns.WhenPressed(Act);
        foreach (var sheep in baseBtns) sheep.clickSnd = "none";
    }

    protected override Gesture GestureOf(int sheep) => baseBtns[sheep];

    protected override void Sound(int sheep) => PlayNewSound("wisk_39_ditu1");

    protected override void Draw(Numbers state)
    {
        bool areAsleep = Rules.Solved(state);
        for (int i = 0; i < hollows.Length; i++)
        {
            baseBtns[i].StopTweens();
            baseBtns[i].Position = areAsleep ? hollows[i] : baseBtns[i].Home;
            LieDown(i, areAsleep);
            numbers[i].Visible = !areAsleep && i < state.Count;
            if (i < state.Count) numbers[i].Position = Over(state[i]);
        }
    }

    /// <summary>The tag floats above the sheep, so that it hides no face. Each sheep is a little smaller than the one before.</summary>
    Vector2 Over(int sheep) => baseBtns[sheep].Home + new Vector2(4, sheep * 12 - 176);

    void LieDown(int sheep, bool isAsleep)
    {
        lies[sheep].Visible = isAsleep;
        stands[sheep].Visible = !isAsleep;
    }

    protected override void Show(Numbers before, int sheep, Numbers after, Action end)
    {
        if (before.Count + 1 < hollows.Length)
        {
            Draw(after);
            end();
            return;
        }
        int[] order = [.. before, sheep];
        Routine.Start(this, async routine =>
        {
            numbers[^1].Position = Over(sheep);
            numbers[^1].Visible = true;
            await routine.Seconds(NextAfter);
            foreach (var number in numbers) number.Visible = false;
            int onTheWay = order.Length;
            for (int place = 0; place < order.Length; place++)
            {
                int walker = order[place], hollow = place;
                Vector2[] way = [gap, .. hollows[hollow..].Reverse()];
                PlayNewSound("wisk_39_ditu2");
                baseBtns[walker].MoveAlong(way, JumpSeconds * way.Length).Then(() =>
                {
                    if (walker == hollow) LieDown(walker, true);
                    else baseBtns[walker].Shake();
                    onTheWay--;
                });
                await routine.Seconds(NextAfter);
            }
            await routine.Until(() => onTheWay == 0);
            if (!Rules.Solved(after))
            {
                PlayNewSound("wisk_allErr");
                await routine.Seconds(LookSeconds);
                for (int i = 0; i < order.Length; i++)
                {
                    LieDown(i, false);
                    baseBtns[i].MoveTo(baseBtns[i].Home, HomeSeconds);
                }
                await routine.Seconds(HomeSeconds);
            }
            Draw(after);
            end();
        });
    }

    /// <summary>A state lists the counted sheep in order. A wrong count starts over.</summary>
    public sealed class Counting(int count) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new();

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, count).Except(state);

        public override Numbers Apply(Numbers state, int sheep)
        {
            Numbers counted = new([.. state, sheep]);
            return counted.Count < count || Solved(counted) ? counted : Start;
        }

        public override bool Solved(Numbers state) => state.SequenceEqual(Enumerable.Range(0, count));

        public override List<int> SolutionFrom(Numbers from)
        {
            var right = Enumerable.Range(0, count);
            return from.SequenceEqual(right.Take(from.Count)) ? [.. right.Skip(from.Count)] : [.. right.Except(from), .. right];
        }
    }
}
