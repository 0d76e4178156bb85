using System.Numerics;

/// <summary>Four passengers in four seats along one gangway. Those next to each other can swap seats.</summary>
sealed class MoveAnimalToSeatGame(RoomPart part) : SwappingGame(part, new Gangway())
{
    const double ClimbSeconds = .5;
    const float LadderX = 366;

    ClickButton[] itemArr; Anim[] lifts, between;

    protected override void Init() => Swap(itemArr, "plush.sits", lifts).Choice.Misfit = Misfit.ChangesNothing;

    /// <summary>Crosses out the passengers who sit between the two.</summary>
    protected override void Explain(int chosen, int other)
    {
        int[] ends = [Gangway.Along(Now[chosen]), Gangway.Along(Now[other])];
        for (int i = ends.Min() + 1; i < ends.Max(); i++) between[i - 1].Flash();
    }

    /// <summary>Passengers climb the ladder between the decks.</summary>
    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (!Gangway.IsLadder(before[move.One], before[move.Other]))
        {
            base.Show(before, move, after, end);
            return;
        }
        PlayNewSound("ladder.climbs");
        foreach (int passenger in (int[])[move.One, move.Other]) Climb(itemArr[passenger], SeatAt(before[passenger]), SeatAt(after[passenger]));
        After(ClimbSeconds, () =>
        {
            PlayNewSound("plush.sits");
            Draw(after);
            end();
        });
    }

    /// <summary>A passenger whom the player has carried to the other deck only sits down.</summary>
    static void Climb(ClickButton passenger, Vector2 old, Vector2 seat)
    {
        bool isThere = Vector2.Distance(passenger.Position, seat) < Vector2.Distance(passenger.Position, old);
        passenger.MoveAlong(isThere ? [seat] : [old with { X = LadderX }, seat with { X = LadderX }, seat], ClimbSeconds);
    }

    /// <summary>Passenger i begins on seat 3 - i.</summary>
    Vector2 SeatAt(int seat) => itemArr[Rules.Start.IndexOf(seat)].Home;

    sealed class Gangway() : Slots([3, 2, 1, 0], goal: [0, 1, 2, 3])
    {
        static readonly int[] seats = [0, 2, 1, 3];         // in their order along the gangway, from the upper deck to the lower one

        /// <summary>How many seats come before this one along the gangway.</summary>
        public static int Along(int seat) => seats.IndexOf(seat);

        public static bool IsLadder(int seat, int next) => (Math.Min(seat, next), Math.Max(seat, next)) == (1, 2);

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            base.Moves(state).Where(move => Math.Abs(Along(state[move.One]) - Along(state[move.Other])) == 1);
    }
}
