namespace Latchlight;

/// <summary>When a game asks the player to solve it: whenever they come to it, only when it begins, or never, although they must.</summary>
public enum Asks { Always, Once, Never }

/// <summary>A mini-game in a view. The view starts, skips and restores it; the game reports its win.</summary>
public abstract class GameBase : ISolvable
{
    public bool IsSolved { get; private protected set; }
    Effect[] ISolvable.Row { get; set; } = []; // only the view needs it; in many games, a row is a row of the board

    /// <summary>Set by the view that hosts the game.</summary>
    public Action? Win { get; set; }

    /// <summary>Plays the usual fanfare after a win. Turn it off for a game with a sound of its own.</summary>
    public bool HasWinSound { get; set; } = true;

    /// <summary>The game is only for fun. The player is never asked to solve it.</summary>
    public bool IsToy { get; set; }

    public Asks Asks { get; set; }

    protected static Sound PlayNewSound(string name, bool isLoop = false) => AudioManager.instance.PlayNewSound(name, isLoop);

    /// <summary>Defines what the game's buttons do. The view that hosts the game calls it once.</summary>
    protected virtual void Init() { }

    internal virtual void SetUp() => Init();

    /// <summary>Returns the game to its start.</summary>
    public abstract void ResetAll(bool isInstant);

    /// <summary>Makes the game playable. Views may call this whenever they come to the top.</summary>
    /// <param name="type">1 if the player has just caused it, so that the game may appear with an animation. Otherwise 0.</param>
    public abstract void Ready(int type);

    /// <summary>Called when the view is shown or a clue arrives. A board that was solved too early wins now.</summary>
    protected internal virtual void Judge() { }

    /// <summary>The player skips the game. It solves itself in front of them, then wins as usual.</summary>
    public abstract void PassGame();

    /// <summary>Shows the solved board at once and takes no more presses. Doesn't report a win.</summary>
    public virtual void EndState() => IsSolved = true;

    /// <summary>The presses that solve the game from its current state, if the game defines any.</summary>
    public virtual IEnumerable<Gesture> SolvingGestures => [];
    public virtual bool IsForgetful => false;
    public virtual IEnumerable<string> Clues => [];
    public virtual bool MayBeGuessed => true;
}
