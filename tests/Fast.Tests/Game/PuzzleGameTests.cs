using System.Numerics;

namespace Latchlight.Tests;

public class PuzzleGameTests : GameTests
{
    static int wins;
    static Func<RoomPart, Gears> make = null!;

    sealed class Test_01 : RoomPart
    {
        Gears game; Gears? next; ClickButton rule, card;

        protected override void Init()
        {
            game = make(this);
            RuleCard(rule, card);
            Step(0, Ready(game));
            Host(1, game, [Call(() => wins++), .. game.HasNext ? [Ready(next = new(this))] : (Effect[])[]]);
            if (next != null) Host(2, next);
        }
    }

    /// <summary>Two gears of four teeth, each turned by one tooth at a time.</summary>
    sealed class Gears(RoomPart part, Rules<Numbers, int>? rules = null) : PuzzleGame<Numbers, int>(part, rules ?? new Counters([0, 0], [1, 2], 4))
    {
        ClickButton[] gears; ClickButton tips;

        public double TurnSeconds { get; init; } = .3;
        public double PaceSeconds { init => Pace = value; }
        public bool IsDealt { get; init; }
        public bool IsWatched { get; init; }

        /// <summary>After each win, the player goes on with the same board.</summary>
        public bool HasRounds { get; init; }

        /// <summary>After the win, another game with the same gears begins.</summary>
        public bool HasNext { get; init; }

        public bool IsAnswered { init => HasOpponent = value; }

        /// <summary>The player can see the opponent's answer long before it ends.</summary>
        public bool IsSeenAtOnce { get; init; }

        /// <summary>A gear that has been turned to its end falls off.</summary>
        public bool IsBrittle { get; init; }

        public int Refusals { get; private set; }

        /// <summary>Turning the first gear is wrong: the board starts over.</summary>
        public bool HasTrap { get; init; }

        /// <summary>If both gears are stuck, they start anew.</summary>
        public bool IsLoose { init => StartsAnew = value; }

        protected override void Init()
        {
            (TipsButton, GameInfoName) = (tips, "Test_01_GameInfo0");
            if (IsDealt) Deal();
            LetTurn(gears, Act);
        }

        protected override Gesture GestureOf(int gear) => gears[gear];
        protected override bool IsRun(int move) => IsWatched;
        protected override bool HasMore => HasRounds;
        protected override bool HasLeft(int gear) => IsBrittle && Now[gear] == 3;

        protected override void Refuse(int gear)
        {
            Refusals++;
            base.Refuse(gear);
        }

        protected override void Show(Numbers before, int move, Numbers after, Action end)
        {
            if (IsSeenAtOnce) ShowsAnswer();
            gears[Counters.Read(move).Part].TurnBy(90 * Counters.Read(move).Way, TurnSeconds).Then(() =>
            {
                if (HasTrap && move == 0) ResetAll(true);
                end();
            });
        }

        protected override void Draw(Numbers state)
        {
            foreach (var (i, gear) in gears.Index())
            {
                gear.StopTweens(); // as in the ready-made kinds of games
                gear.Rotation = state[i] * 90;
            }
        }
    }

    /// <summary>Gears that don't turn back. A player who turns one too far has lost.</summary>
    sealed class Ratchets : Rules<Numbers, int>
    {
        public Numbers Goal { get; set; } = new(1, 2);

        public override Numbers Start { get; } = new(0, 0);
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, 2).Where(gear => state[gear] < 3);
        public override Numbers Apply(Numbers state, int gear) =>
            Solved(state) ? throw new ArgumentException("the game is over") : state.With((gear, state[gear] + 1));
        public override bool Solved(Numbers state) => state.Equals(Goal);
    }

    /// <summary>A search for the solution takes until the picture has gone on.</summary>
    sealed class Deep() : Turntables([0, 1], [1, 0], [[0, 1]])
    {
        public readonly ManualResetEventSlim GoesOn = new();
        public bool IsHeldUp;

        public override bool Solved(Numbers state)
        {
            IsHeldUp |= !GoesOn.Wait(TimeSpan.FromSeconds(10));
            return base.Solved(state);
        }
    }

    static Gears Puzzle => (Gears)Top.Game!;
    string Look => string.Join(' ', new[] { "gears0", "gears1" }.Select(name => (int)MathF.Round(Find<SceneObject>(name).Rotation) % 360))
        + new[] { "resetBtn", "tips", "rule" }.Count(name => Find<SceneObject>(name).Visible) switch { 0 => "", 3 => " with buttons", _ => " with some buttons" };

    [SetUp]
    public void Play()
    {
        make = part => new(part);
        Open([("01", "<g id='gears0' x='50' y='350' hit='-49 -49 99 99'/><g id='gears1' x='250' y='350' hit='-49 -49 99 99'/><g id='resetBtn' hit='400 300 99 99'/><g id='tips' hit='600 300 99 99'/><g id='rule' hit='800 300 99 99'/><g id='card' hit='0 0 1280 720'/>"),
            ("GameInfo0", ""), ("items", "")]);
        wins = 0;
    }

    void Enter(Func<RoomPart, Gears> make)
    {
        PuzzleGameTests.make = make;
        Enter();
    }

    [Test]
    public void A_game_that_still_lacks_something_says_so_at_each_piece()
    {
        Tap("gears0");
        Assert.That((Look, ShowTextInfo.instance.Said), Is.EqualTo(("0 0", "ShowTextInfo/TooEarly")));
    }

    [Test]
    public void The_right_button_and_the_wheel_turn_back_what_a_press_has_turned()
    {
        Puzzle.Ready(1);
        foreach (var back in (Action[])[Finger.TurnBack, () => Finger.Turn(-1)])
        {
            Tap("gears1");
            Assert.That(Look, Is.EqualTo("0 90 with buttons"));
            back();
            Settle();
            Assert.That(Look, Is.EqualTo("0 0 with buttons"));
        }
    }

    [TestCase(30, 0, 20, "90")]
    [TestCase(30, 0, -20, "-90")]
    [TestCase(-30, 0, 20, "-90")]
    [TestCase(0, 20, 0, "90")] // held in its middle
    [TestCase(0, -20, 0, "-90")]
    public void A_short_pull_turns_a_gear_the_way_it_is_pulled(float beside, float across, float down, string turned)
    {
        Puzzle.Ready(1);
        var gear = Find<BaseButton>("gears1");
        var place = gear.Middle + new Vector2(beside, 0);
        Make(new(gear, [place + new Vector2(across, down)]) { At = place });
        Assert.That(Look, Is.EqualTo($"0 {turned} with buttons"));
    }

    [TestCase(.3)]
    [TestCase(6)] // the second turn doesn't count as background, though it began with the same pull
    public void A_long_pull_turns_a_gear_on_and_on(double turnSeconds)
    {
        Enter(part => new(part) { TurnSeconds = turnSeconds });
        Puzzle.Ready(1);
        var gear = Find<BaseButton>("gears1");
        Vector2 At(float angle) => gear.Middle + new Vector2(0, -30).Turned(angle);
        Make(new(gear, [At(60), At(120), At(180)]) { At = At(0) });
        Assert.That(Look, Is.EqualTo("0 180 with buttons"));
    }

    [TestCase(false, "180 90 with buttons")]
    [TestCase(true, "90 90 with buttons")]
    public void Presses_during_a_move_follow_it_but_a_double_click_starts_a_run_only_once(bool isRun, string look)
    {
        Enter(part => new(part) { IsWatched = isRun });
        Puzzle.Ready(1);
        foreach (int gear in (int[])[0, 0, 1]) Puzzle.Act(gear);
        Settle();
        Assert.That(Look, Is.EqualTo(look));
    }

    [Test]
    public void A_press_before_an_opponent_has_answered_means_nothing_except_at_the_last_moment()
    {
        Enter(part => new(part) { IsAnswered = true, TurnSeconds = 1 });
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears0", "gears0", "gears1"]) Press(gear);
        Settle();
        Assert.That(Look, Is.EqualTo("90 0 with buttons"));
        Press("gears0");
        Wait(.8);
        Press("gears1");
        Settle();
        Assert.That(Look, Is.EqualTo("180 90 with buttons"));
        foreach (string button in (string[])["gears0", "resetBtn"]) Press(button);
        Settle();
        Assert.That(Look, Is.EqualTo("0 0 with buttons"), "a restart needs no answer");
        foreach (string button in (string[])["gears0", "tips"]) Press(button);
        Settle();
        Assert.That(Game.Windows, Has.Count.EqualTo(1), "the card needs no answer");
    }

    [TestCase(.1, "90 0 with buttons")]
    [TestCase(.4, "90 90 with buttons")]
    public void A_press_counts_once_the_player_can_have_seen_the_answer(double seconds, string look)
    {
        Enter(part => new(part) { IsAnswered = true, IsSeenAtOnce = true, TurnSeconds = 1 });
        Puzzle.Ready(1);
        Press("gears0");
        Wait(seconds);
        Press("gears1");
        Settle();
        Assert.That(Look, Is.EqualTo(look));
    }

    [TestCase(false, 2)]
    [TestCase(true, 0)] // a press on a gear that is gone means nothing
    public void A_press_that_has_become_impossible_holds_up_no_other(bool isBrittle, int refusals)
    {
        Enter(part => new(part, new Ratchets()) { IsBrittle = isBrittle });
        Puzzle.Ready(1);
        foreach (int gear in (int[])[0, 0, 0, 0, 0, 1]) Puzzle.Act(gear);
        Settle();
        Assert.That((Look, Puzzle.Refusals), Is.EqualTo(("270 90 with buttons", refusals)));
    }

    [TestCase(false, "90 270 with buttons")]
    [TestCase(true, "0 90 with buttons")]
    public void One_press_too_many_is_not_made_in_the_next_round(bool isAnotherGame, string look)
    {
        Enter(part => new(part) { HasRounds = !isAnotherGame, HasNext = isAnotherGame });
        Puzzle.Ready(1);
        foreach (int gear in (int[])[0, 1, 1, 0]) Puzzle.Act(gear);
        Press("gears0");
        Settle();
        Tap("gears1");
        Assert.That((Look, wins), Is.EqualTo((look, 1)));
    }

    [Test]
    public void A_press_during_a_wrong_move_does_not_begin_the_next_try()
    {
        Enter(part => new(part) { HasTrap = true });
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears0", "gears1"]) Press(gear);
        Settle();
        Assert.That(Look, Is.EqualTo("0 0 with buttons"));
        Tap("gears1");
        Assert.That(Look, Is.EqualTo("0 90 with buttons"));
    }

    [TestCase(false, "gears0 resetBtn gears1", "0 90 with buttons")]
    [TestCase(true, "gears0 resetBtn gears1 resetBtn", "0 0 with buttons")] // the second restart undoes what the player did since the first
    public void A_press_after_a_quick_restart_comes_after_it(bool isRun, string presses, string look)
    {
        Enter(part => new(part) { IsWatched = isRun });
        Puzzle.Ready(1);
        foreach (string button in presses.Split(' ')) Press(button);
        Settle();
        Assert.That(Look, Is.EqualTo(look));
    }

    [Test]
    public void A_tap_that_still_waits_comes_before_a_double_click_on_restart()
    {
        Puzzle.Ready(1);
        foreach (string button in (string[])["gears0", "resetBtn", "resetBtn"]) Press(button);
        Puzzle.Act(1); // tapped before, but its gear was free only now
        Settle();
        Assert.That(Look, Is.EqualTo("0 0 with buttons"));
    }

    [Test]
    public void A_game_is_won_once_by_its_own_moves()
    {
        Tap("gears0");
        Assert.That(Look, Is.EqualTo("0 0"), "it has not begun");
        Puzzle.Ready(1);
        Tap("gears1");
        Assert.That(Look, Is.EqualTo("0 90 with buttons"));
        Tap("resetBtn");
        Assert.That(Look, Is.EqualTo("0 0 with buttons"));
        Tap("tips");
        Assert.That(Game.Windows, Has.Count.EqualTo(1));
        Back();

        foreach (var gesture in Puzzle.SolvingGestures) Make(gesture);
        Puzzle.Ready(1);
        Tap("gears0");
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_player_who_closes_the_game_during_the_winning_move_finds_it_won()
    {
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears0", "gears1"]) Tap(gear);
        Press("gears1");
        Assert.That((Look, wins), Is.Not.EqualTo(("90 180", 1)), "the gear still turns");
        Enter();
        Assert.That((Look, Puzzle.IsSolved), Is.EqualTo(("90 180", true)));
    }

    [Test]
    public void A_board_that_was_right_too_early_is_won_when_its_clue_comes()
    {
        const string Rule = "Test_01_GameInfo0";
        Enter(part => new(part) { WaitsFor = Rule });
        Puzzle.Ready(1);
        foreach (var gesture in Puzzle.SolvingGestures) Make(gesture);
        Assert.That((Look, wins), Is.EqualTo(("90 180 with some buttons", 0)), "the clue must still be found");
        Top.AddGameInfo(Rule);
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_board_with_a_missing_piece_can_be_moved_but_won_only_once_the_piece_is_there()
    {
        Enter(part => new(part) { MovesBeforeReady = true });
        foreach (var gesture in Puzzle.SolvingGestures) Make(gesture);
        Assert.That((Look, wins), Is.EqualTo(("90 180 with some buttons", 0)), "only a restart is possible");
        Puzzle.Ready(1);
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void The_missing_piece_may_come_while_another_still_moves()
    {
        Enter(part => new(part) { MovesBeforeReady = true });
        Press("gears0");
        Puzzle.Ready(1);
        Settle();
        foreach (var gesture in Puzzle.SolvingGestures) Make(gesture);
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_skip_that_was_paid_for_is_never_lost([Values("before it begins", "in a move", "with the last move", "twice")] string when, [Values] bool isOneWay)
    {
        if (isOneWay) Enter(part => new(part, new Ratchets()));
        if (when != "before it begins") Puzzle.Ready(1);
        if (when == "in a move") Press("gears0");
        if (when == "with the last move")
        {
            foreach (string gear in (string[])["gears0", "gears1"]) Tap(gear);
            Press("gears1");
        }
        Puzzle.PassGame();
        if (when == "twice") Puzzle.PassGame();
        Press("gears0");
        Settle();
        Assert.That((Look, wins, Game.allCanClick), Is.EqualTo(("90 180", 1, true)));
    }

    [Test]
    public void A_skip_goes_on_at_once_from_where_the_player_stands()
    {
        Puzzle.Ready(1);
        Tap("gears1");
        Puzzle.PassGame();
        Wait(.1);
        Assert.That(Look, Does.Match("^[1-9][0-9]? 90 "), "the first gear turns already");
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_skip_shows_slow_moves_to_their_end()
    {
        Enter(part => new(part) { TurnSeconds = 4 });
        Puzzle.PassGame();
        for (int i = 0; i < 10; i++) Wait(1);
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_slow_skip_is_sped_up()
    {
        Enter(part => new(part) { PaceSeconds = 10 });
        Puzzle.Ready(1);
        Puzzle.PassGame();
        for (int i = 0; i < 16; i++) Wait(1);
        Assert.That(wins, Is.EqualTo(1), "four pauses of ten seconds");
        double now = Clock.Now;
        Wait(1);
        Assert.That(Clock.Now - now, Is.EqualTo(1).Within(.01), "time runs as before");
    }

    [Test]
    public void The_picture_goes_on_while_a_skip_searches_for_the_solution()
    {
        var deep = new Deep();
        Enter(part => new(part, deep));
        Screen.instance.IsPainted = _ => true; // as in a window
        Puzzle.PassGame();
        Wait(1);
        Assert.That(Puzzle.IsSearching);
        deep.GoesOn.Set();
        SpinWait.SpinUntil(() =>
        {
            Wait(Clock.Frame);
            return wins > 0;
        }, TimeSpan.FromSeconds(10));
        Assert.That((deep.IsHeldUp, Puzzle.IsSearching, Look, wins), Is.EqualTo((false, false, "90 0", 1)));
    }

    [Test]
    public void If_no_move_leads_to_the_goal_a_skip_runs_the_players_moves_backwards()
    {
        Enter(part => new(part, new Ratchets()));
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears0", "gears0", "gears0"]) Tap(gear);
        Puzzle.PassGame();
        Wait(.1);
        Assert.That(Look, Does.Match("^2[0-6][0-9] 0 "));
        Wait(.5);
        Assert.That(Look, Does.StartWith("90 "), "from there, a way is known");
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_skip_first_takes_wrong_moves_back()
    {
        Enter(part => new(part, new Ratchets()));
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears0", "gears0", "gears1"]) Tap(gear);
        Puzzle.PassGame();
        Wait(.6);
        Assert.That(Look, Does.StartWith("90 "), "so far it was right");
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 1)));
    }

    [Test]
    public void A_skip_of_the_next_round_goes_back_into_the_last_one_and_never_jumps_to_the_start([Values] bool wasSkipped)
    {
        var rules = new Ratchets { Goal = new(0, 2) };
        Enter(part => new(part, rules) { HasRounds = true });
        Puzzle.Ready(1);
        Tap("gears1");
        if (wasSkipped) Puzzle.PassGame();
        else Press("gears1");
        Settle();
        rules.Goal = new(1, 0); // no move leads there from this board
        Puzzle.PassGame();
        Wait(.35);
        Assert.That(Look, Does.Match("^0 [1-8][0-9] "), "the second gear still turns back");
    }

    [Test]
    public void If_no_move_is_left_the_board_restarts()
    {
        Enter(part => new(part, new Ratchets()) { IsLoose = true });
        Puzzle.Ready(1);
        foreach (string gear in (string[])["gears1", "gears1", "gears1", "gears0", "gears0"]) Tap(gear);
        foreach (int gear in (int[])[0, 0]) Puzzle.Act(gear);
        Wait(1);
        Assert.That(Look, Does.StartWith("270 270"), "there is time to see it");
        Wait(5);
        Assert.That(Look, Does.StartWith("0 0"));
    }

    [Test]
    public void The_restart_button_swings_only_once_no_move_is_left()
    {
        Enter(part => new(part, new Ratchets()));
        Puzzle.Ready(1);
        var restart = Find<SceneObject>("resetBtn");
        foreach (var (gear, swings) in new[] { ("gears0", false), ("gears0", false), ("gears0", false), ("gears1", false), ("gears1", false), ("gears1", true) })
        {
            Press(gear);
            Wait(.5);
            Assert.That(restart.Rotation != 0, Is.EqualTo(swings));
        }
    }

    [Test]
    public void Chance_deals_many_starts_and_hardly_ever_one_that_needs_a_single_move()
    {
        const int Deals = 200;
        Enter(part => new(part) { IsDealt = true });
        Puzzle.Ready(1);
        var ways = new Dictionary<Numbers, int>();
        int easy = 0;
        for (int i = 0; i < Deals; i++)
        {
            Puzzle.ResetAll(true);
            ways[Puzzle.Now] = Puzzle.SolvingGestures.Count();
            if (ways[Puzzle.Now] == 1) easy++;
        }
        Assert.That(ways, Has.Count.GreaterThan(4 * 4 / 2).And.No.ContainValue(0));
        Assert.That(easy, Is.LessThan(Deals / 20));
        foreach (var gesture in Puzzle.SolvingGestures) Make(gesture);
        Assert.That(wins, Is.EqualTo(1));
    }

    [Test]
    public void A_restored_board_is_solved_and_cannot_be_won_again()
    {
        Puzzle.Ready(0);
        Puzzle.EndState();
        foreach (string gear in (string[])["gears0", "gears1"]) Tap(gear);
        Puzzle.PassGame();
        Settle();
        Assert.That((Look, wins), Is.EqualTo(("90 180", 0)));
    }
}

public class PlainGameTests : GameTests
{
    static int wins;
    static bool staysOut;

    sealed class Test_01 : RoomPart
    {
        Fishing game;

        protected override void Init() => Host(game = new(this), Call(() => wins++));
    }

    /// <summary>The only fish is on the hook. It comes up for a second.</summary>
    sealed class Fishing(RoomPart part) : PuzzleGame(part)
    {
        ClickButton line;
        bool isOut;

        protected override bool IsMoving => isOut;
        protected override double SolveSeconds => 1;

        protected override void Init() => line.onDown += () =>
        {
            isOut = true;
            After(1, () =>
            {
                isOut = staysOut;
                Finish();
            });
        };

        protected override async Task Solve(Routine routine) => await routine.Seconds(1);
        protected override void DrawSolved() { }
        public override void ResetAll(bool isInstant) { }
    }

    [Test]
    public void A_skip_during_the_winning_move_leaves_the_player_free_to_go_on([Values] bool staysOut)
    {
        Open([("01", "<g id='line' hit='0 200 99 99'/>"), ("items", "")]);
        (wins, PlainGameTests.staysOut) = (0, staysOut);
        Press("line");
        Top.PassGame();
        Settle();
        Assert.That((wins, Game.allCanClick), Is.EqualTo((1, true)));
    }
}
