using System.Numerics;

/// <summary>Four lamps on one pipe. Lighting one changes another too. All must burn.</summary>
sealed class LinkedLamps : Rules<Numbers, int>
{
    public static readonly int[] links = [2, 0, 3, 1];

    public override Numbers Start { get; } = new(0, 0, 0, 0);
    public override IEnumerable<int> Moves(Numbers lamps) => Enumerable.Range(0, links.Length).Where(lamp => lamps[lamp] == 0);
    public override Numbers Apply(Numbers lamps, int lit) => lamps.With((lit, 1), (links[lit], 1 - lamps[links[lit]]));
    public override bool Solved(Numbers lamps) => lamps.All(lamp => lamp == 1);
}

sealed class DiandengGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new LinkedLamps())
{
    const double LightSeconds = .5, RollSeconds = .6;
    static readonly Vector2 up = new(1, .05f);

    ClickButton[] btns; SceneObject[] fires, blinds; SceneObject aniRoot; Anim ani, aniSmoke;

    protected override void Init() => btns.WhenPressed(lamp =>
    {
        if (!IsOn) return;
        if (Inventory.instance.selectItemId == Birsk_51.Candle) Act(lamp);
        else if (Inventory.instance.NewInHand >= 0) ShowTextInfo.instance.showCanotDo();
        else
        {
            PlayNewSound("candle.out");
            aniSmoke.Flash();
        }
    });

    protected override Gesture GestureOf(int lamp) => new(btns[lamp]) { With = Birsk_51.Candle };

    protected override void Sound(int lamp) => PlayNewSound("match");

    protected override void Draw(Numbers lamps)
    {
        foreach (var (i, lamp) in lamps.Index()) (fires[i].Visible, blinds[i].Visible, blinds[i].Scale) = (lamp == 1, lamp == 0, Vector2.One);
    }

    protected override void Show(Numbers before, int lamp, Numbers after, Action end)
    {
        aniRoot.Position = btns[lamp].Position;
        ani.Time = 0;
        ani.Play();
        After(LightSeconds, () =>
        {
            if (after.Sum() == before.Sum()) PlayNewSound("velt_chuilian");
            PlayNewSound("scroll");
            foreach (var (i, fire) in fires.Index())
                if (before[i] != after[i]) Roll(blinds[i], fire.Visible = after[i] == 1);
            After(RollSeconds, () =>
            {
                Draw(after);
                end();
            });
        });
    }

    static void Roll(SceneObject blind, bool isUp)
    {
        (blind.Visible, blind.Scale) = (true, isUp ? Vector2.One : up);
        blind.ScaleTo(isUp ? up : Vector2.One, RollSeconds);
    }
}
