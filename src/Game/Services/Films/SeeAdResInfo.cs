namespace Latchlight;

/// <summary>Offers a hint for a film.</summary>
public sealed class SeeAdResInfo : Window
{
    readonly InterfaceButton yes = null!, no = null!;

    public SeeAdResInfo(Scene scene) : base(scene, "offer")
    {
        no.onClick = Back;
        yes.onClick = onOk;
    }

    public void showRes()
    {
        yes.IsActive = true;
        Open();
    }

    // Only a film that begins uses one up.
    void onOk()
    {
        yes.IsActive = false;
        if (QVBase.instance.rewardAD.GetCanShow()) QVBase.instance.ShowRewardedAd(seeAdOver, () => GetHintsMc.showGetNum(null, 1, DataType.rewardvideo));
        else Back();
    }

    void seeAdOver()
    {
        QVDailyManager.instance.hasGetFreeHint();
        GameManager.instance?.AdToShop();
        Back();
    }
}
