/// <summary>A diver looks for pearls hidden in the sand. His breath lasts for ten fields.
/// Each must hold a pearl, except the last one, which holds the treasure.</summary>
/// <param name="pearls">The fields of the pearls, in the order of the route.</param>
sealed class G53_ClickGame(RoomPart part, int[] pearls) : PuzzleGame<PearlDive.Dive, int>(part, new PearlDive(pearls))
{
    const double doMoveTime = .5, FadeSeconds = .2, FailSeconds = .3;

    ClickButton[] clickButtons; SceneObject[] goItems, goHollows, goPrints, goNums, goAiXins, goNear; SceneObject goSelect, tranMoveTarger; Anim aniWin;

    protected override void Init()
    {
        Pace = .6;
        Solution = [.. pearls, PearlDive.Treasure];
        clickButtons.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int field) => clickButtons[field];

    protected override void Sound(int field) => PlayNewSound("yek_Click");

    /// <summary>The diver shakes his head: the field is too far away, or he has been there.</summary>
    protected override void Refuse(int field) => tranMoveTarger.Shake();

    protected override void Draw(PearlDive.Dive dive)
    {
        tranMoveTarger.StopTweens();
        tranMoveTarger.Position = clickButtons[dive.Field].Home;
        aniWin.Pose(IsSolved ? 1 : 0);
        goSelect.Visible = false;
        Look(dive, dive.Moves);
    }

    void Look(PearlDive.Dive dive, int moves)
    {
        for (int i = 0; i < pearls.Length; i++) goItems[i].Visible = goHollows[i].Visible = dive.Was(pearls[i]);
        foreach (var (field, prints) in goPrints.Index()) prints.Visible = dive.Was(field) && !pearls.Contains(field);
        goNums.Only(dive.Found);
        foreach (var (i, heart) in goAiXins.Index()) heart.Visible = i >= moves;
        var near = IsOn ? Rules.Moves(dive).ToList() : [];
        foreach (var (i, frame) in goNear.Index())
        {
            frame.Visible = i < near.Count;
            if (frame.Visible) frame.Position = clickButtons[near[i]].Home;
        }
    }

    protected override void Show(PearlDive.Dive before, int field, PearlDive.Dive after, Action end)
    {
        var reached = PearlDive.Step(before, field, pearls);
        goSelect.Position = clickButtons[field].Home;
        QVMaster.show2DItemNeedHide(goSelect, FadeSeconds, () => QVMaster.hide2DItem(goSelect, FadeSeconds));
        foreach (var frame in goNear) frame.Visible = false;
        goAiXins[before.Moves].Visible = false;
        tranMoveTarger.MoveTo(clickButtons[field].Home, doMoveTime).Then(() =>
        {
            Look(reached, reached.Moves);
            if (reached.Found > before.Found) PlayNewSound("shine");
            if (Rules.Solved(reached)) QVPlayAn.PlayDefaultAniCanClick(aniWin, end);
            else if (reached.Moves < PearlDive.Breath) end();
            else
            {
                PlayNewSound("Yek37_GameReset");
                After(FailSeconds, () =>
                {
                    Draw(after);
                    end();
                });
            }
        });
    }
}

/// <summary>Seven by five fields, numbered from the lower left.</summary>
sealed class PearlDive(int[] pearls) : Rules<PearlDive.Dive, int>
{
    public const int Columns = 7, Rows = 5, Breath = 10, Treasure = Columns * Rows - 1;
    const int Finds = 10; // nine pearls and the treasure

    /// <param name="Found">The number of fields that held something.</param>
    /// <param name="Trodden">One bit for each field that the diver has visited. He visits no field twice.</param>
    public readonly record struct Dive(int Field, int Moves, int Found, long Trodden)
    {
        public bool Was(int field) => (Trodden >> field & 1) == 1;
    }

    public override Dive Start => default;

    public override IEnumerable<int> Moves(Dive dive) => dive.Moves == Breath ? [] : Enumerable.Range(0, Columns * Rows).Where(field =>
        !dive.Was(field) && Math.Abs(field % Columns - dive.Field % Columns) + Math.Abs(field / Columns - dive.Field / Columns) == 1);

    /// <summary>If the diver runs out of breath without all pearls, he starts again.</summary>
    public override Dive Apply(Dive dive, int field)
    {
        var reached = Step(dive, field, pearls);
        return reached.Moves < Breath || Solved(reached) ? reached : Start;
    }

    public static Dive Step(Dive dive, int field, int[] pearls) =>
        new(field, dive.Moves + 1, dive.Found + (field == Treasure || pearls.Contains(field) ? 1 : 0), dive.Trodden | 1L << field);

    public override bool Solved(Dive dive) => dive is { Field: Treasure, Found: Finds };
}
