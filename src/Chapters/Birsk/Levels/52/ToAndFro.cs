using System.Numerics;

/// <summary>A saw or a plane. Each stroke of the finger moves the work on, and the work keeps its progress when the player lets go.
/// A tap is a stroke too.</summary>
sealed class ToAndFro : Lock
{
    const int Strokes = 6;
    const double StrokeSeconds = .4, Patience = 5;

    readonly ClickButton tool;
    readonly Anim work;
    readonly Vector2 way;
    readonly float sink;
    readonly string sound, back;
    readonly bool cutsOneWay;
    readonly Touch hand;
    float done;     // the strokes so far
    float last;     // the tool's last position, from -1 to 1
    Wait? idle;
    bool isNew;             // the player has seen the tool and not looked elsewhere since

    /// <param name="work">The clip that shows the work's progress.</param>
    /// <param name="way">From the tool's middle to the end of a stroke.</param>
    /// <param name="sink">How far the tool sinks into the wood.</param>
    /// <param name="back">The sound of the way back, if it differs.</param>
    /// <param name="cutsOneWay">The tool cuts only on the way to the end of its stroke, not on the way back.</param>
    public ToAndFro(RoomPart part, ClickButton tool, Anim work, Vector2 way, float sink, string sound, string? back = null, bool cutsOneWay = false)
        : base(part, start: [0], answer: [Strokes], clue: null)
    {
        (this.tool, this.work, this.way, this.sink, this.sound, this.back, this.cutsOneWay) = (tool, work, way, sink, sound, back ?? sound, cutsOneWay);
        tool.clickSnd = "none";
        float left = tool.Home.X - way.X, right = tool.Home.X + way.X;
        hand = tool.LetPull(() => new(left, tool.Home.Y, right, tool.Home.Y), () => !IsSolved, over: () =>
        {
            Go((tool.Position.X - tool.Home.X) / way.X);
            if (!IsRight) return;
            hand!.Lose();
            Judge();
        }, drop: () => { }, tap: Stroke);
        Clock.instance.When(part, () => tool.IsWithinReach, () =>
        {
            isNew = true;
            Invite();
            Clock.instance.When(part, () => !tool.IsWithinReach, () => isNew = false).IsForPlayer = true;
        }).IsForPlayer = true;
    }

    protected override bool HasFanfare => false;

    /// <summary>The tool moves a little to show the player what to do with it, until he looks elsewhere.</summary>
    void Invite()
    {
        idle?.Stop();
        if (!isNew) return;
        idle = After(Patience, () =>
        {
            if (!isNew) return;
            if (!hand.IsHeld)
            {
                Play("tnf_tishishengyin0");
                Tween.Start(tool, 1, () => t => tool.Position = Place + way * (.2f * (1 - t) * MathF.Sin(t * MathF.Tau * 2)));
            }
            Invite();
        });
        idle.IsForPlayer = true;
    }

    Vector2 Place => tool.Home + way * last + new Vector2(0, sink * Part);

    float Part => Math.Max(done, Now[0]) / Strokes;

    void Go(float to)
    {
        Invite();
        done = Math.Min(done + (cutsOneWay ? Math.Max(0, to - last) : MathF.Abs(to - last)) / 2, Strokes);
        if ((int)done > Now[0]) Play(to > last ? sound : back);
        last = to;
        Now[0] = (int)done;
        Draw();
    }

    void Stroke() => Turn(end => Swing().Then(() =>
    {
        if (cutsOneWay && last < 0) Swing().Then(end);      // the tool was only drawn back
        else end();
    }));

    Tween Swing() => Tween.Start(tool, StrokeSeconds, () =>
    {
        float from = last, to = from > 0 ? -1 : 1;
        return t => Go(from + (to - from) * t);
    });

    protected override void Draw()
    {
        work.Time = Part;
        tool.Position = Place;
    }

    protected override void Retire() => tool.CanClick = false;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        yield return new(tool, Sides());

        IEnumerable<Vector2> Sides()
        {
            for (int side = last > 0 ? -1 : 1; !IsRight; side = -side) yield return tool.MiddleAt(tool.Home + way * side);
        }
    }
}
