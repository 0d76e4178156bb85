namespace Level.Tests;

/// <summary>Cases that depend on what chance deals, and moves that the walkthrough of a level doesn't try.</summary>
public class AmbrelTests
{
    [Test]
    public void A_skip_of_the_birds_of_23_shows_no_detours()
    {
        const int Longest = 50, Deals = 12;
        for (int seed = 1; seed <= Deals; seed++)
        {
            using var player = new LevelPlayer("Ambrel_23", seed: seed);
            Assert.That(RoomManager.instance.GetRoomPartById("23_4_0")!.Puzzles.Single().SolvingGestures.Count(), Is.LessThan(Longest));
        }
    }

    [Test]
    public void Passengers_of_11_who_cannot_change_places_are_shown_who_sits_between_them()
    {
        using var player = new LevelPlayer("Ambrel_11");
        player.GoTo("11_7");
        var bus = RoomManager.instance.CurrentRoomPart!;
        bus.Panel.Find("openBtn0")!.Visible = false; // the player has brought the other two
        bus.Game!.Ready(0);
        var cross = (Anim)bus.Panel.Find("between1")!;
        foreach (string passenger in (string[])["itemArr0", "itemArr1"]) player.Press((BaseButton)bus.Panel.Find(passenger)!, until: () => cross.IsPlaying);
        Assert.That(cross.IsPlaying);
    }
}
