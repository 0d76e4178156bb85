using System.Globalization;
using System.Numerics;

namespace Art;

/// <summary>The parts <c>near1</c>, <c>near2</c> … show their room from near: its place cx, cy lies at tx, ty, and all is z times as large.</summary>
static class Nearness
{
    const string Name = "room";
    static readonly string[] Measures = ["z", "cx", "cy", "tx", "ty"];

    public static bool IsIn(Markup part) => part.Id is ['n', 'e', 'a', 'r', var digit, ..] && char.IsAsciiDigit(digit) && Array.TrueForAll(Measures, name => part[name] != null);

    /// <summary>What the part tells of it.</summary>
    public static (string, Value) Say(Scope values) => (Name, string.Join(' ', Measures.Select(name => values[name].Number.ToString(CultureInfo.InvariantCulture))));

    /// <summary>From the near view into the room; null if the element says nothing of it.</summary>
    public static Matrix3x2? Of(SvgElement element)
    {
        if (element[Name]?.ToString().Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray() is not [var z, var cx, var cy, var tx, var ty]) return null;
        return Matrix3x2.CreateTranslation(-tx, -ty) * Matrix3x2.CreateScale(1 / z) * Matrix3x2.CreateTranslation(cx, cy);
    }
}
