using Engine;

namespace Latchlight;

/// <summary>Views with a mini-game. A level's class makes it before the rest:
/// <c>protected override void Init() { game = new GearGame(this, gears); base.Init(); }</c></summary>
/// <remarks>Without a game it counts as won as soon as it would begin.</remarks>
public abstract class GameTemplate : ViewTemplate
{
    protected readonly Anim? anim0;

    protected GameBase game { get; set; } = new NoGame();

    protected Effect Begin => Ready(game);

    sealed class NoGame : GameBase
    {
        public override void Ready(int type)
        {
            if (type == 0) return;
            EndState();
            Win?.Invoke();
        }

        public override void ResetAll(bool isInstant) { }
        public override void PassGame() { }
    }
}

/// <summary>A game, ready whenever one looks.</summary>
public abstract class _Template_PlayGame : GameTemplate
{
    protected override void Init()
    {
        Shown(If(() => !Did(0), Begin));
        Host(0, game, Opens(anim0));
    }
}

/// <summary>A game, and a thing that its win brings to light.</summary>
public abstract class _Template_PlayGameAndPickupItem : GameTemplate
{
    protected readonly ClickButton getMc0 = null!;

    protected int getToolIndex { get; set; }

    protected override void Init()
    {
        Shown(If(() => !Did(1), Begin));
        Host(1, game, Opens(anim0, Enable(getMc0)));
        Pick(2, getMc0, getToolIndex);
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
        Use(0, openBtn0, useToolId, Hide(openBtn0), Begin);
        Host(1, game, Opens(anim0, Enable(getMc0)));
        Pick(2, getMc0, getToolIndex);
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
        Use(0, openBtn0, useToolId, Hide(openBtn0), Begin);
        Host(1, game, anim0 == null ? After(LookSeconds, Close()) : Play(anim0, Close()));
    }
}
