using static Latchlight.ToolItem;

namespace Latchlight.Tests;

public class BarTests : GameTests
{
    const int Map = 0, Coins = 1, Matches = 2, Key = 3, Letter = 7;
    const int CoinRow = 3, MatchRow = 4, KeyRow = 5, LetterRow = 9;

    sealed class Test_01 : RoomPart
    {
        // A map in three pieces, nine coins that look the same, boxes of three matches.
        static readonly ToolItem[] Items = Table(
            Row(Map, pieces: 3), Row(Map, pieces: 3), Row(Map, pieces: 3), Row(Coins, pieces: 9), Row(Matches, uses: 3),
            Row(Key), Row(4), Row(5), Row(6, window: "tool_0"), Row(Letter, info: "item9Show"));

        ClickButton door, key;

        protected override void Init()
        {
            On(door, Needs(Key));
            Pick(0, key, Key);
        }
    }

    sealed class Test_01_tool_0 : RoomPart
    {
        protected override void Init() { }
    }

    static Inventory Bar => Inventory.instance;
    static string Held => string.Join(", ", Bar.Items.Where(item => item.id >= 0).Select(Told));

    static string Told(Item item)
    {
        string uses = item.totalNum < 2 ? $" {item.useNum} uses" : "";
        return $"{item.id}: {item.curNum}/{item.totalNum}{uses}{(item.hasItem ? "" : " incomplete")}";
    }

    static bool NameShown => Screen.instance.Panes.Any(pane => pane is Panel { Name: "tip", Visible: true });

    [SetUp]
    public void Play() => Open([("01", "<g id='door' hit='200 200 300 300'/><g id='key' hit='600 100 300 200'><rect x='655' y='110' width='190' height='180'/></g>"),
        ("tool_0", ""), ("item9Show", ""),
        ("items", string.Concat(Enumerable.Range(0, 10).Select(i => $"<g id='item{i}' name='moon-key'>{(i is KeyRow or CoinRow ? "<rect x='-20' y='-70' width='140' height='90'/>" : "")}</g>")))]);

    [Test]
    public void The_bar_is_the_same_when_the_level_is_entered_again([Values(1, 2)] int seed)
    {
        var chance = new Random(seed);
        var left = Enumerable.Range(0, 6).SelectMany(row => Enumerable.Repeat(row, row == CoinRow ? 9 : row == MatchRow ? 2 : 1)).ToList();
        for (int steps = 0; left.Count > 0 || Held != ""; steps++)
        {
            var whole = Bar.Items.Where(item => item.hasItem).Select(item => item.id).ToList();
            string done;
            if (left.Count > 0 && (whole.Count == 0 || chance.Next(3) > 0))
            {
                int row = left[chance.Next(left.Count)];
                left.Remove(row);
                Bar.pickUpItem(row, default);
                done = $"took row {row}";
            }
            else
            {
                int item = whole[chance.Next(whole.Count)];
                Bar.chooseItem(item);
                Assert.That(Bar.chooseRightItem(item, true));
                done = $"used item {item}";
            }
            string before = Held;
            if (chance.Next(2) == 0) Settle();                  // otherwise the player leaves while items still fly
            Enter();
            Assert.That(Held, Is.EqualTo(before), $"after step {steps}: {done}");
        }
    }

    [Test]
    public void A_double_click_opens_a_paper_and_doesnt_close_it([Values(.2, .4)] double between)
    {
        Bar.pickUpItem(LetterRow, default);
        Settle();
        var place = Bar.GetItemById(Letter)!.Middle;
        Press(place);
        Wait(between);
        Press(place);
        Settle();
        Assert.That(Game.HasWindow);
        Press(place);
        Assert.That(Game.HasWindow, Is.False);
    }

    [Test]
    public void A_level_may_name_an_item_itself_even_if_the_file_has_other_lines()
    {
        File.WriteAllText(Path.Combine(Views.Drawings.Folder, "texts.tsv"), "key\tEnglish\nscribble\n\nmoon-key\tKey of this level\n");
        Assert.That(QVLocalization.instance.getToolLan(Key), Is.EqualTo("Key of this level"));
        Assert.That(LoggedErrors(), Is.EqualTo(1));
    }

    [Test]
    public void A_large_item_is_fitted_into_its_slot()
    {
        const int Slot = 84;
        Bar.pickUpItem(KeyRow, default);
        Settle();
        var seen = Screen.instance.Panes.OfType<Panel>().Single(pane => pane.Name == "items").Extent;
        Assert.That(SkiaSharp.SKRect.Create(Bar.Items[0].Middle.X - Slot / 2, Bar.Items[0].Middle.Y - Slot / 2, Slot, Slot).Contains(seen), $"{seen}");
        Assert.That(seen.Width, Is.GreaterThan(Slot * .8));
    }

    [Test]
    public void Pieces_that_share_a_picture_lie_side_by_side()
    {
        for (int i = 0; i < 9; i++) Bar.pickUpItem(CoinRow, default);
        Settle();
        var coins = Screen.instance.Panes.OfType<Panel>().Where(pane => pane.Name == "items").Select(pane => pane.Extent).ToList();
        Assert.That(coins.Select(coin => (Math.Round(coin.MidX), Math.Round(coin.MidY))).Distinct().Count(), Is.EqualTo(9));
        Assert.That(coins.Aggregate(SkiaSharp.SKRect.Union).Width, Is.LessThan(84));

        Game.OnToolInfoShow(Bar.GetItemById(Coins)!);
        Settle();
        var large = Screen.instance.Panes.OfType<Panel>().Where(pane => pane.Name == "items").Skip(9).Select(pane => pane.Extent)
            .Aggregate(SkiaSharp.SKRect.Union);
        Assert.That((large.MidX, large.Width), Is.EqualTo((640f, 400f)).Within(5));
    }

    [Test]
    public void An_item_flies_off_as_large_as_the_player_saw_it_and_shrinks_on_its_way()
    {
        new Compositor(Screen.instance).Draw(new(640, 360));
        var key = Find<BaseButton>("key");
        var (middle, width) = (key.Middle, 190 * key.Panel.Scale);
        Finger.Press(middle);
        Wait(Clock.Frame);
        var icon = Screen.instance.Panes.OfType<Panel>().Single(pane => pane.Name == "items");
        Assert.That(icon.Extent.Width * icon.Zoom, Is.EqualTo(width).Within(8));
        Assert.That(System.Numerics.Vector2.Distance(icon.ToScreen(new(27.5f, -25)), middle), Is.LessThan(15)); // the middle of what the bar shows
        Settle();
        Assert.That(icon.Zoom, Is.EqualTo(1));
    }

    [Test]
    public void Only_a_complete_item_can_be_chosen_and_used()
    {
        Bar.pickUpItem(0, default);
        Bar.pickUpItem(KeyRow, default);
        Settle();
        Bar.chooseItem(Map);                                    // as a hint does
        Assert.That(Bar.chooseRightItem(Map, true), Is.False);

        var (map, key, empty) = (Bar.Items[0], Bar.Items[1], Bar.Items[3]);
        Press(map.Middle);
        Assert.That((Bar.selectItemId, NameShown), Is.EqualTo((-1, true)), "an incomplete item only shows its name");
        Press(key.Middle);
        Assert.That(Bar.selectItemId, Is.EqualTo(Key));
        Press(map.Middle);
        Assert.That(Bar.selectItemId, Is.EqualTo(-1));

        Finger.Press(key.Middle);
        Finger.Move(key.Middle + new System.Numerics.Vector2(0, -60));
        Finger.Release(key.Middle);
        Settle();
        Press(empty.Middle);
        Assert.That(Bar.selectItemId, Is.EqualTo(-1), "an item that was dragged before isn't chosen later");
        Assert.That(Held, Is.EqualTo("0: 1/3 incomplete, 3: 1/1 1 uses"));
    }

    [Test]
    public void An_item_pulled_out_of_the_bar_is_chosen_and_used_where_it_is_dropped()
    {
        Bar.pickUpItem(KeyRow, default);
        Settle();
        (System.Numerics.Vector2, int, string)[] presses = [(new(900, 600), Key, "3: 1/1 1 uses"), (Find<BaseButton>("door").Middle, -1, "")];
        foreach (var (place, selected, held) in presses)
        {
            Finger.Press(Bar.Items[0].Middle);
            Wait(Clock.Frame);
            Finger.Move(place);
            Wait(Clock.Frame);
            Finger.Release(place);
            Settle();
            Assert.That((Bar.selectItemId, Held, Bar.Scroll), Is.EqualTo((selected, held, 0)));
        }
        Bar.pickUpItem(KeyRow, default);
        Settle();
        Press(Bar.Items[0].Middle);
        Assert.That(Bar.selectItemId, Is.EqualTo(Key), "the bar still answers after an item was used up like that");
    }

    [Test]
    public void An_item_dropped_on_another_opens_the_window_of_one_with_the_other_in_hand([Values] bool holderIsPulled)
    {
        Bar.pickUpItem(KeyRow, default);
        Bar.pickUpItem(KeyRow + 3, default);
        Settle();
        var (from, to) = holderIsPulled ? (Bar.Items[1].Middle, Bar.Items[0].Middle) : (Bar.Items[0].Middle, Bar.Items[1].Middle);
        Finger.Press(from);
        Wait(Clock.Frame);
        Finger.Move(to);
        Wait(Clock.Frame);
        Finger.Release(to);
        Settle();
        Assert.That((Views.CurrentRoomPart?.id, Bar.selectItemId), Is.EqualTo(("tool_0", Key)));
    }

    [Test]
    public void A_press_on_the_sign_above_the_slots_scrolls_back_by_one()
    {
        for (int row = 0; row < 9; row++) Bar.pickUpItem(row, default);
        Settle();
        Bar.centerItemById(6);
        Assert.That(Bar.Scroll, Is.EqualTo(-200));
        foreach (int scroll in (int[])[-100, 0])
        {
            Press(new System.Numerics.Vector2(Inventory.Middle, 92));
            Wait(.5);
            Assert.That(Bar.Scroll, Is.EqualTo(scroll).Within(.1f));
        }
    }

    [Test]
    public void The_bar_scrolls_back_if_an_item_leaves_while_it_is_still_scrolling_to_the_last_one()
    {
        foreach (int row in (int[])[0, CoinRow, MatchRow, KeyRow, KeyRow + 1]) Bar.pickUpItem(row, default);
        Settle();
        Bar.chooseItem(Key);
        Bar.pickUpItem(KeyRow + 2, default);
        Assert.That(Bar.chooseRightItem(Key, true));
        Settle();
        Assert.That((Bar.Items.Count, Bar.Scroll), Is.EqualTo((5, 0)));
    }

    [Test]
    public void The_bar_stays_in_order_when_something_takes_the_finger_away()
    {
        Bar.pickUpItem(KeyRow, default);
        Settle();
        Bar.chooseItem(Key);
        Settle();
        var (key, empty) = (Bar.Items[0].Middle, Bar.Items[3].Middle);
        Finger.Press(key);
        Wait(Clock.Frame);
        Finger.Move(key + new System.Numerics.Vector2(0, 200));
        Wait(Clock.Frame);
        var gate = Game.Hold(Game);                             // a clip begins
        Settle();
        Assert.That(Bar.Scroll, Is.Zero);

        Finger.Press(empty);
        Wait(Clock.Frame);
        Assert.That(Bar.selectItemId, Is.EqualTo(Key));
        gate.Dispose();
        Finger.Release(empty);
        Settle();
        Assert.That(Bar.selectItemId, Is.EqualTo(-1), "a press that came too early is done now");
    }
}
