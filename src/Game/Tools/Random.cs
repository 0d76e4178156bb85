namespace QVTool;

/// <summary>Random numbers from the running game's only source, so that tests can repeat them.</summary>
public static class Random
{
    static System.Random Source => GameRun.instance.Random;

    /// <summary>The result is always below the upper end.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();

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
