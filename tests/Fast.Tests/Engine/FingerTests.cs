
namespace Engine.Tests;

public class FingerTests
{
    readonly string folder = Directory.CreateTempSubdirectory("finger").FullName;
    GameRun run = null!;

    [SetUp]
    public void Begin()
    {
        File.WriteAllText(Path.Combine(folder, "button.svg"), "<svg width='100' height='100' palette='elmaq'><g id='button' hit='0 0 50 50'/></svg>");
        run = new GameRun(new Preferences(), seed: 1);
    }

    [TearDown]
    public void End() => run.Dispose();

    [OneTimeTearDown]
    public void CleanUp() => Directory.Delete(folder, recursive: true);

    Panel Show() => run.Screen.Add(new Panel(new Drawings(folder), "button", node => new BaseButton()));

    [Test]
    public void Quick_presses_within_one_frame_all_arrive()
    {
        var button = (BaseButton)Show().Find("button")!;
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
    }

    [Test]
    public void The_pointer_knows_what_is_under_it_also_when_a_view_opens_while_it_rests()
    {
        Panel below = Show();
        run.Finger.Move(new(10, 10));
        run.Advance(Clock.Frame);
        Assert.That(run.Finger.Over, Is.SameAs(below.Find("button")));
        var above = Show();
        Assert.That(run.Finger.Over, Is.SameAs(above.Find("button")));
    }

    [Test]
    public void Only_the_second_press_of_a_double_click_is_ignored_if_another_button_has_come_under_it()
    {
        Panel below = Show(), above = Show();
        int presses = 0;
        ((BaseButton)above.Find("button")!).onDown += () => above.Visible = false;
        ((BaseButton)below.Find("button")!).onDown += () => presses++;

        List<int> after = [];
        for (int i = 0; i < 4; i++)
        {
            run.Finger.Press(new(10, 10));
            run.Finger.Release(new(10, 10));
            run.Advance(.16);
            after.Add(presses);
        }
        Assert.That(after, Is.EqualTo([0, 0, 1, 2]));
    }
}
