namespace Latchlight;

/// <summary>Clips of which only one at a time stands at its end: cups that are lifted, dials that are brought near. It goes back before another one comes, and when its view is closed.</summary>
public sealed class OneAtATime
{
    readonly Anim[] clips;
    readonly Action<int>? look;

    /// <param name="look">What else changes with it: gets the number of the one that comes, or -1.</param>
    /// <param name="isNear">What comes fills the view, so the back button first puts it back.</param>
    internal OneAtATime(Anim[] clips, Action<int>? look, bool isNear)
    {
        (this.clips, this.look, IsNear) = (clips, look, isNear);
        Reset();
    }

    /// <summary>The one at its end, or -1.</summary>
    public int Now { get; private set; }

    internal bool IsNear { get; }

    /// <summary>Brings one, or puts it back if it is there already.</summary>
    public Effect Bring(int clip, params Effect[] then) => new Change(this, clip) { Then = then };

    public Effect PutBack(params Effect[] then) => new Change(this, -1) { Then = then };

    /// <summary>All are back, at once.</summary>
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
            part.Run(before < 0 ? row : [new Effects.Rewind(Clips.clips[before]) { Then = row }]);
            return true;
        }
    }
}
