using System.Numerics;

/// <summary>Sixteen tiles heat a kiln. A tap turns a tile over, together with its row and its column.
/// When all tiles glow, another flame burns and the next board begins.</summary>
/// <param name="keep">Called with the number of burning flames.</param>
sealed class ZedudurudTwiceGame(RoomPart part, Action<int> keep) : PuzzleGame<Numbers, int>(part)
{
    const double HalfTurn = .14, Wave = .07, Next = .04, Rest = .9;

    ClickButton[] btns; SceneObject[] tiles, glows, flames;

    readonly int[] taps = HeatingTiles.AnyTaps();

    protected override void Init()
    {
        Pace = .1;
        btns.WhenPressed(Act);
        Begin(flames: 0);
    }

    /// <summary>Goes on with a board when the player returns to the level.</summary>
    public void Resume(int flames)
    {
        Begin(flames);
        Draw(Now);
    }

    void Begin(int flames)
    {
        Rules = new HeatingTiles(taps, flames);
        Solution = Rules.SolutionFrom(Rules.Start);
    }

    protected override Gesture GestureOf(int tile) => btns[tile];

    protected override void Sound(int tile) => PlayNewSound("tiles.turn");

    protected override void Draw(Numbers board)
    {
        for (int i = 0; i < tiles.Length; i++) (tiles[i].Scale, glows[i].Visible) = (Vector2.One, HasStarted && board[i] == HeatingTiles.Hot);
        for (int i = 0; i < flames.Length; i++) flames[i].Visible = i < board[HeatingTiles.Flames];
    }

    protected override void Show(Numbers before, int tile, Numbers after, Action end)
    {
        int burning = after[HeatingTiles.Flames];
        bool isHotter = burning > before[HeatingTiles.Flames], isLast = burning == HeatingTiles.Boards;
        if (isHotter && !isLast) keep(burning);
        Routine.Start(this, async routine =>
        {
            foreach (var ring in HeatingTiles.Turned(tile).GroupBy(other => HeatingTiles.Distance(tile, other)).OrderBy(ring => ring.Key))
            {
                foreach (int i in ring) Turn(i);
                await routine.Seconds(Wave);
            }
            await routine.Seconds(HalfTurn * 2);
            if (isHotter)
            {
                flames[burning - 1].Visible = true;
                PlayNewSound("fire.light");
                await routine.Seconds(Rest);
                if (!isLast)
                {
                    Begin(burning);
                    await Lay(after, routine);
                }
            }
            Draw(after);
            end();
        });
    }

    /// <summary>Called when the player comes to the tiles. All are cold at first, then the board warms up.</summary>
    public void Heat()
    {
        if (!IsOpen) return;
        foreach (var glow in glows) glow.Visible = false;
        Routine.Start(this, async routine =>
        {
            using (Hold()) await Lay(Now, routine);
        });
    }

    /// <summary>Turns the tiles over one by one, in random order, until they match the board.</summary>
    async Task Lay(Numbers board, Routine routine)
    {
        int[] order = [.. Enumerable.Range(0, tiles.Length)];
        QVTool.Random.Sort(order);
        foreach (int tile in order.Where(tile => glows[tile].Visible != (board[tile] == HeatingTiles.Hot)))
        {
            PlayNewSound("tiles.turn");
            Turn(tile);
            await routine.Seconds(Next);
        }
        await routine.Seconds(HalfTurn * 2);
    }

    void Turn(int tile) => tiles[tile].ScaleTo(new(.05f, 1), HalfTurn).Then(() =>
    {
        glows[tile].Visible = !glows[tile].Visible;
        tiles[tile].ScaleTo(Vector2.One, HalfTurn);
    });
}
