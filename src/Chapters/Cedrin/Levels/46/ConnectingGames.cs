/// <summary>A tin witch flies from tower to tower. Each tower that she has visited hoists a flag, and a line shows her way.</summary>
/// <param name="withTheWind">The number of one-way roads. They come last.</param>
sealed class ConnectingGames(RoomPart part, int[] from, int[] to, int withTheWind) : EachPlaceOnce(part, from, to, endWaits: true, withTheWind)
{
    ClickButton TipsBtn; ClickButton[] towers; SceneObject[] flags, glows; SceneObject witch;

    protected override void Init()
    {
        (TipsButton, GameInfoName, Faces) = (TipsBtn, "tips2", 1);
        Lead(witch, towers, towers, glows, "witch.flies", seconds: .6);
    }

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < flags.Length; i++) flags[i].Visible = HasStarted && WasAt(state, i);
        base.Look(state);
    }
}
