using System.Numerics;
using Engine;
using SkiaSharp;

namespace Latchlight;

/// <summary>Pieces that the finger takes up and puts down elsewhere. Until they lie again they are a little larger, and over all others.</summary>
public static class Carrying
{
    const float Lifted = 1.12f;

    /// <param name="may">Asked when the finger takes it, and as long as it is carried: false lets go of it.</param>
    /// <param name="within">What its middle does not leave, in the drawing.</param>
    /// <param name="drop">The finger let go of it.</param>
    /// <param name="over">With each picture while it is carried.</param>
    public static void Carry(this BaseButton piece, Func<bool> may, SKRect within, Action drop, Action? over = null)
    {
        Vector2? grip = null; // from the finger to its middle
        piece.onDown += () =>
        {
            if (!may()) return;
            piece.StopTweens();
            grip = piece.Position - piece.FingerPlace;
            piece.Raise();
            piece.Scale = new(Lifted);
            piece.WhenLetGo(() =>
            {
                if (grip == null) return;
                grip = null;
                drop();
            });
        };
        piece.onDrag += _ =>
        {
            if (grip is not { } way) return;
            if (!may())
            {
                grip = null;
                return;
            }
            var place = piece.FingerPlace + way;
            piece.Position = new(Math.Clamp(place.X, within.Left, within.Right), Math.Clamp(place.Y, within.Top, within.Bottom));
            over?.Invoke();
        };
    }

    /// <summary>It glides to its place, and is heard when it lies there.</summary>
    public static void Land(this SceneObject piece, Vector2 place, double seconds, string sound, float size = 1)
    {
        piece.ScaleTo(new(size), seconds);
        piece.MoveTo(place, seconds).Then(() =>
        {
            piece.Raise(false);
            AudioManager.instance.PlayNewSound(sound);
        });
    }
}
