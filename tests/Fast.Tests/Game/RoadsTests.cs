namespace Latchlight.Tests;

/// <summary>Two roads on a map of three by three fields. Both lead over the bridge in the middle.</summary>
public class RoadsTests
{
    const int A = 0, TwinOfA = 1, B = 2;

    static readonly Roads map = new(3, [[0, 3, 4, 5, 8], [6, 7, 4, 1, 2]], bridges: 4);

    static string Lead(string board, int end, params int[] fields)
    {
        foreach (int field in fields)
        {
            Assert.That(map.Moves(board), Does.Contain((end, field)), $"{end} to {field} in {board}");
            board = map.Apply(board, (end, field));
        }
        return board;
    }

    [Test]
    public void Only_a_bridge_carries_two_roads_and_no_field_stays_empty()
    {
        string one = Lead(map.Start, A, 3, 4, 5, 8), onBridge = Lead(one, B, 7, 4);
        Assert.That(map.Moves(onBridge).Where(move => move.End == B).Select(move => move.To),
            Is.EquivalentTo(new[] { 6, 7, 1 }), "up to its own end, back, and on");
        Assert.That(map.Solved(Lead(onBridge, B, 1, 2)));

        string direct = Lead(Lead(map.Start, A, 1, 4, 5, 8), B, 7, 4);
        Assert.That(map.Moves(direct), Does.Not.Contain((B, 1)).And.Not.Contain((B, 5)));
    }

    [Test]
    public void Two_halves_meet_and_either_end_gives_the_whole_road_up()
    {
        string whole = Lead(Lead(map.Start, TwinOfA, 5, 4), A, 3, 4);
        Assert.That((Roads.IsJoined(whole, A), Roads.Read(whole)[A]), Is.EqualTo((true, new[] { 0, 3, 4, 5, 8 })));
        Assert.That((Lead(whole, A, 0), Lead(whole, TwinOfA, 8)), Is.EqualTo((map.Start, map.Start)));
    }
}
