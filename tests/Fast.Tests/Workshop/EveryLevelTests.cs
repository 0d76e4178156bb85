using System.Collections.Concurrent;
using Latchlight.Workshop;

namespace Latchlight.Tests;

/// <summary>Checks all levels without playing them. A changed rule of a game shows here: its stored solution no longer solves it.</summary>
[Parallelizable(ParallelScope.All)]
public class EveryLevelTests
{
    [TestCaseSource(typeof(LevelFolder), nameof(LevelFolder.All))]
    public void The_rows_and_drawings_of_a_level_have_no_mistakes(string scene) =>
        Assert.That(LevelReport.Checked(scene, () => KnownToPlayers.Faults(scene)), Is.Empty);

    [Test, Explicit("Players get new levels or steps: ./check New_levels_and_steps_are_written_down")]
    public void New_levels_and_steps_are_written_down()
    {
        var views = new ConcurrentBag<KeyValuePair<string, string[]>>();
        var faults = LevelFolder.All.AsParallel().SelectMany(scene => LevelReport.Checked(scene, () =>
        {
            var now = KnownToPlayers.Now().ToDictionary();
            foreach (var view in now) views.Add(view);
            return KnownToPlayers.Lost(scene, now);
        })).ToList();
        Assert.That(faults, Is.Empty);
        KnownToPlayers.Add(views);
    }
}
