using System.Numerics;

/// <summary>Pipes between the two mouths of a boiler. The game is won when warm water can run through all of them and back, whichever way.</summary>
/// <param name="shapes">The shape of each pipe: 0 horizontal, 1 vertical, 2 up and right, 3 right and down, 4 down and left, 5 left and up.</param>
/// <param name="start">The cell of each pipe at first, in rows of six. The last ones are free places.</param>
/// <param name="goal">The cell of each pipe in one solution. Others count as well.</param>
sealed class WaterPipeGame(RoomPart part, int[] shapes, int[] start, int[] goal) : SwappingGame(part, new Pipes(shapes, start, goal))
{
    static readonly int[] allFixedPipe = [9, 10, 11, 15];

    ClickButton[] waterPipes; Anim[] showLight;
    SceneObject[] warm;         // the water in each pipe; it runs only once the pipes are right

    protected override void Init()
    {
        var cells = new GameBoard(waterPipes[0], Pipes.Columns, Pipes.Rows);
        Swap(Loose(waterPipes), "wisk_29_shuiguan", Loose(showLight), free: start.Length - shapes.Length).Reach = cells.CellSize * .7f;
        foreach (int pipe in allFixedPipe)
        {
            waterPipes[pipe].clickSnd = "iron.knock";
            waterPipes[pipe].onDown += () =>
            {
                Unchoose();
                waterPipes[pipe].Shake();
            };
        }
    }

    protected override void Look(Numbers state)
    {
        bool runs = Rules.Solved(state);
        foreach (var water in warm) water.Visible = runs;
    }

    static T[] Loose<T>(T[] pipes) => [.. pipes.Where((_, pipe) => !allFixedPipe.Contains(pipe))];

    /// <summary>The slots are the places where the loose pipes lie at first.</summary>
    sealed class Pipes(int[] shapes, int[] start, int[] goal) : Slots(Places(start, start), Places(start, goal))
    {
        public const int Columns = 6, Rows = 4;

        static readonly Vector2[] sides = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];       // clockwise from above
        static readonly (int, int)[] openings = [(1, 3), (0, 2), (0, 1), (1, 2), (2, 3), (3, 0)];
        static readonly Vector2 tap = new(0, 1), back = new(-1, 2);

        readonly int[] loose = Loose([.. start.Select((_, pipe) => pipe)]);

        static int[] Places(int[] start, int[] cells) => [.. Loose(cells).Select(cell => Array.IndexOf(Loose(start), cell))];

        /// <summary>Follows the water from the boiler until a pipe doesn't connect.</summary>
        public override bool Solved(Numbers state)
        {
            var pipes = new Dictionary<int, int>();
            foreach (int pipe in allFixedPipe) pipes[start[pipe]] = pipe;
            foreach (var (i, pipe) in loose.Index()) pipes[start[loose[state[i]]]] = pipe;

            int passed = 0;
            var (cell, side) = (tap, 1);
            while (PipeAt(cell) is { } pipe)
            {
                var (one, other) = openings[shapes[pipe]];
                int entry = (side + 2) % 4;
                if (entry != one && entry != other) break;
                side = entry == one ? other : one;
                passed++;
                cell += sides[side];
            }
            return cell == back && passed == shapes.Length;

            int? PipeAt(Vector2 at)
            {
                if (at is not { X: >= 0 and < Columns, Y: >= 0 and < Rows }) return null;
                return pipes.TryGetValue((int)(at.Y * Columns + at.X), out int pipe) && pipe < shapes.Length ? pipe : null; // the last ones are free places
            }
        }
    }
}
