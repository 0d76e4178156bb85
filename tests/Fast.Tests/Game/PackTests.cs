using System.Numerics;
using Engine;

namespace Latchlight.Tests;

/// <summary>Levels that are not on the device yet.</summary>
public class PackTests : GameTests
{
    static readonly Vector2 download = new(640, 447), no = new(510, 451), yes = new(770, 451);

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    Pack pack = null!;

    protected override void Prepare() => Outside.instance.Packs = new Packs(pack = new());

    /// <summary>What the window shows; empty if it is closed.</summary>
    static string Face() => Screen.instance.Panes.OfType<Panel>().Where(panel => panel is { Name: "pack", IsGhost: false })
        .SelectMany(panel => panel.Objects).FirstOrDefault(thing => thing is { IsShown: true, Name: "wait" or "offer" or "question" or "progress" or "error" })?.Name ?? "";

    string After(double seconds, AssetPackInfoStatus? status = null)
    {
        pack.Status = status ?? pack.Status;
        Wait(seconds);
        return Face();
    }

    string Tap(Vector2 place)
    {
        Press(place);
        return After(.1);
    }

    [Test]
    public void The_player_sees_how_far_his_levels_are_and_pays_for_none_unasked()
    {
        Open([("01", ""), ("items", "")]);
        LevelChanger.instance.FadeToScene("RoomSelect");
        Settle();
        pack.Status = AssetPackInfoStatus.Pending;
        var levels = (SelectLevelScene)LevelChanger.instance.Current!;

        levels.playTheLevel(0);
        Assert.That((After(2.5), After(1), After(.1, AssetPackInfoStatus.NeedsDownload)), Is.EqualTo(("wait", "error", "offer")), "it takes long, and comes");
        Assert.That((Tap(download), After(.1, AssetPackInfoStatus.Error)), Is.EqualTo(("progress", "error")));
        levels.Back();

        levels.playTheLevel(0);
        Assert.That((After(.1), After(.1, AssetPackInfoStatus.Error), After(5)), Is.EqualTo(("wait", "error", "error")), "nothing hides what went wrong");
        levels.Back();

        levels.playTheLevel(0);
        After(.1, AssetPackInfoStatus.NeedsPermission);
        Assert.That((Tap(no), Tap(download), pack.IsPaid, Tap(yes), pack.IsPaid), Is.EqualTo(("offer", "question", false, "progress", true)));
        Assert.That(After(.1, AssetPackInfoStatus.Ready), Is.Empty);
        levels.playTheLevel(0);
        Settle();
        Assert.That(Views.CurrentRoomName, Is.EqualTo("Test_01"));
    }

    sealed class Packs(Pack pack) : IAssetPacks
    {
        public IAssetPack? Missing(int level) => pack.Status == AssetPackInfoStatus.Ready ? null : pack;
        public void LoadAssetBandle(int pack, Action then) => then();
        public void checkDownAssetPack(int level) { }
    }

    sealed class Pack : IAssetPack
    {
        public (int First, int Last) Levels => (0, 0);
        public AssetPackInfoStatus Status { get; set; } = AssetPackInfoStatus.Ready;
        public long Size => 500_000;
        public float Progress => 0;
        public bool IsPaid { get; private set; }
        public void StartAssetPackSizeQuery() => Status = AssetPackInfoStatus.Pending;
        public void StartDownload() => Status = AssetPackInfoStatus.Downloading;
        public void AllowCellularData() => (IsPaid, Status) = (true, AssetPackInfoStatus.Downloading);
    }
}
