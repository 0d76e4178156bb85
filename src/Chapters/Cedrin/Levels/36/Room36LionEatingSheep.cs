using System.Numerics;

/// <summary>The lion's own board game. A tap moves him to a lit field, and a sheep that he catches climbs onto his back.</summary>
/// <param name="keep">Called with the number of finished rounds.</param>
sealed class Room36LionEatingSheep(RoomPart part, Action<int> keep) : PuzzleGame<Numbers, int>(part, new LionAndSheep())
{
    const double StepSeconds = .22, GlanceSeconds = .3, Rest = 1.2, HugSeconds = .8;

    ClickButton[] btns;         // the fields
    SceneObject[] marks;        // the light of each field
    SceneObject[] figures;      // the lion and the sheep on the board
    SceneObject[] riders;       // the sheep on the lion's back
    SceneObject[] bars; // in front of the prize

    protected override double SolveSeconds => 12;

    protected override void Init()
    {
        Deal(() => LionAndSheep.Deal(Now[LionAndSheep.Round]));
        HasOpponent = true;
        btns.WhenPressed(Act);
    }

    /// <summary>Continues with the round that the player had reached.</summary>
    public void Resume(int round)
    {
        if (round >= LionAndSheep.Rounds) return; // the win is saved as a step of its own
        Now = Now.With((LionAndSheep.Round, round));
        ResetAll(true);
    }

    protected override Gesture GestureOf(int field) => btns[field];

    protected override void Draw(Numbers board)
    {
        int round = board[LionAndSheep.Round];
        bool isDone = round == LionAndSheep.Rounds;
        for (int i = 0; i < figures.Length; i++)
        {
            figures[i].Visible = board[i] != LionAndSheep.Nowhere;
            if (figures[i].Visible) figures[i].Position = btns[board[i]].Position;
        }
        int caught = isDone ? LionAndSheep.Rounds : round + 1 - LionAndSheep.SheepLeft(board);
        for (int i = 0; i < riders.Length; i++) riders[i].Visible = i < caught;
        for (int i = 0; i < bars.Length; i++) bars[i].Visible = i >= round;
        Light(Rules.Moves(board));
    }

    void Light(IEnumerable<int> fields)
    {
        foreach (var mark in marks) mark.Visible = false;
        foreach (int field in fields) marks[field].Visible = true;
    }

    protected override void Show(Numbers before, int field, Numbers after, Action end)
    {
        var turn = ((LionAndSheep)Rules).Play(before, field);
        bool isRoundOver = after[LionAndSheep.Round] > before[LionAndSheep.Round];
        if (isRoundOver) keep(after[LionAndSheep.Round]);
        Light([]);
        Routine.Start(this, async routine =>
        {
            foreach (var (i, walk) in turn.Walks.Index())
            {
                if (i > 0)
                {
                    Light(walk.Free); // a sheep shows where it could run
                    await routine.Seconds(GlanceSeconds);
                    Light([]);
                }
                foreach (int place in walk.Way)
                {
                    Go(figures[walk.Figure], btns[place].Position);
                    await routine.Seconds(StepSeconds);
                }
                if (i == 0 && turn.Caught > 0)
                {
                    figures[turn.Caught].Visible = false;
                    riders[before[LionAndSheep.Round] + 1 - LionAndSheep.SheepLeft(before)].Visible = true;
                    PlayNewSound("sheep.glad");
                }
            }
            if (isRoundOver) await routine.Seconds(Rest);
            Draw(after);
            end();
        });
    }

    static void Go(SceneObject figure, Vector2 to)
    {
        var from = figure.Position;
        Tween.Start(figure, StepSeconds * .9, () => t => figure.Position = Vector2.Lerp(from, to, t) - new Vector2(0, 26 * MathF.Sin(t * MathF.PI)));
    }

    /// <summary>The lion goes straight to each remaining sheep, and none runs away.</summary>
    protected override async Task Solve(Routine routine)
    {
        while (!Rules.Solved(Now))
        {
            int round = Now[LionAndSheep.Round], one = Enumerable.Range(1, LionAndSheep.Rounds).First(sheep => Now[sheep] != LionAndSheep.Nowhere);
            Light([]);
            await routine.End(figures[0].MoveTo(btns[Now[one]].Position, HugSeconds));
            PlayNewSound("sheep.glad");
            Now = LionAndSheep.Without(Now.With((0, Now[one])), one);
            if (Now[LionAndSheep.Round] > round) keep(round + 1);
            Draw(Now);
        }
    }
}
