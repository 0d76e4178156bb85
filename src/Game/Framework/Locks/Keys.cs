using Engine;

namespace Latchlight;

/// <summary>Keys that fill a display one after the other. The full display is judged: a wrong one is cleared.</summary>
public sealed class Keys : Lock
{
    const double FlashSeconds = .2;
    const int HelpAfter = 3;

    readonly ClickButton[] keys;
    readonly SceneObject[] shows;
    readonly Anim? wrong;
    readonly SceneObject? help;
    readonly string? wrongSound;
    int entered, mistakes;

    /// <param name="shows">The places of the display. The groups in each are the signs of the keys, in order.</param>
    internal Keys(RoomPart part, ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue, string? sound, SceneObject[]? lights, Anim? wrong, string? wrongSound, SceneObject? help, double winAfter)
        : base(part, [.. answer.Select(_ => -1)], answer, clue, winAfter)
    {
        (this.keys, this.shows, this.wrong, this.wrongSound, this.help) = (keys, shows, wrong, wrongSound, help);
        if (help != null) help.Active = false;
        for (int i = 0; i < keys.Length; i++)
        {
            int key = i;
            if (sound != null) keys[i].clickSnd = "none";
            var light = lights?[i];
            if (light != null) light.Active = false;
            keys[i].onDown += () =>
            {
                if (IsSolved || entered == Answer.Length) return;
                Play(sound);
                if (light != null) Flash(light);
                Enter(key);
            };
        }
        Draw();
    }

    public override IEnumerable<Gesture> Way => Answer.Skip(entered).Select(key => new Gesture(keys[key]));

    void Enter(int key)
    {
        Now[entered++] = key;
        Draw();
        if (entered < Answer.Length) return;
        Judge();
        if (IsSolved) return;
        Play(wrongSound);
        if (wrong == null) Turn(end => Run.Current.Clock.After(Life, FlashSeconds * 2, end + Clear));
        else
            Turn(end =>
            {
                wrong.Play(from: 0);
                Run.Current.Clock.When(Life, () => !wrong.IsPlaying, end + Clear);
            });
    }

    void Clear()
    {
        wrong?.Pose(0);
        entered = 0;
        Array.Fill(Now, -1);
        Draw();
        if (help != null && ++mistakes >= HelpAfter) help.Active = true;
    }

    static void Flash(SceneObject light)
    {
        (light.Active, light.Alpha) = (true, 0);
        light.FadeTo(1, FlashSeconds).Then(() => light.FadeTo(0, FlashSeconds).Then(() => light.Active = false));
    }

    protected override void Draw()
    {
        if (IsSolved) entered = Answer.Length;
        for (int i = 0; i < shows.Length; i++)
            for (int sign = 0; sign < shows[i].Children.Count; sign++) shows[i].Children[sign].Active = sign == Now[i];
    }
}
