using Art;

namespace Engine;

/// <summary>A clip of a drawing. It rests until it is played, and afterwards keeps the picture on which it ended.</summary>
public class Anim : SceneObject
{
    Animation clip = null!;
    bool isFresh, isFlash, isLeft;
    float time;

    public double Seconds => clip.Seconds;

    /// <summary>When it has done its work, from 0 to 1: the door is open, and a dog still runs out.</summary>
    public float Done => clip.Done;

    /// <summary>Plays by itself while it is visible, like a moth round a lamp.</summary>
    public bool Loops => clip.Loops;

    /// <summary>From 0, the picture as drawn, to 1, the end of the clip.</summary>
    public float Time
    {
        get => time;
        set
        {
            if (time == value) return;
            time = value;
            if (Loops) Panel.Change(); else Change();
        }
    }

    /// <summary>The time that its picture shows. While it plays, that is never the very beginning.
    /// Otherwise the pieces whose place it takes would vanish for a moment.</summary>
    internal float Shown => Speed > 0 ? Math.Max(time, (float)Math.Min(Clock.Frame / clip.Seconds, 1)) : time;

    /// <summary>1 forwards, -1 backwards, 0 at rest.</summary>
    public float Speed { get; private set; }

    /// <summary>True while it plays. A flash that the player has left no longer counts, so that a press can start it again at once.</summary>
    public bool IsPlaying => IsMoving && !isLeft;

    internal bool IsMoving => Speed != 0;

    /// <summary>True while it plays towards its last picture, and will stay there.</summary>
    internal bool IsEnding => Speed > 0 && !isFlash;

    /// <summary>Seconds until a looping clip moves again.</summary>
    internal double Pause => clip.RestAt(time);

    internal double Since { get; set; }

    /// <summary>How often the clip has been started.</summary>
    public int Plays { get; private set; }

    /// <summary>True if it moves what the player sees at a place.</summary>
    public bool Moves(Seen seen) => clip.Moves(seen);

    /// <summary>Plays on from the current time, or from another one.</summary>
    public void Play(float? from = null, float speed = 1)
    {
        if (from is { } start) Time = start;
        // A clip that was just started moves from the next frame on.
        (Speed, isFresh, isFlash, isLeft) = (speed, true, false, false);
        Plays++;
        Clock.instance.Add(this);
    }

    /// <summary>Plays from the start, then returns to the first picture: a flash, a shake.</summary>
    public void Flash()
    {
        Play(from: 0);
        isFlash = true;
    }

    /// <summary>Called when the player leaves its view. A flash then ends as soon as it is out of sight.
    /// The clips of a game wait for the player instead.</summary>
    public void Leave() => isLeft = isFlash && IsMoving && !Rests;

    /// <summary>Stops on one picture.</summary>
    public void Pose(float at) => (Time, Speed) = (at, 0);

    protected override void Start()
    {
        clip = Panel.ClipOf(this);
        if (Loops) Clock.instance.Add(this);
    }

    internal void Advance(double seconds)
    {
        if (isLeft && !IsShown) Pose(0);
        if (isFresh || !IsMoving && !IsShown)
        {
            isFresh = false;
            return;
        }
        float by = (float)(seconds / Math.Max(clip.Seconds, .001));
        if (IsMoving)
        {
            Time = Math.Clamp(time + by * Speed, 0, 1);
            if (Speed > 0 ? time < 1 : time > 0) return;
            Speed = 0;
            if (isFlash) Time = 0;
        }
        else if (Loops) Time = (time + by) % 1;
    }
}
