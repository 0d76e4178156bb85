using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that the player pulls from notch to notch: slides, weights, belts, discs.
/// Pieces that the rules tie together move along, as far as all of them can. The state holds the notch of each piece.</summary>
/// <remarks>A tap moves a piece by one notch. Unless <see cref="WayOfTap"/> says where it goes, taps change direction when the piece can't go further.
/// The mouse wheel moves it both ways.</remarks>
public abstract class NotchGame(RoomPart part, Rules<Numbers, (int Piece, int To)> rules) : PuzzleGame<Numbers, (int Piece, int To)>(part, rules)
{
    const double SettleSeconds = .25;

    IReadOnlyList<ClickButton> pieces = [];
    Func<int, Vector2> notch = _ => default;
    string tick = "";
    int round; // the number of notches in a full turn, or 0
    float[] at = [];
    bool isHeld, isSettling;

    protected override bool IsMoving => base.IsMoving || isHeld || isSettling;

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Pull) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="notch">For each piece, the way from one notch to the next.</param>
    /// <param name="tick">Plays at each notch that a piece passes.</param>
    /// <param name="round">The number of notches in a full turn, or 0 if the pieces can't go round.</param>
    protected void Pull(ClickButton[] pieces, Func<int, Vector2> notch, string tick, int round = 0)
    {
        (this.pieces, this.notch, this.tick, this.round) = (pieces, notch, tick, round);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.clickSnd = "none";
            float by = 0;
            int way = 1;
            int? pressed = null;
            piece.onDown += () => pressed = WayOfTap(piece); // a tap may wait for another piece, and by then the finger is elsewhere
            Touch hand = null!;
            hand = new(piece, () => IsOpen, take: () =>
            {
                by = 0;
                Hold(true);
            }, pull: () => by = Follow(i, by, Vector2.Dot(hand.Pulled, notch(i)) / notch(i).LengthSquared()), drop: () =>
            {
                Hold(false);
                Go(i, Touch.Notches(by, MathF.Abs(by) * notch(i).Length()));
            }, tap: () =>
            {
                Hold(false);
                var (back, on) = Leeway(i);
                way = pressed ?? ((way > 0 ? on : back) == 0 ? -way : way);
                Go(i, way);
            }, wheel: up => Go(i, notch(i).Y > MathF.Abs(notch(i).X) ? -up : up)); // if forwards is down, turning the wheel up moves the piece back

            void Hold(bool isHeld)
            {
                this.isHeld = isHeld;
                Mark(i, isHeld);
            }
        }
    }

    /// <summary>Draws all pieces at these notches. A piece can be between two of them.</summary>
    protected abstract void DrawAt(IReadOnlyList<float> at);

    /// <summary>The direction of a tap, if that depends on where the player presses: 1 for forwards, -1 for back.
    /// A piece that can't go there stays where it is. Null if taps change direction when the piece can't go further.</summary>
    protected virtual int? WayOfTap(ClickButton piece) => null;

    /// <summary>Called when the player takes a piece or lets it go. Override this to light up what moves along.</summary>
    protected virtual void Mark(int piece, bool isHeld) { }

    /// <summary>How many notches a piece can go back and forwards now.</summary>
    (int Back, int On) Leeway(int piece)
    {
        if (round > 0) return (round, round);
        var moves = Rules.Moves(Now).Where(move => move.Piece == piece).Select(move => move.To - Now[piece]).ToHashSet();
        int Free(int way) => Enumerable.Range(1, moves.Count).TakeWhile(by => moves.Contains(by * way)).Count();
        return (Free(-1), Free(1));
    }

    float Follow(int piece, float before, float by)
    {
        var (back, on) = Leeway(piece);
        if (round == 0) by = Math.Clamp(by, -back, on);
        int whole = (int)MathF.Floor(by);
        Numbers last = After(piece, whole), next = by == whole ? last : After(piece, whole + 1);
        DrawAt(at = [.. last.Zip(next, (from, to) => from + Far(from, to) * (by - whole))]);
        if (MathF.Round(by) != MathF.Round(before)) PlayNewSound(tick);
        return by;
    }

    Numbers After(int piece, int by) => by == 0 || round > 0 && by % round == 0 ? Now : Rules.Apply(Now, (piece, To(piece, by)));

    int To(int piece, int by) => round == 0 ? Now[piece] + by : ((Now[piece] + by) % round + round) % round;

    /// <summary>The distance between two notches. If pieces go round, this is the shorter way.</summary>
    float Far(float from, float to) => round == 0 ? to - from : MathF.IEEERemainder(to - from, round);

    void Go(int piece, int by)
    {
        if (To(piece, by) != Now[piece]) Act((piece, To(piece, by)));
        else if (IsOpen) Settle(Now, () => { });
    }

    void Settle(Numbers state, Action end)
    {
        isSettling = true;
        float[] from = at;
        Tween.Start(this, SettleSeconds, () => t => DrawAt(at = [.. from.Zip(state, (one, other) => one + Far(one, other) * t)])).Then(() =>
        {
            isSettling = false;
            Draw(state);
            end();
        });
    }

    protected override Gesture GestureOf((int Piece, int To) move) =>
        Gesture.To(pieces[move.Piece], pieces[move.Piece].Position + Far(Now[move.Piece], move.To) * notch(move.Piece));

    protected override void Draw(Numbers state)
    {
        this.StopTweens();
        isSettling = false;
        DrawAt(at = [.. state.Select(place => (float)place)]);
        Look(state);
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end) => Settle(after, end);
}
