using Art;

namespace Engine;

/// <summary>Paints panels before they are seen: first the one that the game waits for, then those in the window, then closed views.</summary>
public sealed class Ahead
{
    const int AtOnce = 3; // panels that are painted at a time while the player waits for one
    const int Many = 5; // after painting more closed views than this, it is worth freeing memory
    const int Breath = 1000; // milliseconds between finding unused pictures and freeing them

    readonly Screen screen;
    readonly Action done;
    readonly Dictionary<Panel, Task> work = [];
    Panel? wanted;
    float scale;
    int count; // closed views painted in a row

    /// <summary>Called from another thread when a whole level has been painted and the memory used for it has been freed.</summary>
    public Action Tidied { get; init; } = () => { };

    /// <param name="done">Called from another thread whenever <see cref="GoOn"/> should be called.</param>
    public Ahead(Screen screen, Action done)
    {
        (this.screen, this.done) = (screen, done);
        screen.IsPainted = panel =>
        {
            wanted = panel;
            return panel.IsFinished(scale);
        };
    }

    /// <summary>Starts on the next panels when others are finished.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="isCalm">True if there is time for photos that nobody sees yet, and for closed views that have changed.</param>
    public void GoOn(float scale, bool isCalm)
    {
        this.scale = scale;
        foreach (var (panel, painting) in work)
        {
            if (!painting.IsCompleted) continue;
            work.Remove(panel);
            painting.GetAwaiter().GetResult(); // throws if a drawing has a mistake
        }
        while (work.Count < (IsWaited ? AtOnce : 1) && Next(isCalm) is { } panel) Begin(panel);
        if (work.Count > 0) return;
        if (isCalm) BringNextPhoto();
        if (count > Many) _ = Tidy();
        count = 0;
    }

    void BringNextPhoto()
    {
        var photos = screen.Panes.OfType<Photo>();
        if (!photos.Any(photo => photo.IsComing)) photos.LastOrDefault(photo => photo.IsNew)?.At(scale, waits: false);
    }

    void Begin(Panel panel)
    {
        bool isSeen = panel.IsShown;
        if (!isSeen) count++;
        work[panel] = panel.PaintAhead(scale, IsWaited).ContinueWith(painting =>
        {
            if (!isSeen) panel.Free();
            done();
            painting.GetAwaiter().GetResult();
        }, TaskContinuationOptions.ExecuteSynchronously);
    }

    // The game shows a panel only once it is painted, so the player may be waiting for this one.
    bool IsWaited => wanted is { Exists: true, IsShown: false } && !wanted.IsFinished(scale);

    Panel? Next(bool isCalm)
    {
        if (IsWaited && IsFree(wanted!)) return wanted;
        return Find(panel => panel.IsShown && !panel.HasPicture)
            ?? Find(panel => panel.IsShown && panel.IsBare)
            ?? (IsWaited ? null : Find(panel => !panel.IsShown && !panel.IsFinished(scale) && (isCalm || !panel.HasPicture)));
    }

    Panel? Find(Func<Panel, bool> isNext) => screen.Panes.OfType<Panel>().FirstOrDefault(panel => IsFree(panel) && isNext(panel));

    bool IsFree(Panel panel) => !work.ContainsKey(panel);

    // Painting a whole level leaves behind as much memory as the game itself needs.
    // Freeing it takes a moment, so it must not happen while the player may be waiting.
    async Task Tidy()
    {
        Painters.Rest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // finds the pictures that are no longer used
        await Task.Delay(Breath);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers(); // they free the pictures
        Tidied();
    }
}
