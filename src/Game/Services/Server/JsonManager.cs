using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;

namespace Latchlight;

/// <summary>Reads and writes reports and replies in the server's format. The player's file uses the same format.</summary>
public static partial class JsonManager
{
    static readonly DocumentForms forms = new(new()
    {
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // the other encoders also escape ' and +
    });

    /// <summary>Null if there is no record, or if it can't be read.</summary>
    public static T? LoadFromJsonDate<T>(string key) where T : class => Saves.Read(key, Form<T>());

    public static void SaveJsonDate<T>(T record, string key) where T : class => Preferences.instance.SetText(key, Write(record));

    public static string Write<T>(T record) where T : class =>
        NotPlain().Replace(JsonSerializer.Serialize(record, Form<T>()), character => $"\\u{(int)character.Value[0]:X4}");

    /// <summary>Null for an empty text.</summary>
    /// <exception cref="JsonException">The text makes no sense.</exception>
    public static T? Read<T>(string text) where T : class => text == "" ? null : JsonSerializer.Deserialize(text, Form<T>());

    static JsonTypeInfo<T> Form<T>() => (JsonTypeInfo<T>)forms.GetTypeInfo(typeof(T))!;

    [GeneratedRegex("[^ -~]")]
    private static partial Regex NotPlain();
}

[JsonSerializable(typeof(Jsonlogin))]
[JsonSerializable(typeof(Jsonlevel))]
[JsonSerializable(typeof(PlayData))]
[JsonSerializable(typeof(LoginGetData))]
[JsonSerializable(typeof(LevelGetData))]
sealed partial class DocumentForms : JsonSerializerContext;
