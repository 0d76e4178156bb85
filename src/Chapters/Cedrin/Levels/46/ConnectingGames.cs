/// <summary>A tin witch flies from tower to tower. Each that she has seen hoists a flag, and a line shows her way.</summary>
sealed class ConnectingGames(RoomPart part, int[] from, int[] to) : EachPlaceOnce(part, from, to, endWaits: true)
{
    ClickButton[] towers; SceneObject[] flags, glows; SceneObject witch;

    protected override void Init() => Lead(witch, towers, towers, glows, "witch.flies");

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < flags.Length; i++) flags[i].Active = (IsOn || IsSolved) && WasAt(state, i);
        base.Look(state);
    }
}
