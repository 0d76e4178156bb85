using System.Numerics;

namespace Latchlight;

/// <summary>A few words on a plate over the room, for hidden levels. The next press anywhere removes it.</summary>
public sealed class ShowHideTextInfo
{
    const double FadeSeconds = 1;

    readonly Panel panel;
    [FromDrawing] readonly InterfaceButton plate = null!;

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

    /// <summary>The plate while the player can tap it, otherwise null.</summary>
    public BaseButton? Plate => panel.Visible && plate.IsActive ? plate : null;

    /// <param name="key">The key of a phrase, such as "hidelev/lev51txt0".</param>
    public void ShowNeedTipTxt(string key)
    {
        Hide();
        panel.Set("text", QVLocalization.instance.Phrase(key));
        (panel.Visible, panel.Alpha, plate.IsActive) = (true, 0, false); // the player can't tap away what isn't visible yet
        panel.StopTweens();
        Tween.Start(panel, FadeSeconds, () => t => panel.Alpha = t).Then(() =>
        {
            plate.IsActive = true;
            Finger.instance.Pressed += TakeAway;
        });
    }
}
