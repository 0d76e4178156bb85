using System.Numerics;

namespace Latchlight;

/// <summary>The two hands of a clock. The minute hand moves the hour hand along.
/// If the player pulls the hour hand itself, it goes from hour to hour and the minutes stay.</summary>
public sealed class ClockDial : Dials
{
    const int Hours = 12;
    const float CogDegrees = 30; // a pull round a cog counts as another press after this many

    readonly SceneObject minuteHand, hourHand;
    readonly List<(BaseButton Wheel, int Notches)> cogs = [];
    float? minutes; // the angle of the minute hand when the player took the hour hand; null while the player holds no hour hand
    float pulledHours; // how many degrees the finger has turned the hour hand

    internal ClockDial(RoomPart part, BaseButton dial, SceneObject minuteHand, SceneObject hourHand,
        int positions, int[] answer, int[]? start, string? clue, string? sound)
        : base(part, [dial], [positions], answer, start, clue, sound)
    {
        (this.minuteHand, this.hourHand) = (minuteHand, hourHand);
        Step(Hours * 360f / positions).Look((_, angle) =>
        {
            (minuteHand.Rotation, hourHand.Rotation) = (angle, angle / Hours);
            foreach (var (wheel, notches) in cogs) wheel.Rotation = angle / notches;
        });
    }

    /// <summary>A cog that drives the clock. A press on the cog turns the minute hand by this many positions.</summary>
    public ClockDial Cog(BaseButton cog, int notches)
    {
        cogs.Add((cog, notches));
        if (sound != null && cog is ClickButton heard) heard.clickSnd = "none";
        cog.LetStep(() => !IsOver, before => Stepping.PulledAround(cog, before) / CogDegrees, way => TurnOn(0, way * notches));
        return this;
    }

    protected override void Grab(int dial)
    {
        base.Grab(dial);
        (minutes, pulledHours) = (IsOnHourHand() ? angles[0] : null, 0);
    }

    /// <summary>True if the finger is closer to the hour hand than to the minute hand, and not out at the rim.</summary>
    bool IsOnHourHand()
    {
        const float Near = 20, Length = .65f;
        var finger = Around(dials[0], Finger.instance.Position);
        float toHour = Off(hourHand);
        return finger.Length() > Hub && finger.Length() < Length * dials[0].Bounds.Width / 2 && toHour < Near && toHour < Off(minuteHand);

        float Off(SceneObject hand) => MathF.Abs(MathF.IEEERemainder(MathF.Atan2(finger.X, -finger.Y) * QVTool.Math.Degrees - hand.Rotation, 360));
    }

    protected override void Follow(int dial, Vector2 before, Pull pull)
    {
        if (minutes is not { } from)
        {
            base.Follow(dial, before, pull);
            return;
        }
        pulledHours += TurnBy(dials[0], before);
        float to = from + MathF.Round(pulledHours * Hours / 360) * 360;
        if (to == angles[0]) return;
        Play(sound);
        Show(0, to);
    }

    /// <summary>The minute hand goes on to the next five minutes, or to the next mark if the marks are further apart.</summary>
    protected override int Next(int dial, int notches)
    {
        int mark = Math.Max(1, positions[0] / (Hours * Hours));
        return ((notches > 0 ? Now[0] : Now[0] + mark - 1) / mark + notches) * mark;
    }

    /// <summary>A tap on the hour hand moves it by an hour.</summary>
    protected override int TappedTo(int dial) => minutes == null ? base.TappedTo(dial) : Now[0] + positions[0] / Hours;

    protected override Vector2? GripOf(int dial) => OnScreen(dials[0], new Vector2(0, -Arm).Turned(minuteHand.Rotation));
}
