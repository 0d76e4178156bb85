using Engine;

/// <summary>A lantern of four petals, three-cornered prisms. A press on its knob lets a petal out; it turns until the golden line runs on over it, and goes in again. Then the lid can be pressed down.</summary>
sealed class LanternPetals(RoomPart part) : TurnedGame(part, new Petals())
{
    const int Petal = 0, Knob = 4, Lid = 8;         // the pieces
    const float Rest = 104, Out = 158;              // a petal from the middle

    ClickButton[] petals, knobs; ClickButton lid; SceneObject calls; SceneObject[] stalks, shines, asks;

    /// <summary>How each petal is turned, which knobs are pressed, how far the lid is down.</summary>
    sealed class Petals : IRules<Numbers, (int Piece, int To)>
    {
        const int Down = 3;

        public Numbers Start { get; } = new(1, 2, 2, 1, 0, 0, 0, 0, 0);

        public IEnumerable<(int Piece, int To)> Moves(Numbers now)
        {
            bool areIn = true;
            for (int petal = 0; petal < Knob; petal++)
            {
                if (now[petal] == 0) continue;
                areIn = false;
                if (now[Knob + petal] == 0) yield return (Knob + petal, 1);
                else yield return (petal, 0);
                if (now[Knob + petal] == 1) yield return (petal, 3 - now[petal]);
            }
            for (int down = now[Lid] + 1; areIn && down <= Down; down++) yield return (Lid, down);
        }

        public Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public bool Solved(Numbers now) => now[Lid] == Down;
    }

    protected override void Init()
    {
        foreach (var petal in petals) Let(petal, 3, third => new(yaw: third * 120), "dial.tick");
        for (int i = 0; i < knobs.Length; i++)
        {
            int side = i;
            Let(knobs[i], 2, pressed => Away(side, 178 - pressed * 8), "abLight");
        }
        Let(lid, 4, pressed => new(y: pressed * 8 - 78), "lid.puffs");
    }

    /// <summary>So far from the middle, on the side that a petal is on: front, right, back, left.</summary>
    static Stance Away(int side, float far) => side % 2 == 0 ? new(z: far * (1 - side)) : new(x: far * (2 - side));

    protected override void Look(Numbers now)
    {
        calls.Active = !IsSolved && now.Take(Knob).All(third => third == 0);
        for (int i = 0; i < stalks.Length; i++)
        {
            bool isRight = now[Petal + i] == 0;
            shines[i].Active = isRight;
            asks[i].Active = !isRight && now[Knob + i] == 0;
            stalks[i].Whole!.Shift(stalks[i], Away(i, !isRight && now[Knob + i] == 1 ? Out : Rest), .3);
        }
    }
}
