using Art;

namespace Engine;

/// <summary>Has panels painted before they are seen, one after another: first what the game waits for, then from the hindmost to the foremost.</summary>
public sealed class Ahead
{
    const int Many = 5, Breath = 1000;

    readonly Screen screen;
    readonly Action done;
    Task work = Task.CompletedTask;
    Panel? wanted;
    int count; // of panels painted in a row
    float scale;

    /// <param name="done">Called from another thread whenever it is time to <see cref="GoOn"/>.</param>
    public Ahead(Screen screen, Action done)
    {
        (this.screen, this.done) = (screen, done);
        screen.IsPainted = panel =>
        {
            wanted = panel;
            return panel.IsFinished(scale);
        };
    }

    /// <summary>Begins with the next one, if the last is finished.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="isCalm">Nothing moves: there is time for views that heard a message while they were closed.</param>
    public void GoOn(float scale, bool isCalm)
    {
        this.scale = scale;
        if (!work.IsCompleted) return;
        work.GetAwaiter().GetResult(); // a drawing with a mistake
        if (Next(isCalm) is not { } panel)
        {
            if (count > Many) _ = Tidy();
            count = 0;
            return;
        }
        count++;
        bool isSeen = panel.IsShown;
        work = panel.PaintAhead(scale).ContinueWith(painting =>
        {
            if (!isSeen) panel.LetGo();
            done();
            painting.GetAwaiter().GetResult();
        }, TaskContinuationOptions.ExecuteSynchronously);
    }

    // Painting a whole level leaves behind as much as the game needs. Clearing that away takes a moment: not while the player may be waiting.
    static async Task Tidy()
    {
        Painters.Rest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // finds the pictures that are no longer used
        await Task.Delay(Breath);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    Panel? Next(bool isCalm)
    {
        var panels = screen.Panes.OfType<Panel>();
        if (wanted is { Exists: true, IsShown: false } && !wanted.IsFinished(scale)) return wanted;
        return panels.FirstOrDefault(panel => panel.IsShown && panel.IsBare) ?? panels.FirstOrDefault(panel => !panel.IsShown && !panel.IsFinished(scale) && (isCalm || !panel.HasPicture));
    }
}
