namespace Latchlight;

/// <summary>Brings packs of levels in the way of its platform. What it calls back, it calls on the game's thread.</summary>
public interface IDelivery
{
    bool IsDownloaded(string pack);

    /// <param name="answered">Gets the bytes, or what went wrong.</param>
    void AskSize(string pack, Action<long?, string?> answered);

    /// <param name="ended">Gets what went wrong, or null: then the folder of each of its levels lies where it would have come with the game, <c>Content.File("src/Chapters/Elmaq/Levels/04")</c>. Their classes are there already. It is not called before this returns, nor after a cancel.</param>
    IFetch Fetch(string pack, Action<string?> ended);

    /// <param name="answered">Gets whether the player agrees.</param>
    void AskForCellularData(Action<bool> answered);

    /// <param name="failed">Gets what went wrong.</param>
    void Remove(string pack, Action<string> failed);
}

/// <summary>A pack on its way.</summary>
public interface IFetch
{
    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>The pack needs the player's leave to use a network that costs him something.</summary>
    bool WaitsForWiFi { get; }

    void Cancel();
}

/// <summary>All levels came with the game.</summary>
public sealed class AllInstalled : IDelivery
{
    public bool IsDownloaded(string pack) => true;
    public void AskSize(string pack, Action<long?, string?> answered) => answered(0, null);
    public IFetch Fetch(string pack, Action<string?> ended) => throw new InvalidOperationException($"{pack} is there.");
    public void AskForCellularData(Action<bool> answered) => answered(false);
    public void Remove(string pack, Action<string> failed) { }
}

/// <summary>How far a pack is: its size is asked for; it can be fetched; that would cost the player something; it is on its way; it is there; something went wrong.</summary>
public enum AssetPackInfoStatus { Pending, NeedsDownload, NeedsPermission, Downloading, Ready, Error }
