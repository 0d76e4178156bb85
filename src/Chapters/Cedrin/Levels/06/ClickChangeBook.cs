/// <summary>Books that tell the story of a life. The player pulls them out in order. A wrong book sends all of them back at once.
/// After the last one, they go back one by one.</summary>
/// <param name="places">The place of each book in that order.</param>
sealed class ClickChangeBook(RoomPart part, int[] places) : PuzzleGame<int, int>(part, new ClickChangeBook.Story(places))
{
    const double PullSeconds = .45, LookSeconds = .5, NextSeconds = .2;

    ClickButton[] bookbtnArr; Anim[] bookGameArr;      // a clip for each book, as it is pulled out

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (0, false);       // Close plays the sound of the win while the books go back
        bookbtnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int book) => bookbtnArr[book];

    protected override void Sound(int book) => PlayNewSound("book.open");

    protected override void Draw(int told)
    {
        for (int i = 0; i < bookGameArr.Length; i++) bookGameArr[i].Time = places[i] < told && told < places.Length ? 1 : 0;
    }

    protected override void Show(int before, int book, int after, Action end)
    {
        var gate = Hold();
        Pull([book], 0, 1, () =>
        {
            if (after == places.Length) After(LookSeconds, () => Close(End));
            else if (after > before) End();
            else After(LookSeconds, () =>
            {
                PlayNewSound("wrong");
                Pull([book, .. Enumerable.Range(0, places.Length).Where(other => places[other] < before)], 1, 0, End);
            });
        });

        void End()
        {
            gate.Dispose();
            end();
        }
    }

    void Close(Action end)
    {
        PlayNewSound("gameWin");
        foreach (var (book, place) in places.Index()) After(place * NextSeconds, () => Pull([book], 1, 0, place == places.Length - 1 ? end : () => { }));
    }

    void Pull(int[] books, float from, float to, Action end) =>
        Tween.Start(this, PullSeconds, () => t =>
        {
            foreach (int book in books) bookGameArr[book].Time = from + (to - from) * t;
        }).Then(end);

    /// <summary>The state is the number of books that are out.</summary>
    sealed class Story(int[] places) : Rules<int, int>
    {
        public override int Start => 0;
        public override IEnumerable<int> Moves(int told) => Enumerable.Range(0, places.Length).Where(book => places[book] >= told);
        public override int Apply(int told, int book) => places[book] == told ? told + 1 : 0;
        public override bool Solved(int told) => told == places.Length;
    }
}
