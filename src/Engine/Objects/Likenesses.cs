using Art;

namespace Engine;

/// <summary>What drawings show of each other. A group says it: <c>like="05_0.ham"</c> is there, lies and turns as that thing does in the drawing 05_0;
/// <c>before="01_0.ani0"</c> is there until that clip has ended, <c>after="01_0.ani0"</c> from then on.</summary>
/// <remarks>All follow as soon as nothing moves but what always does. So a door that opens near is not open afar before, and no picture is drawn anew behind one that moves.</remarks>
public sealed class Likenesses
{
    readonly ILife owner;
    readonly IReadOnlyDictionary<string, Panel> drawings;
    readonly Func<bool> isAtRest;
    readonly List<Likeness> all = [];
    bool isNew = true;
    Wait? waiting;

    /// <param name="isAtRest">The player may act: no movement is under way that the game waits for.</param>
    /// <exception cref="ArtException">A drawing names what is not there.</exception>
    public Likenesses(ILife owner, IReadOnlyDictionary<string, Panel> drawings, Func<bool> isAtRest)
    {
        (this.owner, this.drawings, this.isAtRest) = (owner, drawings, isAtRest);
        foreach (var thing in drawings.Values.SelectMany(drawing => drawing.Objects).Where(thing => thing.IsTied))
            all.Add(new(thing, Find(thing, "like"), Clip(thing, "before"), Clip(thing, "after")));
    }

    /// <summary>All look now as what they are like, also over several drawings.</summary>
    public void Follow()
    {
        while (isNew)
        {
            isNew = false;
            foreach (var one in all) one.Follow();
        }
        waiting?.Stop();
        waiting = null;
    }

    void Note()
    {
        isNew = true;
        var run = GameRun.instance;
        waiting ??= run.Clock.When(owner, () => run.Clock.IsAtRest && run.Finger.Held == null && isAtRest(), Follow);
    }

    SceneObject? Find(SceneObject thing, string tie)
    {
        if (thing.Says(tie) is not { } name) return null;
        string[] way = name.Split('.', 2);
        if (!drawings.TryGetValue(way[0], out var drawing)) throw Fault(thing, $"{tie}=\"{name}\": there is no view {way[0]}.{Mistake.Suggest(way[0], drawings.Keys)}");
        var found = drawing.Find(way[^1]) ?? throw Fault(thing, $"{tie}=\"{name}\": nothing in {way[0]} is called so.{Mistake.Suggest(way[^1], drawing.Objects.Select(other => other.Name))}");
        for (var around = found; around != null; around = around.Parent) around.Changed = Note;
        return found;
    }

    Anim? Clip(SceneObject thing, string tie) => Find(thing, tie) is not { } found ? null
        : found is Anim { Loops: false } clip ? clip : throw Fault(thing, $"{tie}=\"{thing.Says(tie)}\" is no clip that ends. Write like=\"{thing.Says(tie)}\" for what is there as long as that is.");

    static ArtException Fault(SceneObject thing, string mistake) => thing.Node.Written.Error(mistake);

    readonly record struct Likeness(SceneObject Thing, SceneObject? Like, Anim? Before, Anim? After)
    {
        public void Follow()
        {
            Thing.Active = Like?.IsThere != false && Before is not { Time: 1 } && After is null or { Time: 1 };
            if (Like != null) Thing.StandLike(Like);
        }
    }
}
