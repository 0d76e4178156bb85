namespace Latchlight;

/// <summary>Pieces that each go to any of their stops. All must stand where they belong.</summary>
/// <param name="stops">How many each has.</param>
public class Settings(int[] start, int[] stops, int[] goal) : IRules<Numbers, (int Piece, int To)>
{
    readonly Numbers goal = new(goal);

    public Numbers Start { get; } = new(start);

    public IEnumerable<(int Piece, int To)> Moves(Numbers now) => stops.SelectMany((all, piece) => Enumerable.Range(0, all).Where(stop => stop != now[piece]).Select(stop => (piece, stop)));
    public Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
    public virtual bool Solved(Numbers now) => now.Equals(goal);
}
