using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that swap places in pairs. The player taps one and then another, or pulls one onto another.</summary>
/// <remarks>This class decides how a swap feels and looks. The code that uses it decides when the player may swap, and what follows.</remarks>
public sealed class Exchange
{
    const double LiftSeconds = .1, ReturnSeconds = .25;
    static readonly Vector2 up = new(0, -16);

    readonly ClickButton[] pieces;
    readonly Func<int, Vector2> placeOf;
    readonly Func<bool> may;
    readonly Action<int, int> swap;
    readonly int loose;
    readonly Func<int, int, bool> fits;
    bool endsChoice; // true if a tap on the chosen piece ends the choice

    /// <param name="placeOf">Where a piece belongs now.</param>
    /// <param name="may">True if the player may touch the pieces now.</param>
    /// <param name="swap">Called to swap two pieces.</param>
    /// <param name="loose">How many of the pieces the player can pick up, if not all. The others are free places.</param>
    /// <param name="fits">Whether two pieces may swap, if not any two may.</param>
    public Exchange(ClickButton[] pieces, Func<int, Vector2> placeOf, Func<bool> may, Action<int, int> swap,
        int? loose = null, Func<int, int, bool>? fits = null)
    {
        (this.pieces, this.placeOf, this.may, this.swap, this.loose) = (pieces, placeOf, may, swap, loose ?? pieces.Length);
        this.fits = fits ?? ((_, _) => true);
        pieces[0].Panel.Left += () =>
        {
            if (Chosen >= 0) PutBack();
        };
        foreach (var (i, piece) in pieces.Index())
        {
            piece.clickSnd = "none"; // a swap has its own sound
            piece.MeansPlace = piece.ChangesPlaces = true;
            Touch hand = null!;
            hand = new(piece, may, take: () => Touch(i, hand), pull: () => Pull(i, hand), drop: () => Drop(i), tap: () => Tap(i));
            if (i >= this.loose) piece.MayPull = null;
        }
    }

    public Choice Choice { get; } = new();

    /// <summary>A clip for each piece, which shows that it is chosen. Without clips, a chosen piece rises a little.</summary>
    public Anim[]? Lifts { get; set; }

    /// <summary>How far a piece is turned where it belongs now, in degrees. Without this, pieces don't turn.</summary>
    public Func<int, float>? TurnOf { get; set; }

    /// <summary>How close to another place the player must let go of a piece. Farther away, the piece returns.
    /// Without this, it is as far as from one place to the next.</summary>
    public float? Reach { get; set; }

    /// <summary>The pieces make their sound when they arrive. The second tap then clicks like the first one.</summary>
    public bool Lands { get; set; }

    /// <summary>Called with the chosen piece and the tapped one if the two may not swap.</summary>
    public Action<int, int>? Refused { get; init; }

    int Chosen => Choice.Piece;

    void Touch(int piece, Touch hand)
    {
        if (Chosen < 0 && piece >= loose)
        {
            hand.Lose(); // nothing lies there, and no piece is chosen to go there
            return;
        }
        if (Chosen >= 0 && Chosen != piece)
        {
            if (piece >= loose && fits(Chosen, piece))
            {
                hand.Lose();
                if (Lands) AudioManager.instance.PlayClick();
                Swap(piece);
                return;
            }
            if (fits(Chosen, piece) || Choice.Misfit != Misfit.IsChosen) return; // wait until the player taps or pulls the piece
        }
        Choose(piece);
    }

    void Choose(int piece)
    {
        if (Chosen != piece) PutBack();
        AudioManager.instance.PlayClick();
        endsChoice = Choice.EndsAt(piece);
        Choice.Set(piece);
        Lift(piece, true);
    }

    void Pull(int piece, Touch hand)
    {
        if (hand.IsTap) return;
        if (Chosen != piece) Choose(piece);
        pieces[piece].StopTweens();
        pieces[piece].Position = hand.Target;
    }

    /// <summary>Swaps the tapped piece with the chosen one, or leaves it chosen for the next tap.</summary>
    void Tap(int piece)
    {
        if (Chosen >= 0 && Chosen != piece)
        {
            if (fits(Chosen, piece))
            {
                Swap(piece);
                return;
            }
            AudioManager.instance.PlayNewSound("ui.no");
            pieces[piece].Shake();
            Refused?.Invoke(Chosen, piece);
            if (Choice.Misfit == Misfit.EndsChoice) PutBack();
        }
        else if (endsChoice) PutBack();
    }

    void Drop(int piece)
    {
        if (Chosen != piece) return;
        float FarFrom(int other) => Vector2.Distance(placeOf(other), pieces[Chosen].Position);
        int nearest = Enumerable.Range(0, pieces.Length).Where(other => other == Chosen || fits(Chosen, other) || IsFixed(other)).MinBy(FarFrom);
        if (nearest != Chosen && !IsFixed(nearest) && FarFrom(nearest) <= (Reach ?? FromPlaceToNext()) && may()) Swap(nearest);
        else PutBack(ReturnSeconds);
    }

    /// <summary>If the places don't lie evenly, this is the widest gap.</summary>
    float FromPlaceToNext()
    {
        var places = Enumerable.Range(0, pieces.Length).Select(placeOf).Distinct().ToList();
        return places.Max(place => places.Where(other => other != place).Min(other => Vector2.Distance(place, other)));
    }

    /// <summary>True if no piece can go here now. One that the player drops here returns, instead of going to a neighbour.</summary>
    bool IsFixed(int piece)
    {
        bool isToBeFound = piece < loose && !pieces[piece].IsWithinReach;
        return isToBeFound || !Enumerable.Range(0, pieces.Length).Any(other => other != piece && fits(other, piece));
    }

    /// <summary>Puts the chosen piece back.</summary>
    public void PutBack() => PutBack(LiftSeconds);

    void PutBack(double seconds)
    {
        if (Chosen >= 0) Lift(Chosen, false, seconds);
        Choice.Clear();
    }

    void Swap(int other)
    {
        int first = Chosen;
        Choice.Clear();
        swap(first, other);
    }

    void Lift(int piece, bool isUp, double seconds = LiftSeconds)
    {
        pieces[piece].StopTweens();
        Lifts?[piece].Play(speed: isUp ? 1 : -1);
        if (isUp) pieces[piece].Raise();
        pieces[piece].MoveTo(Place(piece, isUp), seconds).Then(() => pieces[piece].Raise(isUp));
        if (TurnOf != null) pieces[piece].TurnTo(TurnOf(piece), seconds);
    }

    /// <summary>Moves two pieces to where they belong now, and sets them down there.</summary>
    public void Move(int one, int other, double seconds, Action end)
    {
        float FarFromPlace(int piece) => Vector2.Distance(pieces[piece].Position, placeOf(piece));
        int put = FarFromPlace(one) < FarFromPlace(other) ? one : other;
        Lift(one, true, seconds - LiftSeconds);
        Lift(other, true, seconds - LiftSeconds);
        pieces[put].Raise(isTop: true); // the piece that the player has put down covers the other one, which slips out from under it
        foreach (var (i, piece) in pieces.Index())
            if (i != one && i != other && piece.Position != placeOf(i)) piece.MoveTo(placeOf(i), seconds); // the others make room for a wider piece
        Clock.instance.After(pieces[one], seconds - LiftSeconds, () =>
        {
            Lift(one, false);
            Lift(other, false);
        });
        Clock.instance.After(pieces[one], seconds, end);
    }

    /// <summary>Puts all pieces where they belong. None is chosen any more.</summary>
    public void Draw()
    {
        Choice.Clear();
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            piece.Position = placeOf(i);
            if (TurnOf != null) piece.Rotation = TurnOf(i);
            piece.Raise(false);
            Lifts?[i].Pose(0);
        }
    }

    Vector2 Place(int piece, bool isUp) => placeOf(piece) + (isUp && Lifts == null ? up : Vector2.Zero);
}
