using System.Numerics;

/// <summary>Wheels side by side, a picture on the hub of each. A press on a wheel turns it on to its next mark, two pictures change places. It is won when both are as on the plan.</summary>
/// <param name="places">The wheel on which each picture belongs.</param>
/// <param name="turns">The mark that each wheel shows in the end.</param>
/// <param name="plan">The clue that shows both. The plan beside the wheels opens it.</param>
sealed class GearGame_13(RoomPart part, int[] places, int[] turns, string plan) : PuzzleGame<Numbers, (int One, int Other)>(part, new Wheels(places, turns))
{
    const int Marks = 6;
    const float Step = 360f / Marks, SmallStep = -160;      // the small wheel has fewer teeth
    const double TurnSeconds = .3, SwapSeconds = .4;

    ClickButton[] gearBtns, baseButtons; ClickButton tipsBtn; SceneObject[] bigGears, smallGears;
    Exchange hand;

    protected override void Init()
    {
        (WinAfter, HasWinSound, TipsButton, GameInfoName) = (.7, false, tipsBtn, plan);
        gearBtns.WhenPressed(i => Act((i, i)));
        Vector2[] hubs = [.. baseButtons.Select(picture => picture.Home)];
        hand = new(baseButtons, picture => hubs[Now[picture]], () => IsOpen, (one, other) => Act((Math.Min(one, other), Math.Max(one, other))));
    }

    protected override Gesture GestureOf((int One, int Other) move) => move.One == move.Other ? gearBtns[move.One]
        : new Gesture(baseButtons[move.One], [baseButtons[move.One].Middle + baseButtons[move.Other].OnScreen - baseButtons[move.One].OnScreen]);

    protected override void Sound((int One, int Other) move) =>
        PlayNewSound(move.One == move.Other ? "wisk_13_chilun" : "wisk_13_chilun1");

    protected override void Draw(Numbers state)
    {
        hand.Draw();
        foreach (var (i, wheel) in bigGears.Index())
        {
            wheel.Rotation = Wheels.MarkOf(state, i) * Step;
            smallGears[i].Rotation = Wheels.MarkOf(state, i) * SmallStep;
        }
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (move.One != move.Other)
        {
            hand.Move(move.One, move.Other, SwapSeconds, end);
            return;
        }
        hand.Draw();        // a chosen picture is set down
        smallGears[move.One].TurnBy(SmallStep, TurnSeconds);
        bigGears[move.One].TurnBy(Step, TurnSeconds).Then(end);
    }

    /// <summary>For each picture the wheel it is on, then for each wheel its mark. A move names one wheel twice, or two pictures.</summary>
    sealed class Wheels(int[] places, int[] turns) : IRules<Numbers, (int One, int Other)>
    {
        readonly Numbers goal = new([.. places, .. turns]);

        public Numbers Start { get; } = new([.. places.Select((_, i) => i), .. turns.Select(_ => 0)]);

        public static int MarkOf(Numbers state, int wheel) => state[state.Count / 2 + wheel];

        public IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            from one in Enumerable.Range(0, places.Length)
            from other in Enumerable.Range(one, places.Length - one)
            select (one, other);

        public Numbers Apply(Numbers state, (int One, int Other) move) => move.One == move.Other
            ? state.With((places.Length + move.One, (MarkOf(state, move.One) + 1) % Marks))
            : state.With((move.One, state[move.Other]), (move.Other, state[move.One]));

        public bool Solved(Numbers state) => state.Equals(goal);
    }
}
