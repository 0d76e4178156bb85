using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that change places: tap one and then another, or pull one onto another. What cannot be moved is no piece, only drawn.</summary>
public abstract class SwappingGame(RoomPart part, Slots slots) : PuzzleGame<Numbers, (int One, int Other)>(part, slots)
{
    IReadOnlyList<ClickButton> pieces = [];
    Exchange hand = null!;
    string sound = "";
    double seconds;

    /// <summary>To be called once by each game. The slots are where the pieces are drawn.</summary>
    /// <param name="places">The slots, if the pieces are not drawn as they stand at first: a game that draws its start.</param>
    /// <param name="sound">Heard when two stand.</param>
    /// <param name="lift">A clip for each piece that shows it chosen; else it rises a little.</param>
    /// <param name="reach">How near to another's place a pulled piece must be let go, where the board has more than pieces.</param>
    /// <param name="seconds">How long two are on their way.</param>
    /// <param name="misfit">What a second tap does on a piece that the rules do not allow.</param>
    /// <param name="keepsChoice">A second tap on the chosen piece itself changes nothing.</param>
    /// <param name="free">How many of the pieces, the last ones, are free places: one can go there, but they are never chosen themselves.</param>
    /// <param name="lands">False if they are heard when they leave.</param>
    protected void Swap(ClickButton[] pieces, string sound, Anim[]? lift = null, float reach = float.PositiveInfinity, Vector2[]? places = null, double seconds = .4, Misfit misfit = Misfit.IsChosen, bool keepsChoice = false, int free = 0, bool lands = true)
    {
        (this.pieces, this.sound, this.seconds) = (pieces, sound, seconds);
        places ??= [.. Rules.Start.Index().OrderBy(piece => piece.Item).Select(piece => pieces[piece.Index].Home)];
        hand = new(pieces, piece => places[Now[piece]], () => IsOpen, (one, other) => Act(Pair(one, other)), lift, reach, loose: pieces.Length - free, fits: (one, other) => Rules.Moves(Now).Contains(Pair(one, other))) { Misfit = misfit, KeepsChoice = keepsChoice, Lands = lands, Chosen = Mark };
    }

    static (int One, int Other) Pair(int one, int other) => (Math.Min(one, other), Math.Max(one, other));

    protected override Gesture GestureOf((int One, int Other) move)
    {
        var (from, to) = (pieces[move.One], pieces[move.Other]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    /// <summary>Shows what the chosen piece can do; -1 is none.</summary>
    protected virtual void Mark(int piece) { }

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
