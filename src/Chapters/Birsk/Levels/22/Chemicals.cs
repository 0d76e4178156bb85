using System.Numerics;

/// <summary>The rabbit's kitchen. Each of three hollows in a tray needs a number of scoops from the jug with its sign.</summary>
/// <param name="scoops">The number of scoops for each hollow.</param>
sealed class Chemicals(RoomPart part, int[] scoops) : PouringGame(part, scoops, cups: [2, 3], spillsAlone: true)
{
    ClickButton[] vessels;      // the tray, the jugs, the cups
    SceneObject[] hollows;

    protected override void Init() => Pour(vessels, "water.pour", "water.splash");

    protected override void Enough(int jug) => PlayNewSound($"morlo_ding{jug}");

    protected override Vector2 MouthFor(int jug) => hollows[jug].Home - new Vector2(0, 20);
}
