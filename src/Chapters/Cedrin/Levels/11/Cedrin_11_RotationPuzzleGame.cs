using System.Numerics;

/// <summary>A puzzle for very small dragons, with one piece: an egg that has rolled out of its nest. One press sends it back.</summary>
sealed class Cedrin_11_RotationPuzzleGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([0], goal: [1], steps: 2))
{
    const double RollSeconds = .4;
    const float Fallen = 105;       // the angle of the egg outside the nest

    ClickButton btn;                // 0,0 of the group around it is the nest

    protected override void Init()
    {
        IsToy = true;
        new[] { btn }.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int _) => btn;

    protected override void Draw(Numbers state) => Roll(state[0]);

    protected override void Show(Numbers before, int _, Numbers after, Action end) => Tween.Start(this, RollSeconds, () => Roll).Then(end);

    void Roll(float way) => (btn.Position, btn.Rotation) = (Vector2.Lerp(btn.Home, Vector2.Zero, way), Fallen * (1 - way));
}
