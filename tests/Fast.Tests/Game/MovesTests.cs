using System.Collections.Immutable;
using System.Numerics;
using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A small level in which things move while the player goes on: a bird leaves a feather,
/// a drawer opens and shuts at any time, wires can be pulled.</summary>
public class MovesTests : GameTests
{
    const int Feather = 0;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Feather));

        public Loop Wind = null!;

        NextButton next;

        protected override void Init()
        {
            Wind = Loop("Click");
            Step(0, Show(next), UseUp(Feather));
        }
    }

    sealed class Test_01_0 : RoomPart          // the bird flies round and drops a feather, whatever the player does meanwhile
    {
        public Loop Song = null!;

        ClickButton OpenBtn0, GetMc0, help; SceneObject feather, card; Anim bird, shake;

        protected override void Init()
        {
            Song = Loop("Click", volume: .2);
            Step(0, Hide(OpenBtn0), Volume(Song, 1, seconds: 2), Meanwhile(Play(bird, Play(shake, Show(GetMc0, feather), Volume(Song, 0)))));
            On(OpenBtn0, Do(0));
            Pick(1, GetMc0, feather, Feather);
            On(help, Toggle(card));
        }
    }

    sealed class Test_01_1 : RoomPart          // the drawer holds a switch with three lamps
    {
        ClickButton handle, OpenBtn0; Anim drawer; SceneObject[] lamps;

        protected override void Init()
        {
            LoopRests("Click");
            Step(0, Toggle(drawer));
            On(handle, Do(0));
            Step(1, Only(lamps, 2));
            On(OpenBtn0, If(() => Did(1), Sound("Click")).Else(Do(1), Finish(0)));
        }
    }

    sealed class Test_01_2 : RoomPart
    {
        WireGame game;

        protected override void Init() => Host(0, game = new(this), Finish(0), Do<Test_01>(0));
    }

    sealed class WireGame(RoomPart part) : PuzzleGame<Joined, (int, int)>(part, new Pairs())
    {
        BaseButton[] sockets; Line[] wires; Line pulled;

        protected override void Init()
        {
            sockets.Pull(pulled, (from, to) => Act((Math.Min(from, to), Math.Max(from, to))), may: _ => IsOpen);
            Ready(0);
        }

        protected override Gesture GestureOf((int, int) wire) => sockets.Through(wire.Item2, wire.Item1);

        protected override void Draw(Joined state)
        {
            foreach (var (i, wire) in wires.Index()) wire.Join(i < state.Wires.Count ? [sockets[state.Wires[i].Item1], sockets[state.Wires[i].Item2]] : []);
        }
    }

    sealed record Joined(ImmutableList<(int, int)> Wires)
    {
        public bool Equals(Joined? other) => other != null && Wires.SequenceEqual(other.Wires);
        public override int GetHashCode() => Wires.Count;
    }

    sealed class Pairs : Rules<Joined, (int, int)>
    {
        public override Joined Start => new([]);
        public override IEnumerable<(int, int)> Moves(Joined s) => from a in Enumerable.Range(0, 4) from b in Enumerable.Range(a + 1, 3 - a) where !s.Wires.Exists(wire => wire.Item1 == a || wire.Item2 == b || wire.Item1 == b || wire.Item2 == a) select (a, b);
        public override Joined Apply(Joined s, (int, int) wire) => new(s.Wires.Add(wire));
        public override bool Solved(Joined s) => s.Wires.Count == 2;
    }

    static List<RoomStep> Walk() =>
    [
        new() { roomId = "01_0", actions = [new() { type = Click, clickTarget = "GetMc0" }] },
        new() { roomId = "01_1", actions = [new() { type = Click, clickTarget = "OpenBtn0" }] },
        new() { roomId = "01_2", actions = [new() { type = PassGame }] },
        new() { roomId = "01", actions = [new() { type = Click, clickTarget = "next" }] },
    ];

    [SetUp]
    public void Play()
    {
        static string Button(string id, int x, int y = 300, string more = "") => $"<g id='{id}' x='{x}' y='{y}' hit='-60 -60 120 120'>{more}</g>";
        Open([("01", "<snowing/>" + Button("Goto0", 100) + Button("Goto1", 300) + Button("Goto2", 500) + Button("next", 900)),
            ("01_0", $"<g id='bird' dur='3'><gem move='0 0; 300 -80; 600 0'/></g><g id='shake' dur='.5'><gem tint='#f00'/></g><g id='feather'/><g id='card' display='none'/>{Button("OpenBtn0", 100)}{Button("GetMc0", 500)}{Button("help", 900)}"),
            ("01_1", $"<g id='drawer' dur='1'><box w='200' h='80' move='0 90'/></g>{Button("handle", 100)}<g after='01_1.drawer' through='torch 70 20'>{Button("OpenBtn0", 500)}</g><g id='torch' x='900' y='500' hit='-60 80 120 120' pull='0 0 1280 720'/><g id='lamps0'/><g id='lamps1'/><g id='lamps2'/>"),
            ("01_2", $"<cord id='wires0'/><cord id='wires1'/><cord id='pulled' d='M300 600h200'/>{Button("sockets0", 100, 100)}{Button("sockets1", 500, 100)}{Button("sockets2", 100, 500)}{Button("sockets3", 500, 500)}"),
            ("items", "<g id='item0' name='moon-key'/>")], Walk);
    }

    [Test]
    public void It_can_be_won_in_any_manner() => Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);

    [Test]
    public void A_wire_is_in_the_hand_only_while_the_player_pulls_it()
    {
        static byte[] Look() => Top.Panel.Refresh(.5f).Picture.All.ToArray();
        Tap("Goto2");
        byte[] before = Look();
        var socket = Find<BaseButton>("sockets0").Middle;
        Finger.Press(socket);
        Wait(.1);
        Finger.Move(socket + new Vector2(200, 0));
        Wait(.1);
        Assert.That(Look(), Is.Not.EqualTo(before));
        Finger.Release(Finger.Position);
        Settle();
        Assert.That(Look(), Is.EqualTo(before));
    }

    [Test]
    public void A_movement_is_complete_when_the_player_leaves_before_its_end()
    {
        Tap("Goto0");
        Press("OpenBtn0");
        Press("help");
        Assert.That((Find<SceneObject>("card").Visible, Find<SceneObject>("feather").Visible),
            Is.EqualTo((true, false)), "the bird still flies, and the player may act");
        Game.Back();
        Wait(.1);
        var view = Views.GetRoomPartById("01_0")!.Panel;
        Assert.That((view.Find("feather")!.Visible, ((Anim)view.Find("bird")!).Time), Is.EqualTo((true, 1f)));
        Enter();
        Assert.That(((Test_01_0)Views.GetRoomPartById("01_0")!).Song.Volume, Is.Zero, "it sings no more");
    }

    [TestCase(false, "01")]
    [TestCase(true, "01_1")]
    public void A_player_who_goes_back_during_a_movement_leaves_only_that_view_when_it_ends(bool isLedOn, string there)
    {
        Tap("Goto0");
        using (Game.Hold(Top))
        {
            Game.Back();
            if (isLedOn) Views.GoTo(Views.GetRoomPartById("01_1")!);
        }
        Settle();
        Assert.That(Top.id, Is.EqualTo(there));
    }

    [Test]
    public void The_sound_of_a_close_up_ends_when_the_player_leaves()
    {
        Tap("Goto0");
        var song = ((Test_01_0)Top).Song;
        bool isHeardThere = song.IsHeard;
        Game.Back();
        Assert.That((isHeardThere, song.IsHeard), Is.EqualTo((true, false)));
    }

    [Test]
    public void Sounds_of_the_room_rest_only_while_a_view_silences_them()
    {
        var wind = ((Test_01)Top).Wind;
        Tap("Goto1");
        bool isHeardThere = wind.IsHeard;
        Game.Back();
        Assert.That((isHeardThere, wind.IsHeard), Is.EqualTo((false, true)));
    }

    [Test]
    public void Later_sounds_start_over_with_the_next_press_and_end_when_the_player_goes_back()
    {
        Tap("Goto0");
        int heard = 0;
        var knocks = new Effects.Sound("Click", [.3, .6]);
        foreach (int knock in (int[])[1, 2])
        {
            Top.Runner.PlayLater(knocks, () => heard++);
            Wait(.4);
            Assert.That(heard, Is.EqualTo(knock));
        }
        Game.Back();
        Wait(1);
        Assert.That(heard, Is.EqualTo(2));
    }

    [Test]
    public void A_drawer_turns_back_halfway_and_stays_as_it_is_when_the_player_leaves()
    {
        Tap("Goto1");
        Press("handle");
        Wait(.5);
        Tap("handle");
        Assert.That(Find<Anim>("drawer").Time, Is.Zero);
        Enter();
        Tap("Goto1");
        Assert.That(Find<Anim>("drawer").Time, Is.Zero);
        Tap("handle");
        Enter();
        Tap("Goto1");
        Assert.That((Find<Anim>("drawer").Time, Find<BaseButton>("OpenBtn0").IsShown), Is.EqualTo((1f, true)));
        Tap("handle");
        Assert.That((Find<Anim>("drawer").Time, Find<BaseButton>("OpenBtn0").IsShown), Is.EqualTo((0f, false)));
        Enter();
        Tap("Goto1");
        Assert.That(Find<Anim>("drawer").Time, Is.Zero);
    }

    [Test]
    public void A_quick_finger_misses_no_place()
    {
        Tap("Goto2");
        var sockets = Enumerable.Range(0, 4).Select(i => Find<BaseButton>($"sockets{i}")).ToArray();
        var road = Find<Line>("wires0");
        road.Join(sockets[0]);
        sockets.PullThrough(start => start == 0, (from, to) =>
        {
            road.Join(sockets[from], sockets[to]);
            return to != 3;
        });
        Make(sockets.Through(0, 1));
        Assert.That(road.Points, Is.EqualTo(new Vector2[] { new(100, 100), new(500, 100) }));
        Make(sockets.Through(0, 1, 3, 2));
        Assert.That(road.Points[0], Is.EqualTo(new Vector2(500, 100)), "the way to the last place was refused");
    }

    [Test]
    public void A_piece_still_arrives_where_a_quick_finger_pulled_it()
    {
        Tap("Goto2");
        var cart = Find<BaseButton>("sockets0");
        cart.Swipe(100, () => !Clock.instance.IsMoving(cart), side =>
        {
            cart.MoveTo(cart.Position + new Vector2(100, 0), .2);
            return true;
        });
        Make(new(cart, [Top.Panel.ToScreen(new(250, 100)), Top.Panel.ToScreen(new(400, 100))]));
        Assert.That(cart.Position.X, Is.EqualTo(400).Within(1));
    }
}
