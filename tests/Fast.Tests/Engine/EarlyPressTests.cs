using System.Numerics;

namespace Engine.Tests;

/// <summary>What happens to presses while input waits, or while their target turns by itself. PressTests plays the other cases in a level.</summary>
public class EarlyPressTests
{
    readonly string folder = Directory.CreateTempSubdirectory("early").FullName;
    GameRun run = null!;
    BaseButton dial = null!, lid = null!;
    bool isOpen;
    string heard = "";

    [SetUp]
    public void Begin()
    {
        File.WriteAllText(Path.Combine(folder, "view.svg"), "<svg width='900' height='900' palette='elmaq'><g id='dial' x='100' y='100' hit='-50 -50 100 100'/><g id='lid' x='500' y='100' hit='-50 -50 100 100'/>"
            + "<g id='tiles0' x='250' y='500' hit='-50 -50 100 100'/><g id='tiles1' x='400' y='500' hit='-50 -50 100 100'/>"
            + "<g id='chest' x='700' y='500' hit='-50 -50 100 100'/><g id='gem' x='700' y='500' hit='-50 -50 100 100'><circle r='20'/></g><g id='cover' x='700' y='500'><rect x='-50' y='-50' width='100' height='100'/></g></svg>");
        run = new GameRun(new Preferences(), seed: 1);
        var view = run.Screen.Add(new Panel(new Drawings(folder), "view", node => new BaseButton()) { TakesPresses = () => isOpen });
        (dial, lid) = ((BaseButton)view.Find("dial")!, (BaseButton)view.Find("lid")!);
        (isOpen, heard) = (false, "");
        foreach (var button in view.Objects.OfType<BaseButton>()) button.onDown += () => heard += button.Name + " ";
    }

    [TearDown]
    public void End() => run.Dispose();

    [OneTimeTearDown]
    public void CleanUp() => Directory.Delete(folder, recursive: true);

    BaseButton Find(string name) => (BaseButton)dial.Panel.Find(name)!;

    void Tap(Vector2 place)
    {
        run.Finger.Press(place);
        run.Finger.Release(place);
        run.Advance(Clock.Frame);
    }

    [TestCase("it moves elsewhere", "dial lid ")]
    [TestCase("something comes over it", "lid ")]
    public void A_press_while_input_waits_is_meant_for_what_the_player_saw(string meanwhile, string expected)
    {
        Tap(dial.Middle);
        Tap(lid.Middle);
        if (meanwhile == "it moves elsewhere") dial.Position = new(100, 600);
        else run.Screen.Add(new Shade(default) { Size = new(0, 0, 200, 200), Shields = true });
        isOpen = true;
        run.Advance(Clock.Frame);
        Assert.That(heard, Is.EqualTo(expected));
    }

    [TestCase(false, "tiles0 ")]
    [TestCase(true, "tiles1 ")] // nothing lies there
    public void A_press_on_a_tile_that_another_one_flies_over_means_the_tile_that_lies_there(bool isAlone, string expected)
    {
        var (lies, flies) = (Find("tiles0"), Find("tiles1"));
        lies.MeansPlace = flies.MeansPlace = true;
        var place = lies.Middle;
        if (isAlone) lies.Position = new(250, 800);
        run.Advance(1);
        flies.Raise();
        flies.MoveTo(new(100, 500), .6); // it is over the other tile after half of the time
        run.Advance(.3);
        Tap(place);
        run.Advance(1);
        isOpen = true;
        run.Advance(Clock.Frame);
        Assert.That(heard, Is.EqualTo(expected));
    }

    [Test]
    public void A_press_on_a_tile_that_has_just_landed_on_another_one_means_that_tile()
    {
        var (lies, lands) = (Find("tiles0"), Find("tiles1"));
        isOpen = true;
        lands.MoveTo(lies.Position, .3);
        run.Advance(.3 + Clock.Frame);
        Tap(lies.Middle);
        Assert.That(heard, Is.EqualTo("tiles1 "));
    }

    [TestCase(false, "", "chest ")]
    [TestCase(true, "gem ", "gem ")]
    public void An_early_press_takes_an_item_only_if_the_player_saw_it(bool isSeen, string whileInputWaits, string whileItComes)
    {
        BaseButton gem = Find("gem"), cover = Find("cover");
        gem.Item = gem;
        if (isSeen) cover.Position += new Vector2(40, 0); // half open
        Tap(gem.Middle);
        isOpen = true;
        run.Advance(1);
        Assert.That(heard, Is.EqualTo(whileInputWaits));

        heard = "";
        (gem.CanClick, gem.WillCome) = (false, true);
        Tap(gem.Middle);
        (gem.CanClick, gem.WillCome) = (true, false);
        run.Finger.TakeEarly();
        Assert.That(heard, Is.EqualTo(whileItComes));
    }

    [Test]
    public void Only_a_few_notches_of_the_wheel_wait()
    {
        int notches = 0;
        dial.onWheel += notch => notches += notch;
        run.Finger.Move(dial.Middle);
        run.Finger.Turn(10);
        isOpen = true;
        run.Advance(Clock.Frame);
        Assert.That(notches, Is.EqualTo(4));
    }

    [TestCase(.8, 3), TestCase(1.2, 1)]
    public void Taps_on_a_dial_that_turns_by_itself_all_count_if_each_turn_is_short(double seconds, int turns)
    {
        int turned = 0;
        isOpen = true;
        _ = new Touch(dial, () => !run.Clock.IsMoving(dial), tap: () =>
        {
            turned++;
            dial.TurnBy(90, seconds);
        });
        for (int i = 0; i < 3; i++) Tap(dial.Middle);
        for (int i = 0; i < 5; i++) run.Advance(1);
        Assert.That(turned, Is.EqualTo(turns));
    }
}
