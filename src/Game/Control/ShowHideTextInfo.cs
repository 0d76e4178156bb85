using System.Numerics;

namespace Latchlight;

/// <summary>A few words on a plate over the room, as hidden levels say them. The next press anywhere takes it away.</summary>
public sealed class ShowHideTextInfo
{
    const double FadeSeconds = 1;

    readonly Panel panel;
    readonly InterfaceButton plate = null!;

    public ShowHideTextInfo(Scene scene)
    {
        panel = scene.Add(Interface.Panel("hidden-text", Layers.Tip, this, ("text", "")));
        panel.Visible = false;
    }

    public void Hide()
    {
        Finger.instance.Pressed -= TakeAway;
        panel.Visible = false;
    }

    void TakeAway(Vector2 place) => Hide();

    /// <summary>The plate, while it is there to be tapped.</summary>
    public BaseButton? Plate => panel.Visible && plate.IsActive ? plate : null;

    /// <param name="key">Of a phrase, such as "hidelev/lev51txt0".</param>
    public void ShowNeedTipTxt(string key)
    {
        Hide();
        panel.Set("text", QVLocalization.instance.Phrase(key));
        (panel.Visible, panel.Alpha, plate.IsActive) = (true, 0, false); // nobody taps away what he has not seen yet
        panel.StopTweens();
        Tween.Start(panel, FadeSeconds, () => t => panel.Alpha = t).Then(() =>
        {
            plate.IsActive = true;
            Finger.instance.Pressed += TakeAway;
        });
    }
}
