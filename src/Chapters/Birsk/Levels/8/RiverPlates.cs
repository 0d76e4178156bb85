/// <summary>Four round plates, each with a piece of a river. When the player turns one, the plates that its little plan marks turn with it.</summary>
sealed class RiverPlates(RoomPart part) : PuzzleGame<Numbers, (int Plate, int Steps)>(part, new Turns())
{
    const int Places = 6;
    const float Step = 360f / Places;

    ClickButton[] clickBtns;
    Turner[] hands;

    static int[] TurnedBy(int plate) => [.. Enumerable.Range(0, 4).Where(other => Birsk_8.plateTakes[4 * plate + other] == 1)];

    sealed class Turns : Rules<Numbers, (int Plate, int Steps)>
    {
        public override Numbers Start { get; } = new(5, 3, 4, 0);

        public override IEnumerable<(int Plate, int Steps)> Moves(Numbers state) =>
            from plate in Enumerable.Range(0, 4)
            from steps in Enumerable.Range(0, Places)
            select (plate, steps);

        public override Numbers Apply(Numbers state, (int Plate, int Steps) move) =>
            state.With([.. TurnedBy(move.Plate).Select(plate => (plate, (state[plate] + move.Steps) % Places))]);

        public override bool Solved(Numbers state) => state.All(place => place == 0);
        public override IEnumerable<Numbers> Goals => [new(0, 0, 0, 0)];
    }

    protected override void Init()
    {
        HasWinSound = false;        // the chest makes its own sound when it opens
        hands = [.. clickBtns.Select((plate, i) => new Turner(plate, () => IsOpen, Step, () => "plate.turn", to => LetGo(i, to), by => Follow(i, by)))];
    }

    protected override bool IsMoving => base.IsMoving || hands?.Any(hand => hand.IsHeld) == true;
    protected override void Sound((int Plate, int Steps) move) => PlayNewSound("plate.turn");

    protected override Gesture GestureOf((int Plate, int Steps) move) =>
        new(clickBtns[move.Plate], hands[move.Plate].HandTo((Now[move.Plate] + move.Steps) * Step));

    void LetGo(int plate, int to) => Act((plate, (to - Now[plate] + Places) % Places));

    void Follow(int plate, float by)
    {
        foreach (int turned in TurnedBy(plate)) clickBtns[turned].Rotation += by;
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, plate) in clickBtns.Index()) plate.Rotation = state[i] * Step;
    }

    protected override void Show(Numbers before, (int Plate, int Steps) move, Numbers after, Action end)
    {
        const double Seconds = .3;
        foreach (int i in TurnedBy(move.Plate)) clickBtns[i].TurnTo(after[i] * Step, Seconds);
        Clock.instance.After(this, Seconds, end);
    }
}
