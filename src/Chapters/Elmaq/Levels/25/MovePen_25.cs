using System.Numerics;

/// <summary>Six quills with the same ink, and seven ink pots. A quill that is dipped into another pot takes the third ink of a line on the paper, and goes to that pot. All pots but one want a quill of their own.</summary>
/// <param name="colorAlls">The inks that make each other, three to a line.</param>
sealed class MovePen_25(RoomPart part, int[] colorAlls) : PuzzleGame<Numbers, (int From, int Choice, int To)>(part, new Inks(colorAlls))
{
    const float Column = 83; // half the way from pot to pot
    const double LiftSeconds = .15, GlideSeconds = .45, DipSeconds = .25;
    static readonly Vector2 rack = new(0, 8), over = new(0, -46), mouth = new(0, 4), lift = new(0, -50);

    SceneObject[] tranPens;             // each holds the same quill in all inks
    ClickButton[] butHes; Anim[] tranGaiZi;
    ClickButton butCanCelSelect;        // beside the pots: the quill in the hand goes back

    int held = -1;                      // the quill in the hand
    bool isFresh;

    protected override void Init()
    {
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
        isFresh = held < 0;
        if (!isFresh && !IsFrom(pot)) Put(pot);
        else if (isFresh && Inks.In(Now, pot) is [var first, ..]) Lift(first);
        else if (isFresh) Rattle(pot);
    }

    bool IsFrom(int pot) => held >= 0 && Inks.Pot(Now[held]) == pot;

    void Lift(int pen)
    {
        held = pen;
        PlayNewSound("yek_Click_2");
        tranPens[pen].Raise();
        tranPens[pen].MoveTo(Place(Now, pen) + lift, LiftSeconds);
    }

    void Put(int pot)
    {
        int from = Inks.Pot(Now[held]), choice = Array.IndexOf(Inks.In(Now, from), held);
        held = -1;
        Act((from, choice, pot));
    }

    /// <summary>There is nothing to be taken.</summary>
    void Rattle(int pot)
    {
        PlayNewSound("clay.put");
        tranGaiZi[pot].Flash();
    }

    void Pull(int pot, Touch hand)
    {
        if (!IsFrom(pot) || !IsOpen || hand.IsTap) return;
        var pen = tranPens[held];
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

    /// <summary>The quill waits over its pot. A second tap puts it back and takes the next one with another ink, if there is one.</summary>
    void Tap(int pot)
    {
        if (isFresh || !IsFrom(pot) || !IsOpen) return;
        int[] others = [.. Inks.In(Now, pot).SkipWhile(pen => pen != held).Skip(1)];
        PutBack();
        if (others is [var next, ..]) Lift(next);
    }

    void PutBack()
    {
        if (held < 0 || !IsOpen) return;
        var pen = tranPens[held];
        pen.MoveTo(Place(Now, held), LiftSeconds).Then(() => pen.Raise(false));
        held = -1;
    }

    public override IEnumerable<Gesture> Way => held < 0 ? base.Way : base.Way.Prepend(butCanCelSelect);

    protected override Gesture GestureOf((int From, int Choice, int To) move) => butHes.Through(move.From, move.To); // a way takes what comes first

    protected override void Sound((int From, int Choice, int To) move) { } // heard when it is dipped

    protected override void Draw(Numbers state)
    {
        held = -1;
        foreach (var (i, pen) in tranPens.Index())
        {
            pen.StopTweens();
            pen.Raise(false);
            (pen.Position, pen.Rotation) = (Place(state, i), Lean(state, i));
            pen.Children.ToArray().Only(Inks.Ink(state[i]));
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
            int i = Inks.In(before, move.From)[move.Choice];
            var pen = tranPens[i];
            pen.Raise();
            pen.TurnTo(0, GlideSeconds);
            await Glide(pen, butHes[move.To].Home + over, GlideSeconds);
            if (Inks.Ink(after[i]) != Inks.Ink(before[i]))
            {
                PlayNewSound("yek25_GameMove");
                tranGaiZi[move.To].Play(from: 0);
                await routine.Seconds(tranGaiZi[move.To].Seconds);
                await Glide(pen, butHes[move.To].Home + mouth, DipSeconds);
                pen.Children.ToArray().Only(Inks.Ink(after[i]));
                await Glide(pen, butHes[move.To].Home + over, DipSeconds);
                tranGaiZi[move.To].Play(speed: -1);
                await Glide(pen, butHes[Inks.Pot(after[i])].Home + over, GlideSeconds);
            }
            pen.Raise(false); // it slides down behind its pot
            foreach (var (other, any) in tranPens.Index())
            {
                any.TurnTo(Lean(after, other), DipSeconds);
                any.MoveTo(Place(after, other), DipSeconds);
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

    /// <summary>Quills in one pot stand like a fan.</summary>
    Vector2 Place(Numbers state, int pen) => butHes[Inks.Pot(state[pen])].Home + rack + new Vector2(9 * Step(state, pen), 0);

    static float Lean(Numbers state, int pen) => 7 * Step(state, pen);

    static float Step(Numbers state, int pen)
    {
        int pot = Inks.Pot(state[pen]);
        return state.Take(pen).Count(other => Inks.Pot(other) == pot) - (state.Count(other => Inks.Pot(other) == pot) - 1) / 2f;
    }

    /// <summary>Its state has a number for each quill: the pot where it stands, and its ink.</summary>
    sealed class Inks(int[] lines) : IRules<Numbers, (int From, int Choice, int To)>
    {
        public const int Empty = 3; // nobody wants a quill with this ink
        const int Pots = 7, FirstInk = 5, Quills = 6;

        static int At(int pot, int ink) => pot * Pots + ink;
        public static int Pot(int quill) => quill / Pots;
        public static int Ink(int quill) => quill % Pots;

        public Numbers Start { get; } = new([.. Enumerable.Repeat(At(FirstInk, FirstInk), Quills)]);

        /// <summary>What can be taken out of a pot, in this order: one quill of each ink, strangers before one with its own.</summary>
        public static int[] In(Numbers state, int pot) =>
            [.. state.Index().Where(quill => Pot(quill.Item) == pot).DistinctBy(quill => quill.Item).OrderBy(quill => Ink(quill.Item) == pot).ThenBy(quill => quill.Item).Select(quill => quill.Index)];

        public IEnumerable<(int From, int Choice, int To)> Moves(Numbers state) =>
            from start in Enumerable.Range(0, Pots) from choice in Enumerable.Range(0, In(state, start).Length) from to in Enumerable.Range(0, Pots) where to != start select (start, choice, to);

        public Numbers Apply(Numbers state, (int From, int Choice, int To) move)
        {
            int quill = In(state, move.From)[move.Choice];
            return state.With((quill, Dip(state[quill], move.To)));
        }

        /// <summary>Two inks of one line make the third. Others stay as they are.</summary>
        int Dip(int quill, int pot)
        {
            int made = lines.Chunk(3).Where(line => Ink(quill) != pot && line.Contains(Ink(quill)) && line.Contains(pot)).Select(line => line.Sum() - Ink(quill) - pot).DefaultIfEmpty(-1).First();
            return made < 0 ? At(pot, Ink(quill)) : At(made, made);
        }

        public bool Solved(Numbers state) => state.Distinct().Count() == Quills && state.All(quill => Pot(quill) == Ink(quill) && Ink(quill) != Empty);

        public Numbers Alike(Numbers state) => new([.. state.Order()]);

        /// <summary>Each quill that is too many goes to the nearest pot that has none. They do not hinder each other, so no search over all boards is needed.</summary>
        public List<(int From, int Choice, int To)> Way(Numbers state)
        {
            List<(int From, int Choice, int To)> way = [];
            while (!Solved(state))
            {
                int from = Enumerable.Range(0, Pots).Where(pot => In(state, pot) is [var quill, ..] && (Ink(state[quill]) != pot || pot == Empty)).DefaultIfEmpty(-1).First();
                if (from < 0) from = Enumerable.Range(0, Pots).First(pot => state.Count(quill => Pot(quill) == pot) > 1);
                foreach (int to in Nearest(state, state[In(state, from)[0]]))
                {
                    way.Add((from, 0, to));
                    int quill = In(state, from)[0];
                    state = Apply(state, (from, 0, to));
                    from = Pot(state[quill]);
                }
            }
            return way;
        }

        /// <summary>The pots that a quill is dipped into until it has an ink that is still missing.</summary>
        List<int> Nearest(Numbers state, int quill)
        {
            Queue<(int Quill, List<int> Way)> waiting = new([(quill, [])]);
            HashSet<int> seen = [quill];
            while (true)
            {
                var (now, way) = waiting.Dequeue();
                if (now != quill && Pot(now) == Ink(now) && Ink(now) != Empty && !state.Contains(now)) return way;
                for (int pot = 0; pot < Pots; pot++)
                    if (pot != Pot(now) && Dip(now, pot) is var next && seen.Add(next)) waiting.Enqueue((next, [.. way, pot]));
            }
        }
    }
}
