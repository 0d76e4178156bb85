/// <summary>Nails with grooves between them. The player drags a thread along the grooves. A tap on a groove also lays a thread there, or removes it.</summary>
sealed class NailBoard : Lock
{
    readonly ClickButton[] nails, threads;
    readonly SceneObject[] laid;
    readonly Line loose;
    readonly int[] from, to;
    int last;                           // the nail that the loose end hangs on

    /// <param name="threads">A button for each groove.</param>
    /// <param name="laid">The thread in each groove.</param>
    /// <param name="loose">The loose end, which follows the finger.</param>
    /// <param name="from">The nail at the start of each groove.</param>
    /// <param name="answer">1 for each groove that needs a thread.</param>
    public NailBoard(RoomPart part, ClickButton[] nails, ClickButton[] threads, SceneObject[] laid, Line loose, int[] from, int[] to, int[] answer, string clue)
        : base(part, new int[answer.Length], answer, clue)
    {
        (this.nails, this.threads, this.laid, this.loose, this.from, this.to) = (nails, threads, laid, loose, from, to);
        loose.Points = [];
        nails.PullThrough(start =>
        {
            last = start;
            if (!IsOver) nails[start].WhenLetGo(() => loose.Points = []);
            return !IsOver;
        }, Lay);
        foreach (var nail in nails)
        {
            nail.clickSnd = "none";
            nail.onDrag += finger => loose.Points = IsOver ? [] : [loose.FromScreen(nails[last].Middle), loose.FromScreen(finger.Position)];
        }
        foreach (var (road, thread) in threads.Index()) thread.onDown += () => Set(road, 1 - Now[road]);
    }

    bool Lay(int start, int end)
    {
        int road = Enumerable.Range(0, from.Length).FirstOrDefault(Joins, -1);
        if (road < 0 || IsOver) return false;
        last = end;
        if (Now[road] == 0) Set(road, 1);
        return true;

        bool Joins(int road) => (from[road], to[road]) == (start, end) || (from[road], to[road]) == (end, start);
    }

    void Set(int road, int isLaid)
    {
        if (IsOver) return;
        if (isLaid == 1) Play("string51");
        Now[road] = isLaid;
        Draw();
        Judge();
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        for (int road = 0; road < answer.Length; road++)
            if (Now[road] != answer[road]) yield return answer[road] == 1 ? nails.Through(from[road], to[road]) : threads[road];
    }

    protected override void Draw()
    {
        for (int road = 0; road < laid.Length; road++) laid[road].Visible = Now[road] == 1;
    }
}
