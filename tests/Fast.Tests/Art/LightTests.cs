using SkiaSharp;

namespace Art.Tests;

/// <summary>Asks of small drawings what anyone can see. The things in them are as grey as the wall, so only light makes a difference.</summary>
public class LightTests
{
    const int Clear = 15; // of 255 steps: a difference that nobody overlooks

    // The first lamp hangs on the right. It is the weaker one, but objects are lit from there.
    const string Lamps = "<lit x='1040' y='300' w='400' k='.6'/><lit x='160' y='300' w='400'/><spot x='640' y='80' w='160' h='160'/>";

    const string Wall = "<rect width='1280' height='720' fill='#808080'/>", Lamp = "<circle cx='1040' cy='300' r='40'/>", Ball = "<circle cx='640' cy='300' r='70'/>",
        Post = "<rect x='600' y='350' width='80' height='250'/>", Glass = "<rect x='560' y='220' width='160' height='160' opacity='.5'/>";

    [TestCase("", 1040, 200, "lighter than", 640, 200, TestName = "A lamp lights the wall around it")]
    [TestCase("", 480, 570, "lighter than", 480, 460, TestName = "A lamp lights the floor below it")]
    [TestCase("", 160, 200, "lighter than", 1040, 200, TestName = "A strong lamp gives more light than a weak one")]
    [TestCase("", 640, 80, "lighter than", 640, 200, TestName = "A spotlight lights the wall")]
    [TestCase("<g scenery='far'><rect width='1280' height='360'/></g>", 640, 340, "lighter than", 640, 380, TestName = "The sky needs no lamp")]
    [TestCase($"{Wall}<barrel x='580' y='400' c='#c0c0c0'/><g id='own'><barrel x='700' y='400' c='#c0c0c0'/></g>", 700, 360, "lighter than", 580, 360, TestName = "Furniture may stand in the dark, but nothing that the player can use")]
    [TestCase(Ball + Glass, 700, 300, "lighter than", 580, 300, TestName = "A ball is lighter on the side of the first lamp, even behind glass")]
    [TestCase(Ball, 640, 240, "lighter than", 640, 360, TestName = "A ball is lighter at the top, even beside the lamp")]
    [TestCase("<rect x='390' y='150' width='500' height='300'/>", 840, 300, "lighter than", 440, 300, TestName = "A wide board gets lighter towards the first lamp")]
    [TestCase("<g id='wheel' transform='translate(640,300)'><circle r='70'/></g>", 700, 300, "as light as", 580, 300, TestName = "A wheel is lit alike on all sides, because it may turn")]
    [TestCase("<g id='wheel' transform='translate(640,300)'><circle r='70' fill='url(#ball)'/></g>", 670, 280, "lighter than", 610, 280, TestName = "A painted highlight is on the side of the first lamp")]
    [TestCase(Post, 679, 450, "lighter than", 672, 450, TestName = "An edge shines on the side of the first lamp")]
    [TestCase(Post, 607, 450, "warmer than", 600, 450, TestName = "An edge is blue on the other side, from the night outside")]
    [TestCase(Glass, 719, 300, "as light as", 712, 300, TestName = "An edge of glass doesn't shine")]
    [TestCase(Ball, 722, 300, "lighter than", 558, 300, TestName = "A shadow falls on the wall, away from the first lamp")]
    [TestCase(Post, 690, 616, "lighter than", 610, 616, TestName = "A shadow lies on the floor, away from the first lamp")]
    [TestCase(Glass, 530, 300, "as light as", 558, 300, TestName = "Glass throws no shadow")]
    [TestCase(Lamp, 1040, 255, "as light as", 1040, 345, TestName = "A lamp throws no shadow")]
    [TestCase(Lamp, 1040, 275, "as light as", 1040, 325, TestName = "A lamp has no dark side")]
    [TestCase("<circle cx='640' cy='300' r='70'/><circle cx='640' cy='300' r='80' fill='url(#lamplight)'/>", 640, 240, "as light as", 640, 360, TestName = "Something that glows by itself has no dark side")]
    [TestCase($"<clipPath id='window'>{Ball}</clipPath><g clip-path='url(#window)'><g id='wheel'>{Ball}</g></g>", 700, 300, "as light as", 580, 300, TestName = "What moves behind a window takes no light along")]
    [TestCase("<g id='flame'><circle cx='1040' cy='300' r='40' fill='#c0c0c0'/></g><g id='plate'><circle cx='640' cy='300' r='40' fill='#c0c0c0'/></g>", 1040, 300, "lighter than", 640, 300, TestName = "A flame is lighter than it was painted")]
    public void Light(string things, int x, int y, string relation, int otherX, int otherY)
    {
        // The lamps are hidden. Otherwise their glow would cover what they do to the things.
        var stage = new Stage(Samples.Read($"<g id='back'>{Wall}</g><g id='things' fill='#808080'>{things}</g><g id='lamps' display='none'>{Lamps}</g>"));
        stage.Refresh();
        using var picture = SKBitmap.FromImage(stage.Picture.AsImage());
        SKColor here = picture.GetPixel(x, y), there = picture.GetPixel(otherX, otherY);
        int difference = relation == "warmer than"
            ? here.Red - here.Blue - (there.Red - there.Blue)
            : (here.Red + here.Green + here.Blue - there.Red - there.Green - there.Blue) / 3;
        Assert.That(difference,
            relation == "as light as" ? Is.InRange(-Clear, Clear) : Is.GreaterThan(Clear), $"At {x},{y} the picture must be {relation} at {otherX},{otherY}.");
    }

    [TestCase(Ball)]
    [TestCase(Post)]
    public void A_shadow_is_not_cut_off(string thing)
    {
        var picture = Samples.Read($"<g id='back'>{Wall}</g><g id='thing'>{thing}</g><g>{Lamps}</g>").Paint()[1].Picture;
        int Alpha(int x, int y) => picture.Pixels.All[(y * picture.Columns + x) * 4 + 3];
        var edges = Enumerable.Range(0, picture.Columns).SelectMany(x => new[] { Alpha(x, 0), Alpha(x, picture.Rows - 1) })
            .Concat(Enumerable.Range(0, picture.Rows).SelectMany(y => new[] { Alpha(0, y), Alpha(picture.Columns - 1, y) }));
        Assert.That(edges.Max(), Is.LessThan(4), "The shadow reaches farther than Shadow.Reach says.");
    }
}
