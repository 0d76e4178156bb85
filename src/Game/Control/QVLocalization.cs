namespace Latchlight;

/// <summary>All texts that the player reads, in seven languages. The tables are in content/texts, and those of a single level in its own folder.</summary>
public sealed class QVLocalization : DDOLSingleton<QVLocalization>
{
    const string Missing = "缺失", Fallback = "English";

    readonly Dictionary<string, Dictionary<string, string>> tables = [];

    /// <summary>The language. It stays the same while the game runs.</summary>
    public string fontName { get; } = GameRun.instance.Language;

    /// <summary>A label or message, such as "ShowTextInfo/PlayGame".</summary>
    public string Phrase(string key) => Find("phrases", key) ?? Find("chapters", key) ?? Unknown(key);

    /// <summary>The name of an item in the open level, by its id.</summary>
    public string getToolLan(int id)
    {
        if (Array.Find(ToolData.instance.curToolArr, item => item.itemid == id) is not { } piece) return Missing;
        string picture = $"item{piece.imgIndex}", name = RoomManager.instance.Drawings["items"].Find(picture)?.Attributes.GetValueOrDefault("name") ?? picture;
        return Find(LevelTexts, name) ?? Find("items", name) ?? Unknown(name);
    }

    /// <summary>A line that the guide of the current chapter says.</summary>
    public string getzhiyinLan(int id)
    {
        string key = $"{OneGameInfoControl.instance.curRoom}/{id}";
        return Find("guide", key) ?? Unknown(key);
    }

    /// <summary>Everything that someone says in the open level, line by line: the texts "say0/1", "say0/2" …</summary>
    public List<string> getTxtList(int id)
    {
        var lines = new List<string>();
        while (Find(LevelTexts, $"say{id}/{lines.Count + 1}") is { } line) lines.Add(line);
        return lines;
    }

    /// <summary>The subtitles of a chapter's film. The text "film 2.5 1.8" starts at second 2.5 and stays for 1.8 seconds.</summary>
    public IEnumerable<SubtitleItem> initStartSub(string chapter) =>
        from text in Table("chapters")
        where text.Key.StartsWith(chapter + "/film ")
        let times = Array.ConvertAll(text.Key.Split(' ')[1..], double.Parse)
        orderby times[0]
        select new SubtitleItem(text.Value, times[0], times[1]);

    static string LevelTexts => Path.Combine(RoomManager.instance.Drawings.Folder, "texts");

    static string Unknown(string key)
    {
        Log.Error($"There is no text '{key}'.");
        return Missing;
    }

    string? Find(string table, string key) => Table(table).GetValueOrDefault(key);

    Dictionary<string, string> Table(string name)
    {
        if (!tables.TryGetValue(name, out var texts)) tables[name] = texts = Read(name, fontName);
        return texts;
    }

    /// <summary>Reads one language of a table. If there is no such table, the result is empty. If a key appears twice, its last line counts.</summary>
    public static Dictionary<string, string> Read(string table, string language)
    {
        string file = Content.File(Path.Combine("content", "texts", table + ".tsv"));
        if (!File.Exists(file)) return [];
        var texts = new Dictionary<string, string>();
        int column = -1, fallback = -1;
        foreach (var (number, line) in File.ReadLines(file).Index())
        {
            string[] cells = line.Split('\t');
            if (number == 0)
            {
                (column, fallback) = (Array.IndexOf(cells, language), Array.IndexOf(cells, Fallback));
                if (fallback > 0) continue;
                Log.Error($"{file}(1): the first line must name the languages, separated by tabs: key, {Fallback}, …");
                return [];
            }
            if (cells.Length > fallback) texts[cells[0]] = column > 0 && column < cells.Length ? cells[column] : cells[fallback];
            else if (line != "") Log.Error($"{file}({number + 1}): there is no {Fallback} text. A tab must separate it from the key.");
        }
        return texts;
    }
}

/// <summary>A subtitle. Times are in seconds.</summary>
public sealed record SubtitleItem(string content, double start, double duration);
