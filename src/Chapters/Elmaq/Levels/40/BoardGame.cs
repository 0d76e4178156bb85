/// <summary>Chessmen on a board of four by four. Eight arrows push a row to the left, or a column down, by one field.
/// The game is won when no row or column has two men of the same kind.</summary>
/// <param name="start">The field of each man at first.</param>
/// <param name="kinds">The kind of each man.</param>
sealed class BoardGame(RoomPart part, int[] start, int[] kinds) : ShiftingGame(part, new Ranks(start, kinds))
{
    const int Size = 4;

    ClickButton[] boardClasses, baseButtons; SceneObject[] showLights; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Elmaq_40_GameInfo4");
        Solution = [1, 1, 1, 0, 5, 1, 0, 0, 5, 6, 6, 3, 3, 6];
        Shift(boardClasses, "wisk_40_qiziyidon", baseButtons);
        foreach (var man in boardClasses)
            man.onDown += () =>
            {
                if (IsOpen) man.Shake();        // only the arrows move the men
            };
    }

    /// <summary>The arrow shines while it pushes.</summary>
    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        showLights[move].Visible = true;
        base.Show(before, move, after, () =>
        {
            showLights[move].Visible = false;
            end();
        });
    }

    sealed class Ranks(int[] start, int[] kinds) : Rows(Size, Size, start, goal: [], kinds, oneWay: true)
    {
        static readonly int[][] lines = Sites.Grid(Size, Size);
        readonly int[] men = kinds;

        public override bool Solved(Numbers state) => lines.All(line => line.Select(field => men[state.IndexOf(field)]).Distinct().Count() == Size);
    }
}
