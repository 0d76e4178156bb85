/// <summary>A lantern with four petals, which are three-sided prisms. A press on its knob lets a petal out.
/// It turns there until the golden line runs across it, and goes in again.
/// Then the ball between the petals trembles, and the player can press the lid down.</summary>
/// <param name="whirr">The sound while a petal is out.</param>
/// <param name="hum">The hum of the ball, which gets louder with each press on the lid.</param>
sealed class LanternPetals(RoomPart part, Loop whirr, Loop hum) : TurnedGame(part, new Petals())
{
    const int Petal = 0, Knob = 4, Lid = 8;         // the pieces
    const float Rest = 104, Out = 158;              // the distance of a petal from the middle
    const float Tremble = 5;            // how far the ball trembles in the end
    const float TrembleSeconds = 2;     // how long it takes until the ball trembles that far

    ClickButton[] petals, knobs; ClickButton lid, GetMc0; SceneObject calls, glow; SceneObject[] stalks, shines, asks;

    float trembling;                                // 0 to 1

    /// <summary>The rotation of each petal, the pressed knobs, and how far the lid is down.</summary>
    sealed class Petals : Rules<Numbers, (int Piece, int To)>
    {
        const int Down = 3;

        public override Numbers Start { get; } = new(1, 2, 2, 1, 0, 0, 0, 0, 0);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers now)
        {
            for (int petal = 0; petal < Knob; petal++)
            {
                if (now[petal] == 0) continue;
                if (now[Knob + petal] == 0) yield return (Knob + petal, 1);
                else yield return (petal, 0);
                if (now[Knob + petal] == 1) yield return (petal, 3 - now[petal]);
            }
            for (int down = now[Lid] + 1; AreIn(now) && down <= Down; down++) yield return (Lid, down);
        }

        public override Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public override bool Solved(Numbers now) => now[Lid] == Down;
    }

    protected override void Init()
    {
        HasWinSound = false;        // the lantern sighs
        foreach (var (side, petal) in petals.Index()) Let(petal, 3, third => new(yaw: side * 90 + third * 120), "dial.tick");
        for (int i = 0; i < knobs.Length; i++)
        {
            int side = i;
            Let(knobs[i], 2, pressed => Away(side, 178 - pressed * 8), "abLight");
        }
        Let(lid, 4, pressed => new(y: pressed * 8 - 78), "lid.puffs");
        Deal(() => new([.. petals.Select(_ => QVTool.Random.Range(1, 3)), .. new int[Lid + 1 - Knob]]));
    }

    protected override void Begin()
    {
        base.Begin();
        KeepMoving(passed =>
        {
            float before = trembling;
            trembling = Math.Clamp(trembling + passed / TrembleSeconds * (AreIn(Now) && !IsSolved ? 1 : -1), 0, 1);
            if (before + trembling > 0) GetMc0.Whole!.Put(GetMc0, new(x: Tremor(), z: Tremor()));
            Glow();
        }, isBusy: () => trembling > 0);
    }

    void Glow() => glow.Alpha = IsSolved ? 1 : trembling;

    float Tremor() => trembling * Tremble * (2 * GameRun.instance.Random.NextSingle() - 1);

    static bool AreIn(Numbers now) => now.Take(Knob).All(third => third == 0);

    protected override void Sound((int Piece, int To) move)
    {
        if (move.Piece < Knob && move.To == 0) PlayNewSound(AreIn(Now) ? "rotaAni" : "cLight");
    }

    /// <summary>A place at this distance from the middle, on the petal's side: front, right, back, left.</summary>
    static Stance Away(int side, float far) => side % 2 == 0 ? new(z: far * (1 - side)) : new(x: far * (2 - side));

    protected override void Look(Numbers now)
    {
        Glow();
        calls.Visible = !IsSolved && AreIn(now);
        hum.Swell(this, calls.Visible && !Rules.Solved(now) ? .4 + .2 * now[Lid] : 0, TrembleSeconds);
        whirr.Swell(this, petals.Index().Any(petal => now[petal.Index] != 0 && now[Knob + petal.Index] == 1) ? .6 : 0, .3);
        for (int i = 0; i < stalks.Length; i++)
        {
            bool isRight = now[Petal + i] == 0;
            shines[i].Visible = isRight;
            asks[i].Visible = !isRight && now[Knob + i] == 0;
            stalks[i].Whole!.Shift(stalks[i], Away(i, !isRight && now[Knob + i] == 1 ? Out : Rest), .3);
        }
    }
}
