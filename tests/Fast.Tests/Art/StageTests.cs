using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Art.Tests;

public class StageTests
{
    [Test]
    public void Drawing_what_changed_is_as_good_as_drawing_everything([Values("01", "01_1", "01_3", "01_4")] string name)
    {
        var view = new LevelFolder(Samples.Parts).Read(Path.Combine(Samples.Folder, "..", "src", "Chapters", "Elmaq", "Levels", "01", name + ".svg"));
        var random = new Random(1);
        var stage = new Stage(view, .5f);
        var window = new Frame(700, 300);
        for (int i = 0; i < 30; i++)
        {
            var node = view.Nodes[random.Next(1, view.Nodes.Count)];
            if (!stage.Hidden.Remove(node)) stage.Hidden.Add(node);
            stage.Times[view.Animations[random.Next(view.Animations.Count)].Id] = random.Next(5) / 4f;
            if (i % 5 == 0)
                stage.Poses[node] = new(Matrix3x2.CreateRotation(i) * node.Transform * Matrix3x2.CreateTranslation(i, 20), .8f) { Tint = new(1, .5f, i / 30f) };
            if (i % 3 == 0 && !stage.Raised.Remove(node)) stage.Raised[node] = 1 + i % 4;
            foreach (var changed in stage.Refresh()) stage.Picture.CopyTo(window, 50, -30, changed);

            var whole = new Stage(view, .5f);
            whole.Hidden.Clear();
            whole.Hidden.UnionWith(stage.Hidden);
            foreach (var (clip, time) in stage.Times) whole.Times[clip] = time;
            foreach (var (moved, pose) in stage.Poses) whole.Poses[moved] = pose;
            foreach (var (raised, height) in stage.Raised) whole.Raised[raised] = height;
            var expected = new Frame(window.Width, window.Height);
            whole.Picture.CopyTo(expected, 50, -30, whole.Refresh().Single());
            Assert.That(Difference(window, expected), Is.LessThan(24), $"step {i}"); // Skia samples rotated pictures a little differently in each area
        }
    }

    [Test]
    public void The_object_seen_at_a_place_answers_with_its_voice()
    {
        var view = Samples.Read("""
            <room/><owl x='200' y='400' s='2'/><owl x='500' y='400' s='2'/><rect x='400' y='200' width='200' height='300' fill='#843'/>
            <g id='bird'><owl x='800' y='400' s='2'/></g><g voice='wind'><rect x='1000' y='300' width='100' height='100' fill='#fff'/></g><g id='light'><dim/></g>
            """);
        var stage = new Stage(view);
        string[] Heard() => [.. new[] { 200, 500, 800, 1050 }.Select(x => stage.SeenAt(new(x, 360)).Voice)];
        Assert.That(Heard(), Is.EqualTo(["owl", "", "owl", "wind"]), "one sits behind a board");
        var bird = view.Find("bird")!;
        stage.Poses[bird] = new(bird.Transform * Matrix3x2.CreateTranslation(-300, 0), 1);
        Assert.That(Heard(), Is.EqualTo(["owl", "owl", "", "wind"]), "one has flown before it");
    }

    [Test]
    public void Objects_answer_a_press_but_walls_and_skies_do_not()
    {
        var view = Samples.Read("""
            <sky t='2' mx='900' my='100' q='40'/><path d='M0 300H1280V720H0Z' fill='#374'/><brickwall x='40' y='320' w='300' h='200'/><bigwheel x='1100' y='300' q='100'/>
            <g x='600' y='400'><rect width='300' height='200' fill='#843'/></g><g x='700' y='300'><rect width='40' height='400' fill='#ca8'/></g>
            <g x='400' y='600' firm='1'><rect width='100' height='100' fill='#999'/></g><path d='M960 400V700' fill='none' stroke='#5a3' stroke-width='30'/>
            <circle cx='1200' cy='600' r='40' opacity='0' voice='wind'/>
            """);
        var now = new NodeState[view.Nodes.Count];
        NodeState.Fill(now, view.Nodes, new HashSet<Node>(), _ => null);
        Picture? At(int x, int y) => view.ThingAt(new(x, y), now, SKRect.Create(1280, 720), 1);
        (string What, int X, int Y)[] places =
        [
            ("moon", 900, 100), ("sky", 300, 100), ("meadow", 300, 560), ("bricks", 100, 400), ("air in a wheel", 1130, 200),
            ("box", 650, 450), ("chimney", 450, 650), ("thick line", 965, 500), ("nothing but air", 1200, 600),
        ];
        Assert.That(places.Where(place => At(place.X, place.Y) != null).Select(place => place.What),
            Is.EqualTo(["moon", "air in a wheel", "box", "thick line"]));
        Assert.That(At(900, 100)!.Width, Is.LessThan(90), "without its glow");

        using var box = At(650, 450)!.Pixels.AsImage();
        Assert.That(new[] { 50, 120, 200 }.Select(x => box.PeekPixels().GetPixelColor(x, 100).Alpha), Is.EqualTo([255, 0, 255]), "a post stands before it");
    }

    [Test]
    public void Lines_lenses_and_blurred_objects_leave_nothing_behind()
    {
        var view = Samples.Read("""
            <g id='back'><room/></g><g id='focus' dur='1'><g blur='12; 0' tint='#46f; #fff'><gem x='900' y='200' s='2'/><rect x='1000' y='150' width='100' height='100' fill='#fff'/></g></g>
            <g id='secret' through='torch 90 30'><gem x='300' y='300' s='3'/></g><g id='card' through='torch 50'><gem x='340' y='300'/></g><g id='torch'/><cord id='wire' x='20'/><snowing/><g id='light'><dim/></g>
            """);
        Node torch = view.Find("torch")!, wire = view.Find("wire")!;
        var stage = new Stage(view, .5f);
        for (int i = 0; i < 8; i++)
        {
            Set(stage, i);
            stage.Refresh();
            var whole = new Stage(view, .5f);
            Set(whole, i);
            whole.Refresh();
            // Skia draws the edges of a line a little differently in each area.
            Assert.That(Difference(stage.Picture, whole.Picture), Is.LessThan(40), $"step {i}");
        }

        void Set(Stage stage, int i)
        {
            stage.Times["focus"] = i / 7f;
            stage.Times["clip"] = i / 9f;
            stage.Poses[torch] = new(Matrix3x2.CreateTranslation(200 + i * 30, 320), 1);
            stage.Lines[wire] = i % 4 == 3 ? [] : [new(100, 100), new(400 + i * 50, 200 - i * 9), new(900, 500)];
        }
    }

    [Test]
    public void The_highest_lies_on_top_in_its_own_tint()
    {
        var view = Samples.Read("<g id='red'><rect width='9' height='9' fill='#ff0000'/></g><g id=''><g id='white'><rect width='9' height='9' fill='#ffffff'/></g></g><g id='blue'><rect width='9' height='9' fill='#0000ff'/></g>");
        var stage = new Stage(view);
        Node red = view.Find("red")!, white = view.Find("white")!;
        string Seen()
        {
            stage.Refresh();
            using var image = SKBitmap.FromImage(stage.Picture.AsImage());
            return image.GetPixel(4, 4).ToString();
        }

        Assert.That(Seen(), Is.EqualTo("#ff0000ff"));
        (stage.Raised[red], stage.Raised[white]) = (2, 1);
        Assert.That(Seen(), Is.EqualTo("#ffff0000"));
        stage.Raised[white] = 3;
        Assert.That(Seen(), Is.EqualTo("#ffffffff"));
        stage.Poses[white] = new(white.Transform, 1) { Tint = new(.2f, .4f, 1) };
        Assert.That(Seen(), Is.EqualTo("#ff3366ff"));
    }

    [Test]
    public void An_object_may_leave_the_picture_on_either_side([Values(0, 1280)] int edge)
    {
        var view = Samples.Read("<g id='door'><rect x='0' y='0' width='100' height='100' fill='#d03020'/></g>");
        var stage = new Stage(view);
        stage.Refresh();
        for (int x = edge - 103; x <= edge + 3; x++)
        {
            stage.Poses[view.Find("door")!] = new(Matrix3x2.CreateTranslation(x, 0), 1);
            Assert.That(() => stage.Refresh(), Throws.Nothing);
        }
    }

    [Test]
    public void Light_looks_the_same_as_in_Skia([Values("<dim/>", "<lit x='600' y='300'/>", "<grain/>")] string light, [Values(1, .6f)] float opacity)
    {
        var layer = Samples.Read($"<g id='light'>{light}</g>").Paint()[0];
        Frame ours = Noise(), theirs = Noise();
        layer.Picture.GlowAt(1).Shine(ours, default, ours.Area, opacity);
        var blend = layer.Blend == BlendMode.Overlay ? SKBlendMode.Overlay : SKBlendMode.SrcOver;
        using var paint = new SKPaint { ColorF = new(0, 0, 0, opacity), BlendMode = blend };
        using (var surface = theirs.Surface(theirs.Area)) layer.Picture.Draw(surface.Canvas, 1, paint);
        Assert.That(Difference(ours, theirs), Is.LessThan(3));

        static Frame Noise()
        {
            var frame = new Frame(1003, 700);
            var random = new Random(1);
            for (int y = 0; y < frame.Height; y++)
            {
                var row = frame.Row(y, 0, frame.Width);
                random.NextBytes(row);
                for (int alpha = 3; alpha < row.Length; alpha += 4) row[alpha] = 255;
            }
            return frame;
        }
    }

    [Test]
    public void Light_may_shrink()
    {
        const float Zoom = .6f;
        var layer = Samples.Read("<g id='light'><lit x='600' y='300'/></g>").Paint()[0];
        Frame ours = Grey(), theirs = Grey();
        layer.Picture.GlowAt(1).Shine(ours, new(100, 50), ours.Area, 1, Zoom);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Overlay };
        using (var surface = theirs.Surface(theirs.Area))
        {
            surface.Canvas.Translate(100, 50);
            surface.Canvas.Scale(Zoom);
            layer.Picture.Draw(surface.Canvas, 1, paint);
        }
        Assert.That(Difference(ours, Grey()), Is.GreaterThan(20), "there is light");
        Assert.That(Difference(ours, theirs), Is.LessThan(4));

        static Frame Grey()
        {
            var frame = new Frame(1000, 700);
            using var surface = frame.Surface(frame.Area);
            surface.Canvas.Clear(SKColors.Gray);
            return frame;
        }
    }

    [Test]
    public void Nodes_can_be_read_without_painting()
    {
        var view = Samples.Read("<g id='sign' hit='1 2 3 4'><emblem kind='lyon'/></g>"); // can't be painted
        Assert.That(view.Find("sign")!.Attributes["hit"], Is.EqualTo("1 2 3 4"));
        Assert.That(() => new Stage(view).Refresh(), Throws.TypeOf<ArtException>());
    }

    [Test]
    public void An_object_that_only_touches_the_edge_of_the_picture_is_not_painted([Values(1280, 1281, 1282)] int x)
    {
        var view = Samples.Read($"<g id='outside' display='none'><rect x='{x}' y='100' width='40' height='80'/></g>");
        var stage = new Stage(view);
        stage.Refresh();
        stage.Hidden.Clear();
        Assert.That(() => stage.Refresh(), Throws.Nothing);
    }

    [Test]
    public void Pictures_are_freed_and_painted_again()
    {
        var view = Samples.Read("<g id='back'><room/></g><lamp id='lamp' x='600' y='300'/><g><dim/></g>");
        var stage = new Stage(view);
        byte[] before = Samples.PixelsOf(stage);
        var back = FirstPicture(view);
        Assert.That(back.IsAlive);

        stage.Free();
        GC.Collect();
        Assert.That(stage.Refresh(), Is.Empty);
        Assert.That(back.IsAlive, Is.False);

        stage.Hidden.Add(view.Find("lamp")!);
        Assert.That(Samples.PixelsOf(stage), Is.Not.EqualTo(before));
        stage.Hidden.Clear();
        Assert.That(Samples.PixelsOf(stage), Is.EqualTo(before));
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // otherwise the test itself would keep the picture alive
    static WeakReference FirstPicture(View view) => new(view.Paint()[0].Picture);

    static int Difference(Frame a, Frame b)
    {
        int most = 0;
        for (int y = 0; y < a.Height; y++)
            foreach (var (ours, theirs) in a.Row(y, 0, a.Width).ToArray().Zip(b.Row(y, 0, b.Width).ToArray())) most = Math.Max(most, Math.Abs(ours - theirs));
        return most;
    }
}
