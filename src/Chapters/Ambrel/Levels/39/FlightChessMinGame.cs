using System.Numerics;

/// <summary>A board of buttons, a die and two pieces. The player throws the die, chooses a way at each fork and collects beads. The bunny only sweeps them away. Fifteen beads win, and nobody can lose.</summary>
/// <param name="coordinate">What lies on each button at first.</param>
sealed class FlightChessMinGame(RoomPart part, int[] coordinate) : PuzzleGame(part)
{
    const int Bead = 1, Knot = 2, Thimble = 3;
    const int Start = 0, RingEnd = 31;                                  // the ring continues from its end to its start
    const int ForkA = 21, ShortCutA = 32, EndA = 33, JoinA = 16;        // two short cuts leave the ring and come back to it
    const int ForkB = 23, ShortCutB = 34, EndB = 36, JoinB = 29;
    const int ShortCut = 0, Along = 1;                                  // indexes of the two arrows
    const int Needed = 15, Catch = 5;
    const float Apart = 13, Jump = 34;                                  // the space between two pieces on one button; how high they hop

    ClickButton dice; ClickButton[] direction;                          // the die and two arrows
    SceneObject[] piece, thimble;                                       // the pieces, and the thimbles they may wear
    SceneObject[] pips, mapPathPoint, fraction;                         // the sides of the die, what lies on the board, the beads on the string
    Anim aniThrow, aniWants, aniGoal;

    Player me, bunny;
    int left;                                                           // steps left of the throw
    bool isMoving;

    protected override bool IsMoving => isMoving;

    /// <summary>True while the player has to choose a way at a fork.</summary>
    bool IsAsked => direction[Along].Active;

    protected override double SolveSeconds => Needed * .12 + 1;

    public override IEnumerable<Gesture> Way
    {
        get
        {
            while (!IsSolved) yield return IsAsked ? direction[Along] : dice;
        }
    }

    protected override void Init()
    {
        me = new(piece[0], thimble[0], -Apart, hop: .4);
        bunny = new(piece[1], thimble[1], Apart, hop: .3);
        dice.clickSnd = "none";
        dice.onDown += () =>
        {
            if (IsAsked)
                foreach (var arrow in direction) arrow.Shake();
            else Move(async routine =>
            {
                await Throw(routine);
                if (IsFork(me.Field)) ShowArrows();
                else await TakeTurn(routine, Along);
            });
        };
        direction.WhenPressed(way => Move(routine => TakeTurn(routine, way)));
        foreach (var thing in (SceneObject[])[dice, .. direction, .. thimble, .. fraction]) thing.Active = false;
        ShowSide(6);
    }

    protected override void Begin()
    {
        dice.Active = true;
        Hop(me);            // shows the player which piece is whose
        aniWants.Flash();
        aniGoal.Flash();
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        foreach (var thing in (SceneObject[])[dice, .. direction, .. mapPathPoint]) thing.Active = false;
        foreach (var bead in fraction) bead.Active = true;
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (var arrow in direction) arrow.Active = false;
        while (me.Beads < Needed)
        {
            Gain(me, 1);
            Sound("tnf_jingbi");
            await routine.Seconds(.12);
        }
    }

    /// <summary>Plays a move, and lets no press through until it ends.</summary>
    void Move(Func<Routine, Task> what)
    {
        if (!IsOpen) return;
        isMoving = true;
        var gate = Hold();
        Routine.Start(this, async routine =>
        {
            await what(routine);
            isMoving = false;
            gate.Dispose();
            if (me.Beads >= Needed) Finish();
        });
    }

    async Task TakeTurn(Routine routine, int way)
    {
        foreach (var arrow in direction) arrow.Active = false;
        if (!await Walk(routine, me, way))
        {
            ShowArrows();
            return;
        }
        if (me.Beads >= Needed) return;
        await routine.Seconds(.25);
        await Throw(routine);
        while (!await Walk(routine, bunny, QVTool.Random.Range(ShortCut, Along + 1))) { }
        aniWants.Flash();   // the player's turn
    }

    async Task Throw(Routine routine)
    {
        Sound("tnf_shaizi");
        left = QVTool.Random.Range(1, 7);
        aniThrow.Flash();
        for (int turn = 0; turn < 4; turn++)
        {
            ShowSide((left + turn + 2) % 6 + 1);
            await routine.Seconds(.07);
        }
        ShowSide(left);
        await routine.Seconds(.12);
    }

    void ShowSide(int number)
    {
        foreach (var (i, side) in pips.Index()) side.Active = i == number - 1;
    }

    static bool IsFork(int field) => field is ForkA or ForkB;

    static int Next(int field, int way) => (field, way) switch
    {
        (ForkA, ShortCut) => ShortCutA,
        (ForkB, ShortCut) => ShortCutB,
        (EndA, _) => JoinA,
        (EndB, _) => JoinB,
        (RingEnd, _) => Start,
        _ => field + 1,
    };

    /// <summary>Puts an arrow beside each of the next buttons. Arrows that point up sit higher, above the piece's head. The die shows how many steps are left.</summary>
    void ShowArrows()
    {
        ShowSide(left);
        foreach (var (way, arrow) in direction.Index())
        {
            arrow.Active = true;
            var (from, to) = (mapPathPoint[me.Field].Home, mapPathPoint[Next(me.Field, way)].Home);
            var ahead = Vector2.Normalize(to - from);
            arrow.Position = from + ahead * (78 + Math.Max(0, -ahead.Y) * 30);
            arrow.Rotation = MathTool.GetTwoV2Angle(from, to);
        }
    }

    /// <returns>False if the piece is at a fork and has steps left.</returns>
    async Task<bool> Walk(Routine routine, Player who, int way)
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

    bool Lies(int what, int field) => coordinate[field] == what && mapPathPoint[field].Active;

    Tween Hop(Player who) => who.Picture.LeapTo(PlaceOf(who), who.HopSeconds, Jump);

    /// <summary>At the start, where both pieces wait, there is more space between them.</summary>
    Vector2 PlaceOf(Player who) => mapPathPoint[who.Field].Home + new Vector2(who.Field == Start ? 2 * who.Aside : who.Aside, 0);

    /// <summary>Puts everything back on the board, each time the player has gone round.</summary>
    void LayOut()
    {
        foreach (var (field, thing) in mapPathPoint.Index())
        {
            thing.StopTweens();
            thing.Position = thing.Home;
            thing.Active = coordinate[field] != Thimble || !me.HasThimble && !bunny.HasThimble;
        }
    }

    void Collect(Player who)
    {
        var bead = mapPathPoint[who.Field];
        if (who == bunny)
        {
            bead.Active = false;
            return;
        }
        Sound("tnf_jingbi");
        who.Beads++;
        int place = Math.Min(who.Beads, Needed) - 1;
        bead.MoveTo(fraction[place].Home, .3).Then(() =>
        {
            (bead.Active, bead.Position) = (false, bead.Home);
            ShowBeads();
        });
    }

    void Gain(Player who, int beads)
    {
        who.Beads = Math.Max(0, who.Beads + beads);
        ShowBeads();
    }

    /// <summary>Shows the player's beads on the string. Lost ones drop off.</summary>
    void ShowBeads()
    {
        foreach (var (i, bead) in fraction.Index())
        {
            if (bead.Active && i >= me.Beads) bead.MoveTo(bead.Home + new Vector2(0, Jump), .3).Then(() => (bead.Active, bead.Position) = (i < me.Beads, bead.Home));
            else bead.Active = i < me.Beads;
        }
    }

    async Task Land(Routine routine, Player who, Player other)
    {
        if (other.Field == who.Field)
        {
            // The thimble is a helmet: a piece that jumps on it goes home itself.
            var (winner, loser) = other.HasThimble ? (other, who) : (who, other);
            other.HasThimble = false;
            Sound("bunny.squeaks");
            loser.Field = Start;
            await routine.End(loser.Picture.MoveTo(PlaceOf(loser), .5));
            Gain(loser, -Catch);
            Gain(winner, Catch);
            if (me.Beads >= Needed) return;
        }
        else if (Lies(Thimble, who.Field))
        {
            Sound("tnf_huoqubaowu");
            mapPathPoint[who.Field].Active = false;
            who.HasThimble = true;
        }
        if (Lies(Knot, who.Field))
        {
            Sound("knot.pulls");
            mapPathPoint[who.Field].Shake();
            Gain(who, -1);
            await routine.Seconds(.3);
        }
    }

    static void Sound(string name) => PlayNewSound(name);

    sealed class Player(SceneObject picture, SceneObject thimble, float aside, double hop)
    {
        public SceneObject Picture => picture;
        public float Aside => aside;
        public double HopSeconds => hop;
        public int Field { get; set; }
        public int Beads { get; set; }

        public bool HasThimble { get => thimble.Active; set => thimble.Active = value; }
    }
}
