using System.Numerics;

/// <summary>Seven magpies on a disc with eight perches, which the player turns. The bird at the top can hop onto a branch, and from there back to a free perch.
/// Once all are in order, they spread their wings.</summary>
/// <param name="start">The perch of each bird at first, clockwise from the top.</param>
sealed class RotatingGossipGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part, new RotatingGossipGame.Perches(start))
{
    const int Hop = 0; // every other move is the number of perches by which the disc turns
    const float Step = 360f / Perches.OnDisc, FromMiddle = 185, Reach = 80, HopHeight = 50, Nudge = 16;
    const double TurnSeconds = .4, HopSeconds = .35, NudgeSeconds = .8;

    ClickButton disc, branch; SceneObject[] birds, wings; // the birds, and the open wings of each
    Turner hand;

    protected override bool IsMoving => base.IsMoving || hand.IsHeld;

    protected override void Init()
    {
        hand = new(disc, () => IsOpen, Step, () => "sarn_chilun0", LetGo, by => Turn(Now, disc.Rotation + by), Tap);
        branch.onDown += TryHop;
        Pace = .15;
        Solution = [Hop, 5, Hop, 7, Hop, 4, Hop, 1, Hop, 3, Hop, 3, Hop, 2, Hop, 3, Hop, 3, Hop, 6, Hop, 7, Hop, 7, Hop, 2, Hop, 6];
    }

    protected override Gesture GestureOf(int move) => move == Hop ? new(disc) { At = disc.OnScreenAt(PlaceOf(0)) } : new(disc, hand.HandTo(move * Step));

    protected override void Sound(int move)
    {
        if (move == Hop) PlayNewSound("wings");
    }

    void LetGo(int perches)
    {
        if (perches != 0) Act(perches);
        else TurnTo(Now, 0);
    }

    /// <summary>A tap on the bird at the top makes it hop. A tap on any other perch brings that perch to the top.
    /// A tap in the middle turns the disc on.</summary>
    void Tap()
    {
        var place = disc.FingerPlace - disc.Position;
        int perch = (int)MathF.Round(MathF.Atan2(place.X, -place.Y) / MathF.Tau * Perches.OnDisc);
        if (place.Length() < FromMiddle - Reach) Act(1);
        else if (perch == 0) TryHop();
        else Act((Perches.OnDisc - perch) % Perches.OnDisc);
    }

    /// <summary>Until the book is open, the player can only turn the disc.</summary>
    void TryHop()
    {
        if (CanBeWon) Act(Hop);
        else if (IsOpen) Refuse(Hop);
    }

    // Either there is no bird at the top and none on the branch, or one on each. The disc must turn first.
    protected override void Refuse(int move)
    {
        PlayNewSound("sarn_chilun0");
        Tween.Start(disc, NudgeSeconds, () => t => Turn(Now, Nudge * MathF.Sin(t * MathF.Tau)));
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move == Hop) // the disc may still be giving way
        {
            disc.StopTweens();
            Turn(before, 0);
        }
        int flier = before.Index().FirstOrDefault(bird => bird.Item != after[bird.Index]).Index;
        (move == Hop ? Fly(birds[flier], PlaceOf(after[flier])) : TurnTo(before, move * Step)).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    static Tween Fly(SceneObject bird, Vector2 to)
    {
        var from = bird.Position;
        return Tween.Start(bird, HopSeconds, () => t => bird.Position = Vector2.Lerp(from, to, t) - new Vector2(0, HopHeight * MathF.Sin(t * MathF.PI)));
    }

    Tween TurnTo(Numbers state, float angle)
    {
        float from = disc.Rotation, way = MathF.IEEERemainder(angle - from, 360);
        return Tween.Start(disc, TurnSeconds, () => t => Turn(state, from + way * t));
    }

    void Turn(Numbers state, float angle)
    {
        disc.Rotation = angle;
        foreach (var (i, bird) in birds.Index()) (bird.Position, bird.Rotation) = (PlaceOf(state[i]), state[i] == Perches.Branch ? 0 : state[i] * Step + angle);
    }

    Vector2 PlaceOf(int perch) => perch == Perches.Branch ? branch.Position
        : disc.Position + new Vector2(0, -FromMiddle).Turned(perch * Step + disc.Rotation);

    // The disc looks the same after each turn, so its rotation goes back to 0.
    protected override void Draw(Numbers state)
    {
        Turn(state, 0);
        foreach (var bird in wings) bird.Visible = IsSolved;
    }

    /// <summary>The perch of each bird as the player sees it: 0 is at the top.</summary>
    public sealed class Perches(int[] start) : Rules<Numbers, int>
    {
        public const int OnDisc = 8, Branch = 8;

        public override Numbers Start { get; } = new(start);

        public override IEnumerable<int> Moves(Numbers state)
        {
            bool canHop = state.Contains(0) != state.Contains(Branch);
            return Enumerable.Range(0, OnDisc).Where(move => move != Hop || canHop);
        }

        public override Numbers Apply(Numbers state, int move)
        {
            if (move != Hop) return new([.. state.Select(perch => perch == Branch ? Branch : (perch + move) % OnDisc)]);
            return state.Contains(0) ? state.With((state.IndexOf(0), Branch)) : state.With((state.IndexOf(Branch), 0));
        }

        /// <summary>The birds are in order, with the gap at the top.</summary>
        public override bool Solved(Numbers state) => state.Index().All(bird => bird.Item == bird.Index + 1);
    }
}
