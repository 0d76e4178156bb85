using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Latchlight;

/// <summary>Reads records from the player's file. If a record makes no sense, it is logged and set aside, and the game goes on without it.</summary>
static class Saves
{
    public static T? Read<T>(string key, JsonTypeInfo<T> form) where T : class
    {
        var preferences = Preferences.instance;
        string text = preferences.GetText(key, "");
        if (text == "") return null;
        try
        {
            return JsonSerializer.Deserialize(text, form);
        }
        catch (JsonException e)
        {
            Log.Warning($"The save '{key}' can't be read. It was kept as '{key}.damaged', and the game goes on without it: {e.Message}");
            preferences.SetText(key + ".damaged", text);
            preferences.Delete(key);
            return null;
        }
    }
}
