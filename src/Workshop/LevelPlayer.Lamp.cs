using System.Numerics;

namespace Latchlight.Workshop;

// A player who knows nothing and asks the hint lamp.
public sealed partial class LevelPlayer
{
    const int HintsForStep = 30, Hints = 100;

    readonly List<string> shown = []; // by the lamp, lately

    /// <summary>Presses the lamp and does what it shows: presses where the hand points, with the thing that it chose; solves what the clue is for; lets it solve a game.</summary>
    void AskLamp()
    {
        if (QVData.instance.TipNum < Hints) QVData.instance.saveTipsNum(Hints);
        var part = Top;
        int done = Done;
        Touch(Game.LampPlace);
        if (IsWon) return;
        if (Game.PointsAt is { } place)
        {
            var button = run.Screen.ButtonAt(place);
            Note($"{button?.Panel.Name} {button?.Name ?? "nothing"}");
            if (MomentFor(button) is { } isRight) Wait(isRight);
            Touch(place);
        }
        else if (Game.HasWindow)
        {
            var skip = run.Screen.Panes.OfType<Panel>().FirstOrDefault(panel => panel is { Name: "skip", IsShown: true });
            Note(skip != null ? "the skip of a game" : "a clue");
            if (skip?.Find("yes") is BaseButton yes) Touch(yes.Middle);
            else
            {
                Back();
                if (TipsStepManager.instance.GetCurRoomStep() is { } step) Solve(step, Manner.Straight);
            }
        }
        else Note(Done == done && Top == part ? "nothing" : "the deed itself");
    }

    static int Done => Game.CurRoomSteps.Sum(step => step.TipIndex);

    void Note(string what) => shown.Add($"in {Top.id}: {what}");

    void Touch(Vector2 place)
    {
        run.Finger.Press(place);
        Pass();
        run.Finger.Release(place);
        Pass();
        if (GameManager.instance is null or { IsLeaving: true }) IsWon = true;
        else Settle();
    }

    LevelFault LostByLamp(RoomStep step) => new($"{Name(step)}: who only follows the hint lamp never does it. It showed {string.Join(", ", shown.TakeLast(4))}");
}
