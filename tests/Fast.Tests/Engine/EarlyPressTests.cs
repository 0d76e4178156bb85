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
        File.WriteAllText(Path.Combine(folder, "view.svg"), "<svg width='900' height='900' palette='elmaq'><g id='dial' x='100' y='100' hit='-50 -50 100 100'/><g id='lid' x='500' y='100' hit='-50 -50 100 100'/></svg>");
        run = new GameRun(new Preferences(), seed: 1);
        var view = run.Screen.Add(new Panel(new Drawings(folder), "view", node => new BaseButton()) { TakesPresses = () => isOpen });
        (dial, lid) = ((BaseButton)view.Find("dial")!, (BaseButton)view.Find("lid")!);
        (isOpen, heard) = (false, "");
        foreach (var button in (BaseButton[])[dial, lid]) button.onDown += () => heard += button.Name + " ";
    }

    [TearDown]
    public void End() => run.Dispose();

    [OneTimeTearDown]
    public void CleanUp() => Directory.Delete(folder, recursive: true);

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
