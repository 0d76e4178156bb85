namespace Level.Tests;

/// <summary>Cases that depend on what chance deals.</summary>
public class AmbrelTests
{
    [Test]
    public void A_skip_of_the_birds_of_23_shows_no_detours()
    {
        const int Longest = 50, Deals = 12;
        for (int seed = 1; seed <= Deals; seed++)
        {
            using var player = new LevelPlayer("Ambrel_23", seed: seed);
            Assert.That(RoomManager.instance.GetRoomPartById("23_4_0")!.Puzzles.Single().Way.Count(), Is.LessThan(Longest));
        }
    }
}
