using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Latchlight;

/// <summary>A level as it lies in its folder: the classes of its views, their drawings, its items and clue pictures.</summary>
/// <remarks>Nothing lists them. "Elmaq_01" is the folder Levels/01 of the chapter Elmaq, and all its classes whose names begin so.</remarks>
public sealed partial class LevelFolder
{
    static readonly ConcurrentDictionary<string, LevelFolder> levels = new(); // only what was found: a pack may still bring others

    readonly (string Key, PerPlayer Numbers)[] perPlayer;
    string dealt; // the numbers that the drawings show

    LevelFolder(string scene, string folder, IEnumerable<Type> views)
    {
        Scene = scene;
        Views = [.. views.OrderBy(view => view.Name, StringComparer.Ordinal)];
        Items = MainView.GetField("Items", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)?.GetValue(null) as ToolItem[] ?? [];
        Drawings = new Drawings(folder, Constants(numbers => numbers.Example));
        perPlayer = [.. from field in FieldsOf(Views) where field.FieldType == typeof(PerPlayer) let numbers = (PerPlayer)field.GetValue(null)! orderby numbers.FollowsOthers select ($"{scene}.{field.Name}", numbers)];
        dealt = Written(perPlayer.Select(own => own.Numbers.Example));
    }

    public string Scene { get; }

    /// <summary>The classes of the level's views, the main one first.</summary>
    public IReadOnlyList<Type> Views { get; }
    public Type MainView => Views[0];

    /// <summary>The drawing of the room: "01".</summary>
    public string Room => Scene[(Scene.IndexOf('_') + 1)..];

    /// <summary>Those of the latest game, if each player has numbers of his own. A game keeps the ones that <see cref="Deal"/> gave it.</summary>
    public Drawings Drawings { get; private set; }

    /// <summary>What can be picked up in it.</summary>
    public ToolItem[] Items { get; }

    /// <summary>Paints what the room consists of. Whoever shows it soon finds that there.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    public void PaintRoom(float scale) => Drawings[Room].Paint(scale * PopFrame.RoomScale);

    /// <summary>The level begins: draws the numbers that each player has of his own.</summary>
    /// <returns>The drawings that show them.</returns>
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

    /// <summary>There is such a level. To ask costs next to nothing.</summary>
    public static bool Has(string scene) => levels.ContainsKey(scene) || ProgramOf(ChapterOf(scene))?.GetType(scene) != null && Directory.Exists(FolderOf(scene));

    /// <summary>The names of all that have a folder.</summary>
    public static IEnumerable<string> All =>
        from chapter in LevelList.AllRoomName
        let levels = FolderOf($"{chapter}_")
        where Directory.Exists(levels)
        from folder in Directory.GetDirectories(levels).Order(StringComparer.Ordinal)
        select $"{chapter}_{Path.GetFileName(folder)}";

    /// <summary>A class of a chapter by its name.</summary>
    internal static Type? ClassOf(string name) => ProgramOf(ChapterOf(name))?.GetType(name);

    /// <summary>Null if there is no such level.</summary>
    public static LevelFolder? Find(string scene) =>
        Has(scene) ? levels.GetOrAdd(scene, scene => new LevelFolder(scene, FolderOf(scene), ViewsOf(scene))) : null;

    /// <summary>What to tell who asks for a level that is not there. Some numbers are written with a zero, others without.</summary>
    public static string Missing(string scene) => All.Contains(scene) ? $"The folder of {scene} has no class {scene}."
        : $"There is no level {scene}.{Art.Mistake.Suggest(scene, All.OrderBy(known => known.Replace("_0", "_") != scene.Replace("_0", "_")))}";

    /// <summary>Something is wrong in the code of a level. Whoever makes it reads where, and no more.</summary>
    internal static Art.ArtException MistakeIn(string scene, string file, string mistake) => new(Path.Combine(FolderOf(scene), file), 1, mistake);

    /// <summary>The drawing for a clue or a thing of the bar by its key: what follows the name of the level, "GameInfo0" of "Elmaq_02_GameInfo0" and "game0Info" of "Ambrel_39game0Info", or all of it, "tips01".</summary>
    public static string PictureOf(string key) => LevelName().Replace(key, "");

    [GeneratedRegex(@"^[A-Z][a-z]+_\d+_?(?=.)")]
    private static partial Regex LevelName();

    static string ChapterOf(string scene) => scene.Split('_')[0];
    static string FolderOf(string scene) => Content.File(Path.Combine("src", "Chapters", ChapterOf(scene), "Levels", scene[(scene.IndexOf('_') + 1)..]));

    /// <summary>A level that lies elsewhere. Tests bring their own.</summary>
    internal static void Add(string scene, string folder, IEnumerable<Type> views) => levels.TryAdd(scene, new LevelFolder(scene, folder, views));
    internal static void Remove(string scene) => levels.TryRemove(scene, out _);

    /// <summary>The classes of a level: Elmaq_01_3 belongs to Elmaq_01. They are found by the names in the program's file: to load all classes of a chapter would take longer than the level.</summary>
    static IEnumerable<Type> ViewsOf(string scene)
    {
        var program = ProgramOf(ChapterOf(scene))!;
        using var file = new PEReader(File.OpenRead(program.Location));
        var names = file.GetMetadataReader();
        foreach (var written in names.TypeDefinitions)
        {
            string name = names.GetString(names.GetTypeDefinition(written).Name);
            if ((name == scene || name.StartsWith($"{scene}_", StringComparison.Ordinal)) && program.GetType(name) is { IsAbstract: false } type && typeof(RoomPart).IsAssignableFrom(type)) yield return type;
        }
    }

    /// <summary>Null if nothing of the chapter is built, and for any other word: no program is loaded that only happens to be called so.</summary>
    static Assembly? ProgramOf(string chapter) =>
        LevelList.AllRoomName.Contains(chapter) && Path.Combine(AppContext.BaseDirectory, chapter + ".dll") is var program && File.Exists(program) ? Assembly.LoadFrom(program) : null;

    // Answers stand once, in the code; the drawings read them by name.
    Dictionary<string, object> Constants(Func<PerPlayer, int[]> numbersOf)
    {
        var constants = new Dictionary<string, object>();
        foreach (var field in FieldsOf(Views))
            if (field.GetValue(null) is var value && (value is PerPlayer own ? AsConstant(numbersOf(own)) : value) is { } constant and (int or int[]) && !constants.TryAdd(field.Name, constant))
                throw MistakeIn(Scene, $"{Scene}.cs", $"this level has two constants '{field.Name}'. Give one of them another name: its drawings know them by name alone.");
        constants.TryAdd(Drawings.ClueValue, 0);
        return constants;
    }

    static object AsConstant(int[] numbers) => numbers is [var only] ? only : numbers;

    static IEnumerable<FieldInfo> FieldsOf(IEnumerable<Type> views) =>
        views.SelectMany(view => view.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
}
