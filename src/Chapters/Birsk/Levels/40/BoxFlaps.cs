/// <summary>Two discs with two flaps each. A tap, or a pull up or down, turns a flap over. A tap on an arrow, or a pull to the side, turns a disc by half.
/// In the end all flaps must show their front, upright.</summary>
sealed class BoxFlaps(RoomPart part) : TurnedGame(part, new Settings([1, 1, 1, 1, 1, 1], [2, 2, 2, 2, 2, 2], goal: [0, 0, 0, 0, 0, 0]))
{
    const float Rest = 8, HalfHeight = 62; // a flap comes out of its disc while it turns over

    SceneObject[] discs; ClickButton[] arrows, flaps;

    protected override void Init()
    {
        HasWinSound = false;        // the lock makes its own sound when it opens
        for (int i = 0; i < discs.Length; i++)
        {
            var pair = (2 * i)..(2 * i + 2);
            Let(discs[i], 2, half => new(lean: half * 180), "wood.turn", [.. flaps[pair], .. arrows[pair]]).Sideways = 200;
        }
        foreach (var flap in flaps) Let(flap, 2, TurnedOver, "wood.block").IsUsual = true;

        static Stance TurnedOver(float half) => new(up: half * 180, z: Rest + HalfHeight * MathF.Abs(MathF.Sin(half * MathF.PI)));
    }
}
