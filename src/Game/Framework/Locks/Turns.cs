using Engine;

namespace Latchlight;

/// <summary>Things that each tap turns on by one position: cups, knobs, tiles. Position 0 is how they are drawn.</summary>
public sealed class Turns : Lock
{
    readonly ClickButton[] buttons;
    readonly SceneObject[] turning;
    readonly int positions;
    readonly float step;
    readonly string? sound;
    readonly double seconds;

    internal Turns(RoomPart part, ClickButton[] buttons, int positions, int[] answer, int[]? start, string? clue, string? sound, SceneObject[]? turning, float? step, double seconds, double winAfter)
        : base(part, start ?? new int[answer.Length], answer, clue, winAfter)
    {
        (this.buttons, this.positions, this.sound, this.seconds) = (buttons, positions, sound, seconds);
        (this.turning, this.step) = (turning ?? buttons, step ?? 360f / positions);
        for (int i = 0; i < buttons.Length; i++)
        {
            int tapped = i;
            if (sound != null) buttons[i].clickSnd = "none";
            buttons[i].onDown += () => Tap(tapped);
        }
        Draw();
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer) =>
        buttons.SelectMany((button, i) => Enumerable.Repeat<Gesture>(button, (answer[i] - Now[i] + positions) % positions));

    void Tap(int i)
    {
        if (IsOver) return;
        Play(sound);
        Now[i] = (Now[i] + 1) % positions;
        Turn(end => turning[i].TurnBy(step, seconds).Then(end), isQuick: true);
    }

    protected override void Draw()
    {
        for (int i = 0; i < turning.Length; i++)
        {
            Run.Current.Clock.StopTweens(turning[i]);
            turning[i].Rotation = Now[i] * step;
        }
    }
}
