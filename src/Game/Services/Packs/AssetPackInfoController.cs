namespace Latchlight;

/// <summary>Downloads levels that aren't installed, if the player agrees. Afterwards, the player chooses the level again.</summary>
public sealed class AssetPackInfoController : Window
{
    const double Patience = 3; // seconds
    const float LeastSeen = 7, Megabyte = 1 << 20;

    [FromDrawing] readonly InterfaceButton close = null!, download = null!;
    [FromDrawing] readonly SceneObject wait = null!, offer = null!, progress = null!, error = null!;
    double openedAt;
    bool wasAsked, hasPressed;

    static GameAssetPack Pack => GameAssetPack.instance;

    public AssetPackInfoController(Scene scene) : base(scene, "pack", ("offered", ""), ("loading", ""), ("part", 0), ("percent", ""))
    {
        close.onClick = Back;
        download.onClick = StartDownload;
    }

    public void showUIInfo()
    {
        (openedAt, wasAsked, hasPressed) = (Clock.instance.Now, false, false);
        var (first, last) = (LevelList.NumberOf(QVData.instance.Levels, Pack.Levels.First), LevelList.NumberOf(QVData.instance.Levels, Pack.Levels.Last));
        Panel.Set("loading", string.Format(QVLocalization.instance.Phrase("Pack/Loading"), first, last));
        Open();
        Routine.Start(this, async routine =>
        {
            while (IsOpen)
            {
                string size = Pack.AssetPackSize is { } bytes ? $" {bytes / Megabyte:0.#} MB" : "";
                Panel.Set("offered", string.Format(QVLocalization.instance.Phrase("Pack/Offer"), first, last) + size);
                UpdateUI();
                await routine.Frame();
            }
        });
    }

    void UpdateUI()
    {
        bool isLate = Clock.instance.Now - openedAt > Patience;
        if (Pack.Status == AssetPackInfoStatus.NeedsPermission && !wasAsked) Ask();
        SceneObject face = Pack.Status switch
        {
            AssetPackInfoStatus.Pending => isLate ? error : wait,
            AssetPackInfoStatus.NeedsDownload or AssetPackInfoStatus.NeedsPermission => offer,
            AssetPackInfoStatus.Error => error,
            _ => progress,
        };
        foreach (var one in (SceneObject[])[wait, offer, progress, error]) one.Visible = one == face;
        close.Visible = face != progress || !hasPressed; // nobody has to wait for a pack that was already on its way
        float percent = Pack.Progress * 100;
        int size = (int)((Pack.AssetPackSize ?? 0) / Megabyte);
        Panel.Set("part", (int)Math.Clamp(percent, LeastSeen, 100));
        Panel.Set("percent", $"{percent:0.0}%" + (size > 0 ? $" - {size}MB" : ""));
        if (Pack.Status == AssetPackInfoStatus.Ready) Back();
    }

    void Ask()
    {
        wasAsked = true;
        Pack.RequestCellularDataDownload();
    }

    // A player who refused is asked again.
    void StartDownload()
    {
        hasPressed = true;
        if (Pack.Status == AssetPackInfoStatus.NeedsPermission) Ask();
        else Pack.StartDownload();
    }
}
