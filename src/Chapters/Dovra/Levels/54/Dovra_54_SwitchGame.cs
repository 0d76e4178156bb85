/// <summary>A house front with twenty-five windows: five shapes, each with five different residents.
/// The bell of a storey or column shines when no shape and no resident appears in it twice. All ten bells must shine.</summary>
/// <param name="storeys">The window in each place in one solution. There are others.</param>
sealed class Dovra_54_SwitchGame(RoomPart part, int[] storeys) : SwappingGame(part, new House(storeys))
{
    const int Side = 5;

    ClickButton[] _tranClikObjS;        // the windows
    SceneObject[] colorHightLight;      // the bells of the storeys
    SceneObject[] typeHightLight;       // the bells of the columns
    int[] shining = [];

    protected override void Init() => Swap(_tranClikObjS, "glass.tap", seconds: .8);

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < Side; i++)
        {
            colorHightLight[i].Visible = House.IsRight(state, i * Side, 1);
            typeHightLight[i].Visible = House.IsRight(state, i, Side);
        }
        int[] now = [.. colorHightLight.Concat(typeHightLight).Index().Where(bell => bell.Item.Visible).Select(bell => bell.Index)];
        if (IsMoving && now.Except(shining).Any()) PlayNewSound("bell.shines");
        if (IsMoving && shining.Except(now).Any()) PlayNewSound("pvr_dengmie");
        shining = now;
    }

    sealed class House(int[] storeys) : Slots([.. Enumerable.Range(0, Side * Side)], [.. storeys.Select((_, window) => Array.IndexOf(storeys, window))])
    {
        public override bool Solved(Numbers state) => Enumerable.Range(0, Side).All(i => IsRight(state, i * Side, 1) && IsRight(state, i, Side));

        /// <summary>True if the bell of a storey or column shines. Its places start at one number and continue in equal steps.</summary>
        public static bool IsRight(Numbers state, int first, int next)
        {
            int[] windows = [.. Enumerable.Range(0, Side).Select(i => state.IndexOf(first + i * next))];
            return windows.Select(window => window / Side).Distinct().Count() == Side && windows.Select(window => window % Side).Distinct().Count() == Side;
        }
    }
}
