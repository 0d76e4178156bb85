using System.Numerics;

/// <summary>An owl on a bedpost. It stays if the player lets go of it beside its own mattress. From anywhere else it slides down.</summary>
sealed class OwlOnPost : Lock
{
    const float Top = -600;     // the top of the post
    const float Near = 34;      // how close to the mattress the player must let go
    const float Hop = 130;      // how high a tap lifts the owl
    const double FallSeconds = .3, SettleSeconds = .15;

    readonly ClickButton owl;
    readonly float height;

    /// <param name="height">The height of the owl's mattress, in the coordinates of the owl's position.</param>
    public OwlOnPost(RoomPart part, ClickButton owl, float height) : base(part, start: [0], answer: [1], clue: null)
    {
        (this.owl, this.height) = (owl, height);
        owl.LetPull(() => new(owl.Home.X, Top, owl.Home.X, owl.Home.Y), () => !IsSolved, drop: LetGo);
    }

    // The player hears the owl's wings instead.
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

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        if (Now[0] != answer[0]) yield return Gesture.To(owl, new Vector2(owl.Home.X, height));
    }
}
