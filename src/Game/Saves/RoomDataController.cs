using System.Text.Json;
using System.Text.Json.Serialization;

namespace Latchlight;

/// <summary>The steps that a view has saved, as pairs of step number and value in a single list, in the order in which they were first saved.</summary>
public sealed class RoomStepData
{
    public string id { get; set; } = "";
    public List<int> idToVal { get; set; } = [];

    /// <summary>Data from a later version of the game. It is kept as it is.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Later { get; set; }
}

/// <summary>Everything the player has done in a level.</summary>
public sealed class OneRoomData
{
    public List<RoomStepData> roomSteps { get; set; } = [];

    /// <summary>The steps of the walkthrough that the player has begun, by their position in the level's list.
    /// The second list says how many actions of each are done.</summary>
    public List<int> tipsStepIndex { get; set; } = [];
    public List<int> tipsRoomIndex { get; set; } = [];

    /// <summary>Data from a later version of the game. It is kept as it is.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Later { get; set; }
}

/// <summary>Saves what the player does in the level after every change, and restores it when the player comes back.</summary>
public sealed class RoomDataController : DDOLSingleton<RoomDataController>
{
    const string Kind = "RoomData";

    readonly LevelKey key = new(Kind);
    OneRoomData curRoomData = new();

    public static string KeyOf(string scene) => LevelKey.Of(Kind, scene);

    /// <summary>Reads the record of the current level.</summary>
    public void Load()
    {
        curRoomData = Saves.Read(key.Open(QVData.instance.currentRoomName), RecordForms.Default.OneRoomData) ?? new();
        // The record may be cut short or edited by hand. Use as much of it as makes sense.
        int pairs = Math.Min(curRoomData.tipsStepIndex.Count, curRoomData.tipsRoomIndex.Count);
        curRoomData.tipsStepIndex.RemoveRange(pairs, curRoomData.tipsStepIndex.Count - pairs);
        curRoomData.tipsRoomIndex.RemoveRange(pairs, curRoomData.tipsRoomIndex.Count - pairs);
        curRoomData.roomSteps.RemoveAll(room => room == null);
        foreach (var pairsOf in curRoomData.roomSteps.Select(room => room.idToVal).Where(list => list.Count % 2 > 0)) pairsOf.RemoveAt(pairsOf.Count - 1);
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

    /// <param name="stepIndex">The step's position in the level's walkthrough.</param>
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
        if (key.Now is { } open) Preferences.instance.SetText(open, JsonSerializer.Serialize(curRoomData, RecordForms.Default.OneRoomData));
    }
}

/// <summary>How records are written: compact, with their members in the order of the class.</summary>
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
[JsonSerializable(typeof(OneRoomData))]
[JsonSerializable(typeof(OneGameSaveInfo))]
sealed partial class RecordForms : JsonSerializerContext;
