/// <summary>Lit windows. A tapped window goes dark, and the lamps on its frame show how many floors and windows away the next one is.
/// After a wrong window they hop one by one, and then all windows light up again.</summary>
/// <remarks>The first window is free to choose. The game then picks each next one at random.</remarks>
sealed class BoardOrderClickGame(RoomPart part, int columns) : PuzzleGame(part)
{
    const int Any = -1;
    const double DarkSeconds = .4, LampSeconds = .3, RestSeconds = .3, WrongSeconds = .8;

    ClickButton TipsBtn; ClickButton[] boarBtns; SceneObject[] lights;
    SceneObject[][] up, below, left, right;         // the lamps of each window

    readonly List<int> lit = [];
    int next = Any;
    bool isBusy;

    /// <summary>Everything that looks different each time, so the level doesn't save it.</summary>
    public SceneObject[] Lights => [.. lights, .. Lamps];

    IEnumerable<SceneObject> Lamps => up.Concat(below).Concat(left).Concat(right).SelectMany(lamps => lamps);

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => (boarBtns.Length + 1) * (DarkSeconds + LampSeconds + RestSeconds);

    /// <summary>Ends only when the game does, because the next window isn't known until the last one is dark.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return boarBtns[next == Any ? 0 : next];
        }
    }

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Dovra_34_GameInfo3");
        boarBtns.WhenPressed(Press);
        ResetAll(true);
    }

    public override void ResetAll(bool isInstant)
    {
        lit.Clear();
        lit.AddRange(Enumerable.Range(0, boarBtns.Length));
        next = Any;
        Draw(Any);
    }

    void Press(int window)
    {
        if (!IsOpen) return;
        if (lit.Contains(window)) Routine.Start(this, async routine =>
        {
            isBusy = true;
            using (Hold()) await PutOut(window, routine);
            isBusy = false;
            if (lit.Count == 0 && IsOn) Finish();
        });
        else
        {
            PlayNewSound("ui.no");
            boarBtns[window].Shake();
        }
    }

    async Task PutOut(int window, Routine routine)
    {
        if (next != Any && next != window)
        {
            PlayNewSound("ui.no");
            foreach (var (i, lamp) in Lamps.Where(lamp => lamp.Visible).Index()) lamp.Hop(i);    // counts out the way that was right
            await routine.Seconds(WrongSeconds);
            ResetAll(false);
        }
        PlayNewSound("wisk_34_mukuai");
        lit.Remove(window);
        next = lit.Count > 0 ? lit[QVTool.Random.Range(0, lit.Count)] : Any;
        Draw(Any);
        lights[window].Visible = true;
        await routine.End(lights[window].FadeTo(0, DarkSeconds));
        Draw(window);
        await routine.Seconds(LampSeconds);
    }

    /// <param name="last">The window whose lamps point to the next one, or <see cref="Any"/>.</param>
    void Draw(int last)
    {
        for (int i = 0; i < boarBtns.Length; i++)
        {
            (lights[i].Visible, lights[i].Alpha) = (lit.Contains(i), 1);
            bool points = i == last && next != Any;
            int across = points ? next % columns - i % columns : 0, down = points ? next / columns - i / columns : 0;
            Count(left[i], -across);
            Count(right[i], across);
            Count(up[i], -down);
            Count(below[i], down);
        }
    }

    static void Count(SceneObject[] lamps, int count)
    {
        foreach (var (i, lamp) in lamps.Index()) lamp.Visible = i < count;
    }

    protected override async Task Solve(Routine routine)
    {
        while (lit.Count > 0)
        {
            await PutOut(next == Any ? lit[0] : next, routine);
            await routine.Seconds(RestSeconds);
        }
    }

    protected override void DrawSolved()
    {
        lit.Clear();
        next = Any;
        Draw(Any);
    }
}
