using System.Diagnostics;
using Desktop;
using Latchlight;
using SkiaSharp;
using Frame = Art.Frame;

using var window = new GameWindow("x", new SKSizeI(1920, 1080));
using var run = new Run(new Preferences());
var beginning = new Beginning(new Options(["Elmaq_01"]));
while (!beginning.GoOn()) run.Advance(Clock.Frame);
var compositor = new Compositor(run.Screen);
var frame = window.Frame;
compositor.Draw(frame);
foreach (var p in run.Screen.Panes.OfType<Panel>()) p.Refresh(1.5f);
var rooms = RoomManager.Instance();
var best = new List<(double, double)>();
for (int n = 0; n < 12; n++)
{
    run.Finger.Press(new(900, 450));
    for (int i = 0; i < 48; i++)
    {
        run.Advance(1 / 60.0);
        var w = Stopwatch.StartNew();
        var changed = compositor.Draw(frame);
        double b = w.Elapsed.TotalMilliseconds;
        window.Show(changed);
        double c = w.Elapsed.TotalMilliseconds - b;
        if (n == 0) best.Add((b, c)); else best[i] = (Math.Min(b, best[i].Item1), Math.Min(c, best[i].Item2));
    }
    run.Finger.Release(new(900, 450));
    run.Advance(.1);
    rooms.BackToPrevRoom();
    for (int i = 0; i < 30; i++) { run.Advance(1 / 60.0); window.Show(compositor.Draw(frame)); }
}
Console.WriteLine(string.Join(" ", best.Select(b => $"{b.Item1:0.0}+{b.Item2:0.0}")));
foreach (var p in run.Screen.Panes.OfType<Panel>()) if (p.IsShown || p.Name is "frame" or "01_0") Console.WriteLine($"{p.Name} {p.IsOpaque} {p.Filled.Length} {p.Refresh(1.5f).Picture.Area}");
