using Engine;

namespace Latchlight;

/// <summary>What the ready-made views share. A level's class extends one of them and says what is its own:
/// <c>sealed class Elmaq_35_0 : _Template_PickupItem { Elmaq_35_0() => itemId = Coin; }</c></summary>
/// <remarks>Their fields get the groups of the drawing; those with a question mark may be missing. Numbers of items are rows where something is taken, ids where it is used.</remarks>
public abstract class ViewTemplate : RoomPart
{
    /// <summary>The clip first, if the drawing has it.</summary>
    protected static Effect[] Opens(Anim? clip, params Effect[] then) => clip == null ? then : [Play(clip, then)];

    protected static Effect[] Gives(string? clue) => clue.IsNullOrWhitespace() ? [] : [Clue(clue)];
}
