using System.Numerics;

namespace Latchlight;

/// <summary>Dials that follow the finger and settle on the nearest position when the player lets go. Position 0 is how they are drawn.</summary>
/// <remarks>Dials whose positions fill one or more circles turn round and round. Others stop at their ends, such as a knob that drives a slider.
/// A tap turns a dial by one position, and the mouse wheel turns it both ways.</remarks>
public class Dials : Lock
{
    const double SettleSeconds = .4;
    const float Numb = 8; // closer to the middle than this, a finger turns nothing
    protected const float Hub = 20; // closer to the middle than this, a tap points nowhere
    protected const float Arm = 60; // the automatic player turns a dial by at most this many degrees at a time, and holds it this far from its middle
    const float FineTick = 30; // degrees between two ticks, if the positions are closer together

    protected enum Pull { Round, Across, Up }

    protected readonly BaseButton[] dials;
    protected readonly int[] positions;
    protected readonly float[] steps, angles;
    protected readonly string? sound;
    readonly float[] pulled; // how many degrees the finger has turned each dial
    readonly float[] far; // how far the finger went for that
    readonly bool[] isHeld;
    Pull pull;
    float perDegree = 4, sinceTick;
    float? tick;
    bool pointsToTap, peeks, isLoose, isNear;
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

    /// <summary>Raised when a dial has come to rest on a position.</summary>
    public event Action? Rested;

    // ---- its options

    /// <summary>The degrees from one position to the next, if the positions don't fill a circle.</summary>
    public Dials Step(float degrees) => this.Set(() => Array.Fill(steps, degrees));

    /// <summary>The degrees from one tick to the next, if the dial doesn't tick at each position.</summary>
    public Dials Tick(float degrees) => this.Set(() => tick = degrees);

    /// <summary>Says how to show a dial at an angle. Use it if anything but the dial's own button turns.</summary>
    /// <param name="look">The angle is below 0 if the player turns the dial back past its start.</param>
    public Dials Look(Action<int, float> look) => this.Set(() => this.look = look);

    /// <summary>The objects that turn, if they aren't the buttons themselves.</summary>
    public Dials Turning(SceneObject[] things) => Look((dial, angle) => things[dial].Rotation = angle);

    /// <summary>The player pulls the dials sideways. Pulling to the right turns them forward.</summary>
    /// <param name="perDegree">The distance to pull for one degree. Below 0, the dials turn the other way.</param>
    public Dials Across(float perDegree = 4) => this.Set(() => (pull, this.perDegree) = (Pull.Across, perDegree));

    /// <summary>The player pulls the dials up and down. Pulling up turns them forward.</summary>
    public Dials Up(float perDegree = 4) => this.Set(() => (pull, this.perDegree) = (Pull.Up, perDegree));

    /// <summary>For a hand that points up at first. A tap on the rim turns the hand there, and a tap on the hub turns it by one position.</summary>
    public Dials PointsToTap() => this.Set(() => pointsToTap = true);

    /// <summary>The previous sign peeks out at the top of each dial, and a tap there brings it back.</summary>
    public Dials Peeks() => this.Set(() => peeks = true);

    /// <summary>The lock also opens if dials are up to this many positions away from the answer. They then turn to the answer.</summary>
    /// <param name="near">One number for each dial, or one for all.</param>
    public Dials Near(params int[] near)
    {
        isNear = true;
        return this.Judged(fits => (now, answer) => fits(Rounded(now, answer), answer));

        int[] Rounded(int[] now, int[] answer) => [.. now.Select((at, dial) => IsClose(dial, at - answer[dial]) ? answer[dial] : at)];

        bool IsClose(int dial, int way) => MathF.Abs(IsCircle(dial) ? MathF.IEEERemainder(way, positions[dial]) : way) <= near[Math.Min(dial, near.Length - 1)];
    }

    /// <summary>The player can still turn the dials after the lock is open. When they return to the level, the dials show the answer.</summary>
    public Dials Loose() => this.Set(() => isLoose = true);

    /// <summary>The sliders that the dials drive. The player can also pull a slider itself, once its dial is visible.</summary>
    public Dials Drive(BaseButton[] sliders, float perDegree)
    {
        this.perDegree = perDegree;
        foreach (var (dial, slider) in sliders.Index()) Take(dial, slider, () => Pull.Across);
        return this;
    }

    /// <summary>The buttons to press before a dial can be turned.</summary>
    public Dials Reach(Func<int, IEnumerable<BaseButton>> reach) => this.Set(() => this.reach = reach);

    // ----

    protected override bool IsOver => !isLoose && base.IsOver;

    void Take(int dial, BaseButton grip, Func<Pull> way)
    {
        if (sound != null && grip is ClickButton heard) heard.clickSnd = "none";
        Touch hand = null!;
        hand = new(grip, () => !IsOver && dials[dial].IsShown, take: () => Grab(dial), pull: () => { if (!IsOver) Follow(dial, hand.Before, way()); },
            drop: () => LetGo(dial), tap: () => Tap(dial), wheel: notch => TurnOn(dial, Next(dial, notch) - Now[dial]));
    }

    /// <summary>The degrees after which a dial looks as before. For a clock, that is more than one turn.</summary>
    float Whole(int dial) => positions[dial] * steps[dial];

    protected virtual bool IsCircle(int dial) => MathF.Abs(pull == Pull.Round ? MathF.IEEERemainder(Whole(dial), 360) : MathF.Abs(Whole(dial)) - 360) < .1f;

    protected override void Mix(int[] dials)
    {
        foreach (int dial in dials) Now[dial] = QVTool.Random.Range(0, positions[dial]);
    }

    /// <summary>False while the player holds a dial, because it may only be passing the right position.</summary>
    protected override bool IsRight => !isHeld.Contains(true) && base.IsRight;

    protected virtual void Grab(int dial)
    {
        if (IsOpening)
        {
            Judge();
            return;
        }
        Play(sound);
        dials[dial].StopTweens();
        (isHeld[dial], pulled[dial], far[dial]) = (true, 0, 0);
    }

    protected virtual void Follow(int dial, Vector2 before, Pull pull)
    {
        float last = Within(dial, angles[dial]);
        Vector2 from = Around(dial, before), to = Around(dial, Finger.instance.Position);
        float by = pull switch
        {
            Pull.Across => (to.X - from.X) / perDegree,
            Pull.Up => (from.Y - to.Y) / perDegree,
            _ => Between(from, to),
        };
        // At its end, a knob turns back as soon as the finger does. A slider waits until the finger is back where the slider is.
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
        Settle(dial, Now[dial] + NotchesFor(dial, rest));
    }

    /// <summary>How many positions a dial moves on when the player lets go. A dial that was caught on its way to a position hasn't reached it yet.</summary>
    /// <param name="way">How far it is from its last position, in positions.</param>
    protected virtual int NotchesFor(int dial, float way) => Touch.Notches(way, way * steps[dial] * pulled[dial] > 0 ? MathF.Abs(far[dial]) : 0);

    void Tap(int dial)
    {
        if (MathF.Abs(pulled[dial]) > MathF.Abs(steps[dial]) / 2) // not a tap, but a short pull that has reached another position
        {
            LetGo(dial);
            return;
        }
        isHeld[dial] = false;
        if (IsOver) return;
        Settle(dial, TappedTo(dial), isHeard: false);
    }

    protected void TurnOn(int dial, int notch)
    {
        Play(sound);
        Settle(dial, Now[dial] + notch, isHeard: false);
    }

    /// <summary>Turns a dial to a position, by the shorter way. A dial with ends never goes past them.</summary>
    protected void Settle(int dial, int to, bool isHeard = true)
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

    /// <summary>The position that a tap turns a dial to: forward by one, and from its end back to the first position.</summary>
    /// <remarks>A hand with <see cref="PointsToTap"/> turns to the finger, unless the tap is on its hub.
    /// A wheel with <see cref="Peeks"/> turns back by one if the tap is on the sign at its top.</remarks>
    protected virtual int TappedTo(int dial)
    {
        if (!IsCircle(dial)) return (Now[dial] + 1) % positions[dial];
        var finger = Around(dial, Finger.instance.Position);
        if (!pointsToTap) return Next(dial, peeks && finger.Y < -steps[dial] * perDegree / 2 ? -1 : 1);
        if (finger.Length() <= Hub) return Now[dial] + 1;
        float degrees = MathF.Atan2(finger.X, -finger.Y) * QVTool.Math.Degrees;
        return (int)MathF.Round(QVTool.Math.StandardValue(degrees, -steps[dial] / 2, 360 - steps[dial] / 2) / steps[dial]);
    }

    /// <summary>The position that a tap or some notches of the mouse wheel turn a dial to.</summary>
    protected virtual int Next(int dial, int notches) => Now[dial] + notches;

    protected void Show(int dial, float angle)
    {
        angles[dial] = angle;
        look(dial, Within(dial, angle));
    }

    protected override void ShowRight(int[] answer)
    {
        for (int dial = 0; isNear && dial < dials.Length; dial++) Settle(dial, answer[dial]);
    }

    float Within(int dial, float angle) => IsCircle(dial) ? angle : Math.Clamp(angle, 0, (positions[dial] - 1) * steps[dial]);

    protected override void Draw()
    {
        for (int i = 0; i < dials.Length; i++) Show(i, Now[i] * steps[i]);
    }

    /// <summary>A place in the window, counted from the dial's middle. It doesn't turn with the dial.</summary>
    Vector2 Around(int dial, Vector2 place) => Around(dials[dial], place);

    protected static Vector2 Around(SceneObject dial, Vector2 place) => dial.PositionAt(place) - dial.Position;
    protected static Vector2 OnScreen(SceneObject dial, Vector2 place) => dial.OnScreenAt(place + dial.Position);

    /// <summary>The degrees from one place to another, clockwise. 0 if one of them is too close to the middle to mean anything.</summary>
    static float Between(Vector2 from, Vector2 to) =>
        Math.Min(from.Length(), to.Length()) < Numb ? 0 : MathF.IEEERemainder(QVTool.Math.AngleForDeltaVector2(from, to), 360);

    /// <summary>How many degrees the finger has just turned an object around its middle.</summary>
    /// <param name="before">The finger's previous place in the window.</param>
    public static float TurnBy(SceneObject dial, Vector2 before) => Between(Around(dial, before), Around(dial, Finger.instance.Position));

    /// <summary>Where the finger must go in the window to turn an object by this many degrees.</summary>
    public static Vector2 Turned(SceneObject dial, float degrees)
    {
        var hand = Around(dial, Finger.instance.Position);
        return OnScreen(dial, hand.Length() < Numb ? new(Arm, 0) : hand.Turned(Math.Clamp(degrees, -Arm, Arm)));
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        for (int i = 0; i < dials.Length; i++)
        {
            if (Now[i] == answer[i]) continue;
            foreach (var button in reach(i)) yield return button;
            yield return new(dials[i], Pulling(i, answer[i] * steps[i])) { At = GripOf(i) };
        }
    }

    /// <summary>Where in the window the automatic player takes a dial. Null for its middle.</summary>
    protected virtual Vector2? GripOf(int dial) => null;

    /// <summary>The places that the finger moves to in order to turn a dial to an angle. Each depends on how far the dial has turned by then.</summary>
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
