/// <summary>A picture in nine pieces, three in a row. Neighbours change places.</summary>
/// <param name="start">The place of each piece at first.</param>
sealed class AcaciaPuzzleGame(RoomPart part, int[] start) : SwappingGame(part, new Pieces(start))
{
    ClickButton[] btns;

    protected override void Init() => Swap(btns, "piece.put");

    sealed class Pieces(int[] start) : Slots(start, [.. Enumerable.Range(0, start.Length)]), IRules<Numbers, (int One, int Other)>
    {
        const int Size = 3;

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(move => Distance(state[move.One], state[move.Other]) == 1);

        static int Distance(int one, int other) => Math.Abs(one % Size - other % Size) + Math.Abs(one / Size - other / Size);

        /// <summary>One after the other walks home, first along its row and then up: so it passes none that is there.</summary>
        public new List<(int One, int Other)> Way(Numbers from)
        {
            var way = new List<(int, int)>();
            for (int piece = 0; piece < from.Count; piece++)
            {
                while (from[piece] != piece)
                {
                    int aside = Math.Sign(piece % Size - from[piece] % Size);
                    int other = from.IndexOf(from[piece] + (aside != 0 ? aside : -Size));
                    var move = (Math.Min(piece, other), Math.Max(piece, other));
                    way.Add(move);
                    from = Apply(from, move);
                }
            }
            return way;
        }
    }
}
