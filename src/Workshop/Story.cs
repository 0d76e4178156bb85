using System.Globalization;

namespace Latchlight.Workshop;

/// <summary>Writes down what a player hears, reads, gets and sees at each step of a level's walkthrough.
/// <c>./check same</c> compares the stories of two versions of the game.</summary>
static class Story
{
    /// <summary>Writes a file for each level into a folder.</summary>
    public static void Write(IEnumerable<string> scenes, string folder)
    {
        Directory.CreateDirectory(folder);
        Parallel.ForEach(scenes, scene => File.WriteAllLines(Path.Combine(folder, scene), Of(scene)));
    }

    static List<string> Of(string scene)
    {
        List<string> story = [], noticed = [];
        try
        {
            using var player = new LevelPlayer(scene);
            var run = GameRun.instance;
            double last = run.Clock.Now;
            string said = "";
            var before = Look();
            run.Sounds.Began = sound => Notice("hears", sound);
            player.Passed = _ =>
            {
                if (GameManager.instance is { } game && game.Toast.Said != said) Notice("reads", said = game.Toast.Said);
            };
            player.StepDone = step =>
            {
                var look = Look();
                story.Add($"Step {step.stepIndex} in {step.roomId}: {string.Join(", ", step.actions.Select(LevelPlayer.Name))}");
                story.AddRange(noticed);
                var changed = look.Where(thing => before.GetValueOrDefault(thing.Key) != thing.Value);
                story.AddRange(changed.Select(thing => $"  {thing.Key}: {thing.Value}").Order(StringComparer.Ordinal));
                noticed.Clear();
                before = look;
            };
            player.Play(Manner.Straight);

            void Notice(string how, string what)
            {
                noticed.Add(string.Create(CultureInfo.InvariantCulture, $"  {how} {what} {run.Clock.Now - last:0.0} s later"));
                last = run.Clock.Now; // so that a delay changes one line, and not all that follow
            }
        }
        catch (Exception e)
        {
            noticed.Add(e.Message);
        }
        finally
        {
            LevelFolder.Find(scene)?.Drawings.Forget();
        }
        return [.. story, .. noticed];
    }

    /// <summary>Everything in all views, and what the player has.</summary>
    static Dictionary<string, string> Look()
    {
        var look = new Dictionary<string, string> { ["has"] = string.Join(" ", Inventory.instance.Items.Where(item => item.hasItem).Select(item => item.id)) };
        foreach (var part in RoomManager.instance.Parts)
            foreach (var thing in part.Panel.Objects.Where(thing => !thing.IsTied && thing is not Anim { Loops: true }))
                look[$"{part.id} {thing.Name}"] = !thing.Visible ? "hidden"
                    : $"{(thing is BaseButton { CanClick: false } ? "disabled" : "shown")} at {thing.Position.X:0} {thing.Position.Y:0}";
        return look;
    }
}
