namespace QVTool;

/// <summary>Random numbers from the running game's only source, so that tests can repeat them.</summary>
public static class Random
{
    static System.Random Source => GameRun.instance.Random;

    /// <summary>The result is always below the upper end.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();

    /// <summary>Draws an index at random. Indexes with a higher weight are drawn more often.</summary>
    /// <param name="array">The weights, or their running totals: a number above the total before it counts as the next total.
    /// Afterwards the array holds the totals.</param>
    public static int Weighting(int[] array)
    {
        for (int i = 1; i < array.Length; i++)
            if (array[i] <= array[i - 1]) array[i] += array[i - 1];
        int drawn = Range(0, array[^1]);
        return System.Math.Max(0, Array.FindIndex(array, sum => drawn < sum));
    }

    /// <summary>Shuffles a list in place.</summary>
    public static void Sort<T>(IList<T> array)
    {
        for (int i = 0; i < array.Count; i++)
        {
            int other = Range(i, array.Count);
            (array[i], array[other]) = (array[other], array[i]);
        }
    }

    public static T[] sort<T>(T[] array)
    {
        Sort(array);
        return array;
    }
}
