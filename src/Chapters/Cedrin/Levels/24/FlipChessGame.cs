using System.Numerics;

/// <summary>The old shadow's board. A tap on a flame shows where it can go, and a tap there moves it.
/// When the player loses, the shadow offers his hand, and they play again.</summary>
sealed class FlipChessGame(RoomPart part) : PuzzleGame<Numbers, (int From, int To)>(part, new FlipChess())
{
    const double SlideSeconds = .3, FlipSeconds = .12, Thought = .7, SpreadSeconds = .2;
    const float ScaleReach = 200;           // how far the bead moves from the middle to show which side has more pieces

    ClickButton[] fields; ClickButton TipsBtn; SceneObject[] lights, darks, near, far, picks; SceneObject scale; Anim aniLost;

    Choice chosen;

    protected override void Init()
    {
        HasOpponent = true;
        chosen = new(Part.Panel, Mark);
        HasWinSound = false;        // the old shadow claps instead
        Deal(((FlipChess)Rules).Deal);
        (TipsButton, GameInfoName) = (TipsBtn, "CedrinLev24GameTip0");
        fields.WhenPressed(Press);
        fields.WhenPulledTo(fields, Press);
    }

    void Press(int field)
    {
        if (!IsOpen) return;
        if (Now[field] == FlipChess.Flame)
        {
            chosen.Set(field);
            PlayNewSound("Click");
        }
        else if (chosen.Piece >= 0 && Now[field] == FlipChess.Free) Act((chosen.Piece, field));
    }

    /// <summary>Marks the chosen flame and the fields where it can go.</summary>
    void Mark(int flame)
    {
        foreach (var mark in (SceneObject[])[.. near, .. far]) mark.Visible = false;
        picks.Only(flame);
        foreach (var (_, to) in Rules.Moves(Now).Where(move => move.From == flame)) (FlipChess.IsNext(flame, to) ? near : far)[to].Visible = true;
    }

    protected override Gesture GestureOf((int From, int To) move) => fields[move.To];

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures =>
        Rules.SolutionFrom(Now) is { } way ? way.SelectMany(Taps) : Moves.SelectMany(Taps).Prepend(ResetButton!);

    IEnumerable<Gesture> Taps((int From, int To) move) => [fields[move.From], fields[move.To]];

    protected override void Sound((int From, int To) move) { } // each piece plays its own sound

    protected override void Draw(Numbers board)
    {
        chosen.Clear();
        for (int field = 0; field < FlipChess.Fields; field++)
        {
            (lights[field].Visible, darks[field].Visible) = (board[field] == FlipChess.Flame, board[field] == FlipChess.Drop);
            (lights[field].Position, darks[field].Position) = (lights[field].Home, darks[field].Home);
            lights[field].Scale = darks[field].Scale = Vector2.One;
        }
        Weigh();
    }

    void Weigh()
    {
        int flames = lights.Count(piece => piece.Visible), drops = darks.Count(piece => piece.Visible);
        scale.Position = scale.Home + new Vector2(ScaleReach * (drops - flames) / Math.Max(1, flames + drops), 0);
    }

    protected override void Show(Numbers before, (int From, int To) move, Numbers after, Action end)
    {
        var turn = ((FlipChess)Rules).Play(before, move);
        chosen.Clear();
        Routine.Start(this, async routine =>
        {
            foreach (var (i, step) in turn.Steps.Index())
            {
                if (i > 0 && IsOn) await routine.Seconds(Thought); // in a skip, nobody has to think
                if (i > 0 && turn.Winner != FlipChess.Drop) ShowsAnswer(); // after a lost game, the player has yet to see the new board
                await Go(routine, step);
            }
            if (turn.Winner == FlipChess.Drop)
            {
                PlayNewSound("shadow.sorry");
                aniLost.Flash();
                await routine.Seconds(aniLost.Seconds);
            }
            Draw(after);
            end();
        });
    }

    protected override double SolveSeconds => FlipChess.Side * SpreadSeconds;

    /// <summary>A skip doesn't play a whole game: the flames spread over the board from the player's corner.</summary>
    protected override async Task Solve(Routine routine)
    {
        chosen.Clear();
        for (int reach = 0; reach < FlipChess.Side; reach++)
        {
            PlayNewSound("tnf_xiaqi");
            for (int field = 0; field < FlipChess.Fields; field++)
            {
                if (Math.Max(field % FlipChess.Side, field / FlipChess.Side) != reach || lights[field].Visible) continue;
                (lights[field].Visible, darks[field].Visible) = (true, false);
                lights[field].Scale = Vector2.Zero;
                lights[field].ScaleTo(Vector2.One, SpreadSeconds);
            }
            Weigh();
            await routine.Seconds(SpreadSeconds);
        }
    }

    async Task Go(Routine routine, FlipChess.Step step)
    {
        var (own, others) = step.Who == FlipChess.Flame ? (lights, darks) : (darks, lights);
        var piece = own[step.To];
        if (!FlipChess.IsNext(step.From, step.To)) own[step.From].Visible = false;
        piece.Visible = true;
        piece.Position = piece.Home + fields[step.From].Position - fields[step.To].Position;
        fields[step.To].Raise();
        PlayNewSound("tnf_xiaqi");
        await routine.End(piece.MoveTo(piece.Home, SlideSeconds));
        fields[step.To].Raise(false);
        if (step.Turned.Length > 0)
        {
            PlayNewSound("tnf_bianhuan");
            foreach (int field in step.Turned) others[field].ScaleTo(new(0, 1), FlipSeconds);
            await routine.Seconds(FlipSeconds + Clock.Frame);
            foreach (int field in step.Turned)
            {
                (others[field].Visible, own[field].Visible) = (false, true);
                others[field].Scale = Vector2.One;
                own[field].Scale = new(0, 1);
                own[field].ScaleTo(Vector2.One, FlipSeconds);
            }
            await routine.Seconds(FlipSeconds + Clock.Frame);
        }
        Weigh();
    }
}
