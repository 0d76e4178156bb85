using System.Numerics;

/// <summary>Thirteen stars in hollows. Two buttons turn the outer ring, one each way.
/// Three buttons push the five stars of a line on by one, and the star that leaves at the end comes in again at the start.
/// The round stars belong outside, the pointed ones inside.</summary>
/// <remarks>Place 0 is the middle, 1 to 6 the inner ring, and 7 to 12 the outer ring. Each star starts at the place of its own number.</remarks>
sealed class StarWheel(RoomPart part) : PuzzleGame<Numbers, int>(part, new Turntables([.. Enumerable.Range(0, 13)], goal, tables, kinds))
{
    const double MoveSeconds = .4;

    static readonly int[] kinds = [0, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2];
    static readonly int[] goal = [0, 7, 8, 9, 10, 11, 12, 1, 2, 3, 4, 5, 6];
    static readonly int[][] tables =
    [
        [7, 8, 9, 10, 11, 12], [12, 11, 10, 9, 8, 7],
        [7, 1, 0, 4, 10], [9, 3, 0, 6, 12], [11, 5, 0, 2, 8],
    ];
    static readonly string[] turns = ["morlo_chilun1", "morlo_chilun2"];

    ClickButton[] moveBtn; SceneObject[] stars;
    Vector2[] places = [];

    protected override void Init()
    {
        HasWinSound = false;        // the gears of the dome make their own sound
        Solution = [2, 0, 2, 0, 3, 4, 2, 2, 4];
        places = [.. stars.Select(star => star.Position)];
        moveBtn.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int move) => moveBtn[move];

    protected override void Sound(int move) => PlayNewSound(move < turns.Length ? turns[move] : "morlo_kadayisheng");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, star) in stars.Index())
        {
            star.StopTweens();
            (star.Position, star.Alpha) = (places[state[i]], 1);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        bool isRing = move < turns.Length;
        int[] moved = [.. Enumerable.Range(0, stars.Length).Where(i => before[i] != after[i])];
        Tween.Start(moveBtn[move], MoveSeconds, () => t =>
        {
            foreach (int i in moved)
            {
                Vector2 from = places[before[i]], to = places[after[i]];
                if (isRing) stars[i].Position = from.Turned(move == 0 ? 60 * t : -60 * t, places[0]);
                else if (before[i] == tables[move][^1]) // leaves at the end of the line and comes in again at the start
                    (stars[i].Position, stars[i].Alpha) = (t < .5f ? from : to, Math.Abs(1 - 2 * t));
                else stars[i].Position = Vector2.Lerp(from, to, t);
            }
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
