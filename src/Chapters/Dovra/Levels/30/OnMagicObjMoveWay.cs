/// <summary>Four charms on five nests. A gem connects two or three of the nests at a time.
/// Two arrows lead through its four connections, and so does the gem itself. A charm on a connected nest can run across the gem to the free one.</summary>
/// <param name="start">The nest of each charm at the start.</param>
/// <param name="goal">The nest with the shape of each charm.</param>
sealed class OnMagicObjMoveWay(RoomPart part, int[] start, int[] goal) : PuzzleGame<Numbers, int>(part, new JoinedNests(start, goal))
{
    const double RunSeconds = .35, TurnSeconds = .3;

    ClickButton[] clickBtn, dirBtn; ClickButton baoshi; SceneObject[] moveObj, moveWays; SceneObject centerPoint;

    protected override void Init()
    {
        clickBtn.WhenPressed(Act);
        dirBtn.WhenPressed(arrow => Act(JoinedNests.Back + arrow));
        LetTurn([baoshi], turn => Act(turn < 0 ? JoinedNests.Back : JoinedNests.On));
    }

    protected override Gesture GestureOf(int move) => move < JoinedNests.Back ? clickBtn[move] : dirBtn[move - JoinedNests.Back];

    protected override void Sound(int move)
    {
        if (move >= JoinedNests.Back) PlayNewSound("kdb_03_anniu"); // charms make their sound when they arrive
    }

    protected override void Draw(Numbers state)
    {
        moveWays.Only(IsOn ? state[0] : -1);
        foreach (var (i, charm) in moveObj.Index())
        {
            charm.StopTweens();
            charm.Position = clickBtn[state[i + 1]].Position;
            charm.Raise(false);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= JoinedNests.Back)
        {
            var way = moveWays[after[0]];
            moveWays.Only(after[0]);
            way.Alpha = 0;
            way.FadeTo(1, TurnSeconds).Then(end);
            return;
        }
        var charm = moveObj[JoinedNests.CharmOn(before, move)];
        charm.Raise();
        charm.MoveTo(centerPoint.Position, RunSeconds).Then(() => charm.MoveTo(clickBtn[JoinedNests.FreeOf(before)].Position, RunSeconds).Then(() =>
        {
            PlayNewSound("kdb_05_zhuan");
            charm.Raise(false);
            end();
        }));
    }

    /// <summary>If no connected nest is free, all charms on connected nests tremble. A charm on any other nest trembles alone.</summary>
    protected override void Refuse(int nest)
    {
        int[] joined = JoinedNests.Ways[Now[0]];
        int[] stuck = [.. (joined.Contains(nest) ? joined : [nest]).Select(other => JoinedNests.CharmOn(Now, other)).Where(charm => charm >= 0)];
        if (nest == JoinedNests.FreeOf(Now)) return;
        PlayNewSound("ui.no");
        foreach (int charm in stuck) moveObj[charm].Shake();
    }

    /// <summary>A state holds the current connection, then the nest of each charm.</summary>
    sealed class JoinedNests(int[] start, int[] goal) : Rules<Numbers, int>
    {
        public const int Nests = 5, Back = Nests, On = Back + 1;      // moves: a tap on a nest or an arrow

        public static readonly int[][] Ways = [[0, 2, 3], [0, 4], [1, 2], [1, 4]];

        public static int CharmOn(Numbers state, int nest) => state.Skip(1).ToList().IndexOf(nest);
        public static int FreeOf(Numbers state) => Enumerable.Range(0, Nests).First(nest => CharmOn(state, nest) < 0);

        public override Numbers Start { get; } = new([0, .. start]);

        public override IEnumerable<int> Moves(Numbers state)
        {
            int[] way = Ways[state[0]];
            int free = FreeOf(state);
            return [.. way.Contains(free) ? way.Where(nest => nest != free) : [], Back, On];
        }

        public override Numbers Apply(Numbers state, int move) => move switch
        {
            Back => state.With((0, (state[0] + Ways.Length - 1) % Ways.Length)),
            On => state.With((0, (state[0] + 1) % Ways.Length)),
            _ => state.With((CharmOn(state, move) + 1, FreeOf(state))),
        };

        public override bool Solved(Numbers state) => state.Skip(1).SequenceEqual(goal);
    }
}
