/// <summary>A toy mouse on rails in the dark. It turns on the spot, and runs to the next point if a rail leads there.
/// The game is won when the mouse has eaten all cheeses.</summary>
sealed class LineClickMoveGame_43(RoomPart part, MouseRails net) : PuzzleGame<MouseRails.Ride, int>(part, net)
{
    const double MoveSeconds = .5;

    ClickButton butRotateL, butRotateR, butMove;
    SceneObject tararger;       // the mouse
    SceneObject torch;
    SceneObject[] cheeses;
    GameBoard points;

    protected override void Init()
    {
        (Pace, HasWinSound, points) = (.1, false, new(tararger, MouseRails.Columns, net.Rows));
        ((ClickButton[])[butRotateL, butRotateR, butMove]).WhenPressed(Act);
        butRotateL.clickSnd = butRotateR.clickSnd = butMove.clickSnd = "none";
    }

    protected override Gesture GestureOf(int move) => move switch { MouseRails.Left => butRotateL, MouseRails.Right => butRotateR, _ => butMove };

    protected override void Sound(int move) => PlayNewSound(move == MouseRails.Forward ? "yek43_ClickMove" : "yek43_Click");

    protected override void Draw(MouseRails.Ride now)
    {
        tararger.StopTweens();
        (tararger.Position, tararger.Rotation) = (points[now.At], now.Heading * 90);
        for (int i = 0; i < cheeses.Length; i++) cheeses[i].Visible = !now.HasEaten(i);
    }

    protected override void Show(MouseRails.Ride before, int move, MouseRails.Ride after, Action end)
    {
        if (!IsOn) torch.MoveTo(points[after.At], MoveSeconds);     // a skip shows where the rails lead
        if (move == MouseRails.Forward) tararger.MoveTo(points[after.At], MoveSeconds).Then(Arrive);
        else
        {
            float from = before.Heading * 90, by = move == MouseRails.Left ? -90 : 90;
            Tween.Start(tararger, MoveSeconds, () => t => tararger.Rotation = from + by * t).Then(Arrive);
            GestureOf(move).Button.TurnBy(by * 4, MoveSeconds);
        }

        void Arrive()
        {
            if (after.Eaten != before.Eaten) PlayNewSound("eat");
            Draw(after);
            end();
        }
    }

    /// <summary>No rail leads there, so the mouse squeaks and stays.</summary>
    protected override void Refuse(int move)
    {
        PlayNewSound("mouse");
        tararger.Shake();
    }
}

/// <summary>The net of rails that the mouse runs on.</summary>
/// <param name="rails">For each point: 1 if a rail leads to the right, 2 if one leads down, 3 for both.</param>
sealed class MouseRails(int[] rails, int[] cheeses, int start) : Rules<MouseRails.Ride, int>
{
    public const int Left = 0, Right = 1, Forward = 2, Columns = 5;
    const int ToRight = 1, Down = 2;

    public int Rows => rails.Length / Columns;

    /// <param name="Heading">The direction in which the mouse looks: 0 up, then clockwise.</param>
    /// <param name="Eaten">One bit for each cheese that is eaten.</param>
    public readonly record struct Ride(int At, int Heading, int Eaten)
    {
        public bool HasEaten(int cheese) => (Eaten >> cheese & 1) == 1;
    }

    public override Ride Start { get; } = new(start, 0, 0);

    /// <summary>The next point in front of the mouse, or -1.</summary>
    int Ahead(Ride now) => now.Heading switch
    {
        0 when now.At >= Columns && (rails[now.At - Columns] & Down) > 0 => now.At - Columns,
        1 when (rails[now.At] & ToRight) > 0 => now.At + 1,
        2 when (rails[now.At] & Down) > 0 => now.At + Columns,
        3 when now.At % Columns > 0 && (rails[now.At - 1] & ToRight) > 0 => now.At - 1,
        _ => -1,
    };

    public override IEnumerable<int> Moves(Ride now) => Ahead(now) < 0 ? [Left, Right] : [Left, Right, Forward];

    public override Ride Apply(Ride now, int move)
    {
        if (move != Forward) return now with { Heading = (now.Heading + (move == Left ? 3 : 1)) % 4 };
        int to = Ahead(now), cheese = Array.IndexOf(cheeses, to);
        return now with { At = to, Eaten = cheese < 0 ? now.Eaten : now.Eaten | 1 << cheese };
    }

    public override bool Solved(Ride now) => now.Eaten == (1 << cheeses.Length) - 1;
}
