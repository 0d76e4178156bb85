namespace Latchlight;

/// <summary>Offers a hint for watching a film.</summary>
public sealed class SeeAdResInfo : Window
{
    [FromDrawing] readonly InterfaceButton yes = null!, no = null!;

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

    // The offer is used up only if a film really begins.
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
