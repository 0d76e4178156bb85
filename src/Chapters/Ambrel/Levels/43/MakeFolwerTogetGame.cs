/// <summary>Sixteen flowers come one by one, in random order. Each belongs in the pot that shows its own kind, whatever the colour.
/// After a wrong pot, all of them start over.</summary>
sealed class MakeFolwerTogetGame : PuzzleGame<Numbers, int>
{
    const double FlySeconds = .6, SettleSeconds = .3, SneezeSeconds = .5;

    readonly Flowers flowers;

    ClickButton[] btnArr; SceneObject[] itemArr, fristTarArr; SceneObject middle;

    public MakeFolwerTogetGame(RoomPart part) : this(part, new Flowers()) { }

    MakeFolwerTogetGame(RoomPart part, Flowers flowers) : base(part, flowers) => this.flowers = flowers;

    protected override void Init()
    {
        Pace = .1;      // a skip has up to sixteen flowers to show
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int pot) => btnArr[pot];

    protected override void Sound(int pot) => PlayNewSound("tin.flower");

    /// <summary>Shows the flowers that are in their pots, and the next one.</summary>
    protected override void Draw(Numbers state)
    {
        foreach (var (i, flower) in flowers.OrderIn(state).Index())
        {
            bool isNext = i == Flowers.HomeIn(state);
            itemArr[flower].Visible = i < Flowers.HomeIn(state) || isNext && IsOn;
            itemArr[flower].Position = isNext ? middle.Position : itemArr[flower].Home;
        }
    }

    protected override void Show(Numbers before, int pot, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        var flower = itemArr[flowers.NextIn(before)];
        flower.Visible = true;      // a skip has hidden it
        await routine.End(flower.MoveTo(fristTarArr[pot].Position, FlySeconds));
        if (Flowers.HomeIn(after) > 0) await routine.End(flower.MoveTo(flower.Home, SettleSeconds));
        else
        {
            PlayNewSound("sneeze");
            btnArr[pot].Shake();
            foreach (int one in flowers.OrderIn(before).Take(Flowers.HomeIn(before) + 1))
                itemArr[one].MoveTo(itemArr[one].Position with { Y = -30 }, SneezeSeconds);
            await routine.Seconds(SneezeSeconds);
        }
        Draw(after);
        end();
    });

    /// <summary>How often the player has started over, and how many flowers are in their pots.</summary>
    sealed class Flowers : Rules<Numbers, int>
    {
        const int Blossoms = 16, PerPot = 4;

        readonly List<int[]> orders = [];

        public override Numbers Start { get; } = new(0, 0);

        public static int HomeIn(Numbers state) => state[1];

        public int[] OrderIn(Numbers state)
        {
            while (orders.Count <= state[0]) orders.Add(QVTool.Random.sort([.. Enumerable.Range(0, Blossoms)]));
            return orders[state[0]];
        }

        public int NextIn(Numbers state) => OrderIn(state)[HomeIn(state)];

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Blossoms / PerPot);

        public override Numbers Apply(Numbers state, int pot) => NextIn(state) / PerPot == pot ? new(state[0], HomeIn(state) + 1) : new(state[0] + 1, 0);

        public override bool Solved(Numbers state) => HomeIn(state) == Blossoms;

        public override List<int>? SolutionFrom(Numbers from) => [.. OrderIn(from).Skip(HomeIn(from)).Select(flower => flower / PerPot)];
    }
}
