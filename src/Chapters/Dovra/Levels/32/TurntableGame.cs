/// <summary>Seven overlapping records, with a peg wherever their rims meet. A tap turns a record by one peg, and everything on it comes along.
/// All stars belong on the golden rings.</summary>
/// <param name="stars">The pegs of the stars at the start. All other pegs hold notes.</param>
/// <param name="golden">The pegs with a golden ring.</param>
sealed class TurntableGame(RoomPart part, int[] stars, int[] golden) : TurningGame(part, new TurntableGame.Records(stars, golden))
{
    ClickButton[] baseButtons; SceneObject[] btnObjItem, allTurntableItem, pegs, shines;

    protected override void Init()
    {
        Turn(baseButtons, allTurntableItem, pegs.Select(peg => peg.Position), "wisk_game32", seconds: .4, discs: btnObjItem);
    }

    /// <summary>The golden rings shine once there is a star on each of them.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var ring in shines) ring.Visible = Rules.Solved(state);
    }

    public sealed class Records(int[] stars, int[] golden)
        : Turntables(StarsFirst(stars), StarsFirst(golden), records, StarsFirst(stars, peg => 0, peg => 1))
    {
        const int Pegs = 24;

        // The pegs of each record: the outer ones clockwise, then the one in the middle.
        static readonly int[][] records =
        [
            [0, 1, 2, 3, 4, 5], [6, 7, 8, 9, 2, 1], [8, 10, 11, 12, 13, 9], [13, 12, 14, 15, 16, 17],
            [18, 17, 16, 19, 20, 21], [4, 3, 18, 21, 22, 23], [2, 9, 13, 17, 18, 3],
        ];

        /// <summary>The shortest solution, at most 18 turns.
        /// There are too many boards for the usual search, so this one only tracks the stars, with one bit for each peg.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            int home = Bits(golden), start = Bits(from.Take(stars.Length));
            var turns = new Dictionary<int, (int Record, int After)> { [home] = default }; // the next turn on the way to the solution
            var next = new Queue<int>([home]);
            while (!turns.ContainsKey(start) && next.TryDequeue(out int after))
                for (int record = 0; record < records.Length; record++)
                {
                    int before = TurnedBack(after, records[record]);
                    if (turns.TryAdd(before, (record, after))) next.Enqueue(before);
                }

            List<int> way = [];
            for (int now = start; now != home; now = turns[now].After) way.Add(turns[now].Record);
            return way;
        }

        static int Bits(IEnumerable<int> pegs) => pegs.Sum(peg => 1 << peg);

        static int TurnedBack(int stars, int[] record)
        {
            int turned = stars;
            for (int i = 0, last = record[^1]; i < record.Length; last = record[i++])
                turned = turned & ~(1 << last) | (stars >> record[i] & 1) << last;
            return turned;
        }

        public static int[] StarsFirst(int[] stars) => StarsFirst(stars, peg => peg, peg => peg);

        static int[] StarsFirst(int[] stars, Func<int, int> star, Func<int, int> note) =>
            [.. stars.Select(star), .. Enumerable.Range(0, Pegs).Except(stars).Select(note)];
    }
}
