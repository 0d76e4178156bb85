using Art.Tests;

namespace Latchlight.Tests;

/// <summary>The steps that players' saved games know, in saved-steps.txt: a line for each view, with the number of each step and the row of the item that the player takes with it.</summary>
static class SavedSteps
{
    const string Gap = "  ";

    static readonly string file = Path.Combine(Samples.Folder, "..", "tests", "Fast.Tests", "Workshop", "saved-steps.txt");
    static readonly Dictionary<string, string[]> known = File.ReadLines(file).Select(line => line.Split(Gap)).ToDictionary(line => line[0], line => line[1..]);

    /// <summary>What the open level has lost or changed. It may have new steps.</summary>
    public static IEnumerable<string> Lost(string scene)
    {
        var now = Now().ToDictionary();
        return from view in known
               where view.Key == scene || view.Key.StartsWith(scene + "_")
               from step in view.Value.Except(now.GetValueOrDefault(view.Key, []))
               select $"{view.Key}: saved games know step {step}. Keep its number and its item, and give a new step a new number.";
    }

    /// <summary>The steps of each view of the open level: "0:item 2", "1".</summary>
    public static IEnumerable<KeyValuePair<string, string[]>> Now() =>
        from view in RoomManager.instance.Parts
        where view.SavedSteps.Count > 0
        select KeyValuePair.Create($"{view}", view.SavedSteps.Keys.Order().Select(k => string.Join(":item ", ItemsTakenWith(view, k).Prepend(k))).ToArray());

    /// <summary>Adds new steps to the file. Those that it has stay.</summary>
    public static void Add(IEnumerable<KeyValuePair<string, string[]>> views) =>
        File.WriteAllLines(file, from view in known.Concat(views).GroupBy(view => view.Key, view => view.Value).OrderBy(view => view.Key, StringComparer.Ordinal)
                                 select string.Join(Gap, view.SelectMany(steps => steps).Distinct().Prepend(view.Key)));

    static IEnumerable<int> ItemsTakenWith(RoomPart view, int k) =>
        (from press in view.Presses
         let row = press.Row.Flattened().ToList()
         where row.OfType<Effects.Do>().Any(step => step.Of == null && step.Step == k)
         from take in row.OfType<Effects.Take>()
         select take.Row).Distinct().Order();
}
