using System.Numerics;

/// <summary>The player lays groups of lily leaves on the free places of a pond.
/// When a group comes to lie right, its frog comes up, sings its tone and dives again. The game is won when all groups lie right.</summary>
/// <param name="places">The places of all leaves in the solved pond, numbered on a board of 8 x 6.</param>
/// <param name="groups">The group of each of these leaves. The first leaf of a group stands for the whole group.</param>
sealed class JigsawGame(RoomPart part, int[] places, int[] groups) : PlacingGame(part, new Pond(places, groups))
{
    const int Columns = 8, Rows = 6;
    const float Reach = 50;

    ClickButton[] baseButtons;      // the groups
    Anim[] croaks;                  // the frog in each group
    GameBoard leaves;

    protected override void Init()
    {
        (Solution, Pace, WinAfter) = ([.. Board.Goal.Index()], .7, 2);
        leaves = new(baseButtons[0], Columns, Rows);
        Carry(baseButtons, "leaf.lies");
    }

    Pond Board => (Pond)Rules;

    protected override Vector2 PositionOf(int place) => leaves[place];

    /// <summary>The nearest place, if there is room for the whole group.</summary>
    protected override int PlaceUnder(int group)
    {
        int nearest = leaves.Nearest(baseButtons[group].Position, Reach);
        return nearest >= 0 && Board.Fits(Now, group, nearest) ? nearest : Tray;
    }

    protected override void Look(Numbers state)
    {
        foreach (var (group, frog) in croaks.Index())
        {
            bool sings = state[group] == Board.Goal[group];
            if (sings == (frog.Time > 0 || frog.IsPlaying)) continue;
            if (!sings) frog.Pose(0);
            else if (!IsOn) frog.Pose(1);
            else
            {
                frog.Play(from: 0);
                PlayNewSound($"frog.sings{group}");
            }
        }
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var frog in croaks) frog.Play(from: 0);
    }

    /// <summary>The state is the place of each group's first leaf.</summary>
    sealed class Pond : Rules<Numbers, (int Group, int Place)>
    {
        readonly HashSet<int> free;
        readonly (int X, int Y)[][] shapes;     // the positions of each group's leaves, relative to its first one

        public Pond(int[] places, int[] groups)
        {
            free = [.. places];
            var byGroup = places.Zip(groups).GroupBy(leaf => leaf.Second, leaf => leaf.First).OrderBy(group => group.Key);
            int[][] leaves = [.. byGroup.Select(group => group.ToArray())];
            Goal = [.. leaves.Select(group => group[0])];
            shapes = [.. leaves.Select(group => group.Select(place => (place % Columns - group[0] % Columns, place / Columns - group[0] / Columns)).ToArray())];
            Start = new([.. Goal.Select(_ => Tray)]);
        }

        public int[] Goal { get; }
        public override Numbers Start { get; }

        /// <summary>The places that a group covers. A leaf beyond the board's edge counts as in the tray, which is never free.</summary>
        IEnumerable<int> Covered(int group, int place) => shapes[group].Select(leaf =>
            place % Columns + leaf.X is >= 0 and < Columns and var x ? (place / Columns + leaf.Y) * Columns + x : Tray);

        public bool Fits(Numbers state, int group, int place)
        {
            var others = state.Index().Where(other => other.Index != group && other.Item != Tray);
            var taken = others.SelectMany(other => Covered(other.Index, other.Item)).ToHashSet();
            return Covered(group, place).All(leaf => free.Contains(leaf) && !taken.Contains(leaf));
        }

        public override IEnumerable<(int Group, int Place)> Moves(Numbers state) =>
            from some in Enumerable.Range(0, shapes.Length)
            from place in free.Append(Tray)
            where place == Tray || Fits(state, some, place)
            select (some, place);

        public override Numbers Apply(Numbers state, (int Group, int Place) move) => state.With(move);
        public override bool Solved(Numbers state) => state.AreAt(Goal);
    }
}
