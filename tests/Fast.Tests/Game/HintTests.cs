using static Latchlight.ToolItem;

namespace Latchlight.Tests;

public class HintTests : GameTests
{
    const int Pouch = 0, Box = 1, Wand = 2;
    const string Page = "Test_01_GameInfo0";

    static bool hasLock;

    abstract class Plain : RoomPart
    {
        protected ClickButton? thing;

        protected override void Init() { }
    }

    // Room 01 leads to 02, 02 to 03, and 03 back. A dead end comes first in the list of ways.
    sealed class Test_01 : Plain
    {
        static readonly ToolItem[] Items = Table(Row(Pouch, window: "tool_1"), Row(Box, window: "tool_2"), Row(Wand));
        protected override void Init() => Solved(0, Goto[3]);
    }
    sealed class Test_01_3 : Plain { protected override void Init() => Press(0, thing!); }
    sealed class Test_01_4 : RoomPart
    {
        ClickButton[] keys = [];
        protected override void Init() => Win(Keys(keys, [], [0], clue: Page).With(Wand), Close());
    }
    sealed class Test_01_5 : RoomPart
    {
        ClickButton desktop, folder; ClickButton[] keys = [];
        protected override void Init()
        {
            Start(Hide(folder), Hide(keys));
            Step(1, Show(folder));
            On(desktop, If(() => !folder.Visible, Do(1)));
            On(folder, Show(keys));
            Win(Keys(keys, [], [0], clue: Page), Close());
        }
    }
    sealed class Test_01_6 : RoomPart
    {
        ClickButton thing, lever;
        protected override void Init()
        {
            var game = new Lever(this, lever);
            On(thing, Ready(game));
            Host(0, game);
        }
    }
    sealed class Test_01_Room02 : Plain;
    sealed class Test_01_Room03 : Plain;
    sealed class Test_01_Room03_2 : Plain;
    sealed class Test_01_Room03_2_1 : Plain;
    sealed class Test_01_Room03_4 : Plain
    {
        [HintMethod]
        void Show(int _)
        {
            Run([Finish(0)]);
            PointAt(thing!);
        }

        [HintMethod] Gesture Point(int _) => thing!;
    }
    sealed class Test_01_Room04 : Plain
    {
        protected override void Init()
        {
            if (hasLock) Win(0, Dials([thing!], 8, [3], clue: Page));
            else Step(0, Finish(0));
        }
    }
    sealed class Test_01_tool_1 : Plain;
    sealed class Test_01_tool_1_0 : Plain;
    sealed class Test_01_tool_2 : Plain;

    void Play(params (string Room, TipAction Action)[] steps)
    {
        string[] ways =
        [
            "01: GotoRoom02 Goto3 Goto4 Goto5 Goto6", "01_3:", "01_4: keys0", "01_5: desktop folder keys0", "01_6: lever",
            "02: GotoRoom01 GotoRoom03",
            "03: GotoRoom02 Goto2 Goto4", "03_2: Goto1", "03_2_1:", "03_4:",
            "04: GotoRoom03",
            "tool_1: Goto0", "tool_1_0:", "tool_2:", "items:",
        ];
        Open([.. from way in ways
                 let names = way.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries)
                 select (names[0], names[0] == "items" ? "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/><g id='item2' name='wand'/>"
                    : string.Concat(names.Skip(1).Prepend("thing").Select((name, i) => $"<g id='{name}' hit='{i * 200} 200 150 200'/>")))],
            () => [.. steps.Select(step => new RoomStep { roomId = step.Room, actions = [step.Action] })]);
        Inventory.instance.pickUpItem(0, default);
        Inventory.instance.pickUpItem(1, default);
        Settle();
    }

    static TipAction Press(bool isThere = true) => new() { type = TipAction.Type.Click, clickTarget = isThere ? "thing" : "gone" };

    void GoTo(string view)
    {
        string[] way = view.Split('_');
        if (way[0] == "tool") Views.ShowToolWin($"tool_{way[1]}");
        else if (way[0] != "01") Views.ChangeMainRoom(way[0]);
        foreach (string next in way.Skip(way[0] == "tool" ? 2 : 1)) Views.ShowPop(next, false);
        Settle();
        Assert.That(Top.id, Is.EqualTo(view));
    }

    /// <summary>What the hand points at after a press on the lamp.</summary>
    string Ask()
    {
        Game.onHint();
        Settle();
        return Shows();
    }

    string Shows()
    {
        var hand = (Panel)Screen.instance.Panes.Last(pane => pane is Panel { Name: "pointer" });
        if (!hand.Visible) return Game.Windows.LastOrDefault()?.GetType().Name ?? "nothing";
        var button = Shown().Find(button => (button.Middle - hand.Find("tip")!.OnScreen).Length() < 1);
        return button == null ? "elsewhere"
            : button.Name == "slot" ? $"item {Inventory.instance.Items.ToList().FindIndex(item => item.Middle.Y == button.Middle.Y)}"
            : button.Name;
    }

    [Test]
    public void A_press_on_the_lamp_while_something_moves_counts_as_soon_as_it_rests()
    {
        Play(("01_3", Press()));
        var movement = Game.Hold(Top);
        Press(Game.LampPlace);
        movement.Dispose();
        Settle();
        Assert.That(Shows(), Is.EqualTo("Goto3"));
    }

    [TestCase("01", "03_2", "GotoRoom02")]
    [TestCase("01_3", "03_2", "back")]
    [TestCase("02", "03_2", "GotoRoom03")]
    [TestCase("03", "03_2", "Goto2")]
    [TestCase("03", "03_2_1", "Goto2")]
    [TestCase("03_2", "03_2_1", "Goto1")]
    [TestCase("03_4", "03_2_1", "back")]
    [TestCase("03_2_1", "03_2_1", "thing")]
    [TestCase("02", "tool_1", "item 0")]
    [TestCase("02", "tool_2", "item 1")]
    [TestCase("02", "tool_1_0", "item 0")]
    [TestCase("tool_1", "tool_1_0", "Goto0")]
    [TestCase("tool_2", "tool_1_0", "item 0")]
    [TestCase("tool_1", "02", "back")]
    public void A_hint_leads_to_the_next_step(string here, string step, string pointsAt)
    {
        Play((step, Press()));
        GoTo(here);
        Assert.That((Ask(), Player.TipNum), Is.EqualTo((pointsAt, QVData.StartTipsNum - 1)));
        Assert.That((Ask(), Player.TipNum), Is.EqualTo((pointsAt, QVData.StartTipsNum - 1)), "asked again, it costs nothing");
    }

    [TestCase("02", "03_2_1", "GotoRoom03, Goto2, Goto1, thing")]
    [TestCase("03_4", "tool_1_0", "item 0, Goto0, thing")]
    public void The_hand_leads_a_player_who_follows_it_for_one_hint(string here, string step, string hands)
    {
        Play((step, Press()));
        GoTo(here);
        Ask();
        foreach (string hand in hands.Split(", "))
        {
            Assert.That(Shows(), Is.EqualTo(hand));
            Wait(1); // a quick press at the same place would be a double click
            Press(Game.PointsAt!.Value);
            Settle();
        }
        Assert.That(Player.TipNum, Is.EqualTo(QVData.StartTipsNum - 1));
    }

    [TestCase("Point", "thing")]
    [TestCase("Show", "nothing")]
    public void A_hint_that_does_more_than_point_waits_for_the_lamp(string method, string shows)
    {
        Play(("03_4", new() { type = TipAction.Type.UsageMethod, roomMethod = method, parameter = [0] }));
        GoTo("03");
        Assert.That(Ask(), Is.EqualTo("Goto4"));
        Tap("Goto4");
        Assert.That(Shows(), Is.EqualTo(shows));
    }

    [Test]
    public void Where_the_player_can_do_nothing_yet_the_lamp_leads_on()
    {
        Play(("01_3", new()), ("03_4", Press()));
        Assert.That(Ask(), Is.EqualTo("Goto3"), "the player must go there first");
        GoTo("01_3");
        Assert.That(Ask(), Is.EqualTo("back"), "going there wasn't enough");
        Back();
        Assert.That(Shows(), Is.EqualTo("GotoRoom02"), "the hand goes on by itself");
    }

    [Test]
    public void A_clue_is_shown_again_only_where_it_opens_something([Values] bool opensLock)
    {
        hasLock = opensLock;
        Draw("GameInfo0", "");
        Play(("03_2", Press()), ("04", new() { type = TipAction.Type.GameInfo, gameInfo = Page }));
        GameInfo.instance.addGameInfo(Page, null);
        GoTo("04");
        Assert.That(Ask(), Is.EqualTo("ClueViewer"));
        Back();
        Assert.That(Ask(), Is.EqualTo(opensLock ? "ClueViewer" : "GotoRoom03"));
    }

    [Test]
    public void A_player_who_closed_the_game_on_the_way_out_is_led_to_the_exit_again()
    {
        Play(("01", Press()));
        RoomDataController.instance.UpdateTipsIndex(0, 1); // saved at the press on the exit
        Enter();
        Assert.That(Ask(), Is.EqualTo("thing"));
    }

    [Test]
    public void Hints_point_at_a_way_only_when_its_step_has_come()
    {
        Play(("01_3", Press()), ("03", new() { type = TipAction.Type.Click, clickTarget = "Goto2" }));
        GoTo("03");
        Assert.That(Ask(), Is.EqualTo("GotoRoom02"), "the view behind Goto2 would send the player back");
    }

    [Test]
    public void Hints_do_not_repeat_an_answer_while_the_player_lacks_the_item_for_it()
    {
        Draw("GameInfo0", "");
        Play(("01_4", new() { type = TipAction.Type.GameInfo, gameInfo = Page }),
            ("03_4", new() { type = TipAction.Type.UseItem, toolId = Wand, toolTarget = "thing" }), ("01_3", Press()));
        GoTo("01_4");
        Assert.That(Ask(), Is.EqualTo("back"));
        Back();
        Assert.That(Shows(), Is.EqualTo("Goto3"), "03_4 needs the same item");
        GoTo("01_4");
        Inventory.instance.pickUpItem(Wand, default);
        Settle();
        Assert.That(Ask(), Is.EqualTo("ClueViewer"));
    }

    [Test]
    public void Hints_skip_a_game_only_when_it_can_be_played()
    {
        Play(("01_6", new() { type = TipAction.Type.PassGame }), ("01_3", Press()));
        GoTo("01_6");
        Assert.That(Ask(), Is.EqualTo("back"));
        Press("thing");
        Assert.That(Ask(), Is.EqualTo("SkipDialog"));
    }

    [TestCase(SkipDialog.Price, 0)]
    [TestCase(SkipDialog.Price - 1, SkipDialog.Price - 1)]
    public void The_last_hints_pay_for_a_skip_if_there_are_just_enough(int hints, int left)
    {
        Play(("01_6", new() { type = TipAction.Type.PassGame }));
        GoTo("01_6");
        Press("thing");
        Player.saveTipsNum(hints);
        Game.SkipGame();
        Settle();
        Assert.That(Player.TipNum, Is.EqualTo(left));
    }

    [Test]
    public void After_the_answer_hints_lead_to_a_lock_that_is_out_of_sight()
    {
        Draw("GameInfo0", "");
        Play(("01_5", new() { type = TipAction.Type.GameInfo, gameInfo = Page }));
        GameInfo.instance.addGameInfo(Page, null);
        GoTo("01_5");
        foreach (string next in new[] { "ClueViewer", "desktop", "folder", "ClueViewer" })
        {
            Assert.That(Ask(), Is.EqualTo(next));
            if (next == "ClueViewer") Back();
            else Press(next);
            Settle();
        }
    }

    [Test]
    public void A_hint_goes_on_showing_what_it_has_done_itself_for_free()
    {
        Play(("03_4", new() { type = TipAction.Type.UsageMethod, roomMethod = "Show", parameter = [0] }), ("03_2", Press()));
        GoTo("03_4");
        for (int press = 1; press <= 2; press++) Assert.That((Ask(), Player.TipNum), Is.EqualTo(("thing", QVData.StartTipsNum - 1)));
        Press("thing");
        Settle();
        Assert.That(Ask(), Is.EqualTo("back"), "the next step is elsewhere");
    }

    [Test]
    public void Hints_ignore_what_the_player_left_in_a_solved_and_closed_close_up()
    {
        Play(("01_3", Press(isThere: false)), ("03_4", Press()));
        GoTo("01_3");
        Press("thing");
        Settle();
        Assert.That((Top.id, Ask()), Is.EqualTo(("01", "GotoRoom02")));
    }

    [Test]
    public void The_player_pays_only_for_a_hint_that_shows_something()
    {
        Play(("04", Press()), ("03_4", Press(isThere: false)), ("01_3", Press()), ("03_2", new() { type = TipAction.Type.PassGame }));
        int full = QVData.StartTipsNum;
        Ask();
        Assert.That(Player.TipNum, Is.EqualTo(full), "no way leads to 04");
        Assert.That(LoggedErrors(), Is.EqualTo(1));

        GoTo("01_3");
        Assert.That((Ask(), Player.TipNum), Is.EqualTo(("thing", full - 1)), "a step that can be done here comes first");
        Back();
        GoTo("03_2");
        Assert.That((Ask(), Player.TipNum), Is.EqualTo(("SkipDialog", full - 1)), "the skip of a game has its own price");
        Game.SkipGame();
        Back();
        Assert.That(Player.TipNum, Is.EqualTo(full - 1), "there is no game to skip");

        Player.saveTipsNum(0);
        Assert.That(Ask(), Is.EqualTo("MyStore"), "a new hint leads to the shop");
        Back();
        Views.ChangeMainRoom("01");
        Assert.That(Shown().Exists(button => button.Panel.Name == "03_2"), Is.False, "no close-up stays over another room");
        GoTo("01_3");
        Assert.That((Ask(), Player.TipNum), Is.EqualTo(("thing", 0)), "the last one that was paid for is shown again");
        Top.WalkthroughSteps[0].HasFinish = true;
        Game.SkipGame();
        Assert.That(Game.allCanClick, "a skip after the last step changes nothing");
    }
}
