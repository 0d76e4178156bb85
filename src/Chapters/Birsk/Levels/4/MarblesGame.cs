using System.Numerics;

/// <summary>A boat moves along a trough and throws a marble up at paper bricks. All bricks with a light inside must burst.
/// If the marble misses the boat, the water throws it back.</summary>
/// <param name="glows">For each brick: 1 if it has a light inside.</param>
sealed class MarblesGame(RoomPart part, int[] glows) : PuzzleGame(part)
{
    // Lengths are in units of the view. The marble has its own seconds, which pass more slowly than real ones.
    const float Unit = 80, Gravity = 9.8f * Unit, Throw = 4 * Unit;
    const float Slowest = .4f, Fastest = .75f;      // the pace of the marble's time
    const float Faster = .01f;                      // how much each brick adds to that pace
    const float Far = 5 * Unit;                                             // how far the boat moves to either side of the middle
    const float Rowing = 5 * Unit;      // the boat's speed with the arrow keys
    const float Sprint = 1.5f;          // how much faster the boat gets while the player holds one
    const double SprintsAfter = .5;
    const float Radius = 19, HalfBoat = 74, HalfWidth = 44, HalfHeight = 21;
    const float Wall = .85f;                                                // the share of speed left after the marble hits a wall or a brick
    const float Step = .004f;
    const double Pause = .15;                                               // between two bricks when the player skips the game

    ClickButton moveBtn; SceneObject boardObj, ballObj, water; Anim splash, scraps;
    SceneObject[] allCubes;     // the bricks
    SceneObject[] corners;      // the upper left and the lower right corner of the field

    Vector2 speed;
    float pace = Slowest, unspent;                                          // the time not yet used by a step

    protected override bool IsMoving => false;
    protected override double SolveSeconds => glows.Sum() * Pause + 1;

    IEnumerable<int> Left => Enumerable.Range(0, allCubes.Length).Where(brick => glows[brick] == 1 && allCubes[brick].Visible);

    Vector2 Corner => corners[0].Position;
    Vector2 Opposite => corners[1].Position;

    /// <summary>Pulls the boat under the falling marble, a little off centre, so that the marble flies towards the nearest light.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            if (!IsOn) yield return moveBtn;
            while (!IsSolved) yield return new Gesture(moveBtn, ToMarble()) { At = boardObj.OnScreen, When = MustMove };

            bool MustMove() => IsSolved || IsOn && IsComingDown && Math.Abs(Aim - boardObj.Position.X) > 1;
        }
    }

    IEnumerable<Vector2> ToMarble()
    {
        if (!IsSolved) yield return boardObj.OnScreenAt(boardObj.Position with { X = Aim });
    }

    bool IsComingDown => speed.Y > 0 && boardObj.Position.Y - ballObj.Position.Y is > Unit / 2 and < 2 * Unit;

    float Aim
    {
        get
        {
            float fall = (MathF.Sqrt(speed.Y * speed.Y + 2 * Gravity * (boardObj.Position.Y - Radius - ballObj.Position.Y)) - speed.Y) / Gravity;
            float lands = ballObj.Position.X + speed.X * fall;
            float away = Left.Select(brick => allCubes[brick].Position.X - lands).MinBy(MathF.Abs);
            return Within(lands - Math.Clamp((away * 1.5f - speed.X) / Throw, -.6f, .6f) * (HalfBoat + Radius));
        }
    }

    protected override void Init()
    {
        HasWinSound = false;        // the paper wall makes its own sound
        moveBtn.Visible = false;
        moveBtn.clickSnd = "none";
        Touch hand = null!;
        hand = new(moveBtn, pull: () =>
        {
            Row(hand.Pulled.X);
            hand.Renew();
        });
    }

    void Row(float way) => boardObj.Position = boardObj.Position with { X = Within(boardObj.Position.X + way) };

    float Within(float x) => Math.Clamp(x, (Corner.X + Opposite.X) / 2 - Far, (Corner.X + Opposite.X) / 2 + Far);

    protected override void Begin()
    {
        moveBtn.Visible = true;
        double rowed = 0;
        KeepMoving(passed =>
        {
            int arrow = Finger.instance is { Held: null } finger ? finger.Arrow : 0;
            rowed = arrow == 0 ? 0 : rowed + passed;
            Row(arrow * Rowing * (rowed > SprintsAfter ? Sprint : 1) * (float)passed);
            for (unspent += passed * pace; unspent > Step && IsOn; unspent -= Step) Advance();
        });
    }

    void Advance()
    {
        speed.Y += Gravity * Step;
        var place = ballObj.Position + speed * Step;
        bool isAtSide = place.X < Corner.X + Radius && speed.X < 0 || place.X > Opposite.X - Radius && speed.X > 0;
        bool isAtTop = place.Y < Corner.Y + Radius && speed.Y < 0;
        if (isAtSide) speed.X *= -Wall;
        if (isAtTop) speed.Y *= -Wall;
        if (isAtSide || isAtTop) Sound("wood.tap");
        ballObj.Position = place = Vector2.Clamp(place, Corner + new Vector2(Radius), Opposite - new Vector2(Radius));
        ballObj.Rotation += speed.X * Step;
        if (speed.Y > 0 && IsOnBoat(place)) MeetBoat();
        else if (speed.Y > 0 && place.Y > water.Position.Y) MeetWater();
        else if (Array.FindIndex(allCubes, brick => brick.Visible && FromBrick(brick).Length() < Radius) is >= 0 and var hit) MeetBrick(hit);
    }

    bool IsOnBoat(Vector2 place)
    {
        var boat = boardObj.Position;
        bool isAsHigh = place.Y > boat.Y - Radius && place.Y < boat.Y + Radius;
        return isAsHigh && Math.Abs(place.X - boat.X) < HalfBoat + Radius / 2;
    }

    /// <summary>From the nearest point of a brick to the middle of the marble.</summary>
    Vector2 FromBrick(SceneObject brick)
    {
        var way = ballObj.Position - brick.Position;
        return way - Vector2.Clamp(way, new(-HalfWidth, -HalfHeight), new(HalfWidth, HalfHeight));
    }

    void MeetBoat()
    {
        if (speed.Length() > Throw) speed = Vector2.Normalize(speed) * Throw;
        var away = Vector2.Normalize(ballObj.Position - Keel);
        speed = new(speed.X + Throw * away.X + QVTool.Random.Range(-.2f, .2f) * Unit, -speed.Y + Throw * away.Y - QVTool.Random.Range(1f, 3f) * Unit);
        Sound("morlo_tanqiu");
    }

    /// <summary>The marble bounces away from this point. The farther from the boat's middle it lands, the more it flies to the side.</summary>
    Vector2 Keel => boardObj.Position + new Vector2(0, HalfBoat);

    void MeetWater()
    {
        speed = new(.4f * speed.X, -.4f * speed.Y - 3.8f * Unit);
        splash.Position = splash.Position with { X = ballObj.Position.X };
        splash.Flash();
        Sound("water.drop");
    }

    void MeetBrick(int brick)
    {
        var way = FromBrick(allCubes[brick]);
        var away = way == default ? Vector2.UnitY : Vector2.Normalize(way);
        float toward = Vector2.Dot(speed, away);
        if (toward < 0) speed -= (1 + Wall) * toward * away;
        Burst(brick);
        pace = Math.Min(pace + Faster, Fastest);
        if (!Left.Any()) Finish();
    }

    void Burst(int brick)
    {
        Sound("morlo_zhuangqiu");
        allCubes[brick].Visible = false;
        scraps.Position = allCubes[brick].Position;
        scraps.Flash();
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int brick in Left.ToArray())
        {
            Burst(brick);
            await routine.Seconds(Pause);
        }
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        moveBtn.Visible = false;
        foreach (int brick in Left) allCubes[brick].Visible = false;
    }

    static void Sound(string name) => PlayNewSound(name);
}
