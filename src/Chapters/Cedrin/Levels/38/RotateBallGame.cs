using System.Numerics;

/// <summary>Three glass balls pass on the light of a star. One rolls, one turns like a dial, one spins.
/// Their eyes must face the player, with their slits in the beam.</summary>
/// <remarks>Each ball has a spark that drifts as the ball turns. When all three sparks are at rest, a bonus picture lights up.</remarks>
sealed class RotateBallGame(RoomPart part) : TurnedGame(part, new Balls())
{
    const int Stops = 16, Half = Stops / 2;
    const float Step = 360f / Stops, Drift = 11;
    const int Aside = 3;        // the middle ball has two more slits, each this many stops away from the middle one

    static readonly int[] sparksRestAt = [6, 14, 10];
    static readonly Vector2[] drifts = [new(Drift, 0), new(-Drift, Drift / 2), new(0, Drift)];

    readonly float[] at = new float[3];     // the position of each ball, also between two stops

    ClickButton[] balls; SceneObject[] streams, sparks; SceneObject sign;

    sealed class Balls() : Settings([QVTool.Random.Range(2, 6), 2, QVTool.Random.Range(2, 6)], [Stops, Stops, Stops], goal: [0, 0, 0])
    {
        /// <summary>The middle ball also passes on the light when it is upside down.</summary>
        public override bool Solved(Numbers now) => now[0] == 0 && now[1] % Half == 0 && now[2] == 0;
    }

    protected override void Init()
    {
        WinAfter = 1.5;     // time for the light to reach the hidden star
        Func<float, Stance>[] ways = [stop => new(up: stop * Step), stop => new(lean: stop * Step), stop => new(yaw: stop * Step)];
        foreach (var (i, ball) in balls.Index())
            Let(ball, Stops, ways[i], "glass.tap").Moved += stop =>
            {
                at[i] = stop;
                Shine();
                if (!sign.Visible) sparks[i].Position = sparks[i].Home + drifts[i] * MathF.IEEERemainder(stop - sparksRestAt[i], Stops);
            };
    }

    /// <summary>Draws the beams. A ball blocks the light while it turns.</summary>
    void Shine()
    {
        bool isStraight = at[1] % Half == 0, isLeft = at[1] % Half == Aside, isRight = at[1] % Half == Half - Aside;
        streams[0].Visible = at[0] % Half == 0 && (isStraight || isLeft);
        streams[1].Visible = at[0] == 0 && (isStraight || isRight);
        streams[2].Visible = at[2] == 0 && (isStraight || isRight);
        streams[3].Visible = isStraight && at[0] == 0 && at[2] == 0;
    }

    protected override void Look(Numbers now)
    {
        if (!IsOn) return;
        for (int i = 0; i < balls.Length; i++) sparks[i].Visible |= i == 1 ? now[i] % Half == 0 : now[i] == 0;
        if (now.SequenceEqual(sparksRestAt) && !sign.Visible)
        {
            sign.Visible = true;
            PlayNewSound("shine");
        }
    }
}
