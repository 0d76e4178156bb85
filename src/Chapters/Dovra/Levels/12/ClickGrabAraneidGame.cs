using System.Numerics;

/// <summary>Draws a <see cref="ClawField"/>, with the button that lowers the claw.</summary>
sealed class ClickGrabAraneidGame(RoomPart part) : PuzzleGame(part)
{
    const float Unit = 62, Out = .45f;
    const double PrizeSeconds = 1.8;

    ClickButton clickBtn;
    SceneObject center;         // the arm
    SceneObject gouziMove;      // the part that runs down on the arm
    SceneObject grip;           // the middle of the claw
    SceneObject chibang;        // the prize
    SceneObject[] zhizhu;       // spiders
    SceneObject[] mifeng;       // bees
    SceneObject[] yinying;      // the shadow of each animal
    Anim gouziAnim;             // the claw opens
    Anim hongObj;               // a spider giggles
    Anim aniPress;              // the button goes down

    ClawField garden;
    bool isAlive;

    /// <summary>Everything that moves around, so the level doesn't save where it is.</summary>
    public SceneObject[] Wanderers => [center, gouziMove, .. zhizhu, .. mifeng, .. yinying];

    protected override bool IsMoving => garden.IsBusy;
    protected override double SolveSeconds => 4;

    public override IEnumerable<Gesture> SolvingGestures => [new Gesture(clickBtn) { When = () => garden.IsGoodMoment }];

    protected override void Init()
    {
        WinAfter = PrizeSeconds;
        garden = new(FromHinge(grip).Y, FromHinge(chibang), [.. zhizhu.Select(FromHinge)], [.. mifeng.Select(FromHinge)], (uint)QVTool.Random.Range(0, 9999));
        clickBtn.onDown += () =>
        {
            if (IsOpen) Routine.Start(this, routine => LowerClaw(routine, garden.Grab));
        };
        Draw();
    }

    /// <summary>Keeps arm and animals moving while the player looks, even after the prize is won.</summary>
    public void Live()
    {
        if (isAlive) return;
        isAlive = true;
        MoveWhile(() => isAlive = !IsSolved || garden.IsBusy || RoomManager.instance.IsPlayerIn(Part), Advance);
    }

    Vector2 FromHinge(SceneObject thing) => (Vector2.Transform(Vector2.Zero, thing.ToView) - center.Position) / Unit;

    void Advance(float passed)
    {
        switch (garden.Step(passed))
        {
            case Catch.Ground:
                gouziAnim.Play(speed: -1);
                break;
            case Catch.Bee:
                Sound("bee.cross");
                gouziAnim.Play(speed: -1);
                break;
            case Catch.Spider:
                Sound("kdb_12_zhizhujia");
                Sound("spider.giggle");
                gouziAnim.Pose(0);
                hongObj.Flash();
                break;
            case Catch.Prize:
                Sound("kdb_12_zhuadaotiepian");
                gouziAnim.Pose(0);
                if (IsOn) Finish();
                break;
        }
        Draw();
    }

    /// <summary>Lowers the claw and waits until it is up again.</summary>
    async Task LowerClaw(Routine routine, Action begins)
    {
        Sound("robot.move");
        aniPress.Flash();
        gouziAnim.Play(from: 0);
        begins();
        await routine.Until(() => !garden.IsBusy);
        gouziAnim.Pose(0);
    }

    protected override Task Solve(Routine routine) => LowerClaw(routine, garden.GrabPrize);

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        clickBtn.CanClick = false;
        clickBtn.Colour = new(Out, Out, Out); // the button goes dark
    }

    void Draw()
    {
        center.Rotation = garden.Angle;
        gouziMove.Position = gouziMove.Home + new Vector2(0, garden.Depth * Unit);
        if (garden.HasPrize) chibang.Position = OnView(garden.Prize);
        foreach (var (i, animal) in zhizhu.Concat(mifeng).Index())
        {
            var now = garden[i];
            animal.Position = OnView(now.Place);
            animal.Scale = new(now.Way.X > 0 ? -1 : 1, 1);
            yinying[i].Position = new(animal.Position.X, yinying[i].Home.Y);
            yinying[i].Visible = now.Away <= 0;
        }
    }

    Vector2 OnView(Vector2 place) => center.Position + place * Unit;

    static void Sound(string name) => PlayNewSound(name);
}
