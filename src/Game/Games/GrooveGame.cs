using System.Numerics;

namespace Latchlight;

/// <summary>A ball in the bent groove of a disc. The groove leads out from the middle, half way round the disc, and on to the rim.
/// The ball must visit six ends there. A press on the ball brings it all the way back from an end, and a push only into the bend.</summary>
/// <param name="doneAtFirst">The ends that the ball has already visited at the start.</param>
public abstract class GrooveGame(RoomPart part, params int[] doneAtFirst) : PuzzleGame<Numbers, int>(part, new GrooveGame.Groove(doneAtFirst))
{
    const float Step = 360f / Groove.Ends;
    const float Along = .866f;              // the cosine of half a step: how closely a push must follow the ball's way
    const double Seconds = .4;
    static readonly (float Least, float Most)[] free = [(-1080, 1080), (-4, 184), (135, 225)];   // how far the disc can turn from the ball at each station

    [FromDrawing] ClickButton diskObj = null!, ballObj = null!;
    Turner hand = null!;
    Touch push = null!;
    float[] stations = [];
    string rolls = "", ticks = "";
    bool isAtStop;

    private protected override string? MissingCall => hand == null ? nameof(Roll) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="stations">The ball's distance from the middle of the disc: when it is in the middle, in the bend, and at an end.</param>
    /// <param name="ticks">Plays while the disc turns.</param>
    protected void Roll(float[] stations, string rolls, string ticks)
    {
        (this.stations, this.rolls, this.ticks) = (stations, rolls, ticks);
        hand = new(diskObj, () => IsOpen, Step, () => ticks, LetGo, Follow, tap: () =>
        {
            PlayNewSound(ticks);
            LetGo(Groove.TurnedOn(Now));
        });
        ballObj.clickSnd = "none";
        push = new(ballObj, () => IsOpen, pull: () =>
        {
            if (push.Pulled.Length() > stations[1] / 2) Push();
        }, drop: Push, tap: () => Act(Now[Groove.Station] == Groove.End ? Groove.Home : Groove.Roll));
    }

    /// <summary>Shows whether the ball has visited an end. Ends are numbered clockwise from the top.</summary>
    /// <param name="isNew">True if the ball has just arrived there and the player is watching.</param>
    protected abstract void Mark(int end, bool isDone, bool isNew);

    /// <summary>Rolls the ball, if the player pushes it the way it can go.</summary>
    void Push()
    {
        push.Lose();
        var way = BallAt(Rules.Apply(Now, Groove.Roll)) - BallAt(Now);
        if (Vector2.Dot(Vector2.Normalize(way), Vector2.Normalize(push.Pulled)) > Along) Act(Groove.Roll);
        else Refuse(Groove.Roll);
    }

    void Follow(float by)
    {
        var (least, most) = free[Now[Groove.Station]];
        float stands = FromBall(diskObj.Rotation, Now), wanted = stands + by;
        diskObj.Rotation += Math.Clamp(wanted, least, most) - stands;

        bool wasAtStop = isAtStop;
        isAtStop = wanted < least || wanted > most;
        if (isAtStop && !wasAtStop) PlayNewSound("morlo_jinshuzhuangji");
    }

    /// <summary>The angle from the ball to the disc at this rotation, counted so that it falls between the stops.</summary>
    static float FromBall(float rotation, Numbers state)
    {
        var (least, most) = free[state[Groove.Station]];
        float middle = (least + most) / 2;
        return MathF.IEEERemainder(rotation - state[Groove.Direction] * Step - middle, 360) + middle;
    }

    void LetGo(int to)
    {
        if (IsOn && Groove.MayTurn(Now, to)) Act(to);
        else Settle(Now);
    }

    /// <summary>Turns the disc to its notch, the shorter way. If the ball is in the groove, the disc never turns through it.</summary>
    Tween Settle(Numbers state)
    {
        float notch = state[Groove.Disc] * Step;
        if (state[Groove.Station] == Groove.Middle) return diskObj.TurnTo(notch, Seconds);
        return diskObj.TurnBy(FromBall(notch, state) - FromBall(diskObj.Rotation, state), Seconds);
    }

    Vector2 BallAt(Numbers state) => new Vector2(0, -stations[state[Groove.Station]]).Turned(state[Groove.Direction] * Step);

    protected override void Draw(Numbers state)
    {
        (diskObj.Rotation, ballObj.Position) = (state[Groove.Disc] * Step, BallAt(state));
        for (int end = 0; end < Groove.Ends; end++) Mark(end, Groove.IsDone(state, end), isNew: false);
    }

    protected override void Sound(int move)
    {
        if (move >= Groove.Roll) PlayNewSound(rolls);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move < Groove.Roll) Settle(after).Then(end);
        else if (move == Groove.Home) RollHome(after, end);
        else ballObj.MoveTo(BallAt(after), Seconds).Then(() =>
        {
            int way = after[Groove.Direction];
            if (Groove.IsDone(after, way) && !Groove.IsDone(before, way)) Mark(way, isDone: true, isNew: true);
            end();
        });
    }

    /// <summary>The ball rolls from an end into the bend, the disc turns back, and the ball rolls to the middle.</summary>
    void RollHome(Numbers after, Action end)
    {
        var inBend = after.With((Groove.Station, Groove.Bend));
        ballObj.MoveTo(BallAt(inBend), Seconds).Then(() =>
        {
            PlayNewSound(ticks);
            Settle(inBend).Then(() =>
            {
                PlayNewSound(rolls);
                ballObj.MoveTo(BallAt(after), Seconds).Then(end);
            });
        });
    }

    // A half turn stops at the next notch on its way. Otherwise the hand wouldn't know which way round to go.
    protected override Gesture GestureOf(int move) => move >= Groove.Roll ? ballObj : new Gesture(diskObj, Hand(move));

    IEnumerable<Vector2> Hand(int to)
    {
        int side = Math.Sign(Groove.Turn(Now, to));
        return hand.HandTo((Now[Groove.Disc] + side) * Step).Concat(hand.HandTo(to * Step));
    }

    /// <summary>The state holds the ball's direction from the middle, its station, the direction of the disc, and a bit for each visited end.
    /// A move is the disc's new direction, <see cref="Roll"/> to the next station, or <see cref="Home"/> from an end to the middle.</summary>
    sealed class Groove(int[] doneAtFirst) : Rules<Numbers, int>
    {
        public const int Ends = 6, Roll = Ends, Home = Ends + 1, Direction = 0, Station = 1, Disc = 2, Middle = 0, Bend = 1, End = 2;
        const int Done = 3, Opposite = Ends / 2, All = (1 << Ends) - 1;

        public override Numbers Start { get; } = new(0, Middle, 0, doneAtFirst.Sum(end => 1 << end));

        public override IEnumerable<int> Moves(Numbers state)
        {
            foreach (int to in Enumerable.Range(0, Ends))
                if (MayTurn(state, to)) yield return to;
            if (state[Station] == End) yield return Home;
            else if (state[Station] == Middle || FromBall(state, state[Disc]) is 0 or Opposite) yield return Roll;
        }

        public override bool Can(Numbers state, int move) => state[Station] == End && move == Roll || Moves(state).Contains(move);

        public override Numbers Apply(Numbers state, int move) => (move, state[Station]) switch
        {
            ( < Roll, _) => state.With((Disc, move)),
            (_, Middle) => state.With((Direction, state[Disc]), (Station, Bend)),
            (Home, _) => state.With((Station, Middle), (Disc, state[Direction])),
            (_, End) => state.With((Station, Bend)),
            _ when state[Disc] == state[Direction] => state.With((Station, Middle)),
            _ => state.With((Station, End), (Done, state[Done] | 1 << state[Direction])),
        };

        public override bool Solved(Numbers state) => state[Done] == All;

        public static bool IsDone(Numbers state, int end) => (state[Done] >> end & 1) == 1;

        public static bool MayTurn(Numbers state, int to) =>
            to != state[Disc] && (state[Station] == Middle || state[Station] == Bend && FromBall(state, to) <= Opposite);

        /// <summary>Where a press turns the disc.
        /// With the ball in the bend, the disc turns half round to its other stop, because the ball can't roll on anywhere in between.
        /// Otherwise it turns to the next notch.</summary>
        public static int TurnedOn(Numbers state)
        {
            if (state[Station] != Bend) return (state[Disc] + 1) % Ends;
            return FromBall(state, state[Disc]) == Opposite ? state[Direction] : (state[Direction] + Opposite) % Ends;
        }

        /// <summary>How many notches the disc turns to get there: positive to the right, negative to the left.</summary>
        public static int Turn(Numbers state, int to) => state[Station] == Bend ? FromBall(state, to) - FromBall(state, state[Disc])
            : (to - state[Disc] + Ends + Opposite - 1) % Ends - Opposite + 1;

        static int FromBall(Numbers state, int disc) => (disc - state[Direction] + Ends) % Ends;
    }
}
