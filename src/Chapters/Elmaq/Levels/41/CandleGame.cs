using System.Numerics;

/// <summary>Candles that must be lit in the right order. A wrong candle puts them all out.</summary>
/// <param name="tarPlayIndex">The candles, in the right order.</param>
sealed class CandleGame(RoomPart part, int[] tarPlayIndex) : PuzzleGame(part)
{
    const double StrikeSeconds = .35, BurnSeconds = .2, DoubtSeconds = .35, SmokeSeconds = .5;
    static readonly Vector2 wick = new(0, -168), hand = new(54, 70);     // wick: from a candle's middle; hand: from the wick to where the match comes from

    ClickButton[] baseButtons; SceneObject[] flames; SceneObject match;
    Anim[] smoke;                       // the smoke of each candle as it goes out

    readonly List<int> lit = [];
    bool isPlaying;

    protected override bool IsMoving => isPlaying;
    protected override double SolveSeconds => tarPlayIndex.Length * (StrikeSeconds + BurnSeconds);

    public override IEnumerable<Gesture> SolvingGestures => tarPlayIndex.Skip(lit.Count).Select(candle => (Gesture)baseButtons[candle]);

    protected override void Init()
    {
        (match.Visible, WinAfter) = (false, 1);
        baseButtons.WhenPressed(candle =>
        {
            if (IsOpen && !lit.Contains(candle)) Routine.Start(this, routine => Light(candle, routine));
        });
        Draw();
    }

    async Task Light(int candle, Routine routine)
    {
        isPlaying = true;
        var gate = Hold();
        Sound("match");
        var tip = baseButtons[candle].Position + wick;
        (match.Visible, match.Position) = (true, tip + hand);
        await routine.End(match.MoveTo(tip, StrikeSeconds));
        lit.Add(candle);
        Draw();
        await routine.Seconds(BurnSeconds);
        match.Visible = false;
        if (candle != tarPlayIndex[lit.Count - 1])
        {
            await routine.Seconds(DoubtSeconds);
            ResetAll(false);
            await routine.Seconds(SmokeSeconds);
        }
        isPlaying = false;
        gate.Dispose();
        if (lit.Count == tarPlayIndex.Length) Finish();
    }

    /// <summary>Puts all candles out.</summary>
    public override void ResetAll(bool isInstant)
    {
        if (!isInstant)
        {
            Sound("wisk_41_huoyan");
            foreach (int candle in lit) smoke[candle].Flash();
        }
        lit.Clear();
        Draw();
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int candle in tarPlayIndex.Skip(lit.Count).ToArray()) await Light(candle, routine);
    }

    protected override void DrawSolved()
    {
        lit.Clear();
        lit.AddRange(tarPlayIndex);
        Draw();
    }

    void Draw()
    {
        foreach (var (candle, flame) in flames.Index()) flame.Visible = lit.Contains(candle);
    }

    static void Sound(string name) => PlayNewSound(name);
}
