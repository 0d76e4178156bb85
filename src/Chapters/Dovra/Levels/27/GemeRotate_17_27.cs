using System.Numerics;

/// <summary>Six garments on a ring.
/// The first press sends an arm to lift a garment, the second sends another arm to a second garment, and the two swap places.</summary>
/// <param name="start">The place of each garment, clockwise from the back.</param>
/// <param name="goal">The place of each garment in the solution.</param>
sealed class GemeRotate_17_27(RoomPart part, int[] start, int[] goal) : PuzzleGame<Numbers, (int One, int Other)>(part, new Slots(start, goal))
{
    const double SixthSeconds = .35, LiftSeconds = .45;
    const int Places = 6;
    const float Back = 0;           // how far an empty arm is extended
    const float Lifted = .62f;      // how far an arm is extended when it carries a garment
    static readonly Vector2 ring = new(330, 125), hook = new(0, 22), hang = new(0, 76);

    ClickButton[] butRotate;                    // the places
    SceneObject[] tranMoveS;                    // the garments
    SceneObject tranRotateN, tranRotateW;       // the arms
    SceneObject tranMovePosN, tranMovePosW;     // the peg at the end of each arm
    Arm n, w;
    Choice held;                                                    // the place of the garment on the first peg

    protected override double SolveSeconds => 60;

    protected override void Init()
    {
        (n, w) = (new(tranRotateN, tranMovePosN), new(tranRotateW, tranMovePosW));
        held = new(Part.Panel, place =>
        {
            if (place < 0 && IsOpen) Draw(Now);     // the garment goes back
        });
        butRotate.WhenPressed(Press);
    }

    void Press(int place)
    {
        if (!IsOpen) return;
        if (held.Piece < 0) Routine.Start(this, async routine =>
        {
            using var gate = Hold();
            PlayNewSound("Click");
            await Lift(routine, n, place);
            held.Set(place);
        });
        else if (place == held.Piece) tranMoveS[At(place)].Shake();
        else
        {
            int one = At(held.Piece), other = At(place);
            Act((Math.Min(one, other), Math.Max(one, other)));
        }
    }

    int At(int place) => Now.IndexOf(place);

    protected override Gesture GestureOf((int One, int Other) move) => butRotate[Now[move.One]];

    public override bool IsForgetful => true;

    /// <summary>Two presses for each swap, or one if the first peg already holds a garment.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var state = Now;
            if (held.Piece >= 0)
            {
                int piece = At(held.Piece), to = goal[piece] != held.Piece ? goal[piece] : (held.Piece + 1) % Places;
                yield return butRotate[to];
                state = Rules.Apply(state, (piece, state.IndexOf(to)));
            }
            foreach (var move in Rules.SolutionFrom(state) ?? [])
            {
                yield return butRotate[state[move.One]];
                yield return butRotate[state[move.Other]];
                state = Rules.Apply(state, move);
            }
        }
    }

    protected override void Unchoose() => held.Clear();

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in tranMoveS.Index())
        {
            piece.StopTweens();
            piece.Position = PlaceOf(state[i]) + hang;
        }
        foreach (var arm in (Arm[])[n, w])
        {
            arm.Reach = Back;
            arm.Draw();
        }
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        int first = held.Piece >= 0 ? held.Piece : before[move.One], second = before[move.One] == first ? before[move.Other] : before[move.One];
        if (held.Piece < 0) await Lift(routine, n, first);
        await Lift(routine, w, second);
        PlayNewSound("yek27_Rotate0");
        var (pieceN, pieceW) = (tranMoveS[before.IndexOf(first)], tranMoveS[before.IndexOf(second)]);
        int sixths = Sixths(first, second);
        float fromN = n.Angle, fromW = w.Angle;
        await routine.End(Tween.Start(pieceN, SixthSeconds * Math.Abs(sixths), () => t =>
        {
            (n.Angle, w.Angle) = (fromN + sixths * t, fromW - sixths * t);
            (pieceN.Position, pieceW.Position) = (n.Draw() + hang - hook, w.Draw() + hang - hook);
        }));
        PlayNewSound("yek27_Move0");
        Reach(w, pieceW, isLifting: false);
        await routine.End(Reach(n, pieceN, isLifting: false));
        held.Clear();
        end();
    });

    /// <summary>Turns an arm to a place and takes the garment there.</summary>
    async Task Lift(Routine routine, Arm arm, int place)
    {
        int sixths = Sixths(arm.Place, place);
        float from = arm.Angle;
        var piece = tranMoveS[At(place)];
        if (sixths != 0)
        {
            PlayNewSound(arm == n ? "yek27_Rotate1" : "yek27_Rotate0");
            await routine.End(Tween.Start(arm.Rod, SixthSeconds * Math.Abs(sixths), () => t =>
            {
                arm.Angle = from + sixths * t;
                arm.Draw();
            }));
        }
        PlayNewSound("yek27_Move0");
        await routine.End(Reach(arm, piece, isLifting: true));
    }

    /// <summary>Extends an arm to its place and pulls it back.
    /// When lifting, the garment comes along on the way back; otherwise the arm carries it on the way out.</summary>
    static Tween Reach(Arm arm, SceneObject piece, bool isLifting) => Tween.Start(piece, LiftSeconds, () => t =>
    {
        bool isOut = t < .5f;
        float way = isOut ? t * 2 : 2 - t * 2;
        arm.Reach = float.Lerp(isOut == isLifting ? Back : Lifted, 1, way);
        var peg = arm.Draw();
        piece.Position = (isOut == isLifting ? PlaceOf(arm.Place) : peg - hook) + hang;
    });

    protected override void Sound((int One, int Other) move) => PlayNewSound("Click");

    /// <summary>The shorter way round the ring, at most three sixths.</summary>
    static int Sixths(int from, int to) => (to - from) switch { >= 4 and var far => far - Places, <= -4 and var far => far + Places, var near => near };

    static Vector2 PlaceOf(float place)
    {
        var (sin, cos) = MathF.SinCos(place * MathF.Tau / Places);
        return new Vector2(sin, -cos) * ring;
    }

    sealed record Arm(SceneObject Rod, SceneObject Peg)
    {
        const float RodLength = 100;

        /// <summary>In sixths, clockwise from the back.</summary>
        public float Angle { get; set; }
        public int Place => ((int)MathF.Round(Angle) % Places + Places) % Places;

        /// <summary>How far the peg is out: 0 at the hub, 1 at the ring.</summary>
        public float Reach { get; set; }

        /// <returns>The position of the peg.</returns>
        public Vector2 Draw()
        {
            var end = PlaceOf(Angle) * Reach;
            (Rod.Position, Rod.Rotation, Rod.Scale) = (Vector2.Zero, MathF.Atan2(end.Y, end.X) * 180 / MathF.PI, new(end.Length() / RodLength, 1));
            Peg.Position = end + hook;
            return end + hook;
        }
    }
}
