/// <summary>The board of <see cref="FlyingCheckers"/>: a tap on a beetle lights the fields that it can go to.</summary>
sealed class FlyingCheckersGame : PuzzleGame<Numbers, (int Beetle, int To)>
{
    const double StepSeconds = .4, ThinkSeconds = .3, LookSeconds = 1.2;

    ClickButton[] map;              // the fields
    ClickButton[] gameCheckers;     // the beetles
    SceneObject[] aiCheckers;       // the crickets
    SceneObject chosenLight;

    readonly FlyingCheckers rules;
    Choice chosen;

    public FlyingCheckersGame(RoomPart part) : this(part, new FlyingCheckers()) { }

    FlyingCheckersGame(RoomPart part, FlyingCheckers rules) : base(part, rules)
    {
        this.rules = rules;
        Solution =
        [
            (0, 11), (1, 4), (1, 5), (1, 6), (0, 8), (1, 10), (2, 11), (0, 17), (2, 8),
            (3, 4), (0, 20), (2, 17), (2, 21), (3, 5), (1, 19), (3, 6), (3, 10), (3, 18),
        ];
    }

    protected override double SolveSeconds => 2 * Moves.Count;

    /// <summary>A skip restarts in the first round, because the crickets answer differently in others.</summary>
    protected override Numbers Again() => IsOn ? FlyingCheckers.Again(Now) : Start;

    protected override void Init()
    {
        HasOpponent = true;
        chosen = new(Part.Panel, Light);
        gameCheckers.WhenPressed(Choose);
        map.WhenPressed(Send);
        gameCheckers.WhenPulledTo(map, Send);
    }

    void Send(int field) => Act((chosen.Piece, field));

    void Choose(int beetle)
    {
        if (!IsOpen) return;
        bool canGo = Rules.Moves(Now).Any(move => move.Beetle == beetle);
        PlayNewSound(canGo ? "wood.tap" : "ui.no");
        if (canGo) chosen.Set(beetle == chosen.Piece ? -1 : beetle);
        else gameCheckers[beetle].Shake();
    }

    void Light(int beetle)
    {
        chosenLight.Visible = beetle >= 0;
        if (beetle >= 0) chosenLight.Position = gameCheckers[beetle].Position;
        foreach (var (field, mark) in map.Index()) mark.Visible = beetle >= 0 && Rules.Moves(Now).Contains((beetle, field));
    }

    protected override Gesture GestureOf((int Beetle, int To) move) => map[move.To];

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!FlyingCheckers.BeginsInHaste(Now)) yield return ResetButton!;
            foreach (var move in Moves)
            {
                if (chosen.Piece != move.Beetle) yield return gameCheckers[move.Beetle];
                yield return GestureOf(move);
            }
        }
    }

    protected override void Sound((int Beetle, int To) move) => PlayNewSound("tnf_qizi");

    SceneObject Piece(int number) => number < FlyingCheckers.Team ? gameCheckers[number] : aiCheckers[number - FlyingCheckers.Team];

    protected override void Draw(Numbers board)
    {
        for (int i = 0; i < 2 * FlyingCheckers.Team; i++)
        {
            Clock.instance.StopTweens(Piece(i));
            Piece(i).Position = map[board[i]].Position;
        }
        chosen.Clear();
    }

    protected override void Show(Numbers before, (int Beetle, int To) move, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        var turn = rules.Play(before, move);
        chosen.Clear();
        await routine.End(gameCheckers[move.Beetle].MoveTo(map[move.To].Position, StepSeconds));
        if (turn.Answer is var (cricket, to))
        {
            await routine.Seconds(ThinkSeconds);
            PlayNewSound("sisters.cricket");
            await routine.End(Piece(cricket).MoveTo(map[to].Position, StepSeconds));
        }
        if (turn.IsLost)
        {
            PlayNewSound("ui.lose");
            foreach (var one in aiCheckers) one.Shake();
            await routine.Seconds(LookSeconds);
        }
        Draw(after);
        end();
    });
}
