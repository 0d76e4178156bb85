using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that swap places. The player taps one and then another, or pulls one onto another.
/// Things that can't be moved aren't pieces: they are only drawn.</summary>
public abstract class SwappingGame(RoomPart part, Slots slots) : PuzzleGame<Numbers, (int One, int Other)>(part, slots)
{
    IReadOnlyList<ClickButton> pieces = [];
    Exchange hand = null!;
    string sound = "";
    double seconds;

    private protected override string? MissingCall => hand == null ? nameof(Swap) : null;

    /// <summary>Call this once, in <c>Init</c>. The slots are where the pieces are drawn. Returns the player's hand, for further settings.</summary>
    /// <param name="places">The slots, if the pieces aren't drawn where they are at the start. That is so in games with a random start.</param>
    /// <param name="sound">Plays when two pieces have swapped.</param>
    /// <param name="lift">For each piece, a clip that shows that it is chosen. By default, a chosen piece rises a little.</param>
    /// <param name="seconds">How long a swap takes.</param>
    /// <param name="free">The number of pieces that are really empty places. They come last.
    /// Pieces can go there, but the player can't choose them first.</param>
    /// <param name="lands">False if the sound plays when the swap begins.</param>
    protected Exchange Swap(ClickButton[] pieces, string sound,
        Anim[]? lift = null, Vector2[]? places = null, double seconds = .4, int free = 0, bool lands = true)
    {
        Count(pieces, Start.Count);
        (this.pieces, this.sound, this.seconds) = (pieces, sound, seconds);
        places ??= [.. Rules.Start.Index().OrderBy(piece => piece.Item).Select(piece => pieces[piece.Index].Home)];
        return hand = new(pieces, piece => places[Now[piece]], () => IsOpen, (one, other) => Act(Pair(one, other)), loose: pieces.Length - free, fits: Fits)
        {
            Lifts = lift,
            Lands = lands,
            Choice = { Changed = Mark },
            Refused = Explain,
        };

        bool Fits(int one, int other) => Rules.Moves(Now).Contains(Pair(one, other));
    }

    static (int One, int Other) Pair(int one, int other) => (Math.Min(one, other), Math.Max(one, other));

    protected override Gesture GestureOf((int One, int Other) move)
    {
        var (from, to) = (pieces[move.One], pieces[move.Other]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    /// <summary>Shows what the chosen piece can do. -1 means that no piece is chosen.</summary>
    protected virtual void Mark(int piece) { }

    /// <summary>Shows why the chosen piece can't swap with the one that the player has tapped, which trembles.</summary>
    protected virtual void Explain(int chosen, int other) { }

    protected override void Sound((int One, int Other) move)
    {
        if (!hand.Lands) PlayNewSound(sound);
    }

    protected override void Unchoose() => hand.PutBack();

    protected override void Draw(Numbers state)
    {
        hand.Draw();
        Look(state);
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end) => hand.Move(move.One, move.Other, seconds, () =>
    {
        if (hand.Lands) PlayNewSound(sound);
        Look(after);
        end();
    });
}
