using System.Numerics;
using System.Reflection;
using static QVTool.Math;

namespace Latchlight.Tests;

public class LockTests : GameTests
{
    static string heard = "";

    abstract class Locked : RoomPart
    {
        protected void Opens(Lock code, int step = 0)
        {
            Step(step, ShowSolved(code));
            Win(code, Call(() => heard += "open "), Do(step));
        }
    }

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    /// <summary>Things side by side, each with some signs.</summary>
    static string Rep(string name, int count, int signs = 0, string clip = "") => string.Concat(Enumerable.Range(0, count).Select(i =>
        $"<g id='{name}{i}' x='{200 + i * 200}' y='300' hit='-90 -90 180 180'>{string.Concat(Enumerable.Range(0, signs).Select(k => $"<g id='sign{i}_{k}'{clip}/>"))}</g>"));

    /// <summary>Places that each show one sign.</summary>
    static string Displays(int places, int signs = 2) => string.Concat(Enumerable.Range(0, places).Select(i => $"<g id='shows{i}'>{string.Concat(Enumerable.Range(0, signs).Select(k => $"<g id='shown{i}_{k}'/>"))}</g>"));

    [SetUp]
    public void Play()
    {
        var views = GetType().GetNestedTypes(BindingFlags.NonPublic).Where(type => type.IsSubclassOf(typeof(Locked)));
        Open([("01", ""), ("items", ""), .. views.Select(view => (view.Name["Test_".Length..], (string)view.GetProperty("Drawing")!.GetValue(null)!))]);
        heard = "";
    }

    void Look(string view)
    {
        Views.ShowPop(view, false);
        Settle();
    }

    [TestCase("keypad")]
    [TestCase("cups")]
    [TestCase("dials")]
    [TestCase("slider")]
    [TestCase("pieces")]
    [TestCase("books")]
    [TestCase("lever")]
    [TestCase("far")]
    [TestCase("clock")]
    public void A_lock_can_be_opened_by_hand_and_stays_open(string view)
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look(view);
        foreach (var code in Top.Locks)
        {
            heard = "";
            foreach (var gesture in code.SolvingGestures) Make(gesture);
            Assert.That((heard, code.IsSolved), Is.EqualTo(("open ", true)), string.Join(' ', code.Now));
        }
        StaysOpen(view);
    }

    void StaysOpen(string view)
    {
        static List<object> Things() =>
            [.. Top.Panel.Objects.Select(thing => (object)(thing.Name, thing.Visible, thing.Position, ((int)MathF.Round(thing.Rotation) + 360) % 360))];

        var left = Things();
        Enter();
        Look(view);
        Assert.That(Top.Locks, Has.All.Property("IsSolved").True);
        Assert.That(Things(), Is.EqualTo(left));
    }

    [Test]
    public void Any_lock_can_be_skipped()
    {
        foreach (string view in "keypad cups dials slider pieces books lever far loose".Split(' '))
        {
            Look(view);
            foreach (var code in Top.Locks)
            {
                heard = "";
                Top.PassGame();
                Settle();
                Assert.That((heard, code.IsSolved), Is.EqualTo(("open ", true)), Top.id);
                Assert.That(code.Now, Is.EqualTo(code.Answer), Top.id);
            }
            Back();
        }
    }

    sealed class Test_01_waits : Locked
    {
        public static string Drawing => Rep("wheels", 3, signs: 2) + "<g id='lid' dur='.5'><g fade='0; 1'/></g>";
        ClickButton[] wheels; Anim lid;

        protected override void Init()
        {
            Win(0, Wheels(wheels[..1], [1]), Call(() => heard += "open "), Play(lid));
            Win(1, Wheels(wheels[1..], [1, 1]).Pace(1), Call(() => heard += "open "), Close());
        }
    }

    [TestCase("wheels0", .3)] // a lid opens
    [TestCase("wheels1 wheels2", .7)] // the view closes
    public void What_opens_in_view_follows_soon_but_a_view_stays_a_moment_before_it_closes(string wheels, double seconds)
    {
        Look("waits");
        foreach (string wheel in wheels.Split(' ')) Press(wheel);
        double start = Clock.Now;
        while (heard == "" && Clock.Now < start + 2) Wait(Clock.Frame);
        Assert.That(Clock.Now - start, Is.EqualTo(seconds).Within(.1));
    }

    /// <summary>A lock frees the first gem, a game the second one.</summary>
    sealed class Test_01_gems : Locked
    {
        public static string Drawing => Rep("wheels", 1, signs: 2) + "<g id='lever' hit='400 300 99 99'/><g id='gems0' hit='600 300 99 99'/><g id='gems1' hit='800 300 99 99'/>";
        ClickButton[] wheels, gems; ClickButton lever;

        protected override void Init()
        {
            Win(0, Wheels(wheels, [1]), Enable(gems[0]));
            Host(1, new Lever(this, lever), Enable(gems[1]));
            foreach (var gem in gems)
            {
                gem.Item = gem;
                On(gem, Call(() => heard += gem.Name));
            }
        }
    }

    [TestCase("wheels0", "gems0")]
    [TestCase("lever", "gems1")]
    public void An_item_can_be_pressed_as_soon_as_the_puzzle_is_solved_that_frees_it(string solves, string gem)
    {
        Look("gems");
        Press(solves);
        Wait(.1);
        Press(gem);
        Settle();
        Assert.That(heard, Is.EqualTo(gem));
    }

    [Test]
    public void A_skipped_lock_keeps_its_own_pace()
    {
        Look("waits");
        var code = Top.Locks[1];
        code.Pass();
        Wait(.5);
        Assert.That(code.Now, Is.EqualTo(new[] { 1, 0 }));
        Settle();
        Assert.That((heard, code.IsSolved), Is.EqualTo(("open ", true)));
    }

    sealed class Test_01_number : Locked // a number to type, one to dial, and a line through dots
    {
        public static string Drawing => Rep("keys", 2) + Displays(2) + "<g transform='translate(0 190)'>" + Rep("holes", 2) + "</g><g transform='translate(600 0)'>" + Rep("dots", 2) + "</g><g id='disc'/><g id='line'/>" + string.Concat(Enumerable.Range(0, 2).Select(i => $"<g id='lights{i}'/><g id='lamps{i}'/><g id='taken{i}'/><g id='wrong{i}'/>"));
        ClickButton[] keys, holes, dots; SceneObject[] shows, lights, lamps, taken, wrong; SceneObject disc; Line line;

        protected override void Init()
        {
            Win(0, Keys(keys, shows, [1, 0], clue: "seen").Lights(lights).AnyOrder(), Call(() => heard += "open "));
            Opens(new PhoneDial(this, holes, disc, lamps, [1, 0], clue: "seen"), step: 1);
            Opens(new PatternLock(this, dots, taken, wrong, line, [0, 1], clue: "seen").EitherWay(), step: 2);
        }
    }

    [TestCase("dials", 1)]
    [TestCase("number", 3)]
    public void A_lock_with_the_right_setting_opens_when_the_player_comes_back_with_the_clue(string view, int locks)
    {
        Look(view);
        foreach (var code in Top.Locks)
            foreach (var gesture in code.SolvingGestures) Make(gesture);
        Back();
        Look(view);
        Assert.That((heard, Top.Locks.Count(code => code.IsSolved)), Is.EqualTo(("", 0)), "nobody has told the answers");
        Back();
        GameInfo.instance.addGameInfo("seen", null);
        Look(view);
        Assert.That(heard, Is.EqualTo(string.Concat(Enumerable.Repeat("open ", locks))));
        StaysOpen(view);
    }

    [Test]
    public void The_right_keys_stay_lit_until_their_lock_opens()
    {
        static bool Burn() => Top.Panel.Find("lights0")!.Visible && Top.Panel.Find("lights1")!.Visible;

        GameInfo.instance.addGameInfo("seen", null);
        Look("number");
        Press("keys0");
        Press("keys1");
        Assert.That((heard, Burn()), Is.EqualTo(("", true)));
        Settle();
        Assert.That((heard, Burn()), Is.EqualTo(("open ", false)));
    }

    [Test]
    public void A_key_can_be_taken_back_from_a_right_code_that_waits_for_its_clue()
    {
        Look("number");
        foreach (string press in "keys1 keys0 keys1".Split(' ')) Tap(press);
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 0, -1 }));
    }

    [Test]
    public void The_lamps_of_a_wrong_telephone_number_blink_and_go_out()
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look("number");
        SceneObject[] lamps = [Top.Panel.Find("lamps0")!, Top.Panel.Find("lamps1")!];
        Press("holes0");
        Settle();
        Press("holes1");
        double start = Clock.Now;
        while (lamps.Any(lamp => lamp.Alpha == 1) && Clock.Now < start + 3) Wait(Clock.Frame);
        Assert.That(lamps.Select(lamp => (lamp.Visible, lamp.Alpha < 1)), Is.All.EqualTo((true, true)));
        Settle();
        Assert.That(lamps.Select(lamp => (lamp.Visible, lamp.Alpha)), Is.All.EqualTo((false, 1f)));
    }

    sealed class Test_01_phone : Locked // a telephone that judges each digit at once
    {
        public static string Drawing => Rep("holes", 2) + "<g id='disc'/><g id='lamps0'/><g id='lamps1'/>";
        ClickButton[] holes; SceneObject[] lamps; SceneObject disc;

        protected override void Init() => Opens(new PhoneDial(this, holes, disc, lamps, [1, 0], clue: "seen").AtOnce());
    }

    [Test]
    public void A_wrong_digit_can_be_the_first_of_the_right_telephone_number()
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look("phone");
        foreach (int digit in (int[])[1, 1, 0])
        {
            Press($"holes{digit}");
            Settle();
        }
        Assert.That(Top.Locks[0].IsSolved);
    }

    sealed class Test_01_loose : Locked // a cup whose clue the player puts together here, once both halves were seen; it still turns after it has opened
    {
        public static string Drawing => Rep("cups", 1);
        ClickButton[] cups;

        protected override void Init()
        {
            Opens(Dials(cups, 4, [1], clue: "seen").Loose());
            Shown(If(() => CheckGameInfo("halves"), Clue("seen")));
        }
    }

    [Test]
    public void A_right_answer_that_came_too_early_gets_a_message_and_opens_with_its_clue()
    {
        static bool IsTold() => Screen.instance.Panes.Any(pane => pane is Panel { Name: "toast", Visible: true });

        Look("loose");
        Press("cups0");
        Wait(1);
        Assert.That((heard, IsTold()), Is.EqualTo(("", true)));
        Back();
        Wait(5);
        GameInfo.instance.addGameInfo("halves", null);
        Views.ShowPop("loose", false);
        Wait(.1);
        Assert.That(IsTold(), Is.False);
        Settle();
        Assert.That(heard, Is.EqualTo("open "));
    }

    [Test]
    public void A_loose_dial_still_turns_when_it_is_open_but_opens_only_once()
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look("loose");
        foreach (int stop in new[] { 1, 2, 3, 0, 1, 2 })
        {
            Tap("cups0");
            Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { stop })));
        }
        Enter();
        Assert.That(Views.GetRoomPartById("01_loose")!.Locks[0].Now, Is.EqualTo(new[] { 1 }));
    }

    sealed class Test_01_wheels : Locked // wheels that may be set from either end, and a button that turns the first one back
    {
        public static string Drawing => Rep("wheels", 3, signs: 3, clip: " dur='.2'") + "<g id='backs0' hit='0 500 100 100'/>";
        ClickButton[] wheels, backs;

        protected override void Init() => Opens(Wheels(wheels, [0, 1, 2]).Back(backs).EitherWay());
    }

    [Test]
    public void A_back_button_shows_the_previous_sign_of_its_wheel()
    {
        Look("wheels");
        Tap("backs0");
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 2, 0, 0 }));
    }

    [TestCase(0, 0, 1)]
    [TestCase(0, -60, 1)]
    [TestCase(-120, 0, 2)]
    [TestCase(0, 60, 2)]
    [TestCase(20, 0, 2)]
    public void A_pull_turns_a_wheel_both_ways(float x, float y, int sign)
    {
        Look("wheels");
        var wheel = Find<ClickButton>("wheels1");
        Make(new(wheel, [wheel.Middle + new Vector2(x, y) / 2, wheel.Middle + new Vector2(x, y)]));
        Assert.That(wheel.Children.Select(symbol => symbol.Visible), Is.EqualTo(Enumerable.Range(0, 3).Select(i => i == sign)));
    }

    sealed class Test_01_clock : Locked // a clock whose long hand stops at each quarter and may be one stop off, and the cog that turns its hours
    {
        public static string Drawing => "<g id='hour' x='200' y='300'/>" + Rep("hands", 1) + "<g id='cog' x='600' y='300' hit='-50 -50 100 100'/>";
        ClickButton[] hands; ClickButton cog; SceneObject hour;

        protected override void Init() => Opens(ClockDial(hands[0], hour, 48, [39], start: [10]).Cog(cog, 4).Near(1));
    }

    [Test]
    public void The_short_hand_of_a_clock_is_pulled_or_tapped_from_hour_to_hour_and_a_cog_turns_it_on()
    {
        Look("clock");
        var clock = Find<ClickButton>("hands0");
        Make(new(clock, [At(165), At(220)]) { At = At(75) });       // half past two
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 30 })));
        Make(new(clock) { At = At(225) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 34 })));
        Tap("cog");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 39 })));

        Vector2 At(float angle) => clock.OnScreenAt(clock.Position + new Vector2(0, -50).Turned(angle));
    }

    sealed class Test_01_hand : Locked // a clock whose long hand stays wherever the player lets go of it
    {
        public static string Drawing => "<g id='hour' x='200' y='300'/>" + Rep("hands", 1);
        ClickButton[] hands; SceneObject hour;

        protected override void Init() => Opens(ClockDial(hands[0], hour, 12 * 120, [120], start: [125]).Near(1));
    }

    [Test]
    public void A_hand_that_may_stay_anywhere_follows_even_a_short_pull_and_a_tap_takes_it_to_the_next_five_minutes()
    {
        Look("hand");
        var clock = Find<ClickButton>("hands0");
        Make(new(clock, [At(9)]) { At = At(15) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 123 })));
        Make(new(clock) { At = At(200) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 130 })));
        Make(new(clock, [At(3)]) { At = At(30) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 120 })));

        Vector2 At(float angle) => clock.OnScreenAt(clock.Position + new Vector2(0, -80).Turned(angle));
    }

    sealed class Test_01_bolt : Locked // a bolt
    {
        public static string Drawing => Rep("bolts", 1);
        BaseButton[] bolts;

        protected override void Init() => Opens(Sliders(bolts, 2, [1]).Slide(200).Bolt());
    }

    [TestCase(0, "")]                                           // a tap
    [TestCase(.8f, "")]
    [TestCase(.9f, "open ")]
    public void A_bolt_springs_back_unless_it_is_pulled_nearly_all_the_way(float way, string result)
    {
        Look("bolt");
        var bolt = Find<BaseButton>("bolts0");
        Make(new(bolt, way == 0 ? [] : [At(way / 2), At(way)]));
        Assert.That((heard, bolt.Position.X - bolt.Home.X), Is.EqualTo((result, result == "" ? 0f : 200f)));

        Vector2 At(float way) => bolt.OnScreenAt(bolt.Home + new Vector2(way * 200, 0));
    }

    sealed class Test_01_plates : Locked // two plates out of three; a choice is final
    {
        public static string Drawing => Rep("keys", 3);
        ClickButton[] keys;

        protected override void Init() => Opens(Keys(keys, [], [0, 1]).AnyOrder().Stay());
    }

    [Test]
    public void A_final_choice_stays_until_the_lock_checks_the_code()
    {
        Look("plates");
        Tap("keys2");
        Tap("keys2");
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 2, -1 }));
        foreach (var gesture in Top.Locks[0].SolvingGestures) Make(gesture);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [Test]
    public void Without_a_display_a_wrong_code_stays_on_its_keys_for_a_moment()
    {
        Look("plates");
        Press("keys0");
        Press("keys2");
        Wait(.4);
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 0, 2 }));
        Settle();
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { -1, -1 }));
    }

    [Test]
    public void Wheels_may_be_set_to_their_answer_from_either_end()
    {
        Look("wheels");
        foreach (string wheel in "wheels0 wheels0 wheels1".Split(' ')) Tap(wheel);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 2, 1, 0 })));
    }

    sealed class Test_01_bead : Locked // a bead that moves up a string
    {
        public static string Drawing => Rep("beads", 1);
        ClickButton[] beads;

        protected override void Init() =>
            Opens(Sliders(beads, 3, [0], start: [1]).Rise(40).Tick(30).Look((bead, height) => beads[bead].Position = new(200, 300 - height)));
    }

    [Test]
    public void A_tap_pushes_a_bead_up_and_from_the_top_lets_it_down()
    {
        Look("bead");
        Tap("beads0");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 2 })));
        Tap("beads0");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 0 })));
    }

    sealed class Test_01_keypad : Locked // four keys and their display
    {
        public static string Drawing => Rep("keys", 4) + "<g id='back' hit='0 500 100 100'/><g id='clear' hit='200 500 100 100'/>" + Displays(3, 4);
        ClickButton[] keys; SceneObject[] shows; ClickButton back, clear;

        protected override void Init() => Opens(Keys(keys, shows, [2, 0, 1]).Back(back).Clear(clear).JudgeAfter(.5));
    }

    [Test]
    public void The_player_can_correct_a_complete_code_until_the_lock_checks_it()
    {
        Look("keypad");
        var code = Top.Locks[0];
        foreach (string press in "keys2 keys0 keys3 back".Split(' ')) Press(press);
        Wait(.6);
        Assert.That((heard, code.Now), Is.EqualTo(("", new[] { 2, 0, -1 })));
        Press("keys1");
        Settle();
        Assert.That((heard, code.Now), Is.EqualTo(("open ", new[] { 2, 0, 1 })));

        Enter();
        heard = "";
        Saves.Delete(RoomDataController.KeyOf("Test_01"));
        Enter();
        Look("keypad");
        code = Top.Locks[0];
        foreach (string press in "keys2 clear keys3 keys3 keys3".Split(' ')) Press(press);
        Wait(.6);
        Press("keys2");                                         // while the wrong code goes out, this key begins the next one
        Settle();
        Assert.That((heard, code.Now), Is.EqualTo(("", new[] { 2, -1, -1 })));
    }

    [Test]
    public void The_next_code_can_be_typed_right_behind_a_wrong_one()
    {
        Look("keypad");
        foreach (string press in "keys3 keys3 keys3 keys2 keys0 keys1".Split(' ')) Press(press);
        Settle();
        Assert.That(heard, Is.EqualTo("open "));
    }

    sealed class Test_01_strict : Locked // two keys; a wrong one is reported at once
    {
        public static string Drawing => Rep("keys", 2) + Displays(3);
        ClickButton[] keys; SceneObject[] shows;

        protected override void Init() => Opens(Keys(keys, shows, [0, 1, 1]).AtOnce());
    }

    [Test]
    public void A_wrong_key_can_empty_the_display_at_once()
    {
        Look("strict");
        foreach (string key in "keys0 keys0".Split(' ')) Tap(key);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { -1, -1, -1 })));
        foreach (string key in "keys0 keys1 keys1".Split(' ')) Tap(key);
        Assert.That(heard, Is.EqualTo("open "));
    }

    sealed class Test_01_scolded : Locked // two keys, and somebody who shakes his head at a wrong code for two seconds
    {
        public static string Drawing => Rep("keys", 2) + "<g id='shakes' dur='2' done='.5'><g rotate='0; 9; -9; 0'/></g>";
        ClickButton[] keys; Anim shakes;

        protected override void Init() => Opens(Keys(keys, [], [0, 1]).Wrong(shakes));
    }

    [Test]
    public void The_player_can_go_on_as_soon_as_the_clip_of_a_wrong_code_has_done_its_work()
    {
        Look("scolded");
        foreach (string press in "keys1 keys1 keys0 keys1".Split(' ')) Press(press);
        Wait(1.2);
        Assert.That((Find<Anim>("shakes").IsPlaying, Top.Locks[0].IsSolved), Is.EqualTo((true, true)));
        Settle();
        Assert.That((heard, Find<Anim>("shakes").Time), Is.EqualTo(("open ", 0)));
    }

    sealed class Test_01_strictlever : Locked // two keys; a wrong one is reported at once, and a lever checks the rest
    {
        public static string Drawing => Rep("keys", 2) + Displays(2) + "<g id='lever' hit='0 500 100 100'/>";
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [0, 1]).AtOnce();
            Opens(code);
            On(lever, Try(code));
        }
    }

    [TestCase("keys1")]
    [TestCase("keys0 keys0")]
    [TestCase("keys0 keys1 keys1")] // one too many
    [TestCase("keys0 lever")] // too few
    public void A_code_with_a_lever_can_be_emptied_by_a_wrong_key_too(string presses)
    {
        Look("strictlever");
        foreach (string press in presses.Split(' ')) Tap(press);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { -1, -1 })));
        foreach (string press in "keys0 keys1 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    sealed class Test_01_drums : Locked // two drums, and a gong that reports a wrong tune
    {
        public static string Drawing => Rep("keys", 2) + "<g id='rings0' dur='.1'/><g id='rings1' dur='.1'/><g id='gong' hit='0 500 100 100'/>";
        ClickButton[] keys; Anim[] rings; ClickButton gong;

        protected override void Init()
        {
            var drums = Keys(keys, [], [1, 0, 0]).Opens(rings, once: false).Clear(gong, buzzes: true);
            drums.Refused += () => heard += "wrong ";
            Opens(drums);
        }
    }

    [TestCase("gong", "")]                                      // nothing was played
    [TestCase("keys1 keys0 gong", "wrong ")]
    [TestCase("keys0 keys0 keys0 keys1 keys0 keys0", "wrong open ")]
    public void A_drum_counts_at_each_beat_until_a_gong_ends_the_tune(string presses, string result)
    {
        Look("drums");
        foreach (string press in presses.Split(' ')) Tap(press);
        Assert.That((heard, Top.Locks[0].Now[0]), Is.EqualTo((result, result.EndsWith("open ") ? 1 : -1)));
    }

    sealed class Test_01_bells : Locked // two bells that show nothing of what was rung before
    {
        public static string Drawing => Rep("keys", 2);
        ClickButton[] keys;

        protected override void Init()
        {
            var bells = Keys(keys, [], [0, 0, 1, 1]).OnlyLast();
            bells.Refused += () => heard += "wrong ";
            Opens(bells);
        }
    }

    [TestCase("0 0 0 1 1")] // the last two of three begin the row
    [TestCase("0 0 1 0 0 1 1")] // the wrong one begins the next row
    [TestCase("0 0 0 0 0 1 1")] // after the wrong row, the player starts again
    public void A_right_row_of_bells_counts_after_any_wrong_one(string row)
    {
        Look("bells");
        foreach (string key in row.Split(' ')) Tap("keys" + key);
        Assert.That(heard, Is.EqualTo("wrong open "));
    }

    sealed class Test_01_cups : Locked // cups, quarter by quarter
    {
        public static string Drawing => Rep("cups", 2);
        ClickButton[] cups;

        protected override void Init() => Opens(Dials(cups, 4, [3, 0], start: [1, 2]));
    }

    [Test]
    public void A_lock_takes_every_tap_of_a_quick_finger()
    {
        Look("cups");
        foreach (string cup in "cups0 cups0 cups1 cups0".Split(' ')) Press(cup);
        Settle();
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 0, 3 }));
    }

    sealed class Test_01_sinking : Locked // keys that stay down until the code is judged
    {
        public static string Drawing => Rep("keys", 4);
        ClickButton[] keys;

        protected override void Init() => Opens(Keys(keys, [], [2, 0, 1]).Sink(8).JudgeAfter(.5));
    }

    sealed class Test_01_gap : Locked // pieces that change places; the player still has to put in the first one
    {
        public static string Drawing =>
            $"<g id='gap' hit='110 210 180 180'/><g id='missing'>{Rep("pieces", 1)}</g><g id='pieces1' hit='400 0 99 99'/><g id='flies' dur='1'/>";

        ClickButton gap; ClickButton[] pieces; SceneObject missing; Anim flies;

        protected override void Init()
        {
            Start(Hide(missing));
            On(gap, Disable(gap), Play(flies, Show(missing)));
            Opens(Swap(pieces, [0, 1], [1, 0]), 1);
        }
    }

    [Test]
    public void A_second_tap_leaves_a_piece_where_the_first_one_has_put_it()
    {
        Look("gap");
        var place = Find<ClickButton>("gap").Middle;
        Press(place);
        Wait(.5);
        Press(place);
        Settle();
        var piece = Find<ClickButton>("pieces0");
        Assert.That((piece.IsShown, piece.Position), Is.EqualTo((true, piece.Home)), "it isn't chosen");
    }

    [TestCase("pieces", "0 1 2 3 0 2 3 0 1 1 1 2")]
    [TestCase("keypad", "3 3 3 1 2 3 0 1")] // two wrong codes, and the beginning of a third
    [TestCase("sinking", "0 1 3 3 2")] // the second 3 begins the next code
    public void Whoever_presses_quickly_gets_what_the_same_presses_give_slowly(string view, string places)
    {
        int[] Result(bool isQuick)
        {
            Enter();
            Look(view);
            foreach (string place in places.Split(' '))
            {
                Press(Top.Panel.ToScreen(new(200 + int.Parse(place) * 200, 300)));
                if (isQuick) Wait(.06);
                else Settle();
            }
            Settle();
            Wait(1);
            return [.. Top.Locks[0].Now];
        }

        Assert.That(Result(isQuick: true), Is.EqualTo(Result(isQuick: false)));
        Assert.That(heard, Is.Empty);
    }

    sealed class Test_01_lid : Locked // pieces on a lid, with a gem below it
    {
        public static string Drawing => "<g id='gem' x='200' y='300' hit='-90 -90 180 180'/>" + Rep("pieces", 2) + "<g id='lid' dur='.5'/>";
        ClickButton[] pieces; ClickButton gem; Anim lid;

        protected override void Init()
        {
            Win(0, Swap(pieces, [1, 0], [0, 1]), Play(lid, Hide(pieces), Show(gem)));
            Press(1, gem, Hide(gem));
        }
    }

    [Test]
    public void One_press_too_many_on_a_piece_is_not_meant_for_what_the_lock_uncovers()
    {
        Look("lid");
        var place = Find<BaseButton>("pieces0").Middle;
        Press(place);
        Press("pieces1");
        Wait(.3);
        Press(place);
        Settle();
        Assert.That((Top.Locks[0].IsSolved, Find<BaseButton>("gem").Visible), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_pull_that_had_to_wait_goes_its_whole_way()
    {
        Look("clock");
        var clock = Find<ClickButton>("hands0");
        var gate = Game.Hold(Top);
        Finger.Press(At(0));
        foreach (float angle in (float[])[90, 180, 270])
        {
            Finger.Move(At(angle));
            Wait(.1);
        }
        Finger.Release(At(270));
        gate.Dispose();
        Settle();
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 13 }), "three quarters on, not one back");

        Vector2 At(float angle) => clock.OnScreenAt(clock.Position + new Vector2(0, -80).Turned(angle));
    }

    [TestCase("keypad", "keys2 keys0", "keys1")]
    [TestCase("lever", "keys1 keys0", "keys1 keys0 lever")]
    [TestCase("bells", "keys0 keys0", "keys1 keys1")]
    [TestCase("keypad", "keys3", "keys2 keys0 keys1", Description = "the whole code counts, whatever was left")]
    [TestCase("keypad", "keys2 keys3", "keys2 keys0 keys1")]
    [TestCase("twice", "keys1", "keys0 keys0 keys1 lever", Description = "its other code, too")]
    [TestCase("twice", "keys1 keys0", "keys1 lever", Description = "the last sign is also the first")]
    public void A_half_typed_code_stays_when_the_player_leaves_unless_its_lock_clears_it(string view, string half, string rest)
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look(view);
        foreach (string press in half.Split(' ')) Tap(press);
        Back();
        Look(view);
        foreach (string press in rest.Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [TestCase("keypad")]
    [TestCase("lever")]
    public void The_way_to_an_answer_begins_with_what_was_typed_already(string view)
    {
        Look(view);
        Tap("keys0");
        foreach (var gesture in Top.Locks[0].SolvingGestures) Make(gesture);
        Assert.That(heard, Does.EndWith("open "));
    }

    sealed class Test_01_pieces : Locked // pieces that change places
    {
        public static string Drawing => Rep("pieces", 4);
        ClickButton[] pieces;

        protected override void Init() => Opens(Swap(pieces, [0, 1, 2, 3], [3, 0, 2, 1]));
    }

    [Test]
    public void Pieces_change_places_by_taps_and_by_pulls()
    {
        Look("pieces");
        var code = Top.Locks[0];
        Vector2 At(int place) => Top.Panel.ToScreen(new(200 + place * 200, 300));
        void Pull(int piece, Vector2 to) => Make(new Gesture(Find<BaseButton>($"pieces{piece}"), [to]));

        Pull(0, At(2) + new Vector2(20, 30));
        Assert.That(code.Now, Is.EqualTo(new[] { 2, 1, 0, 3 }));
        Pull(3, At(3) + new Vector2(-30, 40));                  // back to where it was
        Tap("pieces1");
        Tap("pieces1");                                         // the player has changed his mind
        Tap("pieces1");
        Back();                                                 // the player leaves, which puts the piece back
        Look("pieces");
        Tap("pieces2");
        Tap("pieces2");
        Assert.That(code.Now, Is.EqualTo(new[] { 2, 1, 0, 3 }));
        Tap("pieces0");
        foreach (string piece in (string[])["pieces0", "pieces3"]) // one piece is put back and the next one taken, within one picture
        {
            Finger.Press(Find<BaseButton>(piece).Middle);
            Finger.Release(Find<BaseButton>(piece).Middle);
        }
        Settle();
        Tap("pieces0");
        Assert.That(code.Now, Is.EqualTo(new[] { 3, 1, 0, 2 }));
        Assert.That(Enumerable.Range(0, 4).Select(piece => Top.Panel.ToScreen(Find<BaseButton>($"pieces{piece}").Position)), Is.EqualTo(code.Now.Select(At)));
    }

    [TestCase("dials", new int[0])]
    [TestCase("pieces", new[] { 1 })]
    public void Chance_deals_less_than_half_of_an_answer_and_does_not_move_missing_pieces(string view, int[] missing)
    {
        Look(view);
        var shut = Top.Locks[0];
        int[] first = [.. shut.Now];
        var deals = new HashSet<string>();
        for (int i = 0; i < 100; i++)
        {
            shut.Dealt(missing);
            deals.Add(string.Join(' ', shut.Now));
            Assert.That(shut.Now.Zip(shut.Answer).Count(place => place.First == place.Second) * 2, Is.LessThan(shut.Now.Length));
            Assert.That(Array.TrueForAll(missing, piece => shut.Now[piece] == first[piece]));
        }
        Assert.That(deals, Has.Count.GreaterThan(1));
    }

    sealed class Test_01_books : Locked // one knob, two answers; books side by side
    {
        public static string Drawing => Rep("knobs", 1) + "<g id='books0' x='600' y='600' hit='-40 -90 80 180'/><g id='books1' x='760' y='600' hit='-40 -90 80 180'/><g id='books2' x='860' y='600' hit='-40 -90 80 180'/>";
        ClickButton[] knobs, books;

        protected override void Init()
        {
            var knob = Dials(knobs, 4, [1]);
            Opens(knob);
            Opens(knob.Also([3]), step: 1);
            Opens(Swap(books, [0, 1, 2], [2, 1, 0]).Widths([200, 120, 80]), step: 2);
        }
    }

    [Test]
    public void Pieces_of_different_widths_stand_side_by_side()
    {
        Look("books");
        Tap("books0");
        Tap("books2");
        Assert.That(Enumerable.Range(0, 3).Select(book => Find<BaseButton>($"books{book}").Position.X), Is.EqualTo(new[] { 800f, 640, 540 }));
    }

    sealed class Test_01_lever : Locked // two keys and a lever that checks them; the entry is lost when the player leaves
    {
        public static string Drawing => Rep("keys", 2) + Displays(2) + "<g id='lever' hit='0 500 100 100'/>";
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [1, 0]).Anew();
            Opens(code);
            On(lever, If(() => code.IsBegun, Try(code, Call(() => heard += "wrong "))));
        }
    }

    [Test]
    public void A_code_with_a_lever_waits_for_it()
    {
        Look("lever");
        foreach (string press in "lever keys1 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("wrong "), "the lever checks half a code, but not an empty display");
        foreach (string press in "keys1 keys0".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("wrong "));
        Tap("lever");
        Assert.That(heard, Is.EqualTo("wrong open "));
    }

    [Test]
    public void An_entry_that_is_lost_when_the_player_leaves_is_lost_at_once()
    {
        Look("lever");
        Tap("keys1");
        var code = Top.Locks[0];
        Back();
        Assert.That(code.Now, Is.EqualTo(new[] { -1, -1 }), "the view behind shows the lock as the player will find it");
    }

    sealed class Test_01_twice : Locked // two keys with two codes
    {
        public static string Drawing => Rep("keys", 2) + Displays(3) + "<g id='lever' hit='0 500 100 100'/>";
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [1, 0, 1]);
            Opens(code);
            Opens(code.Also([0, 0, 1], clue: "seen"), step: 1);
            On(lever, Try(code));
        }
    }

    [Test]
    public void Each_code_of_the_same_keys_opens_its_own_thing_once()
    {
        void Type(string presses, string opens)
        {
            heard = "";
            foreach (string press in presses.Split(' ')) Tap(press);
            Assert.That((heard, Top.Locks[0].Now), Is.EqualTo((opens, new[] { -1, -1, -1 })), presses);
        }

        Look("twice");
        GameInfo.instance.addGameInfo("seen", null);
        Type("keys0 keys0 keys1 lever", opens: "open ");
        Enter();
        Look("twice");
        Type("keys0 keys0 keys1 lever", opens: "");
        heard = "";
        foreach (string press in "keys1 keys0 keys1 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    sealed class Test_01_dials : Locked // dials, round and round
    {
        public static string Drawing => Rep("dials", 2);
        BaseButton[] dials;

        protected override void Init() => Opens(Dials(dials, 8, [6, 3], clue: "seen"));
    }

    [Test]
    public void A_dial_follows_the_finger_and_settles_on_its_nearest_position()
    {
        Look("dials");
        var code = Top.Locks[0];
        var dial = Find<BaseButton>("dials0");
        Vector2 At(float degrees, float far = 60) =>
            dial.Panel.ToScreen(dial.Position + far * new Vector2(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180)));
        float Drag(params float[] way)
        {
            Finger.Press(At(way[0]));
            foreach (float degrees in way[1..])
            {
                Finger.Move(At(degrees));
                Wait(Clock.Frame);
            }
            float held = dial.Rotation;
            Finger.Release(At(way[^1]));
            return held;
        }

        Assert.That(Drag(170, 190, 200), Is.EqualTo(30).Within(.1), "the short way, across the line where angles jump");
        Settle();
        Assert.That((code.Now[0], dial.Rotation), Is.EqualTo((1, 45f)));
        Drag(0, -65);
        Settle();
        Assert.That((code.Now[0], dial.Rotation), Is.EqualTo((0, 0f)), "nearly half a step back is still the first position");

        foreach (var gesture in code.SolvingGestures.Skip(1)) Make(gesture);
        Drag(0, -75);                                           // right, but the finger takes it again before it has settled
        Wait(.1);
        Finger.Press(At(0));
        Wait(Clock.Frame);
        Finger.Move(At(40));
        Wait(1);
        Top.AddGameInfo("seen");                                // this opens locks whose answer is set
        Wait(.1);
        Assert.That(heard, Is.Empty);
        Assert.That(StandardValue(dial.Rotation, -180, 180), Is.EqualTo(-42).Within(8), "it stays with the finger");
        Finger.Move(At(0));
        Finger.Release(At(0));
        Settle();
        Assert.That((heard, code.Now[0]), Is.EqualTo(("open ", 6)));
    }

    sealed class Test_01_inexact : Locked // a dial that must be exact, and one that may be two positions off
    {
        public static string Drawing => Rep("dials", 2);
        BaseButton[] dials;

        protected override void Init() => Opens(Dials(dials, 8, [1, 6]).Near(0, 2));
    }

    [Test]
    public void A_second_answer_is_saved_at_the_press_that_enters_it()
    {
        Look("books");
        Tap("knobs0");
        Tap("knobs0");
        Press("knobs0");
        Assert.That(heard, Is.EqualTo("open "), "the knob is still turning");
        Enter();
        Look("books");
        Assert.That(Top.Locks[1].IsSolved);
    }

    [Test]
    public void Each_dial_may_be_off_by_its_own_number_of_positions()
    {
        Look("inexact");
        Assert.That(heard, Is.Empty);
        Tap("dials0");
        Assert.That(heard, Is.EqualTo("open "));
    }

    sealed class Test_01_later : Locked // a dial with two answers that may be one position off, but opens nothing before its time
    {
        public static string Drawing => Rep("dials", 1);
        BaseButton[] dials;

        protected override void Init()
        {
            var dial = Dials(dials, 8, [2]).When(() => CheckGameInfo("late")).Near(1);
            Opens(dial);
            Opens(dial.Also([5]), step: 1);
        }
    }

    [Test]
    public void A_dial_that_may_be_off_keeps_its_other_rules_and_all_of_them_hold_for_its_second_answer()
    {
        Look("later");
        Tap("dials0");
        Assert.That(heard, Is.Empty);
        GameInfo.instance.addGameInfo("late", null);
        Top.Locks[0].Judge();
        Settle();
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 2 })));
        Tap("dials0");
        Tap("dials0");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open open ", new[] { 5 })));
    }

    [Test]
    public void Each_tap_turns_a_dial_by_one_even_while_it_is_still_turning()
    {
        Look("dials");
        for (int tap = 0; tap < 9; tap++)
        {
            Press("dials0");
            Wait(.1);
        }
        Settle();
        Assert.That((Top.Locks[0].Now[0], StandardValue(Find<BaseButton>("dials0").Rotation, 0, 359)), Is.EqualTo((1, 45f)));
    }

    sealed class Test_01_slider : Locked // a wheel that is pulled up, a slider with ends
    {
        public static string Drawing => Rep("wheels", 1) + "<g id='hands0'/><g id='sliders0' x='200' y='600' hit='-50 -50 100 100'/>";
        BaseButton[] wheels, sliders; SceneObject[] hands;

        protected override void Init()
        {
            Opens(Dials(wheels, 6, [2]).Up(2).Look((wheel, angle) => hands[wheel].Rotation = angle).Peeks());
            Opens(Sliders(sliders, 5, [4], start: [1]).Slide(60).Tick(30).Look((slider, way) => sliders[slider].Position = new(200 + way, 600)), step: 1);
        }
    }

    [Test]
    public void A_tap_on_the_sign_that_peeks_out_above_turns_a_wheel_back()
    {
        Look("slider");
        void TapAt(float y)
        {
            var wheel = Find<BaseButton>("wheels0");
            Finger.Press(wheel.Panel.ToScreen(wheel.Position + new Vector2(0, y)));
            Finger.Release(wheel.Panel.ToScreen(wheel.Position + new Vector2(0, y)));
            Settle();
        }

        TapAt(-80);
        Assert.That(Top.Locks[0].Now[0], Is.EqualTo(5));
        foreach (float y in (float[])[0, 80, 0, -80, 0]) TapAt(y);
        Assert.That((heard, Top.Locks[0].Now[0]), Is.EqualTo(("open ", 2)));
    }

    sealed class Test_01_far : Locked // a dial in a close-up of its own, which turns to where it is tapped
    {
        public static string Drawing => Rep("dials", 1) + "<g id='far' hit='600 500 100 100'/><g id='near0' dur='.2'/>";
        BaseButton[] dials; ClickButton far; Anim[] near;

        protected override void Init()
        {
            var dial = OneAtATime(near, _ => { }, isNear: true);
            On(far, dial.Bring(0));
            Opens(Dials(dials, 8, [6]).PointsToTap());
        }
    }

    [Test]
    public void A_dial_brought_near_turns_to_where_its_rim_is_tapped_and_the_first_step_back_leaves_only_the_dial()
    {
        Look("far");
        Tap("far");
        var dial = Find<BaseButton>("dials0");
        foreach (var (place, points) in new[] { (new Vector2(60, 4), 2), (new(-50, -50), 7), (new(3, -60), 0), (new(2, 2), 1) })
        {
            Finger.Press(dial.Panel.ToScreen(dial.Position + place));
            Finger.Release(dial.Panel.ToScreen(dial.Position + place));
            Settle();
            Assert.That((Top.Locks[0].Now[0], ((int)MathF.Round(dial.Rotation) + 360) % 360), Is.EqualTo((points, points * 45)));
        }
        Back();
        Assert.That(Top.id, Is.EqualTo("01_far"));
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }
}
