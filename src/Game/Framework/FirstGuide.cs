namespace Latchlight;

/// <summary>Leads a new player by the hand through the first level of a chapter, if he wants that. A level's own guide says when it says what.</summary>
/// <remarks>Its lines stand in content/texts/guide.tsv, by the numbers here. The first one asks whether it shall lead.</remarks>
public abstract class FirstGuide(RoomPart room)
{
    readonly HashSet<int> said = [];
    Wait? hand;

    protected static GameManager Game => GameManager.instance!;
    protected static QVData Player => QVData.instance;

    /// <summary>The player has not been led yet, and has not declined.</summary>
    protected static bool Leads => !Player.isT;

    /// <summary>The guide has asked whether it shall lead.</summary>
    protected bool HasBegun => said.Count > 0;

    /// <summary>The first line: until it is answered, no way is open.</summary>
    protected void Ask(Action yes)
    {
        said.Add(1);
        Game.startShowYinDao();
        FreeWays(none: true);
        Game.ShowDialog(1, yes, no: Decline);
    }

    protected virtual void Decline()
    {
        Game.dialogNew?.hide();
        Game.endShowYinDao();
        Game.endShowYinDao1();
        Game.endShowYinDao2();
        FreeWays();
    }

    /// <returns>False if it was said before.</returns>
    protected bool Say(int line, Action then)
    {
        if (!said.Add(line)) return false;
        Game.ShowDialog(line, () =>
        {
            Game.dialogNew?.hide();
            then();
        });
        return true;
    }

    /// <summary>A line may be said once more.</summary>
    protected void Forget(int line) => said.Remove(line);

    /// <summary>The hand shows the next step, and no other way is open.</summary>
    protected void Point()
    {
        FreeWays(TipsStepManager.instance.CurStep?.roomId);
        hand?.Stop();
        if (Game.allCanClick) Game.onHint();
        else hand = Clock.instance.When(room, () => Game.allCanClick, Game.onHint); // a close-up still opens, or a thing flies to the bar
    }

    /// <summary>From here on the player finds the way himself.</summary>
    protected virtual void End()
    {
        Game.endShowYinDao();
        FreeWays();
    }

    /// <summary>The ways that lead to a view, or all, or none.</summary>
    protected void FreeWays(string? to = null, bool none = false)
    {
        foreach (var way in room.gotoButtons) way.CanClick = !none && (to == null || $"{to}_".StartsWith($"{room.id}_{way.roomId}_"));
    }
}
