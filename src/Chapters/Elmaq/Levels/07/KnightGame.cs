using System.Numerics;

/// <summary>A knight on a small board puts out the light of each field that it lands on. The game is won when all fields are dark.</summary>
/// <param name="start">The knight's first field. Its light burns, too.</param>
/// <param name="tour">The fields of a solution, in order.</param>
sealed class KnightGame(RoomPart part, int start, int[] tour) : PuzzleGame<KnightGame.Ride, int>(part)
{
    const double HopSeconds = .2;
    const float HopHeight = 56;

    SceneObject tranMa;                 // the knight
    SceneObject[] butEnterLight;    // the lights
    SceneObject[] butClickLight;    // the marks on fields within reach
    ClickButton[] butClickMoves;    // the fields

    protected override void Init()
    {
        Rules = new Riding(start, butEnterLight.Length);
        (Solution, Pace, WinAfter) = (tour, .3, .5);
        butClickMoves.WhenPressed(Act);
    }

    /// <param name="Field">The knight's field.</param>
    /// <param name="Lit">One bit for each light that burns.</param>
    public readonly record struct Ride(int Field, int Lit);

    protected override Gesture GestureOf(int field) => butClickMoves[field];

    protected override void Sound(int field) { } // the sound plays when the knight lands

    protected override void Draw(Ride ride)
    {
        tranMa.Position = butEnterLight[ride.Field].Home;
        for (int i = 0; i < butEnterLight.Length; i++) butEnterLight[i].Visible = (ride.Lit >> i & 1) == 1;
        Offer(IsOn && ride.Lit != 0 ? Rules.Moves(ride) : []);
    }

    protected override void Show(Ride before, int field, Ride after, Action end)
    {
        Offer([]);
        tranMa.LeapTo(butEnterLight[field].Home, HopSeconds, HopHeight).Then(() =>
        {
            PlayNewSound("piece.put");
            Draw(after);
            end();
        });
    }

    void Offer(IEnumerable<int> offered)
    {
        int[] reached = [.. offered];
        for (int i = 0; i < butClickMoves.Length; i++) butClickMoves[i].Visible = reached.Contains(i);
        for (int i = 0; i < butClickLight.Length; i++)
        {
            butClickLight[i].Visible = i < reached.Length;
            if (butClickLight[i].Visible) butClickLight[i].Position = butEnterLight[reached[i]].Home;
        }
    }

    sealed class Riding(int start, int fields) : Rules<Ride, int>
    {
        readonly int size = (int)Math.Sqrt(fields);

        public override Ride Start { get; } = new(start, (1 << fields) - 1);

        /// <summary>Two fields in one direction and one in the other. The knight may also land on dark fields.</summary>
        public override IEnumerable<int> Moves(Ride ride) =>
            Enumerable.Range(0, fields).Where(to => Math.Abs(to % size - ride.Field % size) * Math.Abs(to / size - ride.Field / size) == 2);

        public override Ride Apply(Ride ride, int to) => new(to, ride.Lit & ~(1 << to));

        public override bool Solved(Ride ride) => ride.Lit == 0;
    }
}
