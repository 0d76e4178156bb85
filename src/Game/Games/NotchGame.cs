using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that the finger pulls from notch to notch: slides, weights, belts, discs. What the rules tie to one goes along, as far as all of them can. Its state is where each stands.</summary>
/// <remarks>A press takes a piece on by one notch, and back again from where it can't go on; the mouse's wheel takes it both ways.</remarks>
public abstract class NotchGame(RoomPart part, IRules<Numbers, (int Piece, int To)> rules) : PuzzleGame<Numbers, (int Piece, int To)>(part, rules)
{
    const double SettleSeconds = .25;

    IReadOnlyList<ClickButton> pieces = [];
    Func<int, Vector2> notch = _ => default;
    string tick = "";
    int round; // notches once round, or 0
    float[] at = [];
    bool isHeld, isSettling;

    protected override bool IsMoving => base.IsMoving || isHeld || isSettling;

    /// <summary>To be called once by each game.</summary>
    /// <param name="notch">From one notch of a piece to its next.</param>
    /// <param name="tick">Heard with each notch that one passes.</param>
    /// <param name="round">After so many notches it stands as before; 0 if it comes to an end.</param>
    protected void Pull(ClickButton[] pieces, Func<int, Vector2> notch, string tick, int round = 0)
    {
        (this.pieces, this.notch, this.tick, this.round) = (pieces, notch, tick, round);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.clickSnd = "none";
            float by = 0;
            int way = 1;
            Touch hand = null!;
            hand = new(piece, () => IsOpen, take: () =>
            {
                by = 0;
                Hold(true);
            }, pull: () => by = Follow(i, by, Vector2.Dot(hand.Way, notch(i)) / notch(i).LengthSquared()), drop: () =>
            {
                Hold(false);
                Go(i, Touch.Notches(by, MathF.Abs(by) * notch(i).Length()));
            }, tap: () =>
            {
                Hold(false);
                var (back, on) = Room(i);
                way = WayOfTap(piece) ?? way;
                if ((way > 0 ? on : back) == 0) way = -way;
                Go(i, way);
            }, wheel: up => Go(i, notch(i).Y > MathF.Abs(notch(i).X) ? -up : up)); // what is wound up goes up

            void Hold(bool isHeld)
            {
                this.isHeld = isHeld;
                Mark(i, isHeld);
            }
        }
    }

    /// <summary>Shows all where they stand, also between two notches.</summary>
    protected abstract void Stand(IReadOnlyList<float> at);

    /// <summary>Where it was pressed may say whether a piece goes on or back: 1 or -1. Else it turns round only at its end.</summary>
    protected virtual int? WayOfTap(ClickButton piece) => null;

    /// <summary>The finger took a piece, or let it go: what goes with it may shine.</summary>
    protected virtual void Mark(int piece, bool isHeld) { }

    /// <summary>How many notches back and on a piece can go now.</summary>
    (int Back, int On) Room(int piece)
    {
        if (round > 0) return (round, round);
        var moves = Rules.Moves(Now).Where(move => move.Piece == piece).Select(move => move.To - Now[piece]).ToHashSet();
        int Free(int way) => Enumerable.Range(1, moves.Count).TakeWhile(by => moves.Contains(by * way)).Count();
        return (Free(-1), Free(1));
    }

    float Follow(int piece, float before, float by)
    {
        var (back, on) = Room(piece);
        if (round == 0) by = Math.Clamp(by, -back, on);
        int whole = (int)MathF.Floor(by);
        Numbers last = After(piece, whole), next = by == whole ? last : After(piece, whole + 1);
        Stand(at = [.. last.Zip(next, (from, to) => from + Far(from, to) * (by - whole))]);
        if (MathF.Round(by) != MathF.Round(before)) PlayNewSound(tick);
        return by;
    }

    Numbers After(int piece, int by) => by == 0 || round > 0 && by % round == 0 ? Now : Rules.Apply(Now, (piece, To(piece, by)));

    int To(int piece, int by) => round == 0 ? Now[piece] + by : ((Now[piece] + by) % round + round) % round;

    /// <summary>The shorter way round.</summary>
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
        Tween.Start(this, SettleSeconds, () => t => Stand(at = [.. from.Zip(state, (one, other) => one + Far(one, other) * t)])).Then(() =>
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
        Stand(at = [.. state.Select(place => (float)place)]);
        Look(state);
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end) => Settle(after, end);
}
