using Engine;

namespace Latchlight;

/// <summary>Views with a mini-game. A level's class makes it before the rest:
/// <c>protected override void Init() { game = new GearGame(this, gears); base.Init(); }</c></summary>
/// <remarks>Without a game it counts as won as soon as it would begin.</remarks>
public abstract class GameTemplate : ViewTemplate
{
    protected readonly Anim? anim0;

    Effect[] won = [];

    protected GameBase? game { get; set; }

    protected Effect Begin => game != null ? Ready(game) : Call(() =>
    {
        GameWin();
        Run(won);
    });

    protected Effect ShowSolved => Set(() => game?.EndState());

    protected void Host(params Effect[] row)
    {
        won = row;
        if (game != null) Host(game, row);
    }

    /// <summary>So many actions of the view's step are done.</summary>
    protected bool IsAt(int actions) => Steps is [{ TipIndex: var done }, ..] && done == actions;
}

/// <summary>A game, ready whenever one looks.</summary>
public abstract class _Template_PlayGame : GameTemplate
{
    protected override void Init()
    {
        Shown(Begin, Toast());
        Step(0, [ShowSolved, .. Opens(anim0)]);
        Host(Do(0), Finish(0));
    }
}

/// <summary>A game, and a thing that its win brings to light.</summary>
public abstract class _Template_PlayGameAndPickupItem : GameTemplate
{
    protected readonly ClickButton getMc0 = null!;

    protected int getToolIndex { get; set; }

    protected override void Init()
    {
        Shown(If(() => IsAt(0), Begin, Toast()));
        Step(1, [ShowSolved, .. Opens(anim0, Enable(getMc0))]);
        Host(Do(1), Finish(0, actions: 1));
        Pick(2, getMc0, getMc0, getToolIndex, hint: 0);
    }
}

/// <summary>A thing is used, then the game can be played, and its win brings another thing to light.</summary>
public abstract class _Template_UsePlayGameAndPickupItem : GameTemplate
{
    protected readonly ClickButton openBtn0 = null!, getMc0 = null!;

    protected int useToolId { get; set; }
    protected int getToolIndex { get; set; }

    protected override void Init()
    {
        Shown(If(() => IsAt(1), Toast()));
        Step(0, Hide(openBtn0), Begin);
        Step(1, [ShowSolved, .. Opens(anim0, Enable(getMc0))]);
        On(openBtn0, Needs(useToolId), Toast(), Finish(0, actions: 1), Do(0));
        Host(Do(1), Finish(0, actions: 2));
        Pick(2, getMc0, getMc0, getToolIndex, hint: 0);
    }
}

/// <summary>A thing is used, then the game can be played, and after its win the view closes.</summary>
public abstract class _Template_UsePlayGameAndReturn : GameTemplate
{
    const double LookSeconds = .8;

    protected readonly ClickButton openBtn0 = null!;

    protected int useToolId { get; set; }

    protected override void Init()
    {
        Shown(If(() => IsAt(1), Toast()));
        Step(0, Hide(openBtn0), Begin);
        Step(1, ShowSolved, anim0 == null ? After(LookSeconds, Close()) : Play(anim0, Close()));
        On(openBtn0, Needs(useToolId), Toast(), Finish(0, actions: 1), Do(0));
        Host(Do(1), Finish(0));
    }
}
