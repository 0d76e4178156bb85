using Art;
using Latchlight;

namespace Desktop;

/// <summary>Opens the level and view that the command line names, or else the title.</summary>
sealed class Beginning
{
    readonly Options options;
    bool isOver;

    public Beginning(Options options)
    {
        this.options = options;
        if (options.Level == null) Opening.Title();
        else Opening.Level(options.Level);
    }

    /// <exception cref="Refusal">There is no such level.</exception>
    public static void Check(Options options)
    {
        if (options.Level == null || LevelFolder.Has(options.Level)) return;
        throw new Refusal(LevelFolder.Missing(options.Level));
    }

    /// <summary>Finds the level while the window opens. Anything more would delay the window.</summary>
    public static void FindAhead(Options options)
    {
        if (options.Level != null) Task.Run(() => LevelFolder.Find(options.Level));
    }

    /// <summary>Reads and paints what will be needed first, on other threads. A mistake is reported when the result is used.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    public static void ReadAhead(Options options, float scale)
    {
        Task.Run(Opening.Practise);
        Task.Run(Engine.Content.Parts.Load); // takes as long as finding the level's classes, which happens meanwhile
        if (options.Level != null) LevelFolder.Find(options.Level)!.Prepare(scale);
    }

    /// <summary>True while a level is loading. The last picture stays until it is there.</summary>
    public static bool IsLoading => LevelChanger.instance.Current is not { } scene || scene is GameManager { Views.CurrentRoomPart: null };

    /// <summary>Call this repeatedly until it returns true: then everything is open.</summary>
    /// <exception cref="Refusal">The level has a mistake, or no such view.</exception>
    public bool GoOn()
    {
        if (isOver || IsLoading) return isOver;
        if (options.Level != null && GameManager.instance == null) throw new Refusal($"{options.Level} can't be opened.");
        if (options.View != null) Open(RoomManager.instance, options.View);
        Log.Info("The game has begun.");
        return isOver = true;
    }

    static void Open(RoomManager rooms, string view)
    {
        if (rooms.GetRoomPartById(view) is not { } part)
            throw new Refusal($"{rooms.CurrentRoomName} has no view '{view}'.{Mistake.Suggest(view, rooms.Parts.Select(part => part.id))}");
        rooms.GoTo(part);
    }
}
