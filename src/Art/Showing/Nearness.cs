using System.Globalization;
using System.Numerics;

namespace Art;

/// <summary>The parts <c>near1</c>, <c>near2</c> … show their room as a close-up:
/// its point cx, cy appears at tx, ty, and everything is z times as large.</summary>
static class Nearness
{
    const string Name = "room";
    static readonly string[] Measures = ["z", "cx", "cy", "tx", "ty"];

    public static bool IsIn(Markup part) => part.Id is ['n', 'e', 'a', 'r', var digit, ..] && char.IsAsciiDigit(digit)
        && Array.TrueForAll(Measures, name => part[name] != null);

    /// <summary>Writes the part's measures as an attribute.</summary>
    public static (string, Value) Say(Scope values)
    {
        var measures = Measures.Select(name => values[name].Number.ToString(CultureInfo.InvariantCulture));
        return (Name, string.Join(' ', measures));
    }

    /// <summary>Converts a place in the close-up to the same place in the room. Null if the element isn't such a part.</summary>
    public static Matrix3x2? Of(SvgElement element)
    {
        if (SvgNumbers.Read(element[Name]?.ToString()) is not [var z, var cx, var cy, var tx, var ty]) return null;
        return Matrix3x2.CreateTranslation(-tx, -ty) * Matrix3x2.CreateScale(1 / z) * Matrix3x2.CreateTranslation(cx, cy);
    }
}
