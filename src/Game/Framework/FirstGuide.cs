namespace Latchlight;

/// <summary>Guides a new player through the first level of a chapter, if they want that.</summary>
/// <remarks>Each of these levels has a subclass that decides when to say what. The numbered lines are in content/texts/guide.tsv.
/// The first one asks whether the player wants a guide.</remarks>
public abstract class FirstGuide(RoomPart room)
{
    readonly HashSet<int> said = [];
    Wait? hand;

    protected static GameManager Game => GameManager.instance!;
    protected static QVData Player => QVData.instance;

    /// <summary>True until the player has finished or declined the guide.</summary>
    protected static bool Leads => !Player.isT;

    /// <summary>True once the guide has asked whether the player wants it.</summary>
    protected bool HasBegun => said.Count > 0;

    /// <summary>Says the first line. All ways stay closed until the player answers.</summary>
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

    /// <returns>False if the line was said before.</returns>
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

    /// <summary>Allows a line to be said again.</summary>
    protected void Forget(int line) => said.Remove(line);

    /// <summary>Points the hand at the next step and closes all other ways.</summary>
    protected void Point()
    {
        FreeWays(TipsStepManager.instance.CurStep?.View);
        hand?.Stop();
        if (Game.allCanClick) Game.onHint();
        else hand = Clock.instance.When(room, () => Game.allCanClick, Game.onHint); // a close-up is still opening, or an item is flying to the bar
    }

    /// <summary>Ends the guide. From here on the player finds the way alone.</summary>
    protected virtual void End()
    {
        Game.endShowYinDao();
        FreeWays();
    }

    /// <summary>Opens only the ways that lead to a view, or all ways, or none.</summary>
    protected void FreeWays(RoomPart? to = null, bool none = false)
    {
        foreach (var way in room.gotoButtons) way.CanClick = !none && (to == null || way.To != null && to.IsWithin(way.To));
    }
}
