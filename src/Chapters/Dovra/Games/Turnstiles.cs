/// <summary>Figures on fields, and turnstiles where four fields meet. Each has two arms at a right angle; a figure that steps over an arm's line pushes it along.</summary>
/// <remarks>A state has the field of each figure, then for each turnstile how many quarters it is turned to the right. At 0 its arms point up and to the left.</remarks>
/// <param name="corners">Column and row of the field to the upper left of each turnstile.</param>
/// <param name="closed">Fields where nobody can step, and no arm can swing. Nor can it beyond the edge.</param>
/// <param name="swingsShut">An arm beside a figure that leaves past the turnstile swings over behind it, if there is room.</param>
abstract class Turnstiles(int columns, int rows, int[] figures, (int X, int Y)[] corners, int[] turns, int[] closed, bool swingsShut = false) : IRules<Numbers, (int Figure, Side Side)>
{
    const int Nowhere = -1;

    /// <summary>What a figure meets that steps to a side.</summary>
    /// <param name="To">The field there, or -1 if there is none.</param>
    /// <param name="Turnstile">The one that turns, or -1.</param>
    /// <param name="Turn">1 if that turns to the right, -1 to the left.</param>
    /// <param name="InTheWay">Figures that stand where it goes, or where the other arm swings.</param>
    /// <param name="IsStuck">The turned arms would meet those of another turnstile, or what stands on a closed field.</param>
    public readonly record struct Push(int To, int Turnstile, int Turn, int[] InTheWay, bool IsStuck)
    {
        public bool CanBe => To >= 0 && InTheWay.Length == 0 && !IsStuck;
    }

    protected int Figures => figures.Length;

    public Numbers Start { get; } = new([.. figures, .. turns]);

    public virtual IEnumerable<(int Figure, Side Side)> Moves(Numbers state) =>
        from figure in Enumerable.Range(0, figures.Length)
        from side in Enum.GetValues<Side>()
        where Try(state, figure, side).CanBe
        select (figure, side);

    public Numbers Apply(Numbers state, (int Figure, Side Side) move)
    {
        var push = Try(state, move.Figure, move.Side);
        state = state.With((move.Figure, push.To));
        return push.Turnstile < 0 ? state : state.With((figures.Length + push.Turnstile, (TurnOf(state, push.Turnstile) + push.Turn + 4) % 4));
    }

    public abstract bool Solved(Numbers state);

    public virtual Numbers Alike(Numbers state) => state;

    public int TurnOf(Numbers state, int turnstile) => state[figures.Length + turnstile];

    public Push Try(Numbers state, int figure, Side side)
    {
        int from = state[figure], to = Next(from, side);
        if (to < 0 || closed.Contains(to)) return new(Nowhere, -1, 0, [], IsStuck: false);
        for (int turnstile = 0; turnstile < turns.Length; turnstile++)
            for (int line = 0; line < 4; line++)
            {
                var (left, right) = Beside(turnstile, line);
                if ((from, to) != (left, right) && (from, to) != (right, left)) continue;
                int turn = from == left ? 1 : -1, behind = (line - turn + 4) % 4;
                int[] arms = Arms(TurnOf(state, turnstile));
                if (arms.Contains(line)) return Swing(turnstile, line, turn);
                if (swingsShut && arms.Contains(behind) && Swing(turnstile, behind, turn) is { CanBe: true } shut) return shut;
            }
        return new(to, -1, 0, FiguresOn(to), IsStuck: false);

        Push Swing(int turnstile, int arm, int turn)
        {
            int turned = TurnOf(state, turnstile) + turn;
            int other = Arms(TurnOf(state, turnstile)).Single(another => another != arm);
            int swept = turn > 0 ? Beside(turnstile, other).Right : Beside(turnstile, other).Left;
            bool hits = Arms(turned).Any(newArm => Enumerable.Range(0, turns.Length).Any(neighbour => neighbour != turnstile
                && Arms(TurnOf(state, neighbour)).Any(itsArm => Line(neighbour, itsArm) == Line(turnstile, newArm))));
            return new(to, turnstile, turn, FiguresOn(to, swept), hits || swept < 0 || closed.Contains(swept));
        }

        int[] FiguresOn(params int[] fields) => [.. Enumerable.Range(0, figures.Length).Where(other => other != figure && fields.Contains(state[other]))];
    }

    /// <summary>The field to a side of another one, or -1.</summary>
    protected virtual int Next(int field, Side side) => FieldAt(field % columns + side.Way.X, field / columns + side.Way.Y);

    int FieldAt(int x, int y) => x >= 0 && x < columns && y >= 0 && y < rows ? x + y * columns : Nowhere;

    /// <summary>The sides to which both arms point, as numbers of <see cref="Side"/>.</summary>
    static int[] Arms(int turn) => [(turn + 4) % 4, (turn + 3) % 4];

    /// <summary>The fields on both sides of an arm, seen from its turnstile.</summary>
    (int Left, int Right) Beside(int turnstile, int arm)
    {
        var (x, y) = corners[turnstile];
        int[] fields = [FieldAt(x + 1, y), FieldAt(x + 1, y + 1), FieldAt(x, y + 1), FieldAt(x, y)]; // clockwise, from the upper right
        return (fields[(arm + 3) % 4], fields[arm]);
    }

    /// <summary>Where an arm lies: twice the place of its middle, so that it is whole.</summary>
    (int, int) Line(int turnstile, int arm)
    {
        var (right, down) = ((Side)arm).Way;
        return (2 * corners[turnstile].X + right, 2 * corners[turnstile].Y + down);
    }
}
