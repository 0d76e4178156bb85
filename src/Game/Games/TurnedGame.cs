namespace Latchlight;

/// <summary>A game on a 3D object. Each piece follows its own path from stop to stop when the player pulls it.
/// The state holds the stop of each piece.</summary>
public abstract class TurnedGame(RoomPart part, Rules<Numbers, (int Piece, int To)> rules) : PuzzleGame<Numbers, (int Piece, int To)>(part, rules)
{
    readonly List<(ClickButton Handle, Grip Grip)> pieces = [];

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Let) : null;

    /// <summary>Adds the next piece. Call this in <c>Init</c>, in the order of the numbers in the rules.</summary>
    /// <param name="way">How the piece stands at a stop, or between two: <c>stop => new(yaw: stop * 90)</c>.</param>
    /// <param name="sound">Plays when the piece passes a stop.</param>
    /// <param name="handles">What the player holds, if not the piece itself.</param>
    protected Grip Let(SceneObject piece, int stops, Func<float, Stance> way, string sound, params ClickButton[] handles)
    {
        int number = pieces.Count;
        var grip = piece.Whole!.Let(piece, stops, way, handles);
        if (handles.Length == 0) handles = [(ClickButton)piece];
        foreach (var handle in handles) handle.clickSnd = "none";
        grip.IsFree = () => IsOpen && Rules.Moves(Now).Any(move => move.Piece == number);
        grip.Chosen += stop => Act((number, stop));
        grip.Passed += () => PlayNewSound(sound);
        pieces.Add((handles[0], grip));
        return grip;
    }

    protected override Gesture GestureOf((int Piece, int To) move) => new(pieces[move.Piece].Handle, pieces[move.Piece].Grip.HandTo(move.To));

    protected override void Sound((int Piece, int To) move) { } // the sounds play at the stops

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index()) piece.Grip.Stand(state[i]);
        Look(state);
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end)
    {
        int[] moved = [.. Enumerable.Range(0, pieces.Count).Where(i => before[i] != after[i])];
        int left = moved.Length;
        foreach (int i in moved)
            pieces[i].Grip.Settle(after[i]).Then(() =>
            {
                if (--left > 0) return;
                Look(after);
                end();
            });
    }
}
