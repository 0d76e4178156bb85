using System.Numerics;

namespace Latchlight;

// What the player reads about an item that is refused: that it is wrong, or that it is right but something else comes first.
public abstract partial class RoomPart
{
    /// <summary>True if the player can go to this close-up by its way, now or later.</summary>
    bool IsToCome => Way != null && !IsOver;

    /// <summary>Tells the player that this doesn't work, or that something else comes first.</summary>
    internal void TurnDown()
    {
        tried = null;
        var finger = Panel.FromScreen(Finger.instance.Position);
        if (IsTooEarly(Inventory.instance.selectItemId, finger) || Inventory.instance.NewInHand < 0 && (LacksPiece(finger) || CoversGame(finger))) ShowTextInfo.instance.ShowTooEarly();
        else ShowTextInfo.instance.showCanotDo();
    }

    /// <summary>True if the refused item will be needed by the pressed thing, or by anything else in this close-up. If the close-up needs it somewhere right now, nothing comes first.</summary>
    internal bool IsTooEarly(int item, Vector2 finger) => WillTakeAt(finger, item) || !IsRoom && Takes(item) && !TakesNow(item);

    /// <summary>True if the player pressed a mini-game or a lock of several pieces that can't be used yet, because a piece is missing.</summary>
    bool LacksPiece(Vector2 finger) => Panel.ButtonAt(finger) is { } board && Presses.Where(press => press.Button == board).SelectMany(press => press.Row.Flattened()).OfType<Effects.Do>()
        .Any(own => own.Of == null && SavedSteps[own.Step].Row.Flattened().Any(effect => effect is Effects.Ready or Effects.Enable { Buttons.Length: > 1 }));

    /// <summary>True if the pressed thing covers a mini-game until it can be played.</summary>
    bool CoversGame(Vector2 finger) => Panel.ButtonAt(finger) is { } cover && SavedSteps.Values.Select(step => step.Row).Concat(shown).Select(row => row.Flattened().ToList())
        .Any(row => row.Exists(effect => effect is Effects.Ready) && row.OfType<Effects.Hide>().Any(hide => hide.Things.Contains(cover)));

    /// <summary>True if something at this place needs the item, but the player can't use it there yet. In a close-up, that includes what will be at the same place of the view behind it.</summary>
    bool WillTakeAt(Vector2 place, int item)
    {
        var top = Panel.ButtonAt(place);
        return Presses.Exists(press => press.Button.Covers(place) && (press.Button == top || !IsFree(press.Button)) && Takes(press, item))
            || CloseUps.Exists(near => near.IsToCome && near.Way!.Covers(place) && !near.IsWayFree && near.Takes(item))
            || IsToCome && Parent!.WillTakeAt(Parent.Panel.FromScreen(Way!.Middle), item);
    }

    /// <summary>True if this view or one of its close-ups needs the item, now or later.</summary>
    internal bool Takes(int item) => Presses.Exists(press => Takes(press, item)) || CloseUps.Exists(near => near.IsToCome && near.Takes(item));

    bool TakesNow(int item) => Presses.Exists(press => IsFree(press.Button) && Takes(press, item)) || CloseUps.Exists(near => near is { IsToCome: true, IsWayFree: true } && near.TakesNow(item));

    /// <summary>True if the button needs the item, now or later.</summary>
    bool Takes(PressRow press, int item)
    {
        var row = press.Row.Flattened().ToList();
        int[] steps = [.. row.OfType<Effects.Do>().Where(own => own.Of == null).Select(own => own.Step)];
        return row.OfType<Effects.Needs>().Any(needs => needs.Item == item && !(needs.Once is { } once && Did(once)))
            && !(steps.Length > 0 && Did(steps)) && !(press.Button is GetStarsButtonV2 && StarIsTaken());
    }

    /// <summary>True if the player can press the button: it is there, and nothing covers it but a short cut of its own.</summary>
    bool IsFree(BaseButton button) => HintTargets.IsIn(Panel.ButtonAt(Panel.FromScreen(button.Middle)), button);
}
