namespace Latchlight.Effects;

// What belongs to the moment of a press. Much of it is kept in other ways: things in the bar, steps, clues.

/// <summary>A piece goes into the bar. In the brackets of a clip, too, it is saved at the press; it is seen to fly at the clip's end.</summary>
public sealed record Take(int Row, SceneObject? From) : Act
{
    bool isKept;

    protected override void Happen(RoomPart part)
    {
        Keep(part);
        Inventory.instance.PickUpAni(Row, part.PlaceOf(From));
        isKept = false;
    }

    protected internal override void Keep(RoomPart part)
    {
        if (!isKept) Inventory.instance.AddToolData(Row);
        isKept = true;
    }
}

/// <summary>Takes a thing out of the bar, if the player has it. Where it was only read it is gone, too: nobody needs it any more.</summary>
public sealed record UseUp(int Item) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (Inventory.instance.GetItemById(Item) != null) Inventory.instance.useToolById(Item);
        else foreach (var step in WhereItLies()) step.Play(part);
    }

    protected internal override void Keep(RoomPart part)
    {
        if (Inventory.instance.GetItemById(Item) is { } held) held.KeepUse();
        else foreach (var step in WhereItLies()) step.Keep(part);
    }

    List<Do> WhereItLies() => [.. from view in RoomManager.instance.Parts
                                  from press in view.Presses
                                  where press.Button.Active && press.Row.OfType<Take>().Any(take => ToolData.instance.curToolArr[take.Row].itemid == Item)
                                  from own in press.Row.OfType<Do>()
                                  where own.Of == null && view.SavedSteps[own.Step].Row.OfType<AtSight>().Flattened().OfType<Clue>().Any(clue => GameInfo.instance.checkGameInfo(clue.Key, false))
                                  select new Do(view.GetType(), own.Step, () => 0)];
}

/// <summary>Keeps a step and plays it.</summary>
/// <param name="Of">The class of the view whose step it is, if that is not the row's own.</param>
/// <param name="Value">The number that the step carries, as things stand then.</param>
public sealed record Do(Type? Of, int Step, Func<int> Value) : Act
{
    public RoomPart ViewFrom(RoomPart part) => Of == null ? part : RoomManager.instance.Parts.Single(view => view.GetType() == Of);

    protected override void Happen(RoomPart part)
    {
        int value = Value();
        var view = ViewFrom(part);
        view.KeepStep(Step, value);
        view.Walk.DeedsBy(Step).Play(view);
        view.PlayStep(Step, value);
    }

    protected internal override void Keep(RoomPart part) => ViewFrom(part).KeepStep(Step, Value());
}

public sealed record Save(int Step, Func<int> Value) : Act
{
    protected override void Happen(RoomPart part) => part.SaveStep(Step, Value());

    protected internal override void Keep(RoomPart part) => part.SaveStep(Step, Value());
}

/// <summary>A step of the walkthrough in this view is finished, or so many of its actions are done: also fewer than before, when a condition was lost.</summary>
public sealed record Finish(int Step, int? Actions) : Act
{
    protected override void Happen(RoomPart part) => part.Walk.Finish(Step, Actions);

    protected internal override void Keep(RoomPart part) => part.Walk.Keep(Step, Actions);
}

/// <summary>A press does an action of the walkthrough: of these, the first that is not done yet.</summary>
public sealed record Deeds(List<Deed> Any) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (Next(part) is { } deed) part.Walk.Reach(deed.Step, part.Walk.CountAfter(deed));
    }

    protected internal override void Keep(RoomPart part)
    {
        if (Next(part) is { } deed) part.Walk.Keep(deed.Step, part.Walk.CountAfter(deed));
    }

    Deed? Next(RoomPart part) => Any.Find(deed => part.Steps[deed.Step].TipIndex <= deed.Index);
}

/// <summary>The riddle is solved: what only told its answer counts as read.</summary>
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

/// <summary>At once, or once at each of these seconds from now: the beats of a clip. Whoever goes back before hears no more of them, nor does whoever presses again: they begin anew.</summary>
public sealed record Sound(string Name, double[] At) : Act
{
    int times;

    protected override void Happen(RoomPart part)
    {
        if (part.IsLeft) return; // the sound belongs to what is no longer seen
        if (At.Length == 0) Play();
        var now = (part.TimesLeft, ++times);
        foreach (double seconds in At) Clock.instance.After(part, seconds, () =>
        {
            if ((part.TimesLeft, times) == now) Play();
        });

        void Play() => AudioManager.instance.Play(Name);
    }
}

/// <summary>A clip that is seen in passing, while input goes on. Then all stands as before.</summary>
public sealed record Replay(Anim Clip) : Act
{
    protected override void Happen(RoomPart part) => Clip.Flash();
}

/// <summary>A phrase stands on a plate over the room until the next press.</summary>
public sealed record Tell(string Phrase) : Act
{
    protected override void Happen(RoomPart part) => GameManager.instance!.ShowHidGameInfo(Phrase);
}

/// <summary>"It doesn't work like this": what a thing says to an item that does not fit. One that only stayed in hand after a use, or is looked at in its own window, was not tried: that hand counts as bare.</summary>
/// <param name="ToBareHand">Also where nothing was tried.</param>
public sealed record Refuse(bool ToBareHand = false) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (!part.IsToolWin) Inventory.instance.PutAwaySeen();
        if (ToBareHand || Inventory.instance is { NewInHand: >= 0, selectItem: { } held } && held.popShow != part.id) part.TurnDown();
    }
}

/// <summary>Says that its row solves the close-up. What follows from that stands in the view behind it.</summary>
public sealed record SolvesView : Act
{
    protected override void Happen(RoomPart part) { }
}

/// <summary>Closes the view, unless the player has left it by then.</summary>
public sealed record Close : Act
{
    protected override void Happen(RoomPart part) => part.DoWithBackBtn();
}

/// <summary>Takes the player to any view of the level, unless he has left this one by then.</summary>
/// <param name="IsBeside">It stands beside what this close-up is about: the way back leads here again.</param>
public sealed record Open(Type View, bool IsBeside = false) : Act
{
    public RoomPart To => RoomManager.instance.Parts.Single(view => view.GetType() == View);

    protected override void Happen(RoomPart part)
    {
        if (!RoomManager.instance.IsOpen(part)) return;
        if (IsBeside) RoomManager.instance.GoBeside(To);
        else RoomManager.instance.GoTo(To);
    }

    protected internal override void Keep(RoomPart part) => RoomManager.instance.KeepRoom(To);
}

/// <summary>The level ends here, without an exit. It is won from the press on that brings this about.</summary>
public sealed record EndLevel : Act
{
    protected override void Happen(RoomPart part) => GameManager.instance!.NextLevel();

    protected internal override void Keep(RoomPart part) => GameManager.instance!.KeepWin();
}

/// <summary>What the guide of a first level says and shows. Nothing in the level depends on it.</summary>
public sealed record Lead(Action What) : Act
{
    protected override void Happen(RoomPart part) => What();
}

/// <summary>Plain code that belongs to the moment.</summary>
public sealed record Call(Action What) : Act
{
    protected override void Happen(RoomPart part) => What();
}
