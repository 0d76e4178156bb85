using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Lets the player pick up pieces and put them down elsewhere. A carried piece stays above all others until it has landed.</summary>
public static class Carrying
{
    /// <param name="may">Whether the player may take the piece. It is asked again while the piece is carried: false makes the player lose hold of it.</param>
    /// <param name="within">The area that the middle of the piece can't leave, in the drawing.</param>
    /// <param name="drop">Called when the player lets go of the piece.</param>
    /// <param name="over">Called for each picture while the piece is carried.</param>
    /// <param name="take">Called when the player picks the piece up.</param>
    /// <param name="tap">Called if the player only tapped the piece. Without it, a tap counts as carrying.</param>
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

    /// <summary>Lets the player pour one vessel into another: tap one and then the other, or carry it there.
    /// A player who leaves puts the tapped vessel down.</summary>
    /// <param name="isOn">Whether it is the player's turn.</param>
    /// <param name="may">Whether this vessel can be carried now.</param>
    /// <param name="tap">Called when the player taps a vessel. A second tap puts it down.</param>
    /// <param name="drop">Called when the player lets go, with the carried vessel and the one under it, or -1.</param>
    /// <param name="chosen">The tapped vessel that waits for another tap, or -1.</param>
    public static void CarryOver(this IReadOnlyList<BaseButton> pieces,
        Func<bool> isOn, Func<int, bool> may, Action<int> tap, Action<int, int> drop, Func<int> chosen)
    {
        pieces[0].Panel.Left += () =>
        {
            if (isOn() && chosen() is >= 0 and var piece) tap(piece);
        };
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

    /// <summary>Moves the piece to its place and plays the sound when it arrives.</summary>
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
