using Art;

namespace Latchlight;

// Which view opens from which.
public abstract partial class RoomPart
{
    /// <summary>The view behind this close-up. Rooms and the windows of items have none.</summary>
    internal RoomPart? Parent { get; private set; }

    /// <summary>The close-ups that open from this view.</summary>
    internal List<RoomPart> CloseUps { get; } = [];

    /// <summary>The button in the view behind that leads here. Null if a row opens this close-up instead.</summary>
    internal GotoButton? Way { get; private set; }

    /// <summary>True if the player can press the way to this close-up: it is visible, and nothing covers it.</summary>
    internal bool IsWayFree => Way != null && Parent!.IsFree(Way);

    /// <summary>True if a press in the middle of the button, where hints point, reaches it or a short cut of its own.</summary>
    internal bool IsFree(BaseButton button) => HintTargets.IsIn(Panel.ButtonAt(Panel.FromScreen(button.Middle)), button);

    /// <summary>How near the player can get from another view by ways that can be pressed now: here, or to the last view before something shut.
    /// Null if nothing leads nearer.</summary>
    internal RoomPart? NearestFrom(RoomPart from)
    {
        if (from.IsWithin(this)) return this;
        if (Parent == null) return from.Outermost.WayTo(this) is { } door && from.Outermost.CanReach(door) ? this : null;
        var near = Parent.NearestFrom(from);
        return near != Parent ? near : Way != null && Parent.CanReach(Way) ? this : from.IsWithin(Parent) ? null : Parent;
    }

    /// <summary>The button that takes an item, by its own name or that of the item's picture. Null if the player can't take it now.</summary>
    internal BaseButton? ItemCalled(string? name) => Presses.Find(press => press.Button.IsItem && CanReach(press.Button)
        && (name == $"{id}.{press.Button.Name}" || press.Row.Flattened().OfType<Effects.Take>().Any(take => name == $"{id}.{take.Picture?.Name}")))?.Button;

    /// <summary>True if a press somewhere on the button would reach it.</summary>
    bool CanReach(BaseButton button) => button is { IsThere: true, CanClick: true, IsGoing: false }
        && button.Bounds.Grid(5).Any(place => HintTargets.IsIn(Panel.ButtonAt(place), button));

    /// <summary>True if the player can go to this close-up by its way, now or later.</summary>
    internal bool IsToCome => Way != null && !IsOver;

    /// <summary>The room that this view belongs to, or the window of an item.</summary>
    internal RoomPart Outermost => Parent?.Outermost ?? this;

    /// <summary>True if this is the other view, or a close-up that the player reaches through it.</summary>
    public bool IsWithin(RoomPart other) => this == other || Parent?.IsWithin(other) == true;

    /// <summary>Finds the view behind this one, and the views that its ways lead to. Their ids tell: 03_1_0 opens from 03_1.</summary>
    internal void FindNeighbours(RoomManager views)
    {
        if (id.LastIndexOf('_') is > 0 and var end) Parent = views.GetRoomPartById(id[..end]);
        Parent?.CloseUps.Add(this);
        foreach (var way in Panel.Objects.OfType<GotoButton>())
        {
            way.To = views.GetRoomPartById($"{id}_{way.roomId}");
            if (!way.IsShortCut) way.To?.Way = way;
        }
        foreach (var way in gotoRoomButtons) way.To = views.GetRoomPartById(way.RoomId);
    }
}
