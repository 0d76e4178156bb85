using System.Numerics;

/// <summary>Nine tiles, each with a picture on one side. A press on a tile turns it by a quarter.
/// A corner button turns over the four tiles around it.</summary>
/// <remarks>A state holds 1 for each tile whose picture shows. Then it holds how many quarters each picture is turned.</remarks>
sealed class TurnNineRectPicGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Tiles())
{
    const double TurnSeconds = .5, FlipSeconds = .24;

    ClickButton[] itemArr, btnArr; SceneObject[] fronts, backs, lights;

    protected override void Init()
    {
        foreach (var light in lights) light.Alpha = 0;
        LetTurn(itemArr, Act);
        btnArr.WhenPressed(corner => Act(Tiles.Count + corner));
    }

    protected override Gesture GestureOf(int move) => move < Tiles.Count ? itemArr[move] : btnArr[move - Tiles.Count];

    protected override void Sound(int move) => PlayNewSound(move < Tiles.Count ? "suntile.turns" : "sarn_puke");

    protected override void Draw(Numbers state)
    {
        for (int tile = 0; tile < Tiles.Count; tile++) DrawTile(state, tile);
    }

    void DrawTile(Numbers state, int tile)
    {
        fronts[tile].Rotation = Tiles.TurnsOf(state, tile) * 90;
        fronts[tile].Visible = Tiles.IsPicture(state, tile);
        backs[tile].Visible = !Tiles.IsPicture(state, tile);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= Tiles.Count)
        {
            lights[move - Tiles.Count].Alpha = 1;
            lights[move - Tiles.Count].FadeTo(0, 2 * FlipSeconds);
            Flip(Tiles.At(move - Tiles.Count), after).Then(end);
        }
        else
        {
            var (tile, way) = Counters.Read(move);
            var face = Tiles.IsPicture(before, tile) ? fronts[tile] : backs[tile];
            float from = face.Rotation;
            Tween.Start(face, TurnSeconds, () => t => face.Rotation = from + 90 * way * t).Then(() =>
            {
                DrawTile(after, tile);
                end();
            });
        }
    }

    Tween Flip(int[] tiles, Numbers after) => Tween.Start(this, 2 * FlipSeconds, () =>
    {
        bool isOver = false;
        return t =>
        {
            if (t >= .5f && !isOver)
            {
                isOver = true;
                foreach (int tile in tiles) DrawTile(after, tile);
            }
            foreach (int tile in tiles) itemArr[tile].Scale = new Vector2(Math.Max(.02f, Math.Abs(1 - 2 * t)), 1);
        };
    }).Ease(Ease.Linear);

    protected override Numbers SolvedState => Tiles.Whole;

    sealed class Tiles : Rules<Numbers, int>
    {
        public const int Count = 9;

        // The four tiles around each corner button.
        static readonly int[][] corners = [[0, 1, 3, 4], [1, 2, 4, 5], [3, 4, 6, 7], [4, 5, 7, 8]];
        static readonly int[] cornerTiles = [0, 2, 6, 8];

        public static readonly Numbers Whole = new([.. Enumerable.Repeat(1, Count), .. new int[Count]]);

        public override Numbers Start { get; } = new([0, 1, 0, 1, 1, 1, 0, 1, 0, .. Enumerable.Range(0, Count).Select(_ => QVTool.Random.Range(0, 4))]);

        public static int[] At(int corner) => corners[corner];

        public static bool IsPicture(Numbers state, int tile) => state[tile] == 1;

        public static int TurnsOf(Numbers state, int tile) => state[Count + tile];

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Count + corners.Length);

        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            if (move >= Count) return state.With([.. corners[move - Count].Select(tile => (tile, 1 - state[tile]))]);
            var (tile, way) = Counters.Read(move);
            return IsPicture(state, tile) ? state.With((Count + tile, (TurnsOf(state, tile) + way + 4) % 4)) : state;
        }

        public override bool Solved(Numbers state) => state.Equals(Whole);

        /// <summary>Each corner tile is turned over by one button only. Once all pictures show, each is turned upright.</summary>
        public override List<int>? SolutionFrom(Numbers from) =>
            [.. Enumerable.Range(0, corners.Length).Where(corner => !IsPicture(from, cornerTiles[corner])).Select(corner => Count + corner),
                .. Enumerable.Range(0, Count).SelectMany(tile => Enumerable.Repeat(tile, (4 - TurnsOf(from, tile)) % 4))];
    }
}
