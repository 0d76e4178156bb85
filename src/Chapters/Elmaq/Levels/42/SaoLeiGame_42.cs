using System.Numerics;

/// <summary>The player sees salad and puddles on a tin lawn. Then they are covered, and the lawn turns. The turtle has to find her salad from memory.
/// A puddle starts the same lawn again.</summary>
/// <param name="lawns">The fields of each lawn, row by row: 0 grass, 1 the turtle, 2 salad, 3 a puddle.</param>
/// <param name="turns">How each lawn turns, in quarter turns. Negative numbers turn to the left.</param>
sealed class SaoLeiGame_42(RoomPart part, int[][] lawns, int[][] turns) : PuzzleGame(part)
{
    const int Size = 4, Turtle = 1, Salad = 2, Puddle = 3, Quarters = 4;
    const double LookSeconds = 1.6, CoverSeconds = .2, QuarterSeconds = .3, StepSeconds = .5, TrapSeconds = .7, RestSeconds = .8;
    const double MessageSeconds = 1;                // until the message that asks for the solution stands still
    const float Lean = 36;                          // how far she leans over the rim of the lawn

    SceneObject goGamePanelParent;      // the lawn
    SceneObject tranPlayer;             // the turtle
    SceneObject splash;                 // the puddle that she has stepped in
    SceneObject[] mapItems;         // the things on each lawn
    SceneObject[] goWinLights;      // a salad for each lawn that is won
    ClickButton[] butMoves;
    GameBoard fields;

    int curIndex, cell;
    bool isBusy, isSeen;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => Size * Size * StepSeconds;

    /// <summary>A player who closes the game has to see the lawn again.</summary>
    public override bool IsForgetful => true;

    int Lawn => Math.Min(curIndex, lawns.Length - 1);

    public override IEnumerable<Gesture> SolvingGestures => [.. Enumerable.Range(Lawn, lawns.Length - Lawn).SelectMany(GesturesOver)];

    IEnumerable<Gesture> GesturesOver(int lawn) =>
        WayOver(lawn, lawn == curIndex ? cell : StartOf(lawn)).Select(side => (Gesture)butMoves[((int)side + Turned(lawn)) % Quarters]);

    int StartOf(int lawn) => Array.IndexOf(lawns[lawn], Turtle);

    /// <summary>The number of quarter turns to the right, in total.</summary>
    int Turned(int lawn) => (turns[lawn].Sum() % Quarters + Quarters) % Quarters;

    static int Next(int cell, Side side)
    {
        int x = cell % Size + side.Offset.X, y = cell / Size + side.Offset.Y;
        return x is >= 0 and < Size && y is >= 0 and < Size ? x + y * Size : -1;
    }

    /// <summary>The shortest way to the salad, on the lawn before it turns.</summary>
    List<Side> WayOver(int lawn, int from)
    {
        var ways = new Dictionary<int, List<Side>> { [from] = [] };
        var next = new Queue<int>([from]);
        while (next.TryDequeue(out int at))
        {
            if (lawns[lawn][at] == Salad) return ways[at];
            foreach (var side in Enum.GetValues<Side>())
                if (Next(at, side) is >= 0 and var to && lawns[lawn][to] != Puddle && ways.TryAdd(to, [.. ways[at], side])) next.Enqueue(to);
        }
        return [];
    }

    protected override void Init()
    {
        Asks = Asks.Never;          // it asks by itself when it opens
        fields = new(tranPlayer, Size, Size);
        butMoves.WhenPressed(Go);
        cell = StartOf(0);
        tranPlayer.Visible = false;
        Draw();
    }

    /// <summary>Shows the current lawn, and turns it.</summary>
    public override void ResetAll(bool isInstant) => Start(0);

    /// <summary>Asks the player to solve the game, and only then shows the lawn.</summary>
    public void Open()
    {
        if (!IsOpen) return;
        ShowTextInfo.instance.showPlayGame();
        Start(MessageSeconds);
    }

    void Start(double wait)
    {
        if (IsOpen) Routine.Start(this, routine => Show(routine, wait));
    }

    async Task Show(Routine routine, double wait = 0)
    {
        isBusy = true;
        await Watch(routine, () => ShowLawn(routine, wait));
        isBusy = false;
    }

    async Task ShowLawn(Routine routine, double wait)
    {
        isSeen = true;
        cell = StartOf(curIndex);
        goGamePanelParent.Rotation = 0;
        tranPlayer.Visible = splash.Visible = false; // the turtle appears after the lawn has turned, so that nobody can follow her with their eyes
        Draw();
        if (wait > 0) await routine.Seconds(wait);
        foreach (var thing in mapItems[curIndex].Children) thing.Hop(0);
        await routine.Seconds(LookSeconds);
        PlayNewSound("leaves");
        await routine.End(Fade(0));
        isSeen = false;
        Draw();
        foreach (int quarters in turns[curIndex])
        {
            PlayNewSound("clockwork");
            float from = goGamePanelParent.Rotation;
            await routine.End(Tween.Start(goGamePanelParent, QuarterSeconds * Math.Abs(quarters), () => t => Turn(from + 90 * quarters * t)));
        }
        tranPlayer.Visible = true;
    }

    Tween Fade(float to)
    {
        var things = mapItems[curIndex];
        return Tween.Start(things, CoverSeconds, () =>
        {
            float from = things.Alpha;
            return t => things.Alpha = from + (to - from) * t;
        });
    }

    void Turn(float angle)
    {
        goGamePanelParent.Rotation = angle;
        var onLawn = mapItems.SelectMany(things => things.Children).Append(splash).Append(tranPlayer);
        foreach (var thing in onLawn) thing.Rotation = -angle; // stays upright
    }

    void Go(int arrow)
    {
        if (!IsOpen) return;
        var side = (Side)((arrow - Turned(curIndex) + Quarters) % Quarters);
        Face(side);
        if (Next(cell, side) is >= 0 and var to) Routine.Start(this, routine => Walk(to, routine));
        else tranPlayer.Bump(Lean * new Vector2(side.Offset.X, side.Offset.Y));
    }

    /// <summary>Lets her look where she goes. She is drawn looking to the left, and keeps her side when she goes up or down.</summary>
    /// <param name="side">On the lawn before it turns.</param>
    void Face(Side side)
    {
        var seen = (Side)(((int)side + Turned(curIndex)) % Quarters);
        if (seen is Side.Left or Side.Right) tranPlayer.Scale = new(seen == Side.Left ? 1 : -1, 1);
    }

    async Task Walk(int to, Routine routine)
    {
        isBusy = true;
        var gate = Hold();
        PlayNewSound("yek_AnNiu_DainZi");
        cell = to;
        await routine.End(tranPlayer.MoveTo(fields[cell], StepSeconds));
        int found = lawns[curIndex][cell];
        if (found is Salad or Puddle)
        {
            isSeen = found == Salad;    // after a puddle, the rest of the turned lawn stays covered
            Draw();
            (splash.Visible, splash.Position) = (found == Puddle, fields[cell]);
            PlayNewSound(found == Salad ? "yek42_G_Lost" : "yek42_G_Win"); // the names of these two sounds are swapped, but the sounds are right
            if (found == Salad) curIndex++;
            for (int i = 0; i < goWinLights.Length; i++) goWinLights[i].Visible = i < curIndex;
            if (curIndex == lawns.Length)
            {
                gate.Dispose();
                Finish();
                return;
            }
            if (found == Puddle) tranPlayer.Shake();
            await routine.Seconds(found == Salad ? RestSeconds : TrapSeconds);
            gate.Dispose();
            await Show(routine);
            return;
        }
        isBusy = false;
        gate.Dispose();
    }

    protected override async Task Solve(Routine routine)
    {
        isSeen = true;
        Draw();
        foreach (var side in WayOver(curIndex, cell))
        {
            PlayNewSound("yek_AnNiu_DainZi");
            Face(side);
            cell = Next(cell, side);
            await routine.End(tranPlayer.MoveTo(fields[cell], StepSeconds));
        }
        PlayNewSound("yek42_G_Lost");
    }

    protected override void DrawSolved()
    {
        isSeen = true;
        cell = Array.IndexOf(lawns[Lawn], Salad);
        Draw();
    }

    void Draw()
    {
        tranPlayer.StopTweens();
        tranPlayer.Position = fields[cell];
        Turn(goGamePanelParent.Rotation);
        for (int i = 0; i < mapItems.Length; i++)
        {
            mapItems[i].Visible = i == Lawn && isSeen;
            mapItems[i].Alpha = 1;
        }
        for (int i = 0; i < goWinLights.Length; i++) goWinLights[i].Visible = IsSolved || i < curIndex;
    }
}
