using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>The player carries pieces from a tray to their places. A piece that fits nowhere returns. The state holds the place of each piece.</summary>
/// <remarks>With a board, two taps work as well: one on the piece, one on its place.</remarks>
public abstract class PlacingGame(RoomPart part, Rules<Numbers, (int Piece, int Place)>? rules = null)
    : PuzzleGame<Numbers, (int Piece, int Place)>(part, rules)
{
    /// <summary>The place of a piece that isn't in play. It lies where it was drawn.</summary>
    public const int Tray = -1;

    /// <summary>A place that no rules allow. A piece that is sent there is refused.</summary>
    protected const int Nowhere = -2;

    const float Near = 100; // a piece let go within this distance of its own place was only put back
    static readonly SKRect reach = new(40, 40, 1240, 680);

    IReadOnlyList<ClickButton> pieces = [];
    Choice choice = new();
    string sound = "";
    double seconds;
    bool endsChoice; // true if a tap on the held piece ends the choice
    int chosen = -1; // the piece that was chosen when the player touched this one

    /// <summary>The position of a piece in that place.</summary>
    protected abstract Vector2 PositionOf(int place);

    /// <summary>The place that the piece would go to if the player let go of it now.</summary>
    protected abstract int PlaceUnder(int piece);

    /// <summary>The place that a chosen piece goes to when the player taps here: the same as if the player had dropped it here.</summary>
    protected virtual int PlaceAt(int piece, Vector2 tap)
    {
        var from = pieces[piece].Position;
        pieces[piece].Position = tap;
        int place = PlaceMeant(piece);
        pieces[piece].Position = from;
        return place;
    }

    /// <summary>The size of a piece in that place. In a small tray, pieces can be smaller.</summary>
    protected virtual float SizeIn(int place) => 1;

    /// <summary>The position of a piece that isn't in play. Override this if that isn't where it was drawn.</summary>
    protected virtual Vector2 TrayOf(int piece) => pieces[piece].Home;

    /// <summary>The move that a tap on a piece makes. Null if the tap only chooses the piece.</summary>
    protected virtual (int Piece, int Place)? Tap(int piece) => null;

    /// <summary>Called for each picture while the player carries a piece.</summary>
    protected virtual void Over(int piece) { }

    /// <summary>True if the player can pick the piece up. If not, for example because others stand on it, it only trembles.</summary>
    protected virtual bool MayTake(int piece) => true;

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Carry) : null;

    /// <summary>Call this once, in <c>Init</c>. Returns the player's choice, for further settings.</summary>
    /// <param name="sound">Plays when a piece has landed.</param>
    /// <param name="board">Receives the second tap, which says where a tapped piece goes: see <see cref="Choice"/>.</param>
    /// <param name="seconds">How long a piece takes from the hand to its place, or back.</param>
    protected Choice Carry(ClickButton[] pieces, string sound, BaseButton? board = null, double seconds = .3)
    {
        (this.pieces, this.sound, this.seconds, choice) = (pieces, sound, seconds, new(pieces, board, Send) { Misfit = Misfit.EndsChoice });
        foreach (var (i, piece) in pieces.Index())
        {
            piece.onDown += () =>
            {
                if (!IsOn || MayTake(i)) return;
                AudioManager.instance.PlayNewSound("ui.no");
                piece.Shake();
            };
            piece.Carry(() => IsOn && MayTake(i), reach, drop: () => LetGo(i), over: () => Over(i), take: () => Take(i), tap: () => Tapped(i));
        }
        Part.Panel.Pressed += _ => Offer();
        Look(Now);
        return choice;
    }

    /// <summary>If the player presses beside all pieces, the ones in the tray hop to show that they are the ones to take.</summary>
    protected void Offer()
    {
        if (!IsOpen || pieces.Any(Clock.instance.IsMoving)) return;
        foreach (var (order, piece) in pieces.Where((_, i) => Now[i] == Tray && MayTake(i)).Index()) piece.Hop(order, SizeIn(Tray));
    }

    void Take(int piece)
    {
        (endsChoice, chosen) = (choice.EndsAt(piece), choice.Piece);
        choice.Clear();
        Look(Now.With((piece, Tray)));
    }

    void LetGo(int piece) => Act((piece, PlaceMeant(piece)));

    int PlaceMeant(int piece)
    {
        int place = PlaceUnder(piece);
        return place == Now[piece] && Vector2.Distance(pieces[piece].Position, Target((piece, place))) > Near ? Nowhere : place;
    }

    void Tapped(int piece)
    {
        if (endsChoice) LetGo(piece);
        else if (Tap(piece) is { } move)
        {
            int place = Now[piece];
            Act(move);
            bool isFreed = place != Tray && move == (piece, Tray);
            if (isFreed && chosen >= 0 && Rules.Can(Now, (chosen, place))) Act((chosen, place)); // the chosen piece takes its place
        }
        else if (!choice.CanWait) LetGo(piece);
        else
        {
            pieces[piece].Position = Target((piece, Now[piece]));
            choice.Set(piece, pieces[piece].Position);
            Look(Now);
        }
    }

    /// <summary>Moves the chosen piece to where the player has tapped.</summary>
    void Send(Vector2 finger)
    {
        if (!IsOn) return;
        int piece = choice.Piece, place = PlaceAt(piece, finger);
        if (choice.Misfit != Misfit.EndsChoice && !Rules.Can(Now, (piece, place)))
        {
            PlayNewSound("ui.no");
            pieces[piece].Shake();
            return;
        }
        choice.Clear();
        Act((piece, place));
    }

    /// <summary>Takes wrongly placed pieces back to the tray first.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var missing = Moves.Where(move => Now[move.Piece] != move.Place);
            var back = missing.Where(move => Now[move.Piece] != Tray).Select(move => move with { Place = Tray });
            return back.Concat(missing).Select(GestureOf);
        }
    }

    protected override Gesture GestureOf((int Piece, int Place) move)
    {
        return new(pieces[move.Piece], Carried());

        // The player may hold the piece anywhere, so the finger moves by as much as the piece must.
        IEnumerable<Vector2> Carried()
        {
            yield return Finger.instance.Position + pieces[move.Piece].OnScreenAt(Target(move)) - pieces[move.Piece].OnScreen;
        }
    }

    Vector2 Target((int Piece, int Place) move) => move.Place == Tray ? TrayOf(move.Piece) : PositionOf(move.Place);

    /// <summary>Moves the piece back to where it was. If the player wanted it elsewhere, it trembles there.</summary>
    protected override void Refuse((int Piece, int Place) move)
    {
        int i = move.Piece % pieces.Count;
        var piece = pieces[i];
        var back = piece.Land(Target((i, Now[i])), seconds, sound, SizeIn(Now[i]));
        Look(Now);
        if (move.Place == Now[move.Piece]) return;
        PlayNewSound("ui.no");
        back.Then(piece.Shake);
    }

    protected override void Sound((int Piece, int Place) move) { } // the sound plays when the piece lands

    protected override void Draw(Numbers state)
    {
        choice.Clear();
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            (piece.Position, piece.Scale) = (Target((i, state[i])), new(SizeIn(state[i])));
            piece.Raise(false);
        }
        Look(state);
    }

    // The player can take the next piece while this one is still moving.
    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        pieces[move.Piece].Land(Target(move), seconds, sound, SizeIn(move.Place));
        Look(after);
        end();
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) base.DrawSolved(); // otherwise all pieces are in place, or about to be
    }
}
