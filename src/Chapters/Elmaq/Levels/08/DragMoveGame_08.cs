using System.Numerics;

/// <summary>Panes of glass for a frame of 5 x 5 cells. They may overlap where their dots are equal, and a light shines there.
/// The game is won when all panes lie in the frame.</summary>
/// <param name="paneCells">For each pane, its five cells in the finished picture.</param>
/// <param name="paneDots">The number of dots on each of these cells.</param>
sealed class DragMoveGame_08(RoomPart part, int[] paneCells, int[] paneDots) : PlacingGame(part, new Frame(paneCells, paneDots))
{
    ClickButton[] dragItem_08s; SceneObject[] goLights; SceneObject flame;
    GameBoard cells;
    readonly List<int> pile = [];       // the panes in the order in which the player laid them down

    Frame Board => (Frame)Rules;

    protected override void Init()
    {
        (Solution, Pace, WinAfter, HasWinSound) = (Board.Picture, .35, 1.2, false);     // the box makes its own sound when it opens
        cells = new(dragItem_08s[0], Frame.Size, Frame.Size);
        foreach (var thing in (SceneObject[])[flame, .. goLights]) thing.Order = dragItem_08s.Length;
        flame.Alpha = 0;
        Carry(dragItem_08s, "yek33_FangMuTou");
    }

    protected override Vector2 PositionOf(int place) => cells[place];

    /// <summary>The place under the pane, or one next to it if the pane doesn't fit there.</summary>
    protected override int PlaceUnder(int pane)
    {
        var (x, y) = PlaceAt(dragItem_08s[pane].Position);
        foreach (var (right, down) in ((int, int)[])[(0, 0), (0, -1), (1, 0), (0, 1), (-1, 0)])
            if (Board.Fits(Now, pane, (x + right, y + down))) return x + right + (y + down) * Frame.Size;
        return Tray;
    }

    protected override void Look(Numbers state)
    {
        foreach (var light in goLights) light.Visible = Board.IsDouble(state, PlaceAt(light.Position));
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        pile.Remove(move.Piece);
        pile.Add(move.Piece);
        foreach (var (height, pane) in pile.Index()) dragItem_08s[pane].Order = height;
        base.Show(before, move, after, end);
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        flame.FadeTo(1, WinAfter / 2);
        foreach (var light in goLights) light.ScaleTo(new(1.6f), WinAfter);
    }

    (int X, int Y) PlaceAt(Vector2 position)
    {
        var place = cells.Count(position);
        return ((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
    }

    /// <summary>The place of a pane is that of its first cell.</summary>
    sealed class Frame(int[] cells, int[] dots) : Rules<Numbers, (int Pane, int Place)>
    {
        public const int Size = 5;
        const int CellsOfPane = 5;

        int Panes => cells.Length / CellsOfPane;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, cells.Length / CellsOfPane)]);

        public (int Pane, int Place)[] Picture => [.. Enumerable.Range(0, Panes).Select(pane => (pane, cells[pane * CellsOfPane]))];

        public override IEnumerable<(int Pane, int Place)> Moves(Numbers state) =>
            from pane in Enumerable.Range(0, Panes)
            from place in Enumerable.Range(Tray, Size * Size + 1)
            where place == Tray || Fits(state, pane, (place % Size, place / Size))
            select (pane, place);

        public override Numbers Apply(Numbers state, (int Pane, int Place) move) => state.With((move.Pane, move.Place));

        public override bool Solved(Numbers state) => state.IndexOf(Tray) < 0;

        /// <summary>True if all cells of the pane are in the frame, and cover only cells with the same number of dots.</summary>
        public bool Fits(Numbers state, int pane, (int X, int Y) place) =>
            CellsAt(pane, place).All(cell => cell.X is >= 0 and < Size && cell.Y is >= 0 and < Size
                && DotsOn(state.With((pane, Tray)), (cell.X, cell.Y)).All(other => other > 0 && other == cell.Dots));

        /// <summary>True if more than one pane covers this cell.</summary>
        public bool IsDouble(Numbers state, (int X, int Y) place) => DotsOn(state, place).Count() > 1;

        IEnumerable<int> DotsOn(Numbers state, (int X, int Y) place) =>
            from pane in Enumerable.Range(0, Panes)
            where state[pane] != Tray
            from cell in CellsAt(pane, (state[pane] % Size, state[pane] / Size))
            where (cell.X, cell.Y) == place
            select cell.Dots;

        IEnumerable<(int X, int Y, int Dots)> CellsAt(int pane, (int X, int Y) place)
        {
            int first = cells[pane * CellsOfPane];
            for (int i = pane * CellsOfPane; i < (pane + 1) * CellsOfPane; i++)
                yield return (place.X + cells[i] % Size - first % Size, place.Y + cells[i] / Size - first / Size, dots[i]);
        }
    }
}
