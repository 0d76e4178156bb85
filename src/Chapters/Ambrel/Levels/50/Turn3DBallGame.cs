using System.Numerics;

/// <summary>Five hollows round a ball. The ball turns by quarters, and its grooves join three of the hollows each time.
/// A marble that the player taps rolls through to the empty one.</summary>
sealed class Turn3DBallGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Grooves())
{
    const float Quarter = 420;          // how far the face of the ball moves in a quarter turn
    const float Radius = 208;
    const int Missing = 2;              // this marble starts in the highest hollow, where the player has to add it
    const double TurnSeconds = .5, RollSeconds = .8;

    ClickButton[] itemArr, arrows; SceneObject[] cups, lightMc, faces; ClickButton ballBtn; SceneObject ball; Anim aniLack;

    protected override void Init()
    {
        HasWinSound = false;        // the opening drawer makes its own sound
        Deal(now => now.Shares(Start, Missing, Grooves.Turned) && now.Take(Grooves.Marbles).Index().Count(marble => marble.Item == marble.Index) <= 1);
        itemArr.WhenPressed(Act);
        arrows.WhenPressed(arrow => Act(arrow == 0 ? Grooves.Right : Grooves.Left));     // the light below moves the way the arrow points
        foreach (var arrow in arrows) arrow.clickSnd = "none";
        ballBtn.clickSnd = "none";
        Touch hand = null!;
        hand = new(ballBtn, () => IsOpen, pull: () => ball.Position = Turned(Now) + new Vector2(Pulled(), 0), drop: () =>
        {
            int way = Touch.Notches(Pulled() / Quarter, Math.Abs(Pulled()));
            if (way == 0) ball.MoveTo(Turned(Now), TurnSeconds / 2);
            else Act(way < 0 ? Grooves.Left : Grooves.Right);
        }, tap: () => Act(Grooves.Left), wheel: notch => Act(notch > 0 ? Grooves.Right : Grooves.Left));

        float Pulled() => Math.Clamp(hand.Pulled.X, -Quarter, Quarter);
    }

    /// <summary>Puts the missing marble where the player pressed. Until then, two hollows are empty.
    /// If one of them is the marble's own, it goes into the other: it has to roll home.</summary>
    public void PutMissing()
    {
        int free = Grooves.Free(Now);
        float To(int cup) => Vector2.Distance(cups[cup].FingerPlace, cups[cup].Position);
        if (free != Missing && To(free) < To(Now[Missing])) Now = Now.With((Missing, free));
    }

    /// <summary>Where the ball's face is in this state.</summary>
    Vector2 Turned(Numbers state) => ball.Home - new Vector2(state[Grooves.Turned] * Quarter, 0);

    protected override Gesture GestureOf(int move) =>
        move < Grooves.Marbles ? itemArr[move] : ballBtn.Pull(move == Grooves.Left ? Side.Left : Side.Right, Quarter / 4);

    /// <summary>Points out the missing marble, because the hollow that looks free belongs to it.</summary>
    protected override void Refuse(int move)
    {
        base.Refuse(move);
        if (!CanBeWon) aniLack.Flash();
    }

    protected override void Sound(int move) => PlayNewSound(move < Grooves.Marbles ? "ball.roll" : "sarn_qiuzhuan");

    protected override void Draw(Numbers state)
    {
        ball.Position = Turned(state);
        foreach (var (quarter, face) in faces.Index()) face.Visible = quarter == state[Grooves.Turned];
        foreach (var (i, marble) in itemArr.Index()) marble.Position = cups[state[i]].Home;
        Light(state);
    }

    void Light(Numbers state)
    {
        foreach (var (i, light) in lightMc.Index()) light.Visible = HasStarted && state[i] == i;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= Grooves.Marbles)
        {
            var to = Turned(before) + new Vector2(move == Grooves.Left ? -Quarter : Quarter, 0);
            // The player may already have turned the ball part of the way.
            ball.MoveTo(to, Math.Max(.1, TurnSeconds * Math.Abs(to.X - ball.Position.X) / Quarter)).Then(End);
        }
        else
        {
            lightMc[move].Visible = false;
            itemArr[move].MoveAlong([Rim(before[move]), Grooves.Joint(after[Grooves.Turned]), Rim(after[move]), cups[after[move]].Home], RollSeconds).Then(() =>
            {
                if (after[move] == move) PlayNewSound("sarn_shanliang");
                End();
            });
        }

        void End()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>The point where the path from a hollow reaches the ball.</summary>
    Vector2 Rim(int cup) => Vector2.Normalize(cups[cup].Home) * Radius;

    /// <summary>The state holds the hollow of each marble, then how many quarters the ball is turned. A move is a marble, or a turn.</summary>
    sealed class Grooves : Rules<Numbers, int>
    {
        public const int Marbles = 4, Turned = Marbles, Left = 4, Right = 5;

        static readonly int[][] joined = [[0, 1, 2], [0, 3, 4], [1, 2, 3], [0, 3, 4]];
        static readonly float[] joints = [40, -40, -60, 40];    // the height at which the three grooves meet, for each quarter

        public override Numbers Start { get; } = new(3, 0, 4, 1, 0);

        public override IEnumerable<int> Moves(Numbers state)
        {
            int[] open = joined[state[Turned]];
            var rolling = Enumerable.Range(0, Marbles).Where(marble => open.Contains(state[marble]) && open.Contains(Free(state)));
            return rolling.Append(Left).Append(Right);
        }

        public override Numbers Apply(Numbers state, int move) => move switch
        {
            Left => state.With((Turned, (state[Turned] + 1) % joined.Length)),
            Right => state.With((Turned, (state[Turned] + joined.Length - 1) % joined.Length)),
            _ => state.With((move, Free(state))),
        };

        public override bool Solved(Numbers state) => state.Take(Marbles).Index().All(marble => marble.Item == marble.Index);

        public static Vector2 Joint(int turned) => new(0, joints[turned]);

        public static int Free(Numbers state) => Enumerable.Range(0, Marbles + 1).Except(state.Take(Marbles)).Single();
    }
}
