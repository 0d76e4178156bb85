/// <summary>A tin witch flies from tower to tower. Each that she has seen hoists a flag, and a line shows her way.</summary>
sealed class FlightMap(RoomPart part, int[] from, int[] to) : EachPlaceOnce(part, from, to)
{
    ClickButton[] towers; SceneObject[] flags, glows; SceneObject witch; Line trail;

    readonly List<int> flown = [];

    protected override void Init() => Lead(witch, towers, towers, glows, "witch.flies");

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < flags.Length; i++) flags[i].Active = (IsOn || IsSolved) && WasAt(state, i);
        if (state == Rules.Start) flown.Clear();
        if (Rules.Solved(state) && flown.Count < towers.Length - 1) flown.AddRange([0, .. Moves]); // shown at once
        else if (flown.LastOrDefault(-1) != state.Point) flown.Add(state.Point);
        trail.Join(flown.Select(tower => towers[tower]));
        base.Look(state);
    }
}
