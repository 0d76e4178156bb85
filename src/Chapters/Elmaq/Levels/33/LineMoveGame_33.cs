using System.Numerics;

/// <summary>Lantern hoops on five posts in a ring. The top hoop of a post flies from post to post until it reaches its goal, but can't pass a full post.
/// Three hoops of one pattern on their own post make a lantern. The game is won when all five lanterns are whole. Then they burn.</summary>
/// <param name="places">The place of each hoop at first, three for each pattern. A post has four places, counted from its foot.</param>
/// <param name="way">The moves of a solution.</param>
sealed class LineMoveGame_33(RoomPart part, int[] places, (int From, int To)[] way) : PuzzleGame<Numbers, (int From, int To)>(part, new Hoops(places))
{
    const float Lowest = -42, Thick = 36, Wide = 124;       // sizes of the hoops; Lowest is the lowest place, measured from the foot of a post
    const double HopSeconds = .2;
    static readonly int[] depths = [0, 1, 2, 2, 1];     // the nearer posts hide the more distant ones

    ClickButton[] clickButtons; SceneObject[] hoops, lights; SceneObject goTargerLight; Anim aniFull;      // aniFull flashes at a full post

    Choice picked;          // the post whose top hoop is chosen
    bool isFresh;

    protected override void Init()
    {
        (Solution, WinAfter, HasWinSound) = (way, 1.2, false);      // the table makes its own sound when it opens
        picked = new(Part.Panel, Light);
        foreach (var (post, button) in clickButtons.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Touch(post);
            button.onUp += () => LetGo(post);
        }
    }

    /// <summary>A tap chooses a hoop, and the next tap says where it goes. The player can also drag it there.</summary>
    void Touch(int post)
    {
        if (!IsOpen) return;
        isFresh = picked.Piece < 0;
        if (!isFresh && post != picked.Piece) Act((picked.Piece, post));
        else if (isFresh && Hoops.Top(Now, post) >= 0) Pick(post);
    }

    void LetGo(int post)
    {
        if (!IsOpen || post != picked.Piece) return;
        var finger = Finger.instance.Position;
        int over = Array.FindIndex(clickButtons, button => button.Covers(button.Panel.FromScreen(finger)));
        if (over >= 0 && over != post) Act((post, over));
        else if (!isFresh) Pick(-1);
    }

    void Pick(int post)
    {
        PlayNewSound("yek_Click_2");
        picked.Set(post);
    }

    void Light(int post)
    {
        goTargerLight.StopTweens();
        goTargerLight.Visible = post >= 0;
        if (post >= 0) goTargerLight.Position = PlaceOf(Now[Hoops.Top(Now, post)]);
    }

    protected override Gesture GestureOf((int From, int To) move) => clickButtons.Through(move.From, move.To);

    protected override void Sound((int From, int To) move) => PlayNewSound("yek_GameHuo");

    /// <summary>Shows that the way is blocked. The hoop bumps into the full post, which flashes, and comes back. It stays chosen.</summary>
    protected override void Refuse((int From, int To) move)
    {
        PlayNewSound("ui.no");
        int hoop = Hoops.Top(Now, move.From);
        if (hoop < 0) return;
        int[] way = Hoops.Ways(move.From, move.To)[0];
        int barrier = Array.FindIndex(way, post => Hoops.IsFull(Now, post));
        if (barrier < 0) return;
        Vector2[] tops = [TopOf(move.From), .. way[..barrier].Select(TopOf)];
        var bump = Vector2.Lerp(TopOf(way[barrier]), tops[^1], Wide / Vector2.Distance(tops[^1], TopOf(way[barrier])));
        Vector2[] path = [.. tops, bump, .. tops.Reverse(), PlaceOf(Now[hoop])];
        double seconds = path.Length * HopSeconds;
        hoops[hoop].StopTweens();
        goTargerLight.StopTweens();
        hoops[hoop].Raise();
        goTargerLight.MoveAlong(path, seconds);
        hoops[hoop].MoveAlong(path, seconds).Then(() => hoops[hoop].Raise(false));
        After(seconds / 2, () =>
        {
            (aniFull.Position, aniFull.Order) = (clickButtons[way[barrier]].Position, OrderOf(way[barrier], Hoops.Room));
            aniFull.Play(from: 0);
            foreach (var (i, place) in Now.Index()) if (place / Hoops.Room == way[barrier]) hoops[i].Shake();
        });
    }

    protected override void Draw(Numbers state)
    {
        picked.Clear();
        foreach (var (i, hoop) in hoops.Index())
        {
            hoop.StopTweens();
            hoop.Raise(false);
            (hoop.Position, hoop.Order) = (PlaceOf(state[i]), OrderOf(state[i] / Hoops.Room, state[i] % Hoops.Room));
        }
        foreach (var (post, light) in lights.Index())
        {
            light.Visible = Rules.Solved(state);
            light.Order = OrderOf(post, Hoops.Room);
        }
    }

    protected override void Show(Numbers before, (int From, int To) move, Numbers after, Action end)
    {
        int hoop = Hoops.Top(before, move.From);
        Vector2[] tops = [.. Hoops.Path(before, move.From, move.To)!.Prepend(move.From).Select(TopOf)];
        var above = tops.SkipWhile(top => top == hoops[hoop].Position);
        bool sinks = after[hoop] % Hoops.Room < Hoops.Room - 1; // otherwise, the top of the post is its place
        Vector2[] path = sinks ? [.. above, PlaceOf(after[hoop])] : [.. above];
        hoops[hoop].StopTweens();
        goTargerLight.StopTweens();
        hoops[hoop].Raise();
        goTargerLight.Visible = true;
        goTargerLight.Position = hoops[hoop].Position;
        goTargerLight.MoveAlong(path, path.Length * HopSeconds);
        hoops[hoop].MoveAlong(path, path.Length * HopSeconds).Then(() =>
        {
            PlayNewSound(Rules.Solved(after) ? "shine" : "piece.put");
            Draw(after);
            end();
        });
    }

    Vector2 PlaceOf(int place) => clickButtons[place / Hoops.Room].Position + new Vector2(0, Lowest - place % Hoops.Room * Thick);

    Vector2 TopOf(int post) => PlaceOf(post * Hoops.Room + Hoops.Room - 1);

    static int OrderOf(int post, int height) => depths[post] * 10 + height + 1;

    /// <summary>The state is the place of each hoop.</summary>
    sealed class Hoops(int[] places) : Rules<Numbers, (int From, int To)>
    {
        public const int Posts = 5, Room = 4, Whole = 3;
        static readonly int[] kinds = [.. Enumerable.Range(0, Posts * Whole).Select(hoop => hoop / Whole)];

        public override Numbers Start { get; } = new(places);

        static int Height(Numbers state, int post) => state.Count(place => place / Room == post);

        /// <summary>The top hoop of a post, or -1.</summary>
        public static int Top(Numbers state, int post) => Height(state, post) is var height and > 0 ? state.IndexOf(post * Room + height - 1) : -1;

        public override IEnumerable<(int From, int To)> Moves(Numbers state) =>
            from one in Enumerable.Range(0, Posts)
            where Height(state, one) > 0
            from other in Enumerable.Range(0, Posts)
            where other != one && Path(state, one, other) != null
            select (one, other);

        public static bool IsFull(Numbers state, int post) => Height(state, post) == Room;

        /// <summary>The posts that a hoop passes, including the last one.
        /// The hoop takes the shorter way round, or the longer one if a full post blocks the shorter. Null if both are blocked.</summary>
        public static int[]? Path(Numbers state, int from, int to) => Array.Find(Ways(from, to), way => !way.Any(post => IsFull(state, post)));

        /// <summary>Both ways round the ring, the shorter one first.</summary>
        public static int[][] Ways(int from, int to)
        {
            int far = (to - from + Posts) % Posts;
            int[] forward = [.. Enumerable.Range(1, far).Select(step => (from + step) % Posts)];
            int[] backward = [.. Enumerable.Range(1, Posts - far).Select(step => (from - step + Posts) % Posts)];
            return far <= Posts / 2 ? [forward, backward] : [backward, forward];
        }

        public override Numbers Apply(Numbers state, (int From, int To) move) => state.With((Top(state, move.From), move.To * Room + Height(state, move.To)));

        /// <summary>True if the post holds exactly three hoops, all with the post's own pattern.</summary>
        static bool IsLantern(Numbers state, int post) =>
            Height(state, post) == Whole && state.Index().All(hoop => hoop.Item / Room != post || kinds[hoop.Index] == post);

        public override bool Solved(Numbers state) => Enumerable.Range(0, Posts).All(post => IsLantern(state, post));

        public override Numbers Alike(Numbers state) => state.Alike(kinds);
    }
}
