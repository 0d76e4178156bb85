using System.Numerics;

namespace Latchlight.Tests;

/// <summary>Films between levels and for hints.</summary>
public class FilmTests : GameTests
{
    const string Plain = GameConfig.IAd_ID, ForHint = GameConfig.IMov_ID, Between = GameConfig.IIMov_ID;

    static readonly Vector2 shop = new(118, 46), watch = new(765, 482), skip = new(640, 572);

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_02 : RoomPart
    {
        protected override void Init() { }
    }

    Films films = null!;

    protected override void Prepare() => (Outside.instance.Consent, Outside.instance.Ads) = (films, films);

    void Open(Films films)
    {
        this.films = films;
        Open([("01", ""), ("02", ""), ("items", "")], () => [], () => []);
    }

    static void Offer(int films, int interval = 10, float countdown = 0, string type = "Reward") =>
        QVDailyManager.instance.updateJiliData(new() { OnOff = 1, VideoTime = films, IntervalSecond = interval, CloseSecond = (int)countdown }, type);

    [TestCase(null, true, 3)]
    [TestCase("offline", true, 3)]
    [TestCase(null, false, 0)]
    [TestCase("offline", false, 0)]
    public void No_film_is_fetched_unless_the_player_allows_it(string? error, bool isGiven, int fetched)
    {
        Open(new() { Error = error, IsGiven = isGiven });
        int closed = 0;
        if (!isGiven) QVBase.instance.ShowRewardedAd(() => closed++, Assert.Fail);
        Assert.That((films.Asked.Count, closed), Is.EqualTo((fetched, isGiven ? 0 : 1)));
    }

    [Test]
    public void A_missing_film_is_asked_for_less_and_less_often()
    {
        Open(new() { Missing = [Plain] });
        double start = Clock.Now;
        Wait(800);
        films.Missing = [];
        Wait(300);
        QVBase.instance.ShowInterstitialAD(() => films.Missing = [Plain]);
        films.Shown[0].Close();
        Wait(300);
        double[] pauses = [.. films.Asked.Where(asked => asked.Id == Plain).Select(asked => asked.At).Order()];
        Assert.That(pauses.Zip(pauses.Skip(1), (one, next) => Math.Round(next - one)).Take(4), Is.EqualTo(new[] { 180, 240, 300, 360 }));
        Assert.That(Math.Round(pauses[^1] - pauses[^2]), Is.EqualTo(180), "one came in between");
    }

    [Test]
    public void A_request_for_a_film_is_answered_once([Values] bool rewardFirst, [Values] bool failsToo)
    {
        Open(new());
        Offer(films: 1);
        int closed = 0, rewarded = 0;
        QVBase.instance.ShowRewardedAd(() => closed++, () => rewarded++);
        var film = films.Shown.Single();
        if (rewardFirst) film.Reward();
        film.Close();
        if (failsToo) film.Fail("late");
        if (!rewardFirst) film.Reward();
        QVBase.instance.ShowRewardedAd(() => closed++, () => rewarded++); // none is left, so the game asks for another one
        Assert.That((closed, rewarded, films.Asked.Count(asked => asked.Id == ForHint)), Is.EqualTo((2, 1, 2)));
    }

    [TestCase(1, "Reward", 0, "", Between)]
    [TestCase(1, "Reward", 3, "", Between)]
    [TestCase(0, "Reward", 0, "", Plain)]
    [TestCase(1, "", 3, "", Plain)]
    [TestCase(1, "Reward", 0, Between, Plain)]
    [TestCase(1, "Reward", 3, Between + " " + Plain, null)]
    public void Between_two_levels_at_most_one_film_is_shown(int left, string type, int countdown, string missing, string? shown)
    {
        Open(new() { Missing = missing.Split(' ') });
        Offer(left, countdown: countdown, type: type);
        Game.NextLevel();
        Wait(2.5);
        Assert.That(films.Shown.Count, Is.EqualTo(countdown == 0 && shown != null ? 1 : 0));
        Wait(countdown + .5);
        Assert.That(films.Shown.Select(film => film.Id), Is.EqualTo(shown == null ? [] : new[] { shown }));
        films.Shown.ForEach(film => film.Reward());
        films.Shown.ForEach(film => film.Close());
        Settle();
        Assert.That((Views.CurrentRoomName, Game.allCanClick, Player.TipNum), Is.EqualTo(("Test_02", true, QVData.StartTipsNum + (shown == Between ? 1 : 0))));
        Assert.That((JsonDataRecode.instance.InterstitialTime, JsonDataRecode.instance.RewardedTime),
            Is.EqualTo((shown == Plain ? 1 : 0, shown == Between ? 1 : 0)));
    }

    [Test]
    public void The_player_may_skip_a_film_that_earns_a_hint([Values] bool byKey)
    {
        Open(new());
        Offer(films: 1, countdown: 3);
        Game.NextLevel();
        Wait(3);
        if (byKey) Game.Back();
        else Press(skip);
        Settle();
        Assert.That((films.Shown.Count, Views.CurrentRoomName, Player.TipNum), Is.EqualTo((0, "Test_02", QVData.StartTipsNum)));
    }

    [Test]
    public void The_shop_button_offers_films_for_hints_until_none_is_left([Values] bool isAllowedLate)
    {
        Open(new() { IsLate = isAllowedLate });
        if (isAllowedLate) films.Answer();
        Offer(films: 2, interval: 60);
        var hints = new List<int>();
        foreach (double pause in (double[])[50, 20, 50, 20, 80])
        {
            Wait(pause);
            Press(shop);
            Wait(.5);
            Press(watch);
            Press(watch);
            if (films.Shown.LastOrDefault() is { IsOver: false } film)
            {
                film.Reward();
                film.Close();
            }
            if (Game.HasWindow) Game.Back(); // the shop; without a window, this would open the options
            Settle();
            hints.Add(Player.TipNum - QVData.StartTipsNum);
        }
        Assert.That((hints, films.Shown.Count), Is.EqualTo((new List<int> { 0, 1, 1, 2, 2 }, 2)));
    }

    /// <summary>Films that do what a test wants.</summary>
    sealed class Films : IConsent, IAdvertising
    {
        public string? Error { get; init; }
        public bool IsGiven { get; init; } = true;
        public bool IsLate { get; init; }
        public Action Answer { get; private set; } = null!;
        public string[] Missing { get; set; } = [];
        public List<(string Id, double At)> Asked { get; } = [];
        public List<Film> Shown { get; } = [];

        public void Ask(Action<string?> answered)
        {
            Answer = () => answered(Error);
            if (!IsLate) Answer();
        }

        public void Start(Action started) => started();

        public void Load(string id, Action<IFilm?, string?> loaded)
        {
            Asked.Add((id, Clock.instance.Now));
            if (Missing.Contains(id)) loaded(null, "none");
            else loaded(new Film(id, Shown), null);
        }
    }

    sealed class Film(string id, List<Film> shown) : IFilm
    {
        public string Id => id;
        public bool IsOver { get; private set; }
        public bool CanShow => !shown.Contains(this);
        public Action Close { get; private set; } = null!;
        public Action<string> Fail { get; private set; } = null!;
        public Action Reward { get; private set; } = null!;

        public void Show(Action closed, Action<string> failed, Action rewarded)
        {
            shown.Add(this);
            (Close, Fail, Reward) = (() =>
            {
                IsOver = true;
                closed();
            }, failed, rewarded);
        }

        public void Destroy() { }
    }
}
