using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Latchlight;

/// <summary>A level's folder: the classes of its views, their drawings, its items and its clue pictures.</summary>
/// <remarks>Nothing lists the contents. "Elmaq_01" means the folder Levels/01 of the chapter Elmaq, and every class whose name starts with Elmaq_01.</remarks>
public sealed partial class LevelFolder
{
    static readonly ConcurrentDictionary<string, LevelFolder> levels = new(); // only levels that were found: a pack may bring others later

    readonly (string Key, PerPlayer Numbers)[] perPlayer; // saved games know the keys, and so the names of the fields
    string dealt; // the random numbers that the drawings show

    LevelFolder(string scene, string folder, IEnumerable<Type> views)
    {
        Scene = scene;
        Views = [.. views.OrderBy(view => view.Name, StringComparer.Ordinal)];
        Items = MainView.GetField("Items", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)?.GetValue(null) as ToolItem[] ?? [];
        Drawings = new Drawings(folder, Constants(numbers => numbers.Example));
        perPlayer = [.. from field in FieldsOf(Views)
                        where field.FieldType == typeof(PerPlayer)
                        let numbers = (PerPlayer)field.GetValue(null)!
                        orderby numbers.FollowsOthers
                        select ($"{scene}.{field.Name}", numbers)];
        dealt = Written(perPlayer.Select(own => own.Numbers.Example));
    }

    public string Scene { get; }

    /// <summary>The classes of the level's views, the main one first.</summary>
    public IReadOnlyList<Type> Views { get; }
    public Type MainView => Views[0];

    /// <summary>The name of the room's drawing, such as "01".</summary>
    public string Room => Scene[(Scene.IndexOf('_') + 1)..];

    /// <summary>If the level has random numbers, these drawings show those of the latest game.
    /// A running game keeps the drawings that <see cref="Deal"/> returned.</summary>
    public Drawings Drawings { get; private set; }

    /// <summary>The level's item table.</summary>
    public ToolItem[] Items { get; }

    /// <summary>Reads all drawings and meanwhile paints the room. Call this on another thread before the level opens.</summary>
    /// <param name="scale">Pixels per unit of the window.</param>
    public void Prepare(float scale)
    {
        var drawings = Drawings;
        Art.Painters.Run(() => drawings[Room].PaintAhead(scale * PopFrame.RoomScale));
        drawings.ReadAll();
    }

    /// <summary>Draws the player's random numbers when the level begins.</summary>
    /// <returns>The drawings that show these numbers.</returns>
    internal Drawings Deal()
    {
        string numbers = Written([.. perPlayer.Select(own => own.Numbers.Deal(own.Key))]);
        lock (perPlayer)
        {
            if (numbers != dealt) (Drawings, dealt) = (new Drawings(Drawings.Folder, Constants(own => own)), numbers);
            return Drawings;
        }
    }

    static string Written(IEnumerable<int[]> numbers) => string.Join(' ', numbers.Select(some => string.Join(',', some)));

    /// <summary>True if the level exists. Asking costs next to nothing.</summary>
    public static bool Has(string scene) =>
        levels.ContainsKey(scene) || ProgramOf(ChapterOf(scene))?.GetType(scene) != null && Directory.Exists(FolderOf(scene));

    /// <summary>The names of all levels that have a folder.</summary>
    public static IEnumerable<string> All =>
        from chapter in LevelList.AllRoomName
        let levels = FolderOf($"{chapter}_")
        where Directory.Exists(levels)
        from folder in Directory.GetDirectories(levels).Order(StringComparer.Ordinal)
        select $"{chapter}_{Path.GetFileName(folder)}";

    /// <summary>A class of a chapter, by its name.</summary>
    internal static Type? ClassOf(string name) => ProgramOf(ChapterOf(name))?.GetType(name);

    /// <summary>Null if there is no such level.</summary>
    public static LevelFolder? Find(string scene) =>
        Has(scene) ? levels.GetOrAdd(scene, scene => new LevelFolder(scene, FolderOf(scene), ViewsOf(scene))) : null;

    /// <summary>The message for a level that doesn't exist. It suggests a similar name, because only some numbers are written with a zero.</summary>
    public static string Missing(string scene) => All.Contains(scene) ? $"The folder of {scene} has no class {scene}."
        : $"There is no level {scene}.{Art.Mistake.Suggest(scene, All.OrderBy(known => known.Replace("_0", "_") != scene.Replace("_0", "_")))}";

    /// <summary>A mistake in a level's code. The message says where it is and leaves out the stack trace.</summary>
    internal static Art.ArtException MistakeIn(string scene, string file, string mistake) => new(Path.Combine(FolderOf(scene), file), 1, mistake);

    /// <summary>A mistake in the class of a mini-game, which has a file of its own or is in the level's.</summary>
    internal static Art.ArtException MistakeIn(string scene, Type game, string mistake)
    {
        string own = $"{game.Name}.cs";
        return MistakeIn(scene, File.Exists(Path.Combine(FolderOf(scene), own)) ? own : $"{scene}.cs", $"{game.Name}: {mistake}");
    }

    /// <summary>The name of the drawing for a clue or an item: its key without the name of the level.
    /// "Elmaq_02_GameInfo0" gives "GameInfo0", "Ambrel_39game0Info" gives "game0Info", and "tips01" stays as it is.</summary>
    public static string PictureOf(string key) => LevelName().Replace(key, "");

    [GeneratedRegex(@"^[A-Z][a-z]+_\d+_?(?=.)")]
    private static partial Regex LevelName();

    static string ChapterOf(string scene) => scene.Split('_')[0];
    static string FolderOf(string scene) => Content.File(Path.Combine("src", "Chapters", ChapterOf(scene), "Levels", scene[(scene.IndexOf('_') + 1)..]));

    /// <summary>Adds a level from any folder. Tests use it for levels of their own.</summary>
    internal static void Add(string scene, string folder, IEnumerable<Type> views) => levels.TryAdd(scene, new LevelFolder(scene, folder, views));
    internal static void Remove(string scene) => levels.TryRemove(scene, out _);

    /// <summary>The classes of a level: Elmaq_01_3 belongs to Elmaq_01.</summary>
    /// <remarks>Their names are read from the chapter's file, because loading all its classes would take longer than loading the level.</remarks>
    static IEnumerable<Type> ViewsOf(string scene)
    {
        var program = ProgramOf(ChapterOf(scene))!;
        using var file = new PEReader(File.OpenRead(program.Location));
        var names = file.GetMetadataReader();
        foreach (var written in names.TypeDefinitions)
        {
            string name = names.GetString(names.GetTypeDefinition(written).Name);
            bool isOfLevel = name == scene || name.StartsWith($"{scene}_", StringComparison.Ordinal);
            if (isOfLevel && program.GetType(name) is { IsAbstract: false } type && typeof(RoomPart).IsAssignableFrom(type)) yield return type;
        }
    }

    /// <summary>Null if the chapter isn't built. Accepts only names of chapters, so that no other program is loaded by accident.</summary>
    static Assembly? ProgramOf(string chapter)
    {
        if (!LevelList.AllRoomName.Contains(chapter)) return null;
        string program = Path.Combine(AppContext.BaseDirectory, chapter + ".dll");
        return File.Exists(program) ? Assembly.LoadFrom(program) : null;
    }

    // Answers are written once, in the code. Drawings read them by name.
    Dictionary<string, object> Constants(Func<PerPlayer, int[]> numbersOf)
    {
        var constants = new Dictionary<string, object>();
        foreach (var field in FieldsOf(Views))
        {
            object? value = field.GetValue(null);
            if (value is PerPlayer own) value = AsConstant(numbersOf(own));
            if (value is not (int or int[]) || constants.TryAdd(field.Name, value)) continue;
            throw MistakeIn(Scene, $"{Scene}.cs",
                $"this level has two constants '{field.Name}'. Give one of them another name: its drawings know them by name alone.");
        }
        constants.TryAdd(Drawings.ClueValue, 0);
        return constants;
    }

    static object AsConstant(int[] numbers) => numbers is [var only] ? only : numbers;

    static IEnumerable<FieldInfo> FieldsOf(IEnumerable<Type> views) =>
        views.SelectMany(view => view.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
}
