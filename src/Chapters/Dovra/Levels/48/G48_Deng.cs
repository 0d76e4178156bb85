/// <summary>Lamps with dots on a rail. Between two neighbours is a plate: it glows when they have as many dots together as it has. All plates must glow.</summary>
/// <param name="start">Where the lamp with one dot stands, with two, and so on.</param>
sealed class G48_Deng(RoomPart part, int[] start, int[] plateDots) : SwappingGame(part, new LampRail(start, plateDots))
{
    ClickButton[] clickButtons; SceneObject[] lights;

    protected override void Init() => Swap(clickButtons, "glass.clink");

    protected override void Look(Numbers state)
    {
        for (int plate = 0; plate < lights.Length; plate++) lights[plate].Active = LampRail.Dots(state, plate) == plateDots[plate];
    }

    sealed class LampRail(int[] start, int[] plateDots) : Slots(start, goal: [1, 3, 5, 0, 4, 2])
    {
        /// <summary>On the two lamps beside a plate.</summary>
        public static int Dots(Numbers state, int plate) => state.IndexOf(plate) + state.IndexOf(plate + 1) + 2;

        public override bool Solved(Numbers state) => plateDots.Index().All(plate => Dots(state, plate.Index) == plate.Item);
    }
}
