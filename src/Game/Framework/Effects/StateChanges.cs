namespace Latchlight.Effects;

// How things stand: the same live and in a level that is entered again.

public sealed record Show(SceneObject[] Things) : StateChange
{
    protected override void Apply(RoomPart part) { foreach (var thing in Things) thing.Active = true; }
}

public sealed record Hide(SceneObject[] Things) : StateChange
{
    protected override void Apply(RoomPart part) { foreach (var thing in Things) thing.Active = false; }
}

/// <summary>One of them is shown, all others are hidden.</summary>
public sealed record Only(SceneObject[] Things, int Number) : StateChange
{
    protected override void Apply(RoomPart part) => Things.Only(Number);
}

/// <summary>The buttons take presses again.</summary>
public sealed record Enable(BaseButton[] Buttons) : StateChange
{
    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = true; }
}

/// <summary>A press goes through to what lies behind.</summary>
public sealed record Disable(BaseButton[] Buttons) : StateChange
{
    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = false; }
}

/// <summary>A look that is plain code: <c>Set(() => hand.Rotation = 90)</c>.</summary>
public sealed record Set(Action Change) : StateChange
{
    protected override void Apply(RoomPart part) => Change();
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

/// <summary>The puzzle shows its answer and rests.</summary>
public sealed record Solved(ISolvable Puzzle) : StateChange
{
    protected override void Apply(RoomPart part) => Puzzle.EndState();
}
