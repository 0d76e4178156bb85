using static Birsk_48;

/// <summary>Nine glass plates with heads on them. The player swaps them until each row and each column has as many heads as its sign says.</summary>
sealed class Lev48ShuduGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 9))
{
    const int Side = 3;

    ClickButton[] itemArr; SceneObject[] rowLights, columnLights;

    protected override void Init()
    {
        HasWinSound = false;        // the cabinet makes its own sound when it opens
        Deal();
        Swap(itemArr, "glass.tap", seconds: .7);
    }

    protected override void Look(Numbers now)
    {
        for (int i = 0; i < Side; i++)
        {
            rowLights[i].Active = IsRight(place => place / Side == i);
            columnLights[i].Active = IsRight(place => place % Side == i);
        }

        bool IsRight(Func<int, bool> isIn) => now.Index().Where(plate => isIn(plate.Item)).Sum(plate => heads[plate.Index]) == heads.Where((_, place) => isIn(place)).Sum();
    }
}
