namespace Latchlight;

// What the game tells the server. The names and their order are the server's.

/// <summary>Sent when the game starts. It is saved, because it says who this player is.</summary>
public sealed class Jsonlogin
{
    public string JsonVer { get; set; } = "";
    public string UsersIndex { get; set; } = "";
    public string AppCode { get; set; } = "";
    public string AppVer { get; set; } = "";
    public string UserType { get; set; } = "";
    public int UserStaus { get; set; }

    /// <summary>How far the player has come in each chapter, the last chapter first: 1_1_4_1_12.</summary>
    public string UserLevel { get; set; } = "";

    public int UserCurrentHints { get; set; }
    public int UserGetHints { get; set; }
    public int UserUsedHint { get; set; }
    public int UserFee { get; set; }
    public int UserFeeTime { get; set; }
    public int UserStars { get; set; }
    public int InterstitialTime { get; set; }
    public int RewardedTime { get; set; }
    public int VideoTime { get; set; }
    public Device? Device { get; set; }

    /// <summary>All other games that the player has ever seen or tapped here.</summary>
    public List<AdShow> AdShow { get; set; } = [];
    public List<AdClick> AdClick { get; set; } = [];
}

/// <summary>Sent when a level is won. Until then, it is saved after every change.</summary>
public sealed class Jsonlevel
{
    public string JsonVer { get; set; } = "";
    public string UsersIndex { get; set; } = "";
    public string AppCode { get; set; } = "";
    public string AppVer { get; set; } = "";
    public string UserType { get; set; } = "";
    public int UserStaus { get; set; }
    public string UserLevel { get; set; } = "";
    public int UserCurrentHints { get; set; }
    public int UserGetHints { get; set; }
    public int UserUsedHint { get; set; }
    public int UserFee { get; set; }
    public int UserFeeTime { get; set; }
    public int InterstitialTime { get; set; }
    public int RewardedTime { get; set; }
    public int VideoTime { get; set; }

    /// <summary>In whole seconds.</summary>
    public int LevelDuration { get; set; }

    public int UserStars { get; set; }
    public int UserGetStar { get; set; }
    public HintsGet HintsGet { get; set; } = new();
    public HintsConsume HintsConsume { get; set; } = new();
    public HintsBuy HintsBuy { get; set; } = new();

    /// <summary>The lists of the login, copied when this report is sent.</summary>
    public List<AdShow>? AdShow { get; set; }
    public List<AdClick>? AdClick { get; set; }

    public List<AdShow> AdShowLevel { get; set; } = [];
    public List<AdClick> AdClickLevel { get; set; } = [];
    public Device? Device { get; set; }
}

/// <summary>The computer that the game runs on. Sizes are in MB.</summary>
public sealed class Device
{
    public string DeviceModel { get; set; } = "";
    public string OperatingSystem { get; set; } = "";
    public string ProcessorType { get; set; } = "";
    public string SystemMemorySize { get; set; } = "";
    public string GraphicsDeviceName { get; set; } = "";
    public string GraphicsMemorySize { get; set; } = "";
    public long TotalReservedMemory { get; set; }
    public long TotalAllocatedMemory { get; set; }
    public long TotalUnusedReservedMemory { get; set; }
    public int AvgFPS { get; set; }
    public int MinFPS { get; set; }
}

/// <summary>How often another game was shown, in total and in each place.</summary>
public sealed class AdShow
{
    public string Appcode { get; set; } = "";
    public int AllShow { get; set; }
    public List<ShowList> ShowList { get; set; } = [];
}

public sealed class ShowList
{
    public string Adtype { get; set; } = "";
    public int Showtime { get; set; }
}

/// <summary>How often the picture of another game was tapped.</summary>
public sealed class AdClick
{
    public string Appcode { get; set; } = "";
    public int AllClick { get; set; }
    public List<ClickList> ClickList { get; set; } = [];
}

public sealed class ClickList
{
    public string Adtype { get; set; } = "";
    public int Clicktime { get; set; }
}

/// <summary>Hints that the player gained, by where they came from.</summary>
public sealed class HintsGet
{
    public int AllHints { get; set; }
    public List<GetList> GetList { get; set; } = [];
}

public sealed class GetList
{
    public new string GetType { get; set; } = "";
    public int Hint { get; set; }
}

/// <summary>Hints that the player spent, by what they were for.</summary>
public sealed class HintsConsume
{
    public int AllConsume { get; set; }
    public List<ConsumeList> ConsumeList { get; set; } = [];
}

public sealed class ConsumeList
{
    public string ConsumeType { get; set; } = "";
    public int Hint { get; set; }
}

/// <summary>Hints that the player bought. This game sells none.</summary>
public sealed class HintsBuy
{
    public int AllBuy { get; set; }
    public int AllHint { get; set; }
    public List<BuyList> BuyList { get; set; } = [];
}

public sealed class BuyList
{
    public string Feeid { get; set; } = "";
    public int Price { get; set; }
    public int Hint { get; set; }
    public int Times { get; set; }
}
