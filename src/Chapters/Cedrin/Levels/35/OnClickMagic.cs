using System.Numerics;

/// <summary>Ten eyes of a tail light up in an order that is new each time. The player can only find it by trying, and a wrong eye puts all of them out.
/// A moth sets out for each light. It settles on a right one and turns back from a wrong one. Each eye has its own note, so the order becomes a tune.</summary>
sealed class OnClickMagic : PuzzleGame<int, int>
{
    const int Eyes = 10;
    const double LightSeconds = .2, DarkSeconds = .3, FlySeconds = .5;
    static readonly Vector2 Seat = new(0, -74);      // the moth sits above the eye and doesn't cover it

    ClickButton[] eyes; SceneObject[] lights; SceneObject moth, flies, sits;
    readonly int[] order;

    public OnClickMagic(RoomPart part) : this(part, QVTool.Random.sort([.. Enumerable.Range(0, Eyes)])) { }

    OnClickMagic(RoomPart part, int[] order) : base(part, new InOrder(order)) => this.order = order;

    protected override void Init() => eyes.WhenPressed(Act);

    protected override Gesture GestureOf(int eye) => eyes[eye];

    protected override void Sound(int eye) => PlayNewSound($"tail.eye{eye}");

    protected override void Draw(int lit)
    {
        foreach (var (place, eye) in order.Index()) (lights[eye].Visible, lights[eye].Alpha) = (place < lit, 1);
        moth.StopTweens();
        moth.Position = lit == 0 ? moth.Home : SeatOn(order[lit - 1]);
        Rest(true);
    }

    protected override void Show(int before, int eye, int after, Action end)
    {
        lights[eye].StopTweens(); // it may still be going out
        QVMaster.show2DItemNeedHide(lights[eye], LightSeconds);
        var flight = Fly(SeatOn(eye));
        After(LightSeconds, () =>
        {
            if (after == Eyes) flight.Then(end); // otherwise the win would put the moth there at once
            else if (after > before) end();
            else
            {
                PlayNewSound("cedrin_35_eMo_xiao");
                foreach (var light in lights.Where(light => light.Visible)) QVMaster.hide2DItem(light, DarkSeconds);
                Fly(moth.Home);
                After(DarkSeconds, end);
            }
        });
    }

    Vector2 SeatOn(int eye) => eyes[eye].Position + Seat;

    Tween Fly(Vector2 to)
    {
        moth.StopTweens();
        Rest(false);
        return moth.MoveTo(to, FlySeconds).Then(() => Rest(true));
    }

    void Rest(bool isSitting) => (sits.Visible, flies.Visible) = (isSitting, !isSitting);

    /// <summary>The state is the number of lit eyes. Pressing one of them again is wrong, too.</summary>
    sealed class InOrder(int[] order) : Rules<int, int>
    {
        public override int Start => 0;
        public override IEnumerable<int> Moves(int lit) => Enumerable.Range(0, Eyes);
        public override int Apply(int lit, int eye) => lit < Eyes && order[lit] == eye ? lit + 1 : 0;
        public override bool Solved(int lit) => lit == Eyes;
    }
}
