/// <summary>Two rows of cubes. Under each lantern belong an animal and its shadow, in either order.</summary>
sealed class ShadowCubes(RoomPart part) : SwappingGame(part, new Pairs())
{
    ClickButton[] cubes; SceneObject[] lit;

    sealed class Pairs() : Slots(Birsk_01.cubesAtFirst, goal: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9])
    {
        public override bool Solved(Numbers places) => Enumerable.Range(0, Lanterns).All(lantern => IsRight(places, lantern));
    }

    const int Lanterns = 5;

    static bool IsRight(Numbers places, int lantern) => places[lantern] % Lanterns == lantern && places[lantern + Lanterns] % Lanterns == lantern;

    protected override void Init() => Swap(cubes, "piece.put", seconds: .8);

    protected override void Look(Numbers places)
    {
        for (int i = 0; i < lit.Length; i++) lit[i].Visible = IsRight(places, i);
    }
}
