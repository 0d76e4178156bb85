using System.Numerics;

/// <summary>Five weights on cords round one drum. Whoever is pulled takes others along, some with him and some against him. All must hang on the line.</summary>
sealed class Room42_LinkageGame(RoomPart part) : PuzzleGame<Numbers, (int Weight, int Rows)>(part, new Cords())
{
    const int Lowest = 4, Line = 2;
    const float RowHeight = 95;
    const double SettleSeconds = .25;

    // What a pull at each does to all: 1 goes with it, -1 against it.
    static readonly int[][] links = [[1, 0, -1, 0, 1], [0, 1, 0, -1, 0], [1, 0, 1, 1, 0], [0, 0, 0, 1, 1], [0, -1, 0, 0, 1]];

    ClickButton[] btns; SceneObject[] glows; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Birsk_42_GameInfo2");
        foreach (var (weight, button) in btns.Index()) LetPull(weight, button);
    }

    void LetPull(int weight, ClickButton button)
    {
        float grip = 0, pulled = 0;
        bool isPulling = false;
        button.onDown += () =>
        {
            if (!IsOpen) return;
            (isPulling, grip, pulled) = (true, button.FingerPlace.Y, 0);
            button.WhenLetGo(() =>
            {
                if (!isPulling) return;
                isPulling = false;
                int rows = (int)MathF.Round(pulled);
                if (rows != 0) Act((weight, rows));
                else Settle(Now);
            });
        };
        button.onDrag += _ =>
        {
            if (!isPulling) return;
            float wanted = (button.FingerPlace.Y - grip) / RowHeight;
            pulled = Math.Clamp(wanted, -Room(weight, -1), Room(weight, 1));
            for (int i = 0; i < btns.Length; i++) btns[i].Position = PlaceOf(i, Now[i] + links[weight][i] * pulled);
        };
    }

    /// <summary>So many rows it can go down (1) or up (-1), until it or one that it takes along is at its end.</summary>
    int Room(int weight, int way) => Enumerable.Range(1, Lowest).TakeWhile(rows => Rules.Moves(Now).Contains((weight, rows * way))).Count();

    Vector2 PlaceOf(int weight, float row) => new(btns[weight].Home.X, btns[weight].Home.Y + (row - Rules.Start[weight]) * RowHeight);

    protected override Gesture GestureOf((int Weight, int Rows) move) =>
        Gesture.To(btns[move.Weight], btns[move.Weight].Position + new Vector2(0, move.Rows * RowHeight));

    protected override void Sound((int Weight, int Rows) move) => PlayNewSound("rope");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < btns.Length; i++)
        {
            btns[i].Position = PlaceOf(i, state[i]);
            glows[i].Active = state[i] == Line;
        }
    }

    protected override void Show(Numbers before, (int Weight, int Rows) move, Numbers after, Action end) => Settle(after).Then(() =>
    {
        Draw(after);
        end();
    });

    Tween Settle(Numbers state)
    {
        float[] from = [.. btns.Select(button => button.Position.Y)];
        return Tween.Start(this, SettleSeconds, () => t =>
        {
            for (int i = 0; i < btns.Length; i++) btns[i].Position = Vector2.Lerp(new(btns[i].Home.X, from[i]), PlaceOf(i, state[i]), t);
        });
    }

    sealed class Cords : IRules<Numbers, (int Weight, int Rows)>
    {
        public Numbers Start { get; } = new(Birsk_42.cordsAtFirst);

        public IEnumerable<(int Weight, int Rows)> Moves(Numbers state) =>
            from weight in Enumerable.Range(0, links.Length)
            from rows in Enumerable.Range(-Lowest, 2 * Lowest + 1)
            where rows != 0 && Apply(state, (weight, rows)).All(row => row is >= 0 and <= Lowest)
            select (weight, rows);

        public Numbers Apply(Numbers state, (int Weight, int Rows) move) => new([.. state.Select((row, i) => row + links[move.Weight][i] * move.Rows)]);

        public bool Solved(Numbers state) => state.All(row => row == Line);
    }
}
