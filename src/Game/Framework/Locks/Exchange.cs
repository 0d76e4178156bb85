using System.Numerics;

namespace Latchlight;

/// <summary>What a tap does on a piece with which the chosen one may not change places.</summary>
public enum Misfit
{
    IsChosen, ChangesNothing, EndsChoice,
}

/// <summary>Pieces that change places two at a time: tap one and then another, or pull one onto another.</summary>
/// <remarks>Here stands how a swap feels and looks. Whose turn it is and what comes of it, says who uses it.</remarks>
public sealed class Exchange
{
    const double LiftSeconds = .1, ReturnSeconds = .25;
    static readonly Vector2 up = new(0, -16);

    readonly ClickButton[] pieces;
    readonly Func<int, Vector2> placeOf;
    readonly Func<bool> may;
    readonly Action<int, int> swap;
    readonly int loose;
    readonly float reach;
    readonly Func<int, int, bool> fits;
    bool isFresh;

    /// <param name="placeOf">Where a piece belongs now.</param>
    /// <param name="may">The player may touch the pieces.</param>
    /// <param name="swap">Asked to let two pieces change places.</param>
    /// <param name="lift">A clip for each piece that shows it chosen; else it rises a little.</param>
    /// <param name="reach">How near to another's place a pulled piece must be let go; farther off it returns.</param>
    /// <param name="loose">How many of the pieces can be taken up, if not all: the others are free places.</param>
    /// <param name="fits">Whether two may change places, if not any two: <see cref="Misfit"/> says what a tap on one does that may not.</param>
    public Exchange(ClickButton[] pieces, Func<int, Vector2> placeOf, Func<bool> may, Action<int, int> swap, Anim[]? lift = null, float reach = float.PositiveInfinity, int? loose = null, Func<int, int, bool>? fits = null)
    {
        (this.pieces, this.placeOf, this.may, this.swap, Lifts, this.reach, this.loose) = (pieces, placeOf, may, swap, lift, reach, loose ?? pieces.Length);
        this.fits = fits ?? ((_, _) => true);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.clickSnd = "none"; // a swap has its own sound
            Touch hand = null!;
            hand = new(piece, may, take: () => Touch(i, hand), pull: () => Pull(i, hand), drop: () => Drop(i), tap: () => Tap(i));
            if (i >= this.loose) piece.MayPull = null;
        }
    }

    /// <summary>A clip for each piece that shows it chosen; else it rises a little.</summary>
    public Anim[]? Lifts { get; set; }

    public Misfit Misfit { get; init; }

    /// <summary>A second tap on the chosen piece does not put it back.</summary>
    public bool KeepsChoice { get; init; }

    /// <summary>They are heard when they stand: the second tap clicks as the first one does.</summary>
    public bool Lands { get; set; }

    /// <summary>Told which piece is chosen now: -1 is none.</summary>
    public Action<int>? Chosen { get; init; }

    /// <summary>The chosen piece, or -1.</summary>
    public int Held
    {
        get;
        private set
        {
            field = value;
            Chosen?.Invoke(value);
        }
    } = -1;

    void Touch(int piece, Touch hand)
    {
        if (Held < 0 && piece >= loose)
        {
            hand.Lose(); // nothing lies there, and nothing waits to go there
            return;
        }
        if (Held >= 0 && Held != piece)
        {
            if (piece >= loose && fits(Held, piece))
            {
                hand.Lose();
                if (Lands) AudioManager.instance.PlayClick();
                Swap(piece);
                return;
            }
            if (fits(Held, piece) || Misfit != Misfit.IsChosen) return; // until it is tapped or pulled
        }
        Choose(piece);
    }

    void Choose(int piece)
    {
        if (Held >= 0 && Held != piece)
        {
            Lift(Held, false);
            Held = -1;
        }
        AudioManager.instance.PlayClick();
        (isFresh, Held) = (Held < 0, piece);
        Lift(piece, true);
    }

    void Pull(int piece, Touch hand)
    {
        if (hand.IsTap) return;
        if (Held != piece) Choose(piece);
        pieces[piece].StopTweens();
        pieces[piece].Position = hand.Target;
    }

    /// <summary>The piece waits for the next tap. A second one on it puts it back, unless the choice is kept.</summary>
    void Tap(int piece)
    {
        if (Held >= 0 && Held != piece)
        {
            if (fits(Held, piece))
            {
                Swap(piece);
                return;
            }
            AudioManager.instance.PlayNewSound("ui.no");
            pieces[piece].Shake();
            if (Misfit == Misfit.EndsChoice) PutBack();
        }
        else if (!isFresh && !KeepsChoice) PutBack();
    }

    void Drop(int piece)
    {
        if (Held != piece) return;
        float FarFrom(int other) => Vector2.Distance(placeOf(other), pieces[Held].Position);
        int nearest = Enumerable.Range(0, pieces.Length).Where(other => other == Held || fits(Held, other) || IsFixed(other)).MinBy(FarFrom);
        if (nearest != Held && !IsFixed(nearest) && FarFrom(nearest) < reach && may()) Swap(nearest);
        else PutBack(ReturnSeconds);
    }

    /// <summary>It changes places with none now, or is still to be found: what is let go there returns, instead of going to a neighbour.</summary>
    bool IsFixed(int piece) => (piece < loose && !pieces[piece].IsWithinReach) || !Enumerable.Range(0, pieces.Length).Any(other => other != piece && fits(other, piece));

    /// <summary>The chosen piece is chosen no more.</summary>
    public void PutBack() => PutBack(LiftSeconds);

    void PutBack(double seconds)
    {
        if (Held >= 0) Lift(Held, false, seconds);
        Held = -1;
    }

    void Swap(int other)
    {
        int first = Held;
        Held = -1;
        swap(first, other);
    }

    void Lift(int piece, bool isUp, double seconds = LiftSeconds)
    {
        pieces[piece].StopTweens();
        Lifts?[piece].Play(speed: isUp ? 1 : -1);
        if (isUp) pieces[piece].Raise();
        pieces[piece].MoveTo(Place(piece, isUp), seconds).Then(() => pieces[piece].Raise(isUp));
    }

    /// <summary>Two pieces go to where they belong now, and are set down there.</summary>
    public void Move(int one, int other, double seconds, Action end)
    {
        Lift(one, true, seconds - LiftSeconds);
        Lift(other, true, seconds - LiftSeconds);
        foreach (var (i, piece) in pieces.Index())
            if (i != one && i != other && piece.Position != placeOf(i)) piece.MoveTo(placeOf(i), seconds); // broader ones need room
        Clock.instance.After(pieces[one], seconds - LiftSeconds, () =>
        {
            Lift(one, false);
            Lift(other, false);
        });
        Clock.instance.After(pieces[one], seconds, end);
    }

    /// <summary>All stand where they belong, and none is chosen.</summary>
    public void Draw()
    {
        Held = -1;
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            piece.Position = placeOf(i);
            piece.Raise(false);
            Lifts?[i].Pose(0);
        }
    }

    Vector2 Place(int piece, bool isUp) => placeOf(piece) + (isUp && Lifts == null ? up : Vector2.Zero);
}
