using System.Numerics;

namespace Latchlight;

/// <summary>One thing that a finger does: it taps a button, or pulls it along a path in the window.</summary>
/// <param name="Path">The places where the finger goes. Ask for each one only after the finger has reached the previous one.</param>
public sealed record Gesture(BaseButton Button, IEnumerable<Vector2>? Path = null)
{
    /// <summary>Where the finger goes down in the window. Null means the middle of the button.</summary>
    public Vector2? At { get; init; }

    /// <summary>For a press that must come at the right moment: true when that moment has come.
    /// The next gesture follows at once, even if something still moves.</summary>
    public Func<bool>? When { get; init; }

    /// <summary>The id of the item that must be in hand.</summary>
    public int? With { get; init; }

    public static implicit operator Gesture(BaseButton button) => new(button);

    /// <summary>Pulls a button to a place. The place is in the same coordinates as the button's position.</summary>
    public static Gesture To(BaseButton button, Vector2 place) => new(button, [button.MiddleAt(place)]);
}
