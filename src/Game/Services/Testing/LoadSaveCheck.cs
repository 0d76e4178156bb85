using System.Text;

namespace Latchlight;

/// <summary>Writes a file next to the saves and reads it again.</summary>
static class LoadSaveCheck
{
    const string Text = "test test test  123 123";

    /// <returns>What the tester gets to read about it.</returns>
    public static string Check()
    {
        if (LocalFiles.PathOf("test.txt") is not { } path) return "Nothing is kept.";
        try
        {
            LocalFiles.Write(path, Encoding.UTF8.GetBytes(Text));
            return $"{path}: {(File.ReadAllText(path) == Text ? "OK" : "damaged")}";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }
}
