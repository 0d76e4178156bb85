using System.Numerics;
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

    /// <summary>Places that each show one of two signs.</summary>
    static string Displays(int places) => string.Concat(Enumerable.Range(0, places).Select(i => $"<g id='shows{i}'><g id='a{i}'/><g id='b{i}'/></g>"));

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_0 : Locked       // four keys and their display
    {
        ClickButton[] keys; SceneObject[] shows; ClickButton back, clear;

        protected override void Init() => Opens(Keys(keys, shows, [2, 0, 1]).Back(back).Clear(clear).JudgeAfter(.5));
    }

    sealed class Test_01_1 : Locked       // cups, quarter by quarter
    {
        ClickButton[] cups;

        protected override void Init() => Opens(Dials(cups, 4, [3, 0], start: [1, 2]));
    }

    sealed class Test_01_2 : Locked       // dials, round and round
    {
        BaseButton[] dials;

        protected override void Init() => Opens(Dials(dials, 8, [6, 3], clue: "seen"));
    }

    sealed class Test_01_3 : Locked       // a wheel that is pulled up, a slider with ends
    {
        BaseButton[] wheels, sliders; SceneObject[] hands;

        protected override void Init()
        {
            Opens(Dials(wheels, 6, [2]).Up(2).Look((wheel, angle) => hands[wheel].Rotation = angle).Peeks());
            Opens(Sliders(sliders, 5, [4], start: [1]).Slide(60).Tick(30).Look((slider, way) => sliders[slider].Position = new(200 + way, 600)), step: 1);
        }
    }

    sealed class Test_01_4 : Locked       // pieces that change places
    {
        ClickButton[] pieces;

        protected override void Init() => Opens(Swap(pieces, [0, 1, 2, 3], [3, 0, 2, 1]));
    }

    sealed class Test_01_5 : Locked       // one knob, two answers; books side by side
    {
        ClickButton[] knobs, books;

        protected override void Init()
        {
            var knob = Dials(knobs, 4, [1]);
            Opens(knob);
            Opens(knob.Also([3]), step: 1);
            Opens(Swap(books, [0, 1, 2], [2, 1, 0]).Widths([200, 120, 80]), step: 2);
        }
    }

    sealed class Test_01_6 : Locked       // two keys and a lever that checks them; the entry is lost when the player leaves
    {
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [1, 0]).Anew();
            Opens(code);
            On(lever, If(() => code.IsBegun, Try(code, Call(() => heard += "wrong "))));
        }
    }

    sealed class Test_01_7 : Locked       // a dial in a close-up of its own, which turns to where it is tapped
    {
        BaseButton[] dials; ClickButton far; Anim[] near;

        protected override void Init()
        {
            var dial = OneAtATime(near, _ => { }, isNear: true);
            On(far, dial.Bring(0));
            Opens(Dials(dials, 8, [6]).PointsToTap());
        }
    }

    sealed class Test_01_8 : Locked       // a cup whose clue the player puts together here, once both halves were seen; it still turns after it has opened
    {
        ClickButton[] cups;

        protected override void Init()
        {
            Opens(Dials(cups, 4, [1], clue: "seen").Loose());
            Shown(If(() => CheckGameInfo("halves"), Clue("seen")));
        }
    }

    sealed class Test_01_9 : Locked       // wheels that may be set from either end
    {
        ClickButton[] wheels;

        protected override void Init() => Opens(Wheels(wheels, [0, 1, 2]).EitherWay());
    }

    sealed class Test_01_10 : Locked      // two keys; a wrong one is reported at once
    {
        ClickButton[] keys; SceneObject[] shows;

        protected override void Init() => Opens(Keys(keys, shows, [0, 1, 1]).AtOnce());
    }

    sealed class Test_01_20 : Locked      // two keys; a wrong one is reported at once, and a lever checks the rest
    {
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [0, 1]).AtOnce();
            Opens(code);
            On(lever, Try(code));
        }
    }

    sealed class Test_01_11 : Locked      // two keys with two codes
    {
        ClickButton[] keys; SceneObject[] shows; ClickButton lever;

        protected override void Init()
        {
            var code = Keys(keys, shows, [1, 0]);
            Opens(code);
            Opens(code.Also([0, 0], clue: "seen"), step: 1);
            On(lever, Try(code));
        }
    }

    sealed class Test_01_12 : Locked      // a bead that moves up a string
    {
        ClickButton[] beads;

        protected override void Init() => Opens(Sliders(beads, 3, [0], start: [1]).Rise(40).Tick(30).Look((bead, height) => beads[bead].Position = new(200, 300 - height)));
    }

    sealed class Test_01_13 : Locked      // a number to type, one to dial, and a line through dots
    {
        ClickButton[] keys, holes, dots; SceneObject[] shows, lights, lamps, taken, wrong; SceneObject disc; Line line;

        protected override void Init()
        {
            Win(0, Keys(keys, shows, [1, 0], clue: "seen").Lights(lights).AnyOrder(), Call(() => heard += "open "));
            Opens(new PhoneDial(this, holes, disc, lamps, [1, 0], clue: "seen"), step: 1);
            Opens(new PatternLock(this, dots, taken, wrong, line, [0, 1], clue: "seen").EitherWay(), step: 2);
        }
    }

    sealed class Test_01_14 : Locked      // a clock whose long hand stops at each quarter and may be one stop off, and the cog that turns its hours
    {
        ClickButton[] hands; ClickButton cog; SceneObject hour;

        protected override void Init() => Opens(ClockDial(hands[0], hour, 48, [39], start: [10]).Cog(cog, 4).Near(1));
    }

    sealed class Test_01_15 : Locked      // two bells that show nothing of what was rung before
    {
        ClickButton[] keys;

        protected override void Init()
        {
            var bells = Keys(keys, [], [0, 0, 1, 1]).OnlyLast();
            bells.Refused += () => heard += "wrong ";
            Opens(bells);
        }
    }

    sealed class Test_01_16 : Locked      // two plates out of three; a choice is final
    {
        ClickButton[] keys;

        protected override void Init() => Opens(Keys(keys, [], [0, 1]).AnyOrder().Stay());
    }

    sealed class Test_01_17 : Locked      // two drums, and a gong that reports a wrong tune
    {
        ClickButton[] keys; Anim[] rings; ClickButton gong;

        protected override void Init()
        {
            var drums = Keys(keys, [], [1, 0, 0]).Opens(rings, once: false).Clear(gong, buzzes: true);
            drums.Refused += () => heard += "wrong ";
            Opens(drums);
        }
    }

    sealed class Test_01_19 : Locked      // a clock whose long hand stays wherever the player lets go of it
    {
        ClickButton[] hands; SceneObject hour;

        protected override void Init() => Opens(ClockDial(hands[0], hour, 12 * 120, [120], start: [125]).Near(1));
    }

    sealed class Test_01_18 : Locked      // a bolt
    {
        BaseButton[] bolts;

        protected override void Init() => Opens(Sliders(bolts, 2, [1]).Slide(200).Bolt());
    }

    [SetUp]
    public void Play()
    {
        static string Rep(string name, int count, int signs = 0) => string.Concat(Enumerable.Range(0, count).Select(i =>
            $"<g id='{name}{i}' x='{200 + i * 200}' y='300' hit='-90 -90 180 180'>{string.Concat(Enumerable.Range(0, signs).Select(k => $"<g id='sign{i}_{k}'/>"))}</g>"));
        Open([("01", ""), ("01_0", Rep("keys", 4) + "<g id='back' hit='0 500 100 100'/><g id='clear' hit='200 500 100 100'/>" + string.Concat(Enumerable.Range(0, 3).Select(i => $"<g id='shows{i}'><g id='a{i}'/><g id='b{i}'/><g id='c{i}'/><g id='d{i}'/></g>"))),
            ("01_1", Rep("cups", 2)), ("01_2", Rep("dials", 2)), ("01_3", Rep("wheels", 1) + "<g id='hands0'/><g id='sliders0' x='200' y='600' hit='-50 -50 100 100'/>"), ("01_4", Rep("pieces", 4)), ("01_5", Rep("knobs", 1) + "<g id='books0' x='600' y='600' hit='-40 -90 80 180'/><g id='books1' x='760' y='600' hit='-40 -90 80 180'/><g id='books2' x='860' y='600' hit='-40 -90 80 180'/>"),
            ("01_6", Rep("keys", 2) + Displays(2) + "<g id='lever' hit='0 500 100 100'/>"),
            ("01_7", Rep("dials", 1) + "<g id='far' hit='600 500 100 100'/><g id='near0' dur='.2'/>"), ("01_8", Rep("cups", 1)), ("01_9", Rep("wheels", 3, signs: 3)),
            ("01_10", Rep("keys", 2) + Displays(3)),
            ("01_11", Rep("keys", 2) + Displays(2) + "<g id='lever' hit='0 500 100 100'/>"), ("01_12", Rep("beads", 1)),
            ("01_20", Rep("keys", 2) + Displays(2) + "<g id='lever' hit='0 500 100 100'/>"), ("01_15", Rep("keys", 2)), ("01_16", Rep("keys", 3)),
            ("01_17", Rep("keys", 2) + "<g id='rings0' dur='.1'/><g id='rings1' dur='.1'/><g id='gong' hit='0 500 100 100'/>"),
            ("01_18", Rep("bolts", 1)),
            ("01_19", "<g id='hour' x='200' y='300'/>" + Rep("hands", 1)),
            ("01_14", "<g id='hour' x='200' y='300'/>" + Rep("hands", 1) + "<g id='cog' x='600' y='300' hit='-50 -50 100 100'/>"),
            ("01_13", Rep("keys", 2) + Displays(2) + "<g transform='translate(0 190)'>" + Rep("holes", 2) + "</g><g transform='translate(600 0)'>" + Rep("dots", 2) + "</g><g id='disc'/><g id='line'/>" + string.Concat(Enumerable.Range(0, 2).Select(i => $"<g id='lights{i}'/><g id='lamps{i}'/><g id='taken{i}'/><g id='wrong{i}'/>"))), ("items", "")]);
        heard = "";
    }

    void Look(string view)
    {
        Views.ShowPop(view, false);
        Settle();
    }

    [TestCase("0")]
    [TestCase("1")]
    [TestCase("2")]
    [TestCase("3")]
    [TestCase("4")]
    [TestCase("5")]
    [TestCase("6")]
    [TestCase("7")]
    [TestCase("14")]
    public void A_lock_can_be_opened_by_hand_and_stays_open(string view)
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look(view);
        foreach (var code in Top.Locks)
        {
            heard = "";
            foreach (var gesture in code.Way) Make(gesture);
            Assert.That((heard, code.IsSolved), Is.EqualTo(("open ", true)), string.Join(' ', code.Now));
        }
        StaysOpen(view);
    }

    void StaysOpen(string view)
    {
        static List<object> Things() => [.. Top.Panel.Objects.Select(thing => (object)(thing.Name, thing.Active, thing.Position, ((int)MathF.Round(thing.Rotation) + 360) % 360))];

        var left = Things();
        Enter();
        Look(view);
        Assert.That(Top.Locks, Has.All.Property("IsSolved").True);
        Assert.That(Things(), Is.EqualTo(left));
    }

    [Test]
    public void Any_lock_can_be_skipped()
    {
        for (int view = 0; view < 9; view++)
        {
            Look($"{view}");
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

    [TestCase("2", 1)]
    [TestCase("13", 3)]
    public void A_lock_with_the_right_setting_opens_when_the_player_comes_back_with_the_clue(string view, int locks)
    {
        Look(view);
        foreach (var code in Top.Locks)
            foreach (var gesture in code.Way) Make(gesture);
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
        static bool Burn() => Top.Panel.Find("lights0")!.Active && Top.Panel.Find("lights1")!.Active;

        GameInfo.instance.addGameInfo("seen", null);
        Look("13");
        Press("keys0");
        Press("keys1");
        Assert.That((heard, Burn()), Is.EqualTo(("", true)));
        Settle();
        Assert.That((heard, Burn()), Is.EqualTo(("open ", false)));
    }

    [Test]
    public void A_right_answer_that_came_too_early_gets_a_message_and_opens_with_its_clue()
    {
        static bool IsTold() => Screen.instance.Panes.Any(pane => pane is Panel { Name: "toast", Visible: true });

        Look("8");
        Press("cups0");
        Wait(1);
        Assert.That((heard, IsTold()), Is.EqualTo(("", true)));
        Back();
        Wait(5);
        GameInfo.instance.addGameInfo("halves", null);
        Views.ShowPop("8", false);
        Wait(.1);
        Assert.That(IsTold(), Is.False);
        Settle();
        Assert.That(heard, Is.EqualTo("open "));
    }

    [Test]
    public void A_loose_dial_still_turns_when_it_is_open_but_opens_only_once()
    {
        GameInfo.instance.addGameInfo("seen", null);
        Look("8");
        foreach (int stop in new[] { 1, 2, 3, 0, 1, 2 })
        {
            Tap("cups0");
            Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { stop })));
        }
        Enter();
        Assert.That(Views.GetRoomPartById("01_8")!.Locks[0].Now, Is.EqualTo(new[] { 1 }));
    }

    [TestCase(0, 0, 1)]
    [TestCase(0, -60, 1)]
    [TestCase(-120, 0, 2)]
    [TestCase(0, 60, 2)]
    public void A_pull_turns_a_wheel_both_ways(float x, float y, int sign)
    {
        Look("9");
        var wheel = Find<ClickButton>("wheels1");
        Make(new(wheel, [wheel.Middle + new Vector2(x, y) / 2, wheel.Middle + new Vector2(x, y)]));
        Assert.That(wheel.Children.Select(symbol => symbol.Active), Is.EqualTo(Enumerable.Range(0, 3).Select(i => i == sign)));
    }

    [Test]
    public void The_short_hand_of_a_clock_is_pulled_or_tapped_from_hour_to_hour_and_a_cog_turns_it_on()
    {
        Look("14");
        var clock = Find<ClickButton>("hands0");
        Make(new(clock, [At(165), At(220)]) { At = At(75) });       // half past two
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 30 })));
        Make(new(clock) { At = At(225) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 34 })));
        Tap("cog");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 39 })));

        Vector2 At(float angle) => clock.OnScreenAt(clock.Position + new Vector2(0, -50).Turned(angle));
    }

    [Test]
    public void A_hand_that_may_stay_anywhere_follows_even_a_short_pull_and_a_tap_takes_it_to_the_next_five_minutes()
    {
        Look("19");
        var clock = Find<ClickButton>("hands0");
        Make(new(clock, [At(9)]) { At = At(15) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 123 })));
        Make(new(clock) { At = At(200) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 130 })));
        Make(new(clock, [At(3)]) { At = At(30) });
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 120 })));

        Vector2 At(float angle) => clock.OnScreenAt(clock.Position + new Vector2(0, -80).Turned(angle));
    }

    [TestCase(0, "")]                                           // a tap
    [TestCase(.8f, "")]
    [TestCase(.9f, "open ")]
    public void A_bolt_springs_back_unless_it_is_pulled_nearly_all_the_way(float way, string result)
    {
        Look("18");
        var bolt = Find<BaseButton>("bolts0");
        Make(new(bolt, way == 0 ? [] : [At(way / 2), At(way)]));
        Assert.That((heard, bolt.Position.X - bolt.Home.X), Is.EqualTo((result, result == "" ? 0f : 200f)));

        Vector2 At(float way) => bolt.OnScreenAt(bolt.Home + new Vector2(way * 200, 0));
    }

    [Test]
    public void A_final_choice_stays_until_the_lock_checks_the_code()
    {
        Look("16");
        Tap("keys2");
        Tap("keys2");
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 2, -1 }));
        foreach (var gesture in Top.Locks[0].Way) Make(gesture);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [Test]
    public void Without_a_display_a_wrong_code_stays_on_its_keys_for_a_moment()
    {
        Look("16");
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
        Look("9");
        foreach (string wheel in "wheels0 wheels0 wheels1".Split(' ')) Tap(wheel);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 2, 1, 0 })));
    }

    [Test]
    public void A_tap_pushes_a_bead_up_and_from_the_top_lets_it_down()
    {
        Look("12");
        Tap("beads0");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { 2 })));
        Tap("beads0");
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("open ", new[] { 0 })));
    }

    [Test]
    public void The_player_can_correct_a_complete_code_until_the_lock_checks_it()
    {
        Look("0");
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
        Look("0");
        code = Top.Locks[0];
        foreach (string press in "keys2 clear keys3 keys3 keys3".Split(' ')) Press(press);
        Wait(.6);
        Press("keys2");                                         // while the wrong code goes out, this key begins the next one
        Settle();
        Assert.That((heard, code.Now), Is.EqualTo(("", new[] { 2, -1, -1 })));
    }

    [Test]
    public void A_wrong_key_can_empty_the_display_at_once()
    {
        Look("10");
        foreach (string key in "keys0 keys0".Split(' ')) Tap(key);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { -1, -1, -1 })));
        foreach (string key in "keys0 keys1 keys1".Split(' ')) Tap(key);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [TestCase("keys1")]
    [TestCase("keys0 keys0")]
    [TestCase("keys0 keys1 keys1")] // one too many
    [TestCase("keys0 lever")] // too few
    public void A_code_with_a_lever_can_be_emptied_by_a_wrong_key_too(string presses)
    {
        Look("20");
        foreach (string press in presses.Split(' ')) Tap(press);
        Assert.That((heard, Top.Locks[0].Now), Is.EqualTo(("", new[] { -1, -1 })));
        foreach (string press in "keys0 keys1 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [TestCase("gong", "")]                                      // nothing was played
    [TestCase("keys1 keys0 gong", "wrong ")]
    [TestCase("keys0 keys0 keys0 keys1 keys0 keys0", "wrong open ")]
    public void A_drum_counts_at_each_beat_until_a_gong_ends_the_tune(string presses, string result)
    {
        Look("17");
        foreach (string press in presses.Split(' ')) Tap(press);
        Assert.That((heard, Top.Locks[0].Now[0]), Is.EqualTo((result, result.EndsWith("open ") ? 1 : -1)));
    }

    [TestCase("0 0 0 1 1")] // the last two of three begin the row
    [TestCase("0 0 1 0 0 1 1")] // the wrong one begins the next row
    [TestCase("0 0 0 0 0 1 1")] // after the wrong row, the player starts again
    public void A_right_row_of_bells_counts_after_any_wrong_one(string row)
    {
        Look("15");
        foreach (string key in row.Split(' ')) Tap("keys" + key);
        Assert.That(heard, Is.EqualTo("wrong open "));
    }

    [Test]
    public void A_lock_takes_every_tap_of_a_quick_finger()
    {
        Look("1");
        foreach (string cup in "cups0 cups0 cups1 cups0".Split(' ')) Press(cup);
        Settle();
        Assert.That(Top.Locks[0].Now, Is.EqualTo(new[] { 0, 3 }));
    }

    [TestCase("0", "keys2 keys0", "keys1")]
    [TestCase("6", "keys1 keys0", "keys1 keys0 lever")]
    [TestCase("15", "keys0 keys0", "keys1 keys1")]
    public void A_half_typed_code_stays_when_the_player_leaves_unless_its_lock_clears_it(string view, string half, string rest)
    {
        Look(view);
        foreach (string press in half.Split(' ')) Tap(press);
        Back();
        Look(view);
        foreach (string press in rest.Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [TestCase("0")]
    [TestCase("6")]
    public void The_way_to_an_answer_begins_with_what_was_typed_already(string view)
    {
        Look(view);
        Tap("keys0");
        foreach (var gesture in Top.Locks[0].Way) Make(gesture);
        Assert.That(heard, Does.EndWith("open "));
    }

    [Test]
    public void Pieces_change_places_by_taps_and_by_pulls()
    {
        Look("4");
        var code = Top.Locks[0];
        Vector2 At(int place) => Top.Panel.ToScreen(new(200 + place * 200, 300));
        void Pull(int piece, Vector2 to) => Make(new Gesture(Find<BaseButton>($"pieces{piece}"), [to]));

        Pull(0, At(2) + new Vector2(20, 30));
        Assert.That(code.Now, Is.EqualTo(new[] { 2, 1, 0, 3 }));
        Pull(3, At(3) + new Vector2(-30, 40));                  // back to where it was
        Tap("pieces1");
        Tap("pieces1");                                         // the player has changed his mind
        Tap("pieces1");
        Back();                                                 // the player leaves
        Look("4");
        Tap("pieces1");                                         // the piece is still chosen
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

    [TestCase("2", new int[0])]
    [TestCase("4", new[] { 1 })]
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

    [Test]
    public void Pieces_of_different_widths_stand_side_by_side()
    {
        Look("5");
        Tap("books0");
        Tap("books2");
        Assert.That(Enumerable.Range(0, 3).Select(book => Find<BaseButton>($"books{book}").Position.X), Is.EqualTo(new[] { 800f, 640, 540 }));
    }

    [Test]
    public void A_code_with_a_lever_waits_for_it()
    {
        Look("6");
        foreach (string press in "lever keys1 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("wrong "), "the lever checks half a code, but not an empty display");
        foreach (string press in "keys1 keys0".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("wrong "));
        Tap("lever");
        Assert.That(heard, Is.EqualTo("wrong open "));
    }

    [Test]
    public void Each_code_of_the_same_keys_opens_its_own_thing_once()
    {
        void Type(string presses, string opens)
        {
            heard = "";
            foreach (string press in presses.Split(' ')) Tap(press);
            Assert.That((heard, Top.Locks[0].Now), Is.EqualTo((opens, new[] { -1, -1 })), presses);
        }

        Look("11");
        GameInfo.instance.addGameInfo("seen", null);
        Type("keys0 keys0 lever", opens: "open ");
        Enter();
        Look("11");
        Type("keys0 keys0 lever", opens: "");
        heard = "";
        foreach (string press in "keys1 keys0 lever".Split(' ')) Tap(press);
        Assert.That(heard, Is.EqualTo("open "));
    }

    [Test]
    public void A_dial_follows_the_finger_and_settles_on_its_nearest_position()
    {
        Look("2");
        var code = Top.Locks[0];
        var dial = Find<BaseButton>("dials0");
        Vector2 At(float degrees, float far = 60) => dial.Panel.ToScreen(dial.Position + far * new Vector2(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180)));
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

        foreach (var gesture in code.Way.Skip(1)) Make(gesture);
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

    [Test]
    public void Each_tap_turns_a_dial_by_one_even_while_it_is_still_turning()
    {
        Look("2");
        for (int tap = 0; tap < 9; tap++)
        {
            Press("dials0");
            Wait(.1);
        }
        Settle();
        Assert.That((Top.Locks[0].Now[0], StandardValue(Find<BaseButton>("dials0").Rotation, 0, 359)), Is.EqualTo((1, 45f)));
    }

    [Test]
    public void A_tap_on_the_sign_that_peeks_out_above_turns_a_wheel_back()
    {
        Look("3");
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

    [Test]
    public void A_dial_brought_near_turns_to_where_its_rim_is_tapped_and_the_first_step_back_leaves_only_the_dial()
    {
        Look("7");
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
        Assert.That(Top.id, Is.EqualTo("01_7"));
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }
}
