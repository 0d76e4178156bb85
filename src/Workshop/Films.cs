using Art;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>What each press of the walkthrough sets in motion, in four moments.
/// Some mistakes only show there: a key that turns with its bow in the lock, a fish that leaps tail first.</summary>
sealed class Films
{
    const double Step = .15, Longest = 9;                                       // seconds
    const double FineStep = .05, Start = .5;                                    // a lid may open in a third of a second
    const double Change = .45;                                                  // while one view follows another, nothing is filmed
    const int Moments = 4, Width = 384, Title = 20, Gap = 4, PageHeight = 1500;
    const int Coarse = 8, Across = 1280 / Coarse, Down = 720 / Coarse;          // movements are looked for in a picture this much smaller
    const string Again = ", again";
    const double ToTheBar = .6;                                                 // until an item has flown there
    const int Bar = 1176;                                                       // items that fly into the bar don't count
    const int Room = 40, Narrowest = 400;                                       // what moves is shown with some room around it
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    sealed record Shot(Frame Picture, byte[] Look, string View, double Time);   // Time since the press
    sealed record Film(string Title, double Seconds, SKImage[] Pictures, byte[] Middle);

    readonly Dictionary<string, Film> films = [];                               // the longest one of each button, and of its later uses if they look different
    readonly HashSet<string> used = [];
    List<Shot> shots = [];                                                      // since the last press
    Shot[] before = [];                                                         // the last two pictures before it. What differs between them moves anyway
    string press = "";
    bool isItem;
    double pressed, next;

    public Films(LevelPlayer player)
    {
        player.Pressed = button =>
        {
            Cut();
            (before, shots, pressed, next) = ([.. shots.TakeLast(2)], [], Clock.instance.Now, 0);
            isItem = button.IsItem;
            press = NameOf(RoomManager.instance.CurrentRoomPart!, button);
            if (!used.Add(press)) press += Again;
        };
        player.Passed = run =>
        {
            double time = run.Clock.Now - pressed;
            if (time < next || time > Longest) return;
            next = time + (time < Start ? FineStep : Step) - .001;
            shots.Add(Take(time));
        };
    }

    static string NameOf(RoomPart part, BaseButton button) => $"{part.id} {button.Name}";

    public bool Has(RoomPart part, BaseButton button) => films.ContainsKey(NameOf(part, button));

    static Shot Take(double time)
    {
        var picture = new Frame(1280, 720);
        new Compositor(Screen.instance).Draw(picture);
        using var image = picture.AsImage();
        using var small = new SKBitmap(new SKImageInfo(Across, Down, SKColorType.Bgra8888));
        using (var canvas = new SKCanvas(small)) canvas.DrawImage(image, SKRect.Create(1280, 720), SKRect.Create(Across, Down), smooth, null);
        return new(picture, small.Bytes, GameManager.instance?.Views.CurrentRoomPart?.id ?? "", time);
    }

    /// <summary>Ends the film of the last press. If the view changed by itself, what happened afterwards is a film of its own.</summary>
    void Cut()
    {
        if (press.Contains(" Goto") && !press.Contains(" GotoRoom")) return; // only a close-up that opens
        foreach (var part in shots.GroupBy(shot => shot.View))
        {
            bool isFirst = part.Key == shots[0].View;
            double begin = part.First().Time + (isFirst ? 0 : Change);
            var own = part.Where(shot => shot.Time >= begin).ToList();
            string title = isFirst ? press : $"{press} -> {part.Key}";
            var always = isFirst && before.Length == 2 && before[0].View == part.Key ? Changes(before[0].Look, before[1].Look) : [];
            if (own.Count < 4 || Moved(own, always) is not { } moved) continue;
            var (area, last) = moved;
            double seconds = own[last].Time - begin;
            if (isItem && seconds < ToTheBar || films.TryGetValue(title, out var longer) && longer.Seconds >= seconds) continue;
            Shot At(double part) => own.MinBy(shot => Math.Abs(shot.Time - begin - seconds * part))!;
            byte[] middle = At(.6).Look;
            if (title.Contains(Again) && films.TryGetValue(title.Replace(Again, ""), out var first) && Changes(first.Middle, middle).Count < 12) continue;
            films[title] = new(title, seconds, [.. Enumerable.Range(0, Moments).Select(i => Part(At(.2 + .8 * i / (Moments - 1)).Picture, area))], middle);
        }
    }

    /// <summary>Where something moved, in the window, and the last picture in which it did.</summary>
    /// <param name="always">What moves anyway.</param>
    static (SKRect Area, int Last)? Moved(List<Shot> shots, HashSet<int> always)
    {
        int last = 0;
        var places = new HashSet<int>();
        for (int i = 1; i < shots.Count; i++)
        {
            var now = Changes(shots[i - 1].Look, shots[i].Look);
            now.ExceptWith(always);
            if (now.Count > 5) last = i;
            places.UnionWith(now);
        }
        if (last == 0) return null;
        float left = places.Min(place => place % Across) * Coarse - Room, right = places.Max(place => place % Across) * Coarse + Room;
        float top = places.Min(place => place / Across) * Coarse - Room, bottom = places.Max(place => place / Across) * Coarse + Room;
        float width = Math.Clamp(Math.Max(right - left, (bottom - top) / .7f), Narrowest, Bar), height = Math.Clamp(bottom - top, width / 2, 720);
        float x = Math.Clamp((left + right - width) / 2, 0, Bar - width), y = Math.Clamp((top + bottom - height) / 2, 0, 720 - height);
        return (SKRect.Create(x, y, width, height), last);
    }

    static HashSet<int> Changes(byte[] a, byte[] b)
    {
        return [.. Enumerable.Range(0, Across * Down).Where(place => place % Across < Bar / Coarse && Difference(place) > 36)];

        int Difference(int place) => Enumerable.Range(place * 4, 3).Sum(i => Math.Abs(a[i] - b[i]));
    }

    static SKImage Part(Frame picture, SKRect area)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, (int)(Width * area.Height / area.Width)));
        using var image = picture.AsImage();
        surface.Canvas.DrawImage(image, area, surface.Canvas.LocalClipBounds, smooth, null);
        return surface.Snapshot();
    }

    /// <summary>Draws the films below each other, on as many pages as they need: out.png, out-2.png and so on.</summary>
    public void Save(string file)
    {
        Cut();
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = new SKColor(0xff, 0xe2, 0xa4), IsAntialias = true };
        var left = new Queue<Film>(films.Values);
        for (int page = 1; left.Count > 0; page++)
        {
            using var surface = SKSurface.Create(new SKImageInfo(Moments * (Width + Gap), PageHeight));
            surface.Canvas.Clear(new SKColor(0x1e, 0x13, 0x26));
            int y = 0;
            for (; left.TryPeek(out var film) && y + Title + film.Pictures[0].Height <= PageHeight; y += Title + film.Pictures[0].Height + Gap)
            {
                left.Dequeue();
                surface.Canvas.DrawText($"{film.Title}   {film.Seconds:0.0} s", Gap, y + 15, SKTextAlign.Left, font, ink);
                foreach (var (i, picture) in film.Pictures.Index()) surface.Canvas.DrawImage(picture, i * (Width + Gap), y + Title, SKSamplingOptions.Default);
            }
            var format = file.EndsWith(".png") ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg;
            using var data = surface.Snapshot(new SKRectI(0, 0, Moments * (Width + Gap), y)).Encode(format, 90);
            File.WriteAllBytes(page == 1 ? file : Path.ChangeExtension(file, null) + $"-{page}" + Path.GetExtension(file), data.ToArray());
        }
    }
}
