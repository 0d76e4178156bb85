using System.Numerics;

namespace Latchlight.Tests;

/// <summary>Levels that are not on the device yet.</summary>
public class PackTests : GameTests
{
    static readonly Vector2 download = new(640, 447), close = new(928, 202);

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    Delivery delivery = null!;

    protected override void Prepare() => Outside.instance.Packs = delivery = new();

    /// <summary>What the window shows. Empty if it is closed.</summary>
    static string Face() => Screen.instance.Panes.OfType<Panel>().Where(panel => panel is { Name: "pack", IsGhost: false })
        .SelectMany(panel => panel.Objects).FirstOrDefault(thing => thing is { IsShown: true, Name: "wait" or "offer" or "progress" or "error" })?.Name ?? "";

    string After(double seconds)
    {
        Wait(seconds);
        return Face();
    }

    string Download()
    {
        Press(download);
        return After(.1);
    }

    [Test]
    public void One_pack_at_a_time_is_fetched_before_it_is_needed_or_once_the_player_agrees()
    {
        Open([("01", ""), ("items", "")], [.. Enumerable.Repeat<Func<List<RoomStep>>>(() => [], 12)]);
        var packs = GameAssetPack.instance;
        packs.checkDownAssetPack(1);
        Assert.That((delivery.Log(), packs.checkCanPlay(1), packs.checkCanPlay(2)), Is.EqualTo(("fetch pack01_0", true, false)));

        LevelChanger.instance.FadeToScene("RoomSelect");
        Settle();
        var levels = (SelectLevelScene)LevelChanger.instance.Current!;
        string Choose(int level)
        {
            levels.getReady(level);
            return After(.1);
        }

        Assert.That((Choose(4), delivery.Log()), Is.EqualTo(("progress", "size pack01_0")), "a pack on its way continues");
        Press(close);
        Assert.That(After(.3), Is.Empty, "the player can do something else meanwhile");
        Assert.That((Choose(5), delivery.Log()), Is.EqualTo(("wait", "cancel pack01_0, size pack01_1")));
        Assert.That(After(3), Is.EqualTo("error"), "it takes long …");
        delivery.Answer(500_000, null);
        Assert.That((After(.1), packs.Levels), Is.EqualTo(("offer", (5, 9))), "… and comes");
        Assert.That((Download(), delivery.Log()), Is.EqualTo(("progress", "fetch pack01_1")));

        delivery.WaitsForWiFi = true;
        Assert.That((After(.1), After(1), delivery.Log()), Is.EqualTo(("progress", "progress", "ask")), "once");
        delivery.Agree(false);
        Assert.That((After(.1), Download(), delivery.Log()), Is.EqualTo(("offer", "progress", "ask")));
        delivery.Agree(true);
        delivery.End("no network");
        Assert.That(After(.1), Is.EqualTo("error"));
        levels.Back();

        Choose(5);
        delivery.Answer(500_000, null);
        After(.1);
        Download();
        delivery.End(null);
        Assert.That((After(.1), packs.checkCanPlay(9), packs.checkCanPlay(10)), Is.EqualTo(("", true, false)));
        packs.DelPack(9);
        Assert.That(packs.checkCanPlay(5), Is.False, "a pack that can't be opened is fetched again");
    }

    [Test]
    public void A_level_opens_as_soon_as_its_pack_is_there_and_complete()
    {
        Open([("01", ""), ("items", "")], [.. Enumerable.Repeat<Func<List<RoomStep>>>(() => [], 12)]);
        string? Choose()
        {
            Player.setCurLvl(2);
            LevelChanger.instance.FadeToScene("Main");
            Settle();
            return GameManager.instance?.Views.CurrentRoomName;
        }

        Assert.That(Choose(), Is.Null, "it is not there");
        Draw("03", "<g");
        Add("Test_03", [typeof(Fetched.Test_03)]);
        Assert.That((Choose(), LoggedErrors()), Is.EqualTo(((string?)null, 1)), "it is broken");
        Draw("03", "");
        Assert.That(Choose(), Is.EqualTo("Test_03"));
    }

    [Test]
    public void The_strip_reads_no_drawing_before_its_pack_is_complete()
    {
        Open([("01", ""), ("items", "")], [.. Enumerable.Repeat<Func<List<RoomStep>>>(() => [], 12)]);
        int Pictures()
        {
            LevelChanger.instance.FadeToScene("RoomSelect");
            Settle();
            new Compositor(Screen.instance).Draw(new(640, 360));
            return Screen.instance.Panes.OfType<Photo>().Count();
        }

        Draw("03", "<g"); // the rest is on its way
        Add("Test_03", [typeof(Fetched.Test_03)]);
        Assert.That(Pictures(), Is.EqualTo(1));
        Draw("03", "");
        delivery.Fetch("pack01_0", _ => { });
        delivery.End(null);
        Assert.That(Pictures(), Is.EqualTo(2));
    }

    static class Fetched
    {
        internal sealed class Test_03 : RoomPart
        {
            protected override void Init() { }
        }
    }

    sealed class Delivery : IDelivery, IFetch
    {
        readonly HashSet<string> there = [];
        readonly List<string> asked = [];
        string fetched = "";

        public Action<long?, string?> Answer { get; private set; } = null!;
        public Action<bool> Agree { get; private set; } = null!;
        public Action<string?> End { get; private set; } = null!;
        public float Progress => 0;
        public bool WaitsForWiFi { get; set; }

        /// <summary>What the game has asked for since the last call.</summary>
        public string Log()
        {
            string log = string.Join(", ", asked);
            asked.Clear();
            return log;
        }

        public bool IsDownloaded(string pack) => there.Contains(pack);

        public void AskSize(string pack, Action<long?, string?> answered)
        {
            asked.Add("size " + pack);
            Answer = answered;
        }

        public IFetch Fetch(string pack, Action<string?> ended)
        {
            asked.Add("fetch " + (fetched = pack));
            WaitsForWiFi = false;
            End = error =>
            {
                if (error == null) there.Add(pack);
                ended(error);
            };
            return this;
        }

        public void AskForCellularData(Action<bool> answered)
        {
            asked.Add("ask");
            Agree = answered;
        }

        public void Remove(string pack, Action<string> failed) => there.Remove(pack);
        public void Cancel() => asked.Add("cancel " + fetched);
    }
}
