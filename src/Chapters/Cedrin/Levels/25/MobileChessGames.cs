using System.Numerics;

/// <summary>Three toy lambs run until something stops them. A bell rotates them by a quarter turn.
/// A gate only lets in a lamb that looks out through it, and the bell doesn't rotate a lamb in a gate.</summary>
sealed class MobileChessGames(RoomPart part) : PuzzleGame<Numbers, (int Piece, Side Side)>(part, new Meadow())
{
    const int Bell = -1;
    const double RunSeconds = .3, TurnSeconds = .2;

    ClickButton[] mobileClick;      // the lambs
    ClickButton[] direction;        // the arrows around the chosen lamb
    SceneObject[] noumenon;         // the part of each lamb that rotates
    SceneObject[] homes;            // the light that shows when a lamb is home
    ClickButton rotation; Anim clickButt;                               // the bell
    GameBoard cells;
    Choice chosen;

    protected override void Init()
    {
        cells = new(mobileClick[0], Meadow.Width, Meadow.Width);
        Solution = [(0, Side.Left), (2, Side.Up), (1, Side.Left), (1, Side.Down), (2, Side.Right), (2, Side.Down), (0, Side.Right), (0, Side.Up),
            (Bell, Side.Up), (Bell, Side.Up), (2, Side.Down), (Bell, Side.Up), (1, Side.Left)];
        chosen = new(Part.Panel, ShowArrows);
        foreach (var (i, lamb) in mobileClick.Index())
        {
            lamb.clickSnd = "none";
            lamb.onDown += () => Choose(i);
            lamb.Swipe(cells.CellSize, () => IsOpen, side =>
            {
                bool hasRun = chosen.Piece != i;
                if (!hasRun || Rules.Moves(Now).Contains((i, side))) Act((i, side)); // pulling on after the run is no mistake
                return false;
            });
        }
        foreach (var (i, arrow) in direction.Index())
        {
            arrow.clickSnd = "none";
            arrow.onDown += () => Act((chosen.Piece, (Side)i));
        }
        rotation.clickSnd = "none";
        rotation.onDown += () => Act((Bell, Side.Up));
    }

    void Choose(int lamb)
    {
        if (!IsOpen) return;
        PlayNewSound("Click");
        chosen.Set(lamb);
    }

    /// <summary>Puts arrows around a lamb, to wherever it can run. -1 hides them.</summary>
    void ShowArrows(int lamb)
    {
        foreach (var (i, arrow) in direction.Index())
        {
            var side = (Side)i;
            arrow.Visible = lamb >= 0 && Rules.Moves(Now).Contains((lamb, side));
            if (arrow.Visible) arrow.Position = mobileClick[lamb].Position + cells.CellSize * new Vector2(side.Offset.X, side.Offset.Y);
        }
    }

    protected override Gesture GestureOf((int Piece, Side Side) move) =>
        move.Piece == Bell ? rotation : mobileClick[move.Piece].Pull(move.Side, cells.CellSize);

    protected override void Sound((int Piece, Side Side) move) => PlayNewSound(move.Piece == Bell ? "goat.bell" : "lamb25");

    protected override void Draw(Numbers state)
    {
        chosen.Clear();
        foreach (var (i, lamb) in mobileClick.Index())
        {
            lamb.StopTweens();
            lamb.Position = cells[state[i]];
            noumenon[i].Rotation = 90 * state[i + Meadow.Lambs];
            homes[i].Visible = Meadow.IsHome(state, i);
        }
    }

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        chosen.Clear();
        if (move.Piece != Bell)
        {
            mobileClick[move.Piece].MoveTo(cells[after[move.Piece]], RunSeconds).Then(End);
            return;
        }
        clickButt.Play(from: 0);
        var turning = noumenon.Where((_, i) => before[i + Meadow.Lambs] != after[i + Meadow.Lambs]).Select(lamb => (Lamb: lamb, From: lamb.Rotation)).ToList();
        Tween.Start(this, TurnSeconds, () => t =>
        {
            foreach (var (lamb, from) in turning) lamb.Rotation = from + 90 * t;
        }).Then(End);

        void End()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>The state holds the cell of each lamb, then the quarter turns of each lamb.</summary>
    sealed class Meadow : Rules<Numbers, (int Piece, Side Side)>
    {
        public const int Width = 6, Lambs = 3;

        // '#' is a hedge. A number is a gate. It lets in a lamb that has made this many quarter turns.
        const string cells = "###0##" + "#....#" + "#....." + "3....." + "##...." + "####2#";
        static readonly int[] gates = [3, 18, 34];      // the gate of each lamb

        public override Numbers Start { get; } = new(29, 9, 19, 0, 0, 0);

        public override IEnumerable<(int Piece, Side Side)> Moves(Numbers state)
        {
            for (int lamb = 0; lamb < Lambs; lamb++)
                for (var side = Side.Up; side <= Side.Left; side++)
                    if (Next(state, lamb, side) >= 0) yield return (lamb, side);
            if (Enumerable.Range(0, Lambs).Any(lamb => !IsInGate(state, lamb))) yield return (Bell, default);
        }

        public override Numbers Apply(Numbers state, (int Piece, Side Side) move)
        {
            if (move.Piece == Bell)
            {
                for (int lamb = 0; lamb < Lambs; lamb++)
                    if (!IsInGate(state, lamb)) state = state.With((lamb + Lambs, (state[lamb + Lambs] + 1) % 4));
                return state;
            }
            while (Next(state, move.Piece, move.Side) is var next and >= 0) state = state.With((move.Piece, next));
            return state;
        }

        public override bool Solved(Numbers state) => Enumerable.Range(0, Lambs).All(lamb => IsHome(state, lamb));

        /// <summary>True if the lamb is in its own gate.</summary>
        public static bool IsHome(Numbers state, int lamb) => state[lamb] == gates[lamb];

        static bool IsInGate(Numbers state, int lamb) => char.IsDigit(cells[state[lamb]]);

        /// <summary>The next cell in a direction, or -1 if the lamb must stop.</summary>
        static int Next(Numbers state, int lamb, Side side)
        {
            int x = state[lamb] % Width + side.Offset.X, y = state[lamb] / Width + side.Offset.Y, cell = x + y * Width;
            if (x is < 0 or >= Width || y is < 0 or >= Width || state.Take(Lambs).Contains(cell)) return -1;
            return cells[cell] == '.' || cells[cell] == '0' + state[lamb + Lambs] ? cell : -1;
        }
    }
}
