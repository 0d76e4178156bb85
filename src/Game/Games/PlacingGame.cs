using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Pieces that are carried from their tray to places, and back if they fit nowhere. Its state is the place of each.</summary>
/// <remarks>On a board two taps do it as well: one on the piece, one on its place.</remarks>
public abstract class PlacingGame(RoomPart part, IRules<Numbers, (int Piece, int Place)>? rules = null) : PuzzleGame<Numbers, (int Piece, int Place)>(part, rules)
{
    /// <summary>The place of a piece that is not in play: it lies where it was drawn.</summary>
    public const int Tray = -1;

    const int Nowhere = -2; // no rules allow that
    const float Near = 100; // let go farther than this from where it lay, it was not merely put back
    static readonly SKRect reach = new(40, 40, 1240, 680);

    IReadOnlyList<ClickButton> pieces = [];
    Chosen? chosen;
    string sound = "";
    double seconds;
    bool wasChosen;

    /// <summary>Where a piece lies in a place.</summary>
    protected abstract Vector2 PositionOf(int place);

    /// <summary>Where a piece would go that is let go now.</summary>
    protected abstract int PlaceUnder(int piece);

    /// <summary>How large a piece is there. In a small tray it may be smaller.</summary>
    protected virtual float SizeIn(int place) => 1;

    /// <summary>Where a piece lies that is not in play, if not where it was drawn.</summary>
    protected virtual Vector2 TrayOf(int piece) => pieces[piece].Home;

    /// <summary>A chosen piece waits until it lies somewhere or another one is chosen: no second tap lets it go, and no place that does not take it.</summary>
    protected bool KeepsChoice { get; set; }

    /// <summary>What a tap on a piece does, if not the usual.</summary>
    protected virtual (int Piece, int Place)? Tap(int piece) => null;

    /// <summary>With each picture while a piece is carried.</summary>
    protected virtual void Over(int piece) { }

    /// <summary>The piece can be taken up. One on which others stand only trembles.</summary>
    protected virtual bool MayTake(int piece) => true;

    /// <summary>To be called once by each game.</summary>
    /// <param name="sound">Heard when one lies.</param>
    /// <param name="board">Where a tapped piece is sent with a second tap: see <see cref="Chosen"/>.</param>
    /// <param name="seconds">From the hand to its place, or back.</param>
    protected void Carry(ClickButton[] pieces, string sound, BaseButton? board = null, double seconds = .3)
    {
        (this.pieces, this.sound, this.seconds, chosen) = (pieces, sound, seconds, new(pieces, board, Send));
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
    }

    /// <summary>A press beside all pieces: those that wait in the tray say that they are meant.</summary>
    void Offer()
    {
        if (!IsOpen || pieces.Any(Clock.instance.IsMoving)) return;
        foreach (var (order, piece) in pieces.Where((_, i) => Now[i] == Tray && MayTake(i)).Index()) piece.Hop(order, SizeIn(Tray));
    }

    void Take(int piece)
    {
        wasChosen = piece == chosen!.Piece;
        chosen.Clear();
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
        if (wasChosen && !KeepsChoice) LetGo(piece); // a second tap leaves it where it is
        else if (Tap(piece) is { } move) Act(move);
        else if (!chosen!.CanWait) LetGo(piece);
        else
        {
            pieces[piece].Position = Target((piece, Now[piece]));
            chosen.Set(piece, pieces[piece].Position);
            Look(Now);
        }
    }

    /// <summary>The chosen piece goes where it would if the finger had carried it there.</summary>
    void Send(Vector2 finger)
    {
        if (!IsOn) return;
        int piece = chosen!.Piece;
        var from = pieces[piece].Position;
        pieces[piece].Position = finger;
        int place = PlaceMeant(piece);
        pieces[piece].Position = from;
        if (KeepsChoice && !Rules.Can(Now, (piece, place)))
        {
            PlayNewSound("ui.no");
            pieces[piece].Shake();
            return;
        }
        chosen.Clear();
        Act((piece, place));
    }

    /// <summary>Pieces that lie wrong go back first.</summary>
    public override IEnumerable<Gesture> Way => Moves.Where(move => Now[move.Piece] != Tray && Now[move.Piece] != move.Place).Select(move => move with { Place = Tray })
        .Concat(Moves.Where(move => Now[move.Piece] != move.Place)).Select(GestureOf);

    protected override Gesture GestureOf((int Piece, int Place) move)
    {
        return new(pieces[move.Piece], Carried());

        // The piece keeps its place under the finger, wherever that took hold of it.
        IEnumerable<Vector2> Carried()
        {
            yield return Finger.instance.Position + pieces[move.Piece].Seen(Target(move)) - pieces[move.Piece].OnScreen;
        }
    }

    Vector2 Target((int Piece, int Place) move) => move.Place == Tray ? TrayOf(move.Piece) : PositionOf(move.Place);

    /// <summary>The piece glides back to where it was. If it was meant for another place, it trembles there.</summary>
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

    protected override void Sound((int Piece, int Place) move) { } // heard when it lies

    protected override void Draw(Numbers state)
    {
        chosen?.Clear();
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            (piece.Position, piece.Scale) = (Target((i, state[i])), new(SizeIn(state[i])));
            piece.Raise(false);
        }
        Look(state);
    }

    // The next piece can be taken while this one still glides.
    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        pieces[move.Piece].Land(Target(move), seconds, sound, SizeIn(move.Place));
        Look(after);
        end();
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) base.DrawSolved(); // else all lie right, or are about to
    }
}
