namespace Latchlight;

/// <summary>A piece that the player can get in a level: one row of its item table.</summary>
/// <param name="imgIndex">The piece's picture: the group "item3" in the level's items.svg.</param>
/// <param name="itemid">The id of the item in the bar. All pieces of an item share it.</param>
/// <param name="showInfo">"item3Info", the picture for the detail window, or the clue that a tap opens.</param>
/// <param name="popRoomPartId">The window that a tap opens, such as "tool_0".</param>
/// <param name="totalNum">How many pieces make the item complete.</param>
/// <param name="useNum">How often the item can be used.</param>
public sealed record ToolItem(int imgIndex, int itemid, string showInfo = "", string popRoomPartId = "", int totalNum = 1, int useNum = 1)
{
    /// <summary>How many rows of the level's views give this piece to the player. The game doesn't need this number, but a check compares it.</summary>
    public int Given { get; init; } = 1;

    /// <summary>True if nothing uses the item, so that the player keeps it until the end.</summary>
    public bool IsKept { get; init; }

    /// <summary>True if a tap opens a picture in the detail window, not a clue.</summary>
    public static bool IsDetail(string showInfo) => showInfo.StartsWith("item", StringComparison.Ordinal) && showInfo.Contains("Info");

    /// <summary>A level's item table. Each row gets the picture with its own number.</summary>
    public static ToolItem[] Table(params ToolItem[] rows) => [.. rows.Select((row, i) => row with { imgIndex = i })];

    /// <summary>One row of the table. It only needs the values that are unusual.</summary>
    /// <param name="given">0 if the player never gets the piece, 2 if there are two ways to get it.</param>
    /// <param name="kept">Nothing uses the item.</param>
    public static ToolItem Row(int item, int pieces = 1, int uses = 1, string? window = null, string? info = null, int given = 1, bool kept = false) =>
        new(0, item, info ?? (window == null ? $"item{item}Info" : ""), window ?? "", pieces, uses) { Given = given, IsKept = kept };
}

/// <summary>Something that a row gives to the player: an item, or one of its pieces. An item's id is enough for the item itself and for its first piece.
/// Each further piece has a name: <c>static readonly ItemPiece OtherHalf = new(Heart, 2);</c></summary>
/// <param name="Item">The item's id.</param>
/// <param name="Nth">Which of the item's rows in the table, counted from 1.</param>
public readonly record struct ItemPiece(int Item, int Nth = 1)
{
    // Only this way round: a piece in place of an item's id doesn't compile.
    public static implicit operator ItemPiece(int item) => new(item);
}

/// <summary>What the player holds in the current level, as rows of its item table: one entry for each piece or use.</summary>
public sealed class ToolData : DDOLSingleton<ToolData>
{
    const string Kind = "ToolsInfo";

    readonly LevelKey key = new(Kind);
    readonly List<int> saveData = [];

    public ToolItem[] curToolArr { get; private set; } = [];

    public static string KeyOf(string scene) => LevelKey.Of(Kind, scene);

    /// <summary>Takes the table, the key and the saved rows of a level together, so that none of them can get mixed up with another level's.</summary>
    public void Open(LevelData level)
    {
        curToolArr = level.ToolArr;
        saveData.Clear();
        foreach (int row in SaveLocalData.GetIntArray(key.Open(level.LevelName)))
            if (row >= 0 && row < curToolArr.Length) saveData.Add(row);
            else Log.Warning($"The save of {level.LevelName} contains item row {row}, which doesn't exist and was ignored.");
    }

    /// <summary>Fills the bar with everything that the player holds.</summary>
    /// <param name="show">Puts a piece into the bar.</param>
    public void init(Action<ToolItem> show)
    {
        foreach (int row in saveData) show(curToolArr[row]);
    }

    /// <summary>The row of a piece in the level's item table, or -1.</summary>
    public int RowOf(ItemPiece piece)
    {
        int nth = 0;
        return Array.FindIndex(curToolArr, row => row.itemid == piece.Item && ++nth == piece.Nth);
    }

    /// <summary>Adds a piece, or a use.</summary>
    public void getItemByIndex(int index)
    {
        saveData.Add(index);
        Save();
    }

    /// <summary>Leaves only this many pieces or uses of an item: the ones that came first.</summary>
    public void Leave(int id, int count)
    {
        saveData.RemoveAll(row => curToolArr[row].itemid == id && --count < 0);
        Save();
    }

    /// <summary>The item in the bar that opens this window, or -1.</summary>
    public int GetPopToolId(string popId) =>
        saveData.Select(row => curToolArr[row]).FirstOrDefault(item => item.popRoomPartId == popId)?.itemid ?? -1;

    void Save()
    {
        if (key.Now is { } open) SaveLocalData.SetIntArray(open, saveData);
    }
}
