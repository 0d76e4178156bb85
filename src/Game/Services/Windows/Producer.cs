using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Who made the game. The names roll by until the window is closed.</summary>
public sealed class Producer : Window
{
    const double time = 40;
    static readonly Vector2 first = new(320, 120), start = new(320, 560), end = new(320, -300);

    readonly InterfaceButton close = null!;
    readonly SceneObject roll = null!;

    public Producer(Scene scene) : base(scene, "credits", ("team", "Latchlight")) => close.onClick = Back;

    public void Show()
    {
        Open();
        Roll(first);
    }

    // The first names are there at once.
    void Roll(Vector2 from)
    {
        roll.Position = from;
        roll.MoveTo(end, time * (from.Y - end.Y) / (start.Y - end.Y)).Ease(Ease.Linear).Then(() => Roll(start));
    }

    public override void Back()
    {
        Run.Current.Clock.StopTweens(roll);
        Close();
    }
}
