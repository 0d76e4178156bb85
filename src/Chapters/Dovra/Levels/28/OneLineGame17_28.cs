/// <summary>The player paints a figure in one stroke from dot to dot. A dead end wipes the wall clean.</summary>
/// <param name="stroke">The dots in the order of one solution. A line joins each dot to the next.</param>
sealed class OneLineGame17_28(RoomPart part, int[] stroke) : StrokeGame(part, new Strokes([stroke]))
{
    ClickButton[] clickButtonS;         // the dots
    SceneObject[] tranLine;             // the painted lines, in the order of the stroke
    SceneObject tranMaoBi;              // the brush

    protected override void Init()
    {
        Trace(clickButtonS, tranLine, "brush", tranMaoBi);
        StartsAnew = true;
    }

    /// <summary>A figure that can't be finished any more leads to a dead end first.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!base.SolvingGestures.Any() && !IsStuck) yield return GestureOf(Rules.Moves(Now).First());
            foreach (var gesture in base.SolvingGestures) yield return gesture;
        }
    }
}
