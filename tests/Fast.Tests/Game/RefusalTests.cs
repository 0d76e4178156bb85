using System.Numerics;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A right item that comes too early is never called wrong, and a wrong one never too early.</summary>
public class RefusalTests : GameTests
{
    const int Key = 0, Gem = 1, Coin = 2, Spare = 3, Shard = 4, None = -1;

    sealed class Test_01 : RoomPart             // a chest, and a safe behind a curtain
    {
        static readonly ToolItem[] Items = Table(Row(Key, uses: 3), Row(Gem), Row(Coin), Row(Spare), Row(Shard, pieces: 2), Row(Shard, pieces: 2));

        ClickButton curtain, cat;

        protected override void Init()
        {
            foreach (var thing in (ClickButton[])[curtain, cat]) On(thing, Refuse());
            Step(0, Show(Goto[1]));
        }
    }

    sealed class Test_01_0 : RoomPart           // the chest: a box behind its flap, and then a second keyhole
    {
        ClickButton keyhole, flap, rim, second, cover, lever, socket, bowl;

        protected override void Init()
        {
            foreach (var thing in (ClickButton[])[flap, rim]) On(thing, Refuse());
            Use(0, keyhole, Key, Show(Goto[0]));
            Solved(1, Goto[0], Show(second));
            On(second, Needs(Key), Do(2));
            Step(2);
            On(cover, CantDo());
            Step(3, Hide(cover), Ready(new Lever(this, lever)));
            Use(4, socket, Shard, Enable(flap, rim));
            Use(5, bowl, Gem);
            Use(6, bowl, Shard).Else(Refuse());
        }
    }

    sealed class Test_01_0_0 : RoomPart
    {
        ClickButton hollow;

        protected override void Init() => Use(0, hollow, Gem);
    }

    sealed class Test_01_1 : RoomPart
    {
        ClickButton slot;

        protected override void Init() => Use(0, slot, Coin);
    }

    [SetUp]
    public void Play()
    {
        const string Left = "x='300' y='300' hit='-60 -60 120 120'", Right = "x='700' y='300' hit='-60 -60 120 120'", Below = "x='700' y='500' hit='-60 -60 120 120'", Beside = "x='300' y='500' hit='-60 -60 120 120'";
        Open([("01", $"<g id='Goto0' {Left}/><g id='curtain' {Right}/><g id='Goto1' {Right}/><g id='cat' {Below}/>"),
            ("01_0", $"<g id='keyhole' {Left}/><g id='flap' {Right}/><g id='Goto0' {Right}/><g id='second' {Right}/><g id='rim' {Below}/><g id='lever' {Beside}/><g id='cover' {Beside}/><g id='socket' x='500' y='150' hit='-60 -60 120 120'/><g id='bowl' x='900' y='150' hit='-60 -60 120 120'/>"),
            ("01_0_0", $"<g id='hollow' {Left}/>"), ("01_1", $"<g id='slot' {Left}/>"),
            ("items", "<g id='item0' name='ruby'/><g id='item1' name='ruby'/><g id='item2' name='ruby'/><g id='item3' name='ruby'/><g id='item4' name='ruby'/><g id='item5' name='ruby'/>")]);
        foreach (int item in (int[])[Key, Gem, Coin]) Inventory.instance.pickUpItem(item, default);
    }

    [TestCase("", "curtain", Coin, true, TestName = "The close-up behind it will take the item")]
    [TestCase("", "curtain", Gem, false, TestName = "It never takes the item")]
    [TestCase("", "cat", Coin, false, TestName = "Only another thing in the room will take the item")]
    [TestCase("Goto0", "rim", Gem, false, TestName = "Only another thing in the close-up will take the item")]
    [TestCase("Goto0", "rim", Key, false, TestName = "Something else in the close-up takes the item now")]
    [TestCase("Goto0", "flap", Key, true, TestName = "It will take the item, although something else does so now")]
    [TestCase("Goto0 keyhole", "rim", Gem, false, TestName = "The box takes the item now")]
    [TestCase("Goto0 keyhole Goto0", "hollow", Key, true, TestName = "The item belongs there once the close-up is solved")]
    [TestCase("Goto0 keyhole Goto0 hollow second", "rim", Key, false, TestName = "The item is used up")]
    public void Refuses(string way, string thing, int item, bool isTooEarly)
    {
        foreach (string step in way.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (step is "keyhole" or "second") Inventory.instance.chooseItem(Key);
            if (step == "hollow") Inventory.instance.chooseItem(Gem);
            Tap(step);
            Inventory.instance.PutAway();
        }
        Inventory.instance.chooseItem(item);
        Press(thing);
        Assert.That(ShowTextInfo.instance.Said, Does.EndWith(isTooEarly ? "TooEarly" : "CanotDo"));
    }

    [TestCase(40, true)]
    [TestCase(140, false)]
    public void An_item_that_only_just_misses_its_place_is_used(float beside, bool isUsed)
    {
        Tap("Goto0");
        Inventory.instance.chooseItem(Key);
        var keyhole = Find<BaseButton>("keyhole").Bounds;
        Press(Top.Panel.ToScreen(new(keyhole.Right + beside, keyhole.MidY)));
        Settle();
        Assert.That((Top.Did(0), ShowTextInfo.instance.Said), isUsed ? Is.EqualTo((true, "")) : Is.EqualTo((false, "ShowTextInfo/CanotDo")));
    }

    [Test]
    public void Beside_a_way_the_right_item_gets_no_other_answer_than_a_wrong_one([Values(Key, Coin)] int item)
    {
        Inventory.instance.chooseItem(item);
        var way = Find<BaseButton>("Goto0").Bounds;
        Press(Top.Panel.ToScreen(new(way.Right + 20, way.MidY)));
        Settle();
        Assert.That((Top.id, ShowTextInfo.instance.Said), Is.EqualTo(("01", "ShowTextInfo/CanotDo")));
    }

    [Test]
    public void An_item_is_refused_wherever_the_player_tries_it_and_a_bare_hand_is_not([Values(Coin, None)] int item)
    {
        if (item != None) Inventory.instance.chooseItem(item);
        Press(new Vector2(900, 120));
        Assert.That(ShowTextInfo.instance.Said, item == None ? Is.Empty : Does.EndWith("CanotDo"));
    }

    [TestCase(Coin, "CanotDo")]
    [TestCase(None, "TooEarly")]
    public void A_covered_game_says_that_something_else_comes_first_unless_an_item_was_tried(int item, string answer)
    {
        Tap("Goto0");
        Inventory.instance.PutAway();
        if (item != None) Inventory.instance.chooseItem(item);
        Press("cover");
        Assert.That(ShowTextInfo.instance.Said, Does.EndWith(answer));
    }

    [TestCase(0, "TooEarly")]
    [TestCase(1, "TooEarly")]
    [TestCase(2, "CanotDo", TestName = "The player has the item, and only needs to choose it")]
    public void A_lock_without_its_piece_says_that_something_else_comes_first(int pieces, string answer)
    {
        Tap("Goto0");
        Inventory.instance.PutAway();
        for (int i = 0; i < pieces; i++) Inventory.instance.pickUpItem(Shard + i, default);
        Settle();
        Press("socket");
        Assert.That(ShowTextInfo.instance.Said, Does.EndWith(answer));
    }

    [TestCase(0, false, false, "")]
    [TestCase(1, false, false, "TooEarly")]
    [TestCase(1, true, false, "", TestName = "The place also takes another item, and the player has that")]
    [TestCase(1, true, true, "TooEarly", TestName = "The place also takes another item, but the player means the incomplete one")]
    [TestCase(2, false, false, "")]
    public void A_place_that_answers_a_bare_hand_itself_still_says_that_its_item_lacks_pieces(int pieces, bool hasGem, bool isTapped, string answer)
    {
        Tap("Goto0");
        if (!hasGem) Inventory.instance.useToolById(Gem);
        for (int i = 0; i < pieces; i++) Inventory.instance.pickUpItem(Shard + i, default);
        Settle();
        if (isTapped) Press(Inventory.instance.Items.Single(item => item.id == Shard).Middle);
        Press("bowl");
        Assert.That(ShowTextInfo.instance.Said.Split('/')[^1], Is.EqualTo(answer));
    }

    [Test]
    public void A_covered_game_answers_an_incomplete_item_that_is_dropped_on_it()
    {
        Tap("Goto0");
        Inventory.instance.PutAway();
        Inventory.instance.pickUpItem(Shard, default);
        Settle();
        var cover = Find<BaseButton>("cover").Middle;
        Finger.Press(Inventory.instance.Items.Single(item => item.id == Shard).Middle);
        Wait(Clock.Frame);
        Finger.Move(cover);
        Wait(Clock.Frame);
        Finger.Release(cover);
        Settle();
        Assert.That((ShowTextInfo.instance.Said.Split('/')[^1], Inventory.instance.selectItemId), Is.EqualTo(("TooEarly", None)));
    }

    [Test]
    public void A_press_on_an_item_that_just_flies_into_the_bar_is_not_called_wrong([Values] bool isTaken)
    {
        Tap("Goto0");
        Inventory.instance.PutAway();
        new Effects.After(1, holdsInput: true) { Then = isTaken ? [new Effects.Take(Spare, null)] : [] }.Play(Top);
        Press("keyhole");
        Settle();
        Assert.That(ShowTextInfo.instance.Said, isTaken ? Is.Empty : Does.EndWith("CanotDo"));
    }
}
