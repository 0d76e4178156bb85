using Engine;

namespace Latchlight;

/// <summary>A thing opens something, and another one can be taken. Either may come first.</summary>
public abstract class _Template_NormalRoom : ViewTemplate
{
    const int Used = 0, Taken = 2;

    protected readonly ClickButton OpenBtn0 = null!, GetMc0 = null!;
    protected readonly Anim anim0 = null!;

    protected override void Init()
    {
        Step(0, Play(anim0), Hide(OpenBtn0));
        On(OpenBtn0, Needs(Used), Do(0), If(() => !Finished(0), Finish(0, actions: 1))); // a finished hint stays finished
        Pick(1, GetMc0, GetMc0, row: Taken, hint: 0);
    }
}

/// <summary>A door and its key.</summary>
public abstract class _Template_Next : ViewTemplate
{
    protected readonly Anim? anim0;
    protected readonly ClickButton OpenBtn0 = null!;

    protected int OpenDoorItemId { get; set; }

    protected override void Init()
    {
        Step(0, [Disable(OpenBtn0), Sound("morlo_mutougazhi"), .. Opens(anim0, [Close(), .. beyond])]);
        On(OpenBtn0, Needs(OpenDoorItemId), Do(0), Finish(0));
    }
}

/// <summary>The window of a thing: together with the chosen one it becomes a third.</summary>
public abstract class _Template_ToolWin : ViewTemplate
{
    protected readonly ClickButton openBtn0 = null!;
    protected readonly Anim anim0 = null!;

    protected int needChooseToolId { get; set; }

    /// <summary>The thing that the window belongs to.</summary>
    protected int needUseToolId { get; set; }
    protected int getToolId { get; set; }

    protected override void Init()
    {
        Step(0, Play(anim0, Fly(getToolId, openBtn0), Close()), Disable(openBtn0));
        On(openBtn0, Needs(needChooseToolId, refuses: Silently), UseUp(needUseToolId), Record(getToolId), Do(0), Finish(0));
    }

    static Effect Silently => Set(() => { });
}

/// <summary>A thing is used and gives a clue.</summary>
public abstract class _Template_UseItemAndTips : ViewTemplate
{
    protected readonly ClickButton OpenBtn0 = null!;
    protected readonly Anim? anim0;

    protected string gameInfoName { get; set; } = "";
    protected int useToolID { get; set; }

    protected override void Init()
    {
        Step(0, [.. Opens(anim0), Hide(OpenBtn0)]);
        On(OpenBtn0, Needs(useToolID), Clue(gameInfoName), Do(0), Finish(0, actions: 1));
    }
}

/// <summary>A thing is used, and brings another one to light.</summary>
public abstract class _Template_UseAndPickupItem : ViewTemplate
{
    protected readonly SceneObject? mc0;
    protected readonly ClickButton OpenBtn0 = null!, GetMc0 = null!;
    protected readonly Anim? anim0;

    protected int useToolID { get; set; }
    protected int getToolID { get; set; }

    protected override void Init()
    {
        Step(0, [.. Opens(anim0, Enable(GetMc0)), Hide(OpenBtn0)]);
        On(OpenBtn0, Needs(useToolID), Do(0), Finish(0, actions: 1));
        Pick(1, GetMc0, mc0 ?? GetMc0, getToolID, hint: 0);
    }
}
