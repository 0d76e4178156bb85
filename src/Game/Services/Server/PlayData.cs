namespace Latchlight;

/// <summary>How the player went through a level, step by step. It is saved after every change, and sent when the level is won.</summary>
public sealed class PlayData
{
    public string appcode { get; set; } = "";
    public string level { get; set; } = "";
    public string gameName { get; set; } = "";
    public string levelName { get; set; } = "";

    /// <summary>The player's id, as in the login.</summary>
    public string name { get; set; } = "";

    public int winIndex { get; set; }
    public int totalTime { get; set; }
    public int totalClick { get; set; }
    public int totalHintsNum { get; set; }
    public string AppVer { get; set; } = "";
    public List<UseHintsData> useHintsData { get; set; } = [];
    public List<GetHintsData> getHintsData { get; set; } = [];
    public List<StepData> stepData { get; set; } = [];
    public bool hasFinish { get; set; }
    public bool hasPost { get; set; }
}

public sealed class UseHintsData
{
    /// <summary>The step's position in the walkthrough.</summary>
    public int stepid { get; set; }

    /// <summary>True if the player skipped a mini-game.</summary>
    public bool isgame { get; set; }

    public string info { get; set; } = "";
    public int usenum { get; set; }
}

public sealed class GetHintsData
{
    public string id { get; set; } = "";
    public string type { get; set; } = "";
    public int getnum { get; set; }
}

/// <summary>A step of the walkthrough that the player has done, at least in part.</summary>
public sealed class StepData
{
    public int id { get; set; }
    public string info { get; set; } = "";
    public bool isgame { get; set; }

    /// <summary>Seconds that the player spent on the whole way there.</summary>
    public int time { get; set; }

    /// <summary>How often the player pressed since the previous action.</summary>
    public int click { get; set; }

    /// <summary>The views that the player went through to get there.</summary>
    public List<PathInfo> path { get; set; } = [];

    /// <summary>The finished actions, by their position in the step.</summary>
    public List<int> recodeIndex { get; set; } = [];
}

public sealed class PathInfo
{
    public string id { get; set; } = "";
    public string info { get; set; } = "";
    public int time { get; set; }
}
