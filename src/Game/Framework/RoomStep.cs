namespace Latchlight;

public sealed class RoomStep
{
    public string roomId = ""; public int stepIndex; public string stepName = ""; public List<TipAction> actions = []; public int TipIndex; public int AllStepIndex;
    public bool HasFinish { get => TipIndex >= actions.Count; set { if (value) TipIndex = actions.Count; } }
}
public sealed class TipAction
{
    public enum Type { Empty, Click, UseItem, GameInfo, PassGame, UsageMethod }
    public Type type; public int toolId; public string? gameInfo; public string clickTarget = "GetMc", toolTarget = "OpenBtn", roomMethod = ""; public object[] parameter = []; public int tipIndex, tipStepArrayIndex; public string? tipRoomName;
}
