using System.Numerics;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>What the game says about an item that the player tries in vain.</summary>
public class RefusalTests : GameTests
{
    const int Key = 0, Coin = 1, Spare = 2, Shard = 3, None = -1;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key), Row(Coin), Row(Spare), Row(Shard, pieces: 2), Row(Shard, pieces: 2));

        protected override void Init() { }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton keyhole;

        protected override void Init() => Use(0, keyhole, Key);
    }

    [SetUp]
    public void Play()
    {
        const string Left = "x='300' y='300' hit='-60 -60 120 120'";
        Open([("01", $"<g id='Goto0' {Left}/>"), ("01_0", $"<g id='keyhole' {Left}/>"), ("items", string.Concat(Enumerable.Range(0, 5).Select(i => $"<g id='item{i}' name='ruby'/>")))]);
        foreach (int item in (int[])[Key, Coin]) Inventory.instance.pickUpItem(item, default);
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

    [Test]
    public void A_place_answers_an_incomplete_item_that_is_dropped_on_it_like_a_bare_hand()
    {
        Tap("Goto0");
        Inventory.instance.pickUpItem(Shard, default);
        Settle();
        var keyhole = Find<BaseButton>("keyhole").Middle;
        Finger.Press(Inventory.instance.Items.Single(item => item.id == Shard).Middle);
        Wait(Clock.Frame);
        Finger.Move(keyhole);
        Wait(Clock.Frame);
        Finger.Release(keyhole);
        Settle();
        Assert.That((ShowTextInfo.instance.Said.Split('/')[^1], Inventory.instance.selectItemId), Is.EqualTo(("CanotDo", None)));
    }

    [Test]
    public void A_press_on_an_item_that_just_flies_into_the_bar_is_not_called_wrong([Values] bool isTaken)
    {
        Tap("Goto0");
        new Effects.After(1, isFree: false) { Then = isTaken ? [new Effects.Take(Spare, null)] : [] }.Play(Top);
        Press("keyhole");
        Settle();
        Assert.That(ShowTextInfo.instance.Said, isTaken ? Is.Empty : Does.EndWith("CanotDo"));
    }
}
