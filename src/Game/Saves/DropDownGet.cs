namespace Latchlight;

/// <summary>Who is playing, when several people test the game on one computer.
/// Each has their own saved levels, but the progress in the chapters is the same for all.</summary>
public sealed class DropDownGet : DDOLSingleton<DropDownGet>
{
    public static readonly string[] partArr = ["A", "B", "C", "D", "E"];

    /// <summary>The names in each group. The very first one is used if nobody has chosen.</summary>
    public static readonly string[][] nameArr =
    [
        ["Player", "Ada", "Ben", "Cleo"],
        ["Dora", "Emil", "Fay", "Gus"],
        ["Hana", "Ivo", "Jun", "Kim"],
        ["Leo", "Mia", "Nils", "Ola"],
        ["Pia", "Quin", "Rosa", "Sam"],
    ];

    public DropDownGet()
    {
        if (!GameConfig.isBaseTest) return;
        partindex = Math.Clamp(Preferences.instance.GetInt("QVDropDownPartIndex"), 0, partArr.Length - 1);
        nameindex = Math.Clamp(Preferences.instance.GetInt("QVDropDownNameIndex"), 0, nameArr[partindex].Length - 1);
    }

    public int partindex { get; private set; }
    public int nameindex { get; private set; }

    public string GetPlayName() => nameArr[partindex][nameindex];

    /// <summary>The player's name, as the keys of all saved levels contain it.</summary>
    internal string NameInKeys => GetPlayName().ToLowerInvariant();

    /// <summary>Chooses another group and its first name.</summary>
    public void OnChangePart(int i) => Choose(i, 0);

    public void OnChangeName(int i) => Choose(partindex, i);

    void Choose(int part, int name)
    {
        (partindex, nameindex) = (part, name);
        Preferences.instance.SetInt("QVDropDownPartIndex", part);
        Preferences.instance.SetInt("QVDropDownNameIndex", name);
    }
}
