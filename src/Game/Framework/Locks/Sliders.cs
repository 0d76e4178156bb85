using System.Numerics;

namespace Latchlight;

/// <summary>Sliders, beads or bolts that the player pushes along a line. They stop at its ends.</summary>
public sealed class Sliders : Dials
{
    const float Nearly = .85f; // of the way to the next position: how far the player must pull a bolt

    bool isBolt;

    internal Sliders(RoomPart part, BaseButton[] sliders, int positions, int[] answer, int[]? start, string? clue, string? sound)
        : base(part, sliders, [.. sliders.Select(_ => positions)], answer, start, clue, sound) { }

    /// <summary>The player pushes them up, by this distance from one position to the next.</summary>
    public Sliders Rise(float step) => this.Set(() =>
        Up(1).Step(step).Tick(step).Look((slider, height) => dials[slider].Position = dials[slider].Home - new Vector2(0, height)));

    /// <summary>The player pushes them to the right, by this distance from one position to the next.</summary>
    public Sliders Slide(float step) => this.Set(() =>
        Across(1).Step(step).Tick(step).Look((slider, way) => dials[slider].Position = dials[slider].Home + new Vector2(way, 0)));

    /// <summary>The tracks that the sliders rise along. If the player presses a track, its slider comes to the finger.</summary>
    /// <param name="end">The distance from the slider's place down to the end that should reach the finger: the tip of a tooth, or the top of a pipe.</param>
    public Sliders Along(BaseButton[] tracks, float end = 0)
    {
        foreach (var (slider, track) in tracks.Index())
            _ = new Touch(track, () => !IsOver && dials[slider].IsShown, drop: () => ComeToFinger(slider));
        return this;

        void ComeToFinger(int slider)
        {
            float rise = dials[slider].Position.Y + end - dials[slider].FingerPlace.Y;
            Settle(slider, (int)MathF.Round((angles[slider] + rise) / steps[slider]));
        }
    }

    /// <summary>A slider springs back unless the player pulls it nearly all the way. A tap doesn't move it.</summary>
    public Sliders Bolt() => this.Set(() => isBolt = true);

    protected override bool IsCircle(int slider) => false;
    protected override int NotchesFor(int slider, float way) => isBolt ? (int)(way + MathF.CopySign(1 - Nearly, way)) : base.NotchesFor(slider, way);
    protected override int TappedTo(int slider) => isBolt ? Now[slider] : base.TappedTo(slider);
}
