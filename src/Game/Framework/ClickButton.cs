namespace Latchlight;

/// <summary>A button that makes a sound when it is pressed.</summary>
public class ClickButton : BaseButton
{
    /// <summary>The sound of a press. Empty means the usual click, "none" means silence.</summary>
    public string? clickSnd { get; set; }

    /// <summary>Removes hints and plays the sound. The view responds to the press afterwards.</summary>
    protected virtual void OnClick()
    {
        GameManager.instance?.LeaveHint();
        if (string.IsNullOrWhiteSpace(clickSnd)) AudioManager.instance.PlayClick();
        else if (clickSnd != "none") AudioManager.instance.PlayNewSound(clickSnd);
    }

    protected override void Down()
    {
        OnClick();
        base.Down();
    }
}

/// <summary>A button whose group "light" flashes at each press.</summary>
public class ClickButtonLight : ClickButton
{
    const double FlashSeconds = .2;

    SceneObject? goLight;

    protected override void OnClick()
    {
        base.OnClick();
        goLight ??= Find("light");
        if (goLight == null) return;
        (goLight.Visible, goLight.Alpha) = (true, 0);
        goLight.FadeTo(1, FlashSeconds).Then(() => goLight.FadeTo(0, FlashSeconds));
    }
}
