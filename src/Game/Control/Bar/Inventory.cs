using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>The item bar: a column of slots at the side. Level code picks up pieces by their row in the level's item table and uses things by their id.</summary>
public sealed partial class Inventory
{
    public const float Middle = 1229;

    const int LeastSlots = 5;
    const float FirstY = 144, Distance = 100;
    const double MoveSeconds = .45, ScrollSeconds = .25;

    /// <summary>Where slots are seen.</summary>
    public static readonly SKRect SlotArea = SKRect.Create(1177, 97, 103, 526);

    readonly List<Item> allItem = [];
    readonly Panel up;
    readonly InterfaceButton back = null!;
    readonly ItemInfoShow itemInfoShow;
    Item? downItem, pulled;
    float scroll, scrollStart;
    float heading;                          // where the slots stop that are on their way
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

    /// <summary>The chosen thing, or -1.</summary>
    public int selectItemId => selectItem?.id ?? -1;

    /// <summary>What the player has just taken into his hand, or -1: not what stayed there after a use.</summary>
    public int NewInHand => isLeftOver ? -1 : selectItemId;

    public IReadOnlyList<Item> Items => allItem;

    /// <summary>For guided levels: the player pressed a thing and holds it now.</summary>
    public Action? onChosen { get; set; }

    /// <summary>A guided level may hold the bar still.</summary>
    public bool canMove { get; set; } = true;

    /// <summary>How far the slots are pushed, at most 0.</summary>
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

    /// <summary>An empty bar for a level that begins.</summary>
    public void initInventory()
    {
        foreach (var item in allItem) item.Remove();
        allItem.Clear();
        (selectItem, downItem, pulled, onChosen) = (null, null, null, null);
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

    /// <summary>A piece is found: kept at once, and seen to fly.</summary>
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

    public void PickUpAni(int toolIndex, Vector2 from)
    {
        var piece = ToolData.instance.curToolArr[toolIndex];
        var slot = SlotFor(piece);
        centerItem(slot, isSlow: allItem[^1] == slot);
        slot.Add(piece, from);
        AudioManager.instance.PlayPickUp();
    }

    /// <summary>A piece that was held before.</summary>
    public void pickUpItemBySave(ToolItem piece) => SlotFor(piece).Add(piece, null);

    // Pieces of one thing, and its uses, join in one slot.
    Item SlotFor(ToolItem piece) =>
        allItem.Find(item => item.id < 0 || item.id == piece.itemid && (piece.totalNum > 1 || piece.useNum > 1)) ?? AddSlot();

    // ---- having and using

    public bool checkCanUseToolById(int id) => GetItemById(id) != null;
    public int checkHasToolById(int id) => allItem.FindIndex(item => item.id == id && item.hasItem);
    public Item? GetItemById(int id) => allItem.Find(item => item.id == id && item.hasItem);
    public Vector2 getToolPosById(int id) => GetItemById(id)?.Middle ?? Vector2.Zero;

    /// <summary>The chosen thing is this one, and whole.</summary>
    /// <param name="use">The thing loses one use.</param>
    public bool chooseRightItem(int id, bool use)
    {
        if (selectItem is not { hasItem: true } chosen || chosen.id != id) return false;
        if (use) useToolById(id);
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
        if (item == pulled) pulled = null; // its slot is gone before the finger has let go of it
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

    /// <summary>Chooses a thing for the player, who asked for a hint.</summary>
    public void chooseItem(int id)
    {
        if (allItem.Find(item => item.id == id) is not { } slot) return;
        Select(slot);
        centerItem(slot, isSlow: true);
    }

    /// <summary>What was chosen only to look at it is no longer in hand, unless it was of use.</summary>
    internal void PutAwaySeen()
    {
        if (isOnlySeen) unSelect();
    }

    /// <summary>Whatever can't be done here was tried with the thing in hand: it is seen at the finger, so that nobody takes the answer for the place's own. In its own window it is not tried on itself.</summary>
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
        (selectItem, isOnlySeen, isLeftOver) = (null, false, false);
    }

    /// <summary>For guided levels: -1 frees all slots, any other number only that thing's.</summary>
    public void setOnlyItem(int id)
    {
        foreach (var item in allItem) item.canDown = id == -1 || item.id == id;
    }

    /// <summary>For guided levels: the name of the chosen thing stays until its magnifier is pressed.</summary>
    /// <returns>The middle of the magnifier.</returns>
    public Vector2 KeepName() => itemInfoShow.Keep();

    /// <summary>For guided levels: nothing is chosen any more.</summary>
    public void LetGo()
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

    /// <summary>Brings a thing into view at once.</summary>
    /// <returns>The middle of its slot, or null if no slot holds it.</returns>
    public Vector2? centerItemById(int id)
    {
        if (allItem.Find(item => item.id == id) is not { } slot) return null;
        centerItem(slot, isSlow: false);
        return slot.Middle;
    }

    // One notch of the mouse wheel is one slot.
    void Turn(float notches)
    {
        var place = Finger.instance.Position;
        if (Game.allCanClick && canMove && SlotArea.Contains(place.X, place.Y)) ScrollTo(Math.Clamp(scroll + notches * Distance, FurthestScroll, 0), ScrollSeconds);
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
