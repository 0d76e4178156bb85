namespace Latchlight;

// What happens when a close-up is solved: it closes, the way to it disappears, and the view behind it goes on.
public abstract partial class RoomPart
{
    Effect[]? leadsBack; // closes this close-up and does the step of the view behind it

    /// <summary>A close-up of this view is solved. It closes after the player has seen the result. Then the way to it disappears, and step k of this view follows.</summary>
    protected void Solved(int k, GotoButton way, params Effect[] row)
    {
        Step(k, [Hide(way), .. row]);
        way.To?.leadsBack = [Close(), new Effects.Do(GetType(), k, () => 0)];
    }

    /// <summary>Ends the row that solves this close-up. Without it, the close-up's lock or game solves it or, if there is neither, its only step. If there are several, one of their rows must end with this.</summary>
    /// <param name="stays">The close-up stays open, because the view behind it has nothing to show. Only the way to it disappears.</param>
    protected static Effect Done(bool stays = false) => new Effects.Done(stays);

    /// <summary>The step that the view behind this one does when this close-up is solved.</summary>
    internal Effects.Do? Reward => leadsBack?.OfType<Effects.Do>().Single();

    /// <summary>True if the view behind this one knows that this close-up is solved.</summary>
    internal bool IsRewarded => Reward is { } reward && reward.ViewFrom(this).Did(reward.Step);

    /// <summary>True if this close-up is solved and no way leads here any more. The player may never have touched some things in it.</summary>
    internal bool IsOver => IsRewarded && Way is { IsThere: false };
}
