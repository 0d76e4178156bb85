/// <summary>Lamps with dots on a rail, with a plate between each two neighbours. A plate glows when both lamps together have as many dots as the plate.
/// All plates must glow.</summary>
/// <param name="start">The places of the lamps with one dot, two dots and so on, at the start.</param>
sealed class G48_Deng(RoomPart part, int[] start, int[] plateDots) : SwappingGame(part, new LampRail(start, plateDots))
{
    ClickButton[] clickButtons; SceneObject[] lights;

    protected override void Init() => Swap(clickButtons, "glass.clink");

    protected override void Look(Numbers state)
    {
        for (int plate = 0; plate < lights.Length; plate++) lights[plate].Visible = LampRail.Dots(state, plate) == plateDots[plate];
    }

    sealed class LampRail(int[] start, int[] plateDots) : Slots(start, goal: [1, 3, 5, 0, 4, 2])
    {
        /// <summary>The number of dots on the two lamps beside a plate.</summary>
        public static int Dots(Numbers state, int plate) => state.IndexOf(plate) + state.IndexOf(plate + 1) + 2;

        public override bool Solved(Numbers state) => plateDots.Index().All(plate => Dots(state, plate.Index) == plate.Item);
    }
}
