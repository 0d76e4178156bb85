/// <summary>Six lamps, each with a shadow. Two shadows are alike, and the player taps both lamps. After a wrong pair the lamps change places.
/// After the right one, new shadows appear.</summary>
sealed class FindSameGame(RoomPart part) : PuzzleGame(part)
{
    const double MoveSeconds = .8, SignSeconds = .9;

    ClickButton[] lamps;                // the first two are the pair
    SceneObject[] firsts, seconds;      // their shadows in each round
    SceneObject[] lights;               // one for each round won

    Choice chosen;
    int[] order;                        // the lamp at each place
    int round;
    bool isMoving, isMixing;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => 2 * SignSeconds;
    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return lamps[chosen.Piece == 0 ? 1 : 0];
        }
    }

    protected override void Init()
    {
        chosen = new(lamps);
        order = [.. Enumerable.Range(0, lamps.Length)];
        foreach (var (i, lamp) in lamps.Index()) lamp.onDown += () => Tap(i);
        Mix(isInstant: true);
        Draw();
    }

    void Tap(int lamp)
    {
        if (isMixing) Clock.instance.When(this, () => !isMixing, () => Tap(lamp)); // the player follows it with their eyes
        if (!IsOpen) return;
        int other = chosen.Piece;
        chosen.Clear();
        if (other < 0) chosen.Set(lamp, lamps[lamp].Position);
        else if (other != lamp) Judge(other, lamp);
    }

    void Judge(int one, int other)
    {
        if (one + other == 1)
        {
            PlayNewSound("morlo_kaideng0");
            round++;
            lights[round - 1].Visible = true;
            if (round == 2) Finish();
            else Pause(SignSeconds, () =>
            {
                Draw();
                Mix(isInstant: false);
            });
            return;
        }
        PlayNewSound("morlo_kaideng");
        lamps[one].Shake();
        lamps[other].Shake();
        Pause(SignSeconds, () => Mix(isInstant: false));
    }

    void Mix(bool isInstant)
    {
        QVTool.Random.sort(order);
        for (int place = 0; place < order.Length; place++)
        {
            var lamp = lamps[order[place]];
            if (isInstant) lamp.Position = lamps[place].Home;
            else lamp.MoveTo(lamps[place].Home, MoveSeconds);
        }
        isMixing = !isInstant;
        if (isMixing) Pause(MoveSeconds, () => isMixing = false);
    }

    void Pause(double seconds, Action then)
    {
        isMoving = true;
        After(seconds, () =>
        {
            isMoving = false;
            then();
        });
    }

    void Draw()
    {
        for (int i = 0; i < lamps.Length; i++) (firsts[i].Visible, seconds[i].Visible) = (round == 0, round > 0);
        for (int i = 0; i < lights.Length; i++) lights[i].Visible = i < round;
    }

    public override void ResetAll(bool isInstant)
    {
        chosen.Clear();
        Mix(isInstant);
    }

    protected override async Task Solve(Routine routine)
    {
        chosen.Clear();
        for (; round < 2; await routine.Seconds(SignSeconds))
        {
            round++;
            Draw();
        }
    }

    protected override void DrawSolved()
    {
        round = 2;
        Draw();
    }
}
