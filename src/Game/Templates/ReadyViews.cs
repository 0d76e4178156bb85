namespace Latchlight;

// Views of the usual kinds, each a line in its level: sealed class Elmaq_32_6() : _Template_PickupItem(Phone);
// The fields of these views get the groups of the drawing; those with a question mark may be missing.

/// <summary>Scenery, and ways to other views.</summary>
public abstract class _Template_EmptyRoom : RoomPart
{
    protected override void Init() { }
}

/// <summary>Whoever looks at it has a clue.</summary>
public abstract class _Template_LookTips(string gameInfoName) : RoomPart
{
    protected override void Init() => Shown(Clue(gameInfoName));
}

/// <summary>One thing to take.</summary>
/// <param name="itemId">The thing's row in the level's item table.</param>
public abstract class _Template_PickupItem(int itemId) : RoomPart
{
    readonly ClickButton GetMc0 = null!;
    readonly SceneObject? Mc0 = null;   // its picture, if that is not in the button
    readonly Anim? anim0 = null;        // brings it out

    protected override void Init()
    {
        var picture = Mc0 ?? GetMc0;
        if (anim0 == null) Pick(0, GetMc0, picture, itemId);
        else Press(0, GetMc0, Play(anim0, Take(itemId, GetMc0), Hide(GetMc0, picture)));
    }
}

/// <summary>Several things to take, each a step of its own.</summary>
/// <param name="itemId">The things' rows in the level's item table.</param>
/// <param name="gameinfoName">A clue that is there to be read, too.</param>
public abstract class _Template_PickupItems(int[] itemId, string? gameinfoName = null) : RoomPart
{
    readonly ClickButton[] GetMc = null!;
    readonly SceneObject[]? mc = null;

    protected override void Init()
    {
        if (gameinfoName != null) Shown(Clue(gameinfoName));
        foreach (var (i, thing) in GetMc.Index()) Pick(i, thing, mc?.ElementAtOrDefault(i) ?? thing, itemId[i]);
    }
}

/// <summary>A door and its key. Then the player is back before the open door.</summary>
/// <param name="OpenDoorItemId">The key.</param>
public abstract class _Template_Next(int OpenDoorItemId) : RoomPart
{
    readonly ClickButton OpenBtn0 = null!;
    readonly Anim? anim0 = null;

    protected override void Init() => Use(0, OpenBtn0, OpenDoorItemId, Sound("morlo_mutougazhi"), anim0 == null ? Close() : Play(anim0, Close()));
}

/// <summary>The window of a thing: together with the chosen one it becomes a third.</summary>
/// <param name="needUseToolId">The thing that the window belongs to.</param>
/// <param name="needChooseToolId">What is used on it.</param>
/// <param name="getToolId">What the two things become.</param>
public abstract class _Template_ToolWin(int needUseToolId, int needChooseToolId, int getToolId) : RoomPart
{
    readonly ClickButton openBtn0 = null!;
    readonly Anim anim0 = null!;

    protected override void Init() => Combine(openBtn0, anim0, openBtn0, needUseToolId, with: needChooseToolId, into: getToolId);
}
