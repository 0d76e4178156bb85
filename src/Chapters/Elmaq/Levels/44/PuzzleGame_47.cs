using System.Numerics;

/// <summary>Two garden paths on painted belts, in windows one below the other. A belt is pulled sideways, and comes round again; where a path leaves a window, it must go on in the next.</summary>
/// <param name="ups">By which gaps each piece of garden is entered from above: 1 left, 2 in the middle, 3 right, 13 left and right.</param>
/// <param name="downs">And by which it is left below.</param>
/// <param name="ends">How each path comes from the frame, and how it goes on there.</param>
/// <param name="start">The piece in each window at first.</param>
sealed class PuzzleGame_47(RoomPart part, int[] ups, int[] downs, int[][] ends, int[] start) : PuzzleGame<Numbers, (int Belt, int By)>(part, new PuzzleGame_47.Belts(ups, downs, ends, start))
{
    const float PieceWidth = 180;
    const double RollSeconds = .3;
    const float Tapped = .04f; // a finger that pulled it by less only tapped it

    ClickButton[] btns; SceneObject[] cubeObj, joined;

    readonly float[] rolled = new float[start.Length]; // by so many pieces

    protected override void Init()
    {
        foreach (var (i, window) in btns.Index())
        {
            float finger = 0, before = 0;
            bool isHeld = false;
            window.clickSnd = "none";
            window.onDown += () =>
            {
                if (!(isHeld = IsOpen)) return;
                cubeObj[i].StopTweens();
                (finger, before) = (window.FingerPlace.X, rolled[i]);
                window.WhenLetGo(() =>
                {
                    isHeld = false;
                    LetGo(i, MathF.Abs(rolled[i] - before) < Tapped);
                });
            };
            window.onDrag += _ =>
            {
                if (!isHeld || !IsOpen) return;
                int passed = (int)MathF.Round(rolled[i]);
                Place(i, before + (finger - window.FingerPlace.X) / PieceWidth);
                if (passed != (int)MathF.Round(rolled[i])) PlayNewSound("sarn_chilun0");
            };
        }
    }

    /// <summary>It settles on the nearest piece; a tap brings the next one.</summary>
    void LetGo(int belt, bool isTap)
    {
        if (!IsOpen) return;
        int by = Belts.Round((int)MathF.Round(rolled[belt]) + (isTap ? 1 : 0) - Now[belt], ups.Length);
        if (by == 0) Roll(belt, Now[belt]);
        else Act((belt, by));
    }

    protected override void Show(Numbers before, (int Belt, int By) move, Numbers after, Action end)
    {
        Roll(move.Belt, after[move.Belt]);
        end(); // the next belt can be pulled at once
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in state.Index())
        {
            cubeObj[i].StopTweens();
            Place(i, piece);
        }
        Light(state);
    }

    protected override Gesture GestureOf((int Belt, int By) move)
    {
        var window = btns[move.Belt];
        int shorter = move.By > ups.Length / 2 ? move.By - ups.Length : move.By;
        return Gesture.To(window, window.Position - new Vector2(shorter * PieceWidth, 0));
    }

    void Roll(int belt, int piece)
    {
        float from = rolled[belt], way = MathF.IEEERemainder(piece - from, ups.Length);
        Tween.Start(cubeObj[belt], RollSeconds, () => t => Place(belt, from + way * t)).Then(() => Light(Now));
    }

    void Place(int belt, float pieces)
    {
        rolled[belt] = pieces;
        cubeObj[belt].Position = cubeObj[belt].Home - new Vector2(QVTool.Math.StandardValue(pieces, 0, ups.Length) * PieceWidth, 0);
    }

    /// <summary>The frames of the windows shine as far as each path has come.</summary>
    void Light(Numbers state)
    {
        foreach (var (i, frame) in joined.Index()) frame.Active = ((Belts)Rules).HasCome(state, i);
    }

    /// <summary>The belts without their picture: the piece in each window.</summary>
    sealed class Belts(int[] ups, int[] downs, int[][] ends, int[] start) : IRules<Numbers, (int Belt, int By)>
    {
        const int Longest = 3; // pieces that one pull of a shown solution brings past

        readonly int inColumn = start.Length / ends.Length;

        public Numbers Start { get; } = new(start);

        public IEnumerable<(int Belt, int By)> Moves(Numbers state) =>
            from belt in Enumerable.Range(0, state.Count) from pieces in Enumerable.Range(1, ups.Length - 1) select (belt, pieces);

        public Numbers Apply(Numbers state, (int Belt, int By) move) => state.With((move.Belt, Round(state[move.Belt] + move.By, ups.Length)));

        public bool Solved(Numbers state) => Enumerable.Range(1, ends.Length).All(column => HasCome(state, column * inColumn - 1));

        /// <summary>The path is joined from its beginning to the end of this window, and in the last one to its end.</summary>
        public bool HasCome(Numbers state, int window)
        {
            int first = window - window % inColumn;
            return IsJoined([.. state.Skip(first).Take(window - first + 1)], ends[first / inColumn]);
        }

        /// <summary>In each column it takes the path that needs the fewest pulls.</summary>
        public List<(int Belt, int By)> Way(Numbers from) =>
            [.. ends.SelectMany((end, column) => Paths(end, []).Select(path => Pulls(from, path, column * inColumn)).MinBy(pulls => pulls.Count)!)];

        List<(int Belt, int By)> Pulls(Numbers from, int[] path, int first)
        {
            var pulls = new List<(int, int)>();
            foreach (var (i, piece) in path.Index())
            {
                int left = Round(piece - from[first + i], ups.Length);
                if (left > ups.Length / 2) left -= ups.Length;
                for (; left != 0; left -= Math.Clamp(left, -Longest, Longest)) pulls.Add((first + i, Round(Math.Clamp(left, -Longest, Longest), ups.Length)));
            }
            return pulls;
        }

        IEnumerable<int[]> Paths(int[] end, int[] begun) => begun.Length == inColumn ? [begun]
            : Enumerable.Range(0, ups.Length).Select(piece => (int[])[.. begun, piece]).Where(path => IsJoined(path, end)).SelectMany(path => Paths(end, path));

        bool IsJoined(int[] path, int[] end)
        {
            int way = end[0];
            foreach (int piece in path)
            {
                if (ups[piece] != way) return false;
                way = downs[piece];
            }
            return path.Length < inColumn || way == end[1];
        }

        public static int Round(int piece, int pieces) => (piece % pieces + pieces) % pieces;
    }
}
