namespace Latchlight.Effects;

// Effects that take time.

public sealed record PlayClip(Anim Clip) : Movement
{
    public override IEnumerable<SceneObject> Changes => [Clip];

    /// <summary>Where each picture of a longer story begins, from 0 to 1. A tap skips to the next one.</summary>
    public float[] Pictures { get; init; } = [];

    /// <summary>True to end with the clip, even if its work is done before.</summary>
    bool IsWhole { get; init; }

    protected override void Begin(RoomPart part, Action end)
    {
        if (!IsWhole && Clip.Done < 1) // the row goes on once the door is open, while a dog still runs out
        {
            var whole = this with { IsWhole = true, HoldsInput = false, Then = [] };
            whole.Play(part);
            Clock.instance.When(Clip, () => Clip.Time >= Clip.Done || !Clip.IsPlaying, end);
        }
        else if (!HoldsInput || Clip.Time == 1) QVPlayAn.RepeatPlayAn(Clip, end); // from the start: an earlier press may have left it anywhere
        else QVPlayAn.PlayDefaultAniCanClick(Clip, end);
    }

    protected override void End(RoomPart part) => Clip.Pose(1);
    protected override bool IsOvertaken => Clip.IsPlaying;
    protected override Action? Hurry => Pictures.Length == 0 ? null : () => Clip.Time = NextPicture;
    float NextPicture => Pictures.Append(1).First(picture => picture > Clip.Time || picture == 1);
}

/// <summary>Plays a clip backwards. If nothing follows, the player may act meanwhile: nobody waits for an empty drawer to shut.</summary>
public sealed record Rewind(Anim Clip) : Movement
{
    public override IEnumerable<SceneObject> Changes => [Clip];

    /// <summary>The player puts something back, which takes only a moment.</summary>
    public bool IsQuick { get; init; }

    protected override bool HoldsInput => base.HoldsInput && Then.Length > 0;

    protected override void Begin(RoomPart part, Action end)
    {
        if (IsQuick) QVPlayAn.PutBack(Clip, end);
        else QVPlayAn.PlaybackCanClick(Clip, end);
    }

    protected override void End(RoomPart part) => Clip.Pose(0);
    protected override bool IsOvertaken => Clip.IsPlaying;
}

/// <summary>One object fades into another. Either may be missing.</summary>
public sealed record Fade(SceneObject? From, SceneObject? To, double Seconds) : Movement
{
    public override IEnumerable<SceneObject> Shows => To == null ? [] : [To];
    public override IEnumerable<SceneObject> Hides => From == null ? [] : [From];

    protected override void Begin(RoomPart part, Action end)
    {
        if (To != null) (To.Visible, To.Alpha) = (true, 0);
        // One after the other: if both were half transparent, the player would see through them.
        To?.FadeTo(1, Seconds / 2);
        From?.FadeTo(0, Seconds / 2).Delay(Seconds / 2);
        Clock.instance.After(part, Seconds, end);
    }

    protected override void End(RoomPart part)
    {
        foreach (var thing in new[] { From, To }) if (thing != null) thing.StopTweens();
        if (From != null) (From.Visible, From.Alpha) = (false, 1);
        if (To != null) (To.Visible, To.Alpha) = (true, 1);
    }
}

/// <summary>Code moves, rotates or fades something while input waits. When restored, the object is already where the movement ends.</summary>
public sealed record Move(Func<Tween> Way, Action Stays) : Movement
{
    protected override void Begin(RoomPart part, Action end) => Way().Then(end);
    protected override void End(RoomPart part) => Stays();
}

/// <summary>Waits before the effects in its brackets follow. The player can act meanwhile, unless the pause holds input.</summary>
public sealed record After : Movement
{
    readonly double seconds;

    public After(double seconds, bool holdsInput = false) => (this.seconds, HoldsInput) = (seconds, holdsInput);

    protected override void Begin(RoomPart part, Action end) => Clock.instance.After(part, seconds, end);
    protected override void End(RoomPart part) { }
    protected override bool TakesAway => false;
}

/// <summary>Someone speaks. Input waits until they have finished.</summary>
public sealed record Say(int List) : Movement
{
    protected override void Begin(RoomPart part, Action end) => GameManager.instance!.Say(List, end);
    protected override void End(RoomPart part) { }
    protected override bool NeedsView => false;
}

/// <summary>The effects in its brackets follow when the player leaves the view. Their results are saved at once.</summary>
public sealed record UntilLeft : Movement
{
    public UntilLeft() => HoldsInput = false;

    protected override void Begin(RoomPart part, Action end) { }
    protected override void End(RoomPart part) { }
    protected override bool TakesAway => false;
}

/// <summary>Lets input go on while the effects in its brackets move.</summary>
public sealed record Meanwhile : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Follow(part);
        return true;
    }

    protected internal override void Restore(RoomPart part) => part.Runner.Restore(Then);
}
