using Engine;

namespace Latchlight;

/// <summary>Things that each tap turns on by one position, the right button back, a pull or the mouse's wheel both ways: cups, knobs, tiles. Position 0 is how they are drawn.</summary>
public sealed class Turns : Lock
{
    readonly ClickButton[] buttons;
    readonly int positions;
    readonly string? sound;
    readonly double seconds;
    SceneObject[] turning;
    float step;

    internal Turns(RoomPart part, ClickButton[] buttons, int positions, int[] answer, int[]? start, string? clue, string? sound, double seconds)
        : base(part, start ?? new int[answer.Length], answer, clue)
    {
        (this.buttons, this.positions, this.sound, this.seconds) = (buttons, positions, sound, seconds);
        (turning, step) = (buttons, 360f / positions);
        foreach (var (i, button) in buttons.Index())
        {
            if (sound != null) button.clickSnd = "none";
            TurnBothWays(button, by => TurnOn(i, by));
        }
    }

    // ---- its words

    /// <summary>What turns, if not the buttons themselves.</summary>
    public Turns Turning(SceneObject[] things) => this.Set(() => turning = things);

    /// <summary>Degrees from one position to the next, if they do not fill a circle or run the other way.</summary>
    public Turns Step(float degrees) => this.Set(() => step = degrees);

    // ----

    protected override IEnumerable<Gesture> WayTo(int[] answer) =>
        buttons.SelectMany((button, i) => Enumerable.Repeat<Gesture>(button, (answer[i] - Now[i] + positions) % positions));

    void TurnOn(int i, int by)
    {
        if (IsOver) return;
        Play(sound);
        Now[i] = (Now[i] + by + positions) % positions;
        Turn(end => turning[i].TurnBy(by * step, seconds).Then(end), isQuick: true);
    }

    protected override void Draw()
    {
        for (int i = 0; i < turning.Length; i++)
        {
            turning[i].StopTweens();
            turning[i].Rotation = Now[i] * step;
        }
    }
}
