using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>The player may leave a level, or the game may end, at any moment.</summary>
public class LeavingTests : GameTests
{
    const int Key = 0, Stone = 1, Apple = 2;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key, uses: 2), Row(Stone), Row(Apple, pieces: 3));

        ClickButton[] cups; ClickButton box, slot, tree; Anim lid;
        int apples;

        protected override void Init()
        {
            var code = Dials(cups, positions: 4, answer: [1]).WinAfter(1);
            Step(0, ShowSolved(code));
            Win(code, Do(0), Finish(0), Clue("Test_01_GameInfo0"), UseUp(Key), After(1, Do<Test_01_0>(1)));
            On(box, Play(lid, Clue("Test_01_GameInfo0"), UseUp(Key), UseUp(Stone), Finish(0, actions: 1)));
            On(slot, Play(lid, Needs(Key), Save(5)));
            On(tree, Take(Apple), Clue("apples", () => $"{++apples}"));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton lever, door, stone;

        protected override void Init()
        {
            var game = new Lever(this, lever);
            Step(0, ShowSolved(game));
            Step(1, Enable(door));
            Host(game, Do(0), Finish(0));
            Pick(2, stone, Stone, Take(Apple), Clue("under the stone")); // an apple lies on the stone
        }
    }

    sealed class Test_01_1 : RoomPart
    {
        protected override void Init() => FirstSeen(0, Clue("Test_01_GameInfo0"));
    }

    sealed class Test_01_2 : RoomPart // two boards; before the first is won, the view saves a round
    {
        ClickButton lever, other;

        protected override void Init()
        {
            Lever first = new(this, lever) { MoveSeconds = 1 }, second = new(this, other) { MoveSeconds = 1 };
            Step(0);
            Host(1, first, Ready(second), SkipToo(second));
            Host(2, second, Finish(0));
        }

        public override void PassGame()
        {
            Run([Do(0)]);
            base.PassGame();
        }
    }

    string Kept => string.Join('\n',
        from key in new[] { RoomDataController.KeyOf("Test_01"), ToolData.KeyOf("Test_01"), GameInfo.KeyOf("Test_01") } select Saves.GetText(key, ""));

    [SetUp]
    public void Open()
    {
        Open([("01", "<g id='cups0' hit='0 200 99 99'/><g id='Goto0' hit='200 200 99 99'/><g id='Goto1' hit='600 200 99 99'/><g id='Goto2' hit='600 400 99 99'/><g id='box' hit='400 200 99 99'/><g id='slot' hit='800 200 99 99'/><g id='tree' hit='0 400 99 99'/><g id='lid' dur='.5'><g fade='0; 1'/></g>"),
            ("01_0", "<g id='lever' hit='0 200 99 99'/><g id='door' hit='200 200 99 99'/><g id='stone' hit='400 200 99 99'/>"),
            ("01_1", ""), ("01_2", "<g id='lever' hit='0 200 99 99'/><g id='other' hit='200 200 99 99'/>"), ("GameInfo0", ""), ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/><g id='item2' name='ruby'/>")],
            () =>
            [
                new() { roomId = "01", actions = [new(), new()] },
                new() { roomId = "01_0", actions = [new() { type = TipAction.Type.PassGame }] },
                new() { roomId = "01_1", actions = [new()] },
                new() { roomId = "01_2", actions = [new() { type = TipAction.Type.PassGame }] },
            ]);
        Player.isT = true; // the guide is over
    }

    [TestCase("cups0")] // solves a lock
    [TestCase("box")] // starts a movement
    public void Everything_that_a_press_leads_to_is_saved_at_once(string button)
    {
        Inventory.instance.pickUpItem(0, default);
        Press(button);
        string kept = Kept;
        Settle();
        Assert.That(kept, Is.EqualTo(Kept).And.Contain("GameInfo0"));
    }

    [Test]
    public void Nothing_is_saved_that_still_needs_an_item()
    {
        string before = Kept;
        Press("slot");
        Assert.That(Kept, Is.EqualTo(before));
    }

    [Test]
    public void An_item_that_is_no_longer_needed_goes_without_telling_its_clue()
    {
        Tap("box");
        Assert.That((Views.GetRoomPartById("01_0")!.Panel.Find("stone")!.Visible, GameInfo.instance.checkGameInfo("under the stone", false)),
            Is.EqualTo((false, false)));
    }

    [Test]
    public void What_the_player_gets_again_is_saved_again()
    {
        Tap("tree");
        Tap("tree");
        Enter();
        Assert.That((Inventory.instance.Items[0].curNum, GameInfo.instance.GetInfoValue("apples")), Is.EqualTo((2, "2")));
    }

    [Test]
    public void A_look_is_saved_together_with_what_it_tells()
    {
        string before = Kept;
        Press("Goto1");
        Assert.That(Kept, Is.EqualTo(before), "the view still grows");
        Settle();
        Assert.That(Kept, Does.Contain("GameInfo0").And.Contain("\"tipsStepIndex\":[2]"));
    }

    [Test]
    public void A_skip_is_paid_in_the_same_picture_that_saves_its_win()
    {
        Tap("Goto0");
        string before = Kept;
        Game.SkipGame();
        do
        {
            Assert.That(Saves.GetInt("TipNum", 0) < QVData.StartTipsNum, Is.EqualTo(Kept != before));
            Wait(Clock.Frame);
        } while (Clock.IsBusy);
        Assert.That(Player.TipNum, Is.EqualTo(QVData.StartTipsNum - SkipDialog.Price));
    }

    [Test]
    public void A_skip_is_not_paid_before_all_its_boards_are_saved()
    {
        Player.saveTipsNum(SkipDialog.Price);
        Tap("Goto2");
        Game.SkipGame();
        while (Player.TipNum > 0) Wait(Clock.Frame);
        Enter();
        Assert.That(Views.GetRoomPartById("01_2")!.Puzzles.Select(board => board.IsSolved), Is.EqualTo(new[] { true, true }));
    }

    [Test]
    public void A_level_leaves_nothing_in_the_window()
    {
        Assert.That(Again(), Is.EqualTo(Again()));

        int Again()
        {
            Game.rePlayCurLevel();
            Settle();
            return Screen.instance.Panes.Count;
        }
    }
}
