/// <summary>Shuffled tiles lie face down, three of each kind. Three alike in a row stay up, but a wrong tile turns the whole try back.
/// There may be an odd tile without a kind. It always ends a try, and it alone is face up at the end.</summary>
/// <param name="right">The sound for three alike.</param>
/// <param name="wrong">The sound when a try turns back, or null for none.</param>
/// <param name="backAfter">The seconds from the press on a wrong tile until the try turns back.</param>
sealed class ThreeXiaoGame(RoomPart part, string right = "xiaodui", string? wrong = "xiaocuo", double backAfter = 1) : PuzzleGame(part)
{
    const int Alike = 3;
    const double TurnSeconds = .4, LookSeconds = .8;

    ClickButton[] tiles;    // three tiles of a kind, then the next three
    Anim[] faces;
    SceneObject[] found;    // a light for each kind that was found

    readonly List<int> attempt = [];
    bool[] isUp;
    bool isTurningBack;

    int Kinds => tiles.Length / Alike;
    IEnumerable<int> HiddenOf(int kind) => Enumerable.Range(kind * Alike, Alike).Where(tile => !isUp[tile]);
    IEnumerable<int> KindsLeft => Enumerable.Range(0, Kinds).OrderByDescending(kind => attempt.Exists(tile => tile / Alike == kind));

    protected override bool IsMoving => isTurningBack;
    protected override double SolveSeconds => Kinds * (Alike * TurnSeconds + LookSeconds);

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            bool isOddUp = attempt.Exists(tile => tile / Alike == Kinds);
            if (isOddUp) yield return tiles[Enumerable.Range(0, Kinds).SelectMany(HiddenOf).Last()];    // a second tile turns the odd one back
            foreach (int tile in KindsLeft.SelectMany(HiddenOf)) yield return tiles[tile];
        }
    }

    protected override void Init()
    {
        isUp = new bool[tiles.Length];
        if (tiles.Length % Alike > 0) WinAfter = 2 * LookSeconds + 2 * TurnSeconds;
        var dealt = tiles[..(Kinds * Alike)];
        foreach (var (tile, place) in dealt.Zip(QVTool.Random.sort([.. dealt.Select(tile => tile.Home)]))) tile.Position = place;
        tiles.WhenPressed(tile =>
        {
            if (IsOpen && !isUp[tile]) Try(tile);
        });
        ShowFound();
    }

    void Try(int tile)
    {
        PlayNewSound("Click");
        Turn(tile, up: true);
        attempt.Add(tile);
        if (tile / Alike != attempt[0] / Alike) TurnBack();
        else if (attempt.Count == Alike)
        {
            attempt.Clear();
            if (Enumerable.Range(0, Kinds).SelectMany(HiddenOf).Any()) After(TurnSeconds, () =>
            {
                ShowFound();
                PlayNewSound(right);
            });
            else Finish();
        }
    }

    void Turn(int tile, bool up)
    {
        isUp[tile] = up;
        faces[tile].Play(speed: up ? 1 : -1);
    }

    void TurnBack()
    {
        isTurningBack = true;
        After(backAfter, () =>
        {
            if (wrong != null) PlayNewSound(wrong);
            ResetAttempt();
            After(TurnSeconds, () => isTurningBack = false);
        });
    }

    void ResetAttempt()
    {
        attempt.ForEach(tile => Turn(tile, up: false));
        attempt.Clear();
    }

    void ShowFound()
    {
        int kinds = isUp.Count(up => up) / Alike;
        foreach (var (i, light) in found.Index()) light.Visible = i < kinds;
    }

    public override void ResetAll(bool isInstant)
    {
        ResetAttempt();
        for (int tile = 0; tile < tiles.Length; tile++) if (isUp[tile]) Turn(tile, up: false);
        ShowFound();
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int kind in KindsLeft.ToList())
        {
            if (!HiddenOf(kind).Any()) continue;
            foreach (int tile in HiddenOf(kind).ToList())
            {
                PlayNewSound("Click");
                Turn(tile, up: true);
                await routine.Seconds(TurnSeconds);
            }
            ShowFound();
            PlayNewSound(right);
            await routine.Seconds(LookSeconds);
        }
    }

    /// <summary>If there is an odd tile, it turns up and the others turn back. The player sees them turn only right after the win.</summary>
    protected override void DrawSolved()
    {
        bool isSeen = isUp.Contains(true);
        foreach (var (tile, face) in faces.Index())
        {
            bool isLast = tile / Alike == Kinds, staysUp = isLast || tiles.Length % Alike == 0;
            if (!isSeen) face.Pose(staysUp ? 1 : 0);
            else if (isUp[tile] != staysUp) After(isLast ? 2 * LookSeconds : LookSeconds, () => Turn(tile, staysUp));
        }
        foreach (var light in found) light.Visible = true;
    }
}
