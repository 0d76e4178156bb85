namespace Level.Tests;

/// <summary>Moves that the walkthrough of a level doesn't try.</summary>
public class DovraTests
{
    [Test]
    public void Esc_leads_out_of_01_beside_its_guide_whose_hand_waits()
    {
        using var player = new LevelPlayer("Dovra_01", isGuided: true);
        var game = GameManager.instance!;
        var hand = game.PointsAt;
        game.Back();
        Assert.That((game.HasWindow, game.PointsAt), Is.EqualTo((true, (System.Numerics.Vector2?)null)));
        game.Back();
        player.Settle();
        Assert.That(game.PointsAt, Is.Not.Null.And.EqualTo(hand));
    }

    [Test]
    public void The_small_tiger_of_41_also_wins_where_he_can_go_no_further()
    {
        const string Way = "URDL";
        const int TokenIsIn = 11;
        using var player = new LevelPlayer("Dovra_41");
        bool? isSolved = null;
        player.StepDone = step =>
        {
            var part = RoomManager.instance.CurrentRoomPart!;
            if (part.id != "41_5" || step.stepIndex != TokenIsIn || isSolved != null) return;
            foreach (char side in "ULDRDLRUULLLLLURULDRRDRULDD") player.Press(part.Hints.Target($"butMoves{Way.IndexOf(side)}")!);
            player.Settle();
            isSolved = part.Game!.IsSolved;
        };
        player.Play(Manner.Straight);
        Assert.That(isSolved, Is.True);
    }

    [Test]
    public void A_player_of_43_who_asks_for_a_hint_while_the_last_sign_flies_can_go_on()
    {
        using var player = new LevelPlayer("Dovra_43");
        var asked = new HashSet<string>();
        player.Passed = run =>
        {
            if (GameManager.instance is { Views.CurrentRoomPart: { id: "43_5" or "tool_0" } view } game
                && view.Locks.Any(code => !code.IsSolved && !code.SolvingGestures.Any()) && asked.Add(view.id)) run.Finger.Tap(game.LampPlace);
        };
        player.Play(Manner.Straight);
        Assert.That(asked, Has.Count.EqualTo(2));
    }
}
