namespace Latchlight;

/// <summary>A button that is heard: what a level's things answer with when they are pressed.</summary>
public class ClickButton : BaseButton
{
    /// <summary>The sound of a press; empty for the usual one, "none" for silence.</summary>
    public string? clickSnd { get; set; }

    /// <summary>The press itself. What the view does with it comes after.</summary>
    protected virtual void OnClick()
    {
        GameManager.instance?.RemoveTips();
        if (string.IsNullOrWhiteSpace(clickSnd)) AudioManager.instance.PlayClick();
        else if (clickSnd != "none") AudioManager.instance.PlayNewSound(clickSnd);
    }

    protected override void Down()
    {
        OnClick();
        base.Down();
    }
}

/// <summary>A button with a light that flashes at each press: the group "light" in it.</summary>
public class ClickButtonLight : ClickButton
{
    const double FlashSeconds = .2;

    SceneObject? goLight;

    protected override void OnClick()
    {
        base.OnClick();
        goLight ??= Find("light");
        if (goLight == null) return;
        (goLight.Active, goLight.Alpha) = (true, 0);
        goLight.FadeTo(1, FlashSeconds).Then(() => goLight.FadeTo(0, FlashSeconds));
    }
}
