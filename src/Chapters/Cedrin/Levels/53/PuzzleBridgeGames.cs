/// <summary>Three sailors in a model harbour. A sailor on a plate lifts the bridges with the same sign.
/// The sailor with the lantern must reach both lighthouses.</summary>
sealed class PuzzleBridgeGames(RoomPart part) : SlidingGame(part, new PuzzleBridgeMap())
{
    ClickButton[] piece; ClickButton board; SceneObject[] lights, planks, waves, beams;

    /// <summary>The sailor with the lantern.</summary>
    public SceneObject Found => piece[0];

    protected override void Init()
    {
        Solution = [(1, 72), (2, 77), (0, 49), (2, 47), (0, 8), (0, 9)];
        var cells = new GameBoard(piece[0], PuzzleBridgeMap.Side, PuzzleBridgeMap.Side);
        Slide(piece, cells.Places, sizes: [20], "tnf_qizhiyidong0", board, lights, seconds: .25, lands: false);
    }

    protected override void Look(Numbers state)
    {
        bool moved = false;
        foreach (var (bridge, plank) in planks.Index())
        {
            bool isUp = PuzzleBridgeMap.IsUp(state, bridge);
            moved |= plank.Visible != isUp;
            plank.Visible = isUp;
        }
        if (moved && IsOn) PlayNewSound("tnf_qipanshengjiang");
        for (int i = 0; i < waves.Length; i++) waves[i].Visible = !PuzzleBridgeMap.IsDry(state, state[i]);
        for (int i = 0; i < beams.Length; i++) beams[i].Visible = PuzzleBridgeMap.Shines(state, i);
    }
}
