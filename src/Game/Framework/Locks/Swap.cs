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

    internal Swap(RoomPart part, ClickButton[] pieces, int[] start, int[] answer, string? clue, string? sound, Anim[]? lift, double seconds, double winAfter)
        : base(part, start, answer, clue, winAfter)
    {
        (this.pieces, this.sound, this.seconds) = (pieces, sound, seconds);
        var places = new Vector2[pieces.Length];
        for (int i = 0; i < pieces.Length; i++) places[start[i]] = pieces[i].Home; // drawn where they start
        hand = new(pieces, piece => places[Now[piece]], () => !IsSolved, Change, lift);
    }

    /// <summary>Brings one piece after the other to its place.</summary>
    public override IEnumerable<Gesture> Way => Slots.Way(Now, Answer).SelectMany<(int One, int Other), Gesture>(move => [pieces[move.One], pieces[move.Other]]);

    void Change(int one, int other)
    {
        Play(sound);
        (Now[one], Now[other]) = (Now[other], Now[one]);
        Turn(end => hand.Move(one, other, seconds, end));
    }

    protected override void Draw() => hand.Draw();
}
