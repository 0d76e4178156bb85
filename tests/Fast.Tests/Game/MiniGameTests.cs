using System.Numerics;
using Latchlight.Workshop;
using static Latchlight.TipAction.Type;

namespace Latchlight.Tests;

/// <summary>A level with one mini-game for each kind of rules, as short as possible.</summary>
public class MiniGameTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = ToolItem.Table();

        NextButton next;

        protected override void Init() => Step(0, Show(next));
    }

    /// <summary>A close-up with a game and nothing else.</summary>
    abstract class View<T> : RoomPart where T : PuzzleGame
    {
        T game;

        protected override void Init()
        {
            game = (T)Activator.CreateInstance(typeof(T), this)!;
            Step(0, ShowSolved(game));
            Shown(Ready(game));
            Host(game, Do(0), Finish(0), If(() => id == "01_6", Do<Test_01>(0)));
        }
    }

    sealed class Test_01_0 : View<Blocks>;
    sealed class Test_01_1 : View<Figures>;
    sealed class Test_01_2 : View<Dice>;
    sealed class Test_01_3 : View<Tables>;
    sealed class Test_01_4 : View<Stroke>;
    sealed class Test_01_5 : View<Track>;
    sealed class Test_01_6 : View<Cubes>;
    sealed class Test_01_7 : View<Picture>;
    sealed class Test_01_8 : View<Hoppers>;
    sealed class Test_01_9 : View<Sledges>;
    sealed class Test_01_10 : View<Lanes>;
    sealed class Test_01_11 : View<Stones>;
    sealed class Test_01_12 : View<Jars>;
    sealed class Test_01_13 : View<Switch>;
    sealed class Test_01_14 : View<Pebbles>;
    sealed class Test_01_15 : View<Crank>;
    sealed class Test_01_16 : View<Song>;

    sealed class Test_01_17 : RoomPart
    {
        ThreeXiaoGame tiles;

        protected override void Init() => Host(0, tiles = new(this), Finish(0));
    }

    sealed class Blocks(RoomPart part) : BlockGame(part, new SlidingBlocks("AA.\nB..", goal: "...\n.AA"))
    {
        ClickButton[] blocks;

        protected override void Init() => Slide(blocks, "wood.tap");

        // As in most games, a move ends with a tween.
        protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end) =>
            base.Show(before, move, after, () => Tween.Start(this, .1, () => _ => { }).Then(end));
    }

    sealed class Figures(RoomPart part) : WalkingGame(part, new WalkingFigures("A . ! .\n  -    \n. a . .", goal: ". . . .\n\n. . A a"))
    {
        SceneObject[] figures; ClickButton[] arrows;

        protected override void Init()
        {
            (WalksOn, Faces) = (true, 1);
            Walk(figures, "wood.tap", arrows);
        }
    }

    /// <summary>Three dice and an empty place. Only neighbours change places.</summary>
    sealed class Dice(RoomPart part) : SwappingGame(part, new Neighbours(columns: 4, start: [1, 2, 3, 0]))
    {
        ClickButton[] dice, beads;

        protected override void Init() => Swap(dice, "wood.tap", free: 1);
    }

    sealed class Tables : TurningGame
    {
        ClickButton[] tables; SceneObject[] pieces;

        public Tables(RoomPart part) : base(part, new Turntables([1, 0, 3], goal: [0, 1, 2], [[0, 1, 2], [1, 3, 2]], kinds: [0, 1, 1])) => Faces = 1;

        protected override void Init() => Turn(tables, pieces, [new(300, 200), new(500, 200), new(400, 350), new(600, 350)], "wood.tap");
    }

    /// <summary>A triangle with a tail.</summary>
    sealed class Stroke(RoomPart part) : StrokeGame(part, new Strokes([[0, 1, 2, 0], [2, 3]]))
    {
        ClickButton[] dots; SceneObject[] lines;

        protected override void Init() => Trace(dots, lines, "wood.tap");
    }

    sealed class Track(RoomPart part) : SlidingGame(part, new Sites([[0, 1, 2], [1, 3]], start: [0, 2], goal: [2, 0]))
    {
        ClickButton[] cars; ClickButton yard;

        protected override void Init() => Slide(cars, [new(200, 300), new(400, 300), new(600, 300), new(400, 500)], [50], "wood.tap", yard).Faces = [1, 1];
    }

    /// <summary>Two rows. The pieces within a row are alike.</summary>
    sealed class Cubes(RoomPart part) : ShiftingGame(part, new Rows(3, 2, start: [3, 0, 1, 2, 4, 5], goal: [0, 1, 2, 3, 4, 5], kinds: [0, 0, 0, 1, 1, 1]))
    {
        ClickButton[] cubes;

        protected override void Init() => Shift(cubes, "wood.tap");
    }

    /// <summary>Two rows. The gap is at the end of the upper one.</summary>
    sealed class Picture(RoomPart part) : SlidingGame(part, new TileField(3, 2, start: [0, 1, 3, 4, 5], goal: [1, 2, 3, 4, 5]))
    {
        ClickButton[] tiles;

        protected override void Init() => Slide(tiles, columns: 3, rows: 2, "wood.tap", seconds: .5);
    }

    /// <summary>Four pieces in a row, two of them side by side.</summary>
    sealed class Hoppers(RoomPart part) : JumpingGame(part, new Jumps("AA.A.A\n######"))
    {
        ClickButton[] hoppers;

        protected override void Init() => Jump(hoppers, "wood.tap");
    }

    sealed class Sledges(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks("A..", goal: "..A"))
    {
        ClickButton[] sledges, arrows;

        protected override void Init() => Slide(sledges, arrows, "wood.tap");
    }

    /// <summary>Two roads side by side.</summary>
    sealed class Lanes(RoomPart part) : RoadGame(part, new Roads(2, [[0, 1], [2, 3]]))
    {
        ClickButton[] fields; Line[] roads; Anim[] ends;

        protected override void Init() => Join(fields, roads, ends, "wood.tap", "wood.tap");
    }

    /// <summary>A long stone and a short one fill a row.</summary>
    sealed class Stones(RoomPart part) : PackingGame(part, new Packing(columns: 3, fields: [0, 0, 0], cells: [[0, 1], [2]]))
    {
        ClickButton[] stones; ClickButton ground;

        protected override void Init() => Pack(stones, "wood.tap", ground);
    }

    /// <summary>The bowl, three jars and two cups.</summary>
    sealed class Jars(RoomPart part) : PouringGame(part, need: [1, 0, 0], cups: [1, 2])
    {
        ClickButton[] vessels;

        protected override void Init() => Pour(vessels, "wood.tap");
        protected override Vector2 MouthFor(int kind) => default;
    }

    /// <summary>A switch on a box.</summary>
    sealed class Switch(RoomPart part) : TurnedGame(part, new Settings([0], [4], goal: [3]))
    {
        ClickButton toggle;

        protected override void Init() => Let(toggle, 4, on => new(up: on * 30), "wood.tap");
    }

    /// <summary>The player presses the board, because the blocks are too small.</summary>
    sealed class Pebbles(RoomPart part) : BlockGame(part, new SlidingBlocks("A..B#", goal: "..B"))
    {
        SceneObject[] pebbles; ClickButton tray;

        protected override void Init() => Slide(pebbles, tray, "wood.tap");
    }

    sealed class Crank(RoomPart part) : PuzzleGame<Numbers, (int Piece, int To)>(part, new Settings([0], [4], goal: [3]))
    {
        ClickButton crank; Turner hand;

        protected override void Init() => hand = new(crank, () => IsOpen, notch: 90, () => "wood.tap", to => Act((0, to)));
        protected override void Draw(Numbers state) => crank.Rotation = state[0] * 90;
        protected override Gesture GestureOf((int Piece, int To) move) => new(crank, hand.HandTo(move.To * 90));
    }

    /// <summary>A single beat, two seconds after the start.</summary>
    sealed class Song(RoomPart part) : RhythmGame(part, "Click", notes: 1, glide: 1, near: .2, end: 3)
    {
        Anim[] strokes;

        protected override Anim[] Pressed => strokes;
        protected override bool IsEnough => IsMet[0];
        protected override int KeyOf(int note) => 0;
        protected override double LandsAt(int note) => 2;
        protected override string SoundOf(int key) => "Click";
        protected override void Place(SceneObject petal, int note, Vector2 key, float way) => petal.Position = key * way;
        protected override void Look() { }
    }

    [SetUp]
    public void Play()
    {
        static string Buttons(string name, int count, int y = 300, int columns = 7) => string.Concat(Enumerable.Range(0, count).Select(i =>
            $"<g id='{name}{i}' x='{200 + i % columns * 150}' y='{y + i / columns * 150}' hit='-50 -50 100 100'/>"));
        static string Groups(string name, int count) => string.Concat(Enumerable.Range(0, count).Select(i => $"<g id='{name}{i}'/>"));
        static string Clips(string name, int count) => $"<rep n='{count}' v='i'><g id='{name}{{i}}' dur='.4'><gem tint='#f00'/></g></rep>";
        const string Reset = "<g id='resetBtn' x='1100' y='600' hit='-50 -50 100 100'/>";
        Open([("01", Buttons("Goto", 18) + "<g id='next' x='1100' y='600' hit='-50 -50 100 100'/>"),
            ("01_0", $"<g x='420' y='260' s='1.2' cell='100'>{Buttons("blocks", 2)}</g>{Reset}"),
            ("01_1", "<g x='480' y='260' cell='120'/>" + Groups("figures", 2) + Buttons("arrows", 4, 600)),
            ("01_2", Buttons("dice", 4) + Buttons("beads", 3, 500)),
            ("01_3", Buttons("tables", 2) + Groups("pieces", 3)), ("01_4", Buttons("dots", 4) + Groups("lines", 4) + Reset),
            ("01_5", "<g id='yard' hit='100 200 700 400'/>" + Buttons("cars", 2)), ("01_6", $"<g x='420' y='260' cell='120'>{Buttons("cubes", 6)}</g>{Reset}"),
            ("01_7", $"<g x='420' y='260' cell='120'>{Buttons("tiles", 5)}</g>"),
            ("01_8", $"<g x='480' y='260' cell='120'>{Buttons("hoppers", 4)}{Buttons("lands", 4)}<g id='halo'/></g>{Reset}"),
            ("01_9", $"<g x='480' y='260' cell='120'>{Buttons("sledges", 1)}{Buttons("arrows", 4)}</g>"),
            ("01_10", Buttons("fields", 4, columns: 2) + Clips("ends", 4) + "<rep n='4' v='i'><chalkline id='roads{i}'/></rep>"),
            ("01_11", "<g x='480' y='160' cell='120'/><g id='ground' hit='300 100 360 120'/>" + Buttons("stones", 2, 500)),
            ("01_12", Buttons("vessels", 6) + Groups("onWinShow", 3) + Groups("goLostNums", 3) + Groups("pours", 3) + "<g id='aniReset' dur='1'><gem tint='#f00'/></g>"
                + "<rep n='6' v='i'><rep n='2' v='u'><g id='layers{i}_{u}'/></rep></rep><rep n='3' v='i'><g id='amounts{i}_0'/></rep>"),
            ("01_13", "<g id='box' x='640' y='360' turned='0 20' hit='-300 -300 600 600'><g solid='200 200 200'/><g id='toggle' solid='40 40 40' place='0 0 120' hit='-50 -50 100 100'/></g>"),
            ("01_14", "<g x='480' y='260' cell='120'>" + Groups("pebbles", 2) + "<g id='tray' hit='-300 -60 600 120'/></g>"),
            ("01_15", "<g id='crank' x='640' y='360' hit='-99 -99 198 198'/>"),
            ("01_16", Buttons("clickBtns", 1) + Groups("petals", 1) + Clips("strokes", 1) + Clips("hits", 1) + Clips("misses", 1)),
            ("01_17", Buttons("tiles", 6) + Clips("faces", 6) + Groups("found", 2)), ("items", "")],
            () =>
            [
                .. Enumerable.Range(0, 18).Select(view => new RoomStep { roomId = $"01_{view}", actions = [new() { type = PassGame }] }),
                new() { roomId = "01", actions = [new() { type = Click, clickTarget = "next" }] },
            ]);
    }

    [TestCase(0, "blocks0", "blocks0", "goes 100 0", TestName = "A tapped block goes the only way it can")]
    [TestCase(0, "blocks0 blocks1", "blocks1", "trembles", TestName = "A tapped block trembles if it could go two ways")]
    [TestCase(1, "arrows1 arrows3", "figures0", "looks back", TestName = "An animal turns round to walk back")]
    [TestCase(2, "dice0 dice2 dice1", "dice1", "goes 150 0", TestName = "A die that can't be swapped with the chosen one is chosen instead")]
    [TestCase(3, "tables0", "pieces0", "looks back", TestName = "An animal turns round on a turntable")]
    [TestCase(4, "dots0>dots1>dots2", "lines1", "appears", TestName = "A pen follows the finger from point to point")]
    [TestCase(4, "dots0 dots3", "dots3", "trembles", TestName = "A point trembles if no line leads there")]
    [TestCase(5, "cars0>yard cars0>cars1", "cars0", "looks back", TestName = "An animal turns round on rails")]
    [TestCase(6, "cubes0", "cubes0", "trembles", TestName = "A tapped piece of a row trembles, because it must be pulled")]
    [TestCase(7, "tiles1+tiles1", "tiles1", "goes 120 0", TestName = "A double click on a tile doesn't move it back")]
    [TestCase(7, "tiles2", "tiles2", "trembles", TestName = "A tapped tile trembles if the gap isn't in its row or column")]
    [TestCase(8, "hoppers0 lands1 lands1", "hoppers0", "goes 240 0", TestName = "A piece that has jumped stays chosen")]
    [TestCase(8, "hoppers0 lands1+hoppers2", "lands3", "appears", TestName = "A piece that is tapped during a jump is chosen after it")]
    [TestCase(8, "hoppers3", "hoppers3", "trembles", TestName = "A tapped piece trembles if it can't jump")]
    [TestCase(9, "sledges0 arrows1 arrows1", "sledges0", "goes 120 0", TestName = "A block that an arrow has moved stays chosen")]
    [TestCase(10, "fields0>fields1 fields0", "roads0", "vanishes", TestName = "A press on its end gives up a road")]
    [TestCase(10, "fields0>fields2", "ends2", "trembles", TestName = "A road that is in the way trembles with its ends")]
    [TestCase(11, "stones0 ground", "stones0", "goes 160 -340", TestName = "A tapped stone goes where the player taps the ground")]
    [TestCase(11, "stones0 ground stones1 ground", "stones1", "trembles", TestName = "A stone trembles if it doesn't fit there")]
    [TestCase(12, "vessels1>vessels4", "layers0_0", "appears", TestName = "A jar that is carried to a cup fills it")]
    [TestCase(12, "vessels1 vessels0", "vessels4", "swells", TestName = "The cups hop if the player forgets them")]
    [TestCase(13, "toggle+toggle+toggle", "toggle", "turns 90", TestName = "Each of three quick taps turns a switch")]
    [TestCase(14, "tray", "pebbles1", "goes -120 0", TestName = "A press on the board moves the nearest block")]
    [TestCase(15, "crank crank", "crank", "turns 90", TestName = "A tap turns a crank by a notch")]
    public void Answers(int game, string gestures, string thing, string seen)
    {
        Tap($"Goto{game}");
        Assert.That(Seen(thing, gestures), Does.Contain(seen));
    }

    [Test]
    public void A_wrong_tile_turns_the_whole_try_back()
    {
        Tap("Goto17");
        float[] Faces() => [Find<Anim>("faces0").Time, Find<Anim>("faces3").Time];
        Tap("tiles0");
        Assert.That(Faces(), Is.EqualTo(new[] { 1, 0 }));
        Press("tiles3");
        Wait(.5);
        Assert.That(Faces(), Is.EqualTo(new[] { 1, 1 }), "there is time to see it");
        Settle();
        Assert.That(Faces(), Is.EqualTo(new[] { 0, 0 }));
    }

    [TestCase(1.5, false)]
    [TestCase(2, true)]
    public void A_drum_counts_only_when_something_arrives(double beat, bool counts)
    {
        const double CountIn = .8;
        Tap("Goto16");
        Top.Game!.ResetAll(true);
        Wait(CountIn + beat);
        Press("clickBtns0");
        Assert.That(Top.Game.IsSolved, Is.EqualTo(counts));
    }

    [Test]
    public void While_one_piece_rolls_the_next_is_chosen_and_sent()
    {
        Tap("Goto5");
        Press("cars0");
        Press(Top.Panel.ToScreen(new(400, 500)));
        Press("cars1");
        Press(Top.Panel.ToScreen(new(200, 300)));
        Assert.That(Find<BaseButton>("cars0").Position.X, Is.LessThan(400), "it is still on its way");
        Settle();
        Assert.That((Find<BaseButton>("cars0").Position, Find<BaseButton>("cars1").Position), Is.EqualTo((new Vector2(400, 500), new Vector2(200, 300))));
    }

    [Test]
    public void A_player_who_has_pressed_much_too_often_can_still_leave()
    {
        Tap("Goto3");
        for (int i = 0; i < 12; i++) Press("tables0");
        Press(Views.Back.Middle);
        Wait(1.5);
        Assert.That(Top.id, Is.EqualTo("01"));
    }

    [Test]
    public void Each_game_is_won_in_every_manner() => Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);

    [Test]
    public void A_figure_in_a_trap_sends_all_figures_back()
    {
        Tap("Goto1");
        Press("arrows1");
        Settle();
        Assert.That(PlaceOf("figures0"), Is.EqualTo(new Vector2(420, 200)));
        Tap("arrows2");
        Assert.That(PlaceOf("figures0"), Is.EqualTo(new Vector2(420, 200)), "a fence is there");
        Tap("arrows1");
        Assert.That(PlaceOf("figures0"), Is.EqualTo(new Vector2(300, 200)));
    }

    [Test]
    public void A_figure_walks_on_while_its_arrow_is_held()
    {
        Tap("Goto1");
        Tap("arrows2");
        Finger.Press(Find<BaseButton>("arrows1").Middle);
        Wait(1);
        Finger.Release(Finger.Position);
        Settle();
        Assert.That((PlaceOf("figures0").X, PlaceOf("figures1").X), Is.EqualTo((540, 660)), "up to the piece that it pushes against the edge");
    }

    [Test]
    public void An_empty_place_is_never_chosen_but_a_piece_can_go_there()
    {
        Tap("Goto2");
        var empty = PlaceOf("dice3");
        Press("dice3");
        Press("dice0");
        Settle();
        Assert.That(PlaceOf("dice3"), Is.EqualTo(empty));
        Tap("dice3");
        Assert.That(PlaceOf("dice0"), Is.EqualTo(empty));
    }

    [Test]
    public void A_block_that_is_pulled_at_an_angle_goes_straight_on()
    {
        Tap("Goto0");
        var (block, start) = (Find<BaseButton>("blocks1"), PlaceOf("blocks1"));
        Make(new(block, [block.ToScreen(new(100, 0)), block.ToScreen(new(200, -70))]));
        Settle();
        Assert.That(PlaceOf("blocks1") - start, Is.EqualTo(new Vector2(200, 0)));
    }

    [Test]
    public void A_row_moves_on_by_one_however_far_it_is_pulled()
    {
        Tap("Goto6");
        var (cube, next) = (Find<BaseButton>("cubes1"), PlaceOf("cubes2"));
        Make(new(cube, [cube.Middle + new Vector2(150, 0), cube.Middle + new Vector2(300, 0)]));
        Settle();
        Assert.That(PlaceOf("cubes1"), Is.EqualTo(next));
    }

    [Test]
    public void A_piece_jumps_once_however_far_it_is_pulled()
    {
        Tap("Goto8");
        var (piece, start) = (Find<BaseButton>("hoppers0"), PlaceOf("hoppers0"));
        Make(new(piece, [piece.ToScreen(new(240, 0)), piece.ToScreen(new(480, 0))]));
        Assert.That(PlaceOf("hoppers0") - start, Is.EqualTo(new Vector2(240, 0)));
    }

    [Test]
    public void A_tile_pushes_the_row_between_it_and_the_gap()
    {
        Tap("Goto7");
        var (first, second) = (Find<BaseButton>("tiles0"), Find<BaseButton>("tiles1"));
        Vector2 left = first.Position, middle = second.Position, step = middle - left;

        Finger.Press(first.Middle);
        Wait(Clock.Frame);
        Finger.Move(first.Middle + new Vector2(40, 0));
        Settle();
        Assert.That(second.Position - first.Position, Is.EqualTo(step), "they go together");
        Assert.That(first.Position.X, Is.GreaterThan(left.X));
        Finger.Move(Top.Panel.ToScreen(left));
        Settle();
        Finger.Release(Finger.Position);
        Settle();
        Assert.That((first.Position, second.Position), Is.EqualTo((left, middle)), "and back again");

        Tap("tiles0");
        Assert.That((first.Position, second.Position), Is.EqualTo((middle, middle + step)));
    }

    [Test]
    public void Quick_taps_on_tiles_all_count_while_the_first_still_moves()
    {
        Tap("Goto7");
        BaseButton[] tiles = [.. Enumerable.Range(0, 5).Select(i => Find<BaseButton>($"tiles{i}"))];
        Vector2 left = tiles[0].Middle, step = tiles[1].Middle - left, below = tiles[2].Middle - left;
        Vector2[] cells = [left, left + step, left + 2 * step, left + below, left + below + step, left + below + 2 * step];

        foreach (int cell in (int[])[5, 3, 0, 1]) Press(cells[cell]);
        Settle();

        Assert.That(tiles.Select(tile => Array.FindIndex(cells, cell => Vector2.Distance(cell, tile.Middle) < 1)), Is.EqualTo(new[] { 3, 0, 4, 5, 2 }));
    }

    [Test]
    public void A_turntable_turns_back_by_the_right_button_the_wheel_and_a_pull_against_the_clock()
    {
        Tap("Goto3");
        var knob = Find<BaseButton>("tables0");
        Vector2[] Lie() => [.. Enumerable.Range(0, 3).Select(piece => PlaceOf($"pieces{piece}"))];
        var start = Lie();

        void PullBack() => Make(new(knob, [knob.Middle + new Vector2(0, -30)]) { At = knob.Middle + new Vector2(30, 0) });
        foreach (var back in (Action[])[Finger.TurnBack, () => Finger.Turn(-1), PullBack])
        {
            Tap("tables0");
            Assert.That(Lie(), Is.Not.EqualTo(start));
            back();
            Settle();
            Assert.That(Lie(), Is.EqualTo(start));
        }
    }

    [Test]
    public void A_piece_on_two_turntables_turns_the_one_along_which_it_is_pulled()
    {
        Tap("Goto3");
        var (other, shared) = (PlaceOf("pieces2"), PlaceOf("pieces1"));

        Make(new(Find<BaseButton>("tables1"), [Top.Panel.ToScreen(new(365, 300))]) { At = Top.Panel.ToScreen(new(395, 345)) });

        Assert.That(PlaceOf("pieces1"), Is.Not.EqualTo(shared));
        Assert.That(PlaceOf("pieces2"), Is.EqualTo(other), "it lies on the second table only");
    }

    [Test]
    public void What_a_game_has_planned_waits_while_the_player_is_elsewhere()
    {
        Tap("Goto4");
        bool isOver = false;
        Clock.After((PuzzleGame)Top.Game!, 5, () => isOver = true);
        Back();
        Wait(9);
        Press("Goto4");
        Wait(4.9);
        Assert.That(isOver, Is.False);
        Wait(1);
        Assert.That(isOver);
    }

    [Test]
    public void A_dead_end_shakes_the_reset_button()
    {
        Tap("Goto4");
        var reset = Find<SceneObject>("resetBtn");
        foreach (string dot in (string[])["dots0", "dots1"]) Tap(dot);
        Press("dots2");
        Assert.That(reset.Rotation, Is.Zero);
        Settle();
        Press("dots3");
        Wait(.1);
        Assert.That(reset.Rotation, Is.Not.Zero);
        Settle();
        Tap("resetBtn");
        Assert.That(Find<SceneObject>("lines0").Visible, Is.False);
    }

    [Test]
    public void Once_nobody_can_jump_each_tap_on_a_piece_shakes_the_reset_button()
    {
        Tap("Goto8");
        var reset = Find<SceneObject>("resetBtn");
        Press("hoppers3");
        Wait(.1);
        Assert.That(reset.Rotation, Is.Zero, "others can still jump");
        foreach (string press in (string[])["hoppers0", "lands1", "hoppers2", "lands3"]) Tap(press);
        Press("hoppers3");
        Wait(.1);
        Assert.That(reset.Rotation, Is.Not.Zero);
    }

    [Test]
    public void A_restart_leads_to_the_start_even_while_a_block_still_follows_a_quick_finger()
    {
        Tap("Goto0");
        var start = PlaceOf("blocks1");
        PullQuickly(Find<BaseButton>("blocks1"), new(360, 0));
        Press("resetBtn");
        Settle();
        Assert.That(PlaceOf("blocks1"), Is.EqualTo(start));
    }

    [Test]
    public void A_restart_during_the_winning_move_comes_too_late()
    {
        Tap("Goto0");
        var block = Find<BaseButton>("blocks0");
        Make(block.Pull(Side.Right, 100));
        var before = block.Position;
        PullQuickly(block, new(0, 84));
        Press("resetBtn");
        Settle();
        Assert.That(block.Position - before, Is.EqualTo(new Vector2(0, 100)));
    }

    [Test]
    public void A_player_who_leaves_during_the_winning_move_waits_for_nothing_that_happens_there()
    {
        Tap("Goto0");
        ISolvable game = Top.Game!;
        game.Row = [.. game.Row, new Effects.After(5, holdsInput: true)];
        var block = Find<BaseButton>("blocks0");
        Make(block.Pull(Side.Right, 100));
        PullQuickly(block, new(0, 84));
        Game.Back();
        Wait(2);
        Assert.That((game.IsSolved, Top.id, Game.allCanClick), Is.EqualTo((true, "01", true)));
    }

    [Test]
    public void A_trembling_piece_stays_in_its_place()
    {
        Tap("Goto2");
        var die = Find<BaseButton>("dice0");
        Vector2 place = die.Position, seen = die.OnScreen;
        die.Shake();
        Wait(.03);
        Assert.That((die.Position, die.OnScreen == seen), Is.EqualTo((place, false)));
        die.StopTweens();
        Settle();
        Assert.That(die.OnScreen, Is.EqualTo(seen));
    }

    [TestCase(null, "2 1")] // if the game doesn't say otherwise, the third is chosen
    [TestCase(Misfit.IsChosen, "2 1")]
    [TestCase(Misfit.ChangesNothing, "0 1")]
    [TestCase(Misfit.EndsChoice, "none")]
    public void The_first_bead_may_not_change_places_with_the_third(Misfit? misfit, string changed)
    {
        Tap("Goto2");
        ClickButton[] beads = [.. Enumerable.Range(0, 3).Select(bead => Find<ClickButton>($"beads{bead}"))];
        string pair = "none";
        var hand = new Exchange(beads, bead => beads[bead].Home, () => true, (one, other) => pair = $"{one} {other}",
            fits: (one, other) => Math.Abs(one - other) == 1);
        if (misfit is { } said) hand.Choice.Misfit = said;
        foreach (int bead in (int[])[0, 2, 1]) Tap($"beads{bead}");
        Assert.That(pair, Is.EqualTo(changed));
    }

    [TestCase(false, "none")]
    [TestCase(true, "0 1")]
    public void A_second_tap_on_a_bead_puts_it_back_unless_the_choice_is_kept(bool isKept, string changed)
    {
        Tap("Goto2");
        ClickButton[] beads = [.. Enumerable.Range(0, 2).Select(bead => Find<ClickButton>($"beads{bead}"))];
        string pair = "none";
        _ = new Exchange(beads, bead => beads[bead].Home, () => true, (one, other) => pair = $"{one} {other}") { Choice = { IgnoresSecondTap = isKept } };
        foreach (int bead in (int[])[0, 0, 1]) Tap($"beads{bead}");
        Assert.That(pair, Is.EqualTo(changed));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_player_who_leaves_puts_the_chosen_bead_back(bool isVessel)
    {
        Tap("Goto2");
        ClickButton[] beads = [.. Enumerable.Range(0, 2).Select(bead => Find<ClickButton>($"beads{bead}"))];
        int chosen = -1;
        if (isVessel) beads.CarryOver(() => true, _ => false, bead => chosen = chosen < 0 ? bead : -1, (_, _) => { }, () => chosen);
        else _ = new Exchange(beads, bead => beads[bead].Home, () => true, (_, _) => { }) { Choice = { Changed = bead => chosen = bead } };
        Tap("beads1");
        Assert.That(chosen, Is.EqualTo(1));
        Back();
        Assert.That(chosen, Is.EqualTo(-1));
    }

    [Test]
    public void A_game_that_shows_the_choice_itself_is_told_when_leaving_ends_it()
    {
        Tap("Goto2");
        int shown = -1;
        var choice = new Choice(Top.Panel, piece => shown = piece);
        choice.Set(1);
        Assert.That(shown, Is.EqualTo(1));
        Back();
        Assert.That((choice.Piece, shown), Is.EqualTo((-1, -1)));
    }

    [TestCase(0, "1 2")]
    [TestCase(2, "none")] // it returns, instead of going to the nearest place
    public void A_pulled_bead_goes_where_it_is_dropped_even_if_another_one_is_chosen(int beside, string changed)
    {
        Tap("Goto2");
        ClickButton[] beads = [.. Enumerable.Range(0, 3).Select(bead => Find<ClickButton>($"beads{bead}"))];
        string pair = "none";
        _ = new Exchange(beads, bead => beads[bead].Home, () => true, (one, other) => pair = $"{one} {other}");
        Tap("beads0");
        Make(new(beads[1], [beads[2].Middle + new Vector2(0, beside * Vector2.Distance(beads[1].Middle, beads[2].Middle))]));
        Assert.That(pair, Is.EqualTo(changed));
    }

    Vector2 PlaceOf(string name) => Find<SceneObject>(name).Position;
}
