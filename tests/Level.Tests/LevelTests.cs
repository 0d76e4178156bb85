namespace Level.Tests;

[Parallelizable(ParallelScope.All)]
public class LevelTests
{
    [TestCaseSource(typeof(LevelFolder), nameof(LevelFolder.All))]
    public void A_level_is_won_in_every_manner(string scene) => Assert.That(LevelReport.Played(scene), Is.Empty);

    /// <summary>Each game has its own progress, and its own codes in the drawings.</summary>
    [Test]
    public void Games_play_one_level_side_by_side() =>
        Parallel.For(0, 4, seed =>
        {
            using var player = new LevelPlayer("Elmaq_45", seed: seed);
            player.Play(Manner.Straight);
        });
}
