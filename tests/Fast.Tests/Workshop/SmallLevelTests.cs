using Art.Tests;
using Latchlight.Workshop;

namespace Latchlight.Tests;

/// <summary>The level in the guide, which everybody copies for a first level of their own.</summary>
public class SmallLevelTests
{
    const string Scene = nameof(Elmaq_99);

    [Test]
    public void It_has_no_mistakes_and_is_won_in_every_manner()
    {
        string folder = Path.Combine(Samples.Folder, "..", "docs", "a-small-level");
        LevelFolder.Add(Scene, folder, [typeof(Elmaq_99), typeof(Elmaq_99_0), typeof(Elmaq_99_1), typeof(Elmaq_99_2)]);
        Assert.That(LevelReport.Of(Scene, Open), Is.Empty);
    }

    static bool Open()
    {
        QVManager.instance.init();
        QVData.instance.Levels = [new(Scene, () => Elmaq_99_Steps.All)];
        OneGameInfoControl.instance.GetRoomData();
        QVData.instance.setCurLvl(0);
        LevelChanger.instance.FadeToScene("Main");
        return true;
    }
}
