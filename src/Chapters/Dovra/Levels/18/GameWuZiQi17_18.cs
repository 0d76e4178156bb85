using System.Numerics;

/// <summary>Draws <see cref="DropFour"/>. The player has stars, the steward has rings.</summary>
sealed class GameWuZiQi17_18(RoomPart part) : PuzzleGame<Numbers, int>(part, new DropFour())
{
    const float Column = 56, Row = 52, Above = -142, Lowest = 114;
    const double FallSeconds = .19, LookAfterSeconds = .2, ThinkSeconds = .1, LookSeconds = .5, ClearSeconds = .5;

    ClickButton[] butS;                     // the five slots
    ClickButton tipBut;
    SceneObject[] stars, rings;
    SceneObject eyes;                       // the steward's eyes, which follow the falling tokens

    protected override double SolveSeconds => 3 * (Moves.Count + 1);

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipBut, "Dovra_18_GameInfo1");
        HasOpponent = true;
        butS.WhenPressed(Act);
        int begun = 0;
        Deal(() => DropFour.Deal(isFirst: begun++ == 0));
    }

    protected override Gesture GestureOf(int slot) => butS[slot];

    protected override void Sound(int slot) => PlayNewSound("piece.put");

    static Vector2 PositionOf(int cell) => new((cell / DropFour.Side - 2) * Column, Lowest - cell % DropFour.Side * Row);

    protected override void Draw(Numbers board)
    {
        int[] four = DropFour.Winning(board);
        Lay(stars, DropFour.Player);
        Lay(rings, DropFour.Steward);

        void Lay(SceneObject[] tokens, int who)
        {
            int[] cells = [.. Enumerable.Range(0, DropFour.Side * DropFour.Side).Where(cell => board[cell] == who && Stays(cell))];
            foreach (var (i, token) in tokens.Index())
            {
                token.StopTweens();
                token.Visible = i < cells.Length;
                token.Scale = Vector2.One;
                if (token.Visible) token.Position = PositionOf(cells[i]);
            }
        }

        bool Stays(int cell) => four.Length == 0 || four.Contains(cell); // at the end, only the four in a row are left
    }

    protected override void Show(Numbers before, int slot, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        var turn = DropFour.Play(before, slot);
        foreach (var (i, cell) in turn.Fallen.Index())
        {
            if (i > 0) await routine.Seconds(ThinkSeconds);
            var token = (i == 0 ? stars : rings).First(token => !token.Visible);
            var to = PositionOf(cell);
            token.Position = to with { Y = Above };
            token.Visible = true;
            if (i > 0 && !turn.IsOver) ShowsAnswer(); // the column can be seen before the fall ends
            eyes.MoveTo(new(to.X / 18, 0), LookAfterSeconds);
            await routine.End(token.MoveTo(to, FallSeconds * (DropFour.Side - cell % DropFour.Side)).Ease(Ease.In));
            PlayNewSound(i == 0 ? "coin.in" : "wood.tap");
        }
        if (turn.Four.Length > 0)
        {
            foreach (var token in stars.Concat(rings).Where(token => token.Visible)) // only the four in a row stay
            {
                if (turn.Four.Any(cell => PositionOf(cell) == token.Position)) token.Shake();
                else token.ScaleTo(Vector2.Zero, ClearSeconds);
            }
        }
        if (turn.IsOver || turn.Four.Length > 0) await routine.Seconds(LookSeconds);     // gives the player time to look at a full board, too
        if (turn.IsOver)
        {
            PlayNewSound("ui.lose");
            foreach (var token in stars.Concat(rings).Where(token => token.Visible)) token.ScaleTo(Vector2.Zero, ClearSeconds);
            await routine.Seconds(ClearSeconds + .2);
            Draw(after);
        }
        end();
    });
}
