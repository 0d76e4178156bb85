using System.Numerics;

/// <summary>A saw or a plane: with each stroke the finger gets on with the work, and what is done stays done when it lets go. A tap is a stroke, too.</summary>
sealed class ToAndFro : Latchlight.Lock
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
    float done, last;       // strokes; where it was, from -1 to 1
    Wait? idle;
    bool isNew;             // the player has not looked elsewhere since he saw it

    /// <param name="work">What is done of it.</param>
    /// <param name="way">From the tool's middle to where a stroke ends.</param>
    /// <param name="sink">How far it goes down into the wood.</param>
    /// <param name="back">What is heard as it is drawn back, if not the same.</param>
    /// <param name="cutsOneWay">It works only as it is pushed to where its stroke ends, not as it is drawn back.</param>
    public ToAndFro(RoomPart part, ClickButton tool, Anim work, Vector2 way, float sink, string sound, string? back = null, bool cutsOneWay = false) : base(part, start: [0], answer: [Strokes], clue: null)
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

    /// <summary>Whoever does not know what to do with it sees it move a little, until he looks elsewhere.</summary>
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
        if (cutsOneWay && last < 0) Swing().Then(end);      // it was only drawn back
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

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        yield return new(tool, Sides());

        IEnumerable<Vector2> Sides()
        {
            for (int side = last > 0 ? -1 : 1; !IsRight; side = -side) yield return tool.Middle + tool.Seen(tool.Home + way * side) - tool.OnScreen;
        }
    }
}
