using System.Numerics;

namespace Latchlight.Workshop;

// A player who knows nothing and follows the hint lamp.
public sealed partial class LevelPlayer
{
    const int HintsForStep = 30, Hints = 100;

    readonly List<string> shown = []; // what the lamp has shown so far

    void PlayByLamp(Manner manner)
    {
        for (int most = -1; !IsWon; FollowLamp())
        {
            if (manner != Manner.Remembers || Done <= most) continue; // leaving has undone something: don't leave again
            most = Done;
            var before = Top;
            Guess(isSure: true);
            if (IsWon) return;
            if (Top != before) GoHome();
        }
    }

    /// <summary>Does only what the lamp shows, until an action of the walkthrough is done.</summary>
    public void FollowLamp()
    {
        int done = Done;
        for (int hints = 0; !IsWon && Done == done; hints++)
        {
            if (hints == HintsForStep)
                throw new LevelFault($"{Name(TipsStepManager.instance.CurStep!)}: a player who only follows the hint lamp never gets this done. "
                    + $"The lamp showed {string.Join(", ", shown.TakeLast(4))}");
            AskLamp();
        }
    }

    /// <summary>Presses the lamp and does what it shows: presses where the hand points, solves what a clue is for, or lets the lamp solve a game.</summary>
    void AskLamp()
    {
        if (QVData.instance.TipNum < Hints) QVData.instance.saveTipsNum(Hints);
        var part = Top;
        int done = Done;
        TouchAndWait(Game.LampPlace);
        if (IsWon) return;
        if (Game.PointsAt is { } place)
        {
            var button = run.Screen.ButtonAt(place);
            Note($"{button?.Panel.Name} {button?.Name ?? "nothing"}");
            if (button == null && Top.Panel.Objects.OfType<BaseButton>().FirstOrDefault(IsInTheDarkThere) is { } dark)
            {
                Press(dark);
                return;
            }
            if (MomentFor(button) is { } isRight) Wait(isRight);
            var behind = Wanted();
            TouchAndWait(place, behind != null && shown.Count(same => same == shown[^1]) > 2 ? () => CanPress(behind) : null);
            if (behind != null && !IsWon && run.Clock.IsBusy && CanPress(behind)) TouchAndWait(behind.Middle); // the button is visible only for a moment

            bool IsInTheDarkThere(BaseButton other) => other.Torch != null && CanPress(other) && Vector2.Distance(other.Middle, place) < 1;
        }
        else if (Game.HasWindow)
        {
            var skip = run.Screen.Panes.OfType<Panel>().FirstOrDefault(panel => panel is { Name: "skip", IsShown: true });
            Note(skip != null ? "the skip of a game" : "a clue");
            if (skip?.Find("yes") is BaseButton yes) TouchAndWait(yes.Middle);
            else
            {
                Back();
                if (TipsStepManager.instance.GetCurRoomStep() is { } step && !CanSkip(step)) Solve(step, Manner.Straight);
            }
        }
        else Note(Done == done && Top == part ? "nothing" : "the action itself");
    }

    /// <summary>True if the top view has a game that can be played now. The lamp must then offer to skip it.</summary>
    static bool CanSkip(RoomStep step) => Top.IsPlayable && step.actions.Skip(step.TipIndex).Any(next => next.type == TipAction.Type.PassGame);

    static int Done => Game.CurRoomSteps.Sum(step => step.TipIndex);

    void Note(string what) => shown.Add($"in {Top.id}: {what}");

    /// <summary>The button that the next action needs, if the top view still hides it.</summary>
    public static BaseButton? Wanted() =>
        TipsStepManager.instance.GetCurRoomStep() is { } step && TargetOf(step.actions[step.TipIndex]) is { } name
        && Top.Hints.Target(name) is { } target && !CanPress(target) ? target : null;

    void TouchAndWait(Vector2 place, Func<bool>? until = null)
    {
        Touch(place);
        Pass();
        if (GameManager.instance is null or { IsLeaving: true }) IsWon = true;
        else Settle(until);
    }
}
