using System.Numerics;

/// <summary>A screen of lamps. The numbers at its edge say how many lamps in a row are lit. A tap switches a lamp on or off.
/// Dragging does the same to all lamps on the way.</summary>
/// <param name="xArr">Two numbers for each row, 0 for none.</param>
/// <param name="yArr">Two numbers for each column.</param>
/// <param name="picture">The lamps that are lit in the solution, row by row.</param>
sealed class Lev10ShuduGame(RoomPart part, int[] xArr, int[] yArr, int[] picture) : PuzzleGame<Numbers, int>(part, new LampRows(xArr, yArr, picture))
{
    const float Stride = 8;             // a fast finger skips lamps, so its way is checked in steps of this length

    ClickButton screen; SceneObject[] lightMc;          // all lamps share one button, because each is too small for a finger
    ClickButton tipBtn;
    Vector2 finger;                     // how far the drag has been followed
    int shine;                          // what the drag sets each lamp to: 1 lit, 0 dark

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the whale instead
        Pace = .1;       // the solution lights fifty lamps
        (TipsButton, GameInfoName) = (tipBtn, "Lev10GameShow0");
        screen.clickSnd = "none";
        screen.onDown += () =>
        {
            finger = Finger.instance.Start;
            int lamp = NearestTo(finger);
            shine = 1 - Now[lamp];
            Act(lamp);
        };
        screen.onDrag += hand =>
        {
            for (float left; (left = Vector2.Distance(finger, hand.Position)) > 0;)
            {
                finger = left <= Stride ? hand.Position : Vector2.Lerp(finger, hand.Position, Stride / left);
                int lamp = NearestTo(finger);
                if (Now[lamp] != shine && Covers(lamp, finger)) Act(lamp);
            }
        };
    }

    int NearestTo(Vector2 place) => lightMc.Index().MinBy(light => Vector2.Distance(light.Item.OnScreen, place)).Index;

    /// <summary>True only near the middle of the lamp, so that an unsteady hand between two lamps stays on the first.</summary>
    bool Covers(int lamp, Vector2 place) => Vector2.Distance(lightMc[lamp].OnScreen, place) < .4f * Vector2.Distance(lightMc[0].OnScreen, lightMc[1].OnScreen);

    protected override Gesture GestureOf(int lamp) => new(screen) { At = lightMc[lamp].OnScreen };

    protected override void Sound(int lamp) => PlayNewSound("sarn_10anniu");

    protected override void Draw(Numbers shining)
    {
        foreach (var (lamp, light) in lightMc.Index()) light.Visible = shining[lamp] == 1;
    }

    sealed class LampRows(int[] xArr, int[] yArr, int[] picture) : Rules<Numbers, int>
    {
        readonly int rows = xArr.Length / 2, columns = yArr.Length / 2;

        public override Numbers Start { get; } = new(new int[picture.Length]);

        public override IEnumerable<int> Moves(Numbers shining) => Enumerable.Range(0, picture.Length);
        public override Numbers Apply(Numbers shining, int lamp) => shining.With((lamp, 1 - shining[lamp]));

        bool IsRowRight(Numbers shining, int row) => Fits(Enumerable.Range(0, columns).Select(column => shining[row * columns + column]), xArr, row);
        bool IsColumnRight(Numbers shining, int column) => Fits(Enumerable.Range(0, rows).Select(row => shining[row * columns + column]), yArr, column);

        /// <summary>Any picture that matches all numbers counts.</summary>
        public override bool Solved(Numbers shining) =>
            Enumerable.Range(0, rows).All(row => IsRowRight(shining, row)) && Enumerable.Range(0, columns).All(column => IsColumnRight(shining, column));

        public override List<int> SolutionFrom(Numbers from) => [.. Moves(from).Where(lamp => from[lamp] != picture[lamp])];

        static bool Fits(IEnumerable<int> line, int[] numbers, int at)
        {
            var runs = string.Concat(line).Split('0', StringSplitOptions.RemoveEmptyEntries).Select(run => run.Length);
            return runs.SequenceEqual(numbers[(2 * at)..(2 * at + 2)].Where(number => number > 0));
        }
    }
}
