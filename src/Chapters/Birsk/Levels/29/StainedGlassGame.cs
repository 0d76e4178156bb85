using static Birsk_29;

/// <summary>Sixteen panes in six fields of bamboo. Two panes in the same field can swap.
/// A knob moves the four panes round it on by one, across the bamboo.</summary>
sealed class StainedGlassGame : TurningGame
{
    const double MoveSeconds = .4;

    static readonly int[][] knobs = [[1, 2, 6, 5], [9, 10, 14, 13]];
    static readonly int[][] fields = [[0, 1], [2, 3], [4, 5, 8, 9], [6, 7, 10, 11], [12, 13], [14, 15]];
    static readonly int[][] pairs = [.. from field in fields from one in field from other in field where one < other select (int[])[one, other]];

    ClickButton[] switchBaseButtons, rotationBaseButtons; Exchange hand;

    /// <remarks>A pair of panes that can swap is a turntable with two places.</remarks>
    public StainedGlassGame(RoomPart part) : base(part, new Turntables(panesAtFirst, [.. Enumerable.Range(0, panesAtFirst.Length)], [.. knobs, .. pairs])) =>
        Solution = [1, 2, 3, 0, 17, 16, 14, 6, 5];

    protected override void Init()
    {
        HasWinSound = false;        // the picture makes its own sound when it shines
        var places = panesAtFirst.Index().OrderBy(pane => pane.Item).Select(pane => switchBaseButtons[pane.Index].Home).ToArray();
        hand = new(switchBaseButtons, pane => places[Now[pane]], () => IsOpen, Swap, fits: AreInSameField) { Choice = { Misfit = Misfit.EndsChoice } };
        Turn(rotationBaseButtons, switchBaseButtons, places, "wood.turn", MoveSeconds, discs: rotationBaseButtons);

        void Swap(int one, int other) => Act(PairOf(one, other));

        bool AreInSameField(int one, int other) => PairOf(one, other) >= knobs.Length;
    }

    /// <summary>The move that swaps two panes.</summary>
    int PairOf(int one, int other) => knobs.Length + Array.FindIndex(pairs, pair => pair.Contains(Now[one]) && pair.Contains(Now[other]));

    /// <summary>The panes that a move swaps.</summary>
    static (int One, int Other) PanesOf(int move, Numbers now)
    {
        int[] slots = pairs[move - knobs.Length];
        return (now.IndexOf(slots[0]), now.IndexOf(slots[1]));
    }

    protected override Gesture GestureOf(int move)
    {
        if (move < knobs.Length) return base.GestureOf(move);
        var (one, other) = PanesOf(move, Now);
        return new(switchBaseButtons[one], [switchBaseButtons[other].OnScreen]);
    }

    protected override void Sound(int move)
    {
        if (move < knobs.Length) base.Sound(move);
        else PlayNewSound("glass.clink");
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var knob in rotationBaseButtons) knob.Rotation = 0; // a knob looks the same after a quarter turn
        hand.Draw();
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move < knobs.Length) base.Show(before, move, after, end);
        else
        {
            var (one, other) = PanesOf(move, before);
            hand.Move(one, other, MoveSeconds, end);
        }
    }
}
