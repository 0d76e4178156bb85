using Engine;

namespace QVTool;

/// <summary>Chance, from the one source of the running game: tests repeat it.</summary>
public static class Random
{
    static System.Random Source => Run.instance.Random;

    /// <summary>The upper end is never drawn.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();

    /// <summary>Draws a place in a list of weights.</summary>
    /// <param name="array">Weights, or sums that the caller has made of them: an entry that is larger than the one before counts as a sum. It holds sums afterwards.</param>
    public static int Weighting(int[] array)
    {
        for (int i = 1; i < array.Length; i++)
            if (array[i] <= array[i - 1]) array[i] += array[i - 1];
        int drawn = Range(0, array[^1]);
        int index = System.Math.Max(0, Array.FindIndex(array, sum => drawn < sum));
        Log.Info($"Drew {drawn} from {string.Join(' ', array)}: place {index}");
        return index;
    }

    /// <summary>Shuffles a list in its place.</summary>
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
