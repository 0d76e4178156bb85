namespace Latchlight;

/// <summary>Delivers packs of levels the way its platform does it. It must call back on the game's thread.</summary>
public interface IDelivery
{
    bool IsDownloaded(string pack);

    /// <param name="answered">Receives the size in bytes, or an error message.</param>
    void AskSize(string pack, Action<long?, string?> answered);

    /// <param name="ended">Receives an error message, or null if the pack is there.
    /// Its levels must then be where a full installation has them, <c>Content.File("src/Chapters/Elmaq/Levels/04")</c>.
    /// Their classes are always installed. Don't call this before the method returns, or after a cancel.</param>
    IFetch Fetch(string pack, Action<string?> ended);

    /// <param name="answered">Receives whether the player agrees.</param>
    void AskForCellularData(Action<bool> answered);

    /// <param name="failed">Receives an error message.</param>
    void Remove(string pack, Action<string> failed);
}

/// <summary>A pack that is being downloaded.</summary>
public interface IFetch
{
    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>True if the pack needs the player's permission, because the network may cost them money.</summary>
    bool WaitsForWiFi { get; }

    void Cancel();
}

/// <summary>For a game that is installed with all its levels.</summary>
public sealed class AllInstalled : IDelivery
{
    public bool IsDownloaded(string pack) => true;
    public void AskSize(string pack, Action<long?, string?> answered) => answered(0, null);
    public IFetch Fetch(string pack, Action<string?> ended) => throw new InvalidOperationException($"{pack} is already installed.");
    public void AskForCellularData(Action<bool> answered) => answered(false);
    public void Remove(string pack, Action<string> failed) { }
}

/// <summary>The state of a pack: its size is being asked for; it can be downloaded; the download may cost money and needs permission;
/// it is being downloaded; it is there; something went wrong.</summary>
public enum AssetPackInfoStatus { Pending, NeedsDownload, NeedsPermission, Downloading, Ready, Error }
