namespace Latchlight;

/// <summary>Shows other games: one in large, or four at a time.</summary>
public sealed class MoreGames : Window
{
    [FromDrawing] readonly InterfaceButton close = null!, next = null!;
    [FromDrawing] readonly GotoUrl big = null!;
    [FromDrawing] readonly GotoUrl[] games = null!;

    public MoreGames(Scene scene) : base(scene, "games", ("large", 0))
    {
        close.onClick = Back;
        next.onClick = show;
    }

    static AsyncImageDownload Loader => AsyncImageDownload.instance;

    /// <summary>Shows the large game, until the player has seen it often enough or looked at it. After that, shows the others.</summary>
    public void autoShow()
    {
        if (Loader.Big is { Appcode: { } id } game && AsyncImageDownload.GetFileIsDown(AsyncImageDownload.LargeOf(game).File)
            && JsonManagerEvent.instance.GetAdShowTime(id, DataType.adShowBad) <= game.MaxShows && JsonManagerEvent.instance.GetAdClickTime(id) == 0)
        {
            Open(isLarge: true);
            Fill(big, AsyncImageDownload.LargeOf(game).File, id);
        }
        else show();
    }

    /// <summary>Shows the next four games as soon as their pictures are there. If there are fewer than four, they repeat.</summary>
    public void show() => Routine.Start(this, async routine =>
    {
        if (Loader.Games.Count == 0) return;
        var page = games.Select((_, i) => Loader.Games[(Loader.listIndex + i) % Loader.Games.Count]).ToList();
        if (!await Loader.Fetch(routine, page.Select(AsyncImageDownload.CardOf))) return;
        Loader.listIndex = (Loader.listIndex + page.Count) % Loader.Games.Count;
        Open(isLarge: false);
        foreach (var (place, game) in games.Zip(page)) Fill(place, AsyncImageDownload.CardOf(game).File, game.Appcode!);
    });

    void Open(bool isLarge)
    {
        Clear();
        Panel.Set("large", isLarge ? 1 : 0);
        big.Visible = isLarge;
        foreach (var place in games) place.Visible = !isLarge;
        next.Visible = !isLarge && Loader.Games.Count > games.Length;
        Open();
    }

    void Fill(GotoUrl place, string file, string id)
    {
        Lay(file, place);
        place.setId(id);
    }
}
