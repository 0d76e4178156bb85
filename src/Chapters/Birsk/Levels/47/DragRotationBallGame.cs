using System.Numerics;
using Engine;

/// <summary>An egg in the bent groove of a disc: from the middle outwards, half round, and out to the rim. It warms each of six nests that it comes to.</summary>
sealed class DragRotationBallGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Groove())
{
    const float Step = 360f / Groove.Nests;
    const double Seconds = .4;
    static readonly float[] stations = [0, 100, 235];                                       // from the middle
    static readonly (float Least, float Most)[] free = [(-1080, 1080), (-4, 184), (135, 225)];   // how far the disc stands from the egg

    ClickButton diskObj, ballObj; SceneObject[] endObj; Turner hand;

    protected override void Init()
    {
        hand = new(diskObj, () => IsOpen, Step, () => "roosteregg.disc", LetGo, Follow);
        ballObj.clickSnd = "none";
        ballObj.onDown += () => Act(Groove.Roll);
    }

    void Follow(float by)
    {
        var (least, most) = free[Now[Groove.Station]];
        float middle = (least + most) / 2, egg = Now[Groove.Way] * Step;
        float stands = MathF.IEEERemainder(diskObj.Rotation - egg - middle, 360) + middle;
        diskObj.Rotation += Math.Clamp(stands + by, least, most) - stands;
    }

    void LetGo(int to)
    {
        if (IsOn && Groove.MayTurn(Now, to)) Act(to);
        else Settle(Now);
    }

    Tween Settle(Numbers state) => diskObj.TurnTo(state[Groove.Disc] * Step, Seconds);

    static Vector2 EggAt(Numbers state) => new Vector2(0, -stations[state[Groove.Station]]).Turned(state[Groove.Way] * Step);

    protected override void Draw(Numbers state)
    {
        (diskObj.Rotation, ballObj.Position) = (state[Groove.Disc] * Step, EggAt(state));
        Warm(state);
    }

    void Warm(Numbers state)
    {
        foreach (var (nest, glow) in endObj.Index()) glow.Active = Groove.IsWarm(state, nest);
    }

    protected override void Sound(int move)
    {
        if (move == Groove.Roll) PlayNewSound("roosteregg.rolls");
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move != Groove.Roll) Settle(after).Then(end);
        else ballObj.MoveTo(EggAt(after), Seconds).Then(() =>
        {
            Warm(after);
            end();
        });
    }

    // Half round it goes by way of the next notch, or a hand would not know to which side.
    protected override Gesture GestureOf(int move) => move == Groove.Roll ? ballObj : new Gesture(diskObj, Hand(move));

    IEnumerable<Vector2> Hand(int to)
    {
        int side = Math.Sign(Groove.Turn(Now, to));
        return hand.HandTo((Now[Groove.Disc] + side) * Step).Concat(hand.HandTo(to * Step));
    }

    /// <summary>Its state is where the egg lies, which way the disc points, and the warm nests, a bit for each. A move is where the disc shall point, or <see cref="Roll"/>.</summary>
    sealed class Groove : IRules<Numbers, int>
    {
        public const int Nests = 6, Roll = Nests, Way = 0, Station = 1, Disc = 2;
        const int Warm = 3, Middle = 0, Bend = 1, Nest = 2, Opposite = Nests / 2, All = (1 << Nests) - 1, WarmAtFirst = 1 | 1 << Opposite;

        public Numbers Start { get; } = new(0, Middle, 0, WarmAtFirst);

        public IEnumerable<int> Moves(Numbers state)
        {
            foreach (int to in Enumerable.Range(0, Nests))
                if (MayTurn(state, to)) yield return to;
            if (state[Station] != Bend || FromEgg(state, state[Disc]) is 0 or Opposite) yield return Roll;
        }

        public Numbers Apply(Numbers state, int move) => (move, state[Station]) switch
        {
            ( < Roll, _) => state.With((Disc, move)),
            (_, Middle) => state.With((Way, state[Disc]), (Station, Bend)),
            (_, Nest) => state.With((Station, Bend)),
            _ when state[Disc] == state[Way] => state.With((Station, Middle)),
            _ => state.With((Station, Nest), (Warm, state[Warm] | 1 << state[Way])),
        };

        public bool Solved(Numbers state) => state[Warm] == All;

        public static bool IsWarm(Numbers state, int nest) => (state[Warm] >> nest & 1) == 1;

        public static bool MayTurn(Numbers state, int to) =>
            to != state[Disc] && (state[Station] == Middle || state[Station] == Bend && FromEgg(state, to) <= Opposite);

        /// <summary>So many notches to the right, or to the left.</summary>
        public static int Turn(Numbers state, int to) => state[Station] == Bend ? FromEgg(state, to) - FromEgg(state, state[Disc])
            : (to - state[Disc] + Nests + Opposite - 1) % Nests - Opposite + 1;

        static int FromEgg(Numbers state, int disc) => (disc - state[Way] + Nests) % Nests;
    }
}
