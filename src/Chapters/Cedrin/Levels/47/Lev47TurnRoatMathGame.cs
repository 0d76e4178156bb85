using System.Numerics;

/// <summary>Eight winds in the nests of a wheel. A press sends a wind to the middle, and the wind that was there takes its nest.
/// After each move, the wheel turns by one nest. All winds must end up under their own signs.</summary>
sealed class Lev47TurnRoatMathGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part, new Lev47TurnRoatMathGame.Nests(start))
{
    const float Radius = 192;
    const double GoSeconds = .4, TurnSeconds = .7;

    static readonly int[] late = [0, 5];        // the winds that are missing at the start

    ClickButton[] itemArr;      // the winds
    SceneObject cont;           // the wheel
    SceneObject[] lightMc;                              // the light under each sign
    ClickButton openBtn0; SceneObject[] gaps;       // the empty nests, which turn with the others
    ClickButton leftNest;                           // the nest of the wind in the middle: a press there calls it back

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the winds blow
        Deal(now => now.Shares(Start, [Nests.Count]));      // with the middle still empty
        foreach (int wind in late) itemArr[wind].Visible = false;
        itemArr.WhenPressed(Act);
        leftNest.onDown += () =>
        {
            if (Now.IndexOf(Nests.Middle) is >= 0 and var inside) Act(inside);
        };
    }

    protected override Gesture GestureOf(int wind) => itemArr[wind];

    protected override void Sound(int wind) => PlayNewSound("whoosh");

    protected override void Draw(Numbers state)
    {
        cont.Rotation = 0;
        Place(state);
        Gleam(state);
    }

    void Place(Numbers state, float further = 0)
    {
        for (int i = 0; i < itemArr.Length; i++) itemArr[i].Position = Nest(state[i], further);
        foreach (var (i, gap) in gaps.Index()) gap.Position = itemArr[late[i]].Position;
        openBtn0.Position = gaps[0].Position;
        leftNest.Visible = state.Contains(Nests.Middle);
        leftNest.Position = Nest(state[Nests.Count], further);
    }

    void Gleam(Numbers state)
    {
        foreach (var (i, light) in lightMc.Index()) light.Visible = state[i] == i && itemArr[i].Visible;
    }

    protected override void Begin()
    {
        foreach (int wind in late) itemArr[wind].Visible = true;
        base.Begin();
    }

    protected override void Show(Numbers before, int wind, Numbers after, Action end)
    {
        var moved = Nests.Go(before, wind);
        Gleam(moved.With([.. Enumerable.Range(0, itemArr.Length).Where(i => moved[i] != before[i]).Select(i => (i, Nests.Middle))]));
        Tween.Start(cont, GoSeconds, () => t =>
        {
            for (int i = 0; i < itemArr.Length; i++)
                if (moved[i] != before[i]) itemArr[i].Position = Vector2.Lerp(Nest(before[i]), Nest(moved[i]), t);
        }).Then(() =>
        {
            if (moved.Equals(after)) Arrive();
            else Turn();
        });

        void Turn()
        {
            PlayNewSound("sarn_chilun");
            lightMc.Only(-1);
            Tween.Start(cont, TurnSeconds, () => t =>
            {
                cont.Rotation = t * 360 / Nests.Count;
                Place(moved, t);
            }).Then(Arrive);
        }

        void Arrive()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>The position of a nest, also while the wheel is turning.</summary>
    static Vector2 Nest(int place, float further = 0) =>
        place == Nests.Middle ? Vector2.Zero : new Vector2(0, -Radius).Turned((place + further) * 360 / Nests.Count);

    /// <summary>The state holds the place of each wind, clockwise from the top, then the nest that the wind in the middle has left.</summary>
    sealed class Nests(int[] start) : Rules<Numbers, int>
    {
        public const int Count = 8, Middle = 8;
        const int None = -1;

        public override Numbers Start { get; } = new([.. start, None]);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Count);

        public override bool Solved(Numbers state) => Enumerable.Range(0, Count).All(wind => state[wind] == wind);

        public override Numbers Apply(Numbers state, int wind)
        {
            var moved = Go(state, wind);
            return Solved(moved) ? moved : new([.. moved.Select(place => place is None or Middle ? place : (place + 1) % Count)]);
        }

        /// <summary>Winds in a wrong nest change places through the middle.
        /// The wheel turns at the same time and can end in eight positions, so this is the shortest of eight ways.</summary>
        public override List<int> SolutionFrom(Numbers from) => from.IndexOf(Middle) is >= 0 and var inside
            ? [inside, .. Apply(from, inside) is var next && Solved(next) ? [] : SolutionFrom(next)]
            : Enumerable.Range(0, Count).Select(turns => Way(from, turns)).MinBy(way => way.Count)!;

        static List<int> Way(Numbers from, int turns)
        {
            List<int> way = [];
            while (Enumerable.Range(0, Count).Except(way).FirstOrDefault(wind => from[wind] != Home(wind), None) is not None and var first)
            {
                way.Add(first);
                while (Home(way[^1]) != from[first]) way.Add(from.IndexOf(Home(way[^1])));
                way.Add(way[^1]);
            }
            while ((way.Count - turns + Count) % Count > 1) way.InsertRange(0, [0, 0]);     // in and out again: this only turns the wheel
            return way;

            int Home(int wind) => (wind - turns + Count) % Count;
        }

        /// <summary>The first half of a move, before the wheel turns.</summary>
        public static Numbers Go(Numbers state, int wind)
        {
            int inMiddle = state.IndexOf(Middle);
            return inMiddle < 0 ? state.With((wind, Middle), (Count, state[wind]))
                : inMiddle == wind ? state.With((wind, state[Count]), (Count, None))
                : state.With((wind, Middle), (inMiddle, state[wind]));
        }
    }
}
