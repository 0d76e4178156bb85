using System.Numerics;

/// <summary>Seven apples in seven bowls, connected by rails. Two apples whose bowls share a rail can swap places.
/// Each belongs in the bowl with its own mark.</summary>
/// <param name="winIndex">The apple that belongs in each bowl. At the start, each lies in the bowl with its own number.</param>
sealed class OnClickDoMoveChangeGame(RoomPart part, int[] winIndex)
    : PuzzleGame<Numbers, (int One, int Other)>(part, new OnClickDoMoveChangeGame.Rails(winIndex))
{
    const double ShortSeconds = 1.2, LongSeconds = 1.5, LevelSeconds = .5;
    const float ShortWay = 200;                                     // horizontal distance below which a swap is short
    const float Aside = 46;                                         // how far passing apples swerve to avoid each other
    const float Above = 44;         // how high an apple is lifted out of its bowl
    const float Lifting = .15f;     // the part of the time that the lifting takes
    static readonly Vector2 up = new(0, -18);                       // how far the chosen apple rises
    static readonly float[] tilts = [-6, 7, -8, 11, 7, -12, 12];    // of each bowl until every apple lies in its own

    ClickButton[] clickBtns;
    SceneObject[] appleItems, xuanzhong;    // for each apple
    SceneObject[] backs, shines;            // for each bowl
    SceneObject[] links;                    // for each rail
    Choice chosen;                                                  // a bowl

    protected override void Init()
    {
        Pace = .5;
        chosen = new(Part.Panel, Light);
        clickBtns.WhenPressed(Press);
        clickBtns.WhenPulledTo(clickBtns, Press);
    }

    void Press(int bowl)
    {
        if (!IsOpen) return;
        PlayNewSound("Click");
        if (bowl == chosen.Piece) chosen.Clear();
        else if (Rails.Between(chosen.Piece, bowl) is { } rail) Act(rail);
        else chosen.Set(bowl);
    }

    /// <summary>Lights up the chosen bowl's apple, the apples that can swap with it, and the rails between them.</summary>
    void Light(int bowl)
    {
        for (int i = 0; i < clickBtns.Length; i++)
        {
            xuanzhong[Now[i]].Visible = bowl >= 0 && (i == bowl || Rails.Between(bowl, i) != null);
            appleItems[Now[i]].Position = appleItems[i].Home + (i == bowl ? up : Vector2.Zero);
        }
        foreach (var (i, rail) in Rails.All.Index()) links[i].Visible = rail.One == bowl || rail.Other == bowl;
    }

    protected override double SolveSeconds => (Pace + LongSeconds) * (Moves.Count + 1);

    protected override Gesture GestureOf((int One, int Other) rail) => clickBtns[rail.One];

    public override bool IsForgetful => true;

    /// <summary>Two taps for each swap. The player may already have made the first one.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var way = Rules.SolutionFrom(Now) ?? [];
            bool isBegun = way.Count > 0 && (way[0].One == chosen.Piece || way[0].Other == chosen.Piece);
            if (chosen.Piece >= 0 && !isBegun) yield return clickBtns[chosen.Piece];
            foreach (var (i, (one, other)) in way.Index())
            {
                if (i > 0 || one != chosen.Piece) yield return clickBtns[one];
                if (i > 0 || other != chosen.Piece) yield return clickBtns[other];
            }
        }
    }

    protected override void Draw(Numbers state)
    {
        chosen.Clear();
        bool isBalanced = Rules.Solved(state);
        foreach (var (bowl, apple) in state.Index())
        {
            appleItems[apple].StopTweens();
            appleItems[apple].Position = appleItems[bowl].Home;
            appleItems[apple].Raise(false);
            shines[bowl].Visible = isBalanced;
        }
        Tilt(state, isBalanced ? 0 : 1);
    }

    /// <summary>Tilts the bowls with their apples.</summary>
    /// <param name="far">0: they hang level. 1: as far askew as ever.</param>
    void Tilt(Numbers state, float far)
    {
        foreach (var (bowl, apple) in state.Index()) appleItems[apple].Rotation = clickBtns[bowl].Rotation = backs[bowl].Rotation = far * tilts[bowl];
    }

    protected override void Sound((int One, int Other) rail) => PlayNewSound("kdb_11_yidongAnim");

    protected override void Show(Numbers before, (int One, int Other) rail, Numbers after, Action end)
    {
        chosen.Clear();
        Vector2 one = appleItems[rail.One].Home, other = appleItems[rail.Other].Home;
        double seconds = MathF.Abs(other.X - one.X) < ShortWay ? ShortSeconds : LongSeconds;
        Travel(before[rail.One], one, other, seconds);
        Travel(before[rail.Other], other, one, seconds);
        After(seconds + Clock.Frame, () =>
        {
            if (Rules.Solved(after)) Tween.Start(this, LevelSeconds, () => t => Tilt(after, 1 - t)).Then(Land);
            else Land();
        });

        void Land()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>Lifts the apple out of its bowl, and moves it in a curve to the right, so that two apples don't collide.</summary>
    void Travel(int apple, Vector2 from, Vector2 to, double seconds)
    {
        var aside = Vector2.Normalize(new(from.Y - to.Y, to.X - from.X)) * Aside;
        Tween.Start(appleItems[apple], seconds, () => t =>
        {
            float height = Math.Min(1, Math.Min(t, 1 - t) / Lifting), way = Math.Clamp((t - Lifting) / (1 - 2 * Lifting), 0, 1);
            appleItems[apple].Raise(height == 1); // until then, the rim is in front
            appleItems[apple].Position = Vector2.Lerp(from, to, way) + aside * MathF.Sin(way * MathF.PI) - new Vector2(0, Above * height);
        });
    }

    /// <summary>A state holds the apple in each bowl.</summary>
    public sealed class Rails(int[] goal) : Rules<Numbers, (int One, int Other)>
    {
        public static readonly (int One, int Other)[] All = [(0, 2), (0, 3), (1, 3), (1, 4), (2, 5), (3, 5), (3, 6), (4, 6)];

        public static (int One, int Other)? Between(int one, int other)
        {
            int rail = Array.IndexOf(All, (Math.Min(one, other), Math.Max(one, other)));
            return rail >= 0 ? All[rail] : null;
        }

        public override Numbers Start { get; } = new(0, 1, 2, 3, 4, 5, 6);

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => All;

        public override Numbers Apply(Numbers state, (int One, int Other) rail) => state.With((rail.One, state[rail.Other]), (rail.Other, state[rail.One]));

        public override bool Solved(Numbers state) => state.SequenceEqual(goal);
        public override IEnumerable<Numbers> Goals => [new(goal)];
    }
}
