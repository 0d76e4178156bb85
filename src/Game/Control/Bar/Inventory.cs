using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>The item bar: a column of slots at the side. It gets pieces by their row in the level's item table, and uses items by their id.
/// Levels write neither: they give an <see cref="ItemPiece"/>, with <c>Pick</c> or <c>Take</c>.</summary>
public sealed partial class Inventory
{
    public const float Middle = 1229;

    const int LeastSlots = 5;
    const float FirstY = 144, Distance = 100;
    const double MoveSeconds = .45, ScrollSeconds = .25;

    /// <summary>The part of the window where slots are visible.</summary>
    public static readonly SKRect SlotArea = SKRect.Create(1177, 97, 103, 526);

    readonly List<Item> allItem = [];
    readonly Panel up;
    [FromDrawing] readonly InterfaceButton back = null!;
    readonly ItemInfoShow itemInfoShow;
    Item? downItem, pulled;
    Item? incomplete;                       // the player tapped it last, but can't choose it
    float scroll, scrollStart;
    float heading;                          // where the moving slots will stop
    bool hasDrag, isOnlySeen, isLeftOver;

    public Inventory(GameManager game)
    {
        Game = game;
        up = game.Add(Interface.Panel("up", Layers.Bar + 4, this));
        up.Visible = false;
        back.onClick = () => ScrollTo(Math.Min(scroll + Distance, 0), ScrollSeconds);
        itemInfoShow = new ItemInfoShow(game);
        Finger.instance.Wheel = Turn;
    }

    public static Inventory instance => GameManager.instance!.Bar;

    internal GameManager Game { get; }

    public Item? selectItem { get; private set; }

    /// <summary>The id of the chosen item, or -1.</summary>
    public int selectItemId => selectItem?.id ?? -1;

    /// <summary>The item that the player has just taken in hand, or -1.
    /// An item doesn't count if the player only looked at it, or if it only stayed in hand after its use.</summary>
    public int NewInHand => isOnlySeen || isLeftOver ? -1 : selectItemId;

    /// <summary>The id of the incomplete item that the player means to use, or -1. It can't be chosen, but a place for it can say so.</summary>
    internal int IncompleteId => incomplete is { hasItem: false } ? incomplete.id : -1;

    public IReadOnlyList<Item> Items => allItem;

    /// <summary>For guided levels: called when the player has pressed an item and holds it now.</summary>
    public Action? onChosen { get; set; }

    /// <summary>A guided level can stop the player from scrolling the bar.</summary>
    public bool canMove { get; set; } = true;

    /// <summary>How far the slots are scrolled. At most 0.</summary>
    public float Scroll
    {
        get => scroll;
        private set
        {
            scroll = value;
            foreach (var item in allItem) item.Place();
            up.Visible = scroll < -1;
        }
    }

    float FurthestScroll => Math.Min(0, (LeastSlots - allItem.Count) * Distance);

    /// <summary>Empties the bar when a level begins.</summary>
    public void initInventory()
    {
        foreach (var item in allItem) item.Remove();
        allItem.Clear();
        (selectItem, downItem, pulled, incomplete, onChosen) = (null, null, null, null, null);
        while (allItem.Count < LeastSlots) AddSlot();
        ScrollTo(0, 0);
    }

    Item AddSlot()
    {
        var item = new Item(this, FirstY + allItem.Count * Distance);
        allItem.Add(item);
        return item;
    }

    // ---- picking up

    /// <summary>Called when the player finds a piece. It is saved at once, and then flies to the bar.</summary>
    /// <param name="toolIndex">The piece's row in the level's item table.</param>
    public void pickUpItem(int toolIndex, Vector2 from)
    {
        AddToolData(toolIndex);
        PickUpAni(toolIndex, from);
    }

    public void AddToolData(int toolIndex)
    {
        for (int use = Math.Max(1, ToolData.instance.curToolArr[toolIndex].useNum); use > 0; use--) ToolData.instance.getItemByIndex(toolIndex);
    }

    /// <summary>When the last item flew into the bar.</summary>
    public double TakenAt { get; private set; } = double.NegativeInfinity;

    /// <param name="size">How large the player just saw it, from corner to corner.</param>
    public void PickUpAni(int toolIndex, Vector2 from, float size = 0)
    {
        TakenAt = Clock.instance.Now;
        var piece = ToolData.instance.curToolArr[toolIndex];
        var slot = SlotFor(piece);
        centerItem(slot, isSlow: allItem[^1] == slot);
        slot.Add(piece, from, size);
        AudioManager.instance.PlayPickUp();
    }

    /// <summary>Puts a saved piece back into the bar.</summary>
    public void pickUpItemBySave(ToolItem piece) => SlotFor(piece).Add(piece, null);

    // Pieces of the same item share one slot, and so do its uses.
    Item SlotFor(ToolItem piece) =>
        allItem.Find(item => item.id < 0 || item.id == piece.itemid && (piece.totalNum > 1 || piece.useNum > 1)) ?? AddSlot();

    // ---- having and using

    public bool checkCanUseToolById(int id) => GetItemById(id) != null;

    /// <summary>The position of the slot with this complete item, or -1.</summary>
    public int checkHasToolById(int id) => allItem.FindIndex(item => item.id == id && item.hasItem);

    public Item? GetItemById(int id) => allItem.Find(item => item.id == id && item.hasItem);

    /// <summary>True if the item is complete, false if pieces are missing. Null if the player has none of it.</summary>
    public bool? Has(int id) => allItem.Find(item => item.id == id)?.hasItem;

    public Vector2 getToolPosById(int id) => GetItemById(id)?.Middle ?? Vector2.Zero;

    /// <summary>True if this item is chosen and complete.</summary>
    /// <param name="use">Whether the item loses one use.</param>
    public bool chooseRightItem(int id, bool use)
    {
        if (selectItem is not { hasItem: true } chosen || chosen.id != id) return false;
        if (use) useToolById(id);
        else isLeftOver = true;
        AudioManager.instance.PlayUseItem();
        return true;
    }

    public void useSelectTool()
    {
        if (selectItem != null) useToolById(selectItemId);
    }

    public void useToolById(int id)
    {
        if (GetItemById(id) is not { } item)
        {
            Log.Warning("Don't find tool with id " + id);
            return;
        }
        itemInfoShow.hide();
        if (!item.use())
        {
            isLeftOver = true;
            return;
        }
        if (item == selectItem) unSelect();
        if (item == pulled) pulled = null; // the slot disappears before the player has let go of the item
        allItem.Remove(item);
        item.Remove();
        if (allItem.Count < LeastSlots) AddSlot();
        for (int i = 0; i < allItem.Count; i++) Slide(allItem[i], FirstY + i * Distance);
        if (Math.Min(scroll, heading) < FurthestScroll) ScrollTo(FurthestScroll, ScrollSeconds);
    }

    static void Slide(Item item, float to)
    {
        if (item.Y != to) Tween.Start(item, MoveSeconds, () =>
        {
            float from = item.Y;
            return t => item.Y = from + (to - from) * t;
        });
    }

    // ---- choosing

    /// <summary>Chooses an item for the player, as part of a hint.</summary>
    public void chooseItem(int id)
    {
        if (allItem.Find(item => item.id == id) is not { } slot) return;
        Select(slot);
        centerItem(slot, isSlow: true);
    }

    /// <summary>Says which item the player tries in a view, or -1. In its own window, an item isn't tried.
    /// Puts away an item that the player chose only to look at.</summary>
    internal int TriedIn(RoomPart view)
    {
        if (isOnlySeen && !view.IsToolWin) unSelect();
        return selectItem?.popShow == view.id ? -1 : NewInHand;
    }

    /// <summary>Shows the item in hand at the finger when it can't be used there. The player then sees that the refusal is about the item, not about the place.
    /// This doesn't happen in the item's own window.</summary>
    internal void ShowTried()
    {
        if (pulled == null && !isLeftOver && RoomManager.instance.CurrentRoomPart?.id != selectItem?.popShow) selectItem?.ShowTried(Finger.instance.Position);
    }

    void Select(Item item)
    {
        unSelect();
        selectItem = item;
        item.ShowChosen(true);
    }

    void unSelect()
    {
        selectItem?.ShowChosen(false);
        (selectItem, incomplete, isOnlySeen, isLeftOver) = (null, null, false, false);
    }

    /// <summary>For guided levels: -1 unlocks all slots, any other number only the slot of that item.</summary>
    public void setOnlyItem(int id)
    {
        foreach (var item in allItem) item.canDown = id == -1 || item.id == id;
    }

    /// <summary>For guided levels: keeps the name of the chosen item until the player presses its magnifier.</summary>
    /// <returns>The middle of the magnifier.</returns>
    public Vector2 KeepName() => itemInfoShow.Keep();

    /// <summary>True if the name of the tapped item is shown there.</summary>
    public bool HasNameAt(Vector2 place) => itemInfoShow.IsAt(place);

    /// <summary>Puts the chosen item away.</summary>
    public void PutAway()
    {
        itemInfoShow.hide();
        unSelect();
    }

    // ---- scrolling

    void centerItem(Item item, bool isSlow)
    {
        float middle = (LeastSlots - 1) / 2 * Distance;
        ScrollTo(Math.Clamp(middle - (item.Y - FirstY), FurthestScroll, 0), isSlow ? ScrollSeconds : 0);
    }

    /// <summary>Scrolls to an item at once.</summary>
    /// <returns>The middle of its slot, or null if no slot holds it.</returns>
    public Vector2? centerItemById(int id)
    {
        if (allItem.Find(item => item.id == id) is not { } slot) return null;
        centerItem(slot, isSlow: false);
        return slot.Middle;
    }

    // One notch of the mouse wheel scrolls by one slot.
    void Turn(float notches)
    {
        var place = Finger.instance.Position;
        if (!Game.allCanClick || !canMove || !SlotArea.Contains(place.X, place.Y)) return;
        ScrollTo(Math.Clamp(scroll + notches * Distance, FurthestScroll, 0), ScrollSeconds);
    }

    void ScrollTo(float to, double seconds)
    {
        up.StopTweens();
        heading = to;
        if (seconds == 0) Scroll = to;
        else Tween.Start(up, seconds, () =>
        {
            float from = scroll;
            return t => Scroll = from + (to - from) * t;
        });
    }
}
