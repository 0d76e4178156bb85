using System.Diagnostics;
using System.Numerics;

namespace Monkey;

/// <summary>A game without a window. It carries out deeds and watches for faults meanwhile.</summary>
sealed partial class Play : IDisposable
{
    public const string Menus = "menus";

    const double Picture = 1 / 60.0, LongestShut = 10, LongestMoment = .5, LongestDrawing = 10;
    const int Reached = 53, ManyHints = 200;

    static readonly string[] languages = ["English", "Chinese", "German", "Russian", "French", "Portuguese", "Spanish"];

    readonly string where;
    readonly int seed;
    readonly bool isSeen;
    readonly Preferences saves = new();
    readonly LevelPlayer? player;
    readonly List<string> said = [];
    readonly Stopwatch watch = new();
    readonly Art.Frame picture = new(640, 360);
    Compositor? compositor;
    Ahead? ahead;
    BaseButton? over;
    List<RoomStep> undone = []; // of the walkthrough, noted before the level forgets them
    double shut;
    int hints;
    (string Chapter, int Level) reached = (LevelList.AllRoomName[0], 0); // by winning
    RoomStep? here; // the step of the view on top
    RoomStep? paid; // a step whose game the player has paid to skip
    bool isJustWon, isTouched; // isTouched: by more than the walkthrough, since the player entered the level
    int drawn;

    /// <param name="where">A level, or the menus.</param>
    /// <param name="seed">The seed for chance in the game itself, for its language, and for what the player owns at first.</param>
    /// <param name="isSeen">True to paint the game's pictures as well, in parallel as in a window.
    /// Anything that depends on their timing isn't the same twice.</param>
    public Play(string where, int seed, bool isSeen)
    {
        (this.where, this.seed, this.isSeen) = (where, seed, isSeen);
        Log.Written += Hear;
        if (where == Menus) OpenMenus();
        else player = new LevelPlayer(where, OpenLevel) { Passed = _ => Watch(Clock.Frame) };
        Begin();
    }

    static GameRun Game => GameRun.instance;
    static GameManager? Level => GameManager.instance;

    /// <summary>True if the player has left the level through its exit.</summary>
    public bool IsWon { get; private set; }

    /// <summary>True if the player is in the level that is being played.</summary>
    public bool IsThere => where == Menus || Level?.Views is { CurrentRoomPart: not null } rooms && rooms.CurrentRoomName == where;

    /// <summary>True if no press has had any effect for some time.</summary>
    public bool IsShut => shut > 2;

    /// <summary>The game time that has passed.</summary>
    public double Seconds { get; private set; }

    public double SlowestMoment { get; private set; }
    public double SlowestDrawing { get; private set; }
    public int MostPanes { get; private set; }

    public void Dispose()
    {
        Log.Written -= Hear;
        if (player == null) Game.Dispose();
        else player.Dispose();
    }

    void Hear(LogLevel level, string line)
    {
        if (level != LogLevel.Info) lock (said) said.Add($"{level}: {line}");
    }

    // ---- opening

    bool OpenLevel()
    {
        Start();
        return Opening.Level(where);
    }

    void OpenMenus()
    {
        _ = new GameRun(saves, seed);
        Start();
        Opening.Title();
    }

    void Start()
    {
        Game.Language = languages[seed % languages.Length];
        for (int i = seed % 100; i > 0; i--) Game.Random.Next();
        bool isNew = Game.Preferences.GetInt("Init") == 0;
        QVManager.instance.init();
        if (!isNew) return;
        if (seed % 3 > 0) QVData.instance.saveTipsNum(ManyHints);
        if (seed % 2 > 0) return;
        QVData.instance.OpenChapter(where == Menus ? 0 : LevelList.AllRoomName.ToList().IndexOf(where.Split('_')[0]));
        OneGameInfoControl.instance.SaveMax(Reached);
    }

    void Begin()
    {
        (over, shut, compositor, isTouched) = (null, 0, null, false);
        if (!isSeen) return;
        compositor = new(Game.Screen);
        ahead = new(Game.Screen, () => { });
    }

    void Close()
    {
        compositor = null;
        if (player != null) player.Enter();
        else
        {
            Game.Dispose();
            OpenMenus();
        }
        Begin();
        if (paid is { } step && !IsSkipped(step) && IsThere)
            throw new Fault($"{step.roomId}: the player paid to skip a game, but it isn't solved after entering the level again");
        paid = null;
    }

    /// <summary>The step may have further actions after its game, such as taking something.</summary>
    static bool IsSkipped(RoomStep step) =>
        step.TipIndex > step.actions.FindIndex(action => action.type is not (TipAction.Type.Click or TipAction.Type.UseItem));

    /// <summary>Leaves as if everything in the current level had been done.</summary>
    void Exit()
    {
        if (Level is not { IsLeaving: false, Views.IsLoading: false } level) return;
        var player = QVData.instance;
        int next = LevelList.Next(player.Levels, level.curLevel);
        if (!player.isVisit && next < player.Levels.Count) reached = (OneGameInfoControl.instance.curRoom, next);
        level.NextLevel();
    }

    // ---- deeds

    /// <exception cref="Fault">The deed broke the game.</exception>
    public void Do(Deed deed)
    {
        isJustWon &= deed.What is "wait" or "anew";
        isTouched |= deed.Numbers.Length > 0 && deed.What != "wait" || deed.What is "hint";
        try
        {
            switch (deed.What)
            {
                case "tap": Press([deed.Place]); break;
                case "twice": Press([deed.Place]); Press([deed.Place]); break;
                case "flick": // within one picture
                    Game.Finger.Press(deed.Place);
                    Game.Finger.Release(deed.Place);
                    Pass();
                    break;
                case "hold": Press([deed.Place], deed.Numbers[2]); break;
                case "drag": Press([.. deed.Way]); break;
                case "wheel":
                    Game.Finger.Move(deed.Place);
                    Pass();
                    if (LevelChanger.instance.Current is { HasWindow: false }) Game.Finger.Turn(deed.Numbers[2]);
                    break;
                case "esc": LevelChanger.instance.Current?.Back(); break;
                case "wait": Wait(deed.Numbers[0]); break;
                case "close": Close(); break;               // closes the game at any moment and starts it again
                case "rest": Rest(); break;                 // closes windows and waits until nothing moves
                case "compare": Compare(); break;           // checks that everything looks the same after entering the level again
                case "anew": BeginAnew(); break;            // starts a level again that was won
                case "hint": Step([], byLamp: true); break; // does the next step that the lamp leads to
                case "pay": PayAtLast((int)deed.Numbers[0]); break; // does the next step, and pays for a skip just as it is done
                case "game": GoToGame((int)deed.Numbers[0]); break; // goes to one of the games that can be played
                case "start": StartOver(); break;           // restarts the game of the view in the middle of a move
                case "exit": Exit(); break;
                case "step": Step(deed.Numbers); break;     // does the next step of the walkthrough, perhaps with presses in between
                case "rush": Rush(new((int)deed.Numbers[0])); break; // does it while something else in its view still moves
                default: throw new ArgumentException($"There is no deed '{deed.What}'.");
            }
        }
        catch (Exception e) when (e is not Fault)
        {
            throw Fault.Of(e);
        }
        lock (said) if (said.Count > 0) throw new Fault(said[0]);
    }

    void Press(Vector2[] way, float seconds = 0)
    {
        Game.Finger.Press(way[0]);
        Pass();
        Wait(seconds);
        foreach (var place in way.Skip(1))
        {
            Game.Finger.Move(place);
            Pass();
        }
        Game.Finger.Release(way[^1]);
        Pass();
    }

    void Wait(double seconds)
    {
        for (double end = Seconds + seconds; Seconds < end;) Pass();
    }

    // ---- time

    /// <summary>One picture, as in the window: first the game answers the presses, then time goes on.</summary>
    void Pass()
    {
        Count();
        var waited = Game.Sounds.Waited;
        watch.Restart();
        Game.Advance(0);
        Hover();
        Game.Advance(Picture);
        double took = (watch.Elapsed - (Game.Sounds.Waited - waited)).TotalSeconds;
        if (Level is { Views.IsLoading: true }) took = 0; // without a window, a level is read in one go
        SlowestMoment = Math.Max(SlowestMoment, took);
        if (took > LongestMoment) throw new Fault($"one moment took {took:0.0} seconds") { IsSlow = true };
        Watch(Picture);
    }

    void Hover()
    {
        var now = Game.Finger.Over;
        if (over == now) return;
        (over as InterfaceButton)?.Hover(false);
        over = now;
        (over as InterfaceButton)?.Hover(true);
    }

    void Count()
    {
        if (!IsThere || Level is not { IsLeaving: false } level) return;
        bool isShort = level.Views.Parts.Any(part => part.Puzzles.Any(IsGuessed));
        undone = isShort ? [] : [.. UpToExit(level.CurRoomSteps).Where(IsLeft)];

        static bool IsLeft(RoomStep step) => !step.HasFinish && !TipsStepManager.IsMissed(step) && !step.actions.Skip(step.TipIndex).All(IsVisit);
    }

    /// <summary>True if the player may know the answer from another time, and so may have found a short cut to the exit.</summary>
    static bool IsGuessed(ISolvable puzzle) => puzzle is { IsSolved: true, MayBeGuessed: true, IsTold: false };

    /// <summary>True if the action is only a visit. A player who guesses what is told there, or knows it from another time, needn't go there.</summary>
    static bool IsVisit(TipAction action) => action is { type: TipAction.Type.Empty } or { type: TipAction.Type.Click, clickTarget: null };

    /// <summary>The steps up to the exit. Those after it lead only to the star. If the last step ends the level, nobody presses the exit.</summary>
    static IEnumerable<RoomStep> UpToExit(List<RoomStep> walk)
    {
        int exit = walk.FindLastIndex(step => step.actions.Exists(action => action.clickTarget == "Next0"));
        return walk.Take(exit < 0 ? walk.Count - 1 : exit);
    }

    /// <summary>Checks the game after some time has passed.</summary>
    void Watch(double seconds)
    {
        Seconds += seconds;
        if (Level is { Views.IsLoading: true }) Thread.Sleep(2); // another thread is reading or painting
        // As in the window: if the game's time ran on faster than the search, the level would seem to be shut.
        if (IsSearching) Thread.Sleep(TimeSpan.FromSeconds(seconds));
        MostPanes = Math.Max(MostPanes, Game.Screen.Panes.Count);
        if (compositor != null) Draw();
        if (Level is not { } level || !IsThere) return;
        if (level.IsLeaving || level.IsWon)
        {
            IsWon = isJustWon = true;
            paid = null;
            if (undone.Count > 1 && where != Menus)
                throw new Fault($"the player left the level with steps undone: {string.Join(", ", undone.Select(step => $"{step.stepIndex} in {step.roomId}"))}");
        }
        else
        {
            Count();
            if (QVData.instance.TipNum == hints - SkipDialog.Price) paid = here;
            // The game is done, or the level was started again.
            if (paid is { HasFinish: true } || !Preferences.instance.Keys.Any(key => key.StartsWith(where))) paid = null;
            here = TipsStepManager.instance.GetCurRoomStep();
        }
        hints = QVData.instance.TipNum;
        bool isShut = !level.allCanClick && !level.HasWindow && !level.IsLeaving && !level.Views.IsLoading && level.Answer(true) == null;
        shut = isShut && Game.Clock.NextChange > 0 ? shut + seconds : 0;
        if (shut > LongestShut) throw new Fault($"{level.Views.CurrentRoomPart?.id}: input stays shut, although nothing moves");
        Hurry();
    }

    /// <summary>True if a skip has shut the level until another thread has found the solution.</summary>
    static bool IsSearching =>
        Level is { allCanClick: false } level && level.Views.Parts.Any(part => part.Puzzles.Any(puzzle => puzzle is PuzzleGame { IsSearching: true }));

    void Draw()
    {
        if (++drawn % 3 > 0 && Level is not { Views.IsLoading: true }) return;
        watch.Restart();
        ahead!.GoOn(new Letterbox(picture.Width, picture.Height).Scale, Game.IsCalm);
        compositor!.Draw(picture);
        double took = watch.Elapsed.TotalSeconds;
        SlowestDrawing = Math.Max(SlowestDrawing, took);
        if (took > LongestDrawing) throw new Fault($"painting one picture took {took:0.0} seconds") { IsSlow = true };
    }
}
