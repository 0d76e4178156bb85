using System.Numerics;

/// <summary>Wheels side by side, with a picture on the hub of each. The player turns the wheels from mark to mark, and swaps two pictures at a time.
/// The game is won when wheels and pictures match the plan.</summary>
/// <param name="places">The wheel where each picture belongs.</param>
/// <param name="turns">The mark that each wheel must show.</param>
sealed class GearGame_13(RoomPart part, int[] places, int[] turns) : PuzzleGame<Numbers, (int One, int Other)>(part, new Wheels(places, turns))
{
    const int Marks = 6;
    const float Step = 360f / Marks, SmallPerBig = -8 / 3f;     // the small wheel has fewer teeth
    const double TurnSeconds = .3, SwapSeconds = .4;

    ClickButton[] gearBtns, baseButtons; SceneObject[] smallGears;
    Exchange hand;
    Turner[] turners;

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (.7, false);
        turners = [.. gearBtns.Select((wheel, i) =>
            new Turner(wheel, () => IsOpen, Step, () => "wisk_13_chilun", mark => Act((i, ~mark)), by => Follow(i, by)))];
        Vector2[] hubs = [.. baseButtons.Select(picture => picture.Home)];
        hand = new(baseButtons, picture => hubs[Now[picture]], () => IsOpen, (one, other) => Act((Math.Min(one, other), Math.Max(one, other))));
    }

    protected override bool IsMoving => base.IsMoving || turners?.Any(turner => turner.IsHeld) == true;

    protected override Gesture GestureOf((int One, int Other) move) => move.Other < 0 ? new(gearBtns[move.One], turners[move.One].HandTo(~move.Other * Step))
        : new Gesture(baseButtons[move.One], [baseButtons[move.One].Middle + baseButtons[move.Other].OnScreen - baseButtons[move.One].OnScreen]);

    protected override Numbers SolvedState => new([.. places, .. turns]);

    protected override void Sound((int One, int Other) move) =>
        PlayNewSound(move.Other < 0 ? "wisk_13_chilun" : "wisk_13_chilun1");

    void Follow(int wheel, float by)
    {
        gearBtns[wheel].Rotation += by;
        smallGears[wheel].Rotation += by * SmallPerBig;
    }

    protected override void Draw(Numbers state)
    {
        hand.Draw();
        foreach (var (i, wheel) in gearBtns.Index()) Follow(i, Wheels.MarkOf(state, i) * Step - wheel.Rotation);
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (move.Other >= 0)
        {
            hand.Move(move.One, move.Other, SwapSeconds, end);
            return;
        }
        hand.Draw();        // puts down a chosen picture
        float by = MathF.IEEERemainder(~move.Other * Step - gearBtns[move.One].Rotation, 360);
        smallGears[move.One].TurnBy(by * SmallPerBig, TurnSeconds);
        gearBtns[move.One].TurnBy(by, TurnSeconds).Then(end);
    }

    /// <summary>The state holds the wheel of each picture, then the mark of each wheel.
    /// A move names two pictures, or a wheel and <c>~</c> its new mark.</summary>
    sealed class Wheels(int[] places, int[] turns) : Rules<Numbers, (int One, int Other)>
    {
        readonly Numbers goal = new([.. places, .. turns]);

        public override Numbers Start { get; } = new([.. places.Select((_, i) => i), .. turns.Select(_ => 0)]);

        public static int MarkOf(Numbers state, int wheel) => state[state.Count / 2 + wheel];

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            from one in Enumerable.Range(0, places.Length)
            from other in Enumerable.Range(-Marks, Marks).Concat(Enumerable.Range(one + 1, places.Length - one - 1))
            select (one, other);

        public override Numbers Apply(Numbers state, (int One, int Other) move) => move.Other < 0
            ? state.With((places.Length + move.One, ~move.Other))
            : state.With((move.One, state[move.Other]), (move.Other, state[move.One]));

        public override bool Solved(Numbers state) => state.Equals(goal);

        /// <summary>Sets each wheel right, then each picture.</summary>
        public override List<(int One, int Other)> SolutionFrom(Numbers from)
        {
            var way = turns.Index().Where(wheel => MarkOf(from, wheel.Index) != wheel.Item).Select(wheel => (wheel.Index, ~wheel.Item)).ToList();
            for (int picture = 0; picture < places.Length; picture++)
            {
                if (from[picture] == places[picture]) continue;
                way.Add((picture, from.IndexOf(places[picture])));
                from = Apply(from, way[^1]);
            }
            return way;
        }
    }
}
