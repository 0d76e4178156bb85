using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A level written in the shortest possible rows.
/// None of them says which steps of the walkthrough it finishes, when a game can be played, or what stays solved.</summary>
public class RowTests : GameTests
{
    const int Key = 0, Coin = 1, Lamp = 2, Gem = 3;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key), Row(Coin, uses: 2), Row(Lamp), Row(Gem));

        NextButton next;

        protected override void Init() => Step(0, Show(next));
    }

    sealed class Test_01_0 : RoomPart       // one step of the walkthrough: crack, crack, lid, key
    {
        ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject coin, crack; Anim clip;

        protected override void Init()
        {
            On(OpenBtn0, If(() => Did(0), Do(3)), Do(0));
            Step(0, Show(crack));
            Step(3, Show(OpenBtn1), Disable(OpenBtn0));
            Press(1, OpenBtn1, Play(clip, [.4f, .8f], Take(Coin, coin)), Enable(GetMc0));
            Pick(2, GetMc0, Key, AtSight(Clue("tag")));
        }
    }

    sealed class Test_01_1 : RoomPart       // a place that takes a key and a coin, then a game, then the lamp that the game uncovers
    {
        ClickButton OpenBtn0, GetMc0, lever; Anim clip, no;

        protected override void Init()
        {
            var game = new Lever(this, lever);
            var begins = If(() => Did(0, 1), Ready(game));
            Use(0, OpenBtn0, Key, Play(clip, begins));
            Use(1, OpenBtn0, Coin, begins).Else(Replay(no));
            Host(2, game, Enable(GetMc0));
            Pick(3, GetMc0, Lamp);
        }
    }

    sealed class Test_01_2 : RoomPart       // a picture to look at, and a lock that also opens with a second answer
    {
        ClickButton[] wheels; ClickButton GetMc0;

        protected override void Init()
        {
            Shown(Clue("Test_01_GameInfo0"));
            var code = Wheels(wheels, [2]);
            Win(0, code, Show(GetMc0));
            Pick(1, GetMc0, Gem);
            Win(2, code.Also([1]), Sound("Click"));
        }
    }

    sealed class Test_01_3 : RoomPart       // a clue tells where the lamp belongs; the gem goes beside it
    {
        ClickButton OpenBtn0, OpenBtn1; Anim gate;

        protected override void Init()
        {
            var opens = If(() => Did(0, 1), Do<Test_01>(0));
            Use(0, OpenBtn0, Lamp, opens);
            Use(1, OpenBtn1, Gem, opens);
        }
    }

    sealed class Test_01_4 : RoomPart       // a game begins when the player sees it
    {
        ClickButton lever;

        protected override void Init() => Host(0, new Lever(this, lever) { Asks = Asks.Once });
    }

    static List<RoomStep> Walk()
    {
        static TipAction Tap(string name) => new() { type = Click, clickTarget = name };
        static TipAction Use(int item, string on) => new() { type = UseItem, toolId = item, toolTarget = on };
        static TipAction Read() => new() { type = TipAction.Type.GameInfo, gameInfo = "Test_01_GameInfo0" };
        return [.. from step in new (string View, TipAction[] Actions)[]
        {
            ("01_0", [Tap("OpenBtn0"), Tap("OpenBtn0"), Tap("OpenBtn1"), Tap("GetMc0")]), ("01_1", [Use(Key, "OpenBtn0")]),
            ("01_1", [Use(Coin, "OpenBtn0"), new() { type = PassGame }, Tap("GetMc0")]),
            ("01_2", [new() { type = Empty }]), ("01_2", [Read(), Tap("GetMc0")]), ("01_3", [Read(), Use(Lamp, "OpenBtn0"), Use(Gem, "OpenBtn1")]),
            ("01", [Tap("next")]),
        } select new RoomStep { roomId = step.View, actions = [.. step.Actions] }];
    }

    [SetUp]
    public void Open()
    {
        static string Row(string names) =>
            string.Concat(names.Split(' ').Select((name, i) => $"<g id='{name}' x='{100 + i * 200}' y='300' hit='-60 -60 120 120'/>"));
        const string Clips = "<g id='clip' dur='.5'><g fade='0; 1'/></g><g id='no' dur='.2'><g fade='1; 0; 1'/></g>";
        Open([("01", Row("Goto0 Goto1 Goto2 Goto3 next Goto4")),
            ("01_0", "<g id='coin'/><g id='crack'/>" + Clips.Split("<g id='no'")[0] + Row("OpenBtn0 OpenBtn1 GetMc0")),
            ("01_1", Clips + Row("OpenBtn0 GetMc0 lever")),
            ("01_2", "<g id='wheels0' x='500' y='300' hit='-60 -60 120 120'><g id='a'/><g id='b'/><g id='c'/></g>" + Row("GetMc0")),
            ("01_3", "<g id='gate' dur='1' done='.4'><g fade='0; 1'/></g>" + Row("OpenBtn0 OpenBtn1")), ("01_4", Row("lever")),
            ("GameInfo0", ""), ("items", string.Concat(Enumerable.Range(0, 4).Select(i => $"<g id='item{i}' name='moon-key'/>")))], Walk);
        Player.isT = true; // the guide is over
    }

    [Test]
    public void The_level_has_no_mistakes_and_is_won_in_every_manner() => Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);

    [Test]
    public void Items_can_be_used_in_any_order_and_hints_show_the_missing_one()
    {
        foreach (int row in (int[])[Gem, Lamp]) Inventory.instance.pickUpItem(row, default);
        Settle();
        Tap("Goto3");
        var step = Top.WalkthroughSteps[0];
        foreach (var (item, place, done) in ((int, string, int)[])[(Gem, "OpenBtn1", 0), (Lamp, "OpenBtn0", 3)])
        {
            Inventory.instance.chooseItem(item);
            Tap(place);
            Assert.That(step.TipIndex, Is.EqualTo(done));
        }
    }

    [Test]
    public void A_place_takes_the_same_item_only_once()
    {
        Inventory.instance.pickUpItem(Coin, default);
        Settle();
        Tap("Goto1");
        for (int time = 1; time <= 2; time++)
        {
            Inventory.instance.chooseItem(Coin);
            Tap("OpenBtn0");
        }
        Assert.That(Inventory.instance.GetItemById(Coin)?.useNum, Is.EqualTo(1));
    }

    [Test]
    public void A_board_that_lacks_a_piece_says_that_something_else_comes_first()
    {
        Tap("Goto1");
        Press("OpenBtn0");
        Assert.That(ShowTextInfo.instance.Said, Does.EndWith("TooEarly"));
    }

    [Test]
    public void A_game_invites_the_player_once_both_items_are_in_and_again_when_he_comes_back()
    {
        foreach (int row in (int[])[Coin, Key]) Inventory.instance.pickUpItem(row, default);
        Settle();
        Tap("Goto1");
        foreach (int item in (int[])[Coin, Key])
        {
            Assert.That(IsInvited, Is.False);
            Inventory.instance.chooseItem(item);
            Press("OpenBtn0");
            Wait(1);
        }
        Assert.That(IsInvited);
        Settle();
        Back();
        Press("Goto1");
        Wait(1);
        Assert.That(IsInvited);
        Settle();
        var game = Top.Game!;
        foreach (var asks in (Asks[])[Asks.Once, Asks.Never])
        {
            game.Asks = asks;
            Back();
            Press("Goto1");
            Wait(1);
            Assert.That(IsInvited, Is.False);
        }
    }

    [Test]
    public void A_game_that_invites_only_once_does_so_at_the_first_look()
    {
        foreach (bool isFirst in (bool[])[true, false])
        {
            Press("Goto4");
            Wait(1);
            Assert.That(IsInvited, Is.EqualTo(isFirst));
            Settle();
            Back();
        }
    }

    [Test]
    public void A_tap_goes_on_to_the_next_picture_of_a_story()
    {
        Tap("Goto0");
        Tap("OpenBtn0");
        Tap("OpenBtn0");
        Press("OpenBtn1");
        var clip = Find<Anim>("clip");
        foreach (float picture in (float[])[.4f, .8f])
        {
            Assert.That(clip.Time, Is.LessThan(picture));
            Press("OpenBtn1");
            Assert.That(clip.Time, Is.InRange(picture, picture + .2f));
        }
        Press("OpenBtn1");
        Assert.That(clip.IsPlaying, Is.False);
        Settle();
        Assert.That(Inventory.instance.Items.Any(item => item.id == Coin));
    }

    [Test]
    public void A_clip_is_seen_each_time_it_is_played()
    {
        Tap("Goto0");
        var clip = Find<Anim>("clip");
        for (int time = 1; time <= 2; time++)
        {
            new Effects.PlayClip(clip).Play(Top);
            Wait(.1);
            Assert.That(clip.Time, Is.InRange(.01f, .9f), $"time {time}");
            Settle();
        }
    }

    [Test]
    public void What_follows_a_clip_waits_only_until_its_work_is_done_and_leaving_ends_the_rest()
    {
        Tap("Goto3");
        var gate = Find<Anim>("gate");
        bool isOpen = false;
        new Effects.PlayClip(gate) { Then = [new Effects.Call(() => isOpen = true)] }.Play(Top);
        Wait(.3);
        Assert.That((isOpen, Game.allCanClick), Is.EqualTo((false, false)));
        Wait(.2);
        Assert.That((isOpen, Game.allCanClick, gate.IsPlaying), Is.EqualTo((true, true, true)));
        Views.BackToMainRoom();
        Assert.That(gate.Time, Is.EqualTo(1));
    }

    [Test]
    public void A_visible_note_is_read_before_it_is_taken()
    {
        static bool IsRead() => GameInfo.instance.checkGameInfo("tag", false);
        Tap("Goto0");
        Tap("OpenBtn0");
        Tap("OpenBtn0");
        Assert.That(IsRead(), Is.False, "under the lid");
        Tap("OpenBtn1");
        Assert.That(IsRead());
        Assert.That(Inventory.instance.checkCanUseToolById(Key), Is.False);
        new Effects.UseUp(Key).Play(Top); // the note on the key has opened something
        Assert.That(Top.WalkthroughSteps[0].HasFinish, "hints ask for it no more");
        for (int visit = 1; visit <= 2; visit++)
        {
            Tap("GetMc0");
            Assert.That((Find<ClickButton>("GetMc0").Visible, Inventory.instance.checkCanUseToolById(Key)),
                Is.EqualTo((true, false)), $"it stays where it lies, visit {visit}");
            Enter();
            Tap("Goto0");
        }
    }

    static bool IsInvited => Screen.instance.Panes.OfType<Panel>().Any(pane => pane is { Name: "toast", IsShown: true });
}
