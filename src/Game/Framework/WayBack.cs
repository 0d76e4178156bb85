namespace Latchlight;

/// <summary>Remembers how the player came to the top view. That decides where the back button leads.</summary>
/// <remarks>
/// <code>
/// The player came                          The back button leads
/// by the usual way                         to the view behind
/// from another close-up, by its edge       to that close-up, and from there on as before
/// by a short cut                           to where it begins, because the player has never seen the view between
///     and has solved this close-up         to the view between, which shows what that has opened
/// </code>
/// If the level is about to lead further back by itself, the player gets all the way there and sees what happens.
/// </remarks>
sealed class WayBack
{
    readonly Stack<(RoomPart To, RoomPart From)> jumps = new(); // all that didn't go by the usual way, the latest on top

    /// <summary>Where the view that the player is just leaving was about to lead.</summary>
    public RoomPart? Awaited { get; set; }

    /// <summary>The player goes straight from one view to another that doesn't open from it.</summary>
    public void Jump(RoomPart from, RoomPart to)
    {
        jumps.Push((to, from));
        while (jumps.Any(jump => jump.From == to)) jumps.Pop(); // the player is there again, without the back button
    }

    /// <summary>Forgets jumps that are over: the player now goes a way without the view that they led to.</summary>
    public void Follow(List<RoomPart> way)
    {
        while (jumps.TryPeek(out var last) && !way.Contains(last.To)) jumps.Pop();
    }

    /// <summary>Where the back button leads from this view. Null means the view behind.</summary>
    public RoomPart? From(RoomPart view)
    {
        if (!jumps.TryPeek(out var last) || last.To != view) return null;
        bool hasOpened = view.IsRewarded && view.IsWithin(last.From); // something that the view between shows
        return hasOpened ? null : last.From;
    }
}
