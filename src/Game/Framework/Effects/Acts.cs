namespace Latchlight.Effects;

// Effects that belong to the moment of a press. Their results are saved elsewhere: as items, steps and clues.

/// <summary>Puts an item into the bar. The item is saved at the press, even in the brackets of a clip. It flies into the bar when the clip ends.</summary>
/// <param name="From">Where it flies from. Null means the pressed button.</param>
/// <param name="Picture">What shows it there, if that is something else.</param>
public sealed record Take(ItemPiece Piece, SceneObject? From, SceneObject? Picture = null) : Act
{
    /// <summary>The piece's row in the level's item table. Saved games know it by that. -1 if there is no such piece.</summary>
    public int Row { get; } = ToolData.instance.RowOf(Piece);

    /// <summary>True if a tap on the item in the bar opens a clue.</summary>
    internal bool ShowsClue => Row >= 0 && ToolData.instance.curToolArr[Row].showInfo is var info && info != "" && !ToolItem.IsDetail(info);

    protected override void Happen(RoomPart part)
    {
        Keep(part);
        var (place, size) = part.StartOf(From, Picture);
        Inventory.instance.PickUpAni(Row, place, size);
        if (part.IsToolWin && From != null) part.Runner.Given.Add(From);
        part.Runner.SavedAhead.Remove(this);
    }

    protected internal override void Keep(RoomPart part)
    {
        if (part.Runner.SavedAhead.Add(this)) Inventory.instance.AddToolData(Row);
    }
}

/// <summary>Removes an item from the bar. If the player never took it, it stays where it lies, but can't be taken any more.</summary>
public sealed record UseUp(int Item) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (Inventory.instance.GetItemById(Item) != null) Inventory.instance.useToolById(Item);
        else foreach (var (view, step) in WhereItLies())
        {
            view.Runner.SaveStep(step, RowRunner.Untaken);
            view.Run(view.Runner.RowOfUntaken(step));
        }
    }

    protected internal override void Keep(RoomPart part)
    {
        if (Inventory.instance.GetItemById(Item) is { } held) held.KeepUse();
        else foreach (var (view, step) in WhereItLies())
        {
            view.Runner.SaveStep(step, RowRunner.Untaken);
            view.Runner.Keep(view.Runner.RowOfUntaken(step));
        }
    }

    /// <summary>The steps that take the item.</summary>
    List<(RoomPart View, int Step)> WhereItLies() =>
        [.. from view in RoomManager.instance.Parts
            from press in view.Presses
            where press.Button is { IsThere: true, CanClick: true } && !view.Unneeded.Contains(press.Button)
            where press.Row.OfType<Take>().Any(take => take.Piece.Item == Item)
            from step in press.Row.OwnSteps()
            select (view, step)];
}

/// <summary>Saves a step and plays it.</summary>
/// <param name="Of">The class of the view that has the step. Null means the row's own view.</param>
/// <param name="Value">Computes the number that is saved with the step.</param>
public sealed record Do(Type? Of, int Step, Func<int> Value) : Act
{
    public override int? OwnStep => Of == null ? Step : null;

    public RoomPart ViewFrom(RoomPart part) => Of == null ? part : RoomManager.instance.Parts.Single(view => view.GetType() == Of);

    protected override void Happen(RoomPart part) => ViewFrom(part).Runner.DoStep(Step, Value());

    protected internal override void Keep(RoomPart part) => ViewFrom(part).Runner.KeepStep(Step, Value());
}

public sealed record Save(int Step, Func<int> Value) : Act
{
    protected override void Happen(RoomPart part) => part.Runner.SaveStep(Step, Value());

    protected internal override void Keep(RoomPart part) => part.Runner.SaveStep(Step, Value());
}

/// <summary>If the player has skipped the game before, this one solves itself, too. It is saved as soon as the first one is solved.</summary>
public sealed record SkipToo(GameBase Game) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (part.HasSkipped) Game.PassGame();
    }

    protected internal override void Keep(RoomPart part)
    {
        if (part.HasSkipped) part.Runner.KeepSolved(Game);
    }
}

/// <summary>Finishes a step of the walkthrough in this view, or sets how many of its actions are done. That may be fewer than before.</summary>
public sealed record Finish(int Step, int? Actions) : Act
{
    protected override void Happen(RoomPart part) => part.Walk.Finish(Step, Actions);

    protected internal override void Keep(RoomPart part) => part.Walk.Keep(Step, Actions);
}

/// <summary>The player does the first of these actions of the walkthrough that isn't done yet. Rows get this effect when the level is loaded.</summary>
public sealed record Deeds(List<Deed> Any) : Act
{
    protected override void Happen(RoomPart part) => part.Walk.Do(Any);

    protected internal override void Keep(RoomPart part) => part.Walk.Keep(Any);
}

/// <summary>Finishes the steps that only read the clues of a solved puzzle.</summary>
public sealed record Outdate(ISolvable Solved) : Act
{
    protected override void Happen(RoomPart part) => ForAll((walk, step) => walk.Finish(step));

    protected internal override void Keep(RoomPart part) => ForAll((walk, step) => walk.Keep(step));

    void ForAll(Action<Walkthrough, int> done)
    {
        foreach (var view in RoomManager.instance.Parts)
            foreach (int step in view.Walk.OutdatedBy(Solved)) done(view.Walk, step);
    }
}

public sealed record Clue(string Key, Func<string>? Value) : Act
{
    protected override void Happen(RoomPart part) => part.AddGameInfo(Key, Value?.Invoke());

    protected internal override void Keep(RoomPart part) => GameInfo.instance.addGameInfo(Key, Value?.Invoke());
}

public sealed record Forget(string Key) : Act
{
    protected override void Happen(RoomPart part) => GameInfo.instance.removeGameInfo(Key);

    protected internal override void Keep(RoomPart part) => GameInfo.instance.removeGameInfo(Key);
}

/// <summary>Plays a sound at once, or at each of the given seconds, in time with a clip.
/// Later sounds are dropped if the player leaves the close-up, and start over if the player presses again.</summary>
public sealed record Sound(string Name, double[] At) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (part.Runner.IsLeft) return; // the player no longer sees where the sound comes from
        if (At.Length == 0) Play();
        else part.Runner.PlayLater(this, Play);

        void Play() => AudioManager.instance.Play(Name);
    }
}

/// <summary>Plays a clip while input goes on. Afterwards everything looks as before.</summary>
public sealed record Replay(Anim Clip) : Act
{
    protected override void Happen(RoomPart part) => Clip.Flash();
}

/// <summary>Shows a phrase on a plate over the room until the next press.</summary>
public sealed record Tell(string Phrase) : Act
{
    protected override void Happen(RoomPart part) => GameManager.instance!.ShowHidGameInfo(Phrase);
}

/// <summary>Says "It doesn't work like this" if the player tried an item that doesn't fit.</summary>
/// <param name="ToBareHand">Also says it if no item was tried.</param>
public sealed record Refuse(bool ToBareHand = false) : Act
{
    protected override void Happen(RoomPart part) => part.Strays.Refuse(ToBareHand);
}

/// <summary>Marks its row as the one that solves the close-up. The view behind it says what happens then.</summary>
public sealed record Done(bool Stays) : Act
{
    protected override void Happen(RoomPart part) { }
}

/// <summary>Closes the view, unless the player has already left it.</summary>
public sealed record Close : Act
{
    protected override void Happen(RoomPart part)
    {
        part.Runner.Given.ForEach(thing => thing.Visible = false);
        part.DoWithBackBtn();
    }
}

/// <summary>Takes the player to any view of the level, unless they have already left this one.</summary>
public record Open(Type View) : Act
{
    public RoomPart To => RoomManager.instance.Parts.Single(view => view.GetType() == View);

    protected override void Happen(RoomPart part)
    {
        if (part.Runner.IsLeft) RoomManager.instance.Await(To);
        if (!RoomManager.instance.IsPlayerIn(part)) return;
        RoomManager.instance.GoTo(To);
    }

    protected internal override void Keep(RoomPart part) => RoomManager.instance.KeepRoom(To);
}

/// <summary>Opens the view of something beside the subject of this close-up, if the player could go there from the room, too.
/// The back button returns here. An item that lies in a view behind this one is taken at once.</summary>
public sealed record OpenBeside(RoomPart Where, SceneObject Thing) : Open(Where.GetType())
{
    /// <summary>Where it leads now. Null if the way there is shut.</summary>
    public RoomPart? Leads(RoomPart part) => To.NearestFrom(part);

    protected override void Happen(RoomPart part)
    {
        if (RoomManager.instance.CurrentRoomPart != part) return; // a quick second press, while the first one is opening a view
        if (part.IsWithin(To) && To.ItemCalled(Thing.Says("like")) is { } item) RoomManager.instance.TakeBeside(item);
        else if (Leads(part) is { } view) RoomManager.instance.GoBeside(view);
        else part.Strays.Answer(Finger.instance.Position);
    }
}

/// <summary>Ends the level without an exit. If the player has opened a close-up or a window meanwhile, the level waits until they are back.
/// The win is saved at the press that leads to it.</summary>
public sealed record EndLevel : Act
{
    protected override void Happen(RoomPart part)
    {
        if (IsTime()) GameManager.instance!.NextLevel();
        else Clock.instance.When(part, IsTime, () => GameManager.instance!.NextLevel());

        bool IsTime() => RoomManager.instance.IsInSight(part) || !RoomManager.instance.IsPlayerIn(part);
    }

    protected internal override void Keep(RoomPart part)
    {
        part.ExpectLastScene();
        GameManager.instance!.KeepWin();
    }
}

/// <summary>What the guide in a chapter's first level says and shows. The level must not depend on it.</summary>
public sealed record Lead(Action What) : Act
{
    protected override void Happen(RoomPart part) => What();
}

/// <summary>Plain code that runs in play and is never restored.</summary>
public sealed record Call(Action What) : Act
{
    protected override void Happen(RoomPart part) => What();
}
