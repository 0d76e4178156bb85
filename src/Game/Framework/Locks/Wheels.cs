namespace Latchlight;

/// <summary>A row of wheels, pictures or knobs: each tap moves one of them on by one, the right button back, a pull or the mouse's wheel both ways.</summary>
/// <remarks>The groups in a wheel are its symbols in order. Where they are clips, each turns into the next one.</remarks>
public sealed class Wheels : Lock
{
    readonly ClickButton[] wheels;
    readonly string? sound;
    string? shuts;
    Anim[]? press;
    Func<int, IEnumerable<BaseButton>> reach = _ => [];

    internal Wheels(RoomPart part, ClickButton[] wheels, int[] answer, int[]? start, string? clue, string? sound)
        : base(part, start ?? new int[wheels.Length], answer, clue)
    {
        (this.wheels, this.sound) = (wheels, sound);
        foreach (var (wheel, sign) in answer.Index()) NeedSigns([wheels[wheel]], sign + 1);
        foreach (var (i, wheel) in wheels.Index())
        {
            if (sound != null) wheel.clickSnd = "none";
            TurnBothWays(wheel, way => Press(i, way));
        }
    }

    // ---- its words

    /// <summary>A clip for each wheel that answers its tap.</summary>
    public Wheels Press(Anim[] clips) => this.Set(() => press = clips);

    /// <summary>What is heard where one comes back to its first sign, as a drawer that is shut.</summary>
    public Wheels Shuts(string sound) => this.Set(() => shuts = sound);

    /// <summary>Buttons that turn each wheel back by one.</summary>
    public Wheels Back(ClickButton[] buttons) => this.Set(() =>
    {
        foreach (var (wheel, button) in buttons.Index())
        {
            if (sound != null) button.clickSnd = "none";
            button.onDown += () => Press(wheel, -1);
        }
    });

    /// <summary>What is pressed before a wheel can be turned, if only one of them is there at a time.</summary>
    public Wheels Reach(Func<int, IEnumerable<BaseButton>> reach) => this.Set(() => this.reach = reach);

    // ----

    /// <summary>A press turns a thing on by one. Pulled up or to the left it goes on, down or to the right it goes back, as the mouse's wheel turns it.</summary>
    static void TurnBothWays(BaseButton thing, Action<int> turn)
    {
        const float Notch = 50; // in the window
        int turned = 0;
        thing.onDown += () => turn(turned = 1);
        thing.onWheel += turn;
        thing.MayPull = () => thing.Whole == null;
        thing.onDrag += finger =>
        {
            if (thing.Whole != null) return; // what turns in space has its own way to follow the finger
            var way = finger.Start - finger.Position;
            int wanted = (int)((Math.Abs(way.X) > Math.Abs(way.Y) ? way.X : way.Y) / Notch);
            while (wanted != 0 && turned != wanted)
            {
                int by = Math.Sign(wanted - turned);
                turned += by;
                GameManager.instance!.Hurry();
                turn(by);
            }
        };
    }

    void Press(int wheel, int way)
    {
        if (IsOver) return;
        Play(shuts != null && (Now[wheel] + way) % SymbolsOf(wheel) == 0 ? shuts : sound);
        press?[wheel].Flash();
        Advance(wheel, way);
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer) =>
        wheels.SelectMany((wheel, i) => (answer[i] - Now[i] + SymbolsOf(i)) % SymbolsOf(i) is > 0 and var taps
            ? [.. reach(i).Select(button => (Gesture)button), .. Enumerable.Repeat<Gesture>(wheel, taps)] : Array.Empty<Gesture>());

    void Advance(int wheel, int way)
    {
        var turning = Symbol(wheel);
        if (way < 0 && Now[wheel] < 0) Now[wheel] = 0; // nothing yet: back is the last one
        Now[wheel] = (Now[wheel] + way + SymbolsOf(wheel)) % SymbolsOf(wheel);
        if (way < 0) turning = Symbol(wheel); // each turns into the next one: back is the same from its end
        if (turning is Anim clip)
            Turn(end =>
            {
                foreach (var symbol in wheels[wheel].Children) symbol.Active = symbol == clip;
                clip.Play(from: way > 0 ? 0 : 1, speed: way);
                Clock.instance.When(Life, () => !clip.IsPlaying, end);
            }, isQuick: true);
        else
        {
            Draw();
            Judge();
        }
    }

    int SymbolsOf(int wheel) => wheels[wheel].Children.Count;

    SceneObject? Symbol(int wheel) => wheels[wheel].Children.ElementAtOrDefault(Now[wheel]);

    protected override void Draw()
    {
        for (int i = 0; i < wheels.Length; i++)
            foreach (var symbol in wheels[i].Children)
            {
                symbol.Active = symbol == Symbol(i);
                (symbol as Anim)?.Pose(0);
            }
    }
}
