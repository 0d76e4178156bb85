using System.Numerics;

/// <summary>A knight on a small board puts out the light of each field that it lands on. It is won when all are dark.</summary>
sealed class KnightGame : PuzzleGame<KnightGame.Ride, int>
{
    const double HopSeconds = .2;
    const float HopHeight = 56;

    readonly SceneObject knight;
    readonly SceneObject[] lights, markers;
    readonly ClickButton[] fields;

    /// <param name="markers">They lie on the fields that it can reach.</param>
    /// <param name="start">The field it stands on at first. Its light burns, too.</param>
    /// <param name="tour">A way that puts out all.</param>
    public KnightGame(RoomPart part, SceneObject knight, SceneObject[] lights, ClickButton[] fields, SceneObject[] markers, ClickButton reset, int start, int[] tour)
        : base(part, new Riding(start, lights.Length))
    {
        (this.knight, this.lights, this.fields, this.markers) = (knight, lights, fields, markers);
        (Solution, Pace, WinAfter, ResetButton) = (tour, .3, .5, reset);
        for (int i = 0; i < fields.Length; i++)
        {
            int field = i;
            fields[i].clickSnd = "none";
            fields[i].onDown += () => Act(field);
        }
        Offer([]);
        Wire();
    }

    /// <param name="Field">Where the knight stands.</param>
    /// <param name="Lit">A bit for each light that burns.</param>
    public readonly record struct Ride(int Field, int Lit);

    protected override Gesture GestureOf(int field) => fields[field];

    protected override void Sound(int field) { } // heard when it lands

    protected override void Begin() => Draw(Now);

    protected override void Draw(Ride ride)
    {
        knight.Position = lights[ride.Field].Home;
        for (int i = 0; i < lights.Length; i++) lights[i].Active = (ride.Lit >> i & 1) == 1;
        Offer(ride.Lit == 0 ? [] : Rules.Moves(ride));
    }

    protected override void Show(Ride before, int field, Ride after, Action end)
    {
        Offer([]);
        var to = lights[field].Home;
        Tween.Start(knight, HopSeconds, () =>
        {
            var from = knight.Position;
            return t => knight.Position = Vector2.Lerp(from, to, t) - new Vector2(0, HopHeight * 4 * t * (1 - t));
        }).Then(() =>
        {
            AudioManager.Main.PlayNewSound("piece.put", false, null);
            Draw(after);
            end();
        });
    }

    void Offer(IEnumerable<int> offered)
    {
        int[] reached = [.. offered];
        for (int i = 0; i < fields.Length; i++) fields[i].Active = reached.Contains(i);
        for (int i = 0; i < markers.Length; i++)
        {
            markers[i].Active = i < reached.Length;
            if (markers[i].Active) markers[i].Position = lights[reached[i]].Home;
        }
    }

    sealed class Riding(int start, int fields) : IRules<Ride, int>
    {
        readonly int size = (int)Math.Sqrt(fields);

        public Ride Start { get; } = new(start, (1 << fields) - 1);

        /// <summary>Two fields one way and one the other, also onto dark ones.</summary>
        public IEnumerable<int> Moves(Ride ride) =>
            Enumerable.Range(0, fields).Where(to => Math.Abs(to % size - ride.Field % size) * Math.Abs(to / size - ride.Field / size) == 2);

        public Ride Apply(Ride ride, int to) => new(to, ride.Lit & ~(1 << to));

        public bool Solved(Ride ride) => ride.Lit == 0;
    }
}
