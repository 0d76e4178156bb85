using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A drawing in the window, with an object for each of its named groups.</summary>
public sealed class Panel : Pane
{
    readonly Drawings drawings;
    readonly string name;
    readonly string? only;
    readonly SKRect? area;
    readonly List<SceneObject> objects = [];
    readonly Dictionary<string, object> values = [];
    View view;
    Stage? stage;
    Filling? filling;
    float painted; // pixels for each unit of the drawing
    int drawn = -1; // the version that the picture shows
    Task ahead = Task.CompletedTask; // the stage belongs to this task while it runs
    bool isStale;
    SKRect? extent; // measured once, because painting it takes a while

    /// <param name="make">Creates the object for a group. Returns null for the usual kind.</param>
    /// <param name="values">Words and numbers for this drawing alone.</param>
    /// <param name="only">Shows only this group, such as one item of the level.</param>
    /// <param name="area">The part of the drawing to show. Without it, all of it.</param>
    public Panel(Drawings drawings, string name, Func<Node, SceneObject?>? make = null,
        IEnumerable<(string Name, object Value)>? values = null, string? only = null, SKRect? area = null)
    {
        (this.drawings, this.name, this.only, this.area) = (drawings, name, only, area);
        foreach (var (key, value) in values ?? []) this.values[key] = value;
        view = drawings.AtFirst(name, this.values);
        var made = new Dictionary<Node, SceneObject>();
        foreach (var node in view.Nodes)
        {
            if (node.Id == "") continue;
            var thing = make?.Invoke(node)
                ?? (view.Animations.Any(clip => clip.Id == node.Id) ? new Anim()
                : node.Attributes.ContainsKey("bend") ? new Line()
                : node.Attributes.ContainsKey("turned") ? new Turned()
                : new SceneObject());
            var around = node.Parent;
            while (around != null && !made.ContainsKey(around)) around = around.Parent;
            objects.Add(thing);
            made[node] = thing;
            thing.Attach(this, node, around == null ? null : made[around]);
        }
        foreach (var thing in objects.OfType<Turned>()) thing.Begin(view);
    }

    public Drawings Drawings => drawings;
    public string Name => name;
    public string File => drawings.FileOf(name);

    /// <summary>Happens when the player leaves the view. Whatever they had chosen there isn't chosen any more.</summary>
    public event Action? Left;

    public void Leave() => Left?.Invoke();

    /// <summary>Its size in the window: .92 for a room, .7 for a pop-up. It is painted sharp for that size.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Also shows what is painted above and below the drawing, because a room is lower than the window.</summary>
    public bool ShowsBleed { get; set; }

    /// <summary>Attributes that the drawing sets for the game, such as full="1".</summary>
    public IReadOnlyDictionary<string, string> Attributes
    {
        get
        {
            Freshen();
            return view.Nodes[0].Attributes;
        }
    }

    /// <summary>All named groups, parents first, in the order in which they are drawn.</summary>
    public IReadOnlyList<SceneObject> Objects => objects;

    public SceneObject? Find(string name) => objects.Find(thing => thing.Name == name);

    /// <summary>The part of the drawing that is shown, in its own units.</summary>
    public SKRect Seen => area ?? SKRect.Inflate(SKRect.Create(view.Width, view.Height), 0, ShowsBleed ? view.Bleed : 0);

    public override SKRect Area => SKRect.Create(Position.X + Seen.Left * Scale, Position.Y + Seen.Top * Scale, Seen.Width * Scale, Seen.Height * Scale);

    internal override Placing Place
    {
        get
        {
            var middle = new Vector2(Area.MidX, Area.MidY);
            return new(Scale * Zoom, middle + (Position - middle) * Zoom + Offset);
        }
    }

    /// <summary>The part of the window that its picture fills at rest. An item may lie anywhere in its own square.</summary>
    public SKRect Extent
    {
        get
        {
            Freshen();
            var part = extent ??= Measure();
            return SKRect.Create(Position.X + part.Left * Scale, Position.Y + part.Top * Scale, part.Width * Scale, part.Height * Scale);
        }
    }

    /// <summary>Paints the picture to see what it fills, in the drawing's own units.</summary>
    SKRect Measure()
    {
        var stage = StageFor(view, Scale);
        Pose(stage);
        stage.Refresh();
        SKRectI filled = stage.Picture.Filled;
        return SKRect.Create(Seen.Left + filled.Left / Scale, Seen.Top + filled.Top / Scale, filled.Width / Scale, filled.Height / Scale);
    }

    /// <summary>Where its picture begins, in pixels from the drawing's 0,0.</summary>
    internal SKPointI Corner => stage!.Area.Location;

    /// <summary>True if the picture has no holes, so that nothing shows through.</summary>
    internal bool IsOpaque => stage!.IsOpaque;

    /// <summary>The areas of the picture that aren't empty.</summary>
    internal SKRectI[] Filled => filling?.Areas ?? [stage!.Picture.Area];

    /// <summary>For tests: a word or number that the drawing shows.</summary>
    public object this[string name] => values[name];

    /// <summary>Gives the drawing another word or number. The drawing is read again before it is next seen or touched; its objects stay.</summary>
    public void Set(string name, object value)
    {
        if (values.TryGetValue(name, out var before) && before.Equals(value)) return;
        values[name] = value;
        Renew();
    }

    /// <summary>Call this when the drawing's file has changed, or a part that it uses. The drawing is read again before it is next seen.</summary>
    public void Renew()
    {
        isStale = true;
        extent = null;
        Change();
    }

    /// <summary>The button that takes a press at a place in the drawing. If there are several, the topmost.</summary>
    /// <param name="but">Buttons to leave out.</param>
    public BaseButton? ButtonAt(Vector2 place, BaseButton[]? but = null)
    {
        Freshen();
        var raised = objects.Where(thing => thing.Height > 0).ToDictionary(thing => thing.Node, thing => thing.Height);
        return Stage.InOrder(objects, raised, thing => thing.Node, _ => false).OfType<BaseButton>()
            .LastOrDefault(button => TakesPresses(button) && button.Covers(place) && but?.Contains(button) != true);

        // While input waits, a press still means what the player saw.
        bool TakesPresses(BaseButton button) => (button is { CanClick: true, IsThere: true } || button.IsComing) && !(IsOpen && button.IsGoing);
    }

    /// <summary>What the player sees at a place in the drawing.</summary>
    public Seen SeenAt(Vector2 place) => AsItStands().SeenAt(place);

    /// <summary>What the player sees at many places in the drawing. This is much faster than asking for each of them.</summary>
    public IReadOnlyList<Seen> SeenAtEach(IEnumerable<Vector2> places) => AsItStands().SeenAtEach(places);

    /// <inheritdoc cref="Stage.ThingsAt"/>
    public IEnumerable<Thing> ThingsAt(Vector2 place) => AsItStands().ThingsAt(place);

    /// <summary>The button that stands for all of an object: it covers a good part of the object, also of what the player sees of it.
    /// Null if there are only smaller ones, such as that of a box on a table.</summary>
    public BaseButton? ButtonFor(Thing thing)
    {
        const int Across = 5;
        const float Least = .3f;
        var places = thing.Area.Grid(Across).ToLookup(place => ButtonAt(place));
        var large = places.Where(button => button.Key?.CoversMuchOf(thing) == true).ToList();
        if (large.Count == 0) return null; // looking takes longer
        var seen = places.SelectMany(button => button).Where(thing.IsAt).ToHashSet();
        var most = large.MaxBy(button => button.Count(seen.Contains))!;
        return most.Count(seen.Contains) > Least * seen.Count ? most.Key : null;
    }

    /// <summary>True if the player sees any of an object in this area. An object without a drawing counts as seen, because something else shows it.</summary>
    public bool Shows(SceneObject thing, SKRect area) => !view.Draws(thing.Node) || AsItStands().Shows(thing.Node, area.Grid(9));

    /// <summary>Answers a press: a picture of the pressed thing grows over it for a moment. Walls and floors stay still.</summary>
    public void Give(Vector2 place) => Routine.Start(this, async routine =>
    {
        const float Grown = 12, Most = .12f; // units in total, so that large things don't leap
        const double Seconds = .25;
        if (stage is not { } seen || !ahead.IsCompleted) return;
        var finding = seen.ThingAt(place);
        if (Screen.instance.HasWindow) await routine.Until(() => finding.IsCompleted); // without a window, the next line waits
        if (finding.GetAwaiter().GetResult() is not { } thing) return;

        var size = new SKSize(thing.Width * Scale, thing.Height * Scale);
        var photo = Screen.instance.Add(new Photo(size, () => Task.FromResult(seen.Fill(thing)))
        {
            Layer = Layer, Position = ToScreen(new(thing.X, thing.Y)), SeenIn = Area,
        });
        float grown = Math.Min(Most, Grown / Math.Max(size.Width, size.Height));
        Tween.Start(photo, Seconds, () => t =>
        {
            photo.Zoom = 1 + grown * MathF.Sin(t * MathF.PI);
            photo.Visible = IsShown && !IsGhost; // otherwise the player has left the view
        }).Ease(Ease.Linear).Then(() => Screen.instance.Remove(photo));
    });

    /// <summary>For checks: the eyes of everybody who looks at the player but doesn't answer a press.</summary>
    public IEnumerable<Vector2> SilentEyes()
    {
        return AsItStands().SilentEyes().Where(eye => Seen.Contains(eye.X, eye.Y) && !objects.OfType<BaseButton>().Any(button => Answers(button, eye)));

        static bool Answers(BaseButton button, Vector2 eye) => button is { IsThere: true, CanClick: true } && button.Covers(eye);
    }

    /// <summary>Where the object's 0,0 appears in the window now. Unlike <see cref="SceneObject.OnScreen"/>, this follows the clips that move it.</summary>
    public Vector2 PlaceOf(SceneObject thing) => ToScreen(AsItStands().PlaceOf(thing.Node));

    /// <summary>The middle of the object in the last picture, and its size from corner to corner, both in the window.
    /// Null if it isn't there, or if there is no picture yet.</summary>
    public (Vector2 Middle, float Size)? SightOf(SceneObject thing) =>
        IsShown && HasPicture && (ahead.IsCompleted && !IsBare ? stage!.AreaOf(thing.Node) : AreaOf(thing)) is { IsEmpty: false } area
        ? (ToScreen(new(area.MidX, area.MidY)), new Vector2(area.Width, area.Height).Length() * Place.Scale) : null;

    /// <summary>The part of the drawing that an object fills now.
    /// It is painted small for this, because a view that has just opened has no layers yet.</summary>
    public SKRect AreaOf(SceneObject thing)
    {
        const float Small = .1f; // pixels for each unit
        Freshen();
        var now = new Stage(view, Small) { Only = thing.Node };
        Pose(now);
        now.Refresh();
        return now.AreaOf(thing.Node);
    }

    Stage AsItStands()
    {
        Freshen();
        var now = new Stage(view);
        Pose(now);
        return now;
    }

    /// <summary>True if the picture for this scale is ready and up to date.</summary>
    internal bool IsFinished(float scale) => !isStale && stage != null && painted == scale * Scale && drawn == Version && ahead.IsCompleted;

    internal bool HasPicture => stage != null;

    /// <summary>True if the layers of its picture were freed. They are needed again as soon as something in it changes.</summary>
    internal bool IsBare => stage is { IsPainted: false } && ahead.IsCompleted;

    /// <summary>Updates the picture on other threads, or paints its freed layers again. <see cref="Refresh"/> waits for an update that is under way.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="isUrgent">True if the player is waiting for it.</param>
    internal Task PaintAhead(float scale, bool isUrgent)
    {
        if (IsFinished(scale)) return Painters.Run(stage!.Paint, isUrgent);
        var posed = Pose(scale);
        return ahead = Painters.Run(() => Finish(posed), isUrgent);
    }

    /// <summary>Brings the picture up to date.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <returns>The picture, and the areas that are new in it.</returns>
    public (Frame Picture, IReadOnlyList<SKRectI> Changed) Refresh(float scale)
    {
        if (IsFinished(scale)) return (stage!.Picture, []);
        ahead.GetAwaiter().GetResult();
        var posed = Pose(scale);
        return (posed.Picture, Finish(posed));
    }

    /// <summary>Frees memory while the panel isn't visible. Its finished picture stays.</summary>
    internal void Free() => stage?.Free();

    /// <summary>Passes the state of every object to the stage.</summary>
    Stage Pose(float scale)
    {
        Freshen();
        if (stage == null || painted != scale * Scale)
        {
            (painted, drawn) = (scale * Scale, -1);
            stage = StageFor(view, painted);
        }
        if (drawn == Version) return stage;
        drawn = Version;
        Pose(stage);
        return stage;
    }

    void Pose(Stage stage)
    {
        stage.Raised.Clear();
        foreach (var thing in objects)
        {
            if (thing.Visible) stage.Hidden.Remove(thing.Node);
            else stage.Hidden.Add(thing.Node);
            if (thing.Height > 0) stage.Raised[thing.Node] = thing.Height;
            if (thing.IsPosed) stage.Poses[thing.Node] = PoseOf(thing);
            if (thing is Line line) line.Draw(stage);
            if (thing is Anim clip) stage.Times[clip.Name] = clip.Shown;
        }
    }

    IReadOnlyList<SKRectI> Finish(Stage stage)
    {
        var changed = stage.Refresh();
        foreach (var area in changed)
        {
            if (stage.IsOpaque) filling = null;
            else if (filling == null || area == stage.Picture.Area) (filling = new Filling(stage.Picture)).Update(stage.Picture.Area);
            else filling.Update(area);
        }
        return changed;
    }

    internal Animation ClipOf(Anim clip) => view.Animations.First(animation => animation.Id == clip.Name);

    // The stage counts from the group around the object, even if that group has no name.
    static Pose PoseOf(SceneObject thing)
    {
        var parent = thing.Node.Parent;
        var around = parent;
        while (around is { Id: "" }) around = around.Parent;
        var place = thing.ToParent * (around?.ToView ?? Matrix3x2.Identity);
        if (parent != null && Matrix3x2.Invert(parent.ToView, out var fromView)) place *= fromView;
        return new(thing.Lift * place, thing.Alpha) { Tint = new(thing.Colour.Red, thing.Colour.Green, thing.Colour.Blue) };
    }

    Stage StageFor(View view, float scale) => new(view, scale, WholePixels(Seen, scale)) { Only = only == null ? null : view.Find(only) };

    // A picture that ended within a pixel would let something shine through there.
    static SKRect WholePixels(SKRect area, float scale)
    {
        const float Noise = .01f;
        return new(MathF.Ceiling(area.Left * scale - Noise) / scale, MathF.Ceiling(area.Top * scale - Noise) / scale,
            MathF.Floor(area.Right * scale + Noise) / scale, MathF.Floor(area.Bottom * scale + Noise) / scale);
    }

    View Read() => values.Count == 0 ? drawings[name] : drawings.Read(name, values);

    // If the drawing now has a mistake, the last good one stays.
    void Freshen()
    {
        if (!isStale) return;
        isStale = false;
        try
        {
            var fresh = Read();
            objects.RemoveAll(thing => thing.IsTied && fresh.Find(thing.Name) == null); // no code uses a group that copies another drawing, so it may go
            foreach (var thing in objects)
                if (fresh.Find(thing.Name) == null) throw new ArtException(File, 1, $"the group '{thing.Name}' is gone. The game needs it.");
            var next = stage == null ? null : StageFor(fresh, painted);
            next?.Paint(); // some mistakes show only now
            (view, stage) = (fresh, next);
            foreach (var thing in objects) thing.Draw(fresh.Find(thing.Name)!);
            foreach (var thing in objects.OfType<Turned>()) thing.Begin(fresh);
        }
        catch (Exception e) when (e is ArtException or IOException)
        {
            Log.Error(e);
        }
    }
}
