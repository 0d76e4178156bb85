using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Places the views of a level in the window: the room beside the item bar, close-ups in a frame over it.</summary>
/// <remarks>The first close-up grows out of the button that was pressed. Deeper ones appear at once.
/// A closed view takes no more presses while its picture shrinks away.</remarks>
sealed class PopFrame
{
    public const float RoomScale = .92f;
    public const double ChangeSeconds = .3;
    const double GrowSeconds = .75, ShrinkSeconds = .3, ShadeSeconds = .2;
    const float SmallestZoom = .25f, ShadeAlpha = .5f;

    const float Border = 30; // the width of the frame
    const float PopScale = .7f;
    static readonly Vector2 roomPlace = new(0, 29), popPlace = new(140, 114);

    readonly RoomManager rooms;
    readonly Shade shade;
    readonly Panel frame;
    Growing? growing;

    public BackButton Back { get; }

    public bool IsGrowing => growing != null;

    public PopFrame(RoomManager rooms)
    {
        this.rooms = rooms;
        var scene = rooms.Controller; // the shade, the frame and the back button are removed with it
        shade = scene.Add(new Shade(Compositor.Dark) { Layer = Layers.Shade, Visible = false, Shields = true, LeadsBack = true, Size = SKRect.Create(1177, Screen.Height) });
        frame = scene.Add(Interface.Panel("frame", Layers.PopUp - 1));
        frame.Visible = false;
        Back = new BackButton(scene, GoBack);
        Back.TakesPresses = shade.TakesPresses = () => rooms.Controller.allCanClick;
        shade.Pressed = place =>
        {
            if (Inventory.instance.HasNameAt(place)) return; // the player wants to look at the item, not to leave
            if (Back.CanClick && !SKRect.Inflate(rooms.CurrentRoomPart!.Panel.Area, Border, Border).Contains(place.X, place.Y)) GoBack();
        };

        void GoBack() => rooms.OnBackToPrev(Finger.instance.PressedAt);
    }

    /// <summary>Gives a view its place in the window, still invisible.</summary>
    public void Place(RoomPart part)
    {
        bool isBig = part.type == RoomType.Big;
        part.Panel.Scale = isBig ? RoomScale : PopScale;
        part.Panel.Position = isBig ? roomPlace : popPlace;
        part.Panel.Layer = part.IsRoom ? Layers.Room : Layers.PopUp;
        part.Panel.ShowsBleed = isBig;
        Screen.instance.Add(part.Panel);
    }

    /// <summary>Waits until the picture of a view is ready to be shown.</summary>
    public Task Painted(RoomPart part, Routine routine) => Screen.instance.Painted(part.Panel, routine);

    /// <param name="then">Called when the view has grown to its full size. If it is null, the view appears without growing.</param>
    public void Open(RoomPart part, Action? then)
    {
        EndGrowing();
        HideAllBut(part);
        bool isSmall = part.type == RoomType.Small;
        Stand(part.Panel);
        part.Panel.Visible = true;
        Stand(frame);
        frame.Visible = isSmall;
        Back.show(part); // the player can go back while the view is still growing
        shade.Subject = part;
        if (then == null) return;

        float dark = shade.Visible ? shade.Alpha : 0; // another close-up was already open
        (shade.Visible, shade.IsGhost, shade.Alpha) = (true, false, dark);
        Tween.Start(shade, ShadeSeconds, () => t => shade.Alpha = dark + (ShadeAlpha - dark) * t);
        var from = (part.Parent == rooms.Room && part.Way is { IsShown: true } way ? way : Finger.instance.Held)?.Middle ?? Finger.instance.Position;
        growing = new(part, rooms.Controller.Hold(rooms, hurry: EndGrowing), then);
        growing.Tween = Tween.Start(part.Panel, GrowSeconds, () => t => Grow(part, from, t)).Ease(Ease.OutQuart).Then(EndGrowing);
        Grow(part, from, 0);
    }

    /// <summary>Shrinks the picture of a closed view. The room is already on top.</summary>
    public void Close(RoomPart closed)
    {
        EndGrowing();
        HideAllBut(closed);
        shade.IsGhost = true; // the room takes presses at once
        Tween.Start(shade, ShrinkSeconds, () => t => shade.Alpha = ShadeAlpha * (1 - t)).Then(() => shade.Visible = false);
        Back.fade(() => rooms.IsLate(Clock.instance.Now));
        foreach (var pane in (Panel[])[closed.Panel, frame])
        {
            pane.IsGhost = true;
            Tween.Start(pane, ShrinkSeconds, () => t => Shrink(pane, t)).Ease(Ease.In).Then(() => pane.Visible = false);
        }
    }

    static void Shrink(Panel pane, float progress)
    {
        pane.Zoom = 1 - progress * (1 - SmallestZoom);
        pane.Alpha = MathF.Min(1, 4 * (1 - progress)); // transparent only near its smallest size: two rooms in one picture are hard to read
    }

    /// <summary>Fades from one room to another.</summary>
    public void Change(RoomPart from, RoomPart to)
    {
        Hide();
        foreach (var room in rooms.Parts.Where(part => part.IsRoom))
        {
            room.Panel.StopTweens();
            Stand(room.Panel);
            room.Panel.Visible = room == from || room == to;
        }
        var panes = Screen.instance.Panes.ToList();
        bool isBehind = panes.IndexOf(to.Panel) < panes.IndexOf(from.Panel);
        from.Panel.IsGhost = true;
        Tween.Start(from.Panel, ChangeSeconds, () => t => (isBehind ? from : to).Panel.Alpha = isBehind ? 1 - t : t).Then(() => from.Panel.Visible = false);
        if (!isBehind) to.Panel.Alpha = 0;
    }

    /// <summary>Hides all close-ups.</summary>
    public void Hide()
    {
        growing?.Gate.Dispose();
        growing = null;
        HideAllBut(null);
        (shade.Visible, frame.Visible) = (false, false);
        Back.remove();
    }

    // Views that are still shrinking disappear at once. A close-up as big as the room stays visible behind a framed one.
    void HideAllBut(RoomPart? top)
    {
        foreach (var part in rooms.Parts.Where(part => !part.IsRoom))
        {
            bool isBehind = part.type == RoomType.Big && top?.type == RoomType.Small && rooms.IsPlayerIn(part);
            part.Panel.StopTweens();
            if (part != top) part.Panel.Visible = isBehind;
            if (isBehind) Stand(part.Panel);
            Screen.instance.Lift(part.Panel, isBehind ? Layers.Room : Layers.PopUp);
        }
        foreach (var pane in (Pane[])[shade, frame]) pane.StopTweens();
    }

    static void Stand(Panel panel)
    {
        (panel.Zoom, panel.Alpha, panel.Offset) = (1, 1, Vector2.Zero);
        panel.IsGhost = false;
    }

    void Grow(RoomPart part, Vector2 from, float progress)
    {
        foreach (var pane in (Panel[])[part.Panel, frame])
        {
            var middle = new Vector2(pane.Area.MidX, pane.Area.MidY);
            pane.Zoom = SmallestZoom + (1 - SmallestZoom) * progress;
            pane.Offset = (from - middle) * (1 - progress);
        }
    }

    void EndGrowing()
    {
        if (growing is not { } over) return;
        growing = null;
        over.Tween?.Stop();
        Stand(over.Part.Panel);
        Stand(frame);
        over.Gate.Dispose();
        over.Then();
    }

    sealed record Growing(RoomPart Part, IDisposable Gate, Action Then)
    {
        public Tween? Tween { get; set; }
    }
}
