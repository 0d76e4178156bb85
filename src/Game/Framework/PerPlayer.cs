using System.Collections;

namespace Latchlight;

/// <summary>Numbers that each player has of his own: the code of a safe, the order of a song. They are drawn when the level begins, and kept until it ends or starts over.</summary>
/// <remarks>Written where a constant would stand, and used like one: a lock takes them for its answer, the level's drawings read them by their name. Only static fields must not be computed from them.</remarks>
/// <param name="from">What the numbers are drawn from.</param>
/// <param name="count">How many numbers; else all, in an order of their own.</param>
/// <param name="mayRepeat">Each number is drawn from all.</param>
public sealed class PerPlayer(int[] from, int? count = null, bool mayRepeat = false) : IEnumerable<int>
{
    readonly int count = count ?? from.Length;
    readonly Func<int[]>? compute;

    /// <summary>Numbers that follow from others of the player.</summary>
    /// <param name="example">What the drawings show to those who make them.</param>
    public PerPlayer(int[] example, Func<int[]> compute) : this(example) => this.compute = compute;

    /// <summary>Two boards: whoever plays the level again meets the other one.</summary>
    public PerPlayer(int[] first, int[] again) : this(first, () => QVData.instance.PlaysAgain ? again : first) { }

    public int this[int place] => Drawn[place];

    /// <summary>The others must be drawn before.</summary>
    internal bool FollowsOthers => compute != null;

    /// <summary>The numbers of the game that runs on this thread. Each game has its own.</summary>
    static Dictionary<PerPlayer, int[]> DrawnHere => GameRun.instance.Service<Dictionary<PerPlayer, int[]>>();

    int[] Drawn => DrawnHere.GetValueOrDefault(this) ?? throw new InvalidOperationException("The numbers of a player are known once the level is open. Compute with them in Init, not in a static field.");

    /// <summary>What a drawing shows while no game runs: the first numbers.</summary>
    internal int[] Example => from[..count];

    public static implicit operator int[](PerPlayer numbers) => numbers.Drawn;

    /// <summary>Where it is only one.</summary>
    public static implicit operator int(PerPlayer number) => number.Drawn.Single();

    /// <summary>Takes the numbers that the notebook keeps, or draws new ones and keeps them there.</summary>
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

    // What a person has changed there, or another version of the level has kept, counts only if it could have been drawn.
    int[]? Kept(string? text) =>
        text?.Split(',') is { } words && words.Length == count && Array.TrueForAll(words, word => int.TryParse(word, out int number) && from.Contains(number)) ? Array.ConvertAll(words, int.Parse) : null;

    public IEnumerator<int> GetEnumerator() => Drawn.AsEnumerable().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
