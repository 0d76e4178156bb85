using System.Numerics;

namespace Latchlight;

/// <summary>Lets an object follow the finger around its middle, with ticks. A press turns it by one notch, and the mouse wheel turns it both ways.</summary>
public sealed class Turner
{
    const double DegreesPerSecond = 400, DegreesIfHeavy = 120; // at a press, for objects without notches to rest on
    const float Circle = 360;
    const float StepsPerSecond = 50; // in each step, a heavy object turns by the root of the degrees that it is behind

    readonly ClickButton thing;
    readonly Touch hand;
    readonly Func<string> sound;
    readonly Action<int> letGo;
    readonly Action<float> follow;
    readonly float notch;
    float from, sinceTick;
    float behind; // how many degrees a heavy object still is behind the finger
    double lastPull;
    bool turnsAlone;

    /// <summary>The object stays wherever the player lets go of it. A press turns it gradually.</summary>
    public bool IsFree { get; init; }

    /// <summary>The object lags behind a quick finger, and stops where it is when the finger lets go.</summary>
    public bool IsHeavy { get; init; }

    /// <inheritdoc cref="Touch.TapsAtOnce"/>
    public bool TapsAtOnce { init => hand.TapsAtOnce = value; }

    /// <param name="may">True if the player can take hold of the object now.</param>
    /// <param name="notch">The degrees from one notch to the next. The object ticks twice as often.</param>
    /// <param name="letGo">Called with the notch that the object should rest on. At notch 0 the object is as drawn.</param>
    /// <param name="follow">Turns everything that should turn, by this many degrees. Without it, only the object itself turns.</param>
    /// <param name="tap">What a press does, if it doesn't turn the object by one notch.</param>
    /// <param name="wheel">False if every resting position counts. The mouse wheel would otherwise try all of them.</param>
    public Turner(ClickButton thing, Func<bool> may, float notch, Func<string> sound, Action<int> letGo,
        Action<float>? follow = null, Action? tap = null, bool wheel = true)
    {
        (this.thing, this.notch, this.sound, this.letGo) = (thing, notch, sound, letGo);
        this.follow = follow ?? (by => thing.Rotation += by);
        thing.clickSnd = "none";
        hand = new(thing, () => !turnsAlone && may(), take: () =>
        {
            thing.StopTweens();
            from = thing.Rotation;
            (behind, lastPull) = (0, Clock.instance.Now);
        }, pull: Pull, drop: LetGo, tap: tap ?? (() => TurnOn(1)), wheel: wheel ? Wheel : null);
    }

    public bool IsHeld => hand.IsHeld || turnsAlone;

    /// <summary>Makes the player lose hold of the object.</summary>
    public void Drop()
    {
        hand.Lose();
        turnsAlone = false;
        thing.StopTweens();
    }

    void Wheel(int notch)
    {
        from = thing.Rotation;
        TurnOn(notch);
    }

    void Pull()
    {
        float by = Dials.TurnBy(thing, hand.Before);
        if (IsHeavy) by = Drag(by);
        Tick(by);
        follow(by);
    }

    /// <summary>How far a heavy object turns now, after the finger has turned by so many degrees.</summary>
    float Drag(float by)
    {
        behind += by;
        if (MathF.Abs(behind) >= 2 * Circle) behind -= MathF.CopySign(Circle, behind); // a finger that goes round and round doesn't wind the object up
        float steps = (float)(Clock.instance.Now - lastPull) * StepsPerSecond, left = MathF.Abs(behind);
        lastPull = Clock.instance.Now;
        float turn = MathF.CopySign(MathF.Min(left, left <= 1 ? left : MathF.Sqrt(left) * steps), behind);
        behind -= turn;
        return turn;
    }

    void LetGo()
    {
        float turned = thing.Rotation - from, arm = Vector2.Distance(thing.FingerPlace, thing.Position);
        Rest(Touch.Notches(turned / notch, MathF.Abs(turned) / QVTool.Math.Degrees * arm));
    }

    void Rest(int on)
    {
        int places = (int)MathF.Round(360 / notch), at = ((int)MathF.Round(from / notch) + on) % places;
        letGo(at < 0 ? at + places : at);
    }

    void TurnOn(int notches)
    {
        if (!IsFree)
        {
            Rest(notches);
            return;
        }
        turnsAlone = true;
        float last = 0;
        Tween.Start(thing, notch / (IsHeavy ? DegreesIfHeavy : DegreesPerSecond), () => t =>
        {
            float by = notches * notch * t - last;
            last += by;
            Tick(by);
            follow(by);
        }).Then(() =>
        {
            turnsAlone = false;
            LetGo();
        });
    }

    /// <summary>Ticks while something turns by this many degrees. It also works for an object that turns by itself.</summary>
    public void Tick(float by)
    {
        sinceTick += MathF.Abs(by);
        if (sinceTick < notch / 2) return;
        sinceTick %= notch / 2;
        AudioManager.instance.PlayNewSound(sound());
    }

    /// <summary>The places that the finger moves to in order to turn the object to an angle. Each depends on how far the object has turned by then.</summary>
    /// <param name="away">How far the finger turns the object away first.</param>
    public IEnumerable<Vector2> HandTo(float angle, float away = 0)
    {
        const int Longest = 40, Away = 2; // an object that is stuck never gets there
        for (int i = 0; i < Longest; i++)
        {
            float left = away != 0 && i < Away ? away : MathF.IEEERemainder(angle - thing.Rotation - behind, 360);
            if (MathF.Abs(left) + MathF.Abs(behind) < .1f) yield break;
            yield return Dials.Turned(thing, left);
        }
    }
}
