using Engine;

/// <summary>A figure is painted in one go, from dot to dot. A dead end wipes the wall clean.</summary>
/// <param name="stroke">The dots in the order of one solution; each two neighbours are joined by a line.</param>
sealed class OneLineGame17_28(RoomPart part, int[] stroke) : StrokeGame(part, new Strokes([stroke]))
{
    const double WipeSeconds = .7;

    ClickButton[] clickButtonS;         // the dots
    SceneObject[] tranLine;             // the painted lines, in the order of the stroke
    SceneObject tranMaoBi;              // the brush

    protected override void Init() => Trace(clickButtonS, tranLine, "brush", tranMaoBi);

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        if (Rules.Solved(after) || Rules.Moves(after).Any()) end();
        else Wipe(end);
    });

    void Wipe(Action end)
    {
        PlayNewSound("cloth");
        Tween.Start(this, WipeSeconds, () => t => Fade(1 - t)).Then(() =>
        {
            Fade(1);
            if (!IsSolved) ResetAll(true);
            end();
        });
    }

    void Fade(float alpha)
    {
        foreach (var line in tranLine) line.Alpha = alpha;
    }
}
