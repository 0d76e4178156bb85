/// <summary>A little boat sails from buoy to buoy and lights each one. When all burn, it enters the harbour.</summary>
sealed class StatueWorshipGame(RoomPart part, int[] from, int[] to) : EachPlaceOnce(part, from, to, endWaits: true)
{
    const double LookSeconds = .8, DriftSeconds = .8;

    ClickButton[] points; SceneObject[] lights, glows; SceneObject[][] count; SceneObject yesu;

    protected override void Init() => Lead(yesu, points, points, glows, "boat.sails", seconds: .6);

    /// <summary>In a dead end all lights go out, and the boat drifts back to its mooring.</summary>
    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        if (Rules.Solved(after) || Rules.Moves(after).Any()) end();
        else After(LookSeconds, () => yesu.MoveTo(points[0].Position, DriftSeconds).Then(() =>
        {
            ResetAll(false);
            end();
        }));
    });

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < lights.Length; i++) lights[i].Active = (IsOn || IsSolved) && WasAt(state, i);
        count.ShowNumber(lights.Count(light => light.Active));
        base.Look(state);
    }
}
