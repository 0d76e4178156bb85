/// <summary>Two teddies at a tram stop walk to their seats, field by field. The player taps one and then an arrow, or pulls him.</summary>
/// <param name="beds">Fields with flowers on them.</param>
/// <param name="bears">The field of each teddy at the start.</param>
/// <param name="seats">The seat of each teddy. He stays there once he reaches it.</param>
/// <param name="bars">The quarter turns of each turnstile at the start.</param>
sealed class MoveBearToPoint(RoomPart part, int[] beds, int[] bears, int[] seats, int[] bars)
    : PuzzleGame<Numbers, (int Figure, Side Side)>(part, new TramStop(beds, bears, seats, bars))
{
    const double StepSeconds = .45;

    ClickButton[] moveObj;          // the teddies
    ClickButton[] dirBtns;          // the arrows: up, right, down, left
    SceneObject[] hengGanObj;       // the turnstiles
    SceneObject arrows;
    GameBoard fields;
    Choice chosen;

    TramStop Stop => (TramStop)Rules;

    protected override void Init()
    {
        fields = new(moveObj[0], TramStop.Columns, TramStop.Rows);
        chosen = new(Part.Panel, ShowArrows);
        foreach (var (i, bear) in moveObj.Index())
        {
            bear.onDown += () =>
            {
                if (!IsOpen) return;
                if (Now[i] == seats[i]) bear.Shake();
                else chosen.Set(i);
            };
            bear.Swipe(fields.CellSize, () => IsOpen, side =>
            {
                Act((i, side));
                return false;
            });
        }
        foreach (var (side, arrow) in dirBtns.Index()) arrow.onDown += () => Act((chosen.Piece, (Side)side));
    }

    protected override Gesture GestureOf((int Figure, Side Side) move) => moveObj[move.Figure].Pull(move.Side, fields.CellSize);

    protected override void Sound((int Figure, Side Side) move) => PlayNewSound("wisk_35_qizi");

    /// <summary>Puts the arrows around a teddy, but only those for possible steps. -1 hides them.</summary>
    void ShowArrows(int bear)
    {
        if (bear >= 0) arrows.Position = fields[Now[bear]];
        foreach (var (side, arrow) in dirBtns.Index()) arrow.Visible = IsOn && Rules.Moves(Now).Contains((bear, (Side)side));
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, bear) in moveObj.Index())
        {
            bear.StopTweens();
            bear.Position = fields[state[i]];
        }
        foreach (var (i, bar) in hengGanObj.Index())
        {
            bar.StopTweens();
            bar.Rotation = 90 * Stop.TurnOf(state, i);
        }
        chosen.Clear();
    }

    protected override void Show(Numbers before, (int Figure, Side Side) move, Numbers after, Action end)
    {
        chosen.Clear();
        var push = Stop.Try(before, move.Figure, move.Side);
        if (push.Turnstile >= 0)
        {
            hengGanObj[push.Turnstile].TurnBy(90 * push.Turn, StepSeconds);
            PlayNewSound("gear.tick");
        }
        moveObj[move.Figure].MoveTo(fields[after[move.Figure]], StepSeconds).Then(() =>
        {
            bool isHome = after[move.Figure] == seats[move.Figure];
            if (isHome) PlayNewSound("shine");
            end();
            if (IsOn && !isHome) chosen.Set(move.Figure);
        });
    }

    /// <summary>If a turnstile blocks the way, it trembles, too.</summary>
    protected override void Refuse((int Figure, Side Side) move)
    {
        base.Refuse(move);
        if (Stop.Try(Now, move.Figure, move.Side).Turnstile is >= 0 and var bar) hengGanObj[bar].Shake();
    }

    sealed class TramStop(int[] beds, int[] bears, int[] seats, int[] bars)
        : Turnstiles(Columns, Rows, bears, [(3, 2), (2, 3), (3, 5), (0, 5), (0, 0), (3, 0)], bars, beds, swingsShut: true)
    {
        public const int Columns = 5, Rows = 6;

        static readonly int[] barsAtEnd = [1, 1, 0, 1, 1, 0];      // the quarter turns of each turnstile after the shortest ways to the seats

        public override IEnumerable<(int Figure, Side Side)> Moves(Numbers state) => base.Moves(state).Where(move => state[move.Figure] != seats[move.Figure]);

        public override bool Solved(Numbers state) => seats.Index().All(seat => state[seat.Index] == seat.Item);
        public override IEnumerable<Numbers> Goals => [new([.. seats, .. barsAtEnd])];
    }
}
