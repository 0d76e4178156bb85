namespace Latchlight.Tests;

/// <summary>Rules that several levels share. A level can still be won if its rules become too lax, so these tests check what each of them forbids.</summary>
public class RulesTests
{
    static TState After<TState, TMove>(IRules<TState, TMove> rules, params TMove[] moves) where TState : notnull => moves.Aggregate(rules.Start, (state, move) =>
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
        Assert.That(Enumerable.Range(0, 6).Where(place => rules.Fits(one, 1, place)), Is.EqualTo(new[] { 2 }), "not on the other one, over the edge or on another kind");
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
}
