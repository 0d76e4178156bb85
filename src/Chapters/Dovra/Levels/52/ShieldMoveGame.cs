using System.Numerics;
using Engine;

/// <summary>Three round plates carry a piece of groove each, and turn by quarters. Where the groove runs unbroken from a gull to the nest, a tap sends her home. The grooves leave each gull one way only, and no plate can serve both at once.</summary>
/// <remarks>A state has the quarter of each plate, and for each gull whether she is at home. A move is a plate with its new quarter, or a gull: 3 or 4, with 0.</remarks>
sealed class ShieldMoveGame : PuzzleGame<Numbers, (int Part, int Quarter)>
{
    const int Plates = 3, Quarters = 4;
    const float PerDegree = 4, Tapped = 12;     // so far the finger pulls for one degree; less than that is a tap
    const double SettleSeconds = .4, FlySeconds = 2.4;

    static readonly int[] startImgIndex = [3, 2, 3];
    static readonly int[][] tarImgIndex = [[0, 3, 0], [2, 1, 2]];   // the groove of a plate joins top and right at first

    // The way of each gull along the grooves, from where she sits.
    static readonly Vector2[][] ways =
    [
        [new(0, 0), new(190, 0), new(190, 72), new(206, 142), new(250, 178), new(322, 190), new(394, 178), new(426, 142), new(440, 72), new(440, 0), new(690, 0), new(690, 72), new(706, 142), new(750, 178), new(870, 190), new(956, 156)],
        [new(0, 0), new(0, -190), new(72, -190), new(142, -174), new(178, -130), new(190, -72), new(190, 0), new(440, 0), new(440, -72), new(456, -142), new(500, -178), new(565, -190), new(642, -174), new(678, -130), new(690, -72), new(690, -14), new(956, -14), new(956, -156)],
    ];

    ClickButton[] baseBtns, clickBtns;

    public ShieldMoveGame(RoomPart part) : base(part, new Lid()) { }

    public SceneObject[] Gulls => clickBtns;

    protected override void Init()
    {
        clickBtns.WhenPressed(gull => Act((Plates + gull, 0)));
        foreach (var (i, plate) in baseBtns.Index())
        {
            float pulled = 0;
            bool isHeld = false;
            plate.clickSnd = "none";
            plate.onDown += () =>
            {
                if (!IsOpen) return;
                plate.StopTweens();
                (isHeld, pulled) = (true, 0);
                plate.WhenLetGo(() =>
                {
                    isHeld = false;
                    int quarter = MathF.Abs(pulled) < Tapped ? Now[i] + 1 : (int)MathF.Round(Now[i] + pulled / PerDegree / 90);
                    quarter = (quarter % Quarters + Quarters) % Quarters;
                    if (IsOpen && quarter != Now[i]) Act((i, quarter));
                    else Settle(plate, Now[i]);
                });
            };
            plate.onDrag += finger =>
            {
                if (!isHeld) return;
                pulled -= finger.Delta.Y;
                plate.Rotation = Now[i] * 90 + pulled / PerDegree;
            };
        }
    }

    /// <summary>The shorter way round.</summary>
    static Tween Settle(SceneObject plate, int quarter) => plate.TurnBy(MathF.IEEERemainder(quarter * 90 - plate.Rotation, 360), SettleSeconds);

    protected override Gesture GestureOf((int Part, int Quarter) move)
    {
        if (move.Part >= Plates) return clickBtns[move.Part - Plates];
        var plate = baseBtns[move.Part];
        float turn = MathF.IEEERemainder((move.Quarter - Now[move.Part]) * 90, 360);
        return new(plate, [plate.Middle - new Vector2(0, turn * PerDegree)]);
    }

    protected override void Sound((int Part, int Quarter) move) => PlayNewSound(move.Part < Plates ? "wisk_52_huadon1" : "wisk_52_huizhang");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, plate) in baseBtns.Index())
        {
            plate.StopTweens();
            plate.Rotation = state[i] * 90;
        }
        foreach (var (i, gull) in clickBtns.Index())
        {
            gull.StopTweens();
            gull.Position = state[Plates + i] > 0 ? WayHome(i)[^1] : gull.Home;
        }
    }

    Vector2[] WayHome(int gull) => [.. ways[gull].Select(place => clickBtns[gull].Home + place)];

    protected override void Show(Numbers before, (int Part, int Quarter) move, Numbers after, Action end)
    {
        if (move.Part < Plates) Settle(baseBtns[move.Part], move.Quarter).Then(end);
        else clickBtns[move.Part - Plates].MoveAlong(WayHome(move.Part - Plates), FlySeconds).Then(end);
    }

    sealed class Lid : IRules<Numbers, (int Part, int Quarter)>
    {
        public Numbers Start { get; } = new([.. startImgIndex, 0, 0]);

        public IEnumerable<(int Part, int Quarter)> Moves(Numbers state)
        {
            for (int plate = 0; plate < Plates; plate++)
                for (int quarter = 0; quarter < Quarters; quarter++)
                    if (quarter != state[plate]) yield return (plate, quarter);
            for (int gull = 0; gull < tarImgIndex.Length; gull++)
                if (state[Plates + gull] == 0 && state.Take(Plates).SequenceEqual(tarImgIndex[gull])) yield return (Plates + gull, 0);
        }

        public Numbers Apply(Numbers state, (int Part, int Quarter) move) => state.With((move.Part, move.Part < Plates ? move.Quarter : 1));

        public bool Solved(Numbers state) => state.Skip(Plates).All(isHome => isHome > 0);
    }
}
