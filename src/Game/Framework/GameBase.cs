namespace Latchlight;

/// <summary>A mini-game in a view. The view starts, skips and restores it; the game reports its win.</summary>
public abstract class GameBase : ISolvable
{
    public bool IsSolved { get; private protected set; }

    /// <summary>Set by the view that hosts it.</summary>
    public Action? Win { get; set; }

    /// <summary>The fanfare of all games. Some have a sound of their own.</summary>
    public bool HasWinSound { get; set; } = true;

    /// <summary>The game is there for fun: nobody is asked to solve it.</summary>
    public bool IsToy { get; set; }

    /// <summary>The player is asked to solve it when it begins, and not again when he comes back to it.</summary>
    public bool AsksOnce { get; set; }

    /// <summary>The player must solve it, but nobody tells him.</summary>
    public bool AsksNever { get; set; }

    protected static Sound PlayNewSound(string name, bool isLoop = false) => AudioManager.instance.PlayNewSound(name, isLoop);

    /// <summary>Says what its buttons do. Called once, by the view that hosts it.</summary>
    protected virtual void Init() { }

    internal virtual void SetUp() => Init();

    /// <summary>The game goes back to its start.</summary>
    public abstract void ResetAll(bool isInstant);

    /// <summary>Makes it playable. Views may call it whenever they come to the top.</summary>
    /// <param name="type">1 when the player has just brought it about: it may appear before their eyes. 0 else.</param>
    public abstract void Ready(int type);

    /// <summary>The game's view is shown, or a clue has come: what was right too early is won now.</summary>
    protected internal virtual void Judge() { }

    /// <summary>The player skips the game: it solves itself before their eyes, then wins as usual.</summary>
    public abstract void PassGame();

    /// <summary>Shows the solved board at once, takes no more presses and tells nobody.</summary>
    public virtual void EndState() => IsSolved = true;

    /// <summary>The presses that solve it from how it stands, if it has its own.</summary>
    public virtual IEnumerable<Gesture> Way => [];
    public virtual bool IsForgetful => false;
    public virtual IEnumerable<string> Clues => [];
    public virtual bool MayBeGuessed => true;
}
