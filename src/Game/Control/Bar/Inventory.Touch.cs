using System.Numerics;

namespace Latchlight;

// What a finger does in the bar: it chooses an item, pulls it out, or scrolls the slots.
public sealed partial class Inventory
{
    internal void Down(Item item)
    {
        if (!Game.allCanClick)
        {
            Finger.instance.Drop(); // a press that comes too early must do nothing when it ends
            return;
        }
        (downItem, hasDrag, scrollStart) = (item is { id: >= 0, canDown: true } ? item : null, false, scroll);
        if (item.canDown) Game.LeaveHint(); // while a guide locks the slot, its hand stays
    }

    internal void Drag(Finger finger)
    {
        if (!Game.allCanClick) return;
        if (pulled == null && downItem != null && (finger.Position.X < SlotArea.Left || FurthestScroll == 0 && !IsOn(downItem, finger))) Pull(downItem, finger);
        if (pulled != null) pulled.Follow(finger.Position);
        else if (canMove && FurthestScroll < 0) Drag(finger, finger.Position.Y - finger.Start.Y);
    }

    /// <summary>Pulls an item out of the bar. The item is now chosen, and it is used where the player drops it.
    /// An incomplete item isn't chosen; the place only answers as it does to a bare hand.</summary>
    void Pull(Item item, Finger finger)
    {
        itemInfoShow.hide();
        AudioManager.instance.PlayClick();
        pulled = item;
        if (item.hasItem) Select(item);
        else Tap(item);
        finger.Held!.WhenLetGo(() =>
        {
            pulled = null;
            item.GoHome();
        });
    }

    /// <summary>Acts like a press at that place with the item in hand. Dropped outside the view, the item only returns to the bar.</summary>
    static void Drop(Vector2 place)
    {
        bool isInView = RoomManager.instance.CurrentRoomPart?.Panel.Area.Contains(place.X, place.Y) == true;
        if (isInView && Screen.instance.ButtonAt(place) is null or ClickButton and not NextButton) Finger.instance.Tap(place);
    }

    /// <summary>Called when the player drops one item on another. If one of them has a window, that opens, and the other item is in hand.</summary>
    bool Join(Item thing)
    {
        var other = allItem.Find(item => item != thing && item is { hasItem: true, canDown: true } && IsOn(item, Finger.instance));
        if (!thing.hasItem || other == null) return false;
        var (opened, held) = other.popShow != "" ? (other, thing) : (thing, other);
        if (opened.popShow == "") return false;
        Select(held);
        Game.Views.ShowToolWin(opened.popShow);
        return true;
    }

    /// <summary>Puts away the item in hand, because the player now means an incomplete one.</summary>
    void Tap(Item incomplete)
    {
        unSelect();
        this.incomplete = incomplete;
    }

    static bool IsOn(Item item, Finger finger) => Vector2.Distance(item.Middle, finger.Position) < Distance / 2;

    void Drag(Finger finger, float way)
    {
        if (!hasDrag && Math.Abs(way) < Touch.Slip) return;
        if (!hasDrag)
        {
            itemInfoShow.hide();
            finger.Held!.WhenLetGo(() => ScrollTo(Math.Clamp(scroll, FurthestScroll, 0), ScrollSeconds));
        }
        hasDrag = true;
        Scroll = scrollStart + way;
    }

    internal void Up()
    {
        if (pulled != null && !Join(pulled)) Drop(Finger.instance.Position);
        if (pulled != null || hasDrag || !Game.allCanClick) return;
        if (downItem is not { } item)
        {
            unSelect();
            return;
        }
        itemInfoShow.showInfo(item);
        AudioManager.instance.PlayClick();
        if (!item.hasItem)
        {
            Tap(item); // it only shows its name
            return;
        }
        Select(item);
        isOnlySeen = item.popShow != "" || item.showInfo != "" && !item.hasInfoImg;
        if (item.popShow != "") Game.Views.ShowToolWin(item.popShow);
        else if (item.showInfo != "" && !item.hasInfoImg) Game.Views.LookElsewhere(() => Game.showGameInfo(item.showInfo));
        onChosen?.Invoke();
    }
}
