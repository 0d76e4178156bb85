namespace Latchlight;

/// <summary>Dummy films for testers. There is always one, and all it does is count its seconds.</summary>
public sealed class MoniAds : IConsent, IAdvertising, IFilm
{
    const int AdShowTime = 5;

    MoniAd? panel;

    public bool IsGiven => true;
    public bool CanShow => true;
    public void Ask(Action<string?> answered) => answered(null);
    public void Start(Action started) => started();
    public void Load(string id, Action<IFilm?, string?> loaded) => loaded(this, null);
    public void Destroy() { }

    public void Show(Action closed, Action<string> failed, Action rewarded)
    {
        if (panel is not { Exists: true }) panel = new MoniAd(LevelChanger.instance.Current!);
        panel.OnShow(rewarded + closed, AdShowTime);
    }
}

/// <summary>The window of a dummy film. It can be closed when its time is over.</summary>
public sealed class MoniAd : Window
{
    [FromDrawing] readonly InterfaceButton closeBtn = null!;
    Action? endCall;

    public MoniAd(Scene scene) : base(scene, "film", ("seconds", 0)) => closeBtn.onClick = Back;

    protected override int Layer => Layers.Cover + 2;

    public void OnShow(Action endCall, int time)
    {
        this.endCall = endCall;
        closeBtn.Visible = false;
        Open();
        Routine.Start(this, async routine =>
        {
            for (int left = time; left >= 0; left--)
            {
                Panel.Set("seconds", left);
                await routine.Seconds(1);
            }
            closeBtn.Visible = true;
        });
    }

    public override void Back()
    {
        if (!closeBtn.Visible) return;
        Close();
        endCall!();
    }
}
