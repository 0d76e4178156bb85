using System.Numerics;
using Engine;
using SkiaSharp;

namespace Latchlight;

/// <summary>Pieces that the finger takes up and puts down elsewhere. They are a little larger and over all others until then.</summary>
public static class Carrying
{
    const float Lifted = 1.12f;

    /// <param name="may">Asked when the finger takes it, and as long as it is carried: false lets it fall.</param>
    /// <param name="within">What its middle does not leave, in the drawing.</param>
    /// <param name="drop">The finger let go of it.</param>
    /// <param name="over">With each picture while it is carried.</param>
    public static void Carry(this BaseButton piece, Func<bool> may, SKRect within, Action drop, Action? over = null)
    {
        Vector2? grip = null; // from the finger to its middle
        piece.onDown += () =>
        {
            if (!may()) return;
            Run.Current.Clock.StopTweens(piece);
            grip = piece.Position - FingerAt(piece);
            piece.Raise();
            piece.Scale = new(Lifted);
        };
        piece.onDrag += _ =>
        {
            if (grip is not { } way) return;
            if (!may()) grip = null;
            else
            {
                var place = FingerAt(piece) + way;
                piece.Position = new(Math.Clamp(place.X, within.Left, within.Right), Math.Clamp(place.Y, within.Top, within.Bottom));
                over?.Invoke();
            }
        };
        piece.onUp += () =>
        {
            if (grip == null) return;
            grip = null;
            drop();
        };
    }

    /// <summary>Puts it down, or lets it go home: with a sound when it lies there.</summary>
    public static void Land(this SceneObject piece, Vector2 place, double seconds, string sound)
    {
        piece.ScaleTo(Vector2.One, seconds);
        piece.MoveTo(place, seconds).Then(() =>
        {
            piece.Raise(false);
            AudioManager.Main.PlayNewSound(sound, false, null);
        });
    }

    static Vector2 FingerAt(SceneObject piece)
    {
        Matrix3x2.Invert(piece.Parent?.ToView ?? Matrix3x2.Identity, out var inverse);
        return Vector2.Transform(piece.Panel.FromScreen(Run.Current.Finger.Position), inverse);
    }
}
