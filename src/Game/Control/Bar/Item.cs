using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>A slot of the item bar, and what it holds: one thing, perhaps of several pieces or for several uses.</summary>
public sealed class Item : ILife
{
    const float IconSize = 150, IconScale = .84f, Held = 1.3f, LentAlpha = .3f;
    const float SlotSize = 84, Frame = 4, AboveCount = 8, Rim = 6;
    const double FlySeconds = .5, LightSeconds = .3, HomeSeconds = .25, TrySeconds = .35;

    readonly Inventory bar;
    readonly Panel panel, marks;            // marks lie over the pictures
    readonly SceneObject empty = null!, full = null!, chosen = null!;
    readonly BaseButton slot = null!;
    readonly List<Panel> icons = [];
    readonly List<int> pictures = [];       // of its pieces, by their number in the level's items.svg
    float y;
    Vector2 gathered;                       // how far from their place in the drawing they lie

    public Item(Inventory bar, float y)
    {
        (this.bar, this.y) = (bar, y);
        panel = bar.Game.Add(Interface.Panel("slot", Layers.Bar + 1, this));
        marks = bar.Game.Add(Interface.Panel("slot-marks", Layers.Bar + 3, values: ("count", "")));
        panel.TakesPresses = () => bar.Game.allCanClick;
        panel.SeenIn = marks.SeenIn = Inventory.SlotArea;
        marks.IsGhost = true;
        (full.Active, chosen.Active) = (false, false);
        slot.onDown += () => bar.Down(this);
        slot.onDrag += bar.Drag;
        slot.onUp += bar.Up;
        Place();
    }

    public bool Exists => panel.Exists;

    /// <summary>The thing in it; -1 while it is empty.</summary>
    public int id { get; private set; } = -1;

    /// <summary>All pieces are there: it can be chosen and used.</summary>
    public bool hasItem { get; private set; }

    /// <summary>The window that a tap opens, or empty.</summary>
    public string popShow { get; private set; } = "";

    /// <summary>The thing's picture for the detail window, or a clue.</summary>
    public string showInfo { get; private set; } = "";

    public int curNum { get; private set; }
    public int totalNum { get; private set; }

    /// <summary>How often it can still be used.</summary>
    public int useNum { get; private set; } = 1;

    public bool hasInfoImg => hasItem && ToolItem.IsDetail(showInfo);

    /// <summary>A guided level may lock it.</summary>
    public bool canDown { get; set; } = true;

    /// <summary>The thing's pieces, large, in one place as they lie here.</summary>
    public Panel[] LargePictures(int layer) => [.. pictures.Select(picture => IconOf(picture, layer))];

    /// <summary>The slot's middle in the window.</summary>
    public Vector2 Middle => new(Inventory.Middle, y + bar.Scroll);

    /// <summary>The slot's place among the others, before scrolling.</summary>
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

    /// <summary>Follows the bar when it is scrolled.</summary>
    internal void Place()
    {
        foreach (var pane in Panes) pane.Position = Middle - new Vector2(pane.Seen.MidX, pane.Seen.MidY) * pane.Scale;
        foreach (var icon in icons) icon.Position += gathered;
    }

    /// <summary>What is larger than the slot is fitted into it. Pieces take the middle together, above their count.</summary>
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

    /// <summary>The part of the window that its pictures fill at that scale.</summary>
    SKRect Fill(float scale)
    {
        foreach (var icon in icons) icon.Scale = scale;
        Place();
        return icons.Select(icon => icon.Extent).Aggregate(SKRect.Union);
    }

    public void ShowChosen(bool isChosen)
    {
        chosen.Active = isChosen;
        full.Active = !isChosen && id >= 0;
    }

    /// <summary>The thing lies somewhere on trial, and only its shadow is left here.</summary>
    public void ShowLent(bool isLent)
    {
        foreach (var icon in icons) icon.Alpha = isLent ? LentAlpha : 1;
    }

    /// <summary>Takes a piece. It counts at once, whatever is still seen to fly.</summary>
    /// <param name="from">Where it flies from; null puts it there silently.</param>
    public void Add(ToolItem piece, Vector2? from)
    {
        bool isFirst = id < 0;
        if (isFirst)
        {
            (id, popShow, showInfo, totalNum) = (piece.itemid, piece.popRoomPartId, piece.showInfo, piece.totalNum);
            useNum = from == null ? 1 : piece.useNum;
        }
        else if (totalNum < 2)
        {
            useNum += from == null ? 1 : piece.useNum; // a saved entry for each use
            if (from == null) return;
        }
        curNum = Math.Min(curNum + 1, totalNum);
        hasItem = curNum == totalNum;
        var icon = bar.Game.Add(IconOf(piece.imgIndex, Layers.Bar + 2));
        icon.SeenIn = Inventory.SlotArea;
        icons.Add(icon);
        pictures.Add(piece.imgIndex);
        (empty.Active, full.Active) = (false, !chosen.Active);
        var before = gathered;
        Gather();
        foreach (var other in icons.SkipLast(1).Where(other => other.Offset == Vector2.Zero)) Slide(other, before - gathered);
        if (from is { } place) Fly(icon, place);
        else Arrive();
    }

    /// <summary>A picture of one of the level's items.</summary>
    static Panel IconOf(int picture, int layer)
    {
        var drawings = RoomManager.instance.Drawings;
        var middle = drawings["items"].Find($"item{picture}")!.ToView.Translation;
        return new(drawings, "items", only: $"item{picture}", area: SKRect.Create(middle.X - IconSize / 2, middle.Y - IconSize / 2, IconSize, IconSize)) { Layer = layer, Scale = IconScale, IsGhost = true };
    }

    void Fly(Panel icon, Vector2 from)
    {
        icon.SeenIn = null;
        var way = from - Middle;
        icon.Offset = way;
        Tween.Start(icon, FlySeconds, () => t =>
        {
            icon.Offset = way * (1 - t) - new Vector2(0, MathF.Sin(t * MathF.PI) * 60);
            icon.Zoom = 1 + MathF.Sin(t * MathF.PI) * .5f;
        }).Then(() =>
        {
            (icon.Offset, icon.Zoom, icon.SeenIn) = (Vector2.Zero, 1, Inventory.SlotArea);
            Arrive();
            Light();
        });
    }

    static void Slide(Panel icon, Vector2 from) => Tween.Start(icon, HomeSeconds, () => t => icon.Offset = from * (1 - t));

    /// <summary>The thing's picture is in the player's hand.</summary>
    internal void Follow(Vector2 finger)
    {
        foreach (var icon in icons)
        {
            icon.StopTweens();
            (icon.Offset, icon.Zoom, icon.SeenIn) = (finger - Middle, Held, null);
        }
    }

    /// <param name="rest">Seconds that it stays where it is.</param>
    internal void GoHome(double rest = 0)
    {
        foreach (var icon in icons)
        {
            var way = icon.Offset;
            Tween.Start(icon, HomeSeconds, () => t => (icon.Offset, icon.Zoom) = (way * (1 - t), Held + (1 - Held) * t)).Delay(rest).Then(() =>
            {
                icon.SeenIn = Inventory.SlotArea;
                Arrive(); // it may have been taken out of its flight
            });
        }
    }

    /// <summary>The thing is seen where it was tried in vain, and comes back.</summary>
    internal void ShowTried(Vector2 place)
    {
        Follow(place);
        GoHome(TrySeconds);
    }

    void Arrive()
    {
        marks.Find("opens")!.Active = popShow != "";
        marks.Find("pieces")!.Active = totalNum > 1;
        marks.Set("count", $"{curNum}/{totalNum}");
    }

    // The slot lights up once.
    void Light()
    {
        if (chosen.Active) return;
        chosen.Active = true;
        chosen.Alpha = 0;
        chosen.FadeTo(1, LightSeconds / 2).Then(() => chosen.FadeTo(0, LightSeconds / 2).Then(() => (chosen.Alpha, chosen.Active) = (1, bar.selectItem == this)));
    }

    /// <summary>One use less is kept. The bar shows it when it is used.</summary>
    internal void KeepUse() => ToolData.instance.Leave(id, totalNum < 2 ? bar.Items.Where(item => item.id == id).Sum(item => item.useNum) - 1 : 0);

    /// <summary>One use less.</summary>
    /// <returns>The thing is spent and leaves the bar.</returns>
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
