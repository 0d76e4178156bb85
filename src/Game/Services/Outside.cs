namespace Latchlight;

/// <summary>Everything outside the game itself: packs of levels, films, the shop. Until a platform provides these, simple versions answer at once.</summary>
public sealed class Outside : DDOLSingleton<Outside>
{
    public IDelivery Packs { get; set; } = new AllInstalled();
    public IConsent Consent { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();
    public IAdvertising Ads { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();

    /// <summary>Opens a page outside the game, if anything can.</summary>
    public Action<string> OpenLink { get; set; } = link => Log.Info($"Nothing can open {link}.");

    /// <summary>Switches to full screen, or back.</summary>
    public Action SwitchFullScreen { get; set; } = () => Log.Info("There is no window to switch.");

    /// <summary>True if the window fills the screen.</summary>
    public bool FillsScreen
    {
        get;
        set
        {
            field = value;
            ScreenChanged();
        }
    }

    /// <summary>Called when <see cref="FillsScreen"/> changes.</summary>
    public Action ScreenChanged { get; set; } = () => { };

    /// <summary>Ends the game.</summary>
    public Action Leave { get; set; } = () => Log.Info("There is no window to close.");

    /// <summary>The address of a game's page in the shop, without the game's id.
    /// If it is empty, the player is never asked to rate this game and sees no others.</summary>
    public string Shop { get; set; } = GameConfig.Shop;

    public bool HasShop => Shop != "";

    /// <param name="appCode">The id of a game.</param>
    public void OpenShop(string appCode) => OpenLink(Shop + appCode);
}

/// <summary>Finds out whether the player wants films at all.</summary>
public interface IConsent
{
    /// <summary>Asks the player, if that is necessary.</summary>
    /// <param name="answered">Receives an error message, or null.</param>
    void Ask(Action<string?> answered);

    /// <summary>True if the game may request films.</summary>
    bool IsGiven { get; }
}

/// <summary>Provides films. It must call back on the game's thread.</summary>
public interface IAdvertising
{
    void Start(Action started);

    /// <param name="id">The kind of film: one of the three in <see cref="GameConfig"/>.</param>
    /// <param name="loaded">Receives the film, an error message, or neither.</param>
    void Load(string id, Action<IFilm?, string?> loaded);
}

/// <summary>A film that can be shown once.</summary>
public interface IFilm
{
    bool CanShow { get; }

    /// <param name="rewarded">Called when the player has seen enough for a reward. This may happen before or after the end.</param>
    void Show(Action closed, Action<string> failed, Action rewarded);

    void Destroy();
}

/// <summary>Asks nobody, and never has a film.</summary>
public sealed class NoFilms : IConsent, IAdvertising
{
    public bool IsGiven => false;
    public void Ask(Action<string?> answered) => answered(null);
    public void Start(Action started) { }
    public void Load(string id, Action<IFilm?, string?> loaded) => loaded(null, null);
}
