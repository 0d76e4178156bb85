namespace Latchlight.Tests;

/// <summary>Rules that several levels share. A level can still be won if its rules become too lax, so these tests check what each of them forbids.</summary>
public class RulesTests
{
    static TState After<TState, TMove>(Rules<TState, TMove> rules, params TMove[] moves) where TState : notnull => moves.Aggregate(rules.Start, (state, move) =>
    {
        Assert.That(rules.Moves(state), Does.Contain(move), $"{rules.Text(state)}");
        return rules.Apply(state, move);
    });

    [Test]
    public void Pieces_jump_until_one_is_left()
    {
        var rules = new Jumps("AA.A\n####");
        Assert.That(rules.Solved(After(rules, (0, Side.Right))), Is.False, "two are left");
        Assert.That(rules.Solved(After(rules, (0, Side.Right), (2, Side.Left))));
        Assert.That(new Jumps("BB.A\n####") is var kinds ? kinds.Moves(kinds.Start) : [], Is.Empty, "nobody jumps over his own kind");
    }

    [Test]
    public void Shapes_lie_side_by_side_on_fields_of_their_kind()
    {
        var rules = new Packing(columns: 2, fields: [0, 0, 0, 0, 1, 1], cells: [[0, 1], [2, 3]]);
        var one = After(rules, (0, 0));
        Assert.That(rules.Solved(one), Is.False);
        Assert.That(Enumerable.Range(0, 6).Where(place => rules.Fits(one, 1, place)),
            Is.EqualTo(new[] { 2 }), "not on the other one, over the edge or on another kind");
        Assert.That(rules.Solved(After(rules, (0, 0), (1, 2))));
    }

    [Test]
    public void Cups_measure_just_as_much_as_is_wanted()
    {
        const int Goal = Pouring.Goal, Jar = 1, Small = Pouring.FirstCup, Large = Small + 1;
        var rules = new Pouring(need: [1, 0, 0], cups: [2, 3]);
        Assert.That(rules.Solved(After(rules, Jar, Large, Large, Small, Goal)), "three less two");
        Assert.That(After(rules, Jar, Small, Small, Goal), Is.EqualTo(rules.Start), "too much comes out again");
    }

    [Test]
    public void Pieces_go_only_to_their_own_stops()
    {
        var rules = new Settings(start: [0, 2], stops: [2, 3], goal: [1, 0]);
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (0, 1), (1, 0), (1, 1) }), "each to its own stops, and not to where it is");
        Assert.That(rules.Solved(After(rules, (0, 1))), Is.False);
        Assert.That(rules.Solved(After(rules, (0, 1), (1, 0))));
    }

    [Test]
    public void A_press_moves_the_parts_that_it_is_linked_to()
    {
        var rules = new Counters(start: [0, 2], goal: [1, 0], steps: 3, links: [[1, 1], [0, 1]]);
        Assert.That(rules.Solved(rules.Start), Is.False, "both are one short");
        Assert.That(rules.Solved(After(rules, 1)), Is.False, "one still is");
        Assert.That(rules.Solved(After(rules, 0)));
        Assert.That(rules.Apply(After(rules, 0), ~0), Is.EqualTo(rules.Start));
    }

    [Test]
    public void Only_neighbours_change_places()
    {
        var rules = new Neighbours(columns: 3, start: [5, 1, 3, 2, 4, 0]);
        Assert.That(rules.Moves(rules.Start).Where(move => move.One == 2 || move.Other == 2), Is.EquivalentTo(new[] { (2, 4), (2, 5) }), "not over the edge");
        Assert.That(rules.Solved(After(rules, [.. rules.SolutionFrom(rules.Start)])));
    }

    [Test]
    public void Blocks_slide_only_where_all_their_cells_have_room()
    {
        var rules = new SlidingBlocks("AA.\n.B.\n...", goal: ".AA");
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (0, Side.Right), (1, Side.Right), (1, Side.Down), (1, Side.Left) }));
        Assert.That(rules.Solved(After(rules, (1, Side.Down), (0, Side.Down))), Is.False);
        Assert.That(rules.Solved(After(rules, (0, Side.Right))));
        Assert.That(After(new SlidingBlocks("A..B", isFar: true), (0, Side.Right)), Is.EqualTo(new Numbers(2, 3)));
        Assert.That(new SlidingBlocks("AA.\n...", isAlong: true) is var along ? along.Moves(along.Start) : [], Is.EqualTo(new[] { (0, Side.Right) }));
    }

    [Test]
    public void A_pen_draws_no_line_twice()
    {
        var house = new Strokes([[0, 1, 2, 0], [2, 3]]);
        var atRoof = After(house, 3, 2, 1);
        Assert.That((house.Moves(atRoof), house.Solved(atRoof)), Is.EqualTo((new[] { 0 }, false)));
        Assert.That(house.Solved(After(house, 3, 2, 1, 0, 2)));

        var walk = new Strokes([[0, 1, 2, 0], [2, 3]], start: 0, end: 3, oncePerPoint: true, oneWay: 1);
        Assert.That(walk.Moves(After(walk, 1, 2)), Is.EqualTo(new[] { 3 }), "no point twice");
        Assert.That((walk.Solved(After(walk, 2, 3)), walk.Solved(After(walk, 1, 2, 3))), Is.EqualTo((false, true)));
        Assert.That(new Strokes([[0, 1]], start: 1, oneWay: 1) is var back ? back.Moves(back.Start) : [], Is.Empty, "against the arrow");
    }

    [Test]
    public void Pieces_never_pass_one_another_on_their_lines()
    {
        var rules = new Sites([[0, 1, 2], [1, 3]], start: [0, 1], goal: [2, 3]);
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (1, 2), (1, 3) }));
        Assert.That(rules.Solved(After(rules, (1, 3))), Is.False);
        Assert.That(rules.Solved(After(rules, (1, 3), (0, 2))));
    }

    [Test]
    public void A_tile_pushes_its_row_towards_the_gap()
    {
        var rules = new TileField(columns: 3, rows: 2, start: [0, 1, 3, 4, 5], goal: [1, 2, 3, 4, 5]);
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (0, 1), (1, 2), (4, 2) }));
        Assert.That(rules.Solved(After(rules, (1, 2))), Is.False);
        Assert.That(rules.Solved(After(rules, (0, 1))));
    }

    [Test]
    public void A_swap_moves_two_pieces_and_no_others()
    {
        var rules = new Slots([1, 2, 0, 3], goal: [0, 1, 2, 3]);
        Assert.That(After(rules, (0, 1)), Is.EqualTo(new Numbers(2, 1, 0, 3)));
        Assert.That(rules.Solved(After(rules, (0, 1))), Is.False);
        Assert.That(rules.Solved(After(rules, (0, 1), (0, 2))));
    }

    sealed class InOneRow() : Slots([2, 1, 0], goal: [0, 1, 2])
    {
        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            base.Moves(state).Where(move => Math.Abs(state[move.One] - state[move.Other]) == 1);
    }

    [Test]
    public void A_solution_contains_no_forbidden_swap()
    {
        var rules = new InOneRow();
        Assert.That(rules.Solved(After(rules, [.. rules.SolutionFrom(rules.Start)!])));
    }

    [Test]
    public void A_turntable_takes_along_what_lies_on_it()
    {
        var rules = new Turntables([0, 1, 2, 3], goal: [1, 3, 0, 2], tables: [[0, 1, 2], [2, 3]]);
        Assert.That(rules.Solved(After(rules, 0)), Is.False);
        Assert.That(rules.Solved(After(rules, 0, 1)));
        Assert.That(rules.Apply(After(rules, 0), ~0), Is.EqualTo(rules.Start));
    }

    [Test]
    public void A_row_comes_back_on_the_other_side()
    {
        var rules = new Rows(columns: 3, rows: 3, [0, 1, 2, 3, 4, 5, 6, 7, 8], goal: []);
        int[] Ways(int place) => [.. Enum.GetValues<Side>().Select(side => After(rules, rules.MoveOf(place, side))[place])];
        Assert.That((Ways(4), Ways(0)), Is.EqualTo((new[] { 1, 5, 7, 3 }, new[] { 6, 1, 3, 2 })));
    }

    [Test]
    public void Figures_all_walk_at_once_and_push_what_has_room()
    {
        var rules = new WalkingFigures("Aa.\n#.B\n.!.", goal: ".Aa");
        Assert.That(rules.Solved(After(rules, Side.Right)));
        Assert.That(rules.Moves(After(rules, Side.Right)), Does.Not.Contain(Side.Right));
        Assert.That(After(rules, Side.Left), Is.EqualTo(new Numbers(0, 4, 1)), "one stands at the edge");
        Assert.That(After(rules, Side.Left, Side.Down), Is.EqualTo(rules.Start), "one stepped on a trap");
    }

    [Test]
    public void Only_the_top_of_a_rod_moves_and_never_onto_something_smaller()
    {
        var rules = new Rods(start: [3, 2, 1, 0], goal: [1, 2], count: 3, room: 2, bySize: true);
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (0, 2), (1, 2) }), "two rods are full");
        Assert.That(rules.Moves(After(rules, (0, 2))), Is.EquivalentTo(new[] { (1, 0), (1, 2), (2, 0) }));
        Assert.That(rules.Solved(After(rules, (0, 2), (1, 0))));
    }

    sealed class Yard() : Turnstiles(columns: 2, rows: 2, figures: [1, 2], corners: [(0, 0)], turns: [0], closed: [])
    {
        public override bool Solved(Numbers state) => false;
    }

    [Test]
    public void A_turnstile_turns_only_where_both_arms_have_room()
    {
        var rules = new Yard();
        Assert.That(rules.Moves(rules.Start), Is.EquivalentTo(new[] { (0, Side.Down), (1, Side.Right) }));
        Assert.That(After(rules, (0, Side.Down), (1, Side.Up)), Is.EqualTo(new Numbers(3, 0, 1)));
    }

    [Test]
    public void The_way_back_to_a_known_solution_undoes_a_swap_of_two_identical_pieces()
    {
        var rules = new Slots([1, 2, 3, 4, 5, 6, 7, 0], goal: [0, 1, 2, 3, 4, 5, 6, 7], kinds: [0, 0, 2, 3, 4, 5, 6, 7]);
        (int, int)[] known = [(6, 7), (5, 6), (4, 5), (3, 4), (2, 3), (1, 2), (0, 1)];
        var way = Search.Soon(() => Search.WayBack(rules, After(rules, (0, 1)), rules.Start, known));
        Assert.That(way, Is.EqualTo(((int, int)[])[(0, 1), .. known]));
    }
}
