using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A level that gives each player other codes, and in which everything can be skipped.</summary>
public class PerPlayerTests : GameTests
{
    const int Note = 0, Gem = 1;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Note, info: "item0Show"), Row(Gem));

        public Anim end;
        NextButton next;

        protected override void Init() => Step(0, Show(next));
    }

    sealed class Test_01_0 : RoomPart       // a note with the code
    {
        public static readonly PerPlayer code = new([1, 2, 3, 4, 5, 6, 7, 8, 9], count: 2), last = new([5, 6, 7], count: 1);

        ClickButton GetMc0, GetMc1; SceneObject note, gem;

        protected override void Init()
        {
            Pick(0, GetMc0, note, Note, Clue("Test_01game0Info"));
            Pick(1, GetMc1, gem, Gem);
        }
    }

    sealed class Test_01_1 : RoomPart       // its lock
    {
        public static readonly PerPlayer answer = new([1, 2, 5], () => [.. Test_01_0.code, Test_01_0.last]), board = new([0, 1], again: [1, 0]);

        ClickButton[] wheels;

        protected override void Init()
        {
            var safe = Wheels(wheels, answer, start: [0, 9, 0], clue: "Test_01game0Info");
            Step(0, ShowSolved(safe));
            Win(safe, Do(0), Finish(0));
        }
    }

    sealed class Test_01_2 : RoomPart       // two games, one after the other
    {
        ClickButton first, second;

        protected override void Init()
        {
            Crank one = new(this, first), other = new(this, second);
            Host(one, Do(0), Finish(0));
            Host(other, Do(1), Finish(1));
            Step(0, ShowSolved(one), Ready(other));
            Step(1, ShowSolved(other));
            Start(Ready(one));
        }
    }

    sealed class Test_01_3 : RoomPart       // a bell that must ring three times
    {
        public int rung;
        ClickButton bell;

        protected override void Init()
        {
            Step(0, count => rung = count);
            Step(1, Disable(bell));
            On(bell, Do(0, () => rung + 1), If(() => rung == 3, Do(1), Finish(0), Do<Test_01>(0)));
        }

        public override void PassGame() => Run([Do(0, 3), Do(1), Finish(0), Do<Test_01>(0)]);
    }

    sealed class Crank(RoomPart part, ClickButton lever) : PuzzleGame<Numbers, int>(part, new Counters([0], [2], 3))
    {
        protected override void Draw(Numbers state) => lever.Rotation = state[0] * 20;
        protected override Gesture GestureOf(int move) => lever;
        protected override void Begin() => lever.onDown += () => Act(0);
    }

    static List<RoomStep> Walk() =>
    [
        new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc0" }] },
        new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc1" }] },
        new() { roomId = "01_1", actions = [new() { type = PassGame }] },
        new() { roomId = "01_2", actions = [new() { type = PassGame }] },
        new() { roomId = "01_2", actions = [new() { type = PassGame }] },
        new() { roomId = "01_3", actions = [.. from _ in "123" select new TipAction { type = Click, clickTarget = "bell" }] },
        new() { roomId = "01", actions = [new() { type = Click, clickTarget = "next" }] },
    ];

    void Open()
    {
        static string Row(string names) =>
            string.Concat(names.Split(' ').Select((name, i) => $"<g id='{name}' x='{100 + i * 130}' y='300' hit='-60 -60 120 120'/>"));
        static string Wheel(int i) => $"<g id='wheels{i}' x='{200 + i * 200}' y='300' hit='-60 -60 120 120'>{string.Concat(Enumerable.Range(0, 10).Select(sign => $"<g id='w{i}_{sign}'/>"))}</g>";
        Open([("01", Row("Goto0 Goto1 Goto2 Goto3") + "<g id='next' hit='0 500 200 200'/><g id='end' dur='.5'/><g id='water'/>"),
            ("01_0", Row("GetMc0 GetMc1") + "<g id='note'/><g id='gem'/>"),
            ("01_1", Wheel(0) + Wheel(1) + Wheel(2)), ("01_2", Row("first second")), ("01_3", Row("bell")),
            ("game0Info", "<g id='signs' x='{at(0,answer)}' y='{last+at(1,code)*10}'/>"), ("item0Show", "<g id='kept' x='{value}'/>"),
            ("item1Info", "<g id='ruby'/>"),
            ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/>")], Walk);
    }

    static Panel Picture(string drawing) => Screen.instance.Panes.OfType<Panel>().Single(pane => pane.Name == drawing);
    static int[] Code => Test_01_1.answer;

    [Test]
    public void A_level_with_codes_of_its_own_can_be_played_in_any_manner([Values] Manner manner)
    {
        Open();
        using var player = new LevelPlayer("Test_01", OpenLevel);
        player.Play(manner);
        Assert.That(player.IsWon);
    }

    [Test]
    public void A_code_stays_the_same_everywhere_until_the_level_starts_over()
    {
        Open();
        int[] drawn = Code;
        Assert.That(drawn, Has.Length.EqualTo(3).And.All.InRange(1, 9));
        string notebook = GameInfo.KeyOf("Test_01");
        // Chance never draws a 0, nor three numbers.
        foreach (var (kept, expected) in new[] { ("9,8", new[] { 9, 8 }), ("9,0", drawn[..2]), ("9,8,7", drawn[..2]) })
        {
            Saves.SetText(notebook, $"Test_01.code#{kept}");
            Enter();
            Assert.That(Code[..2], Is.EqualTo(expected));
            Game.showGameInfo("Test_01game0Info");
            Assert.That(Picture("game0Info").Find("signs")!.Position, Is.EqualTo(new System.Numerics.Vector2(Code[0], Code[2] + Code[1] * 10)));
            Assert.That(Views.GetRoomPartById("01_1")!.Locks[0].Answer, Is.EqualTo(Code));
        }

        Saves.SetInt("Boat_Test_01", 1);                        // a value that the level saves by itself
        Saves.SetInt("Boat_Test_011", 1);
        Player.replayTheLvl(0);
        Assert.That((Saves.Has(notebook), Saves.Has("Boat_Test_01"), Saves.Has("Boat_Test_011")), Is.EqualTo((false, false, true)));
    }

    [Test]
    public void After_a_flood_the_player_has_no_clues_and_gets_new_codes()
    {
        Open();
        int[] drawn = Code;
        GameInfo.instance.addGameInfo("Test_01map", null);
        new Flood(Top, ((Test_01)Top).end, "water", (_, _) => { }, [], seconds: 1).Begin();
        Wait(1);
        Settle();
        Assert.That(Code, Is.Not.EqualTo(drawn));
        Assert.That(GameInfo.instance.checkGameInfo("Test_01map", false), Is.False);
    }

    [Test]
    public void Quitting_while_a_flood_ends_does_not_save_the_level()
    {
        Open();
        GameInfo.instance.addGameInfo("Test_01map", null);
        var end = ((Test_01)Top).end;
        new Flood(Top, end, "water", (_, _) => { }, [], seconds: 1).Begin();
        while (!end.IsPlaying) Wait(Clock.Frame);
        Enter();
        Assert.That(GameInfo.instance.checkGameInfo("Test_01map", false), Is.False);
    }

    [Test]
    public void A_flood_stands_still_while_the_options_are_open()
    {
        Open();
        float height = 0;
        new Flood(Top, ((Test_01)Top).end, "water", (_, now) => height = now, []).Begin();
        Wait(1);
        Game.Back();                                            // opens the options
        float before = height;
        Wait(5);
        Assert.That((Game.HasWindow, height), Is.EqualTo((true, before)));
        Game.Back();
        Wait(1);
        Assert.That(height, Is.GreaterThan(before));
    }

    [Test]
    public void A_flood_that_is_kept_goes_on_from_where_it_was_when_the_game_was_closed()
    {
        Open();
        float height = 0;
        void Begin() => new Flood(Top, ((Test_01)Top).end, "water", (_, now) => height = now, [], keep: "flood", seconds: 30).Begin();
        Begin();
        Wait(15);
        Enter();
        Begin();
        Wait(Clock.Frame);
        Assert.That(height, Is.EqualTo(.5f).Within(.1f));
    }

    [Test]
    public void A_level_that_is_played_again_has_its_other_board()
    {
        Open();
        Assert.That(Test_01_1.board, Is.EqualTo(new[] { 0, 1 }));
        Player.setCurLvl(1);
        Player.setCurLvl(0);
        Enter();
        Assert.That(Test_01_1.board, Is.EqualTo(new[] { 1, 0 }));
    }

    [Test]
    public void Each_skip_is_paid_once_when_it_is_saved()
    {
        Open();
        Player.saveTipsNum(20);
        foreach (var (view, left) in new[] { (1, 17), (2, 14), (2, 11), (3, 8), (1, 8) })           // the last one is open already
        {
            Views.ShowPop($"{view}", false);
            Settle();
            Game.SkipGame();
            Settle();
            Assert.That(Player.TipNum, Is.EqualTo(left), Top.id);
            Back();
        }
        Assert.That(Game.CurRoomSteps.Where(step => step.HasFinish).Select(step => step.roomId), Is.EqualTo(new[] { "01_1", "01_2", "01_2", "01_3" }));
        Views.ShowPop("0", false);
        Settle();
        Tap("GetMc1");
        Assert.That(Player.TipNum, Is.EqualTo(8));
    }

    [Test]
    public void A_level_draws_its_items_and_the_value_saved_with_a_clue()
    {
        Open();
        Inventory.instance.pickUpItem(Gem, default);
        Settle();
        Game.OnToolInfoShow(Inventory.instance.GetItemById(Gem)!);
        Assert.That(Picture("item1Info").Find("ruby"), Is.Not.Null);
        GameInfo.instance.addGameInfo("item0Show", "70");
        Game.showGameInfo("item0Show");
        Assert.That(Picture("item0Show").Find("kept")!.Position.X, Is.EqualTo(70));
    }
}
