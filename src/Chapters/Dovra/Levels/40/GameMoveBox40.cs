/// <summary>Tins on a tiled floor. Each tin rolls in one direction only, by one tile, and pushes all tins in front of it.</summary>
/// <remarks>A state holds the tile of each tin.</remarks>
/// <param name="walls">For each tile, row by row: 1 if no tin can enter it.</param>
sealed class PushedTins(int[] walls, int[] ways, int[] start, int[] goal) : Rules<Numbers, int>
{
    public const int Columns = 6;

    public override Numbers Start { get; } = new(start);

    /// <summary>The next tile in the tin's direction, or -1.</summary>
    int Next(int tile, int tin)
    {
        var (x, y) = ((Side)ways[tin]).Offset;
        (x, y) = (tile % Columns + x, tile / Columns + y);
        int next = y * Columns + x;
        return x is < 0 or >= Columns || y < 0 || next >= walls.Length || walls[next] == 1 ? -1 : next;
    }

    /// <summary>The tins that a push moves, starting with the pushed one. None if there is no room.</summary>
    int[] Pushed(Numbers state, int tin)
    {
        var row = new List<int>();
        int tile = state[tin];
        for (int next = tin; next >= 0; next = state.IndexOf(tile))
        {
            row.Add(next);
            tile = Next(tile, tin);
            if (tile < 0) return [];
        }
        return [.. row];
    }

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count).Where(tin => Pushed(state, tin).Length > 0);

    public override Numbers Apply(Numbers state, int tin) => state.With([.. Pushed(state, tin).Select(other => (other, Next(state[other], tin)))]);

    public override bool Solved(Numbers state) => state.SequenceEqual(goal);

    public bool IsHome(Numbers state, int tin) => state[tin] == goal[tin];
}

/// <summary>The cat's dinner: each tin must reach the mark with its picture.</summary>
sealed class GameMoveBox40(RoomPart part, int[] walls, int[] ways, int[] start, int[] goal)
    : PuzzleGame<Numbers, int>(part, new PushedTins(walls, ways, start, goal))
{
    const float Tile = 92;
    const double RollSeconds = .5;

    ClickButton[] moveBoxItem40s;       // the tins
    SceneObject[] goWinTargers;         // the light under each mark
    ClickButton butBack;                // the undo button

    readonly Stack<Numbers> history = new();

    protected override void Init()
    {
        moveBoxItem40s.WhenPressed(Act);
        butBack.onDown += TakeBack;
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        butBack.Visible = false;
    }

    protected override Gesture GestureOf(int tin) => moveBoxItem40s[tin];

    protected override void Sound(int tin) => PlayNewSound("yek40_MoveMou");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, tin) in moveBoxItem40s.Index())
        {
            tin.StopTweens();
            tin.Position = PlaceOf(state[i]);
        }
        Light(state);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        history.Push(before);
        Roll(after, end);
    }

    public override void ResetAll(bool isInstant)
    {
        history.Clear();
        base.ResetAll(isInstant);
    }

    void TakeBack()
    {
        if (!IsOpen) return;
        if (!history.TryPop(out var before))
        {
            butBack.Shake();
            return;
        }
        var gate = Hold();
        Sound(0);
        Now = before;
        Roll(before, gate.Dispose);
    }

    void Roll(Numbers to, Action end)
    {
        foreach (var (i, tin) in moveBoxItem40s.Index())
            if (tin.Position != PlaceOf(to[i])) tin.MoveTo(PlaceOf(to[i]), RollSeconds);
        After(RollSeconds + Clock.Frame, () =>
        {
            Light(to);
            end();
        });
    }

    void Light(Numbers state)
    {
        foreach (var (i, light) in goWinTargers.Index()) light.Visible = ((PushedTins)Rules).IsHome(state, i);
    }

    static System.Numerics.Vector2 PlaceOf(int tile) => Tile * new System.Numerics.Vector2(tile % PushedTins.Columns, tile / PushedTins.Columns);
}
