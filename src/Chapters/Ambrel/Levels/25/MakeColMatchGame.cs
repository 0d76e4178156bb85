/// <summary>An umbrella from above: eight panels round its tip, with four strips each. The player taps two panels to swap them.
/// A strip lights up where it belongs, and all must shine.</summary>
sealed class MakeColMatchGame(RoomPart part) : PuzzleGame<Numbers, (int One, int Other)>(part, new Slots(pieces: 8))
{
    const int Strips = 4;
    const float Degrees = 45;
    const double SwapSeconds = .6;

    ClickButton[] itemArr;      // the panels
    SceneObject[] frames;       // the frame of each panel while it is chosen
    SceneObject[][] lights;     // the shining strips of each panel
    Choice chosen;

    protected override void Init()
    {
        Deal();
        chosen = new(Part.Panel, frames.Only);
        foreach (var (panel, button) in itemArr.Index()) button.onDown += () => Tap(panel);
        itemArr.WhenPulledTo(itemArr, Tap);
    }

    void Tap(int panel)
    {
        if (!IsOn) return;
        int first = chosen.Piece;
        chosen.Set(first < 0 ? panel : -1);
        if (first >= 0 && first != panel) Act((Math.Min(first, panel), Math.Max(first, panel)));
    }

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures =>
    [
        .. chosen.Piece < 0 ? (Gesture[])[] : [itemArr[chosen.Piece]], // a second tap cancels the choice
        .. Rules.SolutionFrom(Now)!.SelectMany(move => (Gesture[])[itemArr[move.One], itemArr[move.Other]]),
    ];

    protected override Gesture GestureOf((int One, int Other) move) => itemArr[move.Other];

    protected override void Sound((int One, int Other) move) => PlayNewSound("cloth");

    protected override void Draw(Numbers state)
    {
        chosen.Clear();
        for (int i = 0; i < itemArr.Length; i++) itemArr[i].Rotation = state[i] * Degrees;
        Look(state);
    }

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < itemArr.Length; i++)
            for (int strip = 0; strip < Strips; strip++) lights[i][strip].Visible = StripOf(i, strip) == StripOf(state[i], strip);
    }

    static int StripOf(int panel, int strip) => Ambrel_25.strips[panel * Strips + strip];

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        Swing(move.One);
        Swing(move.Other).Then(() =>
        {
            Look(after);
            end();
        });

        Tween Swing(int panel)
        {
            itemArr[panel].Raise();
            return itemArr[panel].TurnTo(itemArr[panel].Rotation + MathF.IEEERemainder((after[panel] - before[panel]) * Degrees, 360), SwapSeconds);
        }
    }
}
