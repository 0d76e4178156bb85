using System.Numerics;

namespace Latchlight;

/// <summary>Lets a thing follow the finger round its middle, and ticks while it does. A press turns it on by one notch, the mouse's wheel both ways.</summary>
public sealed class Turner
{
    const double DegreesPerSecond = 400; // of what turns at a press and has no notches to rest on

    readonly ClickButton thing;
    readonly Touch hand;
    readonly Func<string> sound;
    readonly Action<int> letGo;
    readonly Action<float> follow;
    readonly float notch;
    float from, sinceTick;
    bool turnsAlone;

    /// <summary>The thing stays wherever it is let go; a press turns it before our eyes.</summary>
    public bool IsFree { get; init; }

    /// <param name="may">The thing can be taken now.</param>
    /// <param name="notch">Degrees from one notch to the next. The thing ticks twice as often.</param>
    /// <param name="letGo">Asked to let it rest on a notch, from 0, which is how it is drawn.</param>
    /// <param name="follow">What turns by so many degrees; else only the thing itself.</param>
    /// <param name="tap">What a press does, if it does not turn it on.</param>
    /// <param name="wheel">False where each rest counts: the wheel would come to all of them.</param>
    public Turner(ClickButton thing, Func<bool> may, float notch, Func<string> sound, Action<int> letGo, Action<float>? follow = null, Action? tap = null, bool wheel = true)
    {
        (this.thing, this.notch, this.sound, this.letGo) = (thing, notch, sound, letGo);
        this.follow = follow ?? (by => thing.Rotation += by);
        thing.clickSnd = "none";
        hand = new(thing, () => !turnsAlone && may(), take: () =>
        {
            thing.StopTweens();
            from = thing.Rotation;
        }, pull: Pull, drop: LetGo, tap: tap ?? (() => TurnOn(1)), wheel: wheel ? Wheel : null);
    }

    public bool IsHeld => hand.IsHeld || turnsAlone;

    /// <summary>The thing slips out of the hand.</summary>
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
        Tick(by);
        follow(by);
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
        Tween.Start(thing, notch / DegreesPerSecond, () => t =>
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

    /// <summary>Ticks as it turns by so much, also for what turns without a hand.</summary>
    public void Tick(float by)
    {
        sinceTick += MathF.Abs(by);
        if (sinceTick < notch / 2) return;
        sinceTick %= notch / 2;
        AudioManager.instance.PlayNewSound(sound());
    }

    /// <summary>A hand that watches the thing while it turns it.</summary>
    /// <param name="away">How far the hand turns it away first.</param>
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
