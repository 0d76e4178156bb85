using SkiaSharp;

namespace Art;

/// <summary>A picture out of focus. It is made from a smaller one: nobody sees the difference, and it is ready in time for the next frame.</summary>
sealed class Haze : IDisposable
{
    const float LeastBlur = .8f; // pixels
    const float Finest = 1.2f; // pixels of the smaller picture

    readonly SKImage image;
    readonly SKRect place;

    Haze(SKImage image, SKRect place) => (this.image, this.place) = (image, place);

    /// <param name="blur">In pixels, like the place of the picture at this scale.</param>
    /// <returns>Null if the picture still looks sharp.</returns>
    public static Haze? Of(Picture picture, float scale, float blur)
    {
        if (blur < LeastBlur || picture.Tiled) return null;
        SKRect from = picture.PlaceAt(scale), place = SKRect.Inflate(from, blur * 3, blur * 3);
        int times = 2;
        while (blur / times > Finest * 2) times *= 2;
        int width = (int)MathF.Ceiling(place.Width / times), height = (int)MathF.Ceiling(place.Height / times);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var filter = SKImageFilter.CreateBlur(blur / times, blur / times);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.Clear();
        surface.Canvas.SaveLayer(paint);
        surface.Canvas.Scale(1f / times);
        surface.Canvas.Translate(-place.Left, -place.Top);
        surface.Canvas.DrawImage(picture.Reduced(times), from, new SKSamplingOptions(SKFilterMode.Linear));
        surface.Canvas.Restore();
        return new(surface.Snapshot(), SKRect.Create(place.Left, place.Top, width * times, height * times));
    }

    public void Dispose() => image.Dispose();

    public void Draw(SKCanvas canvas, SKPaint paint) => canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
}
