namespace Latchlight.Effects;

// What takes its time.

public sealed record PlayClip(Anim Clip) : Movement
{
    /// <summary>Where each picture of a longer story begins: a tap goes on to the next.</summary>
    public float[] Pictures { get; init; } = [];

    protected override void Begin(RoomPart part, Action end)
    {
        if (IsFree || Clip.Time == 1) QVPlayAn.RepeatPlayAn(Clip, end); // perhaps the player presses again, or it is played a second time
        else QVPlayAn.PlayDefaultAniCanClick(Clip, end);
    }

    protected override void End(RoomPart part) => Clip.Pose(1);
    protected override bool IsOvertaken => Clip.IsPlaying;
    protected override Action? Hurry => Pictures.Length == 0 ? null : () => Clip.Time = Pictures.Append(1).First(picture => picture > Clip.Time || picture == 1);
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
        Clock.instance.After(part, Seconds, end);
    }

    protected override void End(RoomPart part)
    {
        foreach (var thing in new[] { From, To }) if (thing != null) thing.StopTweens();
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

/// <summary>Later. Input goes on, if it is not said to wait.</summary>
public sealed record After : Movement
{
    readonly double seconds;

    public After(double seconds, bool isFree = true) => (this.seconds, IsFree) = (seconds, isFree);

    protected override void Begin(RoomPart part, Action end) => Clock.instance.After(part, seconds, end);
    protected override void End(RoomPart part) { }
}

/// <summary>Someone speaks, and input waits until he has ended.</summary>
public sealed record Say(int List) : Movement
{
    protected override void Begin(RoomPart part, Action end) => GameManager.instance!.Say(List, end);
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
