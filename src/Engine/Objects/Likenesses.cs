using System.Numerics;
using Art;

namespace Engine;

/// <summary>What drawings show of each other. A group with <c>like="05_0.ham"</c> copies that object of the drawing 05_0:
/// whether it is visible, and how far the game has moved and turned it from where it was drawn.
/// <c>before="01_0.ani0"</c> shows a group until that clip has ended, <c>after="01_0.ani0"</c> from then on.</summary>
/// <remarks>Groups follow once everything but background animations has stopped.
/// So a door never opens in the room before it has opened in its close-up, and no picture is drawn again behind one that moves.</remarks>
public sealed class Likenesses
{
    readonly ILife owner;
    readonly IReadOnlyDictionary<string, Panel> drawings;
    readonly Func<bool> isAtRest;
    readonly List<Likeness> all = [];
    bool hasChanged = true;
    Wait? waiting;

    /// <param name="isAtRest">True if the player may act, because the game isn't waiting for any movement.</param>
    /// <exception cref="ArtException">A drawing names something that doesn't exist.</exception>
    public Likenesses(ILife owner, IReadOnlyDictionary<string, Panel> drawings, Func<bool> isAtRest)
    {
        (this.owner, this.drawings, this.isAtRest) = (owner, drawings, isAtRest);
        foreach (var drawing in drawings.Values) all.AddRange(In(drawing));
    }

    /// <summary>Lets another picture follow these drawings as well, such as that of an item in the bar. It is up to date at once.</summary>
    public void Add(Panel picture)
    {
        var added = In(picture);
        foreach (var one in added) one.Follow(added);
        all.AddRange(added);
    }

    List<Likeness> In(Panel picture)
    {
        var found = new List<Likeness>();
        var copies = new Dictionary<(SceneObject?, SceneObject?), int>();
        foreach (var thing in picture.Objects.Where(thing => thing.IsTied))
        {
            var like = Find(thing, "like");
            var copied = (like, thing.Parent);
            copies[copied] = copies.GetValueOrDefault(copied) + 1;
            thing.Taker = Clip(thing, "before");
            var one = new Likeness(thing, like, thing.Taker, Clip(thing, "after"), copies[copied]);
            thing.Follows = () => one.IsThere(soon: true);
            found.Add(one);
        }
        return found;
    }

    /// <summary>Brings all groups up to date, even where one copies another that copies a third.</summary>
    public void Follow()
    {
        while (hasChanged)
        {
            hasChanged = false;
            all.RemoveAll(one => !one.Thing.Exists);
            foreach (var one in all) one.Follow(all);
        }
        waiting?.Stop();
        waiting = null;
        Finger.instance.TakeEarly();
    }

    void Note()
    {
        hasChanged = true;
        var run = GameRun.instance;
        waiting ??= run.Clock.When(owner, () => run.Clock.IsAtRest && run.Finger.Held == null && isAtRest(), Follow);
    }

    SceneObject? Find(SceneObject thing, string tie)
    {
        if (thing.Says(tie) is not { } name) return null;
        string[] way = name.Split('.', 2);
        if (!drawings.TryGetValue(way[0], out var drawing))
            throw Fault(thing, $"{tie}=\"{name}\": there is no view {way[0]}.{Mistake.Suggest(way[0], drawings.Keys)}");
        if (drawing.Find(way[^1]) is not { } found)
        {
            string cure = Mistake.Suggest(way[^1], drawing.Objects.Select(other => other.Name));
            throw Fault(thing, $"{tie}=\"{name}\": there is no group '{way[^1]}' in {way[0]}.{cure}");
        }
        for (var around = found; around != null; around = around.Parent) around.Changed = Note;
        return found;
    }

    Anim? Clip(SceneObject thing, string tie) => Find(thing, tie) switch
    {
        null => null,
        Anim { Loops: false } clip => clip,
        _ => throw Fault(thing, $"{tie}=\"{thing.Says(tie)}\" isn't a clip that ends. Write like=\"{thing.Says(tie)}\" to show this group as long as that one is there."),
    };

    static ArtException Fault(SceneObject thing, string mistake) => thing.Node.Written.Error(mistake);

    /// <param name="Board">1, or more if the view draws the same pieces several times.</param>
    readonly record struct Likeness(SceneObject Thing, SceneObject? Like, Anim? Before, Anim? After, int Board)
    {
        /// <param name="soon">Once the clip has ended that brings it.</param>
        public bool IsThere(bool soon = false) => (Like == null || IsThereOnItsPage(Like)) && !HasEnded(Before) && (After == null || HasEnded(After, soon));

        /// <summary>True if the object is there, or would be if its page were open.</summary>
        static bool IsThereOnItsPage(SceneObject thing)
        {
            var around = thing.Parent is { IsPage: true } page ? page.Parent : thing.Parent;
            return thing.Visible && (around == null || IsThereOnItsPage(around));
        }

        public void Follow(List<Likeness> all)
        {
            Thing.Visible = IsThere();
            if (Like == null) return;
            var near = Like.Position == Like.Home ? this : Nearest(all);
            Thing.StandLike(Like, near.Like!.Home, near.Thing.Home);
        }

        /// <summary>A close-up that opens while a clip still plays in the room shows how it will end.
        /// Otherwise the picture would jump before the player's eyes.</summary>
        bool HasEnded(Anim? clip, bool soon = false) => clip is { Time: 1 } || clip is { IsEnding: true } && (soon || clip.Panel != Thing.Panel);

        /// <summary>The piece in whose place the original is now. The copy goes to the place of that piece's copy, however large the two boards are.</summary>
        Likeness Nearest(List<Likeness> all)
        {
            var near = this;
            foreach (var other in all)
                if (IsNeighbour(other) && FarFrom(other) < FarFrom(near)) near = other;
            return near;
        }

        bool IsNeighbour(Likeness other) => other.Board == Board && other.Like != null
            && AreBeside(other.Thing, Thing) && AreBeside(other.Like, Like!) && RowOf(other.Like) == RowOf(Like!);

        float FarFrom(Likeness other) => Vector2.Distance(Like!.Position, other.Like!.Home);

        /// <summary>The name that all pieces of a row share: tiles for tiles0, tiles1, …</summary>
        static string RowOf(SceneObject piece) => piece.Name.TrimEnd([.. "0123456789"]);

        static bool AreBeside(SceneObject one, SceneObject other) => one.Panel == other.Panel && one.Parent == other.Parent;
    }
}
