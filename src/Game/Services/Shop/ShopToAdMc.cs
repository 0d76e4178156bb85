using System.Numerics;

namespace Latchlight;

/// <summary>The shop button in a level. While a film for a hint is due, the button offers that instead.</summary>
public sealed class ShopToAdMc
{
    const double TurnSeconds = .5;

    readonly SceneObject an0; // the bag
    readonly SceneObject an1; // the film

    public ShopToAdMc(SceneObject button)
    {
        (an0, an1) = (button.Find("an0")!, button.Find("an1")!);
        an1.Visible = false;
    }

    /// <summary>1 if a press opens the offer, 0 if it opens the shop.</summary>
    public int type { get; private set; }

    /// <summary>Offers a film, if there is one.</summary>
    public void ShowAd()
    {
        if (type == 1 || !QVDailyManager.instance.canShowFreeHint || !QVBase.instance.rewardAD.GetCanShow()) return;
        (type, an1.Visible, an1.Scale) = (1, true, Vector2.Zero);
        an1.ScaleTo(Vector2.One, TurnSeconds).Ease(Ease.OutBack).Then(() => an0.Visible = type == 0);
    }

    public void NoAd() => (type, an0.Visible, an1.Visible) = (0, true, false);
}
