using static Cedrin_04;

/// <summary>A race with a die. The player's racer and the opponent take turns, and the first to reach the far end wins.
/// If the opponent wins, the race starts again.</summary>
sealed class EggFlyingChess(RoomPart part) : PuzzleGame(part)
{
    const int We = 0, They = 1, Sides = 6, CarriedBack = 5;
    const double HopSeconds = .5, LookSeconds = .5;
    const float HopHeight = 34;

    ClickButton clickButton;            // the die
    SceneObject[] dots;                 // the sides of the die
    SceneObject[] role;                 // the racers
    SceneObject[] gamePlayerRoute;      // the fields of the player's way
    SceneObject[] aiRoute;              // the fields of the opponent's way
    SceneObject honeySide;                                  // where the opponent celebrates
    Anim aniThrow, aniCheers;

    readonly int[] at = [0, 0];
    bool isRacing;

    protected override bool IsMoving => isRacing;
    protected override double SolveSeconds => Goal * HopSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return clickButton;
        }
    }

    protected override void Init()
    {
        clickButton.clickSnd = "none";
        clickButton.onDown += () =>
        {
            if (IsOpen) Routine.Start(this, Race);
        };
        dots.Only(Sides - 1);
    }

    protected override void Begin() => clickButton.Hop(0);      // shows that it's the player's turn

    async Task Race(Routine routine)
    {
        isRacing = true;
        var gate = Hold();
        await Turn(We, routine);
        if (at[We] != Goal) await Turn(They, routine);
        if (at[They] == Goal)
        {
            PlayNewSound("tnf_shibai");
            await routine.End(role[They].LeapTo(honeySide.Position, HopSeconds, HopHeight));
            PlayNewSound("frog");
            aniCheers.Flash();
            await routine.Seconds(aniCheers.Seconds);
            ResetAll(false);
            ShowsAnswer(); // the new race
        }
        isRacing = false;
        gate.Dispose();
        if (at[We] == Goal) Finish();
        else Begin();
        HasAnswered();
    }

    async Task Turn(int who, Routine routine)
    {
        do
        {
            await Go(who, await Throw(routine), routine);
            if (at[who] == Goal) return;
            if (Under(who) == Clover) PlayNewSound("tnf_zailaiyici");
            await routine.Seconds(LookSeconds);
        }
        while (Under(who) == Clover);
        if (Under(who) != Eddy) return;
        PlayNewSound("tnf_caidaohoutui");
        for (int steps = 0; steps < CarriedBack; steps++) await Hop(who, at[who] - 1, routine);
    }

    /// <summary>Hops on, at most to the goal. Only a racer who starts at the bend takes the side way.</summary>
    async Task Go(int who, int steps, Routine routine)
    {
        for (bool turns = Under(who) == Bend; steps > 0 && at[who] != Goal; steps--, turns = false)
            await Hop(who, turns ? sideWay[1] : at[who] == sideWay[^2] ? sideWay[^1] : at[who] + 1, routine);
    }

    int Under(int who) => onFields[at[who]];

    async Task<int> Throw(Routine routine)
    {
        int thrown = QVTool.Random.Range(1, Sides + 1);
        PlayNewSound("tnf_renshaizi");
        aniThrow.Flash();
        await routine.Seconds(aniThrow.Seconds / 2);
        dots.Only(thrown - 1);
        await routine.Seconds(aniThrow.Seconds / 2 + LookSeconds);
        return thrown;
    }

    async Task Hop(int who, int to, Routine routine)
    {
        bool isCarried = to == at[who] - 1;     // a racer who is carried back still faces forward
        at[who] = to;
        if (who == They) ShowsAnswer();
        var field = FieldOf(who);
        role[who].Scale = new(field.Position.X < role[who].Position.X == isCarried ? 1 : -1, 1);
        PlayNewSound("tnf_damotiao");
        await routine.End(role[who].LeapTo(field.Position, HopSeconds, HopHeight));
    }

    SceneObject FieldOf(int who) => (who == We ? gamePlayerRoute : aiRoute)[at[who]];

    public override void ResetAll(bool isInstant)
    {
        at.AsSpan().Clear();
        for (int who = We; who <= They; who++)
        {
            role[who].Scale = new(1);
            role[who].MoveTo(FieldOf(who).Position, HopSeconds);
        }
    }

    protected override Task Solve(Routine routine) => Go(We, Goal, routine);

    protected override void DrawSolved()
    {
        at[We] = Goal;
        (role[We].Position, role[We].Scale) = (FieldOf(We).Position, new(1));
    }
}
