using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>Lets a thing follow the finger round its middle, and ticks while it does.</summary>
public sealed class Turner
{
    const float Slip = 4; // degrees, in a tap

    readonly ClickButton thing;
    readonly Func<string> sound;
    readonly float tick;
    float pulled, sinceTick;

    /// <param name="mayGrab">Asked when the finger touches it.</param>
    /// <param name="tick">Degrees from one sound to the next.</param>
    /// <param name="letGo">The finger was lifted, and the thing was not <see cref="Drop">dropped</see> before.</param>
    /// <param name="follow">What turns by so many degrees; else only the thing itself.</param>
    public Turner(ClickButton thing, Func<bool> mayGrab, float tick, Func<string> sound, Action letGo, Action<float>? follow = null)
    {
        (this.thing, this.tick, this.sound) = (thing, tick, sound);
        follow ??= by => thing.Rotation += by;
        thing.clickSnd = "none";
        thing.onDown += () =>
        {
            if (!mayGrab()) return;
            thing.StopTweens();
            (IsHeld, pulled) = (true, 0);
            thing.WhenLetGo(() =>
            {
                if (!IsHeld) return;
                IsHeld = false;
                letGo();
            });
        };
        thing.onDrag += finger =>
        {
            if (!IsHeld) return;
            float by = Dials.TurnBy(thing, finger);
            pulled += MathF.Abs(by);
            Tick(by);
            follow(by);
        };
    }

    public bool IsHeld { get; private set; }

    /// <summary>It was touched, and not turned.</summary>
    public bool IsTap => pulled < Slip;

    /// <summary>It slips out of the hand.</summary>
    public void Drop() => IsHeld = false;

    /// <summary>Also for what turns without a hand.</summary>
    public void Tick(float by)
    {
        sinceTick += MathF.Abs(by);
        if (sinceTick < tick) return;
        sinceTick %= tick;
        AudioManager.instance.PlayNewSound(sound());
    }

    /// <summary>A hand that watches the thing while it turns it.</summary>
    /// <param name="away">So far it turns it away first.</param>
    public IEnumerable<Vector2> HandTo(float angle, float away = 0)
    {
        const int Longest = 40, Away = 2; // what is not free does not follow
        for (int i = 0; i < Longest; i++)
        {
            float left = away != 0 && i < Away ? away : MathF.IEEERemainder(angle - thing.Rotation, 360);
            if (MathF.Abs(left) < .1f) yield break;
            yield return Dials.Turned(thing, left);
        }
    }
}
