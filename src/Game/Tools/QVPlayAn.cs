namespace Latchlight;

/// <summary>Plays clips and reports when they have ended. They stay on their last picture.</summary>
/// <remarks>Input waits meanwhile, unless the name says CanClick or Repeat. If the level closes before a clip has ended, nothing is called.</remarks>
public static class QVPlayAn
{
    const double BackSeconds = .4;

    /// <summary>Plays from the start.</summary>
    public static void playAn(Anim an, Action? call = null) => Play(an, true, call, from: 0);

    /// <summary>Plays on from where the clip is.</summary>
    public static void PlayDefaultAni(Anim ani, Action? call = null) => Play(ani, true, call);
    public static void PlayDefaultAniCanClick(Anim ani, Action? call = null) => Play(ani, false, call);

    /// <summary>Plays from the start. May be called again before the clip has ended.</summary>
    public static void RepeatPlayAn(Anim ani, Action? call = null) => Play(ani, false, call, from: 0);

    /// <summary>Plays backwards, from the end to the start.</summary>
    public static void Playback(Anim an, Action? call = null) => Play(an, true, call, from: 1, speed: -1);
    public static void PlaybackCanClick(Anim an, Action? call = null) => Play(an, false, call, from: 1, speed: -1);

    /// <summary>Plays backwards from where the clip is, but takes only a moment, however long its story was. For anything that the player puts back.</summary>
    public static void PutBack(Anim an, Action? call = null) => Play(an, false, call, speed: -MathF.Max(1, (float)(an.Seconds / BackSeconds)));

    static void Play(Anim ani, bool isHeld, Action? call, float? from = null, float speed = 1)
    {
        var gate = isHeld ? GameManager.instance?.Hold(ani) : null;
        ani.Play(from, speed);
        int play = ani.Plays; // a clip that was started again has ended as well
        Clock.instance.When(ani, () => !ani.IsPlaying || ani.Plays != play, () =>
        {
            gate?.Dispose();
            call?.Invoke();
        });
    }
}
