/// <summary>Rough stones on a tray. A tap lights the gem in a stone. Then the player must find all others of its kind.
/// A stone of another kind puts them out again.</summary>
sealed class LightFindSameGame(RoomPart part) : PuzzleGame(part)
{
    const int Rows = 4, PerKind = 6, None = -1;
    const double WrongSeconds = .8, KindSeconds = .6, ShowSeconds = .12;

    ClickButton[] stones;       // in columns
    SceneObject[][] gems;       // for each stone, a gem of each kind; only its own kind shows
    SceneObject[][] pips;       // for each kind, the columns in which it was found

    int[] kinds;
    bool[] isLit;
    int open = None;            // the kind that the player is looking for
    bool isMoving;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => stones.Length * ShowSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved && Array.IndexOf(isLit, false) is >= 0 and var dark)
                yield return stones[open == None ? dark : Enumerable.Range(0, stones.Length).First(i => !isLit[i] && kinds[i] == open)];
        }
    }

    protected override void Init()
    {
        // Each column holds each kind once, in random order.
        kinds = [.. Enumerable.Range(0, stones.Length / Rows).SelectMany(_ => QVTool.Random.sort(Enumerable.Range(0, Rows).ToArray()))];
        isLit = new bool[stones.Length];
        foreach (var (i, stone) in stones.Index())
        {
            stone.clickSnd = "none";
            stone.onDown += () => Light(i);
        }
        Draw();
    }

    void Light(int stone)
    {
        if (!IsOpen || isLit[stone]) return;
        isLit[stone] = true;
        bool isWrong = open != None && kinds[stone] != open;
        int before = open;
        if (!isWrong) open = kinds[stone];
        Draw();
        int found = kinds.Index().Count(other => isLit[other.Index] && other.Item == open);
        if (isWrong)
        {
            Play("morlo_dingError");
            Pause(WrongSeconds, () => PutOut(before, kinds[stone]));
        }
        else if (isLit.All(isOn => isOn)) Finish();
        else if (found < PerKind) Play($"morlo_ding{found}");
        else Pause(KindSeconds, () =>
        {
            Play("morlo_ding0");
            open = None;
        });
    }

    /// <summary>Puts out the unfinished kind and the stone that didn't match. Complete kinds keep shining.</summary>
    void PutOut(params int[] which)
    {
        for (int i = 0; i < stones.Length; i++)
            if (which.Contains(kinds[i]) && !IsWhole(kinds[i])) isLit[i] = false;
        open = None;
        Draw();
    }

    bool IsWhole(int kind) => kinds.Index().All(stone => stone.Item != kind || isLit[stone.Index]);

    void Pause(double seconds, Action then)
    {
        isMoving = true;
        var gate = Hold();      // a quick player already presses the next stone
        After(seconds, () =>
        {
            gate.Dispose();
            isMoving = false;
            then();
        });
    }

    static void Play(string sound) => PlayNewSound(sound);

    void Draw()
    {
        for (int i = 0; i < stones.Length; i++)
            for (int kind = 0; kind < Rows; kind++)
                gems[i][kind].Visible = isLit[i] && kinds[i] == kind;
        for (int kind = 0; kind < Rows; kind++)
            for (int n = 0; n < PerKind; n++)
                pips[kind][n].Visible = isLit[Array.IndexOf(kinds, kind, n * Rows, Rows)];
    }

    public override void ResetAll(bool isInstant)
    {
        Array.Fill(isLit, false);
        open = None;
        Draw();
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int stone in Enumerable.Range(0, stones.Length).Where(i => !isLit[i]).OrderBy(i => kinds[i]).ToArray())
        {
            isLit[stone] = true;
            Draw();
            Play("morlo_ding1");
            await routine.Seconds(ShowSeconds);
        }
    }

    protected override void DrawSolved()
    {
        Array.Fill(isLit, true);
        Draw();
    }
}
