namespace Latchlight;

/// <summary>Tiles that fill a grid except for one gap. A tile in line with the gap moves one site towards it and pushes all tiles in between.</summary>
/// <param name="start">The site of each tile, numbered row by row from the top left.</param>
public class TileField(int columns, int rows, int[] start, int[]? goal = null, int[]? kinds = null) : Sites(Grid(columns, rows), start, goal, kinds: kinds)
{
    public override IEnumerable<(int Piece, int Site)> Moves(Numbers state)
    {
        for (int tile = 0; tile < Pieces; tile++)
            if (StepOf(state, tile) is not 0 and var step) yield return (tile, state[tile] + step);
    }

    public override IEnumerable<int> Pushed(Numbers state, int piece)
    {
        int step = StepOf(state, piece), gap = GapOf(state);
        if (step == 0) yield break;
        for (int site = state[piece] + step; site != gap; site += step) yield return state.IndexOf(site);
    }

    public override Numbers Apply(Numbers state, (int Piece, int Site) move) =>
        state.With([move, .. Pushed(state, move.Piece).Select(tile => (tile, state[tile] + move.Site - state[move.Piece]))]);

    /// <summary>The difference between a tile's site and the next one towards the gap, or 0 if the tile isn't in line with it.</summary>
    int StepOf(Numbers state, int tile)
    {
        int site = state[tile], gap = GapOf(state);
        int step = site / columns == gap / columns ? 1 : site % columns == gap % columns ? columns : 0;
        return step * Math.Sign(gap - site);
    }

    int GapOf(Numbers state) => Count * (Count - 1) / 2 - state.Sum(); // the sum of all sites, minus the occupied ones
}
