using System.Numerics;

namespace Latchlight.Tests;

/// <summary>Games with their own rules. A level can still be won if its rules become too lax, so these tests check what each of them forbids.</summary>
public class OwnRulesTests : GameTests
{
    sealed class Test_01 : RoomPart { protected override void Init() { } }

    abstract class View<T> : RoomPart where T : GameBase
    {
        T game;

        protected override void Init() => Host(game = (T)Activator.CreateInstance(typeof(T), this)!);
    }

    sealed class Test_01_0 : View<Slide>;
    sealed class Test_01_1 : View<Maze>;
    sealed class Test_01_2 : View<Walk>;
    sealed class Test_01_3 : View<Discs>;

    /// <summary>A slide with four notches. It can't pass the third.</summary>
    sealed class Slide(RoomPart part) : NotchGame(part, new Gap())
    {
        ClickButton[] slides;

        protected override void Init() => Pull(slides, _ => new(100, 0), "wood.tap");
        protected override void DrawAt(IReadOnlyList<float> at) => slides[0].Position = new(200 + at[0] * 100, 300);

        sealed class Gap() : Settings([0], [4], goal: [3])
        {
            public override IEnumerable<(int Piece, int To)> Moves(Numbers now) => base.Moves(now).Where(move => move.To != 2);
        }
    }

    /// <summary>The ball has already been at four of the six ends.</summary>
    sealed class Maze(RoomPart part) : GrooveGame(part, 1, 2, 3, 4)
    {
        protected override void Init() => Roll([0, 60, 140], "wood.tap", "wood.tap");
        protected override void Mark(int end, bool isDone, bool isNew) { }
    }

    /// <summary>Two ways lead to the third place, one of them past the second.</summary>
    sealed class Walk(RoomPart part) : EachPlaceOnce(part, from: [0, 0, 1, 2], to: [1, 2, 2, 3])
    {
        SceneObject walker; ClickButton[] places;

        protected override void Init()
        {
            Faces = 1;
            Lead(walker, places, sights: places, glows: [], "wood.tap", .2);
        }
    }

    /// <summary>The first disc turns the second one along, which is right already.</summary>
    sealed class Discs(RoomPart part) : LinkedDiscs(part, start: [4, 0])
    {
        ClickButton[] discs;

        protected override void Init() => Turn(discs, [1, Alone], _ => "wood.tap");
    }

    static GameBase Puzzle => Top.Game!;

    void Play(string way)
    {
        static string Buttons(string name, int count) =>
            string.Concat(Enumerable.Range(0, count).Select(i => $"<g id='{name}{i}' x='{200 + i * 200}' y='300' hit='-70 -70 140 140'/>"));
        Open([("01", Buttons("Goto", 4)), ("01_0", Buttons("slides", 1)),
            ("01_1", "<g id='board' x='600' y='350'><g id='diskObj' hit='-200 -200 400 400'/><g id='ballObj' hit='-25 -25 50 50'/></g>"),
            ("01_2", Buttons("places", 4) + "<g id='walker'/>"), ("01_3", Buttons("discs", 2)), ("items", "")]);
        Tap(way);
    }

    [TestCase("Goto0", "slides0", "slides0", "goes 100 0", TestName = "A tap moves a slide by a notch")]
    [TestCase("Goto0", "slides0 slides0", "slides0", "goes -100 0", TestName = "A tap moves a slide back if it can't go on")]
    [TestCase("Goto2", "places2 places1", "walker", "looks back", TestName = "A walker turns round to go back")]
    [TestCase("Goto2", "places3", "places1", "swells", TestName = "A place that was missed swells if the player wants to the last one")]
    [TestCase("Goto3", "discs0+discs0+discs0", "discs1", "turns 67.5", TestName = "Each of three quick taps turns a disc and the one that it takes along")]
    public void Answers(string way, string gestures, string thing, string seen)
    {
        Play(way);
        Assert.That(Seen(thing, gestures), Does.Contain(seen));
    }

    [Test]
    public void A_slide_cannot_be_pulled_past_an_obstacle()
    {
        Play("Goto0");
        var slide = Find<BaseButton>("slides0");
        PullQuickly(slide, Top.Panel.ToScreen(new(500, 0)) - Top.Panel.ToScreen(default));
        Settle();
        Assert.That((slide.Position.X, Puzzle.IsSolved), Is.EqualTo((300, false)));
    }

    [Test]
    public void A_ball_leaves_the_bend_only_at_its_ends()
    {
        const int EachWayRound = 3; // notches from one end of the bend to the other
        Play("Goto1");
        var ball = Find<SceneObject>("ballObj");
        var disc = Find<BaseButton>("diskObj");
        Tap("ballObj");
        var bend = ball.Position;
        for (int turned = 1; turned <= EachWayRound; turned++)
        {
            Make(new(disc, [Hand(30), Hand(60)]) { At = Hand(0) });
            Tap("ballObj");
            Assert.That(ball.Position == bend, Is.EqualTo(turned < EachWayRound), $"after {turned} notches");
        }
        Assert.That(Puzzle.IsSolved, Is.False, "one end is left");

        Vector2 Hand(float degrees) => disc.Middle + new Vector2(100, 0).Turned(degrees);
    }

    [Test]
    public void One_press_turns_the_disc_half_round_and_one_brings_the_ball_back()
    {
        Play("Goto1");
        var ball = Find<SceneObject>("ballObj");
        var middle = ball.Position;
        foreach (string thing in (string[])["ballObj", "diskObj", "ballObj"]) Tap(thing);
        Assert.That(Vector2.Distance(middle, ball.Position), Is.EqualTo(140).Within(1), "at an end");
        PullQuickly(Find<BaseButton>("ballObj"), middle - ball.Position);
        Settle();
        Assert.That(Vector2.Distance(middle, ball.Position), Is.EqualTo(60).Within(1), "pushed into the bend");
        Tap("ballObj");
        Tap("ballObj");
        Assert.That(ball.Position, Is.EqualTo(middle));
    }

    [Test]
    public void A_walk_that_misses_a_place_does_not_win()
    {
        Play("Goto2");
        foreach (string place in (string[])["places2", "places3"]) Tap(place);
        Assert.That(Puzzle.IsSolved, Is.False);
        foreach (string place in (string[])["places1", "places2", "places3"]) Tap(place); // he is back at the first place
        Assert.That(Puzzle.IsSolved);
    }

    [Test]
    public void A_walker_follows_a_finger_that_is_faster_than_he()
    {
        Play("Goto2");
        Make(new(Find<BaseButton>("places0"), from i in (int[])[1, 2, 3] select Find<BaseButton>($"places{i}").Middle));
        Assert.That(Puzzle.IsSolved);
    }

    [Test]
    public void A_disc_that_turns_home_moves_another_one_away()
    {
        Play("Goto3");
        foreach (var (i, turn) in Puzzle.SolvingGestures.Index())
        {
            Assert.That(Puzzle.IsSolved, Is.False, $"after {i} turns");
            Make(turn);
        }
        Assert.That(Puzzle.IsSolved);
        Assert.That(Puzzle.SolvingGestures.Count(), Is.EqualTo(2));
    }
}
