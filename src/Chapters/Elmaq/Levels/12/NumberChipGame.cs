/// <summary>Nine counters in a square. Every row, column and diagonal must make fifteen. Lamps burn at each line that does.</summary>
/// <param name="start">The place of each number at first, row by row.</param>
/// <param name="clue">The clue that keeps the player's own solution. There are eight.</param>
sealed class NumberChipGame(RoomPart part, int[] start, string clue) : SwappingGame(part, new Square(start))
{
    ClickButton[] baseButtons;
    SceneObject[] showLights;       // the lamps of the rows, then of the columns and the diagonals

    /// <summary>The numbers on the table, row by row, each followed by a comma.</summary>
    public string Rows => string.Concat(Enumerable.Range(0, Now.Count).Select(place => $"{Now.IndexOf(place) + 1},"));

    protected override void Init() => Swap(baseButtons, "wisk_12_chouma", lands: false);

    protected override void Look(Numbers state)
    {
        foreach (var (line, lamps) in showLights.Index()) lamps.Visible = Square.IsRight(state, line);
    }

    protected override Numbers SolvedState => Rules.Solved(Now) ? Now : Kept() ?? base.SolvedState;

    Numbers? Kept()
    {
        string kept = GameInfo.instance.GetInfoValue(clue) ?? "";
        int[] numbers = [.. kept.Split(',').Select(text => int.TryParse(text, out int number) ? number : 0).Where(number => number > 0)];
        var state = new Numbers([.. Rules.Start.Select((_, chip) => Array.IndexOf(numbers, chip + 1))]);
        return Rules.Solved(state) ? state : null;
    }

    sealed class Square(int[] start) : Slots(start, goal: [7, 0, 5, 2, 4, 6, 3, 8, 1])
    {
        const int Sum = 15;
        static readonly int[][] lines = [[0, 1, 2], [3, 4, 5], [6, 7, 8], [0, 3, 6], [1, 4, 7], [2, 5, 8], [0, 4, 8], [2, 4, 6]];

        public static bool IsRight(Numbers state, int line) => lines[line].Sum(place => state.IndexOf(place) + 1) == Sum;

        public override bool Solved(Numbers state) => Enumerable.Range(0, lines.Length).All(line => IsRight(state, line));
    }
}
