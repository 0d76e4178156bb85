using System.Numerics;

namespace Engine.Tests;

public class TouchTests
{
    readonly string folder = Directory.CreateTempSubdirectory("held").FullName;
    GameRun run = null!;
    BaseButton thing = null!;
    Touch hand = null!;
    bool may;
    string heard = "";

    [SetUp]
    public void Begin()
    {
        File.WriteAllText(Path.Combine(folder, "thing.svg"), "<svg width='900' height='900' palette='elmaq'><g id='thing' x='100' y='100' hit='-50 -50 100 100'/></svg>");
        run = new GameRun(new Preferences(), seed: 1);
        thing = (BaseButton)run.Screen.Add(new Panel(new Drawings(folder), "thing", node => new BaseButton())).Find("thing")!;
        (may, heard) = (true, "");
        hand = new(thing, () => may, take: () => heard += "taken ",
            drop: () => heard += $"dropped {hand.Pulled.X} {Touch.Notches(hand.Pulled.X / 100, MathF.Abs(hand.Pulled.X))} ",
            tap: () => heard += "tapped ",
            wheel: notch => heard += $"{notch} ");
    }

    [TearDown]
    public void End() => run.Dispose();

    [OneTimeTearDown]
    public void CleanUp() => Directory.Delete(folder, recursive: true);

    void Pass(double seconds = Clock.Frame) => run.Advance(seconds);

    [TestCase("105", "taken tapped ", TestName = "A finger that slips a little taps")]
    [TestCase("120", "taken dropped 20 1 ", TestName = "A short pull counts")]
    [TestCase("80", "taken dropped -20 -1 ", TestName = "A short pull counts to the other side, too")]
    [TestCase("340", "taken dropped 240 2 ", TestName = "A long pull goes to the nearest notch")]
    [TestCase("300 120", "taken dropped 20 0 ", TestName = "A pull there and back goes to the nearest notch")]
    [TestCase("800", "taken dropped 700 7 ", TestName = "It can be let go anywhere")]
    [TestCase("180 103", "taken dropped 3 0 ", TestName = "Pulling it back isn't a tap")]
    [TestCase("105 away", "taken dropped 5 0 ", TestName = "Something else takes the finger away")]
    [TestCase("late 105", "taken tapped ", TestName = "A tap waits for a movement to end")]
    [TestCase("late 150 soon 200", "taken dropped 50 1 ", TestName = "A finger that came too early gets hold of it when it can")]
    [TestCase("never 105", "", TestName = "A tap does not wait for long")]
    public void What_a_finger_does(string way, string expected)
    {
        string[] steps = way.Split(' ');
        may = steps[0] is not ("late" or "never");
        float x = 100;
        run.Finger.Press(new(x, 100));
        Pass();
        foreach (string step in steps)
        {
            if (step == "away") run.Finger.Drop();
            else if (step == "soon") may = true;
            else if (float.TryParse(step, out float to)) run.Finger.Move(new(x = to, 100));
            Pass();
        }
        Assert.That(thing.IsInHand, Is.EqualTo(may && !way.Contains("away")), "a held object looks larger");
        if (thing.IsInHand) Assert.That(hand.Target.X, Is.EqualTo(x), "it stays under the finger, even one that came too early");
        run.Finger.Release(new(x, 100));
        Pass();
        if (steps[0] == "never") Pass(2);
        may = true;
        Pass(.2);
        Assert.That((heard, thing.IsInHand), Is.EqualTo((expected, false)));
    }

    [Test]
    public void The_wheel_turns_the_button_under_the_pointer_by_whole_notches()
    {
        float others = 0;
        run.Finger.Wheel = notches => others += notches;
        run.Finger.Move(new(100, 100));
        foreach (float notches in (float[])[1, -.5f, -.5f, 2]) run.Finger.Turn(notches);
        Pass();
        run.Finger.Move(new(500, 500));
        run.Finger.Turn(.5f);
        run.Finger.TurnBack();
        Assert.That((heard, others), Is.EqualTo(("1 -1 1 1 ", .5f)), "elsewhere, the right button doesn't turn anything");
        run.Finger.Move(new(100, 100));
        run.Finger.TurnBack();
        Pass();
        Assert.That(heard, Does.EndWith(" 1 -1 "));
    }
}
