namespace Latchlight;

/// <summary>Options for any lock: <c>Wheels(…).AnyOrder()</c>. Options for one kind of lock are in its own class.</summary>
/// <remarks>A lock is called <c>shut</c> here and elsewhere, because <c>lock</c> is a keyword.</remarks>
public static class LockOptions
{
    /// <summary>The order of the numbers doesn't matter.</summary>
    public static T AnyOrder<T>(this T shut) where T : Lock => shut.Judged(fits => (now, answer) => fits([.. now.Order()], [.. answer.Order()]));

    /// <summary>The answer also counts in reverse order.</summary>
    public static T EitherWay<T>(this T shut) where T : Lock => shut.Judged(fits => (now, answer) => fits(now, answer) || fits([.. now.Reverse()], answer));

    /// <summary>The right numbers count only while this is true, for example while the right side of a clock faces the player.
    /// Call <see cref="Lock.Judge"/> when that changes.</summary>
    public static T When<T>(this T shut, Func<bool> isTime) where T : Lock => shut.Judged(fits => (now, answer) => isTime() && fits(now, answer));

    /// <summary>The lock's clue tells only half of the answer. This clue tells the rest.</summary>
    public static T And<T>(this T shut, string clue) where T : Lock => shut.Set(() => shut.OtherClue = clue);

    /// <summary>Players who know the answer need no clue. The lock then opens at once, and steps that only read the clue count as finished.</summary>
    public static T MayBeGuessed<T>(this T shut) where T : Lock => shut.Set(() => shut.MayBeGuessed = true);

    /// <summary>The button to press before the lock can be reached: a lid, a switch.</summary>
    public static T Behind<T>(this T shut, BaseButton cover) where T : Lock => shut.Reached(way => cover.IsShown ? way.Prepend(cover) : way);

    /// <summary>The seconds from the last move to what the lock opens. Usually that is 0.3 if something opens in the lock's own view,
    /// and 0.7 if the view closes. Use more if the lock still moves then, for example with the clip of its last key.</summary>
    public static T WinAfter<T>(this T shut, double seconds) where T : Lock => shut.Set(() => shut.WinAfter = seconds);

    /// <summary>The seconds from one place to the next when the player has paid for a skip and the lock sets itself.
    /// Usually that is 0.2. Use more if the player should be able to follow it, such as a tune.</summary>
    public static T Pace<T>(this T shut, double seconds) where T : Lock => shut.Set(() => shut.Pace = seconds);

    /// <summary>Plays no fanfare, because the player hears what opens. If the lock has its own sound, it plays at once.</summary>
    public static T Quiet<T>(this T shut, string? sound = null) where T : Lock => shut.Set(() => (shut.IsQuiet, shut.OwnSound) = (true, sound));

    /// <summary>A half-set lock returns to its first state when the player leaves. All other locks keep their state.
    /// Use it for anything that switches off or falls back meanwhile.</summary>
    public static T Anew<T>(this T shut) where T : Lock => shut.Set(() => shut.BeginsAnew = true);

    /// <summary>Sets the lock at random each time the level is loaded. Less than half of it is then right.</summary>
    /// <param name="missing">Pieces that are still to be found. They stay where their gaps are drawn.</param>
    public static T Dealt<T>(this T shut, params int[] missing) where T : Lock => shut.Set(() => shut.Deal(missing));

    // ---- for writing options

    /// <summary>Changes how the lock is judged. The function gets the previous rule and returns the new one.</summary>
    public static T Judged<T>(this T shut, Func<Func<int[], int[], bool>, Func<int[], int[], bool>> how) where T : Lock =>
        shut.Set(() => shut.Fits = how(shut.Fits));

    /// <summary>Changes the gestures that lead to the answer.</summary>
    public static T Reached<T>(this T shut, Func<IEnumerable<Gesture>, IEnumerable<Gesture>> how) where T : Lock
    {
        var before = shut.Hand;
        return shut.Set(() => shut.Hand = way => how(before(way)));
    }

    public static T Set<T>(this T shut, Action change) where T : Lock
    {
        change();
        return shut;
    }
}
