/// <summary>Pins in holes. A tap pulls a pin out, and all free holes blink. The next tap puts it into one of them or back.</summary>
sealed class PinBoard : Lock
{
    const int Empty = -1;

    readonly ClickButton[] holes;
    readonly Anim[][] pins;
    readonly SceneObject[] marks;
    readonly Choice held;       // the hole of the pin in hand

    /// <param name="pins">One clip for each hole and each kind of pin. It pulls the pin out.</param>
    /// <param name="marks">For each hole, the mark that blinks while a pin can go there.</param>
    /// <param name="start">The kind of pin in each hole, or -1.</param>
    public PinBoard(RoomPart part, ClickButton[] holes, Anim[][] pins, SceneObject[] marks, int[] start, int[] answer, string clue)
        : base(part, start, answer, clue)
    {
        (this.holes, this.pins, this.marks) = (holes, pins, marks);
        held = new(part.Panel, _ => Draw());
        holes.WhenPressed(Press);
        Draw();
    }

    protected override bool IsEntered => held.Piece < 0;
    public override bool IsForgetful => true;

    void Press(int hole)
    {
        if (IsOver) return;
        if (held.Piece < 0) Pull(hole);
        else if (hole == held.Piece || Now[hole] == Empty) Put(hole);
        else holes[held.Piece].Shake();
    }

    void Pull(int hole)
    {
        if (Now[hole] == Empty) return;
        held.Set(hole);
        Play("yek05_BaZhen");
        Move(pins[hole][Now[hole]], isOut: true);
    }

    void Put(int hole)
    {
        (Now[held.Piece], Now[hole]) = (Empty, Now[held.Piece]);
        held.Clear();
        Play("yek05_ZhaZhen");
        Move(pins[hole][Now[hole]], isOut: false);
    }

    void Move(Anim pin, bool isOut) => Turn(end =>
    {
        pin.Play(from: isOut ? 0 : 1, speed: isOut ? 1 : -1);
        Clock.instance.When(Life, () => !pin.IsPlaying, end);
    });

    protected override void Draw()
    {
        foreach (var (hole, kinds) in pins.Index())
        {
            foreach (var (kind, pin) in kinds.Index())
            {
                pin.Visible = kind == Now[hole];
                pin.Pose(hole == held.Piece ? 1 : 0);
            }
            marks[hole].Visible = held.Piece >= 0 && Now[hole] == Empty;
        }
    }

    protected override void SetRight(int place)
    {
        held.Clear();
        int other = Enumerable.Range(0, Now.Length).First(hole => Now[hole] == Answer[place] && Now[hole] != Answer[hole]);
        (Now[place], Now[other]) = (Now[other], Now[place]);
    }

    /// <summary>Moves each pin to a free hole for its kind. If there is no such hole, moves a wrong pin out of the way first.</summary>
    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int[] now = [.. Now];
        if (held.Piece >= 0) yield return holes[held.Piece];
        while (!now.SequenceEqual(answer))
        {
            int[] wrong = [.. Enumerable.Range(0, now.Length).Where(hole => now[hole] != answer[hole])];
            int to = Array.Find(wrong, hole => now[hole] == Empty && answer[hole] != Empty);
            if (now[to] != Empty || answer[to] == Empty) to = Array.IndexOf(now, Empty);
            int from = answer[to] == Empty ? wrong.First(hole => now[hole] != Empty) : wrong.First(hole => now[hole] == answer[to]);
            (now[from], now[to]) = (Empty, now[from]);
            yield return holes[from];
            yield return holes[to];
        }
    }
}
