using System.Numerics;

/// <summary>Twelve things on four shelves. The player can swap two on the same shelf.
/// The lift carries the first thing of each shelf down to the next, and the lowest one to the top.</summary>
sealed class ClickExchangeGame_icon(RoomPart part) : SwappingGame(part, new Shelves(Ambrel_26_3_0.cells))
{
    const double LiftSeconds = .5;
    static readonly (int One, int Other) lift = (-1, -1);

    ClickButton rotBtn; ClickButton[] clickBtn;

    protected override void Init()
    {
        Solution = [(0, 4), (8, 11), lift, lift, (1, 10), lift, (0, 3), (2, 8), (5, 9), lift, (3, 6), lift];
        Swap(clickBtn, "piece.put").Choice.Misfit = Misfit.EndsChoice;
        rotBtn.clickSnd = "none";
        rotBtn.onDown += () =>
        {
            if (IsOpen) Draw(Now); // cancels the player's choice
            Act(lift);
        };
    }

    Vector2 PlaceOf(int cell) => clickBtn[Rules.Start.IndexOf(cell)].Home;

    protected override Gesture GestureOf((int One, int Other) move) => move == lift ? rotBtn : base.GestureOf(move);

    protected override void Sound((int One, int Other) move)
    {
        if (move == lift) PlayNewSound("morlo_kadayisheng");
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (move != lift)
        {
            base.Show(before, move, after, end);
            return;
        }
        foreach (var (thing, cell) in after.Index())
        {
            if (cell == before[thing]) continue;
            var (from, to) = (PlaceOf(before[thing]), PlaceOf(cell));
            Tween.Start(clickBtn[thing], LiftSeconds, () => t =>
            {
                if (cell > 0) clickBtn[thing].Position = Vector2.Lerp(from, to, t);
                else (clickBtn[thing].Position, clickBtn[thing].Scale) = (t < .5f ? from : to, new(MathF.Abs(1 - 2 * t))); // to the top, behind the shelves
            });
        }
        Tween.Start(rotBtn, LiftSeconds, () => t => rotBtn.Rotation = 90 * t).Then(() =>
        {
            rotBtn.Rotation = 0;
            Draw(after);
            end();
        });
    }

    sealed class Shelves(int[] start) : Slots(start, goal: [.. Enumerable.Range(0, start.Length)])
    {
        const int OnShelf = 3;
        static readonly int[] kinds = [0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3];

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            base.Moves(state).Where(move => state[move.One] / OnShelf == state[move.Other] / OnShelf).Append(lift);

        public override Numbers Apply(Numbers state, (int One, int Other) move) =>
            move == lift ? new([.. state.Select(cell => cell % OnShelf == 0 ? (cell + OnShelf) % state.Count : cell)]) : base.Apply(state, move);

        public override bool Solved(Numbers state) => state.Index().All(thing => thing.Item / OnShelf == kinds[thing.Index]);
        public override Numbers Alike(Numbers state) => state.Alike(kinds);
    }
}
