using System.Numerics;

/// <summary>Ten felt animals in five pairs, and burrs to throw. One cord slides up and down until the player stops it, then another one slides sideways. A burr flies to the place where they cross. Two burrs on animals of the same kind stay. Otherwise they drop.</summary>
/// <param name="kinds">The kind of each animal.</param>
/// <param name="sweep">The sound of a sliding cord.</param>
sealed class SmoothShotGame(RoomPart part, int[] kinds, Loop sweep) : PuzzleGame(part)
{
    const float Unit = 95;                                                  // one unit of the board, in units of the view
    const float Up = -3 * Unit, Down = 2.8f * Unit, Aside = 4.15f * Unit;   // how far the cords slide from their middle
    const float Reach = .68f * Unit;                                        // how far from the middle of an animal a burr still sticks
    const float Speed = 1.5f * Unit;                                        // per second
    const float Below = 840;                                                // the height at which a dropped burr is out of sight
    const int None = -1;
    const double Hum = .3;
    const double FlySeconds = .35, FallSeconds = .5, StaySeconds = .3;

    ClickButton[] open; SceneObject[] cords, turn;      // for each cord: its handle, the cord, and the light that shows while it moves
    SceneObject[] targets, stuck;                       // the animals, and the burr that sticks to each
    SceneObject[] burrs, heap;                          // the two burrs of a pair, and those left in the bowl

    readonly float[] ways = [-1, 1];        // the direction in which each cord slides
    int sliding;                            // the moving cord: 0 up and down, 1 sideways
    int first = None;                       // the animal with the first burr of a pair
    bool isFlying;

    protected override bool IsMoving => isFlying;
    protected override double SolveSeconds => targets.Length * (StaySeconds + .1) + 1;

    public override IEnumerable<Gesture> Way
    {
        get
        {
            bool isStopped = sliding == 1; // one cord has already stopped somewhere. That throw must miss, and the pair starts again
            var left = Left(isStopped ? None : first);
            if (isStopped) yield return new Gesture(open[1]) { When = () => IsOpen && Hit() == None };
            foreach (int target in left)
            {
                yield return new Gesture(open[0]) { When = () => IsOpen && sliding == 0 && MathF.Abs(cords[0].Position.Y - targets[target].Position.Y) < Reach / 3 };
                yield return new Gesture(open[1]) { When = () => IsOpen && sliding == 1 && MathF.Abs(cords[1].Position.X - targets[target].Position.X) < Reach / 3 };
            }
        }
    }

    /// <summary>The animals that still need a burr, pair by pair.</summary>
    /// <param name="held">The animal with the first burr of a pair.</param>
    List<int> Left(int held) => [.. Enumerable.Range(0, kinds.Length).Where(target => !stuck[target].Active && target != held)
        .OrderBy(target => held != None && kinds[target] == kinds[held] ? None : kinds[target])];

    Vector2 Crossing => new(cords[1].Position.X, cords[0].Position.Y);

    /// <summary>The animal where the cords cross. An animal that already has a burr doesn't count.</summary>
    int Hit() => Array.FindIndex(targets, target => Vector2.Distance(target.Position, Crossing) <= Reach) is >= 0 and var hit && !stuck[hit].Active && hit != first ? hit : None;

    protected override void Init() => open.WhenPressed(Stop);

    protected override void Begin()
    {
        foreach (var thing in open.Concat(cords)) thing.Active = true;
        Next(0);
        KeepMoving(passed =>
        {
            if (IsOpen) Slide(passed);
        });
    }

    void Next(int cord)
    {
        sliding = cord;
        turn.Only(cord);
        sweep.Volume = Hum;
    }

    void Slide(float seconds)
    {
        var cord = cords[sliding];
        var place = cord.Position - cord.Home;
        float at = (sliding == 0 ? place.Y : place.X) + ways[sliding] * Speed * seconds;
        var (least, most) = sliding == 0 ? (Up, Down) : (-Aside, Aside);
        if (at <= least) ways[sliding] = 1;
        if (at >= most) ways[sliding] = -1;
        at = Math.Clamp(at, least, most);
        cord.Position = cord.Home + (sliding == 0 ? new Vector2(0, at) : new Vector2(at, 0));
    }

    void Stop(int cord)
    {
        if (!IsOpen) return;
        if (cord != sliding)
        {
            Sound("ui.no");
            open[sliding].Shake();
            return;
        }
        Sound("switch");
        if (cord == 0) Next(1);
        else Routine.Start(this, Throw);
    }

    async Task Throw(Routine routine)
    {
        isFlying = true;
        turn.Only(None);
        sweep.IsOn = false;
        var burr = burrs[first == None ? 0 : 1];
        (burr.Position, burr.Active) = (burr.Home, true);
        Fill();
        Sound("tnf_feibiaotouzhi");
        await routine.End(burr.MoveTo(Crossing, FlySeconds));
        await routine.Seconds(StaySeconds);
        int hit = Hit();
        if (hit != None && first == None)
        {
            first = hit;
            burr.MoveTo(burr.PositionAt(stuck[hit].OnScreen), StaySeconds);
            targets[Left(hit)[0]].Hop(1); // the other animal of the same kind
        }
        else if (hit != None && kinds[hit] == kinds[first])
        {
            Sound("tnf_feibiaozhengque");
            foreach (int target in new[] { first, hit })
            {
                stuck[target].Active = true;
                targets[target].Hop(0);
            }
            LetGo();
        }
        else
        {
            Sound("tnf_feibicuowu");
            foreach (var falling in burrs.Where(one => one.Active)) falling.MoveTo(falling.Position with { Y = Below }, FallSeconds);
            await routine.Seconds(FallSeconds);
            LetGo();
        }
        isFlying = false;
        if (!IsOn) return;
        if (stuck.All(one => one.Active)) Finish();
        else Next(0);
    }

    void LetGo()
    {
        first = None;
        foreach (var burr in burrs) burr.Active = false;
        Fill();
    }

    /// <summary>Fills the bowl with a burr for each animal that still needs one.</summary>
    void Fill()
    {
        int left = stuck.Count(one => !one.Active) - burrs.Count(one => one.Active);
        foreach (var (i, burr) in heap.Index()) burr.Active = i < left;
    }

    protected override async Task Solve(Routine routine)
    {
        LetGo();
        foreach (var burr in stuck.Where(one => !one.Active))
        {
            Sound("tnf_feibiaotouzhi");
            burr.Active = true;
            Fill();
            await routine.Seconds(StaySeconds);
        }
    }

    public override void ResetAll(bool isInstant)
    {
        foreach (var burr in stuck) burr.Active = false;
        LetGo();
        Next(0);
    }

    protected override void DrawSolved()
    {
        foreach (var burr in stuck) burr.Active = true;
        LetGo();
        foreach (var thing in open.Concat(cords)) thing.Active = false;
        sweep.IsOn = false;
    }

    static void Sound(string name) => PlayNewSound(name);
}
