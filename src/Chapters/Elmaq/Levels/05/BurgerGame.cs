using System.Numerics;

/// <summary>A sandwich that grows layer by layer. A wrong layer brings the whole stack down.</summary>
/// <param name="order">The pieces, from the board up.</param>
/// <param name="otherOrder">The same with the two slices of bread swapped. They look alike.</param>
/// <param name="heights">How much each piece raises the next one.</param>
sealed class BurgerGame(RoomPart part, int[] order, int[] otherOrder, int[] heights) : PuzzleGame<Numbers, int>(part, new Layers(order, otherOrder))
{
    const int TakeOff = -1, Slices = 2, Splash = 5, SecondSplash = 6;
    const double RiseSeconds = .3, LookSeconds = .3, ShakeSeconds = .9, PauseSeconds = .1;
    const float FallSpeed = 2;

    // For each piece: its button, its flight to the board, and the group that raises it above the pieces below.
    ClickButton[] butFangs; Anim[] aniFangs; SceneObject[] aniFangParents;
    ClickButton butPen;     // the spatula, which takes off the top layer
    Anim aniPen;            // the spatula rattles, because the board is empty
    SceneObject goWrong;            // the cross over a wrong layer

    static readonly string[] soundNames = ["", "", "leaves", "cloth", "cloth", "bubble", "bubble"];
    readonly HashSet<int> laidOut = [];

    protected override void Init()
    {
        WinAfter = .3;
        butPen.clickSnd = "none";
        butPen.onDown += () =>
        {
            if (IsOpen && Now.Count == 0)
            {
                PlayNewSound("iron.knock");
                aniPen.Play(from: 0);
            }
            else Act(TakeOff);
        };
        butFangs.WhenPressed(Act);
    }

    /// <summary>Puts pieces on the table, ready to be stacked.</summary>
    public void LayOut(params int[] pieces)
    {
        laidOut.UnionWith(pieces);
        Draw(Now);
    }

    protected override Gesture GestureOf(int piece) => piece == TakeOff ? butPen : butFangs[piece];

    protected override void Sound(int piece)
    {
        if (piece != TakeOff && soundNames[piece] != "") PlayNewSound(soundNames[piece]);
    }

    protected override void Draw(Numbers state)
    {
        bool isPlayed = laidOut.Contains(0) && !IsSolved;
        butPen.Visible = isPlayed;
        foreach (var (piece, clip) in aniFangs.Index())
        {
            int place = state.IndexOf(piece);
            bool isThere = laidOut.Contains(piece) || piece == SecondSplash && state.Contains(Splash);
            clip.Visible = isThere || place >= 0;
            clip.Pose(place < 0 ? 0 : 1);
            clip.Order = place + 1;
            aniFangParents[piece].Position = PlaceAt(piece, state.Take(place));
            butFangs[piece].Visible = isThere && isPlayed && place < 0;
        }
    }

    /// <summary>The position of a piece's group, raised by the pieces below.</summary>
    Vector2 PlaceAt(int piece, IEnumerable<int> below) => aniFangParents[piece].Home - new Vector2(0, below.Sum(other => heights[other]));

    protected override void Show(Numbers before, int piece, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        using (Hold())
        {
            if (piece == TakeOff) await Lift(before[^1], routine, 1);
            else
            {
                await Stack(piece, before, routine);
                if (after.Count == 0) await Fall([.. before, piece], routine);
            }
        }
        Draw(after);
        end();
    });

    async Task Stack(int piece, Numbers below, Routine routine)
    {
        butFangs[piece].Visible = false;
        aniFangs[piece].Order = below.Count + 1;
        aniFangParents[piece].MoveTo(PlaceAt(piece, below), piece < Slices ? 0 : RiseSeconds);
        aniFangs[piece].Play(from: 0);
        await routine.Until(() => !aniFangs[piece].IsPlaying);
    }

    async Task Lift(int piece, Routine routine, float speed)
    {
        Sound(piece);
        aniFangParents[piece].MoveTo(PlaceAt(piece, []), aniFangs[piece].Seconds / speed);
        aniFangs[piece].Play(from: 1, speed: -speed);
        await routine.Until(() => !aniFangs[piece].IsPlaying);
    }

    async Task Fall(int[] stack, Routine routine)
    {
        await routine.Seconds(LookSeconds);
        PlayNewSound("ui.wrong");
        (goWrong.Visible, goWrong.Position) = (true, goWrong.Home - new Vector2(0, stack.SkipLast(1).Sum(other => heights[other])));
        foreach (var (place, piece) in stack.Index()) Shake(aniFangParents[piece], 4 + 5 * place);
        await routine.Seconds(ShakeSeconds);
        goWrong.Visible = false;
        foreach (int piece in stack.Reverse())
        {
            if (piece < Splash) await Lift(piece, routine, FallSpeed);
            else aniFangs[piece].Pose(0); // dressing can't flow back
            await routine.Seconds(PauseSeconds);
        }
    }

    static void Shake(SceneObject piece, float width) => Tween.Start(piece, ShakeSeconds, () =>
    {
        var from = piece.Position;
        return t => piece.Position = from + new Vector2(width * MathF.Sin(MathF.PI * t) * MathF.Sin(t * 6 * MathF.PI), 0);
    });

    /// <summary>The state is the pieces on the board, from the bottom up.</summary>
    sealed class Layers(int[] order, int[] otherOrder) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new();

        public override IEnumerable<int> Moves(Numbers state)
        {
            if (state.Count > 0) yield return TakeOff;
            for (int piece = 0; piece <= SecondSplash; piece++)
                if (!state.Contains(piece) && (piece != SecondSplash || state.Contains(Splash))) yield return piece;
        }

        public override Numbers Apply(Numbers state, int piece) =>
            piece == TakeOff ? new([.. state.SkipLast(1)])
            : piece == order[state.Count] || piece == otherOrder[state.Count] ? new([.. state, piece])
            : Start;

        public override bool Solved(Numbers state) => state.Count == order.Length;
    }
}
