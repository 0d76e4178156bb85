using Art;
using Desktop;
using Latchlight;

const int Refused = 2;

Log.Written += (level, line) =>
{
    if (level != LogLevel.Info) Console.Error.WriteLine(line);
};
try
{
    var options = new Options(args);
    Beginning.Check(options);
    if (options.Picture != null)
    {
        PictureFile.Draw(options);
        return 0;
    }
    using var play = new Play(options);
    play.Run();
    return 0;
}
catch (Exception e) when (CauseOf(e) is Refusal or ArtException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(CauseOf(e).Message);
    // Players who start the game by its icon see no terminal.
    if (CauseOf(e) is NoSavesException { IsRunning: var isRunning })
        GameWindow.Tell(QVLocalization.Read("phrases", Languages.Preferred)[isRunning ? "Save/Running" : "Save/Failed"]);
    return Refused;
}

// Errors on other threads, or at the first use of a class, come wrapped.
static Exception CauseOf(Exception e) => e is AggregateException or TypeInitializationException ? CauseOf(e.InnerException!) : e;
