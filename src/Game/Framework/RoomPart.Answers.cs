using System.Numerics;
using Engine;

namespace Latchlight;

// What answers a press where nothing is to be done: silence would say that nothing ever will be.
public abstract partial class RoomPart
{
    void Answer(Vector2 finger)
    {
        var place = Panel.FromScreen(finger);
        var later = Panel.Objects.OfType<ClickButton>().LastOrDefault(thing => thing is { IsShown: true, CanClick: false } && thing.Covers(place) && IsYetToCome(thing));
        if ((later == null ? Panel.VoiceAt(place) : "door.stuck") is not { Length: > 0 } voice) return;
        later?.Shake();
        AudioManager.instance.PlayNewSound(voice);
        GameManager.instance!.ShowHeard(finger);
        Run([Refuse()]);
    }

    /// <summary>The way under the finger, if the player has a thing in hand; null if there is none.</summary>
    GotoButton? WayForItem()
    {
        if (!IsToolWin) Inventory.instance.PutAwaySeen();
        var place = Panel.FromScreen(Finger.instance.Position);
        return Inventory.instance.NewInHand < 0 ? null : Panel.Objects.OfType<GotoButton>().LastOrDefault(way => way.IsWithinReach && way.Covers(place));
    }

    /// <summary>A step that is still to be done begins there, but something else comes first.</summary>
    bool IsYetToCome(ClickButton thing) =>
        Presses.Exists(press => press.Button == thing && press.Row.Flattened().Any(effect => effect is Effects.Do { Of: null } own && !Did(own.Step)));
}
