using Art;
using Desktop;

const int Refused = 2;

Log.Written += (_, line) => Console.Error.WriteLine(line);
try
{
    var options = new Options(args);
    if (options.Picture != null)
    {
        PictureFile.Draw(options);
        return 0;
    }
    using var play = new Play(options);
    play.Run();
    return 0;
}
catch (Exception e) when (e.GetBaseException() is Refusal or ArtException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.GetBaseException().Message);
    return Refused;
}
