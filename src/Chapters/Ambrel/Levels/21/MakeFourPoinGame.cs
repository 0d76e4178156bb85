using System.Numerics;

/// <summary>The net in front of the little stage: the player throws roses, the crocodile tomatoes.</summary>
sealed class MakeFourPoinGame : PuzzleGame<Numbers, int>
{
    const float Above = -330;
    const double FallSeconds = .09, ThrowSeconds = .35, LookSeconds = 1;

    readonly FourRoses rules;

    ClickButton[] btnArr;                   // the columns
    SceneObject[] roses, tomatoes;
    Anim aniThrow;
    GameBoard meshes;

    public MakeFourPoinGame(RoomPart part) : this(part, new FourRoses()) { }

    MakeFourPoinGame(RoomPart part, FourRoses rules) : base(part, rules)
    {
        this.rules = rules;
        Solution = [2, 1, 1, 2, 3, 0];
    }

    protected override double SolveSeconds => 3 * (Moves.Count + 1);

    protected override void Init()
    {
        (WinAfter, HasWinSound, meshes) = (1, false, new(roses[0], FourRoses.Side, FourRoses.Side));      // the audience claps instead
        HasOpponent = true;
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int column) => btnArr[column];

    protected override void Sound(int column) => PlayNewSound("whoosh");

    Vector2 PositionOf(int cell) => meshes.At(cell / FourRoses.Side, FourRoses.Side - 1 - cell % FourRoses.Side);

    protected override void Draw(Numbers net)
    {
        Lay(roses, FourRoses.Player);
        Lay(tomatoes, FourRoses.Crocodile);

        void Lay(SceneObject[] thrown, int who)
        {
            int[] cells = [.. Enumerable.Range(0, net.Count).Where(cell => net[cell] == who)];
            foreach (var (i, thing) in thrown.Index())
            {
                thing.StopTweens();
                thing.Visible = i < cells.Length;
                if (thing.Visible) thing.Position = PositionOf(cells[i]);
            }
        }
    }

    protected override void Show(Numbers before, int column, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        var turn = rules.Play(before, column);
        foreach (var (i, cell) in turn.Thrown.Index())
        {
            if (i > 0)
            {
                aniThrow.Flash();
                await routine.Seconds(ThrowSeconds);
            }
            var thing = (i == 0 ? roses : tomatoes).First(thing => !thing.Visible);
            var to = PositionOf(cell);
            thing.Position = to with { Y = Above };
            thing.Visible = true;
            if (i > 0 && !turn.IsOver) ShowsAnswer(); // the column can be seen before the fall ends
            await routine.End(thing.MoveTo(to, FallSeconds * (FourRoses.Side + 1 - cell % FourRoses.Side)).Ease(Ease.In));
            PlayNewSound(i == 0 ? "cloth" : "tomato.splat");
        }
        if (turn.Four.Length > 0)
        {
            PlayNewSound(turn.IsOver ? "sarn_shibai" : "sarn_guzhangsheng");
            var four = turn.Four.Select(PositionOf).ToList();
            foreach (var thing in roses.Concat(tomatoes).Where(thing => thing.Visible && four.Contains(thing.Position))) thing.Shake();
        }
        if (turn.IsOver)
        {
            await routine.Seconds(LookSeconds);
            Draw(after);
        }
        end();
    });
}

/// <summary>Roses and tomatoes fall to the lowest free place in their column. Four roses in a row win: across, upwards or diagonally.
/// The crocodile answers each rose.</summary>
/// <remarks>The crocodile throws where the longest row would grow, the player's or his own. If both are equally long, he blocks the player.
/// The net's 36 places are listed column by column, from the bottom up.</remarks>
sealed class FourRoses : Rules<Numbers, int>
{
    public const int Side = 6, Free = 0, Player = 1, Crocodile = 2;
    const int Needed = 4;

    static readonly (int X, int Y)[] lines = [(1, 0), (0, 1), (1, 1), (1, -1)];

    /// <summary>The result of one tap: where things land, the four that end the round, and the net afterwards.</summary>
    public sealed record Turn(List<int> Thrown, int[] Four, bool IsOver, Numbers After);

    public override Numbers Start { get; } = new(new int[Side * Side]);

    public override IEnumerable<int> Moves(Numbers net) => Solved(net) ? [] : Enumerable.Range(0, Side).Where(column => net[column * Side + Side - 1] == Free);

    public override Numbers Apply(Numbers net, int column) => Play(net, column).After;

    public override bool Solved(Numbers net)
    {
        int[] cells = [.. net];
        return Enumerable.Range(0, cells.Length).Any(cell => cells[cell] == Player && Longest(cells, cell, Player).Length >= Needed);
    }

    public Turn Play(Numbers before, int column)
    {
        int[] net = [.. before];
        List<int> thrown = [Throw(column, Player)];
        var row = Longest(net, thrown[0], Player);
        if (row.Length >= Needed) return new(thrown, row, false, new(net));
        thrown.Add(Throw(Answer(net), Crocodile));
        row = Longest(net, thrown[1], Crocodile);
        bool isLost = row.Length >= Needed, isOver = isLost || !net.Contains(Free);
        return new(thrown, isLost ? row : [], isOver, isOver ? Start : new(net));

        int Throw(int column, int who)
        {
            int cell = Landing(net, column);
            net[cell] = who;
            return cell;
        }
    }

    /// <summary>The lowest free place of a column, or -1.</summary>
    static int Landing(int[] net, int column) => Array.IndexOf(net, Free, column * Side, Side);

    static int Answer(int[] net)
    {
        var (spoils, ends) = (Best(Player), Best(Crocodile));
        return (spoils.Length >= ends.Length ? spoils : ends).Column;

        (int Column, int Length) Best(int who) => Enumerable.Range(0, Side).Where(column => Landing(net, column) >= 0)
            .Select(column => (column, Longest(net, Landing(net, column), who).Length)).MaxBy(column => column.Length);
    }

    /// <summary>The longest row through this place that the thrower would have after filling it.</summary>
    static int[] Longest(int[] net, int cell, int who) => lines.Select(line => Along(net, cell, who, line)).MaxBy(row => row.Length)!;

    static int[] Along(int[] net, int cell, int who, (int X, int Y) line)
    {
        List<int> row = [cell];
        foreach (int way in (ReadOnlySpan<int>)[-1, 1])
            for (int x = cell / Side + way * line.X, y = cell % Side + way * line.Y; IsHit(x, y); x += way * line.X, y += way * line.Y)
                row.Add(x * Side + y);
        return [.. row];

        bool IsHit(int x, int y) => x is >= 0 and < Side && y is >= 0 and < Side && net[x * Side + y] == who;
    }
}
