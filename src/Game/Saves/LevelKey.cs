namespace Latchlight;

/// <summary>The key of something that is saved for the open level.</summary>
sealed class LevelKey
{
    readonly string kind;

    /// <param name="kind">What is saved, as the key says it: "RoomData".</param>
    public LevelKey(string kind)
    {
        this.kind = kind;
        QVData.instance.Forgotten += scene =>
        {
            if (Now == Of(kind, scene)) Now = null;
        };
    }

    /// <summary>Null before the first level, and as soon as the level's saves are deleted.
    /// Nothing may be saved then, though the level may still be on the screen.</summary>
    public string? Now { get; private set; }

    /// <summary>The key for any level: "RoomData_player_Elmaq_01".</summary>
    public static string Of(string kind, string scene) => $"{kind}_{DropDownGet.instance.NameInKeys}_{scene}";

    /// <summary>Called when a level begins. From now on, everything is saved for this level, even if another one begins in the meantime.</summary>
    /// <returns>The level's key.</returns>
    public string Open(string scene) => Now = Of(kind, scene);
}
