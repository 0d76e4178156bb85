namespace Level.Tests;

/// <summary>Moves that the walkthrough of a level doesn't try.</summary>
public class ElmaqTests
{
    [Test]
    public void The_magic_lantern_of_02_may_shine_as_the_moon_first([Values(Manner.Straight, Manner.Reenters, Manner.Backs)] Manner manner)
    {
        const int BulbIsIn = 5;
        var seen = new List<int>();
        using var player = new LevelPlayer("Elmaq_02");
        player.StepDone = step =>
        {
            seen.Add(step.stepIndex);
            if (step.stepIndex != BulbIsIn) return;
            var rooms = RoomManager.instance;
            if (rooms.CurrentRoomPart!.IsRoom) player.Press(rooms.CurrentRoomPart.gotoButtons[3]);
            player.Press(rooms.CurrentRoomPart!.gotoButtons[0]);
            player.Press(rooms.CurrentRoomPart!.Hints.Target("OpenBtn1")!);
        };
        player.Play(manner);
        const int SunMask = 7, MoonMask = 9;
        bool isDarkAgain = manner == Manner.Reenters;       // then the hints begin with the sun again
        Assert.That(seen.LastIndexOf(MoonMask) < seen.LastIndexOf(SunMask), Is.Not.EqualTo(isDarkAgain), string.Join(' ', seen));
    }

    [Test]
    public void A_press_while_the_pawns_of_02_show_their_moves_is_no_move()
    {
        using var player = new LevelPlayer("Elmaq_02");
        bool isPressed = false;
        player.Passed = run =>
        {
            if (isPressed || RoomManager.instance.CurrentRoomPart is not { id: "02_1", Game: PuzzleGame { CanBeWon: true } } part) return;
            isPressed = true;
            run.Finger.Tap(((BaseButton)part.Hints.Target("baseButtons4")!).Middle);
        };
        bool? isFresh = null;
        player.StepDone = _ =>
        {
            if (isPressed) isFresh ??= RoomManager.instance.CurrentRoomPart!.Game is PuzzleGame<Numbers, int> game && game.Now.Equals(game.Start);
        };
        player.Play(Manner.Straight);
        Assert.That(isFresh, Is.True);
    }

    [Test]
    public void The_pots_of_04_change_places_whichever_is_picked_up_first()
    {
        const int PotsAreIn = 0;
        using var player = new LevelPlayer("Elmaq_04");
        var seen = new List<string>();
        player.StepDone = step =>
        {
            var part = RoomManager.instance.CurrentRoomPart!;
            if (part.id != "04_2" || step.stepIndex == PotsAreIn || part.Game is not PuzzleGame { IsSolved: false }) return;
            BaseButton one = part.Hints.Target("baseButtons5")!, other = part.Hints.Target("baseButtons2")!;
            var (from, to) = (one.Position, other.Position);
            player.Press(one);
            player.Press(other);
            seen.Add($"{one.Position == to} {other.Position == from}");
        };
        player.Play(Manner.Straight);
        Assert.That(seen, Is.EqualTo(["True True"]));
    }

    [Test]
    public void An_insect_of_04_still_crawls_to_where_a_quick_finger_went()
    {
        const int EndOfVine = 17, TopOfLastStem = 16;
        using var player = new LevelPlayer("Elmaq_04");
        bool? isThere = null;
        player.StepDone = step =>
        {
            var part = RoomManager.instance.CurrentRoomPart!;
            if (part.id != "04_5_0" || isThere != null) return;
            var run = GameRun.instance;
            var dragonfly = part.Hints.Target("baseButtons3")!;
            BaseButton end = part.Hints.Target($"pointBtns{EndOfVine}")!, top = part.Hints.Target($"pointBtns{TopOfLastStem}")!;
            run.Finger.Press(dragonfly.Middle);
            foreach (var place in new[] { end.Middle, top.Middle })
            {
                run.Advance(Clock.Frame);
                run.Finger.Move(place);
            }
            run.Advance(Clock.Frame);
            run.Finger.Release(top.Middle);
            player.Settle();
            isThere = (dragonfly.OnScreen - top.OnScreen).Length() < 1;
        };
        player.Play(Manner.Straight);
        Assert.That(isThere, Is.True);
    }

    [Test]
    public void A_player_who_moves_the_pipes_of_26_back_after_a_skip_can_skip_again()
    {
        const int PlateIsIn = 1;
        using var player = new LevelPlayer("Elmaq_26");
        int done = 0;
        player.StepDone = step =>
        {
            if (step.stepIndex != PlateIsIn) return;
            var view = RoomManager.instance.CurrentRoomPart!;
            var pipes = (PuzzleGame<Numbers, (int Piece, int Site)>)view.Game!;
            var now = pipes.Now;
            Skip();
            var back = new Stack<(int Piece, int Site)>();
            foreach (var move in pipes.Solution!)
            {
                back.Push((move.Piece, now[move.Piece]));
                now = pipes.Rules.Apply(now, move);
            }
            player.GoTo(view.id);
            foreach (var move in back)
            {
                pipes.Act(move);
                player.Settle();
            }
            Skip();
            done = view.WalkthroughSteps.Count(step => step.HasFinish);

            void Skip()
            {
                view.PassGame();
                player.Settle();
            }
        };
        player.Play(Manner.Skips);
        Assert.That(done, Is.EqualTo(3));
    }
}
