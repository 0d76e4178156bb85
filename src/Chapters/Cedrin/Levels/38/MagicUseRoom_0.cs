using System.Numerics;

/// <summary>A sign glows in the air, a different one each time, with stars at its corners.
/// The player draws it with the wand in a single line, from star to star. If the wand leaves the band of light, the spell fades.</summary>
sealed class MagicUseRoom_0(RoomPart part) : PuzzleGame(part)
{
    const float Near = 42;      // how close to a star counts
    const float Band = 64;      // how far from the line the wand may go
    const float Stride = 14;    // the distance between two checks
    const double StepSeconds = .3, ReturnSeconds = .2;

    SceneObject[] signs; SceneObject[][] stars, edges; SceneObject veil; ClickButton Wand; Line trace; Anim aniPuff;

    int sign;
    readonly List<int> route = [];      // the stars that the wand has reached
    Touch hand;

    SceneObject[] Stars => stars[sign];
    SceneObject[] Edges => edges[sign];
    bool IsClosed => Edges.Length == Stars.Length;
    bool IsTraced => route.Count == Edges.Length + 1;

    protected override bool IsMoving => hand.IsHeld;
    protected override double SolveSeconds => (Edges.Length + 2) * StepSeconds;

    protected override void Init()
    {
        sign = QVTool.Random.Range(0, signs.Length);
        Wand.clickSnd = "none";
        hand = new(Wand, () => IsOpen, take: () =>
        {
            Wand.StopTweens();
            PlayNewSound("tnf_mofahuidong1");
        }, pull: Follow, drop: () =>
        {
            if (route.Count > 1) Fade();
            else
            {
                ResetAll(false);
                Twinkle();
            }
        });
    }

    protected override void Begin()
    {
        (veil.Visible, signs[sign].Visible, Wand.Visible) = (true, true, true);
        Twinkle();
    }

    /// <summary>Shows a player who only taps where the wand must go.</summary>
    void Twinkle()
    {
        foreach (var (i, star) in Stars.Index()) After(.12 * i, () => star.Hop(0));
    }

    void Follow()
    {
        if (!IsOn) return;
        Vector2 from = Wand.Position, to = hand.Target;
        int steps = 1 + (int)(Vector2.Distance(from, to) / Stride); // checks the points in between, so that a quick hand misses no star
        for (int i = 1; i <= steps && hand.IsHeld; i++) Pass(Vector2.Lerp(from, to, (float)i / steps));
    }

    void Pass(Vector2 tip)
    {
        Wand.Position = tip;
        int star = Array.FindIndex(Stars, each => Vector2.Distance(each.Position, tip) < Near);
        if (star >= 0) Touch(star);
        if (IsTraced)
        {
            hand.Lose();
            Finish();
        }
        else if (route.Count > 0 && Edges.Index().Min(edge => DistanceTo(edge.Index, tip)) > Band) Fade();
        else DrawTrace();
    }

    /// <summary>The next star continues the line, and the one before removes the last piece. Other stars don't count.</summary>
    void Touch(int star)
    {
        if (route.Count > 0 && star == route[^1]) return;
        if (route.Count > 1 && star == route[^2]) route.RemoveAt(route.Count - 1);
        else if (route.Count == 0 ? Begins(star) : EdgeBetween(route[^1], star) is >= 0 and var edge && !Edges[edge].Visible) route.Add(star);
        else return;
        Stars[star].Hop(0);
        PlayNewSound("wand.star");
        Light();
    }

    /// <summary>An open line must begin at one of its ends.</summary>
    bool Begins(int star) => IsClosed || star == 0 || star == Stars.Length - 1;

    int EdgeBetween(int one, int other) => Array.FindIndex([.. Edges.Select((_, i) => i)], i => (i, Next(i)) == (one, other) || (i, Next(i)) == (other, one));

    int Next(int star) => (star + 1) % Stars.Length;

    void Light()
    {
        foreach (var edge in Edges) edge.Visible = false;
        foreach (var (one, other) in route.Zip(route.Skip(1))) Edges[EdgeBetween(one, other)].Visible = true;
    }

    void DrawTrace() => trace.Points = route.Count == 0 ? [] : [Stars[route[^1]].Position, Wand.Position];

    float DistanceTo(int edge, Vector2 place)
    {
        Vector2 from = Stars[edge].Position, along = Stars[Next(edge)].Position - from;
        float part = Math.Clamp(Vector2.Dot(place - from, along) / along.LengthSquared(), 0, 1);
        return Vector2.Distance(place, from + part * along);
    }

    void Fade()
    {
        aniPuff.Position = Wand.Position;
        aniPuff.Flash();
        PlayNewSound("wand.fades");
        ResetAll(false);
    }

    public override void ResetAll(bool isInstant)
    {
        hand.Lose();
        route.Clear();
        Light();
        trace.Points = [];
        if (isInstant) Wand.Position = Wand.Home;
        else Wand.MoveTo(Wand.Home, ReturnSeconds);
    }

    public override IEnumerable<Gesture> SolvingGestures => [new Gesture(Wand, Along())];

    /// <summary>The stars in order, beginning with the one nearest to the wand.</summary>
    IEnumerable<int> Outline
    {
        get
        {
            int first = Enumerable.Range(0, Stars.Length).Where(Begins).MinBy(star => Vector2.Distance(Stars[star].Position, Wand.Home));
            bool isBackwards = !IsClosed && first > 0;
            return Enumerable.Range(0, Edges.Length + 1).Select(i => isBackwards ? first - i : (first + i) % Stars.Length);
        }
    }

    IEnumerable<Vector2> Along()
    {
        foreach (int star in Outline) yield return Finger.instance.Position + Wand.OnScreenAt(Stars[star].Position) - Wand.OnScreen;
    }

    protected override async Task Solve(Routine routine)
    {
        ResetAll(true);
        foreach (int star in Outline)
        {
            Wand.MoveTo(Stars[star].Position, StepSeconds);
            await routine.Seconds(StepSeconds);
            Touch(star);
        }
    }

    /// <summary>A sign that the player has just drawn stays visible until the win.</summary>
    protected override void DrawSolved()
    {
        trace.Points = [];
        if (IsTraced) Clock.instance.After(Part, WinAfter, Clear);
        else Clear();

        void Clear() => (veil.Visible, signs[sign].Visible, Wand.Visible) = (false, false, false);
    }
}
