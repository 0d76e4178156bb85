using System.Numerics;

/// <summary>Eight birds on a wheel, and four perches beside it. A bird can hop to a free perch, and each wants to sit by its favourite food.</summary>
sealed class TurnBirdLevel : SlidingGame
{
    const int Perches = 8;
    const float Radius = 215, Aside = 165;

    ClickButton[] itemArr; ClickButton board; SceneObject[] dotArr;

    static readonly int[] missing = [2, 6];     // the drawing shows the places where these two are missing

    // The perches beside the wheel are next to its places 1, 2, 5 and 6.
    public TurnBirdLevel(RoomPart part) : base(part, new Sites([[0, 1, 2, 3, 4, 5, 6, 7, 0], [1, 8], [2, 9], [5, 10], [6, 11]], start: [3, 1, 4, 2, 6, 5, 7, 0], goal: [0, 1, 2, 3, 4, 5, 6, 7])) { }

    protected override void Init()
    {
        Deal(Astray);
        Slide(itemArr, [.. Enumerable.Range(0, Perches).Select(OnWheel), .. new[] { 1, 2, 5, 6 }.Select(Beside)], sizes: [48], "bird23.hops", board, dotArr);
    }

    /// <summary>Starts from the finished wheel: some birds step aside, others move up, and all come back to the wheel. These moves backwards are the solution, because a search would take too long.</summary>
    Numbers Astray()
    {
        while (true)
        {
            Numbers now = new([.. Enumerable.Range(0, Perches)]);
            List<(int Bird, int Perch)> home = [];
            List<Numbers> way = [now]; // each state only once, because a player who skips the game watches the whole solution
            for (int i = 0; i < 4; i++) Go((_, to) => to >= Perches);
            for (int i = 0; i < 3; i++) Go((from, to) => from < Perches && to < Perches);
            while (now.Any(perch => perch >= Perches))
                if (!Go((from, to) => from >= Perches && to < Perches)) Go((from, _) => from < Perches);
            if (!now.Shares(Rules.Start, missing)) continue;
            Solution = home;
            return now;

            bool Go(Func<int, int, bool> may)
            {
                (int Bird, int Perch)[] moves = [.. Rules.Moves(now).Where(move => may(now[move.Piece], move.Site))];
                if (moves.Length == 0) return false;
                var move = moves[QVTool.Random.Range(0, moves.Length)];
                home.Insert(0, (move.Bird, now[move.Bird]));
                now = Rules.Apply(now, move);
                if (way.IndexOf(now) is >= 0 and var before)
                {
                    home.RemoveRange(0, home.Count - before);
                    way.RemoveRange(before, way.Count - before);
                }
                way.Add(now);
                return true;
            }
        }
    }

    static Vector2 OnWheel(int perch) => new Vector2(0, -Radius).Turned((perch + .5f) * 360 / Perches);

    static Vector2 Beside(int perch) => OnWheel(perch) + new Vector2(perch < Perches / 2 ? Aside : -Aside, 0);
}
