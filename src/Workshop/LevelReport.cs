using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>Everything that can be found out about a level without a person.</summary>
public static class LevelReport
{
    /// <summary>Checks a level's rows and drawings, then plays it in every manner.</summary>
    /// <param name="open">Opens the level, if it isn't part of a chapter.</param>
    public static IReadOnlyList<string> Of(string scene, Func<bool>? open = null) => FaultsIn(scene, faults =>
    {
        Check(scene, open, faults);
        Play(scene, open, faults);
    });

    /// <summary>Checks a level's rows and drawings without playing it. That takes only a moment.</summary>
    /// <param name="also">Finds more faults while the level is open.</param>
    public static IReadOnlyList<string> Checked(string scene, Func<IEnumerable<string>>? also = null) =>
        FaultsIn(scene, faults => Check(scene, null, faults, also));

    /// <summary>Plays a level in every manner, without checking it first.</summary>
    public static IReadOnlyList<string> Played(string scene) => FaultsIn(scene, faults => Play(scene, null, faults));

    /// <summary>Collects what is found, and every error that is logged meanwhile.</summary>
    static List<string> FaultsIn(string scene, Action<List<string>> find)
    {
        var faults = new List<string>();
        int thread = Environment.CurrentManagedThreadId; // other levels may be open at the same time
        void Hear(LogLevel level, string line)
        {
            if (level == LogLevel.Error && Environment.CurrentManagedThreadId == thread) faults.Add(line);
        }
        Log.Written += Hear;
        try
        {
            find(faults);
        }
        catch (Exception e)
        {
            faults.Add(Told(e, faults));
        }
        finally
        {
            Log.Written -= Hear;
            LevelFolder.Find(scene)?.Drawings.Forget();
        }
        return faults;
    }

    static void Check(string scene, Func<bool>? open, List<string> faults, Func<IEnumerable<string>>? also = null)
    {
        using var player = new LevelPlayer(scene, open);
        faults.AddRange(LevelChecks.Faults(scene));
        if (also != null) faults.AddRange(also());
    }

    static void Play(string scene, Func<bool>? open, List<string> faults)
    {
        int found = faults.Count;
        foreach (var manner in Enum.GetValues<Manner>())
        {
            Play(scene, manner, open, faults);
            if (faults.Count > found && manner == Manner.Straight) return; // the other manners would only repeat it
        }
    }

    static void Play(string scene, Manner manner, Func<bool>? open, List<string> faults)
    {
        try
        {
            bool isGuided = manner == Manner.Straight, hasStar = manner == Manner.Skips && open == null;
            using var player = new LevelPlayer(scene, open, isGuided, seed: 1 + (int)manner, hasStar);
            if (manner == Manner.Straight) player.StepDone = step =>
            {
                if (GameManager.instance!.Toast.Refusals > 0)
                    throw new LevelFault($"{LevelPlayer.Name(step)}: the player did the right thing, but reads that it doesn't work");
            };
            if (manner != Manner.Remembers || LevelPlayer.CanRemember) player.Play(manner);
        }
        catch (Exception e)
        {
            faults.Add($"{scene}, {manner}: {Told(e, faults)}");
        }
    }

    /// <summary>The message of an error. It includes the stack trace only if the error is unforeseen and no earlier fault explains it.</summary>
    static string Told(Exception e, List<string> faults) => e is LevelFault or Art.ArtException or IOException || faults.Count > 0 ? e.Message : e.ToString();

    /// <summary>Draws the window after each step: first the close-up of the step, then the room.</summary>
    public static void DrawSheet(string scene, string file)
    {
        var sheet = new Sheet();
        using var player = new LevelPlayer(scene);
        sheet.Add("at first");
        var drawn = new HashSet<int>();
        player.StepDone = step =>
        {
            if (!drawn.Add(step.stepIndex)) return; // the step was undone when its view was closed for the previous picture
            string title = $"{step.stepIndex}  {step.roomId}  {string.Join(", ", step.actions.Select(LevelPlayer.Name))}";
            sheet.Add(title);
            if (RoomManager.instance.CurrentRoomPart is not { IsRoom: false }) return;
            player.GoHome();
            sheet.Add("");
        };
        player.Play(Manner.Straight);
        sheet.Save(file);
    }

    /// <summary>Draws each close-up as the player last sees it: after its last step if the way to it then closes,
    /// otherwise just before the player leaves the level.</summary>
    public static void DrawLast(string scene, string file)
    {
        var sheet = new Sheet();
        using var player = new LevelPlayer(scene);
        player.StepDone = _ =>
        {
            if (RoomManager.instance.CurrentRoomPart is { IsRoom: false } part) sheet.Add(part.id);
            if (GameManager.instance!.CurRoomSteps.Count(step => !step.HasFinish) != 1) return; // only the exit is left
            foreach (string view in RoomManager.instance.Parts.Where(part => !part.IsRoom && LevelLook.CanOpen(part)).Select(part => part.id).ToList())
                if (player.TryToGo(view)) sheet.Add(view);
            player.GoHome();
        };
        player.Play(Manner.Straight);
        sheet.Save(file);
    }

    /// <summary>Draws what each press of the walkthrough sets in motion, then what else answers a press before the player leaves.</summary>
    public static void DrawFilms(string scene, string file)
    {
        using var player = new LevelPlayer(scene);
        var films = new Films(player);
        player.StepDone = _ =>
        {
            if (GameManager.instance!.CurRoomSteps.Count(step => !step.HasFinish) != 1) return; // only the exit is left
            foreach (var part in RoomManager.instance.Parts.Where(LevelLook.CanOpen).ToList())
            {
                var presses = part.Presses.Where(press => !press.Row.Flattened().OfType<Effects.EndLevel>().Any());
                foreach (var button in presses.Select(press => press.Button).Distinct().Where(button => !films.Has(part, button)).ToList())
                    if (player.TryToGo(part.id) && button.IsWithinReach) player.TryToPress(button);
            }
            player.GoHome();
        };
        player.Play(Manner.Straight);
        films.Save(file);
    }

    /// <summary>Draws each close-up beside the place that it shows from afar, and names what may be missing in it.</summary>
    public static void DrawNear(string scene, string file)
    {
        var near = new Near();
        using var player = new LevelPlayer(scene);
        near.Look();
        player.StepDone = _ => near.Look();
        player.Play(Manner.Straight);
        near.Save(file);
        foreach (string view in near.Missing) Console.WriteLine(view);
    }

    /// <summary>Measures mini-games by their own rules and proposes starts for them.</summary>
    public static void MeasureGames(string scene)
    {
        using var player = new LevelPlayer(scene);
        var games = RoomManager.instance.Parts.SelectMany(part => part.Puzzles.OfType<PuzzleGame>().Select(game => (part, game))).ToList();
        if (games.Count == 0) Console.WriteLine($"{scene} has no mini-games.");
        foreach (var (part, game) in games) Console.WriteLine($"{part.GetType().Name}: {game.GetType().Name}\n{game.Measure()}");
    }

    /// <summary>Prints the rows of each view, and what each of them does in the walkthrough.</summary>
    public static void PrintSteps(string scene)
    {
        using var player = new LevelPlayer(scene);
        var rows = new LevelRows(LevelFolder.Find(scene)!);
        foreach (var part in RoomManager.instance.Parts) Console.WriteLine($"{part}\n{string.Concat(rows.Of(part).Select(row => $"  {row}\n"))}");
    }

    /// <summary>Draws each view as it looks at first, with its buttons and their names.</summary>
    public static void DrawNames(string scene, string file)
    {
        const float Scale = .5f;
        using var player = new LevelPlayer(scene);
        var parts = RoomManager.instance.Parts.ToList();
        const int Columns = 3, Width = 640, Height = 360;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * Width, (parts.Count + Columns - 1) / Columns * Height));
        using var line = new SKPaint { Color = SKColors.Yellow, IsStroke = true, StrokeWidth = 1.5f };
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 12);
        foreach (var (i, part) in parts.Index())
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % Columns * Width, i / Columns * Height);
            surface.Canvas.ClipRect(SKRect.Create(Width, Height));
            var (picture, _) = part.Panel.Refresh(Scale / part.Panel.Scale);
            using var image = picture.AsImage();
            surface.Canvas.DrawImage(image, part.Panel.Seen.Left * Scale, part.Panel.Seen.Top * Scale, SKSamplingOptions.Default);
            foreach (var button in part.Panel.Objects.OfType<BaseButton>().Where(button => button.HasArea))
            {
                var area = new SKMatrix(Scale, 0, 0, 0, Scale, 0, 0, 0, 1).MapRect(button.Bounds);
                surface.Canvas.DrawRect(area, line);
                surface.Canvas.DrawText(button.HintName ?? button.Name, area.Left + 3, area.Top + 13, SKTextAlign.Left, font, ink);
            }
            surface.Canvas.DrawText(part.id, 6, Height - 8, SKTextAlign.Left, font, ink);
            surface.Canvas.Restore();
        }
        using var data = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }
}
