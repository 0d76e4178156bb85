using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>A slot of the item bar, empty or with one item in it. The item may have several pieces or several uses.</summary>
public sealed class Item : ILife
{
    const float IconSize = 150, IconScale = .84f, Held = 1.3f, Largest = 4, LentAlpha = .3f;
    const float SlotSize = 84, Frame = 4, AboveCount = 8, Rim = 6;
    const double FlySeconds = .5, LightSeconds = .3, HomeSeconds = .25, TrySeconds = .35;
    static readonly Vector2 beside = new(75, 50);   // from one piece to the next, if they share a picture

    readonly Inventory bar;
    readonly Panel panel, marks;            // marks lie above the pictures
    [FromDrawing] readonly SceneObject empty = null!, full = null!, chosen = null!;
    [FromDrawing] readonly BaseButton slot = null!;
    readonly List<Panel> icons = [];
    readonly List<int> pictures = [];       // of its pieces, by number in the level's items.svg
    float y;
    Vector2 gathered;                       // how far the pictures are from their place in the drawing

    public Item(Inventory bar, float y)
    {
        (this.bar, this.y) = (bar, y);
        panel = bar.Game.Add(Interface.Panel("slot", Layers.Bar + 1, this));
        marks = bar.Game.Add(Interface.Panel("slot-marks", Layers.Bar + 3, values: ("count", "")));
        panel.TakesPresses = () => bar.Game.allCanClick;
        panel.SeenIn = marks.SeenIn = Inventory.SlotArea;
        marks.IsGhost = true;
        (full.Visible, chosen.Visible) = (false, false);
        slot.onDown += () => bar.Down(this);
        slot.onDrag += bar.Drag;
        slot.onUp += bar.Up;
        Place();
    }

    public bool Exists => panel.Exists;

    /// <summary>The item in the slot, or -1 if the slot is empty.</summary>
    public int id { get; private set; } = -1;

    /// <summary>True if all pieces are there, so that the player can choose and use the item.</summary>
    public bool hasItem { get; private set; }

    /// <summary>The window that a tap opens, or empty.</summary>
    public string popShow { get; private set; } = "";

    /// <summary>The item's picture for the detail window, or a clue.</summary>
    public string showInfo { get; private set; } = "";

    public int curNum { get; private set; }
    public int totalNum { get; private set; }

    /// <summary>How many uses are left.</summary>
    public int useNum { get; private set; } = 1;

    public bool hasInfoImg => hasItem && ToolItem.IsDetail(showInfo);

    /// <summary>A guided level can lock the slot.</summary>
    public bool canDown { get; set; } = true;

    /// <summary>Large pictures of the item's pieces, arranged the way they lie here.</summary>
    public Panel[] LargePictures(int layer) => [.. pictures.Select((picture, i) => IconOf(picture, layer, pictures.Take(i).Count(other => other == picture)))];

    /// <summary>The middle of the slot in the window.</summary>
    public Vector2 Middle => new(Inventory.Middle, y + bar.Scroll);

    /// <summary>The slot's position in the column, before scrolling.</summary>
    public float Y
    {
        get => y;
        set
        {
            y = value;
            Place();
        }
    }

    IEnumerable<Panel> Panes => [panel, .. icons, marks];

    /// <summary>Moves the slot when the bar is scrolled.</summary>
    internal void Place()
    {
        foreach (var pane in Panes) pane.Position = Middle - new Vector2(pane.Seen.MidX, pane.Seen.MidY) * pane.Scale;
        foreach (var icon in icons) icon.Position += gathered;
    }

    /// <summary>Fits pictures into the slot if they are larger. Several pieces are centred together, above their count.</summary>
    void Gather()
    {
        const float Room = SlotSize - 2 * Frame;
        gathered = Vector2.Zero;
        var filled = Fill(IconScale);
        if (totalNum < 2 && SKRect.Create(Middle.X - Room / 2, Middle.Y - Room / 2, Room, Room).Contains(filled)) return;
        float size = Math.Max(filled.Width, filled.Height);
        if (size > Room) filled = Fill(IconScale * Room / size);
        float above = totalNum < 2 ? 0 : Math.Clamp((SlotSize - filled.Height) / 2 - Rim, 0, AboveCount);
        gathered = Middle - new Vector2(filled.MidX, filled.MidY + above);
        Place();
    }

    /// <summary>The part of the window that the pictures cover at this scale.</summary>
    SKRect Fill(float scale)
    {
        foreach (var icon in icons) icon.Scale = scale;
        Place();
        return icons.Select(icon => icon.Extent).Aggregate(SKRect.Union);
    }

    public void ShowChosen(bool isChosen)
    {
        chosen.Visible = isChosen;
        full.Visible = !isChosen && id >= 0;
    }

    /// <summary>Fades the item while the player is trying it out in some place.</summary>
    public void ShowLent(bool isLent)
    {
        foreach (var icon in icons) icon.Alpha = isLent ? LentAlpha : 1;
    }

    /// <summary>Adds a piece. It counts at once, even while it is still flying.</summary>
    /// <param name="from">Where it flies from. Null puts it into the slot silently.</param>
    /// <param name="size">How large it is there, from corner to corner. It shrinks on its way.</param>
    public void Add(ToolItem piece, Vector2? from, float size = 0)
    {
        bool isFirst = id < 0;
        if (isFirst)
        {
            (id, popShow, showInfo, totalNum) = (piece.itemid, piece.popRoomPartId, piece.showInfo, piece.totalNum);
            useNum = from == null ? 1 : piece.useNum;
        }
        else if (totalNum < 2)
        {
            useNum += from == null ? 1 : piece.useNum; // the save has an entry for each use
            if (from == null) return;
        }
        curNum = Math.Min(curNum + 1, totalNum);
        hasItem = curNum == totalNum;
        var icon = bar.Game.Add(IconOf(piece.imgIndex, Layers.Bar + 2, pictures.Count(other => other == piece.imgIndex)));
        icon.SeenIn = Inventory.SlotArea;
        icons.Add(icon);
        pictures.Add(piece.imgIndex);
        (empty.Visible, full.Visible) = (false, bar.selectItem != this);
        var before = gathered;
        Gather();
        foreach (var other in icons.SkipLast(1).Where(other => other.Offset == Vector2.Zero)) Slide(other, before - gathered);
        if (from is { } place) Fly(icon, place, size);
        else Arrive();
    }

    /// <summary>A picture of one of the level's items.</summary>
    /// <param name="before">How many pieces with the same picture are already in the slot. This one lies beside them.
    /// Different pictures are drawn apart.</param>
    Panel IconOf(int picture, int layer, int before)
    {
        var drawings = RoomManager.instance.Drawings;
        int columns = (int)Math.Ceiling(Math.Sqrt(totalNum));
        var aside = new Vector2(before % columns, before / columns) * beside;
        var middle = drawings["items"].Find($"item{picture}")!.ToView.Translation - aside;
        float size = IconSize + 2 * aside.Length();
        var area = SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size);
        var icon = new Panel(drawings, "items", only: $"item{picture}", area: area) { Layer = layer, Scale = IconScale, IsGhost = true };
        RoomManager.instance.Tie(icon);
        return icon;
    }

    void Fly(Panel icon, Vector2 from, float size)
    {
        icon.SeenIn = null;
        var filled = icon.Extent;
        Vector2 middle = new(icon.Area.MidX, icon.Area.MidY), aside = new Vector2(filled.MidX, filled.MidY) - middle; // the item may lie anywhere in its square
        float large = Math.Clamp(size / Math.Max(1, new Vector2(filled.Width, filled.Height).Length()), 1, Largest);
        var way = from - middle - aside * large;
        (icon.Offset, icon.Zoom) = (way, large);
        Tween.Start(icon, FlySeconds, () => t =>
        {
            icon.Offset = way * (1 - t) - new Vector2(0, MathF.Sin(t * MathF.PI) * 60);
            icon.Zoom = float.Lerp(large, 1, t) + MathF.Sin(t * MathF.PI) * .5f;
        }).Then(() =>
        {
            (icon.Offset, icon.Zoom, icon.SeenIn) = (Vector2.Zero, 1, Inventory.SlotArea);
            Arrive();
            Light();
        });
    }

    static void Slide(Panel icon, Vector2 from) => Tween.Start(icon, HomeSeconds, () => t => icon.Offset = from * (1 - t));

    /// <summary>Moves the item's picture to the player's finger.</summary>
    internal void Follow(Vector2 finger)
    {
        foreach (var icon in icons)
        {
            icon.StopTweens();
            (icon.Offset, icon.Zoom, icon.SeenIn) = (finger - Middle, Held, null);
        }
    }

    /// <param name="rest">How many seconds it first stays where it is.</param>
    internal void GoHome(double rest = 0)
    {
        foreach (var icon in icons)
        {
            var way = icon.Offset;
            Tween.Start(icon, HomeSeconds, () => t => (icon.Offset, icon.Zoom) = (way * (1 - t), Held + (1 - Held) * t)).Delay(rest).Then(() =>
            {
                icon.SeenIn = Inventory.SlotArea;
                Arrive(); // the player may have caught it in flight
            });
        }
    }

    /// <summary>Shows the item where the player tried it in vain, and lets it return.</summary>
    internal void ShowTried(Vector2 place)
    {
        Follow(place);
        GoHome(TrySeconds);
    }

    void Arrive()
    {
        marks.Find("opens")!.Visible = popShow != "";
        marks.Find("pieces")!.Visible = totalNum > 1;
        marks.Set("count", $"{curNum}/{totalNum}");
    }

    /// <summary>Lets the slot light up once, unless the player has chosen the item.</summary>
    public void Light()
    {
        if (chosen.Visible) return;
        chosen.Visible = true;
        chosen.Alpha = 0;
        chosen.FadeTo(1, LightSeconds / 2).Then(() => chosen.FadeTo(0, LightSeconds / 2).Then(End));

        void End() => (chosen.Alpha, chosen.Visible) = (1, bar.selectItem == this);
    }

    /// <summary>Saves that one use is gone. The bar shows it only when the item is used.</summary>
    internal void KeepUse() => ToolData.instance.Leave(id, totalNum < 2 ? bar.Items.Where(item => item.id == id).Sum(item => item.useNum) - 1 : 0);

    /// <summary>Takes one use away.</summary>
    /// <returns>True if the item is used up and leaves the bar.</returns>
    internal bool use()
    {
        KeepUse();
        if (totalNum < 2 && --useNum > 0) return false;
        if (showInfo != "") GameInfo.instance.removeGameInfo(showInfo);
        return true;
    }

    internal void Remove()
    {
        foreach (var pane in Panes) Screen.instance.Remove(pane);
    }
}
