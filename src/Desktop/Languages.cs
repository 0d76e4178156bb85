using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Finds out which of the game's languages the desktop uses.</summary>
static class Languages
{
    static readonly Dictionary<string, string> known = new()
    {
        ["zh"] = "Chinese", ["en"] = "English", ["de"] = "German", ["ru"] = "Russian", ["fr"] = "French", ["pt"] = "Portuguese", ["es"] = "Spanish",
    };

    /// <summary>The first language that the player's desktop asks for and the game has.</summary>
    public static unsafe string Preferred
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            for (int i = 0; i < locales?.Count; i++)
                if (known.TryGetValue(Marshal.PtrToStringUTF8((nint)locales[i].language) ?? "", out string? name)) return name;
            return "English";
        }
    }
}
