using System.Numerics;
using static ButtonRoad;

/// <summary>A board of buttons, a die and two pieces. The player throws the die, chooses a way at each fork and collects beads.
/// The bunny only sweeps them away. Fifteen beads win, and nobody can lose.</summary>
/// <param name="coordinate">What lies on each button at first.</param>
sealed class FlightChessMinGame(RoomPart part, int[] coordinate) : PuzzleGame(part)
{
    const int Bead = 1, Knot = 2, Thimble = 3;
    const int Needed = 15, Catch = 5;
    const float Apart = 16;             // from the middle of a button to a piece on it
    const float Reach = 46;             // how close to a button a press must be
    const float BesideArrow = 46;       // from an arrow to the bead that it would hide
    const float Jump = 34;              // how high pieces hop
    const float Flight = 110;           // how high a piece flies that is sent home
    const double BeadSeconds = .22;                                     // a bead's way to the string or away from it

    ClickButton dice;           // the die
    ClickButton ways;           // the whole board, while the player chooses a way
    ClickButton[] direction;    // the two arrows
    SceneObject[] piece;        // the pieces
    SceneObject[] thimble;      // the thimble that each piece may wear
    SceneObject[] turn;         // rings round piece and die while it is the player's turn
    SceneObject[] target;       // rings where each route ends
    SceneObject[][] gain;                                               // for each arrow: the beads on its way, ringed
    SceneObject paw;                                                    // the bunny's paw, which takes beads and gives them
    SceneObject[] pips;             // the sides of the die
    SceneObject[] mapPathPoint;     // what lies on the board
    SceneObject[] fraction;         // the beads on the string
    Anim aniThrow, aniWants, aniGoal;
    Anim[] rules;                                                       // light up the pictures of the rules on the cloth, in the order of Rule

    BoardPiece me, bunny;
    int left;                                                           // steps left of the throw
    int beads;                                                          // on the player's string
    Route[] routes = [];                                                // what the player can choose from at a fork

    enum Rule { Knot, PlayerCatches, BunnyCatches, Thimble }

    bool isMoving;
    bool isHurried;                                                     // the player has pressed the die again already
    double begunAt;                                                     // when the latest move began

    protected override bool IsMoving => isMoving;

    /// <summary>True while the player has to choose a way at a fork.</summary>
    bool IsAsked => direction[Along].Visible;

    protected override double SolveSeconds => Needed * .12 + 1;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return IsAsked ? direction[Along] : dice;
        }
    }

    protected override void Init()
    {
        me = new(piece[0], thimble[0], -Apart, hop: .17);
        bunny = new(piece[1], thimble[1], Apart, hop: .12);
        dice.clickSnd = "none";
        dice.onDown += () =>
        {
            if (IsAsked) ShakeArrows();
            else if (Finger.instance.PressedAt >= begunAt) Move(async routine => // many presses during one move mean only one more throw
            {
                await Throw(routine);
                if (IsFork(me.Field)) ShowArrows();
                else await TakeTurn(routine, Along);
            });
        };
        direction.WhenPressed(way => Move(routine => TakeTurn(routine, way)));
        ways.clickSnd = "none";
        ways.onDown += () => GoTowards(ways.FingerPlace);
        HideArrows();
        foreach (var thing in (SceneObject[])[dice, .. turn, .. thimble, .. fraction]) thing.Visible = false;
        ShowSide(6);
    }

    protected override void Begin()
    {
        dice.Visible = true;
        Hop(me);            // shows the player which piece is whose
        AskForThrow();
        aniGoal.Flash();
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        HideArrows();
        foreach (var thing in (SceneObject[])[dice, .. turn, .. mapPathPoint]) thing.Visible = false;
        foreach (var bead in fraction) bead.Visible = true;
    }

    protected override async Task Solve(Routine routine)
    {
        HideArrows();
        while (beads < Needed)
        {
            Gain(me.Picture.Position);
            await routine.Seconds(.12);
        }
        await routine.Seconds(BeadSeconds);
    }

    /// <summary>Plays a move, and lets no press through until it ends.</summary>
    void Move(Func<Routine, Task> what)
    {
        if (!IsOpen) return;
        (isMoving, isHurried, begunAt) = (true, false, Clock.instance.Now);
        foreach (var ring in turn) ring.Visible = false;
        var gate = Hold(hurry: () => isHurried = true);
        Routine.Start(this, async routine =>
        {
            await what(routine);
            isMoving = false;
            gate.Dispose();
            if (beads >= Needed) Finish();
        });
    }

    /// <param name="then">The way at the next fork. Null if the player hasn't chosen it yet.</param>
    async Task TakeTurn(Routine routine, int way, int? then = null)
    {
        HideArrows();
        while (!await Walk(routine, me, way))
        {
            if (then is not { } next)
            {
                ShowArrows();
                return;
            }
            (way, then) = (next, null);
        }
        if (beads >= Needed) return;
        await routine.Seconds(Pace(.1));
        await Throw(routine);
        while (!await Walk(routine, bunny, QVTool.Random.Range(ShortCut, Along + 1))) { }
        if (beads < Needed) AskForThrow();
    }

    /// <summary>Rings round the player's piece and the die stay until the player throws.</summary>
    void AskForThrow()
    {
        foreach (var ring in turn) ring.Visible = true;
        aniWants.Flash();
    }

    async Task Throw(Routine routine)
    {
        Sound("tnf_shaizi");
        left = QVTool.Random.Range(1, 7);
        aniThrow.Flash();
        for (int turn = 0; turn < 3; turn++)
        {
            ShowSide((left + turn + 2) % 6 + 1);
            await routine.Seconds(Pace(.05));
        }
        ShowSide(left);
        await routine.Seconds(Pace(.09));
    }

    void ShowSide(int number)
    {
        foreach (var (i, side) in pips.Index()) side.Visible = i == number - 1;
    }

    /// <summary>Puts an arrow beside each of the next buttons. Rings of its colour show where the throw can end on that way, and the beads to collect.
    /// Arrows that point up sit higher, above the piece's head.</summary>
    void ShowArrows()
    {
        routes = [.. RoutesFrom(me.Field, left)];
        ways.Visible = true;
        foreach (var (way, arrow) in direction.Index())
        {
            arrow.Visible = true;
            var (from, to) = (mapPathPoint[me.Field].Home, mapPathPoint[Next(me.Field, way)].Home);
            var ahead = Vector2.Normalize(to - from);
            arrow.Position = from + ahead * (78 + Math.Max(0, -ahead.Y) * 30);
            arrow.Rotation = MathTool.GetTwoV2Angle(from, to);
            Ring(gain[way], routes.Where(route => route.Way == way).SelectMany(route => route.Fields).Distinct().Where(field => Lies(Bead, field)));
            if (Lies(Bead, Next(me.Field, way))) gain[way][0].Position += new Vector2(ahead.Y, -ahead.X) * BesideArrow; // or the arrow would hide it
        }
        Ring(target, routes.Select(route => route.Fields[^1]));
    }

    void Ring(SceneObject[] rings, IEnumerable<int> fields)
    {
        foreach (var (ring, field) in rings.Zip(fields)) (ring.Visible, ring.Position) = (true, mapPathPoint[field].Home);
    }

    void HideArrows()
    {
        foreach (var thing in (SceneObject[])[ways, .. direction, .. target, .. gain.SelectMany(rings => rings)]) thing.Visible = false;
    }

    void ShakeArrows()
    {
        foreach (var arrow in direction) arrow.Shake();
    }

    /// <summary>A press on any button of a route chooses it, like its arrow. A press beyond the next fork also says which way to go there.</summary>
    void GoTowards(Vector2 finger)
    {
        int field = routes.SelectMany(route => route.Fields).MinBy(field => Vector2.Distance(mapPathPoint[field].Home, finger));
        if (Vector2.Distance(mapPathPoint[field].Home, finger) > Reach)
        {
            ShakeArrows();
            return;
        }
        // Two routes can share a button, but only one ends there.
        var route = routes.Where(route => route.Fields.Contains(field)).MaxBy(route => route.Fields[^1] == field)!;
        bool isBeyond = route.Fields.TakeWhile(passed => passed != field).Any(IsFork);
        Move(routine => TakeTurn(routine, route.Way, isBeyond ? route.Then : null));
    }

    /// <returns>False if the piece is at a fork and has steps left.</returns>
    async Task<bool> Walk(Routine routine, BoardPiece who, int way)
    {
        while (left > 0)
        {
            who.Field = Next(who.Field, way);
            way = Along;
            left--;
            await routine.End(Hop(who));
            Sound("tnf_qizi");
            if (who == me && who.Field == Start) LayOut();
            if (Lies(Bead, who.Field)) Collect(who);
            if (left > 0 && IsFork(who.Field)) return false;
        }
        await Land(routine, who, who == me ? bunny : me);
        return true;
    }

    bool Lies(int what, int field) => coordinate[field] == what && mapPathPoint[field].Visible;

    Tween Hop(BoardPiece who) => who.Picture.LeapTo(PlaceOf(who), Pace(who.HopSeconds), Jump);

    /// <summary>Throws and hops take a third of their time once the player wants to go on. What happens to beads and pieces keeps its own.</summary>
    double Pace(double seconds) => isHurried ? seconds / 3 : seconds;

    /// <summary>At the start, where both pieces wait, there is more space between them.</summary>
    Vector2 PlaceOf(BoardPiece who) => mapPathPoint[who.Field].Home + new Vector2(who.Field == Start ? 2 * who.Aside : who.Aside, 0);

    /// <summary>Puts everything back on the board, each time the player has gone round. It comes out of the start.</summary>
    void LayOut()
    {
        Sound("tnf_huoqubaowu");
        foreach (var (field, thing) in mapPathPoint.Index())
        {
            bool wasTaken = !thing.Visible;
            thing.StopTweens();
            thing.Position = thing.Home;
            thing.Visible = coordinate[field] != Thimble || !me.HasThimble && !bunny.HasThimble;
            if (!wasTaken || !thing.Visible) continue;
            thing.Position = mapPathPoint[Start].Home;
            thing.MoveTo(thing.Home, .6);
        }
    }

    /// <summary>The player's bead goes to the string. The bunny's paw sweeps his away.</summary>
    void Collect(BoardPiece who)
    {
        var bead = mapPathPoint[who.Field];
        if (who == me)
        {
            bead.Visible = false;
            Gain(bead.Home);
        }
        else bead.MoveTo(paw.Position, BeadSeconds).Then(() => (bead.Visible, bead.Position) = (false, bead.Home));
    }

    /// <summary>A bead comes from somewhere on the board to the end of the player's string.</summary>
    void Gain(Vector2 from)
    {
        Sound("tnf_jingbi");
        if (++beads > Needed) return;
        var bead = fraction[beads - 1];
        bead.StopTweens();
        (bead.Visible, bead.Position) = (true, from);
        bead.MoveTo(bead.Home, BeadSeconds);
    }

    /// <summary>The last bead leaves the player's string.</summary>
    void Lose(Vector2 to)
    {
        if (beads == 0 || --beads >= Needed) return;
        var bead = fraction[beads];
        Sound("bead");
        bead.StopTweens();
        bead.MoveTo(to, BeadSeconds).Then(() => (bead.Visible, bead.Position) = (false, bead.Home));
    }

    async Task Land(Routine routine, BoardPiece who, BoardPiece other)
    {
        if (other.Field == who.Field)
        {
            await Collide(routine, who, other);
            if (beads >= Needed) return;
        }
        if (Lies(Thimble, who.Field))
        {
            Sound("tnf_huoqubaowu");
            Light(Rule.Thimble);
            mapPathPoint[who.Field].Visible = false;
            await routine.End(who.PutOn(from: mapPathPoint[who.Field].Home));
        }
        if (Lies(Knot, who.Field))
        {
            Sound("knot.pulls");
            mapPathPoint[who.Field].Shake();
            if (who == me)
            {
                Light(Rule.Knot);
                Lose(mapPathPoint[who.Field].Home);
            }
            await routine.Seconds(.2);
        }
    }

    /// <summary>A piece that lands on the other one sends it home and takes beads.
    /// The thimble is a helmet: a piece that lands on its wearer goes home itself.</summary>
    async Task Collide(Routine routine, BoardPiece who, BoardPiece other)
    {
        bool isProtected = other.HasThimble;
        var (winner, loser) = isProtected ? (other, who) : (who, other);
        Light(isProtected ? Rule.Thimble : who == me ? Rule.PlayerCatches : Rule.BunnyCatches);
        if (isProtected)
        {
            Sound("thimble.rings");
            other.TakeOff();
        }
        loser.Picture.Shake();
        await routine.Seconds(.2);
        Sound("bunny.squeaks");
        loser.Field = Start;
        await routine.End(loser.Picture.LeapTo(PlaceOf(loser), .4, Flight));
        for (int i = 0; i < Catch && (winner == me || beads > 0); i++)
        {
            if (winner == me) Gain(paw.Position);
            else Lose(paw.Position);
            await routine.Seconds(.08);
        }
        await routine.Seconds(BeadSeconds);
    }

    void Light(Rule rule)
    {
        foreach (var other in rules) other.Pose(0);
        rules[(int)rule].Flash();
    }

    static void Sound(string name) => PlayNewSound(name);
}
