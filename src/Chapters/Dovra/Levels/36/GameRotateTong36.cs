using System.Numerics;

/// <summary>Capsules in glass tubes on a disc: four columns of two tubes each. Four arrows shift a row of tubes.
/// Two more rotate the disc by half a turn, and the capsules fall. All helmets must end up in the marked tube.</summary>
sealed class GameRotateTong36 : PuzzleGame<Numbers, int>
{
    const int TurnRight = 0, TurnLeft = 1, UpperRight = 2, UpperLeft = 3, LowerRight = 4, LowerLeft = 5;     // moves
    const float ColumnWidth = 108;
    const float First = 36;     // from the middle of the disc to the first capsule
    const float Step = 62;      // from each capsule to the next
    const float TubeMiddle = First + Step;
    const double TurnSeconds = 1, ShiftSeconds = .3, FallSeconds = .4;

    ClickButton butRotateR, butRotateL, butMoveUR, butMoveUL, butMoveDR, butMoveDL;
    SceneObject disc;
    SceneObject[] tubes, balls;     // the last tube has the helmet sign, and the first balls are the helmets

    public GameRotateTong36(RoomPart part, int[] firstCells) : base(part, new Drum(firstCells)) => WinAfter = .6;

    ClickButton[] Buttons => [butRotateR, butRotateL, butMoveUR, butMoveUL, butMoveDR, butMoveDL];

    protected override void Init() => Buttons.WhenPressed(Act);

    protected override Gesture GestureOf(int move) => Buttons[move];

    protected override void Sound(int move) => PlayNewSound(move <= TurnLeft ? "yek36_XuanZhuan" : "yek_ChiLunDianJi");

    protected override void Draw(Numbers state)
    {
        disc.StopTweens();
        disc.Rotation = 0;
        Place(state, 0);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var moved = Drum.Carry(before, move);       // the state before the capsules fall
        bool isTurn = move <= TurnLeft;
        float angle = move == TurnRight ? 180 : -180;
        Tween.Start(disc, isTurn ? TurnSeconds : ShiftSeconds, () => t =>
        {
            if (isTurn) Place(before, disc.Rotation = angle * t);
            else Each(i => Vector2.Lerp(PlaceOf(before, i), PlaceOf(moved, i), t));
        }).Then(() =>
        {
            disc.Rotation = 0;
            Place(moved, 0);
            if (moved.Equals(after))
            {
                end();
                return;
            }
            Tween.Start(disc, FallSeconds, () => t => Each(i => Vector2.Lerp(PlaceOf(moved, i), PlaceOf(after, i), t * t))).Then(() =>
            {
                PlayNewSound("ball.drop");
                Draw(after);
                end();
            });
        });
    }

    /// <summary>Draws everything on the disc at an angle. The capsules stay upright.</summary>
    void Place(Numbers state, float angle)
    {
        Each(i => PlaceOf(state, i).Turned(angle, disc.Home));
        foreach (var tube in tubes) tube.Rotation = angle;
    }

    void Each(Func<int, Vector2> placeOf)
    {
        for (int i = 0; i < tubes.Length; i++) tubes[i].Position = placeOf(i);
        for (int i = 0; i < balls.Length; i++) balls[i].Position = placeOf(tubes.Length + i);
    }

    Vector2 PlaceOf(Numbers state, int piece)
    {
        int place = piece < Drum.Tubes ? state[piece] : state[piece] / Drum.Slots;
        float far = piece < Drum.Tubes ? TubeMiddle : First + Step * (state[piece] % Drum.Slots);
        return disc.Home + new Vector2((place % Drum.Columns - (Drum.Columns - 1) / 2f) * ColumnWidth, place < Drum.Columns ? far : -far);
    }

    /// <summary>A state holds the place of each tube, lower row first, then the cell of each capsule.
    /// The first cell of a tube is the one nearest to the middle of the disc.</summary>
    sealed class Drum(int[] firstCells) : Rules<Numbers, int>
    {
        public const int Columns = 4, Slots = 3, Tubes = 2 * Columns;
        const int Target = Tubes - 1;

        readonly int[] kinds = [.. Enumerable.Range(0, Tubes).Select(tube => tube == Target ? 0 : 1), .. firstCells.Select((_, ball) => ball < Slots ? 2 : 3)];

        public override Numbers Start { get; } = new([.. Enumerable.Range(0, Tubes), .. firstCells]);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, LowerLeft + 1);

        public override Numbers Apply(Numbers state, int move) => Fall(Carry(state, move));

        public override bool Solved(Numbers state) => Enumerable.Range(Tubes, Slots).All(helmet => state[helmet] / Slots == state[Target]);

        public override Numbers Alike(Numbers state) => state.Alike(kinds);

        /// <summary>Moves the tubes with their capsules.</summary>
        public static Numbers Carry(Numbers state, int move) =>
            new([.. state.Select((at, piece) => piece < Tubes ? Next(at, move) : Next(at / Slots, move) * Slots + at % Slots)]);

        static int Next(int place, int move) => move switch
        {
            TurnRight or TurnLeft => Tubes - 1 - place,
            _ when place >= Columns != move is UpperRight or UpperLeft => place,
            _ => place / Columns * Columns + (place + (move is UpperRight or LowerRight ? 1 : Columns - 1)) % Columns,
        };

        /// <summary>Lets the capsules in each column fall, from the far end of the lower tube upwards.</summary>
        static Numbers Fall(Numbers state)
        {
            int[] fallen = [.. state];
            for (int column = 0; column < Columns; column++)
            {
                int height = 0;
                var balls = Enumerable.Range(Tubes, state.Count - Tubes).Where(ball => state[ball] / Slots % Columns == column);
                foreach (int ball in balls.OrderBy(ball => HeightOf(state[ball])))
                {
                    fallen[ball] = height < Slots ? column * Slots + Slots - 1 - height : (column + Columns) * Slots + height - Slots;
                    height++;
                }
            }
            return new(fallen);
        }

        static int HeightOf(int cell) => cell / Slots < Columns ? Slots - 1 - cell % Slots : Slots + cell % Slots;
    }
}
