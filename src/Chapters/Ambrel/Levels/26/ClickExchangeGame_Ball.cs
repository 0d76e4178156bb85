using System.Numerics;

/// <summary>Four beads on a rail. The player swaps them, and a bead above its own place sinks in and stays there.</summary>
sealed class ClickExchangeGame_Ball(RoomPart part) : SwappingGame(part, new Rail())
{
    const double SinkSeconds = .4;
    static readonly Vector2 depth = new(0, 104);

    ClickButton[] ballClicks; SceneObject[] balls;
    readonly bool[] isSunk = new bool[4];

    protected override void Init()
    {
        (Asks, HasWinSound) = (Asks.Never, false);      // the sinking machine makes its own sound
        Swap(ballClicks, "bead");
    }

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < balls.Length; i++)
        {
            if (isSunk[i] == (state[i] == i)) continue;
            isSunk[i] = !isSunk[i];
            var to = isSunk[i] ? depth : Vector2.Zero;
            if (IsMoving)       // otherwise the board appears at once
            {
                if (isSunk[i]) PlayNewSound("morlo_jixiechenjiang");
                balls[i].MoveTo(to, SinkSeconds);
            }
            else balls[i].Position = to;
        }
    }

    sealed class Rail() : Slots([1, 3, 0, 2], goal: [0, 1, 2, 3])
    {
        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            base.Moves(state).Where(move => state[move.One] != move.One && state[move.Other] != move.Other);
    }
}
