using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>What happens to the item in hand if the player presses the thing in front of its place.</summary>
public class CoveredPlaceTests : GameTests
{
    const int Coin = 0, Crank = 1, Key = 2, Gem = 3;

    sealed class Test_01 : RoomPart             // a cabinet behind a curtain, a trunk behind shutters
    {
        static readonly ToolItem[] Items = Table(Row(Coin), Row(Crank), Row(Key), Row(Gem));

        ClickButton curtain, shutters; Anim opens;

        protected override void Init()
        {
            Press(0, curtain, Play(opens, Enable(Goto[0])));
            Press(1, shutters, Play(opens, Enable(Goto[1])));
        }
    }

    sealed class Test_01_0 : RoomPart           // a slot behind a door, a keyhole under a gem, a lamp, and a well that takes a crank once the player has looked into it
    {
        ClickButton door, slot, gem, keyhole, lamp, well, axle; Anim opens;

        protected override void Init()
        {
            Press(0, door, Play(opens, Enable(slot)));
            Use(1, slot, Coin);
            Pick(2, gem, Gem, Enable(keyhole));
            Use(3, keyhole, Key);
            On(lamp, Replay(opens));
            On(well, Open<Test_01_0_0>());
            Step(4, Enable(axle));
            Use(5, axle, Crank);
        }
    }

    sealed class Test_01_1 : RoomPart
    {
        ClickButton trunk;

        protected override void Init() => Use(0, trunk, Key);
    }

    sealed class Test_01_0_0 : RoomPart
    {
        protected override void Init() => FirstSeen(0, Do<Test_01_0>(4));
    }

    [SetUp]
    public void Play()
    {
        static string At(int x, params string[] names) => string.Concat(names.Select(name => $"<g id='{name}' hit='{x} 300 99 99'/>"));
        const string Clip = "<g id='opens' dur='.5'/>";
        Open([("01", Clip + At(500, "Goto0", "curtain") + At(200, "Goto1", "shutters")), ("01_1", At(400, "trunk")), ("01_0", Clip + At(200, "slot", "door") + At(400, "keyhole", "gem") + At(600, "lamp") + At(800, "well", "axle")), ("01_0_0", ""),
            ("items", string.Concat(Enumerable.Range(0, 4).Select(i => $"<g id='item{i}' name='ruby'/>")))]);
        foreach (int item in (int[])[Coin, Crank, Key]) Inventory.instance.pickUpItem(item, default);
    }

    [TestCase("door", Coin, true)]
    [TestCase("door", Crank, false, TestName = "A wrong item stays in hand")]
    [TestCase("door lamp", Coin, false, TestName = "The lamp opens nothing, although the door is open")]
    [TestCase("gem", Key, false, TestName = "A press on an item only takes it")]
    public void One_press_opens_the_door_and_uses_the_item_behind_it(string things, int item, bool isUsed)
    {
        string[] presses = ["curtain", "Goto0", .. things.Split(' ')];
        foreach (string thing in presses[..^1]) Tap(thing);
        Inventory.instance.chooseItem(item);
        Tap(presses[^1]);
        Assert.That((Inventory.instance.checkCanUseToolById(item), Inventory.instance.NewInHand), Is.EqualTo((!isUsed, isUsed ? -1 : item)));
    }

    [Test]
    public void The_player_sees_what_is_behind_a_door_before_a_press_uses_the_item_there()
    {
        Inventory.instance.chooseItem(Key);
        Tap("shutters");
        Assert.That((Top.id, Inventory.instance.NewInHand), Is.EqualTo(("01_1", Key)));
        Tap("trunk");
        Assert.That(Inventory.instance.checkCanUseToolById(Key), Is.False);
    }

    [Test]
    public void A_press_that_opens_another_view_uses_the_item_when_the_player_comes_back()
    {
        Inventory.instance.chooseItem(Crank);
        Tap("curtain");
        Assert.That(Top.id, Is.EqualTo("01_0"), "behind the curtain is what needs the crank");
        Tap("well");
        Assert.That((Top.id, Inventory.instance.NewInHand), Is.EqualTo(("01_0_0", Crank)));
        Back();
        Assert.That((Top.id, Inventory.instance.checkCanUseToolById(Crank)), Is.EqualTo(("01_0", false)));
    }
}
