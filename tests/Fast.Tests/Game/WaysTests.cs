using System.Runtime.CompilerServices;
using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A level with two rooms. Its rows lead from view to view, and it ends by itself.</summary>
public class WaysTests : GameTests
{
    const int Gem = 0;

    static readonly List<string> log = [];

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Gem));

        ClickButton OpenBtn0; Anim gate;

        protected override void Init()
        {
            KeepsRoom(20);
            Step(0, Enable(GotoRoom[2]));
            Use(1, OpenBtn0, Gem, Play(gate, EndLevel()));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton OpenBtn0; Anim lid;

        protected override void Init()
        {
            Grown(If(() => !Did(0), Tell("hidelev/lev51txt0")));
            Press(0, OpenBtn0, Play(lid, Open<Test_01>()), Do<Test_01>(0));
        }
    }

    sealed class Test_01_Room02 : RoomPart
    {
        protected override void Init()
        {
            Shown(Call(() => log.Add("in")));
            Hidden(Call(() => log.Add("out")));
        }
    }

    sealed class Test_01_Room02_0 : RoomPart
    {
        Ticking game;

        protected override void Init()
        {
            game = new(this);
            Grown(Call(() => log.Add("grown")));
            Host(0, game, Open<Test_01_Room02_1>());
        }
    }

    sealed class Test_01_Room02_1 : RoomPart
    {
        ClickButton GetMc0; SceneObject gem;

        protected override void Init()
        {
            Pick(0, GetMc0, gem, Gem, Open<Test_01>());
            Shown(If(() => Did(0), Open<Test_01_Room02_1_0>()));
            Grown(Call(() => log.Add("looks")));
        }
    }

    sealed class Test_01_Room02_1_0 : RoomPart
    {
        ClickButton cord;

        protected override void Init() => Press(0, cord, After(2, Open<Test_01_Room02>()));
    }

    sealed class Test_01_Room02_2 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_02 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_03 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_03_0 : RoomPart
    {
        protected override void Init() { }
    }

    /// <summary>A bird flies to and fro until it is touched.</summary>
    sealed class Ticking(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([0], [1], 2))
    {
        ClickButton bird;

        protected override void Init() => bird.onDown += () => Act(0);
        protected override void Begin() => bird.MoveTo(new(900, 0), 3).Then(() => log.Add("landed"));

        protected override void Draw(Numbers state)
        {
            bird.StopTweens();
            bird.Position = bird.Home;
        }

        protected override Gesture GestureOf(int move) => bird;
    }

    static List<RoomStep> Walk() =>
    [
        new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "OpenBtn0" }] },
        new() { roomId = "02_0", actions = [new() { type = PassGame }] },
        new() { roomId = "02_1", actions = [new() { type = Click, clickTarget = "GetMc0" }] },
        new() { roomId = "01", actions = [new() { type = UseItem, toolId = Gem, toolTarget = "OpenBtn0" }] },
    ];

    [SetUp]
    public void Play()
    {
        static string Button(string name, int x, string inside = "") => $"<g id='{name}' x='{x}' y='300' hit='-60 -60 120 120'>{inside}</g>";
        Open([("01", Button("Goto0", 100) + Button("OpenBtn0", 300) + Button("GotoRoom02", 500, "<g id='door' dur='.5'><g fade='0'/></g>") + "<g id='gate' dur='1'><g fade='0'/></g>"),
            ("01_0", Button("OpenBtn0", 300) + "<g id='lid' dur='1'><g fade='0'/></g>"),
            ("02", Button("Goto0", 100) + Button("Goto1", 300, "<g id='Goto1_0' y='130' hit='-60 -60 120 120'/>") + Button("GotoRoom01", 500, "<g id='door' dur='.5'><g fade='0'/></g>") + Button("Goto2", 700)),
            ("02_0", Button("bird", 100)), ("02_1", Button("Goto0", 300) + Button("GetMc0", 300) + "<g id='gem'/>"), ("02_1_0", Button("cord", 300)), ("02_2", ""),
            ("03", Button("Goto0", 100)), ("03_0", ""), ("items", "<g id='item0' name='ruby'/>")], Walk, () => [], () => []);
        Player.isT = true; // the guide is over
        log.Clear();
    }

    /// <summary>Opens a close-up that can be seen at the edge of this one.</summary>
    void GoBeside(string view)
    {
        Views.GoBeside(Views.GetRoomPartById(view)!);
        Settle();
    }

    [Test]
    public void It_is_won_in_every_manner() => Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);

    [Test]
    public void A_game_pauses_while_its_view_is_hidden()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Press("Goto0");
        Wait(2);
        Back();
        Wait(5);
        Assert.That(log, Is.EqualTo(["in", "grown", "in"]), "the bird waits in the air");
        Tap("Goto0");
        Assert.That(log.Skip(3), Is.EqualTo(["grown", "landed"]));
        Back();
        Tap("GotoRoom01");
        Assert.That((Top.id, log[^1]), Is.EqualTo(("01", "out")));
    }

    [Test]
    public void The_way_back_does_not_end_in_a_view_that_leads_on_at_once()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Tap("Goto1");
        Top.Runner.SaveStep(0, 0);
        Views.GoTo(Views.GetRoomPartById("02_1_0")!);
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
        Tap("Goto1");
        Assert.That(Top.id, Is.EqualTo("02_1_0"));
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
    }

    [Test]
    public void The_way_back_to_a_neighbour_is_forgotten_when_the_story_leads_elsewhere()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Tap("Goto0");
        GoBeside("02_1");
        Views.GoTo(Views.GetRoomPartById("02_0")!);
        Settle();
        Views.GoTo(Views.GetRoomPartById("02_1")!);
        Settle();
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
    }

    [Test]
    public void A_player_who_returns_to_a_close_up_from_its_neighbour_leaves_it_for_the_room()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Tap("Goto0");
        GoBeside("02_1");
        GoBeside("02_0");
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
    }

    [Test]
    public void The_way_back_leads_through_all_neighbours_once()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Tap("Goto0");
        GoBeside("02_1");
        GoBeside("02_2");
        foreach (string before in (string[])["02_1", "02_0", "02"])
        {
            Back();
            Assert.That(Top.id, Is.EqualTo(before));
        }
        Tap("Goto2");
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
    }

    [Test]
    public void A_player_who_leaves_when_the_level_is_about_to_lead_to_the_room_gets_all_the_way_there()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Views.GoTo(Views.GetRoomPartById("02_1_0")!);
        Settle();
        Press("cord");
        Back();
        Assert.That(Top.id, Is.EqualTo("02"));
    }

    [Test]
    public void Effects_of_the_first_look_also_happen_on_the_way_back_from_a_closer_view()
    {
        Views.GoTo(Views.GetRoomPartById("02_1_0")!);
        Settle();
        Assert.That(log, Does.Not.Contain("looks"));
        Back();
        Assert.That((Top.id, log[^1]), Is.EqualTo(("02_1", "looks")));
    }

    [Test]
    public void Nothing_holds_a_level_that_is_over_though_the_player_never_saw_a_view_on_the_way()
    {
        var passed = PassThrough("02_1_0");
        foreach (string next in (string[])["Test_02", "Test_03"]) // some things of the last level are still known in the next one
        {
            Game.NextLevel();
            Settle();
            Assert.That(Views.CurrentRoomName, Is.EqualTo(next));
        }
        Tap("Goto0"); // the frame around close-ups knows the last one
        GC.Collect();
        Assert.That(passed.IsAlive, Is.False);
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // otherwise the test itself would hold the view
    WeakReference PassThrough(string view)
    {
        Views.GoTo(Views.GetRoomPartById(view)!);
        Settle();
        var passed = new WeakReference(Top.Parent);
        Views.BackToMainRoom();
        Settle();
        return passed;
    }

    [Test]
    public void A_short_cut_ends_at_a_view_where_something_covers_the_next_way()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Tap("Goto1_0");
        Assert.That(Top.id, Is.EqualTo("02_1"));
        Top.Panel.Find("GetMc0")!.Visible = false;
        Back();
        Tap("Goto1_0");
        Assert.That(Top.id, Is.EqualTo("02_1_0"));
        Back();
        Assert.That(Top.id, Is.EqualTo("02"), "the player never opened the view between");
    }

    [Test]
    public void Hints_take_no_short_cut_past_a_view_where_a_look_does_something()
    {
        Views.ChangeMainRoom("02");
        Settle();
        Assert.That(Top.Hints.WayTo(Views.GetRoomPartById("02_1_0")!)!.Name, Is.EqualTo("Goto1"));
    }

    [Test]
    public void A_second_press_does_not_leave_the_view_that_the_first_one_opened()
    {
        Views.ChangeMainRoom("02");
        Settle();
        var ways = Top.gotoButtons;
        ways[1].GotoPop();
        ways[0].GotoPop();
        Assert.That(Top.id, Is.EqualTo("02_1"));
    }

    [Test]
    public void A_level_reopens_where_the_player_left_it_and_its_end_is_saved_at_the_press()
    {
        Tap("Goto0");
        Assert.That(Game.Answer(false), Is.Not.Null, "a plate says something");
        Tap("OpenBtn0");
        Assert.That(Top.id, Is.EqualTo("01"));
        Tap("GotoRoom02");
        Enter();
        Assert.That(Top.id, Is.EqualTo("02"));

        Inventory.instance.pickUpItem(0, default);
        Tap("GotoRoom01");
        Inventory.instance.chooseItem(Gem);
        Press("OpenBtn0");
        Assert.That(Game.IsLeaving, Is.False);
        Enter();
        Assert.That((Player.curLevel, Saves.Has(RoomDataController.KeyOf("Test_01"))), Is.EqualTo((1, false)));
    }
}
