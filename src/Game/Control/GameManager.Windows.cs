namespace Latchlight;

// The windows that the level screen opens.
public sealed partial class GameManager
{
    void OnShoopingClick()
    {
        if (allCanClick) showShoopingWin();
    }
    void onMainMenuClick() { }
    public void showShoopingWin() { }
    public void showRateUsWin() { }
    void showDailyReward() { }
    internal void CheckcanShowAdMc() { }
}
