using System.Numerics;
using Engine;

/// <summary>A ball in the grooves of a disc. A press on the ball sends it along the groove before it, into a ray: that one comes out and stays. A press on the disc turns it.</summary>
sealed class SunGame(RoomPart part) : PuzzleGame<Numbers, SunGame.Deed>(part, new Grooves())
{
    public enum Deed { Roll, Turn }

    const float Rim = 176, Bend = 92;       // from the middle: a ball before a ray, and the bend of the short groove
    const double TurnSeconds = .3, RollSeconds = .6;

    ClickButton ball, disc; Anim[] rays;

    protected override void Init()
    {
        ball.onDown += () => Act(Deed.Roll);
        disc.onDown += () => Act(Deed.Turn);
    }

    protected override Gesture GestureOf(Deed deed) => deed == Deed.Roll ? ball : disc;

    protected override void Sound(Deed deed) => PlayNewSound(deed == Deed.Roll ? "ball.roll" : "gear.tick");

    protected override void Draw(Numbers state)
    {
        disc.Rotation = Grooves.TurnOf(state) * 60;
        ball.Position = disc.Position + At(Grooves.BallOf(state));
        for (int ray = 0; ray < rays.Length; ray++) rays[ray].Pose(Grooves.IsOut(state, ray) ? 1 : 0);
    }

    protected override void Show(Numbers before, Deed deed, Numbers after, Action end)
    {
        if (deed == Deed.Turn)
        {
            disc.TurnTo(disc.Rotation + 60, TurnSeconds).Then(Stand);
            return;
        }
        int from = Grooves.BallOf(before), to = Grooves.BallOf(after);
        bool isShort = from != Grooves.Middle && (to - from + 6) % 6 is 1 or 5;
        var bend = isShort ? (At(from) + At(to)) / (2 * Rim * MathF.Cos(MathF.PI / 6)) * Bend : Vector2.Zero;
        Tween.Start(ball, RollSeconds, () => t => ball.Position = disc.Position
            + (t < .5f ? Vector2.Lerp(At(from), bend, t * 2) : Vector2.Lerp(bend, At(to), t * 2 - 1))).Then(() =>
        {
            if (!Grooves.IsOut(before, to))
            {
                PlayNewSound("ray.out");
                rays[to].Play();
                After(rays[to].Seconds, Stand);
            }
            else Stand();
        });

        void Stand()
        {
            Draw(after);
            end();
        }
    }

    static Vector2 At(int ray) => ray == Grooves.Middle ? Vector2.Zero : new Vector2(0, -Rim).Turned(ray * 60);

    /// <summary>Where the ball lies, how far the disc is turned, and for each ray, clockwise from the top, whether it is out.</summary>
    sealed class Grooves : IRules<Numbers, Deed>
    {
        public const int Middle = 6;
        const int Closed = -1;

        // A long groove leads over the middle, a short one beside it.
        static readonly int[] otherEnd = [2, Closed, 0, 4, 3, Closed];

        public Numbers Start { get; } = new(Middle, 0, 0, 0, 0, 0, 0, 0);

        public static int BallOf(Numbers state) => state[0];
        public static int TurnOf(Numbers state) => state[1];
        public static bool IsOut(Numbers state, int ray) => state[2 + ray] == 1;

        static int EndOf(Numbers state) => BallOf(state) == Middle ? 0 : otherEnd[(BallOf(state) - TurnOf(state) + 6) % 6];

        public IEnumerable<Deed> Moves(Numbers state) => EndOf(state) == Closed ? [Deed.Turn] : [Deed.Roll, Deed.Turn];

        public Numbers Apply(Numbers state, Deed deed)
        {
            if (deed == Deed.Turn) return state.With((1, (TurnOf(state) + 1) % 6));
            int ray = (EndOf(state) + TurnOf(state)) % 6;
            return state.With((0, ray), (2 + ray, 1));
        }

        public bool Solved(Numbers state) => Enumerable.Range(0, 6).All(ray => IsOut(state, ray));
    }
}
