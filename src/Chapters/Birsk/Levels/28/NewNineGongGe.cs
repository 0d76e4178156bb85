using System.Numerics;

/// <summary>Three pictures of nine squares. A button turns the same two squares on each picture. A complete picture no longer changes.</summary>
sealed class NewNineGongGe(RoomPart part, int[] pairs, int[] firstSquares, int[] presses)
    : PuzzleGame<Numbers, int>(part, new NewNineGongGe.Pictures(pairs, firstSquares))
{
    const double TurnSeconds = .35;

    ClickButton[] clickButton;
    SceneObject[] lastPressed;
    SceneObject[][] faces;      // the painted side of each square
    SceneObject[] whole;        // a shine round each complete picture

    protected override void Init()
    {
        clickButton.WhenPressed(Act);
        Solution = presses;
    }

    protected override Gesture GestureOf(int move) => clickButton[move];

    protected override void Sound(int move) => PlayNewSound("tnf_anniu1");

    protected override void Draw(Numbers state)
    {
        for (int square = 0; square < state.Count; square++)
        {
            var face = Face(square);
            face.StopTweens();
            (face.Visible, face.Scale) = (state[square] == 1, Vector2.One);
        }
        foreach (var (picture, shine) in whole.Index()) shine.Visible = Pictures.IsWhole(state, picture);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        lastPressed.Only(move);
        int[] turned = [.. Enumerable.Range(0, after.Count).Where(square => before[square] != after[square])];
        foreach (int square in turned) Face(square).Visible = true;
        Tween.Start(clickButton[move], TurnSeconds, () => t =>
        {
            foreach (int square in turned) Face(square).Scale = new(after[square] == 1 ? t : 1 - t, 1);
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    SceneObject Face(int square) => faces[square / Pictures.Squares][square % Pictures.Squares];

    /// <summary>For each square of each picture, 1 if its painted side is up.</summary>
    sealed class Pictures(int[] pairs, int[] firstSquares) : Rules<Numbers, int>
    {
        public const int Squares = 9;

        public override Numbers Start { get; } = new([.. firstSquares.SelectMany(PictureWith)]);

        /// <summary>A picture with only this square painted side up.</summary>
        static IEnumerable<int> PictureWith(int painted) => Enumerable.Range(0, Squares).Select(square => square == painted ? 1 : 0);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, pairs.Length / 2);

        public override Numbers Apply(Numbers state, int move) => new([.. state.Select((side, square) =>
            pairs.AsSpan(move * 2, 2).Contains(square % Squares) && !IsWhole(state, square / Squares) ? 1 - side : side)]);

        public override bool Solved(Numbers state) => state.All(side => side == 1);

        public static bool IsWhole(Numbers state, int picture) => state.Skip(picture * Squares).Take(Squares).All(side => side == 1);
    }
}
