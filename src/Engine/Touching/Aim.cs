using System.Numerics;

namespace Engine;

/// <summary>The target of a press: what the player saw there. If the target moves before the press is carried out, the press goes with it.</summary>
/// <param name="Button">Null if the press hit no button.</param>
/// <param name="Inside">The place in the button's own coordinates. Without a button, in the window.</param>
readonly record struct Aim(Pane? Pane, BaseButton? Button, Vector2 Inside)
{
    readonly object? subject = Pane?.Subject;

    /// <summary>True if the press came too early.</summary>
    public bool WasEarly { get; } = Pane is not { IsOpen: true } || Button?.IsComing == true;

    /// <summary>True if the player caught the target in flight, with no other button under it.</summary>
    public bool IsCaught { get; init; }

    /// <summary>What the player didn't mean, although it was there: items that nobody could see yet, and pieces that only flew past.
    /// Once they have come to rest, they count again.</summary>
    public BaseButton[]? Others { get; init; }

    /// <summary>True for a notch of the mouse wheel. It turns its target on, even if that has moved under something else.</summary>
    public bool IsNotch { get; init; }

    /// <summary>Where the target is now, in the window.</summary>
    public Vector2 Place => Button?.ToScreen(Inside) ?? Inside;

    /// <summary>True if the target takes presses now. Otherwise they wait.</summary>
    public bool IsOpen => Pane is { IsOpen: true } && Button?.IsComing != true;

    /// <summary>True if the press waits for what will lie there. Until then, the place may be empty, or something may pass over it.</summary>
    public bool WaitsForPlace(Screen screen) => Button?.MeansPlace == true && Pane is { Exists: true, IsOpen: false } && screen.AimAt(Place).Pane == Pane;

    /// <summary>True if the target is still there and nothing else has come over it.</summary>
    public bool IsThere(Screen screen)
    {
        if (Pane is not { Exists: true }) return false;
        var now = screen.AimAt(Place, Others?.Where(other => other.IsComing || !other.Panel.IsOpen || other.IsOnItsWay).ToArray());
        if (IsNotch) return now.Pane == Pane && Button!.IsWithinReach;
        return (now.Pane, now.Button, now.subject) == (Pane, Button, subject);
    }
}
