using System.Numerics;

namespace Latchlight;

/// <summary>The credits. They pause, roll up to a word of thanks, and begin again until the player closes the window.</summary>
public sealed class Producer : Window
{
    const double time = 40, RestSeconds = 3; // time: for a whole round with its two pauses
    const float ToThanks = 400, ToStart = 800;

    [FromDrawing] readonly InterfaceButton close = null!;
    [FromDrawing] readonly SceneObject roll = null!;

    public Producer(Scene scene) : base(scene, "credits") => close.onClick = Back;

    public void Show()
    {
        Open();
        Roll();
    }

    void Roll()
    {
        roll.Position = roll.Home;
        RollTo(ToThanks).Then(() => RollTo(ToStart).Then(Roll));
    }

    Tween RollTo(float way)
    {
        float left = way - (roll.Home.Y - roll.Position.Y);
        return roll.MoveTo(roll.Home - new Vector2(0, way), (time - 2 * RestSeconds) * left / ToStart).Ease(Ease.Linear).Delay(RestSeconds);
    }

    public override void Back()
    {
        roll.StopTweens();
        Close();
    }
}
