using Engine;

namespace Latchlight.Effects;

// What rows are made of. Levels write them with the words of RoomPart: Show(lid), Do(3).

public sealed record Show(SceneObject[] Things) : Look
{
    protected override void Apply(RoomPart part) { foreach (var thing in Things) thing.Active = true; }
}

public sealed record Hide(SceneObject[] Things) : Look
{
    protected override void Apply(RoomPart part) { foreach (var thing in Things) thing.Active = false; }
}

/// <summary>The buttons take presses again.</summary>
public sealed record Enable(BaseButton[] Buttons) : Look
{
    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = true; }
}

/// <summary>A press goes through to what lies behind.</summary>
public sealed record Disable(BaseButton[] Buttons) : Look
{
    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = false; }
}

/// <summary>A look that is plain code: <c>Set(() => hand.Rotation = 90)</c>.</summary>
public sealed record Set(Action Change) : Look
{
    protected override void Apply(RoomPart part) => Change();
}

public sealed record PlayClip(Anim Clip) : Movement
{
    protected override void Begin(RoomPart part, Action end)
    {
        if (IsFree) QVPlayAn.RepeatPlayAn(Clip, end); // perhaps the player presses again
        else QVPlayAn.PlayDefaultAniCanClick(Clip, end);
    }

    protected override void End(RoomPart part) => Clip.Pose(1);
    protected override bool IsOvertaken => Clip.IsPlaying;
}

public sealed record Rewind(Anim Clip) : Movement
{
    protected override void Begin(RoomPart part, Action end) => QVPlayAn.PlaybackCanClick(Clip, end);

    protected override void End(RoomPart part) => Clip.Pose(0);
    protected override bool IsOvertaken => Clip.IsPlaying;
}

/// <summary>One thing becomes another. Either may be missing.</summary>
public sealed record Fade(SceneObject? From, SceneObject? To, double Seconds) : Movement
{
    protected override void Begin(RoomPart part, Action end)
    {
        if (To != null) (To.Active, To.Alpha) = (true, 0);
        // One after the other: if both were half there, one would see through them.
        To?.FadeTo(1, Seconds / 2);
        From?.FadeTo(0, Seconds / 2).Delay(Seconds / 2);
        Run.Current.Clock.After(part, Seconds, end);
    }

    protected override void End(RoomPart part)
    {
        foreach (var thing in new[] { From, To }) if (thing != null) Run.Current.Clock.StopTweens(thing);
        if (From != null) (From.Active, From.Alpha) = (false, 1);
        if (To != null) (To.Active, To.Alpha) = (true, 1);
    }
}

/// <summary>Something is moved, turned or faded by code, and input waits. Restored, it stands where that ended.</summary>
public sealed record Move(Func<Tween> Way, Action Stays) : Movement
{
    protected override void Begin(RoomPart part, Action end) => Way().Then(end);
    protected override void End(RoomPart part) => Stays();
}

/// <summary>Later, while input goes on.</summary>
public sealed record After : Movement
{
    readonly double seconds;

    public After(double seconds) => (this.seconds, IsFree) = (seconds, true);

    protected override void Begin(RoomPart part, Action end) => Run.Current.Clock.After(part, seconds, end);
    protected override void End(RoomPart part) { }
}

/// <summary>When the player leaves the view. It is kept now.</summary>
public sealed record UntilLeft : Movement
{
    public UntilLeft() => IsFree = true;

    protected override void Begin(RoomPart part, Action end) { }
    protected override void End(RoomPart part) { }
}

/// <summary>What moves in its brackets does so while input goes on.</summary>
public sealed record Meanwhile : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Follow(part);
        return true;
    }

    protected internal override void Restore(RoomPart part) => part.Restore(Then);
}

public sealed record If(Func<bool> Test) : Effect
{
    Effect[] otherwise = [];

    Effect[] Row => Test() ? Then : otherwise;

    /// <summary>What happens if not.</summary>
    public If Else(params Effect[] row) => this with { otherwise = row };

    public override IEnumerable<Effect> All => base.All.Concat(otherwise.Flattened());

    internal override Effect Free() => (If)base.Free() with { otherwise = Free(otherwise) };

    protected internal override bool Play(RoomPart part)
    {
        part.Run(Row);
        return true;
    }

    protected internal override void Restore(RoomPart part) => part.Restore(Row);
    protected internal override void Keep(RoomPart part) => part.Keep(Row);
}

/// <summary>Pictures are shown or hidden, clips play or play back: a help card, a drawer that opens and shuts at will. The next time it is undone.</summary>
public sealed record Toggle(SceneObject[] Things) : Effect
{
    /// <summary>Done, and not undone.</summary>
    public bool IsOn { get; private set; }

    protected internal override bool Play(RoomPart part)
    {
        IsOn = !IsOn;
        foreach (var thing in Things)
            if (thing is Anim { Loops: false } clip) clip.Play(speed: clip.Speed > 0 || !clip.IsPlaying && clip.Time > 0 ? -1 : 1); // from where it stands: nobody waits for a drawer
            else thing.Active = !thing.Active;
        return true;
    }

    protected internal override void Restore(RoomPart part)
    {
        IsOn = !IsOn;
        foreach (var thing in Things)
            if (thing is Anim { Loops: false } clip) clip.Pose(1);
            else thing.Active = !thing.Active;
    }
}

/// <summary>One of them is shown, all others are hidden.</summary>
public sealed record Only(SceneObject[] Things, int Number) : Look
{
    protected override void Apply(RoomPart part) => Things.Only(Number);
}

/// <summary>A sound of the view swells or fades, or is that loud at once.</summary>
public sealed record Volume(Loop Loop, double To, double Seconds) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Loop.Swell(part, To, Seconds);
        return true;
    }

    protected internal override void Restore(RoomPart part) => Loop.Volume = To;
}

/// <summary>The selected item fits, and loses one use unless it is kept. Any other ends the row; the brackets say what the thing does then.</summary>
/// <param name="Once">The step that it leads to: done before, it takes no second one.</param>
public sealed record Needs(int Item, bool IsKept, int? Once = null) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        if (!(Once is { } step && part.Did(step)) && Inventory.instance.chooseRightItem(Item, !IsKept)) return true;
        if (Then.Length == 0) ShowTextInfo.getInstance().showCanotDo(); else Follow(part);
        return false;
    }
}

/// <summary>A piece goes into the bar. In the brackets of a clip it is kept at the press, too, and seen to fly at the clip's end.</summary>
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

public sealed record UseUp(int Item) : Act
{
    protected override void Happen(RoomPart part) => Inventory.instance.useToolById(Item);

    protected internal override void Keep(RoomPart part) => Inventory.instance.GetItemById(Item)?.KeepUse();
}

/// <summary>Keeps a step and plays it.</summary>
/// <param name="Of">The class of the view whose step it is, if that is not the row's own.</param>
/// <param name="Value">The number that the step carries, as things stand then.</param>
public sealed record Do(Type? Of, int Step, Func<int> Value) : Act
{
    public RoomPart ViewFrom(RoomPart part) => Of == null ? part : RoomManager.Instance().Parts.Single(view => view.GetType() == Of);

    protected override void Happen(RoomPart part)
    {
        int value = Value();
        var view = ViewFrom(part);
        view.KeepStep(Step, value);
        view.DeedsBy(Step).Play(view);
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
    protected override void Happen(RoomPart part)
    {
        if (Actions is { } actions) part.SetTipsIndex(Step, actions, isUpdate: part.Steps.ElementAtOrDefault(Step)?.TipIndex > actions);
        else part.FinishOneStep(Step);
    }

    protected internal override void Keep(RoomPart part) => part.KeepTips(Step, Actions);
}

/// <summary>What the walkthrough names is done: the first of these that is still to come.</summary>
public sealed record Deeds(List<Deed> Any) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (Next(part) is { } deed) part.Reach(deed.Step, part.CountAfter(deed));
    }

    protected internal override void Keep(RoomPart part)
    {
        if (Next(part) is { } deed) part.KeepTips(deed.Step, part.CountAfter(deed));
    }

    Deed? Next(RoomPart part) => Any.Find(deed => part.Steps[deed.Step].TipIndex <= deed.Index);
}

public sealed record Clue(string Key, Func<string>? Value) : Act
{
    protected override void Happen(RoomPart part) => part.AddGameInfo(Key, Value?.Invoke());

    protected internal override void Keep(RoomPart part) => GameInfo.instance.addGameInfo(Key, Value?.Invoke());
}

/// <summary>At once, or once at each of these seconds from now: the beats of a clip.</summary>
public sealed record Sound(string Name, double[] At) : Act
{
    protected override void Happen(RoomPart part)
    {
        if (part.IsLeft) return; // it belongs to what is no longer seen
        if (At.Length == 0) Play();
        foreach (double seconds in At) Run.Current.Clock.After(part, seconds, Play);

        void Play() => part.PlayNewSound(Name, false);
    }
}

/// <summary>A clip that is seen in passing, while input goes on. Then all stands as before.</summary>
public sealed record Replay(Anim Clip) : Act
{
    protected override void Happen(RoomPart part) => Clip.Flash();
}

/// <summary>A phrase stands on a plate over the room until it is tapped.</summary>
public sealed record Tell(string Phrase) : Act
{
    protected override void Happen(RoomPart part) => GameManager.instance!.ShowHidGameInfo(Phrase);
}

/// <summary>The level ends here, without an exit. It is won from the press on that brings this about.</summary>
public sealed record EndLevel : Act
{
    protected override void Happen(RoomPart part) => GameManager.instance!.NextLevel();

    protected internal override void Keep(RoomPart part) => GameManager.instance!.KeepWin();
}

/// <summary>"This can't be used here": what a thing says to an item by default, where it does more than that. To a bare hand it says nothing.</summary>
public sealed record Refuse : Act
{
    protected override void Happen(RoomPart part)
    {
        if (Inventory.instance.selectItem != null) ShowTextInfo.getInstance().showCanotDo();
    }
}

/// <summary>Closes the view, unless the player has left it by then.</summary>
public sealed record Close : Act
{
    protected override void Happen(RoomPart part) => part.DoWithBackBtn();
}

/// <summary>Takes the player to any view of the level, unless he has left this one by then.</summary>
public sealed record Open(Type View) : Act
{
    public RoomPart To => RoomManager.Instance().Parts.Single(view => view.GetType() == View);

    protected override void Happen(RoomPart part)
    {
        if (RoomManager.Instance().IsOpen(part)) RoomManager.Instance().GoTo(To);
    }

    protected internal override void Keep(RoomPart part) => RoomManager.Instance().KeepRoom(To);
}

/// <summary>Judges what was entered. A code with such a row waits for it, instead of being judged when it is full.</summary>
public sealed record Try(Keys Code) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Code.JudgeEntry();
        if (!Code.IsSolved) Follow(part);
        return Code.IsSolved;
    }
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

/// <summary>The puzzle shows its answer and rests.</summary>
public sealed record Solved(ISolvable Puzzle) : Look
{
    protected override void Apply(RoomPart part) => Puzzle.EndState();
}

/// <summary>The game can be played from now on, also when the level is entered again. The player is told.</summary>
public sealed record Ready(GameBase Game) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Game.Ready(1);
        part.Invite();
        return true;
    }

    protected internal override void Restore(RoomPart part) => Game.Ready(0);
}
