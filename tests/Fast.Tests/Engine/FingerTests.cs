
namespace Engine.Tests;

public class FingerTests
{
    [Test]
    public void Quick_presses_within_one_frame_all_arrive()
    {
        string folder = Directory.CreateTempSubdirectory("finger").FullName;
        File.WriteAllText(Path.Combine(folder, "button.svg"), "<svg width='100' height='100' palette='elmaq'><g id='button' hit='0 0 50 50'/></svg>");
        using var run = new Run(new Preferences(), seed: 1);
        var panel = run.Screen.Add(new Panel(new Drawings(folder), "button", node => new BaseButton()));
        var button = (BaseButton)panel.Find("button")!;
        string heard = "";
        button.onDown += () => heard += "down ";
        button.onDrag += _ => heard += "held ";
        button.onUp += () => heard += "up ";

        for (int i = 0; i < 2; i++)
        {
            run.Finger.Press(new(10, 10));
            run.Finger.Release(new(20, 10));
        }
        run.Finger.Press(new(70, 10)); // beside it
        run.Finger.Release(new(10, 10));
        run.Advance(Clock.Frame);
        Assert.That(heard, Is.EqualTo("down held held up down held held up "));
        Directory.Delete(folder, recursive: true);
    }
}
