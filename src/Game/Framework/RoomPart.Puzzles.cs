namespace Latchlight;

// The mini-games of a view, and how the player skips a game or a lock.
public abstract partial class RoomPart
{
    internal readonly List<GameBase> games = [];
    ClickButton? ruleButton, ruleCard;

    /// <summary>The view's mini-game. If there are several, the one that can be played now. A toy only counts once the others are won.</summary>
    internal GameBase? Game => games
        .OrderBy(game => game.IsToy || game.IsSolved)
        .ThenByDescending(game => game is PuzzleGame { CanBeWon: true })
        .ThenBy(game => game.IsSolved)
        .FirstOrDefault();

    /// <summary>All puzzles of the view: its locks, then its games, each in the order of the class.</summary>
    internal IEnumerable<ISolvable> Puzzles => [.. locks, .. games];

    /// <summary>A mini-game, and what happens when it is won. It can be played from the first look, or once a row says <c>Ready(game)</c>.</summary>
    protected void Host(GameBase game, params Effect[] row)
    {
        ISolvable puzzle = game;
        puzzle.Row = row;
        games.Add(game);
        game.SetUp();
        game.Win = () =>
        {
            if (game.HasWinSound) AudioManager.instance.PlayGameWin();
            Runner.RunWin(puzzle.Row);
        };
    }

    /// <summary>A mini-game whose win does step k of the view.</summary>
    protected void Host(int k, GameBase game, params Effect[] row)
    {
        Host(game, Do(k));
        Step(k, row);
    }

    /// <summary>Blocks input while the player looks at a solved puzzle. An item that its row frees can already be pressed, and is taken afterwards.</summary>
    /// <returns>Lets input go on. Call this just before the row runs.</returns>
    internal Action HoldSolved(ISolvable puzzle)
    {
        var gate = Hold();
        var brought = WithSteps(puzzle.Row).SelectMany(effect => effect.Shows.OfType<BaseButton>().Concat(effect.Enables));
        List<BaseButton> items = [.. brought.Where(button => button.IsItem)];
        items.ForEach(item => item.WillCome = true);
        return () =>
        {
            gate.Dispose();
            items.ForEach(item => item.WillCome = false);
        };
    }

    /// <summary>Starts the games that no row makes ready.</summary>
    void BeginGames()
    {
        bool hadBegun = IsPlayable;
        foreach (var game in games) if (!AllEffects.Any(effect => effect is Effects.Ready ready && ready.Game == game)) game.Ready(0);
        if (!hadBegun || Game is { Asks: not Asks.Once }) Invite();
    }

    /// <summary>Called when a clue arrives. Opens or wins whatever was set right and waited for it.</summary>
    void JudgeAll()
    {
        locks.ForEach(shut => shut.Judge());
        games.ForEach(game => game.Judge());
    }

    /// <summary>Asks the player to solve the game, as soon as they can.</summary>
    internal void Invite()
    {
        if (IsPlayable && Game is { Asks: not Asks.Never }) Clock.instance.When(this, () => GameManager.instance?.allCanClick == true, () =>
        {
            if (IsPlayable && Game is PuzzleGame { IsInSight: true } && RoomManager.instance.CurrentRoomPart == this) ShowTextInfo.instance.showPlayGame();
        });
    }

    internal bool IsPlayable => Game is PuzzleGame { CanBeWon: true, IsToy: false };

    /// <summary>A button that shows a card with the rule of the game, while the game can be played.
    /// The card goes away when the player presses it, leaves the view or skips the game.</summary>
    protected void RuleCard(ClickButton button, ClickButton card)
    {
        (ruleButton, ruleCard) = (button, card);
        Unsaved(button);
        Start(Hide(card), If(() => games.Count > 0, Hide(button)));
        On(button, Toggle(card));
        On(card, Toggle(card));
        Hidden(Hide(card));
    }

    /// <summary>Called when a game of the view begins or is solved.</summary>
    internal void ShowRuleButton()
    {
        bool isOn = Game is PuzzleGame { CanBeWon: true };
        ruleButton?.Visible = isOn;
        if (!isOn) ruleCard?.Visible = false;
    }

    /// <summary>For hint methods: points the hand at a button and selects the item that is used there.</summary>
    protected static void PointAt(BaseButton at, int item = -1)
    {
        if (item >= 0) Inventory.instance.chooseItem(item);
        GameManager.instance!.tipForButton(at);
    }

    /// <summary>The button that reveals a hidden one, such as a drawer in front of its contents. Views override it if their rows don't tell.</summary>
    protected internal virtual BaseButton? OpenerOf(BaseButton hidden) => Hints.OpenerOf(hidden);

    /// <summary>Points the hand at the button that reveals a hidden one. Views override it if the lamp should press it and point at the hidden one.</summary>
    protected internal virtual void PointBy(BaseButton opener, BaseButton hidden) => PointAt(opener);

    /// <summary>True once the player has skipped something here.</summary>
    protected internal bool HasSkipped { get; private set; }

    /// <summary>Skips the view's game, or its lock if there is no game. A view with neither says here how it solves itself: <c>Run([Do(0)])</c>.</summary>
    public virtual void PassGame()
    {
        HasSkipped = true;
        if (Game is { IsSolved: false } game) game.PassGame();
        else if (locks.Find(shut => !shut.IsSolved) is { } shut) shut.Pass();
        else Runner.AtNextResult = null; // there is nothing left to skip
    }

    /// <param name="pay">Called when it is saved that the puzzle is solved. Players who close the game before that keep their hints.</param>
    internal void Skip(Action pay)
    {
        Runner.AtNextResult = pay;
        ruleCard?.Visible = false;
        PassGame();
    }
}
