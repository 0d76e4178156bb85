/// <summary>A figure is painted in one go, from dot to dot. A dead end wipes the wall clean.</summary>
/// <param name="stroke">The dots in the order of one solution; each two neighbours are joined by a line.</param>
sealed class OneLineGame17_28(RoomPart part, int[] stroke) : StrokeGame(part, new Strokes([stroke]))
{
    ClickButton[] clickButtonS;         // the dots
    SceneObject[] tranLine;             // the painted lines, in the order of the stroke
    SceneObject tranMaoBi;              // the brush

    protected override void Init()
    {
        Trace(clickButtonS, tranLine, "brush", tranMaoBi);
        (Undoes, StartsAnew) = (null, true);        // wet paint stays
    }
}
