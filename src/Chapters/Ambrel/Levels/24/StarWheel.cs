using System.Numerics;

/// <summary>Thirteen stars in hollows. Two buttons turn the outer ring, three push the five stars of a line on by one, each from one end only: what leaves at the other comes in again. The round ones belong outside, the pointed ones inside.</summary>
/// <remarks>Place 0 is the middle, 1 to 6 the inner ring, 7 to 12 the outer one behind it. Each star begins at the place of its own number.</remarks>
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

    ClickButton[] moveBtn; SceneObject[] stars, lit;        // the edges of the hollows in which the right kind lies
    Vector2[] places = [];

    protected override void Init()
    {
        HasWinSound = false;        // the gears of the dome are heard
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
            lit[state[i]].Active = kinds[i] == kinds[Array.IndexOf(goal, state[i])];
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        bool isRing = move < turns.Length;
        int[] moved = [.. Enumerable.Range(0, stars.Length).Where(i => before[i] != after[i])];
        foreach (int i in moved) lit[before[i]].Active = false;
        Tween.Start(moveBtn[move], MoveSeconds, () => t =>
        {
            foreach (int i in moved)
            {
                Vector2 from = places[before[i]], to = places[after[i]];
                if (isRing) stars[i].Position = from.Turned(move == 0 ? 60 * t : -60 * t, places[0]);
                else if (before[i] == tables[move][^1]) // it leaves at the end of the line and comes in again at its beginning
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
