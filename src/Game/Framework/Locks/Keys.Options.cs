using System.Numerics;

namespace Latchlight;

// Options for a lock of keys: Keys(…).Sink(8).AtOnce(). A level can add its own with Changed, as some of these do.
public partial class Keys
{
    SceneObject?[] lights;
    Anim? wrong;
    Anim[] clips = []; // one for each key, see Opens
    string? wrongSound = "yek_MiMaCuoWu2";
    double patience;
    bool atOnce, onlyLast, countsOnce, mayDrop, burns, hasFanfare;
    Func<bool> isAwake = () => true;

    /// <summary>Raised when other keys are down than before, and when the lock is drawn for the first time.</summary>
    public event Action? Changed;

    /// <summary>Raised when a wrong entry has been cleared, or a single key was wrong.</summary>
    public event Action? Refused;

    /// <summary>The objects that flash with the keys, if they aren't the keys' own groups "light".</summary>
    public Keys Lights(SceneObject[] lights) => this.Set(() => this.lights = lights);

    /// <summary>The sound of a wrong entry.</summary>
    public Keys Wrong(string? sound) => this.Set(() => wrongSound = sound);

    /// <summary>The clip for a wrong entry. Without it, the signs blink.</summary>
    public Keys Wrong(Anim clip, string? sound = null) => Wrong(sound ?? wrongSound).Set(() =>
    {
        wrong = clip;
        Refused += () => clip.Pose(0);
    });

    /// <summary>Plays the fanfare as soon as the code is right, like other locks. A keypad usually leaves that to the sound of what it opens.</summary>
    public Keys Fanfare() => this.Set(() => hasFanfare = true);

    /// <summary>How long the player can still correct a full display.</summary>
    public Keys JudgeAfter(double seconds) => this.Set(() => patience = seconds);

    /// <summary>A wrong key is judged as soon as it is pressed, not only when the display is full. If a button has the entry judged, one key too many is wrong, too.</summary>
    public Keys AtOnce() => this.Set(() => atOnce = true);

    /// <summary>Only the last keys count, whatever the player pressed before them. Use it for locks that don't show the entry.</summary>
    public Keys OnlyLast() => this.Set(() => onlyLast = true);

    /// <summary>A button that takes back the last sign. It sounds like the keys.</summary>
    public Keys Back(ClickButton? button) => TakenBackBy(button, () => 1);

    /// <summary>A button that clears the entry.</summary>
    /// <param name="blinks">The signs blink before they disappear.</param>
    /// <param name="buzzes">They blink, and the entry is called wrong.</param>
    public Keys Clear(ClickButton? button, bool blinks = false, bool buzzes = false) =>
        blinks || buzzes ? Bind(button, () => Deny(buzzes ? wrongSound : null)) : TakenBackBy(button, () => entered);

    Keys TakenBackBy(ClickButton? button, Func<int> signs) => Bind(button, () => TakeBack(signs()));

    /// <summary>Sets up a button that enters nothing.</summary>
    Keys Bind(ClickButton? button, Action pressed) => this.Set(() =>
    {
        button?.clickSnd ??= keySound;
        button?.onDown += pressed;
    });

    void Deny(string? sound)
    {
        if (IsOver || !IsBegun) return;
        judging?.Stop();
        isTried = false;
        CallWrong(sound);
    }

    /// <summary>A second press on a key takes it back, wherever it is in the entry.</summary>
    public Keys MayDrop() => this.Set(() => (countsOnce, mayDrop) = (true, true));

    /// <summary>The player may press the keys in any order, each only once. Their lights stay on until the code is judged wrong or the lock has opened.</summary>
    public Keys AnyOrder() => LockOptions.AnyOrder(this).MayDrop().Set(() =>
    {
        burns = true;
        Changed += () =>
        {
            foreach (var (key, light) in lights.Index()) light?.Active = IsDown(key);
        };
    });

    /// <summary>Use it after <c>AnyOrder()</c>. Keys can't be taken back. They stay chosen until the code is judged.</summary>
    public Keys Stay() => this.Set(() => mayDrop = false);

    /// <summary>A pressed key sinks by this much. It stays down until the code is judged, and counts only once.</summary>
    public Keys Sink(float depth) => this.Set(() =>
    {
        const double Seconds = .2;
        countsOnce = true;
        Changed += () =>
        {
            foreach (var (key, button) in keys.Index()) button.MoveTo(button.Home + new Vector2(0, IsDown(key) ? depth : 0), Seconds);
        };
    });

    /// <summary>A clip for each key. A pressed key stays open until the code is judged.</summary>
    /// <param name="once">Each key counts only once. Use false for a drum, which counts every beat.</param>
    public Keys Opens(Anim[] clips, bool once = true) => this.Set(() =>
    {
        (this.clips, countsOnce) = (clips, once);
        Changed += () =>
        {
            foreach (var (key, clip) in clips.Index())
                if (IsDown(key) ? clip is { Speed: < 0 } or { Time: < 1, Speed: 0 } : clip.Time > 0) clip.Play(speed: IsDown(key) ? 1 : -1);
        };
    });

    /// <summary>The keys respond only while the player has this item in hand. The item isn't used up.</summary>
    /// <param name="item">The item's id.</param>
    public Keys With(int item) => this.Reached(way => way.Select(gesture => gesture with { With = item })).Set(() => isAwake = () => Inventory.instance.selectItemId == item);

    /// <summary>Shows only some of the keys at a time. Several locks may share the pages, with one page for each lock.</summary>
    /// <param name="turn">Shows the next page. Without a back button, the first page follows the last one.</param>
    /// <param name="back">Shows the previous page. With this button, there is a first and a last page.</param>
    public Keys Pages(SceneObject[] pages, ClickButton turn, ClickButton? back = null)
    {
        int open = 0;
        turn.onDown += () => TurnBy(1);
        back?.onDown += () => TurnBy(-1);
        TurnBy(0);
        return this.Reached(Leaf);

        void TurnBy(int count)
        {
            pages.Only(open = (open + count) % pages.Length);
            if (back != null) (back.Active, turn.Active) = (open > 0, open < pages.Length - 1);
        }

        IEnumerable<Gesture> Leaf(IEnumerable<Gesture> way)
        {
            int seen = open;
            foreach (var gesture in way)
            {
                for (int wanted = PageOf(gesture.Button); wanted >= 0 && seen != wanted;)
                {
                    bool isBack = back != null && wanted < seen;
                    seen = isBack ? seen - 1 : (seen + 1) % pages.Length;
                    yield return isBack ? back! : turn;
                }
                yield return gesture;
            }
        }

        int PageOf(SceneObject? key)
        {
            while (key != null && !pages.Contains(key)) key = key.Parent;
            return Array.IndexOf(pages, key);
        }
    }
}
