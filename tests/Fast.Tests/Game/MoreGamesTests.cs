using System.Numerics;
using SkiaSharp;

namespace Latchlight.Tests;

/// <summary>Other games that a server wants to show: their pictures, where they appear, and what a tap does.</summary>
public class MoreGamesTests
{
    static readonly Vector2 more = new(292, 490), firstCard = new(298, 363), large = new(640, 360), shop = new(204, 490), banner = new(640, 470);

    readonly List<string> links = [];
    HeardServer server = null!;
    string folder = "";
    Preferences saves = null!;
    GameRun run = null!;

    [SetUp]
    public void Begin()
    {
        server = new();
        folder = Directory.CreateTempSubdirectory("latchlight-").FullName;
        links.Clear();
        Start();
    }

    [TearDown]
    public void End()
    {
        Stop();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Stop()
    {
        run.Dispose();
        saves.Dispose();
    }

    void Start()
    {
        saves = new(folder);
        run = new GameRun(saves, seed: 1);
        Server.instance.Address = server.Address;
        (Outside.instance.Shop, Outside.instance.OpenLink) = ("shop:", links.Add);
        Opening.Title();
    }

    void Wait(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += Clock.Frame) run.Advance(Clock.Frame);
    }

    /// <summary>Waits until the last file that the server named is there, so that none comes later.</summary>
    void AwaitPictures() => Await(JsonDataRecode.instance.needShowNewMoreGameImg);

    void Await(Func<bool> isThere)
    {
        for (int i = 0; i < 5000 && !isThere(); i++)
        {
            run.Advance(Clock.Frame);
            Thread.Sleep(1);
        }
        Assert.That(isThere());
    }

    void Tap(Vector2 place)
    {
        run.Finger.Press(place);
        run.Advance(Clock.Frame);
        run.Finger.Release(place);
        Wait(1);
    }

    string[] Fetched() => [.. server.Heard.Where(heard => heard.Way.StartsWith("GET")).Select(heard => heard.Way.Split('/')[^1])];

    static byte[] Picture(int width = 40, int height = 20)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Jpeg, 50).ToArray();
    }

    void Name(string big, params string[] games)
    {
        foreach (string file in (string[])[$"{big}Bad01.jpg", $"{big}More.png", .. games.SelectMany(game => new[] { $"{game}Shop.jpg", $"{game}Mad.png" })])
            server.Files[$"/escapeico/{file}"] = Picture();
        var list = games.Select(game => $$"""{"Appcode":"org.{{game}}","AppImg":"{{game}}","MaxShows":1}""");
        server.Reply = $$$"""{"RewardVideo":{},"DailyHint":{},"MoreGamesShow":{"BigAd":{"Appcode":"org.{{{big}}}","AppImg":"{{{big}}}","MoreGamesImg":"{{{big}}}More"},"AdList":[{{{string.Join(',', list)}}}]}}""";
    }

    [Test]
    public void Their_pictures_are_fetched_once_and_lead_to_the_shop()
    {
        Name("moon", "sun", "star");
        AwaitPictures();
        string[] fetched = ["moonBad01.jpg", "sunShop.jpg", "sunMad.png", "starMad.png", "moonMore.png"];
        Assert.That(Fetched(), Is.EqualTo(fetched));
        Tap(more);
        Tap(firstCard);
        Assert.That(links, Is.EqualTo(new[] { "shop:org.sun" }));
        var (shown, tapped) = (JsonManagerEvent.instance.loginData!.AdShow, JsonManagerEvent.instance.loginData.AdClick);
        Assert.That((shown.Select(game => $"{game.Appcode} {game.AllShow}"), tapped.Single().ClickList.Single().Adtype),
            Is.EqualTo((new[] { "org.sun 2", "org.star 2" }, "list")));

        Stop();
        Start();
        Wait(1);
        Tap(large);
        Assert.That(links[^1], Is.EqualTo("shop:org.moon"), "the title opens with it");
        LevelChanger.instance.Current!.Back();
        Wait(1);
        Tap(more);
        Tap(firstCard);
        Assert.That(links, Has.Count.EqualTo(3), "its button stands on the title again");
        Assert.That(Fetched(), Is.EqualTo(fetched));
    }

    [Test]
    public void The_shop_shows_each_game_as_often_as_allowed()
    {
        Name("moon", "sun", "star");
        AwaitPictures();
        foreach (int _ in Enumerable.Range(0, 3))
        {
            Tap(shop);
            Tap(banner);
            LevelChanger.instance.Current!.Back();
            Await(() => !AsyncImageDownload.instance.shopShowList.Take(1).Any(game => !AsyncImageDownload.GetFileIsDown(AsyncImageDownload.BannerOf(game).File)));
        }
        Assert.That(links, Is.EqualTo(new[] { "shop:org.sun", "shop:org.star" }));
    }

    [Test]
    public void Files_that_are_no_picture_or_have_no_plain_name_are_left_out()
    {
        Name("moon", "sun", "../out", "a/b", "..", "star?x=1", new('x', 9999));
        server.Files["/escapeico/sunMad.png"] = "<html>"u8.ToArray();
        Await(() => Fetched().Contains("sunMad.png"));
        Wait(1);
        Assert.That((AsyncImageDownload.instance.IsReady, AsyncImageDownload.instance.Games.Count), Is.EqualTo((false, 1)));
        Assert.That(File.ReadAllText(Path.Combine(folder, "preferences.txt")), Does.Contain("org.sun").And.Not.Contain("org.x"));

        foreach (var (game, picture) in ((string, byte[])[])[("star", Picture(5000, 10)), ("comet", Picture(400, 400)[..^200])])
        {
            Name("moon", "sun", game);
            server.Files[$"/escapeico/{game}Mad.png"] = picture;
            JsonManagerEvent.instance.init();
            Await(() => Fetched().Contains($"{game}Mad.png"));
            Wait(1);
            Assert.That(AsyncImageDownload.instance.IsReady, Is.False);
        }

        Name("moon", "sun");
        JsonManagerEvent.instance.init();
        AwaitPictures();
        Assert.That(Directory.GetFiles(Path.Combine(folder, "files")).Select(Path.GetFileName),
            Is.EquivalentTo(new[] { "org.moonBad01", "org.sunShop", "org.sunMad", "moonMore" }));
        Assert.That(Directory.GetFiles(folder, "*out*"), Is.Empty);
    }
}
