using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Who made the game. The names roll by until the window is closed.</summary>
public sealed class Producer : Window
{
    const double time = 40;
    static readonly Vector2 start = new(260, 480), end = new(260, -420);

    readonly InterfaceButton close = null!;
    readonly SceneObject roll = null!;

    public Producer(Scene scene) : base(scene, "credits", ("team", "Latchlight")) => close.onClick = Back;

    public void Show()
    {
        Open();
        Roll();
    }

    void Roll()
    {
        roll.Position = start;
        roll.MoveTo(end, time).Ease(Ease.Linear).Then(Roll);
    }

    public override void Back()
    {
        Run.Current.Clock.StopTweens(roll);
        Close();
    }
}
