/// <summary>Two columns of plugs, joined by painted cables. Two of one column change places, until each cable has the same picture at both ends.</summary>
/// <param name="start">The socket of each plug at first.</param>
/// <param name="wires">Where the cable of each left socket ends.</param>
sealed class Lev42ChaTouGame(RoomPart part, int[] start, int[] wires) : SwappingGame(part, new PlugColumns(start, wires))
{
    ClickButton[] btnArr; SceneObject[] glows; Anim[] lift;     // the left column, then the right one
    int pulled = -1;

    protected override void Init()
    {
        HasWinSound = false;        // the current is heard
        Swap(btnArr, "yek48_ChaCha", lift, seconds: .8);
    }

    /// <summary>It is heard to come out, and at a second tap to go in again.</summary>
    protected override void Mark(int plug)
    {
        if (plug >= 0) PlayNewSound(plug == pulled ? "yek48_ChaCha" : "yek48_ChaChu");
        pulled = plug;
    }

    protected override void Look(Numbers state)
    {
        foreach (var (left, glow) in glows.Index()) glow.Active = btnArr[state.IndexOf(left)].Active && PlugColumns.IsJoined(state, left, wires);
    }
}

/// <summary>Each column has the same pictures.</summary>
sealed class PlugColumns(int[] start, int[] wires) :
    Slots(start, goal: [.. Enumerable.Range(0, wires.Length), .. wires.Select(end => wires.Length + end)])
{
    public static bool IsJoined(Numbers state, int left, int[] wires) => state.IndexOf(left) + wires.Length == state.IndexOf(wires.Length + wires[left]);

    public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(move => move.One < wires.Length == move.Other < wires.Length);
    public override bool Solved(Numbers state) => Enumerable.Range(0, wires.Length).All(left => IsJoined(state, left, wires));
}
