namespace QVTool;

/// <summary>Chance, from the one source of the running game: tests repeat it.</summary>
public static class Random
{
    static System.Random Source => GameRun.instance.Random;

    /// <summary>The upper end is never drawn.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();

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
