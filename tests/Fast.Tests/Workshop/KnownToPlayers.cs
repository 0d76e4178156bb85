using Art.Tests;
using Latchlight.Workshop;

namespace Latchlight.Tests;

/// <summary>What must stay as it is once players have a level, in known-to-players.txt.
/// A line for each view has the number of each step, which saved games know, with the row of the item that the player takes
/// and whether it can be taken from the start; the answers of its locks, to which the clues lead; and how long the solutions
/// of its games are, because nobody would notice a game that has become too easy.
/// The line of the main view also has the names of the numbers that saved games keep for each player.
/// A line for each walkthrough, such as Elmaq_01_Steps, has its actions, because saved games know them by their place.</summary>
static class KnownToPlayers
{
    const string Gap = "  ", Answer = "answer ", Game = "game ", Numbers = "numbers ", Steps = "_Steps";

    static readonly string file = Path.Combine(Samples.Folder, "..", "tests", "Fast.Tests", "Workshop", "known-to-players.txt");
    static readonly Dictionary<string, string[]> known = File.ReadLines(file).Select(line => line.Split(Gap)).ToDictionary(line => line[0], line => line[1..]);

    /// <summary>What the open level has lost or changed. If nothing, asks to write down what is new, because nobody would notice if that changes later.</summary>
    public static IEnumerable<string> Faults(string scene)
    {
        var now = Now().ToDictionary();
        var faults = Lost(scene, now).ToList();
        if (faults.Count == 0 && now.Any(view => view.Value.Except(known.GetValueOrDefault(view.Key, [])).Any()))
            faults.Add($"{scene} has new steps, locks or games. Saved games will know them, so run ./check New_levels_and_steps_are_written_down, and commit {Path.GetFileName(file)}.");
        return faults;
    }

    /// <summary>What the open level has lost or changed. It may have more than before.</summary>
    public static IEnumerable<string> Lost(string scene, IReadOnlyDictionary<string, string[]> now)
    {
        string file = Path.GetFileName(KnownToPlayers.file);
        return from view in known
               where view.Key == scene || view.Key.StartsWith(scene + "_")
               let isWalkthrough = view.Key.EndsWith(Steps)
               let lost = view.Value.Except(now.GetValueOrDefault(view.Key, []))
               from fact in isWalkthrough ? lost.Take(1) : lost // one line in the wrong place moves all that follow
               select isWalkthrough ? $"{view.Key}: saved games know '{fact}' by its place, the number in front. Put it back there, or hints get stuck. New lines belong right before the exit, and what must happen earlier at the end of a line that its view already has. If the player still does the same there, delete {view.Key} in {file} and run ./check New_levels_and_steps_are_written_down."
                   : fact.StartsWith(Answer) ? $"{view.Key}: the {fact} has changed. If each clue leads to the new one, change it in {file}, too."
                   : fact.StartsWith(Game) ? $"{view.Key}: the start or the rules of a game have changed. '{fact}' is now '{string.Join("' or '", now.GetValueOrDefault(view.Key, []).Except(view.Value).Where(found => found.StartsWith(Game)))}'. If the game may have become easier, look at ./check {scene} --games. If it shall be so, delete the old figure in {file} and run ./check New_levels_and_steps_are_written_down."
                   : fact.StartsWith(Numbers) ? $"{view.Key}: saved games know the {fact} by this name. Give the PerPlayer field its old name, or players get new numbers that differ from the clues they have seen."
                   : $"{view.Key}: saved games know step {fact}. Keep its number, its item, and whether the item lies open at first. Give a new step a new number.";
    }

    /// <summary>What players know of the open level.</summary>
    public static IEnumerable<KeyValuePair<string, string[]>> Now() =>
        OfViews().Append(new(RoomManager.instance.CurrentRoomName + Steps, [.. OfWalkthrough()]));

    /// <summary>What players know of each view: "0:item 2 open", "1", "answer 4 0 7", "game 6 moves of 284", "numbers code".</summary>
    static IEnumerable<KeyValuePair<string, string[]>> OfViews() =>
        from view in RoomManager.instance.Parts
        let steps = view.SavedSteps.Keys.Order().Select(k => string.Join(":item ", ItemsTakenWith(view, k).Prepend($"{k}")))
        let answers = view.Puzzles.OfType<Lock>().Select(code => Answer + string.Join(' ', code.Answer))
        let games = from game in view.Puzzles.OfType<PuzzleGame>() let length = game.MeasureSolution() where length != null select Game + length
        let numbers = from entry in SaveLocalData.GetStringArray(GameInfo.KeyOf($"{view}"))
                      where entry.StartsWith($"{view}.")
                      select Numbers + entry.Split('.', '#')[1]
        let facts = steps.Concat(answers).Concat(games).Concat(numbers).ToArray()
        where facts.Length > 0
        select KeyValuePair.Create($"{view}", facts);

    /// <summary>The line, the view and the target of each action of the walkthrough: "20:45_5 OpenBtn0 11", and "20.1:45_5 Pass" for the next one in this line.
    /// The exit isn't among them, because new lines go right before it.</summary>
    static IEnumerable<string> OfWalkthrough() =>
        from step in GameManager.instance!.CurRoomSteps.SkipLast(1)
        from action in step.actions.Index()
        let place = action.Index == 0 ? $"{step.stepIndex}" : $"{step.stepIndex}.{action.Index}"
        select $"{place}:{step.roomId} {LevelFolder.PictureOf(LevelPlayer.Name(action.Item).Split(' ', 2)[^1])}";

    /// <summary>Adds to the file what is new. What it has stays.</summary>
    public static void Add(IEnumerable<KeyValuePair<string, string[]>> views)
    {
        var all = known.Concat(views).GroupBy(view => view.Key, view => view.Value).OrderBy(view => view.Key, StringComparer.Ordinal);
        File.WriteAllLines(file, all.Select(view => string.Join(Gap, view.SelectMany(steps => steps).Distinct().Prepend(view.Key))));
    }

    static IEnumerable<string> ItemsTakenWith(RoomPart view, int k) =>
        (from press in view.Presses
         let row = press.Row.Flattened().ToList()
         where row.OfType<Effects.Do>().Any(step => step.Of == null && step.Step == k)
         from take in row.OfType<Effects.Take>()
         select take.Row + (press.Button is { CanClick: true, IsThere: true } ? " open" : "")).Distinct().Order();
}
