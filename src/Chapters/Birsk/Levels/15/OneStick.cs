using System.Numerics;

/// <summary>Sticks form a pattern, but one is in the wrong place. The player taps a stick and then a gap, or drags the stick there.
/// From a wrong gap it comes back.</summary>
sealed class OneStick : Lock
{
    const double MoveSeconds = .8, LookSeconds = .8, ReturnSeconds = .4;

    readonly ClickButton[] slots;
    readonly SceneObject[] sticks, held, free;
    readonly Choice taken;

    /// <param name="held">Shows at each place that the player has picked up its stick.</param>
    /// <param name="free">Shows at each place that a stick can go there.</param>
    /// <param name="pattern">1 where a stick belongs.</param>
    /// <param name="astray">The place of the stick that belongs in the gap.</param>
    public OneStick(RoomPart part, ClickButton[] slots, SceneObject[] sticks, SceneObject[] held, SceneObject[] free, int[] pattern, int astray, int gap)
        : base(part, [.. pattern.Select((has, slot) => slot == astray ? 1 : slot == gap ? 0 : has)], pattern, clue: null)
    {
        (this.slots, this.sticks, this.held, this.free) = (slots, sticks, held, free);
        taken = new(part.Panel, _ => Draw());
        foreach (var (i, slot) in slots.Index())
        {
            slot.clickSnd = "none";
            slot.onDown += () => Tap(i);
            slot.onDrag += finger =>
            {
                if (Vector2.Distance(finger.Position, finger.Start) >= Touch.Slip) Carry(i);
            };
            slot.onUp += () => Let(i);
        }
        Draw();
    }

    public override bool IsForgetful => true;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int from = Misplaced((now, wanted) => now > wanted), to = Misplaced((now, wanted) => now < wanted);
        if (from < 0) yield break;
        if (taken.Piece >= 0 && taken.Piece != from) yield return slots[taken.Piece];
        if (taken.Piece != from) yield return slots[from];
        yield return slots[to];

        int Misplaced(Func<int, int, bool> isSo) => Array.FindIndex([.. Now.Zip(answer, isSo)], isMisplaced => isMisplaced);
    }

    void Tap(int slot)
    {
        bool hasStick = Now[slot] == 1;
        int from = taken.Piece;
        if (IsOver || from < 0 && !hasStick) return;
        Play("Click");
        if (from < 0) taken.Set(slot);
        else if (hasStick) taken.Clear();
        else Lay(from, slot);
    }

    void Carry(int slot)
    {
        if (IsOver || Now[slot] == 0) return;
        if (taken.Piece != slot) taken.Set(slot);
        sticks[slot].Visible = false;
        held[slot].Position = slots[slot].FingerPlace;
    }

    void Let(int slot)
    {
        if (taken.Piece != slot || held[slot].Position == held[slot].Home) return;
        int to = slots.At(Finger.instance.Position);
        if (to >= 0 && Now[to] == 0)
        {
            Tap(to);
            return;
        }
        taken.Clear();
    }

    void Lay(int from, int to)
    {
        var start = held[from].Position;
        Swap(from, to);
        taken.Clear();
        Turn(end => Slide(start, to, MoveSeconds, () =>
        {
            if (IsRight) end();
            else After(LookSeconds, () =>
            {
                Swap(from, to);
                Slide(sticks[to].Home, from, ReturnSeconds, end);
            });
        }));
    }

    void Swap(int one, int other) => (Now[one], Now[other]) = (Now[other], Now[one]);

    void Slide(Vector2 start, int to, double seconds, Action end)
    {
        Draw();
        sticks[to].Position = start;
        sticks[to].MoveTo(sticks[to].Home, seconds).Then(end);
    }

    protected override void Draw()
    {
        foreach (var (i, stick) in sticks.Index())
        {
            stick.StopTweens();
            (stick.Visible, stick.Position) = (Now[i] == 1, stick.Home);
            (held[i].Visible, held[i].Position) = (i == taken.Piece, held[i].Home);
            free[i].Visible = taken.Piece >= 0 && Now[i] == 0;
        }
    }
}
