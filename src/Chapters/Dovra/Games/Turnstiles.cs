/// <summary>Figures on a board with turnstiles where four fields meet. Each turnstile has two arms at a right angle.
/// A figure that steps across an arm pushes it round.</summary>
/// <remarks>A state holds the field of each figure, then each turnstile's quarter turns to the right. At 0 the arms point up and to the left.</remarks>
/// <param name="corners">For each turnstile, column and row of the field to its upper left.</param>
/// <param name="closed">Fields that neither figures nor arms can enter. The same goes for everything beyond the edge.</param>
/// <param name="swingsShut">True if an arm swings shut behind a figure that walks past the turnstile, provided there is room.</param>
abstract class Turnstiles(int columns, int rows, int[] figures, (int X, int Y)[] corners, int[] turns, int[] closed, bool swingsShut = false)
    : Rules<Numbers, (int Figure, Side Side)>
{
    const int Nowhere = -1;

    /// <summary>What happens when a figure steps to one side.</summary>
    /// <param name="To">The field it enters, or -1 if there is none.</param>
    /// <param name="Turnstile">The turnstile that turns, or -1.</param>
    /// <param name="Turn">1 if the turnstile turns to the right, -1 to the left.</param>
    /// <param name="InTheWay">Figures on the field it enters, or in the way of the other arm.</param>
    /// <param name="IsStuck">True if the turned arms would hit another turnstile or a closed field.</param>
    public readonly record struct Push(int To, int Turnstile, int Turn, int[] InTheWay, bool IsStuck)
    {
        public bool CanBe => To >= 0 && InTheWay.Length == 0 && !IsStuck;
    }

    protected int Figures => figures.Length;

    public override Numbers Start { get; } = new([.. figures, .. turns]);

    public override IEnumerable<(int Figure, Side Side)> Moves(Numbers state) =>
        from figure in Enumerable.Range(0, figures.Length)
        from side in Enum.GetValues<Side>()
        where Try(state, figure, side).CanBe
        select (figure, side);

    public override Numbers Apply(Numbers state, (int Figure, Side Side) move)
    {
        var push = Try(state, move.Figure, move.Side);
        state = state.With((move.Figure, push.To));
        return push.Turnstile < 0 ? state : state.With((figures.Length + push.Turnstile, (TurnOf(state, push.Turnstile) + push.Turn + 4) % 4));
    }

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

    /// <summary>The neighbouring field on one side, or -1.</summary>
    protected virtual int Next(int field, Side side) => FieldAt(field % columns + side.Offset.X, field / columns + side.Offset.Y);

    int FieldAt(int x, int y) => x >= 0 && x < columns && y >= 0 && y < rows ? x + y * columns : Nowhere;

    /// <summary>The directions of both arms, as numbers of <see cref="Side"/>.</summary>
    static int[] Arms(int turn) => [(turn + 4) % 4, (turn + 3) % 4];

    /// <summary>The fields left and right of an arm, seen from its turnstile.</summary>
    (int Left, int Right) Beside(int turnstile, int arm)
    {
        var (x, y) = corners[turnstile];
        int[] fields = [FieldAt(x + 1, y), FieldAt(x + 1, y + 1), FieldAt(x, y + 1), FieldAt(x, y)]; // clockwise, from the upper right
        return (fields[(arm + 3) % 4], fields[arm]);
    }

    /// <summary>The position of an arm: twice the coordinates of its middle, which makes them whole numbers.</summary>
    (int, int) Line(int turnstile, int arm)
    {
        var (right, down) = ((Side)arm).Offset;
        return (2 * corners[turnstile].X + right, 2 * corners[turnstile].Y + down);
    }
}
