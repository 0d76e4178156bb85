namespace Level.Tests;

/// <summary>Views that the walkthrough of a level doesn't look at.</summary>
public class BirskTests
{
    [Test]
    public void The_framed_close_up_of_31_opens_over_the_large_one_that_it_belongs_to()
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

    [Test]
    public void A_press_on_the_receiver_of_01_hangs_up()
    {
        using var player = new LevelPlayer("Birsk_01");
        player.GoTo("01_1_0");
        var phone = RoomManager.instance.CurrentRoomPart!;
        phone.Panel.Find("openBtn0")!.Visible = false; // the player has brought the receiver
        foreach (var (button, digit) in new[] { ("holes5", 5), ("receiver", -1) })
        {
            player.Press((BaseButton)phone.Panel.Find(button)!);
            Assert.That(phone.Locks[0].Now[0], Is.EqualTo(digit));
        }
    }

    [Test]
    public void The_slide_of_13_lets_the_water_show_the_open_ends_for_a_moment()
    {
        using var player = new LevelPlayer("Birsk_13");
        Inventory.instance.pickUpItem(5, default); // the wheel of the sluice
        player.Settle();
        player.GoTo("13_2_0");
        player.Choose(5);
        player.Press((BaseButton)RoomManager.instance.CurrentRoomPart!.Panel.Find("OpenBtn0")!);
        player.GoTo("13_2_0_0");
        var board = RoomManager.instance.CurrentRoomPart!.Panel;
        bool Glows() => Enumerable.Range(0, 24).Any(stone => board.Find($"leaks{stone}_0")!.Visible);

        bool hasGlowed = false;
        player.Passed = _ => hasGlowed |= Glows();
        player.Press((BaseButton)board.Find("slide")!);
        player.Settle();
        Assert.That(hasGlowed);
        Assert.That(Glows(), Is.False);
    }

    [Test]
    public void The_sister_of_50_deals_no_more_cards_at_a_table_that_was_won()
    {
        using var player = new LevelPlayer("Birsk_50");
        player.GoTo("50_5");
        var table = RoomManager.instance.CurrentRoomPart!;
        foreach (var (item, place) in new[] { (4, "openBtn1"), (2, "openBtn0") }) // the cards and the ring
        {
            Inventory.instance.pickUpItem(item, default);
            player.Settle();
            player.Choose(item);
            player.Press((BaseButton)table.Panel.Find(place)!);
        }
        table.PassGame();
        player.Settle();
        player.Enter();
        player.GoTo("50_5");
        Assert.That(RoomManager.instance.CurrentRoomPart!.Panel.Find("hand0")!.Visible, Is.False);
    }
}
