namespace Latchlight;

// Ready-made views, one line each in a level: sealed class Elmaq_32_6() : _Template_PickupItem(Phone);
// Their fields get the groups of the same name in the drawing. Those with a question mark may be missing.

/// <summary>A view with nothing but scenery and ways to other views.</summary>
public abstract class _Template_EmptyRoom : RoomPart
{
    protected override void Init() { }
}

/// <summary>A view that gives the player a clue as soon as it is shown.</summary>
public abstract class _Template_LookTips(string gameInfoName) : RoomPart
{
    protected override void Init() => Shown(Clue(gameInfoName));
}

/// <summary>A view with one item to take.</summary>
/// <param name="item">The item's id, or one of its further pieces.</param>
public abstract class _Template_PickupItem(ItemPiece item) : RoomPart
{
    [FromDrawing] readonly ClickButton GetMc0 = null!;
    [FromDrawing] readonly SceneObject? Mc0 = null;   // the item's picture, if it isn't in the button
    [FromDrawing] readonly Anim? anim0 = null;        // brings the item out

    protected override void Init()
    {
        var picture = Mc0 ?? GetMc0;
        if (anim0 == null) Pick(0, GetMc0, picture, item);
        else Press(0, GetMc0, Play(anim0, Take(item, GetMc0), Hide(GetMc0, picture)));
    }
}

/// <summary>A view with several items to take, each in a step of its own.</summary>
/// <param name="items">What the player takes from each place.</param>
/// <param name="gameinfoName">A clue that the player can read there as well.</param>
public abstract class _Template_PickupItems(ItemPiece[] items, string? gameinfoName = null) : RoomPart
{
    [FromDrawing] readonly ClickButton[] GetMc = null!;
    [FromDrawing] readonly SceneObject[]? mc = null;

    protected override void Init()
    {
        if (gameinfoName != null) Shown(Clue(gameinfoName));
        foreach (var (i, thing) in GetMc.Index()) Pick(i, thing, mc?.ElementAtOrDefault(i) ?? thing, items[i]);
    }
}

/// <summary>A door that opens with a key. Afterwards the view closes, and the player stands before the open door.</summary>
/// <param name="OpenDoorItemId">The key.</param>
/// <param name="creaksAfter">How many seconds the key takes before the door or its lock moves.</param>
public abstract class _Template_Next(int OpenDoorItemId, double creaksAfter = 0) : RoomPart
{
    [FromDrawing] readonly ClickButton OpenBtn0 = null!;
    [FromDrawing] readonly Anim? anim0 = null;

    protected override void Init() => Use(0, OpenBtn0, OpenDoorItemId, Sound("morlo_mutougazhi", creaksAfter), anim0 == null ? Close() : Play(anim0, Close()));
}

/// <summary>An item's window, where the player combines it with another item into a third.</summary>
/// <param name="needUseToolId">The item that the window belongs to.</param>
/// <param name="needChooseToolId">The item that the player uses on it.</param>
/// <param name="getToolId">The item that they become.</param>
public abstract class _Template_ToolWin(int needUseToolId, int needChooseToolId, ItemPiece getToolId) : RoomPart
{
    [FromDrawing] readonly ClickButton openBtn0 = null!;
    [FromDrawing] readonly Anim anim0 = null!;

    protected override void Init() =>
        Combine(openBtn0, anim0, openBtn0, needUseToolId, with: needChooseToolId, into: getToolId).Else(Refuse(), Sound("wood.tap"));
}
