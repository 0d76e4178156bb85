using System.Text.Json;
using System.Text.Json.Serialization;

namespace Latchlight;

/// <summary>The steps that one view has saved: step number, value, step number, value …, in the order in which they were first saved.</summary>
public sealed class RoomStepData
{
    public string id { get; set; } = "";
    public List<int> idToVal { get; set; } = [];

    /// <summary>What a later version of the game has added.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Later { get; set; }
}

/// <summary>What the player has done in a level.</summary>
public sealed class OneRoomData
{
    public List<RoomStepData> roomSteps { get; set; } = [];

    /// <summary>Steps of the walkthrough by their place in the level's list, and beside each how many of its actions are done.</summary>
    public List<int> tipsStepIndex { get; set; } = [];
    public List<int> tipsRoomIndex { get; set; } = [];

    /// <summary>What a later version of the game has added.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Later { get; set; }
}

/// <summary>Keeps what the player does in the level, after every change. Entered again, the level finds it.</summary>
public sealed class RoomDataController : DDOLSingleton<RoomDataController>
{
    const string Prefix = "RoomData_";

    OneRoomData curRoomData = new();
    string key = "";

    public static string KeyOf(string scene) => $"{Prefix}{GameManager.userNamePinyin}_{scene}";

    /// <summary>Reads the current level's record. What is saved from now on belongs to this level, even if another begins meanwhile.</summary>
    public void Load()
    {
        key = KeyOf(QVData.instance.currentRoomName);
        curRoomData = Saves.Read(key, RecordForms.Default.OneRoomData) ?? new();
        // A record that was cut short or mended by hand: read it as far as it makes sense.
        int pairs = Math.Min(curRoomData.tipsStepIndex.Count, curRoomData.tipsRoomIndex.Count);
        curRoomData.tipsStepIndex.RemoveRange(pairs, curRoomData.tipsStepIndex.Count - pairs);
        curRoomData.tipsRoomIndex.RemoveRange(pairs, curRoomData.tipsRoomIndex.Count - pairs);
        curRoomData.roomSteps.RemoveAll(room => room == null);
        foreach (var pairsOf in curRoomData.roomSteps.Select(room => room.idToVal).Where(list => list.Count % 2 > 0)) pairsOf.RemoveAt(pairsOf.Count - 1);
    }

    /// <summary>The level is finished or starts afresh: what its views still want to save is not kept.</summary>
    public void Forget(string scene)
    {
        if (key == KeyOf(scene)) key = "";
    }

    /// <summary>Pairs of step number and value, or null if the view has saved nothing.</summary>
    public List<int>? GetRoomStepsById(string roomId) => curRoomData.roomSteps.FindLast(room => room.id == roomId)?.idToVal;

    public void AddRoomStep(string roomId, int stepIndex, int stepValue)
    {
        var pairs = GetRoomStepsById(roomId);
        if (pairs == null) curRoomData.roomSteps.Add(new() { id = roomId, idToVal = pairs = [] });
        int at = 0;
        while (at < pairs.Count && pairs[at] != stepIndex) at += 2;
        if (at < pairs.Count) pairs[at + 1] = stepValue;
        else pairs.AddRange([stepIndex, stepValue]);
        Save();
    }

    /// <param name="stepIndex">The step's place in the level's walkthrough.</param>
    /// <param name="roomIndex">How many of its actions are done.</param>
    public void UpdateTipsIndex(int stepIndex, int roomIndex)
    {
        int at = curRoomData.tipsStepIndex.IndexOf(stepIndex);
        if (at < 0)
        {
            curRoomData.tipsStepIndex.Add(stepIndex);
            curRoomData.tipsRoomIndex.Add(roomIndex);
        }
        else curRoomData.tipsRoomIndex[at] = roomIndex;
        Save();
    }

    public List<int> GetTipsStepIndex() => curRoomData.tipsStepIndex;
    public List<int> GetTipsRoomIndex() => curRoomData.tipsRoomIndex;

    public void Save()
    {
        if (key != "") Preferences.instance.SetText(key, JsonSerializer.Serialize(curRoomData, RecordForms.Default.OneRoomData));
    }
}

/// <summary>How records are written: compact, their members in the order of the class.</summary>
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
[JsonSerializable(typeof(OneRoomData))]
[JsonSerializable(typeof(OneGameSaveInfo))]
sealed partial class RecordForms : JsonSerializerContext;
