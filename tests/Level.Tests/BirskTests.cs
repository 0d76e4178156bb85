namespace Level.Tests;

/// <summary>What the walkthrough of a level does not look at.</summary>
public class BirskTests
{
    [Test]
    public void Behind_the_framed_close_up_of_31_stands_the_large_one_that_it_belongs_to()
    {
        using var player = new LevelPlayer("Birsk_31");
        Panel[] views = [.. new[] { "31", "31_6", "31_6_0" }.Select(id => RoomManager.instance.GetRoomPartById(id)!.Panel)];
        IEnumerable<Panel> Seen() => Screen.instance.Panes.OfType<Panel>().Where(pane => pane.IsShown && views.Contains(pane));

        player.GoTo("31_6_0");
        Assert.That(Seen(), Is.EqualTo(views));
        Assert.That(Screen.instance.Panes.OfType<Shade>().First().IsShown, "and in the shade");
        player.GoTo("31_6");
        Assert.That(Seen(), Is.EqualTo(views.SkipLast(1)));
        player.GoTo("31");
        Assert.That(Seen(), Is.EqualTo(views.Take(1)));
    }
}
