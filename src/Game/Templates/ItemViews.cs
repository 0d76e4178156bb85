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
        Use(0, OpenBtn0, Used, Hide(OpenBtn0), Play(anim0), If(() => !Finished(0), Finish(0, actions: 1))); // a finished hint stays finished
        Pick(1, GetMc0, Taken, Finish(0));
    }
}

/// <summary>A door and its key.</summary>
public abstract class _Template_Next : ViewTemplate
{
    protected readonly Anim? anim0;
    protected readonly ClickButton OpenBtn0 = null!;

    protected int OpenDoorItemId { get; set; }

    protected override void Init() => Use(0, OpenBtn0, OpenDoorItemId, [Sound("morlo_mutougazhi"), .. Opens(anim0, Close())]);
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
        Step(0, Play(anim0, Take(getToolId, openBtn0), Close()), Disable(openBtn0));
        On(openBtn0, Needs(needChooseToolId, refuses: Silently), UseUp(needUseToolId), Do(0));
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

    protected override void Init() => Use(0, OpenBtn0, useToolID, [Clue(gameInfoName), Hide(OpenBtn0), .. Opens(anim0)]);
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
        Use(0, OpenBtn0, useToolID, [Hide(OpenBtn0), .. Opens(anim0, Enable(GetMc0))]);
        Pick(1, GetMc0, mc0 ?? GetMc0, getToolID);
    }
}
