using System.Numerics;
using SkiaSharp;
using Frame = Art.Frame;

namespace Engine.Tests;

public class CompositorTests
{
    const string Room = "<g id='all'><rect width='640' height='400' fill='#336699'/><circle cx='300' cy='150' r='90' fill='#ffcc66'/></g><g id='door'><rect x='50' y='80' width='120' height='250' fill='#884422'/></g>",
        Ring = "<g id='all'><circle cx='320' cy='200' r='150' fill='none' stroke='#ffffff' stroke-width='60'/></g><g id='door'><rect x='90' y='180' width='60' height='60' fill='#119955'/></g>";

    string folder = "";
    GameRun run = null!;

    [SetUp]
    public void Begin()
    {
        folder = Directory.CreateTempSubdirectory("compositor").FullName;
        foreach (var (name, content) in (ReadOnlySpan<(string, string)>)[("room", Room), ("ring", Ring)])
            File.WriteAllText(Path.Combine(folder, name + ".svg"), $"<svg width='640' height='400' palette='elmaq'>{content}</svg>");
        run = new GameRun(new Preferences(), seed: 1);
    }

    [TearDown]
    public void End()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Test]
    public void Drawing_what_changed_is_as_good_as_drawing_everything()
    {
        var drawings = new Drawings(folder);
        var panes = new List<Pane>();
        var screen = run.Screen;
        for (int i = 0; i < 3; i++)
        {
            panes.Add(screen.Add(new Panel(drawings, "room") { Layer = i, Position = new(i * 150, i * 100), Scale = 1 + i / 4f }));
            panes.Add(screen.Add(new Panel(drawings, "ring") { Layer = i, Position = new(900 - i * 200, i * 130) }));
            panes.Add(screen.Add(new Shade(SKColors.Navy) { Layer = i, Size = SKRect.Create(200 * i, 50, 700, 500), Alpha = .4f }));
        }
        var compositor = new Compositor(screen);
        var window = new Frame(905, 700);
        var random = new Random(3);
        for (int step = 0; step < 150; step++)
        {
            var pane = panes[random.Next(panes.Count)];
            Change(pane, random);
            if (step % 20 == 19)
            {
                screen.Remove(pane);
                panes.Remove(pane);
            }
            compositor.Draw(window);
            var expected = new Frame(window.Width, window.Height);
            new Compositor(screen).Draw(expected);
            Assert.That(Difference(window, expected), Is.LessThan(17), $"step {step}"); // Skia samples zoomed pictures a little differently in each area
        }
    }

    static void Change(Pane pane, Random random)
    {
        switch (random.Next(8))
        {
            case 0: pane.Offset = new(random.Next(-300, 300), random.Next(-300, 300)); break;
            case 1: pane.Alpha = random.Next(5) / 4f; break;
            case 2: pane.Zoom = random.Next(1, 7) / 4f; break;
            case 3: pane.Zoom = 1; break;
            case 4: pane.SeenIn = random.Next(2) == 0 ? null : SKRect.Create(random.Next(600), random.Next(300), 500, 333); break;
            case 5: pane.Visible = !pane.Visible; break;
            default:
                if (pane is not Panel panel) break;
                panel.Find("door")!.Visible ^= true;
                panel.Find("door")!.Position += new Vector2(random.Next(-20, 20), 7);
                break;
        }
    }

    [Test]
    public void A_panel_that_changes_its_size_is_painted_again()
    {
        var panel = run.Screen.Add(new Panel(new Drawings(folder), "room"));
        panel.Refresh(1);
        panel.Scale = .5f;
        Assert.That(panel.Refresh(1).Picture.Width, Is.EqualTo(320));
    }

    [Test]
    public void Photos_that_nobody_sees_yet_come_while_nothing_moves()
    {
        int asked = 0;
        run.Screen.Add(new Photo(new(100, 50), () =>
        {
            asked++;
            return Task.FromResult(new Frame(1, 1).AsImage());
        }) { Position = new(Screen.Width + 9, 0) });
        var ahead = new Ahead(run.Screen, () => { });
        ahead.GoOn(1, isCalm: false);
        Assert.That(asked, Is.Zero);
        ahead.GoOn(1, isCalm: true);
        Assert.That(asked, Is.EqualTo(1));
    }

    [Test]
    public void The_game_sleeps_while_a_loop_rests()
    {
        File.WriteAllText(Path.Combine(folder, "moth.svg"), "<svg width='640' height='400' palette='elmaq'><g id='moth' dur='10' loop='1'><g move='40 0' at='0 .4'><rect width='9' height='9'/></g></g></svg>");
        run.Screen.Add(new Panel(new Drawings(folder), "moth"));
        run.Advance(2);
        Assert.That(run.Clock.NextChange, Is.LessThan(.1));
        run.Advance(4);
        Assert.That(run.Clock.NextChange, Is.EqualTo(4).Within(.1));
    }

    [Test]
    public void A_clip_takes_over_from_hidden_pieces_without_a_blink()
    {
        const string Piece = "<rect width='640' height='400' fill='#ffcc66'/>";
        File.WriteAllText(Path.Combine(folder, "win.svg"), $"<svg width='640' height='400' palette='elmaq'><g id='piece'>{Piece}</g><g id='win' dur='2'><g fade='0; 1' at='0 .01'>{Piece}</g></g></svg>");
        var panel = run.Screen.Add(new Panel(new Drawings(folder), "win"));
        Assert.That(panel.Refresh(1).Picture.IsOpaque(new(100, 100, 200, 200)));
        panel.Find("piece")!.Visible = false;
        ((Anim)panel.Find("win")!).Play();
        Assert.That(panel.Refresh(1).Picture.IsOpaque(new(100, 100, 200, 200)));
    }

    [Test]
    public void An_object_is_where_its_clip_has_moved_it()
    {
        File.WriteAllText(Path.Combine(folder, "well.svg"), "<svg width='640' height='400' palette='elmaq'><g id='rope' x='300' y='200' dur='1'><g move='0 -150'><g id='bucket' y='40'><rect width='9' height='9'/></g></g></g></svg>");
        var panel = run.Screen.Add(new Panel(new Drawings(folder), "well"));
        var bucket = panel.Find("bucket")!;
        Assert.That(panel.PlaceOf(bucket), Is.EqualTo(bucket.OnScreen));
        ((Anim)panel.Find("rope")!).Time = 1;
        Assert.That(panel.PlaceOf(bucket), Is.EqualTo(bucket.OnScreen - new Vector2(0, 150)).Using<Vector2>((a, b) => Vector2.Distance(a, b) < .1f));
    }

    [Test]
    public void Nothing_is_drawn_while_nothing_changes()
    {
        var room = run.Screen.Add(new Panel(new Drawings(folder), "room"));
        var compositor = new Compositor(run.Screen);
        var window = new Frame(640, 360);
        Assert.That(compositor.Draw(window), Is.EqualTo(new[] { window.Area }));
        Assert.That(compositor.Draw(window), Is.Empty);
        room.Find("door")!.Visible = false;
        Assert.That(compositor.Draw(window).Single(),
            Is.EqualTo(new SKRectI(25, 40, 85, 165)).Using<SKRectI>((a, b) => Math.Abs(a.Left - b.Left) < 3 && Math.Abs(a.Bottom - b.Bottom) < 3));
    }

    [TestCase(1280, 720, 640, 360)]
    [TestCase(1000, 1000, 500, 500)]
    [TestCase(3840, 1080, 1920, 540)]
    public void The_game_is_in_the_middle_of_any_window(int width, int height, float x, float y)
    {
        var box = new Letterbox(width, height);
        Assert.That(Vector2.Distance(box.FromPixels(new(x, y)), new(640, 360)), Is.LessThan(1));
        Assert.That(box.FromPixels(new(box.Area.Left, box.Area.Top)), Is.EqualTo(Vector2.Zero));
        Assert.That(box.Area.Width / (float)box.Area.Height, Is.EqualTo(16 / 9f).Within(.01));
    }

    static int Difference(Frame one, Frame other)
    {
        int most = 0;
        for (int y = 0; y < one.Height; y++)
        {
            Span<byte> a = one.Row(y, 0, one.Width), b = other.Row(y, 0, one.Width);
            if (a.SequenceEqual(b)) continue;
            for (int i = 0; i < a.Length; i++) most = Math.Max(most, Math.Abs(a[i] - b[i]));
        }
        return most;
    }
}
