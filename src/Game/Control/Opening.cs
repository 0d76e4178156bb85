using System.Text.Json;

namespace Latchlight;

/// <summary>How a game begins.</summary>
public static class Opening
{
    /// <summary>The title.</summary>
    public static void Title()
    {
        QVManager.instance.init();
        LevelChanger.instance.FadeToScene("MainMenu");
    }

    /// <summary>What is read and written for the first time takes long. On another thread nobody waits for it.</summary>
    public static void Practise()
    {
        var form = RecordForms.Default.OneGameSaveInfo;
        JsonSerializer.Deserialize(JsonSerializer.Serialize(new OneGameSaveInfo(), form), form);
        _ = LevelList.AllLevels;
    }

    /// <summary>Opens one level by the name of its scene, wherever the player stands.</summary>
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
