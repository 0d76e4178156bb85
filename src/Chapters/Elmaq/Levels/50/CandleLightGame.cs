using System.Numerics;

/// <summary>A ring of candles and a lighter. The player can only light dark candles, and each one switches the two opposite.
/// The game is won when all candles burn.</summary>
/// <param name="connectList">For each candle, the two opposite ones.</param>
sealed class CandleLightGame(RoomPart part, int[][] connectList) : PuzzleGame<Numbers, int>(part, new Ring(connectList))
{
    const double FlySeconds = .3, BurnSeconds = .3;
    static readonly Vector2 flame = new(0, 46);     // from a wick to the foot of the lighter that lights it

    ClickButton[] clickBtns;        // the candles
    SceneObject[] laZhuLiang;       // the flame of each candle
    SceneObject dahuoji;                // the lighter, out of its holder
    Anim[] yan;                         // the smoke of each candle as it goes out

    protected override void Init()
    {
        HasWinSound = false;        // the lighter and the lid have their own sounds
        clickBtns.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int candle) => clickBtns[candle];

    protected override void Sound(int candle) { } // the sound plays when the candle burns

    /// <summary>The candle is already burning.</summary>
    protected override void Refuse(int candle)
    {
        PlayNewSound("ui.no");
        laZhuLiang[candle].Shake();
    }

    protected override void Draw(Numbers burning)
    {
        foreach (var (candle, flame) in laZhuLiang.Index()) flame.Visible = burning[candle] == 1;
    }

    protected override void Show(Numbers before, int candle, Numbers after, Action end) =>
        dahuoji.MoveTo(laZhuLiang[candle].Home + flame, FlySeconds).Then(() =>
        {
            PlayNewSound("kdb_50_lazhuran");
            Burn(after);
            dahuoji.MoveTo(dahuoji.Home, FlySeconds).Delay(BurnSeconds).Then(end);
        });

    /// <summary>Lights and blows out candles without the player.</summary>
    public void OnChangeCandle(Numbers burning)
    {
        PlayNewSound("kdb_50_lazhuximie");
        Burn(burning);
    }

    void Burn(Numbers burning)
    {
        for (int candle = 0; candle < burning.Count; candle++) if (laZhuLiang[candle].Visible && burning[candle] == 0) yan[candle].Flash();
        Draw(burning);
    }

    sealed class Ring(int[][] connectList) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(new int[connectList.Length]);

        public override IEnumerable<int> Moves(Numbers burning) => Enumerable.Range(0, burning.Count).Where(candle => burning[candle] == 0);

        public override Numbers Apply(Numbers burning, int candle) =>
            burning.With([(candle, 1), .. connectList[candle].Select(other => (other, 1 - burning[other]))]);

        public override bool Solved(Numbers burning) => burning.All(one => one == 1);
    }
}
