using Engine;

namespace Latchlight;

/// <summary>Plays clips and says when they have ended. They rest on the picture where that was.</summary>
/// <remarks>Unless the name says CanClick or Repeat, input waits meanwhile. If a clip goes with its level, nothing more is called.</remarks>
public static class QVPlayAn
{
    /// <summary>From the start.</summary>
    /// <param name="name">Of several clips in one thing: the group that is called so. Else the thing is its own clip.</param>
    public static void playAn(Anim an, string name, Action? call = null) => Play(StateOf(an, name), true, call, from: 0);

    /// <summary>On from where it stands.</summary>
    public static void PlayDefaultAni(Anim ani, Action? call = null) => Play(ani, true, call);
    public static void PlayDefaultAniCanClick(Anim ani, Action? call = null) => Play(ani, false, call);

    /// <summary>From the start, as often as one likes.</summary>
    public static void RepeatPlayAn(Anim ani, Action? call = null) => Play(ani, false, call, from: 0);
    public static void RepeatPlayAn(Anim ani, string name, Action? call = null) => RepeatPlayAn(StateOf(ani, name), call);

    /// <summary>From its end back to its start.</summary>
    public static void Playback(Anim an, Action? call = null) => Play(an, true, call, from: 1, speed: -1);
    public static void PlaybackCanClick(Anim an, Action? call = null) => Play(an, false, call, from: 1, speed: -1);

    /// <summary>One after another.</summary>
    public static void PlayListAni(params Anim[] animators)
    {
        if (animators.Length == 0) return;
        var gate = GameManager.instance?.Hold(animators[0]);
        Routine.Start(animators[0], async routine =>
        {
            foreach (var ani in animators)
            {
                ani.Play();
                await routine.Until(() => !ani.IsPlaying);
            }
            gate?.Dispose();
        });
    }

    public static void setAnimatorCanNotClick() => GameManager.instance?.setAnimatorCanNotClick();
    public static void setAnimatorCanClick() => GameManager.instance?.setAnimatorCanClick();

    static Anim StateOf(Anim an, string name) => an.Find(name) as Anim ?? an;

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
