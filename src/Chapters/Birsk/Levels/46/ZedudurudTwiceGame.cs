using System.Numerics;

/// <summary>Sixteen tiles heat a kiln. A tap turns one over, together with its row and its column. When all glow, one more flame burns, and the next board begins.</summary>
/// <param name="keep">Called with the number of flames that burn.</param>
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

    /// <summary>The player comes back to a board.</summary>
    public void Resume(int flames)
    {
        Begin(flames);
        Draw(Now);
    }

    void Begin(int flames)
    {
        Rules = new HeatingTiles(taps, flames);
        Solution = Rules.Way(Rules.Start);
    }

    protected override Gesture GestureOf(int tile) => btns[tile];

    protected override void Sound(int tile) => PlayNewSound("tiles.turn");

    protected override void Draw(Numbers board)
    {
        for (int i = 0; i < tiles.Length; i++) (tiles[i].Scale, glows[i].Active) = (Vector2.One, (IsOn || IsSolved) && board[i] == HeatingTiles.Hot);
        for (int i = 0; i < flames.Length; i++) flames[i].Active = i < board[HeatingTiles.Flames];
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
                flames[burning - 1].Active = true;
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

    /// <summary>The player comes to the tiles: all are cold, then the board warms up.</summary>
    public void Heat()
    {
        if (!IsOpen) return;
        foreach (var glow in glows) glow.Active = false;
        Routine.Start(this, async routine =>
        {
            using (Hold()) await Lay(Now, routine);
        });
    }

    /// <summary>One tile after the other turns as a board wants it, in any order.</summary>
    async Task Lay(Numbers board, Routine routine)
    {
        int[] order = [.. Enumerable.Range(0, tiles.Length)];
        QVTool.Random.Sort(order);
        foreach (int tile in order.Where(tile => glows[tile].Active != (board[tile] == HeatingTiles.Hot)))
        {
            PlayNewSound("tiles.turn");
            Turn(tile);
            await routine.Seconds(Next);
        }
        await routine.Seconds(HalfTurn * 2);
    }

    void Turn(int tile) => tiles[tile].ScaleTo(new(.05f, 1), HalfTurn).Then(() =>
    {
        glows[tile].Active = !glows[tile].Active;
        tiles[tile].ScaleTo(Vector2.One, HalfTurn);
    });
}
