namespace Level.Tests;

public class FreeHintTests
{
    /// <summary>A lamp with a free hint counts only at certain places of a chapter.
    /// This test fails if a level with a lamp has moved to another place.</summary>
    [Test]
    public void Each_lamp_is_in_one_level_and_can_be_taken_once()
    {
        var lamps = (from scene in LevelFolder.All.AsParallel()
                     from file in Directory.GetFiles(Path.GetDirectoryName(LevelFolder.Find(scene)!.Drawings.FileOf("items"))!, "*_*.svg")
                     where File.ReadAllText(file).Contains("id=\"freeHint\"")
                     select (Scene: scene, View: Path.GetFileNameWithoutExtension(file))).ToList();
        foreach (var (scene, view) in lamps)
        {
            using var player = new LevelPlayer(scene);
            player.GoTo(view);
            var lamp = RoomManager.instance.CurrentRoomPart!.Panel.Objects.OfType<GetHintsButton>().Single();
            int hints = QVData.instance.TipNum;
            player.Press(lamp);
            player.Enter();
            player.GoTo(view);
            Assert.That((QVData.instance.TipNum - hints, TipsGetData.Count, RoomManager.instance.CurrentRoomPart!.Panel.Find("freeHint")!.Visible),
                Is.EqualTo((1, 1, false)), scene);
        }
        using var run = new GameRun(new Preferences(), seed: 1);
        var places = lamps.Select(lamp => LevelList.AllLevels.Select(chapter => chapter.ToList().FindIndex(level => level.LevelName == lamp.Scene)).Max());
        Assert.That(places, Is.EquivalentTo(Enumerable.Range(0, 50).Where(TipsGetData.GetCanHave)));
    }
}
