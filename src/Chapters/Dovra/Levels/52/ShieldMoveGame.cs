/// <summary>Three round plates, each with a piece of groove, turn by quarters.
/// If the groove leads from a gull to the nest without a break, a tap sends her home.
/// There is only one way for each gull, and the plates can't serve both at once.</summary>
/// <remarks>A state holds the quarter of each plate, then 1 for each gull that is home.
/// A move is a plate and its new quarter, or a gull: 3 or 4, with 0.</remarks>
sealed class ShieldMoveGame : NotchGame
{
    const int Plates = 3, Quarters = 4;
    const float Pulled = 360;                   // the drag distance for a quarter turn, upwards
    const double FlySeconds = 2.4;

    static readonly int[] startImgIndex = [3, 0, 3];
    static readonly int[][] tarImgIndex = [[0, 3, 0], [2, 1, 2]];   // the position of each plate for each gull; at 0, a plate's groove joins top and right

    ClickButton[] baseBtns, clickBtns;

    public ShieldMoveGame(RoomPart part) : base(part, new Lid()) { }

    public SceneObject[] Gulls => clickBtns;

    protected override void Init()
    {
        clickBtns.WhenPressed(gull => Act((Plates + gull, 0)));
        Pull(baseBtns, _ => new(0, -Pulled), "wisk_52_huadon1", round: Quarters);
    }

    protected override Gesture GestureOf((int Piece, int To) move) => move.Piece < Plates ? base.GestureOf(move) : clickBtns[move.Piece - Plates];

    protected override void Sound((int Piece, int To) move) => PlayNewSound(move.Piece < Plates ? "wisk_52_huadon1" : "wisk_52_huizhang");

    protected override void DrawAt(IReadOnlyList<float> at)
    {
        foreach (var (i, plate) in baseBtns.Index()) plate.Rotation = at[i] * 90;
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, gull) in clickBtns.Index())
        {
            gull.StopTweens();
            gull.Position = state[Plates + i] > 0 ? clickBtns[i].WayAsDrawn()[^1] : gull.Home;
        }
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end)
    {
        if (move.Piece < Plates) base.Show(before, move, after, end);
        else clickBtns[move.Piece - Plates].MoveAlong(clickBtns[move.Piece - Plates].WayAsDrawn(), FlySeconds).Then(end);
    }

    sealed class Lid : Rules<Numbers, (int Piece, int To)>
    {
        public override Numbers Start { get; } = new([.. startImgIndex, 0, 0]);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers state)
        {
            for (int plate = 0; plate < Plates; plate++)
                for (int quarter = 0; quarter < Quarters; quarter++)
                    if (quarter != state[plate]) yield return (plate, quarter);
            for (int gull = 0; gull < tarImgIndex.Length; gull++)
                if (state[Plates + gull] == 0 && state.Take(Plates).SequenceEqual(tarImgIndex[gull])) yield return (Plates + gull, 0);
        }

        public override Numbers Apply(Numbers state, (int Piece, int To) move) => state.With((move.Piece, move.Piece < Plates ? move.To : 1));

        public override bool Solved(Numbers state) => state.Skip(Plates).All(isHome => isHome > 0);
    }
}
