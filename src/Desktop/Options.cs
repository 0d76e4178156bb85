using System.Globalization;
using SkiaSharp;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    const string Usage = "Usage: play [LEVEL [VIEW]] [--picture FILE.png [--size 1920x1080]]";

    /// <exception cref="Refusal">The command line can't be understood.</exception>
    public Options(string[] words)
    {
        var left = new Queue<string>(words);
        while (left.TryDequeue(out string? word))
        {
            if (word == "--picture") Picture = After(word);
            else if (word == "--size") Size = SizeFrom(After(word));
            else if (word.StartsWith('-')) throw new Refusal($"There is no option {word}. {Usage}");
            else if (Level == null) Level = word;
            else if (View == null) View = word;
            else throw new Refusal($"'{word}' is one word too many. {Usage}");
        }

        string After(string option) => left.TryDequeue(out string? word) && word != "" ? word : throw new Refusal($"{option} needs a value. {Usage}");
    }

    /// <summary>Such as Elmaq_01. Null for the title.</summary>
    public string? Level { get; }

    /// <summary>Such as 01_3; null for the main room.</summary>
    public string? View { get; }

    /// <summary>A file to draw the game to, without a window.</summary>
    public string? Picture { get; }

    /// <summary>Null if the command line names no size.</summary>
    public SKSizeI? Size { get; }

    static SKSizeI SizeFrom(string text)
    {
        const int Least = 16, Most = 16384;
        int[] numbers = [.. text.Split('x').Select(Number)];
        if (numbers is not [>= Least and <= Most, >= Least and <= Most]) throw new Refusal($"'{text}' isn't a size. Write it like 1920x1080.");
        return new(numbers[0], numbers[1]);

        static int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int size) ? size : 0;
    }
}
