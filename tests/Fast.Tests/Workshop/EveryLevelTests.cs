using Latchlight.Workshop;

namespace Latchlight.Tests;

/// <summary>Checks all levels without playing them. A changed rule of a game shows here: its stored solution no longer solves it.</summary>
[Parallelizable(ParallelScope.All)]
public class EveryLevelTests
{
    [TestCaseSource(typeof(LevelFolder), nameof(LevelFolder.All))]
    public void The_rows_and_drawings_of_a_level_have_no_mistakes(string scene) => Assert.That(LevelReport.Checked(scene), Is.Empty);
}
