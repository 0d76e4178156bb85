using System.Text.Json;

namespace Latchlight;

/// <summary>The ways to start a game.</summary>
public static class Opening
{
    /// <summary>Starts at the title.</summary>
    public static void Title()
    {
        QVManager.instance.init();
        LevelChanger.instance.FadeToScene("MainMenu");
    }

    /// <summary>Reading and writing a record takes long the first time. Call this on another thread, so that nobody has to wait for it.</summary>
    public static void Practise()
    {
        var form = RecordForms.Default.OneGameSaveInfo;
        JsonSerializer.Deserialize(JsonSerializer.Serialize(new OneGameSaveInfo(), form), form);
        _ = LevelList.AllLevels;
    }

    /// <summary>Opens a single level by the name of its scene, however far the player has come.</summary>
    /// <returns>False if there is no such level.</returns>
    public static bool Level(string scene)
    {
        int chapter = LevelList.AllRoomName.ToList().IndexOf(scene.Split('_')[0]);
        if (chapter < 0 || !LevelFolder.Has(scene)) return false;
        QVManager.instance.init();
        QVData.instance.Visit(chapter, scene);
        LevelChanger.instance.FadeToScene("Main");
        return true;
    }
}
