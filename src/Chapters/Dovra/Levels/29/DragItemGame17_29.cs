using System.Numerics;

/// <summary>Seed bags on rails in front of columns, each with a picture. The player pulls the bags sideways, and they can't pass each other.</summary>
/// <param name="columns">The picture of each column.</param>
/// <param name="bags">The pictures on each bag as digits. 203, for example, covers three columns and has no picture in the middle.
/// Three bags hang on each rail.</param>
/// <param name="places">The first column of each bag at the start.</param>
/// <param name="winPosIndex">The first column of each bag in the solution.</param>
sealed class DragItemGame17_29(RoomPart part, int[] columns, int[] bags, int[] places, int[] winPosIndex)
    : NotchGame(part, new SeedRails(columns, bags, places, winPosIndex))
{
    const float ColumnWidth = 92;

    ClickButton[] dragItems;        // the bags
    SceneObject[] goLightS;         // the lamps above the columns
    SceneObject[] goClickLights;    // the frame around a held bag, one for each width

    SeedRails Rails => (SeedRails)Rules;

    protected override void Init() => Pull(dragItems, _ => new(ColumnWidth, 0), "yek29_HuaDong");

    /// <summary>Plays only during a skip: when the player takes a bag, <see cref="Mark"/> plays the sound at once.</summary>
    protected override void Sound((int Piece, int To) move)
    {
        if (!IsOn) PlayNewSound("yek29_HuaDong");
    }

    protected override void Mark(int bag, bool isHeld)
    {
        goClickLights[Rails.WidthOf(bag) - 1].Visible = isHeld;
        if (isHeld) PlayNewSound("yek29_HuaDong");
    }

    protected override void DrawAt(IReadOnlyList<float> at)
    {
        foreach (var (bag, button) in dragItems.Index())
        {
            button.Position = button.Home + new Vector2((at[bag] - places[bag]) * ColumnWidth, 0); // the bags are drawn in their starting positions
            if (button.IsInHand) goClickLights[Rails.WidthOf(bag) - 1].Position = button.Position;
        }
    }

    bool IsLit(Numbers state, int column) => Rails.IsLit(state, column, bag => dragItems[bag].Visible);

    protected override void Look(Numbers state)
    {
        foreach (var (column, lamp) in goLightS.Index()) lamp.Visible = IsLit(state, column);
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        if (Enumerable.Range(0, columns.Length).Any(column => IsLit(after, column) && !IsLit(before, column))) PlayNewSound("lamp.on");
        end();
    });
}

/// <summary>The rules for the bags on their rails. A state holds the first column of each bag.</summary>
sealed class SeedRails(int[] columns, int[] bags, int[] places, int[] goal) : Rules<Numbers, (int Piece, int To)>
{
    const int PerRail = 3;

    readonly string[] pictures = [.. bags.Select(bag => $"{bag}")];

    public override Numbers Start { get; } = new([.. places]);

    public int WidthOf(int bag) => pictures[bag].Length;

    /// <summary>The first and the last column that a bag can reach.</summary>
    public (int First, int Last) RoomFor(Numbers state, int bag) =>
        (bag % PerRail == 0 ? 0 : state[bag - 1] + WidthOf(bag - 1), (bag % PerRail == PerRail - 1 ? columns.Length : state[bag + 1]) - WidthOf(bag));

    public override IEnumerable<(int Piece, int To)> Moves(Numbers state)
    {
        for (int bag = 0; bag < bags.Length; bag++)
        {
            var (first, last) = RoomFor(state, bag);
            for (int column = first; column <= last; column++)
                if (column != state[bag]) yield return (bag, column);
        }
    }

    public override Numbers Apply(Numbers state, (int Piece, int To) move) => state.With((move.Piece, move.To));

    /// <summary>True if at least one bag has a picture in front of the column, and all those pictures are the column's own.</summary>
    /// <param name="isThere">Tells which bags are in the game already. Without it, all are.</param>
    public bool IsLit(Numbers state, int column, Func<int, bool>? isThere = null)
    {
        char[] seen = [.. from bag in Enumerable.Range(0, bags.Length)
            where isThere?.Invoke(bag) != false
            let at = column - state[bag]
            where at >= 0 && at < WidthOf(bag) && pictures[bag][at] != '0'
            select pictures[bag][at]];
        return seen.Length > 0 && seen.All(picture => picture - '0' == columns[column]);
    }

    public override bool Solved(Numbers state) => Enumerable.Range(0, columns.Length).All(column => IsLit(state, column));

    /// <summary>The bags can't pass each other, so one of them can always go straight to its place.</summary>
    public override List<(int Piece, int To)>? SolutionFrom(Numbers from)
    {
        var way = new List<(int Piece, int To)>();
        while (Moves(from).Where(move => move.To == goal[move.Piece]).Take(1).ToArray() is [var next])
        {
            way.Add(next);
            from = Apply(from, next);
        }
        return way;
    }
}
