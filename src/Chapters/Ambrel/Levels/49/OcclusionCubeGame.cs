using System.Numerics;

/// <summary>Four scarves of silk patches hang in front of a window.
/// The player pulls two sideways, and two up and down, until all three stars are free.</summary>
/// <param name="patches">The patches of each scarf, as column and row from the lower left.</param>
/// <param name="stars">The column and row of each star.</param>
sealed class OcclusionCubeGame(RoomPart part, int[][] patches, int[] stars) : NotchGame(part, new Scarves(patches, stars))
{
    const float Cell = 100;

    ClickButton[] knobs;
    SceneObject[] scarves, lights;

    sealed class Scarves(int[][] patches, int[] stars) : Rules<Numbers, (int Piece, int To)>
    {
        const int Side = 4;

        public override Numbers Start { get; } = new(4, 4, 2, 3);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers state) =>
            from scarf in Enumerable.Range(0, state.Count)
            from step in Enumerable.Range(0, Last(scarf) + 1)
            select (scarf, step);

        public override Numbers Apply(Numbers state, (int Piece, int To) move) => state.With(move);

        public override bool Solved(Numbers state) => Enumerable.Range(0, stars.Length / 2).All(star => IsFree(state, star));

        public bool IsFree(Numbers state, int star) => !patches.Index().Any(scarf => scarf.Item.Chunk(2).Any(patch =>
            (IsSideways(scarf.Index) ? patch[0] + state[scarf.Index] - Last(scarf.Index) : patch[0]) == stars[star * 2] &&
            (IsSideways(scarf.Index) ? patch[1] : patch[1] + state[scarf.Index] - Last(scarf.Index)) == stars[star * 2 + 1]));

        public static bool IsSideways(int scarf) => scarf < 2;

        /// <summary>The last step of a scarf, to the right or up. The drawing shows it there.</summary>
        public static int Last(int scarf) => IsSideways(scarf) ? Side : Side - 1;
    }

    protected override void Init() => Pull(knobs, Notch, "sarn_chilun0");

    protected override void Sound((int Piece, int To) move) => PlayNewSound("cloth");

    /// <summary>The distance from one step of a scarf to the next.</summary>
    static Vector2 Notch(int scarf) => Cell * (Scarves.IsSideways(scarf) ? Vector2.UnitX : -Vector2.UnitY);

    protected override void DrawAt(IReadOnlyList<float> at)
    {
        for (int scarf = 0; scarf < knobs.Length; scarf++)
        {
            knobs[scarf].Position = knobs[scarf].Home + (at[scarf] - Rules.Start[scarf]) * Notch(scarf);
            scarves[scarf].Position = (at[scarf] - Scarves.Last(scarf)) * Notch(scarf);
        }
    }

    protected override void Look(Numbers state)
    {
        foreach (var (star, light) in lights.Index()) light.Visible = ((Scarves)Rules).IsFree(state, star);
    }
}
