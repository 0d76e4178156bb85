using System.Numerics;

/// <summary>Eight roosters on a chequered shutter. Each sees along his row, his column and his diagonals, as far as the edge.
/// He sits down only where no other rooster sees him.</summary>
sealed class EightQueensGame : PlacingGame
{
    const float Reach = 52;
    const double QuarrelSeconds = 1.6;

    ClickButton[] btns; ClickButton board; SceneObject[] glowingBoard;
    GameBoard fields;
    int[] quarrel = [];     // the gazes of the last quarrel, as long as they flash

    public EightQueensGame(RoomPart part) : base(part, new Fields()) =>
        Solution = [.. Birsk_47.roosts.Select((column, row) => (row, row * Fields.Side + column))];

    protected override void Init()
    {
        fields = new(btns[0], Fields.Side, Fields.Side);
        Carry(btns, "piece.put", board);
    }

    protected override Vector2 PositionOf(int field) => fields[field];

    protected override int PlaceUnder(int rooster) => fields.Nearest(btns[rooster].Position, Reach);

    /// <summary>While the player holds a rooster over a free field, the gaze of those who would see him there flashes.</summary>
    protected override void Over(int rooster)
    {
        int under = PlaceUnder(rooster);
        int[] gazes = under == Tray || Others(rooster).Contains(under) ? [] : [.. Gazes(rooster, under)];
        if (gazes.Length > 0) quarrel = [];     // until then the player can look at the last quarrel, even with the next rooster in hand
        Glow([.. gazes, .. quarrel]);
    }

    /// <summary>The fields of the other roosters on the shutter.</summary>
    int[] Others(int rooster) => [.. Now.With((rooster, Tray)).Where(other => other != Tray)];

    /// <summary>The fields of those who see this field, and all fields on the way to it.</summary>
    IEnumerable<int> Gazes(int rooster, int field) => Others(rooster).Where(other => Fields.See(field, other)).SelectMany(other => Fields.Gaze(other, field));

    protected override void Look(Numbers state) => Glow(quarrel);

    void Glow(IEnumerable<int> fields)
    {
        var glowing = fields.ToHashSet();
        foreach (var (field, glow) in glowingBoard.Index()) glow.Visible = glowing.Contains(field);
    }

    /// <summary>The roosters quarrel, and the new one flies back to his perch. The gaze of those who see him flashes.</summary>
    protected override void Refuse((int Piece, int Place) move)
    {
        PlayNewSound("roosters.quarrel");
        Act(move with { Place = Tray });
        int[] gazes = quarrel = [.. Gazes(move.Piece, move.Place)];
        Glow(gazes);
        After(QuarrelSeconds, () =>
        {
            if (quarrel != gazes) return;       // another quarrel has begun, or the player has moved on
            quarrel = [];
            Glow([]);
        });
    }

    /// <summary>The state is the field of each rooster, row by row.</summary>
    sealed class Fields : Rules<Numbers, (int Rooster, int Field)>
    {
        public const int Side = 8, Count = Side * Side;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Side)]);

        public override IEnumerable<(int Rooster, int Field)> Moves(Numbers state) =>
            from rooster in Enumerable.Range(0, Side)
            let others = state.With((rooster, Tray))
            from field in Enumerable.Range(Tray, Count + 1)
            where field == Tray || !others.Any(other => other != Tray && See(field, other))
            select (rooster, field);

        public override Numbers Apply(Numbers state, (int Rooster, int Field) move) => state.With(move);

        public override bool Solved(Numbers state) => !state.Contains(Tray);

        public static bool See(int one, int other)
        {
            int across = Math.Abs(one % Side - other % Side), down = Math.Abs(one / Side - other / Side);
            return across == 0 || down == 0 || across == down;
        }

        /// <summary>The fields from one rooster up to another whom he sees. The other's own field isn't among them.</summary>
        public static IEnumerable<int> Gaze(int from, int to)
        {
            int step = Math.Sign(to / Side - from / Side) * Side + Math.Sign(to % Side - from % Side);
            for (int field = from; field != to; field += step) yield return field;
        }
    }
}
