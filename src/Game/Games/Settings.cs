namespace Latchlight;

/// <summary>Pieces that each move between stops of their own. All must be at the right one.</summary>
/// <param name="stops">The number of stops of each piece.</param>
public class Settings(int[] start, int[] stops, int[] goal) : Rules<Numbers, (int Piece, int To)>
{
    readonly Numbers goal = new(goal);

    public override Numbers Start { get; } = new(start);

    public override IEnumerable<(int Piece, int To)> Moves(Numbers now) =>
        from piece in Enumerable.Range(0, stops.Length)
        from stop in Enumerable.Range(0, stops[piece])
        where stop != now[piece]
        select (piece, stop);

    public override Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
    public override bool Solved(Numbers now) => now.Equals(goal);
    public override IEnumerable<Numbers> Goals => [goal];
}
