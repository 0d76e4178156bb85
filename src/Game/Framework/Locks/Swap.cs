using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Pieces in their places: tap one, then another, and they change places.</summary>
public sealed class Swap : Lock
{
    const double LiftSeconds = .1;
    static readonly Vector2 lifted = new(0, -16);

    readonly ClickButton[] pieces;
    readonly Vector2[] places;
    readonly Anim[]? lift;
    readonly string? sound;
    readonly double seconds;
    int held = -1;

    internal Swap(RoomPart part, ClickButton[] pieces, int[] start, int[] answer, string? clue, string? sound, Anim[]? lift, double seconds, double winAfter)
        : base(part, start, answer, clue, winAfter)
    {
        (this.pieces, this.sound, this.lift, this.seconds) = (pieces, sound, lift, seconds);
        places = new Vector2[pieces.Length];
        for (int i = 0; i < pieces.Length; i++)
        {
            int piece = i;
            places[start[i]] = pieces[i].Home; // drawn where they start
            pieces[i].onDown += () => Tap(piece);
        }
    }

    /// <summary>Brings one piece after the other to its place.</summary>
    public override IEnumerable<Gesture> Way
    {
        get
        {
            int[] now = [.. Now];
            for (int i = 0; i < now.Length; i++)
            {
                if (now[i] == Answer[i]) continue;
                int other = Array.IndexOf(now, Answer[i]);
                yield return pieces[i];
                yield return pieces[other];
                (now[i], now[other]) = (now[other], now[i]);
            }
        }
    }

    void Tap(int piece)
    {
        if (IsSolved) return;
        if (held < 0)
        {
            held = piece;
            Lift(piece, true);
            return;
        }
        int other = held;
        held = -1;
        Lift(other, false);
        if (other == piece) return;
        Play(sound);
        (Now[piece], Now[other]) = (Now[other], Now[piece]);
        Turn(end =>
        {
            foreach (int moved in (int[])[piece, other])
            {
                pieces[moved].Raise();
                Run.Current.Clock.StopTweens(pieces[moved]);
                var way = pieces[moved].MoveTo(places[Now[moved]], seconds);
                if (moved == other) way.Then(end);
            }
        });
    }

    void Lift(int piece, bool isUp)
    {
        if (lift != null) lift[piece].Play(from: isUp ? 0 : 1, speed: isUp ? 1 : -1);
        else pieces[piece].MoveTo(places[Now[piece]] + (isUp ? lifted : Vector2.Zero), LiftSeconds);
    }

    protected override void Draw()
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            pieces[i].Position = places[Now[i]];
            pieces[i].Raise(false);
        }
    }
}
