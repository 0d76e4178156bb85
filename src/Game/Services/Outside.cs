namespace Latchlight;

/// <summary>What lies outside the game itself: packs of levels, films, the shop. Until one is there, its plain form answers at once.</summary>
public sealed class Outside : DDOLSingleton<Outside>
{
    public IDelivery Packs { get; set; } = new AllInstalled();
    public IConsent Consent { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();
    public IAdvertising Ads { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();

    /// <summary>Opens a page outside the game, where something can.</summary>
    public Action<string> OpenLink { get; set; } = link => Log.Info("No one opens " + link);

    /// <summary>The window fills the screen, or no longer does.</summary>
    public Action SwitchFullScreen { get; set; } = () => Log.Info("There is no window.");

    /// <summary>The window fills the screen.</summary>
    public bool FillsScreen
    {
        get;
        set
        {
            field = value;
            ScreenChanged();
        }
    }

    /// <summary>For who shows that.</summary>
    public Action ScreenChanged { get; set; } = () => { };

    /// <summary>Ends the game.</summary>
    public Action Leave { get; set; } = () => Log.Info("No one ends the game.");

    /// <summary>Where games have their pages, without the id of a game. Empty: nobody is asked to rate this one, and no other is shown.</summary>
    public string Shop { get; set; } = GameConfig.Shop;

    public bool HasShop => Shop != "";

    /// <param name="appCode">The id of a game.</param>
    public void OpenShop(string appCode) => OpenLink(Shop + appCode);
}

/// <summary>Whether the player wants films at all.</summary>
public interface IConsent
{
    /// <summary>Asks him, where he must be asked.</summary>
    /// <param name="answered">Gets what went wrong, or null.</param>
    void Ask(Action<string?> answered);

    /// <summary>Films may be asked for.</summary>
    bool IsGiven { get; }
}

/// <summary>Brings films. What it calls back, it calls on the game's thread.</summary>
public interface IAdvertising
{
    void Start(Action started);

    /// <param name="id">Which kind: one of the three in <see cref="GameConfig"/>.</param>
    /// <param name="loaded">Gets the film, or what went wrong, or neither.</param>
    void Load(string id, Action<IFilm?, string?> loaded);
}

/// <summary>A film that is there to be seen once.</summary>
public interface IFilm
{
    bool CanShow { get; }

    /// <param name="rewarded">The player has seen enough. It may come before or after the end.</param>
    void Show(Action closed, Action<string> failed, Action rewarded);

    void Destroy();
}

/// <summary>Nobody is asked, and no film is ever there.</summary>
public sealed class NoFilms : IConsent, IAdvertising
{
    public bool IsGiven => false;
    public void Ask(Action<string?> answered) => answered(null);
    public void Start(Action started) { }
    public void Load(string id, Action<IFilm?, string?> loaded) => loaded(null, null);
}
