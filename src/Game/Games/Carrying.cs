using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Pieces that the finger takes up and puts down elsewhere. Until they lie again they are over all others.</summary>
public static class Carrying
{
    /// <param name="may">Asked when the finger takes the piece, and as long as it is carried: false lets go of it.</param>
    /// <param name="within">What the piece's middle does not leave, in the drawing.</param>
    /// <param name="drop">The finger let go of the piece.</param>
    /// <param name="over">With each picture while it is carried.</param>
    /// <param name="take">The piece was taken up.</param>
    /// <param name="tap">The piece was only tapped; without this, a tap counts as carried.</param>
    public static void Carry(this BaseButton piece, Func<bool> may, SKRect within, Action drop, Action? over = null, Action? take = null, Action? tap = null)
    {
        Touch hand = null!;
        hand = new(piece, may, Take, Carry, drop, tap);

        void Take()
        {
            piece.StopTweens();
            piece.Raise();
            piece.Scale = Vector2.One;
            take?.Invoke();
        }

        void Carry()
        {
            if (!may())
            {
                hand.Lose();
                return;
            }
            hand.Carry(within);
            over?.Invoke();
        }
    }

    /// <summary>Jugs and tubes that are poured out over each other: one is tapped and then the other, or the finger carries it there.</summary>
    /// <param name="isOn">It is the player's turn.</param>
    /// <param name="may">Whether this one can be carried now.</param>
    /// <param name="drop">The finger let go of the first over the second, or over none: -1.</param>
    public static void CarryOver(this IReadOnlyList<BaseButton> pieces, Func<bool> isOn, Func<int, bool> may, Action<int> tap, Action<int, int> drop)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            Touch hand = null!;
            hand = new(piece, isOn, pull: () =>
            {
                if (!may(i)) return;
                piece.Raise();
                piece.Position = hand.Target;
            }, drop: () =>
            {
                if (may(i)) drop(i, pieces.At(Finger.instance.Position, but: i));
            }, tap: () => tap(i));
        }
    }

    /// <summary>The piece glides to its place, and is heard when it lies there.</summary>
    public static Tween Land(this SceneObject piece, Vector2 place, double seconds, string sound, float size = 1)
    {
        piece.ScaleTo(new(size), seconds);
        return piece.MoveTo(place, seconds).Then(() =>
        {
            piece.Raise(false);
            AudioManager.instance.PlayNewSound(sound);
        });
    }
}
