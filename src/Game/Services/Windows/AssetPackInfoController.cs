using Engine;

namespace Latchlight;

/// <summary>Fetches levels that are not on the device, if the player agrees. Then he chooses his level again.</summary>
public sealed class AssetPackInfoController : Window
{
    const double Patience = 3; // seconds
    const float LeastSeen = 7, Megabyte = 1 << 20;

    readonly InterfaceButton close = null!, download = null!, yes = null!, no = null!;
    readonly SceneObject wait = null!, offer = null!, question = null!, progress = null!, error = null!;
    IAssetPack pack = null!;
    double openedAt;
    bool isRefused;

    public AssetPackInfoController(Scene scene) : base(scene, "pack", ("offered", ""), ("loading", ""), ("part", 0), ("percent", ""))
    {
        close.onClick = Back;
        download.onClick = StartDownload;
        yes.onClick = () => pack.AllowCellularData();
        no.onClick = () => isRefused = true;
    }

    public void showUIInfo(IAssetPack pack)
    {
        (this.pack, openedAt, isRefused) = (pack, Clock.instance.Now, false);
        var (first, last) = (LevelList.NumberOf(QVData.instance.Levels, pack.Levels.First), LevelList.NumberOf(QVData.instance.Levels, pack.Levels.Last));
        Panel.Set("loading", string.Format(QVLocalization.instance.Phrase("Pack/Loading"), first, last));
        pack.StartAssetPackSizeQuery();
        Open();
        Routine.Start(this, async routine =>
        {
            while (IsOpen && this.pack == pack)
            {
                Panel.Set("offered", string.Format(QVLocalization.instance.Phrase("Pack/Offer"), first, last) + $" {pack.Size / Megabyte:0.#} MB");
                UpdateUI();
                await routine.Frame();
            }
        });
    }

    void UpdateUI()
    {
        bool isLate = Clock.instance.Now - openedAt > Patience;
        SceneObject face = pack.Status switch
        {
            AssetPackInfoStatus.Pending => isLate ? error : wait,
            AssetPackInfoStatus.NeedsDownload => offer,
            AssetPackInfoStatus.NeedsPermission => isRefused ? offer : question,
            AssetPackInfoStatus.Error => error,
            _ => progress,
        };
        foreach (var one in (SceneObject[])[wait, offer, question, progress, error]) one.Active = one == face;
        close.Active = face != progress && face != question;
        float percent = pack.Progress * 100;
        int size = (int)(pack.Size / Megabyte);
        Panel.Set("part", (int)Math.Clamp(percent, LeastSeen, 100));
        Panel.Set("percent", $"{percent:0.0}%" + (size > 0 ? $" - {size}MB" : ""));
        if (pack.Status == AssetPackInfoStatus.Ready) Back();
    }

    void StartDownload()
    {
        isRefused = false; // who refused is asked again
        if (pack.Status == AssetPackInfoStatus.NeedsDownload) pack.StartDownload();
    }
}
