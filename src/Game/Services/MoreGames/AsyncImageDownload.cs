using SkiaSharp;

namespace Latchlight;

/// <summary>Other games that the server wants to show, and their pictures. Each picture is downloaded once, before it is needed, and kept.</summary>
public sealed class AsyncImageDownload : DDOLSingleton<AsyncImageDownload>
{
    const string baseImgUrl = "/escapeico/";
    const int FirstGames = 4, Largest = 4096;

    readonly Dictionary<string, Task<bool>> loadImgList = [];
    MoreGamesShow? nowShowData;
    Routine? chain;

    /// <summary>Where the next page of games begins.</summary>
    public int listIndex { get; set; }

    /// <summary>The game that is shown on its own, in large.</summary>
    public BigAd? Big { get; private set; }

    public List<AdList> Games { get; private set; } = [];

    /// <summary>The games that the shop may still show, the next one first.</summary>
    public List<AdList> shopShowList { get; private set; } = [];

    /// <summary>True if everything that is shown first is there.</summary>
    public bool IsReady => nowShowData != null && JsonDataRecode.instance.hasReadyMoreGamesJson;

    /// <summary>True if there are games that the player can look at and get.</summary>
    public bool HasGames => IsReady && Games.Count > 0 && JsonManagerEvent.instance.hasConn;

    /// <summary>The file with the picture for the button in the options, or null.</summary>
    public string? MoreGamesImg => JsonDataRecode.instance.needShowNewMoreGameImg() && Big?.MoreGamesImg is { } name && GetFileIsDown(name) ? name : null;

    // The names of the pictures, here and on the server.
    public static (string File, string Url) LargeOf(BigAd game) => (game.Appcode + "Bad01", game.AppImg + "Bad01.jpg");
    public static (string File, string Url) BannerOf(AdList game) => (game.Appcode + "Shop", game.AppImg + "Shop.jpg");
    public static (string File, string Url) CardOf(AdList game) => (game.Appcode + "Mad", game.AppImg + "Mad.png");

    /// <param name="needUpdate">Whether the server names other games or pictures than before.</param>
    public void checkMoreGameInfo(MoreGamesShow showData, bool needUpdate)
    {
        if (!Outside.instance.HasShop || Server.instance.Address == null || showData == nowShowData) return;
        nowShowData = showData;
        Big = showData.BigAd is { Appcode: not null, AppImg: not null } big ? big : null;
        Games = [.. (showData.AdList ?? []).Where(game => game is { Appcode: not null, AppImg: not null })];
        shopShowList = [.. Games.Where(IsNew)];
        if (JsonDataRecode.instance.hasReadyMoreGamesJson && !needUpdate)
        {
            ShowOnTitle();
            return;
        }
        JsonDataRecode.instance.updateMoreGameInfo();
        chain?.Stop();
        loadImgList.Clear();
        chain = Routine.Start(this, FetchAll);

        // The player has seen it only a few times and never pressed it.
        static bool IsNew(AdList game) =>
            JsonManagerEvent.instance.GetAdShowTime(game.Appcode!, DataType.adShowShop) < game.MaxShows
            && JsonManagerEvent.instance.GetAdClickTime(game.Appcode!) == 0;
    }

    static void ShowOnTitle() => (LevelChanger.instance.Current as MainMenu)?.ShowMoreGames();

    async Task FetchAll(Routine routine)
    {
        BigAd[] large = Big == null ? [] : [Big];
        if (!await Fetch(routine, [.. large.Select(LargeOf), .. shopShowList.Take(1).Select(BannerOf), .. Games.Take(FirstGames).Select(CardOf)])) return;
        JsonDataRecode.instance.setReadyMoreGames();
        ShowOnTitle();
        if (Big?.MoreGamesImg is { } name && await Fetch(routine, [(name, name + ".png")])) JsonDataRecode.instance.setMoreGameImg(name);
    }

    /// <returns>False if one of them can't be downloaded.</returns>
    public async Task<bool> Fetch(Routine routine, IEnumerable<(string File, string Url)> pictures)
    {
        foreach (var picture in pictures)
        {
            var request = SetAsyncImage(picture);
            await routine.Until(() => request.IsCompleted);
            if (!request.Result) return false;
        }
        return true;
    }

    /// <summary>Makes sure that a picture is there. If it can't be downloaded,
    /// the game doesn't try again until the server names other games or pictures.</summary>
    Task<bool> SetAsyncImage((string File, string Url) picture)
    {
        if (GetFileIsDown(picture.File)) return Task.FromResult(true);
        if (LocalFiles.PathOf(picture.File) is not { } path) return Task.FromResult(false);
        if (!loadImgList.TryGetValue(picture.File, out var request))
            loadImgList[picture.File] = request = Download(Server.instance.Get(baseImgUrl + picture.Url), path);
        return request;
    }

    public static bool GetFileIsDown(string name) => File.Exists(LocalFiles.PathOf(name));

    static async Task<bool> Download(Task<byte[]> coming, string path)
    {
        try
        {
            using var data = SKData.CreateCopy(await coming);
            using var codec = SKCodec.Create(data);
            if (codec is not { Info: { Width: <= Largest, Height: <= Largest } }) throw new InvalidDataException("This isn't a picture, or it is too large.");
            using var picture = new SKBitmap(codec.Info);
            if (codec.GetPixels(codec.Info, picture.GetPixels()) != SKCodecResult.Success) throw new InvalidDataException("The picture is damaged.");
            using var encoded = picture.Encode(SKEncodedImageFormat.Png, 100);
            LocalFiles.Write(path, encoded.ToArray());
            return true;
        }
        catch (Exception e) // anything can go wrong on the way
        {
            Log.Info($"{Path.GetFileName(path)} load error>>>>>>>>>> {e.Message}");
            return false;
        }
    }

    /// <summary>The game that the shop shows now, or null if its picture isn't there yet.</summary>
    public AdList? TakeBanner()
    {
        if (shopShowList is not [{ Appcode: { } id } game, ..]) return null;
        if (!GetFileIsDown(BannerOf(game).File))
        {
            SetAsyncImage(BannerOf(game));
            return null;
        }
        if (JsonManagerEvent.instance.GetAdShowTime(id, DataType.adShowShop) + 1 >= game.MaxShows) UpdateShopListIndex(id); // this is the last time
        return game;
    }

    /// <summary>Lets the shop go on to the next game, if this one is the current one.</summary>
    public void UpdateShopListIndex(string id)
    {
        if (shopShowList is not [{ Appcode: var first }, ..] || first != id) return;
        shopShowList.RemoveAt(0);
        if (shopShowList is [var next, ..]) SetAsyncImage(BannerOf(next));
    }

    /// <summary>Removes a game that the player has looked at.</summary>
    public void DelClickList(string appcode)
    {
        shopShowList.RemoveAll(game => game.Appcode == appcode);
        Games.RemoveAll(game => game.Appcode == appcode);
    }
}
