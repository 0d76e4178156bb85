using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A small level without mistakes, and what the checks say when one thing in it is wrong.</summary>
public class BrokenLevelTests : GameTests
{
    const int Key = 0, Gem = 1, Unused = 3;
    static readonly ItemPiece OtherHalf = new(Gem, 2);

    static string broken = "";
    static bool Breaks(string fault) => broken == fault;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key), Row(Gem, pieces: 2), Row(Gem, pieces: 2), Row(Unused, given: 0));

        SceneObject shelf, light; Anim door; NextButton next;

        protected override void Init()
        {
            if (Breaks("nothing, with a toy")) Solved(0, Goto[2], Show(next, light));
            else Step(0, Breaks("exit open") ? Show(light) : Show(next, light), Breaks("switched by both") ? Hide(shelf) : Breaks("way of a row missing") ? Hide(Goto[2]) : Breaks("item only removed") ? Do<Test_01_0>(1) : Breaks("exit before its door") ? Meanwhile(Play(door)) : Sound("Click"));
            if (Breaks("step of no one")) Step(5, Hide(light));
            OldStep(6, Hide(light));
            if (Breaks("solved too early") || Breaks("solved on a condition")) Solved(1, Goto[2]);
            if (Breaks("solved by whom")) Solved(1, Goto[0]);
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton GetMc0, GetMc1; SceneObject key, gem;

        protected override void Init()
        {
            Pick(0, GetMc0, key, Key, Breaks("steps swapped") ? [Finish(1)] : Breaks("routine fails") ? [Call(RollAway)] : []);
            if (Breaks("saved late")) Pick(1, GetMc1, gem, OtherHalf, After(1, Call(() => Inventory.instance.pickUpItem(Gem, gem.OnScreen))));
            else Pick(1, GetMc1, gem, Breaks("row given twice") ? Key : Breaks("no such piece") ? new ItemPiece(Gem, 3) : Gem, [Take(OtherHalf), .. Breaks("steps swapped") ? [Finish(0)] : (Effect[])[]]);
        }

        void RollAway() => Routine.Start(this, async routine =>
        {
            await routine.Frame();
            throw new InvalidOperationException("the gem rolls away");
        });
    }

    sealed class Test_01_1 : RoomPart
    {
        ClickButton OpenBtn0; SceneObject note, lamp; Anim anim0; GetStarsButtonV2 star;

        protected override void Init()
        {
            Step(0, Play(anim0, Breaks("button enabled by itself") ? [Enable(OpenBtn0)] : []), Show(note), Disable(OpenBtn0));
            var clue = Breaks("clue missing") ? Sound("Click") : Clue("Test_01_GameInfo0");
            if (Breaks("not restored")) On(OpenBtn0, Needs(Key), clue, Hide(lamp), Do(0));
            else On(OpenBtn0, Needs(Breaks("wrong item") ? Gem : Key), clue, Sound(Breaks("no such sound") ? "clack" : "Click"), Breaks("star open at first") ? Enable(star) : Sound("Click"), Do(0));
        }
    }

    sealed class Test_01_2 : RoomPart
    {
        ClickButton OpenBtn0; ClickButton[] wheels; Jars toy; Pots game;

        protected override void Init()
        {
            var code = Wheels(wheels, Breaks("open at once") ? [0, 0] : Breaks("answer out of reach") ? [1, 5] : [1, 2], clue: "Test_01_GameInfo0");
            Win(0, code, Breaks("solved too early") ? Sound("Click") : Show(OpenBtn0));
            if (Breaks("solved too early")) Press(1, OpenBtn0, Done());
            if (Breaks("solved on a condition")) Press(1, OpenBtn0, If(() => Did(0), Done()));
            if (Breaks("number twice")) Press(0, OpenBtn0);
            if (Breaks("nothing, with a toy")) Use(1, OpenBtn0, Gem, Done());
            else if (Breaks("item left over")) On(OpenBtn0, Do<Test_01>(0));
            else if (Breaks("opens too late")) On(OpenBtn0, Needs(Gem), Close(), Open<Test_01>(), Do<Test_01>(0));
            else On(OpenBtn0, Needs(Gem), Do<Test_01>(Breaks("wrong step") ? 7 : 0));
            if (broken.StartsWith("toy")) Host(toy = new(this) { IsToy = !Breaks("toy with a jar twice") });
            if (!Breaks("nothing, with a toy")) return;
            Host(2, toy = new(this) { IsToy = true });
            Host(3, game = new(this), Enable(OpenBtn0));
        }
    }

    sealed class Jars(RoomPart part) : SwappingGame(part, new Slots(Breaks("toy solved at first") ? [0, 1] : Breaks("toy with a jar twice") ? [1, 1] : [1, 0], goal: Breaks("toy with a short goal") ? [0] : [0, 1]))
    {
        ClickButton[] jars;

        protected override void Init()
        {
            if (!Breaks("toy with a forgotten call")) Swap(jars, "Click");
            if (Breaks("toy with an old solution")) Solution = [];
        }
    }

    sealed class Pots(RoomPart part) : SwappingGame(part, new Slots([1, 0], goal: [0, 1]))
    {
        ClickButton[] pots;

        protected override void Init() => Swap(pots, "Click");
    }

    static List<RoomStep> Walk()
    {
        RoomStep clue = new() { roomId = "01_1", actions = [new() { type = UseItem, toolId = Key, toolTarget = "OpenBtn0" }] };
        RoomStep code = new() { roomId = "01_2", actions = [new() { type = TipAction.Type.GameInfo, gameInfo = "Test_01_GameInfo0" }] };
        RoomStep last = new() { roomId = "01_2", actions = [new() { type = UseItem, toolId = Gem, toolTarget = "OpenBtn0" }] };
        RoomStep exit = new() { roomId = "01", actions = [new() { type = Click, clickTarget = "next" }] };
        return
        [
            new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc0" }] },
            new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc1" }] },
            .. Breaks("clue too late") ? new[] { code, clue } : [clue, code],
            .. Breaks("nothing, with a toy") ? (RoomStep[])[new() { roomId = "01_2", actions = [new() { type = PassGame }] }] : [],
            .. Breaks("exit forgotten") ? [last] : Breaks("steps after the exit") ? [exit, last] : (RoomStep[])[last, exit],
        ];
    }

    [TestCase("nothing", null)]
    [TestCase("nothing, with a toy", null)]
    [TestCase("wrong item", "doesn't take it. Write Needs(0)")]
    [TestCase("clue missing", "nothing gives the player the clue Test_01_GameInfo0")]
    [TestCase("picture missing", "GameInfo0.svg is missing: the walkthrough shows it")]
    [TestCase("open at once", "the lock shows its answer from the start")]
    [TestCase("answer out of reach", "'wheels1' has 3 signs, but its lock needs 6")]
    [TestCase("solved too early", "step 1 closes this close-up, even before its lock or game is solved")]
    [TestCase("solved on a condition", "Done() counts for its whole row, even if the If(…) around it is false")]
    [TestCase("solved by whom", "it isn't clear which row here solves it")]
    [TestCase("number twice", "these rows have the same number 0")]
    [TestCase("steps swapped", "Two steps may be swapped")]
    [TestCase("wrong step", "there is no Step(7, …) in Test_01")]
    [TestCase("step of no one", "no row does step 5 of Test_01")]
    [TestCase("condition that counts", "Test_01.cs(3): the condition of this If changes something")]
    [TestCase("item only removed", "step 1 of Test_01_0 removes item row 1 from its place, but this row doesn't give it to the player")]
    [TestCase("wrong likeness", "there is no group 'kee' in 01_0. Did you mean 'key'?")]
    [TestCase("switched by both", "shelf follows another view")]
    [TestCase("row given twice", "item row 0 is given 2 times")]
    [TestCase("no such piece", "the item table has no row 3 for item 1")]
    [TestCase("thing without a text", "there is no text 'moonkey'")]
    [TestCase("thing without a picture", "there is no group 'item0', the picture of item row 0")]
    [TestCase("pieces called apart", "the pieces of item 1 are called ruby and sapphire")]
    [TestCase("clue too late", "the lock waits for the clue Test_01_GameInfo0")]
    [TestCase("exit forgotten", "The last one must be Step(\"01\", Click(\"next\"))")]
    [TestCase("steps after the exit", "the walkthrough goes on after the exit. Move the new steps to the place right before it")]
    [TestCase("item left over", "nothing uses item 1")]
    [TestCase("item half covered", "many presses on key reach lid")]
    [TestCase("hollow stays", "'shelf' follows the button OpenBtn0, which is disabled after its use, but never hidden")]
    [TestCase("opens too late", "Open<Test_01>() opens nothing after a Close()")]
    [TestCase("saved late", "item 1 is needed, but the player doesn't have it")]
    [TestCase("toy without a number", "01_2 Jars was solved, but must be solved again when the player returns to the level. Give its row a number")]
    [TestCase("toy with an old solution", "Jars: its Solution doesn't solve it")]
    [TestCase("toy with a short goal", "Jars: its goal or another list in its rules is too short")]
    [TestCase("toy with a forgotten call", "Test_01.cs(1): Jars: its Init must call Swap(…)")]
    [TestCase("toy solved at first", "Jars: it is solved from the start")]
    [TestCase("toy with a jar twice", "Jars: no moves lead from its start to its goal")]
    [TestCase("toy without a jar", "Jars has 2 pieces in its rules, but 1 in the drawing: jars0")]
    [TestCase("shown too early", "like=\"01_1.glow\" shows 'glow' from the start, although a clip fades it in")]
    [TestCase("not restored", "lamp was hidden, but is shown")]
    [TestCase("routine fails", "the gem rolls away")]
    [TestCase("exit open", "the exit is there from the start")]
    [TestCase("exit before its door", "Write Meanwhile(Play(door, Show(next)))")]
    [TestCase("star open at first", "the star 'star' can be taken before a row shows it")]
    [TestCase("ways swapped", "'Goto0' and 'Goto1' are swapped")]
    [TestCase("way over bare wall", "'Goto2' leads to 01_2, but the player sees only a wall or a floor there")]
    [TestCase("way missing", "Draw the group Goto1")]
    [TestCase("way of a row missing", "there is no group 'Goto2' for Test_01")]
    [TestCase("no such sound", "there is no sound \"clack\"")]
    [TestCase("no such sound in a drawing", "01_0.svg(1): there is no sound \"clack\"")]
    [TestCase("group missing", "there is no group 'gem' for Test_01_0")]
    [TestCase("button without area", "'GetMc0' is a button, but has no hit")]
    [TestCase("button too small", "the button 'GetMc0' is 20x20")]
    [TestCase("button enabled by itself", "OpenBtn0 can never be pressed. What a step enables starts disabled")]
    [TestCase("button of no one", "nothing in Test_01_0 uses the button 'knob'")]
    public void Each_mistake_is_found_and_named(string fault, string? message)
    {
        broken = fault;
        string area = Breaks("button without area") ? "" : Breaks("button too small") ? "hit='-10 -10 20 20'" : "hit='-60 -60 120 120'";
        string knob = Breaks("button of no one") ? "<g id='knob' x='700' y='300' hit='-60 -60 120 120'/>" : "";
        string answer = Breaks("no such sound in a drawing") ? "clack" : "Click";
        string lid = Breaks("item half covered") || answer != "Click"
            ? $"<g id='lid' x='100' y='300' hit='-60 -60 120 70' answers='{answer}'/><g id='aniLid' dur='.5'><g move='0 0; 9 0'/></g>"
            : "";
        string Way(int k, string missing) =>
            Breaks(missing) ? "" : $"<g id='Goto{k}' x='{100 + (Breaks("ways swapped") && k < 2 ? 1 - k : k) * 200}' y='300' hit='-60 -60 120 120'/>";
        static string Wheel(int i) => $"<g id='wheels{i}' x='{200 + i * 200}' y='300' hit='-60 -60 120 120'><g id='a{i}'/><g id='b{i}'/><g id='c{i}'/></g>";
        Open([("01", (Breaks("way over bare wall") ? "<g id='back'><room/></g>" : "") + $"<g id='shelf' like='{(Breaks("hollow stays") ? "01_1.OpenBtn0" : Breaks("wrong likeness") ? "01_0.kee" : "01_0.key")}'/>" + (Breaks("shown too early") ? "<g like='01_1.glow'/>" : "") + "<g id='light'/><g id='door' dur='.5'/><g like='01_0.key' x='100' y='300'><rect x='-50' y='-50' width='100' height='100'/></g><g before='01_1.anim0'><rect x='250' y='250' width='100' height='100'/></g>" + Way(0, "") + Way(1, "way missing") + Way(2, "way of a row missing") + "<g id='next' x='900' y='300' hit='-60 -60 120 120'/>"),
            ("01_0", $"<g id='GetMc0' x='100' y='300' {area}/><g id='GetMc1' x='300' y='300' hit='-60 -60 120 120'/><g id='key' x='100' y='300'><rect x='-50' y='-50' width='100' height='100'/></g><g id='{(Breaks("group missing") ? "gme" : "gem")}'/>" + knob + lid),
            ("01_1", "<g id='OpenBtn0' x='100' y='300' hit='-60 -60 120 120'/><g id='note'/><g id='lamp'/><g id='star' x='700' y='300' hit='-60 -60 120 120'/><g id='anim0' dur='.5'><g id='glow' fade='0; 1'/></g>"),
            ("01_2", Wheel(0) + Wheel(1) + "<g id='OpenBtn0' x='800' y='300' hit='-60 -60 120 120'/><g id='jars0' x='200' y='600' hit='-60 -60 120 120'/>" + (Breaks("toy without a jar") ? "" : "<g id='jars1' x='400' y='600' hit='-60 -60 120 120'/>") + "<g id='pots0' x='600' y='600' hit='-60 -60 120 120'/><g id='pots1' x='800' y='600' hit='-60 -60 120 120'/>"),
            (Breaks("picture missing") ? "GameInfo1" : "GameInfo0", ""), ("items", $"<g id='{(Breaks("thing without a picture") ? "key" : "item0")}' name='{(Breaks("thing without a text") ? "moonkey" : "moon-key")}'/><g id='item1' name='ruby'/><g id='item2' name='{(Breaks("pieces called apart") ? "sapphire" : "ruby")}'/>")], Walk);

        string? text = fault switch
        {
            "step of no one" => "void CountRun() { } // Run(row)", // neither of them does a step
            "condition that counts" => "On(light, If(() => Did(0, 5) && ++taps == 3, Do(0)));",
            _ => null
        };
        if (text != null) File.WriteAllText(Path.Combine(Views.Drawings.Folder, "Test_01.cs"), $"class Test_01\n{{\n    {text}\n}}\n");

        var faults = LevelReport.Of("Test_01", OpenLevel);
        LoggedErrors();
        Assert.That(faults, message == null ? Is.Empty : NUnit.Framework.Has.Some.Contains(message), string.Join('\n', faults));
    }
}
