using System.Numerics;
using SkiaSharp;

/// <summary>Thread on five rods that slide sideways. The game is won when each column holds as much thread as it needs.</summary>
/// <param name="coils">For each rod, which columns have thread as drawn: 1 or 0 for each column.</param>
/// <param name="target">How much thread each column needs.</param>
sealed class CoilGame(RoomPart part, int[] coils, int[] target) : PuzzleGame<Numbers, CoilGame.Slide>(part, new Coils(coils, target))
{
    const float ColumnWidth = 120;
    const double SlideSeconds = .4, HopSeconds = .14;
    static readonly Vector2 hop = new(0, 14);
    static readonly SKColorF atItsEnd = new(.55f, .5f, .55f);

    BaseButton[] leftBtns, rightBtns; SceneObject[] leftBtnLights, rightBtnLights, coilClasses, showLights;

    /// <summary>Moves one rod by one column, to the right (1) or to the left (-1).</summary>
    internal readonly record struct Slide(int Coil, int By);

    Coils Board => (Coils)Rules;

    protected override void Init()
    {
        WinAfter = Pace = .7;
        for (int i = 0; i < leftBtns.Length; i++)
        {
            int coil = i;
            leftBtns[i].onDown += () => Act(new(coil, -1));
            rightBtns[i].onDown += () => Act(new(coil, 1));
        }
    }

    protected override Gesture GestureOf(Slide move) => ButtonOf(move);

    BaseButton ButtonOf(Slide move) => (move.By < 0 ? leftBtns : rightBtns)[move.Coil];

    protected override void Sound(Slide move) => PlayNewSound("wisk_03_xiaoyouxi");

    protected override void Show(Numbers before, Slide move, Numbers after, Action end)
    {
        var glow = (move.By < 0 ? leftBtnLights : rightBtnLights)[move.Coil];
        glow.Visible = true;
        coilClasses[move.Coil].MoveBy(new(move.By * ColumnWidth, 0), SlideSeconds).Then(() =>
        {
            Draw(after);
            if (showLights.Where((_, column) => Board.Fits(after, column) && !Board.Fits(before, column)).Any()) PlayNewSound("wisk_03_gaoliang");
            end();
        });
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, coil) in coilClasses.Index())
        {
            coil.Position = coil.Home + new Vector2(state[i] * ColumnWidth, 0);
            leftBtnLights[i].Visible = rightBtnLights[i].Visible = false;
            foreach (int by in (int[])[-1, 1]) ButtonOf(new(i, by)).Colour = Board.CanMove(state, new(i, by)) ? new(1, 1, 1) : atItsEnd;
        }
        foreach (var (column, light) in showLights.Index()) light.Visible = Board.Fits(state, column);
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        // The thread hops for joy, one rod after another.
        foreach (var (i, coil) in coilClasses.Index())
            coil.MoveBy(-hop, HopSeconds).Ease(Ease.Out).Delay(i * HopSeconds / 2).Then(() => coil.MoveBy(hop, HopSeconds).Ease(Ease.In));
    }

    /// <summary>The state is how far each rod has moved to the right.</summary>
    sealed class Coils(int[] coils, int[] target) : Rules<Numbers, Slide>
    {
        int Columns => target.Length;

        public override Numbers Start { get; } = new(new int[coils.Length / target.Length]);

        public override IEnumerable<Slide> Moves(Numbers state) =>
            Enumerable.Range(0, state.Count).SelectMany(coil => (Slide[])[new(coil, 1), new(coil, -1)]).Where(move => CanMove(state, move));

        public bool CanMove(Numbers state, Slide move) =>
            state[move.Coil] + move.By is >= 0 and var place && place + Array.LastIndexOf(coils, 1, (move.Coil + 1) * Columns - 1) % Columns < Columns;

        public override Numbers Apply(Numbers state, Slide move) => state.With((move.Coil, state[move.Coil] + move.By));

        /// <summary>True if a column has exactly as much thread as it needs.</summary>
        public bool Fits(Numbers state, int column) =>
            state.Where((place, coil) => column >= place && coils[coil * Columns + column - place] == 1).Count() == target[column];

        public override bool Solved(Numbers state) => Enumerable.Range(0, Columns).All(column => Fits(state, column));
    }
}
