using System.Globalization;
using System.Numerics;

namespace Latchlight;

/// <summary>Saves lists and switches in the player's file, each as a single text.</summary>
public static class SaveLocalData
{
    const char Bar = '|';

    static Preferences Store => Preferences.instance;

    public static void SetBool(string key, bool boolValue) => Store.SetText(key, boolValue ? "True" : "False");
    public static bool GetBool(string key, bool defaultV) => bool.TryParse(Store.GetText(key, ""), out bool value) ? value : defaultV;

    public static void SetIntArray(string key, IReadOnlyCollection<int> list) => Set(key, Bar, list.Select(Written));
    public static int[] GetIntArray(string key) => [.. Parsed<int>(key)];
    public static int[] GetIntArray(string key, int defaultValue, int defaultSize) => Store.Has(key) ? GetIntArray(key) : Filled(defaultValue, defaultSize);

    public static void SetFloatArray(string key, IReadOnlyCollection<float> list) => Set(key, Bar, list.Select(Written));
    public static float[] GetFloatArray(string key) => [.. Parsed<float>(key)];
    public static float[] GetFloatArray(string key, float defaultValue, int defaultSize) =>
        Store.Has(key) ? GetFloatArray(key) : Filled(defaultValue, defaultSize);

    public static void SetBoolArray(string key, IReadOnlyCollection<bool> list) => Set(key, Bar, list.Select(value => value ? "True" : "False"));
    public static bool[] GetBoolArray(string key) => [.. Parsed<bool>(key)];
    public static bool[] GetBoolArray(string key, bool defaultValue, int defaultSize) => Store.Has(key) ? GetBoolArray(key) : Filled(defaultValue, defaultSize);

    public static void SetStringArray(string key, IEnumerable<string> list, char separator = '\n') => Set(key, separator, list);
    public static string[] GetStringArray(string key, char separator = '\n') => Store.Has(key) ? Store.GetText(key, "").Split(separator) : [];

    public static void SetVector3(string key, Vector3 vector) => SetFloatArray(key, [vector.X, vector.Y, vector.Z]);
    public static Vector3 GetVector3(string key) => GetFloatArray(key) is [var x, var y, var z, ..] ? new(x, y, z) : Vector3.Zero;

    // An empty list leaves no entry behind.
    static void Set(string key, char separator, IEnumerable<string> pieces)
    {
        string[] all = [.. pieces];
        if (all.Length == 0) Store.Delete(key);
        else Store.SetText(key, string.Join(separator, all));
    }

    static string Written<T>(T number) where T : IFormattable => number.ToString(null, CultureInfo.InvariantCulture);

    // Values that make no sense are logged and ignored.
    static IEnumerable<T> Parsed<T>(string key) where T : IParsable<T>
    {
        foreach (string piece in GetStringArray(key, Bar))
            if (T.TryParse(piece, CultureInfo.InvariantCulture, out var value)) yield return value;
            else Log.Warning($"The save '{key}' contains '{piece}', which makes no sense and was ignored.");
    }

    static T[] Filled<T>(T value, int size)
    {
        var list = new T[size];
        Array.Fill(list, value);
        return list;
    }
}
