namespace Level.Tests;

/// <summary>What the walkthrough of a level does not try.</summary>
[NonParallelizable] // two games must not play one level at the same time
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
            var rooms = RoomManager.Instance();
            if (rooms.CurrentRoomPart!.IsRoom) player.Press(rooms.CurrentRoomPart.gotoButtons[3]);
            player.Press(rooms.CurrentRoomPart!.gotoButtons[0]);
            player.Press(rooms.CurrentRoomPart!.Target("OpenBtn1")!);
        };
        player.Play(manner);
        const int SunMask = 7, MoonMask = 9;
        Assert.That(seen.LastIndexOf(MoonMask), Is.LessThan(seen.LastIndexOf(SunMask)), string.Join(' ', seen));
    }
}
