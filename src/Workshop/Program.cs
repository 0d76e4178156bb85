using Latchlight;
using Latchlight.Workshop;

// Checks levels: all that are named, or all that are built.
int faults = 0;
Log.Written += (level, line) =>
{
    if (level == LogLevel.Info) return;
    Console.WriteLine($"  {level}: {line}");
    if (level == LogLevel.Error) faults++;
};
foreach (string scene in args)
{
    using (new LevelPlayer(scene))
        foreach (string fault in LevelChecks.Faults(scene))
        {
            faults++;
            Console.WriteLine(fault);
        }
    foreach (var manner in Enum.GetValues<Manner>())
        try
        {
            using var player = new LevelPlayer(scene);
            player.Play(manner);
            Console.WriteLine($"{scene} {manner}: won");
        }
        catch (Exception e) when (e is LevelFault or Art.ArtException)
        {
            faults++;
            Console.WriteLine($"{scene} {manner}: {e.Message}");
        }
}
return faults == 0 ? 0 : 1;
