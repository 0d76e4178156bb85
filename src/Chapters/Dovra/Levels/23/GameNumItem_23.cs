/// <summary>Stars that show how many lines they still need. The player connects two neighbours with two taps or by pulling, once or twice.
/// A picture appears when none of its stars needs another line.</summary>
/// <param name="from">One star of each pair that can be connected.</param>
/// <param name="to">The other star of each pair.</param>
/// <param name="lines">The number of lines between each pair in the solution. The numbers of the stars follow from it.</param>
/// <param name="pictures">The picture that each star belongs to.</param>
sealed class GameNumItem_23(RoomPart part, int[] from, int[] to, int[] lines, int[] pictures)
    : PuzzleGame<Numbers, int>(part, new Links(from, to, lines, pictures))
{
    ClickButton[] butClick;     // the stars
    ClickButton tipBut;         // the rule card
    SceneObject[][] goNumS;     // the numbers of each star, starting with 1
    SceneObject[][] goLine;     // a single and a double line for each pair
    SceneObject[] goWinShow;                        // the pictures
    SceneObject goSelect;                           // the ring around the chosen star
    Line pulled;

    const int None = -1;
    const float Faint = .35f;           // the lines of a completed picture
    Choice first;           // the star that the next tap connects
    bool isFresh;           // true if the current press has chosen the first star

    Links Stars => (Links)Rules;

    protected override void Init()
    {
        (TipsButton, GameInfoName, Pace, WinAfter) = (tipBut, "Dovra_23_GameInfo4", .25, 1.4);
        first = new(Part.Panel, Mark);
        foreach (var (star, button) in butClick.Index())
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                isFresh = first.Piece == None;
                if (isFresh) Tap(star);
            };
            button.onUp += () =>
            {
                if (!isFresh && button.Covers(button.Panel.FromScreen(Finger.instance.Position))) Tap(star);
            };
        }
        butClick.Pull(pulled, (one, other) =>
        {
            first.Clear();
            if (Stars.Between(one, other) is not None and var link) Act(link);
            else PlayNewSound("ui.no");
        });
    }

    void Tap(int star)
    {
        if (!IsOpen) return;
        int link = first.Piece == None ? None : Stars.Between(first.Piece, star);
        if (link != None && Now[link] < Links.Most)
        {
            Act(link);
            return;
        }
        PlayNewSound("key.pad");
        first.Set(star == first.Piece ? None : star);
    }

    void Mark(int star)
    {
        goSelect.Visible = star != None;
        if (star != None) goSelect.Position = butClick[star].Position;
    }

    protected override void Draw(Numbers state)
    {
        first.Clear();
        foreach (var (link, looks) in goLine.Index())
        {
            looks.Only(state[link] - 1);
            foreach (var look in looks) look.Alpha = Stars.IsWhole(state, pictures[from[link]]) ? Faint : 1;
        }
        foreach (var (star, button) in butClick.Index())
        {
            int missing = Stars.Missing(state, star);
            goNumS[star].Only(missing - 1);
            button.CanClick = missing > 0;
            button.Visible = !Stars.IsWhole(state, pictures[star]);
        }
        foreach (var (picture, look) in goWinShow.Index()) look.Visible = Stars.IsWhole(state, picture);
    }

    protected override void Show(Numbers before, int link, Numbers after, Action end)
    {
        if (goWinShow.Index().Any(picture => Stars.IsWhole(after, picture.Index) && !Stars.IsWhole(before, picture.Index))) PlayNewSound("appear");
        base.Show(before, link, after, end);
    }

    protected override void Sound(int link) => PlayNewSound("glass.tap");

    protected override Gesture GestureOf(int link) => butClick[to[link]];

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures =>
        Stars.SolutionFrom(Now) is { } way ? way.SelectMany(Taps) : Stars.SolutionFrom(Stars.Start)!.SelectMany(Taps).Prepend(ResetButton!);

    IEnumerable<Gesture> Taps(int link)
    {
        if (first.Piece != from[link]) yield return butClick[from[link]];
        yield return butClick[to[link]];
    }

    /// <summary>A state holds the number of lines between the stars of each pair.</summary>
    sealed class Links(int[] from, int[] to, int[] lines, int[] pictures) : Rules<Numbers, int>
    {
        public const int Most = 2;

        public override Numbers Start { get; } = new([.. lines.Select(_ => 0)]);

        bool Joins(int link, int star) => from[link] == star || to[link] == star;

        public int Between(int one, int other) =>
            Enumerable.Range(0, lines.Length).FirstOrDefault(link => Joins(link, one) && Joins(link, other) && one != other, None);

        public int Missing(Numbers state, int star) =>
            Enumerable.Range(0, lines.Length).Where(link => Joins(link, star)).Sum(link => lines[link] - state[link]);

        public bool IsWhole(Numbers state, int picture) =>
            Enumerable.Range(0, pictures.Length).All(star => pictures[star] != picture || Missing(state, star) == 0);

        public override IEnumerable<int> Moves(Numbers state) =>
            Enumerable.Range(0, lines.Length).Where(link => state[link] < Most && Missing(state, from[link]) > 0 && Missing(state, to[link]) > 0);

        public override Numbers Apply(Numbers state, int link) => state.With((link, state[link] + 1));
        public override bool Solved(Numbers state) => pictures.Distinct().All(picture => IsWhole(state, picture));

        /// <summary>Each picture has only one solution. If there is a line too many, the result is null.</summary>
        public override List<int>? SolutionFrom(Numbers state) => state.Index().Any(link => link.Item > lines[link.Index]) ? null
            : [.. Enumerable.Range(0, lines.Length).SelectMany(link => Enumerable.Repeat(link, lines[link] - state[link]))];
    }
}
