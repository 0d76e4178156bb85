using Latchlight;
using Latchlight.Workshop;

// Checks levels and plays them: the ones that are named, or all.
//   Elmaq_01 Elmaq_04        their rows and drawings, then every manner of playing
//   Elmaq_01 --sheet a.png   a picture of the window after each step
//   Elmaq_01 --films a.png   what each press sets in motion, in four moments
//   Elmaq_01 --near a.png    each close-up beside the place that it shows from afar
//   Elmaq_01 --last a.png    its close-ups as the player last sees them
//   Elmaq_01 --games         how hard its mini-games are, and other starts for them
//   Elmaq_01 --steps         the rows of its views, and what each of them does in the walkthrough
//   Elmaq_01 --names a.png   all views with their buttons, names and areas
//   --story FOLDER           what a player notices at each step of all levels
try
{
    var scenes = args.Where(word => LevelFolder.Find(word) != null).ToList();
    string? picture = args.SkipWhile(word => !word.StartsWith("--")).ElementAtOrDefault(1);
    if (args.FirstOrDefault(word => !word.StartsWith("--") && word != picture && !scenes.Contains(word)) is { } unknown)
    {
        Console.Error.WriteLine(LevelFolder.Missing(unknown));
        return 2;
    }
    if (picture == null && args.FirstOrDefault(word => word is "--story" or "--sheet" or "--films" or "--near" or "--last" or "--names") is { } option)
    {
        Console.Error.WriteLine($"{option} needs a file after it: {option} out.png");
        return 2;
    }
    if (args.Contains("--story")) Story.Write(scenes.Count > 0 ? scenes : LevelFolder.All, picture!);
    else if (args.Contains("--sheet")) LevelReport.DrawSheet(scenes[0], picture!);
    else if (args.Contains("--films")) LevelReport.DrawFilms(scenes[0], picture!);
    else if (args.Contains("--near")) LevelReport.DrawNear(scenes[0], picture!);
    else if (args.Contains("--last")) LevelReport.DrawLast(scenes[0], picture!);
    else if (args.Contains("--names")) LevelReport.DrawNames(scenes[0], picture!);
    else if (args.Contains("--games")) foreach (string scene in scenes) LevelReport.MeasureGames(scene);
    else if (args.Contains("--steps")) foreach (string scene in scenes) LevelReport.PrintSteps(scene);
    else
    {
        int faults = 0;
        foreach (string scene in scenes.Count > 0 ? scenes : LevelFolder.All)
        {
            var found = LevelReport.Of(scene);
            foreach (string fault in found) Console.WriteLine(fault);
            Console.WriteLine(found.Count == 0 ? $"{scene}: won in every manner" : $"{scene}: {found.Count} fault{(found.Count == 1 ? "" : "s")}");
            faults += found.Count;
        }
        return faults == 0 ? 0 : 1;
    }
    return 0;
}
catch (Exception e) when (e is LevelFault or Art.ArtException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
