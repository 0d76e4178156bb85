namespace Latchlight;

// The mini-games of a view, and what it costs to skip one, or a lock.
public abstract partial class RoomPart
{
    internal readonly List<(GameBase Game, Effect[] Won)> games = [];
    Action? price; // of a skip that has not come to its end
    ClickButton? ruleButton, ruleCard;

    /// <summary>The view's mini-game. Of several the one that can be played now.</summary>
    internal GameBase? Game => games.Select(hosted => hosted.Game).OrderByDescending(game => game is PuzzleGame { CanBeWon: true }).ThenBy(game => game.IsSolved).FirstOrDefault();

    /// <summary>All that can be solved here: its locks, then its games, each in the order of the class.</summary>
    internal IEnumerable<ISolvable> Puzzles => Solutions.Select(puzzle => puzzle.Puzzle);

    /// <summary>The view's locks and games, and what each does when it is solved.</summary>
    internal IEnumerable<(ISolvable Puzzle, Effect[] Row)> Solutions =>
        [.. locks.Select(opened => ((ISolvable)opened, opened.Row)), .. games.Select(hosted => ((ISolvable)hosted.Game, hosted.Won))];

    /// <summary>A mini-game, and what its win does. It can be played as soon as a row says <c>Ready(game)</c>; without one, from the first look. A view may have several.</summary>
    protected void Host(GameBase game, params Effect[] row)
    {
        int at = games.Count;
        games.Add((game, row));
        game.SetUp();
        game.Win = () =>
        {
            GameManager.instance?.setAllCanClick();
            if (game.HasWinSound) AudioManager.instance.PlayGameWin();
            Run(games[at].Won);
        };
    }

    /// <summary>A mini-game whose win is step k of its view.</summary>
    protected void Host(int k, GameBase game, params Effect[] row)
    {
        Host(game, Do(k));
        Step(k, row);
    }

    /// <summary>Games that no row makes ready.</summary>
    void BeginGames()
    {
        bool hadBegun = IsPlayable;
        foreach (var (game, _) in games) if (!AllEffects.Any(effect => effect is Effects.Ready ready && ready.Game == game)) game.Ready(0);
        if (!hadBegun || Game is { AsksOnce: false }) Invite();
    }

    /// <summary>A clue has come: what stands right and waited for it is solved now.</summary>
    void JudgeAll()
    {
        locks.ForEach(shut => shut.Judge());
        games.ForEach(hosted => hosted.Game.Judge());
    }

    /// <summary>"Play the game", as soon as the player can.</summary>
    internal void Invite()
    {
        if (IsPlayable && Game is { AsksNever: false }) Clock.instance.When(this, () => GameManager.instance?.allCanClick == true, () =>
        {
            if (IsPlayable && Game is PuzzleGame { IsInSight: true } && RoomManager.instance.CurrentRoomPart == this) ShowTextInfo.instance.showPlayGame();
        });
    }

    internal bool IsPlayable => Game is PuzzleGame { CanBeWon: true, IsToy: false };

    /// <summary>A button shows the card with the rule of the view's game, as long as that can be played. A press on the card puts it away; so does leaving it, and a skip.</summary>
    protected void RuleCard(ClickButton button, ClickButton card)
    {
        (ruleButton, ruleCard) = (button, card);
        Unsaved(button);
        Start(Hide(card), If(() => games.Count > 0, Hide(button)));
        On(button, Toggle(card));
        On(card, Toggle(card));
        Hidden(Hide(card));
    }

    /// <summary>A game of the view begins, or is solved.</summary>
    internal void ShowRuleButton()
    {
        bool isOn = Game is PuzzleGame { CanBeWon: true };
        ruleButton?.Active = isOn;
        if (!isOn) ruleCard?.Active = false;
    }

    /// <summary>For hint methods: the hand points at a button, and the thing that is used there is chosen.</summary>
    protected static void PointAt(BaseButton at, int item = -1)
    {
        if (item >= 0) Inventory.instance.chooseItem(item);
        GameManager.instance!.tipForButton(at);
    }

    /// <summary>A drawer before its content: what must be pressed before a hidden button can be. A view of several rooms says which door leads there.</summary>
    protected internal virtual BaseButton? OpenerOf(BaseButton hidden) => Hints.OpenerOf(hidden);

    /// <summary>The hand points at that. Where it is only a way, the hint lamp may go it itself, and the hand points at the button.</summary>
    protected internal virtual void PointBy(BaseButton opener, BaseButton hidden) => PointAt(opener);

    /// <summary>The player skips what the view holds: its game, else its lock. A view with neither solves itself here, with a row: <c>Run([Do(0)])</c>.</summary>
    public virtual void PassGame()
    {
        if (Game is { IsSolved: false } game) game.PassGame();
        else if (locks.Find(shut => !shut.IsSolved) is { } shut) shut.Pass();
        else price = null; // nothing is left to be skipped
    }

    /// <param name="pay">Happens when the first thing is kept that the skip brings about: whoever closes the game before keeps his hints.</param>
    internal void Skip(Action pay)
    {
        price = pay;
        ruleCard?.Active = false;
        PassGame();
    }

    void Pay()
    {
        var pay = price;
        price = null;
        pay?.Invoke();
    }

    /// <summary>A game is won or a lock is open, though the player has yet to see it.</summary>
    internal void KeepWin(Effect[] row)
    {
        Pay();
        Keep(row);
    }

    internal void KeepWin(GameBase won) => KeepWin(games.Find(hosted => hosted.Game == won).Won ?? []);
}
