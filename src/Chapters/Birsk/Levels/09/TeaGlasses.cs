/// <summary>Glasses in a row. Each press raises the tea in a glass by one line. At the brim, it starts to sink again.</summary>
sealed class TeaGlasses : Lock
{
    const int Brim = 6, ThereAndBack = 2 * Brim;

    readonly ClickButton[] glasses;
    readonly SceneObject[][] lines;

    /// <param name="lines">For each glass, pictures of its tea up to each line, starting from the bottom.
    /// Each shows all of the tea, because separate layers would leave seams.</param>
    public TeaGlasses(RoomPart part, ClickButton[] glasses, SceneObject[][] lines, int[] answer, string clue)
        : base(part, new int[glasses.Length], answer, clue)
    {
        (this.glasses, this.lines) = (glasses, lines);
        foreach (var (i, glass) in glasses.Index())
        {
            glass.clickSnd = "none";
            glass.onDown += () => Press(i);
        }
        Draw();
    }

    static int Height(int presses) => Brim - Math.Abs(Brim - presses % ThereAndBack);

    protected override bool IsRight => Now.Select(Height).SequenceEqual(Answer);

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        glasses.SelectMany((glass, i) => Enumerable.Range(Now[i], ThereAndBack).TakeWhile(presses => Height(presses) != answer[i]).Select(_ => (Gesture)glass));

    void Press(int glass)
    {
        if (IsSolved) return;
        Now[glass]++;
        Play(Height(Now[glass]) > Height(Now[glass] - 1) ? "tea.rises" : "tea.sinks");
        Draw();
        Judge();
    }

    protected override void Draw()
    {
        foreach (var (i, glass) in lines.Index())
            foreach (var (line, tea) in glass.Index()) tea.Visible = line + 1 == Height(Now[i]);
    }
}
