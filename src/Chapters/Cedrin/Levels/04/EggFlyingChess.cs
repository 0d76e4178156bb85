using static Cedrin_04;

/// <summary>A race with a die. The player's racer and the opponent take turns, and the first to reach the far end wins. If the opponent wins, the race starts again.</summary>
/// <param name="onOurs">What lies on each field of the player's way.</param>
/// <param name="onTheirs">What lies on each field of the opponent's way.</param>
sealed class EggFlyingChess(RoomPart part, int[] onOurs, int[] onTheirs) : PuzzleGame(part)
{
    const int We = 0, They = 1, Sides = 6, CarriedBack = 5;
    const double HopSeconds = .5, LookSeconds = .5;
    const float HopHeight = 34;

    ClickButton clickButton; SceneObject[] dots;            // the die and its sides
    SceneObject[] role, gamePlayerRoute, aiRoute;           // the racers, the fields of the player's way and of the opponent's
    Anim aniThrow, aniCheers;

    readonly int[] at = [0, 0];
    bool isRacing;

    int Goal => gamePlayerRoute.Length - 1;

    protected override bool IsMoving => isRacing;
    protected override double SolveSeconds => Goal * HopSeconds;

    public override IEnumerable<Gesture> Way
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
        if (at[We] < Goal) await Turn(They, routine);
        if (at[They] == Goal)
        {
            PlayNewSound("tnf_shibai");
            aniCheers.Flash();
            await routine.Seconds(aniCheers.Seconds);
            ResetAll(false);
        }
        isRacing = false;
        gate.Dispose();
        if (at[We] == Goal) Finish();
        else Begin();
    }

    async Task Turn(int who, Routine routine)
    {
        do
        {
            int steps = await Throw(routine), reach = Under(who) == Plank ? PlankReach : 1;
            for (; steps > 0 && at[who] < Goal; steps--, reach = 1) await Hop(who, reach, routine);
            if (Under(who) == Clover) PlayNewSound("tnf_zailaiyici");
            await routine.Seconds(LookSeconds);
        }
        while (Under(who) == Clover);
        if (Under(who) != Eddy) return;
        PlayNewSound("tnf_caidaohoutui");
        for (int steps = 0; steps < CarriedBack; steps++) await Hop(who, -1, routine);
    }

    int Under(int who) => (who == We ? onOurs : onTheirs)[at[who]];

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

    async Task Hop(int who, int way, Routine routine)
    {
        at[who] += way;
        var field = FieldOf(who);
        role[who].Scale = new(field.Position.X < role[who].Position.X == way > 0 ? -1 : 1, 1);      // a racer who is carried back still faces forward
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

    protected override async Task Solve(Routine routine)
    {
        while (at[We] < Goal) await Hop(We, 1, routine);
    }

    protected override void DrawSolved()
    {
        at[We] = Goal;
        (role[We].Position, role[We].Scale) = (FieldOf(We).Position, new(1));
    }
}
