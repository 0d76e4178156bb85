using System.Numerics;

namespace Engine;

/// <summary>What a press is meant for: the thing that the player saw there. If it moves meanwhile, the press goes with it.</summary>
/// <param name="Button">None if there is nothing on the pane to be pressed.</param>
/// <param name="Inside">The place in the button's own coordinates; without a button, in the window.</param>
readonly record struct Aim(Pane? Pane, BaseButton? Button, Vector2 Inside)
{
    readonly object? subject = Pane?.Subject;

    /// <summary>Where that lies now.</summary>
    public Vector2 Place => Button?.ToScreen(Inside) ?? Inside;

    /// <summary>Nothing else has come over it.</summary>
    public bool IsThere(Screen screen) => Pane is { Exists: true } && screen.AimAt(Place) is var now && (now.Pane, now.Button, now.subject) == (Pane, Button, subject);
}
