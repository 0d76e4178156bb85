using System.Numerics;

/// <summary>Six quills with the same ink, and seven ink pots. Each line on the paper joins three inks.
/// A quill that is dipped into another ink of its line takes on the third, and moves to that pot.
/// The game is won when every pot but one has a quill with its own ink.</summary>
/// <param name="colorAlls">The lines on the paper, three inks each. Any two of them make the third.</param>
sealed class MovePen_25(RoomPart part, int[] colorAlls) : PuzzleGame<Numbers, (int From, int Choice, int To)>(part, new Inks(colorAlls))
{
    const float Column = 83; // half the way from pot to pot
    const double LiftSeconds = .15, GlideSeconds = .45, DipSeconds = .25;
    static readonly Vector2 rack = new(0, 8), over = new(0, -46), mouth = new(0, 4), lift = new(0, -50);

    SceneObject[] tranPens;             // for each quill, the groups that show it in every ink
    ClickButton[] butHes; Anim[] tranGaiZi;
    ClickButton butCanCelSelect;        // the area beside the pots; a tap here puts the quill back

    Choice held;                        // the quill in the hand, which is the last one in the state
    bool isFresh;

    protected override void Init()
    {
        held = new(Part.Panel, Lift);
        foreach (var (pot, button) in butHes.Index())
        {
            button.clickSnd = "none";
            Touch hand = null!;
            hand = new(button, take: () => Take(pot), pull: () => Pull(pot, hand), drop: () => LetGo(pot), tap: () => Tap(pot));
        }
        butCanCelSelect.clickSnd = "none";
        butCanCelSelect.onDown += PutBack;
        foreach (var lid in tranGaiZi) lid.Pose(1);
    }

    public override void Ready(int type)
    {
        base.Ready(type);
        foreach (var lid in tranGaiZi)
            if (IsSolved || type == 0) lid.Pose(0); else lid.Play(speed: -1);
    }

    void Take(int pot)
    {
        if (IsSolved && pot != Inks.Empty) Rattle(pot);
        if (!IsOpen) return;
        isFresh = held.Piece < 0;
        if (!isFresh && !IsFrom(pot)) Put(pot);
        else if (isFresh && Inks.In(Now, pot).Length > 0) TakeFrom(pot);
        else if (isFresh) Rattle(pot);
    }

    bool IsFrom(int pot) => held.Piece >= 0 && Inks.Pot(Now[^1]) == pot;

    /// <summary>Takes the quill that has been in the pot longest. It becomes the last one in the state.</summary>
    void TakeFrom(int pot)
    {
        Now = Inks.Last(Now, Inks.In(Now, pot)[0]);
        PlayNewSound("yek_Click_2");
        held.Set(Inks.Quill(Now[^1]));
    }

    /// <summary>Lifts a quill out of its pot. -1 puts the last one back.</summary>
    void Lift(int quill)
    {
        bool isUp = quill >= 0;
        var pen = tranPens[Inks.Quill(Now[^1])];
        if (isUp) pen.Raise();
        pen.MoveTo(Place(Now, Now[^1]) + (isUp ? lift : Vector2.Zero), LiftSeconds).Then(() => pen.Raise(isUp));
    }

    void Put(int pot)
    {
        int from = Inks.Pot(Now[^1]), choice = Inks.In(Now, from).Length - 1;
        held.Clear();
        Act((from, choice, pot));
    }

    /// <summary>Shows that there is no quill to take.</summary>
    void Rattle(int pot)
    {
        PlayNewSound("clay.put");
        tranGaiZi[pot].Flash();
    }

    void Pull(int pot, Touch hand)
    {
        if (!IsFrom(pot) || !IsOpen || hand.IsTap) return;
        var pen = tranPens[held.Piece];
        pen.StopTweens();
        pen.Raise();
        pen.Position = pen.FingerPlace + new Vector2(0, 110);
    }

    void LetGo(int pot)
    {
        if (!IsFrom(pot) || !IsOpen) return;
        int to = Array.FindIndex(butHes, other => Math.Abs(other.Home.X - butHes[pot].FingerPlace.X) < Column);
        if (to < 0 || to == pot) PutBack();
        else Put(to);
    }

    /// <summary>A taken quill waits above its pot. A second tap puts it back and takes the next one, if there is one.</summary>
    void Tap(int pot)
    {
        if (isFresh || !IsFrom(pot) || !IsOpen) return;
        PutBack();
        if (Inks.In(Now, pot).Length > 1) TakeFrom(pot);
    }

    void PutBack()
    {
        if (held.Piece >= 0 && IsOpen) held.Clear();
    }

    public override IEnumerable<Gesture> SolvingGestures => held.Piece < 0 ? base.SolvingGestures : base.SolvingGestures.Prepend(butCanCelSelect);

    // The solution always takes the first quill of a pot.
    protected override Gesture GestureOf((int From, int Choice, int To) move) => butHes.Through(move.From, move.To);

    protected override void Sound((int From, int Choice, int To) move) { } // the sound plays when the quill is dipped

    protected override void Draw(Numbers state)
    {
        held.Clear();
        foreach (int quill in state)
        {
            var pen = tranPens[Inks.Quill(quill)];
            pen.StopTweens();
            pen.Raise(false);
            (pen.Position, pen.Rotation) = (Place(state, quill), Lean(state, quill));
            pen.Children.ToArray().Only(Inks.Ink(quill));
        }
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (pot, lid) in tranGaiZi.Index()) lid.Pose(pot == Inks.Empty ? 1 : 0);
    }

    protected override void Show(Numbers before, (int From, int Choice, int To) move, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        using (Hold())
        {
            int was = before[Inks.In(before, move.From)[move.Choice]], now = after[^1];
            var pen = tranPens[Inks.Quill(now)];
            pen.StopTweens();
            pen.Raise();
            pen.TurnTo(0, GlideSeconds);
            await Glide(pen, butHes[move.To].Home + over, GlideSeconds);
            if (Inks.Ink(now) != Inks.Ink(was))
            {
                PlayNewSound("yek25_GameMove");
                tranGaiZi[move.To].Play(from: 0);
                await routine.Seconds(tranGaiZi[move.To].Seconds);
                await Glide(pen, butHes[move.To].Home + mouth, DipSeconds);
                pen.Children.ToArray().Only(Inks.Ink(now));
                await Glide(pen, butHes[move.To].Home + over, DipSeconds);
                tranGaiZi[move.To].Play(speed: -1);
                await Glide(pen, butHes[Inks.Pot(now)].Home + over, GlideSeconds);
            }
            pen.Raise(false); // the quill slides down behind its pot
            foreach (int quill in after)
            {
                tranPens[Inks.Quill(quill)].TurnTo(Lean(after, quill), DipSeconds);
                tranPens[Inks.Quill(quill)].MoveTo(Place(after, quill), DipSeconds);
            }
            await routine.Seconds(DipSeconds);
            PlayNewSound("wood.tap");
        }
        Draw(after);
        end();

        async Task Glide(SceneObject thing, Vector2 to, double seconds)
        {
            thing.MoveTo(to, seconds);
            await routine.Seconds(seconds);
        }
    });

    /// <summary>Quills in the same pot are spread out like a fan.</summary>
    Vector2 Place(Numbers state, int quill) => butHes[Inks.Pot(quill)].Home + rack + new Vector2(9 * Step(state, quill), 0);

    static float Lean(Numbers state, int quill) => 7 * Step(state, quill);

    static float Step(Numbers state, int quill)
    {
        int[] beside = [.. state.Where(other => Inks.Pot(other) == Inks.Pot(quill)).Order()];
        return Array.IndexOf(beside, quill) - (beside.Length - 1) / 2f;
    }

    /// <summary>The state has a number for each quill, in the order in which the quills came to their pots. Each number combines quill, pot and ink.</summary>
    sealed class Inks(int[] lines) : Rules<Numbers, (int From, int Choice, int To)>
    {
        public const int Empty = 3; // no quill needs this ink
        const int Pots = 7, FirstInk = 5, Quills = 6, Looks = Pots * Pots;

        static int At(int quill, int pot, int ink) => quill * Looks + pot * Pots + ink;
        public static int Quill(int quill) => quill / Looks;
        public static int Pot(int quill) => quill % Looks / Pots;
        public static int Ink(int quill) => quill % Pots;

        static bool IsLike(int quill, int other) => quill % Looks == other % Looks;
        static bool IsHome(int quill) => Pot(quill) == Ink(quill) && Ink(quill) != Empty;

        public override Numbers Start { get; } = new([.. Enumerable.Range(0, Quills).Select(quill => At(quill, FirstInk, FirstInk))]);

        /// <summary>The positions in the state of the quills in a pot.</summary>
        public static int[] In(Numbers state, int pot) => [.. state.Index().Where(quill => Pot(quill.Item) == pot).Select(quill => quill.Index)];

        /// <summary>Moves a quill to the end of the state, because it was the last one to move.</summary>
        public static Numbers Last(Numbers state, int place) => new([.. state.Where((_, other) => other != place), state[place]]);

        public override IEnumerable<(int From, int Choice, int To)> Moves(Numbers state) =>
            from start in Enumerable.Range(0, Pots)
            from choice in Enumerable.Range(0, In(state, start).Length)
            from to in Enumerable.Range(0, Pots)
            where to != start
            select (start, choice, to);

        public override Numbers Apply(Numbers state, (int From, int Choice, int To) move)
        {
            state = Last(state, In(state, move.From)[move.Choice]);
            return state.With((Quills - 1, Dip(state[^1], move.To)));
        }

        /// <summary>Dips a quill. Two inks of one line make the third; otherwise the quill keeps its ink.</summary>
        int Dip(int quill, int pot)
        {
            int ink = Ink(quill);
            int[]? line = ink == pot ? null : lines.Chunk(3).FirstOrDefault(line => line.Contains(ink) && line.Contains(pot));
            if (line == null) return At(Quill(quill), pot, ink);
            int made = line.Sum() - ink - pot;
            return At(Quill(quill), made, made);
        }

        public override bool Solved(Numbers state) => state.All(IsHome) && state.DistinctBy(Ink).Count() == Quills;

        public override Numbers Alike(Numbers state) => new([.. state.Select(quill => quill % Looks).Order()]);

        /// <summary>Sends each surplus quill to the nearest pot without one.
        /// The quills don't get in each other's way, so there is no need to search all boards.</summary>
        public override List<(int From, int Choice, int To)> SolutionFrom(Numbers state)
        {
            List<(int From, int Choice, int To)> way = [];
            while (!Solved(state))
            {
                int from = Enumerable.Range(0, Pots).Where(pot => In(state, pot) is [var first, ..] && !IsHome(state[first])).DefaultIfEmpty(-1).First();
                if (from < 0) from = Enumerable.Range(0, Pots).First(pot => In(state, pot).Length > 1);
                foreach (int to in Nearest(state, state[In(state, from)[0]]))
                {
                    way.Add((from, 0, to));
                    state = Apply(state, (from, 0, to));
                    from = Pot(state[^1]);
                    if (!IsLike(state[In(state, from)[0]], state[^1])) break; // another quill would be taken first
                }
            }
            return way;
        }

        /// <summary>The pots to dip a quill into until it has an ink that is still missing.</summary>
        List<int> Nearest(Numbers state, int quill)
        {
            Queue<(int Quill, List<int> Way)> waiting = new([(quill, [])]);
            HashSet<int> seen = [quill];
            while (true)
            {
                var (now, way) = waiting.Dequeue();
                if (IsHome(now) && !state.Any(other => IsLike(other, now))) return way;
                for (int pot = 0; pot < Pots; pot++)
                    if (pot != Pot(now) && Dip(now, pot) is var next && seen.Add(next)) waiting.Enqueue((next, [.. way, pot]));
            }
        }
    }
}
