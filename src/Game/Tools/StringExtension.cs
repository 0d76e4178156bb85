using System.Diagnostics.CodeAnalysis;

namespace Latchlight;

public static class StringExtension
{
    /// <summary>No text, or nothing to be seen in it.</summary>
    public static bool IsNullOrWhitespace([NotNullWhen(false)] this string? self) => string.IsNullOrWhiteSpace(self);
}
