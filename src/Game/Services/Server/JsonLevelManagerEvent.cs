namespace Latchlight;

/// <summary>Records how the player plays the level: the views they open, the steps they finish, the hints they use and gain.
/// The server gets the record when the level is won.</summary>
public sealed class JsonLevelManagerEvent : DDOLSingleton<JsonLevelManagerEvent>
{
    readonly LevelKey saveName = new("playData");
    readonly List<PathInfo> stepPath = []; // since the last action
    PathInfo curPathInfo = new();
    PlayData? playData;
    double startTime;
    int downCount;

    public JsonLevelManagerEvent() => Finger.instance.Pressed += _ =>
    {
        if (GameManager.instance is { allCanClick: true }) downCount++;
    };

    /// <summary>Called when a level begins or continues. Without a server, nothing is recorded.</summary>
    public void starGame(int level, string scene)
    {
        playData = null;
        if (JsonManagerEvent.instance.loginData is not { } login) return;
        playData = JsonManager.LoadFromJsonDate<PlayData>(saveName.Open(scene)) ?? new();
        (playData.appcode, playData.gameName, playData.AppVer) = (GameConfig.AppCode, GameConfig.AppName, GameConfig.AppVer);
        (playData.level, playData.levelName, playData.name) = (JsonManagerEvent.LevelName, scene, login.UsersIndex);
        stepPath.Clear();
        Enter($"{level}", scene);
        SaveData();
    }

    void SaveData()
    {
        if (saveName.Now is { } open) JsonManager.SaveJsonDate(playData!, open);
    }

    // ---- the player's way through the views

    void Enter(string view, string info) => (curPathInfo, startTime) = (new() { id = view, info = info }, Clock.instance.Now);

    void Leave()
    {
        curPathInfo.time = JsonManagerEvent.SecondsSince(startTime);
        stepPath.Add(curPathInfo);
    }

    /// <summary>Called when the player opens a close-up. Going back isn't recorded.</summary>
    public void addStepPath(string pathId, string info)
    {
        if (playData == null || pathId == curPathInfo.id) return;
        Leave();
        Enter(pathId, info);
    }

    /// <summary>Called when an action of the walkthrough is done.</summary>
    public void addFinishStepInfo(int stepIndex, string info, bool isGame, int recodeIndex)
    {
        if (playData == null) return;
        var step = playData.stepData.Find(step => step.id == stepIndex);
        if (step == null) playData.stepData.Add(step = new() { id = stepIndex, info = info });
        if (step.recodeIndex.Contains(recodeIndex)) return;
        step.recodeIndex.Add(recodeIndex);
        step.isgame |= isGame;

        Leave();
        step.path.AddRange(stepPath);
        step.time = step.path.Sum(view => view.time);
        stepPath.Clear();
        Enter(curPathInfo.id, curPathInfo.info); // the player is still there
        (step.click, downCount) = (downCount, 0);
        SaveData();
    }

    // ---- hints

    public void useHint(int stepId, bool isGame, string stepInfo, int num)
    {
        if (playData == null) return;
        playData.useHintsData.Add(new() { stepid = stepId, isgame = isGame, info = stepInfo, usenum = num });
        SaveData();
    }

    public void getHint(string id, string type, int getnum)
    {
        if (playData == null) return;
        playData.getHintsData.Add(new() { id = id, type = type, getnum = getnum });
        SaveData();
    }

    // ---- the end

    /// <summary>Called when the level is won. Sends the level's report, followed by this record.</summary>
    public void SendData()
    {
        JsonManagerEvent.instance.sendLevelData();
        if (playData == null) return;
        (playData.totalTime, playData.totalClick) = (playData.stepData.Sum(step => step.time), playData.stepData.Sum(step => step.click));
        (playData.totalHintsNum, playData.hasFinish) = (playData.useHintsData.Sum(hint => hint.usenum), true);
        Server.instance.Post($"/UserStepJson/velmo/?jsonfile={playData.name}_{playData.level}", JsonManager.Write(playData));
        playData = null;
    }
}
