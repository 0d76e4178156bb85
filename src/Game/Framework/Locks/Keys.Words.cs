using System.Numerics;

namespace Latchlight;

// What keys can do besides: Keys(…).Sink(8).AtOnce(). A level hooks in a word of its own as those do that use Changed.
public partial class Keys
{
    SceneObject?[] lights;
    Anim? wrong;
    string? wrongSound = "yek_MiMaCuoWu2";
    double patience;
    bool atOnce, onlyLast, countsOnce, mayDrop, burns;
    Func<bool> isAwake = () => true;

    /// <summary>Other keys are down than before, or it is seen for the first time.</summary>
    public event Action? Changed;

    /// <summary>A wrong entry was cleared, or a key called wrong.</summary>
    public event Action? Refused;

    /// <summary>What flashes with each key, if not its own group "light".</summary>
    public Keys Lights(SceneObject[] lights) => this.Set(() => this.lights = lights);

    /// <summary>What is heard when the entry was wrong.</summary>
    public Keys Wrong(string? sound) => this.Set(() => wrongSound = sound);

    /// <summary>What is seen when it was wrong, in place of signs that blink.</summary>
    public Keys Wrong(Anim clip, string? sound = null) => Wrong(sound ?? wrongSound).Set(() =>
    {
        wrong = clip;
        Refused += () => clip.Pose(0);
    });

    /// <summary>How long a full display can still be mended.</summary>
    public Keys JudgeAfter(double seconds) => this.Set(() => patience = seconds);

    /// <summary>A wrong key is judged when it is pressed, not when the display is full.</summary>
    public Keys AtOnce() => this.Set(() => atOnce = true);

    /// <summary>Only the last keys count, whatever was pressed before them: for those that show nothing of it.</summary>
    public Keys OnlyLast() => this.Anew().Set(() => onlyLast = true);

    /// <summary>A button that takes back the last sign. It sounds as the keys do.</summary>
    public Keys Back(ClickButton? button) => TakenBackBy(button, () => 1);

    /// <summary>A button that takes back all.</summary>
    /// <param name="buzzes">It calls them wrong before they go.</param>
    public Keys Clear(ClickButton? button, bool buzzes = false) => buzzes ? Bind(button, Deny) : TakenBackBy(button, () => entered);

    Keys TakenBackBy(ClickButton? button, Func<int> signs) => Bind(button, () => TakeBack(signs()));

    /// <summary>A key that enters nothing.</summary>
    Keys Bind(ClickButton? button, Action pressed) => this.Set(() =>
    {
        button?.clickSnd ??= keySound;
        button?.onDown += pressed;
    });

    void Deny()
    {
        if (IsOver || !IsBegun) return;
        judging?.Stop();
        isTried = false;
        CallWrong();
    }

    /// <summary>A second press takes a key back, wherever it stands in the row.</summary>
    public Keys MayDrop() => this.Set(() => mayDrop = true);

    /// <summary>Only which keys they are counts. Each is chosen once, and its light burns until the code is called wrong, or what it locks opens.</summary>
    public Keys AnyOrder() => LockWords.AnyOrder(this).MayDrop().Set(() =>
    {
        burns = true;
        Changed += () =>
        {
            foreach (var (key, light) in lights.Index()) light?.Active = IsDown(key);
        };
    });

    /// <summary>Behind <c>AnyOrder()</c>: no key is taken back, what was chosen stays until the code is judged.</summary>
    public Keys Stay() => this.Set(() => (mayDrop, countsOnce) = (false, true));

    /// <summary>A pressed key goes down so far. It stays there until the code is judged, and counts once.</summary>
    public Keys Sink(float depth) => this.Set(() =>
    {
        const double Seconds = .2;
        countsOnce = true;
        Changed += () =>
        {
            foreach (var (key, button) in keys.Index()) button.MoveTo(button.Home + new Vector2(0, IsDown(key) ? depth : 0), Seconds);
        };
    });

    /// <summary>A clip for each key: a pressed one stays open until the code is judged.</summary>
    /// <param name="once">And counts once. A drum counts at each beat.</param>
    public Keys Opens(Anim[] clips, bool once = true) => this.Set(() =>
    {
        countsOnce = once;
        Changed += () =>
        {
            foreach (var (key, clip) in clips.Index())
                if (IsDown(key) ? clip is { Time: < 1, Speed: 0 } : clip.Time > 0) clip.Play(speed: IsDown(key) ? 1 : -1);
        };
    });

    /// <summary>The keys answer only while a thing from the bar is in hand. It is not used up.</summary>
    /// <param name="item">The thing's id.</param>
    public Keys With(int item) => this.Reached(way => way.Select(gesture => gesture with { With = item })).Set(() => isAwake = () => Inventory.instance.selectItemId == item);

    /// <summary>Only some of the keys are seen at a time. Several locks may share the pages, one to each.</summary>
    /// <param name="turn">Shows the next page; alone it comes from the last to the first.</param>
    /// <param name="back">Shows the one before. With it there is a first and a last page.</param>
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
