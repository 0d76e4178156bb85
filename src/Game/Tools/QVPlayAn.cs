namespace Latchlight;

/// <summary>Plays clips and says when they have ended. They rest on the picture where that was.</summary>
/// <remarks>Unless the name says CanClick or Repeat, input waits meanwhile. If a clip goes with its level, nothing more is called.</remarks>
public static class QVPlayAn
{
    /// <summary>From the start.</summary>
    public static void playAn(Anim an, Action? call = null) => Play(an, true, call, from: 0);

    /// <summary>On from where it stands.</summary>
    public static void PlayDefaultAni(Anim ani, Action? call = null) => Play(ani, true, call);
    public static void PlayDefaultAniCanClick(Anim ani, Action? call = null) => Play(ani, false, call);

    /// <summary>From the start, as often as one likes.</summary>
    public static void RepeatPlayAn(Anim ani, Action? call = null) => Play(ani, false, call, from: 0);

    /// <summary>From its end back to its start.</summary>
    public static void Playback(Anim an, Action? call = null) => Play(an, true, call, from: 1, speed: -1);
    public static void PlaybackCanClick(Anim an, Action? call = null) => Play(an, false, call, from: 1, speed: -1);

    static void Play(Anim ani, bool isHeld, Action? call, float? from = null, float speed = 1)
    {
        var gate = isHeld ? GameManager.instance?.Hold(ani) : null;
        ani.Play(from, speed);
        int play = ani.Plays; // set moving anew, it has ended, too
        Clock.instance.When(ani, () => !ani.IsPlaying || ani.Plays != play, () =>
        {
            gate?.Dispose();
            call?.Invoke();
        });
    }
}
