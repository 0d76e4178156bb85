namespace Latchlight;

/// <summary>How a level was played, step by step. Sent when it is won; until then it is kept with each change.</summary>
public sealed class PlayData
{
    public string appcode { get; set; } = "";
    public string level { get; set; } = "";
    public string gameName { get; set; } = "";
    public string levelName { get; set; } = "";

    /// <summary>The player, as in the login.</summary>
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
    /// <summary>The place of the step in the walkthrough.</summary>
    public int stepid { get; set; }

    /// <summary>A mini-game was skipped.</summary>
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

/// <summary>A step of the walkthrough that the player has done, or some of its actions.</summary>
public sealed class StepData
{
    public int id { get; set; }
    public string info { get; set; } = "";
    public bool isgame { get; set; }

    /// <summary>Seconds on the whole way.</summary>
    public int time { get; set; }

    /// <summary>Presses since the action before.</summary>
    public int click { get; set; }

    /// <summary>The views that the player went through to get there.</summary>
    public List<PathInfo> path { get; set; } = [];

    /// <summary>The actions, by their places in the step.</summary>
    public List<int> recodeIndex { get; set; } = [];
}

public sealed class PathInfo
{
    public string id { get; set; } = "";
    public string info { get; set; } = "";
    public int time { get; set; }
}
