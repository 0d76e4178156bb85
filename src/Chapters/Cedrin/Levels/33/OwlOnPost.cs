using System.Numerics;

/// <summary>An owl on a bedpost. Let go beside its own mattress it stays there; from anywhere else it slides down.</summary>
sealed class OwlOnPost : Latchlight.Lock
{
    const float Top = -600, Near = 34, Hop = 130;       // the end of the post, how exactly it must be let go, and how high a tap lifts it
    const double FallSeconds = .3, SettleSeconds = .15;

    readonly ClickButton owl;
    readonly float height;

    /// <param name="height">Where its mattress is, as the owl's surroundings see it.</param>
    public OwlOnPost(RoomPart part, ClickButton owl, float height) : base(part, start: [0], answer: [1], clue: null)
    {
        (this.owl, this.height) = (owl, height);
        owl.LetPull(() => new(owl.Home.X, Top, owl.Home.X, owl.Home.Y), () => !IsSolved, drop: LetGo);
    }

    // The owl's wings are heard.
    protected override bool HasFanfare => false;

    void LetGo()
    {
        if (owl.Position.Y == owl.Home.Y)
        {
            Turn(end => Slide(owl.Home.Y - Hop, SettleSeconds).Then(() => Fall(end)));
            return;
        }
        Now[0] = MathF.Abs(owl.Position.Y - height) <= Near ? 1 : 0;
        Turn(end =>
        {
            if (Now[0] == 1) Slide(height, SettleSeconds).Then(end);
            else Fall(end);
        });
    }

    void Fall(Action end)
    {
        Play("pvr_xialuo");
        Slide(owl.Home.Y, FallSeconds).Then(end);
    }

    Tween Slide(float to, double seconds) => Tween.Start(owl, seconds, () =>
    {
        float from = owl.Position.Y;
        return t => Place(from + (to - from) * t);
    });

    void Place(float y) => owl.Position = new(owl.Home.X, y);

    protected override void Draw() => Place(Now[0] == 1 ? height : owl.Home.Y);

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        if (Now[0] != answer[0]) yield return Gesture.To(owl, new Vector2(owl.Home.X, height));
    }
}
