using System.Numerics;

namespace Art;

/// <summary>A round hole that moves with an object: the beam of a torch, the glass of a lens.</summary>
/// <param name="Soft">The width of its soft edge.</param>
sealed record Hole(Node Around, float Radius, float Soft)
{
    /// <summary>Reads <c>through="torch 120"</c> or <c>through="torch 120 40"</c>.</summary>
    public static Hole Read(string text, IReadOnlyList<Node> nodes, SvgElement element)
    {
        string name = text.Split(' ')[0];
        float[] numbers = SvgNumbers.Read(text.AsSpan(name.Length));
        if (numbers.Length is < 1 or > 2)
            throw element.Source.Error($"through=\"{text}\" should be the name of a group and the radius of its hole: \"torch 120\", with a soft edge \"torch 120 40\".");
        var around = nodes.FirstOrDefault(node => node.Id == name)
            ?? throw element.Source.Error($"through=\"{text}\": there is no group '{name}'.{Mistake.Suggest(name, nodes.Select(node => node.Id))}");
        return new(around, numbers[0], Math.Min(numbers.Length > 1 ? numbers[1] : 0, numbers[0]));
    }

    /// <param name="motion">The motion of the object that the hole moves with.</param>
    public Spot At(in Matrix3x2 motion)
    {
        var place = Around.ToView * motion;
        float size = MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        return new(place.Translation, Radius * size, Soft * size);
    }
}

/// <summary>Where a hole is now, in the view.</summary>
sealed record Spot(Vector2 Middle, float Radius, float Soft);
