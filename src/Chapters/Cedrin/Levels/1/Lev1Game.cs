/// <summary>Castle windows, each with a piece of a golden garland. The player swaps windows until all ends of the garland meet.</summary>
/// <remarks>The order of the windows is random.</remarks>
sealed class Lev1Game(RoomPart part) : SwappingGame(part, new Garland([.. Enumerable.Range(0, Garland.Windows)]))
{
    public ClickButton[] tiles;         // in the order of the finished garland
    SceneObject[][] lights;             // for each window, one light at each end that could meet another
    ClickButton tipBtn;

    IEnumerable<ClickButton> Shut => [tiles[4], tiles[8]];

    public int Joined => lights.Sum(window => window.Count(light => light.Visible));

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipBtn, "Room1GameTip0");
        Swap(tiles, "piece.put");
        do Rules = new Garland(QVTool.Random.sort(Enumerable.Range(0, Garland.Windows).ToArray()));
        while (Rules.Solved(Now));
        foreach (var window in Shut) window.CanClick = false;       // the shutters take the presses there
    }

    protected override void Begin()
    {
        foreach (var window in Shut) window.CanClick = true;
        base.Begin();
    }

    protected override void Look(Numbers state)
    {
        foreach (var (window, ends) in lights.Index())
            foreach (var (end, light) in ends.Index()) light.Visible = Garland.Meets(state, window, end);
    }
}

/// <summary>Knows where each piece of the garland ends, and which end it meets.</summary>
/// <param name="start">The place of each window, in two rows of five.</param>
sealed class Garland(int[] start) : Slots(start, goal: [.. Enumerable.Range(0, Windows)])
{
    public const int Windows = 10;
    const int Columns = 5;

    // For each window, 1 where the garland meets the frame: top right, right, bottom right, bottom left, left, top left.
    static readonly string[] bits = [".1.1..", ".1111.", ".1..1.", ".1111.", "..1.1.", ".1...1", "11..11", ".1..1.", "11..11", "1...1."];
    static readonly (int Across, int Down, int End)[] beyond = [(0, -1, 2), (1, 0, 4), (0, 1, 0), (0, 1, 5), (-1, 0, 1), (0, -1, 3)];

    public static bool Meets(Numbers places, int window, int end)
    {
        if (!HasEnd(window, end)) return false;
        var (across, down, other) = beyond[end];
        int column = places[window] % Columns + across, row = places[window] / Columns + down;
        return column is >= 0 and < Columns && row is 0 or 1 && HasEnd(places.IndexOf(row * Columns + column), other);
    }

    public override bool Solved(Numbers state) =>
        Enumerable.Range(0, Windows).All(window => Enumerable.Range(0, beyond.Length).All(end => !HasEnd(window, end) || Meets(state, window, end)));

    static bool HasEnd(int window, int end) => bits[window][end] == '1';
}
