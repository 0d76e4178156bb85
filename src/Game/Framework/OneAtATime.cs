namespace Latchlight;

/// <summary>Clips of which only one at a time can be at its end: cups that are lifted, dials that come closer.</summary>
/// <remarks>That one goes back quickly while the next one comes. All are reset when the view closes.</remarks>
public sealed class OneAtATime
{
    readonly Anim[] clips;
    readonly Action<int>? look;

    /// <param name="look">Called at each change with the number of the new clip, or -1.</param>
    /// <param name="isNear">The clip brings something close. The back button then puts it back before it closes the view.</param>
    internal OneAtATime(Anim[] clips, Action<int>? look, bool isNear)
    {
        (this.clips, this.look, IsNear) = (clips, look, isNear);
        Reset();
    }

    /// <summary>The clip at its end, or -1.</summary>
    public int Now { get; private set; }

    internal bool IsNear { get; }

    /// <summary>Plays a clip, or plays it back if it is already at its end.</summary>
    public Effect Bring(int clip, params Effect[] then) => new Change(this, clip) { Then = then };

    public Effect PutBack(params Effect[] then) => new Change(this, -1) { Then = then };

    /// <summary>Resets all clips at once.</summary>
    internal void Reset()
    {
        foreach (var clip in clips) clip.Pose(0);
        Now = -1;
        look?.Invoke(Now);
    }

    sealed record Change(OneAtATime Clips, int Clip) : Effect
    {
        internal override bool Lasts => true;

        protected internal override bool Play(RoomPart part)
        {
            int before = Clips.Now;
            Clips.Now = Clip == before ? -1 : Clip;
            Clips.look?.Invoke(Clips.Now);
            Effect[] row = Clips.Now < 0 ? Then : [new Effects.PlayClip(Clips.clips[Clips.Now]) { Then = Then }];
            part.Run(before < 0 ? row : Clips.Now < 0 ? [Back(before, row)] : [Back(before), .. row]);
            return true;
        }

        Effects.Rewind Back(int clip, params Effect[] then) => new(Clips.clips[clip]) { IsQuick = true, Then = then };
    }
}
