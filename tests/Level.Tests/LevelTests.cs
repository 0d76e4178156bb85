namespace Level.Tests;

[Parallelizable(ParallelScope.All)]
public class LevelTests
{
    [TestCaseSource(typeof(LevelFolder), nameof(LevelFolder.All))]
    public void A_level_is_sound_and_won_in_every_manner(string scene) => Assert.That(LevelReport.Of(scene), Is.Empty);
}
