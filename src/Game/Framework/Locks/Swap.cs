using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Pieces in their places that change them two at a time.</summary>
public sealed class Swap : Lock
{
    readonly ClickButton[] pieces;
    readonly Exchange hand;
    readonly string? sound;
    readonly double seconds;
    readonly int loose; // the pieces; what is left are free places
    readonly int[] kinds;

    internal Swap(RoomPart part, ClickButton[] pieces, int[] start, int[] answer, string? clue, string? sound, Anim[]? lift, int[]? widths, int[]? kinds, int[]? groups, double seconds, double winAfter)
        : base(part, start, [.. answer, .. start.Order().Except(answer)], clue, winAfter)
    {
        (this.pieces, this.sound, this.seconds, loose) = (pieces, sound, seconds, answer.Length);
        this.kinds = kinds ?? [.. start.Select((_, piece) => Math.Min(piece, loose))];
        var places = new Vector2[pieces.Length];
        for (int i = 0; i < pieces.Length; i++) places[start[i]] = pieces[i].Home; // drawn where they start
        hand = new(pieces, widths == null ? piece => places[Now[piece]] : SideBySide, () => !IsOver, Change, lift, loose: loose, fits: (one, other) => groups == null || groups[one] == groups[other]);

        Vector2 SideBySide(int piece)
        {
            float left = places[0].X - widths[Array.IndexOf(start, 0)] / 2f;
            return places[0] with { X = left + widths.Where((_, other) => Now[other] < Now[piece]).Sum() + widths[piece] / 2f };
        }
    }

    protected override bool IsRight => new Numbers([.. Now]).AreAt(Answer, kinds);

    /// <summary>Brings one piece after the other to its place.</summary>
    protected override IEnumerable<Gesture> WayTo(int[] answer) => new Slots([.. Now], answer, kinds).Way(new([.. Now])).SelectMany<(int One, int Other), Gesture>(move => [pieces[move.One], pieces[move.Other]]);

    /// <summary>A piece comes into play, and lies in this place. The one that waits there unseen gets its own.</summary>
    public void Put(int piece, int place)
    {
        int other = Array.IndexOf(Now, place);
        (Now[piece], Now[other]) = (place, Now[piece]);
        Draw();
    }

    void Change(int one, int other)
    {
        Play(sound);
        (Now[one], Now[other]) = (Now[other], Now[one]);
        Turn(end => hand.Move(one, other, seconds, end));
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
