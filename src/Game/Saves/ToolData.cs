namespace Latchlight;

/// <summary>One piece that a level hands out: a row of its item table.</summary>
/// <param name="imgIndex">The piece's picture: the group "item3" of the level's items.svg.</param>
/// <param name="itemid">The thing in the bar. Pieces of one thing share it.</param>
/// <param name="showInfo">"item3Info", the picture for the detail window, or a clue that a tap opens.</param>
/// <param name="popRoomPartId">The window that a tap opens, such as "tool_0".</param>
/// <param name="totalNum">How many pieces make the thing whole.</param>
/// <param name="useNum">How often the thing can be used.</param>
public sealed record ToolItem(int imgIndex, int itemid, string showInfo = "", string popRoomPartId = "", int totalNum = 1, int useNum = 1)
{
    /// <summary>What a tap opens is no clue, but a picture for the detail window.</summary>
    public static bool IsDetail(string showInfo) => showInfo.StartsWith("item", StringComparison.Ordinal) && showInfo.Contains("Info");

    /// <summary>The table of a level: its rows in order, each with the picture of its own number.</summary>
    public static ToolItem[] Table(params ToolItem[] rows) => [.. rows.Select((row, i) => row with { imgIndex = i })];

    /// <summary>A row that says what is not usual in it.</summary>
    public static ToolItem Row(int item, int pieces = 1, int uses = 1, string? window = null, string? info = null) =>
        new(0, item, info ?? (window == null ? $"item{item}Info" : ""), window ?? "", pieces, uses);
}

/// <summary>What the player holds in the current level: rows of its item table, one entry for each piece or use.</summary>
public sealed class ToolData : DDOLSingleton<ToolData>
{
    const string Prefix = "ToolsInfo_";

    readonly List<int> saveData = [];
    string key = "";

    public ToolItem[] curToolArr { get; private set; } = [];

    public static string KeyOf(string scene) => $"{Prefix}{GameManager.userNamePinyin}_{scene}";

    /// <summary>Takes the table, the key and the saved rows of a level together, so that none can be mixed with another level's.</summary>
    public void Open(LevelData level)
    {
        (curToolArr, key) = (level.ToolArr, KeyOf(level.LevelName));
        saveData.Clear();
        foreach (int row in SaveLocalData.GetIntArray(key))
            if (row >= 0 && row < curToolArr.Length) saveData.Add(row);
            else Log.Warning($"{level.LevelName} has no item row {row}: it is left out.");
    }

    public void Forget(string scene)
    {
        if (key == KeyOf(scene)) key = "";
    }

    /// <summary>Fills the bar with what is held.</summary>
    public void init()
    {
        foreach (int row in saveData) Inventory.instance.pickUpItemBySave(curToolArr[row]);
    }

    /// <summary>One more piece, or one more use.</summary>
    public void getItemByIndex(int index)
    {
        saveData.Add(index);
        Save();
    }

    /// <summary>Of a thing so many pieces or uses are left: those that came first.</summary>
    public void Leave(int id, int count)
    {
        saveData.RemoveAll(row => curToolArr[row].itemid == id && --count < 0);
        Save();
    }

    /// <summary>The held item that opens a window, or -1.</summary>
    public int GetPopToolId(string popId) =>
        saveData.Select(row => curToolArr[row]).FirstOrDefault(item => item.popRoomPartId == popId)?.itemid ?? -1;

    void Save()
    {
        if (key != "") SaveLocalData.SetIntArray(key, saveData);
    }
}
