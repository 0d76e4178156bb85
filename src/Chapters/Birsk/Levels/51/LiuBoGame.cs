using System.Numerics;

/// <summary>The table of <see cref="LiuBo"/>. The player throws, chooses a stone, and sends it on with a second tap or a tap on its way.
/// The player also chooses the burrow for each stone he catches.</summary>
sealed class LiuBoGame(RoomPart part) : PuzzleGame(part)
{
    const double StepSeconds = .3, RestSeconds = .5, LookSeconds = 1.2;
    const int None = -1;
    static readonly Vector2 pile = new(0, -13), guests = new(46, 0);

    ClickButton rollBtn;        // the cup
    Anim rollAni;
    SceneObject[] rollObjs;     // the light side of each stick
    Anim[] aniLost;                                                 // a crossed-out sun and a crossed-out moon: that side has thrown nothing
    ClickButton[] pathPoints, laos, players; SceneObject[] npcs;
    SceneObject[] DeadPos;                                          // the beds
    SceneObject tipLight; ClickButton? rulebutton;

    LiuBo game = new();
    int thrown = None, burrow = None;
    Choice chosen;
    int[] open = [];                                                // the burrows that the player can choose for a caught stone
    bool isBusy;
    IDisposable? gate;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => 3;

    SceneObject Piece(LiuBo.Stone stone) => stone.IsMine ? players[stone.Number] : npcs[stone.Number];

    protected override void Init()
    {
        HasWinSound = false;        // the game has a sound of its own
        (TipsButton, GameInfoName) = (rulebutton, "info1");
        chosen = new(Part.Panel, Light);
        rollBtn.clickSnd = "none";
        rollBtn.onDown += () =>
        {
            if (IsOpen && thrown == None) Turn(Throw);
        };
        players.WhenPressed(Choose);
        pathPoints.WhenPressed(_ => Go());
        players.WhenPulledTo(pathPoints, _ => Go());
        laos.WhenPressed(k => burrow = k);
        Clear();
    }

    protected override void Begin() => Ask(None);

    public override void ResetAll(bool isInstant)
    {
        Clear();
        Ask(None);
    }

    void Clear()
    {
        game = new();
        foreach (var stone in game.All) Piece(stone).Position = PlaceOf(stone);
        foreach (var stick in rollObjs) stick.Visible = false;
        Ask(0);
    }

    /// <summary>The player's turn to throw, or to move a stone by some steps. With 0 there is nothing to do.</summary>
    void Ask(int steps)
    {
        thrown = steps;
        chosen.Clear();
        foreach (var hole in laos) hole.Visible = false;
        tipLight.Visible = steps == None;
        if (steps != None)
            foreach (var stone in game.Mine.Where(CanGo)) players[stone.Number].Hop(0);
    }

    bool CanGo(LiuBo.Stone stone) => stone.IsFree && LiuBo.Way(stone, thrown).Any();

    void Light(int stone)
    {
        int[] way = stone == None ? [] : [.. LiuBo.Way(game.Mine[stone], thrown)];
        foreach (var (field, light) in pathPoints.Index()) light.Visible = way.Contains(field);
    }

    void Choose(int stone)
    {
        if (open.Contains(game.Mine[stone].Burrow)) burrow = game.Mine[stone].Burrow;   // a press on a stone in a burrow chooses that burrow
        if (!IsOpen || thrown == None) return;
        if (stone == chosen.Piece || IsGoal(game.Mine[stone].Field)) Go();
        else if (CanGo(game.Mine[stone]))
        {
            Sound("card.take");
            chosen.Set(stone);
        }
        else
        {
            Sound("ui.no");
            players[stone].Shake();
        }
    }

    /// <summary>True if the chosen stone will stop on this field. A stone that lies there already is pressed in place of the field.</summary>
    bool IsGoal(int field) => chosen.Piece != None && LiuBo.Way(game.Mine[chosen.Piece], thrown).Last() == field;

    void Go()
    {
        if (IsOpen && chosen.Piece != None) Turn(routine => Move(game.Mine[chosen.Piece], thrown, routine));
    }

    void Turn(Func<Routine, Task> what) => Routine.Start(this, async routine =>
    {
        isBusy = true;
        gate = Hold();
        await what(routine);
        isBusy = false;
        gate.Dispose();
        if (!IsOn || LiuBo.IsAlive(game.Moles)) return;
        Sound("liuboWin");
        Finish();
    });

    async Task Throw(Routine routine)
    {
        tipLight.Visible = false;
        int steps = await Toss(aniLost[0], routine);
        if (steps > 0) Ask(steps);
        else await MolesTurn(routine);
    }

    async Task Move(LiuBo.Stone stone, int steps, Routine routine)
    {
        await Walk(stone, steps, routine);
        await MolesTurn(routine);
    }

    async Task MolesTurn(Routine routine)
    {
        if (!LiuBo.IsAlive(game.Moles)) return;
        await routine.Seconds(RestSeconds);
        int steps = await Toss(aniLost[1], routine);
        var stone = game.MolesChoice();
        if (steps > 0) await Walk(stone, steps, routine);
        if (!LiuBo.IsAlive(game.Mine))
        {
            Sound("liuboFail");
            await routine.Seconds(LookSeconds);
            Clear();
        }
        if (!LiuBo.IsAlive(game.Moles)) return;
        Ask(None);
        HasAnswered();
    }

    /// <summary>The number of sticks with their dark side up is the number of steps.</summary>
    async Task<int> Toss(Anim lost, Routine routine)
    {
        int steps = LiuBo.Throw();
        var light = QVTool.Random.sort([.. Enumerable.Range(0, LiuBo.Sticks)]);
        Sound("touZhuPianSnd");
        rollAni.Time = 0;
        rollAni.Play();
        await routine.Seconds(rollAni.Seconds / 2);
        foreach (var (i, stick) in rollObjs.Index()) stick.Visible = light[i] < steps;
        await routine.Seconds(rollAni.Seconds / 2);
        if (steps == 0)
        {
            Sound("ui.no");
            lost.Flash();
            if (lost == aniLost[1]) ShowsAnswer(); // the mole has thrown nothing, so the player is next
            await routine.Seconds(lost.Seconds);
        }
        return steps;
    }

    async Task Walk(LiuBo.Stone stone, int steps, Routine routine)
    {
        chosen.Clear();
        Piece(stone).Raise();
        foreach (var one in game.Walk(stone, steps))
        {
            if (one == null) await Spread(routine);
            else
            {
                Pin(one.Stone);
                one.Burrow = one.Stone.IsMine ? LiuBo.Any(one.Open) : await Where(one.Open, routine);
            }
        }
        foreach (var each in game.All) Piece(each).Raise(false);
    }

    /// <summary>The caught stone trembles under its captors. It may be the one that has just arrived.</summary>
    void Pin(LiuBo.Stone caught)
    {
        foreach (var stone in game.On(caught.Field)) Piece(stone).Raise(stone != caught);
        Piece(caught).Shake();
    }

    async Task<int> Where(int[] holes, Routine routine)
    {
        (open, burrow) = (holes, None);
        foreach (int hole in open) laos[hole].Visible = true;
        gate!.Dispose();
        await routine.Until(() => burrow != None || !IsOn);
        gate = Hold();
        foreach (var hole in laos) hole.Visible = false;
        open = [];
        return Math.Max(burrow, 0);
    }

    /// <summary>All stones go to their current places.</summary>
    async Task Spread(Routine routine)
    {
        foreach (var stone in game.All)
            if (Vector2.Distance(Piece(stone).Position, PlaceOf(stone)) > 1) Piece(stone).MoveTo(PlaceOf(stone), StepSeconds);
        await routine.Seconds(StepSeconds);
        Sound("xiaqiSnd");
    }

    Vector2 PlaceOf(LiuBo.Stone stone)
    {
        if (stone.Sleeps) return DeadPos[stone.IsMine ? stone.Number : stone.Number + LiuBo.Team].Position;
        if (!stone.IsFree) return laos[stone.Burrow].Position + (game.In(stone.Burrow).Index().First(guest => guest.Item == stone).Index - .5f) * guests;
        if (stone.At < 0) return Piece(stone).Home;
        return pathPoints[stone.Field].Position + game.On(stone.Field).TakeWhile(other => other != stone).Count() * pile;
    }

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
                if (open.Length > 0) yield return laos[open[0]];
                else if (thrown == None) yield return rollBtn;
                else yield return players[chosen.Piece == None ? game.Best(thrown).Number : chosen.Piece];
        }
    }

    /// <summary>The mole's large stone goes to bed.</summary>
    protected override async Task Solve(Routine routine)
    {
        Ask(0);
        game.Moles[^1].GoHome();
        game.Moles[^1].Sleeps = true;
        await Spread(routine);
        Sound("liuboWin");
        await routine.Seconds(RestSeconds);
    }

    protected override void DrawSolved()
    {
        Ask(0);
        game.Moles[^1].Sleeps = true;
        foreach (var stone in game.All) Piece(stone).Position = PlaceOf(stone);
    }

    static void Sound(string name) => PlayNewSound(name);
}
