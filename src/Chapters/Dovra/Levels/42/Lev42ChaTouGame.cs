/// <summary>Two columns of plugs, connected by painted cables. Two plugs in the same column swap places.
/// Each cable must have the same picture at both ends.</summary>
/// <param name="start">The socket of each plug at the start.</param>
/// <param name="wires">The end of each left socket's cable.</param>
sealed class Lev42ChaTouGame(RoomPart part, int[] start, int[] wires) : SwappingGame(part, new PlugColumns(start, wires))
{
    ClickButton[] btnArr; Anim[] lift;      // both with the left column first
    SceneObject glow;                       // behind all cables
    int pulled = -1;

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the current is enough
        Swap(btnArr, "yek48_ChaCha", lift, seconds: .8);
    }

    /// <summary>Plays a sound when a plug is pulled out, and another if a second tap puts it back.</summary>
    protected override void Mark(int plug)
    {
        if (plug >= 0) PlayNewSound(plug == pulled ? "yek48_ChaCha" : "yek48_ChaChu");
        pulled = plug;
    }

    protected override void Look(Numbers state) => glow.Visible = btnArr.All(plug => plug.Visible) && Rules.Solved(state);
}

/// <summary>The rules for the two columns, which have the same pictures.</summary>
sealed class PlugColumns(int[] start, int[] wires) :
    Slots(start, goal: [.. Enumerable.Range(0, wires.Length), .. wires.Select(end => wires.Length + end)])
{
    public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
        base.Moves(state).Where(move => move.One < wires.Length == move.Other < wires.Length);

    public override bool Solved(Numbers state)
    {
        return Enumerable.Range(0, wires.Length).All(cable => PlugIn(cable) + wires.Length == PlugIn(wires.Length + wires[cable]));

        int PlugIn(int socket) => state.IndexOf(socket);
    }
}
