namespace Latchlight;

/// <summary>A lock of knobs, slides or dials on a 3D object.</summary>
public sealed class SpaceDials : Lock
{
    readonly ClickButton[] knobs;
    readonly Grip[] grips;

    internal SpaceDials(RoomPart part, ClickButton[] knobs, int[] stops, int[] answer, int[]? start, string? clue, string? sound, Func<float, Stance>? way)
        : base(part, start ?? new int[answer.Length], answer, clue)
    {
        this.knobs = knobs;
        grips = [.. knobs.Select((knob, i) => knob.Whole!.Let(knob, stops[i], way ?? (stop => new(yaw: stop * 360 / stops[i]))))];
        foreach (var (i, grip) in grips.Index())
        {
            knobs[i].clickSnd = "none";
            grip.IsFree = () => !IsOver;
            grip.Passed += () => Play(sound);
            grip.Chosen += stop =>
            {
                if (IsOver) return;
                Now[i] = stop;
                Turn(end => grip.Settle(stop).Then(end));
            };
        }
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        knobs.Index().Where(knob => Now[knob.Index] != answer[knob.Index]).Select(knob => new Gesture(knob.Item, grips[knob.Index].HandTo(answer[knob.Index])));

    protected override void Draw()
    {
        foreach (var (i, grip) in grips.Index()) grip.Stand(Now[i]);
    }
}
