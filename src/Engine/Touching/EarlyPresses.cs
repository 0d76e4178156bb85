using System.Numerics;

namespace Engine;

/// <summary>What happens to a press. One that waits holds up all others. One that is kept doesn't: see <see cref="EarlyPresses.TakeItems"/>.</summary>
enum Fate { Arrives, Waits, Kept, Lost }

/// <summary>Decides what happens to a press that comes too early: while its target still moves,
/// or before the player can have seen what the last press changed.</summary>
/// <remarks>
/// <code>
/// The player presses                 and then                                Result
/// anything, while input waits        it stays there, or moves elsewhere      it is pressed, and so is everything after it
///                                    it goes, or something comes over it     nothing: what lies behind wasn't meant
/// an item, while its lid opens       the player does anything                the item is taken as soon as it can be
/// an item that a solved lock frees   it can be taken a moment later          it is taken then
/// a lid, with an unseen item in it   the item appears                        it stays there: the player meant the lid
/// a tile, while another flies over   the player waits                        the tile that lies there is pressed
/// a tile that flies over the ground  it lands elsewhere                      that one is pressed
/// a tile, while tiles swap places    another tile comes to lie there         that one is pressed
/// an exit, while its door opens      the door is open soon                   it is pressed as soon as it can be
///                                    that takes longer                       nothing: the player must see the way out before meaning it
///                                    more follows once the door is open      it is pressed after that, or the player would miss it
///                                    the player presses something else       the exit is forgotten
/// the same place twice, quickly      the first press moves something short   both presses count
///                                    the first press starts something long   it was a double click: the second press is forgotten
/// the same place again and again     what lies there goes by itself          nothing, until the player can have seen that and stopped
/// the dark between two scenes        it clears, and the player presses again the second press counts
/// a tile twice, quickly              the first press moves it away           it isn't moved back
/// a dial, while it turns by itself   it stops soon                           it is turned once more for each tap
///                                    it turns on and on                      the tap is forgotten
/// </code>
/// </remarks>
sealed class EarlyPresses(Screen screen, Clock clock)
{
    const double Twice = .3; // seconds in which nobody can have seen what the first press changed
    const double Momentum = .8; // seconds for which a player who presses again and again goes on after the thing has gone by itself
    // Seconds that the second press waits for what the first one moves, because a quick player wants both.
    // If that takes longer, it was a double click.
    const double Short = 1.8;
    // Seconds that a tap waits for an object that moves by itself.
    // Quick taps wait as long for each of those before them, also if those were on other objects.
    const double Patience = 1;
    const double Foresight = 1.5; // seconds before the way out is open, in which a press there can already mean it
    const float Slip = 20;

    /// <summary>Seconds that a player who wants to leave waits for earlier presses. What still waits then is forgotten.</summary>
    public const double LongestStay = 1;

    /// <summary>How many notches of the mouse wheel may wait. Nobody wants to watch a long turn catch up.</summary>
    public const int MostNotches = 4;

    readonly HashSet<BaseButton> items = []; // pressed before they could be taken
    Aim last;
    Vector2 lastPlace;
    double lastTime = double.NegativeInfinity; // when the player last pressed
    double wentAt = double.NegativeInfinity; // when the target of that press has gone by itself
    double arrivedAt = double.NegativeInfinity; // when a press last reached its target
    double waitedUntil = double.NegativeInfinity; // when a tap that had to wait for its object was last carried out

    /// <summary>The target of a new press. The second half of a double click has the same one as the first.</summary>
    public (Aim Aim, bool IsSecond) Meant(Vector2 place)
    {
        bool isSecond = IsSecond(place);
        // Not after a second press, or every tap of an impatient player would be a second one.
        if (!isSecond) (last, lastPlace, wentAt) = (Seen(place), place, double.NegativeInfinity);
        if (!isSecond || HasJustGone) lastTime = clock.Now;
        return (last, isSecond);
    }

    /// <summary>The target of a press when its turn has come. Among pieces that are moved about, a quick player thinks ahead and means the places.
    /// The press then goes to whatever lies there after all earlier moves, or to nothing.</summary>
    public Aim MeantNow(Aim aim, Vector2 place, bool isSecond)
    {
        if (aim.Pane == null || aim.IsNotch) return aim;
        var now = Seen(place);
        bool isPiece = now.Pane == aim.Pane && now.Button is { MeansPlace: true }; // not something behind a lock that has opened
        if (aim.Button is { MeansPlace: true } pressed)
        {
            if (isPiece && (!isSecond || now.Button == pressed || pressed.ChangesPlaces)) return now;
            bool hasLeft = aim is { IsCaught: false, Pane.IsOpen: true } && Vector2.Distance(aim.Place, place) > Slip;
            return hasLeft ? default : aim;
        }
        if (!isPiece || isSecond && aim.Button != null) return aim;
        bool wasHidden = aim.Others?.Contains(now.Button) == true || aim.Button is { IsWithinReach: false }; // still missing, or behind something that has gone
        return wasHidden ? aim : now;
    }

    /// <summary>The target that the player sees there. An item behind a shut lid isn't meant, although it is about to appear.
    /// A piece that flies over another one isn't meant either.</summary>
    Aim Seen(Vector2 place)
    {
        var aim = screen.AimAt(place);
        if (aim is { Button: null, Pane: Panel view }) return aim with { Others = [.. view.Objects.OfType<BaseButton>().Where(IsMissing)] };
        while (aim.Button is { Item: { } item } button && IsHidden(item, button)) aim = Behind(aim);
        var lies = aim;
        while (lies.Button is { IsOnItsWay: true } flying && flying.IsLike(aim.Button!)) lies = Behind(lies);
        if (lies.Button?.IsLike(aim.Button!) == true) return lies;
        return aim with { IsCaught = lies != aim && lies.Button == null };

        Aim Behind(Aim aim)
        {
            BaseButton[] others = [.. aim.Others ?? [], aim.Button!];
            return screen.AimAt(place, others) with { Others = others };
        }

        static bool IsMissing(BaseButton piece) => piece is { MeansPlace: true, Parent.IsThere: false };

        static bool IsHidden(SceneObject item, BaseButton button) =>
            (button.IsComing || !button.Panel.IsOpen) && !button.Panel.Shows(item, button.Bounds);
    }

    /// <summary>True if a press here would be the second half of a double click, or one too many. It belongs to what the player pressed first,
    /// though the picture has changed since, an item has gone and uncovered something else, or something is only just coming there.</summary>
    public bool IsSecond(Vector2 place)
    {
        if (clock.Now - lastTime >= (HasJustGone && !IsDark(last) ? Momentum : Twice) || Vector2.Distance(place, lastPlace) >= Slip) return false;
        var now = screen.AimAt(place);
        if (IsDark(now)) return false;
        return now.Pane != last.Pane
            || now is { Pane: not null, IsOpen: false }
            || last.Button is { IsThere: false }
            || now.Button is { IsComing: true };
    }

    /// <summary>True if the target of the last press has just gone by itself: a lever whose close-up has closed, a key of a lock that has opened.</summary>
    bool HasJustGone => clock.Now - wentAt < Momentum;

    /// <summary>True for the darkness between two scenes. It takes presses and does nothing, so the player soon presses again.</summary>
    static bool IsDark(Aim aim) => aim.Pane is Shade { Pressed: null };

    /// <summary>Lets time pass, and notes whether the target of the last press goes by itself meanwhile.</summary>
    /// <remarks>What the press takes away, such as a lid, has gone before.</remarks>
    public void Watch(Action pass)
    {
        bool wasThere = clock.Now - lastTime < Momentum && IsStillThere();
        pass();
        if (wasThere && !IsStillThere()) wentAt = clock.Now;

        bool IsStillThere() => last.Button?.IsWithinReach != false && screen.AimAt(lastPlace).Pane == last.Pane;
    }

    /// <param name="pressed">When the player pressed.</param>
    /// <param name="goesOn">True if the player has pressed something else since.</param>
    /// <param name="insists">True if the player has pressed the same thing again since it could be pressed.</param>
    public Fate FateOf(Aim aim, double pressed, bool isSecond, bool goesOn, bool insists)
    {
        if (!aim.IsThere(screen) && !aim.WaitsForPlace(screen)) return Fate.Lost;
        bool wasEarlyExit = aim is { WasEarly: true, Button.LeadsAway: true };
        if (wasEarlyExit && aim.Button!.IsComing && clock.Now - pressed > Foresight) return Fate.Lost;
        bool wouldMiss = wasEarlyExit && !insists && !clock.IsAtRest;
        if (aim.IsOpen && !wouldMiss) return Fate.Arrives;
        if (aim is { Pane.IsOpen: true, Button: { } coming }) // the player can act, and only this button isn't there yet
        {
            if (coming.IsItem) return Keep(coming);
            if (goesOn) return Fate.Lost;
        }
        return !isSecond || clock.Now - arrivedAt < Short ? Fate.Waits : Fate.Lost;
    }

    Fate Keep(BaseButton item)
    {
        items.Add(item);
        return Fate.Kept;
    }

    /// <summary>Call this when a press reaches its target.</summary>
    public void HasArrived() => arrivedAt = clock.Now;

    /// <summary>Takes the items that have come since the player pressed them.</summary>
    public void TakeItems()
    {
        foreach (var item in items.Where(item => !item.Exists || !item.IsComing).ToList())
        {
            if (!items.Remove(item) || item is not { Exists: true, IsThere: true, CanClick: true, IsActive: true }) continue;
            item.Press();
        }
    }

    /// <summary>Carries out a tap or a notch of the wheel as soon as its object can be moved.</summary>
    public void WhenFree(Touch hand, Action then)
    {
        if (hand.CanTake)
        {
            then();
            return;
        }
        double start = clock.Now;
        clock.When(hand.Thing, () => IsFree() || clock.Now > Math.Max(start, waitedUntil) + Patience, () =>
        {
            if (!IsFree()) return;
            waitedUntil = clock.Now;
            then();
        });

        bool IsFree() => hand.CanTake && hand.Thing.Panel.IsOpen; // its view may have shut meanwhile
    }
}
