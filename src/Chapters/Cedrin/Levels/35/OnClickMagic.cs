using System.Numerics;

/// <summary>Ten eyes of a tail light up in an order that is new each time. A moth knows it: she shows the next one, then the next two, three and four, and waits.</summary>
sealed class OnClickMagic : PuzzleGame<int, int>
{
    const int Eyes = 10;
    const double LightSeconds = .2, DarkSeconds = .6, FlySeconds = .5, RestSeconds = .5, WaitSeconds = 5;
    static readonly int[] shownTogether = [1, 3, 6, 10];    // where what she shows at once ends
    static readonly Vector2 Seat = new(0, -52);      // she leaves the eye itself free

    ClickButton[] eyes; SceneObject[] lights; SceneObject moth, flies, sits;
    readonly int[] order;
    Routine? dance;

    public OnClickMagic(RoomPart part) : this(part, QVTool.Random.sort([.. Enumerable.Range(0, Eyes)])) { }

    OnClickMagic(RoomPart part, int[] order) : base(part, new InOrder(order)) => this.order = order;

    protected override void Init() => eyes.WhenPressed(Act);

    protected override Gesture GestureOf(int eye) => eyes[eye];

    protected override void Sound(int eye) => PlayNewSound(lights[eye].Active ? "ui.no" : "glass.clink");

    protected override void Draw(int lit)
    {
        foreach (var (place, eye) in order.Index()) lights[eye].Active = place < lit;
        dance?.Stop();
        moth.StopTweens();
        moth.Active = lit < Eyes;
        moth.Position = moth.Home;
        Rest(true);
        if (IsOn) Dance(lit);
    }

    protected override void Show(int before, int eye, int after, Action end)
    {
        lights[eye].Active = true;
        bool isRight = after > before;
        After(isRight ? LightSeconds : DarkSeconds, () =>
        {
            if (!isRight)
            {
                PlayNewSound("cedrin_35_eMo_xiao");
                foreach (var light in lights) light.Active = false;
            }
            if (after == Eyes) moth.Active = false;
            else Dance(after);
            end();
        });
    }

    /// <summary>The moth sits down on the eyes that come next, at once if all that she had shown are lit, and again for who has forgotten them.</summary>
    void Dance(int lit)
    {
        dance?.Stop();
        moth.StopTweens();
        dance = Routine.Start(this, async routine =>
        {
            for (bool isNew = lit == 0 || shownTogether.Contains(lit);; isNew = false)
            {
                if (!isNew)
                {
                    await Fly(moth.Home);
                    await routine.Seconds(WaitSeconds);
                }
                await routine.Seconds(RestSeconds);
                foreach (int eye in order[lit..shownTogether.First(end => end > lit)])
                {
                    await Fly(eyes[eye].Position + Seat);
                    await routine.Seconds(RestSeconds);
                }
            }

            async Task Fly(Vector2 to)
            {
                Rest(false);
                await routine.End(moth.MoveTo(to, FlySeconds));
                Rest(true);
            }
        });
    }

    void Rest(bool isSitting) => (sits.Active, flies.Active) = (isSitting, !isSitting);

    /// <summary>The state is how many are lit.</summary>
    sealed class InOrder(int[] order) : IRules<int, int>
    {
        public int Start => 0;
        public IEnumerable<int> Moves(int lit) => Enumerable.Range(0, Eyes);
        public int Apply(int lit, int eye) => lit < Eyes && order[lit] == eye ? lit + 1 : 0;
        public bool Solved(int lit) => lit == Eyes;
    }
}
