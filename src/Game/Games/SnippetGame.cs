using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>The player puts the pieces of a torn picture back into their hollow. A tap turns a piece by a quarter, the mouse wheel does so both ways.
/// A piece settles once it is upright and near its place.</summary>
/// <remarks>The drawing needs the groups places0, places1 …, each in the middle of a piece's place.</remarks>
/// <param name="turned">How many quarter turns to the right each piece has at the start.</param>
/// <param name="comesOff">True: a placed piece can be picked up again, and a tap rotates it out of place. False: placed pieces stay put.</param>
public abstract class SnippetGame(RoomPart part, int[] turned, bool comesOff = false) : PlacingGame(part, new Snippets(turned, comesOff))
{
    const float Reach = 80;             // horizontal and vertical distance together
    const double TurnSeconds = .4;
    static readonly SKRect seen = new(8, 8, 1272, 712);

    [FromDrawing] readonly SceneObject[] places = null!;
    IReadOnlyList<ClickButton> pieces = [];
    Vector2[] lies = [];                // where the player left each piece

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Scatter) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="sound">Plays when a piece has landed.</param>
    protected void Scatter(ClickButton[] pieces, string sound)
    {
        (this.pieces, lies, Pace) = (pieces, [.. pieces.Select(piece => piece.Home)], .1);
        Carry(pieces, sound);
        foreach (var (i, piece) in pieces.Index()) piece.onWheel += way => Act(Turned(i, way < 0 ? Snippets.Turns - 1 : 1));
    }

    /// <summary>The gestures that turn a piece by this many quarters.</summary>
    protected abstract IEnumerable<Gesture> Turning(int piece, int quarters);

    /// <summary>The move that turns a piece on by this many quarters.</summary>
    protected (int Piece, int Place) Turned(int piece, int quarters = 1) => (pieces.Count + piece, (Now[pieces.Count + piece] + quarters) % Snippets.Turns);

    protected override Vector2 PositionOf(int place) => places[place].Position;
    protected override Vector2 TrayOf(int piece) => lies[piece];

    protected override void Over(int piece)
    {
        var snippet = pieces[piece];
        snippet.Rotation = AngleOf(Now, piece); // it may still have been turning when the player took it
        var box = snippet.Bounds;
        snippet.Position += new Vector2(Back(box.Left, box.Right, seen.Left, seen.Right), Back(box.Top, box.Bottom, seen.Top, seen.Bottom));
        lies[piece] = snippet.Position;
    }

    /// <summary>How far the piece must move so that the edge of the picture doesn't cut it off.</summary>
    static float Back(float from, float to, float first, float last) => Math.Max(0, first - from) - Math.Max(0, to - last);

    float AngleOf(Numbers state, int piece) => 90 * state[pieces.Count + piece];

    protected override int PlaceUnder(int piece) => Now[pieces.Count + piece] == 0 && IsNear(piece, pieces[piece].Position) ? piece : Tray;

    /// <summary>True if a piece that is let go here settles in its place.</summary>
    protected virtual bool IsNear(int piece, Vector2 position)
    {
        var way = Vector2.Abs(position - PositionOf(piece));
        return way.X + way.Y < Reach;
    }

    public override void ResetAll(bool isInstant)
    {
        foreach (var (i, piece) in pieces.Index()) lies[i] = piece.Home;
        base.ResetAll(isInstant);
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var (i, piece) in pieces.Index()) piece.Rotation = AngleOf(state, i);
    }

    /// <summary>Placed pieces lie below the others.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index()) (piece.CanClick, piece.Order) = (comesOff || state[i] == Tray, state[i] == Tray ? 1 : 0);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        int piece = move.Piece % pieces.Count;
        bool isTurned = move.Piece != piece;
        if (isTurned)
        {
            PlayNewSound("Click");
            pieces[piece].TurnTo(AngleOf(after, piece), TurnSeconds);
        }
        base.Show(before, (piece, after[piece]), after, end);
        if (isTurned && IsOn && PlaceUnder(piece) == piece) Act((piece, piece));
    }

    /// <summary>Turns each piece upright, then pulls it to its place, unless it lay there already.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.SelectMany(GesturesOf);

    IEnumerable<Gesture> GesturesOf((int Piece, int Place) move)
    {
        if (move.Piece >= pieces.Count) return Turning(move.Piece - pieces.Count, (Snippets.Turns - Now[move.Piece]) % Snippets.Turns);
        return Now[move.Piece] == Tray ? [GestureOf(move)] : [];
    }

    /// <summary>The state holds the place of each piece, its own or none, and then how many quarter turns each has to the right.</summary>
    sealed class Snippets(int[] turned, bool comesOff) : Rules<Numbers, (int Piece, int Place)>
    {
        public const int Turns = 4;

        public override Numbers Start { get; } = new([.. turned.Select(_ => Tray), .. turned]);

        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state)
        {
            for (int piece = 0; piece < turned.Length; piece++)
            {
                if (state[piece] != Tray && !comesOff) continue;
                yield return (piece, Tray);
                if (state[turned.Length + piece] == 0) yield return (piece, piece);
                for (int turns = 0; turns < Turns; turns++) yield return (turned.Length + piece, turns);
            }
        }

        // Turning a placed piece takes it out of its place.
        public override Numbers Apply(Numbers state, (int Piece, int Place) move) =>
            move.Piece < turned.Length ? state.With(move) : state.With(move, (move.Piece - turned.Length, Tray));

        public override bool Solved(Numbers state) => !state.Take(turned.Length).Contains(Tray);

        public override List<(int Piece, int Place)> SolutionFrom(Numbers from) =>
            [.. Enumerable.Range(0, turned.Length).Where(piece => from[piece] == Tray).SelectMany(piece =>
                from[turned.Length + piece] == 0 ? ((int, int)[])[(piece, piece)] : [(turned.Length + piece, 0), (piece, piece)])];
    }
}
