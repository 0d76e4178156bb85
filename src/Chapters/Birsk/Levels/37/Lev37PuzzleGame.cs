/// <summary>Eleven scraps of a letter, which the player swaps. A scrap in its right place lies straight and flat.</summary>
sealed class Lev37PuzzleGame(RoomPart part) : SwappingGame(part, new Slots(Places))
{
    const int Places = 11, Missing = 8;     // the player finds this scrap and the next one later
    static readonly float[] tilts = [7, -5, 4, -8, 6];

    ClickButton[] itemArr; ClickButton openBtn0; SceneObject[] shadows;

    protected override void Init()
    {
        HasWinSound = false;        // the letter makes its own sound when it mends
        Deal();
        Swap(itemArr, "paper.put", seconds: .8);
    }

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < Places; i++)
        {
            shadows[i].Active = state[i] != i;
            itemArr[i].Rotation = state[i] == i ? 0 : tilts[i % tilts.Length];
        }
        openBtn0.Position = itemArr[Missing].Position;      // the gaps are in random places
    }
}
