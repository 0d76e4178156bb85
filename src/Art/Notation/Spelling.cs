namespace Art;

/// <summary>Finds attributes that nothing reads. They would vanish without a trace:
/// a group with <c>aftr="01_0.ani0"</c> would be there from the start.</summary>
static class Spelling
{
    const string
        Drawn = "id display transform opacity clip-path style voice firm",
        Colours = "fill fill-rule fill-opacity stroke stroke-opacity stroke-width stroke-linecap stroke-linejoin stroke-dasharray stroke-dashoffset",
        Letters = "font-size font-weight letter-spacing text-anchor lang";

    /// <summary>The elements that aren't parts, and the attributes that each of them has.</summary>
    public static readonly Dictionary<string, HashSet<string>> Plain = new()
    {
        ["svg"] = Names(Drawn, Colours, Letters, "x y width height viewBox preserveAspectRatio palette vx vy bleed at full alone"),
        ["g"] = [.. Names(Drawn, Colours, Letters, "scenery free"), .. Expander.PlaceNames, .. SvgElement.GameNames],
        ["path"] = Names(Drawn, Colours, "filter d"),
        ["rect"] = Names(Drawn, Colours, "filter x y width height rx ry"),
        ["circle"] = Names(Drawn, Colours, "filter cx cy r"),
        ["ellipse"] = Names(Drawn, Colours, "filter cx cy rx ry"),
        ["text"] = Names(Drawn, Colours, Letters, "fit least"),
        ["use"] = Names(Drawn, Colours, "href"),
        ["image"] = Names("width height href"),
        ["clipPath"] = Names("id"),
        ["pattern"] = Names("id width height patternUnits patternTransform"),
        ["linearGradient"] = Names("id x1 y1 x2 y2 gradientUnits turn"),
        ["radialGradient"] = Names("id cx cy r gradientUnits turn"),
        ["stop"] = Names("offset stop-color stop-opacity"),
        ["filter"] = Names("id x y width height"),
        ["feGaussianBlur"] = Names("stdDeviation"),
        ["rep"] = Names("n v"),
    };

    // What every part has, besides the values that it names itself.
    static readonly HashSet<string> ofParts = [.. Expander.PlaceNames, .. SvgElement.GameNames, "scenery", "uid"];

    static HashSet<string> Names(params string[] names) => [.. names.SelectMany(some => some.Split(' '))];

    /// <summary>Looks through a view or a part at its first use, also through what an <c>if</c> leaves out.</summary>
    public static void Check(Markup drawing, PartLibrary library)
    {
        if (drawing.IsChecked) return;
        CheckAll(drawing, library);
        drawing.IsChecked = true;
    }

    static void CheckAll(Markup element, PartLibrary library)
    {
        var part = library.Part(element);
        if ((part != null ? ofParts : Plain.GetValueOrDefault(element.Name)) is { } known)
            foreach (var (name, _) in element.Attributes)
                if (!known.Contains(name) && part?[name] == null) throw element.Error(Unread(name, element.Name, part, known));
        foreach (var child in element.Children) CheckAll(child, library);
    }

    static string Unread(string name, string element, Markup? part, HashSet<string> known)
    {
        if (part == null && Plain["g"].Contains(name)) return $"a {element} has no {name}=\"…\" of its own. Put a <g> round it that has.";
        string meant = Mistake.Suggest(name, part == null ? known : known.Concat(part.Attributes.Select(value => value.Name)));
        string cure = part != null ? $", or name this value of the part in {part.Place}"
            : element == "g" ? $", or, if the game shall read it, add it to {nameof(SvgElement.GameNames)}"
            : "";
        return $"nothing reads {name}=\"…\" of <{element}>.{(meant != "" ? meant : $" Take it out{cure}.")}";
    }
}
