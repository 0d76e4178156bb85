using System.Numerics;

namespace Latchlight;

/// <summary>A lock of pieces that swap places in pairs.</summary>
public sealed class Swap : Lock
{
    readonly ClickButton[] pieces;
    readonly Vector2[] places;
    readonly Exchange hand;
    readonly string? sound;
    readonly double seconds;
    readonly int loose; // how many pieces there are; the rest are free places
    int[] kinds;
    int[]? groups;
    bool isLoose;
    Func<int, Vector2> placeOf;

    internal Swap(RoomPart part, ClickButton[] pieces, int[] start, int[] answer, string? clue, string? sound, double seconds)
        : base(part, start, [.. answer, .. start.Order().Except(answer)], clue)
    {
        (this.pieces, this.sound, this.seconds, loose) = (pieces, sound, seconds, answer.Length);
        kinds = [.. start.Select((_, piece) => Math.Min(piece, loose))];
        places = new Vector2[pieces.Length];
        for (int i = 0; i < pieces.Length; i++) places[start[i]] = pieces[i].Home; // the pieces are drawn where they start
        placeOf = piece => places[Now[piece]];
        Fits = (now, goal) => new Numbers([.. now]).AreAt(goal, kinds);
        hand = new(pieces, piece => placeOf(piece), () => !IsOver, Change, loose: loose, fits: (one, other) => groups == null || groups[one] == groups[other]);
    }

    // ---- its options

    /// <summary>A clip for each piece, which shows that it is chosen. Without clips, a chosen piece rises a little.</summary>
    public Swap Lift(Anim[] clips) => this.Set(() => hand.Lifts = clips);

    /// <summary>The kind of each piece, if some are alike. A piece is right wherever one of its kind belongs.</summary>
    public Swap Kinds(int[] kinds) => this.Set(() => this.kinds = kinds);

    /// <summary>The group of each piece, if only pieces of the same group may swap. A tap on a piece of another group chooses that piece instead.</summary>
    public Swap Groups(int[] groups) => this.Set(() => this.groups = groups);

    /// <summary>The pieces make their sound when they arrive in their new places, not when they leave.</summary>
    public Swap Lands() => this.Set(() => hand.Lands = true);

    /// <summary>The player can still swap the pieces after the lock is open. That opens nothing more.</summary>
    public Swap Loose() => this.Set(() => isLoose = true);

    /// <summary>Called with the piece that is chosen now, or -1.</summary>
    public Swap Chosen(Action<int> told) => this.Set(() => hand.Choice.Changed = told);

    /// <summary>The widths of the pieces, if they stand side by side and aren't equally wide.</summary>
    public Swap Widths(int[] widths)
    {
        float left = places[0].X - widths[Array.IndexOf(Now, 0)] / 2f;
        placeOf = piece => places[0] with { X = left + widths.Where((_, other) => Now[other] < Now[piece]).Sum() + widths[piece] / 2f };
        return this;
    }

    // ----

    protected override bool IsOver => !isLoose && base.IsOver;
    public override bool IsForgetful => true;

    /// <summary>Moves one piece after the other to its place.</summary>
    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        if (hand.Choice.Piece is >= 0 and var piece) yield return pieces[piece]; // first puts the chosen piece back
        foreach (var (one, other) in new Slots([.. Now], answer, kinds).SolutionFrom(new([.. Now]))!)
        {
            yield return pieces[one];
            yield return pieces[other];
        }
    }

    /// <summary>Puts a newly found piece into a place. The invisible piece that was there gets the other one's place.</summary>
    public void Put(int piece, int place)
    {
        int other = Array.IndexOf(Now, place);
        (Now[piece], Now[other]) = (place, Now[piece]);
        Draw();
    }

    void Change(int one, int other)
    {
        if (!hand.Lands) Play(sound);
        (Now[one], Now[other]) = (Now[other], Now[one]);
        Turn(end => hand.Move(one, other, seconds, () =>
        {
            if (hand.Lands) Play(sound);
            end();
        }));
    }

    protected override void SetRight(int place)
    {
        int other = Array.IndexOf(Now, Answer[place]);
        (Now[place], Now[other]) = (Now[other], Now[place]);
    }

    protected override void Draw() => hand.Draw();

    protected override void Retire()
    {
        if (!IsOver) return;
        foreach (var piece in pieces) piece.CanClick = false;
    }
}
