using System.Numerics;

/// <summary>Ten felt animals in five pairs, and burrs to throw. One cord slides up and down until the player stops it, then another one slides sideways.
/// A burr flies to the place where they cross. Two burrs on animals of the same kind stay. Otherwise they drop.
/// If the ten burrs in the bowl don't reach all ten animals, everything drops.</summary>
/// <param name="kinds">The kind of each animal.</param>
/// <param name="sweep">The sound of a sliding cord.</param>
sealed class SmoothShotGame(RoomPart part, int[] kinds, Loop sweep) : PuzzleGame(part)
{
    const float Unit = 95;                                                  // one unit of the board, in units of the view
    const float Up = -3 * Unit, Down = 2.8f * Unit, Aside = 4.15f * Unit;   // how far the cords slide from their middle
    const float Reach = .68f * Unit;                                        // how far from the middle of an animal a burr still sticks
    const float Speed = 1.5f * Unit;                                        // per second
    const float Below = 700;                                                // how far a burr drops, until it is out of sight
    const int None = -1;
    const double Hum = .3;
    const double FlySeconds = .35, FallSeconds = .5, StaySeconds = .3;

    ClickButton[] open;         // the handle of each cord
    SceneObject[] cords;
    SceneObject[] turn;         // the light that shows while a cord moves
    SceneObject[] targets;      // the animals
    SceneObject[] stuck;        // the burr that sticks to each animal
    SceneObject[] burrs;        // in the order in which they are thrown
    SceneObject[] heap;         // the burrs left in the bowl

    int sliding;                            // the moving cord: 0 up and down, 1 sideways
    float way;                              // its direction
    int thrown;                             // the number of burrs that aren't in the bowl
    int first = None;                       // the animal with the first burr of a pair
    bool isFlying;

    protected override bool IsMoving => isFlying;
    protected override double SolveSeconds => targets.Length * (StaySeconds + .1) + 1;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            // One cord has already stopped somewhere. That throw must miss, and the pair starts again.
            if (sliding == 1) yield return new Gesture(open[1]) { When = () => IsOpen && Hit() == None };
            while (!IsSolved)
            {
                yield return Stopping(0);
                yield return Stopping(1);
            }
        }
    }

    /// <summary>Stops a cord while it is near the middle of the next animal.</summary>
    Gesture Stopping(int cord) => new(open[cord]) { At = open[cord].Middle, When = () => IsSolved || IsOpen && sliding == cord && IsAtNext(cord) };

    bool IsAtNext(int cord)
    {
        var gap = cords[cord].Position - Next.Position;
        return MathF.Abs(cord == 0 ? gap.Y : gap.X) < Reach / 3;
    }

    /// <summary>The animal for the next burr: one that has none, then its twin.</summary>
    SceneObject Next => targets[first == None ? Array.FindIndex(stuck, burr => !burr.Visible) : TwinOf(first)];

    int TwinOf(int animal) => Enumerable.Range(0, kinds.Length).First(other => other != animal && kinds[other] == kinds[animal]);

    Vector2 Crossing => new(cords[1].Position.X, cords[0].Position.Y);

    /// <summary>The animal where the cords cross.</summary>
    int Hit() => Array.FindIndex(targets, target => Vector2.Distance(target.Position, Crossing) <= Reach);

    protected override void Init() => open.WhenPressed(Stop);

    protected override void Begin()
    {
        foreach (var thing in open.Concat(cords)) thing.Visible = true;
        Start(0);
        KeepMoving(passed =>
        {
            if (IsOpen) Slide(passed);
        });
    }

    /// <summary>Lets a cord slide on from where it is, first up or to the right.</summary>
    void Start(int cord)
    {
        (sliding, way) = (cord, cord == 0 ? -1 : 1);
        turn.Only(cord);
        sweep.Volume = Hum;
    }

    void Slide(float seconds)
    {
        var cord = cords[sliding];
        var place = cord.Position - cord.Home;
        float at = (sliding == 0 ? place.Y : place.X) + way * Speed * seconds;
        var (least, most) = sliding == 0 ? (Up, Down) : (-Aside, Aside);
        if (at <= least) way = 1;
        if (at >= most) way = -1;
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
        if (cord == 0) Start(1);
        else Routine.Start(this, Throw);
    }

    async Task Throw(Routine routine)
    {
        isFlying = true;
        turn.Only(None);
        sweep.IsOn = false;
        var burr = burrs[thrown++];
        (burr.Position, burr.Visible) = (burr.Home, true);
        Fill();
        Sound("tnf_feibiaotouzhi");
        await routine.End(burr.MoveTo(Crossing, FlySeconds));
        await routine.Seconds(StaySeconds);
        int hit = Hit();
        if (hit == None || first != None && kinds[hit] != kinds[first]) await Drop(routine, first == None ? 1 : 2);
        else if (first == None)
        {
            first = hit;
            if (!stuck[hit].Visible) burr.MoveTo(burr.PositionAt(stuck[hit].OnScreen), StaySeconds);
        }
        else
        {
            Sound("tnf_feibiaozhengque");
            Stick(burrs[thrown - 2], first);
            Stick(burr, hit);
            first = None;
        }
        bool isComplete = stuck.All(one => one.Visible);
        if (!isComplete && thrown == burrs.Length) await Drop(routine, thrown);
        isFlying = false;
        if (!IsOn) return;
        if (isComplete) Finish();
        else Start(0);
    }

    /// <summary>A burr on an animal that already has one is wasted. It stays where it landed.</summary>
    void Stick(SceneObject burr, int target)
    {
        burr.Visible = stuck[target].Visible;
        stuck[target].Visible = true;
        targets[target].Hop(0);
    }

    /// <summary>Drops the last burrs and puts them back into the bowl.</summary>
    async Task Drop(Routine routine, int count)
    {
        Sound("tnf_feibicuowu");
        thrown -= count;
        first = None;
        SceneObject[] falling = [.. burrs[thrown..], .. thrown == 0 ? stuck : []];
        foreach (var burr in falling) burr.MoveTo(burr.Position + new Vector2(0, Below), FallSeconds);
        await routine.Seconds(FallSeconds);
        foreach (var burr in falling) (burr.Position, burr.Visible) = (burr.Home, false);
        Fill();
    }

    void Fill()
    {
        foreach (var (i, burr) in heap.Index()) burr.Visible = i < burrs.Length - thrown;
    }

    /// <summary>Leaves only the burrs that stick to an animal, and puts all others back into the bowl.</summary>
    void TidyUp()
    {
        (first, thrown) = (None, stuck.Count(burr => burr.Visible));
        foreach (var burr in burrs) burr.Visible = false;
        Fill();
    }

    protected override async Task Solve(Routine routine)
    {
        TidyUp();
        foreach (var burr in stuck.Where(one => !one.Visible))
        {
            Sound("tnf_feibiaotouzhi");
            burr.Visible = true;
            TidyUp();
            await routine.Seconds(StaySeconds);
        }
    }

    public override void ResetAll(bool isInstant)
    {
        foreach (var burr in stuck) burr.Visible = false;
        TidyUp();
        Start(0);
    }

    protected override void DrawSolved()
    {
        foreach (var burr in stuck) burr.Visible = true;
        TidyUp();
        foreach (var thing in open.Concat(cords)) thing.Visible = false;
        sweep.IsOn = false;
    }

    static void Sound(string name) => PlayNewSound(name);
}
