/// <summary>Eleven scraps of a letter change places. One that lies right lies straight and flat.</summary>
sealed class Lev37PuzzleGame(RoomPart part) : SwappingGame(part, new Slots(Torn(), goal: [.. Enumerable.Range(0, Places)]))
{
    const int Places = 11;
    static readonly float[] tilts = [7, -5, 4, -8, 6];

    ClickButton[] itemArr; SceneObject[] shadows;

    /// <summary>Each scrap lies on the place of another one.</summary>
    static int[] Torn()
    {
        int[] scraps = [.. Enumerable.Range(0, Places)], places = new int[Places];
        QVTool.Random.Sort(scraps);
        for (int i = 0; i < Places; i++) places[scraps[i]] = scraps[(i + 1) % Places];
        return places;
    }

    protected override void Init() => Swap(itemArr, "paper.put", places: [.. itemArr.Select(scrap => scrap.Home)]);

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < Places; i++)
        {
            shadows[i].Active = state[i] != i;
            itemArr[i].Rotation = state[i] == i ? 0 : tilts[i % tilts.Length];
        }
    }
}
