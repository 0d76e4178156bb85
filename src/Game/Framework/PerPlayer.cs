using System.Collections;

namespace Latchlight;

/// <summary>Random numbers that differ from player to player: the code of a safe, the order of a song.</summary>
/// <remarks>They are drawn when the level begins, and kept until it ends or starts over.
/// Use them like a constant: as the answer of a lock, or by name in the level's drawings. But don't compute static fields from them.</remarks>
/// <param name="from">The numbers to draw from.</param>
/// <param name="count">How many numbers to draw. Without it, all of them are shuffled.</param>
/// <param name="mayRepeat">The same number can be drawn more than once.</param>
public sealed class PerPlayer(int[] from, int? count = null, bool mayRepeat = false) : IEnumerable<int>
{
    readonly int count = count ?? from.Length;
    readonly Func<int[]>? compute;

    /// <summary>Numbers that are computed from other numbers of the player.</summary>
    /// <param name="example">What the drawings show while no game runs.</param>
    public PerPlayer(int[] example, Func<int[]> compute) : this(example) => this.compute = compute;

    /// <summary>Two boards. Players who replay the level get the second one.</summary>
    public PerPlayer(int[] first, int[] again) : this(first, () => QVData.instance.PlaysAgain ? again : first) { }

    public int this[int place] => Drawn[place];

    /// <summary>True if the numbers are computed from others, which must be drawn first.</summary>
    internal bool FollowsOthers => compute != null;

    /// <summary>The numbers of the game on this thread. Each game has its own.</summary>
    static Dictionary<PerPlayer, int[]> DrawnHere => GameRun.instance.Service<Dictionary<PerPlayer, int[]>>();

    int[] Drawn => DrawnHere.GetValueOrDefault(this)
        ?? throw new InvalidOperationException("A player's numbers aren't known before the level is open. Use them in Init, not in a static field.");

    /// <summary>What the drawings show while no game runs.</summary>
    internal int[] Example => from[..count];

    public static implicit operator int[](PerPlayer numbers) => numbers.Drawn;

    /// <summary>For a single number.</summary>
    public static implicit operator int(PerPlayer number) => number.Drawn.Single();

    /// <summary>Takes the numbers from the notebook, or draws new ones and saves them there.</summary>
    internal int[] Deal(string key)
    {
        int[]? numbers = compute != null ? compute() : Kept(GameInfo.instance.GetInfoValue(key));
        if (numbers == null)
        {
            numbers = Draw(GameRun.instance.Random);
            GameInfo.instance.addGameInfo(key, string.Join(',', numbers));
        }
        return DrawnHere[this] = numbers;
    }

    int[] Draw(Random chance)
    {
        if (mayRepeat) return chance.GetItems(from, count);
        int[] all = [.. from];
        chance.Shuffle(all);
        return all[..count];
    }

    // Saved numbers count only if they could have been drawn. A person may have edited them, or another version of the level may have saved them.
    int[]? Kept(string? text)
    {
        string[] words = text?.Split(',') ?? [];
        return words.Length == count && Array.TrueForAll(words, CouldBeDrawn) ? Array.ConvertAll(words, int.Parse) : null;

        bool CouldBeDrawn(string word) => int.TryParse(word, out int number) && from.Contains(number);
    }

    public IEnumerator<int> GetEnumerator() => Drawn.AsEnumerable().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
