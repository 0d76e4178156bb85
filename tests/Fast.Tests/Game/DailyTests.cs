using System.Numerics;

namespace Latchlight.Tests;

/// <summary>Free hints for players who come every day.</summary>
public class DailyTests : GameTests
{
    static readonly Vector2 claim = new(640, 530);

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_02 : RoomPart
    {
        protected override void Init() { }
    }

    [SetUp]
    public void Open() => Open([("01", ""), ("02", ""), ("items", "")], () => [], () => []);

    /// <summary>Starts the game again this many days later, and opens a level.</summary>
    void Later(int days)
    {
        if (DateOnly.TryParse(Saves.GetText("saveDateStr"), out var last)) Saves.SetText("saveDateStr", $"{last.AddDays(-days):yyyy-MM-dd}");
        Enter();
        Wait(1);
        OpenLevel();
        Settle();
    }

    [Test]
    public void Each_day_in_a_row_gives_more_until_the_player_misses_one()
    {
        Later(0);
        Assert.That(Game.HasWindow, Is.False, "nothing covers the first room of a new player");
        Game.NextLevel();
        Settle();
        var hints = new List<int> { Player.TipNum };
        foreach (int days in (int[])[0, 1, 1, 2, 0])
        {
            if (hints.Count > 1) Later(days);
            if (Game.HasWindow) Press(claim);
            Settle();
            Assert.That((Game.HasWindow, Game.allCanClick), Is.EqualTo((false, true)));
            hints.Add(Player.TipNum);
        }
        Assert.That(hints, Is.EqualTo(new[] { 5, 6, 7, 9, 10, 10 }));

        Saves.SetText("saveDateStr", "soon");
        Later(0);
        Game.Back();
        Game.Back();
        Assert.That(Player.TipNum, Is.EqualTo(11), "Esc takes them, too, and once");
    }

    [Test]
    public void Whoever_comes_back_to_the_first_room_gets_them_too()
    {
        Saves.SetText(RoomDataController.KeyOf("Test_01"), "{}");
        Later(0);
        Assert.That(Game.HasWindow, Is.True);
    }

    [TestCase("", 4, "2026-03-01 08:00", 0, true, 0, Description = "the first time also where there are none")]
    [TestCase("2026-02-28", 6, "2026-03-01 08:00", 1, true, 0)]
    [TestCase("2026-02-28", 2, "2026-03-01", 1, true, 3)]
    [TestCase("2026-02-28", 2, "2026-03-01", 0, false, 0)]
    [TestCase("2026-03-02", 2, "2026-03-01", 1, true, 0)]
    [TestCase("2026-03-01", 2, "2026-03-01", 1, false, 0)]
    [TestCase("2026-02-28", 2, "", 1, false, 0)]
    public void The_server_says_which_day_it_is(string last, int lastPlace, string today, int isOn, bool isDue, int place)
    {
        Saves.SetText("saveDateStr", last);
        Saves.SetInt("dailyTimes", lastPlace);
        var daily = new QVDailyManager();
        daily.init(today, new()
        {
            OnOff = isOn, HintPerday = [new() { Weekday = 1, Hint = 3 }, new() { Weekday = 1, Hint = 4 }, new() { Weekday = 9, Hint = 5 }],
        });
        Assert.That((daily.needShowDays, daily.dailyTimes), Is.EqualTo((isDue, place)));
    }
}
