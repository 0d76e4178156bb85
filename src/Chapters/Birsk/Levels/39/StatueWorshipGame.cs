/// <summary>A little boat sails from buoy to buoy and lights each one. When all burn, it enters the harbour.</summary>
sealed class StatueWorshipGame(RoomPart part, int[] from, int[] to) : EachPlaceOnce(part, from, to, endWaits: true)
{
    ClickButton[] points; SceneObject[] lights, glows; SceneObject[][] count; SceneObject yesu;

    protected override void Init() => Lead(yesu, points, points, glows, "boat.sails", seconds: .6);

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < lights.Length; i++) lights[i].Visible = HasStarted && WasAt(state, i);
        count.ShowNumber(lights.Count(light => light.Visible));
        base.Look(state);
    }
}
