using System.Numerics;

/// <summary>Beads on crossing cords. The player can only pull the first bead, the pea, along either of its cords. All beads on that cord move with it.
/// The first bead must reach the pillow.</summary>
/// <param name="columns">The column of each crossing.</param>
/// <param name="rows">The row of each crossing.</param>
/// <param name="start">The crossing of each bead.</param>
sealed class MoveButtonOnChainGame(RoomPart part, int[] columns, int[] rows, int[] start)
    : PuzzleGame<Numbers, (int Cord, int By)>(part, new BeadsOnCords(start, cords, Pillow))
{
    const int Pillow = 16, None = -1;
    const float Click = 55;      // how far a cord moves from one sound to the next
    const double SettleSeconds = .25;

    static readonly int[][] cords =
    [
        [3, 4, 5, 6, 7], [8, 9, 10, 11], [12, 13, 14], [15, 16, 17],        // across
        [0, 4, 9, 14, 16], [1, 5, 10], [2, 6, 11], [13, 15],                // down
    ];

    ClickButton[] btns; ClickButton TipsBtn; SceneObject wideAwake, dozing;
    GameBoard cells;
    int cord = None;
    Vector2 pulled;
    Touch hand;
    float heard;

    protected override void Init()
    {
        (Pace, cells) = (.5, new(btns[0], columns.Max() + 1, rows.Max() + 1));
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_33_GameInfo1");
        hand = new(btns[0], () => IsOpen, take: () => (cord, pulled, heard) = (None, default, 0), pull: Pull, drop: LetGo);
        foreach (var other in btns.Skip(1)) other.onDown += () =>
        {
            if (!IsOpen) return;
            other.Shake();
            btns[0].Hop(0);     // the player can only pull the pea
        };
    }

    void Pull()
    {
        var way = hand.Pulled;
        if (cord == None)
        {
            if (hand.IsTap) return;
            bool isAcross = MathF.Abs(way.X) > MathF.Abs(way.Y);
            cord = Array.FindIndex(cords, line => line.Contains(Now[0]) && rows[line[0]] == rows[line[1]] == isAcross);
            if (cord == None) return;       // no cord leads in this direction, but the finger may still find the other one
        }
        var line = cords[cord];
        var along = Along(line);
        var (back, on) = BeadsOnCords.Room(Now, line);
        float by = Math.Clamp(Vector2.Dot(way, along), -back * cells.CellSize, on * cells.CellSize);
        if (MathF.Abs(by - heard) > Click)
        {
            heard = by;
            PlayNewSound("pvr_tielian");
        }
        pulled = along * by;
        Place(Now);
    }

    void LetGo()
    {
        float far = cord == None ? 0 : Vector2.Dot(pulled, Along(cords[cord]));
        int by = Touch.Notches(far / cells.CellSize, MathF.Abs(far));
        if (by != 0) Act((cord, by));
        else
        {
            (cord, pulled) = (None, default);
            if (IsOpen) Settle(Now, () => { });
        }
    }

    Vector2 Along(int[] line) => new(columns[line[1]] - columns[line[0]], rows[line[1]] - rows[line[0]]);

    protected override Gesture GestureOf((int Cord, int By) move)
    {
        var line = cords[move.Cord];
        return new(btns[0], Way());

        // Calculated when the finger is there, because by then the pea has moved to another crossing.
        IEnumerable<Vector2> Way()
        {
            yield return btns[0].MiddleAt(btns[0].Position + Along(line) * move.By * cells.CellSize);
        }
    }

    protected override void Sound((int Cord, int By) move) => PlayNewSound("pvr_tielian");

    protected override void Draw(Numbers state)
    {
        (cord, pulled) = (None, default);
        Place(state);
        Look(state);
    }

    protected override void Look(Numbers state) => wideAwake.Visible = !(dozing.Visible = Rules.Solved(state));

    protected override void Show(Numbers before, (int Cord, int By) move, Numbers after, Action end)
    {
        (cord, pulled) = (None, default);
        Settle(after, () =>
        {
            Look(after);
            end();
        });
    }

    void Settle(Numbers state, Action end) => Tween.Start(this, SettleSeconds, () =>
    {
        Vector2[] from = [.. btns.Select(bead => bead.Position)];
        return t =>
        {
            for (int bead = 0; bead < btns.Length; bead++) btns[bead].Position = Vector2.Lerp(from[bead], PlaceOf(state[bead]), t);
        };
    }).Then(end);

    void Place(Numbers state)
    {
        for (int bead = 0; bead < btns.Length; bead++)
            btns[bead].Position = PlaceOf(state[bead]) + (cord != None && cords[cord].Contains(state[bead]) ? pulled : default);
    }

    Vector2 PlaceOf(int crossing) => cells.At(columns[crossing], rows[crossing]);
}

/// <summary>All beads of a cord move together, until the outermost one reaches the end.</summary>
sealed class BeadsOnCords(int[] start, int[][] cords, int goal) : Rules<Numbers, (int Cord, int By)>
{
    public override Numbers Start { get; } = new([.. start]);

    /// <summary>How far the beads of a cord can move towards its beginning, and towards its end.</summary>
    public static (int Back, int On) Room(Numbers state, int[] line)
    {
        int[] taken = [.. Enumerable.Range(0, line.Length).Where(place => state.IndexOf(line[place]) >= 0)];
        return (taken[0], line.Length - 1 - taken[^1]);
    }

    public override IEnumerable<(int Cord, int By)> Moves(Numbers state)
    {
        for (int cord = 0; cord < cords.Length; cord++)
        {
            if (!cords[cord].Contains(state[0])) continue;
            var (back, on) = Room(state, cords[cord]);
            for (int by = -back; by <= on; by++)
                if (by != 0) yield return (cord, by);
        }
    }

    public override Numbers Apply(Numbers state, (int Cord, int By) move)
    {
        int[] line = cords[move.Cord];
        return new([.. state.Select(cell => Array.IndexOf(line, cell) is >= 0 and var place ? line[place + move.By] : cell)]);
    }

    public override bool Solved(Numbers state) => state[0] == goal;
}
