using System.Numerics;

/// <summary>A cart on a rail pulls two paper towers up behind the wall. Then a tap on a tower turns its lamp on or off. Both lamps must burn.</summary>
sealed class Room07_6_Game(RoomPart part) : PuzzleGame(part)
{
    const float Rail = 250, Height = 212, Click = 25, Nudge = 40;
    const double PullSeconds = 1, NextSeconds = .5, NudgeSeconds = .7;

    ClickButton cart; SceneObject rope; ClickButton[] towers; SceneObject[] lights;

    readonly bool[] burns = [true, false];
    float pulled;
    Touch hand;

    bool IsUp => pulled >= Rail;

    protected override bool IsMoving => hand.IsHeld;
    protected override double SolveSeconds => PullSeconds + NextSeconds * (1 + towers.Length);

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            if (!IsUp) yield return Gesture.To(cart, cart.Home + new Vector2(Rail, 0));
            for (int i = 0; i < towers.Length; i++)
                if (!burns[i]) yield return towers[i];
        }
    }

    protected override void Init()
    {
        cart.clickSnd = "none";
        hand = cart.LetPull(() => new(cart.Home.X, cart.Home.Y, cart.Home.X + Rail, cart.Home.Y), () => IsOpen && !IsUp, over: Pull, tap: ShowWay);
        towers.WhenPressed(Tap);
        Draw();
    }

    protected override void Begin() => Draw();

    /// <summary>A tap shows which way the cart rolls.</summary>
    void ShowWay()
    {
        PlayNewSound("cart.creaks");
        float from = pulled, way = Math.Min(Nudge, (Rail - from) * .9f);        // never to the very end, where the towers count as up
        Tween.Start(cart, NudgeSeconds, () => t => Stand(from + way * MathF.Sin(t * MathF.PI)));
    }

    void Pull()
    {
        Roll(cart.Position.X - cart.Home.X);
        if (!IsUp) return;
        hand.Lose();
        Arrive();
    }

    void Roll(float to)
    {
        float before = pulled;
        Stand(to);
        if ((int)(pulled / Click) != (int)(before / Click)) PlayNewSound("cart.rolls");
    }

    void Arrive()
    {
        PlayNewSound("towers.stand");
        Draw();
    }

    void Stand(float at)
    {
        pulled = at;
        foreach (var thing in new[] { cart, rope }) thing.Position = thing.Home + new Vector2(at, 0);
        foreach (var tower in towers) tower.Position = tower.Home - new Vector2(0, Height * at / Rail);
    }

    void Tap(int tower)
    {
        if (!IsOpen) return;
        Switch(tower);
        if (burns.All(isLit => isLit)) Finish();
    }

    void Switch(int tower)
    {
        burns[tower] = !burns[tower];
        PlayNewSound(burns[tower] ? "match" : "lamp.blown");
        Draw();
    }

    void Draw()
    {
        Stand(pulled);
        cart.CanClick = IsOn && !IsUp;
        for (int i = 0; i < towers.Length; i++) (towers[i].CanClick, lights[i].Visible) = (IsOn && IsUp, burns[i]);
    }

    public override void ResetAll(bool isInstant) { }

    protected override async Task Solve(Routine routine)
    {
        if (!IsUp)
        {
            float from = pulled;
            await routine.End(Tween.Start(cart, PullSeconds, () => t => Roll(from + (Rail - from) * t)));
            Arrive();
            await routine.Seconds(NextSeconds);
        }
        for (int i = 0; i < towers.Length; i++)
        {
            if (burns[i]) continue;
            Switch(i);
            await routine.Seconds(NextSeconds);
        }
    }

    protected override void DrawSolved()
    {
        (pulled, burns[0], burns[1]) = (Rail, true, true);
        Draw();
    }
}
