using System.Numerics;

/// <summary>A cord that runs through each lamp once and back to the first, without crossing itself.
/// When all lamps burn, the first one goes out again until the cord comes back to it.</summary>
/// <param name="from">For each possible wire, the lamp at one end.</param>
/// <param name="to">The lamp at the other end.</param>
/// <param name="x">The positions of the lamps.</param>
class ConnectElectricalGame(RoomPart part, int[] from, int[] to, int[] x, int[] y)
    : StrokeGame(part, new ClosedCord(from, to, [.. x.Zip(y, (x, y) => new Vector2(x, y))]))
{
    ClickButton[] btns; SceneObject[] linkEffects, yellowText; SceneObject glowObject;

    protected override void Init() => Trace(btns, linkEffects, "spark", glowObject);

    /// <summary>A new wire sparks. The choice of the first lamp makes no sound.</summary>
    protected override void Sound(int lamp)
    {
        if (Now.Done > 0) base.Sound(lamp);
        else PlayNewSound("Click");
    }

    protected override void Look(Strokes.Pen cord)
    {
        if (Rules.Solved(cord)) glowObject.Visible = false;
        var rules = (ClosedCord)Rules;
        int needed = rules.LacksLast(cord) ? 2 : 1;
        foreach (var (lamp, light) in yellowText.Index()) light.Visible = lamp == cord.Point || rules.Ends(cord, lamp) >= needed;
    }

    protected override void Refuse(int lamp)
    {
        base.Refuse(lamp);
        foreach (int wire in ((ClosedCord)Rules).Crossed(Now, lamp))
        {
            linkEffects[wire].Shake();
            Redden(linkEffects[wire]);
        }
    }

    // This lasts longer than the trembling, because the player is still looking at the lamp.
    static void Redden(SceneObject wire) => Tween.Start(wire, 1.2, () => t => wire.Colour = new(1, .2f + .8f * t, .2f + .8f * t)).Ease(Ease.In);
}

/// <summary>The same game with more lamps.</summary>
sealed class ConnectElectricalHardGame : ConnectElectricalGame
{
    public ConnectElectricalHardGame(RoomPart part, int[] from, int[] to, int[] x, int[] y) : base(part, from, to, x, y) =>
        Solution = [0, 2, 3, 1, 5, 6, 11, 10, 9, 8, 7, 4, 0];
}

sealed class ClosedCord(int[] from, int[] to, Vector2[] lamps) : Strokes([.. from.Zip(to, (one, other) => new[] { one, other })])
{
    public override IEnumerable<int> Moves(Pen cord)
    {
        int wiresThere = LacksLast(cord) ? 1 : 0;       // only the last wire leads to a lamp that has one already
        return base.Moves(cord).Where(lamp => Ends(cord, lamp) == wiresThere && !Crossed(cord, lamp).Any());
    }

    public override bool Solved(Pen cord) => Wires(cord).Count() == lamps.Length;

    /// <summary>All lamps are on the cord, only the way back to the first is missing.</summary>
    public bool LacksLast(Pen cord) => Wires(cord).Count() == lamps.Length - 1;

    /// <summary>How many wires end at a lamp.</summary>
    public int Ends(Pen cord, int lamp) => Wires(cord).Count(wire => from[wire] == lamp || to[wire] == lamp);

    /// <summary>The wires that block the way to a lamp.</summary>
    public IEnumerable<int> Crossed(Pen cord, int lamp)
    {
        if (cord.Point < 0) return [];
        Vector2 here = lamps[cord.Point], there = lamps[lamp];
        return Wires(cord).Where(wire => Cross(lamps[from[wire]], lamps[to[wire]], here, there));
    }

    IEnumerable<int> Wires(Pen cord) => Enumerable.Range(0, from.Length).Where(wire => (cord.Done >> wire & 1) == 1);

    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    static int Side(Vector2 a, Vector2 b, Vector2 point) => Math.Sign((b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X));
}
