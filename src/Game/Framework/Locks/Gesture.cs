using System.Numerics;

namespace Latchlight;

/// <summary>One thing that a finger does: a tap on a button, or a pull from it along a way in the window.</summary>
/// <param name="Way">Each place is asked for when the finger has come to the one before.</param>
public sealed record Gesture(BaseButton Button, IEnumerable<Vector2>? Way = null)
{
    /// <summary>Where the finger goes down, in the window; else in the button's middle.</summary>
    public Vector2? At { get; init; }

    /// <summary>Where the moment counts: now is the right one. The next gesture follows at once, however much still moves.</summary>
    public Func<bool>? When { get; init; }

    /// <summary>The thing from the bar that it is done with, by its id.</summary>
    public int? With { get; init; }

    public static implicit operator Gesture(BaseButton button) => new(button);

    /// <summary>Pulls a button until it lies at a place, in the same coordinates as its position.</summary>
    public static Gesture To(BaseButton button, Vector2 place) => new(button, [button.Middle + button.Seen(place) - button.OnScreen]);
}
