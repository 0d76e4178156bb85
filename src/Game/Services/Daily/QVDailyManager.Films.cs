namespace Latchlight;

// Films that earn hints. The server sets how many there are in a day, and how long the game waits between two.
public sealed partial class QVDailyManager
{
    const int TestHaste = 10;

    Wait? resetShowFreeHint;

    /// <summary>True if the game may offer a film for a hint now.</summary>
    public bool canShowFreeHint { get; private set; }

    /// <summary>How many films can still earn a hint.</summary>
    public int jiliHintsNum { get; private set; }

    /// <summary>Seconds from one such film to the next.</summary>
    public int jiliSeg { get; private set; }

    public bool canLoadRewardAd() => jiliHintsNum >= 1 && jiliSeg > 0;

    /// <param name="levelPassAdType">With "Reward", films between levels earn hints, too.</param>
    public void updateJiliData(RewardVideo rewardVideo, string? levelPassAdType)
    {
        (JsonDataRecode.instance.CloseSecond, JsonDataRecode.instance.needShowRewardIn) = (rewardVideo.CloseSecond, levelPassAdType == "Reward");
        jiliSeg = rewardVideo.IntervalSecond / (GameConfig.isTestAd ? TestHaste : 1);
        JsonDataRecode.instance.updateRewardAdTime(rewardVideo.VideoTime);
        jiliHintsNum = rewardVideo.OnOff == 0 ? 0 : rewardVideo.VideoTime;
        if (jiliHintsNum == 0) canShowFreeHint = false;
        if (!canShowFreeHint) resetRewardBtn(jiliHintsNum > 0);
    }

    /// <summary>Counts a film that the player has watched for a hint.</summary>
    public void hasGetFreeHint()
    {
        jiliHintsNum = Math.Max(0, jiliHintsNum - 1);
        JsonDataRecode.instance.updateRewardAdTime(jiliHintsNum);
        canShowFreeHint = false;
        resetRewardBtn(canLoadRewardAd());
    }

    /// <param name="isOneLeft">Whether another film can be offered after a while.</param>
    void resetRewardBtn(bool isOneLeft)
    {
        resetShowFreeHint?.Stop();
        if (isOneLeft) resetShowFreeHint = Clock.instance.After(this, jiliSeg, () => canShowFreeHint = true);
    }
}
