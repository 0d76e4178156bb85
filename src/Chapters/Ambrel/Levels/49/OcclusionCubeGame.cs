using System.Numerics;
using Engine;

/// <summary>Four scarves of silk patches over a window: two are pulled sideways, two up and down, until all three stars are free.</summary>
/// <param name="patches">Of each scarf, by column and row from the lower left.</param>
/// <param name="stars">The same for the stars.</param>
sealed class OcclusionCubeGame(RoomPart part, int[][] patches, int[] stars) : PuzzleGame<Numbers, (int Scarf, int Step)>(part, new Scarves(patches, stars))
{
    const float Cell = 100, Slip = 12;
    const double SettleSeconds = .3;

    ClickButton[] knobs;
    SceneObject[] scarves, lights;

    int held = -1;
    float ticks;            // so far the held knob went since the last sound
    Vector2 grip, taken;    // from the finger to the knob; where that was

    sealed class Scarves(int[][] patches, int[] stars) : IRules<Numbers, (int Scarf, int Step)>
    {
        const int Side = 4;

        public Numbers Start { get; } = new(4, 4, 2, 3);

        public IEnumerable<(int Scarf, int Step)> Moves(Numbers state) => from scarf in Enumerable.Range(0, state.Count) from step in Enumerable.Range(0, Last(scarf) + 1) select (scarf, step);

        public Numbers Apply(Numbers state, (int Scarf, int Step) move) => state.With(move);

        public bool Solved(Numbers state) => Enumerable.Range(0, stars.Length / 2).All(star => IsFree(state, star));

        public bool IsFree(Numbers state, int star) => !patches.Index().Any(scarf => scarf.Item.Chunk(2).Any(patch =>
            (IsSideways(scarf.Index) ? patch[0] + state[scarf.Index] - Last(scarf.Index) : patch[0]) == stars[star * 2] &&
            (IsSideways(scarf.Index) ? patch[1] : patch[1] + state[scarf.Index] - Last(scarf.Index)) == stars[star * 2 + 1]));

        public static bool IsSideways(int scarf) => scarf < 2;

        /// <summary>The last step of a scarf, to the right or up. There it lies as it is drawn.</summary>
        public static int Last(int scarf) => IsSideways(scarf) ? Side : Side - 1;
    }

    protected override void Init()
    {
        foreach (var (i, knob) in knobs.Index())
        {
            knob.clickSnd = "none";
            knob.onDown += () => Take(i);
            knob.onDrag += _ => Pull(i);
        }
    }

    protected override bool IsMoving => base.IsMoving || held >= 0;
    protected override void Sound((int Scarf, int Step) move) => PlayNewSound("cloth");
    protected override Gesture GestureOf((int Scarf, int Step) move) => Gesture.To(knobs[move.Scarf], Home(move.Scarf) + Beside(move.Scarf, move.Step));

    /// <summary>From the last step of a scarf to another one.</summary>
    static Vector2 Beside(int scarf, float step) => (Scarves.IsSideways(scarf) ? Vector2.UnitX : -Vector2.UnitY) * ((step - Scarves.Last(scarf)) * Cell);

    /// <summary>Where a knob is at its last step.</summary>
    Vector2 Home(int scarf) => knobs[scarf].Home - Beside(scarf, Rules.Start[scarf]);

    float StepOf(int scarf)
    {
        var way = knobs[scarf].Position - Home(scarf);
        return Scarves.Last(scarf) + (Scarves.IsSideways(scarf) ? way.X : -way.Y) / Cell;
    }

    void Take(int scarf)
    {
        if (!IsOpen) return;
        (held, ticks, taken) = (scarf, 0, knobs[scarf].Position);
        grip = taken - knobs[scarf].FingerPlace;
        knobs[scarf].WhenLetGo(() => LetGo(scarf));
    }

    void Pull(int scarf)
    {
        if (held != scarf) return;
        float before = StepOf(scarf);
        knobs[scarf].Position = knobs[scarf].FingerPlace + grip;
        float step = Math.Clamp(StepOf(scarf), 0, Scarves.Last(scarf));
        Stand(scarf, step);
        ticks += Math.Abs(step - before);
        if (ticks < 1) return;
        ticks--;
        PlayNewSound("sarn_chilun0");
    }

    /// <summary>It settles at the nearest step. A mere tap moves it on by one, and from the last to the first.</summary>
    void LetGo(int scarf)
    {
        if (held != scarf) return;
        held = -1;
        bool isTap = Vector2.Distance(knobs[scarf].Position, taken) < Slip;
        Act((scarf, isTap ? (Now[scarf] + 1) % (Scarves.Last(scarf) + 1) : (int)MathF.Round(StepOf(scarf))));
    }

    void Stand(int scarf, float step) => (knobs[scarf].Position, scarves[scarf].Position) = (Home(scarf) + Beside(scarf, step), Beside(scarf, step));

    protected override void Draw(Numbers state)
    {
        foreach (var (scarf, step) in state.Index()) Stand(scarf, step);
        Light(state);
    }

    void Light(Numbers state)
    {
        foreach (var (star, light) in lights.Index()) light.Active = ((Scarves)Rules).IsFree(state, star);
    }

    protected override void Show(Numbers before, (int Scarf, int Step) move, Numbers after, Action end)
    {
        float from = StepOf(move.Scarf);
        Tween.Start(knobs[move.Scarf], SettleSeconds, () => t => Stand(move.Scarf, from + (move.Step - from) * t)).Then(() =>
        {
            Light(after);
            end();
        });
    }
}
