using System.Numerics;

/// <summary>A picture cut into rings. One ring shines and turns, the outermost first.
/// Once it is in place it stays there, and the next one inwards shines.</summary>
/// <param name="starts">How many marks each ring is away from its place.</param>
/// <param name="turns">For each button, how many marks it turns each ring. Positive numbers turn to the right.</param>
sealed class RingLock(RoomPart part, int[] starts, int[][] turns) : PuzzleGame<Numbers, int>(part, new Rings(starts, turns))
{
    const int Marks = 12;
    const float Step = 360f / Marks;
    const double SecondsPerDegree = .005, HomeSeconds = .3, PauseSeconds = .1, PressSeconds = .07;
    static readonly Vector2 pressed = new(.94f, .94f);

    ClickButton[] butRotates;       // each has one group for every ring, which shows how far the button turns that ring; so do the arrows
    SceneObject[] rotateItem05s, showLights, arrows;
    SceneObject rotateTarger;       // the jewel in the middle, which turns with every ring
    bool isLit;

    protected override void Init()
    {
        (HasWinSound, WinAfter) = (false, .5);
        foreach (var (i, button) in butRotates.Index())
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                button.ScaleTo(pressed, PressSeconds).Then(() => button.ScaleTo(Vector2.One, PressSeconds * 2));
                Act(i);
            };
        }
    }

    protected override void Begin()
    {
        isLit = true;
        Draw(Now);
    }

    protected override Gesture GestureOf(int button) => butRotates[button];

    protected override void Sound(int button) => PlayNewSound("yek05_GameMove");

    protected override void Draw(Numbers state)
    {
        int turning = Rings.Turning(state);
        foreach (var (i, ring) in rotateItem05s.Index())
        {
            ring.Rotation = (state[i] - starts[i]) * Step;
            showLights[i].Visible = isLit && !IsSolved && i == turning;
        }
        arrows.Only(turning);
        foreach (var button in butRotates) button.Children.Only(turning);
    }

    protected override void Show(Numbers before, int button, Numbers after, Action end)
    {
        int ring = Rings.Turning(before);
        float degrees = turns[button][ring] * Step;
        Turn(ring, degrees, Math.Abs(degrees) * SecondsPerDegree).Then(() =>
        {
            if (after[ring] == 0) PlayNewSound("latch");
            Draw(after);
            end();
        });
    }

    Tween Turn(int ring, float degrees, double seconds)
    {
        rotateTarger.TurnBy(degrees, seconds);
        return rotateItem05s[ring].TurnBy(degrees, seconds);
    }

    /// <summary>Turns each remaining ring straight to its place.</summary>
    protected override async Task Solve(Routine routine)
    {
        for (int ring = Rings.Turning(Now); ring < starts.Length; ring++)
        {
            Sound(0);
            await routine.End(Turn(ring, MathF.IEEERemainder(-Now[ring] * Step, 360), HomeSeconds));
            await routine.Seconds(PauseSeconds);
        }
    }

    /// <summary>The state is how many marks each ring is away from its place.</summary>
    sealed class Rings(int[] starts, int[][] turns) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(starts);

        /// <summary>The ring that turns now: the first one that isn't in place.</summary>
        public static int Turning(Numbers state) => state.TakeWhile(marks => marks == 0).Count();

        public override IEnumerable<int> Moves(Numbers state) => Solved(state) ? [] : Enumerable.Range(0, turns.Length);

        public override Numbers Apply(Numbers state, int button)
        {
            int ring = Turning(state);
            return state.With((ring, (state[ring] + turns[button][ring] + Marks) % Marks));
        }

        public override bool Solved(Numbers state) => Turning(state) == state.Count;
    }
}
