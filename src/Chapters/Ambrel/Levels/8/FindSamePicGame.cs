using System.Numerics;

/// <summary>Six shut eyes in a ring, three pairs. The player opens two at a time, and a matching pair stays open.</summary>
sealed class FindSamePicGame(RoomPart part) : PuzzleGame(part)
{
    const double HalfTurn = .35, LookSeconds = .7;

    ClickButton[] itemArr;              // 0 and 1 are alike, 2 and 3, 4 and 5
    SceneObject[] backs, faces;

    readonly Queue<int> tapped = [];    // a quick player taps the next eyes while one still turns
    bool[] isOpen;
    int first = -1;
    bool isMoving;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => itemArr.Length * 2 * (HalfTurn + Clock.Frame);

    /// <summary>The eye to open next: the match of the one that the player has just opened, or any.</summary>
    int Next => first < 0 ? Array.IndexOf(isOpen, false) : first ^ 1;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return itemArr[Next];
        }
    }

    protected override void Init()
    {
        isOpen = new bool[itemArr.Length];
        for (int i = 0; i < itemArr.Length; i++)
        {
            int tapped = i;
            itemArr[i].onDown += () => Tap(tapped);
        }
        ResetAll(true);
    }

    /// <summary>Shuts all eyes and shuffles them.</summary>
    public override void ResetAll(bool isInstant)
    {
        first = -1;
        Array.Clear(isOpen);
        int[] places = [.. Enumerable.Range(0, itemArr.Length)];
        QVTool.Random.sort(places);
        foreach (var (i, place) in places.Index())
        {
            (itemArr[i].Position, itemArr[i].CanClick) = (itemArr[place].Home, true);
            Look(i);
        }
    }

    void Look(int eye)
    {
        (backs[eye].Visible, faces[eye].Visible) = (!isOpen[eye], isOpen[eye]);
        backs[eye].Scale = faces[eye].Scale = Vector2.One;
    }

    void Tap(int eye)
    {
        tapped.Enqueue(eye);
        if (!IsMoving) Routine.Start(this, TurnTapped);
    }

    async Task TurnTapped(Routine routine)
    {
        while (tapped.TryDequeue(out int eye))
        {
            if (!IsOpen || isOpen[eye] && eye != first) continue;
            Clock.instance.BeginAnew();     // a tap isn't background, however many were made before it
            isMoving = true;
            await Choose(routine, eye);
            isMoving = false;
        }
    }

    async Task Choose(Routine routine, int eye)
    {
        int other = first;
        first = other < 0 ? eye : -1;
        await Turn(routine, eye);
        if (other >= 0 && other != eye) await Judge(routine, other, eye);
    }

    async Task Judge(Routine routine, int one, int other)
    {
        if (one / 2 == other / 2)
        {
            PlayNewSound("shine");
            itemArr[one].CanClick = itemArr[other].CanClick = false;
            if (isOpen.All(open => open)) Finish();
            return;
        }
        await routine.Seconds(LookSeconds);
        await Turn(routine, one, other);
    }

    /// <summary>Opens the shut eyes and shuts the open ones.</summary>
    async Task Turn(Routine routine, params int[] eyes)
    {
        PlayNewSound("card");
        foreach (int eye in eyes) (isOpen[eye] ? faces : backs)[eye].ScaleTo(new(1, .05f), HalfTurn);
        await routine.Seconds(HalfTurn + Clock.Frame);
        foreach (int eye in eyes)
        {
            isOpen[eye] = !isOpen[eye];
            Look(eye);
            var seen = (isOpen[eye] ? faces : backs)[eye];
            seen.Scale = new(1, .05f);
            seen.ScaleTo(Vector2.One, HalfTurn);
        }
        await routine.Seconds(HalfTurn + Clock.Frame);
    }

    protected override async Task Solve(Routine routine)
    {
        while (isOpen.Contains(false)) await Choose(routine, Next);
    }

    protected override void DrawSolved()
    {
        Array.Fill(isOpen, true);
        for (int i = 0; i < isOpen.Length; i++) Look(i);
    }
}
