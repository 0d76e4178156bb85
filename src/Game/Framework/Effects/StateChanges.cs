namespace Latchlight.Effects;

// Effects that change the state of objects, in the same way live and restored.

public sealed record Show(SceneObject[] Things) : StateChange
{
    public override IEnumerable<SceneObject> Shows => Things;

    protected override void Apply(RoomPart part)
    {
        foreach (var thing in Things)
        {
            thing.Visible = true;
            if (thing is BaseButton button) button.WillCome = false;
        }
    }

    protected internal override void Keep(RoomPart part)
    {
        foreach (var exit in Things.OfType<BaseButton>().Where(part.IsExit)) part.Expect(exit);
    }
}

public sealed record Hide(SceneObject[] Things) : StateChange
{
    public override IEnumerable<SceneObject> Hides => Things;

    protected override void Apply(RoomPart part) { foreach (var thing in Things) thing.Visible = false; }
}

/// <summary>Shows one of the objects and hides the others.</summary>
public sealed record Only(SceneObject[] Things, int Number) : StateChange
{
    public override IEnumerable<SceneObject> Changes => Things;

    protected override void Apply(RoomPart part) => Things.Only(Number);
}

/// <summary>The buttons take presses again.</summary>
public sealed record Enable(BaseButton[] Buttons) : StateChange
{
    public override IEnumerable<BaseButton> Enables => Buttons;

    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = true; }
}

/// <summary>Presses go through the buttons to what lies behind them.</summary>
public sealed record Disable(BaseButton[] Buttons) : StateChange
{
    public override IEnumerable<BaseButton> Disables => Buttons;

    protected override void Apply(RoomPart part) { foreach (var button in Buttons) button.CanClick = false; }
}

/// <summary>Nothing needs these items any more. They stay where they lie and can't be taken, but their buttons still cover what lies behind them.</summary>
public sealed record LetLie(BaseButton[] Items) : StateChange
{
    protected override void Apply(RoomPart part)
    {
        part.Unneeded.UnionWith(Items);
        foreach (var item in Items) item.Item = null;
    }
}

/// <summary>Changes a look with plain code: <c>Set(() => hand.Rotation = 90)</c>.</summary>
public sealed record Set(Action Change) : StateChange
{
    protected override void Apply(RoomPart part) => Change();
}

/// <summary>Shows or hides pictures, and plays clips forwards or backwards. The next time it undoes that. For a help card or a drawer.</summary>
public sealed record Toggle(SceneObject[] Things) : Effect
{
    public override IEnumerable<SceneObject> Changes => Things;

    protected internal override bool Play(RoomPart part)
    {
        Turn(part);
        foreach (var thing in Things)
            if (thing is Anim { Loops: false } clip) TurnBack(clip);
            else thing.Visible = !thing.Visible;
        return true;
    }

    protected internal override void Restore(RoomPart part)
    {
        Turn(part);
        foreach (var thing in Things)
            if (thing is Anim { Loops: false } clip) clip.Pose(1);
            else thing.Visible = !thing.Visible;
    }

    /// <summary>Plays the clip the other way, from where it is: a half-open drawer turns back at once.</summary>
    static void TurnBack(Anim clip)
    {
        bool isOpening = clip.Speed > 0, isOpen = !clip.IsPlaying && clip.Time > 0;
        clip.Play(speed: isOpening || isOpen ? -1 : 1);
    }

    void Turn(RoomPart part)
    {
        if (!part.Runner.Toggled.Remove(this)) part.Runner.Toggled.Add(this);
    }
}

/// <summary>Changes the volume of one of the view's loops, at once or gradually.</summary>
public sealed record Volume(Loop Loop, double To, double Seconds) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Loop.Swell(part, To, Seconds);
        return true;
    }

    protected internal override void Restore(RoomPart part) => Loop.Volume = To;
}

/// <summary>The game can be played from now on, also when the player returns to the level. The player is told.</summary>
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

/// <summary>Shows the puzzle solved. It takes no more presses.</summary>
public sealed record ShowSolved(ISolvable Puzzle) : StateChange
{
    protected override void Apply(RoomPart part) => Puzzle.EndState();
}
