namespace Latchlight;

/// <summary>The words that the reports use.</summary>
public static class DataType
{
    /// <summary>Where hints come from.</summary>
    public const string daily = "daily", casino = "casino", casinoad = "casinoad", LevelVideo = "levelvideo", rewardvideo = "rewardvideo",
        recover = "recover", rate = "rate", hide = "hide";

    /// <summary>Where other games are shown.</summary>
    public const string adShowBad = "bad", adShowlist = "list", adShowShop = "shop";
}
