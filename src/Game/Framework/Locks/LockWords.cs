namespace Latchlight;

/// <summary>What any lock can do besides: <c>Wheels(…).AnyOrder()</c>. Those of one kind stand in its own class.</summary>
public static class LockWords
{
    /// <summary>Only which numbers they are counts, not where.</summary>
    public static T AnyOrder<T>(this T shut) where T : Lock => shut.Judged(fits => (now, answer) => fits([.. now.Order()], [.. answer.Order()]));

    /// <summary>The answer may also be read from its end.</summary>
    public static T EitherWay<T>(this T shut) where T : Lock => shut.Judged(fits => (now, answer) => fits(now, answer) || fits([.. now.Reverse()], answer));

    /// <summary>Only then does the right setting count: the side of a clock that it belongs to is turned to us. Whoever changes that calls <see cref="Lock.Judge"/>.</summary>
    public static T When<T>(this T shut, Func<bool> isTime) where T : Lock => shut.Judged(fits => (now, answer) => isTime() && fits(now, answer));

    /// <summary>Its clue tells only half of the answer, this one the rest.</summary>
    public static T And<T>(this T shut, string clue) where T : Lock => shut.Set(() => shut.OtherClue = clue);

    /// <summary>Whoever knows the answer needs no clue: the lock opens at once, and what only tells the answer need not be read any more.</summary>
    public static T MayBeGuessed<T>(this T shut) where T : Lock => shut.Set(() => shut.MayBeGuessed = true);

    /// <summary>What is pressed before it can be reached: a lid, a switch.</summary>
    public static T Behind<T>(this T shut, BaseButton cover) where T : Lock => shut.Reached(way => cover.IsShown ? way.Prepend(cover) : way);

    /// <summary>What moves when it opens, such as the clip of its last key, needs more time than usual before all else follows; or less, where that goes on at once.</summary>
    public static T WinAfter<T>(this T shut, double seconds) where T : Lock => shut.Set(() => shut.WinAfter = seconds);

    /// <summary>No fanfare: what it opens is heard instead, and at once its own sound, if it has one.</summary>
    public static T Quiet<T>(this T shut, string? sound = null) where T : Lock => shut.Set(() => (shut.IsQuiet, shut.OwnSound) = (true, sound));

    /// <summary>Whoever leaves it half set finds it as at first when he comes back: what is switched off, falls back or is taken down by then. All others stand as they were left.</summary>
    public static T Anew<T>(this T shut) where T : Lock => shut.Set(() => shut.BeginsAnew = true);

    /// <summary>Chance says how it stands at first, anew each time the level is loaded: less than half of it right.</summary>
    /// <param name="missing">Pieces that are still to be found: they stay where their hollows are drawn.</param>
    public static T Dealt<T>(this T shut, params int[] missing) where T : Lock => shut.Set(() => shut.Deal(missing));

    // ---- for words

    /// <summary>Looks at what stands there, and at the answer, before it judges as it did.</summary>
    public static T Judged<T>(this T shut, Func<Func<int[], int[], bool>, Func<int[], int[], bool>> how) where T : Lock => shut.Set(() => shut.Fits = how(shut.Fits));

    /// <summary>What a hand does besides on its way to the answer.</summary>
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
