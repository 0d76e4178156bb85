using System.Numerics;

namespace Latchlight;

/// <summary>Dials that follow the finger and settle on their nearest position when it lets go. Position 0 is how they are drawn.</summary>
/// <remarks>Dials whose positions fill a circle, or several, go round and round; others stop at their ends: a knob that drives a slider, or the slider itself. A tap turns each on by one, the mouse's wheel both ways.</remarks>
public sealed class Dials : Lock
{
    const double SettleSeconds = .4;
    const float Numb = 8; // so near to its middle a finger turns nothing
    const float Hub = 20; // so near to it a tap points nowhere
    const float Arm = 60; // a hand turns it by so much at a time, and takes it so far from its middle
    const float FineTick = 30; // degrees between two sounds where positions are nearer
    const int Hours = 12;
    const float Nearly = .85f; // of the way to the next position: how far a bolt has to be pulled

    enum Pull { Round, Across, Up }

    readonly BaseButton[] dials;
    readonly int[] positions;
    readonly float[] steps, angles, pulled, far; // how many degrees the finger has turned each, and how far it went for that
    readonly bool[] isHeld;
    readonly string? sound;
    Pull pull;
    float perDegree = 4, sinceTick;
    float? tick;
    bool pointsToTap, peeks, isLoose, isBolt;
    int near;
    (SceneObject Long, SceneObject Short)? hands; // of a clock
    float? stood; // the finger holds the short one: there the long one stood
    Action<int, float> look;
    Func<int, IEnumerable<BaseButton>> reach = _ => [];

    internal Dials(RoomPart part, BaseButton[] dials, int[] positions, int[] answer, int[]? start, string? clue, string? sound)
        : base(part, start ?? new int[answer.Length], answer, clue)
    {
        (this.dials, this.positions, this.sound) = (dials, positions, sound);
        steps = [.. positions.Select(all => 360f / all)];
        look = (dial, angle) => dials[dial].Rotation = angle;
        (angles, pulled, far, isHeld) = (new float[dials.Length], new float[dials.Length], new float[dials.Length], new bool[dials.Length]);
        foreach (var (dial, grip) in dials.Index()) Take(dial, grip, () => pull);
    }

    /// <summary>One has come to rest on a position.</summary>
    public event Action? Rested;

    // ---- its words

    /// <summary>Degrees from one position to the next, if they do not fill a circle.</summary>
    public Dials Step(float degrees) => this.Set(() => Array.Fill(steps, degrees));

    /// <summary>Degrees from one sound to the next, if it is not heard at each position.</summary>
    public Dials Tick(float degrees) => this.Set(() => tick = degrees);

    /// <summary>Shows a dial at an angle, if more or something else turns than the button. Turned back past its start, the angle is below 0.</summary>
    public Dials Look(Action<int, float> look) => this.Set(() => this.look = look);

    /// <summary>What turns, if not the buttons themselves.</summary>
    public Dials Turning(SceneObject[] things) => Look((dial, angle) => things[dial].Rotation = angle);

    /// <summary>The minute hand of a clock takes the hour hand along. Whoever pulls the hour hand itself takes it from hour to hour, and the minutes stay.</summary>
    /// <param name="minuteHand">If it is not the dial itself.</param>
    public Dials Clock(SceneObject hourHand, SceneObject? minuteHand = null)
    {
        minuteHand ??= dials[0];
        hands = (minuteHand, hourHand);
        return Step(Hours * 360f / positions[0]).Look((_, angle) => (minuteHand.Rotation, hourHand.Rotation) = (angle, angle / Hours));
    }

    /// <summary>This many positions beside the right one open the lock, too; the dial then goes on to the right one.</summary>
    public Dials Near(int near) => this.Judged(_ => (now, answer) => now.Index().All(dial => MathF.Abs(MathF.IEEERemainder(dial.Item - answer[dial.Index], positions[dial.Index])) <= near)).Set(() => this.near = near);

    /// <summary>Pulled sideways: to the right turns it on.</summary>
    /// <param name="perDegree">How far a pull goes for one degree; less than 0 turns it the other way.</param>
    public Dials Across(float perDegree = 4) => this.Set(() => (pull, this.perDegree) = (Pull.Across, perDegree));

    /// <summary>Pulled up, which turns it on.</summary>
    public Dials Up(float perDegree = 4) => this.Set(() => (pull, this.perDegree) = (Pull.Up, perDegree));

    /// <summary>Not turned, but pushed up, so far from one position to the next.</summary>
    public Dials Rise(float step) => Up(1).Step(step).Tick(step).Look((dial, height) => dials[dial].Position = dials[dial].Home - new Vector2(0, height));

    /// <summary>What each rises along: pressed there, it comes to the finger.</summary>
    /// <param name="end">How far below its own place lies what is to come there: the tip of a tooth, or the top of a pipe.</param>
    public Dials Along(BaseButton[] tracks, float end = 0)
    {
        foreach (var (dial, track) in tracks.Index())
            _ = new Touch(track, () => !IsOver && dials[dial].IsShown, drop: () => Settle(dial, (int)MathF.Round((angles[dial] + dials[dial].Position.Y + end - dials[dial].FingerPlace.Y) / steps[dial])));
        return this;
    }

    /// <summary>Not turned, but pushed to the right, so far from one position to the next.</summary>
    public Dials Slide(float step) => Across(1).Step(step).Tick(step).Look((dial, way) => dials[dial].Position = dials[dial].Home + new Vector2(way, 0));

    /// <summary>Whoever lets go before it is pulled nearly all the way sees it spring back; a tap does not move it.</summary>
    public Dials Bolt() => this.Set(() => isBolt = true);

    /// <summary>A hand that points up at first: a tap on the rim of its dial turns it there, one on its hub by one.</summary>
    public Dials PointsToTap() => this.Set(() => pointsToTap = true);

    /// <summary>The sign before peeks out at the top of each, and a tap there brings it.</summary>
    public Dials Peeks() => this.Set(() => peeks = true);

    /// <summary>They can still be turned once the lock is open. That opens nothing more, and the next time the level is entered they stand at the answer.</summary>
    public Dials Loose() => this.Set(() => isLoose = true);

    /// <summary>What each dial drives along can be pulled as well, once its dial is there.</summary>
    public Dials Drive(BaseButton[] sliders, float perDegree)
    {
        this.perDegree = perDegree;
        foreach (var (dial, slider) in sliders.Index()) Take(dial, slider, () => Pull.Across);
        return this;
    }

    /// <summary>A cog that drives the first dial: a press on it turns that by so many positions.</summary>
    public Dials Cog(BaseButton cog, int notches)
    {
        var before = look;
        look = (dial, angle) =>
        {
            before(dial, angle);
            cog.Rotation = angle / notches;
        };
        if (sound != null && cog is ClickButton heard) heard.clickSnd = "none";
        _ = new Touch(cog, () => !IsOver, drop: () => TurnOn(0, notches), wheel: notch => TurnOn(0, notch * notches));
        return this;
    }

    /// <summary>What is pressed before a dial can be turned.</summary>
    public Dials Reach(Func<int, IEnumerable<BaseButton>> reach) => this.Set(() => this.reach = reach);

    // ----

    protected override bool IsOver => !isLoose && base.IsOver;

    void Take(int dial, BaseButton grip, Func<Pull> way)
    {
        if (sound != null && grip is ClickButton heard) heard.clickSnd = "none";
        Touch hand = null!;
        hand = new(grip, () => !IsOver && dials[dial].IsShown, take: () => Grab(dial), pull: () => Follow(dial, hand.Before, way()),
            drop: () => LetGo(dial), tap: () => Tap(dial), wheel: notch => TurnOn(dial, notch));
    }

    /// <summary>Degrees until a dial stands as before: more than one turn for the hands of a clock.</summary>
    float Whole(int dial) => positions[dial] * steps[dial];

    bool IsCircle(int dial) => MathF.Abs(pull == Pull.Round ? MathF.IEEERemainder(Whole(dial), 360) : MathF.Abs(Whole(dial)) - 360) < .1f;

    protected override void Mix(int[] dials)
    {
        foreach (int dial in dials) Now[dial] = QVTool.Random.Range(0, positions[dial]);
    }

    /// <summary>A dial that is still held may only pass the right position.</summary>
    protected override bool IsRight => !isHeld.Contains(true) && base.IsRight;

    void Grab(int dial)
    {
        if (IsOpening)
        {
            Judge();
            return;
        }
        Play(sound);
        dials[dial].StopTweens();
        (isHeld[dial], pulled[dial], far[dial]) = (true, 0, 0);
        stood = IsOnShortHand() ? angles[dial] : null;
    }

    /// <summary>The finger is nearer to the short hand of a clock than to the long one, and not out at its rim.</summary>
    bool IsOnShortHand()
    {
        const float Near = 20, Length = .65f;
        if (hands is not var (longHand, shortHand)) return false;
        var finger = Around(0, Finger.instance.Position);
        float toShort = Off(shortHand);
        return finger.Length() > Hub && finger.Length() < Length * dials[0].Bounds.Width / 2 && toShort < Near && toShort < Off(longHand);

        float Off(SceneObject hand) => MathF.Abs(MathF.IEEERemainder(MathF.Atan2(finger.X, -finger.Y) * QVTool.Math.Degrees - hand.Rotation, 360));
    }

    /// <summary>The short hand follows from hour to hour.</summary>
    void FollowHours(float before)
    {
        float to = before + MathF.Round(pulled[0] * Hours / 360) * 360;
        if (to == angles[0]) return;
        Play(sound);
        Show(0, to);
    }

    void Follow(int dial, Vector2 before, Pull pull)
    {
        if (IsOver) return;
        float last = Within(dial, angles[dial]);
        Vector2 from = Around(dial, before), to = Around(dial, Finger.instance.Position);
        if (stood is { } minutes)
        {
            pulled[dial] += Between(from, to);
            FollowHours(minutes);
            return;
        }
        float by = pull switch
        {
            Pull.Across => (to.X - from.X) / perDegree,
            Pull.Up => (from.Y - to.Y) / perDegree,
            _ => Between(from, to),
        };
        // A knob turns back at once from its end, a slider waits there for the finger.
        Show(dial, pull == Pull.Round ? Within(dial, angles[dial] + by) : angles[dial] + by);

        by = Within(dial, angles[dial]) - last;
        pulled[dial] += by;
        far[dial] += by * (pull == Pull.Round ? to.Length() / QVTool.Math.Degrees : MathF.Abs(perDegree));
        sinceTick += MathF.Abs(by);
        float between = tick ?? Math.Max(FineTick, MathF.Abs(steps[dial]));
        if (sinceTick <= between) return;
        sinceTick %= between;
        Play(sound);
    }

    void LetGo(int dial)
    {
        isHeld[dial] = false;
        if (IsOver) return;
        float rest = angles[dial] / steps[dial] - Now[dial];
        if (IsCircle(dial)) rest = MathF.IEEERemainder(rest, positions[dial]);
        if (isBolt) Settle(dial, Now[dial] + (int)(rest + MathF.CopySign(1 - Nearly, rest)));
        // One that was taken on its way to a position had not yet come there.
        else Settle(dial, Now[dial] + Touch.Notches(rest, rest * steps[dial] * pulled[dial] > 0 ? MathF.Abs(far[dial]) : 0));
    }

    void Tap(int dial)
    {
        isHeld[dial] = false;
        if (IsOver) return;
        Settle(dial, TappedTo(dial), isHeard: false);
    }

    void TurnOn(int dial, int notch)
    {
        Play(sound);
        Settle(dial, Now[dial] + notch, isHeard: false);
    }

    /// <summary>Turns a dial to a position, the shorter way round; what has ends stays between them.</summary>
    void Settle(int dial, int to, bool isHeard = true)
    {
        float step = steps[dial], from = angles[dial];
        if (IsCircle(dial)) from = to * step + MathF.IEEERemainder(from - to * step, Whole(dial));
        else (to, from) = (Math.Clamp(to, 0, positions[dial] - 1), Within(dial, from));
        Now[dial] = (to % positions[dial] + positions[dial]) % positions[dial];
        Keep();
        sinceTick = 0;
        if (isHeard && MathF.Abs(to * step - from) > .5f) Play(sound);
        dials[dial].StopTweens();
        Tween.Start(dials[dial], SettleSeconds, () => t => Show(dial, from + (to * step - from) * t)).Then(() =>
        {
            Rested?.Invoke();
            Judge();
        });
    }

    /// <summary>Where a tap turns it: a hand that points to taps to the finger, a tap on its hub and all others on by one, and from their end back to the first; the short hand of a clock goes on by an hour. A wheel also goes back by one, to the sign that peeks out at its top.</summary>
    int TappedTo(int dial)
    {
        if (isBolt) return Now[dial];
        if (stood != null) return Now[dial] + positions[dial] / Hours;
        if (!IsCircle(dial)) return (Now[dial] + 1) % positions[dial];
        var finger = Around(dial, Finger.instance.Position);
        if (!pointsToTap) return Now[dial] + (peeks && finger.Y < -steps[dial] * perDegree / 2 ? -1 : 1);
        if (finger.Length() <= Hub) return Now[dial] + 1;
        return (int)MathF.Round(QVTool.Math.StandardValue(MathF.Atan2(finger.X, -finger.Y) * QVTool.Math.Degrees, -steps[dial] / 2, 360 - steps[dial] / 2) / steps[dial]);
    }

    void Show(int dial, float angle)
    {
        angles[dial] = angle;
        look(dial, Within(dial, angle));
    }

    protected override void ShowRight()
    {
        for (int dial = 0; near > 0 && dial < dials.Length; dial++) Settle(dial, Answer[dial]);
    }

    float Within(int dial, float angle) => IsCircle(dial) ? angle : Math.Clamp(angle, 0, (positions[dial] - 1) * steps[dial]);

    protected override void Draw()
    {
        for (int i = 0; i < dials.Length; i++) Show(i, Now[i] * steps[i]);
    }

    /// <summary>A place in the window as the dial's surroundings see it, from its middle.</summary>
    Vector2 Around(int dial, Vector2 place) => Around(dials[dial], place);
    static Vector2 Around(SceneObject dial, Vector2 place) => dial.Beside(place) - dial.Position;
    static Vector2 OnScreen(SceneObject dial, Vector2 place) => dial.Seen(place + dial.Position);

    /// <summary>Degrees, to the right. Too near to its middle they would mean nothing.</summary>
    static float Between(Vector2 from, Vector2 to) => Math.Min(from.Length(), to.Length()) < Numb ? 0 : MathF.IEEERemainder(QVTool.Math.AngleForDeltaVector2(from, to), 360);

    /// <summary>By how many degrees a finger has just turned a thing round its middle.</summary>
    /// <param name="before">Where the finger was in the window.</param>
    public static float TurnBy(SceneObject dial, Vector2 before) => Between(Around(dial, before), Around(dial, Finger.instance.Position));

    /// <summary>Where the finger has to go in the window to turn it on by so many degrees.</summary>
    public static Vector2 Turned(SceneObject dial, float degrees)
    {
        var hand = Around(dial, Finger.instance.Position);
        return OnScreen(dial, hand.Length() < Numb ? new(Arm, 0) : Vector2.Transform(hand, Matrix3x2.CreateRotation(Math.Clamp(degrees, -Arm, Arm) / QVTool.Math.Degrees)));
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        for (int i = 0; i < dials.Length; i++)
        {
            if (Now[i] == answer[i]) continue;
            foreach (var button in reach(i)) yield return button;
            yield return new(dials[i], Pulling(i, answer[i] * steps[i])) { At = hands is var (longHand, _) ? OnScreen(dials[i], new Vector2(0, -Arm).Turned(longHand.Rotation)) : null };
        }
    }

    /// <summary>A hand that watches the dial while it turns it.</summary>
    IEnumerable<Vector2> Pulling(int dial, float to)
    {
        const int Longest = 40;
        for (int i = 0; i < Longest; i++)
        {
            float left = to - angles[dial];
            if (IsCircle(dial)) left = MathF.IEEERemainder(left, Whole(dial));
            if (MathF.Abs(left) < .1f) yield break;
            yield return pull switch
            {
                Pull.Round => Turned(dials[dial], left),
                Pull.Up => OnScreen(dials[dial], Around(dial, Finger.instance.Position) - new Vector2(0, left * perDegree)),
                _ => OnScreen(dials[dial], Around(dial, Finger.instance.Position) + new Vector2(left * perDegree, 0)),
            };
        }
    }
}
